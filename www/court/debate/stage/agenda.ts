import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { S } from '../../../core/state'
import { _ccScriptFor, type CourtTopic, castOf, isFromLibrary, unsettled } from '../topics'
import { _ccAfterTalk, rest } from './after-debate'
import { _ccDebate } from './debate'
import { fallSilent, layLeaf, openPage, turnTo } from './frame'
import { lineUp, lineUpHighest, stepForth } from './ranks'

// Between two debates he draws a ring round the next matter.

export function _ccPickOpen(): void {
  lineUpHighest()
  turnTo({ draw: () => layLeaf({ title: '今日议题', body: body(), acts: acts() }), back: closeAgenda })
}
function body(): Markup {
  return html`<h3>陛下圈定缓急</h3>${memorialsWait()}<p class="note">火候烈者优先——圈一件议一件，议毕再圈</p>
    <ul>${unsettled().map((topic) => topicShown(on('ccTopic', topic.id), topic))}</ul><div class="note">${ops._ccPathBar()}</div>`
}
export function topicShown(does: Markup, { id, name, hot, men, desc, _debated }: CourtTopic): Markup {
  const matter = !isFromLibrary({ id }) && `　${desc}` // of the others he hears when he has drawn the ring
  return html`<li><button class="ring" ${does}><b>${name}</b><i class="meter" style="--v:${hot}%"></i><span>火候 ${hot}</span><small>${men}${matter}${_debated && ' · 已议，待裁'}</small></button></li>`
}
const acts = (): Markup =>
  html`${rest()}<button class="btn" ${on('_ccPiaoyi')} ${barred(ops._ccPiaoyiWhy())}>内阁票拟 · 一页办结</button><button class="btn main" ${on('ccCloseAgenda')}>且 退</button>`

/** What is settled here ends the quarter's court, and with it the memorials. He learns it before, not after. */
export const memorialsWait = (): Markup | false => !S.courtDone && html`<p class="note down">案边❶的奏疏还没有听。这里断了一题，本季便不再进呈。</p>`

/** He has drawn the ring: the matter is argued, or waits for his word since it has been. */
export function ccTopic(id: string): void {
  const topic = unsettled().find((waiting) => waiting.id === id)
  if (!topic) return
  if (!topic._debated) return _ccDebate(topic)
  lineUp(castOf(topic, _ccScriptFor(topic)))
  _ccAfterTalk(topic)
}

/** The hall alone, with nobody speaking. */
export function closeAgenda(): void {
  turnTo({
    draw() {
      fallSilent()
      stepForth(null)
    },
  })
}
export function ccAgenda(): void {
  if (openPage()?.back === closeAgenda) closeAgenda()
  else _ccPickOpen()
}
/** After each topic. Nobody stays in an empty hall. */
export function _ccBackToPick(): void {
  if (unsettled().length) _ccPickOpen()
  else ops._ccExitFull()
}
