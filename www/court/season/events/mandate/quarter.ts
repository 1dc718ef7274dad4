import { stampNow } from '../../../../core/calendar'
import { applyEffect } from '../../../../core/effects'
import { pick } from '../../../../core/random'
import type { Report } from '../../../../core/report'
import { S } from '../../../../core/state'
import { HUANGMING_TASKS } from './rows'

/** The goal of the quarter that has ended is judged, and the next one posted. One that was missed is simply gone. */
export function huangmingTick(report: Report): void {
  const posted = HUANGMING_TASKS.find(({ id }) => id === S.huangming?.id)
  if (posted && isMet(posted)) {
    applyEffect(posted.rw)
    report.line(`【皇命已应】${posted.title}——${posted.rwTxt}。朝野称颂，圣德日隆。`)
    S.log.push(`皇命已应：${posted.title}`)
  }
  const told = S.flags.hmUsed ?? []
  const untold = HUANGMING_TASKS.filter(({ id }) => !told.includes(id))
  const next = pick(untold.length ? untold : HUANGMING_TASKS)
  S.flags.hmUsed = [...(untold.length ? told : []), next.id]
  const posting = { id: next.id, at: stampNow() }
  S.huangming = posting
  report.line(`【新悬皇命】${next.title}——${next.text}（应之则赏：${next.rwTxt}；顶栏可见当前皇命）`, 'notice')
}

function isMet({ ck }: (typeof HUANGMING_TASKS)[number]): boolean {
  try {
    return ck(S)
  } catch {
    return false
  }
}

declare module '../../../../core/state' {
  interface Flags {
    /** the goals already posted in this round */
    hmUsed: string[]
  }
}
