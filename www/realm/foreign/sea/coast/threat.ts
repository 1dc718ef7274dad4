import { provinceNamed } from '../../../../core/reign/lands'
import { hasTech } from '../../../../core/reign/reforms'
import { holds } from '../../../../core/saves/check'
import { record } from '../../../../core/saves/shapes'
import { gain, loss, S } from '../../../../core/state'
import { opening } from '../../../buildings/trade/routes'

// Pirates: an open sea makes merchants of them, a closed one makes pirates of merchants.

export const COAST = ['福建', '浙江', '广东', '山东', '南直隶', '琼州'] as const

const unrest = (): number => COAST.reduce((sum, name) => sum + (provinceNamed(name) ? (provinceNamed(name)!.unrest ?? 30) : 0), 0) / COAST.length

/** Those who stand by their ships, wherever those lie at anchor. */
export const navy = (): number => S.forces.ming.reduce((sum, { kind, men }) => sum + (kind === 'shui' ? men : 0), 0)

export const isHard = (): boolean => S.diff === 'hard'

export interface SeaMind {
  /** how much pirates dare, 0 to 100 */
  wokou: number
}
const AT_FIRST = 15
export const pirates = (): number => S.seaMind?.wokou ?? AT_FIRST
const mind = (): SeaMind => {
  S.seaMind = { wokou: pirates() }
  return S.seaMind
}
export const calmPirates = (by: number): void => loss(mind(), 'wokou', by)

export function drift(): void {
  const coast = unrest()
  const ships = navy()
  let by = opening() === 1 ? 3 : -2
  if (S.foreign < 35) by += 2
  if (S.foreign >= 55) by--
  if (coast >= 60) by += 2
  if (coast < 35) by--
  if (ships >= 2.5) by -= 2
  if (ships < 0.8) by++
  if (hasTech('shuishi')) by--
  if (by < 0) calmPirates(-by)
  else gain(mind(), 'wokou', by)
}

holds({ seaMind: record<SeaMind>({ wokou: AT_FIRST }) })
declare module '../../../../core/state' {
  interface GameState {
    /** made at the first quarter's end */
    seaMind?: SeaMind
  }
}
