import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { _provPop } from '../../core/reign/population'
import { inSouth } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { own, S } from '../../core/state'
import { aside } from '../../core/wordings'
import { COAST_PROVS } from '../../military/register/raising'
import { avgGraft } from '../../officials/offices/at-court'
import type { DominionRecord, ProvinceRecord } from '../provinces/province'
import { buildCapMax, queueFull, risingAt } from './queue'
import { BUILDINGS, type Building, type BuildingKind, DOM_BUILDABLE, NORTH_PROVS_B } from './table'
import { builtAt } from './working'

// One order: what it costs with all that sticks to fingers on the way, why it cannot be given, and giving it.

const ENERGY = 4

/** for its button, and for whoever presses it */
type Refusal = readonly [short: string, said: string]
const plain = (said: string): Refusal => [said, said]

export interface BuildingPlan {
  kind: BuildingKind
  level: number
  /** what really leaves the treasury, and how much of it nobody budgeted */
  silver: number
  overrun: number
  terms: string
  whyNot?: Refusal
}
type Site = { place: string; type: Building; kind: BuildingKind } & ({ dom: true; land: DominionRecord } | { dom: false; land: ProvinceRecord })

export function planOf(place: string, type: string, dom = false): BuildingPlan | undefined {
  const site = siteOf(place, type, dom)
  if (!site) return
  const { kind } = site
  const overrun = Math.round(kind.cost * Math.max(0, (avgGraft() - 30) / 100))
  const silver = kind.cost + overrun
  const whyNot = whyNotHere(site) ?? whyNotHigher(site) ?? whyNotYet(site) ?? whyNotPaid(kind, silver)
  const terms = `库银-${silver}${kind.grain ? ` · 粮-${kind.grain}` : ''} · 精力-${ENERGY} · 工期${kind.q}季`
  return { kind, level: builtAt(place, site.type), silver, overrun, terms, whyNot }
}
function siteOf(place: string, type: string, dom: boolean): Site | undefined {
  const kind = own<BuildingKind>(BUILDINGS, type)
  const land = dom ? own(S.dominions, place) : _provPop(place)
  return kind && land ? ({ place, type, kind, dom, land } as Site) : undefined
}

// ---- why not

function whyNotHere({ place, kind, type, dom, land }: Site): Refusal | undefined {
  if (dom) {
    if (land.status !== 'integrated' && land.status !== 'province') return plain('须内附方可兴作。')
    return DOM_BUILDABLE.includes(type) ? undefined : plain('此工不宜边地。')
  }
  const southern = ops.nmProvBlock?.(place) || (land.occupied && inSouth() && '此地已陷，无法兴工。')
  if (southern) return plain(southern)
  if (kind.north && !NORTH_PROVS_B.includes(place)) return plain('惟北方沿边可置')
  return kind.coast && !COAST_PROVS.includes(place) && !ops.DOM_COAST?.includes(place) ? plain('惟沿海可置') : undefined
}

/** Few people raise no high walls. */
function whyNotHigher({ place, kind: { name, max }, type, dom, land }: Site): Refusal | undefined {
  const level = builtAt(place, type)
  if (level >= max) return ['已至极', '此工已至极。']
  const people = dom ? Number.POSITIVE_INFINITY : (land.popN ?? 200)
  const limit = Math.max(1, Math.min(max, Math.floor(people / 600) + 1))
  if (level < limit) return
  const count = Math.round(people)
  return [
    `此地户口仅 ${count} 万——生聚未蕃，${name} 止可筑至 ${limit} 级`,
    `此地户口未蕃（${count} 万）——${name} 止可筑至 ${limit} 级；生聚既众，方可深筑。`,
  ]
}
function whyNotYet({ place, type }: Site): Refusal | undefined {
  if (risingAt(place).some((order) => order.type === type)) return plain('在建')
  if (!queueFull()) return
  return ['同时在建已至极（随编户之口而增，至多八处）', `同时在建已至 ${buildCapMax()} 处——民力有限；拓地编户愈广，并兴之工愈多（至多八处）。`]
}
function whyNotPaid({ cost, grain }: BuildingKind, silver: number): Refusal | undefined {
  if (S.treasury < cost || S.grain < grain) return plain('银粮不足。')
  if (S.energy < ENERGY) return plain('精力不济。')
  return S.treasury < silver ? ['国库不足', `国库不足——报估之外尚有浮冒，需 ${silver} 万两。`] : undefined
}

// ---- the order

export function buildOrder(place: string, type: string, dom?: boolean | 1): void {
  const plan = planOf(place, type, !!dom)
  if (!plan) return
  if (plan.whyNot) return tip(plan.whyNot[1])
  const { kind, silver, overrun } = plan
  S.treasury -= silver
  S.grain -= kind.grain
  S.energy -= ENERGY
  S.buildQ.push({ prov: place, type, left: kind.q, dom: dom ? 1 : 0 })
  S.log.push(`兴作：${place}建${kind.name}（工期${kind.q}季）`)
  tip(`${place}兴工建【${kind.name}】——工期 ${kind.q} 季。${overrun > 0 ? skimmed(kind, overrun) : '工料皆有成规，钦差已赴工地。'}`, 4200)
  clamp()
  ops.save?.()
  ops.drawPanel?.()
  if (dom) ops.showDomBuild?.(place)
  else ops.showBuild(place)
}
const HANDS = [
  '营缮司、木厂、灰窑，层层过手',
  '石灰里掺了沙，沙也算了石灰的价',
  '车脚钱比木头还贵',
  '工匠领到手的，是报上来的一半',
  '一根大梁，报了两回',
  '木料过一道闸，短一截',
  '监工的新宅，也在这个月上梁',
  '砖是足数的，泥里掺了水',
  '夫头手下四十人，饭碗只有三十只',
  '运石头的船，载石头，也载盐',
  '钉子论斤报，论个用',
  '油漆开工头一日便用完了',
  '匠头的小舅子供绳，绳一拉就长',
  '备用的瓦，备在别人家屋顶上',
  '每车土过秤，秤的是赶车的人',
]
const skimmed = ({ cost }: BuildingKind, overrun: number): string =>
  `报估 ${cost} 万，浮冒暗耗 ${overrun} 万（贪墨 ${Math.round(avgGraft())}）${aside('浮冒', HANDS)}。`
