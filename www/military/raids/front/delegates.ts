import type { QuarterStamp } from '../../../core/calendar'
import { ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import type { Expedition } from '../../war/expedition'

// What a commander who decides by himself is worth shows between the battles.

export function noteDelegate(report: Report): void {
  const army = S.expedition
  if (!army?.dushi || rests(army) || S.flags._wzDsAt === report.quarter) return
  const { genAbility: ability, genName: name } = army
  if (ability >= 80 && chance(0.18)) {
    S.flags._wzDsAt = report.quarter
    gain(army, 'p', 0.04, 0.95)
    S.log.push(`${name}得战机`)
    report.line(`督师 ${name} 军报：侦得敌垒虚实，已潜移精兵据其要害——来季胜算暗增。良将在外，朕何忧焉。`)
  } else if (ability < 55 && chance(0.15)) {
    S.flags._wzDsAt = report.quarter
    loss(army, 'p', 0.05, 0.05)
    ops.warLoseDrift(army, 0.2)
    for (const unit of S.forces.ming) loss(unit, 'morale', 2, 8)
    S.log.push(`${name}冒进小挫`)
    report.line(`督师 ${name} 轻敌冒进，前锋遇伏小挫——折兵 0.2 万，诸营士气稍沮。才非将帅之选，宜赴【军务】册召回，另简良将。`, 'warning')
  }
}
/** It has not fought in this quarter. */
const rests = ({ camp, round }: Expedition): boolean => !!camp && !round?.battle

declare module '../../../core/state' {
  interface Flags {
    /** when a delegated commander last showed what he is worth */
    _wzDsAt: QuarterStamp
  }
}
