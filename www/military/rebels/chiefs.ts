import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { PERSONAE_ALL, personaKill } from '../../officials/personae/ledger'
import { isFree } from '../../officials/register/out-of-office'
import { chooseLeader } from '../armies/falling/leaders'
import type { EnemyArmy } from '../register/army'

// Who leads a band, and what becomes of its name when he no longer does.

/** What a leader is called whose name nobody knows: there is no head to show, and nobody to outlaw. */
const NAMELESS = ['饥民渠帅', '草泽豪强', '土官后裔', '老营权将军', '老营制将军', '余党新魁']
export const chiefOf = ({ leader }: EnemyArmy): string | undefined => (leader && !NAMELESS.includes(leader) ? leader : undefined)

/** Slain or taken, he leads nobody any more. Says whom his other bands have chosen. */
export function strikeChief(name: string): string {
  S.flags.deadRebels = { ...S.flags.deadRebels, [name]: S.year }
  const persona = PERSONAE_ALL.find((one) => one.side === 'rebel' && one.name === name)
  if (persona) personaKill(persona.id)
  return Object.entries(S.forces.rebels)
    .filter(([, band]) => band.men > 0 && band.leader === name)
    .map(([province, band]) => {
      chooseLeader(band)
      return ` ${province}余党闻之，改推 ${band.leader} 为魁。`
    })
    .join('')
}

/** Who has taken an office from the throne leads no rebels against it. */
export function renameRebelChiefs(report: Report): void {
  const atCourt = new Set(S.officials.filter(isFree).map(({ name }) => name))
  for (const [province, band] of Object.entries(S.forces.rebels)) {
    const { leader, men } = band
    if (!(men > 0) || !leader || !atCourt.has(leader)) continue
    chooseLeader(band)
    report.line(`渠魁 ${leader} 已受朝廷招安——${province}余党改推 ${band.leader} 为魁，此股非彼股也。`, undefined, [province])
  }
}
