import { draw } from '../draw'
import { html, type Markup } from '../markup'
import { place } from './places'
import type { Sheet } from './windows'

// What the eye takes in at a glance is told here to whoever listens.

/** Says what only the eye would notice. */
export function say(words: string): void {
  draw(place('said'), html`${words}`)
}

/** By kind, size or look: these windows are texts. Of a list or a report one hears the name, and its lesson. */
const TEXTS = /\b(small|memorial|fold|street|facing|dread|privacy)\b/
const LISTS = /\b(city|prices|mission)\b/
const LESSON = ':scope > .body > p.lesson, :scope > .body > .lesson > summary'

/** A text is read out when its window opens. */
export function readOut(frame: Element, { kind, size, look }: Sheet): void {
  const what = [kind, size, look].join(' ')
  const isText = TEXTS.test(what) && !LISTS.test(what)
  const told = isText ? partsOf(frame) : [...frame.querySelectorAll(/\bending\b/.test(what) ? ':scope > .body > .read' : LESSON)]
  told.forEach((part, i) => {
    part.id ||= `told${i}`
  })
  if (told.length) frame.setAttribute('aria-describedby', told.map(({ id }) => id).join(' '))
  else frame.removeAttribute('aria-describedby')
}
/** But for what is folded away or there for the eye, and for a heading that is the window's name; who writes may stand in it. */
function partsOf(frame: Element): Element[] {
  const name = frame.getAttribute('aria-label')!
  const isName = (part: Element): boolean => part.matches('h2, h3') && name.includes(part.lastChild?.textContent ?? '')
  return [...frame.querySelectorAll(':scope > .body > :not(details):not([aria-hidden])')].flatMap((part) =>
    isName(part) ? [...part.querySelectorAll('small')] : [part],
  )
}

// ---- figures

const STRENGTHS = ['弱小', '中等', '强盛', '极强']
/** How strong a neighbour is, in one to four stars. */
export const stars = (strength: string): Markup | string =>
  strength.startsWith('★') ? html`<span role="img" aria-label="${STRENGTHS[strength.length - 1]}">${strength}</span>` : strength

/** A slider says what stands beside it, not its own count of steps. */
export function tellAmount(field: Element | null): void {
  const amount = field?.matches('[type=range]') && field.closest('.levy')?.querySelector('b')?.textContent
  if (amount) field!.setAttribute('aria-valuetext', amount)
}

/** What a plan costs and promises stands beside its button. It is said when a choice has changed it. */
const PRICES = '.chance, .fee, .price'
let priced: { window?: Element; words?: string } = {}
export function tellPrice(): void {
  const frame = place('window').querySelector('.sheet') ?? undefined
  const words = frame && [...frame.querySelectorAll(PRICES)].map(wordsOf).join(' ')
  if (words && frame === priced.window && words !== priced.words) say(words)
  priced = { window: frame, words }
}
/** but for what is folded away */
const wordsOf = (price: Element): string => [...price.childNodes].map((part) => (part.nodeName === 'DETAILS' ? '' : part.textContent)).join(' ')
