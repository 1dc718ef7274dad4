import { fmtN } from '../../core/reign/figures'
import { S } from '../../core/state'
import { isFree } from '../register/out-of-office'
import { _diK, partyOf } from './parties'
import { holdsPower, isTrusted, officeWeight, trustedPower } from './trusted'

// What the offices in a party's hands are worth: a minister outweighs twenty magistrates. The register is walked once for all
// parties, so a screen or a settlement asks `officePower` once and then as often as it likes.

const WEIGHT: Readonly<Record<string, number>> = { 浙党: 1.2, 齐党: 1.2, 楚党: 1.2, 宣党: 1.1, 昆党: 1.1, 秦党: 1.1, 阉余: 1.1, 中立: 0.6 }

export interface OfficePower {
  score: (party: string) => number
  /** of everything, in hundredths */
  share: (party: string) => number
  /** the throne's own part, in hundredths */
  own: number
  /** the strongest party's share; neutrals are none */
  top: number
}
export function officePower(): OfficePower {
  const weights: Record<string, number> = {}
  for (const official of S.officials) {
    if (!isFree(official)) continue
    const party = partyOf(official)
    weights[party] ??= 0
    if (holdsPower(official) && !isTrusted(official)) weights[party] += officeWeight(official) * (WEIGHT[party] ?? 1)
  }
  const score = (party: string): number => Math.round(weights[party] ?? 0)
  const parties = Object.keys(weights)
  const followers = score('中立') * 0.08 * _diK() + trustedPower()
  const total = parties.reduce((sum, party) => sum + score(party), 0) + followers
  const part = (value: number): number => (total > 0 ? fmtN((value / total) * 100) : 0)
  const share = (party: string): number => part(score(party))
  const top = Math.max(0, ...parties.filter((party) => party !== '中立').map(share))
  return { score, share, own: part(followers), top }
}
export const factionPowerTop = (): number => officePower().top
