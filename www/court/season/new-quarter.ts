import { type QuarterStamp, stampNow } from '../../core/calendar'
import { guard } from '../../core/guard'
import { ops } from '../../core/ops'
import { southernScenario } from '../../core/reign/south'
import { tellInTurn } from '../../core/shell/in-turn'
import { S } from '../../core/state'

/** Once the quarter is his: what there is to do in it. */
export function tellNewQuarter(): void {
  const { _ccGenIssues, _zheGen } = ops
  if (southernScenario() || S.flags._panQ === stampNow() || !(_ccGenIssues || _zheGen)) return
  S.flags._panQ = stampNow()
  const topics = S.flags._ccQ === stampNow() ? 0 : (guard('_ccGenIssues', () => _ccGenIssues?.(true).length) ?? 0)
  const memorials = guard('_zheGen', () => _zheGen?.().length) ?? 0
  const pending = [S.grandCase && '大案未决', S.grandEvent && '大役未平'].filter(Boolean)
  const court = S.flags.ccMode === 'full' ? '常朝足戏' : '常朝'
  const open = pending.length ? ` · 悬而未决：${pending.join('、')}` : ''
  const words = `【新季事务盘】${court}约 ${topics} 件 · 奏折 ${memorials} 折${open}${S.year > 1628 ? '' : '——办一件少一件，办毕即点【季末结算】'}。`
  tellInTurn(words, 6200)
  ops.save?.()
  ops.showMain?.() // the folder is filled now
}

declare module '../../core/state' {
  interface Flags {
    /** the quarter whose business has been told; the one whose regular court is over */
    _panQ: QuarterStamp
    _ccQ: QuarterStamp
  }
}
