import type { ArmyUnit } from '../military/register/army'
import type { OfficialRecord } from '../officials/register/official'
import { stampNow } from './calendar'
import { guard } from './guard'
import { ops } from './ops'
import { chance, int } from './random'
import { reigning, S } from './state'

// Small operations that keep the run sound while every module writes into it.

const tenths = (value: number): number => Math.round(value * 10) / 10
const whole = (value: number, most = 100): number => Math.round(Math.min(most, Math.max(0, value)))

const FAVOURS = ['people', 'wenguan', 'eunuch', 'xungui', 'army', 'gentry', 'harem', 'foreign', 'fanbu', 'zongshi'] as const

/** Bounds and rounds every meter and account. Every action ends with it. */
export function clamp(): void {
  for (const key of FAVOURS) if (S[key] !== undefined) S[key] = whole(S[key])
  S.partyHeat = tenths(Math.min(100, Math.max(0, S.partyHeat)))
  S.treasury = tenths(Math.max(-200, S.treasury))
  S.energy = whole(S.energy)
  S.grain = tenths(Math.max(0, S.grain))
  S.troops = tenths(Math.max(0, S.troops))
  S.intel = whole(S.intel, 150)
  S.authority = whole(S.authority)
  S.neichu = tenths(Math.max(0, S.neichu))
  guard('clamp', clampRegisters)
  if (S.shaanxi >= 1) S.flags.sxRose = 1
  giveOwnIds()
  ops._dedupePrinceNames?.()
  guard('lineage', () => ops._repairLineageHonors?.())
  dropStaleGenerals()
  ops.syncHud?.()
}

function clampRegisters(): void {
  for (const province of Object.values(S.provinces ?? {})) {
    province.unrest = whole(province.unrest)
    province.morale = whole(province.morale)
    if (province.popN !== undefined) province.popN = tenths(province.popN)
    if (province.fort !== undefined) province.fort = tenths(province.fort)
  }
  for (const land of Object.values(S.dominions)) {
    land.unrest = whole(land.unrest)
    land.morale = whole(land.morale)
    if (land.guihua !== undefined) land.guihua = tenths(Math.min(100, Math.max(0, land.guihua)))
    if (land.tax !== undefined) land.tax = tenths(land.tax)
  }
  if (!S.forces) return
  for (const unit of S.forces.ming) {
    unit.supply = whole(unit.supply)
    unit.morale = whole(unit.morale)
    if (unit.zhanli !== undefined) unit.zhanli = tenths(unit.zhanli)
    unit.men = Math.round(unit.men * 100) / 100
  }
  S.forces.ming = mergeTwins(S.forces.ming)
}

/** Two units under one id are one unit that somebody added twice. */
function mergeTwins(units: ArmyUnit[]): ArmyUnit[] {
  const first = new Map<string, ArmyUnit>()
  return units.filter((unit) => {
    const twin = unit.id ? first.get(unit.id) : undefined
    if (twin) twin.men = tenths(twin.men + unit.men)
    else if (unit.id) first.set(unit.id, unit)
    return !twin
  })
}

function giveOwnIds(): void {
  const taken = new Set<string>()
  for (const official of S.officials) {
    official.id ||= `of${int(0, 999_999_999)}`
    if (taken.has(official.id)) {
      const id = official.id
      let n = 2
      while (taken.has(`${id}_${n}`)) n++
      official.id = `${id}_${n}`
    }
    taken.add(official.id)
  }
}

/** A land keeps its general only while he is free and still posted there. */
function dropStaleGenerals(): void {
  const inCommand = (land: string, name: string, key: 'genProv' | 'genDom'): OfficialRecord | undefined =>
    S.officials.find((o) => o[key] === land && o.name === name && !o.dead && !o.jailed && (key === 'genDom' || o.post === land))
  for (const [name, province] of Object.entries(S.provinces ?? {})) {
    if (!province.general) continue
    const general = inCommand(name, province.general.name, 'genProv')
    province.general = general ? { name: general.name, ability: general.ability } : null
  }
  for (const [name, land] of Object.entries(S.dominions)) {
    if (!land.general) continue
    const general = inCommand(name, land.general.name, 'genDom')
    land.general = general ? { name: general.name, ability: general.ability } : null
  }
  const zheng = S.officials.find((o) => o.id === 'zheng')
  const fujian = S.provinces?.福建
  if (zheng && !zheng.dead && !zheng.jailed && zheng.genProv === '福建' && zheng.post === '福建' && fujian && !fujian.general)
    fujian.general = { name: zheng.name, ability: zheng.ability }
}

/** The total of the army register, with the men who are on the march. Standing garrisons are no army. */
export function syncTroops(): void {
  const total = ops._mingMenByKind?.().all
  const units = S.forces.ming.reduce((sum, unit) => sum + (unit._garrison ? 0 : unit.men), 0)
  const marching = S.marchQueue.reduce((sum, march) => sum + march.men, 0)
  S.troops = tenths(Math.max(0, total ?? units + marching))
  ops.syncHud?.()
}

/** Counts one of the run's statistics. */
export function bump(name: string, amount = 1): void {
  if (!reigning()) return
  S.stats[name] = (S.stats[name] ?? 0) + amount
  if (name !== 'warWin') return
  ops.courtShift?.(2)
  if (S.partyHeat >= 55 && S.flags._tanheQ !== stampNow() && chance(0.4)) {
    S.flags._tanheQ = stampNow()
    guard('tanhe', () => ops._tanheMemorial?.())
  }
}

declare module './ops' {
  interface Coming {
    _dedupePrinceNames: () => void
    _repairLineageHonors: () => unknown
    _mingMenByKind: () => { all: number }
    courtShift: (change: number) => void
  }
}
