import './fatigue.css'
import { _q4Now } from '../../core/calendar'
import { barred, html, type Markup, on } from '../../core/markup'
import { type Deed, type Price, shownPrice, whyNotDone } from '../../core/shell/deed'
import { gain, loss } from '../../core/state'
import { deedFor, deeds } from '../dossier/deed'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _posIdle } from '../register/out-of-office'
import { fatigueBand } from '../register/revealed'

// Three ways to relieve a tired man. Rest and physician tell at the quarter's end, a deputy at once.

const whyNotCared = ({ fatigue, _restQ, _medicalQ }: OfficialRecord): string => {
  if ([_restQ, _medicalQ].includes(_q4Now())) return '本季已安排休沐或遣医，勿重复开销。'
  return fatigue ? '' : '其人精力尚健，不必休养。'
}
const rest = (official: OfficialRecord): Deed | false =>
  !_posIdle(official.pos) && {
    name: '休沐一季',
    price: { energy: 2 },
    hint: '劳顿−28，本职仍存',
    whyNot: whyNotCared(official),
    act() {
      official._restQ = _q4Now()
      return { said: `${nameOf(official)}奉旨休沐一季，本职仍存；劳顿于季结统一结算，不额外加忠。` }
    },
  }
/** The sick have physicians of their own. */
const physician = (official: OfficialRecord): Deed | false =>
  !official._ill && {
    name: '遣医',
    price: { treasury: 3, energy: 1 },
    hint: '劳顿−36',
    whyNot: whyNotCared(official),
    act() {
      official._medicalQ = _q4Now()
      return { said: `太医为${nameOf(official)}调理劳顿，嘱其三更前熄灯；其效于季结统一结算。` }
    },
  }
const deputy = (official: OfficialRecord): Deed | false =>
  !_posIdle(official.pos) && {
    name: '副手分劳',
    price: { energy: 2 },
    hint: '劳顿−18、历练+1',
    whyNot: official._deputyQ === _q4Now() ? '本季已遣副手分劳。' : !official.fatigue && '其人精力尚健，不必分劳。',
    act() {
      official._deputyQ = _q4Now()
      official.fatigue ??= 0
      official.exp ??= 0
      loss(official, 'fatigue', 18)
      gain(official, 'exp', 1)
      return { said: `遣佐贰为 ${nameOf(official)} 分理庶务：劳顿−18、历练+1；不占候任铨选。` }
    },
  }
export const relieving = deeds({ v314Rest: rest, v314Medical: physician, v314Deputy: deputy })

/** One line above all that is said of him. */
export function fatigueBlock(official: OfficialRecord): Markup {
  const { fatigue = 0 } = official
  return html`<div class="note fatigue">劳逸 <b class="${fatigue >= 75 && 'down'}">${fatigueBand(fatigue)}</b>（${Math.round(fatigue)}）${(Object.keys(relieving) as (keyof typeof relieving)[]).map((name) => small(name, official))}</div>`
}
function small(name: keyof typeof relieving, official: OfficialRecord): Markup | false {
  const deed = deedFor(name, official)
  if (!deed) return false
  const why = whyNotDone(deed)
  return html`<button class="link" ${on(name, official.id)} ${why ? barred(why) : html`title="${shownPrice(deed.price!)} · ${deed.hint}"`}>${deed.name}<small>${inBrief(deed.price!)}</small></button>`
}
const inBrief = ({ treasury, energy }: Price): string => `${treasury ? `银−${treasury} ` : ''}精−${energy}`
