import { html, on } from '../markup'
import { offer, ops } from '../ops'
import { tip } from '../shell/notice'
import { goOn, whenFree } from '../shell/questions'
import { closeModal, modal } from '../shell/windows'
import { S } from '../state'
import { claimMain, overtaken } from './claim'
import { loadSave } from './found'
import { _kMain } from './keys'
import { _saveLabel } from './labels'
import { _loadRaw } from './reading'
import { resume } from './resume'
import { save } from './save'

// The game stands open in two pages, and the other one has written since. This one leaves that save alone and says
// so; the player chooses which of the two goes on, and neither is lost.
function tellOvertaken(): void {
  tip('别页所记较本页为新——本页未敢覆盖，此后所行亦未入档。', 4200)
  goOn()
}
whenFree(() => {
  if (!overtaken()) return
  modal({
    kind: 'overtaken',
    title: '两页同开',
    must: '两页所记不同——请择其一，方可续行。',
    body: html`<p class="read">此局在另一页也开着，那边所记较新。本页未去覆盖，此后所行也都没有入档。</p>
      <ul class="rows">
        <li><p><b>彼页</b><small>${_saveLabel(_loadRaw(_kMain()))}</small></p></li>
        <li><p><b>本页</b><small>${_saveLabel(S)}</small></p></li>
      </ul>`,
    acts: html`<button class="btn told" ${on('keepThisPage')}>以本页为准<small>彼页之局另行封存，可自【存档】接回</small></button>
      <button class="btn main told" ${on('takeOtherPage')}>接续彼页<small>本页未存之事作罢</small></button>`,
  })
})

function takeOtherPage(): void {
  closeModal()
  if (!resume(loadSave(), 'own')) tip('彼页之档读不出来——可以本页为准。')
}
function keepThisPage(): void {
  closeModal()
  claimMain()
  if (save(true)) ops.showMain?.()
}

const operations = { tellOvertaken, takeOtherPage, keepThisPage }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
