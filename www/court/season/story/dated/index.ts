import { applyEffect, fxText } from '../../../../core/effects'
import { guard } from '../../../../core/guard'
import { call, later, offer, ops } from '../../../../core/ops'
import { random } from '../../../../core/random'
import { fmtN, signed } from '../../../../core/reign/figures'
import { type Choice, type Filled, memorial } from '../../../../core/shell/decision'
import { S } from '../../../../core/state'
import { isTimely } from '../../../../officials/personae/timely'
import { moveLoyalty } from '../../../../officials/register/hearts'
import { isBehind } from '../../../../realm/map/spoken-of'
import { _rebSub } from '../rebels'
import { asTheyStand, plays } from '../who-is-there'
import type { Loyalties, Marks, Outcome, StoryChoice, StoryEvent } from './event'
import { riverArmyMen } from './people-and-units'
import { illuOf } from './pictures'
import { FAR_SOUTHWEST } from './rows/far-southwest'
import { FIRST_YEARS } from './rows/first-years'
import { LAST_YEARS } from './rows/last-years'
import { MIDDLE_YEARS } from './rows/middle-years'
import { NANJING_TO_FUJIAN } from './rows/nanjing-to-fujian'

// Dated moments of history. Of two in one quarter the earlier one here comes first.
const OF_THE_NORTH = [...FIRST_YEARS, ...MIDDLE_YEARS, ...LAST_YEARS]
export const STORY_EVENTS: readonly StoryEvent[] = [...OF_THE_NORTH, ...NANJING_TO_FUJIAN, ...FAR_SOUTHWEST]

const rowOf = (id: string): StoryEvent | undefined => STORY_EVENTS.find((row) => row.id === id)

export function isDue(row: StoryEvent): boolean {
  const { id, y, q, if: gate } = row
  if (y !== S.year || q !== S.quarter || S.flags[`st_${id}`] || !isTimely(row)) return false
  return (!gate || !!guard(`story ${id}`, gate)) && !(OF_THE_NORTH.includes(row) && isBehind(row))
}
function askDatedStory(): boolean {
  const row = STORY_EVENTS.find(isDue)
  if (!row) return false
  S.flags[`st_${row.id}`] = true
  mark(row.flags)
  runStory(row)
  return true
}
function runStory({ id, title, from }: StoryEvent): void {
  memorial({ tag: from, title, scene: illuOf(id), fill: call('storyOf', id) })
}

function storyOf(id: string): Filled | undefined {
  const row = rowOf(id)
  if (!row) return undefined
  const text = typeof row.text === 'string' ? row.text : row.text()
  return {
    body: told(text),
    choices: row.choices.map(
      (choice, i): Choice => ({ t: told(choice.t), hint: told(shownHint(choice)), effect: choice.effect, act: call('pickStory', id, i) }),
    ),
  }
}
/** as it reads in this reign */
export const told = (words: string): string => _rebSub(asTheyStand(words))

/** What speaks for it, after the odds or the condition. */
function shownHint({ hint = '', risk, cond }: StoryChoice): string {
  const odds = risk ? `成算 ${Math.round(100 * rateOf(risk.rate))}%` : cond ? `须军心 ${cond.gte}` : ''
  return [odds, hint].filter(Boolean).join('。')
}
const LEVELS: Readonly<Record<string, number>> = { easy: 0.08, hard: -0.08 }
const rateOf = (rate: number): number => rate + (LEVELS[S.diff] ?? 0)

/** The window has applied the choice's own effect already. */
function pickStory(id: string, i: number): void {
  const row = rowOf(id)
  const choice = row?.choices[i]
  if (!row || !choice) return
  moveHearts(choice.loy)
  const outcome = outcomeOf(choice)
  const decision = `${row.title}：${told(choice.t)}`
  S.log.push(decision)
  ops._sjLog(decision)
  const account = told(outcome?.text ?? '') // before it costs anybody his life
  if (outcome?.gameover) return ops.showGameOver(account, outcome.eid)
  const changed = applyEffect(outcome?.effect, true)
  mark(choice.flags)
  mark(outcome?.flags)
  const before = riverArmyMen()
  choice.fn?.()
  outcome?.fn?.()
  moveHearts(outcome?.loy)
  if (!outcome) return
  const men = fmtN(riverArmyMen() - before)
  const cost = [fxText(changed), men && `江淮新军${signed(men)}万`, ...heartsOf(outcome.loy)].filter(Boolean).join(' · ')
  const body = account + (cost && `\n<span class="note">${cost}</span>`)
  memorial({ tag: row.from, title: `${row.title} · 后续`, scene: illuOf(id), body })
}

function outcomeOf({ result, risk, cond, condFn, condPass, condFail }: StoryChoice): Outcome | undefined {
  if (risk) return random() < rateOf(risk.rate) ? risk.win : risk.lose
  if (cond) return S[cond.key] >= cond.gte ? cond.pass : cond.fail
  if (condFn) return condFn() ? condPass : condFail
  return result
}
const mark = (marks: Marks = {}): void => void Object.assign(S.flags, marks)

/** Who is in prison or serves elsewhere was not there. */
const movedBy = (loyalties: Loyalties) => S.officials.filter(({ id }) => loyalties[id] && plays(id))
function moveHearts(loyalties: Loyalties = {}): void {
  for (const official of movedBy(loyalties)) moveLoyalty(official, loyalties[official.id]!)
}
const heartsOf = (loyalties: Loyalties = {}): string[] =>
  movedBy(loyalties).map(({ id, name }) => `${name}忠${loyalties[id]! > 0 ? '+' : ''}${loyalties[id]}`)

const kept = { storyOf, pickStory }
later(kept)
type Kept = typeof kept
const operations = { askDatedStory, runStory, storyOf, pickStory, STORY_EVENTS }
offer(operations)
type Operations = typeof operations
declare module '../../../../core/ops' {
  interface Ops extends Operations, Kept {}
}
declare module '../../../../core/state' {
  interface Flags {
    /** dated moments that have come */
    [moment: `st_${string}`]: boolean
    /** the Later Jin calls itself 清 */
    qing: boolean
    /** what became of 毛文龙: decided, and left where he was */
    maoFate: 1
    maoKept: 1
    /** the crown's estates were surveyed */
    huangzhuang: boolean
  }
}
