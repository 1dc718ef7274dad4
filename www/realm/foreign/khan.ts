import { S } from '../../core/state'

/** Who leads the Chahar: once smallpox has taken the old khan, his son leads whoever is left. */
export const khanOfChahar = (): string => (S.siyi?.察哈尔部?.fallen ? '额哲' : '林丹汗')
