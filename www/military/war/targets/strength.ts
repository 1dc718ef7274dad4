import { fmtN, thousandths } from '../../../core/reign/figures'
import { PROV_DATA } from '../../../core/reign/provinces'
import { tec } from '../../../core/reign/reforms'
import { fledSouth, southernScenario } from '../../../core/reign/south'
import { own, S } from '../../../core/state'
import type { ArmyUnit } from '../../register/army'
import { _hunMix, cavalryOf } from '../../register/kinds'
import { _armyTier, realMen } from '../../register/quality'
import { WAR_CONQUEST } from '../conquest/outcomes'
import type { WarTarget } from './target'

// How strong both sides are, on the same scale.

// ---- the realm

/** What its armies are worth together, garrisons too; whoever is in the field does not count. */
export function mingPower(): number {
  if (!S.forces) return 10
  const armies = S.forces.ming.reduce((sum, unit) => sum + worth(unit), 0)
  return fmtN(armies + S.army / 8 + 1.5 * tec('jun'))
}
function worth(unit: ArmyUnit): number {
  const { morale = 50, supply = 50 } = unit
  return realMen(unit) * (0.6 + morale / 250) * (0.6 + supply / 250) * weight(unit) * _armyTier(unit).mult
}
function weight(unit: ArmyUnit): number {
  if (unit.kind === 'qi') return cavalryOf(unit) === 'zhong' ? 1.22 : 1.04
  if (unit.kind === 'shui') return 0.72
  if (unit.kind !== 'hun') return 1
  const { bu, qi, pao } = _hunMix(unit)
  return thousandths(bu + 1.08 * qi + 1.04 * pao)
}

// ---- an enemy

/** The enemy as he is met: `enemy` times `_foeScaleK`. */
export const foePower = (target: WarTarget): number => fmtN(target.enemy() * _foeScaleK(target))

/** He grows with the years, with old hatred, with a neighbour's strength, with the way there. */
export function _foeScaleK(target?: WarTarget): number {
  const years = Math.max(0, S.year - (southernScenario() || (target?.id === 'beifa' && fledSouth()) ? 1644 : 1627))
  let scale = Math.min(2.2, 1 + 0.025 * years)
  const land = target?.id.startsWith('punish_') ? target.id.slice(7) : (target?.foe ?? '')
  if (S.flags[`_hate_${own(WAR_CONQUEST, target?.id ?? '')?.land ?? land}`]) scale += 0.25
  if (!southernScenario() && S.year >= 1637 && /后金|清/.test(land)) scale += 0.1 // he casts guns by now
  scale *= byNeighbour(land) * _farWarK(target?.id ?? '') * (BY_DIFFICULTY[S.diff] ?? 1)
  return thousandths(scale)
}
const BY_DIFFICULTY: Readonly<Record<string, number>> = { hard: 1.12, iron: 1.265 }

function byNeighbour(foe: string): number {
  const neighbour = own(S.siyi ?? {}, _foeSiyiName(foe) ?? '')
  if (!neighbour || neighbour.fallen) return 1
  const { power = 50, stab = 50, alert = 0 } = neighbour
  return thousandths(0.75 + power / 200) * (stab < 35 ? 0.85 : 1) * (alert > 0 ? thousandths(1 + alert / 150) : 1)
}

const NEIGHBOURS: readonly (readonly [named: RegExp, neighbour: string])[] = [
  [/后金|建州|大清/, '后金'],
  [/察哈尔/, '察哈尔部'],
  [/土默特/, '土默特部'],
  [/喀尔喀/, '喀尔喀蒙古'],
  [/卫拉特/, '卫拉特蒙古'],
  [/和硕特/, '和硕特汗国'],
  [/乌思藏/, '乌思藏'],
  [/叶尔羌/, '叶尔羌汗国'],
  [/俄罗斯/, '俄罗斯沙皇国'],
  [/安南/, '安南'],
  [/缅甸/, '缅甸'],
  [/暹罗/, '暹罗'],
  [/日本/, '日本'],
  [/朝鲜/, '朝鲜'],
]
/** The neighbouring power that an enemy belongs to, as its register names it. */
const _foeSiyiName = (foe: string): string | null => NEIGHBOURS.find(([named]) => named.test(foe))?.[1] ?? null

/** the share that an army uses up on its way */
const _FAR_WAR: Readonly<Record<string, number>> = {
  khalkhaw: 0.1,
  yeerqiangw: 0.2,
  kuye: 0.15,
  mobei: 0.15,
  nihon: 0.05,
  annamw: 0.05,
  miandianw: 0.05,
  punish_奥斯曼: 0.35,
  punish_乌思藏: 0.1,
  punish_和硕特汗国: 0.1,
  punish_卫拉特蒙古: 0.15,
  punish_哈萨克: 0.25,
  punish_阿富汗: 0.25,
  punish_波斯: 0.3,
  punish_莫卧儿: 0.25,
  punish_俄罗斯沙皇国: 0.25,
}
/** Every foreign land that is held gives it a place to rest, down to half of the burden. */
function _farWarK(target: string): number {
  const held = Object.keys(S.dominions).filter((land) => !own(PROV_DATA, land)).length
  return thousandths(1 + (own(_FAR_WAR, target) ?? 0) * Math.max(0.5, 1 - 0.04 * held))
}

/** How large the army of the north can grow by the events that feed it. */
export function _qingCap(): number {
  const men = Math.min(54, 36 + 2 * Math.max(0, (S.year ?? 1627) - 1632))
  return Math.round(men * (({ iron: 1.25, hard: 1.12, easy: 0.85 } as Record<string, number>)[S.diff] ?? 1))
}
