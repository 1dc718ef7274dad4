import { tlv } from '../../../core/saves/record'

/** So many ships with silk may sail in a quarter; who has studied the sea in earlier reigns sends more. */
export const silkShips = (): number => 3 + Math.min(2, Math.max(0, tlv('hai') - 2))
