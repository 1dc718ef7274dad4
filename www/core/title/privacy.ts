import { html, on } from '../markup'
import { showPage } from '../shell/places'
import { quitApp } from '../shell/runtime'
import { closeModal, modal } from '../shell/windows'
import { deviceChoice } from '../store'
import { NOTICE_ITEMS, REFUSED } from './notice-text'

// Before the first reign the player reads what the game keeps, and for whom it is. Nothing is stored until he agrees.
const agreed = deviceChoice('mzcz_privacy')

export function _privacyGate(): void {
  if (agreed.get() === 'v1' || agreed.get() === 'v2') return
  modal({
    kind: 'privacy',
    title: '玩家须知',
    label: '玩家须知 · 隐私与适龄',
    size: 'wide',
    must: '请先择「同意入局」或「不同意退出」。',
    body: html`<h3>玩家须知 · 隐私与适龄</h3>
      <ol>${NOTICE_ITEMS.map((item, i) => html`<li class="entry">${i + 1}. ${item}</li>`)}</ol>
      <p class="entry"><img src="assets/age_16.png" alt="16+" height="40"> 适龄提示：十六周岁以上游玩</p>`,
    acts: html`<button class="btn" ${on('_privacyNo')}>不同意，退 出</button><button class="btn main" ${on('_privacyOk')}>已阅读并同意，入 局</button>`,
  })
}
export function _privacyOk(): void {
  agreed.set('v1')
  closeModal()
}
export function _privacyNo(): void {
  closeModal()
  if (!quitApp()) showPage('refused', html`<main class="stage night"><div class="words">${REFUSED.map((line) => html`<p>${line}</p>`)}</div></main>`)
}
