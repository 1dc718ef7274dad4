import { type DivinationRecord, loadMeta, type MetaRecord } from './record'

// Two devices of one player: whatever either has gained stays. Points alone are no union, since they are spent too.
const GAINED = ['endings', 'bag', 'claimed', 'mifu'] as const

/** Adds to the own record what the cloud's has gained; true when it changed by that. */
export function _metaMerge(cloud: MetaRecord): boolean {
  const own = loadMeta()
  const changes = [
    takePoints(own, cloud),
    takeLevels(own.tree, cloud.tree),
    takeLevels(own.heard, cloud.heard),
    ...GAINED.map((what) => takeMissing(own[what], cloud[what])),
    takeDivination(own, cloud),
  ]
  return changes.includes(true)
}

function takePoints(own: MetaRecord, cloud: MetaRecord): boolean {
  if (cloud.points <= own.points) return false
  const kept = hasSpent(own, cloud)
  if (!kept) own.points = cloud.points
  own._cloudPts = own.points
  return !kept
}
/** Points of the cloud that were spent here since must not come back. A record that never met the cloud, such as one
 * begun anew after the host cleared its store, has spent none of them. */
function hasSpent(own: MetaRecord, cloud: MetaRecord): boolean {
  if (own._cloudPts === undefined) return false
  return own.points < own._cloudPts || holdsMore(own.tree, cloud.tree) || GAINED.some((what) => holdsMore(own[what], cloud[what]))
}
const holdsMore = (own: Record<string, unknown>, cloud: Record<string, unknown>): boolean =>
  Object.entries(own).some(([key, value]) => (typeof value === 'number' ? value > Number(cloud[key] ?? 0) : !(key in cloud)))

function takeLevels(own: Record<string, number>, cloud: Record<string, number>): boolean {
  const higher = Object.entries(cloud).filter(([branch, level]) => level > (own[branch] ?? 0))
  Object.assign(own, Object.fromEntries(higher))
  return higher.length > 0
}
function takeMissing(own: Record<string, unknown>, cloud: Record<string, unknown>): boolean {
  const missing = Object.entries(cloud).filter(([key, value]) => value && !own[key])
  Object.assign(own, Object.fromEntries(missing))
  return missing.length > 0
}
function takeDivination(own: MetaRecord, cloud: MetaRecord): boolean {
  const before = JSON.stringify(own.wenwang)
  own.wenwang = _metaMergeWenwang(own.wenwang, cloud.wenwang)
  return JSON.stringify(own.wenwang) !== before
}

/** A day's draw that either side has taken is taken: nobody draws twice by changing the device. */
export function _metaMergeWenwang(own: DivinationRecord | null, other: DivinationRecord | null): DivinationRecord | null {
  if (!own || !other) return own ?? (other && { ...other })
  const signed = laterOf(own, other, 'lastDay')
  const drawn = laterOf(own, other, 'day')
  return {
    ...own,
    lastDay: signed[0]!.lastDay,
    streak: Math.max(...signed.map((side) => side.streak)),
    seen: { ...other.seen, ...own.seen },
    day: drawn[0]!.day,
    free: Math.max(...drawn.map((side) => side.free)),
    ad: Math.max(...drawn.map((side) => side.ad)),
    sgPend: Math.max(own.sgPend, other.sgPend),
  }
}
/** the side with the later day, or both when it is the same; days compare as text */
function laterOf(own: DivinationRecord, other: DivinationRecord, day: 'day' | 'lastDay'): DivinationRecord[] {
  if (own[day] === other[day]) return [own, other]
  return [own[day] > other[day] ? own : other]
}
