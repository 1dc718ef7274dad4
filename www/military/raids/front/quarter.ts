import { guard } from '../../../core/guard'
import { southernScenario } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { own, S } from '../../../core/state'
import { _fuDisp } from '../../../realm/map/prefecture-list'
import { FU_META } from '../../../realm/map/prefectures'
import { free, raiderIn } from '../prefectures/retaking'
import { noteDelegate } from './delegates'
import { harassRim } from './harassment'
import { jinInField, raidWeakTown } from './weak-towns'

// The war behind the fronts, once a quarter. One part that fails costs only itself.

export function warzoneTick(report: Report): void {
  if (S.dead) return
  guard('raidWeakTown', () => raidWeakTown(report))
  guard('harassRim', () => harassRim(report))
  guard('noteDelegate', () => noteDelegate(report))
  guard('freeAbandoned', () => freeAbandoned(report))
}

/** Whoever has lost his root cannot keep a city far from it. */
function freeAbandoned(report: Report): void {
  if (southernScenario()) return
  const freed = Object.keys(S.fuRaided).filter((prefecture) => raiderIn(prefecture) === S.fuRaided[prefecture] && isAbandoned(prefecture))
  if (!freed.length) return
  freed.forEach(free)
  const names = freed.map(_fuDisp).join('、')
  S.log.push(`${names}不战自复`)
  report.line(`【${names}】之敌失其根本——义民四起，逐其伪署，其地不战而复。舆图之上，复我明色。`, undefined, freed)
}
function isAbandoned(prefecture: string): boolean {
  if (S.fuRaided[prefecture] === 'qing') return !jinInField()
  return (own(S.forces.rebels, FU_META[prefecture]!.parent)?.men ?? 0) < 0.5
}
