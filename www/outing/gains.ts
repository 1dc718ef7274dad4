import { type Change, change, FX_LABEL, type Measure } from '../core/effects'
import { gain, loss, S } from '../core/state'
import type { Gains, StreetChoice, StreetMeasure } from './form'
import type { OutingState } from './memory'

// What an answer in the street changes, and how that is written before and after.

type Meter = 'fan' | 'qi' | 'know' | 'renyi' | 'yanluo' | 'wen'
const STREET: Readonly<Record<StreetMeasure, readonly [meter: Meter, label: string, most: number]>> = {
  fan: ['fan', '繁华', 100],
  qi: ['qi', '民气', 100],
  know: ['know', '相识度', 100],
  ry: ['renyi', '仁义', 100],
  yl: ['yanluo', '阎罗', 100],
  wen: ['wen', '文名', Number.POSITIVE_INFINITY],
}
const isStreet = (measure: string): measure is StreetMeasure => Object.keys(STREET).includes(measure)

/** What the purse no longer holds is given all the same: a cost ends at 0. */
export function apply(gains: Gains = {}): void {
  const realm: Change = {}
  for (const [measure, amount] of Object.entries(gains) as [keyof Gains, number][]) {
    if (!isStreet(measure)) realm[measure] = amount
    else if (amount > 0) gain<OutingState>(S.mifu, STREET[measure][0], amount, STREET[measure][2])
    else loss<OutingState>(S.mifu, STREET[measure][0], amount)
  }
  change(realm)
}

const SHOWN = [
  'people',
  'neichu',
  'treasury',
  'energy',
  'army',
  'intel',
  'foreign',
  'authority',
  ...(Object.keys(STREET) as StreetMeasure[]),
] as const

/** what the aftermath compares */
export const measured = (): Gains =>
  Object.fromEntries(SHOWN.map((measure) => [measure, isStreet(measure) ? S.mifu[STREET[measure][0]] : S[measure]]))

const labelOf = (measure: string): string => (isStreet(measure) ? STREET[measure][1] : (FX_LABEL[measure as Measure]?.[0] ?? ''))
export function written(measure: string, amount: number): string {
  const unit = isStreet(measure) ? '' : (FX_LABEL[measure as Measure]?.[1] ?? '')
  return `${labelOf(measure)}${amount > 0 ? '+' : '-'}${Math.abs(amount)}${unit}`
}
/** how far each measure has moved since then */
export function movedSince(before: Gains): [measure: string, amount: number][] {
  const now = measured()
  return SHOWN.map((measure): [string, number] => [measure, Math.round(((now[measure] ?? 0) - (before[measure] ?? 0)) * 10) / 10]).filter(
    ([, amount]) => amount !== 0,
  )
}

/** What an answer changes. One that ends the event brings the event's own acquaintance with it, and one figure names both. */
export function costAndGain({ fx = {}, price = 0, next }: StreetChoice, known: number): string[] {
  const all: Gains = { ...(price && { neichu: -price }), ...fx }
  if (all.know && !next) all.know += known
  return Object.entries(all)
    .filter(([, amount]) => amount)
    .map(([measure, amount]) => written(measure, amount))
}
