import '../sea.css'
import { barred, html, type Markup, on } from '../../../../core/markup'
import { modal } from '../../../../core/shell/windows'
import { markTab } from '../../../treasury/screen/reading'
import { cargo } from './cargo'
import { customs } from './customs'
import { nextStep, termsOf, whyNotOpened } from './opening'
import { capital, division, tariffs } from './rules'
import { oldRoutes, routes } from './voyages'

// The office of sea trade: one page in sections, and beside it the decree that opens the sea a step further.

interface Section {
  tab: string
  heading: string
  /** nothing while the sea is closed to it */
  body: () => Markup | undefined
}
const SECTIONS: Readonly<Record<string, Section>> = {
  customs: { tab: '开海', heading: '', body: customs },
  routes: { tab: '航线', heading: '贸易航线', body: routes },
  old: { tab: '旧航路', heading: '宝船旧航路', body: oldRoutes },
  tariff: { tab: '关税', heading: '关税之则 · 厚往薄来或尽收其利', body: tariffs },
  capital: { tab: '本金', heading: '市舶本金 · 以本生财', body: capital },
  shares: { tab: '三分', heading: '海课三分 · 水师 / 太仓 / 内帑', body: division },
  cargo: { tab: '商货', heading: '三路商货 · 主发一路出海', body: cargo },
}

export function showTrade(): void {
  const sections = Object.entries(SECTIONS).flatMap(([id, { tab, heading, body }]) => {
    const written = body()
    return written ? [{ id, tab, heading, written }] : []
  })
  modal({
    kind: 'trade',
    title: '市舶司 · 开海与贸易',
    size: 'wide',
    look: 'trade',
    refresh: showTrade,
    tabs: html`${sections.map(({ id, tab }) => html`<button role="tab" data-part="${id}" ${on('treasurySection', id)}>${tab}</button>`)}`,
    body: html`${sections.map(({ id, heading, written }) => html`<section data-part="${id}">${heading && html`<h4>${heading}</h4>`}${written}</section>`)}
      <p class="note">表中所列是足额之利；海开到几等、官绅肯出几分力，入库时逐层打折。南洋以西诸路，须待大开。墨吏多一分，海课薄一分；闽海有人心怀怨望，商船便要多备一份买路钱。</p>`,
    acts: html`<button class="btn told" ${on('showBarterBatch')}>诸番互市 · 一会总揽<small>不必逐国点选，一会总成交</small></button>${decree()}`,
  })
  markTab()
}

function decree(): Markup {
  const step = nextStep()
  if (!step) return html`<p class="note"><b>开海已臻大成</b></p>`
  const why = whyNotOpened()
  return html`<button class="btn told main" ${on('tradeOpen')} ${barred(why)}>${step.name}<small>${step.price}<br>${why || termsOf(step)}</small></button>`
}
