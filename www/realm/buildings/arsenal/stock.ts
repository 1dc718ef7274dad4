import { stampNow } from '../../../core/calendar'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { defaults, S } from '../../../core/state'

// What an older save without arsenal or fleet has in them.
defaults(() => ({
  arms: { jia: 24, huo: 6, ma: 5 },
  ships: { sha: 24, fu: 14, pj: 0, jb: 0 },
  armsQ: 55,
  baigong: 50,
}))
declare module '../../../core/state' {
  interface GameState {
    /** how good the weapons are, and how the crafts flourish, 0 to 100 */
    armsQ: number
    baigong: number
  }
}

/** How strong the fleet is, counted in Fujian ships. */
export function _shipPower(): number {
  const { sha, fu, pj, jb } = S.ships
  return fmtN(0.5 * sha + fu + 2 * pj + 3 * jb)
}

/** A video fires the forge, once a quarter: at other times nobody is sent there for arms. */
export const forgeWaits = (): boolean => !!ops._adChanLive?.() && S.flags.adForgeQ !== stampNow()
