import { draw, drawParts, type Part } from '../draw'
import { successorOf } from '../focus'
import { log } from '../guard'
import { html, type Markup, NOTHING, on, rich, sign, spoken } from '../markup'
import { type Call, offer, ops, run } from '../ops'
import { asHere } from '../reign/in-exile'
import { forgetWith, S } from '../state'
import { readOut } from './heard'
import { clearPassedNotice, findRoom, tip } from './notice'
import { hideBeneath, place } from './places'
import { stageOpen } from './stage'

// The one window. `modal` draws the frame with its marks; a screen brings what stands in it.
export interface Sheet {
  /** what it is, and whose: drawn again under the same two it stays the same window, with question, focus and scroll */
  kind: string
  owner?: string
  /** upright on the binding */
  title: string
  size?: 'small' | 'wide' | 'flanked'
  /** further classes of the frame, such as `memorial urgent` */
  look?: string
  /** what a screen reader calls it, where the binding says too little */
  label?: string
  count?: Markup
  speaker?: Markup
  tabs?: Markup
  head?: Markup
  margin?: Markup
  /** he has searched: what was found follows the field, and the margin comes later */
  found?: boolean
  body: Markup
  acts?: Markup
  /** the answers stand in two columns */
  pairs?: boolean
  /** the mark ‹ and where it leads */
  back?: () => void
  /** what closing it means; without this it only closes */
  dismiss?: () => void
  /** what the mark × does, where it neither only closes nor leads back */
  closing?: string
  /** it waits for an answer and cannot be dismissed; a text says so in its own words */
  must?: boolean | string
  /** no mark × although it can be dismissed */
  unmarked?: boolean
  /** always opens at its top */
  fresh?: boolean
  /** draws it anew when something beneath it has changed */
  refresh?: () => void
  /** the province that it speaks of */
  lit?: string
  /** classes of the veil over the map: `dim`, `clear` */
  veil?: string
}
interface Open extends Sheet {
  question: Call | null
  /** the text in which a name led here; the mark ‹ leads back to it */
  text: Open | null
}
const MUST_ANSWER = '此事须陛下圣裁——择一而答，方可退下。'
const MEMORY = 600_000

let open: Open | null = null
let asking: Call | null = null
let following = false
let opened = 0
/** finds what had the focus before the window, or what has taken its place */
let returnTo = (): Element | undefined => undefined
const scrolled = new Map<string, { tops: number[]; at: number; pressed: string | null }>()
forgetWith(() => {
  if (open) putAway()
})

export const windowShown = (): Readonly<Open> | null => open
/** a window or the stage: whoever wants to open something of his own accord waits for either */
export const somethingOpen = (): boolean => !!open || !!stageOpen()
/** counts every new window, so that the rest of a tap does not press what has just appeared beneath the finger */
export const windowsOpened = (): number => opened

/** Opens the window of a question; closing that window settles it. */
export function openFor(question: Call, show: () => void): void {
  asking = question
  try {
    show()
  } finally {
    asking = null
  }
}

/** Opens what a name in the open window stands for. */
export function follow(show: () => void): void {
  following = true
  try {
    show()
  } finally {
    following = false
  }
}
/** The map shows the province beside the open window. */
export function lightUp(province: string): void {
  if (open) modal({ ...open, lit: province })
}

export function modal(sheet: Sheet): void {
  const same = !!open && open.kind === sheet.kind && open.owner === sheet.owner
  const text = same ? open!.text : following ? open : null
  const question = asking ?? (same ? open!.question : null)
  const root = place('window')
  if (!same) {
    if (open) rememberScroll(open)
    else returnTo = wayBackTo(document.activeElement)
    draw(root, NOTHING) // or the new one would begin where the old one was scrolled to
    draw(root, html`<div class="mask"><section class="sheet" role="dialog" aria-modal="true" tabindex="-1"></section></div>`)
    opened++
    clearPassedNotice()
    ops.sfx?.('zheshan', 0.16)
  }
  open = { ...sheet, question, text }
  const mask = root.firstElementChild as HTMLElement
  const frame = mask.firstElementChild as HTMLElement
  mask.className = `mask ${sheet.veil ?? ''}`.trim()
  frame.className = ['sheet', sheet.size, sheet.look, sheet.speaker && 'faced'].filter(Boolean).join(' ')
  frame.setAttribute('aria-label', spoken(sheet.label ?? sheet.title.replace(/\s/g, '')))
  if (sheet.lit) frame.dataset.lit = sheet.lit
  else delete frame.dataset.lit
  drawParts(frame, inside(open))
  readOut(frame, sheet)
  hideBeneath()
  if (!same) {
    if (!sheet.fresh) recallScroll(open, frame)
    frame.focus({ preventScroll: true })
  }
}

/** Each part is drawn by itself: an order for one unit leaves the list of all others alone. */
function inside(sheet: Open): (Markup | Part)[] {
  const closes = !sheet.must && !sheet.unmarked
  const part = (look: string, markup: Markup | undefined, role?: string): Part[] => (markup ? [{ look, markup, role }] : [])
  const margin = part('margin', sheet.margin)
  return [
    html`${sheet.speaker}
    ${(sheet.back || sheet.text) && html`<button class="back" title="返回" ${on('goBack')}>${sign('‹')}</button>`}
    ${closes && html`<button class="close" title="${sheet.closing ?? (sheet.dismiss ? '返回' : '关上')}" ${on('userDismissModal')}>${sign('×')}</button>`}
    <header class="spine"><h2>${rich(sheet.title)}</h2>${sheet.count && html`<p class="count">${sheet.count}</p>`}</header>`,
    ...part('tabs', sheet.tabs, 'tablist'),
    ...part('head', sheet.head),
    ...(sheet.found ? [] : margin),
    ...part('body', sheet.body),
    ...(sheet.found ? margin : []),
    ...part(`acts${sheet.pairs ? ' pairs' : ''}`, sheet.acts),
  ]
}

/** Closes the window; one that was asked for is thereby settled. */
export function closeModal(): void {
  if (!open) return
  rememberScroll(open)
  if (open.question) {
    const settled = JSON.stringify(open.question)
    S.asked = S.asked.filter((question) => JSON.stringify(question) !== settled)
  }
  putAway()
}
function putAway(): void {
  open = null
  draw(place('window'), NOTHING)
  findRoom()
  hideBeneath()
  const back = turned(returnTo())
  if (back instanceof HTMLElement) back.focus({ preventScroll: true })
  returnTo = () => undefined
}
/** After a quarter's report the seal that ended it is needed last: whoever plays by keys then stands at what waits. */
const turned = (back: Element | undefined): Element | undefined => (back?.matches('#desk .seal') && !S.courtDone ? undefined : back)
function wayBackTo(element: Element | null): typeof returnTo {
  const around: Element[] = []
  for (let box = element?.parentElement; box && box !== document.body; box = box.parentElement) around.push(box)
  if (!element || !around.length) return () => undefined
  const does = element.getAttribute('data-on')
  const doesIt = (other: Element): boolean => other.getAttribute('data-on') === does
  const successor = successorOf(element, around)
  return () => (element.isConnected ? element : ([...document.querySelectorAll('[data-on]')].find(doesIt) ?? successor()))
}

/** Close mark, backdrop, Escape, right click and back key: always a neutral answer. */
export function userDismissModal(): void {
  if (!open) return
  if (open.must) return tip(typeof open.must === 'string' ? open.must : MUST_ANSWER, 2200)
  const dismissed = open
  try {
    if (open.dismiss) open.dismiss()
    else closeModal()
  } catch (error) {
    log(dismissed.kind, error)
    if (open === dismissed) closeModal() // nothing may hold the player in a window
  }
}
function goBack(): void {
  if (open?.text) return backTo(open.text)
  open?.back?.()
  standWhereHeLeft()
}
function backTo(text: Open): void {
  const { question, refresh } = text
  const from = open
  if (question) openFor(question, () => run(question))
  else if (refresh) refresh()
  else modal(text)
  if (open === from) return closeModal() // what he has ordered meanwhile has settled the question
  if (open) open.text = text.text
  standWhereHeLeft()
}
/** On the button that led away from this window, or on the man. */
function standWhereHeLeft(): void {
  const pressed = open && scrolled.get(nameOf(open))?.pressed
  if (!pressed) return
  const ways = [...place('window').querySelectorAll<HTMLElement>('[data-on]')]
  ways.find((way) => way.getAttribute('data-on') === pressed)?.focus({ preventScroll: true })
}
/** Draws the open window anew, for instance after a video has changed what it shows. */
export function refreshWindow(): void {
  open?.refresh?.()
}

export function uiConfirm(title: string, body: string | Markup, act: () => void, yes = '准'): void {
  confirmed = act
  if (open?.kind !== 'confirm') beneath = open
  const text = beneath
  modal({
    kind: 'confirm',
    title,
    size: 'small',
    body: typeof body === 'string' ? html`<p class="read">${rich(asHere(body))}</p>` : body,
    dismiss: () => (text ? backTo(text) : closeModal()),
    acts: html`<button class="btn" ${on('userDismissModal')}>再想想</button><button class="btn danger main" ${on('confirmModal')}>${yes}</button>`,
  })
}
let confirmed: (() => void) | null = null
/** the window in which he was asked to confirm */
let beneath: Open | null = null
function confirmModal(): void {
  closeModal()
  confirmed?.()
}

// ---- how far each window was scrolled, for ten minutes

const BOXES = '.body, .acts, .margin, .tabs, .kin'
const nameOf = (sheet: Sheet): string => `${sheet.kind} ${sheet.owner ?? ''}`

function rememberScroll(sheet: Sheet): void {
  const tops = [...place('window').querySelectorAll(BOXES)].map((box) => box.scrollTop)
  scrolled.set(nameOf(sheet), { tops, at: Date.now(), pressed: document.activeElement?.getAttribute('data-on') ?? null })
}
function recallScroll(sheet: Sheet, frame: Element): void {
  for (const [name, { at }] of scrolled) if (Date.now() - at > MEMORY) scrolled.delete(name)
  const tops = scrolled.get(nameOf(sheet))?.tops
  if (!tops?.some(Boolean)) return
  frame.querySelectorAll(BOXES).forEach((box, i) => {
    box.scrollTop = tops[i] ?? 0
  })
}

const operations = { modal, closeModal, userDismissModal, goBack, confirmModal }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
