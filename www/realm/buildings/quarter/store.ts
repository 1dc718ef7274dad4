import { S } from '../../../core/state'
import { addArms } from '../../../military/register/moving'

/** Into the arsenal, and how much of it found room: a full store takes nothing more, and gives nothing away. */
export function store(kind: 'jia' | 'huo' | 'ma', made: number, most: number): number {
  const taken = Math.max(0, Math.min(made, most - S.arms[kind]))
  addArms(S.arms, { jia: 0, huo: 0, ma: 0, [kind]: taken })
  return taken
}
