import { html, type Markup, on } from '../markup'
import { offer, ops } from '../ops'
import { tip } from '../shell/notice'
import { modal } from '../shell/windows'
import { reigning, S } from '../state'
import { takeUp } from './arrivals'
import { _isLiveIronman } from './found'
import { _histAll, dropHistory } from './history'
import { _kBak, _kBak2, _kMain, _kSlots, _kWaiting, REWIND, SAVE_PREV } from './keys'
import { _eraYearLabel, _saveLabel } from './labels'
import { _fmFlushSync } from './mirror'
import { _loadRaw, stateIn } from './reading'
import { liveText, save, tellUnsaved } from './save'
import { _dropMirrorKeys, _saveVerifiedKey } from './storage'

// What the save manager does with the copies on this device: write one, go on with one, delete some.

/** An iron reign, while it lives, has its own main save and the cloud, and nothing else. */
export const whyNotSave = (): string => (_isLiveIronman(S) ? '铁案之局：禁手动槽位——仅自动存与云端。' : '')
export const whyNotLoad = (key = ''): string =>
  _isLiveIronman(S) && key !== _kMain() ? '铁案之局：手动槽、备份、残影皆不可读——仅自动存与云端。' : ''

/** Asks before a deed of the manager; whoever thinks better of it is back in the manager. */
function askHere(title: string, body: string, yes: string, deed: Markup): void {
  modal({
    kind: 'confirm',
    title,
    size: 'small',
    body: html`<p class="read">${body}</p>`,
    dismiss: ops.showSaveManager,
    acts: html`<button class="btn" ${on('showSaveManager')}>再想想</button><button class="btn danger main" ${deed}>${yes}</button>`,
  })
}

// ---- writing

function manualSaveKey(key: string, sure = false): void {
  if (whyNotSave()) return tip(whyNotSave())
  if (!reigning() || S.dead) return tip('无进度可存。')
  const lost = key !== _kMain() && !sure && _loadRaw(key) // the button beside it would have read this one
  if (lost) return askHere('覆盖此槽', `此槽原存「${_saveLabel(lost)}」，一经覆盖，不可复得。`, '覆盖', on('manualSaveKey', key, true))
  const written = key === _kMain() ? save(true) : _saveVerifiedKey(key, liveText() ?? '')
  if (!written) return tellUnsaved()
  _fmFlushSync()
  tip('已写入存档。')
  ops.showSaveManager()
}

// ---- going on with one

function loadSlotKey(key: string, sure = false): void {
  if (whyNotLoad(key)) return tip(whyNotLoad(key))
  const state = _loadRaw(key)
  if (!state) return tip('此槽无档。')
  if (reigning() && !S.dead && !sure) return askHere('读取存档', '读取将覆盖当前未保存的进度，是否继续？', '读取', on('loadSlotKey', key, true))
  takeUp(state, key === _kMain() ? 'own' : 'elsewhere')
}

function loadHistSave(id: string, sure = false): void {
  if (whyNotLoad()) return tip(whyNotLoad())
  const snapshot = _histAll().find((entry) => entry.id === id)
  if (!snapshot) return tip('此影已不可寻。')
  if (reigning() && !S.dead && !sure) return askHere('读回残影', '读回旧时残影将覆盖当前进度，是否继续？', '读回', on('loadHistSave', id, true))
  if (takeUp(stateIn(snapshot.copy), 'elsewhere')) tip(`旧时残影已续——${_eraYearLabel(S)}。逝者如斯，幸而留影尚在。`, 4200)
}

// ---- deleting

function clearSlotKey(key: string, sure = false): void {
  if (!sure) return askHere('清空此槽', '此槽之档一经清空，不可复得。', '清空', on('clearSlotKey', key, true))
  _dropMirrorKeys([key])
  afterDeleting('已清空。')
}

function clearHistSaves(sure = false): void {
  if (!sure) return askHere('清空旧时残影', '季季留影一经清空，不可复得——众档俱毁之日，亦无救命索。', '清空残影', on('clearHistSaves', true))
  dropHistory()
  _fmFlushSync()
  afterDeleting('旧时残影已清空。')
}

function clearAllSaves(sure = false): void {
  if (!sure) {
    const body = '当前进度、自动备份两笔、上一局封存、手动三槽、旧时残影——崇祯朝与南明皆在其内，一经删除皆不可复得！（云端之档与天赋图鉴不受影响）'
    return askHere('删除全部本地存档', body, '尽数删除', on('clearAllSaves', true))
  }
  const both = [false, true].flatMap((southern) => [_kMain(southern), _kBak(southern), _kBak2(southern), _kWaiting(southern), ..._kSlots(southern)])
  dropHistory()
  _dropMirrorKeys([...both, SAVE_PREV, REWIND])
  ops.forgetRewind?.()
  if (reigning()) ops.showTitle() // or the reign that he plays would write itself anew
  afterDeleting('本地诸档尽删——可开新局矣。')
}

/** The title beneath the manager may have lost what it offered to continue. */
function afterDeleting(words: string): void {
  ops.redrawTitle()
  ops.showSaveManager()
  tip(words)
}

const operations = { manualSaveKey, loadSlotKey, loadHistSave, clearSlotKey, clearHistSaves, clearAllSaves }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
