import { S } from '../../core/state'

/** How fully the officials are paid. */
export interface PayScale {
  id: number
  name: string
  /** silver that it saves in a quarter; a raise costs */
  save: number
}
export const PAY_SCALES: readonly PayScale[] = [
  { id: 3, name: '加俸三成', save: -4 },
  { id: 0, name: '足俸旧制', save: 0 },
  { id: 1, name: '折色七折', save: 5 },
  { id: 2, name: '减俸五成', save: 8 },
  { id: 4, name: '倍俸养廉', save: -9 },
]
const IN_FULL = PAY_SCALES[1]!

export const payScale = (): PayScale => PAY_SCALES.find((scale) => scale.id === S.flags.payScale) ?? IN_FULL

declare module '../../core/state' {
  interface Flags {
    payScale: number
  }
}
