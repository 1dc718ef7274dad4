import { _q4, _q4Now } from '../core/calendar'
import { marked } from '../core/marks'
import { own, S } from '../core/state'
import { rebelsAbout } from '../military/register/enemy'
import { freeOfficial } from '../officials/register/out-of-office'
import { liaoLevy } from '../realm/treasury/revenue'
import { taxTier } from '../realm/treasury/tiers'

// When an event can happen. Its words may rely on it.

export const inQuarter =
  (...quarters: number[]) =>
  (): boolean =>
    quarters.includes(S.quarter)
export const inCold = inQuarter(4, 1)
export const inWarmth = inQuarter(2, 3)

/** The bad years have come, or the realm is as restless as if they had. */
export const hardTimes = (year: number, unrest: number) => (): boolean => S.year >= year || meanUnrest() >= unrest
function meanUnrest(): number {
  const provinces = Object.values(S.provinces)
  return provinces.length ? provinces.reduce((sum, { unrest }) => sum + unrest, 0) / provinces.length : 30
}
/** The fields pay more than they did of old. */
export const taxedMore = (): boolean => taxTier().revenue > 1 || liaoLevy() > 0
/** within a year of the last outbreak */
export const inPlague = (): boolean => S.flags._plagueQ !== undefined && _q4Now() - _q4(S.flags._plagueQ) <= 4

export const all =
  (...gates: (() => boolean)[]) =>
  (): boolean =>
    gates.every((gate) => gate())
export const since = (year: number) => (): boolean => S.year >= year

// ---- what hangs on a man, a war or an edict goes with it

/** In 1628 he promised Liaodong within five years. */
export const hasPledged = (): boolean => S.year >= 1628 && S.year <= 1632 && liaodongAtWar() && !!freeOfficial('yuan')?.pos?.includes('辽')
export const hasChief = (): boolean => !!freeOfficial(S.neigeId)
export const liaodongAtWar = (): boolean => !S.flags.liaoRetaken && !S.flags.jianzhouFallen
/** who supplies the enemy has not been caught */
export const smugglersAbout = (): boolean => liaodongAtWar() && !marked('jinClosed')
export const atWar = (): boolean => liaodongAtWar() || rebelsAbout()
export const seaJustOpened = (): boolean => S.seaOpen >= 2 && S.year - (S.flags.seaOpenYear ?? 0) <= 1

// ---- what the street and he have had with each other

/** Who greets him as an old friend waits until the street knows his face: a generous man is liked in a week, not known. */
export const known = (least: number) => (): boolean => S.mifu.know >= least && Object.keys(S.mifu.seen).length >= 10
/** He has met that event, and chosen this answer if one is named. */
export const answered = (id: string, answer?: number) => (): boolean => {
  const given = own(S.mifu.seen, id) ?? 0
  return answer ? given === answer : given > 0
}
/** It is on its way back to him, and will be here within the year. */
export const awaited = (key: string) => (): boolean => {
  const chain = own(S.mifu.chains, key)
  return !!chain && _q4(chain.due) - _q4Now() < 4
}
