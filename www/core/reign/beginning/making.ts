import { syncTroops } from '../../keepers'
import { ops } from '../../ops'
import { _shieldOldMain, mirrorReady, save } from '../../saves'
import { SAVE_PREV } from '../../saves/keys'
import { _saveLabel } from '../../saves/labels'
import { _loadRaw } from '../../saves/reading'
import { loadMeta } from '../../saves/record'
import { tip } from '../../shell/notice'
import { uiConfirm } from '../../shell/windows'
import { type GameState, installState, S } from '../../state'
import { newState } from '../new-state'
import type { Difficulty, Talent } from '../record'

const PLEDGE = '白身之约：此世不依天命、不启旧藏、不仗天赋——狂澜既倒，全仗圣躬独挽。'

export function beginReign(difficulty: Difficulty, lots: readonly Talent[] | 'pledged', begun?: () => void): void {
  const pledge = lots === 'pledged'
  startReign({
    waits: `存档镜像尚未读回——请稍候再${pledge ? '开新局' : '领天命'}。`,
    make() {
      const state = newState({ difficulty, talents: pledge ? [] : lots, pledge, tree: pledge ? {} : loadMeta().tree })
      if (pledge) state.flags._startNote = PLEDGE
      return state
    },
    begun,
  })
}

interface Start {
  /** the other campaign, which has its own saves */
  southern?: boolean
  /** said while nobody knows yet what is stored */
  waits: string
  make: () => GameState
  /** called once the reign stands */
  begun?: () => void
}
/** Starts the reign, unless an older one could be lost by it; then the player hears why, and everything stays. Where the store
 * has no room for the oldest, he decides. */
export function startReign(start: Start, letsGo = false): void {
  if (!mirrorReady()) return tip(start.waits, 3000)
  const sealed = _shieldOldMain(start.southern, !letsGo)
  if (sealed === -2) return askToLetGo(() => startReign(start, true))
  if (sealed < 0) return tip('旧档未能封存，请稍候再开新局。', 3000)
  installState(start.make())
  for (const official of S.officials) ops.storeRank?.(official)
  ops._migrateForceKinds?.() // establishment, grade and ghosts of the opening armies
  ops._seedProvGarrisons?.()
  ops.reckonAnnexedLand?.()
  syncTroops()
  save(true)
  start.begun?.()
  ops.showMain?.()
}
function askToLetGo(begin: () => void): void {
  const oldest = _saveLabel(_loadRaw(SAVE_PREV))
  const words = `本机存储已满，只容得下一局封存。此时开新局，现有之局封存，而更早封存的「${oldest}」便不可复得。<br>要留它，请先回主界面，自【存档管理】读回上一局，抄出密文或导出文件。`
  uiConfirm('开新局 · 舍旧档', words, begin, '舍去旧档，开新局')
}
