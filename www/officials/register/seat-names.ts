import { ops } from '../../core/ops'
import { BUREAUS } from '../../core/reign/record'
import { S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { _fuDisp } from '../../realm/map/prefecture-list'
import { FRONTIER_TOWNS, FRONTIER_VICEROYS } from './frontier'
import type { OfficialRecord } from './official'
import type { Titles } from './seat-kind'

// How the seats are called.

const boards = (title: string): Titles => Object.fromEntries(BUREAUS.map((board) => [board, `${board}部${title}`]))
export const MINISTERS = boards('尚书')
export const VICE_MINISTERS = boards('侍郎')
export const CENSORS = { dy: '左都御史', fdy: '左副都御史', qdz: '左佥都御史', qdy: '右佥都御史' }
export const INNER_COURT = { zy: '司礼监掌印太监', bb1: '司礼监秉笔太监', bb2: '司礼监秉笔太监', jinyi: '锦衣卫指挥使', dongchang: '提督东厂' }
export const GUARDS: Titles = Object.fromEntries(
  Object.entries({ jinwu: '金吾前卫', yulin: '羽林左卫', qishou: '旗手卫', fujun: '府军前卫', huben: '虎贲左卫', yanshan: '燕山前卫' }).map(
    ([guard, name]) => [guard, `${name}指挥使`],
  ),
)
export const VICEROYS = {
  liangjiang: '两江总督',
  minzhe: '闽浙总督',
  huguang: '湖广总督',
  liangguang: '两广总督',
  yungui: '云贵总督',
  sichuan: '四川总督',
}
export const MILITARY_VICEROYS: Titles = Object.fromEntries(FRONTIER_VICEROYS.map(({ id, name }) => [id, name]))
export const COMMISSIONS: Titles = { zhong: '中军都督府', zuo: '左军都督府', you: '右军都督府', qian: '前军都督府', hou: '后军都督府' }

const TOWN_SLOTS = Object.entries({ zb: '总兵', fb: '副将', nc: '镇守太监', bd: '兵备道' })
export const ofTowns = (title: (town: string, slot: string, short: string) => string): Titles =>
  Object.fromEntries(FRONTIER_TOWNS.flatMap(({ id, name }) => TOWN_SLOTS.map(([slot, short]) => [`${id} ${slot}`, title(name, slot, short)])))

export const armyName = (id: string): string => S.forces.ming.find((unit) => unit.id === id)?.name ?? ''
/** … and whoever governs it: a 州 has no 知府, and a chieftain is none */
export function prefectTitle(key: string): string {
  const name = _fuDisp(key)
  if (name === '石砫宣抚司') return '石砫宣抚同知' // its chieftain is 秦良玉
  if (/[慰抚]司$/.test(name)) return name.replace(/司$/, '使')
  return name + (name.endsWith('州') ? '知州' : '知府')
}

/** 吴县 has the word in its name already */
export const countyName = (county: string): string => (county.endsWith('县') ? county : `${county}县`)

export function postOfHis(post: string, { postRole, postFu, postXian }: OfficialRecord): string {
  if (postRole === '知府' && postFu) return prefectTitle(postFu)
  if (postRole === '知县' && postXian) return `${countyName(postXian)}知县`
  return plainName(post) + (postRole ?? '')
}

type Campaign = { tid: string; genId?: string; liang?: { id: string } | null } | null | undefined
export const campaigns = (): Campaign[] => [S.expedition, S.expedition2]
/** The name of the war says so itself. */
const GOES = /征|伐|援|犁|宣/
export function onCampaign(_: string, { id }: OfficialRecord): string {
  const target = campaigns().find((campaign) => campaign?.genId === id)?.tid
  const row = ops.WAR_TARGETS?.find((known) => known.id === target) as { name?: string } | undefined
  const war = row?.name?.replace('问罪之师·', '征')
  return war ? `出征在外·${GOES.test(war) ? '' : '征'}${war}` : '出征在外'
}
