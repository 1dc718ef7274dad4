import { guard, log } from '../../core/guard'
import { ops } from '../../core/ops'
import { provHeld } from '../../core/reign/lands'
import { jinName } from '../../core/reign/later-jin'
import type { Report } from '../../core/report'
import { holds } from '../../core/saves/check'
import { mark, number, oneOf, record, register } from '../../core/saves/shapes'
import { somethingOpen } from '../../core/shell/windows'
import { defaults, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { owesReport, waitForNext } from '../../military/war/quarter/phase'
import { BATTLE, eventsNow, noteEvent } from './event-list'
import { tellNewQuarter } from './new-quarter'
import { reportShape, type SeasonReport } from './report/record'
import { giveUp, type Matter } from './steps'
import { STORY } from './story-list'

// What comes between the report and the new quarter: the battle that a raid has left, the armies in the field, else one
// event of the realm, then the story. It stands in the state, so that a restart goes on where it was.

const PHASES = ['battle', 'war', 'event', 'story', 'rest'] as const
interface Flow {
  phase: (typeof PHASES)[number]
  /** until it has been read */
  report?: SeasonReport
  /** the quarter has had its event */
  had?: 1
  /** how often the army that reports has failed to */
  wars?: number
  /** the second army reports in the first one's place */
  turned?: 1
  /** how often each matter of the story has failed */
  failed?: Record<string, number>
}
defaults(() => ({ flow: { phase: 'rest' } }))
holds({
  flow: record<Flow>(
    { phase: 'rest' },
    { phase: oneOf(...PHASES), report: reportShape, had: mark, wars: number, turned: mark, failed: register(number) },
  ),
})
declare module '../../core/state' {
  interface GameState {
    flow: Flow
  }
}

/** The settlement has begun: whatever comes up waits for its end. */
export function beginFlow(): void {
  S.flow = { phase: 'battle' }
}

const BETWEEN = [
  '两下各掠各的，官军无城可守，亦无阵可列',
  '两家隔着城墙对骂了半日，骂完各自去抢粮',
  '守城的是贼，攻城的是敌，官军在三十里外，不知该助哪一家',
  '北骑绕城一匝，没有想到城头骂他们的也不是官军',
]
/** Where rebels have taken the land in the same settlement, nobody is left to give battle for it. */
export function callOffBattle({ lines }: Report): void {
  const { huizhan } = S.flags
  if (!huizhan || provHeld(huizhan.prov)) return
  delete S.flags.huizhan
  const told = lines.find(({ tells }) => tells === 'siege' || tells === 'battle')
  if (told) Object.assign(told, { text: `${jinName()}兵入${huizhan.prov}，其地已先为流寇所据。${afresh('寇据敌至', BETWEEN)}。`, tells: undefined })
}
/** He stands in the land: whatever else the settlement has raised waits behind the battle. */
export function meetRaid(): void {
  const others = S.waiting
  S.waiting = []
  battle()
  S.waiting.push(...others)
}

const TRIES = 3
const MOST_STEPS = 60 // no fault may keep the player waiting for ever

/** Asked whenever nothing is open: opens at most one window. */
export function advance(): void {
  for (let step = 0; step < MOST_STEPS && !S.dead && S.flow.phase !== 'rest' && !waitsForPlayer(); step++) NEXT[S.flow.phase]()
}
const waitsForPlayer = (): boolean => somethingOpen() || S.asked.length > 0 || S.waiting.length > 0

const NEXT = { battle, war, event, story }

function battle(): void {
  S.flow.phase = 'war'
  if (isDue(BATTLE)) S.flow.had = 1
}

function event(): void {
  S.flow.phase = 'story'
  const came = eventsNow().find((matter) => isDue(matter) || waitsForPlayer())
  if (came) noteEvent(came)
}
const isDue = ({ name, due }: Matter): boolean => guard(name, due) ?? false

// ---- the armies

/** One after the other, a step at a time; an army may ask for orders before it reports. One that gets nowhere waits a quarter. */
function war(): void {
  const { flow } = S
  if (!ops.warReport || !(owesReport(S.expedition) || owesReport(S.expedition2))) {
    if (flow.turned && S.expedition2) turn()
    flow.phase = flow.had ? 'story' : 'event'
    return
  }
  flow.had = 1
  if (!owesReport(S.expedition)) {
    turn()
    flow.turned = 1
  }
  const army = S.expedition!
  const before = army.round?.phase
  guard('warReport', ops.warReport)
  if (waitsForPlayer() || S.expedition !== army || army.round?.phase !== before) return
  flow.wars = (flow.wars ?? 0) + 1
  if (flow.wars < 2 * TRIES) return
  delete flow.wars
  waitForNext(army)
}

function turn(): void {
  ;[S.expedition, S.expedition2] = [S.expedition2, S.expedition]
}

// ---- the story

function story(): void {
  const due = STORY.find((matter) => timesFailed(matter) < TRIES && comesUp(matter))
  if (due) return
  S.flow.phase = 'rest'
  ops.save?.()
  tellNewQuarter()
}
const timesFailed = ({ name }: Matter): number => S.flow.failed?.[name] ?? 0

/** True when the list must be gone through again: something is open, or should have been. */
function comesUp(matter: Matter): boolean {
  let due = true
  try {
    due = matter.due()
  } catch (error) {
    log(matter.name, error)
  }
  if (waitsForPlayer()) return true
  if (!due) return false
  const failed = timesFailed(matter) + 1
  S.flow.failed = { ...S.flow.failed, [matter.name]: failed }
  if (failed === TRIES) guard(matter.name, () => giveUp(matter))
  return true
}
