import { type QuarterStamp, stampNow } from '../calendar'
import { guard } from '../guard'
import { html, type Markup, on } from '../markup'
import { ops } from '../ops'
import { isHeld } from '../reign/lands'
import { BUREAUS, type Bureau } from '../reign/record'
import { reported } from '../reign/reported'
import { southernScenario } from '../reign/south'
import { S } from '../state'
import { ifVideos } from '../videos/offered'
import { drawPart } from './frame'

// Three things a quarter, and the one most urgent matter: memorials on the desk's edge, lit until they are dealt with.

export function drawTodo(): void {
  drawPart('todo', _todoBarHtml())
}
function _todoBarHtml(): Markup {
  if (S.flags._todoFoldQ === stampNow()) return html`<button class="x" title="展开本季三件事" ${on('foldTodo', 0)}>事▾</button>`
  return html`${court()}${folder()}
    <p class="memo done"><i>❸</i><span>事毕点【季末结算】</span></p>
    ${idleMinistries()}${emptyingTreasury()}${mostUrgent()}
    <button class="x" title="收起——本季不再展开" ${on('foldTodo', 1)}>收</button>`
}
export function foldTodo(fold: 0 | 1): void {
  S.flags._todoFoldQ = fold ? stampNow() : 0
  ops.save?.()
  ops.showMain?.()
}

const done = (sign: string, words: string): Markup => html`<p class="memo done"><i>${sign}</i><span>${words}</span></p>`
const waits = (sign: string, words: Markup, opens: 'openCourt' | 'showZouzhe'): Markup =>
  html`<button class="memo" ${on(opens)}><i>${sign}</i><span>${words}</span></button>`

function court(): Markup {
  return S.courtDone ? done('❶', '常朝已毕') : waits('❶', html`<b>常朝未议</b>——点此临朝`, 'openCourt')
}
function folder(): Markup {
  const pending = guard('folder', () => ops.zheWaiting?.()) // counted without drawing it: that is the quarter's own chance
  if (pending === 0) return done('❷', '奏折已讫')
  if (!pending && !('showZouzhe' in ops)) return done('❷', '奏折未呈——尚不可览')
  const words = pending ? html`<b>奏折 <i class="n">${pending}</i> 件待批</b>` : html`<b>奏折未呈</b>——点此览折`
  return waits('❷', words, 'showZouzhe')
}

/** Ministers who have no policy in hand. They wait for no answer, so it stays dim. */
function idleMinistries(): Markup | false {
  const idle = BUREAUS.filter((bureau) => S.liubu[bureau] && !S.minPol?.[bureau])
  if (southernScenario() || !idle.length) return false
  return html`<button class="memo amber" title="此部尚书在任而无在行之政——点此赴六部推行政务" ${on('showLiubu')}><i>部务：</i><span>${idle.join('、')}部无在行之政</span></button>`
}
/** A southern court that owes too much is deserted. */
const SOON = 4
function emptyingTreasury(): Markup | false {
  const quarters = southernScenario() ? (guard('treasury', () => ops.nmQuartersLeft?.()) ?? SOON) : SOON
  if (quarters >= SOON) return false
  const words = S.treasury < 0 ? '已欠饷，欠至一百五十万两则朝散' : quarters ? `只支得${'零一二三'[quarters]}季` : '不敷下季之用'
  return html`<button class="memo amber" title="季季入不敷出——点此赴户部开源节流" ${on('openTreasury')}><i>太仓：</i><span>${words}</span></button>`
}
function mostUrgent(): Markup | false {
  const vacant: Bureau[] = BUREAUS.filter((bureau) => !S.liubu[bureau])
  if (vacant.length) return urgent(on('showQueyuan'), html`六部缺 ${vacant.join('、')} 尚书——点此速补`)
  const rebellious = Object.keys(S.provinces).find((name) => isHeld(S.provinces[name]) && reported(name, S.provinces[name]!).unrest >= 65)
  if (rebellious) return urgent(on('selectProvince', rebellious), html`${rebellious} 民乱渐炽——点此赈灾、平叛`)
  return S.energy < 25 && urgent(on('showRest'), html`精力亏虚——季末补回，或点此将养`)
}
const urgent = (opens: Markup, words: Markup): Markup => html`<button class="memo urgent" ${opens}><i>急：</i><span>${words}</span></button>`

/** The seal ends the quarter; it lights up when the court is done. */
export function drawQuarter(): void {
  const poor = S.treasury < 260 || S.grain < 300
  drawPart(
    'quarter',
    html`${ifVideos(html`<button class="chit${poor && ' low'}" title="看广告得钱粮——富商捐输 / 军需急征 / 漕帮效命，三途合一（缺粮缺钱时高亮提醒）" ${on('watchAdRelief')}>救济</button>`)}
    <button class="seal${S.courtDone && ' ready'}" title="政务既毕，点此入下一季——忘了点，大军不动、日子不走" ${on('endSeason')}><span>季末结算</span></button>`,
  )
}

declare module '../state' {
  interface Flags {
    /** the quarter in which the three things were folded away; 0 once they are open again */
    _todoFoldQ: QuarterStamp | 0
  }
}
