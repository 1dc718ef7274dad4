import { type QuarterStamp, stampNow } from '../calendar'
import { clamp } from '../keepers'
import { type Call, call, later, ops, type Plain, run } from '../ops'
import type { Choice } from '../shell/decision'
import { tip } from '../shell/notice'
import { gain, reigning, S } from '../state'
import { rewards } from '../videos/reward'
import { _inFirst3Q } from './early-fold'

// Energy is what the emperor can attend to in a quarter. A quarter that ends exhausted leaves strain, and strain
// costs his health.

/** Pays for an action; false when it must wait. What the realm cannot put off is done all the same, and wears him out. */
export function spendEnergy(amount: number, urgent = ''): boolean {
  if (S.energy >= amount) {
    S.energy -= amount
    return true
  }
  if (!urgent) {
    tip('精力不济。')
    return false
  }
  S.energy = 0
  S.tire++
  tip(`陛下强撑病体，仍批下${urgent}——精力透支，积劳+1。军国急务，不敢以待旦之身误之。`, 3600)
  return true
}

export function energyWord(): { word: string; mood: '' | 'weary' | 'low' } {
  if (S.energy >= 70) return { word: '尚可', mood: '' }
  if (S.energy >= 40) return { word: '欠佳', mood: '' }
  return S.energy >= 25 ? { word: '疲敝', mood: 'weary' } : { word: '亏虚', mood: 'low' }
}
/** nothing while he is sound */
export const healthWord = (): string => ['', '欠安', '沉疴'][S.bodyTier] ?? ''

// ---- a pause amid the business

/** The further answer that a window offers when he is tired; `back` opens what he was at. */
export function adNapChoice(back?: Call): Choice[] {
  if (!reigning() || S.energy >= 30) return []
  const goOn = back ? [back.op, back.args] : []
  if (_inFirst3Q()) {
    if (S.flags._freeTeaQ === stampNow()) return []
    return [{ t: '尚宫奉茶 · 稍事休息', hint: '新君即位，前三季以茶养精——精力+15（每季一次）', act: call('drinkTea', goOn) }]
  }
  if (!ops._adChanLive?.()) return []
  return [{ t: '看广告 · 养心殿小憩', hint: '精力不济——广告之间稍事休息，精力立回25，再理朝政', ad: '_napAd', act: call('takeNap', goOn) }]
}

function drinkTea(back: Plain[]): void {
  S.flags._freeTeaQ = stampNow()
  gain(S, 'energy', 15)
  tip('一盏新茶下肚，精神稍振。（精力+15 · 本季已奉）', 3200)
  clamp()
  ops.save?.()
  goBackTo(back)
}
function takeNap(back: Plain[]): void {
  nap()
  goBackTo(back)
}

function goBackTo([op, args]: Plain[]): void {
  if (op) run({ op: String(op), args: args as Plain[] })
}

function nap(): void {
  gain(S, 'energy', 25)
  tip('养心殿小憩片刻，清茶一盏——精力+25。', 3200)
}
const videos = rewards({ _napAd: { slot: '养心小憩 · 回精', unwatched: '广告未观毕，圣躬仍是乏的。', grant: nap } })

const kept = { drinkTea, takeNap }
later(kept)
type Kept = typeof kept
type Videos = typeof videos

declare module '../ops' {
  interface Ops extends Kept, Videos {}
}
declare module '../state' {
  interface Flags {
    /** the quarter in which tea was served */
    _freeTeaQ: QuarterStamp
  }
}
