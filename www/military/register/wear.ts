import { S } from '../../core/state'
import { addArms } from './moving'
import type { Drawn } from './strength'

/** A battle or a campaign wears the arsenal, by everyone who fought. */
export function _warArmsWear(drawn: Drawn): void {
  const fought = Object.values(drawn).reduce((sum, men) => sum + men, 0)
  const worn = -fought * (S.diff === 'iron' ? 0.03 : 0.02)
  if (fought > 0) addArms(S.arms, { jia: worn, huo: worn, ma: worn })
}
