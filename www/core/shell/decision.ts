import type { Hearts } from '../../officials/register/hearts'
import { applyEffect, type Effect, fxText } from '../effects'
import { log } from '../guard'
import { clamp } from '../keepers'
import { barred, html, Markup, on, paragraphs, rich } from '../markup'
import { type Call, call, later, mayRun, offer, ops, type Plain, run } from '../ops'
import { asHere } from '../reign/in-exile'
import { southernScenario } from '../reign/south'
import { reigning, S } from '../state'
import { AD_POINTS, type RewardPoint, watchVideo, whyNotReward } from '../videos/reward'
import { illuOfTag, sfxOfTag } from './decision-signs'
import { tip } from './notice'
import { backdrop, illuBanner, portrait } from './pictures'
import { askInTurn } from './questions'
import { closeModal, modal, windowsOpened } from './windows'

// The decision window: every subsystem asks the emperor through it. A request is all data, because it may wait
// in the state for a quarter or a restart.
export interface Choice extends Hearts {
  t: string
  hint?: string
  /** written instead of the effect's own line */
  fx?: string
  effect?: Effect
  act?: Call
  /** what it means to the southern courts */
  nm?: SouthernPayload
  /** why it cannot be taken now, or who says so */
  dis?: string | Call
  /** taken only after a watched video; a name is that of the reward point whose video it is. Hidden where none can be watched */
  ad?: 1 | string
}
export type SouthernPayload = Readonly<Record<string, unknown>>
export interface Speaker {
  src: string
  /** empty for a stranger, who is known by his office only */
  name: string
  office?: string
}
export type Backdrop = readonly [picture: string, hour: 'day' | 'night']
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
  /** who writes; without him the one whom the title names, or the head of the office in the tag */
  speaker?: Speaker
  /** the land that it speaks of, if the words do not name it */
  lit?: string
  /** the picture across the top; without it the words of tag and title choose one */
  scene?: string
  /** the picture behind all of it: he stands in a street, and reads no memorial */
  behind?: Backdrop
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
  if (request.choices?.length && request.choices.every(({ act }) => act && !mayRun(act))) throw new Error(`unknown answers to ${request.title}`)
  const filled = request.fill && (run(request.fill) as Filled | undefined)
  if (request.fill && !filled) return
  const asked: Filled = { ...request, ...filled }
  choices = (asked.choices ?? []).filter((choice) => !choice.ad || ops._adChanLive?.())
  if (!choices.length) choices = [{ t: '知道了' }]
  const title = asked.title ?? ''
  const { behind } = asked
  const scene = asked.scene ?? illuOfTag(asked.tag, title)
  const lit = asked.lit ?? (behind ? '' : ops.landNamed?.(title, typeof asked.body === 'string' ? asked.body : ''))
  const speaker = asked.speaker ?? (behind ? undefined : ops.senderOf?.(asked.tag ?? '', title, lit))
  const words = asked.body instanceof Markup ? asked.body : paragraphs(asHere(asked.body ?? ''))
  const opened = windowsOpened()
  modal({
    kind: 'memorial',
    owner: title,
    title: asked.tag || usualTag(),
    label: title,
    size: behind && 'wide',
    look: [behind ? 'street' : 'memorial', asked.urgent && 'urgent', asked.look].filter(Boolean).join(' '),
    veil: asked.veil,
    fresh: true,
    must: choices.some((choice) => !whyNot(choice)) && asked.must, // nobody is held before answers that he cannot give
    unmarked: true,
    dismiss: () => dismissed(asked.closed),
    lit,
    speaker: speaker && shownSpeaker(speaker),
    body: behind ? html`${backdrop(...behind)}${words}` : html`${scene && illuBanner(scene)}<h3>${rich(title)}</h3>${words}`,
    acts: html`${choices.map((choice, i) => shownAnswer(on('answerMemorial', i), choice, whyNot(choice)))}`,
  })
  if (windowsOpened() > opened && !behind) sfxOfTag(asked.tag, title)
}

export const shownSpeaker = ({ src, name, office }: Speaker): Markup =>
  html`<figure class="speaker">${portrait(src, name || office || '', 'whole')}${office && html`<figcaption>${office} ${name && html`<b>${name}</b>`}</figcaption>`}</figure>`

/** An answer with what it changes and what speaks for it, or why it cannot be given now. */
export function shownAnswer(does: Markup, { t, fx, effect, hint }: Choice, reason = '', look = ''): Markup {
  const changes = fx || fxText(effect)
  const counsel = reason || hint
  return html`<button class="answer ${look}" ${does} ${barred(reason)}><b>${rich(asHere(t))}</b>${changes && html`<em>${rich(changes)}</em>`}${counsel && html`<small>${rich(asHere(counsel))}</small>`}</button>`
}

export function whyNot({ dis, effect, ad }: Pick<Choice, 'dis' | 'effect' | 'ad'>): string {
  const reason = (typeof dis === 'object' ? run(dis) : dis) || (ad && whyNotReward(AD_POINTS[ad]))
  return reason === true ? '今已行过' : String(reason || whyOverdrawn(effect))
}
/** The treasury may fall into debt; the privy purse cannot. */
export function whyOverdrawn(effect: Effect | undefined): string {
  const asked = -(effect?.neichu ?? 0)
  return asked > S.neichu ? `内帑不足 ${asked} 万两——体己已空，此策不得行。` : ''
}

function answerMemorial(i: number): void {
  const choice = choices[i]
  if (!choice) return
  const reason = whyNot(choice)
  if (reason) return tip(reason)
  ops.sfx?.('yinzhang', 0.4)
  if (choice.ad) afterVideo(choice.ad, { slot: '大典广告', unwatched: '广告未观毕——此事不行。' }, () => carryOut(choice))
  else take(choice)
}
/** heads what has no heading of its own */
export function usualTag(): string {
  const regime = southernScenario() ? (ops.NM_REGIMES?.[S.nmRegime ?? ''] as { name?: string } | undefined) : undefined
  return `${regime?.name ?? S.eraName ?? '崇祯'}奏疏`
}

function dismissed(closed: Call | undefined): void {
  const only = choices.length === 1 ? choices[0]! : undefined
  if (closed) take({ t: '', act: closed })
  else if (only && !only.ad && !whyNot(only)) take(only)
  else closeModal()
}

/** Closing settles the question; only then does the answer take effect, and may ask the next one. */
export function take(choice: Choice): void {
  try {
    carryOut(choice)
  } catch (error) {
    log('memorial choice', error)
    tip('这道旨没办成，已记在案。', 3200)
  }
  if (!reigning()) return
  clamp()
  ops.save?.()
  ops.showMain?.()
}
function carryOut(choice: Choice): void {
  closeModal()
  if (choice.effect) applyEffect(choice.effect, true)
  if (choice.act && mayRun(choice.act)) run(choice.act)
  else if (choice.act) log('memorial choice', `nobody offers ${choice.act.op}`)
  if (choice.nm && southernScenario()) ops.nmApplyChoice?.(choice.nm)
  ops.moveHearts?.(choice)
}

// ---- answers that a video pays for

/** The window stays open until the video has been watched; who closes it before calls the video off. */
export const afterVideo = (ad: 1 | string, usual: RewardPoint, paid: () => void): void => watchVideo(AD_POINTS[ad] ?? usual, paid)

const operations = { memorial, answerMemorial }
offer(operations)
const kept = { showMemorial }
later(kept)
type Kept = typeof kept
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations, Kept {}
}
