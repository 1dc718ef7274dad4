import { ops } from '../ops'
import { S } from '../state'

// What the reign has reformed: a level in each branch, and the measures picked in each level.

/** The level reached in a branch. */
export const tec = (branch: string): number => S.tech?.tree[branch] ?? 0

export function hasTech(measure: string): boolean {
  const place = ops.TECH_INDEX?.[measure]
  if (!place) return false
  return S.tech?.picks?.[place.branch]?.[place.level]?.includes(place.at) ?? false
}

/** Older saves knew levels only: each counts as its first two measures. */
export function migrateTech(): void {
  if (!S.tech || S.tech.picks || !ops.TECH_TREE) return
  S.tech.picks = {}
  for (const [branch, { levels }] of Object.entries(ops.TECH_TREE)) {
    const picked: Record<number, number[]> = {}
    for (let level = 0; level < Math.min(tec(branch), levels.length); level++) picked[level] = [0, 1]
    if (tec(branch) > 0) S.tech.picks[branch] = picked
  }
}
