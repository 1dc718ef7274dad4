import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { courtCity } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { loss, own, S } from '../../../core/state'
import { domKey } from '../../../realm/foreign/names'
import { plainName } from '../../../realm/map/names'
import type { ArmyUnit } from '../../register/army'
import { lose, unitOf } from '../../register/doors'
import { giveId } from '../../register/founding'
import { _forceBookMen } from '../../register/strength'
import { _refugeProv } from './lost'

/** The armies and garrisons of a fallen province cut their way out, each to a province of its own. */
export function routForcesFrom(province: string, report?: Report): void {
  const fled: Record<string, { names: string[]; fallen: number }> = {}
  for (const unit of S.forces.ming.filter((unit) => unit.prov === province && _forceBookMen(unit) > 0)) {
    const refuge = _refugeProv(province, unit.kind)
    unit.prov = refuge ?? ops.seatProvince()
    leavePrefecture(unit)
    unit.note = `${plainName(province)}失陷时溃围而出之军。` // true wherever it goes from there
    if (!unit.men) continue // everyone is in the field, and will find the way to its new camp
    const { names, fallen } = fled[refuge ?? ''] ?? { names: [], fallen: 0 }
    fled[refuge ?? ''] = { names: [...names, unit.name], fallen: fallen + breakOut(unit) }
  }
  for (const [refuge, { names, fallen }] of Object.entries(fled)) {
    const road = refuge ? `不肯从敌，溃围而出，退驻${refuge}` : `溃围而出，四周皆敌，展转散赴${courtCity()}`
    const lost = fmtN(fallen) ? `兵-40%计 ${fmtN(fallen)} 万、` : ''
    const left = `${lost && '存者十之六七，'}衣甲不全，急宜抚辑。（失地军溃：${lost}士气-15、补给-20）`
    report?.line(`${province}既陷，${names.join('、')}${road}——${left}`, 'warning ruin', [province])
  }
}

/** Returns how many are lost. */
function breakOut(unit: ArmyUnit): number {
  loss(unit, 'morale', 15, 5)
  loss(unit, 'supply', 20, 5)
  return lose(unit, unit.men * 0.4, 0.2)
}

/** A city falls while its province stands: whoever guarded it joins the other armies there. Tells of it. */
export function routGuard(prefecture: string): string {
  const guard = unitOf(`fugar_${prefecture}`)
  if (!guard || !_forceBookMen(guard)) return ''
  leavePrefecture(guard)
  if (!guard.men) return ''
  breakOut(guard)
  return `${guard.name}溃围而出，退归大营，存 ${fmtN(guard.men)} 万`
}

/** In older saves guards stayed in fallen cities, or kept their name where they fled to, and could not march. */
export function freeGuards(): void {
  for (const unit of S.forces.ming) {
    const prefecture = unit.id.replace('fugar_', '')
    const home = prefecture !== unit.id && ops._fuMeta(prefecture)?.parent
    if (home && (domKey(home) !== domKey(unit.prov ?? '') || own(S.fuRaided, prefecture))) leavePrefecture(unit)
  }
}

/** The guard of a prefecture is an army like any other from now on: it can march, and the prefecture may raise a new one. */
export function leavePrefecture(unit: ArmyUnit): void {
  if (!unit.id.startsWith('fugar_')) return
  let id = unit.id.replace('fugar_', 'fled_')
  while (unitOf(id)) id += '_mv'
  giveId(unit, id)
  delete unit.note
}
