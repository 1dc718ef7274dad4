import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import type { Bureau } from '../../core/reign/record'
import { inSouth, southernScenario } from '../../core/reign/south'
import { defaults, S } from '../../core/state'
import type { ArmyUnit } from '../../military/register/army'
import { cavalryOf, kindMeta } from '../../military/register/kinds'
import { _vetOf, _zhanliOf } from '../../military/register/quality'
import { _liubuBest } from '../../officials/offices/ministries'
import { isFree } from '../../officials/register/out-of-office'
import { payScale } from './pay-scales'
import { _calcSeasonIncome } from './revenue'

// What a quarter costs the treasury: the army's pay, and the court's standing costs with the clan's stipends.

type PayClass = 'bu' | 'qi' | 'shui' | 'pao'
export interface SeasonSpending {
  pay: number
  /** the army's grain */
  ration: number
  /** ten-thousands of men by pay class, all of them, and those whom their provinces feed */
  men: Record<PayClass | 'all' | 'local', number>
  /** the army's part, and the court's with the stipends of the imperial clan in it */
  payTroops: number
  payBase: number
  clanPay: number
  /** what the hardest level adds to both */
  surcharge: number
}
/** Written wherever the two parts are, or they would not make up the whole. */
export const toldSurcharge = ({ surcharge }: SeasonSpending): string => (surcharge > 0 ? `+铁案增费${surcharge}` : '')

/** The revenue is half a quarter's reckoning: whoever has it hands it on. */
export function _seasonPay({ income } = _calcSeasonIncome()): SeasonSpending {
  const { silver, grain, men } = armyCosts()
  const graded = Math.round(savedBy('户', silver) * ops.zsPayK())
  const payTroops = Math.round(graded * SYSTEM_PAY[ops.milSysOf()])
  const clanPay = clanStipends(income)
  const payBase = courtCosts(clanPay)
  const isIron = S.diff === 'iron'
  const pay = Math.round((payBase + payTroops) * (isIron ? 1.1 : 1))
  const surcharge = isIron ? fmtN(pay - payBase - payTroops) : 0
  return { pay, ration: savedBy('兵', grain), men, payTroops, payBase, clanPay, surcharge }
}

// ---- the army

/** military farms, hired men, farming soldiers, a militia */
export type MilitarySystem = 'weisuo' | 'mubing' | 'juntun' | 'fubing'
export const SYSTEM_PAY: Readonly<Record<MilitarySystem, number>> = { weisuo: 0.8, mubing: 1.3, juntun: 0.6, fubing: 0.9 }
const GRADE_PAY = [1, 1.12, 1.28, 1.55]

function armyCosts(): { silver: number; grain: number; men: SeasonSpending['men'] } {
  const men = { bu: 0, qi: 0, shui: 0, pao: 0, all: 0, local: 0 }
  let silver = 0
  let grain = 0
  const feed = (kind: string | undefined, number: number, paid = 1, fed = 1): void => {
    const { pay, grain: eaten } = kindMeta(kind)
    silver += number * pay * paid
    grain += number * eaten * fed
    men[payClass(kind)] += number
    men.all += number
  }
  for (const unit of S.forces.ming) {
    const worth = worthOf(unit)
    feed(unit.kind, unit.men, unit._local ? 0.22 * worth : worth, unit._local ? 0.35 * worth : worth)
    if (unit._local) men.local += unit.men
  }
  for (const march of S.marchQueue) if (!march.unit) feed(march.kind, march.men) // a unit that marches whole has been paid
  for (const key of Object.keys(men) as (keyof typeof men)[]) men[key] = fmtN(men[key])
  return { silver: Math.round(silver), grain: Math.round(grain), men }
}
const payClass = (kind: string | undefined): PayClass => (kind === 'qi' || kind === 'shui' || kind === 'pao' ? kind : 'bu')

/** Heavy horse and old soldiers cost more. */
function worthOf(unit: ArmyUnit): number {
  const riding = { zhong: 1.3, qing: 0.9, none: 1 }[cavalryOf(unit) ?? 'none']
  return riding * GRADE_PAY[_vetOf(unit)]! * 1.06 ** _zhanliOf(unit).tier
}

/** An able head of the board spends less for the same. */
function savedBy(board: Bureau, cost: number): number {
  const head = _liubuBest(board)
  if (!head || head.o.ability < 75) return cost
  return Math.round(cost * (1 - (head.o.ability >= 85 ? 0.06 : 0.03) * head.w))
}

// ---- the court

/** what a court no longer pays that has fled to Nanjing, and one that a few dozen men serve */
const LEFT_BEHIND = { flight: 15, exile: 28 }
function courtCosts(clanPay: number): number {
  const retired = S.officials.filter((official) => isFree(official) && official.pos === '致仕在京听用').length
  let cost = 40 + Math.round(0.3 * S.army)
  if (inSouth()) cost = Math.max(20, cost - (southernScenario() ? LEFT_BEHIND.exile : LEFT_BEHIND.flight))
  cost += fmtN(0.15 * retired) + clanPay
  const { save } = payScale()
  if (save) cost = Math.max(20, cost - save)
  if (S.flags.liaoRetaken) cost = Math.max(28, cost - 14)
  else if (S.enemyRate < 0.15) cost = Math.max(32, cost - 6)
  const closed = (ops.FRONTIER_TOWNS ?? []).filter(({ id }) => S.flags[`cut_${id}`]).length
  if (closed) cost = Math.max(20, cost - 3 * closed)
  return fmtN(cost)
}

/** what the cuts leave of the clan's stipends */
const AFTER_CUTS = [1, 0.55, 0.22, 0.12]
const AFTER_IRON_CUTS = [1, 0.8, 0.64, 0.5]
export const clanCuts = (): number => Math.min(3, S.flags.clanCut ?? 0)

/** most of the clan is dead or in the enemy's hands */
const FEW_PRINCES = 5
function clanStipends(income: number): number {
  const claimed = Math.round(0.09 * income * (1 + S.clanBloat))
  const left = (S.flags.ironman ? AFTER_IRON_CUTS : AFTER_CUTS)[clanCuts()]!
  return fmtN(Math.max(2, Math.round(Math.min(80, Math.max(southernScenario() ? FEW_PRINCES : 10, claimed)) * left) + (ops.clanGuardPay?.() ?? 0)))
}

defaults(() => ({ clanBloat: 0 }))
declare module '../../core/state' {
  interface GameState {
    /** how much the imperial clan has grown since the reign began, 0 to 0.6 */
    clanBloat: number
  }
  interface Flags {
    /** how often its stipends were cut, 0 to 3 */
    clanCut: number
    /** frontier towns that were given up */
    [cut: `cut_${string}`]: 1
  }
}
