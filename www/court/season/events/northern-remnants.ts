import { change } from '../../../core/effects'
import { marked } from '../../../core/marks'
import { chance } from '../../../core/random'
import { provHeld } from '../../../core/reign/lands'
import type { Report } from '../../../core/report'
import { gain, S } from '../../../core/state'
import { jinBroken } from '../../../military/raids/later-jin'

// The later Jin has lost its homeland. What is left of it lives on the steppe, and comes for the harvest.

const RAIDED: readonly (readonly [province: string, border: string])[] = [
  ['辽东', '辽东'],
  ['山西', '宣大'],
]

export function mobeiRaidCheck(report: Report): void {
  const { qing } = S.forces
  if (!jinBroken() || marked('mobeiJing', 'nmLiaoDing') || S.quarter !== 3 || !qing || qing.men < 0.5 || !chance(0.5)) return
  const raided = RAIDED.filter(([name]) => provHeld(name))
  if (!raided.length) return // a court in exile has no wall to guard
  for (const [name] of RAIDED) {
    const province = S.provinces[name]
    if (province) gain(province, 'unrest', S.authority >= 70 ? 3 : 6, 95)
  }
  change({ army: -2 })
  const where = raided.map(([, border]) => border).join('、')
  report.line(`漠北残部秋掠：游骑犯${where}外屯，焚掠堡寨而去——彼一日不灭，九边一日不得解甲【军务·三征残部】。`, 'warning')
}
