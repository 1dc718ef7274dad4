import { isSuccession } from './annals'
import { cardStyleOf } from './share-card'

const OWN: Readonly<Record<string, string>> = { nm: 'nandu', kaihai: 'kaihai' }

/** The picture of an ending, by what is told of it: on the last page of the reign, and on the card that is shown around. */
export function sceneOf(eid: string, told: string): string {
  if (isSuccession(eid)) return 'dachao'
  if (OWN[eid]) return OWN[eid]
  if (cardStyleOf(eid) === 'victory') return eid.startsWith('nm_') ? 'dajie' : 'zhongxing'
  return /煤山|自 缢|社稷倾/.test(told) ? 'meishan' : 'wangguo'
}
