import { change } from '../../../core/effects'
import { marked } from '../../../core/marks'
import { jinFled } from '../../../core/reign/later-jin'
import { S } from '../../../core/state'
import type { EnemyArmy } from '../../register/army'
import { weaken } from '../../register/enemy'
import type { WarTarget } from './target'

/** The army of the north, as long as there is one. */
export const laterJin = (): EnemyArmy | undefined => S.forces?.qing
export const jinMen = (): number => laterJin()?.men ?? 0
/** what is left of it once Liaodong is lost, as long as its old home is not */
export const IN_OLD_CAMP = { name: '建州残部', note: '余众退回老营，收拢流散，只等一个能杀回来的秋天。' }

/** The war for Peking goes against whoever sits there. */
export const isAgainstRebels = (target: string): boolean => target === 'beifa' && jinFled()

/** The enemy in a sentence. The Later Jin have two names, and take the second in their time. */
export function calledNow({ foe }: WarTarget): string {
  const [name, later] = foe.split('/')
  if (marked('qing')) return later ? `${later}军` : name!
  return name!.replace(/^清(?=·)/, '后金')
}

/** A neighbour of his has submitted: he loses allies, and never his last ten thousand. */
export function isolateJin(men: number): void {
  const army = laterJin()
  if (army) weaken(army, men, 1)
}

/** What a victory brings, and its line in the chronicle. */
export function reward(by: Parameters<typeof change>[0], log: string): void {
  change(by)
  S.log.push(log)
}
