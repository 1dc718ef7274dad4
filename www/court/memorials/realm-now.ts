import { heldProvinces } from '../../core/reign/lands'
import { hungry, reported } from '../../core/reign/reported'
import { inSouth } from '../../core/reign/south'
import { own, S } from '../../core/state'
import { isMarried } from '../../family/harem/ranks'
import { unitOf } from '../../military/register/doors'
import { _inOffice } from '../../officials/offices/at-court'
import { type DisasterKind, disasterKind } from '../../realm/provinces/land/relieved'

// What a memorial states of the realm must be so when it is read.

/** from this kind of disaster */
export function suffers(name: string | undefined, kind: DisasterKind): boolean {
  const province = name ? own(S.provinces, name) : undefined
  return !!province && disasterKind(reported(name!, province)) === kind
}
/** as low as unrest sinks by itself */
const AT_PEACE = 20
/** Its people are not quiet, as far as anybody writes. */
export function restless(name: string | undefined): boolean {
  const province = name ? own(S.provinces, name) : undefined
  return !!province && reported(name!, province).unrest > AT_PEACE
}
/** People have left their homes there. */
export const uprooted = (name: string | undefined): boolean => hungry(name) || (own(S.provinces, name ?? '')?.refugees ?? 0) >= 1
/** so somewhere in the realm */
export const refugeesAbout = (): boolean => Object.keys(S.provinces).some(uprooted)
export const afflicted = (by: RegExp) => (): boolean => heldProvinces().some(([name, province]) => by.test(reported(name, province).disaster ?? ''))

/** Widows of earlier reigns live in the palace. Those of Peking stayed there. */
export const dowagers = (): boolean => !inSouth() || !!S.flags.taiFei?.length
/** theirs, or the emperor's own */
export const ladies = (): boolean => dowagers() || isMarried()

/** the army behind each garrison town */
const ARMIES: Readonly<Record<string, string>> = {
  辽东: 'guanning',
  蓟镇: 'guanning',
  延绥: 'sanbian',
  宁夏: 'sanbian',
  甘肃: 'sanbian',
  固原: 'sanbian',
}
const FED = 50
/** with less in it than this, the treasury cuts what it sends */
const POOR = 100
/** Its soldiers have waited for their pay. */
export const unpaid = (town = ''): boolean => S.treasury < POOR || (unitOf(ARMIES[town] ?? '')?.supply ?? FED) < FED

/** the largest band in any of these provinces, in ten thousands */
export const bandsIn = (...provinces: string[]): number => Math.max(0, ...provinces.map((name) => own(S.forces.rebels, name)?.men ?? 0))

/** He lives, is free, and serves. */
export const serves = (id: string): boolean => S.officials.some((official) => official.id === id && _inOffice(official))
