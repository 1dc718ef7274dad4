import { seasonOf, today } from '../calendar'
import { guard, log } from '../guard'
import { offer } from '../ops'
import { container } from '../platform'
import { tip } from '../shell/notice'
import { reigning, S } from '../state'
import { welcomeGuest } from './arrivals'
import { _saveWhyBad, soundState } from './check'
import { _isLiveIronman } from './found'
import { _eraYearLabel } from './labels'
import { _unpackSaveStr } from './packing'
import { liveText } from './save'

// A reign as a file: plain JSON of everything, the last resort when the store is full or about to be lost.

const MOST_BYTES = 24_000_000 // three bytes for each letter of the longest reign

function exportSaveFile(): void {
  if (!reigning() || S.dead) return tip('开局之后方可导出。')
  const text = guard('save file', () => JSON.stringify(S)) ?? _unpackSaveStr(liveText())
  if (!text) return tip('存档有异，导出未济——请改用「抄存档」。')
  if (!writeToUserFolder(text)) offerDownload(text)
}

/** The mini-game container has no downloads, but a folder of the player's own. */
function writeToUserFolder(text: string): boolean {
  const folder = container()?.env?.USER_DATA_PATH
  if (!folder) return false
  const path = `${folder}/mzcz_export_save.json`
  try {
    const files = container()?.getFileSystemManager?.()
    files?.writeFile({
      filePath: path,
      data: text,
      encoding: 'utf8',
      success: () => tip(`存档文件已写入用户目录：${path}（可用文件管理器抄出）。`, 5200),
      fail: () => tip('写入用户目录未济——请改用「抄存档」密文。'),
    })
    return !!files
  } catch (error) {
    log('save file', error)
    return false
  }
}

function offerDownload(text: string): void {
  const name = `霜阶残烛存档-${_eraYearLabel(S)}${seasonOf(S.quarter)}-${today()}.json`
  try {
    const link = document.createElement('a')
    link.href = URL.createObjectURL(new Blob([text], { type: 'application/json' }))
    link.download = name
    link.click()
    setTimeout(() => URL.revokeObjectURL(link.href), 4000)
    tip(`存档文件已导出：${name}——请收进稳妥处（网盘/文件助手皆宜）。`, 4600)
  } catch (error) {
    log('save file', error)
    tip('此端不支持文件导出——请用「抄存档」密文。')
  }
}

// ---- back in

function chooseSaveFile(): void {
  const picker = document.createElement('input')
  picker.type = 'file'
  picker.accept = '.json,.txt'
  picker.onchange = () => void importSaveFile(picker)
  picker.click()
}

async function importSaveFile(picker: HTMLInputElement): Promise<void> {
  const file = picker.files?.[0]
  if (!file) return
  if (_isLiveIronman(S)) return tip('铁案之局进行中——不可读入他档。')
  if (!file.text) return tip('此端不支持文件读取——请用「读密文」。')
  if (file.size > MOST_BYTES) return tip('存档文件无效或已损坏——档文过大。')
  const text = await file.text().catch((error) => log('save file', error))
  if (text === undefined) return tip('文件读不出来——换一份试试。')
  const found = parsed(text.trim())
  const state = soundState(found)
  if (!state) return tip(`存档文件无效或已损坏——${_saveWhyBad(found) || '档文不全'}。`)
  welcomeGuest(state, { from: '存档文件', advice: '——要荣誉，请开自己的局。' })
}

/** Plain JSON, or the packed form in which the store keeps it. */
function parsed(text: string): unknown {
  try {
    return JSON.parse(_unpackSaveStr(text) ?? '')
  } catch {
    return null
  }
}

const operations = { exportSaveFile, chooseSaveFile, importSaveFile }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
