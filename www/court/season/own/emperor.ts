import { _inFirst3Q } from '../../../core/desk/early-fold'
import { ops } from '../../../core/ops'
import { hasTech } from '../../../core/reign/reforms'
import type { Report } from '../../../core/report'
import { tlv } from '../../../core/saves/record'
import { gain, S } from '../../../core/state'

export function warnOfWeariness(report: Report): void {
  if (S.energy < 30 || S.energy >= 40) return
  const rest = ops._adChanLive?.() && !_inFirst3Q() ? '再操劳下去，常朝/奏折页便有【养心殿小憩】可广告回精' : '【起居▾·歇息】有汤药，也可静养'
  report.line(`司礼监提醒：陛下精力渐乏（${Math.round(S.energy)}）——${rest}，不必硬撑。`, 'notice')
}

/** What a quarter gives back to him. His age is that of the quarter that ends. */
export function recoverEnergy(): void {
  const { age, diff, flags } = S
  const drew = (talent: string): boolean => S.talents.some(({ id }) => id === talent)
  const terms: [holds: unknown, energy: number][] = [
    [drew('tianzong'), 10],
    [drew('qinzheng'), 6],
    [age < 30, 8],
    [age > 55, -10],
    [tlv('long') >= 1, 3],
    [tlv('long') >= 4, 2],
    [hasTech('taiyi'), 1],
    [hasTech('weixin'), 5],
    [diff === 'easy', 2],
    [diff === 'hard', -4],
    [diff === 'iron', -6],
    [flags.weakBody, -4],
    [(flags.slowCure ?? 0) > 0, -6],
  ]
  const recovered = terms.reduce((sum, [holds, energy]) => (holds ? sum + energy : sum), 26)
  gain(S, 'energy', recovered)
  if (flags.slowCure) flags.slowCure = Math.max(0, flags.slowCure - 1)
}

declare module '../../../core/state' {
  interface Flags {
    weakBody: boolean | 1
    /** quarters of a slow cure that are still to come */
    slowCure: number
  }
}
