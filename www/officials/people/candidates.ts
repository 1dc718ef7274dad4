import { bump } from '../../core/keepers'
import { chance, int, pick, shuffle } from '../../core/random'
import { KEJU_YIXIAN } from '../../core/reign/examinations'
import { flagsHold } from '../../core/saves/check'
import { list, text } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { _newBloodFaction } from '../offices/parties'
import type { OfficialRecord } from '../register/official'
import { _entryPin } from '../register/ranks'
import { _offLine } from '../register/revealed'
import { genPerson } from './person'
import { CAOZE_NAMES, CAOZE_TRAITS, FANGXIAN_NAMES, FANGXIAN_TRAITS, KNOWN_FROM, OF_WAR, suits } from './pools'

// Who stands behind a notice of the throne, and how he enters the register.

export interface TalentCandidate {
  name: string
  /** ability */
  ab: number
  /** what he is recommended for */
  tr: string
  rare?: boolean
  /** a recluse whom history knows */
  real?: boolean
  /** birth year, as far as it is known */
  b?: number
}
const RARE = 82
const OF_AGE = 16

/** Everyone whom the court has met: nobody comes twice. */
const met = (): Set<string> => new Set([...S.officials.map(({ name }) => name), ...(S.flags.fxUsed ?? []), ...(S.flags.kjSeen ?? [])])

export function _fxDrawCandidates(count: number, military: boolean): TalentCandidate[] {
  const taken = met()
  const seaLord = ['朱成功', '郑森'].some((name) => taken.has(name))
  const mayCome = (name: string): boolean => !taken.has(name) && S.year >= (KNOWN_FROM[name] ?? 0) && !(name === '郑成功' && seaLord)
  const names = shuffle((military ? CAOZE_NAMES : FANGXIAN_NAMES).filter(mayCome))
  const praises = shuffle(military ? CAOZE_TRAITS : FANGXIAN_TRAITS) // no two notices read alike
  const drawn: TalentCandidate[] = []
  while (drawn.length < count) {
    const candidate = (!military && chance(0.1) && recluse(taken)) || stranger(names, taken, praises)
    taken.add(candidate.name)
    drawn.push({ ...candidate, rare: candidate.ab >= RARE })
  }
  return drawn
}

function recluse(taken: ReadonlySet<string>): TalentCandidate | undefined {
  const known = KEJU_YIXIAN.filter(({ n, b }) => !taken.has(n) && S.year - b >= OF_AGE)
  if (!known.length) return undefined
  const { n, ab, t, b } = pick(known)
  return { name: n, ab, tr: `${t}——真名臣也`, real: true, b }
}
function stranger(names: string[], taken: ReadonlySet<string>, praises: string[]): TalentCandidate {
  while (names.length) {
    const name = names.pop()!
    if (!taken.has(name)) return { name, ab: int(74, 87), tr: praiseFor(name, praises) } // some of them are recluses too
  }
  const name = genPerson(taken)?.name ?? numbered(taken)
  return { name, ab: int(55, 80), tr: praiseFor(name, praises) }
}
/** What has been said of one goes to the end of the list. */
function praiseFor(name: string, praises: string[]): string {
  const [praise] = praises.splice(
    Math.max(
      0,
      praises.findIndex((one) => suits(name, one)),
    ),
    1,
  )
  praises.push(praise!)
  return praise!
}
function numbered(taken: ReadonlySet<string>): string {
  const free = Array.from({ length: 90 }, (_, i) => `义士${i + 10}`).filter((name) => !taken.has(name))
  return free.length ? pick(free) : '义士'
}

/** Makes him an official, and tells it. Returns what is known of his ability. */
export function _fxRecruit(candidate: TalentCandidate, military: boolean): string {
  const { name, ab, tr, rare, b } = candidate
  const soldier = military || OF_WAR.test(tr)
  S.flags.fxUsed = [...new Set([...(S.flags.fxUsed ?? []), name])]
  const official: OfficialRecord = {
    id: `fx${Date.now()}${int(0, 9998)}`,
    name,
    pos: soldier ? '游击将军·候用' : ab >= 70 ? '观政·候缺' : '候任京师',
    faction: soldier ? '军门' : _newBloodFaction(),
    persona: 'able',
    ability: ab,
    pin: _entryPin(ab),
    loyalty: int(58, 72),
    graft: (ab * 13) % 28,
    trait: tr,
    born: b || S.year - int(26, 39),
    bio: `${name}，${soldier ? '草泽所访之壮士' : '揭榜所访之才'}也。${tr}`,
  }
  S.officials.push(official)
  bump('appoint')
  const able = _offLine(official, 'ability')
  const praise = rare ? '——<b>名臣彩蛋</b>！' : ''
  const where = soldier ? '其人娴于兵事，已入【军门】候用。' : '已列【官员】册，可黜陟任用。'
  tip(`揭得贤才：<b>${name}</b>（${able}）${praise}${where}`, 4200)
  S.log.push(`访贤得 ${name}`)
  return able
}

flagsHold({ fxUsed: list(text), kjSeen: list(text) })
declare module '../../core/state' {
  interface Flags {
    /** whom a notice has brought to court; names seen at an examination */
    fxUsed: string[]
    kjSeen: string[]
  }
}
