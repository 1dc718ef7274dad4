import { type QuarterStamp, stampNow } from '../../core/calendar'
import { guard } from '../../core/guard'
import { ops } from '../../core/ops'
import { BUREAUS } from '../../core/reign/record'
import { southernScenario } from '../../core/reign/south'
import { tellInTurn } from '../../core/shell/in-turn'
import { tip } from '../../core/shell/notice'
import { BGM, sfx } from '../../core/shell/sound'
import { S } from '../../core/state'
import { courtStageLine } from './arcs/stage-line'
import { askIntroduction } from './introduction'
import { buildQueue } from './queue'
import { convene, court, courtOpen, findRows, rise } from './session'
import { advance } from './sitting'

/** The one way into the quarter's memorial court: a new one, or the one that waits. */
export function openCourt(): void {
  if (S.courtDone) return tip('本季朝政已毕，请季末结算。')
  const waits = courtOpen()
  if (waits && court.queue.length) return sit()
  if (!waits && !southernScenario() && askIntroduction()) return

  if (waits) findRows()
  else convene(southernScenario() ? (guard('nmCourtStart', () => ops.nmCourtStart?.()) ?? []) : buildQueue())
  if (!courtOpen()) return nothingLeft()
  court.fresh = true
  BGM.playOnce('linchao')
  sfx('bianzhong', 0.5)
  if (waits) tellInTurn('前番朝会未竟——内侍检点原折进呈，续批如仪。', 4200)
  if (!southernScenario()) tellOfTheRealm()
  ops.save?.()
  sit()
}
function sit(): void {
  court.sits = true
  advance()
}
/** Nobody has anything to say, or nothing of it is known any more. */
function nothingLeft(): void {
  rise()
  tip('退朝。')
  ops.showMain?.()
}

// ---- what is told when the court opens

function tellOfTheRealm(): void {
  const mood = guard('courtStageLine', courtStageLine)
  if (mood) tellInTurn(mood, 4600)
  const vacant = BUREAUS.filter((board) => !S.liubu[board])
  if (vacant.length && S.flags._queyuanTipQ !== stampNow()) {
    S.flags._queyuanTipQ = stampNow()
    tellInTurn(`六部尚缺【${vacant.join('、')}】部尚书——堂官出缺，朝会办事效力大减。点【朝政▾·官员】「六部任免」速补。`, 4800)
  } else if (ops.edictRate && S.flags._edictTipQ !== stampNow()) {
    S.flags._edictTipQ = stampNow()
    const rate = ops.edictRate()
    tellInTurn(`本朝政令落地约 ${rate / 10} 成——${reasonFor(rate)}。（系于皇威、党争、六部堂官在位；落地低则赋税减收、赈粮渗漏）`, 5200)
  }
}
function reasonFor(rate: number): string {
  if (rate >= 80) return '堂官齐整、皇威尚振——令行禁止'
  if (rate >= 60) return '尚可行于天下'
  return S.partyHeat >= 55 ? '党争汹汹，有司推诿——令出而多方打折' : '皇威不肃、堂官多阙——政令到府县已薄如纸'
}

declare module '../../core/state' {
  interface Flags {
    _queyuanTipQ: QuarterStamp
    _edictTipQ: QuarterStamp
  }
}
