import { chance } from '../../../../core/random'
import type { Report } from '../../../../core/report'
import { gain, S } from '../../../../core/state'
import { partyOf } from '../../../../officials/offices/parties'
import { freeOfficial } from '../../../../officials/register/out-of-office'

/** A favourite's family leans on her, and its party on the family. */
export function pushKin(report: Report): void {
  for (const { name, dead, kinId, favor = 0 } of S.haremLadies) {
    const kinsman = !dead && favor >= 70 && freeOfficial(kinId)
    if (!kinsman || !chance(0.3)) continue
    gain(S, 'partyHeat', 1)
    if (!chance(0.25)) continue
    const text = `${name}宠眷方隆，其外家 ${kinsman.name} 借势营私——${partyOf(kinsman)}气焰益张，朝野侧目（党争+1）。`
    report.line(text, undefined, [kinsman.id])
  }
}
