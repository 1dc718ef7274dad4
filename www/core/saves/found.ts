import { eraTextYear } from '../calendar'
import { tip } from '../shell/notice'
import type { GameState } from '../state'
import { _histAll } from './history'
import { _kBak, _kBak2, _kMain, _kPrev, _kSlots, _nmOn } from './keys'
import { mirrorReady } from './mirror'
import { type Copy, isDamaged, isLater, newest, stateIn } from './reading'

// What "继续" goes on with: the main save, or the best copy that is left of it. Nothing in here writes.
interface Found {
  copy: Copy
  /** what the player hears when it is not the main save */
  words?: string
  ms?: number
}

function findReign(southern = _nmOn()): Found | null {
  const main = newest(_kMain(southern))
  if (main) return { copy: main }
  const backup = spare(newest(_kBak(southern)))
  if (backup) return { copy: backup, words: '主档损毁，已自动备份恢复——所失至多一季。', ms: 4200 }
  const older = spare(newest(_kBak2(southern)))
  if (older) return { copy: older, words: '主档与近备俱损，已自前一笔备份恢复。', ms: 4200 }
  const slot = _kSlots(southern).map(newest).find(spare)
  if (slot && endedSince(slot, southern) && !isDamaged(_kMain(southern))) return { copy: slot }
  if (slot) return { copy: slot, words: '自动档俱毁，已自手动槽恢复。', ms: 4200 }
  return findSnapshot(southern)
}
/** A reign was finished after this copy: its place is left empty, and nothing is lost. */
function endedSince(copy: Copy, southern: boolean): boolean {
  const finished = newest(_kPrev(southern))
  return !!finished && isLater(finished, copy)
}
/** The snapshots from before that wait in the save manager, but nobody goes on with them by himself. */
function findSnapshot(southern: boolean): Found | null {
  const copy = _histAll()
    .filter(({ fam, copy }) => fam === (southern ? 'nm' : 'cz') && !endedSince(copy, southern))
    .reverse()
    .map(({ copy }) => copy)
    .find(spare)
  if (!copy) return null
  const when = eraTextYear(copy.about.year, stateIn(copy))
  return { copy, words: `诸档俱毁，已自旧时残影续国——${when}。所失数季，社稷尚存。`, ms: 5200 }
}

/** An iron reign goes on from its own main save only, or a damaged one would be a way back in time. */
const spare = (copy: Copy | null): Copy | null => (copy && !_isLiveIronman(copy.about) ? copy : null)
export const _isLiveIronman = (state: Partial<Pick<GameState, 'flags' | 'dead'>>): boolean => !!state.flags?.ironman && !state.dead

/** The title asks whenever it is drawn, and so tells at once when a damaged save was recovered. */
export const hasAnySave = (): boolean => !!findAndTell(false) || _kSlots(false).some(newest)
/** A southern reign that is over is not gone on with. */
export function hasNmSave(): boolean {
  const found = findAndTell(true)
  return !!found && !found.copy.about.dead
}

export function loadSave(southern?: boolean): Partial<GameState> | null {
  const found = findAndTell(southern)
  return found && stateIn(found.copy)
}
export function findAndTell(southern?: boolean): Found | null {
  const found = findReign(southern)
  if (found?.words) tip(found.words, found.ms)
  if (!found && isDamaged(_kMain(southern)) && mirrorReady()) tip(LOST, 6000)
  return found
}
const LOST = '主档损毁，本机别无可续之本。若曾抄密文、导出文件或同步云端，可自【存档管理】接回。'
