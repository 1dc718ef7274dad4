import { html, type Markup, on } from '../../../core/markup'
import { fmtN } from '../../../core/reign/figures'
import { provHeld } from '../../../core/reign/lands'
import { guideOnce } from '../../../core/reign/once'
import { modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { saltIncome } from '../revenue'
import { accounts, type Figures, figuresNow } from './accounts'
import { grain } from './grain'
import { heir } from './heir'
import { industries } from './industries'
import { purse, sources } from './purse'
import { markTab } from './reading'
import { registers, stipends } from './registers'
import { salt } from './salt'
import { taxes } from './taxes'

// The revenue ministry: one long page, with a table of its sections beside it.

interface Section {
  tab: string
  heading?: () => string
  /** nothing while the realm has no such thing */
  body: (figures: Figures) => Markup | undefined
}
/** where the three great salt works lie */
const SALT_LANDS = ['南直隶', '浙江', '京师(北直隶)']
const SECTIONS: Readonly<Record<string, Section>> = {
  accounts: { tab: '本季实算', body: accounts },
  registers: { tab: '册籍通饬', body: registers },
  stipends: { tab: '宗禄俸例', heading: () => '宗室冗禄 · 俸禄则例', body: stipends },
  taxes: { tab: '赋税五档', heading: () => '赋税五档 · 与民休息或竭泽而渔', body: taxes },
  grain: { tab: '漕粮调拨', heading: () => `漕粮调拨 · 移粟救荒（漕仓现存 ${fmtN(S.grain)} 万石）`, body: grain },
  salt: { tab: '盐政', heading: () => `盐政${SALT_LANDS.every(provHeld) ? ' · 两淮两浙长芦' : ''}（盐课 +${saltIncome()} 万/季）`, body: salt },
  purse: { tab: '内帑支用', heading: () => '内帑支用 · 无人敢谏', body: purse },
  sources: { tab: '内帑开源', heading: () => '内帑开源 · 各有利弊', body: sources },
  industries: { tab: '官营产业', heading: () => '官营产业 · 太仓之谋', body: industries },
  heir: { tab: '国本', heading: () => '国本', body: heir },
}

const LESSON = '国库是公款，内帑是体己。赈赏用内帑，不招清议。'

export function openTreasury(): void {
  const figures = figuresNow()
  const sections = Object.entries(SECTIONS).flatMap(([id, { tab, heading, body }]) => {
    const written = body(figures)
    return written ? [{ id, tab, heading: heading?.(), written }] : []
  })
  modal({
    kind: 'treasury',
    title: '户部 · 太仓收支<small>（岁）</small>',
    label: '户部 · 太仓收支（岁）',
    size: 'wide',
    look: 'treasury',
    refresh: openTreasury,
    tabs: html`${sections.map(({ id, tab }) => html`<button role="tab" data-part="${id}" ${on('treasurySection', id)}>${tab}</button>`)}`,
    body: html`${guideOnce('treasury', LESSON)}${sections.map(({ id, heading, written }) => html`<section data-part="${id}">${heading && html`<h4>${heading}</h4>`}${written}</section>`)}`,
  })
  markTab()
}
