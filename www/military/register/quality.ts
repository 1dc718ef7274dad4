import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { hasTech } from '../../core/reign/reforms'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { list, text } from '../../core/saves/shapes'
import { S } from '../../core/state'
import { afresh } from '../../core/wordings'
import type { ArmyUnit } from './army'
import { _forceBookMen, _forceDrawn, hundredths } from './strength'

// What a unit is worth beyond its number: its grade, the battles that it has seen, and how many of its men exist.

// ---- the grade

export const VET_NAME = ['练营', '老兵', '精锐', '王牌'] as const

/** 0 to 3 */
export function _vetOf(unit: ArmyUnit): number {
  const grade = unit.vet ?? firstGrade(unit)
  return Number.isFinite(grade) ? Math.min(3, Math.max(0, Math.round(grade))) : 1
}
function firstGrade({ id, kind, _garrison }: ArmyUnit): number {
  if (id === 'guanning' || id === 'xinjun') return 2
  if (id === 'jingying' || kind === 'qi') return 1
  return _garrison ? 0 : 1
}

const ACE = 3
/** with so many aces under arms, nobody else becomes one */
const ENOUGH_ACES = 8
export const _wangpaiMen = (): number => hundredths(S.forces.ming.reduce((sum, unit) => sum + (_vetOf(unit) === ACE ? _forceBookMen(unit) : 0), 0))

/** One grade up, to `most` at best; true when it rose. */
export function _vetPromote(unit: ArmyUnit, most = ACE): boolean {
  const next = _vetOf(unit) + 1
  if (next > Math.min(most, ACE) || (next === ACE && _wangpaiMen() >= ENOUGH_ACES)) return false
  unit.vet = next
  return true
}
/** One grade down, unless old battles hold it together; true when it fell. */
export function _vetDemote(unit: ArmyUnit): boolean {
  const grade = _vetOf(unit)
  if (!grade || (_zhanliOf(unit).tier >= 2 && chance(0.5))) return false
  unit.vet = grade - 1
  return true
}

// ---- the battles that it has seen

/** from which record on, the name, and its colour where it is shown */
const ZHANLI_TIERS = [
  [0, '新募', '#795c30'],
  [20, '堪战', '#6b5330'],
  [45, '善战', '#7a5a20'],
  [70, '锐士', '#8a5510'],
  [90, '王牌', '#825a08'],
] as const

export interface CombatRecord {
  z: number
  /** 0 to 4 */
  tier: number
  name: string
  color: string
}
export function _zhanliOf(unit: Pick<ArmyUnit, 'zhanli'>): CombatRecord {
  const z = Math.round(unit.zhanli ?? 0)
  const tier = Math.max(0, ZHANLI_TIERS.filter(([from]) => z >= from).length - 1)
  const [, name, color] = ZHANLI_TIERS[tier]!
  return { z, tier, name, color }
}

export function _zhanliAdd(unit: ArmyUnit | undefined, by: number): void {
  if (!unit) return
  const before = _zhanliOf(unit).tier
  unit.zhanli = Math.min(100, Math.max(0, fmtN((unit.zhanli ?? 0) + by)))
  const { tier, name } = _zhanliOf(unit)
  if (tier > before) S.flags.risen = [...(S.flags.risen ?? []), `${unit.name}【${name}】`]
}
/** New men thin out the old ones, who pass on what they know: a quarter of the record always stays. `had` counts the men in
 * the field too. */
export function _zhanliDilute(unit: ArmyUnit | undefined, had: number, added: number): void {
  if (unit?.zhanli) unit.zhanli = fmtN(unit.zhanli * Math.max(0.25, had / Math.max(0.1, had + added)))
}

// ---- what it is worth in a battle

const WORTH = {
  wang: { k: 'wang', name: '王牌', mult: 1.22, color: '#6a3a8a' },
  jing: { k: 'jing', name: '精锐', mult: 1.12, color: '#8a5a20' },
  kan: { k: 'kan', name: '堪战', mult: 1, color: '#4a6a3a' },
  tian: { k: 'tian', name: '填线', mult: 0.85, color: '#a03a2a' },
} as const
export type BattleTier = (typeof WORTH)[keyof typeof WORTH]

export function _armyTier(unit: ArmyUnit): BattleTier {
  const { morale = 50, supply = 50 } = unit
  const condition = morale * 0.55 + supply * 0.35 + S.armsQ * 0.1
  const grade = _vetOf(unit)
  if (condition >= 80 && grade >= 3) return WORTH.wang
  if (condition >= 72 && grade >= 2) return WORTH.jing
  return condition >= 48 ? WORTH.kan : WORTH.tian
}

// ---- ghosts: men who stand in the book, draw pay and do not exist

const GHOSTS: Readonly<Record<string, number>> = { xinjun: 0, guanning: 0.12, jingying: 0.25, dongjiang: 0.22, sanbian: 0.18 }
/** the share of ghosts with which a unit begins */
function GHOST_DEFAULT({ id, name, _garrison }: Pick<ArmyUnit, 'id' | 'name' | '_garrison'>): number {
  const known = Object.keys(GHOSTS).includes(id) ? GHOSTS[id] : undefined
  if (known !== undefined) return known
  if (_garrison || id.startsWith('gar_')) return 0.3
  if (id.startsWith('shui_')) return 0.25
  if (name.includes('藩兵')) return 0.08
  return southernScenario() ? 0.3 : 0.18
}
export const _ghostOf = (unit: ArmyUnit): number => unit.ghost ?? GHOST_DEFAULT(unit)
/** who would answer at a muster */
export const realMen = (unit: ArmyUnit): number => hundredths((unit.men ?? 0) * (1 - _ghostOf(unit)))
/** with those in the field, who were counted as they marched */
export const countedMen = (unit: ArmyUnit): number => hundredths(realMen(unit) + _forceDrawn(unit.id))

const EMPTY_FILES = [
  '行间窃议实不及八成',
  '点名时，有人应了两声',
  '数他们的灶，十个里冷着两个',
  '月米照册发下，营门外当日便有人卖',
  '夜里换岗，换了人，咳嗽声还是那几个',
]
/** A quarter of padded rolls. Who was mustered this year is watched, and pads nothing. */
export function ghostQuarter(report?: Report): void {
  const graft = ops.avgGraft() >= 50
  const pace = hasTech('junji') ? 0.5 : 1
  const most = S.intel >= 50 ? 0.3 : 0.35
  let worst: ArmyUnit | undefined
  for (const unit of S.forces.ming) {
    const share = _ghostOf(unit)
    if (unit._verY === S.year) continue
    const grown = share + (0.004 + (graft ? 0.004 : 0) + (unit._garrison ? 0.004 : 0)) * pace
    unit.ghost = Math.min(most, Math.round(grown * 1000) / 1000)
    if (unit.ghost > share && unit.ghost > (worst?.ghost ?? 0)) worst = unit
  }
  if (S.quarter !== 1 || S.intel < 40 || (worst?.ghost ?? 0) < 0.2) return
  report?.line(
    `厂卫岁报：${worst!.name}册籍疑有虚额——册载 ${fmtN(_forceBookMen(worst))} 万，${afresh('虚额', EMPTY_FILES)}。陛下属意，可【点验清饷】。`,
    'warning',
  )
}

declare module './army' {
  interface ArmyUnit {
    /** the year of its last muster */
    _verY?: number
  }
}

flagsHold({ risen: list(text) })
declare module '../../core/state' {
  interface Flags {
    /** units that have risen a tier since the last report, as the report names them */
    risen: string[]
  }
}
