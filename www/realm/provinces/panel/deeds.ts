import { barred, html, type Markup, on } from '../../../core/markup'
import { type Known, type OperationName, ops } from '../../../core/ops'
import { leftBehind } from '../../../core/reign/lands'
import type { Price } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { S } from '../../../core/state'
import { whyNoCut } from '../../../military/armies/camp/disbanding'
import { whyNoRecruits } from '../../../military/armies/recruiting/places'
import { whyNoMarch } from '../../../military/marches/troop-move'
import { whyNoPingpan } from '../../../military/rebels/window'
import { whyNotYongping } from '../../../military/rebels/yongping'
import { whyNoGeneral } from '../../../officials/generals/command'
import { TUSI_PROVS } from '../../treasury/yield'
import { whyNoWelfare } from '../../welfare/deeds'
import { whyNotReformed } from '../people/chiefs'
import { FARMING, RECLAIMING, whyNotFarmed, whyNotReclaimed } from '../people/fields'
import { whyNotResettled } from '../people/resettling-window'
import { whyNotSurveyed } from '../people/survey'
import type { ProvinceRecord } from '../province'
import { _ensureProv, isSeized, whyOutOfReach } from '../relief/record'
import { soothingAll, whyNotSoothed } from '../relief/soothing'
import { whyNoRelief } from '../relief/window'

// Everything that can be ordered for a province: one row each. The button shows what the order will say. A row whose
// operation nobody offers yet stands dim, and wakes by itself.

type ForProvince = { [K in OperationName]: Known[K] extends (province: string) => unknown ? K : never }[OperationName]

export interface ProvinceDeed {
  name: string
  /** what it does, in a phrase */
  hint: string
  does: ForProvince
  /** its price or its measure, in a few letters */
  terms?: (province: string) => string | undefined
  /** why it cannot be ordered now */
  whyNot?: (province: string) => string | false | undefined
  /** missing: always there */
  shown?: (province: ProvinceRecord, name: string) => boolean
  /** also where the court's writ does not run: `foes` for armies, `realm` for what concerns every province */
  beyond?: 'foes' | 'realm'
}

const priceOf = ({ treasury: silver, grain }: Price): string => [`银${silver}`, grain && `粮${grain}`].filter(Boolean).join('·')

const DEEDS: Readonly<Record<string, Readonly<Record<string, ProvinceDeed>>>> = {
  兵: {
    征: { name: '征兵', hint: '抽丁入伍，下季末成军', does: 'showProvRecruit', whyNot: (province) => whyNoRecruits(province)?.panel },
    调: { name: '移防', hint: '调兵出入此省', does: 'showTroopMove', whyNot: whyNoMarch, beyond: 'foes' },
    平: { name: '平叛', hint: '发兵剿抚，动乱可降', does: 'showPingpan', whyNot: whyNoPingpan, beyond: 'foes' },
    换: { name: '换将', hint: '另简总兵', does: 'showGeneralPick', terms: () => '精力5', whyNot: whyNoGeneral },
    裁: { name: '裁军', hint: '汰冗兵，省饷银', does: 'showForceDisbandPick', whyNot: whyNoCut },
    复: {
      name: '兴师收复',
      hint: '发兵夺回省城',
      does: 'recoverProv',
      beyond: 'foes',
      shown: (province, name) => isSeized(province) && !leftBehind(name),
    },
    永: {
      name: '复永平',
      hint: '兵3万、粮15、银10、精力4',
      does: 'yongpingRecover',
      whyNot: whyNotYongping,
      shown: (_, name) => name === '京师(北直隶)' && !!S.flags.yongping,
    },
  },
  民: {
    赈: { name: '赈灾', hint: '发银粮救荒，灾可降等', does: 'showRelief', whyNot: whyNoRelief },
    抚: { name: '抚民', hint: '小恩养民心，一季一回', does: 'showFumin', terms: () => '银3起', whyNot: whyNotSoothed },
    招: {
      name: '招抚',
      hint: '流民编兵或授田',
      does: 'showRefugeeOps',
      terms: (province) => `流民${S.provinces[province]?.refugees}万`,
      shown: ({ refugees = 0 }) => refugees >= 1,
    },
    移: { name: '移民', hint: '徙民就宽乡', does: 'showYimin', whyNot: whyNotResettled, beyond: 'realm' },
    族: { name: '大族', hint: '与豪右周旋', does: 'showClan' },
    政: { name: '民政', hint: '仓、局、院之设', does: 'showMinzheng', whyNot: whyNoWelfare, beyond: 'realm' },
  },
  田: {
    劝: { name: '劝农', hint: '给种借牛，户口渐增', does: 'doQuanNong', terms: () => priceOf(FARMING), whyNot: whyNotFarmed },
    垦: {
      name: '垦荒',
      hint: '银12、粮20、精力4，一年一回，至多五次',
      does: 'doKenhuang',
      terms: () => priceOf(RECLAIMING),
      whyNot: whyNotReclaimed,
    },
    丈: { name: '清丈', hint: '国库-10、精力-4，皇威须45', does: 'doQingzhang', terms: () => '银10·精力4', whyNot: whyNotSurveyed, beyond: 'realm' },
    改: {
      name: '改土',
      hint: '革土司，设流官：国库-12、精力-2',
      does: 'doGaitu',
      terms: () => '银12·精力2',
      whyNot: whyNotReformed,
      shown: ({ tusiGone }, name) => TUSI_PROVS.includes(name) && !tusiGone,
    },
  },
  城: {
    建: { name: '建设', hint: '营造城防与官局', does: 'showBuild' },
    城: { name: '省城', hint: '省城诸般兴作', does: 'cityBldAsk' },
    府: { name: '知府名录', hint: '各府守令一览', does: 'showFuOffList', beyond: 'realm' },
  },
  通: {
    饬: { name: '通饬', hint: '一诏行于天下', does: 'showTongchi', beyond: 'realm' },
    通: {
      name: '通抚',
      hint: '各省一体小抚，每省银3万，先列总账',
      does: 'doFuminAll',
      terms: () => soothingAll().terms,
      whyNot: () => soothingAll().whyNot,
      beyond: 'realm',
    },
    职: { name: '官职表', hint: '本省官缺与任命', does: 'showProvOffices', beyond: 'realm' },
  },
}
const ROWS: Readonly<Record<string, ProvinceDeed>> = Object.assign({}, ...Object.values(DEEDS))

const NOT_YET = '有司未备，此令今尚不能行。'

function whyNotOrdered(name: string, { does, beyond, whyNot }: ProvinceDeed): string {
  const province = _ensureProv(name)
  if (!province) return '此地无册可施政。'
  return (beyond !== 'realm' && whyNotRuled(name, province, beyond === 'foes')) || (does in ops ? whyNot?.(name) || '' : NOT_YET)
}
/** Where others rule, only armies can be sent. */
function whyNotRuled(name: string, province: ProvinceRecord, army: boolean): string {
  const beyond = whyOutOfReach(name)
  if (beyond || !isSeized(province) || army) return beyond
  return `此地陷于${province.lostTo === 'qing' ? '建州' : '贼'}，政令不行——先【兴师收复】，再言施治。`
}

/** The gate through which everything passes that is ordered for a province. */
export function provOp(name: string, key: string): void {
  const deed = ROWS[key]
  if (!deed) return ops.showMain?.()
  const why = whyNotOrdered(name, deed)
  if (why) return tip(why, 4200)
  const order = ops[deed.does] as (province: string) => void
  order(name)
}

// ---- its buttons

/** In a lost province stands only what can be done about it. */
function offered(name: string, province: ProvinceRecord): [group: string, deeds: [key: string, deed: ProvinceDeed][]][] {
  const fits = ({ shown, beyond }: ProvinceDeed): boolean => (!isSeized(province) || beyond === 'foes') && (!shown || shown(province, name))
  return Object.entries(DEEDS)
    .map(([group, deeds]) => [group, Object.entries(deeds).filter(([, deed]) => fits(deed))] as [string, [string, ProvinceDeed][]])
    .filter(([, deeds]) => deeds.length)
}
export const deedGrid = (name: string, province: ProvinceRecord): Markup =>
  html`${offered(name, province).map(
    ([group, deeds]) => html`<div role="toolbar" aria-label="${group}"><h4>${group}</h4>${deeds.map(([key, deed]) => button(name, key, deed))}</div>`,
  )}`

function button(name: string, key: string, deed: ProvinceDeed): Markup {
  const why = whyNotOrdered(name, deed)
  const terms = deed.does in ops && deed.terms?.(name)
  return html`<button class="btn" ${on('provOp', name, key)} ${why ? barred(why) : html`title="${deed.hint}"`}>${deed.name}${terms && html`<small>${terms}</small>`}</button>`
}

/** What each word means, for whoever has no mouse to ask with. */
export function summary(name: string, province: ProvinceRecord): string {
  const known = offered(name, province).flatMap(([, deeds]) => deeds.filter(([, { does }]) => does in ops))
  return known.map(([, deed]) => `【${deed.name}】${deed.hint}`).join('；')
}
