import { chance, pick } from '../../../core/random'
import { DIFFS } from '../../../core/reign/battle-levels'
import { within } from '../../../core/reign/figures'
import { snowFallsAt } from '../../../core/reign/ground'
import { type BattleState, type Cell, type Mode, menOf, placed } from './battle'
import { type BattleUnit, type Kind, unitOf } from './kinds'
import type { Muster } from './request'

type Lineup = readonly (readonly [Kind, number])[]
const MINE: Readonly<Record<Mode, Lineup>> = {
  land: [
    ['ws', 9000],
    ['ws', 8000],
    ['bj', 8000],
    ['bj', 7000],
    ['jd', 3000],
    ['qi', 4000],
    ['hu', 5000],
    ['che', 4000],
  ],
  sea: [
    ['sc', 6],
    ['sc', 5],
    ['fj', 6],
    ['fj', 5],
    ['fj', 5],
    ['hc', 3],
    ['hc', 3],
    ['pj', 4],
    ['pj', 3],
  ],
}
const FOES: Readonly<Record<Mode, Lineup>> = {
  land: [
    ...([
      ['baqi', 7000],
      ['baqi', 6000],
      ['bazu', 8000],
      ['baqi', 6000],
      ['baqi', 7000],
    ] as const),
    ...([
      ['mg', 5000],
      ['bazu', 6000],
      ['hj', 4000],
      ['baqi', 5000],
      ['mg', 5000],
    ] as const),
  ],
  sea: [
    ['jb', 7],
    ['jb', 6],
    ['jb', 8],
    ['hd', 5],
    ['jb', 6],
    ['hd', 5],
    ['kd', 4],
    ['jb', 5],
    ['hd', 5],
  ],
}
const usual = (lineup: Lineup): BattleUnit[] => lineup.map(([kind, men]) => unitOf(kind, men))

/** Both armies before the battle: ours off the field, the enemy in his formation, partly unseen. */
export function initArmies(muster: Muster): BattleState {
  const { embed, mode, diff, gen, bn, fn, skin, my, foe, wq } = muster
  const battle: BattleState = {
    ...{ mode, diff, gen, bn, fn, embed },
    ...(skin && { foeSkin: skin }),
    ...{ bench: my ?? usual(MINE[mode]), mine: Array<Cell>(10).fill(null), foes: Array<Cell>(10).fill(null), gone: [] },
    ...{ bout: 0, myStart: 0, foeStart: 0, cool: { volley: 0, charge: 0, broad: 0 }, intent: '', shown: '' },
    ...{ holdStreak: 0, evadeStreak: 0, vuse: 0, foeDisorder: 0, told: [] },
  }
  for (const unit of placed(battle.bench)) tune(unit, muster)
  const wet = wq && weather(wq, bn)
  if (wet) battle.wet = wet
  ;(foe ?? usual(FOES[mode])).forEach((unit, cell) => {
    battle.foes[cell] = stationed(unit, diff)
  })
  if (mode === 'sea') rollWind(battle)
  return battle
}

/** Well armed, well led, well loved: each moves the morale with which they come. */
function tune(unit: BattleUnit, { eq, ab, mr }: Muster): void {
  const steps = [eq !== undefined && (eq - 0.7) * 40, ab !== undefined && (ab - 70) / 5, mr !== undefined && (mr - 50) * 0.14]
  for (const step of steps) if (step !== false) unit.mor = within(unit.mor + Math.round(step), 20, 95)
}
function weather(quarter: number, battle: string): '雪' | '雨' | undefined {
  if (![1, 2, 3, 4].includes(quarter) || !chance({ 1: 0.3, 4: 0.15 }[quarter] ?? 0.25)) return undefined
  return (quarter === 1 || quarter === 4) && snowFallsAt(battle) ? '雪' : '雨'
}
function stationed({ t, men: asked, mor }: BattleUnit, level: BattleState['diff']): BattleUnit {
  const { foeMen, foeMor, fog } = DIFFS[level]
  const men = Math.max(1, Math.round(asked * foeMen))
  return { t, men, men0: men, mor: mor + foeMor, ...(chance(fog) && { fog: true as const }) }
}

/** It only shows. */
export function rollWind(battle: BattleState): void {
  battle.wind = pick(['东风', '西风', '南风', '北风'])
}

/** How the numbers stand before the battle, if they are worth a word. */
export function forceRatio(battle: BattleState): { tone: 'rd' | 'g' | 'p'; text: string } | undefined {
  const mine = menOf([...placed(battle.bench), ...placed(battle.mine)])
  const foes = menOf(placed(battle.foes))
  if (foes >= 2 * mine) return { tone: 'rd', text: `⚠ 敌倍于我——${battle.gen.name}，此局宜固守减伤、俟隙反击，浪战必覆。` }
  if (mine >= 1.6 * foes) return { tone: 'g', text: '✦ 我众敌寡——众势在我，可期小损而胜；然骄兵必败，浪战亦足覆军。' }
  return foes >= 1.35 * mine ? { tone: 'p', text: '⚠ 敌众我寡——谨慎应之。' } : undefined
}
