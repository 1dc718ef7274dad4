import { _q4, _q4Now } from '../core/calendar'
import { change } from '../core/effects'
import { guard } from '../core/guard'
import { ops } from '../core/ops'
import { newReport, type Report } from '../core/report'
import { gain, own, S } from '../core/state'
import { _refugeProv } from '../military/armies/falling/lost'
import { scatterOfficialsFrom, servesIn } from '../military/armies/falling/officials'
import { leavePrefecture, routForcesFrom } from '../military/armies/falling/rout'
import { COAST_PROVS } from '../military/register/raising'
import { keepsArmy, vacateOffice } from '../officials/register/leaving'
import type { OfficialRecord } from '../officials/register/official'
import { isFree } from '../officials/register/out-of-office'
import { _fuMeta } from '../officials/register/prefects'
import { resume } from '../officials/register/prison'
import { stationOf, titleWithout } from '../officials/register/stations'
import { fuSetProv } from '../realm/foreign/changing-hands'
import { isTaken, nmProvBlock } from './owners'
import { moveSeat, seatProvince } from './seat'

// A province changes hands in the southern scenario: everything that hangs on it goes along.

type Taker = 'qing' | 'daxi'

/** Stormed: its troops are routed, its officials die, flee or surrender. */
export function stormed(name: string, by: Taker, unrest: number, report?: Report): void {
  if (!fallsTo(name, by, unrest)) return
  routForcesFrom(name, report)
  ops._fiefFall?.(name, report ?? newReport())
  scatterOfficialsFrom(name, report, by === 'qing' ? 'qing' : 'rebels', '省城陷')
}

/** Given up in good order: troops and officials leave first, and not a man is lost. Returns where the troops have gone. */
export function givenUp(name: string, by: Taker, unrest: number, report?: Report): string[] {
  const refuges = leave(name)
  if (fallsTo(name, by, unrest)) ops._fiefFall?.(name, report ?? newReport())
  return refuges
}
/** All who serve the court there go home unharmed. Returns where the troops have gone. */
export function leave(name: string): string[] {
  const guards = ({ shoubeiFu }: OfficialRecord): boolean => !!shoubeiFu && _fuMeta(shoubeiFu)?.parent === name
  const serves = (official: OfficialRecord): boolean => !official.dead && (servesIn(official, name) || guards(official))
  for (const official of S.officials.filter(serves)) {
    if (keepsArmy(official)) continue
    vacateOffice(official.id)
    Object.assign(official, { post: '', postRole: '', pos: '候任京师' })
  }
  const refuges = new Set<string>()
  for (const unit of S.forces.ming.filter(({ prov }) => prov === name)) {
    unit.prov = refugeOf(name, unit.kind)
    leavePrefecture(unit)
    if (unit.men) refuges.add(unit.prov)
  }
  return [...refuges]
}

/** The court moves because it wants to. Where others rule, its troops come along: no order would reach them any more. */
export function moveCourt(to: string): void {
  const from = seatProvince()
  moveSeat(to, true)
  if (nmProvBlock(from)) leave(from)
}

/** To the court, if it sits elsewhere, on land that obeys it, and they can get there; ships need a harbour. */
function refugeOf(name: string, kind?: string): string {
  const seat = seatProvince()
  const isOpen = seat !== name && !isTaken(seat) && !nmProvBlock(seat) && (kind !== 'shui' || COAST_PROVS.includes(seat))
  return (!isOpen && _refugeProv(name, kind)) || seat
}

/** Nobody guards or governs from afar what is lost. */
function endCommands(name: string): void {
  for (const official of S.officials) {
    if (!isFree(official) || official.post || stationOf(official) !== name) continue
    const title = titleWithout(official, name)
    if (!title && !keepsArmy(official)) vacateOffice(official.id)
    official.pos = title ? resume(official.id, title) : '候任京师'
  }
}

function fallsTo(name: string, by: Taker, unrest: number): boolean {
  const province = own(S.provinces, name)
  if (!province) return false
  if (by === 'qing') province.occupied = true
  else province.daxi = true
  province.watcher = false
  delete province.nmRecoveredQ
  gain(province, 'unrest', unrest, 95)
  endCommands(name)
  ops._wonderLost?.(name, by === 'qing' ? 'qing' : 'rebels')
  guard('fuSetProv', () => fuSetProv(name, by))
  return true
}

/** Whoever has won it in this quarter still stands there, and nobody else marches in. */
export const hasJustComeBack = (name: string): boolean => _q4(S.provinces[name]?.nmRecoveredQ) === _q4Now()
/** It obeys the court again, in name only if it did so before; for a year it pays less. */
export function comesBack(name: string, { people = 0 } = {}): void {
  const province = own(S.provinces, name)
  if (!province) return
  for (const lost of ['occupied', 'daxi', 'lostTo', 'lostQ'] as const) delete province[lost]
  if (province.nmOwner !== 'nominal') province.nmOwner = 'own'
  Object.assign(province, { watcher: false, nmRecoveredQ: _q4Now() })
  ops._wonderRecover(name)
  guard('fuSetProv', () => fuSetProv(name, null))
  if (people) change({ people })
}
