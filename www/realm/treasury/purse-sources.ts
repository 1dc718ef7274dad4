import { fmtN } from '../../core/reign/figures'
import { inSouth } from '../../core/reign/south'
import { holds } from '../../core/saves/check'
import { mark, number, record } from '../../core/saves/shapes'
import { defaults, S } from '../../core/state'

// What fills the privy purse by itself, as far as the emperor has ordered it.

/** the imperial estates: 0 none, 1 managed, 2 grown at others' cost; older saves wrote true for the last */
export function estates(): 0 | 1 | 2 {
  const { huangzhuang } = S.policies
  if (huangzhuang === true || huangzhuang === 2) return 2
  return huangzhuang === 1 ? 1 : 0
}
/** Those around Peking are lost with it. */
export const estatesName = (): string => (inSouth() ? '行在官田' : '皇庄')
/** silver that the treasury owes the palace every quarter */
export const hasGoldenFlowers = (): boolean => !!S.policies.jinhua
export const hasShops = (): boolean => !!S.policies.huangdian
/** what lies in the three imperial businesses */
export const invested = (): number => fmtN(Object.values(S.huangdianBiz ?? {}).reduce((sum, { amt = 0 }) => sum + amt, 0))

interface Sources {
  huangzhuang?: number | boolean
  jinhua?: boolean
  huangdian?: boolean
}
defaults(() => ({ policies: {} }))
holds({ policies: record<Sources>({}, { huangzhuang: (value) => number(value) ?? mark(value), jinhua: mark, huangdian: mark }) })
declare module '../../core/state' {
  interface GameState {
    policies: Sources
  }
}
