import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { tellInTurn } from '../../../core/shell/in-turn'
import { tip } from '../../../core/shell/notice'
import { closeModal, modal, windowShown } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { _ccAcct } from '../accounts'
import { memorialsWait } from '../stage/agenda'
import { drawState, layLeaf, onStage, turnTo } from '../stage/frame'
import { type CourtTopic, unsettled, unsettledTopic } from '../topics'
import { _ccPiaoyiWhy, approve, approveAll, impresses, presenter, revise, type Settled, whyNotRevise } from './drafts'
import { isThisQuarters, tally, WAYS } from './ways'

// The cabinet's sheet: every topic that is left with what the cabinet recommends, on one page. In the hall it lies there,
// elsewhere it is a window.

const KIND = 'cabinet-sheet'
/** What is settled here keeps its line and says what was done, so that no other topic moves under the finger. */
let listed = new Map<string, string>()
/** the window in which he asked for it */
let back: (() => void) | undefined

export function _ccPiaoyi(): void {
  const refused = _ccPiaoyiWhy()
  if (refused) return tip(refused, 4200)
  listed = new Map(unsettled().map(({ id }) => [id, '']))
  const from = windowShown()
  if (from?.kind !== KIND) back = from?.refresh
  if (onStage()) turnTo({ draw: show, back: () => ops._ccBackToPick() })
  else show()
}
function show(): void {
  if (onStage()) {
    const topics = html`<button class="btn" ${on('_ccBackToPick')}>← 回议题</button>`
    return layLeaf({ title: '内阁票拟', body: body(), acts: html`${topics}${all()}` })
  }
  const rise = isThisQuarters() && html`<button class="btn told" ${on('_ccSimpleRise')}>退 朝<small>余题本季再开常朝可接着议</small></button>`
  modal({
    kind: KIND,
    title: '内阁 · 票拟',
    label: '票拟单 · 一页办结',
    body: body(),
    acts: html`${rise}${all()}`,
    back,
    refresh: show,
  })
}

function body(): Markup {
  const left = unsettled().length
  const topics = (S.flags._ccIssues ?? []).filter(({ id }) => listed.has(id))
  return html`<h3>内 阁 票 拟</h3>${isThisQuarters() && memorialsWait()}
    <p class="note">${presenter()} 率阁臣票拟 ${left} 件在此——照准则部院奉行（不耗精力、不加皇威，然票拟屡准、政柄渐归内阁——每照准两件，文官+1）；亲裁改票则陛下手定（每件精力-1，每季首件皇威+1）。${isThisQuarters() && '朱批亲议，仍赴常朝。'}</p>
    <ul class="rows drafts" role="none">${topics.map(shown)}</ul><p class="note">${WAYS}${tally()}</p>`
}
function shown(topic: CourtTopic): Markup {
  const { id, name, desc, men, hot, done, _piaoyi } = topic
  const refused = whyNotRevise()
  const decided = done && html`<em class="up">${_piaoyi === 'gai' ? '已亲裁改票' : '已照准'}</em>`
  return html`<li role="group" aria-label="${name}"><p><b>${name}</b> <small>${men} · 火候 ${hot}<br>${done ? listed.get(id) : html`${desc}。<br>${told(topic)}`}</small></p>${
    decided ||
    html`<button class="btn" ${on('_ccPiaoyiDo', id, false)}>照准<small>0 精力</small></button>
    <button class="btn" ${on('_ccPiaoyiDo', id, true)} ${barred(refused)}>亲裁改票<small>${refused ? '精力不济' : `精力-1${impresses() ? ' · 皇威+1' : ''}`}</small></button>`
  }</li>`
}
const told = (topic: CourtTopic): string => _ccAcct(topic).txt || '不动钱粮'
const all = (): Markup =>
  html`<button class="btn main told" ${on('_ccPiaoyiAll')}>悉照票拟 · 一页办结<small>余 ${unsettled().length} 件 · 不耗精力</small></button>`

export function _ccPiaoyiDo(id: string, revises: boolean): void {
  const topic = unsettledTopic(id)
  if (!topic) return
  if (revises && whyNotRevise()) return tip(whyNotRevise())
  listed.set(id, told(topic))
  goOn(revises ? revise(topic) : approve(topic), 3400)
}
export function _ccPiaoyiAll(): void {
  if (unsettled().length) goOn(approveAll(), 4800)
}
function goOn({ said, over }: Settled, ms: number): void {
  ops.sfx?.('yinzhang', 0.4)
  const hall = onStage()
  if (!over) {
    if (hall) drawState()
    else ops.showMain?.()
    show()
    return tip(said, ms)
  }
  if (hall) ops._ccExitFull()
  else {
    closeModal()
    ops.showMain?.()
  }
  tip(said, ms)
  tellInTurn(isThisQuarters() ? '诸题议毕——退朝。' : '上次常朝的余题，都已办结。', 2600)
}
