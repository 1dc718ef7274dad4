import { int, pick, random } from '../../core/random'
import { holds } from '../../core/saves/check'
import { list, number, oneOf, record, register, type Shape, text } from '../../core/saves/shapes'
import { type GameState, own, S } from '../../core/state'
import { isOurCity } from '../../realm/map/held'
import { isProvince } from '../../realm/map/holders'
import { FU_META } from '../../realm/map/prefectures'
import type { Prefecture } from '../../realm/map/prefectures/prefecture'
import type { OfficialRecord } from './official'
import { isFree } from './out-of-office'

// Who governs each prefecture. Most prefects are never seen at court and live in this register alone; one whom the emperor has
// posted is an official, and his record here names him.

export const FU_TRAIT_TXT = { 清: '清介', 循: '循良', 庸: '平庸', 贪: '贪墨' } as const
export type PrefectTrait = keyof typeof FU_TRAIT_TXT

export interface PrefectRecord {
  name: string
  trait: PrefectTrait
  faction: string
  ability: number
  graft: number
  /** the official who sits here */
  oid?: string
  vacant?: undefined
}
export interface VacantPrefecture {
  vacant: 1
  name?: undefined
  oid?: undefined
}
/** Who died at his post. */
export interface MartyrRecord {
  /** the place, as it is read */
  fu: string
  fuRole: string
  name: string
  trait: PrefectTrait | '殉国'
  year: number
  how: string
  jue?: string
  /** the name that he was given after his death */
  shi?: string
}

declare module '../../core/state' {
  interface GameState {
    /** by prefecture; one without a record has no seat: it is lost */
    fuOff?: Record<string, PrefectRecord | VacantPrefecture>
    fuMartyrs?: MartyrRecord[]
    /** prefectures founded in play, by name */
    dynFu?: Record<string, Pick<Prefecture, 'parent' | 'disp' | 'kind' | 'note'>>
  }
}
const prefect = record<PrefectRecord>(
  { name: '', trait: '庸', ability: 50, graft: 25 },
  { trait: oneOf(...Object.keys(FU_TRAIT_TXT)), faction: text, oid: text, vacant: number },
)
/** Whose name is lost has left his seat. */
const seat: Shape = (value) => {
  const found = prefect(value) as PrefectRecord | undefined
  return found && (found.vacant || !found.name) ? { vacant: 1 } : found
}
holds({
  fuOff: register(seat),
  fuMartyrs: list(record<MartyrRecord>({ name: '' }, { fu: text, fuRole: text, trait: text, year: number, how: text, jue: text, shi: text })),
  dynFu: register(record<NonNullable<GameState['dynFu']>[string]>({ parent: '', disp: '' }, { kind: text, note: text })),
})

type Known = Pick<Prefecture, 'parent' | 'disp' | 'kind' | 'note'> & Partial<Prefecture>
/** What is written of a prefecture, also of one founded in play. */
export const _fuMeta = (prefecture: string): Known | undefined => own(FU_META, prefecture) ?? own(S.dynFu ?? {}, prefecture)

type Seats = Record<string, PrefectRecord | VacantPrefecture>

/** Everyone who governs a prefecture, by its key; made when it is first asked for. */
export function ensureFuOff(): Seats {
  if (S.fuOff) return S.fuOff
  const seats: Seats = {}
  const used = new Set(S.officials.map(({ name }) => name))
  for (const [prefecture, { parent }] of Object.entries(FU_META)) {
    const province = S.provinces[parent]
    if (province && isProvince(parent) && !province.lostTo && !province._dominion) seats[prefecture] = _fuOffNew(used)
  }
  S.fuOff = seats
  keepPrefects()
  return seats
}

/** One prefecture, one prefect: nobody is named where he governs no more, and every official who is prefect in a province has a
 * prefecture of his own there, as long as one is left for him. */
export function keepPrefects(): void {
  const seats = ensureFuOff()
  const prefects = new Map(S.officials.filter(isPrefect).map((official) => [official.id, official]))
  for (const [prefecture, { oid }] of Object.entries(seats)) {
    const official = prefects.get(oid ?? '')
    if (official && official.post === _fuMeta(prefecture)?.parent && !sitsElsewhere(official, prefecture)) seatPrefect(prefecture, official)
    else if (oid) seats[prefecture] = { vacant: 1 }
  }
  const homeless = [...prefects.values()].filter(({ id, postFu }) => own(seats, postFu ?? '')?.oid !== id)
  const left = homeless.filter((official) => !settle(official, placeOf(official)))
  for (const official of left) {
    if (hasFallen(official)) continue
    delete official.postFu
    settle(official, openSeats(official.post!)[0])
  }
}
const isPrefect = (official: OfficialRecord): boolean => isFree(official) && official.postRole === '知府' && !!official.post
const sitsElsewhere = ({ id, postFu }: OfficialRecord, prefecture: string): boolean =>
  postFu !== prefecture && own(S.fuOff!, postFu ?? '')?.oid === id

/** Where he is written to sit. In older reigns his title alone knows it. */
function placeOf({ post, postFu, pos = '' }: OfficialRecord): string | undefined {
  const title = pos.replace(/知府$/, '')
  return [postFu, title, `${title}府`].find((place) => place && _fuMeta(place)?.parent === post)
}
function settle(official: OfficialRecord, prefecture: string | undefined): boolean {
  const seat = own(S.fuOff!, prefecture ?? '')
  if (!seat || seat.oid) return false
  seatPrefect(prefecture!, official)
  return true
}
/** his city is lost; its title is still his */
const hasFallen = ({ post, postFu = '' }: OfficialRecord): boolean => _fuMeta(postFu)?.parent === post && !own(S.fuOff!, postFu)

/** The prefectures of a province that an official can be given: the vacant ones, or else those of men whom nobody knows.
 * Chieftains have no yamen. */
export function openSeats(province: string): string[] {
  const seats = ensureFuOff()
  const open = Object.keys(seats).filter((prefecture) => {
    if (seats[prefecture]!.oid || !isOurCity(prefecture)) return false
    const { parent, seat } = _fuMeta(prefecture) ?? {}
    return parent === province && seat !== ''
  })
  const vacant = open.filter((prefecture) => seats[prefecture]!.vacant)
  return vacant.length ? vacant : open
}

/** The prefect who sits there, if the seat is filled. */
export function prefectOf(prefecture: string): PrefectRecord | undefined {
  const seat = own(ensureFuOff(), prefecture)
  return seat?.name ? seat : undefined
}

/** An official takes the seat, and his record there is a copy of him. */
export function seatPrefect(prefecture: string, official: OfficialRecord): void {
  official.postFu = prefecture
  ensureFuOff()[prefecture] = prefectFrom(official)
}
export function prefectFrom({ id, name, faction, ability = 50, graft = 0 }: OfficialRecord): PrefectRecord {
  return { name, trait: traitOf(ability, graft), faction: faction || '中立', ability, graft, oid: id }
}
function traitOf(ability: number, graft: number): PrefectTrait {
  if (graft >= 55) return '贪'
  if (graft >= 25) return '庸'
  return ability >= 70 ? '清' : '循'
}

// ---- prefects whom nobody knows

const PARTIES = ['东林', '齐党', '楚党', '浙党', '中立', '中立', '中立']

/** `good`: one who was chosen, clean or diligent. */
export function _fuOffNew(used: Set<string>, faction?: string, good = false): PrefectRecord {
  const trait = good ? (random() < 0.35 ? '清' : '循') : commonTrait(random())
  const ability = good ? int(50, 77) : int(30, 84)
  return { name: _fuOffName(used), trait, faction: faction ?? pick(PARTIES), ability, graft: commonGraft(trait) }
}
function commonTrait(drawn: number): PrefectTrait {
  if (drawn < 0.12) return '清'
  if (drawn < 0.42) return '循'
  return drawn < 0.72 ? '庸' : '贪'
}
function commonGraft(trait: PrefectTrait): number {
  if (trait === '贪') return int(55, 84)
  return trait === '庸' ? int(25, 49) : int(5, 24)
}

const SURNAMES = [...'张王李赵刘陈杨周吴郑孙朱马胡郭何高林罗梁宋谢韩唐冯于董萧程曹袁邓许傅沈曾彭吕苏卢蒋蔡贾丁魏薛叶阎余潘杜']
const FIRST = [...'廷国世之士文元承景伯仲惟汝大子希宗']
const SECOND = [...'贤良弼辅衡璋瑞祯祜泰宁安成德谟正直方中和敬慎勤敏达远岳川泽民农']

function _fuOffName(used: Set<string>): string {
  for (let draws = 0; draws < 60; draws++) {
    const name = pick(SURNAMES) + pick(FIRST) + pick(SECOND)
    if (used.has(name)) continue
    used.add(name)
    return name
  }
  return `${pick(SURNAMES)}员外`
}

const MOST_MARTYRS = 30
export function mourn(martyr: MartyrRecord): void {
  S.fuMartyrs = [...(S.fuMartyrs ?? []), martyr].slice(-MOST_MARTYRS)
}
