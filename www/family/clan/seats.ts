import { provHeld } from '../../core/reign/lands'
import { own, S } from '../../core/state'
import { placeHeld } from '../../realm/map/held'
import { _zfCleanFief, clansmen } from '../children/house'
import type { ClanPrinceRecord, PrinceRecord } from '../person'

// Where a prince of the blood can live away from court, and what he is called there.

/** by prefecture: its province, and the title of the house that once sat there */
export const SEATS: Readonly<Record<string, { province: string; title: string }>> = {
  开封府: { province: '河南', title: '周' },
  西安府: { province: '陕西', title: '秦' },
  武昌府: { province: '湖广', title: '楚' },
  长沙府: { province: '湖广', title: '吉' },
  成都府: { province: '四川', title: '蜀' },
  太原府: { province: '山西', title: '晋' },
  桂林府: { province: '广西', title: '靖江' },
  衡州府: { province: '湖广', title: '雍' },
  南昌府: { province: '江西', title: '宁' },
  济南府: { province: '山东', title: '德' },
  南阳府: { province: '河南', title: '唐' }, // given to nobody any more
}
const JIUFAN_SPOTS: readonly string[] = Object.keys(SEATS).slice(0, 10)

/** The province of his seat; nothing for a prince at court or in a new land. */
export const seatProvince = ({ fiefed }: PrinceRecord): string | undefined => own(SEATS, fiefed ?? '')?.province

/** An enemy holds his city, and no decree reaches him. */
export const isCutOff = ({ fiefed }: PrinceRecord): boolean => !!S.fuRaided[fiefed ?? '']

/** One seat never holds two princes, and none is given that an enemy holds, or all the land around it. A dead prince's household stays in his. */
export function freeSeats(): string[] {
  const held = new Set([...S.princes, ...clansmen()].map(({ fiefed }) => fiefed))
  return JIUFAN_SPOTS.filter((seat) => !held.has(seat) && placeHeld(seat) && provHeld(SEATS[seat]!.province))
}

// ---- his title

/** of houses that earlier emperors abolished, in the order in which they are restored */
const ZF_TITLE_POOL = [...'湘辽谷宁郢梁卫汉雍徽伊景']

export function _zfTitle({ fiefed, fiefTitle }: PrinceRecord): string {
  if (!fiefed) return '亲王'
  return `${fiefTitle ?? own(SEATS, fiefed)?.title ?? fiefed.replace(/[府部国]$/, '')}王`
}
/** A title that nobody bears or has borne; without one he is called after his seat. */
export function _zfAssignTitle(prince: PrinceRecord): void {
  if (!prince.fiefed || prince.fiefTitle) return
  const taken = new Set([...S.princes, ...S.clanPrinces].map(({ fiefTitle }) => fiefTitle))
  prince.fiefTitle = ZF_TITLE_POOL.find((title) => !taken.has(title)) ?? null
}

// ---- he comes and goes

/** He leaves for his seat, or for a new land, with guards in ten-thousands of men. */
export function giveSeat(prince: PrinceRecord, seat: string, guards = 0.5): void {
  Object.assign(prince, { fiefed: seat, guards })
  _zfAssignTitle(prince)
}
/** He has neither land nor guards any more, and could be sent elsewhere. */
export function takeSeat(prince: ClanPrinceRecord): void {
  _zfCleanFief(prince)
  if (prince._yexin) prince._yexin = 0
  Object.assign(prince, { fiefed: null, fiefTitle: null, guards: 0 })
}
