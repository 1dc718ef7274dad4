import { log } from '../guard'
import { call, later, type Plain } from '../ops'
import type { Filled, MemorialRequest } from '../shell/decision'
import { ask } from '../shell/questions'
import { S } from '../state'
import { dropOwed, isNoted, isOwedHere, stillOwed } from './owed'
import { AD_POINTS, payWhole, type Reward, whyNotReward } from './reward'

// A reward whose video was watched to its end, and whose game was gone before it came.

const owing = (slot: string): Reward | undefined => Object.values(AD_POINTS).find((row) => row.slot === slot && row.late)

export function _adPendCheck(): void {
  const owed = stillOwed()
  if (!owed) return
  const { slot, about, t0 } = owed
  if (!owing(slot)) {
    log('video', `nobody knows ${slot}`)
    return dropOwed()
  }
  if (!isOwedHere(owed)) return
  const question = call('lateReward', slot, about, t0)
  if (JSON.stringify([S.asked, S.waiting]).includes(JSON.stringify(question))) return
  // He has just seen it: this comes before what lay open, which may still offer the same.
  const request: MemorialRequest = { tag: '补领', title: '广告殊遇 · 补领', fill: question, must: true }
  ask(call('showMemorial', request as unknown as Plain))
}

/** Nothing when it has been paid, or given otherwise. What outlives the reign is not given on a save's word alone. */
function unpaid(slot: string, about: Plain[], video: number): Reward | undefined {
  const row = owing(slot)
  return row && S.flags._adPaid !== video && (!row.anywhere || isNoted(video)) && !whyNotReward(row, about) ? row : undefined
}
function lateReward(slot: string, about: Plain[], video: number): Filled | undefined {
  if (!unpaid(slot, about, video)) return
  return {
    body: `方才【${slot}】广告既毕，页面中途重载，赏格未及发出——内府有账，不敢相负。`,
    choices: [
      { t: '补领赏格', act: call('_adPendClaim', slot, about, video) },
      { t: '罢了，不必补', act: call('forgoReward') },
    ],
  }
}
function _adPendClaim(slot: string, about: Plain[], video: number): void {
  const row = unpaid(slot, about, video)
  if (row) payWhole(row, () => (row.late as (...about: Plain[]) => void)(...about), video)
}
const forgoReward = (): void => dropOwed()

const kept = { lateReward, _adPendClaim, forgoReward }
later(kept)
type Kept = typeof kept
declare module '../ops' {
  interface Ops extends Kept {}
}
