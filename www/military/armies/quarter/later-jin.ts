import { change } from '../../../core/effects'
import { marked } from '../../../core/marks'
import { chance, random } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { isQing } from '../../../core/reign/later-jin'
import { inSouth, southernScenario } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { sundry } from '../../../core/sundries'
import { afresh } from '../../../core/wordings'
import { jinStands, supplyJin } from '../../raids/later-jin'
import { lose, unitOf } from '../../register/doors'
import { strengthen, weaken } from '../../register/enemy'
import { toll } from '../../register/toll'

// The Later Jin between two battles: what the story brings them, how they recover, and who sells them iron. In the south, the
// scenario that begins there has an enemy of its own.

const MOST = 30

/** Each once, when its event has been told, `unless` it went well. */
const TURNS: readonly { mark: TurnMark; when: () => boolean; unless?: string; brings: (report: Report) => void }[] = [
  {
    mark: 'q1631',
    when: () => S.year >= 1631,
    brings: () => void strengthen(S.forces.qing, 0.5),
  },
  {
    mark: 'qwq',
    when: () => marked('st_wuqiao'),
    unless: 'kongStayed',
    brings(report) {
      if (S.army >= 60) return
      strengthen(S.forces.qing, 1)
      supplyJin(6)
      report.line('孔有德、耿仲明挟登州炮队浮海降敌——红夷大炮之法，自此非我独有！', 'warning')
    },
  },
  { mark: 'qdl', when: () => marked('st_dalinghe'), unless: 'dalingheFreed', brings: (report) => bleed('大凌河', 0.5, 0.5, 4, report) },
  { mark: 'qsj', when: () => marked('st_songjin'), unless: 'songjinSpared', brings: (report) => bleed('松锦', 2, 2.5, 15, report) },
]
type TurnMark = 'q1631' | 'qwq' | 'qdl' | 'qsj'

function bleed(battle: string, gained: number, lost: number, morale: number, report: Report): void {
  strengthen(S.forces.qing, gained)
  const guanning = unitOf('guanning')
  if (!guanning) return
  const fallen = lose(guanning, lost, 0.5)
  loss(guanning, 'morale', morale, 5)
  if (fallen) report.line(`${battle}之役，${guanning.name}${toll(fallen)}，兵部至此才对齐名册。`, 'warning')
}

export function fightWars(report: Report): void {
  if (southernScenario()) return
  const { qing, rebels } = S.forces
  if (jinStands()) {
    if (isQing() && qing.name !== '清军·八旗') {
      qing.name = '清军·八旗'
      strengthen(qing, 1)
      supplyJin(5)
    }
    for (const { mark, when, unless, brings } of TURNS) {
      if (S.flags[mark] || !when()) continue
      S.flags[mark] = true
      if (!unless || !marked(unless)) brings(report)
    }
  }
  if (S.flags.qkf || !marked('st_kaifeng') || !rebels.陕西) return
  S.flags.qkf = true
  strengthen(rebels.陕西, 2)
  gain(rebels.陕西, 'support', 10, 95)
}

/** Every stage that the war for Liaodong has won takes land from them, and men with it. */
export function recover(): void {
  if (inSouth() || !jinStands()) return
  const { qing } = S.forces
  const most = 18 - 2 * Math.min(5, S.wars?.liao?.stage ?? 0)
  const own = S.diff === 'easy' ? 0.012 + 0.008 * random() : 0.015 + 0.01 * random()
  const allies = (S.flags.chahar || S.dominions.察哈尔部 ? 0.7 : 1) * (S.flags.koreaFreed ? 0.7 : 1)
  const men = fmtN(Math.min(most, qing.men * (1 + (own + (S.troops > 20 ? 0.004 : 0)) * allies)))
  if (men > qing.men) strengthen(qing, men - qing.men)
  else weaken(qing, qing.men - men)
}

const CARAVANS = [
  '张家口外驼队夜行',
  '张家口出关的茶车，辙印比去年深了一寸',
  '口外墩军夜夜听见驼铃，天亮查关，册上一匹也没有',
  '塞外牧人学会了讲价，开口便问铁锅几斤',
  '张家口的骡夫一季换了三双新靴，问他运什么，答运气',
]
export function smuggle(report: Report): void {
  if (southernScenario()) return
  if (marked('jinClosed')) return inSouth() ? undefined : levyCustoms(report)
  if (!jinStands() || S.year < 1629) return
  strengthen(S.forces.qing, S.diff === 'easy' ? 0.15 : 0.2, MOST)
  if (S.intel < 40 && !inSouth()) sundry(report, '张家口短课', { treasury: -2 })
  if (!chance(0.25) || inSouth()) return // the case cannot be opened from Nanjing
  if (report.lines.some(({ text }) => text.includes('晋商通敌未绝'))) return // the yearly report has just said so
  const advice = S.flags.jinBait ? '厂卫的线还放着，可往【厂卫▾·厂卫】页【专案】收网' : '可往【厂卫▾·厂卫】页【专案】查办'
  report.line(`边报：${afresh('驼队', CARAVANS)}——晋商以铁器、火药、粮食潜资建州。${advice}（厂卫≥25可办）。`, 'warning')
}
function levyCustoms(report: Report): void {
  if (S.flags.jinTax) return void sundry(report, '张家口榷课', { treasury: 3 })
  change({ treasury: 3 })
  S.flags.jinTax = true
  report.line(`张家口榷关重整：${marked('jinShang') ? '八家具结，货物出关逐件上税' : '边贸归官'}，此后每季增课三万两。`, 'finance')
}

declare module '../../../core/state' {
  interface Flags {
    /** what the story's events have brought the enemy */
    q1631: boolean
    qwq: boolean
    qdl: boolean
    qsj: boolean
    qkf: boolean
    /** the customs at the frontier have been told */
    jinTax: boolean
  }
}
