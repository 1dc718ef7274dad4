import { stampNow } from '../../../core/calendar'
import { pick } from '../../../core/random'
import { tip } from '../../../core/shell/notice'
import { S } from '../../../core/state'
import { rewards } from '../../../core/videos/reward'
import { unsettled } from '../topics'
import { VIGNETTES } from './remarks'
import { brushes } from './rulings'

// What a video brings at court: one more brush, or an ear at the gate after everyone has left.

export const whyNoYubo = (): string => (S.flags._ccYuboQ === stampNow() ? '本季余波已听过。' : '')
function whyNoBrush(): string {
  if (brushes() > 0) return '朱批尚有余笔。'
  return unsettled().length ? '' : '诸题议毕，无可再批。'
}
function refill(): void {
  S.flags._ccZhu = 1
  tip('陛下振作精神，朱批续笔。')
}

export const videos = rewards({
  _ccYuboAd: {
    slot: '廷议余波',
    unwatched: '广告未观毕。',
    whyNot: whyNoYubo,
    grant() {
      S.flags._ccYuboQ = stampNow()
      tip(pick(VIGNETTES), 6000)
    },
  },
  watchBrush: { slot: '常朝 · 续朱批', unwatched: '广告未观毕。', whyNot: whyNoBrush, grant: refill, late: refill },
})
