import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { tellInTurn } from '../../../core/shell/in-turn'
import { tip } from '../../../core/shell/notice'
import { closeModal, modal, uiConfirm } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { ifVideos } from '../../../core/videos/offered'
import { rest } from '../stage/after-debate'
import { memorialsWait, topicShown } from '../stage/agenda'
import { unread } from '../stage/opening'
import { brushes, closeIfSettled, holdCourt } from '../stage/rulings'
import { unsettled } from '../topics'
import { _ccPiaoyiWhy } from './drafts'
import { _ccPathBar, settledSoFar } from './ways'

// The regular court on one page, for who does not want to hear it: the topics, one window each, and back.

export function _ccSimpleList(): void {
  if (!unsettled().length) return allSettled()
  modal({
    kind: 'court-list',
    title: '常朝 · 议题',
    label: '今日议题 · 圈定缓急',
    look: 'topics',
    body: html`<h3>今日议题 · 圈定缓急</h3>${memorialsWait()}
      <p class="note">一季一朝，议题如左——点一件办一件，办毕再圈。朱批余 <b>${brushes()}</b> 笔。</p>
      <ul>${unsettled().map((topic) => topicShown(on('_ccSimpleCard', topic.id), topic))}</ul>
      <p class="note">${_ccPathBar()}</p><p class="note">此为简易议政——要听满朝廷辩足戏者，【设置】里切「足戏」。</p>`,
    acts: acts(),
    refresh: _ccSimpleList,
  })
}

function acts(): Markup {
  const refused = _ccPiaoyiWhy()
  const terms = '余事交内阁一票拟毕——照准不耗精力不加皇威（每两件文官+1·政归内阁），亲裁改票每件精力-1，每季首件皇威+1'
  return html`${rest()}${brushes() <= 0 && refill()}
    <button class="btn told" ${on('_ccPiaoyi')} ${barred(refused)}>内阁票拟 · 一页办结<small>${refused || terms}</small></button>
    <button class="btn main told" ${on('_ccSimpleRise')}>退 朝<small>余题本季再开常朝可接着议</small></button>`
}
export const refill = (): Markup | false =>
  ifVideos(html`<button class="btn told" ${on('watchBrush')}>振作精神 · 续批一笔<small>看广告——朱批+1</small></button>`)

function allSettled(): void {
  closeModal()
  ops.showMain?.()
  tellInTurn(`诸题议毕——退朝。本季已毕 ${settledSoFar()}。`, 4600)
}

/** Whoever has only looked in is asked once, for his memorials would be gone. */
export function _ccSimpleRise(): void {
  if (S.courtDone) rise()
  else uiConfirm('退 朝 ？', unread(), rise, '宣退朝')
}
function rise(): void {
  holdCourt()
  closeIfSettled()
  ops.save?.(true)
  closeModal()
  tip('退朝。')
  ops.showMain?.()
}
