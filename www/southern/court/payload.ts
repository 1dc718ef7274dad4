import type { SouthernPayload } from '../../core/shell/decision'
import { gain, loss, S } from '../../core/state'

// What an answer means to a southern court besides its figures.

/** Kept as the flag of their name with `nm_` before it; some are read by the quarter's clock and by later dispatches. */
const MARKERS = [
  ...['huang', 'jiangWar', 'ganzhou', 'huizhou', 'erchan', 'cannon', 'shuanzhai', 'zhongzhen', 'banDu', 'absorb', 'unlockChengong'],
  ...['enemy', 'neiying', 'qishi', 'xianxia', 'jin', 'sunWang', 'shaowu', 'fzJx', 'fzGd', 'zzNorth'],
]

export function nmApplyChoice(payload: SouthernPayload, memorial?: { id?: string; once?: 1 | string }): void {
  const flags = S.flags as Record<string, unknown>
  const { zheng, rival, fang } = payload as { zheng?: { loyalty?: number; ambition?: number }; rival?: number; fang?: number }
  if (zheng) {
    S.nmZheng = { loyalty: 32, ambition: 78, ...S.nmZheng }
    move(S.nmZheng, 'loyalty', zheng.loyalty)
    move(S.nmZheng, 'ambition', zheng.ambition)
  }
  if (rival) {
    S.nmRivalRel ??= 0
    move(S, 'nmRivalRel', rival, -100)
  }
  if (fang) {
    S.flags.nm_fang ??= 0
    move(S.flags, 'nm_fang', fang, -100)
  }
  for (const marker of MARKERS) if (marker in payload) flags[`nm_${marker}`] = payload[marker]
  if (memorial?.once) flags[`done_${memorial.once}`] = 1
  if (memorial?.id) flags[`done_${memorial.id}`] = 1
}
function move<R extends object>(record: R, meter: Parameters<typeof gain<R>>[1], by = 0, least = 0): void {
  if (by > 0) gain(record, meter, by)
  else loss(record, meter, by, least)
}
