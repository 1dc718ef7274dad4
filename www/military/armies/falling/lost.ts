import { guard } from '../../../core/guard'
import { ops } from '../../../core/ops'
import { pick } from '../../../core/random'
import { isHeld, provHeld, provinceNamed } from '../../../core/reign/lands'
import { southernScenario } from '../../../core/reign/south'
import { own, S } from '../../../core/state'
import { COAST_PROVS } from '../../register/raising'
import { PROV_ADJ } from './neighbours'

// Which provinces are lost, and where whoever leaves one can go.

const ownerInSouth = (name: string): string | null | undefined => guard('nmOwnerOf', () => ops.nmOwnerOf?.(name))

export function _provLost(name: string): boolean {
  const province = provinceNamed(name)
  return !!province && !province.offmap && !province._absorbed && !isHeld(province)
}

/** The court's own province falls by the story alone, and the reign with it. */
export const isCourts = (name: string): boolean => name === ops.seatProvince()

/** It can take in an army: neither lost, nor held in name alone. */
function isRefuge(name: string): boolean {
  return provHeld(name) && (!southernScenario() || ownerInSouth(name) === 'own')
}
/** The neighbours that still stand, else all provinces that do. */
function refugesOf(province: string): readonly string[] {
  const near = (own(PROV_ADJ, province) ?? own(ops.DOM_GATE ?? {}, province) ?? []).filter(isRefuge)
  if (near.length) return near
  return (southernScenario() && nearestRefuges(province)) || Object.keys(S.provinces).filter((name) => name !== province && isRefuge(name))
}
/** In the south some provinces lie alone, deep in the enemy's land: nobody breaks through to them while others are nearer. */
function nearestRefuges(province: string): readonly string[] | undefined {
  const passed = new Set([province])
  for (let ring = [province]; ring.length; ) {
    ring = [...new Set(ring.flatMap((name) => own(PROV_ADJ, name) ?? []))].filter((name) => !passed.has(name))
    for (const name of ring) passed.add(name)
    const found = ring.filter(isRefuge)
    if (found.length) return found
  }
  return undefined
}
/** For a fleet another coast, as long as the throne has one. */
export function _refugeProv(province: string, kind?: string): string | undefined {
  const ports = kind === 'shui' ? COAST_PROVS.filter((name) => name !== province && isRefuge(name)) : []
  const refuges = ports.length ? ports : refugesOf(province)
  return refuges.length ? pick(refuges) : southernRefuge(province)
}
/** A southern court takes its men in even where its province is fought over, or obeys the rival. */
const southernRefuge = (province: string): string | undefined => (southernScenario() && !isCourts(province) ? ops.seatProvince() : undefined)
