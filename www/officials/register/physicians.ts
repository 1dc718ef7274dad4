import { change } from '../../core/effects'
import { flagsHold } from '../../core/saves/check'
import { list, number, record } from '../../core/saves/shapes'
import { S } from '../../core/state'

// The court physicians, as far as a sick official needs them. Until one serves, cures take foreign medicine and cost more.

export interface PhysicianRecord {
  name: string
  skill: number
}
export const hasPhysician = (): boolean => !!S.flags.taiyi?.medics.length

/** How often a life can be prolonged, in a figure and in a word, and what each time costs the privy purse. */
export const lifeTerms = () => (hasPhysician() ? ({ most: 5, word: '五', cost: 4 } as const) : ({ most: 3, word: '三', cost: 6 } as const))

const CURE = 3
export function whyNoCure(): string {
  if (!hasPhysician() && !((S.flags.yaoCai ?? 0) >= 1)) return '药材告罄——番药惟市舶通洋贸易可得；或先征名医入太医院，则诊治可省番药。'
  return S.neichu < CURE ? '内帑不足三万，太医署开不出这张方子。' : ''
}
export function payCure(): void {
  change({ neichu: -CURE })
  if (!hasPhysician()) S.flags.yaoCai = (S.flags.yaoCai ?? 0) - 1
}

declare module '../../core/state' {
  interface Flags {
    /** the physicians who serve at court */
    taiyi: { medics: PhysicianRecord[] }
    /** doses of foreign medicine */
    yaoCai: number
  }
}
const physician = record<PhysicianRecord>({ name: '某医士', skill: 60 })
flagsHold({ taiyi: record<{ medics: PhysicianRecord[] }>({ medics: [] }, { medics: list(physician) }), yaoCai: number })
