import { own, S } from '../../../core/state'
import type { OfficialRecord } from '../../../officials/register/official'
import { freeOfficial } from '../../../officials/register/out-of-office'
import type { DominionRecord, ProvinceRecord } from '../../provinces/province'
import { domKey } from '../names'

// What is true of a new land now: rules, deeds and panel all ask here.

export const isTaiwan = (name: string): boolean => domKey(name) === '台湾'
/** Governed like the provinces of old. */
export const isInner = ({ status }: DominionRecord): boolean => status === 'integrated' || status === 'province'

/** quarters since it joined the realm */
export const ageOf = ({ sinceY = S.year, sinceQ = S.quarter }: DominionRecord): number => (S.year - sinceY) * 4 + S.quarter - sinceQ

/** Whoever pays by the head pays this much in a quarter. */
export function headTax(land: DominionRecord): number {
  const { status, pop } = land
  if (!pop || status === 'vassal' || status === 'port') return 0
  return Math.max(1, Math.round(pop / (isInner(land) ? 80 : 100)))
}

// ---- who serves there

const TITLES: { readonly [status in DominionRecord['status']]: string } = {
  ...{ vassal: '册使监护', port: '市舶提举' },
  ...{ annexed: '巡抚', integrated: '巡抚', province: '巡抚' },
}
export const titleIn = ({ status }: DominionRecord): string => TITLES[status]

export const governorOf = ({ governor }: DominionRecord): OfficialRecord | undefined => (governor ? freeOfficial(governor.id) : undefined)
export const magistrateOf = ({ magistrate }: DominionRecord): OfficialRecord | undefined => (magistrate ? freeOfficial(magistrate.oid) : undefined)
/** silver that a county magistrate brings in */
export const countyTax = ({ ability = 50 }: OfficialRecord): number => Math.max(1, Math.floor(ability / 40))

/** How many men stand in each land, in ten-thousands: read once for all lands. */
export function readGarrisons(): ReadonlyMap<string, number> {
  const men = new Map<string, number>()
  for (const unit of S.forces.ming) if (unit.prov) men.set(unit.prov, (men.get(unit.prov) ?? 0) + unit.men)
  return men
}

// ---- how close it is to revolt

/** From this unrest on it may rise; a king who has married into the imperial house hesitates. */
export const risesAt = ({ wed }: DominionRecord): number => (wed ? 92 : 80)
export const despairsAt = ({ wed }: DominionRecord): number => (wed ? 28 : 35)

const BY_ITS_OTHER_NAME: Readonly<Record<string, string>> = { 台湾: '台湾府', 苦夷岛: '苦夷' }
/** The province record that carries its households, if it has one. */
export function _domProvRef(name: string): ProvinceRecord | null {
  const land = domKey(name)
  return own(S.provinces, land) ?? own(S.provinces, BY_ITS_OTHER_NAME[land] ?? '') ?? null
}
