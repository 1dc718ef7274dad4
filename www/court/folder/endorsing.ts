import { stampNow } from '../../core/calendar'
import type { Change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { tip } from '../../core/shell/notice'
import { gain, S } from '../../core/state'
import { fxHint } from '../debate/effects'
import { rise } from '../memorials/session'
import { carryOut, please } from './effects'
import { noteAnswered } from './ledger'
import { type Act, type FolderMemorial, isWithheld } from './memorial'
import { forget } from './occasions'
import { _zheGen, drawnNow } from './quarter'
import { _zzMarkUsed } from './templates'

// A word in vermilion. It takes effect at once, and whoever has written one has held court.

/** What cannot be paid is not granted. */
export function whyNotAct([, , by = {}]: Act): string {
  const { treasury = 0, neichu = 0, grain = 0 } = by
  if (-treasury > Math.max(0, S.treasury)) return `太仓不足 ${-treasury} 万两——户部无银可拨。`
  if (-neichu > S.neichu) return `内帑不足 ${-neichu} 万两——体己已空。`
  return -grain > S.grain ? `仓中不足 ${-grain} 万石。` : ''
}

/** Returns who is pleased besides. */
function endorse(memorial: FolderMemorial, act: Act): string {
  const { id, cls, title } = memorial
  carryOut(memorial, act)
  const pleased = please(memorial, act)
  noteAnswered(id)
  const drawn = drawnNow().find((other) => other.id === id)
  if (drawn && isWithheld(act)) drawn.held = 1
  if (cls) _zzMarkUsed(cls, id)
  forget(id)
  if (!S.courtDone) rise()
  ops._sjLog(`奏折·${title}——${act[0]}`)
  return pleased
}

/** False when it can't be answered so. */
export function _zheApply(memorial: FolderMemorial, act: Act): boolean {
  const refused = whyNotAct(act)
  if (refused) {
    tip(refused)
    return false
  }
  const pleased = endorse(memorial, act)
  clamp()
  ops.save?.()
  tip(`朱批：「${act[1]}」——折子批讫。${pleased && `（${pleased}）`}`)
  return true
}

// ---- what the eunuchs may answer

const TRIFLES = ['qing2', 'rui2']
export const trifles = (): FolderMemorial[] => _zheGen().filter(({ cls }) => cls && TRIFLES.includes(cls))
const theirAnswer = ({ acts }: FolderMemorial): Act => acts[acts.length - 1]!
/** in figures, with what their answers bring */
export function broughtByEunuchs(): string {
  const sum: Change = { eunuch: 1 }
  for (const memorial of trifles()) {
    const [, , by = {}] = theirAnswer(memorial)
    for (const [measure, more] of Object.entries(by as Change) as [keyof Change, number][]) sum[measure] = (sum[measure] ?? 0) + more
  }
  return fxHint(sum)
}

export function _zheDaipi(): void {
  const answered = trifles()
  if (!answered.length) return tip('御前无杂折。')
  const brought = broughtByEunuchs()
  for (const memorial of answered) endorse(memorial, theirAnswer(memorial))
  gain(S, 'eunuch', 1)
  S.flags._daipiQ = stampNow()
  S.log.push(`司礼监代批杂折 ${answered.length} 件`)
  clamp()
  ops.save?.()
  const words = `请安祥瑞，皆以「知道了」览讫。内相代劳，圣躬稍暇；然批红之柄，又重一分（${brought}）。`
  tip(`司礼监代批杂折 ${answered.length} 件——${words}`, 4600)
}
