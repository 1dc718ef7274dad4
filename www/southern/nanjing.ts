import { stampNow } from '../core/calendar'
import { guard } from '../core/guard'
import { ops } from '../core/ops'
import { provLost } from '../core/reign/lands'
import { fledSouth } from '../core/reign/south'
import { newReport } from '../core/report'
import { tellAfterwards } from '../core/shell/in-turn'
import { S } from '../core/state'
import { scatterOfficialsFrom } from '../military/armies/falling/officials'
import { routForcesFrom } from '../military/armies/falling/rout'
import { clearSeat } from '../military/raids/prefectures/retaking'
import { withCamps } from '../military/register/garrisons'
import { fuSetProv } from '../realm/foreign/changing-hands'
import type { ProvinceRecord } from '../realm/provinces/province'
import { leave } from './land'

// A court that fled to Nanjing may lose it too. It sits on the coast then, until the city is won back.

const NANJING = '南直隶'

/** It has not won the city back since. */
export const beyondNanjing = (): boolean => fledSouth() && provLost(NANJING)

/** Whoever leaves before the enemy comes takes troops and officials along. */
export function loseNanjing(inGoodOrder: boolean): void {
  const province = S.provinces[NANJING]
  if (!fledSouth() || !province || provLost(NANJING)) return
  withCamps(() => fall(province, inGoodOrder))
}
function fall(province: ProvinceRecord, inGoodOrder: boolean): void {
  Object.assign(province, { lostTo: 'qing', lostQ: stampNow() })
  if (inGoodOrder) leave(NANJING) // the court is on its way already, and its troops go with it
  Object.assign(S.flags, { minLu: true })
  ops._wonderLost(NANJING, 'qing')
  guard('fuSetProv', () => fuSetProv(NANJING, 'qing'))
  clearSeat(ops.seatProvince())
  if (inGoodOrder) return
  const report = newReport()
  routForcesFrom(NANJING, report)
  for (const { text } of report.lines) tellAfterwards(text, 4200)
  scatterOfficialsFrom(NANJING, undefined, 'qing')
}

export function changeEra(eraName: string): void {
  Object.assign(S, { eraName, eraY0: S.year })
}
