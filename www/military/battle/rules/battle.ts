import type { Level } from '../../../core/reign/battle-levels'
import type { GeneralArchetype } from './generals'
import { type BattleUnit, type Kind, TIERS } from './kinds'
import { foeLook, type SkinId } from './skins'

// A battle is a plain record: two boards of ten cells. Ours are 0 to 4 in front and 5 to 9 behind; the enemy's front is 5 to 9,
// and his cell 9 stands before our 0.

export type Mode = 'land' | 'sea'
export type Cell = BattleUnit | null
export type Outcome = 'win' | 'lose' | 'foeRetreat' | 'myRetreat' | 'draw' | 'retreat'

export interface BattleState {
  mode: Mode
  diff: Level
  gen: GeneralArchetype
  /** what the battle and the enemy are called, if the game has named them */
  bn: string
  fn: string
  /** fought for a reign, and not for practice */
  embed: boolean
  foeSkin?: SkinId
  /** bad weather spoils the powder */
  wet?: '雪' | '雨'

  /** not yet on the field; a unit that was placed leaves its gap */
  bench: Cell[]
  mine: Cell[]
  foes: Cell[]
  /** enemies that ran and whose cell others have taken */
  gone: BattleUnit[]

  /** the bout that comes next; 0 before the battle */
  bout: number
  over?: Outcome
  /** strength at the start; reinforcements add to the enemy's */
  myStart: number
  foeStart: number
  cool: { volley: number; charge: number; broad: number }

  /** what the enemy will do, and what the scouts say */
  intent: string
  shown: string
  /** this bout's change of formation is made */
  moved?: true
  lastCmd?: string
  countered?: string
  advised?: true
  upwind?: true
  wind?: string

  holdStreak: number
  evadeStreak: number
  /** volleys fired */
  vuse: number
  foeSpread?: true
  foeDisorder: number
  /** told once in a battle */
  told: ('few' | 'riders')[]
}

const living = (cells: readonly Cell[]): BattleUnit[] => cells.filter((unit): unit is BattleUnit => !!unit && !unit.rout)
export const aliveMe = ({ mine }: BattleState): BattleUnit[] => living(mine)
export const aliveFoe = ({ foes }: BattleState): BattleUnit[] => living(foes)
export const placed = (cells: readonly Cell[]): BattleUnit[] => cells.filter((unit): unit is BattleUnit => !!unit)

export const menOf = (units: readonly BattleUnit[]): number => units.reduce((sum, { men }) => sum + men, 0)
/** the morale of those who stand, weighed by their men */
export function armyMor(cells: readonly Cell[]): number {
  const units = living(cells)
  const men = menOf(units)
  return men ? units.reduce((sum, unit) => sum + unit.mor * unit.men, 0) / men : 0
}

export const foeUnitName = ({ foeSkin }: BattleState, kind: Kind): string => foeLook(foeSkin, kind)[0]
/** what a unit of ours can do it does only while one of its kind stands */
export const has = (battle: BattleState, ...kinds: Kind[]): boolean => aliveMe(battle).some(({ t }) => kinds.includes(t))
export const nameOf = ({ t }: BattleUnit): string => TIERS[t].name

export const tenths = (value: number): string => (Math.round(value * 10) / 10).toFixed(1)
