import { stampNow } from '../../core/calendar'
import { int, shuffle } from '../../core/random'
import { FAC_POOLS } from '../../core/reign/portraits'
import { S } from '../../core/state'
import { _genPool } from '../../military/register/generals'
import { armies } from '../../military/war/expedition'
import { genPerson } from '../people/person'
import { atDisposal } from '../register/at-disposal'
import { _isWuOfficial, isEunuch } from '../register/calling'
import { readSeats, type Sitting } from '../register/holding'
import { jiguanBlockTip } from '../register/native-place'
import type { OfficialRecord } from '../register/official'
import { _bornAssign } from '../register/origin'

// Three men whom the ministry of war proposes: officers who wait for a command, and where they are too few, commoners.

export interface Candidate {
  official: OfficialRecord
  /** he stands in no register yet; his record is the one with which he will enter it */
  commoner: boolean
}
const PROPOSED = 3

export const isProposable = (official: OfficialRecord, place: string, sitting: Sitting = readSeats()): boolean =>
  _isWuOfficial(official) && !isEunuch(official) && atDisposal(official, sitting) && !jiguanBlockTip(official, place, '总兵')

export function propose(place: string, title: string): Candidate[] {
  const sitting = readSeats()
  const officers = shuffle(S.officials.filter((official) => isProposable(official, place, sitting))).slice(0, PROPOSED)
  const commoners = namesFor(PROPOSED - officers.length).map((name, i) => commoner(name, place, title, i))
  return [...officers.map((official) => ({ official, commoner: false })), ...commoners.map((official) => ({ official, commoner: true }))]
}

/** Known names first; when they are used up, men whom nobody has heard of. */
function namesFor(missing: number): string[] {
  const used = new Set([...S.officials.map(({ name }) => name), ...armies().map(({ genName }) => genName)])
  const names = shuffle(_genPool().filter((name) => !used.has(name))).slice(0, missing)
  while (names.length < missing) {
    const stranger = genPerson(new Set([...used, ...names]))
    if (!stranger) break
    names.push(stranger.name)
  }
  return names
}

function commoner(name: string, place: string, title: string, i: number): OfficialRecord {
  const isGeneral = title === '总兵'
  const kind = isGeneral ? '总兵官' : '镇守'
  const tested = isGeneral ? '将在外，其才其忠，战阵上见。' : '新附之地，恩威并施，其才其忠，日久自见。'
  return {
    id: '',
    name,
    pos: `${place}·${title}`,
    faction: '军门',
    persona: 'able',
    ability: abilityOf(name, place),
    loyalty: 55 + int(0, 15),
    graft: 10 + int(0, 24),
    born: S.year - 30 - int(0, 13),
    face: FAC_POOLS.wu_m[i], // no two alike in one window
    trait: isGeneral ? '兵部廷推，赴镇边疆' : '兵部廷推，赴镇新附',
    bio: `${name}，兵部集议廷推，授${place}${kind}——${tested}`,
  }
}
/** The same for the whole quarter, however often the court is asked; few are any good. */
export function abilityOf(name: string, place: string): number {
  return 45 + ((stampNow() + [...place].length + 7 * [...name].length) % 38)
}

/** He enters the register under an id of his own. */
export function enlist(official: OfficialRecord, place: string): void {
  const start = `tj${S.year}_${S.quarter}_${place}`
  const taken = new Set(S.officials.map(({ id }) => id))
  official.id = start
  for (let n = 2; taken.has(official.id); n++) official.id = `${start}_${n}`
  _bornAssign(official, 'wu', true)
  S.officials.push(official)
}
