import { guard } from '../../../../core/guard'
import { southernScenario } from '../../../../core/reign/south'
import type { Report } from '../../../../core/report'
import { own, type Ticks, tick } from '../../steps'
import { bringScholars } from './academies'
import { callForHelp } from './alert'
import { suspectCollusion } from './collusion'
import { encloseLand } from './estates'
import { abuseRescripts } from './inner-court'
import { payForRanks, proposeSale } from './office-sales'
import { weighParties } from './parties'
import { feelPay } from './pay'
import { accusePersonnelBoard } from './personnel'

// What the standing conditions of court and realm bring about each quarter: drifts, and questions that wait until the
// report has been read. A step that fails costs only itself.

const STEPS = [
  tick('_pwTick'), // the ambition of princes
  own('feelPay', feelPay),
  own('weighParties', weighParties),
  own('abuseRescripts', abuseRescripts),
  own('suspectCollusion', suspectCollusion),
  own('callForHelp', callForHelp),
  own('encloseLand', encloseLand),
  own('proposeSale', proposeSale),
  own('payForRanks', payForRanks),
  own('accusePersonnelBoard', accusePersonnelBoard),
  own('bringScholars', bringScholars),
] as const

export function p6Tick(report: Report): void {
  if (southernScenario()) return void guard('feelPay', () => feelPay(report)) // of all this, only their pay is ordered there
  for (const { name, run } of STEPS) guard(name, () => run(report))
}

type Awaited = Ticks<typeof STEPS>
declare module '../../../../core/ops' {
  interface Listed extends Awaited {}
}
