import { _q4, _q4Now } from '../../core/calendar'
import { chance, pick } from '../../core/random'
import { inSouth, southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { dominionOf } from '../../realm/foreign/names'
import { jinInField } from '../raids/front/weak-towns'
import { daunt } from '../raids/later-jin'
import { isFighting } from '../register/field'
import { addArms } from '../register/moving'
import { outcomeOf, warAfterChoiceCfg } from '../war/conquest/outcomes'
import { isGone } from '../war/office/state'
import { WAR_TARGETS } from '../war/targets'
import { calledNow } from '../war/targets/enemies'
import type { RebelMind } from './record'
import { _mock } from './taunts'

// The tribes lean towards whoever wins. Lands that were beaten and never taken do not forget it.

export function swayTribes(mind: RebelMind, report: Report): void {
  if (!jinInField() || dominionOf('察哈尔部') || southernScenario()) return
  if (S.forces.qing.men >= 14) loss(S, 'mgLean', 3, -100)
  if ((S.stats.warWin ?? 0) > 0 && chance(0.4)) gain(S, 'mgLean', 4)
  if (S.qingMind?.stance === '和') gain(S, 'mgLean', 1)
  const isHeard = _q4Now() - _q4(mind._mgCd) >= 4
  if (S.mgLean <= -50) {
    gain(S, 'enemyRate', 0.05, 0.95)
    if (isHeard && chance(0.25)) turnAway(mind, report)
  } else if (S.mgLean >= 50) {
    daunt(0.04)
    if (isHeard && chance(0.15)) bringHorses(mind, report)
  }
}
function turnAway(mind: RebelMind, report: Report): void {
  if (inSouth()) return // nobody comes to a wall that is lost
  mind._mgCd = report.quarter
  const isAsking = chance(0.5)
  const word = _mock(isAsking ? 'mgAsk' : 'mgToJin')
  if (word && isAsking) report.line(`塞北来使，词色甚倨：「${word}」——市赏若迟，恐引敌入寇。`, 'news')
  else if (word) report.line(word, 'warning')
}
const MOST_HORSES = 40
function bringHorses(mind: RebelMind, report: Report): void {
  if (inSouth()) return
  mind._mgCd = report.quarter
  const word = _mock('mgToMing')
  if (!word) return
  report.line(word, 'news')
  addArms(S.arms, { jia: 0, huo: 0, ma: Math.max(0, Math.min(0.2, MOST_HORSES - S.arms.ma)) })
}

const GRUDGES = [
  '天兵所赐，不敢一日忘。城门上的箭簇至今未拔，留与子孙认得。',
  '城垣既毁，未敢重修。请假十年，容小邦生聚，再陪上国会猎于郊。',
  '前岁王师远来，道路不熟。今已除草架桥，候驾再临。',
  '王师去后，小邦添了一个节日。是日家家磨刀，磨好了，仍挂回墙上。',
]
/** whom we fight in Korea: no state, and it writes no letters of state */
const GARRISON = 'korea'
export function hearGrudges(report: Report): void {
  if (S.quarter !== 4 || southernScenario()) return
  const sore = WAR_TARGETS.filter(({ id }) => {
    const land = (warAfterChoiceCfg({ id }) ?? outcomeOf(id))?.land
    return id !== GARRISON && (S.wars?.[id]?.stage ?? 0) >= 1 && !isFighting(id) && !!land && isGone(id, land)
  })
  if (sore.length && chance(0.3))
    report.line(`${calledNow(pick(sore))}国书至，阳为恭顺、辞多骨鲠：「${afresh('伐而未服', GRUDGES)}」——伐而未服，其怨未解。`, 'news')
}
