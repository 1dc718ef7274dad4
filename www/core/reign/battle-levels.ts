// How hard the enemy is: his men and their heart, how well he hides, and what he makes of time.

export interface BattleDifficulty {
  label: string
  foeMen: number
  foeMor: number
  /** how likely a unit of his is hidden before the battle */
  fog: number
  /** morale that the fewer lose in every bout */
  fear: number
  /** the higher, the more he waits and feigns */
  aggro: number
  /** how much fiercer he grows with each bout from the fifth on */
  late: number
  /** how likely our scouts are deceived */
  deceit: number
  routFoe: number
}
export const DIFFS = {
  easy: { label: '简单', foeMen: 0.75, foeMor: -10, fog: 0.2, fear: 1, aggro: 1.5, late: 0.06, deceit: 0, routFoe: 6 },
  normal: { label: '普通', foeMen: 1, foeMor: 0, fog: 0.4, fear: 2, aggro: 1, late: 0.09, deceit: 0.18, routFoe: 0 },
  hard: { label: '困难', foeMen: 1.3, foeMor: 8, fog: 0.55, fear: 4, aggro: 0.65, late: 0.14, deceit: 0.35, routFoe: -8 },
} as const satisfies Readonly<Record<string, BattleDifficulty>>

export type Level = keyof typeof DIFFS
/** An iron reign fights as a hard one. */
export const levelOf = (id: string): Level => (id === 'iron' ? 'hard' : id === 'easy' || id === 'hard' ? id : 'normal')
