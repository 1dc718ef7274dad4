import { type QuarterStamp, stampNow } from '../../core/calendar'
import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { shownAnswer } from '../../core/shell/decision'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { rewards } from '../../core/videos/reward'

// Worn out in the middle of the court: a watched video rests him, and the memorial waits.

export function shownRests(): Markup | false {
  if (S.energy >= 20 || !ops._adChanLive?.()) return false
  const full = S.energy < 5 && S.flags._adNapFull !== stampNow()
  return html`${full && shownAnswer(on('courtFullRest'), { t: '看广告 · 精力全复', hint: '心力交瘁，龙体将竭——广告之间静养得愈，精力全复（每季一回）' })}
    ${shownAnswer(on('_napAd'), { t: '看广告 · 养心殿小憩', hint: '精力不济——广告之间稍事休息，精力立回25，再理朝政' })}`
}

function rest(said: string): void {
  S.flags._adNapFull = stampNow()
  S.energy = 100
  tip(said, 3600)
}
const videos = rewards({
  courtFullRest: {
    slot: '小憩升级 · 精力全复',
    unwatched: '广告未观毕，圣躬仍是乏的。',
    whyNot: () => S.flags._adNapFull === stampNow() && '本季已静养过一回。',
    grant: () => rest('养心殿静养——汤药、茶饭、小憩俱全，精力全复。适才这折还候着，请陛下继续批答。'),
    late: () => rest('静养之赏已补领——精力全复。'),
  },
})

type Videos = typeof videos
declare module '../../core/ops' {
  interface Ops extends Videos {}
}
declare module '../../core/state' {
  interface Flags {
    _adNapFull: QuarterStamp
  }
}
