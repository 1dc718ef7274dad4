import { inSouth } from '../../../core/reign/south'
import { doneWith, type Outcome } from '../../../core/shell/deed'
import { _ensureProv } from '../relief/record'
import { backToPanel } from '../relief/soothing'

// What every order to a province's people and fields has in common.

export const NO_REGISTER = '此地户口无册可稽。'
export function whyNotReached(name: string): string {
  const province = _ensureProv(name)
  if (!province) return NO_REGISTER
  return province.occupied && inSouth() ? '此地已陷，朝廷政令不行。' : ''
}

/** It has been done, and is seen beside the map. */
export const close = (province: string, outcome: Outcome): void => doneWith(outcome, () => backToPanel(province))
