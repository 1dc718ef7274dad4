import { html, type Markup, on } from '../markup'
import { offer } from '../ops'
import { fmtN } from '../reign/figures'
import { forgetWith } from '../state'
import { modal, refreshWindow } from './windows'

// Before one press acts on many: the sum, what it is made of, who is left out and why. The player may spare some of them;
// the last button names the sum again and does it.

export interface PriceList {
  /** names the window */
  kind: string
  title: string
  /** what is counted: 省, 军, 员 */
  unit: string
  accounts: readonly Account[]
  entries: readonly Priced[]
  /** the sum in each account, where it is not simply what the chosen ones cost together */
  total?: (chosen: readonly Priced[]) => readonly number[]
  /** what it brings */
  brings?: Markup | string
  /** the word on the decisive button */
  deed: string
  /** its operation, for the chosen ones: `on('…', ids)` */
  does: (ids: string[]) => Markup
  back?: () => void
}
export interface Account {
  name: string
  unit?: string
  /** what lies in it now */
  held: number
}
export interface Priced {
  id: string
  name: string
  /** what it costs in each account */
  prices: readonly number[]
  /** why it cannot be among them */
  why?: string
  /** not among them until the player says so */
  spared?: boolean
}

/** those whom the player has pressed since the window opened */
let turned = new Set<string>()
forgetWith(() => turned.clear())

/** `make` is asked again whenever the window is drawn, so that prices and accounts are always those of the moment. */
export function priceList(make: () => PriceList): void {
  turned = new Set()
  show(make)
}

function show(make: () => PriceList): void {
  const list = make()
  const chosen = list.entries.filter(isChosen)
  const { sums, missing } = reckon(list, chosen)
  const count = `${chosen.length} ${list.unit}`
  const price = list.accounts.flatMap(({ name, unit }, i) => (sums[i] ? [`${name} ${sums[i]}${unit ? ` ${unit}` : ''}`] : [])).join(' · ')
  const refusal = chosen.length ? missing && `${missing}不足` : `尚未择定一${list.unit}`
  modal({
    kind: list.kind,
    title: list.title,
    size: 'small',
    look: 'prices',
    refresh: () => show(make),
    back: list.back,
    body: html`${sumLine(list, chosen.length, sums)}
      <div class="ticks">${list.entries.filter(({ why }) => !why).map(tick)}</div>
      ${list.brings && html`<p class="up">${list.brings}</p>`}${leftOut(list.entries)}`,
    acts: html`<button class="btn" ${on('closeModal')}>作罢</button>
      <button class="btn main" ${list.does(chosen.map(({ id }) => id))} aria-disabled="${refusal ? 'true' : 'false'}">${list.deed} ${count}<small>${refusal || price}</small></button>`,
  })
}
const isChosen = ({ id, why, spared }: Priced): boolean => !why && turned.has(id) === !!spared

interface Reckoning {
  sums: readonly number[]
  /** the first account that cannot pay */
  missing?: string
}
function reckon({ accounts, total }: PriceList, chosen: readonly Priced[]): Reckoning {
  const sums = total?.(chosen) ?? accounts.map((_, i) => fmtN(chosen.reduce((sum, { prices }) => sum + (prices[i] ?? 0), 0)))
  return { sums, missing: accounts.find(({ held }, i) => (sums[i] ?? 0) > held)?.name }
}

function sumLine({ unit, accounts }: PriceList, count: number, sums: readonly number[]): Markup {
  const account = ({ name, unit, held }: Account, i: number): Markup => {
    const sum = sums[i] ?? 0
    const left = fmtN(held - sum)
    return html`<span>${name} <b>${sum}</b> ${unit}<small class="${left < 0 && 'down'}">${fmtN(held)} → ${left}</small></span>`
  }
  return html`<p class="price"><span><b>${count}</b> ${unit}</span>${accounts.map(account)}</p>`
}
function tick(entry: Priced): Markup {
  const { id, name, prices } = entry
  return html`<button role="checkbox" aria-checked="${String(isChosen(entry))}" ${on('tickPrice', id)}>${name} <small>${prices.filter(Boolean).join(' · ')}</small></button>`
}
/** each reason once, with all whom it keeps away */
function leftOut(entries: readonly Priced[]): Markup | false {
  const reasons = [...new Set(entries.flatMap(({ why }) => why || []))]
  const names = (reason: string): string =>
    entries
      .filter(({ why }) => why === reason)
      .map(({ name }) => name)
      .join('、')
  return reasons.length > 0 && html`<p class="entry note">${reasons.map((reason) => html`<span><b>${reason}</b>${names(reason)}</span>`)}</p>`
}

function tickPrice(id: string): void {
  if (!turned.delete(id)) turned.add(id)
  refreshWindow()
}

const operations = { tickPrice }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
