import { guard } from '../core/guard'
import { factionPower } from '../officials/offices/parties'

/** Whether a party is strong enough at court to put its own prince on the throne. Who cannot be measured is. */
export function _facShareGE(party: string, share: number): boolean {
  const power = guard('_facShareGE', () => factionPower())
  if (!power) return true
  const total = Object.values(power).reduce((sum, weight) => sum + weight, 0) || 1
  return (power[party] ?? 0) / total >= share
}
