import { southernScenario } from '../../../core/reign/south'
import { S } from '../../../core/state'
import { avgGraft } from '../../../officials/offices/at-court'
import { opening, sailors } from './routes'
import { tariff } from './settings'

// How much of what the routes are worth reaches the customs in a quarter.

export interface Market {
  /** of silver, of grain, of goodwill */
  silver: number
  grain: number
  esteem: number
  /** as the report names them: officials and gentry who help, foreigners who come, what a warlord keeps */
  help: number
  trust: number
  kept: number
}

/** `backing`: what the capital that was sent out makes of it */
export function marketNow(backing: number): Market {
  const help = (1 - avgGraft() / 200) * (0.48 + S.gentry / 280) * (0.55 + S.wenguan / 400)
  const trust = 0.7 + (0.6 * Math.min(100, Math.max(0, S.foreign))) / 100
  const left = leftByWarlord()
  const esteem = [0.38, 0.66, 0.92][opening() - 1]! * help * left * ((S.flags.pres?.seaCut ?? 0) > 0 ? 0.5 : 1)
  const grain = esteem * (1 + Math.min(0.06, 0.015 * sailors())) * trust * backing
  return { silver: grain * abundance() * tariff().factor, grain, esteem, help, trust, kept: 1 - left }
}

/** The southern court of Fujian lives in the house of the man who owns the ships. */
function leftByWarlord(): number {
  if (!southernScenario() || S.nmRegime !== 'longwu' || S.flags.nm_zhengGone) return 1
  return Math.max(0.62, 1 - (0.34 * (S.nmZheng?.ambition ?? 78)) / 100)
}
/** Nobody hurries to fill a vault that is full. */
function abundance(): number {
  if (S.treasury > 20000) return 0.35
  if (S.treasury > 8000) return 0.5
  return S.treasury > 3000 ? 0.7 : 1
}
