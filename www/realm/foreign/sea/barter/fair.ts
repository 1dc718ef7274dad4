import { log } from '../../../../core/guard'
import { ops } from '../../../../core/ops'
import { _domMingLand } from '../../../../core/reign/lands'
import { koreaKneels } from '../../../../core/reign/later-jin'
import { flagsHold } from '../../../../core/saves/check'
import { list, text } from '../../../../core/saves/shapes'
import { doneWith } from '../../../../core/shell/deed'
import { tip } from '../../../../core/shell/notice'
import { own, S } from '../../../../core/state'
import { MONGOL_LANDS } from '../../../../military/marches/gates'
import { whyNoDealings } from '../../../../military/war/targets/dealings'
import { whyEnded } from '../../../buildings/trade/contracts'
import { opening } from '../../../buildings/trade/routes'
import { silkShips } from '../../../buildings/trade/silk-ships'
import { dominionOf } from '../../names'
import { FOREIGN_POP } from '../population'
import { type DealKind, trade, whyNoDeal } from './deals'
import { grainPrices, hasTraded, silkGain } from './market'

// At the fair every land has one deal, which the customs can close without the emperor: once, for many lands together, or
// by contract at the end of every quarter.

/** the enemy does not come, and the island needs one stall only */
const ABSENT = ['后金', '建州', '辽东', '苦夷']
export function landsAtFair(): string[] {
  return Object.keys(FOREIGN_POP).filter((land) => {
    const dominion = dominionOf(land)
    return !ABSENT.includes(land) && !(dominion && _domMingLand(dominion))
  })
}
const isAtFair = (land: string): boolean => landsAtFair().includes(land)

export interface BarterDeal {
  kind: DealKind
  label: string
  /** what it costs and brings */
  text: string
  /** in silver, where the market decides it */
  gain: number
}
const COUNT = ['零', '一', '二', '三', '四', '五']
export function _batchDeal(land: string): BarterDeal {
  if (MONGOL_LANDS.includes(land)) return { kind: 'horse', label: '以茶易马', text: '国库-15万 → 军心+3、藩部+4', gain: 0 }
  if (land === '朝鲜') return { kind: 'ginseng', label: '易东珠老参', text: '国库-10万 → 精力+4、外夷+2', gain: 0 }
  if (land === '苦夷' || land === '苦夷岛') return { kind: 'sable', label: '易貂皮海东青', text: '粮-10万石 → 国库+8万、外夷+1', gain: 8 }
  if (opening() >= 2) {
    const gain = silkGain(land, true)
    return { kind: 'silk', label: '绸缎瓷器易银', text: `→ 国库+${gain}万、外夷+2（丝绸船每季限${COUNT[silkShips()]}艘）`, gain }
  }
  const { sell } = grainPrices(true)
  return { kind: 'sell', label: '粜粮三十万石', text: `粮-30万石 → 国库+${sell}万`, gain: sell }
}
const TOLD: { readonly [kind in DealKind]?: (land: string, silver: number) => string } = {
  silk: (land, silver) => `${land}：绸缎瓷器下番舶，白银${silver}万两入库。`,
  horse: (land) => `${land}：茶马两利，易得上驷数百匹。`,
  ginseng: () => `朝鲜：${koreaKneels() ? '商船绕海来，易得' : '贡船至，进'}老参、东珠——龙体甚宜。`,
  sable: () => '苦夷岛：以米布易貂皮、海东青。',
  sell: (land, silver) => `${land}：粜粮三十万石，得银${silver}万两。`,
}

const TRADED = '本季已市——一国一季，只成一市。'
const whyNotNow = (land: string, { kind, gain }: Pick<BarterDeal, 'kind' | 'gain'>): string => (hasTraded(land) ? TRADED : whyNoDeal(kind, gain))
export const whyNotSold = (land: string): string => whyNoDealings(land) || whyNotNow(land, _batchDeal(land))
export const whyNotBought = (land: string): string => whyNoDealings(land) || whyNotNow(land, { kind: 'buy', gain: grainPrices(true).buy })

/** Closes a land's deal and says what it brought. A contract holds beside an army that fights for its land. */
export function barterExec(land: string): string | undefined {
  const deal = _batchDeal(land)
  if (!isAtFair(land) || whyNotNow(land, deal)) return
  trade(land, deal.kind, deal.gain)
  S.log.push(`互市·${land}：${deal.label}`)
  return TOLD[deal.kind]!(land, deal.gain)
}
export function barterExecBuy(land: string): string | undefined {
  if (!isAtFair(land) || whyNotBought(land)) return
  const { buy } = grainPrices(true)
  trade(land, 'buy', buy)
  S.log.push(`互市·${land}：籴粮三十万石`)
  return `${land}：发帑${buy}万两，籴粮三十万石入仓。`
}

function close(said: string, ms: number): void {
  doneWith({ said, ms }, ops.showBarterBatch)
}
export const barterExecGo = (land: string): void => close(whyNoDealings(land) || (barterExec(land) ?? '此市不成——或本季已市、或船粮帑银不济。'), 3200)
export const barterExecBuyGo = (land: string): void =>
  close(whyNoDealings(land) || (barterExecBuy(land) ?? '籴粮不成——或本季已市、或帑银不济。'), 3200)

// ---- many together

/** in the order in which they were chosen: the ships go to the first */
export const selected = (): string[] => (S.flags.barterSel ?? []).filter(isAtFair)

export function barterSelTg(land: string): void {
  const before = selected()
  S.flags.barterSel = before.includes(land) ? before.filter((each) => each !== land) : [...before, land]
  ops.showBarterBatch()
}
export function barterBatchGo(): void {
  dropUnknown()
  const lands = selected()
  if (!lands.length) return tip('未选任何一国。')
  const told = lands.flatMap((land) => (whyNoDealings(land) ? [] : (barterExec(land) ?? [])))
  if (!told.length) return close('所选诸市皆不成——船、粮、帑银不济，或本季已市。', 5200)
  const rest = told.length > 4 ? `<br>……共成 ${told.length} 市。` : ''
  close(told.slice(0, 4).join('<br>') + rest, 5200)
}

/** A save may name lands that no map has. */
function dropUnknown(): void {
  const unknown = (S.flags.barterSel ?? []).filter((land) => own(FOREIGN_POP, land) === undefined)
  if (!unknown.length) return
  log('barterSel', `nobody knows ${unknown.join('、')}`)
  S.flags.barterSel = S.flags.barterSel!.filter((land) => !unknown.includes(land))
}

// ---- contracts

export const hasContract = (land: string): boolean => !!own(S.flags.barterAuto ?? {}, land)
/** One that would end by itself before its first quarter is not made. */
export const whyNoContract = (land: string): string => (!hasContract(land) && whyEnded(land) ? '两国方有兵事，不可约市——罢兵再议。' : '')

export function barterAutoTg(land: string): void {
  if (!isAtFair(land)) return
  const why = whyNoContract(land)
  if (why) return tip(why)
  const { [land]: known, ...others } = S.flags.barterAuto ?? {}
  S.flags.barterAuto = known ? others : { ...others, [land]: true }
  if (known) return close(`罢 ${land} 常市之约——自是市舶司不复代市。`, 3000)
  S.log.push(`约${land}为常市`)
  close(`与 ${land} 约为常市——自是每季季末，市舶司照当前货类代行成交，季结单列以闻。兵起则约自罢。`, 3800)
}

flagsHold({ barterSel: list(text) })
declare module '../../../../core/state' {
  interface Flags {
    /** the lands that deal together at one press */
    barterSel: string[]
  }
}
