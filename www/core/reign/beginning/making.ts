import { syncTroops } from '../../keepers'
import { ops } from '../../ops'
import { _shieldOldMain, mirrorReady, save } from '../../saves'
import { loadMeta } from '../../saves/record'
import { tip } from '../../shell/notice'
import { installState, S } from '../../state'
import { newState } from '../new-state'
import type { Difficulty, Talent } from '../record'

const PLEDGE = '白身之约：此世不依天命、不启旧藏、不仗天赋——狂澜既倒，全仗圣躬独挽。'

/** Starts the reign, unless an older one could be lost by it; then the player hears why, and everything stays. */
export function beginReign(difficulty: Difficulty, lots: readonly Talent[] | 'pledged'): boolean {
  const pledge = lots === 'pledged'
  const refusal = whyNotYet(pledge)
  if (refusal) {
    tip(refusal, 3000)
    return false
  }
  installState(newState({ difficulty, talents: pledge ? [] : lots, pledge, tree: pledge ? {} : loadMeta().tree }))
  for (const official of S.officials) ops.pinOf?.(official) // it stores the rank of the first seat, which outlasts it
  if (pledge) S.flags._startNote = PLEDGE
  if (ops._mingMenByKind) ops._seedProvGarrisons?.() // or the garrisons would count as armies
  syncTroops()
  save(true)
  ops.showMain?.()
  return true
}
function whyNotYet(pledge: boolean): string {
  if (!mirrorReady()) return pledge ? '存档镜像尚未读回——请稍候再开新局。' : '存档镜像尚未读回——请稍候再领天命。'
  return _shieldOldMain() < 0 ? '旧档未能封存，请稍候再开新局。' : ''
}

declare module '../../ops' {
  interface Coming {
    /** writes the standing garrisons of all provinces into the army register */
    _seedProvGarrisons: () => void
  }
}
