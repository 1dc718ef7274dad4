import { flagsHold } from '../../core/saves/check'
import { text } from '../../core/saves/shapes'
import { own, S } from '../../core/state'
import { mayLead } from '../armies/falling/leaders'
import type { EnemyArmy } from '../register/army'
import { haveEmperor } from '../register/enemy'
import { chiefOf } from './chiefs'

export { haveEmperor }

// Who calls himself emperor. 大顺 has one founder, whichever of its bands is spoken of; 大西 is 张献忠's own.

const FOUNDER = '李自成'
const APART = '张献忠'
const UNKNOWN = '贼首'

export interface Throne {
  state: '大顺' | '大西'
  emperor: string
  /** what he sends, where he does not ride with it himself */
  sends: string
}
/** Under which emperor a band marches. */
export function throneOf(band: EnemyArmy): Throne {
  const leader = chiefOf(band)
  if (leader === APART) return { state: '大西', emperor: APART, sends: '' }
  const emperor = [S.flags.shunEmperor, FOUNDER, leader].find((name) => name && name !== APART && mayLead(name)) ?? UNKNOWN
  return { state: '大顺', emperor, sends: leader && leader !== emperor ? `遣${leader}` : '' }
}
/** From now on the state has this founder, if anybody knows his name. */
export function proclaimThrone(band: EnemyArmy): void {
  const { state, emperor } = throneOf(band)
  if (state === '大顺' && emperor !== UNKNOWN) S.flags.shunEmperor = emperor
}

/** What their seat in a province is called: it is the state's own only where its founder sits. */
export function seatOfRebels(province: string): string {
  const band = own(S.forces.rebels, province)
  const throne = band && haveEmperor() && throneOf(band)
  return throne && throne.state === '大顺' && throne.emperor === band.leader ? '大顺老营' : '坐地老营'
}

flagsHold({ shunEmperor: text })
declare module '../../core/state' {
  interface Flags {
    /** who has founded 大顺 */
    shunEmperor: string
  }
}
