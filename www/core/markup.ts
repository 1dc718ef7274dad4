import { type Arguments, type OperationName, ops } from './ops'
import { courtCity } from './reign/south'

// The only way to text on the screen: `html` escapes every value placed in it, `rich` lets stored texts keep a few
// harmless tags, `on` names the operation of a button.
export class Markup {
  constructor(readonly text: string) {}
}
type Value = Markup | string | number | null | undefined | false | readonly Value[]

const CAPITAL = '京师(北直隶)'
const ENTITIES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
  [CAPITAL]: '北直隶',
  get 候任京师() {
    return `候任${courtCity()}`
  },
}
const escaped = (text: string): string => text.replace(/[&<>"']/g, (c) => ENTITIES[c]!)
/** The province of the capital is stored under both its names; people read one. Who is stored as waiting in the capital waits where the
 * court is. A loss is heard as one only where no letter touches its minus: between them stands a sign without width. */
const read = (text: string): string => text.replace(/[&<>"']|京师\(北直隶\)|候任京师|[\u4e00-\u9fff]-(?=\d)/g, (c) => ENTITIES[c] ?? `${c[0]}\u2060-`)

function shown(value: Value, letters = read): string {
  if (value instanceof Markup) return value.text
  if (value == null || value === false) return ''
  if (typeof value === 'object') return value.map((part) => shown(part, letters)).join('')
  return letters(String(value))
}
export function html(parts: TemplateStringsArray, ...values: Value[]): Markup {
  const { written, letters } = templates.get(parts) ?? learn(parts)
  let text = written[0]!
  for (let i = 0; i < values.length; i++) text += shown(values[i], letters[i]) + written[i + 1]!
  return new Markup(text)
}
interface Template {
  written: readonly string[]
  letters: readonly (typeof read)[]
}
const templates = new WeakMap<TemplateStringsArray, Template>()
/** These attributes are for people. What stands in any other names things to the rules, and is left as it is. */
const SPOKEN = ['title', 'alt', 'aria-label', 'aria-valuetext']
function learn(parts: TemplateStringsArray): Template {
  let attribute = ''
  const letters = parts.map((part) => {
    const begun = /([\w-]+)="[^"]*$/.exec(part)
    if (begun) attribute = begun[1]!
    else if (/[">]/.test(part)) attribute = ''
    return !attribute || SPOKEN.includes(attribute) ? read : escaped
  })
  const written = parts.map((part) => part.replace(/([\u4e00-\u9fff])-(?=\d|$)/g, '$1\u2060-'))
  const template = { written, letters }
  templates.set(parts, template)
  return template
}
export const NOTHING = new Markup('')
/** a mark for the eye alone: its button is called by its title */
export const sign = (mark: string): Markup => html`<i aria-hidden="true">${mark}</i>`

const KEPT = /<(\/?)(?:(p|b|small|br|table|thead|tbody|tr|td|th|i|span)(?: class="(up|down|entry|note)")?|(a)(?: (person|place)="([^"<>]+)")?)>/g
const BARE = /^(?:i|span)$/ // these say nothing without their class

// No button: a name may also stand in a text that is one, and belongs to it there.
const opens = (kind: 'person' | 'place', whom: string): string =>
  html`<span class="link" role="link" tabindex="0" ${kind === 'person' ? on('openPerson', whom) : on('openPlace', whom)}>`.text
/** A name that opens its person or place; screens take it from `core/shell/mentions`. */
export const named = (kind: 'person' | 'place', whom: string, name: string): Markup => new Markup(`${opens(kind, whom)}${read(name)}</span>`)

/** A stored text: it keeps its paragraphs, tables, marked words and names; everything else in it is shown as letters. */
export function rich(text: string): Markup {
  const open: string[] = []
  let made = ''
  let from = 0
  const source = String(text ?? '')
  for (const tag of source.matchAll(KEPT)) {
    const [whole, closing, plain, look, link, kind, whom] = tag as unknown as [string, string, ...(string | undefined)[]]
    const name = plain ?? link!
    if (!closing && !look && !whom && (link || BARE.test(name))) continue
    made += read(source.slice(from, tag.index))
    from = tag.index + whole.length
    if (name === 'br') made += '<br>'
    else if (!closing && whom) {
      open.push(name)
      made += opens(kind as 'person' | 'place', whom)
    } else if (!closing) {
      open.push(name)
      made += look ? `<${name} class="${look}">` : `<${name}>`
    } else if (open.includes(name)) {
      // whatever was left open inside closes with it, so that no text can close the window around it
      for (let last = ''; last !== name; ) {
        last = open.pop()!
        made += closed(last)
      }
    }
  }
  made += read(source.slice(from))
  while (open.length) made += closed(open.pop()!)
  return new Markup(made)
}
const closed = (name: string): string => `</${name === 'a' ? 'span' : name}>`
/** A stored text whose lines are paragraphs to be read. */
export function paragraphs(text: string): Markup {
  if (/<(p|table)\b/.test(text)) return html`<div class="read">${rich(text)}</div>`
  return html`${text.split('\n').map((line) => html`<p class="read">${rich(line)}</p>`)}`
}
/** the letters of a stored text, without its tags */
export const lettersOf = (text: string): string => String(text ?? '').replace(/<[^>]*>/g, '')
/** what a heading is called by whoever hears it */
export const spoken = (heading: string): string => lettersOf(heading).replace(/京师\(北直隶\)|候任京师/g, (words) => ENTITIES[words]!)

let complete = false
/** From now on a button whose operation nobody offers shows that it is not built yet. */
export function allLoaded(): void {
  complete = true
}

/** The operation of a button, written inside its tag. */
export function on<K extends OperationName>(operation: K, ...args: Arguments<K>): Markup {
  const missing = complete && !(operation in ops)
  return html`data-on="${JSON.stringify([operation, ...args])}"${missing && new Markup(' disabled')}`
}
/** The operation of a field: it takes what stands in the field after each change, as its last argument. */
export function typing<K extends OperationName>(operation: K): Markup {
  return html`data-typing="${operation}"`
}
/** A button that cannot be pressed now keeps its place and says why. */
export function barred(reason: string): Markup {
  return reason ? html`aria-disabled="true" title="${reason}"` : NOTHING
}
