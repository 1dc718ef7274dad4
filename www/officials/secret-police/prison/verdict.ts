import { doneWith } from '../../../core/shell/deed'
import './verdict.css'
import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { portraitSrc } from '../../../core/reign/portraits'
import { tip } from '../../../core/shell/notice'
import { portrait } from '../../../core/shell/pictures'
import { modal } from '../../../core/shell/windows'
import { nameOf } from '../../register/names'
import type { OfficialRecord } from '../../register/official'
import { execution } from './execution'
import { forfeitMerit, forfeitTitle, frontService, pardon, ransom, restitution } from './mercy'
import { prisonerOf, prisoners } from './prisoners'
import { review } from './review'
import { isPractised, torture, tortureForTreasury } from './torture'
import type { ForHim } from './way'

// The cells, and the one decision about each man who sits there.

const WAYS = {
  kan: review,
  shen: torture,
  shenG: tortureForTreasury,
  zhan: execution,
  tui: restitution,
  dai: frontService,
  xue: forfeitTitle,
  xun: forfeitMerit,
  she: pardon,
  shu: ransom,
} as const satisfies Record<string, ForHim>
type WayName = keyof typeof WAYS

const behindBars = (prisoner: OfficialRecord): Markup => portrait(portraitSrc(prisoner.id, prisoner), prisoner.name, 'whole', prisoner.id)

export const prisonSection = (): Markup =>
  html`<div class="cells">${prisoners().map(
    (prisoner) =>
      html`<button class="cell" ${on('zhaoyuAct', prisoner.id)}>${behindBars(prisoner)}<span><b>${prisoner.name}</b>${prisoner.crime || '待罪'}</span></button>`,
  )}</div>
  <p class="note">厂卫高则追赃加倍、攀出同党；厂卫羸弱，或致杖毙——文官哗然</p>`

export function zhaoyuAct(id: string): void {
  const prisoner = prisonerOf(id)
  if (!prisoner) return
  const { name, crime } = prisoner
  const back = (): void => ops.showChangwei()
  modal({
    kind: 'verdict',
    owner: id,
    title: `诏狱 · ${nameOf(prisoner)}`,
    size: 'wide',
    look: 'night jail verdict',
    fresh: true,
    unmarked: true,
    back,
    dismiss: back,
    refresh: () => zhaoyuAct(id),
    speaker: html`<figure class="cell">${behindBars(prisoner)}</figure>`,
    body: html`<p>${name}系诏狱待罪（${crime || '贪墨'}）。缇骑问：如何发落？</p>
      <p>· 严刑追赃——厂卫${isPractised() ? '耳目密布，可追赃加倍、攀其同党' : '羸弱，刑下或有变故'}</p>
      <p>· <b>先会勘，后论罪</b>——三法司勘其赃证虚实：实则罪状昭然、清议无词；虚则还其清白，勿令诏狱冤及清吏</p>
      <div class="ways2">${(Object.keys(WAYS) as WayName[]).map((way) => shown(prisoner, way))}</div>`,
  })
}
function shown(prisoner: OfficialRecord, way: WayName): Markup | false {
  const offered = WAYS[way](prisoner, '')
  if (!offered) return false
  const { t, hint, why, danger } = offered
  return html`<button class="answer ${way === 'kan' && !why && 'first'}" ${on('zhaoyuDo', prisoner.id, way)} ${barred(why || '')}><b class="${danger && 'red'}">${t}</b><small>${hint}</small></button>`
}

export function zhaoyuDo(id: string, way: WayName): void {
  const prisoner = prisonerOf(id)
  const chosen = prisoner && WAYS[way]?.(prisoner, nameOf(prisoner))
  if (!chosen) return
  if (chosen.why) return tip(chosen.why)
  doneWith(chosen.act(), () => ops.showChangwei())
}
