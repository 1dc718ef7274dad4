import { _q4, _q4Now, type QuarterStamp, stampNow } from '../../core/calendar'
import { marked } from '../../core/marks'
import { chance } from '../../core/random'
import { fledSouth, southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'
import { atCourt } from '../../officials/offices/at-court'
import { PERSONAE_ALL, personaAlive } from '../../officials/personae/ledger'
import { isTimely } from '../../officials/personae/timely'
import { _posIdle } from '../../officials/register/out-of-office'
import { isBehind } from '../../realm/map/spoken-of'
import type { CourtMemorial, MemorialRow } from './row'
import { ongoingTopic, solvedTopic } from './settled'
import { bodyOf, familyOf, lastWordOf } from './topics'

// Which rows of the pool a court may draw now.

/** A gate that fails is a closed gate. */
export function gateOpen(row: MemorialRow): boolean {
  try {
    return isTimely(row) && (row.if?.(S) ?? true) && !isOfLostLand(row)
  } catch {
    return false
  }
}

/** In the north a province that is lost writes no more; others may still speak of it. */
function isOfLostLand(row: MemorialRow): boolean {
  const heading = `${row.title}|${row.from}`
  return !southernScenario() && isBehind(fledSouth() ? `${heading}|${bodyOf(row)}` : heading)
}

/** Whether it speaks of somebody who is dead or in prison, or is signed by one who has gone home. A name of two characters may stand by chance in a text, so it counts in
 * titles only. */
export function _memRefsDead(): (memorial: CourtMemorial) => boolean {
  const figures = PERSONAE_ALL.filter((one) => !personaAlive(one))
  const names = [...S.officials.filter((o) => o.name && (o.dead || o.jailed)), ...figures].map(({ name }) => name)
  const idle = S.officials.filter((o) => o.name && _posIdle(o.pos)).map((o) => o.name)
  return (memorial) => {
    const words = `${memorial.title}|${memorial.from}|${bodyOf(memorial)}`
    return idle.some((name) => memorial.from.includes(name)) || names.some((name) => (name.length > 2 ? words : memorial.title).includes(name))
  }
}

/** Who signs for a ministry by his own name is there. */
function signedByAbsent(): (row: MemorialRow) => boolean {
  const absent = S.officials.filter((o) => o.name && !atCourt(o)).map(({ name }) => name)
  return ({ from }) => absent.some((name) => from.includes(name))
}

const settledForGood = (row: MemorialRow): boolean => marked(`done_${row.id}`)

function coolOk(row: MemorialRow): boolean {
  const { id, title, wording = '' } = row
  const rested = (name: string, rest: number): boolean => stampNow() - (S.memCool[name] ?? 0) >= rest
  return (
    rested(title, rest(id)) &&
    isInTurn(row) &&
    _q4Now() - _q4(S.memCool[familyOf(row) ?? '']) >= THREE_QUARTERS &&
    rested(wording, SIX_YEARS) &&
    rested(lastWordOf(row) ?? '', TWO_YEARS)
  )
}
/** Nobody asks again for what nobody has asked yet, nor for the fourth time after the first. */
const ASKS_AGAIN = /^[再续三又重](?=[请论陈筹劾]|风闻)|第.疏$/
const COUNTED = '二三四五六七八九'
export function isInTurn(row: MemorialRow): boolean {
  const { title } = row
  if (!ASKS_AGAIN.test(title)) return true
  if (!(familyOf(row)! in S.memCool)) return false
  const between = COUNTED.indexOf(/第(.)疏$/.exec(title)?.[1] ?? title[0]!) // the first and this one
  const matter = title.replace(/^三|第.疏$|疏$/g, '')
  return between < 1 || Object.keys(S.memCool).filter((heard) => heard.includes(matter)).length > between
}
/** He would give the answer that he has just given. */
const THREE_QUARTERS = 3
/** The same words under another title would be noticed for longer. */
const SIX_YEARS = 60
const TWO_YEARS = 20
function rest(id = ''): number {
  const pressing = ['canal', 'drought', 'canal2', 'drought2'].includes(id) && !marked('canalDone', 'droughtDone')
  return pressing ? 12 : TWO_YEARS
}

// ---- arrears of pay

const ABOUT_PAY = /饷|鼓噪/
function payTest(): (row: MemorialRow) => boolean {
  const units = S.forces.ming
  const supply = units.length ? units.reduce((sum, unit) => sum + (unit.supply ?? 50), 0) / units.length : 50
  const met = (): boolean => S.flags.forcePayQ === stampNow() || (S.army >= 58 && S.treasury >= 100) || (S.treasury >= 150 && supply >= 50)
  const strong = S.treasury >= 200 && supply >= 55
  return (row) => !ABOUT_PAY.test(row.title + row.id) || !met() || (!strong && !chance(0.78))
}

// ---- rows with a mind of their own

const RARE: Readonly<Record<string, () => boolean>> = {
  canal: () => marked('canalDone') && chance(0.85),
  drought: () => marked('droughtDone') && (S.shaanxi < 1 || chance(0.9)),
  drought2: () => marked('droughtDone') && S.shaanxi < 0.5 && chance(0.7),
  marshal: () => marked('sun', 'yuan'),
}

/** The tests for one court; `strict` asks everything, `timely` only what must hold even when next to nothing is left. */
export function eligibility(): Readonly<Record<'strict' | 'timely', (row: MemorialRow) => boolean>> {
  const settled = solvedTopic()
  const dead = _memRefsDead()
  const paid = payTest()
  const absent = signedByAbsent()
  const open = (row: MemorialRow): boolean =>
    row.choices.length > 0 && !settledForGood(row) && gateOpen(row) && !settled(row) && !ongoingTopic(row) && !dead(row) && !absent(row)
  const over = (id = ''): boolean => (id === 'marshal' && RARE.marshal!()) || (id === 'drought' && marked('droughtDone') && S.shaanxi < 1)
  return {
    strict: (row) => open(row) && coolOk(row) && !RARE[row.id ?? '']?.() && paid(row),
    timely: (row) => open(row) && !over(row.id),
  }
}

declare module '../../core/state' {
  interface Flags {
    /** the quarter in which the whole army was paid */
    forcePayQ: QuarterStamp
  }
}
