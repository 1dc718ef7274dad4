import { southernScenario } from '../../../../../core/reign/south'
import type { Report } from '../../../../../core/report'
import { S } from '../../../../../core/state'
import { scorch, sicken } from './calamities'
import { quarrel, wearyField } from './court'
import { chargeLevies } from './levies'
import { growRebelState } from './rebel-state'

/** What the late reign's troubles cost in a quarter, whether or not anybody is asked about them. */
export function crisisTick(report: Report): void {
  if (southernScenario() || S.dead) return
  chargeLevies(report)
  scorch(report)
  sicken(report)
  growRebelState(report)
  quarrel(report)
  wearyField()
}
