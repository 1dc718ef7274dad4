import { between, chance, pick } from '../../../core/random'
import { DIFFS } from '../../../core/reign/battle-levels'
import { aliveFoe, aliveMe, type BattleState, foeUnitName, type Mode } from './battle'
import { hit } from './blows'
import { type Bout, hearten, tell } from './happening'
import type { BattleUnit } from './kinds'

// What the enemy is up to in a bout, as the scouts would tell it, and what comes of it unless our order answers.

interface EnemyIntent {
  id: string
  report: string
  weight: number
  /** the bolder, the more of it a fierce enemy does, and the less a tame one; a feint is the contrary */
  temper?: 'bold' | 'sly'
  /** the change of formation lays us open to it */
  opens?: true
  act: (bout: Bout, order: string) => void
}
const anyOfOurs = ({ battle }: Bout): BattleUnit | undefined => (aliveMe(battle).length ? pick(aliveMe(battle)) : undefined)
/** Strikes whoever still stands in these cells. */
function strikeCells(bout: Bout, cells: readonly number[], least: number, most: number): void {
  for (const cell of cells) {
    const unit = bout.battle.mine[cell]
    if (unit) hit(bout, unit, unit.men * between(least, most))
  }
}
/** Strikes one of ours, if anybody is left, and tells it. */
function strikeOne(bout: Bout, unit: BattleUnit | undefined, least: number, most: number, text: string): void {
  if (!unit) return
  tell(bout, 'rd', text)
  hit(bout, unit, unit.men * between(least, most))
}

const INTENTS: Readonly<Record<Mode, readonly EnemyIntent[]>> = {
  land: [
    {
      ...{ id: 'smash', report: '敌中军鼓噪，似将猛攻我中军', weight: 3, temper: 'bold', opens: true },
      act: (bout, order) => order !== 'volley' && order !== 'hold' && take(bout, 1.35),
    },
    {
      ...{ id: 'flank', report: '敌骑向两翼移动，恐行包抄', weight: 3 },
      act(bout, order) {
        if (order === 'hold' || order === 'charge') return
        tell(bout, 'rd', '【敌动】敌骑两翼包抄，我侧背受敌，折损不轻！')
        strikeCells(bout, [0, 4, 5, 9], 0.08, 0.18)
      },
    },
    {
      ...{ id: 'feint', report: '敌前队骚动后缩，似有诈', weight: 2, temper: 'sly' },
      act(bout, order) {
        if (order === 'charge') return
        hearten(aliveFoe(bout.battle), 3)
        tell(bout, 'p', '【敌动】敌佯退诱我，我未轻进——彼徒劳一场，士气复振。')
      },
    },
    {
      ...{ id: 'bomb', report: '敌汉军炮队正在装填', weight: 2 },
      act: (bout, order) => order !== 'charge' && strikeOne(bout, anyOfOurs(bout), 0.1, 0.25, '【炮轰】敌炮队发铳，我军一阵人马糜烂。'),
    },
    {
      ...{ id: 'allin', report: '敌全军蠢蠢欲动，恐有总攻', weight: 1, temper: 'bold', opens: true },
      act(bout) {
        take(bout, 1.3)
        bout.dealMul *= 1.15
      },
    },
  ],
  sea: [
    {
      ...{ id: 'broad', report: '敌舰正横过船身，舷炮将发', weight: 3, opens: true },
      act: (bout, order) => order !== 'evade' && order !== 'wind' && take(bout, 1.22),
    },
    {
      ...{ id: 'ram', report: '敌舰加速逼近，欲行撞舷', weight: 3, temper: 'bold', opens: true },
      act(bout, order) {
        if (order === 'evade' || order === 'board') return
        strikeOne(bout, anyOfOurs(bout), 0.08, 0.2, '【撞舷】敌巨舰横撞而来，我一舰几为之碎！')
      },
    },
    {
      ...{ id: 'encir', report: '敌分兵两路，欲行合围', weight: 2 },
      act(bout, order) {
        if (order === 'fire' || order === 'evade') return
        tell(bout, 'rd', '【合围】敌舰分进合击，我两翼受敌。')
        strikeCells(bout, [0, 4], 0.05, 0.12)
      },
    },
    {
      ...{ id: 'board', report: '敌舰抛出钩索，欲跳帮夺船', weight: 2 },
      act(bout, order) {
        if (order === 'board') return
        const weakest = extreme(aliveMe(bout.battle), (unit) => -unit.men)
        strikeOne(bout, weakest, 0.1, 0.2, '【夺船】番寇跳帮夺我最弱之船，水手死战不退！')
      },
    },
    {
      ...{ id: 'stand', report: '敌正转舵拉开距离', weight: 2, temper: 'sly' },
      act(bout) {
        hearten(aliveFoe(bout.battle), 4)
        tell(bout, 'p', '【敌动】敌拉开距离重整队形，士气复振。')
      },
    },
  ],
}
function take(bout: Bout, factor: number): void {
  bout.takeMul *= factor
}
/** the first of those that have most of it */
export const extreme = (units: readonly BattleUnit[], by: (unit: BattleUnit) => number): BattleUnit | undefined =>
  units.reduce<BattleUnit | undefined>((best, unit) => (!best || by(unit) > by(best) ? unit : best), undefined)

const intentOf = ({ mode }: BattleState, id: string): EnemyIntent => INTENTS[mode].find((intent) => intent.id === id)!

function weightOf({ diff, lastCmd, countered }: BattleState, { id, weight, temper }: EnemyIntent): number {
  const { aggro } = DIFFS[diff]
  const bold = temper === 'bold' ? Math.max(1, Math.round(weight / aggro)) : weight
  const usual = temper === 'sly' ? Math.round(weight * aggro) : bold
  if (diff !== 'hard') return usual
  const lured = id === 'feint' && lastCmd === 'charge' ? usual * 3 : usual // he learns what we like to do …
  return id === countered ? Math.max(1, Math.round(lured / 3)) : lured // … and what we know to answer
}

/** The enemy makes up his mind, and the scouts report it, or what he lets them see. */
export function rollIntent(battle: BattleState): void {
  const intents = INTENTS[battle.mode]
  const drawn = pick(intents.flatMap((intent) => Array<EnemyIntent>(weightOf(battle, intent)).fill(intent)))
  battle.intent = battle.shown = drawn.id
  if (chance(DIFFS[battle.diff].deceit)) battle.shown = pick(intents.filter((intent) => intent !== drawn)).id
}
export function reportText(battle: BattleState, id = battle.shown): string {
  if (id === 'bomb' && battle.foeSkin) return `敌${foeUnitName(battle, 'hj')}正在装填`
  return intentOf(battle, id).report
}

/** What he does, as far as our order has not answered it. */
export function enemyMoves(bout: Bout, order: string): void {
  const { battle } = bout
  const intent = intentOf(battle, battle.intent)
  intent.act(bout, order)
  if (battle.moved && intent.opens) {
    take(bout, 1.12)
    tell(bout, 'rd', '【隙】我军变阵未定，敌乘隙而入！')
  }
  if (battle.shown !== battle.intent) {
    tell(bout, 'rd', `【反间】细作所报竟是敌之诈术——其${reportText(battle, battle.intent).slice(1)}，我军应对已迟！`)
  }
}
