import { _q4Now, type QuarterNumber } from '../../../../core/calendar'
import { leftBehind } from '../../../../core/reign/lands'
import { southernScenario } from '../../../../core/reign/south'
import { gain, own, S } from '../../../../core/state'
import { chiefOf } from '../../../../military/rebels/chiefs'
import type { EnemyArmy } from '../../../../military/register/army'
import { bands } from '../../../../military/register/enemy'
import { dominionOf } from '../../../../realm/foreign/names'

// How hard the realm is pressed, and what of its enemies is left.

/** levies; drought and plague; rebels with a government; the enemy beyond the wall; overbearing generals; unpaid men; the court and
 * the army; the flight south; new lands; peace */
export type Line = 'N1' | 'N2' | 'N3' | 'N4' | 'N5' | 'N6' | 'N7' | 'N8' | 'N9' | 'N10'
interface Pressure {
  /** by how much amounts and chances are multiplied */
  k: number
  /** all, if none are named */
  lines?: readonly Line[]
}
const CRISIS_DIFF: Readonly<Record<'easy' | 'normal' | 'hard' | 'iron', Pressure>> = {
  easy: { k: 0.6, lines: ['N1', 'N2', 'N6', 'N10'] },
  normal: { k: 1 },
  hard: { k: 1.35 },
  iron: { k: 1.6 },
}
const _czD = (): Pressure => own<Pressure>(CRISIS_DIFF, S.diff) ?? CRISIS_DIFF.normal
export const _czK = (): number => _czD().k
export const _czOn = (line: Line): boolean =>
  !southernScenario() && !S.dead && _q4Now() >= (S.flags._czFromQ ?? 0) && (_czD().lines?.includes(line) ?? true)

export const _czQingAlive = (): boolean => S.forces.qing?.men > 0.5 && !S.flags.jianzhouFallen && !dominionOf('后金') && !dominionOf('建州')

export const _czRebMen = (): number => bands().reduce((sum, [, { men }]) => sum + men, 0)
/** the largest band of which the court hears, and its province */
export function _czMainReb(): { key: string; band: EnemyArmy } | undefined {
  let main: { key: string; band: EnemyArmy } | undefined
  for (const [key, band] of bands()) if (band.men > (main?.band.men ?? 0) && !leftBehind(key)) main = { key, band }
  return main
}
/** whom the hungry reach first */
export const firstBand = (least = 0): EnemyArmy | undefined => bands().find(([, { men }]) => men > least)?.[1]
export const leaderOf = (band: EnemyArmy): string => chiefOf(band) || band.name || '流贼'

export function stir(land: string, by: number): void {
  const province = own(S.provinces, land)
  if (province) gain(province, 'unrest', by)
}

/** So quiet that the court has time for itself. */
export function _czPeace(): boolean {
  const { nanming, dead, expedition, expedition2, forces, treasury, authority, year } = S
  if (southernScenario() || nanming || dead || expedition || expedition2) return false
  return (!_czQingAlive() || forces.qing.men < 6) && _czRebMen() < 6 && treasury >= 600 && authority >= 70 && year >= 1633
}

// ---- each kind of window has its rest

/** in quarters */
const REST = { sanxiang: 6, shenru: 6, zuzhi: 4, jianguo: 4, bahu: 4, cuizhan: 3, huichao: 8, tanhe: 3, nanqian: 8 } as const
type Kind = keyof typeof REST

export const rested = (kind: Kind): boolean => _q4Now() - (S.flags[`_czQ_${kind}`] ?? Number.NEGATIVE_INFINITY) >= REST[kind]
export function noteWindow(kind: Kind): void {
  S.flags[`_czQ_${kind}`] = _q4Now()
}

type Marks = { [K in Kind as `_czQ_${K}`]: QuarterNumber }
declare module '../../../../core/state' {
  interface Flags extends Marks {
    /** until then no crisis presses the realm */
    _czFromQ: QuarterNumber
  }
}
