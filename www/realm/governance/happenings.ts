import type { QuarterStamp } from '../../core/calendar'
import { stampNow } from '../../core/calendar'
import { chance, pick } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { number, register } from '../../core/saves/shapes'
import { S } from '../../core/state'
import { diffZK, governed, since } from './governed'
import { MINJIAN_EVENTS } from './scenes/folk'
import { GUANYUAN_EVENTS } from './scenes/officialdom'
import { isAffordable, playScene, type StreetScene } from './scenes/scene'

// Small scenes of the realm. The report and the emperor's own tours draw from the same ones, and neither repeats the other.

const SCENES = [...MINJIAN_EVENTS, ...GUANYUAN_EVENTS]

/** Those that were not seen for longer than this distance of stamps. */
export const unseen = (distance: number): StreetScene[] =>
  SCENES.filter((scene) => since(S.flags._mjSeen?.[scene.id]) > distance && isAffordable(scene))

export function show(scene: StreetScene, province: string): void {
  playScene(scene, province)
  S.flags._mjSeen = { ...S.flags._mjSeen, [scene.id]: stampNow() }
}

export function _minjianTick(report: Report): void {
  if (southernScenario() || !chance(0.55 * diffZK())) return
  const [scenes, provinces] = [unseen(24), governed().filter((name) => name !== S.flags.raidFore)] // there everybody is on the walls
  if (!scenes.length || !provinces.length) return
  const [scene, province] = [pick(scenes), pick(provinces)]
  show(scene, province)
  report.line(`${scene.tag}（${province}）：${scene.t}<br><span class="note">${scene.said}</span>`, undefined, [province])
}

flagsHold({ _mjSeen: register(number) })
declare module '../../core/state' {
  interface Flags {
    /** when each scene was last seen */
    _mjSeen: Record<string, QuarterStamp>
  }
}
