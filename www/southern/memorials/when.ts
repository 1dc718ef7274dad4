import { marked } from '../../core/marks'
import { S } from '../../core/state'
import { princeAge, princes } from '../../family/children/house'
import { unitOf } from '../../military/register/doors'
import { placeHeld } from '../../realm/map/held'
import { isTaken, nmOwnerOf } from '../owners'
import type { Regime } from '../record'
import { isSeat } from '../seat'

// What must be so before anybody writes to a court in the south.

export const all =
  (...gates: (() => boolean)[]) =>
  (): boolean =>
    gates.every((gate) => gate())
export const under = (regime: Regime) => (): boolean => S.nmRegime === regime
/** the regent has not taken to his ships */
export const ashore = (): boolean => S.nmRegime === 'luwang' && !S.flags.nm_seaCourt
/** … and faces the enemy across the river, who leaves when Nanjing is won back */
export const onRiver = (): boolean => ashore() && isTaken('南直隶')
export const either =
  (...places: string[]) =>
  (): boolean =>
    places.some(placeHeld)
/** it still has a coast */
export const bySea = either('福建', '浙江', '广东')
/** An enemy sits there; the other court of the dynasty is none. */
export const lost = (province: string) => (): boolean => isTaken(province)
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

/** Fujian feeds the court that sits in it, and none of the rich lands around pays its share */
export const feedsAlone = (): boolean =>
  S.nmRegime === 'longwu' && isSeat('福建') && !['浙江', '南直隶', '广东'].some((name) => nmOwnerOf(name) === 'own')
/** those who fled from both capitals are still on the road, and the heir who was lost there would still be a boy */
export const soonAfter = (): boolean => S.year < 1650
/** old enough to play with a dog, and no man yet */
export const withBoy = (): boolean => princes().some((prince) => princeAge(prince) >= 3 && princeAge(prince) < 14)

/** his ministers see the enemy coming, and a way out */
export const canFlee = (): boolean =>
  S.nmRegime === 'longwu' && isTaken('南直隶') && isSeat('福建') && !S.flags.nm_zhengBetrayed && !S.provinces.江西?.watcher && placeHeld('江西')

/** the reign has a coin of its own, whoever asked for it */
export const COINED = ['nm_qian', 'nm250_zhuju', 'nmx_cw04', 'nm_lu_zhushan'].map((id) => `done_${id}`)
