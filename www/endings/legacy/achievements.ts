import { guard } from '../../core/guard'
import { type AchievementManager, container } from '../../core/platform'
import { reigning, S } from '../../core/state'
import { readRecord, store } from '../../core/store'

// What the player has achieved, told to the container that hosts the game. A mirror on this device knows what is done, so that
// nothing is told twice, counts go on from reign to reign, and what the container did not take is told again at the next start.

const KEY = 'mzcz_ach'
const THRESHOLDS: Readonly<Record<string, number>> = { ach_vassal3: 3, ach_zhixia3: 3, ach_jinyi: 5 }
const COMPLETE_SET = `ach_start ach_first_win ach_liaodong ach_mie_jin ach_japan ach_mongol ach_vassal3 ach_zhixia3 ach_keju ach_treasury
  ach_jinyi ach_heir ach_1644 ach_ending nm_start nm_m1 nm_m2 nm_m3 nm_dzx nm_beifa1 nm_lianlu nm_10y nm_jiangyin_fall`.split(/\s+/)

type Marks = Record<string, true>
interface Mirror {
  done: Marks
  prog: Record<string, number>
  /** done, but the container has not taken it yet */
  owed: Marks
}
const mirror = read()

function read(): Mirror {
  const stored = readRecord(KEY) ?? {}
  const entries = (name: keyof Mirror): [string, unknown][] => Object.entries(stored[name] ?? {})
  const marks = (name: 'done' | 'owed'): Marks => Object.fromEntries(entries(name).flatMap(([id, mark]) => (mark ? [[id, true]] : [])))
  const prog = Object.fromEntries(entries('prog').map(([id, n]) => [id, Math.floor(Number(n)) || 0]))
  return { done: marks('done'), prog, owed: marks('owed') }
}
const write = (): unknown => store.put(KEY, JSON.stringify(mirror))

// ---- the container

let manager: AchievementManager | null = null
/** sent since the start: a refusal may not say which one it means */
const sent = new Set<string>()

function host(): AchievementManager | null {
  manager ??= guard('achievements', make) ?? null
  return manager
}
function make(): AchievementManager | undefined {
  const made = container()?.createAchievementManager?.({ toastEnable: true })
  made?.registerListener?.({ onAchievementSuccess() {}, onAchievementFailure: refused })
  return made
}
function refused(error: unknown): void {
  const named = (error as { achievementId?: string } | null)?.achievementId
  for (const id of named ? [named] : sent) if (mirror.done[id]) mirror.owed[id] = true
  write()
}

/** False without a container that takes achievements. */
function send(id: string): boolean {
  const to = host()
  if (!to?.unlockAchievement) return false
  guard('achievement', () => {
    to.unlockAchievement!({ achievementId: id })
    sent.add(id)
    delete mirror.owed[id]
    write()
  })
  return true
}

const WAYS = ['updateAchievement', 'setAchievementProgress', 'incrementAchievement', 'updateAchievementProgress'] as const
/** Which of these a container has differs; the first that works is enough. */
function sendProgress(id: string, n: number): void {
  const to = host()
  const progress = { achievementId: id, progress: n, steps: n, numSteps: n }
  WAYS.some((way) => to?.[way] && guard('achievement', () => [to[way]!(progress)]))
}

// ---- what the game reports

function unlock(id: string): void {
  mirror.done[id] = true
  mirror.owed[id] = true
  write()
  if (send(id)) completeSet()
}
function completeSet(): void {
  if (!mirror.done.ach_perfect && COMPLETE_SET.every((id) => mirror.done[id])) unlock('ach_perfect')
}

/** A reign that somebody else has played earns nothing, and leaves no trace: it can still be earned later. */
function track(id: string): void {
  if (!mirror.done[id] && !(reigning() && S.flags._guestSave)) unlock(id)
}
function step(id: string, reached: number): void {
  if (mirror.done[id]) return
  mirror.prog[id] = reached
  write()
  if (reached >= (THRESHOLDS[id] ?? 1)) track(id)
  else sendProgress(id, reached)
}
const add = (id: string): void => step(id, (mirror.prog[id] ?? 0) + 1)

/** What the container did not take before. */
export function sendOwed(): void {
  const owed = Object.keys(mirror.owed)
  for (const id of owed) send(id)
  if (owed.length && host()) completeSet()
}

export const MZCZ_ACH = { track, step, add }
