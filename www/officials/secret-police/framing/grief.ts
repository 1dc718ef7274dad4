import { S } from '../../../core/state'

/** What injustice leaves behind at court. Time takes it away again, slowly. */
export function addGrief(by: number): void {
  S.flags.yuanyu = Math.min(100, (S.flags.yuanyu ?? 0) + by)
}
