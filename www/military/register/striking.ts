import { ops } from '../../core/ops'
import { S } from '../../core/state'
import type { ArmyUnit } from './army'
import { countArmy } from './counting'
import { kindInField } from './field'
import { handOver } from './founding'
import { addArms, detach, join, takeArms } from './moving'
import { _forceCap, onRoad } from './strength'

// How a unit ends.

/** Strikes a unit off the register: its commander gives back his seal, its monitor goes home. Merged into an `heir`, it hands over
 * its men, also those in the field, with arms and places. Disbanded, its arms enter the arsenal, and whoever is in the field finds
 * a place in the reserve camp when he comes home; where the others go is the caller's matter. A unit on the road stays: false. */
export function strikeOff(unit: ArmyUnit, heir?: ArmyUnit): boolean {
  if (onRoad(unit) || heir === unit) return false
  if (heir) merge(unit, heir)
  else addArms(S.arms, takeArms(unit))
  handOver(unit.id, heir?.id ?? kindInField(unit))
  release(unit, heir ? '所部并营，缴还兵符' : '所部撤编，缴还兵符')
  _forceGoneMark(unit)
  S.forces.ming = S.forces.ming.filter((other) => other !== unit)
  countArmy()
  return true
}

/** The name that stays keeps its record. */
function merge(unit: ArmyUnit, heir: ArmyUnit): void {
  const { zhanli } = heir
  const places = _forceCap(unit)
  const equip = takeArms(unit)
  join(heir, { ...(detach(unit, unit.men, places) ?? { ...unit, men: 0, places }), equip })
  if (zhanli !== undefined) heir.zhanli = zhanli
  else delete heir.zhanli
}

function release({ id }: ArmyUnit, line: string): void {
  for (const official of S.officials) {
    if (official.ledArmy !== id) continue
    delete official.ledArmy
    ops.cvAdd(official, line)
  }
  delete S.armyMonitors?.[id]
}

/** A province whose standing garrison is struck off raises none of that kind again. */
export function _forceGoneMark({ prov, kind, _garrison, _fief }: ArmyUnit): void {
  const province = S.provinces[prov ?? '']
  if (province && _garrison && !_fief) province._garGone = { ...province._garGone, [kind]: 1 }
}

declare module '../../realm/provinces/province' {
  interface ProvinceRecord {
    /** kinds whose standing garrison was struck off */
    _garGone?: { [kind: string]: 1 }
  }
}
