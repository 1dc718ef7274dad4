import { flagsHold } from '../../core/saves/check'
import { mark, record } from '../../core/saves/shapes'
import { S } from '../../core/state'
import { _liubuBest } from '../../officials/offices/ministries'
import type { OfficialRecord } from '../../officials/register/official'

// What the emperor has handed to the ministries for good.

export const TASKS = {
  relief: { board: '户', name: '赈济', does: '有灾之省每季自行发赈：太仓-15、动乱-6、民心+2（才低效减、墨深渗漏）。' },
  jiao: { board: '礼', name: '教化', does: '新附之地自行设学兴儒：太仓-6、归化+4/季。' },
} as const
export type Task = keyof typeof TASKS
export const ALL = Object.keys(TASKS) as Task[]

export const isDelegated = (task: Task): boolean => !!S.flags.weizheng?.[task]
/** Whoever leads the ministry now does it. */
export const headFor = (task: Task): OfficialRecord | undefined => _liubuBest(TASKS[task].board)?.o

const GREEDY = 55
export const isGreedy = ({ graft = 20 }: OfficialRecord): boolean => graft >= GREEDY
export const isSlow = ({ ability = 50 }: OfficialRecord): boolean => ability < 60

flagsHold({ weizheng: record({}, { relief: mark, jiao: mark }) })
declare module '../../core/state' {
  interface Flags {
    weizheng: Partial<Record<Task, boolean>>
  }
}
