import { within } from '../../../core/reign/figures'
import type { BattleState, Cell } from './battle'
import type { BattleUnit } from './kinds'

// What happens in a bout, in order: our order, the enemy's move, the blows of the front, and what remains.

/** r: the order itself, g: in our favour, rd: against us, p: neither */
export type Tone = 'r' | 'g' | 'rd' | 'p'
export interface Line {
  tone: Tone
  text: string
}
export interface Blow {
  side: 'mine' | 'foes'
  cell: number
  lost: number
}
export interface Step {
  lines: Line[]
  blows: Blow[]
  /** both boards as they stand after it */
  mine: Cell[]
  foes: Cell[]
}

export interface Bout {
  battle: BattleState
  steps: Step[]
  /** what happens now */
  lines: Line[]
  blows: Blow[]
  /** what the enemy's front deals to ours, and ours to his */
  takeMul: number
  dealMul: number
  /** the wind that we have had since before this bout; what is won now serves the next one */
  upwind: boolean
}
export function newBout(battle: BattleState): Bout {
  const upwind = !!battle.upwind
  delete battle.upwind
  return { battle, steps: [], lines: [], blows: [], takeMul: 1, dealMul: 1, upwind }
}

export function tell(bout: Bout, tone: Tone, text: string): void {
  bout.lines.push({ tone, text })
}
export function endStep(bout: Bout): void {
  const copy = (cells: readonly Cell[]): Cell[] => cells.map((unit) => unit && { ...unit })
  const { lines, blows, battle } = bout
  if (lines.length || blows.length) bout.steps.push({ lines, blows, mine: copy(battle.mine), foes: copy(battle.foes) })
  bout.lines = []
  bout.blows = []
}

export function hearten(units: readonly BattleUnit[], by: number): void {
  for (const unit of units) unit.mor = Math.max(unit.mor, Math.min(95, unit.mor + by))
}
/** Nobody runs of this alone: he stays in line until he is struck again. */
export function dishearten(units: readonly BattleUnit[], by: number, least = 0): void {
  for (const unit of units) unit.mor = Math.min(unit.mor, within(unit.mor - by, least, 95))
}
