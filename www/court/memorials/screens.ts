import { eraTextYear } from '../../core/calendar'
import { fxText } from '../../core/effects'
import { html, type Markup, NOTHING, on, paragraphs, rich } from '../../core/markup'
import { ops } from '../../core/ops'
import { shuffle } from '../../core/random'
import { asHere } from '../../core/reign/in-exile'
import { inSouth } from '../../core/reign/south'
import { flagsBeginningHold } from '../../core/saves/check'
import { list, number } from '../../core/saves/shapes'
import { shownAnswer, shownSpeaker, usualTag } from '../../core/shell/decision'
import { courtPicture, illuOfTag, sfxOfTag } from '../../core/shell/decision-signs'
import { illuBanner } from '../../core/shell/pictures'
import { closeModal, modal, type Sheet, windowsOpened } from '../../core/shell/windows'
import { S } from '../../core/state'
import { signedNow, writerOf } from '../../officials/offices/sender'
import { daipiHolder } from '../../officials/offices/trusted'
import { courtResolve, readOn, waveAway } from './deciding'
import { fxWithCourtEnergy } from './energy'
import { HEARD, piaoyi, type Recommendation } from './recommendation'
import { opinionLock, whyNotAnswer } from './refusals'
import { shownRests } from './rests'
import { type CourtAnswer, type CourtMemorial, keepsIt, type MemorialRow } from './row'
import { court, current, leaveCourt } from './session'
import { bodyOf, placeOf } from './topics'
import { besides, heldBack, type Way } from './ways'

// The court's window: the look of a decision, but only shown. What lies before the emperor is kept by the session.

/** on the quay or under a roof: no court in exile meets before the halls of Peking */
const PICTURES_IN_EXILE = ['dachao_dian', 'nandu'] as const

/** `page` tells one page of a memorial from the next, so that each opens at its top. */
function lay(memorial: CourtMemorial, page: string, sheet: Pick<Sheet, 'back' | 'refresh' | 'count' | 'acts'> & { body: Markup }): void {
  const { title, urgent } = memorial
  const from = signedNow(memorial.from)
  const tag = (memorial.tag ?? (urgent ? '⚡ 加急奏报' : usualTag())) + (page === 'own' ? ' · 亲裁' : '')
  const opening = inSouth() ? PICTURES_IN_EXILE[S.quarter % 2] : courtPicture(S.qName[S.quarter - 1]!, from + title)
  const scene = court.fresh ? opening : illuOfTag(tag, title)
  const lit = placeOf(memorial)
  const opened = windowsOpened()
  modal({
    ...sheet,
    kind: 'court',
    owner: `${S.courtSnap?.idx} ${page}`,
    title: tag,
    label: title,
    look: urgent ? 'memorial sitting urgent' : 'memorial sitting',
    fresh: true,
    unmarked: true,
    dismiss: waveAway,
    lit,
    speaker: shownSpeaker(writerOf(from, title, lit)),
    body: html`${scene && illuBanner(scene)}<h3><small>${from}<i hidden> · </i></small>${rich(title.startsWith(memorial.from) ? title.slice(memorial.from.length) : title)}</h3>${paragraphs(asHere(bodyOf(memorial)))}${sheet.body}`,
  })
  if (windowsOpened() > opened && page === 'draft') sfxOfTag(tag, title)
}

// ---- the memorial with the cabinet's draft

/** Each way is explained while the first court sits. Afterwards its figures say enough. */
const WAYS = {
  approve: '依内阁票拟，照准即可（精力只费上头写的这些），圣眷在彼',
  own: '不照内阁的意思，御笔亲裁——另选方案。乾纲独断，折子翻到底',
  kouyu: '不与众议，径下中旨。连连用之，言路闭塞、党争暗炽（一季三发则群臣侧目）',
  liuzhong: '事不决，则谤不生？——抑或壅滞之渐',
  daipi: '秉笔内臣代为批红，照内阁票拟行。圣躬稍暇，内臣的权势渐重',
}
const explained = (way: keyof typeof WAYS): string | undefined => (S.firstCourt ? WAYS[way] : undefined)

export function nextMemorial(): void {
  const memorial = current()
  if (!memorial) return
  court.page = 'draft'
  const draft = draftOf(memorial)
  const { answer, who, fac } = draft
  const refused = whyNotAnswer(answer, 'piaoyi')
  const fx = (way: Way): string => [fxWithCourtEnergy(answer.effect, 'piaoyi', besides(way)), fac && `${fac}忠+${HEARD}`].filter(Boolean).join(' · ')
  const { hint = '' } = answer
  const figures = /[+−-]\d/.test(hint) && hint // what it does besides, it does whichever way he takes
  lay(memorial, 'draft', {
    count: counter(),
    back: goToDesk,
    refresh: nextMemorial,
    body: html`<blockquote class="draft"><b>内阁${who && `·${who}`} 票拟曰：</b>「${rich(asHere(answer.t))}」</blockquote>`,
    acts: html`${shownAnswer(on('courtApprove', 'approve'), { t: '照准拟票', fx: fx('approve'), hint: [hint, explained('approve')].filter(Boolean).join('。') }, refused, 'drafted')}
      ${shownAnswer(on('showRedOptions'), { t: '另行批红', hint: explained('own') ?? others(memorial, answer) })}
      ${shownAnswer(on('courtApprove', 'kouyu'), { t: '口谕 · 径断', fx: fx('kouyu'), hint: [figures, explained('kouyu')].filter(Boolean).join('。') }, whyNotAnswer(answer, 'kouyu'))}
      ${shownHolding(memorial)}
      ${daipiHolder() && shownAnswer(on('courtApprove', 'daipi'), { t: '交司礼监代批', fx: fx('daipi'), hint: [figures, explained('daipi')].filter(Boolean).join('。') }, refused)}
      ${shownRests()}`,
  })
}

/** what else he could write */
const others = (memorial: CourtMemorial, drafted: CourtAnswer): string =>
  offered(memorial)
    .filter((answer) => answer.t !== drafted.t && !keepsIt(answer))
    .map(({ t }) => t)
    .join(' · ')

const shownHolding = (memorial: CourtMemorial): Markup =>
  shownAnswer(on('courtLiuzhong'), { t: '留中不发', fx: fxText(heldBack(memorial)), hint: explained('liuzhong') })

/** The cabinet drafts once. It thinks again only when its draft can no longer be carried out. */
function draftOf(memorial: CourtMemorial): Recommendation {
  if (!court.draft || whyNotAnswer(court.draft.answer, 'piaoyi')) court.draft = piaoyi(memorial)
  return court.draft
}
export function courtApprove(way: Exclude<Way, 'own'>): void {
  if (court.draft) courtResolve(court.draft.answer, way, court.draft)
}

function counter(): Markup {
  const { idx, items } = S.courtSnap!
  const era = eraTextYear(S.year).split(/(\d+)/)
  return html`${era.map((part, i) => (i % 2 ? html`<i class="n">${part}</i>` : part))}${S.qName[S.quarter - 1]}季 · 第 <i class="n">${idx + 1}/${items.length}</i> 疏`
}

/** He can do something else first: the court waits where it stood. */
function goToDesk(): void {
  closeModal()
  leaveCourt()
}

// ---- the answers for his own brush

export function showRedOptions(): void {
  const memorial = current()
  if (!memorial) return
  court.page = 'brush'
  court.answers ??= answersOf(memorial)
  const lock = opinionLock()
  const shown = (answer: CourtAnswer, i: number): Markup => {
    const locked = lock(answer)
    const { t, hint, effect } = answer
    return shownAnswer(on('courtAnswer', i), { t, hint, fx: locked ? '' : fxWithCourtEnergy(effect, 'own') }, locked || whyNotAnswer(answer, 'own'))
  }
  lay(memorial, 'own', {
    back: nextMemorial,
    refresh: showRedOptions,
    body: S.firstCourt ? html`<p class="note">陛下垂拱而治，抑或事必躬亲——此疏由御笔亲定。</p>` : NOTHING,
    acts: html`${court.answers.map(shown)}${!court.answers.some(keepsIt) && shownHolding(memorial)}`,
  })
}
export function courtAnswer(i: number): void {
  const answer = court.answers?.[i]
  if (answer && !opinionLock()(answer)) courtResolve(answer, 'own', null)
}

const offered = ({ choices }: CourtMemorial): CourtAnswer[] => choices.filter((answer) => !answer.ad || ops._adChanLive?.())

const MOST = 5
/** A memorial may hold further answers in store: some come up each time, in turn, among the others. */
function answersOf(memorial: CourtMemorial): CourtAnswer[] {
  const shown = offered(memorial)
  const { pool, id, title } = memorial as MemorialRow
  if (!pool?.length) return shown
  const flags = S.flags as Record<string, unknown>
  const key = `poolUsed_${id ?? title}`
  const used = Array.isArray(flags[key]) ? (flags[key] as number[]) : []
  const all = [...pool.keys()]
  const waiting = all.filter((i) => !used.includes(i))
  const drawn = shuffle(waiting.length ? waiting : all).slice(0, Math.max(0, MOST - shown.length))
  flags[key] = waiting.length ? [...used, ...drawn] : drawn
  return shuffle([...shown, ...drawn.map((i) => pool[i]!)])
}
flagsBeginningHold({ poolUsed_: list(number) })

// ---- the receipt

export function showReceipt(): void {
  const { receipt } = court
  if (!receipt) return
  const { from, title, order, echo, effect, sent, left } = receipt
  const goOn = left ? { t: '览 下 一 折', hint: `奏疏尚有${left}件` } : { t: '退 朝', hint: '诸臣叩退' }
  modal({
    kind: 'receipt',
    owner: title,
    title: '朱批亲裁',
    label: title,
    look: 'memorial receipt',
    fresh: true,
    unmarked: true,
    dismiss: readOn,
    body: html`<h3><small>${from}<i hidden> · </i></small>${rich(title)}</h3>
      <p class="read">${rich(asHere(order))}</p>${effect && html`<p class="entry">${rich(effect)}</p>`}<p class="note">${echo}</p>${sent && html`<span class="stamp" aria-hidden="true">钦此</span>`}`,
    acts: shownAnswer(on('courtReadOn'), goOn),
  })
}
