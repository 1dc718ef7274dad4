import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { int } from '../../core/random'
import { S } from '../../core/state'
import { _newBloodFaction } from '../offices/parties'
import { genPerson } from '../people/person'
import { _isWuOfficial } from '../register/calling'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _bornAssign } from '../register/origin'
import { isFree } from '../register/out-of-office'
import { _vacancyTotal } from '../register/provinces'
import { pinOf } from '../register/ranks'

// When nobody is left to send and the register has grown thin, the ministry looks outside it.

const THIN = 110
const registerIsThin = (): boolean => S.officials.filter(({ dead }) => !dead).length <= THIN
const stranger = () => genPerson(new Set(S.officials.map(({ name }) => name)))

function freeId(start: string, end = ''): string {
  let id: string
  do id = `${start}${S.year}_${int(1000, 9999)}${end}`
  while (S.officials.some((official) => official.id === id))
  return id
}

/** A provincial graduate, for a county that gets no magistrate. */
export function graduate(): OfficialRecord | undefined {
  if (S.flags._xjQ !== _q4Now()) {
    Object.assign(S.flags, { _xjQ: _q4Now(), _xjN: 0, _xjCap: Math.min(5, 2 + Math.floor(_vacancyTotal() / 15)) })
  }
  const { _xjN = 0, _xjCap = 2 } = S.flags
  if (_xjN >= _xjCap || !registerIsThin() || S.officials.some(couldServe)) return undefined
  const person = stranger()
  if (!person) return undefined
  const official: OfficialRecord = {
    ...person,
    id: freeId('xj', '_知县'),
    pos: '举人候铨',
    faction: _newBloodFaction(),
    persona: 'able',
    ability: int(44, 61),
    loyalty: int(52, 67),
    graft: int(0, 17),
    pin: 7,
    exp: 0,
  }
  _bornAssign(official, 'wen', true)
  S.officials.push(official)
  S.flags._xjN = _xjN + 1
  S.log.push(`候任乏人——落第举人${nameOf(official)}应铨`)
  return official
}
const couldServe = (official: OfficialRecord): boolean =>
  isFree(official) && !official.post && !_isWuOfficial(official) && !official.faction?.includes('宦') && [6, 7].includes(pinOf(official))

/** An officer of the hereditary garrisons, for a province without a commander. */
export function hereditaryOfficer(role: string): OfficialRecord | undefined {
  const person = registerIsThin() && stranger()
  if (!person) return undefined
  const official: OfficialRecord = {
    ...person,
    id: freeId('xw'),
    bio: `${person.bio}——卫所世职，骁健善战，吏部铨补镇将时拔之。`,
    pos: '守备·世职拔擢',
    faction: '军门',
    persona: 'able',
    ability: role === '都指挥使' ? int(60, 71) : int(48, 61),
    loyalty: int(55, 69),
    graft: int(0, 19),
    pin: 5,
    exp: 0,
  }
  _bornAssign(official, 'wu', true)
  S.officials.push(official)
  S.log.push(`行伍乏员——卫所世职${nameOf(official)}应拔`)
  return official
}

declare module '../../core/state' {
  interface Flags {
    /** graduates taken in this quarter, and how many may be */
    _xjQ: QuarterNumber
    _xjN: number
    _xjCap: number
  }
}
