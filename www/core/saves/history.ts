import { _q4Now } from '../calendar'
import { S } from '../state'
import { store } from '../store'
import { MIRRORED_HISTORY, mirror } from './mirror'
import { type Copy, copyOf, isLater, timeOf } from './reading'

// Snapshots of a reign, one every three quarters, for the day when every other copy is lost. The store and the
// mirror each keep the last two, and beside them the last reign that had to leave its place.
interface HistoryEntry {
  /** year and quarter, as in 1630-2 */
  q: string
  qn: number
  fam: 'cz' | 'nm'
  run?: string
  d: string
  /** it has no other place: the snapshots of the reign that is played now do not push it out */
  only?: 1
}
const KEY = 'mzcz_hist_ls'
const KEPT = 2
const APART = 3

const inStore = { read: () => store.get(KEY), write: (text: string) => store.put(KEY, text) }
const inMirror = {
  read: () => mirror.get(MIRRORED_HISTORY),
  write(text: string) {
    mirror.put(MIRRORED_HISTORY, text)
    return mirror.get(MIRRORED_HISTORY) === text
  },
}
const TRACKS = [inMirror, inStore]
type Track = (typeof TRACKS)[number]

function entries(track: Track): HistoryEntry[] {
  try {
    const list: unknown = JSON.parse(track.read() ?? '[]')
    return Array.isArray(list) ? list.filter((entry) => typeof entry?.d === 'string') : []
  } catch {
    return []
  }
}

/** Takes a snapshot of the reign in memory when it has none yet, or when its last one is old enough. A finished one would only
 * push out a way back. */
export function _histPush(stored: string): void {
  if (S.dead) return
  const now = _q4Now()
  for (const track of TRACKS) {
    const last = entries(track)
      .filter((entry) => entry.run === S.runId && !entry.only)
      .pop()
    if (!last || now < last.qn || now - last.qn >= APART) add(track, S, stored)
  }
}
/** Keeps a reign that has no other place, if need be instead of the snapshots. False when there is no room even so. */
export function keepSnapshot({ about, stored }: Copy): boolean {
  const keep = (): boolean => TRACKS.map((track) => add(track, about, stored, 1)).some(Boolean)
  if (keep()) return true
  dropSnapshots()
  return keep()
}
function add(track: Track, { year, quarter, runId, nmMode }: Copy['about'], stored: string, only?: 1): boolean {
  const entry: HistoryEntry = { q: `${year}-${quarter}`, qn: year * 4 + quarter, fam: nmMode ? 'nm' : 'cz', run: runId, d: stored, only }
  const others = entries(track).filter(({ run, q, only }) => run !== entry.run || q !== entry.q || only !== entry.only)
  const all = [...others, entry]
  return track.write(JSON.stringify([...all.filter(({ only }) => !only).slice(-KEPT), ...all.filter(({ only }) => only).slice(-1)]))
}

/** Every snapshot that can be read, the newest last. */
export function _histAll(): Snapshot[] {
  const found = new Map<string, Snapshot>()
  for (const { q, fam, d } of TRACKS.flatMap(entries)) {
    const copy = copyOf(d)
    if (!copy) continue
    const id = `${q} ${timeOf(copy)} ${copy.about.runId}` // two courses of a reign may stand in the same quarter
    found.set(id, { id, q, fam, copy })
  }
  return [...found.values()].sort((a, b) => Number(isLater(a.copy, b.copy)) - Number(isLater(b.copy, a.copy)))
}
interface Snapshot {
  id: string
  q: string
  fam: 'cz' | 'nm'
  copy: Copy
}

/** Makes room; the last snapshot of a track stays. */
export function _dropOldestHist(): void {
  for (const track of TRACKS) {
    const list = entries(track)
    if (list.length > 1) track.write(JSON.stringify(list.slice(1)))
  }
}
/** Only the reign that has no other place stays. */
export function dropSnapshots(): void {
  for (const track of TRACKS) {
    const list = entries(track)
    if (list.some(({ only }) => !only)) track.write(JSON.stringify(list.filter(({ only }) => only)))
  }
}
export function dropHistory(): void {
  store.drop(KEY)
  mirror.drop(MIRRORED_HISTORY)
}
