import { html, on } from '../markup'
import { ops } from '../ops'
import { tip } from '../shell/notice'
import { goOn, whenFree } from '../shell/questions'
import { modal } from '../shell/windows'
import { reigning, S } from '../state'

// The store takes nothing more: the player hears it once, until a save succeeds again, and gets a file of his reign.
let told = false
let waits = false
let exported = false

export function _saveFailAlarm(words = '存档受阻：本机存储已满——请立刻抄存档密匣或导出存档文件，进度暂寄内存！'): void {
  if (told) return
  told = true
  waits = true
  tip(words, 5200)
  if (!exported && reigning() && !S.dead && ops.exportSaveFile) {
    exported = true
    ops.exportSaveFile()
  }
  goOn()
}
export function savingAgain(): void {
  told = false
  waits = false
}

whenFree(() => {
  if (!waits) return
  waits = false
  modal({
    kind: 'saveAlarm',
    title: '存档告急',
    body: html`<p class="read">本机存储已满或被禁——<b>当前进度只寄于内存，关掉页面即尽失</b>。</p>
      <p class="read">请即刻：①至【存档】页【抄存档】生成密文抄到备忘录，或【导出存档文件】存一份；②清理本机存储后重进，读密文或文件接回。</p>`,
    acts: html`<button class="btn main" ${on('closeModal')}>朕知道了，这就去抄</button>`,
  })
})
