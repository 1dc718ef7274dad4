import { chance } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { own, S } from '../../../core/state'
import { NM_RIVAL } from '../../beginning/rivals'
import { nmOwnerOf } from '../../owners'

// The other Ming court: what it is called, what it holds, what it thinks of ours, and its army.

export const rivalName = (): string => own(NM_RIVAL, S.nmRival ?? '')?.name ?? '敌体'
export const rivalStands = (): boolean => !!S.nmRival && !S.flags.nm_rivalDead
export const rivalLands = (): string[] => Object.keys(S.provinces).filter((name) => nmOwnerOf(name) === 'rival')

export const relation = (): number => S.nmRivalRel ?? 0
export function moveRelation(by: number): void {
  S.nmRivalRel = Math.max(-100, Math.min(100, relation() + by))
}

type Mind = NonNullable<typeof S.nmRivalMind>
const MOST = 14
export function rivalMind(): Mind {
  S.nmRivalMind ??= { persona: chance(0.5) ? '隐忍' : '躁进', troops: 0 }
  const mind = S.nmRivalMind
  mind.troops ||= Math.min(MOST, 1.5 * rivalLands().length)
  return mind
}
export function moveRivalTroops(by: number): void {
  const mind = rivalMind()
  const least = by < 0 ? Math.min(1, mind.troops) : 0
  mind.troops = fmtN(Math.max(least, Math.min(MOST, mind.troops + by)))
}
