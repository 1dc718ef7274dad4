import { stampNow } from '../../../../core/calendar'
import { applyEffect } from '../../../../core/effects'
import { pick } from '../../../../core/random'
import type { Report } from '../../../../core/report'
import { flagsHold } from '../../../../core/saves/check'
import { list, text } from '../../../../core/saves/shapes'
import { S } from '../../../../core/state'
import { afresh, isFresh } from '../../../../core/wordings'
import { HUANGMING_TASKS, inWords } from './rows'

const PRAISED = [
  '朝野称颂，圣德日隆',
  '当值内侍把灯拨亮了些',
  '阁臣入贺，只说了两句，都是实话',
  '尚膳多送来一碟点心，没有报名目',
  '屏风上那一行，陛下亲手揭下',
]
/** for what had been done before it was asked */
const CHECKED = ['有司核册相符，照例行赏', '核了一遍，一样不缺', '题目出得宽，头一日便有人交卷']
/** The goal of the quarter that has ended is judged, and the next one posted. One that was missed is simply gone. */
export function huangmingTick(report: Report): void {
  const posted = HUANGMING_TASKS.find(({ id }) => id === S.huangming?.id)
  if (posted && isMet(posted)) {
    const gains = inWords({ ...posted, rw: applyEffect(posted.rw) }) // authority adds to what was promised
    const remark = S.huangming?.had ? afresh('皇命核册', CHECKED) : afresh('皇命', PRAISED)
    report.line(`【皇命已应】${posted.title}——${gains}。${isFresh(remark) ? `${remark}。` : ''}`)
    S.log.push(`皇命已应：${posted.title}`)
  }
  const told = S.flags.hmUsed ?? []
  const open = HUANGMING_TASKS.filter(({ may }) => may?.(S) ?? true)
  const untold = open.filter(({ id }) => !told.includes(id))
  const next = pick(untold.length ? untold : open.filter((goal) => goal !== posted)) // the one that was just missed is not new
  S.flags.hmUsed = [...(untold.length ? told : []), next.id]
  const had = isMet(next)
  S.huangming = { id: next.id, at: stampNow(), ...(had && { had: 1 }) }
  report.line(
    `【新悬皇命】${next.title}——${isFresh(next.text) ? next.text : `${next.text.split('，')[0]}。`}（${had ? '今已合式，季终核实便赏' : '应之则赏'}：${next.rwTxt}${S.year > 1627 ? '' : '；顶栏可见当前皇命'}）`,
    'notice',
  )
}

function isMet({ ck }: (typeof HUANGMING_TASKS)[number]): boolean {
  try {
    return ck(S)
  } catch {
    return false
  }
}

flagsHold({ hmUsed: list(text) })
declare module '../../../../core/state' {
  interface Flags {
    /** the goals already posted in this round */
    hmUsed: string[]
  }
}
