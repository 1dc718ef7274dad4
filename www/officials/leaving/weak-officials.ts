import { officialAge } from '../../core/reign/age'
import { S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import { awaitsVerdict, isDisgraced, isFree } from '../register/out-of-office'
import { _retireCost } from '../register/retirement-grant'
import { _grantRetire } from './retirement'

// Whom the screening finds too weak for office. The old may go home; the young can still learn.

const ENOUGH = 60
const OLD = 45

export interface Weak {
  official: OfficialRecord
  age: number
  old: boolean
}
export function readWeak(): { elders: Weak[]; juniors: Weak[] } {
  const weak = S.officials
    .filter((official) => isFree(official) && able(official) < ENOUGH && !official.faction?.includes('宦'))
    .filter((official) => !isDisgraced(official) && !awaitsVerdict(official) && !/致仕归田/.test(official.pos ?? ''))
    .sort((a, b) => able(a) - able(b))
    .map((official) => ({ official, age: officialAge(official) }))
    .map((weak) => ({ ...weak, old: weak.age >= OLD }))
  return { elders: weak.filter(({ old }) => old), juniors: weak.filter(({ old }) => !old) }
}
const able = ({ ability }: OfficialRecord): number => ability ?? 50

export const grantsOf = (officials: readonly OfficialRecord[]): number => officials.reduce((sum, official) => sum + _retireCost(official), 0)

/** Sends them home in their order, as far as the emperor's energy goes. Returns who went. */
export function retireInTurn(officials: readonly OfficialRecord[]): OfficialRecord[] {
  const gone: OfficialRecord[] = []
  for (const official of officials) {
    if (S.energy < 1 || _grantRetire(official)) break
    S.energy -= 1
    gone.push(official)
  }
  return gone
}
