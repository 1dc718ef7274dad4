import { ops } from '../../../core/ops'
import { pick } from '../../../core/random'
import { flagsHold } from '../../../core/saves/check'
import { mark, register } from '../../../core/saves/shapes'
import { own, S } from '../../../core/state'
import { isFree } from '../../../officials/register/out-of-office'
import type { EnemyArmy } from '../../register/army'

// Who leads a band of rebels. Whoever was slain or taken never does again, nor does anybody who serves the throne by now; and a
// chief leads one band.

/** from which year on, and who was known then */
const CHIEFS: readonly [from: number, names: readonly string[]][] = [
  [1656, []],
  [1636, ['李自成', '张献忠', '罗汝才', '马守应', '贺一龙', '贺锦']],
  [1631, ['高迎祥', '张献忠', '李自成', '罗汝才', '马守应', '王自用']],
  [0, ['王嘉胤', '高迎祥', '王左挂', '王二', '神一元']],
]
const chiefsNow = (): readonly string[] => CHIEFS.find(([from]) => S.year >= from)![1]
export const knownChiefs = (): string[] => [...new Set(CHIEFS.flatMap(([, names]) => names))]
const NICKNAMES = ['混天王', '过天星', '扫地王', '点灯子', '不沾泥', '乱世王', '争世王', '八金刚']

export const hasFallen = (name: string | undefined): boolean => !!name && own(S.flags.deadRebels ?? {}, name) !== undefined
export const mayLead = (name: string): boolean => !hasFallen(name) && !S.officials.some((official) => official.name === name && isFree(official))

/** He is somewhere on the map. */
export const leads = (name: string): boolean => Object.values(S.forces.rebels).some(({ men, leader }) => men > 0 && leader === name)
/** He leads a band, or the next one may choose him. */
export const isOutlaw = (name: string): boolean => leads(name) || (chiefsNow().includes(name) && mayLead(name))

export function _nextRebLeader(): string {
  const chiefs = chiefsNow().filter((name) => mayLead(name) && !leads(name))
  if (chiefs.length) return pick(chiefs)
  const used = S.flags.usedRebNames ?? {}
  const unknown = NICKNAMES.filter((name) => !hasFallen(name) && !used[name])
  if (!unknown.length) return ops.rebAliasName()
  const name = pick(unknown)
  S.flags.usedRebNames = { ...used, [name]: 1 }
  return name
}

/** Who led it is gone. A band that was called after him is called after the next one. */
export function chooseLeader(band: EnemyArmy): void {
  const { leader, name } = band
  band.leader = _nextRebLeader()
  if (leader) band.name = name.replace(leader, band.leader)
}

flagsHold({ usedRebNames: register(mark) })

declare module '../../../core/state' {
  interface Flags {
    /** nicknames of rebel chiefs that have been given out */
    usedRebNames: Record<string, 1>
  }
}
