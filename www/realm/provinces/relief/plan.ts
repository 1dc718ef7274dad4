import { reported } from '../../../core/reign/reported'
import { forgetWith, S } from '../../../core/state'
import { avgGraft } from '../../../officials/offices/at-court'
import type { OfficialRecord } from '../../../officials/register/official'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { edictRate } from '../../treasury/edict-rate'
import type { ProvinceRecord } from '../province'
import { _localGraft } from './local-graft'

// The relief that is being prepared: how much, under whose eyes, and what of it will arrive.

/** the outer court by itself, the secret police, or soldiers from near by */
export type Escort = 'court' | 'changwei' | 'army'
export interface ReliefPlan {
  name: string
  /** silver and grain at 100 % */
  cost: number
  grain: number
  /** the disaster is a grave one */
  heavy: boolean
  /** the envoy, if one is sent */
  oid: string
  mode: Escort
  mult: number
}

let plan: ReliefPlan | null = null
export const planned = (): ReliefPlan | null => plan
forgetWith(() => {
  plan = null
})

export function beginPlan(name: string, province: ProvinceRecord): ReliefPlan {
  const { disaster } = reported(name, province) // what nobody reports, nobody budgets for
  const { disasterLv } = province
  const heavy = !!disaster && disasterLv === '严重'
  const [cost, grain] = heavy ? [36, 26] : disaster ? [22, 14] : [14, 6]
  plan = { name, cost, grain, heavy, oid: '', mode: 'court', mult: 1 }
  return plan
}
export const envoyOf = ({ oid }: ReliefPlan): OfficialRecord | undefined => freeOfficial(oid)

/** The share that is lost on the way. */
function _reliefLeakRate(plan: ReliefPlan): number {
  const graft = avgGraft()
  const { local, army, blend } = _localGraft(plan.name)
  const rates: Record<Escort, number> = {
    court: Math.min(0.8, 0.32 + graft / 230 + blend / 280),
    changwei: Math.min(0.32, 0.1 + graft / 600 + local / 500),
    army: 0.25 + army / 200 + graft / 350,
  }
  let rate = rates[plan.mode] + Math.max(0, (70 - edictRate()) / 250)
  const envoy = envoyOf(plan)
  if (envoy) {
    rate *= Math.max(0.55, 1 - (envoy.ability ?? 50) / 180)
    rate += Math.max(0, ((envoy.graft ?? 25) - 15) / 180)
    if ((envoy.loyalty ?? 50) < 40) rate += 0.1
  }
  return Math.min(0.82, Math.max(0.12, rate))
}

/** What the plan takes and what of it arrives: for the window and for the deed. */
export interface Forecast {
  silver: number
  grain: number
  energy: number
  rate: number
  /** tenths that reach the people */
  arrives: number
  whyNot: string
}
export function forecast(plan: ReliefPlan): Forecast {
  const silver = Math.max(2, Math.round(plan.cost * plan.mult))
  const grain = Math.max(2, Math.round(plan.grain * plan.mult))
  const energy = plan.mode === 'changwei' ? 4 : 3
  const leaked = _reliefLeakRate(plan)
  const rate = S.talents.some(({ id }) => id === 'zhenshan') ? Math.max(0.05, leaked - 0.05) : leaked
  return { silver, grain, energy, rate, arrives: Math.round((1 - rate) * 10), whyNot: lack(plan, silver, grain, energy) }
}
function lack({ mode }: ReliefPlan, silver: number, grain: number, energy: number): string {
  if (S.treasury < silver) return '国库不足。'
  if (S.grain < grain) return '漕粮不足。'
  if (S.energy < energy) return '精力不济。'
  return mode === 'changwei' && S.intel < 25 ? '厂卫羸弱，难任押运。' : ''
}
