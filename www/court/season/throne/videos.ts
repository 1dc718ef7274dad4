import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { tip } from '../../../core/shell/notice'
import { S } from '../../../core/state'
import { rewards } from '../../../core/videos/reward'

const videos = rewards({
  watchAdMixin: {
    slot: '恩泽广播 · 百官回补',
    unwatched: '片花未观毕，恩泽不下。',
    whyNot: () => S.flags.adMixinQ === stampNow() && '本季已广施恩泽过一回——片花之资，过则伤目。',
    grant() {
      S.flags.adMixinQ = stampNow()
      change({ people: 2, wenguan: 2, xungui: 2, eunuch: 2, army: 2 })
      tip('片花之间，恩泽广播——民心、文官、勋贵、内廷、军心各 +2。百官感奋，谓陛下恩德如天。', 3600)
    },
  },
})

type Videos = typeof videos
declare module '../../../core/ops' {
  interface Ops extends Videos {}
}
declare module '../../../core/state' {
  interface Flags {
    adMixinQ: QuarterStamp
  }
}
