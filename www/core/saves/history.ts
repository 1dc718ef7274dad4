import { _q4Now } from '../calendar'
import { S } from '../state'
import { store } from '../store'
import { MIRRORED_HISTORY, mirror } from './mirror'
import { type Copy, copyOf, timeOf } from './reading'

// Snapshots of a reign, one every three quarters, for the day when every other copy is lost. The store and the
// mirror each keep the last two.
interface HistoryEntry {
  /** year and quarter, as in 1630-2 */
  q: string
  qn: number
  fam: 'cz' | 'nm'
  run?: string
  d: string
}
const KEY = 'mzcz_hist_ls'
const KEPT = 2
const APART = 3

const inStore = { read: () => store.get(KEY), write: (text: string) => void store.put(KEY, text) }
const inMirror = { read: () => mirror.get(MIRRORED_HISTORY), write: (text: string) => mirror.put(MIRRORED_HISTORY, text) }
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

/** Takes a snapshot of the reign in memory when it has none yet, or when its last one is old enough. */
export function _histPush(stored: string): void {
  const now = _q4Now()
  for (const track of TRACKS) {
    const last = entries(track)
      .filter((entry) => entry.run === S.runId)
      .pop()
    if (!last || now < last.qn || now - last.qn >= APART) add(track, S, stored)
  }
}
/** Keeps a reign that has no other place. */
export function keepSnapshot({ about, stored }: Copy): void {
  for (const track of TRACKS) add(track, about, stored)
}
function add(track: Track, { year, quarter, runId, nmMode }: Copy['about'], stored: string): void {
  const entry: HistoryEntry = { q: `${year}-${quarter}`, qn: year * 4 + quarter, fam: nmMode ? 'nm' : 'cz', run: runId, d: stored }
  const others = entries(track).filter(({ run, q }) => run !== entry.run || q !== entry.q)
  track.write(JSON.stringify([...others, entry].slice(-KEPT)))
}

/** Every snapshot that can be read, the newest last. */
export function _histAll(): { q: string; fam: 'cz' | 'nm'; d: string; run: string }[] {
  const found = new Map<string, { time: number; q: string; fam: 'cz' | 'nm'; d: string; run: string }>()
  for (const { q, fam, d } of TRACKS.flatMap(entries)) {
    const copy = copyOf(d)
    if (!copy) continue
    const run = copy.about.runId ?? ''
    found.set(`${fam} ${run} ${q}`, { time: timeOf(copy), q, fam, d: copy.text, run })
  }
  return [...found.values()].sort((a, b) => a.time - b.time)
}

/** Makes room; the last snapshot of a track stays. */
export function _dropOldestHist(): void {
  for (const track of TRACKS) {
    const list = entries(track)
    if (list.length > 1) track.write(JSON.stringify(list.slice(1)))
  }
}
export function dropHistory(): void {
  store.drop(KEY)
  mirror.drop(MIRRORED_HISTORY)
}
