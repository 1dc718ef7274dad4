import { guard } from '../../core/guard'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { digIn, growCamps } from './camps'
import { weighJin } from './later-jin'
import { hearGrudges, swayTribes } from './neighbours'
import { celebratePeace } from './peace'
import { _zeiInit, dropUnknown } from './record'
import { evade, regroup } from './remnants'
import { readLand } from './soil'
import { replaceLostChief } from './succession'
import { mockLevy, pressFromBothSides, proclaim, swellByAbsence, swellByRaid } from './tide'

/** Once a quarter the realm's enemies think: the rebels first, then the Later Jin, the tribes and the lands that were beaten. */
export function zeiTick(report: Report): void {
  if (southernScenario() || S.dead) return
  const mind = _zeiInit()
  const land = readLand()
  dropUnknown(mind)
  replaceLostChief(mind)
  guard('zeiTick', () => {
    swellByRaid(report)
    swellByAbsence(report)
  })
  digIn(mind, report)
  growCamps(mind, report)
  proclaim(mind, report)
  regroup(mind, land.men, report)
  evade(mind, land.men, report)
  pressFromBothSides(report)
  mockLevy(mind, report)
  celebratePeace(mind, land, report)
  guard('qingMind', () => weighJin(mind, report))
  guard('mgMind', () => swayTribes(mind, report))
  guard('foreignMind', () => hearGrudges(report))
}
