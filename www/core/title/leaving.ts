import { seasonOf } from '../calendar'
import { html, on } from '../markup'
import { offer, ops } from '../ops'
import { southernScenario } from '../reign/south'
import { stepAside, takePlaceAgain } from '../saves/claim'
import { newest } from '../saves/reading'
import { resume } from '../saves/resume'
import { tellUnsaved } from '../saves/save'
import { _dropMirrorKeys, _kMain, _kPrev, _loadRaw } from '../saves/storage'
import { tip } from '../shell/notice'
import { closeModal, modal } from '../shell/windows'
import { reigning, S } from '../state'
import { showTitle } from './index'

// Out of a reign to the title, and back into the last one that has ended.

function backToTitle(): void {
  const date = reigning() ? `${S.year}年${seasonOf(S.quarter)}季` : ''
  modal({
    kind: 'leaving',
    title: '返回主界面',
    size: 'small',
    dismiss: stayInReign,
    body: html`<p class="read">陛下起驾还宫——本局至${date}，回主界面之前，要不要先记一档？</p>
      <p class="note">（主界面「${southernScenario() ? '南明残局·续' : '继位·继续'}」可随时回到本局。）</p>`,
    acts: html`<button class="btn" ${on('stayInReign')}>且慢，朕再想想</button>
      <button class="btn danger" ${on('backToTitleGo', 0)}>不存档，直接回</button>
      <button class="btn main" ${on('backToTitleGo', 1)}>存档后回主界面</button>`,
  })
}
function stayInReign(): void {
  closeModal()
  ops.showMain?.()
}
/** What could not be saved is not left behind: the player stays and hears why. */
function backToTitleGo(saving: 0 | 1): void {
  if (saving && !ops.save('exit')) return tellUnsaved()
  closeModal()
  ops.closePanel?.()
  showTitle()
  if (saving) tip('已记档。')
}

/** The last reign that has ended comes back in the place of the main save, which waits until its end has been looked at. */
function restorePrev(southern: boolean): void {
  takePlaceAgain(southern) // the last look may have ended with the app
  const previous = _loadRaw(_kPrev(southern))
  if (!previous) return tip('无前朝旧梦可寻。')
  const played = newest(_kMain(southern))
  if (!stepAside(southern)) return tip('本机存储已满，原局无处安放——先自【存档管理】清出一槽，再寻旧梦。', 4200)
  if (!resume(previous, 'own') || !ops.save(true, true)) {
    takePlaceAgain(southern)
    showTitle()
    return tip('旧梦封存受损，拾不回来了。')
  }
  _dropMirrorKeys([_kPrev(southern)])
  const waits = played && !played.about.dead ? '<br>原局未失：看罢旧梦，点「再入轮回」，回主界面便可接着走。' : ''
  tip(`前朝旧梦重拾——陛下的上一世，回来了。${waits}`, 4200)
}

const operations = { backToTitle, backToTitleGo, stayInReign, restorePrev }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
