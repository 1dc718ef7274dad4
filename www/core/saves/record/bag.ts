import { pickAny } from '../../random'
import { adviseInTurn } from '../../shell/in-turn'
import type { GameState } from '../../state'
import { flagsHold } from '../check'
import { number, register } from '../shapes'
import { type Counts, loadMeta, type MetaRecord, saveMeta } from './record'
import { MOST_HELD, TREASURE_SHOP, type TreasureItem } from './treasures'

// Treasures wait in the bag for the next reign. What a reign has opened is kept apart until it is clear that this
// reign is played on; when it is abandoned instead, they return.

const isEmpty = (treasures: Counts): boolean => !Object.values(treasures).some((count) => count >= 1)

/** Opens the bag for a reign that is just being made; a pledged one leaves it alone. */
export function openTreasureBag(state: GameState, pledge: boolean): void {
  const record = loadMeta()
  const returned = takeBack(record)
  if (pledge || isEmpty(record.bag)) {
    if (returned) saveMeta()
    return
  }
  const opened = TREASURE_SHOP.flatMap((treasure) => Array<TreasureItem>(record.bag[treasure.id] ?? 0).fill(treasure))
  for (const { apply, flag } of opened) {
    apply?.(state)
    if (flag) state.flags[flag] = 1
  }
  if (opened.length) {
    state.flags.bagItems = { ...record.bag }
    state.flags._startNote += `<br>秘宝阁旧藏启封：${opened.map((treasure) => treasure.name).join('、')}——历世之积，今世之用。`
  }
  record.lastBag = record.bag
  record.lastRun = state.runId
  record.bag = {}
  saveMeta()
}

/** A stored reign is entered: it either holds the treasures for good, or it is the reason why they were of no use. Beside a southern
 * one, and while he only looks at one that has ended, his own reign waits. */
export function _bagOnLoad(state: GameState): void {
  if (state.nmMode || state.dead) return
  const record = loadMeta()
  if (isEmpty(record.lastBag)) return
  const itsOwn = !!state.flags.bagItems && (!record.lastRun || record.lastRun === state.runId)
  if (itsOwn) record.lastBag = {}
  else if (takeBack(record))
    adviseInTurn('秘宝阁旧藏已回阁中——前局既弃，历世之积留待后用。', 4200) // after what is said of the reign itself
  else return
  saveMeta()
}
/** The reign has ended: what it opened is used up. */
export function useUpTreasures({ runId }: GameState): void {
  const record = loadMeta()
  if (isEmpty(record.lastBag) || record.lastRun !== runId) return
  record.lastBag = {}
  saveMeta()
}
function takeBack(record: MetaRecord): boolean {
  if (!isEmpty(record.bag) || isEmpty(record.lastBag)) return false
  record.bag = record.lastBag
  record.lastBag = {}
  return true
}

/** What a video brings, by weight; nothing once everything that can be drawn is held twice. */
export function _drawAdBag(record: MetaRecord): TreasureItem | undefined {
  const pool = drawable(record)
  return pickAny(pool)
}
export const isLeftToDraw = (record: MetaRecord): boolean => drawable(record).length > 0
const drawable = ({ bag }: MetaRecord): TreasureItem[] =>
  TREASURE_SHOP.flatMap((treasure) => ((bag[treasure.id] ?? 0) < MOST_HELD ? Array<TreasureItem>(treasure.drawn ?? 0).fill(treasure) : []))
export function putIntoBag(treasure: TreasureItem): void {
  const { bag } = loadMeta()
  bag[treasure.id] = (bag[treasure.id] ?? 0) + 1
  saveMeta()
}

flagsHold({ bagItems: register(number) })
declare module '../../state' {
  interface Flags {
    /** the treasures that this reign began with */
    bagItems: Counts
  }
}
