import { change } from '../../../core/effects'
import { fmtN } from '../../../core/reign/figures'
import { tip } from '../../../core/shell/notice'
import { loss, S } from '../../../core/state'
import { _forceBookMen, _forceCap, type Drawn, hundredths } from '../../register/strength'
import { type Expedition, reinforce } from '../expedition'

// The sturdiest prisoners fill the gaps of the units that fight. A fifth of the army that set out is the most it bears.

const LEAST = 0.2
const MOST_A_UNIT = 1
const shareBorne = ({ men0 }: Expedition): number => fmtN(men0 * 0.2)

export const hasCaptives = ({ foeCap = 0 }: Expedition): boolean => foeCap >= LEAST

function willing(army: Expedition): number {
  const { foeCap = 0, _drafted = 0 } = army
  return hundredths(Math.min(foeCap, fmtN(Math.max(0, shareBorne(army) - _drafted))))
}
/** Which unit would get how many. */
function gapsFilled(army: Expedition): Drawn {
  const filled: Drawn = {}
  let left = willing(army)
  for (const unit of S.forces.ming) {
    const lacking = army.drawn[unit.id]! > 0 ? hundredths(_forceCap(unit) - _forceBookMen(unit)) : 0
    if (left < LEAST || lacking < LEAST) continue
    filled[unit.id] = hundredths(Math.min(lacking, left, MOST_A_UNIT))
    left = hundredths(left - filled[unit.id]!)
  }
  return filled
}

export function whyNoDraft(army: Expedition): string {
  if (willing(army) < LEAST) return '生擒之众不足择补——或收编已逾二成之限，再纳则军心生变。'
  return Object.keys(gapsFilled(army)).length ? '' : '随征诸军皆足额——无缺可补。'
}

/** Returns how many have joined. */
export function warDraftFill(army: Expedition): number {
  if (!hasCaptives(army)) return 0
  const why = whyNoDraft(army)
  if (why) {
    tip(why)
    return 0
  }
  const joined = reinforce(army, gapsFilled(army))
  army.foeCap = hundredths(army.foeCap! - joined)
  army._drafted = hundredths((army._drafted ?? 0) + joined)
  const tooMany = army._drafted > shareBorne(army) - 0.05
  if (tooMany) {
    change({ army: -2 })
    for (const unit of S.forces.ming) if (army.drawn[unit.id]! > 0) loss(unit, 'morale', 3, 8)
  }
  S.log.push(`收降补缺：择精壮 ${joined} 万补随征诸军缺额${tooMany ? '——降卒渐众，军中窃议' : ''}`)
  const warning = '<span class="down">收编已及二成之限：降卒渐众，军心窃议（军心-2、诸营士气-3）——过此则祸生肘腋。</span>'
  tip(`择降卒精壮 <b>${joined} 万</b>补诸军缺额——即补即用。${tooMany ? warning : ''}`, 4200)
  return joined
}
