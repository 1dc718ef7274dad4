import { marked } from '../../core/marks'
import { ops } from '../../core/ops'
import { provHeld } from '../../core/reign/lands'
import { jinFled } from '../../core/reign/later-jin'
import { inSouth, southernScenario } from '../../core/reign/south'
import { gain, loss, S } from '../../core/state'
import { campaigns } from '../../officials/register/seat-names'
import { strengthen, weaken } from '../register/enemy'

// The enemy beyond the wall, as the quarter's steps see and change him.

export const CAPITAL = '京师(北直隶)'
/** the years in which he comes with everything he has, and how much likelier a raid is then */
export const GREAT_RAIDS: Readonly<Record<number, number>> = { 1634: 1.9, 1636: 2.1, 1638: 2.1, 1642: 1.9 }

/** He has men, wherever they are by now. */
export const jinHasArmy = (): boolean => S.forces.qing?.men > 0
/** He sits there, and the wall lies behind him. */
export const holdsPeking = (): boolean => inSouth() && !provHeld(CAPITAL) && !jinFled()
export const jinStands = (): boolean => !S.flags.liaoRetaken && !S.flags.jianzhouFallen && jinHasArmy()
/** His land is ours, or he has come over. */
export const jinBroken = (): boolean => !!S.flags.jianzhouFallen || !!S.dominions.后金
export const isJinWar = (target: string | undefined): boolean => target === 'liao' || target === 'jianzhou'
/** an army of ours is out against him */
export const marchOnJin = (): boolean => campaigns().some((campaign) => isJinWar(campaign?.tid))
/** The peace of the secret letters costs silver every quarter, as long as he is there to take it. */
export const buysPeace = (): boolean => marked('qingPeace') && !jinFled()

/** as many as he has at the height of a southern reign */
const MOST = 27
/** How near he is to his height. In the southern scenario his rate stands still, so his army tells. */
export const menace = (): number => (southernScenario() ? (S.forces.qing?.men ?? 0) / MOST : S.enemyRate)
/** How much he dares. A rise never lowers it: on the hard difficulties he begins above the usual most. */
export const embolden = (by: number): void => gain(S, 'enemyRate', by, 1.6)
export const daunt = (by: number): void => loss(S, 'enemyRate', by, 0.05)

/** A destroyed army stays destroyed. */
export function weakenJin(men: number): void {
  const { qing } = S.forces
  if (qing?.men) weaken(qing, men, 1)
}
export function strengthenJin(men: number): void {
  const { qing } = S.forces
  if (qing?.men) strengthen(qing, men, ops._qingCap())
}
/** what he carries off */
export function supplyJin(by: number): void {
  if (S.forces.qing) gain(S.forces.qing, 'supply', by, 95)
}
