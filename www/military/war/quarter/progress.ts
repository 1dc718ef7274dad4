import { _q4, _q4Now, type QuarterNumber } from '../../../core/calendar'
import { random } from '../../../core/random'
import { within } from '../../../core/reign/figures'
import { gain, S } from '../../../core/state'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { unitOf } from '../../register/doors'
import { giveArms } from '../../register/moving'
import { foeMen } from '../bridge/enemies'
import type { Expedition } from '../expedition'
import { stageOf } from '../stages'
import { targetOf } from '../targets'

// A commander who fights by himself comes nearer to his goal each quarter, whether or not the day is his; a goal that is reached is
// a battle won. The emperor's own battles know nothing of it.

export interface Progress {
  /** towards the next stage, 0 to 100 */
  progress: number
  /** quarters in a row in which hardly anything moved */
  stalled: number
}
const BEGINNING: Progress = { progress: 20, stalled: 0 }

export interface Odds {
  power: number
  enemy: number
  /** these three from 0 to 100 */
  supply: number
  morale: number
  commander: number
  /** from 0 to 1 */
  equip: number
  fort: number
}
export function campaignStep({ progress, stalled }: Progress, odds: Odds, luck = random()): Progress {
  const score =
    within(odds.power / odds.enemy, 0.25, 3) * 0.42 +
    within(odds.supply / 100, 0.1, 1) * 0.2 +
    within(odds.morale / 100, 0.1, 1) * 0.14 +
    within(odds.equip, 0.1, 1) * 0.14 +
    within(odds.commander / 100, 0.25, 1.2) * 0.1 -
    within(odds.fort, 0, 1.5) * 0.22 +
    (luck - 0.5) * 0.18
  const moved = within(Math.round((score - 0.55) * 24), stalled >= 2 ? -3 : -8, 18)
  return { progress: within(progress + moved, 0, 100), stalled: Math.abs(moved) <= 1 ? stalled + 1 : 0 }
}
export function phaseOf({ progress }: Progress): string {
  if (progress >= 80) return '决战'
  return progress >= 45 ? '相持' : '进军'
}

const isDelegated = ({ mode }: Expedition): boolean => mode !== 'battle'

/** A lost day is won all the same when the goal is reached. It moves once a quarter, however often the army fights. */
export function comesNearer(army: Expedition, won: boolean): boolean {
  if (!isDelegated(army) || isNow(army._camp314Q)) return won
  army._camp314Q = _q4Now()
  const { men, p, round, liang, supplyBias = 0, eqSat, genAbility, tid } = army
  army.campaign314 = campaignStep(army.campaign314 ?? BEGINNING, {
    power: Math.max(1, men * (0.7 + p)),
    enemy: Math.max(1, foeMen(targetOf(tid)!) * 1.2),
    supply: round?.hungry ? 10 : 65 + (freeOfficial(liang?.id) ? 15 : 0) + 8 * supplyBias,
    morale: S.army,
    equip: eqSat ?? 0.6,
    commander: genAbility,
    fort: Math.min(1, 0.35 + 0.2 * stageOf(tid)),
  })
  return won || army.campaign314.progress >= 100
}
const isNow = (quarter: QuarterNumber | undefined): boolean => !!quarter && _q4(quarter) === _q4Now()

/** The next stage begins anew, and what the enemy leaves behind arms those who beat him. */
export function takeSpoils(army: Expedition): void {
  if (!isDelegated(army) || isNow(army._loot314Q)) return
  army._loot314Q = _q4Now()
  army.campaign314 = { ...BEGINNING }
  const { men, drawn } = army
  const [jia, ma] = [Math.min(0.12, men * 0.006), Math.min(0.05, men * 0.002)]
  const all = Object.values(drawn).reduce((sum, part) => sum + part, 0)
  for (const id in drawn) {
    const unit = unitOf(id)
    const share = drawn[id]! / all
    if (unit && share > 0) giveArms(unit, { jia: jia * share, huo: 0, ma: ma * share })
  }
  const grain = Math.min(4, Math.max(0.5, Math.round(men * 0.4) / 10))
  gain(S, 'grain', grain, Number.POSITIVE_INFINITY)
  army.round?.told?.push(`敌营所遗甲马，就军分授；因粮 ${grain} 万石。`)
}

declare module '../expedition' {
  interface Expedition {
    campaign314?: Progress
    /** the quarters in which it came nearer, and took spoils, last */
    _camp314Q?: QuarterNumber
    _loot314Q?: QuarterNumber
    /** what the court's side before the war means for its supply: 1, 0 or −1 */
    supplyBias?: number
  }
}
