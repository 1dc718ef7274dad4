import { chance } from '../../../../core/random'
import { isHeld } from '../../../../core/reign/lands'
import type { Report } from '../../../../core/report'
import { gain, S } from '../../../../core/state'
import { TUSI_PROVS } from '../../../treasury/yield'

/** Where there is unrest already, native chieftains stir it. */
export function stirChiefs(report: Report): void {
  for (const name of TUSI_PROVS) {
    const province = S.provinces[name]
    if (!isHeld(province) || province.tusiGone || province.unrest <= 55) continue
    gain(province, 'unrest', 1, 95)
    if (chance(0.2)) report.line(`${name}土司窥伺，乘隙煽乱——西南羁縻之地，须重臣镇抚，或议【改土归流】永绝之。`, undefined, [name])
  }
}
