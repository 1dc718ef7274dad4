import { marked } from '../../core/marks'
import { S } from '../../core/state'
import { unitOf } from '../../military/register/doors'
import { placeHeld } from '../../realm/map/held'
import type { Regime } from '../record'
import { isSeat } from '../seat'

// What must be so before anybody writes to a court in the south.

export const all =
  (...gates: (() => boolean)[]) =>
  (): boolean =>
    gates.every((gate) => gate())
export const under = (regime: Regime) => (): boolean => S.nmRegime === regime
/** the regent's court faces the enemy across the river */
export const onRiver = (): boolean => S.nmRegime === 'luwang' && !S.flags.nm_seaCourt
export const either =
  (...places: string[]) =>
  (): boolean =>
    places.some(placeHeld)
/** it still has a coast */
export const bySea = either('福建', '浙江', '广东')
export const lost = (province: string) => (): boolean => !placeHeld(province)
/** the old capital is the enemy's: people still flee from the north, and nobody there asks for terms */
export const northLost = lost('京师(北直隶)')

/** its army is out to win a province back */
export const afield = (): boolean => !!S.nmExp

/** It sits where it found a roof; the southern capital has walls, halls and a library. */
export const inExile = (): boolean => !isSeat('南直隶')

/** the lord of the sea serves the court */
export const withSeaLord = (): boolean => S.nmRegime === 'longwu' && !S.flags.nm_zhengGone
export const hasRival = (): boolean => !S.flags.nm_rivalDead
/** the former rebels serve as 忠贞营 */
export const hasCamp = (): boolean => marked('nm_zhongzhen') || !!unitOf('zhongzhen2')
export const noCamp = (): boolean => !hasCamp()

/** his ministers see the enemy coming, and a way out */
export const canFlee = (): boolean =>
  S.nmRegime === 'longwu' && isSeat('福建') && !S.flags.nm_zhengBetrayed && !S.provinces.江西?.watcher && placeHeld('江西')
