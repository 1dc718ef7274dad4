import { pick } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { southernScenario } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { isCalm } from '../../../military/register/calm'
import { factionPower, partyOf } from '../../../officials/offices/parties'
import { isFree } from '../../../officials/register/out-of-office'

// What grows at court while nobody is looking at the border.

const LONG = 8

/** Two years without a war, and the officials turn on each other. */
export function countPeace(report: Report): void {
  if (southernScenario()) return // there is no peace for a court in exile
  const won = S.flags._lastWarWin === report.quarter
  if (S.expedition || S.expedition2 || won) {
    S.flags._peaceQ = 0
    return
  }
  const quarters = (S.flags._peaceQ ?? 0) + 1
  S.flags._peaceQ = quarters
  if (quarters < LONG) return
  gain(S, 'partyHeat', 2)
  const corruptible = S.officials.filter((official) => isFree(official) && (official.graft ?? 0) < 85)
  if (corruptible.length) gain(pick(corruptible), 'graft', 1, 92)
  if (quarters !== LONG) return
  // without a war of his own he may still have had the enemy in the country, and fought him there
  const words = isCalm()
    ? '承平日久，文恬武嬉——党争渐炽、墨吏渐肥。无外患则生内忧。'
    : '塘报听惯了，文恬武嬉——党争渐炽、墨吏渐肥。外患未去，内忧又生。'
  report.line(words, 'warning')
}

/** whom a party that has grown too strong turns against */
const RIVALS: Readonly<Record<string, readonly string[]>> = {
  东林: ['浙党', '阉余', '宦官'],
  浙党: ['东林'],
  阉余: ['东林'],
  宦官: ['东林'],
}

export function _facOverReaction(report: Report): void {
  const power = Object.entries(factionPower())
  const total = power.reduce((sum, [, weight]) => sum + weight, 0) || 1
  for (const [party, weight] of power) {
    const rivals = RIVALS[party]
    if (!rivals || weight / total <= 0.4) continue
    for (const official of S.officials) if (isFree(official) && rivals.includes(partyOf(official))) loss(official, 'loyalty', 1)
    if (S.treasury <= 30) continue
    S.treasury = fmtN(S.treasury - 4)
    report.line(`${party}势盛——党人索赏，太仓-4万。`, 'warning')
  }
}

/** On iron the neighbours are won over more slowly. */
export function dampForeign({ before }: Report): void {
  const gained = S.foreign - before.foreign
  if (gained > 0) loss(S, 'foreign', gained * 0.3)
}

declare module '../../../core/state' {
  interface Flags {
    /** quarters in a row without a war */
    _peaceQ: number
  }
}
