import { gain, S } from '../../../core/state'
import type { Deed } from '../../treasury/acts/deed'

const BEST = 92

/** The furnaces make old weapons new. */
export const recasting = (): Deed => ({
  name: '开炉重铸',
  terms: '国库−12万 · 精力−2',
  hint: '成色+25 —— 军器窳败则炸膛伤己，重铸以新之',
  whyNot:
    (S.treasury < 12 && '国库不足十二万——开炉之费无出。') ||
    (S.energy < 2 && '精力不济。') ||
    (S.armsQ >= BEST && '军器成色已至极——良工锤炼，亦无可再进。'),
  act() {
    S.treasury -= 12
    S.energy -= 2
    const before = S.armsQ
    gain(S, 'armsQ', 25, BEST)
    return {
      said: `诏工部开炉重铸——良工锤炼，甲杖火器焕然一新（成色+${Math.round(S.armsQ - before)}）。`,
      log: '开炉重铸军器',
      ms: 3600,
    }
  },
})
