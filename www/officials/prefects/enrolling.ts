import { int } from '../../core/random'
import { S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import type { PrefectRecord } from '../register/prefects'
import { faceByName } from './looks'

/** Whoever does not come by the emperor's own word is written in only under a name that nobody else bears. */
export const hasNamesake = ({ name }: PrefectRecord): boolean => S.officials.some((official) => official.name === name && !official.dead)

/** A prefect who stood in his own register alone becomes an official. */
export function enrol(
  { name, trait, faction, ability = 50, graft = 20 }: PrefectRecord,
  about: Pick<OfficialRecord, 'pos' | 'loyalty' | 'pin' | 'trait'> & Partial<OfficialRecord>,
): OfficialRecord {
  const id = `fz${Date.now()}${int(0, 9998)}`
  const official: OfficialRecord = {
    id,
    name,
    faction: faction || '中立',
    persona: trait === '贪' ? 'jian' : 'able',
    ability,
    graft,
    merit: 0,
    exp: 20,
    face: faceByName(name),
    ...about,
  }
  S.officials.push(official)
  return official
}
