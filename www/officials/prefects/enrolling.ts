import { int } from '../../core/random'
import { S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import type { PrefectRecord } from '../register/prefects'

/** A prefect who stood in his own register alone becomes an official. Nobody is written in under a name that a living one bears. */
export function enrol(
  { name, faction, ability = 50, graft = 20 }: PrefectRecord,
  about: Pick<OfficialRecord, 'pos' | 'loyalty' | 'pin' | 'trait'> & Partial<OfficialRecord>,
): OfficialRecord | undefined {
  if (S.officials.some((official) => official.name === name && !official.dead)) return
  const id = `fz${Date.now()}${int(0, 9998)}`
  const official: OfficialRecord = { id, name, faction: faction || '中立', persona: 'able', ability, graft, merit: 0, exp: 20, ...about }
  S.officials.push(official)
  return official
}
