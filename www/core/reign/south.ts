import { S } from '../state'

// The three ways to ask where the court is.

/** in Nanjing or beyond, whichever way it came there */
export const inSouth = (): boolean => !!S.nanming
/** its city, as everybody calls it */
export const courtCity = (): string => (inSouth() ? '行在' : '京师')
/** the garrisons that look north, where the heads of traitors are shown */
export const northernTowns = (): string => (inSouth() ? '诸镇' : '九边')
/** the scenario that begins there in 1645 */
export const southernScenario = (): boolean => !!S.nmMode
/** it fled there in the middle of this reign */
export const fledSouth = (): boolean => !!S.nanming && !S.nmMode
