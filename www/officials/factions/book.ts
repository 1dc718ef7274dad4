import { change } from '../../core/effects'
import { html, type Markup } from '../../core/markup'
import type { Report } from '../../core/report'
import { holds } from '../../core/saves/check'
import { number, record, register } from '../../core/saves/shapes'
import { S } from '../../core/state'
import { isPartisan, partyOf } from '../offices/parties'
import { neigeHas } from '../register/duty'
import { isFree } from '../register/out-of-office'
import { pinOf } from '../register/ranks'

// How firmly each party holds together, and how bitter the two that weigh most are against each other. Long bitterness heats the court.

const MANY = 12
const FEW = 4
const BITTER = 65
const HOTTEST = 92

export function factionSeason(report: Report): void {
  const { members, power } = countParties()
  const cohesion = { ...S.factionBook?.cohesion }
  for (const [party, count] of members) {
    const drift = count >= MANY ? 1 : count < FEW ? -1 : 0
    cohesion[party] = Math.min(95, Math.max(10, (cohesion[party] ?? 45) + drift))
  }
  S.factionBook = { cohesion, hostility: { ...S.factionBook?.hostility } }
  S.factionPower = Object.fromEntries(power)
  const pair = strongest()
  if (!pair) return
  const hostility = Math.min(100, Math.max(0, hostilityOf(pair) + (S.partyHeat > 55 ? 2 : -1)))
  S.factionBook.hostility[keyOf(pair)] = hostility
  if (hostility < BITTER || S.partyHeat >= HOTTEST) return
  change({ partyHeat: 1 })
  report.line(`${pair.join('、')}门户相持：枢职权重入争，党争烈度+1。`, 'lasting')
}

/** Ranks and seats weigh, not heads alone. */
function countParties(): { members: Map<string, number>; power: Map<string, number> } {
  const members = new Map<string, number>()
  const power = new Map<string, number>()
  const ministers = new Set(Object.values(S.liubu))
  for (const official of S.officials) {
    if (!isFree(official)) continue
    const party = partyOf(official)
    members.set(party, (members.get(party) ?? 0) + 1)
    if (!isPartisan(official)) continue
    const weight = 1 + Math.max(0, 8 - pinOf(official)) + (neigeHas(official.id) ? 3 : 0) + (ministers.has(official.id) ? 2 : 0)
    power.set(party, (power.get(party) ?? 0) + weight)
  }
  return { members, power }
}

type Pair = [string, string]
function strongest(): Pair | undefined {
  const [first, second] = Object.entries(S.factionPower ?? {}).sort(([, a], [, b]) => b - a)
  return second && [first![0], second[0]]
}
const keyOf = (pair: Pair): string => [...pair].sort().join('|')
const hostilityOf = (pair: Pair): number => S.factionBook?.hostility[keyOf(pair)] ?? 35

/** Nothing before the first quarter has been settled. */
export function rivalry(): Markup | false {
  const pair = strongest()
  if (!pair || !S.factionBook) return false
  const named = pair.map((party) => `${party}（凝聚 ${S.factionBook!.cohesion[party] ?? 45}）`).join('与')
  const hostility = hostilityOf(pair)
  return html`<p class="note">权重之首：${named}，积怨 <b class="${hostility >= BITTER && 'down'}">${hostility}</b>——烈度过55则其怨日深，怨至${BITTER}则烈度季季自增。</p>`
}

holds({
  factionBook: record<NonNullable<typeof S.factionBook>>(
    { cohesion: {}, hostility: {} },
    { cohesion: register(number), hostility: register(number) },
  ),
  factionPower: register(number),
})
declare module '../../core/state' {
  interface GameState {
    /** how firmly each party holds together, and how two of them hate each other: 10 to 95, 0 to 100 */
    factionBook?: { cohesion: Record<string, number>; hostility: Record<string, number> }
    /** what the offices of each party weighed at the end of the last quarter */
    factionPower?: Record<string, number>
  }
}
