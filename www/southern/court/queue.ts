import { stampNow } from '../../core/calendar'
import { marked } from '../../core/marks'
import { ops } from '../../core/ops'
import { chance, int, shuffle } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { own, S } from '../../core/state'
import { isFresh } from '../../core/wordings'
import { type Draft, insert, newDraft } from '../../court/memorials/draft'
import { drawRows, rest, takeFrom, whileHeRests } from '../../court/memorials/draw'
import { _memRefsDead, eligibility, gateOpen } from '../../court/memorials/eligible'
import { amongThem } from '../../court/memorials/inserts'
import { FAMILIES } from '../../court/memorials/library/families'
import { makeLibrary } from '../../court/memorials/library/making'
import { NM_SKIP } from '../../court/memorials/pool'
import type { CourtMemorial, MemorialRow } from '../../court/memorials/row'
import { bodyOf } from '../../court/memorials/topics'
import { isBehind } from '../../realm/map/spoken-of'
import { asksOfLostLand, OWN_MEMORIALS } from '../memorials'
import { CAPITAL } from '../owners'
import { NM_URGENTS } from './dispatches'
import { NM_FIRST_COURT } from './first-court'

// What a southern court hears in a quarter.

/** its own business, and the standing matters of state without those of the northern frontier */
export const NM_MEMORIALS: readonly MemorialRow[] = [...OWN_MEMORIALS, ...makeLibrary(FAMILIES.filter(({ id }) => !NM_SKIP.test(id)))]
const ofItsOwn = new Set(OWN_MEMORIALS)

export function nmCourtStart(): readonly CourtMemorial[] {
  const { queue } = S.firstCourt ? firstCourt() : laterCourt()
  const question = nextQuestion()
  return question ? [question, ...queue] : queue
}

function firstCourt(): Draft {
  const draft = newDraft([...(own<readonly MemorialRow[]>(NM_FIRST_COURT, S.nmRegime ?? '') ?? [])])
  const further = takeFrom([...NM_MEMORIALS], may(eligibility().strict))
  if (further) {
    draft.queue.push(further)
    rest(further)
  }
  S.usedMem.push(...draft.queue.map(({ title }) => title))
  return draft
}

const SIZE = 5
/** with fewer to choose from, what has not rested yet comes again */
const LEAST = 3
function laterCourt(): Draft {
  const draft = newDraft()
  const places = whileHeRests(SIZE)
  const { strict, timely } = eligibility()
  if (drawRows(draft, places, may(strict), NM_MEMORIALS) < LEAST) drawRows(draft, places, may(timely), NM_MEMORIALS)
  amongThem(draft, 0.35, () => ops.buildLiangyi?.())
  const dispatch = chance(0.55) && shuffle(NM_URGENTS.filter(comesNow)).find((row) => isFresh(bodyOf(row))) // in words not heard lately
  if (dispatch) {
    insert(draft, dispatch, int(1, 2))
    S.memCool[dispatch.title] = stampNow()
  }
  return draft
}

/** Lost land and the rival's are silent. */
const may =
  (eligible: (row: MemorialRow) => boolean) =>
  (row: MemorialRow): boolean => {
    if (!eligible(row)) return false
    const words = `${row.title}|${row.from}|${bodyOf(row)}`
    return !isOfSeaLord(words) && (ofItsOwn.has(row) ? !asksOfLostLand(row) : !LEFT_BEHIND.test(words) && !isBehind(words))
  }
/** what a court in flight has no more */
const LEFT_BEHIND = /五城|织造局|北士|北方塾师|边上|漕.{0,2}四百万|观象台|西市/
const A_YEAR = 10
const NANJING = '南直隶'
const isOfSeaLord = (words: string): boolean => !!S.flags.nm_zhengGone && /郑芝龙|平敌侯/.test(words)

/** Who was put off asks again after a year. */
export const comesNow = (row: MemorialRow): boolean =>
  stampNow() - (S.memCool[row.title] ?? 0) >= A_YEAR &&
  gateOpen(row) &&
  !_memRefsDead()(row) &&
  !(row.once && marked(`done_${row.once}`)) &&
  !isOfSeaLord(`${row.title}|${row.from}|${bodyOf(row)}`)

/** How the reign should end is asked before everything else, one question a court. The land may have been lost since the settlement
 * that raised it: then it waits for the next one. */
const QUESTIONS = [
  ['nm_huanduOffer', () => ops.nmHuanduMem?.(), [NANJING]],
  ['nm_piananOffer', () => ops.nmPiananMem?.(), []],
  ['nm_zzOffer', () => ops.nmZzMem?.(), [NANJING, CAPITAL]],
] as const
function nextQuestion(): CourtMemorial | undefined {
  const [offer, ask] = QUESTIONS.find(([flag, , lands]) => S.flags[flag] && lands.every(provHeld)) ?? []
  if (!offer) return undefined
  delete S.flags[offer]
  return ask!()
}
