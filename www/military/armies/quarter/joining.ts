import { ops } from '../../../core/ops'
import { own, S } from '../../../core/state'
import type { ArmyUnit, UnitKind } from '../../register/army'
import { unitOf } from '../../register/doors'
import { foundUnit, type NewUnit } from '../../register/founding'
import { COAST_PROVS } from '../../register/raising'
import { onRoad } from '../../register/strength'

// Which army takes the recruits of a province.

/** The army that its recruits join; one is founded where there is none. */
export function _pickRecruitUnit(prov: string, kind: UnitKind): ArmyUnit {
  return named(prov, kind) ?? local(prov, kind) ?? fleet(prov, kind) ?? found(prov, kind)
}

/** an army of the realm that takes the recruits of its own province, wherever it stands; not while it is on the road */
const NAMED: { [kind in UnitKind]?: Readonly<Record<string, string>> } = {
  shui: { 山东: 'dongjiang' },
  qi: { 陕西: 'sanbian', 辽东: 'guanning' },
}
function named(prov: string, kind: UnitKind): ArmyUnit | undefined {
  const capital = ops._xinjunProv?.() ?? '京师(北直隶)'
  const unit = unitOf(kind === 'bu' && prov === capital ? 'xinjun' : own(NAMED[kind] ?? {}, prov))
  if (!unit || onRoad(unit)) return
  if (unit.id === 'guanning') unit.prov = prov
  unit.prov ??= prov
  return unit
}

const isGone = (prov: string, kind: UnitKind): boolean => !!own(S.provinces, prov)?._garGone?.[kind]
/** Where the standing garrison was struck off, only an army that was raised since takes anybody. A prefecture's guard never does:
 * it cannot march. */
function local(prov: string, kind: UnitKind): ArmyUnit | undefined {
  const raised = kind !== 'pao' && isGone(prov, kind)
  const isClosed = ({ id, _garrison }: ArmyUnit): boolean => !!_garrison || REALM.includes(id) || id.startsWith('fugar_')
  const fit = S.forces.ming.filter((unit) => unit.prov === prov && unit.kind === kind && !isClosed(unit) && (!raised || unit.name.includes('新募')))
  return kind === 'bu' ? fit.sort((a, b) => b.men - a.men)[0] : fit[0]
}
const REALM = ['dongjiang', 'guanning', 'sanbian']

function fleet(prov: string, kind: UnitKind): ArmyUnit | undefined {
  const unit = kind === 'shui' && COAST_PROVS.includes(prov) ? unitOf('shuiying') : undefined
  if (!unit || onRoad(unit) || (unit.prov && unit.prov !== prov)) return
  unit.prov = prov
  return unit
}

type Founded = Pick<NewUnit, 'id' | 'name' | 'supply' | 'morale' | 'note'>
const FOUNDED: Record<'bu' | 'qi' | 'shui' | 'pao', (prov: string, gone: boolean) => Founded> = {
  shui: (prov, gone) => ({
    id: `shui_r_${prov}`,
    name: prov + (gone ? '新募水师' : '水寨'),
    supply: 48,
    morale: 50,
    note: '沿海水寨编练之舟师——耗银造船操练，海防市舶可恃。',
  }),
  qi: (prov, gone) => ({
    id: `qi_r_${prov}`,
    name: prov + (gone ? '新募马队' : '马队'),
    supply: 48,
    morale: 48,
    note: '就地勾补之边骑——可移防驰援，耗饷较步军为巨。',
  }),
  pao: (prov) => ({
    id: `pao_r_${prov}`,
    name: `${prov}红衣炮营`,
    supply: 50,
    morale: 52,
    note: '红衣炮队——攻坚摧城无双，挽运迟缓，涉海无用。',
  }),
  bu: (prov, gone) => ({
    id: `wei_r_${prov}`,
    name: prov + (gone ? '新募步军' : '卫所'),
    supply: 45,
    morale: 42,
    note: '本省卫所勾补之卒——可移防他省，亦可留镇弹压。',
  }),
}
function found(prov: string, kind: UnitKind): ArmyUnit {
  const raised = kind === 'qi' || kind === 'shui' || kind === 'pao' ? kind : 'bu'
  const made = FOUNDED[raised](prov, isGone(prov, raised))
  return foundUnit({ ...made, id: free(made.id), kind: raised, men: 0, cap: 0, prov, _local: true, _recruited: true })
}
/** Another unit may hold the id: it has marched elsewhere since, or it was raised before the garrison was struck off. */
export function free(id: string): string {
  let found = id
  while (unitOf(found)) found += '_xm'
  return found
}
