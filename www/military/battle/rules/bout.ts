import { chance } from '../../../core/random'
import { DIFFS } from '../../../core/reign/battle-levels'
import { rollWind } from './armies'
import { aliveFoe, aliveMe, armyMor, type BattleState, menOf, nameOf, type Outcome, placed, tenths } from './battle'
import { exchange } from './blows'
import { battleEvent } from './events'
import { type Bout, dishearten, endStep, hearten, type Line, newBout, type Step, tell } from './happening'
import { enemyMoves, rollIntent } from './intents'
import type { Order } from './orders'
import { LAND_ORDERS } from './orders-land'
import { SEA_ORDERS } from './orders-sea'
import { judgeBattle } from './verdict'

// The battle proper: at most ten bouts, one order each.

const BOUTS = 10
export const ordersOf = ({ mode }: BattleState): readonly Order[] => (mode === 'sea' ? SEA_ORDERS : LAND_ORDERS)

/** The armies advance. Those who were sent out against advice know it. */
export function begin(battle: BattleState, forced = false): Line[] {
  const { mode, gen, fn, wet } = battle
  const ours = placed(battle.mine)
  if (forced) dishearten(ours, 6, 20)
  battle.bout = 1
  battle.myStart = menOf(ours)
  battle.foeStart = menOf(placed(battle.foes))
  for (const unit of placed(battle.foes)) delete unit.fog
  rollIntent(battle)
  const fleet = `旗舰升帅旗，我舟师${Math.round(battle.myStart)}百，${fn || '番寇'}舰队压海而来。`
  const lines: Line[] = [{ tone: 'r', text: `【战起】${gen.name}${mode === 'sea' ? fleet : '登将台，三通鼓罢，两阵对圆。'}` }]
  if (wet && mode === 'land') {
    lines.push({ tone: 'rd', text: `【${wet}】${wet === '雪' ? '风雪漫野，' : '淫雨连日，'}火药受潮、火绳不燃——神机齐射，今日难发！` })
  }
  return lines
}

/** One whole bout under one order. Tells what happened, step by step; nothing happens when the order cannot be given. */
export function fight(battle: BattleState, command: string): Step[] {
  if (!battle.bout || battle.over) return []
  if (command === 'retreat') {
    battle.over = 'retreat'
    return []
  }
  const order = ordersOf(battle).find(({ id }) => id === command)
  if (!order || order.barred?.(battle)) return []
  const before = strengths(battle)
  tire(battle, command)
  const bout = newBout(battle)
  order.act(bout)
  endStep(bout)
  enemyMoves(bout, command)
  endStep(bout)
  const [ours, theirs] = strengths(battle)
  exchange(bout, ours, theirs, growingFury(bout))
  endStep(bout)
  const after = strengths(battle)
  takeStock(bout, Math.max(0, before[0] - after[0]), Math.max(0, before[1] - after[1]))
  wearDown(bout, theirs > 1.2 * ours)
  if (chance(0.35)) battleEvent(bout)
  spreadDisorder(bout)
  endStep(bout)
  passOn(battle, command)
  return bout.steps
}
const strengths = (battle: BattleState): [number, number] => [menOf(aliveMe(battle)), menOf(aliveFoe(battle))]

/** Powder is loaded again, horses get their breath back, and what is not done again begins anew. */
function tire(battle: BattleState, command: string): void {
  const { cool } = battle
  for (const one of ['volley', 'charge', 'broad'] as const) cool[one] = Math.max(0, cool[one] - 1)
  if (command !== 'hold') battle.holdStreak = 0
  if (command !== 'evade') battle.evadeStreak = 0
  delete battle.countered
}

/** From the fifth bout on the enemy leader is in front himself. */
function growingFury(bout: Bout): number {
  const { bout: number, mode, fn, diff } = bout.battle
  if (number < 5) return 1
  const told = mode === 'sea' ? '【敌炽】炮战迁延，番寇旗舰直逼而来——敌势愈急。' : `【敌炽】战事迁延，敌酋亲至阵前督战——${fn || '敌军'}攻势愈急。`
  if (number === 5) tell(bout, 'rd', told)
  return 1 + DIFFS[diff].late * (number - 4)
}

/** The sum of a bout. Who has clearly had the better of it presses on. */
function takeStock(bout: Bout, ours: number, theirs: number): void {
  const { battle } = bout
  const [mine, his] = [inWords(battle, ours), inWords(battle, theirs)]
  const head = `【第${battle.bout}合】`
  if (theirs > 1.5 * ours) tell(bout, 'g', `${head}战况大利——敌折 ${his}，我折 ${mine}。`)
  else if (ours > 1.5 * theirs) tell(bout, 'rd', `${head}此合吃亏——我折 ${mine}，敌折 ${his}。`)
  else tell(bout, 'p', `${head}两军胶着——敌折 ${his}，我折 ${mine}。`)
  const shock = (more: number, fewer: number): number => Math.max(0, Math.min(5, (more / Math.max(1, fewer) - 1) * 3))
  if (theirs > 1.35 * ours) dishearten(aliveFoe(battle), shock(theirs, ours))
  else if (ours > 1.35 * theirs) {
    dishearten(aliveMe(battle), shock(ours, theirs))
    hearten(aliveFoe(battle), 2)
  }
}
function inWords({ mode }: BattleState, lost: number): string {
  if (mode === 'sea') return `${tenths(lost)}百`
  const men = Math.round(lost)
  return men >= 1000 ? `${tenths(men / 10000)}万` : `${men}人`
}

/** Weak troops run, the fewer lose heart, and everybody tires. */
function wearDown(bout: Bout, outnumbered: boolean): void {
  const { battle } = bout
  for (const unit of aliveMe(battle)) {
    if ((unit.t !== 'ws' && unit.t !== 'sc') || unit.mor >= 32 || !chance(0.4)) continue
    unit.rout = true
    tell(bout, 'rd', `【溃】${nameOf(unit)}不战自乱——老弱赢兵，终难恃也。`)
  }
  if (outnumbered) {
    dishearten(aliveMe(battle), DIFFS[battle.diff].fear)
    tell(bout, 'rd', '【惧敌】敌众我寡，军中渐有惧色——众寡之势，日削军心。')
  }
  if (battle.bout < 6) return
  dishearten([...aliveMe(battle), ...aliveFoe(battle)], battle.bout < 9 ? 1 : 2)
  if (battle.bout === 6) tell(bout, 'p', '【师老】战事久拖，两军皆疲——老兵倚仗而叹，士气渐消。')
}

function spreadDisorder(bout: Bout): void {
  const { battle } = bout
  if (!battle.foeDisorder) return
  dishearten(aliveFoe(battle), Math.ceil(battle.foeDisorder / 10))
  if (battle.foeDisorder >= 40) tell(bout, 'g', '【残阵】敌阵脚未复、部伍散乱——破敌之机，正在今日！')
  battle.foeDisorder = Math.floor(battle.foeDisorder / 2)
}

function passOn(battle: BattleState, command: string): void {
  battle.lastCmd = command
  delete battle.moved
  battle.bout++
  const end = ended(battle)
  if (end) {
    battle.over = end
    return
  }
  rollIntent(battle)
  if (battle.mode === 'sea') rollWind(battle)
}
/** An army breaks when nobody stands, or nobody wants to. */
function ended(battle: BattleState): Outcome | undefined {
  const broken = (units: readonly unknown[], morale: number): boolean => !units.length || morale < 25
  if (broken(aliveFoe(battle), armyMor(battle.foes))) return 'win'
  if (broken(aliveMe(battle), armyMor(battle.mine))) return 'lose'
  return battle.bout > BOUTS ? judgeBattle(battle) : undefined
}
