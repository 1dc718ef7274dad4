import { own } from '../../core/state'
import type { ArmyUnit, UnitKind } from './army'

export interface KindOfUnit {
  name: string
  /** silver and grain that ten thousand men cost in a quarter */
  pay: number
  grain: number
  /** said where men are recruited */
  tip: string
}

export const KIND_META: Readonly<Record<UnitKind, KindOfUnit>> = {
  bu: { name: '步军', pay: 2.1, grain: 1, tip: '州县卫所步卒，征剿守城通用' },
  qi: { name: '边骑', pay: 2.8, grain: 1.4, tip: '北地马军，耗饷更巨，野战冲锋' },
  shui: { name: '水师', pay: 3, grain: 0.85, tip: '沿海舟师（东江诸岛驻防之师亦属之），耗银造船操练，海防市舶可恃' },
  pao: { name: '炮军', pay: 3.2, grain: 1.1, tip: '红衣炮队，攻坚摧城无双；然挽运迟缓，涉海无用' },
  hun: { name: '混成军', pay: 2.5, grain: 1.1, tip: '步骑炮混编之军——配比自定，战力、行军、械需皆随其配比' },
  shenji: {
    name: '神机铳营',
    pay: 3.4,
    grain: 1,
    tip: '纯火器之军——会战摧锋克步骑（×1.2），然惧近战缠斗与雨战（×0.7）；季耗火器0.15万/万，武库空则铳为烧杖',
  },
}

/** A kind that the table does not know counts as foot. */
export const kindMeta = (kind: string | undefined): KindOfUnit => own(KIND_META, kind ?? '') ?? KIND_META.bu

/** the two armies of the northern frontier ride in armour, whatever older saves say */
const HEAVY = ['guanning', 'sanbian']

/** Heavy or light; nothing for those who do not ride. */
export function cavalryOf({ id = '', kind, cavType }: Partial<Pick<ArmyUnit, 'id' | 'kind' | 'cavType'>>): 'zhong' | 'qing' | undefined {
  if (kind !== 'qi') return undefined
  return HEAVY.includes(id) ? 'zhong' : (cavType ?? 'qing')
}

/** What a unit is called by its kind; of a kind alone, how that is called. */
export function _kindLabel(kind: string | undefined, unit?: Pick<ArmyUnit, 'label' | 'kind' | 'cavType'>): string {
  if (unit?.label) return unit.label
  if (unit?.kind === 'qi' && unit.cavType) return unit.cavType === 'zhong' ? '重骑' : '轻骑'
  return kindMeta(kind).name
}

/** The shares of a mixed corps, together 1. */
export function _hunMix({ mix }: Pick<ArmyUnit, 'mix'>): { bu: number; qi: number; pao: number } {
  const { bu = 0, qi = 0, pao = 0 } = mix ?? {}
  const all = bu + qi + pao
  return all > 0 ? { bu: bu / all, qi: qi / all, pao: pao / all } : { bu: 1, qi: 0, pao: 0 }
}
