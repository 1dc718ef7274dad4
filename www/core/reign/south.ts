import { S } from '../state'

// The three ways to ask where the court is, and what goes by another name in exile.

/** in Nanjing or beyond, whichever way it came there */
export const inSouth = (): boolean => !!S.nanming
/** the scenario that begins there in 1645 */
export const southernScenario = (): boolean => !!S.nmMode
/** it fled there in the middle of this reign */
export const fledSouth = (): boolean => !!S.nanming && !S.nmMode

/** its city, as everybody calls it */
export const courtCity = (): string => (inSouth() ? '行在' : '京师')
/** … and in short, as in 在京 */
export const courtTown = (): string => (inSouth() ? '行在' : '京')
/** who watches over it */
export const guards = (): string => (inSouth() ? '行营' : '京营')
/** those who wait for their pay on its borders */
export const borderArmies = (): string => (inSouth() ? '诸军' : '边军')
/** the garrisons that look north, where the heads of traitors are shown */
export const northernTowns = (): string => (inSouth() ? '诸镇' : '九边')
