import { ops } from '../../../core/ops'
import type { Report } from '../../../core/report'
import { ghostQuarter } from '../../register/quality'
import { drillRecruits, feedArmies, sufferDesertion, tellRecords, tellSupply } from './armies'
import { growHenanBand, growShaanxiBand } from './bands'
import { fightWars, recover, smuggle } from './later-jin'
import { complain, followNobles } from './mood'
import { governProvinces } from './officials'
import { calmProvinces, clearLostProvinces, driftUnrest, keepOrder } from './provinces'
import { flow, growBandits, occupy, takeProvinces } from './spreading'

// What a quarter does to everybody under arms. The order is a rule of the game.
const QUARTER: readonly ((report: Report) => void)[] = [
  ghostQuarter,
  (report) => ops.reserveTick(report),
  clearLostProvinces,

  // the Ming armies
  feedArmies,
  drillRecruits,
  tellRecords,
  sufferDesertion,
  tellSupply,
  followNobles,
  complain,

  // provinces, their officials and their rebels
  governProvinces,
  growShaanxiBand,
  growHenanBand,
  flow,
  driftUnrest,
  calmProvinces,
  keepOrder,
  growBandits,
  occupy,
  takeProvinces,

  // beyond the wall
  fightWars,
  recover,
  smuggle,
]

export function updateForces(report: Report): void {
  for (const step of QUARTER) step(report)
}
