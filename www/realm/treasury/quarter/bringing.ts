import { change } from '../../../core/effects'
import { chance, pick } from '../../../core/random'
import { damped } from '../../../core/reign/talents'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { sundry } from '../../../core/sundries'
import { isFree } from '../../../officials/register/out-of-office'
import { accountOf } from './account'

// The forms in which a reform brings something every quarter, or costs something.

/** Does it, and answers in a few words what it brought. What it tells the report itself, it does not answer. */
export type Act = (report: Report) => unknown

export const silver =
  (amount: number, words: string): Act =>
  () => {
    const brought = damped(amount, 1)
    S.treasury += brought
    return words + brought
  }
export const grain =
  (amount: number, words: string, season = ''): Act =>
  () => {
    const brought = damped(amount, 2)
    S.grain += brought
    return words + brought + season
  }
/** told with the other profits of the sea */
export const overSea =
  (act: Act): Act =>
  (report) => {
    accountOf(report).sea.push(String(act(report)))
  }

export const favour =
  (meter: 'people' | 'army' | 'wenguan', words: string): Act =>
  () => {
    gain(S, meter, 1)
    return words
  }
/** One official who takes at least so much is frightened. */
export const frighten =
  (from: number, by: number, words: string): Act =>
  () => {
    const guilty = S.officials.filter((official) => isFree(official) && official.graft >= from)
    if (!guilty.length) return
    loss(pick(guilty), 'graft', by)
    return words
  }

interface Wear {
  /** what it costs, and what the accounts call that while nobody speaks of it */
  silver?: readonly [cost: number, name: string]
  meter?: 'people' | 'army' | 'gentry'
}
/** It wears half a point of a favour away all the time, and is told now and then. */
export const drawback =
  (told: string, probability: number, { silver: [cost, name] = [0, ''], meter }: Wear): Act =>
  (report) => {
    if (meter) loss(S, meter, 0.5)
    if (!chance(probability)) return void sundry(report, name, { treasury: -cost })
    change({ treasury: -cost })
    report.line(told)
  }
