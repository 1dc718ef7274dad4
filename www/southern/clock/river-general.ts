import { change } from '../../core/effects'
import { fmtN } from '../../core/reign/figures'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { gain, S } from '../../core/state'
import { lose, unitOf } from '../../military/register/doors'
import { headline, legitimacy } from './telling'
import { goesOver, isAtLarge } from './turncoats'

// The regent's river is held by a man who forgets no slight.

const GENERAL = 'fga'

export function watchRiverGeneral(report: Report): void {
  const { nm_fang: grudge = 0, nm_fangWarning, nm_fangBetrayed } = S.flags
  if (S.nmRegime === 'luwang') answerForHim(report)
  if (S.nmRegime !== 'luwang' || nm_fangBetrayed || grudge > -50 || !isAtLarge(GENERAL)) return
  if (!nm_fangWarning) {
    S.flags.nm_fangWarning = 1
    report.line('江上密报：镇东侯方国安与清使暗通，部中已密备降旗——其军扼守潭头，此门一开，江防洞穿！速善抚之，或先制之。', 'warning', [GENERAL])
  }
  if (grudge > -80) return
  S.flags.nm_fangBetrayed = 1
  const gone = goesOver(GENERAL, unitOf('fangjun'))
  legitimacy(-10)
  change({ army: -8 })
  const { 浙江: zhejiang } = S.provinces
  if (zhejiang) zhejiang.watcher = true
  S.log.push('方国安降清，江防溃')
  const text = `方国安剃了头，怕冷，又戴上明军的毡帽，引北骑涉水过江。水只到马腹，他知道在哪里。江防洞穿，浙江沦为拉锯。${gone ? `所部 ${gone} 万随降，` : ''}军心-8、正统−10。`
  headline(report, '剧变 · 江上兵溃', text, ['浙江'], 'warning')
}

/** Whoever locks him up hears from his men. */
function answerForHim(report: Report): void {
  const army = unitOf('fangjun')
  if (!army || S.flags.nm_fangMourned || !S.officials.some(({ id, jailed, dead }) => id === GENERAL && jailed && !dead)) return
  S.flags.nm_fangMourned = 1
  const gone = fmtN(lose(army, army.men / 2))
  change({ army: -4 })
  const { 浙江: zhejiang } = S.provinces
  if (zhejiang) gain(zhejiang, 'unrest', 10, 95)
  const text = `方国安下狱的信到了江上，他的兵没有喊冤，夜里拆了灶，一队一队往南走，经过的村子又少了一回门板。散去 ${gone} 万。军心-4、浙江动乱+10。`
  headline(report, '江上 · 方营夜散', text, ['浙江', GENERAL], 'warning')
}

flagsHold({ nm_fang: number })
declare module '../../core/state' {
  interface Flags {
    /** what he thinks of the court, −100 to 100 */
    nm_fang: number
    nm_fangWarning: 1
    nm_fangBetrayed: 1
    /** half of his army has left because he is in prison */
    nm_fangMourned: 1
  }
}
