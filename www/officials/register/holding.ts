import { provinceNamed } from '../../core/reign/lands'
import { S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import type { OfficialRecord } from './official'
import { pinOf } from './ranks'
import { type SeatKind, type SeatName, wording } from './seat-kind'
import { SEATS } from './seats'

// What an official holds, in words and as a test.

export interface Seat {
  kind: SeatKind
  key: string
}
/** Who sits in the registers, by his id. A screen or a tick reads it once and hands it on; it is old as soon as somebody
 * in a register has moved. */
export type Sitting = ReadonlyMap<string, readonly Seat[]>

/** With an id only his seats are noted. */
export function readSeats(only?: string): Sitting {
  const sitting = new Map<string, Seat[]>()
  for (const kind of SEATS) {
    for (const [key, id] of kind.taken?.(only) ?? []) {
      if (only !== undefined && id !== only) continue
      const seats = sitting.get(id)
      if (seats) seats.push({ kind, key })
      else sitting.set(id, [{ kind, key }])
    }
  }
  return sitting
}
const MARKS = SEATS.filter((kind) => kind.mark)

export function seatsOf(official: OfficialRecord, sitting = readSeats(official.id)): Seat[] {
  const seats = [...(sitting.get(official.id) ?? [])]
  for (const kind of MARKS) {
    const key = kind.mark!(official)
    if (key) seats.push({ kind, key })
  }
  return seats
}

// ---- in words

/** The order in which his posts are listed. The first one becomes his position when that has gone stale. */
const LISTED: readonly SeatName[] = [
  ...(['liubu', 'liubuShi', 'neigeId', 'neigeYuan', 'jingShuai', 'post', 'genDom', 'garrisons', 'viceroys', 'govGen', 'neiting'] as const),
  ...(['jingPosts', 'campaign', 'ducha', 'xianDom', '_caoyun', 'daliQing', 'daliShao', 'ledArmy', 'shoubeiFu', 'shiboId', 'coaches'] as const),
  ...(['nobles', 'armyMonitors'] as const),
]
const titleOf = ({ kind, key }: Seat, official: OfficialRecord): string => wording(kind.shown, key, official)
const titles = (seats: readonly Seat[], names: readonly SeatName[], official: OfficialRecord): string[] =>
  names.flatMap((name) => seats.filter(({ kind }) => kind.name === name).map((seat) => titleOf(seat, official))).filter(Boolean)

/** Every seat that he holds, joined by " · ". */
export function postOf(official: OfficialRecord | undefined, sitting?: Sitting): string {
  if (!official || official.dead) return ''
  const seats = seatsOf(official, sitting)
  const listed = titles(seats, LISTED, official)
  return [...new Set(listed.length ? listed : titles(seats, ['nanjing'], official))].join(' · ')
}

/** What others can be given when he leaves: a sinecure in Nanjing ends with him, and his army is led by his deputy by then. */
export function vacancyOf(official: OfficialRecord): string {
  const seats = official.nanjing ? [] : seatsOf(official).filter(({ kind }) => kind.name !== 'campaign')
  return [...new Set(titles(seats, LISTED, official))].join(' · ')
}

/** A charge that ends without a word about his position: it never becomes his title. */
const ERRANDS: readonly SeatName[] = ['campaign', 'ledArmy', 'shoubeiFu', 'nobles', 'armyMonitors']
/** The first office that he holds. */
export const officeOf = (official: OfficialRecord, sitting?: Sitting): string =>
  titles(
    seatsOf(official, sitting),
    LISTED.filter((name) => !ERRANDS.includes(name)),
    official,
  )[0] ?? ''

/** The one title on cards and in pickers, with an acting term and the titles that he holds beside it. */
export function effPos(official: OfficialRecord | undefined, sitting?: Sitting): string {
  if (!official) return ''
  const { _quanshe, _shuli, jiaxian, heldAfar } = official
  let title = _effPosRaw(official, sitting)
  if (_quanshe) title = `${title || `权摄${_quanshe}`}（权摄）`
  if (_shuli && title) title += '（署理）'
  const said = title.split(/[·（(]/).map((part) => part.trim())
  if (heldAfar) said.push('首辅', '阁臣') // the title begins with his rank in the cabinet
  const besides = (jiaxian ?? '').split('·').filter((honour) => honour && !said.includes(honour))
  return [title, ...besides].filter(Boolean).join('·')
}

function _effPosRaw(official: OfficialRecord | undefined, sitting?: Sitting): string {
  if (!official) return ''
  const { pos, post, postRole, genProv, genDom } = official
  const seats = seatsOf(official, sitting)
  const first = (...names: SeatName[]): string => titles(seats, names, official)[0] ?? ''
  const second = first('garrisons', 'viceroys', 'govGen', 'neiting') || (post && postRole === '巡抚' ? `${plainName(post)}巡抚` : '')

  const cabinet = first('neigeId', 'neigeYuan')
  if (cabinet) return cabinet + (second ? `·加衔${second}` : pos && !/^内阁|^候/.test(pos) ? `（领${pos}）` : '')
  const board = first('liubu', 'liubuShi')
  if (board) return board + (second && `·加衔${second}`)
  if (official.jingShuai) return `提督京营${second && `·兼${second}`}`
  if (second) return second
  if (post && S.dominions[post] && !provinceNamed(post)) return `${post}·${headOfLand(post)}`
  const commands = postRole === '总兵'
  if (commands && genProv) return `${gradeOf(official)}镇守${plainName(genProv)}总兵官`
  if (genDom) return `${gradeOf(official)}镇守${genDom}副总兵官`
  if (commands && post) return `${gradeOf(official)}镇守${plainName(post)}总兵官`
  return post && postRole ? `${plainName(post)}·${postRole}` : official.pos || '候用'
}
/** what its governor is called, as it stands now */
export function headOfLand(land: string): string {
  const { status } = S.dominions[land]!
  if (status === 'port') return '市舶提举'
  return status === 'vassal' ? '册使监护' : '巡抚'
}
const GRADES = ['左都督', '左都督', '都督同知', '都督佥事']
/** A general serves with the grade that his rank gives him. */
function gradeOf(official: OfficialRecord): string {
  const { faction, pos, postRole } = official
  const general = faction?.includes('军门') || /总兵|参将|游击|镇守/.test(`${postRole ?? ''}${pos}`)
  return general ? `${GRADES[pinOf(official)] ?? '都指挥佥事'}·充` : ''
}
