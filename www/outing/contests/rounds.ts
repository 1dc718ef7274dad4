import { pick, shuffle } from '../../core/random'
import { S } from '../../core/state'
import type { Outcome, StreetChoice, StreetScene } from '../form'
import { longestAgo } from '../memory'

// Three rounds, three answers each; the first miss ends it. What chance has dealt stands with the reign.

/** the question, its answer, and two that are wrong */
export type Asked = readonly [question: string, right: string, ...wrong: string[]]
export const asked = (lines: string): Asked[] =>
  lines
    .trim()
    .split('\n')
    .map((line) => line.trim().split('｜') as unknown as Asked)

interface Contest {
  /** names its scenes: `r1`, `r2`, `r3` */
  round: string
  rows: readonly Asked[]
  /** what is said before each question, and after it */
  leads: readonly string[]
  after: string
  praise: readonly string[]
  won: (last: Asked) => Outcome
  missed: (row: Asked, round: number) => Outcome
}
const ROUNDS = 3

export const deal = (rows: readonly Asked[]) => (): undefined => {
  const chosen = shuffle([...rows.keys()]).slice(0, ROUNDS)
  S.mifu.quiz = { rows: chosen, orders: chosen.map((row) => shuffle([...rows[row]!.keys()].slice(1))) }
}

export function rounds(contest: Contest): Record<string, StreetScene> {
  const { round, rows, leads, after } = contest
  const row = (i: number): Asked => rows[S.mifu.quiz?.rows[i] ?? i] ?? rows[i]!
  const scene = (i: number): StreetScene => ({
    text: () => `${leads[i]}\n<b>「${row(i)[0]}」</b>${after}`,
    choices: () => (S.mifu.quiz?.orders[i] ?? [1, 2, 3]).map((n) => answer(contest, row(i), n, i)),
  })
  return Object.fromEntries(Array.from({ length: ROUNDS }, (_, i) => [`${round}${i + 1}`, scene(i)]))
}
// What an answer brings must not show before it is given, so it stands as if by chance.
function answer({ round, praise, won, missed }: Contest, row: Asked, n: number, i: number): StreetChoice {
  const t = row[n] ?? ''
  if (n !== 1) return { t, luck: [missed(row, i)] }
  if (i === ROUNDS - 1) return { t, luck: [won(row)] }
  return { t, next: `${round}${i + 2}`, say: () => longestAgo(praise, (words) => `praise ${words.slice(0, 6)}`, pick) }
}
