import { fmtN } from '../../../core/reign/figures'
import { gain, S } from '../../../core/state'
import { officeOf, readSeats } from '../../../officials/register/holding'
import type { OfficialRecord } from '../../../officials/register/official'
import { isFree } from '../../../officials/register/out-of-office'

const serving = (): OfficialRecord[] => S.officials.filter(isFree)

/** Who learns the business of an office is given one when his time is up; a prisoner finds it when he is free. */
export function teachTrainees(): void {
  for (const official of S.officials) {
    if (official.dead || !official.study) continue
    official.study--
    if (official.study > 0) continue
    delete official.study
    official.pos = taught(official.pos)
    if (official.oldPos) official.oldPos = taught(official.oldPos)
    gain(official, 'ability', 3, 95)
  }
}

const taught = (pos: string): string => pos.replace('学习办事', '主事')

/** Some hold an office and are still written down as waiting for one. */
export function mendWaitingPosts(): void {
  const sitting = readSeats()
  for (const official of serving()) {
    if (!/候任|候铨/.test(official.pos)) continue
    const post = officeOf(official, sitting)
    if (!post) continue
    official.pos = post
    S.log.push(`铨册勘正：${official.name} 实任「${post}」，旧牒误书候任——季末勘正。`)
  }
}

/** Serving at the head of soldiers is merit in itself. */
export function countMerit(): void {
  for (const official of serving()) {
    if (official.postRole !== '总兵' && !official.ledArmy && !official.shoubeiFu && !official.jingShuai) continue
    gain(official, 'merit', 0.5)
    official.merit = fmtN(official.merit)
  }
}

declare module '../../../officials/register/official' {
  interface OfficialRecord {
    /** quarters that he still learns */
    study?: number
    /** the unit he leads; the prefecture whose garrison he commands */
    ledArmy?: string
    shoubeiFu?: string
  }
}
