import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { chance, pick } from '../../core/random'
import type { Report } from '../../core/report'
import { gain, S } from '../../core/state'
import { afresh, aside } from '../../core/wordings'
import { _provGarrison } from '../../military/register/counting'
import { weaken } from '../../military/register/enemy'
import { foundUnit } from '../../military/register/founding'
import { _provGarrisonNeed } from '../../military/register/raising'
import { comesBack } from '../land'
import { isTaken, regime } from '../owners'
import { _nmQingDrain } from './qing'
import { headline, legitimacy } from './telling'

// What the provinces do by themselves: raiders leave them, lost ones rise, and a court without land is taken for none.

const LEFT = [
  '北骑自焚其营，夜遁。灰里扒出半袋炒面，守军分着吃了',
  '北骑夜里走的。村人早起，见马槽里的豆子还没有泡开',
  '北骑拔营北去，把抢来的磨盘丢在路当中，三天没有人挪',
  '斥候回报三十里无马蹄。头一个出城的是个卖豆腐的，挑着担子，走得很慢',
]
export function calmContested(report: Report): void {
  for (const [name, province] of Object.entries(S.provinces)) {
    if (!province.watcher || isTaken(name)) continue
    const calm = _provGarrison(name) >= 0.8 * _provGarrisonNeed(name) && (province.unrest ?? 0) < 45
    province.watchCalm = calm ? (province.watchCalm ?? 0) + 1 : 0
    if (province.watchCalm < 2) continue
    Object.assign(province, { watcher: false, watchCalm: 0 })
    headline(
      report,
      `${name} · 乱平则复`,
      `${afresh('北骑自退', LEFT)}。${province.nmOwner === 'nominal' ? '州县仍只遥奉正朔，岁贡照旧' : '全境复归实控，赋税全入'}。`,
      [name],
    )
  }
}

const DOUBTED = ['外省的公文抬头空着一格，等看清楚了再填', '来投的士人少了。到的几位，行李都没有解开', '市上收米，先问用哪家的斗']
/** A court that has hardly any of its own provinces left loses its name too. */
export function fadeWithoutLand(report: Report): void {
  const { id, provs = [] } = regime() ?? {}
  const lost = provs.filter(isTaken)
  if (provs.length - lost.length >= (id === 'longwu' ? 2 : 1)) return
  legitimacy(-2)
  report.line(`根本之地${lost.join('、')}既失${aside('正朔见疑', DOUBTED)}。正统-2。`, 'lasting', lost)
}

// ---- a lost province rises

const MAY_RISE = ['湖广', '江西', '浙江', '福建', '广东', '广西'] as const
const REST = 8
const ROSE = [
  '清官下乡点剃头铺，点到第三家，铺里坐的全是义民，剃刀都在手上',
  '府城换了一夜的旗。裁缝收了双份工钱，旗面却是各家的被里子',
  '征粮的船靠岸，岸上的人接了缆绳，没有系',
  '城隍出巡，抬轿的八十人，轿底下八十把刀。清官在衙门口上香，香没有烧完',
]
export function riseForCourt(report: Report): void {
  const { nm_seaCourt, nm_fanzhengQ, qingDrain = 0 } = S.flags
  if (nm_seaCourt || (nm_fanzhengQ && _q4Now() - _q4(nm_fanzhengQ) < REST)) return
  if ((S.zhengtong ?? 50) < 60 || qingDrain < 4 || !chance(Math.min(0.1, 0.03 + 0.008 * qingDrain))) return
  const lost = MAY_RISE.filter((name) => S.provinces[name]?.occupied)
  if (!lost.length) return
  const name = pick(lost)
  comesBack(name)
  gain(S.provinces[name]!, 'unrest', 20, 60)
  S.provinces[name]!._garGone = { bu: 1, qi: 1, shui: 1 }
  weaken(S.forces.qing, 1, 2)
  _nmQingDrain(1)
  legitimacy(4)
  const note = '缚了清官来归的义民。刀是各家的，旗是凑布缝的。'
  foundUnit({ id: `yijun_${name}`, name: `${name}义军`, kind: 'bu', men: 0.4, supply: 34, morale: 58, prov: name, _local: true, note })
  S.flags.nm_fanzhengQ = _q4Now()
  S.log.push(`${name}义民反正来归`)
  headline(report, `反正大潮 · ${name}来归`, `${afresh('反正', ROSE)}。正统+4、兵+0.4万。新复之省，四季内课税七折。`, [name], 'wonBack')
}

declare module '../../core/state' {
  interface Flags {
    /** when a province last rose by itself */
    nm_fanzhengQ: QuarterNumber
  }
}
