import { messageOf } from '../../core/guard'
import { int } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { FORCES_INIT } from '../../core/reign/forces'
import { tip } from '../../core/shell/notice'
import { copyOf, own, S } from '../../core/state'
import type { ArmyUnit } from './army'
import { countArmy } from './counting'
import { unitOf } from './doors'
import { comeHome } from './field'
import { completeUnit, foundUnit } from './founding'
import { KIND_META } from './kinds'
import { forgetEmpty, join, moveMen } from './moving'
import { _forceNameBanned } from './names'
import { _forceBookMen, type Drawn, firstCap, hundredths } from './strength'

// What other versions and other hands have left in the register. It is mended when a reign is loaded, not before each reading.

export function _migrateForceKinds(): void {
  const first = new Map<string, ArmyUnit>()
  const away = S._forceAway ?? {}
  S.forces.ming = S.forces.ming.filter((unit) => {
    mend(unit)
    unit.cap ??= firstCap(unit, _forceBookMen(unit) + (away[unit.id] ?? 0))
    completeUnit(unit)
    const twin = first.get(unit.id)
    if (twin) join(twin, { ...unit, places: unit.men })
    else first.set(unit.id, unit)
    return !twin
  })
  takeBackMarching()
  comeHome(away)
  delete S._forceAway
}

const KINDS: Readonly<Record<string, ArmyUnit['kind']>> = { guanning: 'qi', sanbian: 'qi', dongjiang: 'shui', shuiying: 'shui' }
function mend(unit: ArmyUnit): void {
  unit.id ||= `fz_${(unit.name || '军').length}_${int(10000, 99999)}`
  if (!own(KIND_META, unit.kind)) unit.kind = own(KINDS, unit.id) ?? 'bu'
  if (unit.id === 'dongjiang') unit.prov ??= '山东'
  if (_forceNameBanned(unit.name)) unit.name = properName(unit)
  unit.men = hundredths(Math.max(0, unit.men))
  if (unit.cap !== undefined) unit.cap = Math.max(0, unit.cap)
  if (unit.ghost !== undefined) unit.ghost = Math.min(1, Math.max(0, unit.ghost))
  forgetEmpty(unit)
}
function properName({ id, _origName }: ArmyUnit): string {
  if (_origName && !_forceNameBanned(_origName)) return _origName
  return FORCES_INIT.ming.find((unit) => unit.id === id)?.name ?? '营兵'
}

/** A unit that marched whole was once struck off, and the order carried its record. An order whose unit is gone carries men like
 * any other. */
function takeBackMarching(): void {
  for (const march of S.marchQueue) {
    const carried = march.unit as ArmyUnit | string | undefined
    if (typeof carried === 'object') {
      mend(carried)
      delete carried.prov
      march.unit = foundUnit(unitOf(carried.id) ? { ...carried, id: `${carried.id}_mv` } : carried).id
    } else if (!unitOf(carried)) delete march.unit
  }
}

/** The capital army was one unit before it was three camps; each takes its share of the men. */
export function _splitCapitalArmy(): void {
  for (const unit of S.forces.ming) if (unit.prov === '京师') unit.prov = '京师(北直隶)'
  const army = unitOf('jingying')
  if (!army || unitOf('sanqianying')) return
  const camps = FORCES_INIT.ming.filter((unit) => unit.label === '京营')
  const [first, ...others] = camps as [ArmyUnit, ...ArmyUnit[]]
  const { men, supply, morale } = army
  const all = camps.reduce((sum, camp) => sum + camp.men, 0)
  Object.assign(army, { name: first.name, label: first.label, note: first.note })
  for (const camp of others) moveMen(army, foundUnit({ ...camp, supply, morale, men: 0, cap: 0 }), fmtN((men * camp.men) / all))
}

/** 修葺兵册: for the player, when the roster cannot be drawn. */
export function forceSanitize(): void {
  try {
    S.forces ??= copyOf(FORCES_INIT)
    const units: unknown[] = Array.isArray(S.forces.ming) ? S.forces.ming : []
    S.forces.ming = units.filter((unit): unit is ArmyUnit => typeof unit === 'object' && !!(unit as ArmyUnit | null)?.name)
    for (const unit of S.forces.ming) {
      unit.men = figure(unit.men, 0)
      unit.supply = figure(unit.supply, 50)
      unit.morale = figure(unit.morale, 50)
      if (unit.vet !== undefined) unit.vet = figure(unit.vet, 0)
      if (unit.cap !== undefined) unit.cap = figure(unit.cap, unit.men)
    }
    _migrateForceKinds()
    countArmy()
    tip('兵册已自正——坏籍剔除、越格收束。', 3200)
  } catch (error) {
    tip(`修葺未成：${messageOf(error)}`, 3600)
  }
}
function figure(value: unknown, otherwise: number): number {
  const found = Number(value)
  return value !== null && value !== '' && Number.isFinite(found) ? found : otherwise
}

declare module '../../core/state' {
  interface GameState {
    /** men who were away for a battle, in saves of older versions */
    _forceAway?: Drawn | null
  }
}
