import { applyEffect, type Effect, fxText } from '../effects'
import { log } from '../guard'
import { clamp } from '../keepers'
import { barred, html, Markup, on, paragraphs, rich } from '../markup'
import { type Call, call, later, mayRun, ops, type Plain, register, run } from '../ops'
import { reigning, S } from '../state'
import { tip } from './notice'
import { illuBanner, portrait } from './pictures'
import { askInTurn } from './questions'
import { closeModal, modal } from './windows'

// The decision window: every subsystem asks the emperor through it. A request is all data, because it may wait
// in the state for a quarter or a restart.
export interface Choice {
  t: string
  hint?: string
  /** written instead of the effect's own line */
  fx?: string
  effect?: Effect
  act?: Call
  /** why it cannot be taken now, or who says so */
  dis?: string | Call
}
export interface Speaker {
  src: string
  name: string
  office?: string
}
export interface MemorialRequest {
  /** written upright on the binding */
  tag?: string
  title: string
  body?: string
  choices?: Choice[]
  /** what a dismissal means */
  closed?: Call
  /** makes body and choices whenever the window is drawn, so without chance; with nothing, nobody is asked */
  fill?: Call
  must?: boolean | string
  /** officials and princes without whom the question lapses */
  about?: string[]
  speaker?: Speaker
  scene?: string
  urgent?: boolean
  /** further classes of the frame */
  look?: string
  veil?: string
}
export type Filled = Partial<Omit<MemorialRequest, 'body' | 'fill'>> & { body?: string | Markup }

export function memorial(request: MemorialRequest): void {
  askInTurn(call('showMemorial', request as unknown as Plain))
}

let choices: Choice[] = []

function showMemorial(data: Plain): void {
  const request = data as unknown as MemorialRequest
  if (request.about?.some((id) => !isFree(id))) return
  const filled = request.fill && (run(request.fill) as Filled | undefined)
  if (request.fill && !filled) return
  const asked: Filled = { ...request, ...filled }
  choices = asked.choices?.length ? asked.choices : [{ t: '知道了' }]
  const title = asked.title ?? ''
  modal({
    kind: 'memorial',
    owner: title,
    title: asked.tag || '崇祯奏疏',
    label: title,
    look: ['memorial', asked.urgent && 'urgent', asked.look].filter(Boolean).join(' '),
    veil: asked.veil,
    fresh: true,
    must: asked.must,
    unmarked: true,
    dismiss: () => dismissed(asked.closed),
    speaker: asked.speaker && shownSpeaker(asked.speaker),
    body: html`${asked.scene && illuBanner(asked.scene)}<h3>${rich(title)}</h3>${asked.body instanceof Markup ? asked.body : paragraphs(asked.body ?? '')}`,
    acts: html`${choices.map(shownChoice)}`,
  })
}

const shownSpeaker = ({ src, name, office }: Speaker): Markup =>
  html`<figure class="speaker">${portrait(src, name, 'whole')}${office && html`<figcaption>${office} <b>${name}</b></figcaption>`}</figure>`

function shownChoice(choice: Choice, i: number): Markup {
  const reason = whyNot(choice)
  const effect = choice.fx || fxText(choice.effect)
  return html`<button class="answer" ${on('answerMemorial', i)} ${barred(reason)}><b>${rich(choice.t)}</b>${effect && html`<em>${rich(effect)}</em>`}${(reason || choice.hint) && html`<small>${rich(reason || choice.hint!)}</small>`}</button>`
}
export function whyNot(choice: Choice): string {
  return typeof choice.dis === 'object' ? String(run(choice.dis) || '') : (choice.dis ?? '')
}

function answerMemorial(i: number): void {
  const choice = choices[i]
  if (!choice) return
  const reason = whyNot(choice)
  if (reason) return tip(reason)
  ops.sfx?.('yinzhang', 0.4)
  take(choice)
}
function dismissed(closed: Call | undefined): void {
  if (closed) take({ t: '', act: closed })
  else if (choices.length === 1 && !whyNot(choices[0]!)) take(choices[0]!)
  else closeModal()
}
/** Closing settles the question; only then does the answer take effect, and may ask the next one. */
export function take(choice: Choice): void {
  closeModal()
  try {
    if (choice.effect) applyEffect(choice.effect, true)
    if (choice.act && mayRun(choice.act)) run(choice.act)
    else if (choice.act) log('answer', `nobody offers ${choice.act.op}`)
  } catch (error) {
    log('answer', error)
    tip('这道旨没办成，已记在案。')
  }
  if (!reigning()) return
  clamp()
  ops.save?.()
  ops.showMain?.()
}

const isFree = (id: string): boolean => S.officials.some((o) => o.id === id && !o.dead && !o.jailed) || S.princes.some((p) => p.id === id && !p.dead)

const operations = { memorial, answerMemorial }
register(operations)
later({ showMemorial })
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
  interface Coming {
    showMemorial: (request: Plain) => void
  }
}
