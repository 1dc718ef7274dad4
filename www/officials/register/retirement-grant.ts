import { officialAge } from '../../core/reign/age'
import type { OfficialRecord } from './official'
import { pinOf } from './ranks'

// What an honourable retirement costs the treasury, in ten-thousands. Read it once, before he is released: some ranks are
// only lent by a seat, and hint, test and payment must be one sum.

export function _retireCost(official: OfficialRecord): 1 | 2 | 4 {
  const rank = pinOf(official)
  if (rank <= 3 && officialAge(official) >= 58) return 4
  return rank <= 6 ? 2 : 1
}
const retireWords = (cost: number): string => `太仓−${cost}万${cost === 4 ? '、赠衔荫子' : ''}`
export const _retirePhrase = (official: OfficialRecord): string => retireWords(_retireCost(official))
