import { ops } from '../../ops'
import { appRuntime } from '../../platform'
import { tip } from '../../shell/notice'
import { loadMeta, saveMeta } from './record'

const POINTS = 10

/** Whoever has the game from an app store is welcomed once. */
export function _platformGift(): void {
  const record = loadMeta()
  if (!appRuntime()?.storage || record._platGift) return
  record._platGift = 1
  record.points += POINTS
  saveMeta(true)
  ops.redrawTitle()
  setTimeout(() => tip(`初次见驾，备了一份薄礼：天赋点+${POINTS}。江山换几回都作数，下一局开局便用得上。`, 5200), 800)
}
