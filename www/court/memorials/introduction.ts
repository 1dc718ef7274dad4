import { type QuarterStamp, stampNow } from '../../core/calendar'
import { call, later, ops } from '../../core/ops'
import { FIRST_COURTS } from '../../core/reign/onboarding-texts'
import { memorial } from '../../core/shell/decision'
import { S } from '../../core/state'

// In the first three quarters an old servant has a word with the new emperor before he takes his seat.

/** False when nothing is left to say: then the court opens at once. */
export function askIntroduction(): boolean {
  const page = FIRST_COURTS[S.quarter - 1]
  if (S.year !== 1627 || !page || S.flags.tutOff || S.flags._tutQ === stampNow()) return false
  S.flags._tutQ = stampNow()
  memorial({
    tag: '老奴 · 顿首',
    title: page.title,
    look: 'audience',
    speaker: ops.senderOf?.('内廷', ''),
    body: page.counsel[0],
    choices: [
      { t: '朕知道了', act: call('openCourt') },
      { t: '朕已谙熟，不必再教', hint: '引导永闭——此后再不叨扰（老手点这个）', act: call('endIntroductions') },
    ],
  })
  return true
}
function endIntroductions(): void {
  S.flags.tutOff = 1
  ops.openCourt()
}

const kept = { endIntroductions }
later(kept)
type Kept = typeof kept
declare module '../../core/ops' {
  interface Ops extends Kept {}
}
declare module '../../core/state' {
  interface Flags {
    /** the quarter whose page was shown */
    _tutQ: QuarterStamp
    tutOff: 1
  }
}
