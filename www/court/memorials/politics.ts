import type { Effect } from '../../core/effects'
import { chance, int, pick, shuffle } from '../../core/random'
import { loss, S } from '../../core/state'
import { avgGraft } from '../../officials/offices/at-court'
import { _liubuBest } from '../../officials/offices/ministries'
import { dominantFac, partyShares } from '../../officials/offices/parties'
import { moveLoyalty } from '../../officials/register/hearts'
import { isFree } from '../../officials/register/out-of-office'
import { chargedWith } from './charged'
import type { Recommendation } from './recommendation'
import type { CourtAnswer, CourtMemorial } from './row'

// What becomes of an answer on its way through the offices: each step may change its effect, and says so.

export interface Order {
  memorial: CourtMemorial
  answer: CourtAnswer
  /** what will be applied */
  effect: Effect
  /** what the emperor is told besides */
  notes: string[]
}
type Gains = 'treasury' | 'grain' | 'people' | 'army' | 'wenguan'

/** Changes what is above 0; false when nothing was. */
function scaleGains(order: Order, keys: readonly Gains[], factor: number): boolean {
  const gains = keys.filter((key) => (order.effect[key] ?? 0) > 0)
  for (const key of gains) order.effect[key] = Math.max(1, Math.round(order.effect[key]! * factor))
  return gains.length > 0
}
const warning = (words: string): string => `<i class="down">${words}</i>`
const praise = (words: string): string => `<i class="up">${words}</i>`

// ---- on the way out

const WORKS = ['canal', 'canal2', 'palace', 'palaceFire', 'kaifengFlood']
/** An able minister of works builds the same for less. */
export function saveOnWorks(order: Order): void {
  const { memorial, answer, effect } = order
  const spent = -(effect.treasury ?? 0)
  if (spent <= 0 || chargedWith(answer.t, memorial.from) === '兵部' || !(WORKS.includes(memorial.id ?? '') || /工部|河道/.test(memorial.from))) return
  const officer = _liubuBest('工')
  if (!officer || officer.o.ability < 70) return
  const saved = Math.max(1, Math.round(spent * (officer.o.ability >= 80 ? 0.12 : 0.08) * officer.w))
  effect.treasury = saved - spent
  order.notes.push(`工部${officer.rank}${officer.o.name}核减工料，省银约${saved}万`)
}

const LEAKS = {
  quarter: { most: 0.15, per: 600, words: '，厂卫押运折损至多一成半' },
  half: { most: 0.3, per: 300, words: '，厂卫押运折损减半' },
  full: { most: 0.55, per: 200, words: '' },
}
/** The silver leaves in full; what arrives depends on the hands that it passes through. */
export function leakToGraft(order: Order): void {
  const { effect, answer } = order
  const spent = Math.max(0, -(effect.treasury ?? 0))
  if (!answer.leak || !((effect.people ?? 0) > 0 || spent)) return
  const graft = avgGraft()
  const { most, per, words } = LEAKS[answer.leak]
  const rate = Math.min(most, graft / per)
  scaleGains(order, ['people'], 1 - rate)
  const skimmed = Math.round(spent * rate)
  if (skimmed > 0) {
    for (const official of shuffle(S.officials.filter(isFree)).slice(0, 3))
      official.graft = Math.max(official.graft, Math.min(95, official.graft + int(2, 4)))
    if (rate >= 0.25) loss(S, 'authority', 1)
  }
  const gone = skimmed > 0 ? `；墨吏中饱约${skimmed}万，贪墨暗长` : ''
  const silver = (order.memorial.title + answer.t).includes('赈') ? '赈银' : '帑银'
  order.notes.push(`${silver}到账约${Math.round((1 - rate) * 10)}成（贪墨均值${Math.round(graft)}${words}${gone}）`)
}

/** While parties quarrel, one that is strong but does not rule may hold up what another's men carry out. */
export function obstruct(order: Order): void {
  if (S.partyHeat < 50) return
  const ruling = dominantFac()
  const opponents = Object.entries(partyShares()).filter(([party, share]) => party !== ruling && share >= 0.18)
  if (!opponents.length || !chance(S.partyHeat >= 75 ? 0.5 : 0.35)) return
  const [party] = pick(opponents)
  const opponent = party === '中立' ? '中立诸臣' : party
  if (!scaleGains(order, ['treasury', 'grain', 'people', 'army', 'wenguan'], 0.7)) return
  order.effect.partyHeat = (order.effect.partyHeat ?? 0) + 2 // told with the rest
  const { title } = order.memorial
  const how = ruling ? `${opponent}借「${title}」攻讦${ruling}` : `${opponent}横生驳议，沮格其事`
  order.notes.push(warning(`${how}——朝堂哗然，政效七折`))
  S.log.push(`折上站队：${opponent}驳「${title}」`)
}

/** A weak draft wastes some of the gain, a good one finds more. Nothing is said where it comes to the same. */
export function followDraft(order: Order, { who, abil }: Recommendation): void {
  if (abil < 55 && chance(0.3)) {
    if (!turnsOut(order, 0.8)) return
    order.notes.push(warning(`承旨失当（${who ? `${who}才疏` : '拟旨乏人'}，成数打折）`))
    S.log.push(`票拟失当：${order.memorial.title}`)
  } else if (abil >= 75 && chance(0.35) && turnsOut(order, 1.15)) {
    order.notes.push(praise(`承旨周详（${who}，收效加一成半）`))
  }
}
const WEIGHED = ['treasury', 'grain', 'people', 'army'] as const
function turnsOut(order: Order, factor: number): boolean {
  const promised = { ...order.effect }
  scaleGains(order, WEIGHED, factor)
  return WEIGHED.some((key) => order.effect[key] !== promised[key])
}

// ---- afterwards

/** Whoever runs the ministry that asked answers for what was decided. */
export function holdMinistryToIt({ memorial, effect }: Order): void {
  const board = /([吏户礼兵刑工])部/.exec(memorial.from)?.[1] as Parameters<typeof _liubuBest>[0] | undefined
  const officer = board && _liubuBest(board)
  if (!officer) return
  const hurts = (['people', 'wenguan', 'gentry', 'army', 'treasury'] as const).some((key) => (effect[key] ?? 0) < 0)
  moveLoyalty(officer.o, hurts ? -1 : 1)
}
