import { between, chance } from '../../../core/random'
import { DIFFS } from '../../../core/reign/battle-levels'
import { aliveFoe, type BattleState, foeUnitName, nameOf } from './battle'
import { type Bout, dishearten, tell } from './happening'
import { type BattleUnit, TIERS } from './kinds'

/** The one way in which a unit loses men. Many dead or a broken heart, and it runs; those beside it see that. */
export function hit(bout: Bout, unit: BattleUnit | null | undefined, damage: number): void {
  if (!unit || unit.rout || !(damage > 0)) return
  const { mine, foes, diff, mode } = bout.battle
  const theirs = foes.includes(unit)
  const side = theirs ? foes : mine
  const cell = side.indexOf(unit)
  const { def, routAt } = TIERS[unit.t]
  const lost = damage / def
  bout.blows.push({ side: theirs ? 'foes' : 'mine', cell, lost: Math.min(lost, unit.men) })
  unit.men = Math.max(0, unit.men - lost)
  unit.mor -= (lost / unit.men0) * between(110, 190)
  if (unit.men > 0.15 * unit.men0 && unit.mor >= Math.max(8, routAt + (theirs ? DIFFS[diff].routFoe : 0))) return
  unit.rout = true
  unit.mor = 0
  const how = mode === 'sea' ? '烟火冲天，倾覆而逃！' : '阵脚大乱，弃械溃走！'
  tell(bout, theirs ? 'g' : 'rd', `【溃】${theirs ? `敌${foeUnitName(bout.battle, unit.t)}` : `我${nameOf(unit)}`}${how}`)
  for (const beside of [cell - 1, cell + 1, cell - 5, cell + 5]) {
    const neighbour = side[beside]
    if (neighbour && !neighbour.rout) dishearten([neighbour], 6)
  }
}

/** Whom a cell of our front has before it. Where nobody was placed in front, the one behind has stepped forward. */
const facing = ({ foes }: BattleState, cell: number): BattleUnit | null => foes[9 - cell] ?? foes[4 - cell] ?? null

/** The fronts meet, cell by cell. The more men a side has, the harder it strikes; `late` makes the enemy fiercer. */
export function exchange(bout: Bout, ours: number, theirs: number, late: number): void {
  const { battle } = bout
  const weight = (one: number, other: number): number => Math.min(1.3, Math.sqrt(Math.max(0.1, one / Math.max(1, other))))
  const [mine, his] = [weight(ours, theirs), weight(theirs, ours) * late]
  for (let cell = 0; cell < 5; cell++) {
    const unit = battle.mine[cell]
    if (!unit || unit.rout) continue
    const foe = facing(battle, cell)
    if (foe && !foe.rout) meet(bout, unit, foe, mine, his)
    else hit(bout, aliveFoe(battle)[0], strength(unit, between(0.3, 0.8)) * 10 * bout.dealMul * mine)
  }
}
const strength = ({ men, t }: BattleUnit, luck: number): number => (men * TIERS[t].atk * luck) / 1000

function meet(bout: Bout, unit: BattleUnit, foe: BattleUnit, mine: number, his: number): void {
  const { mode, gen, diff } = bout.battle
  let blow = strength(unit, between(0.72, 1.28)) * 14 * bout.dealMul * mine * (gen.blow ?? 1)
  let wound = strength(foe, between(0.72, 1.28)) * 14 * bout.takeMul * his * (gen.wound ?? 1)
  if (mode === 'sea') wound *= 0.88
  if (bout.upwind) blow *= 1.3
  if (chance(0.12)) {
    blow *= 1.7
    tell(bout, 'g', `【会心】我${nameOf(unit)}杀得性起——一阵倍杀！`)
  }
  if (diff === 'hard' && chance(0.09)) {
    wound *= 1.6
    tell(bout, 'rd', `【敌锐】敌${foeUnitName(bout.battle, foe.t)}凶性大发，我${nameOf(unit)}伤亡骤重！`)
  }
  hit(bout, foe, blow)
  hit(bout, unit, wound)
}
