import type { Bureau } from '../../core/reign/record'
import { holds } from '../../core/saves/check'
import { number, record, register } from '../../core/saves/shapes'
import { S } from '../../core/state'
import type { MinistryPolicy } from './policies'

// The policies in force. A ministry has one at most, and the older ones are paid first.

export interface RunningPolicy {
  id: string
  /** quarters still to run */
  left: number
  /** the minister obeys in appearance only */
  weak?: number
}
type Running = Partial<Record<Bureau, RunningPolicy>>

export function policiesNow(): Running {
  S.minPol ??= {}
  return S.minPol
}
export const runningAt = (board: Bureau): RunningPolicy | undefined => S.minPol?.[board]

export function enact(board: Bureau, { id, dur }: MinistryPolicy, weak?: number): void {
  endPolicy(board) // the newest goes last
  policiesNow()[board] = { id, left: dur, ...(weak !== undefined && { weak }) }
}
export function endPolicy(board: Bureau): void {
  delete policiesNow()[board]
}

/** Policies whose term has ended go on by themselves, or ask. */
export const renewsItself = (): boolean => S.flags._polAuto !== 0

holds({ minPol: register(record<RunningPolicy>({ id: '', left: 0 }, { weak: number })) })
declare module '../../core/state' {
  interface GameState {
    minPol?: Running
  }
  interface Flags {
    /** whether policies whose term has ended are renewed; yes while it is missing */
    _polAuto: 0 | 1
  }
}
