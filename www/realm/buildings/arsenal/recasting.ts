import type { Deed } from '../../../core/shell/deed'
import { gain, S } from '../../../core/state'

const BEST = 92

/** The furnaces make old weapons new. */
export const recasting = (): Deed => ({
  name: '开炉重铸',
  price: { treasury: 12, energy: 2 },
  hint: '成色+25 —— 军器窳败则炸膛伤己，重铸以新之',
  whyNot: S.armsQ >= BEST && '军器成色已至极——良工锤炼，亦无可再进。',
  act() {
    const before = S.armsQ
    gain(S, 'armsQ', 25, BEST)
    return {
      said: `诏工部开炉重铸——良工锤炼，甲杖火器焕然一新（成色+${Math.round(S.armsQ - before)}）。`,
      log: '开炉重铸军器',
      ms: 3600,
    }
  },
})
