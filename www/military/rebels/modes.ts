import { whyNotPaid } from '../../core/shell/deed'
import { own, S } from '../../core/state'

// The three ways to send troops against rebels, and what each costs.

interface Price {
  silver: number
  grain?: number
  energy: number
}
export const MODES = {
  wei: { name: '卫所弹压', silver: 12, grain: 8, energy: 3, hint: '太仓−12 · 粮−8 · 精力−3。耗省而效微；空饷重则几乎无功' },
  bian: { name: '调军进剿', silver: 28, grain: 20, energy: 5, hint: '太仓−28 · 粮−20 · 精力−5 · 折兵。镇压较强，民心易伤' },
  fu: { name: '剿抚并用', silver: 22, grain: 16, energy: 4, hint: '太仓−22 · 粮−16 · 精力−4。兼发免死牌，稍收人心' },
} as const satisfies Record<string, Price & { name: string; hint: string }>
export type Mode = keyof typeof MODES
export const priceOf = (mode: string): Price | undefined => own<Price>(MODES, mode)

export const lacks = ({ silver, grain, energy }: Price): string => whyNotPaid({ treasury: silver, grain, energy })
export function pay({ silver, grain = 0, energy }: Price): void {
  S.treasury -= silver
  S.grain -= grain
  S.energy -= energy
}
