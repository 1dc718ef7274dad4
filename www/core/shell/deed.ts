import { change, FX_LABEL } from '../effects'
import { clamp } from '../keepers'
import { barred, html, type Markup, rich } from '../markup'
import { ops } from '../ops'
import { asHere } from '../reign/in-exile'
import { S } from '../state'
import { tip } from './notice'

// Something that can be ordered by one press, as it stands now: its button shows it, and whoever presses carries out the same row.

/** It stands on the button, is asked for before the deed and taken after it. */
export interface Price {
  readonly treasury?: number
  readonly neichu?: number
  readonly grain?: number
  readonly energy?: number
}
export interface Deed {
  name: string
  price?: Price
  /** what it costs in other words, or how often it is done */
  terms?: string
  hint: string
  /** done for this quarter or year, or in force */
  done?: boolean
  danger?: boolean
  /** why it cannot be ordered now */
  whyNot?: string | false
  /** One that opens a window of its own returns nothing, and is paid there. */
  // biome-ignore lint/suspicious/noConfusingVoidType: many of them return nothing at all
  act: () => Outcome | void
}
export interface Outcome {
  said: string
  /** the chronicle's line */
  log?: string
  ms?: number
}

// ---- what it costs

const SHORT = {
  treasury: (price: number) => `国库不足 ${price} 万两。`,
  neichu: (price: number) => `内帑不足 ${price} 万两。`,
  grain: (price: number) => `漕粮不足 ${price} 万石。`,
  energy: () => '精力不济。',
} satisfies Record<keyof Price, (price: number) => string>
const ACCOUNTS = Object.keys(SHORT) as (keyof Price)[]
const parts = (price: Price) => ACCOUNTS.map((account) => [account, price[account] ?? 0] as const).filter(([, asked]) => asked > 0)

/** What is missing first, or nothing. */
export function whyNotPaid(price: Price = {}): string {
  const short = parts(price).find(([account, asked]) => S[account] < asked)
  return short ? SHORT[short[0]](short[1]) : ''
}
export const tired = (energy: number): string => whyNotPaid({ energy })
export function pay(price: Price = {}): void {
  change(Object.fromEntries(parts(price).map(([account, asked]) => [account, -asked])))
}
export const shownPrice = (price: Price): string =>
  parts(price)
    .map(([account, asked]) => `${FX_LABEL[account][0]}−${asked}${FX_LABEL[account][1]}`)
    .join(' · ')

// ---- how it is done

export const whyNotDone = ({ whyNot, price }: Pick<Deed, 'whyNot' | 'price'>): string => whyNot || whyNotPaid(price)

/** Orders what its button shows, or says why not; `back` draws the screen that the button stands on. */
export function carryOut(deed: Deed | false | undefined, back: () => void): void {
  if (!deed) return
  const why = whyNotDone(deed)
  if (why) return tip(why, 4200)
  const outcome = deed.act()
  if (!outcome) return
  pay(deed.price)
  doneWith(outcome, back)
}
/** What has been done is written down and saved, its screen stands there again, and it is told. */
export function doneWith({ said, log, ms = 3800 }: Outcome, back: () => void): void {
  if (log) S.log.push(asHere(log))
  clamp()
  ops.save?.()
  back()
  tip(said, ms)
}

/** Its button among the few at the thumb; `look` `main` is the decisive one. */
export function largeDeed(does: Markup, deed: Omit<Deed, 'act'>, look = ''): Markup {
  const { name, price, terms, hint, danger } = deed
  const why = whyNotDone(deed)
  const told = [price && shownPrice(price), terms, why || hint].filter(Boolean).join(' · ')
  return html`<button class="btn told ${danger && 'danger'} ${look}" ${does} ${barred(why)}>${asHere(name)}<small>${rich(asHere(told))}</small></button>`
}
/** Its button: the word, beside it the price and what it brings, or why it cannot be ordered now. `does` is what `on` has written. */
export function shownDeed(does: Markup, deed: Omit<Deed, 'act'>): Markup {
  const { name, price, terms, hint, done, danger } = deed
  const why = whyNotDone(deed)
  const cost = [price && shownPrice(price), terms].filter(Boolean).join(' · ')
  return html`<button class="deed ${danger && 'down'}" ${does} ${barred(why)}><b>${done && '✓ '}${asHere(name)}</b><small>${cost && `${cost} · `}${rich(asHere(why || hint))}</small></button>`
}
