import { random } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { S } from '../../core/state'
import { townOfProv } from '../../officials/register/frontier'
import { CAPITAL } from './later-jin'

const BORDER: readonly string[] = [CAPITAL, '山西', '陕西']

/** Where the next raid comes in: the weaker a province looks from outside, the likelier. */
export function warRaidPick(provinces: readonly string[] = BORDER.filter(provHeld)): string {
  const weights = provinces.map(weakness)
  const drawn = random() * weights.reduce((sum, weight) => sum + weight, 0)
  let passed = 0
  for (const [i, weight] of weights.entries()) {
    passed += weight
    if (drawn < passed) return provinces[i]!
  }
  return CAPITAL
}
function weakness(name: string): number {
  const { fort = 5, unrest = 0 } = S.provinces[name] ?? {}
  const town = townOfProv(name)
  return 1 + (town && S.flags[`cut_${town.id}`] ? 1.2 : 0) + (fort <= 2 ? 0.6 : 0) + (unrest >= 60 ? 0.4 : 0)
}
