import { guard } from '../../../core/guard'
import { chance } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { _domMingLand, heldProvinces, provHeld } from '../../../core/reign/lands'
import { hasTech } from '../../../core/reign/reforms'
import { inSouth } from '../../../core/reign/south'
import { damped } from '../../../core/reign/talents'
import type { Report } from '../../../core/report'
import { tlv } from '../../../core/saves/record'
import { gain, loss, S } from '../../../core/state'
import { accountOf } from './account'
import { type Act, drawback, favour, frighten, grain, overSea, silver } from './bringing'
import { cityBuildings, militaryFarms } from './buildings'
import { lecture } from './lecture'

// What reforms, tributes and buildings bring every quarter, in the order in which it is told.

type Due = () => unknown
const reform =
  (measure: string): Due =>
  () =>
    hasTech(measure)
/** every other quarter or so */
const sometimes =
  (measure: string): Due =>
  () =>
    hasTech(measure) && chance(0.5)
const inSummer = (): boolean => S.quarter === 2 || S.quarter === 3
const always: Due = () => true
/** The horse market lies at the wall, out of a southern court's reach. */
export const horsesAreSold = (): boolean => !!S.flags.maMarket && !inSouth()

const YIELDS: readonly (readonly [due: Due, act: Act])[] = [
  [reform('caoyun'), grain(5, '漕运+粮')],
  [reform('fanshu'), grain(10, '番薯+粮')],
  [() => inSummer() && hasTech('shuangji'), grain(24, '双季+粮', '（南方两收）')],
  [() => !inSummer() && hasTech('shuangji'), grain(8, '双季+粮', '（冬闲）')],
  [reform('yuegang'), overSea(silver(5, '月港+银'))],
  [reform('yuegang'), () => gain(S, 'foreign', 1)],
  [reform('piaohao'), silver(6, '官设会票+银')],
  [
    reform('yibian'),
    drawback('一条鞭法之弊：赋役尽折银，小民粜谷易银，银贵而谷贱，商贾操其缓急——民实重困（民心-0.5）。利国者未必即利民，此之谓也。', 0.3, {
      meter: 'people',
    }),
  ],
  [reform('piaohao'), drawback('官设会票之弊：官票通汇天下，山西商帮会票之利尽夺——晋商衔之，缙绅为之言（士绅-0.5）。', 0.3, { meter: 'gentry' })],
  [
    reform('xinjun'),
    drawback('新建陆军之费：新军饷章倍于旧军，太仓季糜二万；旧军相形见绌，不无怨言（太仓-2、军心-0.5）。养精锐者，必先忍其费。', 0.35, {
      silver: [2, '新军饷章'],
      meter: 'army',
    }),
  ],
  [
    reform('mubing'),
    drawback('募兵代戍之费：以饷养兵，饷不可一日缺（太仓-1）。卫所屯军老矣，募兵强矣，然皆太仓之血也。', 0.25, { silver: [1, '募兵代戍'] }),
  ],
  [reform('tuntian'), grain(6, '屯田+粮')],
  [reform('qutian'), grain(3, '区田+粮')],
  [reform('daigeng'), grain(4, '代耕+粮')],
  [always, () => guard('weisuoTun', militaryFarms)],
  [reform('yanzheng'), silver(2, '盐政+银')],
  [reform('haibo'), overSea(silver(2, '海舶+银'))],
  [reform('baochao'), silver(2, '钱法+银')],
  [reform('banjun'), favour('army', '班军+军心1')],
  [reform('shuili'), calmWaters],
  [() => S.shaanxi > 0 && provHeld('陕西') && hasTech('zhouchang'), feedShaanxi],
  [() => S.people < 40 && hasTech('yubeicang'), favour('people', '预备仓·民心+1')],
  [reform('fengwen'), frighten(40, 2, '风闻言事·墨吏敛迹')],
  [reform('suzheng'), frighten(30, 1, '厂卫肃政·贪墨-1')],
  [sometimes('mizhe'), readSecretLetters],
  [sometimes('jingyan'), favour('wenguan', '经筵·文官+1')],
  [always, () => guard('jingyan', lecture)],
  [sometimes('shexue'), favour('people', '社学·民心+1')],
  [() => S.flags.annamTribute && !(S.dominions.安南 && _domMingLand(S.dominions.安南)), silver(2, '安南贡+')],
  [horsesAreSold, silver(3, '马市+')],
  [() => tlv('hai') >= 1, overSea(silver(3, '市舶天赋+银'))],
  [always, () => guard('cityBldTick', cityBuildings)],
  [reform('xianning'), () => gain(S, 'people', 1)],
]

export function bookYields(report: Report): void {
  const told: string[] = []
  let stored = false
  for (const [due, act] of YIELDS) {
    const { grain, treasury } = S
    const words = due() ? act(report) : ''
    if (!words) continue
    told.push(String(words))
    if (S.grain > grain) report.books.yields.push(String(words))
    stored ||= S.grain > grain || S.treasury > treasury
  }
  S.treasury = fmtN(S.treasury)
  S.grain = fmtN(S.grain)
  if (told.length) report.line(`新政/互市岁利：${told.join('、')}${stored ? '——银粮已入太仓与漕仓' : ''}。`, 'finance')
}

function calmWaters(): string | undefined {
  const restless = heldProvinces()
    .sort(([, a], [, b]) => b.unrest - a.unrest)
    .slice(0, 3)
  for (const [, province] of restless) loss(province, 'unrest', 1, 5)
  return restless[0] && `水利·${restless[0][0]}${restless.length > 1 ? '等' : ''}民怨-1`
}
function feedShaanxi(): string {
  S.shaanxi = Math.max(0, fmtN(S.shaanxi - 0.3))
  return '粥厂·关中民变渐弭'
}
function readSecretLetters(): string {
  gain(S, 'intel', 1, 150)
  return '密折·厂卫+1'
}

/** Merchants pay for an escort, once the sea is open and there is a fleet. */
export function escortTrade(report: Report): void {
  const { sea, spending } = accountOf(report)
  const { shui } = spending.men
  if (S.seaOpen >= 2 && shui >= 2) {
    const paid = damped(Math.min(6, Math.round(shui * 0.8)), 1)
    S.treasury = fmtN(S.treasury + paid)
    sea.push(`水师护航抽分+银${paid}`)
  }
  if (sea.length) report.line(`🌊 海运市舶明账：${sea.join('、')}——${S.flags.pres?.baiyin ? '' : '番银内流，'}俱入太仓。`, 'finance')
}

declare module '../../../core/state' {
  interface Flags {
    /** Annam sends tribute; the horse market is open */
    annamTribute: boolean | 1
    maMarket: boolean | 1
  }
}
