import { type QuarterStamp, stampNow } from '../../core/calendar'

/** When men on their way are there. What is ordered in one quarter has a whole one before it: it arrives when the next one ends. */
export function dueAt({ orderedKey, arriveIn = 1 }: { orderedKey?: QuarterStamp; arriveIn?: number }): string {
  return ['本季末', '下季末'][arriveIn - (orderedKey === stampNow() ? 0 : 1)] ?? '再下季末'
}
