import { ops } from '../../ops'
import { adviseInTurn } from '../../shell/in-turn'
import { store } from '../../store'
import { isRecord, register, type Shape, text, whole } from '../shapes'

// What outlives every reign: talent points and what they bought, endings reached, treasures for the next beginning.
// Readers and writers share one record: they change it in place and call `saveMeta`.
export type Counts = Record<string, number>
/** the day's divination */
export interface DivinationRecord {
  /** the day, as in 2026-10-02, to which the two draws belong */
  day: string
  free: number
  ad: number
  streak: number
  lastDay: string
  seen: Counts
  sgPend: number
}
export interface MetaRecord {
  points: number
  /** the points as the cloud last had them from here */
  _cloudPts?: number
  /** the name of the cloud copy that was last taken or sent, and of the one that it took the place of */
  _cloudCopy?: string
  _cloudBefore?: string
  _platGift: 0 | 1
  /** levels bought, by branch */
  tree: Counts
  endings: Record<string, true>
  /** treasures for the next reign, and those that the latest one opened */
  bag: Counts
  lastBag: Counts
  /** the reign that opened those; older records don't know */
  lastRun?: string
  /** points already paid, by reign and chapter; older records only know that a whole reign was paid */
  claimed: Record<string, Counts | 1>
  mifu: Record<string, 1>
  /** an entry of the lore codex that nobody has looked at yet */
  mifuNew?: 1
  /** how often each debate of the regular court was played, and where the texts stand that take turns */
  heard: Counts
  wenwang: DivinationRecord | null
}

const KEY = 'mzcz_meta'
/** the last record that could be written and read back, and a text that could not be read */
const COPY = 'mzcz_meta_copy'
const DAMAGED = 'mzcz_meta_damaged'
const DIVINATION = 'mzcz_wenwang'

let shared: MetaRecord | null = null

export function loadMeta(): MetaRecord {
  shared ??= stored()
  return shared
}
// What another page has earned or spent since is taken over, or the next write from here would undo it.
window.addEventListener('storage', ({ key }) => {
  if (shared && key === KEY) Object.assign(shared, readMeta(store.get(KEY)))
})
function stored(): MetaRecord {
  const found = readMeta(store.get(KEY)) ?? readMeta(store.get(COPY)) ?? soundMeta({})
  found.wenwang ??= ownDivination()
  return found
}
/** The divination keeps a copy of its own; an empty one is none. */
function ownDivination(): DivinationRecord | null {
  const own = soundDivination(parsed(store.get(DIVINATION)))
  return own && (own.lastDay || own.streak || Object.keys(own.seen).length) ? own : null
}

/** that the store refuses the record, until it takes it again */
let told = false
// He makes room, as he was told to, and leaves.
const writeRefused = (): void => void (told && storeMeta())
window.addEventListener('pagehide', writeRefused)
document.addEventListener('visibilitychange', writeRefused)

export function saveMeta(force = false): void {
  storeMeta()
  ops.cloudMetaUpload(force)
}
export function storeMeta(): void {
  const record = loadMeta()
  const before = store.get(KEY)
  if (before && !readMeta(before)) store.put(DAMAGED, before)
  const written = JSON.stringify(record)
  const kept = store.put(KEY, written) && store.get(KEY) === written
  if (kept) store.put(COPY, written)
  else if (!told) adviseInTurn('本机存储已满或被禁——天赋点与图鉴未能写入，关掉页面即失。请先清理本机存储。', 5200, false)
  told = !kept
  if (record.wenwang) store.put(DIVINATION, JSON.stringify(record.wenwang))
}

// ---- texts of unknown origin

function parsed(found: string | null): unknown {
  try {
    return JSON.parse(found ?? 'null')
  } catch {
    return null
  }
}
export function readMeta(found: string | null): MetaRecord | null {
  const value = parsed(found)
  return isRecord(value) ? soundMeta(value) : null
}

const count = whole(0, Number.MAX_SAFE_INTEGER)
const counts = register(count)
const marks = (mark: true | 1): Shape => register((value) => (value ? mark : undefined))
const book: Shape = (value) => counts(value) ?? (value ? 1 : undefined)

const right = <T>(shape: Shape, value: unknown, missing: T): T => (shape(value) as T | undefined) ?? missing

function soundMeta(value: Record<string, unknown>): MetaRecord {
  return {
    points: right(count, value.points, 0),
    _cloudPts: right(count, value._cloudPts, undefined),
    _cloudCopy: right(text, value._cloudCopy, undefined),
    _cloudBefore: right(text, value._cloudBefore, undefined),
    _platGift: value._platGift ? 1 : 0,
    tree: right(counts, value.tree, {}),
    endings: right(marks(true), value.endings, {}),
    bag: right(counts, value.bag, {}),
    lastBag: right(counts, value.lastBag, {}),
    lastRun: right(text, value.lastRun, undefined),
    claimed: right(register(book), value.claimed, {}),
    mifu: right(marks(1), value.mifu, {}),
    mifuNew: value.mifuNew ? 1 : undefined,
    heard: underHisName(right(counts, value.heard, {})),
    wenwang: soundDivination(value.wenwang),
  }
}
/** A minister's debates are known by him, and 徐光启 once went by another name. */
const underHisName = (heard: Counts): Counts => Object.fromEntries(Object.entries(heard).map(([id, times]) => [id.replace('戴惟', '徐光启'), times]))

function soundDivination(value: unknown): DivinationRecord | null {
  if (!isRecord(value)) return null
  return {
    day: right(text, value.day, ''),
    free: right(count, value.free, 0),
    ad: right(count, value.ad, 0),
    streak: right(count, value.streak, 0),
    lastDay: right(text, value.lastDay, ''),
    seen: right(counts, value.seen, {}),
    sgPend: right(count, value.sgPend, 0),
  }
}
