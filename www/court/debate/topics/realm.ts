import { stampNow } from '../../../core/calendar'
import { marked } from '../../../core/marks'
import { chance, pick } from '../../../core/random'
import { hungry, reported } from '../../../core/reign/reported'
import { borderArmies, inSouth } from '../../../core/reign/south'
import { S } from '../../../core/state'
import { clansmen } from '../../../family/children/house'
import { isAtLarge } from '../../../family/clan/prince-deeds'
import { _nmZhengJailRule } from '../../../officials/arrests/southern-clan'
import { _ccOfficers, _inOffice, servingFirst } from '../../../officials/offices/at-court'
import type { OfficialRecord } from '../../../officials/register/official'
import { isFree } from '../../../officials/register/out-of-office'
import { isPrisoner } from '../../../officials/register/prison'
import { provGovernable } from '../../../officials/register/provinces'
import type { ReportView } from '../../../officials/trust/reports'
import { plainName } from '../../../realm/map/names'
import { examinationNears, heirToTeach, newLands, unpaid } from '../grounds'
import { lootOf, type Matter } from './matter'

// What the state of the realm brings before the throne, in the order in which it is collected.

interface Row extends Omit<Matter, 'desc' | 'hot'> {
  desc: string | (() => string)
  hot: number | (() => number)
  if: () => boolean
}

/** The emperor has given from his purse this quarter: nobody begs twice. */
const granted = (): boolean => S.flags._tcQ === stampNow() && Object.keys(S.flags._tcDone ?? {}).length > 0
const heardOf = (province: string): ReportView => reported(province, S.provinces[province]!)
const restless = (province: string, unrest: number): boolean => provGovernable(province) && heardOf(province).unrest >= unrest
const waiting = (): OfficialRecord[] => S.officials.filter((o) => isFree(o) && !_inOffice(o) && /候任|观政/.test(o.pos ?? ''))

const stricken = (): Matter[] =>
  Object.keys(S.provinces)
    .filter((name) => hungry(name) && restless(name, 45))
    .map((prov) => ({
      id: `cc_dis_${prov}`,
      men: '灾异',
      name: `${plainName(prov)}灾情`,
      desc: `${plainName(prov)}遭${heardOf(prov).disaster}，待哺`,
      hot: Math.round(heardOf(prov).unrest),
      rel: ['户部'],
      prov,
      place: plainName(prov),
    }))

const CORRUPT = 55
function accused(): Matter[] {
  const untouchable = (id: string) => (id === 'zheng' && (S.year < 1628 || !!S.flags.zhengOutlaw)) || !!_nmZhengJailRule(id)
  const corrupt = servingFirst(_ccOfficers().filter(({ id, graft }) => (graft ?? 25) >= CORRUPT && !untouchable(id)))
  if (!corrupt.length) return []
  const { id, name } = pick(corrupt)
  const rel = ['监察御史', '吏部']
  return [
    {
      id: `cc_tan_${id}`,
      men: '弹劾',
      name: `劾${name}`,
      desc: '言官劾其贪墨',
      hot: 44,
      rel,
      target: name,
      loot: lootOf(),
    },
  ]
}

const PAY: Row = {
  id: 'cc_pay',
  men: '军政',
  get name() {
    return `${borderArmies()}欠饷`
  },
  desc: () => `${unpaid(35).length} 军欠饷，军心渐摇`,
  hot: 54,
  rel: ['兵部', '户部'],
  if: () => unpaid(35).length > 0 && !granted(),
}
const ROWS: readonly Row[] = [
  {
    id: 'cc_party',
    men: '弹劾',
    name: '党争弹章',
    desc: '两党互讦，弹章交上',
    hot: () => Math.round(S.partyHeat),
    rel: ['监察御史', '内阁'],
    if: () => S.partyHeat >= 45,
  },
  { id: 'cc_money', men: '钱粮', name: '太仓匮乏', desc: '国库将竭，请核盐课', hot: 56, rel: ['户部'], if: () => S.treasury < 25 },
  {
    id: 'cc_grain',
    men: '钱粮',
    name: '漕粮不继',
    desc: '漕仓见底，粮道梗阻',
    hot: 50,
    rel: ['户部', '工部'],
    if: () => S.grain < 80 && !granted(),
  },
  {
    id: 'cc_river',
    men: '灾异',
    name: '黄河河防',
    desc: '河臣请拨工堵筑',
    hot: 47,
    rel: ['工部', '户部'],
    place: '河南',
    if: () => restless('河南', 50),
  },
  {
    id: 'cc_hr',
    men: '人事',
    name: '铨补阙员',
    desc: () => `候任 ${waiting().length} 员待补`,
    hot: 26,
    rel: ['吏部', '内阁'],
    if: () => waiting().length >= 5,
  },
  {
    id: 'cc_arms',
    men: '军政',
    name: '军器窳败',
    desc: '武库甲仗窳坏，不堪列阵',
    hot: 40,
    rel: ['兵部', '工部'],
    from: '工部',
    if: () => S.armsQ < 40,
  },
  { id: 'cc_waiqi', men: '宫闱', name: '外戚干请', desc: '戚畹请封求官，动静不小', hot: 30, rel: ['内阁', '吏部'], if: () => S.harem >= 68 },
  {
    id: 'cc_zongfan',
    men: '宫闱',
    name: '宗藩逾制',
    desc: '有藩王请增护卫，迹近骄纵',
    hot: 28,
    rel: ['礼部', '内阁'],
    if: () => clansmen().some(isAtLarge),
  },
  {
    id: 'cc_folangji',
    men: '藩属',
    name: '佛郎机请市',
    desc: '佛郎机请扩互市，礼部有议',
    hot: 20,
    rel: ['礼部', '户部'],
    if: () => S.seaOpen >= 2,
  },
  {
    id: 'cc_wokou',
    men: '军政',
    name: '倭船窥海',
    desc: '浙海有倭船出没，卫所告急',
    hot: 38,
    rel: ['兵部'],
    place: '浙江',
    if: () => restless('浙江', 55),
  },
  { id: 'cc_juan', men: '钱粮', name: '劝捐助饷', desc: '饷无所出，户部请劝百官捐输', hot: 33, rel: ['户部', '内阁'], if: () => S.treasury < 60 },
  {
    id: 'cc_fangqiu',
    men: '军政',
    name: '防秋告警',
    desc: '边墙外夜见火光，兵部请增兵',
    hot: 37,
    rel: ['兵部'],
    if: () => S.quarter === 3 && !inSouth() && !marked('mobeiJing'), // the last horsemen are gone
  },
  {
    id: 'cc_keju',
    men: '人事',
    name: '今科大比',
    desc: '会试在即，礼部请正考风',
    hot: 32,
    rel: ['礼部'],
    if: examinationNears,
  },
  {
    id: 'cc_fan',
    men: '藩属',
    name: '新附绥抚',
    desc: '新附之地请遣官抚绥',
    hot: 22,
    rel: ['兵部', '礼部'],
    if: newLands,
  },
  {
    id: 'cc_law',
    men: '司法',
    name: '诏狱鞫谳',
    desc: '诏狱系囚待决',
    hot: 18,
    rel: ['刑部', '都察院'],
    if: () => S.officials.some(isPrisoner),
  },
  {
    id: 'cc_gong',
    men: '宫闱',
    name: '东宫出阁',
    desc: '礼部请太子出阁读书',
    hot: 15,
    rel: ['礼部', '内阁'],
    from: '内阁',
    if: () => heirToTeach() && chance(0.2),
  },
  { id: 'cc_rui', men: '祥瑞', name: '祥瑞献颂', desc: '藩王献嘉禾白鹿，请诏告天下', hot: 8, rel: ['礼部'], if: () => chance(0.25) },
]

const raised = (rows: readonly Row[]): Matter[] =>
  rows
    .filter((row) => row.if())
    .map(({ if: _, desc, hot, ...row }) => ({
      ...row,
      desc: typeof desc === 'string' ? desc : desc(),
      hot: typeof hot === 'number' ? hot : hot(),
    }))
export const realmMatters = (): Matter[] => [...stricken(), ...raised([PAY]), ...accused(), ...raised(ROWS)]
