import { ops } from '../../core/ops'
import { BUREAUS } from '../../core/reign/record'
import { S } from '../../core/state'
import { FU_META } from '../../realm/map/prefectures'
import { loseFromAfar } from './afar'
import { neigeRankOf } from './cabinet'
import { FRONTIER_TOWNS, FRONTIER_VICEROYS, SLOT_NAME } from './frontier'
import type { OfficialRecord } from './official'
import './registers-to-come'

// Every seat in the state: a row for each register of seats, and for each mark on an official's own record. Who sits
// where, whether he can be moved, how he leaves and what the court chart lists, all of it reads these rows.

export interface SeatKind {
  /** the field that keeps it */
  name: SeatName
  /** the filled seats of a register: which, and whose */
  taken?: () => Seating[]
  /** the seat that stands on his own record */
  mark?: (official: OfficialRecord) => string | false | null | undefined
  /** Takes him out of it. What he is called from now on, the caller writes in the same step. A campaign ends by itself. */
  clear?: (key: string, official: OfficialRecord) => void
  /** the fixed seats of a register, as the chart and their holders' positions name them */
  titles?: Titles
  /** seats somebody in one of those */
  fill?: (key: string, id: string) => void
  /** as the list of his posts names it, if it does */
  shown?: Wording
  /** as a release names it; without this, the same */
  left?: Wording
  /** A seat forbids a second duty. Beside these its holder may have one: `kept` is at least safe from automatic postings. */
  loose?: 'kept' | 'free'
  /** where the court chart lists it, and the screen that fills it */
  chart?: readonly [section: string, opens?: ChartDoor]
}
export type SeatName =
  | Registers
  | ('neigeId' | 'neigeYuan' | 'garrisons' | 'zhenshou' | 'armyMonitors' | 'governor' | 'magistrate' | 'fuOff' | 'fuPosts')
  | ('daliQing' | 'daliShao' | 'tutorId' | 'liang' | 'shiboId' | 'coaches')
  | Marks
type Registers = 'liubu' | 'liubuShi' | 'ducha' | 'jingPosts' | 'viceroys' | 'govGen' | 'neiting' | 'qinjunPosts'
type Marks = 'jingShuai' | 'genProv' | 'genDom' | 'xianDom' | 'ledArmy' | 'shoubeiFu' | 'post' | '_caoyun' | 'nanjing' | 'campaign'
type ChartDoor = 'showNeige' | 'showLiubu' | 'showDucha' | 'showNeiting' | 'showForces' | 'showWujun' | 'showDufu' | 'showFrontier'
type Seating = [key: string, id: string]
type Titles = Readonly<Record<string, string>>
type Wording = string | Titles | ((key: string, official: OfficialRecord) => string)

export function wording(words: Wording | undefined, key: string, official: OfficialRecord): string {
  if (typeof words === 'function') return words(key, official)
  return (typeof words === 'object' ? words[key] : words) ?? ''
}

// ---- how seats are kept

const filled = (holders: object = {}): Seating[] =>
  Object.entries(holders).filter((seat): seat is Seating => typeof seat[1] === 'string' && !!seat[1])

/** a register that maps fixed seats to officials */
const register = (name: Registers, titles: Titles) => ({
  name,
  titles,
  taken: () => filled(S[name]),
  clear: (key: string) => {
    delete (S[name] as Record<string, unknown>)[key]
  },
  fill: (key: string, id: string) => {
    Object.assign(S, { [name]: { ...S[name], [key]: id } })
  },
  shown: titles,
})
/** a register whose entries tell more than the holder's id, which stands in one of their fields */
function told(entries: object = {}, field: 'id' | 'oid'): Seating[] {
  const seats: Seating[] = []
  for (const [key, entry] of Object.entries(entries) as [string, Record<string, unknown> | null][]) {
    const id = entry?.[field]
    if (id) seats.push([key, String(id)])
  }
  return seats
}

/** a mark on his own record */
const mark = (name: Marks) => ({
  name,
  mark: (official: OfficialRecord) => official[name] && String(official[name]),
  clear: (_: string, official: OfficialRecord) => {
    delete official[name]
  },
})

// ---- their names

const boards = (title: string): Titles => Object.fromEntries(BUREAUS.map((board) => [board, `${board}部${title}`]))
const MINISTERS = boards('尚书')
const VICE_MINISTERS = boards('侍郎')
const CENSORS = { dy: '左都御史', fdy: '左副都御史', qdz: '左佥都御史', qdy: '右佥都御史' }
const INNER_COURT = { zy: '司礼监掌印太监', bb1: '司礼监秉笔太监', bb2: '司礼监秉笔太监', jinyi: '锦衣卫指挥使', dongchang: '提督东厂' }
const GUARDS: Titles = Object.fromEntries(
  Object.entries({ jinwu: '金吾前卫', yulin: '羽林左卫', qishou: '旗手卫', fujun: '府军前卫', huben: '虎贲左卫', yanshan: '燕山前卫' }).map(
    ([guard, name]) => [guard, `${name}指挥使`],
  ),
)
const VICEROYS = {
  liangjiang: '两江总督',
  minzhe: '闽浙总督',
  huguang: '湖广总督',
  liangguang: '两广总督',
  yungui: '云贵总督',
  sichuan: '四川总督',
}
const MILITARY_VICEROYS: Titles = Object.fromEntries(FRONTIER_VICEROYS.map(({ id, name }) => [id, name]))
const COMMISSIONS: Titles = { zhong: '中军都督府', zuo: '左军都督府', you: '右军都督府', qian: '前军都督府', hou: '后军都督府' }

const TOWN_SLOTS = Object.entries({ zb: '总兵', fb: '副将', nc: '镇守太监', bd: '兵备道' })
const ofTowns = (title: (town: string, slot: string, short: string) => string): Titles =>
  Object.fromEntries(FRONTIER_TOWNS.flatMap(({ id, name }) => TOWN_SLOTS.map(([slot, short]) => [`${id} ${slot}`, title(name, slot, short)])))

const armyName = (id: string): string => S.forces.ming.find((unit) => unit.id === id)?.name ?? ''
const prefectureName = (key: string): string => FU_META[key]?.disp ?? key

function postOfHis(post: string, { postRole, postFu, postXian }: OfficialRecord): string {
  if (postRole === '知府' && postFu) return `${prefectureName(postFu)}知府`
  if (postRole === '知县' && postXian) return `${postXian}县知县`
  return postRole ? post + postRole : post
}

type Campaign = { tid: string; genId?: string; liang?: { id: string } | null } | null | undefined
const campaigns = (): Campaign[] => [S.expedition, S.expedition2]
function onCampaign(_: string, { id }: OfficialRecord): string {
  const target = campaigns().find((campaign) => campaign?.genId === id)?.tid
  const row = ops.WAR_TARGETS?.find((known) => known.id === target) as { name?: string } | undefined
  return row?.name ? `出征在外·征${row.name}` : '出征在外'
}

// ---- the seats, in the order in which a release names them

export const SEATS: readonly SeatKind[] = [
  {
    ...register('liubu', MINISTERS),
    clear(board, official) {
      delete S.liubu[board as (typeof BUREAUS)[number]]
      loseFromAfar(official, MINISTERS[board]!)
    },
    chart: ['六部', 'showLiubu'],
  },
  {
    ...register('liubuShi', VICE_MINISTERS),
    clear(board, official) {
      delete S.liubuShi[board as (typeof BUREAUS)[number]]
      loseFromAfar(official, VICE_MINISTERS[board]!)
    },
    chart: ['六部'],
  },
  {
    name: 'neigeId',
    titles: { chief: '内阁首辅' },
    taken: () => filled({ chief: S.neigeId }),
    clear(_, official) {
      delete S.neigeId
      loseFromAfar(official, '首辅')
    },
    shown: (_, { id }) => neigeRankOf(id),
    left: '内阁首辅',
    chart: ['内阁', 'showNeige'],
  },
  {
    name: 'neigeYuan',
    taken: () => filled(S.neigeYuan),
    clear(_, official) {
      S.neigeYuan = S.neigeYuan.filter((id) => id !== official.id)
      loseFromAfar(official, '阁臣')
    },
    shown: (_, { id }) => neigeRankOf(id),
    left: '阁臣',
    chart: ['内阁'],
  },
  {
    ...mark('jingShuai'),
    titles: { true: '提督京营' },
    clear(_, official) {
      delete official.jingShuai
      if (S.flags.jingNoble === official.id) delete S.flags.jingNoble
    },
    shown: '提督京营',
    chart: ['京营 · 亲军卫', 'showForces'],
  },
  {
    name: 'garrisons',
    titles: ofTowns((town, slot) => `${town}·${SLOT_NAME[slot]}`),
    taken: () => Object.entries(S.garrisons).flatMap(([town, slots]) => filled(slots).map(([slot, id]): Seating => [`${town} ${slot}`, id])),
    clear(key) {
      const [town, slot] = key.split(' ') as [string, 'zb']
      delete S.garrisons[town]![slot]
    },
    fill(key, id) {
      const [town, slot] = key.split(' ') as [string, string]
      S.garrisons[town] = { ...S.garrisons[town], [slot]: id }
    },
    shown: ofTowns((town, slot) => `${town}·${SLOT_NAME[slot]}`),
    left: ofTowns((_town, _slot, short) => `边镇${short}`),
  },
  {
    name: 'zhenshou',
    taken: () => told(S.zhenshou, 'id'),
    clear(province) {
      delete S.zhenshou![province]
    },
    left: (province) => `${province}镇守太监`,
  },
  {
    name: 'armyMonitors',
    taken: () => told(S.armyMonitors, 'id'),
    clear(army) {
      delete S.armyMonitors![army]
    },
    left: '随营监军',
  },
  { ...register('ducha', CENSORS), chart: ['都察院', 'showDucha'] },
  { ...register('jingPosts', { xieli: '协理京营戎政', jianqiang: '监枪内臣' }), loose: 'kept' },
  { ...register('viceroys', MILITARY_VICEROYS), left: '九边督师', chart: ['九边军督', 'showFrontier'] },
  { ...register('govGen', VICEROYS), left: '总督', chart: ['诸总督（文督）', 'showDufu'] },
  { ...register('neiting', INNER_COURT), left: '内廷职', chart: ['内廷', 'showNeiting'] },
  {
    ...mark('genProv'),
    clear(province, official) {
      delete official.genProv
      const { general } = S.provinces[province] ?? {}
      if (general?.name === official.name) S.provinces[province]!.general = null
    },
    left: '总兵',
  },
  {
    ...mark('genDom'),
    clear(land, official) {
      delete official.genDom
      const { general } = S.dominions[land] ?? {}
      if (general?.name === official.name) S.dominions[land]!.general = null
    },
    shown: (land) => `镇守·${land}`,
    left: '镇守',
  },
  {
    name: 'governor',
    taken: () => Object.entries(S.dominions).flatMap(([land, { governor }]) => filled({ [land]: governor?.id })),
    clear(land) {
      S.dominions[land]!.governor = null
    },
    left: (land) => `${land}主官`,
  },
  {
    name: 'magistrate',
    taken: () => Object.entries(S.dominions).flatMap(([land, { magistrate }]) => filled({ [land]: magistrate?.oid })),
    clear(land) {
      S.dominions[land]!.magistrate = null
    },
    left: (land) => `${land}县令`,
  },
  { ...mark('xianDom'), shown: (land) => `${land}·县令`, left: '' },
  {
    ...mark('ledArmy'),
    shown: (army) => armyName(army) && `统军·${armyName(army)}`,
    left: (army) => (armyName(army) ? `统军·${armyName(army)}` : '统军'),
  },
  {
    ...mark('shoubeiFu'),
    clear(prefecture, official) {
      delete official.shoubeiFu
      const guarded = S.fuData[prefecture] as { shoubei?: { oid?: string } } | undefined
      if (guarded?.shoubei?.oid === official.id) delete guarded.shoubei
    },
    shown: (prefecture) => `分守·${prefectureName(prefecture)}`,
  },
  {
    ...mark('post'),
    clear(_, official) {
      official.post = null
      official.postRole = null
      // an acting term ends with the post that it was given for
      for (const term of ['_quanshe', '_quansheN', '_quanshePin', '_shuli'] as const) delete official[term]
    },
    shown: postOfHis,
    left: (post, { postRole }) => (postRole ? `${post}·${postRole}` : post),
  },
  {
    // most prefects stand in no other register; one who does leaves his prefecture however he leaves
    name: 'fuOff',
    taken: () => told(S.fuOff, 'oid'),
    clear(prefecture) {
      S.fuOff![prefecture] = { vacant: 1 }
    },
  },
  {
    ...mark('_caoyun'),
    clear(_, official) {
      delete official._caoyun
      if (S.caoyun?.gov === official.id) S.caoyun.gov = null
    },
    shown: '漕运总督',
  },
  {
    name: 'daliQing',
    titles: { qing: '大理寺卿' },
    taken: () => filled({ qing: S.flags.daliQing }),
    clear() {
      delete S.flags.daliQing
    },
    fill(_, id) {
      S.flags.daliQing = id
    },
    shown: '大理寺卿',
  },
  {
    name: 'daliShao',
    titles: { 0: '大理寺少卿', 1: '大理寺少卿' },
    taken: () => filled(S.flags.daliShao),
    clear(place) {
      S.flags.daliShao![Number(place)] = null
    },
    fill(place, id) {
      S.flags.daliShao = Object.assign([null, null], S.flags.daliShao, { [place]: id })
    },
    shown: '大理寺少卿',
  },
  { ...register('qinjunPosts', GUARDS), shown: undefined, left: GUARDS, loose: 'kept', chart: ['京营 · 亲军卫', 'showWujun'] },
  {
    name: 'tutorId',
    taken: () => filled(S.princes.map(({ tutorId }) => tutorId)),
    clear(place) {
      S.princes[Number(place)]!.tutorId = null
    },
    left: (place) => `${S.princes[Number(place)]!.name || '皇子'}之傅`,
    loose: 'free',
  },
  {
    // a noble house sits there under its own id
    name: 'fuPosts',
    taken: () => filled(S.fuPosts).flatMap(([seat, id]): Seating[] => (id.startsWith('of_') ? [[seat, id.slice(3)]] : [])),
    clear(seat) {
      delete S.fuPosts![seat]
    },
    left: (seat) => `${COMMISSIONS[seat.split('_')[0]!] ?? '五军府'}署理`,
    loose: 'free',
  },
  {
    name: 'liang',
    taken: () => filled(campaigns().map((campaign) => campaign?.liang?.id)),
    clear(place) {
      delete campaigns()[Number(place)]!.liang
    },
    left: '随军督粮官',
  },
  {
    name: 'shiboId',
    titles: { shibo: '市舶提举' },
    taken: () => filled({ shibo: S.shiboId }),
    clear() {
      delete S.shiboId
    },
    fill(_, id) {
      S.shiboId = id
    },
    shown: '市舶提举',
  },
  {
    name: 'coaches',
    taken: () => filled(S.coaches?.map(({ id }) => id)),
    clear(_, official) {
      S.coaches = S.coaches!.filter(({ id }) => id !== official.id)
    },
    shown: '西洋教习',
  },
  { ...mark('nanjing'), shown: '南京闲曹' },
  { ...mark('campaign'), clear: undefined, shown: onCampaign, left: '' },
]
