import { S } from '../../core/state'
import { dominionOf } from '../../realm/foreign/names'
import type { ArmyUnit, UnitKind } from '../register/army'
import { unitOf } from '../register/doors'
import { foundUnit } from '../register/founding'
import { _hunMix, cavalryOf } from '../register/kinds'
import { join, type Troop } from '../register/moving'
import { _forceBookMen, hundredths } from '../register/strength'
import { shortOf } from './roads'

// Men who arrive join their own kind, or are a unit of their own.

export interface Newcomers extends Omit<Troop, 'places'> {
  /** the unit that they left */
  name?: string
  /** an army's men join no garrison */
  field?: 1
}

export function _mergeMarchArrive(to: string, troop: Newcomers): ArmyUnit {
  const unit = hostOf(to, troop) ?? found(to, troop)
  if (unit.kind === 'hun') unit.mix = blended(unit, troop)
  join(unit, { ...troop, places: troop.men })
  return unit
}

/** the largest that fits; guards of a prince or a prefecture take nobody in */
function hostOf(to: string, troop: Newcomers): ArmyUnit | undefined {
  const fits = ({ id, prov, kind, _garrison, _fief }: ArmyUnit): boolean =>
    prov === to && kind === troop.kind && !_fief && !id.startsWith('fugar_') && !(troop.field && _garrison)
  return S.forces.ming
    .filter((unit) => fits(unit) && cavalryOf(unit) === cavalryOf(troop))
    .reduce<ArmyUnit | undefined>((most, unit) => (most && most.men >= unit.men ? most : unit), undefined)
}
function blended(unit: ArmyUnit, troop: Newcomers): ArmyUnit['mix'] {
  const [had, come] = [_hunMix(unit), _hunMix(troop)]
  const part = (kind: keyof typeof had): number => hundredths(had[kind] * _forceBookMen(unit) + come[kind] * troop.men)
  return { bu: part('bu'), qi: part('qi'), pao: part('pao') }
}

// ---- a unit of their own

interface Founding {
  id: string
  name: string
  note: string
}
function foundingOf(to: string, { kind, field, name }: Newcomers): Founding {
  const place = shortOf(to)
  const from = name ? `（原${name}）` : ''
  const abroad = !!dominionOf(to)
  if (kind === 'hun') return { id: `hun_m_${to}`, name: `${place}混成行营`, note: `跨省移防之混成行营${from}。` }
  if (kind === 'shui') return { id: `shui_${to}`, name: `${place}水师`, note: '沿海/藩海水寨编练之舟师。' }
  if (field) {
    const note = `${abroad ? '京营外镇新附之地' : '营伍外镇'}${from}——番号粮饷照旧，非卫所额设。`
    return { id: `fld_${to}_${kind}`, name: `${place}${kind === 'qi' ? '骑兵' : '驻防'}行营`, note }
  }
  return { id: `gar_${to}_${kind}`, name: place + (PLAIN[kind] ?? '卫所'), note: `${abroad ? '新附驻防行营' : '跨省移防行营'}${from}。` }
}
const PLAIN: { readonly [kind in UnitKind]?: string } = { qi: '马队' }

function found(to: string, troop: Newcomers): ArmyUnit {
  const { kind, supply, morale } = troop
  const founding = foundingOf(to, troop)
  while (unitOf(founding.id)) founding.id += '_xm' // that one has marched on since
  const cavType = cavalryOf(troop)
  return foundUnit({ ...founding, kind, ...(cavType && { cavType }), men: 0, cap: 0, supply, morale, prov: to })
}
