import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { guard } from '../../../core/guard'
import { ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import { S } from '../../../core/state'
import { isBehind } from '../../../realm/map/spoken-of'
import { arcCourtItems } from '../arcs'
import { _noDup, anywhere, type Draft, insert, place, replace } from '../draft'
import { _memRefsDead } from '../eligible'
import { MEMORIALS } from '../pool'
import type { BuiltMemorial } from '../row'
import { ongoingTopic, solvedTopic } from '../settled'
import { buildTingyi } from './debates'
import { layGazette } from './gazette'
import { buildDisasterImpeach } from './impeachment'
import { warnOfParty } from './party-warning'
import { soundAlarm } from './province-alarm'
import { buildWarMems } from './war'

// What the state of the realm brings before the court, after the draw. Who comes later may take an earlier one's place.
type Insert = readonly [name: string, courts: 'later' | 'every', step: (draft: Draft) => void]

const INSERTS: readonly Insert[] = [
  ['twoParties', 'later', (draft) => amongThem(draft, 0.35, () => ops.buildLiangyi?.())],
  ['debate', 'later', (draft) => amongThem(draft, 0.3, buildTingyi)],
  ['ministry', 'later', (draft) => amongThem(draft, Object.values(S.minPol ?? {}).length ? 0.35 : 0, () => ops.buildMinistryMem?.())],
  ['gazette', 'later', layGazette],
  ['provinceAlarm', 'later', soundAlarm],
  ['partyWarning', 'every', warnOfParty],
  ['chains', 'later', bringWhatWasPromised],
  ['impeachment', 'later', (draft) => placeThird(draft, buildDisasterImpeach())],
  ['lawReview', 'later', reviewLaws],
  ['warMemorials', 'every', hearTheField],
  ['arcs', 'every', hearArcs],
  ['audience', 'every', hearSpeaker], // he steps out of the ranks before anything is read
]

/** A piece that fails is left out; the court goes on without it. */
export function addInserts(draft: Draft, courts: 'first' | 'later'): void {
  for (const [name, when, step] of INSERTS) if (when === 'every' || courts === 'later') guard(name, () => step(draft))
}

/** Takes the place of one of the others, never of the first. */
export function amongThem(draft: Draft, probability: number, build: () => BuiltMemorial | null | undefined): void {
  if (draft.queue.length < 3 || !chance(probability)) return
  const memorial = build()
  if (_noDup(draft, memorial)) replace(draft, memorial, anywhere(draft))
}
function placeThird(draft: Draft, memorial: BuiltMemorial | null | undefined): boolean {
  if (!_noDup(draft, memorial)) return false
  place(draft, memorial, Math.min(2, draft.queue.length))
  return true
}

/** The silver that went into new coin was to come back after three years. */
const coinPays = (): boolean => S.quarter === 1 && S.year - 3 === S.flags._zhuqianY
/** Answers of the last court that have their sequel now, whatever gate and rest say. */
function bringWhatWasPromised(draft: Draft): void {
  const promised = [...(S.flags.chains ?? []), ...(coinPays() ? ['zhuqian2'] : [])]
  S.flags.chains = []
  const settled = solvedTopic()
  const dead = _memRefsDead()
  for (const id of promised) {
    const row = MEMORIALS.find((memorial) => memorial.id === id)
    if (!row || isBehind(row) || settled(row) || ongoingTopic(row) || dead(row) || !_noDup(draft, row)) continue
    place(draft, row, anywhere(draft))
    draft.firm.add(row)
  }
}

const adoptedLaws = (): boolean => !!S.tech.laws?.length
/** At most once in a calendar year. */
function reviewLaws(draft: Draft): void {
  const reviewed = S.flags._lawRevQ
  if (!adoptedLaws() || !chance(0.3) || (reviewed && stampNow() - reviewed < 4)) return
  if (placeThird(draft, ops.buildLawReviewMem?.())) S.flags._lawRevQ = stampNow()
}

function hearTheField(draft: Draft): void {
  for (const memorial of buildWarMems()) if (draft.queue.length < 8 && _noDup(draft, memorial)) insert(draft, memorial, 1)
}
/** Old stories come whatever else the court has heard. */
function hearArcs(draft: Draft): void {
  for (const memorial of arcCourtItems()) if (!draft.queue.some(({ title }) => title === memorial.title)) insert(draft, memorial, 1)
}
function hearSpeaker(draft: Draft): void {
  const speech = chance(0.35) ? ops.dlgCourtMemoItem?.() : undefined
  if (speech?.choices.length && !draft.queue.some(({ id }) => id === speech.id)) insert(draft, speech, 0)
}

declare module '../../../core/ops' {
  interface Coming {}
}
declare module '../../../core/state' {
  interface Flags {
    /** the quarter of the last law review */
    _lawRevQ: QuarterStamp
  }
}
