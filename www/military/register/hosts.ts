import { DIFFS, levelOf } from '../../core/reign/battle-levels'
import { S } from '../../core/state'
import { hundredths } from './strength'

// Enemies whom the map counts in men, as the battle page lets them stand.

/** Who comes over the wall, and who holds a province: how much of each kind there is in such a host. */
const HOSTS = {
  jin: 'baqi.6,mg.6,bazu.6,mg.6,baqi.5,mg.5',
  rebels: 'mg.8,bazu.5,mg.8,baqi.4,mg.8,mg.8,mg.6,mg.6',
} as const
/** So many ten thousands stand on the battle page: on every difficulty the men whom the map shows. */
export function hostOf(side: keyof typeof HOSTS, men: number): string {
  const parts = HOSTS[side].match(/\d+/g)!.reduce((sum, part) => sum + Number(part), 0)
  const each = (10 * men) / parts / DIFFS[levelOf(S.diff)].foeMen
  return HOSTS[side].replace(/\d+/g, (part) => String(hundredths(Number(part) * each)))
}
