import { own, S } from '../../core/state'
import { targetOf } from './targets'

// How far a war has come.

/** stages won; the next battle is the one of this index */
export const stageOf = (target: string): number => own(S.wars ?? {}, target)?.stage ?? 0
/** where the next battle is */
export const stageName = (target: string): string => targetOf(target)?.stages[stageOf(target)] ?? '决胜'

export function setStage(target: string, stage: number): void {
  S.wars = { ...S.wars, [target]: { stage } }
}
/** Every battle of it is won. */
export function _warFinished(target: string): boolean {
  const length = targetOf(target)?.stages.length
  return length !== undefined && stageOf(target) >= length
}
