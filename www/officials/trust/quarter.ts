import { chance, pick } from '../../core/random'
import { isHeld } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { mark } from '../../core/saves/shapes'
import { gain, loss, S } from '../../core/state'
import { nameOf } from '../register/names'
import { freeOfficial } from '../register/out-of-office'
import { jcDonate } from './crises/donation'
import { jcKaochengYear } from './crises/grading'
import { jcTuiyan } from './crises/nomination'
import { jcResign } from './crises/resignation'
import { jcQingtuo } from './favours'
import { jcImpeach } from './impeachments'
import { deputyTick, provOffTick } from './provincial-offices'
import { jcExpose, jcRefresh } from './reports'
import { courtShift, drift } from './trust'
import { jcQuanbu } from './vacancies'

// What emperor and ministers do to each other in a quarter, in this order: reports are written before they are exposed.

export function jcTick(report: Report): void {
  deputyTick(report)
  if (southernScenario()) return
  regency(report)
  drift()
  enforceLaw(report)
  jcRefresh()
  provOffTick(report)
  jcQuanbu()
  jcExpose(report)
  jcTuiyan()
  jcDonate()
  if (S.quarter === 4) jcKaochengYear()
  jcResign()
  if (!jcImpeach()) jcQingtuo()
}

const OF_AGE = 15
/** While a child reigns, power gathers where the drafts are written. */
function regency(report: Report): void {
  if (!S.flags._regency) return
  const chief = freeOfficial(S.neigeId)
  if (chief) {
    chief.merit ??= 0
    gain(chief, 'merit', 0.5)
    const name = nameOf(chief)
    if (S.authority < 60 && chance(0.5))
      report.line(`主上春秋方富——${name} 票拟渐专，百官趋其门（首辅权势暗长；皇威不回，其势不止）。`, 'notice', [chief.id])
    if (chief.merit >= 85 && S.authority < 55) {
      loss(S, 'authority', 1)
      report.line(`权臣擅政之渐：${name} 势倾中外，诏令多出其手——陛下若不亲政立威，大权将潜移矣！`, 'warning mood', [chief.id])
    }
  }
  if ((S.age ?? 0) < OF_AGE) return
  S.flags._regency = 0
  report.line('<b>陛下既长，临朝亲政——孺子之幕撤矣。</b>', 'notice')
}

/** The law of accountability: ministries press, provinces groan. */
function enforceLaw(report: Report): void {
  if (!S.flags.kaocheng) return
  courtShift(-1)
  const pressed = Object.values(S.provinces).filter(isHeld)
  if (pressed.length) for (let i = 0; i < 2; i++) gain(pick(pressed), 'unrest', 2, 95)
  report.line('考成法行：部臣催科急公，太仓稍裕——然郡县皆有追比之苦（君臣相疑渐长，两省动乱暗增）。')
}

flagsHold({ _regency: mark })
declare module '../../core/state' {
  interface Flags {
    /** the emperor is a child */
    _regency: 0 | 1
  }
}
