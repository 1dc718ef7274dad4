import { chance, int, pick, random } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { princeAge, princes } from '../children/house'
import { GROWN, isContender, type Party, successionState } from './contest'
import { impeach } from './impeachment'
import { isRegent } from './regent'
import { attack, type Breaks, poison, slander } from './scandals'
import { move, prestigeOf, stir } from './standing'

// Two parties with a prince each fight about the throne: mostly with words, and three times in a run with worse.

export function duodiTick(report: Report): void {
  if (S.dead || southernScenario()) return
  const { adult, back, byId, heir, heat } = successionState()
  const rivals = adult.filter(isContender)
  if (rivals.length < 2) return
  if (heir && heat > 0 && rivals.every((prince) => prince === heir || prestigeOf(prince) + 10 <= prestigeOf(heir))) {
    if (chance(0.4)) stir(-1) // he stands above them all
    return
  }
  if (!chance(0.1 + 0.03 * heat)) return
  const sides = Object.entries(back).map(([party, id]) => ({ party: party as Party, prince: byId[id]! }))
  const one = pick(sides)
  const others = sides.filter(({ prince }) => prince !== one.prince)
  if (!others.length) return
  const other = pick(others)
  stir(1)
  const lot = random()
  const inReach = !isRegent(one.prince) // nobody poisons in the palace him who governs Nanjing
  const scandal = WORST.find(({ from, share, mark, breaks }) => heat >= from && lot < share && !S.flags[mark] && (inReach || breaks === slander))
  if (scandal) S.flags[scandal.mark] = S.year
  ;(scandal?.breaks ?? impeach)(one, other, report)
}

/** how hot it must be, and which part of all quarrels they are by then */
const WORST: readonly { mark: '_zhenY' | '_tingjiY' | '_yaoshuY'; from: number; share: number; breaks: Breaks }[] = [
  { mark: '_zhenY', from: 9, share: 0.18, breaks: poison },
  { mark: '_tingjiY', from: 8, share: 0.35, breaks: attack },
  { mark: '_yaoshuY', from: 5, share: 0.55, breaks: slander },
]

// ---- what time does to their names

/** Called once by every settlement: what is thought of a prince follows what he is. */
export function princeSeasonDrift(): void {
  for (const prince of princes()) {
    if (princeAge(prince) < GROWN) continue
    const { talent = 40, virtue = 40 } = prince
    const due = 25 + Math.floor((talent + virtue) / 5)
    const now = prestigeOf(prince)
    if (now < due) move(prince, { prestige: 1 })
    else if (now > due + 15) move(prince, { prestige: -1 })
    if (chance(0.3)) move(prince, { eunuchClose: int(-3, 3) })
  }
}
