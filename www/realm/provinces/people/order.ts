import { clamp } from '../../../core/keepers'
import { ops } from '../../../core/ops'
import { isHeld } from '../../../core/reign/lands'
import { inSouth, southernScenario } from '../../../core/reign/south'
import { tip } from '../../../core/shell/notice'
import { S } from '../../../core/state'
import type { Outcome } from '../../treasury/acts/deed'
import { _ensureProv } from '../relief/record'
import { backToPanel } from '../relief/soothing'

// What every order to a province's people and fields has in common.

export interface Price {
  silver: number
  grain?: number
  energy?: number
}
export function whyNotPaid({ silver, grain = 0, energy = 0 }: Price): string {
  if (S.treasury < silver) return `国库不足 ${silver} 万两。`
  if (S.grain < grain) return `漕粮不足 ${grain} 万石。`
  return S.energy < energy ? '精力不济。' : ''
}
export function pay({ silver, grain = 0, energy = 0 }: Price): void {
  S.treasury -= silver
  S.grain -= grain
  S.energy -= energy
}

export const NO_REGISTER = '此地户口无册可稽。'
export function whyNotReached(name: string): string {
  const province = _ensureProv(name)
  if (!province) return NO_REGISTER
  return province.occupied && inSouth() ? '此地已陷，朝廷政令不行。' : ''
}

/** Whether a decree for the whole realm is followed there; 辽东 too, once it is won back. */
export function obeys(name: string): boolean {
  const province = S.provinces[name]
  if (!province || !isHeld(S.flags.liaoRetaken ? { ...province, lostAtStart: undefined } : province)) return false
  return !southernScenario() || ['own', 'watcher'].includes(ops.nmOwnerOf?.(name) ?? '')
}

/** It has been done: noted, saved, and seen beside the map. */
export function close(province: string, { said, log, ms }: Outcome): void {
  S.log.push(log)
  clamp()
  ops.save?.()
  backToPanel(province)
  tip(said, ms)
}
