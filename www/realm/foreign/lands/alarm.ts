import { fmtN } from '../../../core/reign/figures'
import { gain } from '../../../core/state'
import { powerOf } from '../neighbours/powers/power'
import { SIYI_CIRCLE, SIYI_CIRCLE_NAME } from '../neighbours/powers/table'

/** Whoever is of the same kin as a conquered land strengthens his walls. */
export function alarmNeighbours(land: string, told?: string[]): void {
  const [circle, kin] = Object.entries(SIYI_CIRCLE).find(([, lands]) => lands.includes(land)) ?? []
  const alarmed = (kin ?? []).filter((other) => {
    const power = powerOf(other)
    if (other === land || !power || power.fallen) return false
    gain(power, 'alert', 15, 60)
    power.alert = fmtN(power.alert)
    return true
  })
  if (!alarmed.length) return
  const name = SIYI_CIRCLE_NAME[circle!] ?? '邻邦'
  told?.push(`${land}既下，${name}震恐——${alarmed.join('、')} 缮城联防，戒备日深（伐之战力暂增；其防随年渐懈，遣使馈遗可解）。`)
}
