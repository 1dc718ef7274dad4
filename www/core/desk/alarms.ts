import { type QuarterStamp, stampNow } from '../calendar'
import { html, type Markup, on } from '../markup'
import { ops } from '../ops'
import { fmtN } from '../reign/figures'
import { flagsHold } from '../saves/check'
import { number, register } from '../saves/shapes'
import { tip } from '../shell/notice'
import { S } from '../state'
import { drawPart } from './frame'

// What will not wait hangs into the map. The player may fold a warning away for the rest of the quarter.
type Fold = 'gy' | 'ga' | 'dw' | 'gb'

interface Alarm {
  words: string
  figure?: number
  title: string
  opens: 'openGrandEvent' | 'openGrandCase' | 'showParty' | 'readTask' | 'toggleSimpleUI'
  /** red: it gets worse by itself */
  grave?: boolean
  fold?: Fold
}

export function drawAlarms(): void {
  drawPart('alarms', html`${alarms().map(alarm)}`)
}
function alarms(): Alarm[] {
  const hanging = [grandEvent(), grandCase(), strife(), decay()].filter((a): a is Alarm => !!a && !_navTagOff(a.fold!))
  return [...hanging, ...task(), ...simple()]
}
const alarm = ({ words, figure, title, opens, grave, fold }: Alarm): Markup =>
  html`<div class="alarm${!grave && ' calm'}"><button title="${title}" ${on(opens)}><span>${words}${figure !== undefined && html`<i class="n">${figure}</i>`}</span></button>${fold && html`<button class="x" title="本季收起此签" aria-label="收起${words}" ${on('_navTagFold', fold)}>×</button>`}</div>`

function grandEvent(): Alarm | undefined {
  if (!S.grandEvent) return
  const what = S.grandEvent.id === 'huanghe' ? '黄河决口未塞' : '大疫流行未息'
  return { words: '大役未平', title: `${what}——连年大役，随时可开匣处置`, opens: 'openGrandEvent', grave: true, fold: 'gy' }
}
function grandCase(): Alarm | undefined {
  if (!S.grandCase) return
  return { words: '大案未决', title: '大案未决——限期三季，拖则两伤', opens: 'openGrandCase', grave: true, fold: 'ga' }
}
function strife(): Alarm | undefined {
  const heat = fmtN(S.partyHeat)
  if (heat < 60) return
  const grave = heat >= 75
  return {
    words: grave ? '党争·炽' : '党争·',
    figure: heat,
    title: `党争烈度 ${heat}/100——${grave ? '政事壅滞，国本日损，太仓暗耗' : '门户渐深，朝议多掣'}`,
    opens: 'showParty',
    grave,
    fold: 'dw',
  }
}
/** A reign ends with it. */
function decay(): Alarm | undefined {
  const left = Math.round(S.guoben)
  if (left >= 40) return
  const title = `国本 ${left}/100——至于零，国亡于党。平息党争，国本渐复`
  return { words: '国本·倾', figure: left, title, opens: 'showParty', grave: true, fold: 'gb' }
}

const taskNow = () => ops.HUANGMING_TASKS?.find((row) => row.id === S.huangming?.id)
function task(): Alarm[] {
  const row = taskNow()
  return row ? [{ words: `皇命·${row.title}`, title: '本季皇命：应之则赏', opens: 'readTask' }] : []
}
export function readTask(): void {
  const row = taskNow()
  if (row) tip(`【皇命】${row.title}——${row.text}（应之则赏：${row.rwTxt}）`, 5200)
}
function simple(): Alarm[] {
  if (!S.flags.simpleUI) return []
  return [{ words: '简略中', title: '简略模式只留要紧的几屉——点此回到全览（疆土/厂卫诸屉皆出）', opens: 'toggleSimpleUI' }]
}

const _navTagOff = (fold: Fold): boolean => S.flags._navFold?.[fold] === stampNow()
export function _navTagFold(fold: Fold): void {
  S.flags._navFold = { ...S.flags._navFold, [fold]: stampNow() }
  ops.save?.()
  ops.showMain?.()
}

declare module '../ops' {
  interface Coming {}
}
flagsHold({ _navFold: register(number) })
declare module '../state' {
  interface GameState {
    grandEvent?: { id: string } | null
    grandCase?: object | null
    /** `had`: it was fulfilled when it was set */
    huangming?: { id: string; at?: QuarterStamp; had?: 1 } | null
  }
  interface Flags {
    /** the quarter in which each warning was folded away */
    _navFold: Partial<Record<Fold, QuarterStamp>>
  }
}
