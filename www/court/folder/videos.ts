import { type QuarterStamp, stampNow } from '../../core/calendar'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { rewards } from '../../core/videos/reward'
import { nameOf } from '../../officials/register/names'
import { putOnFile } from '../../officials/register/secret-file'
import type { Drawn } from './memorial'
import { _zheGen, drawnNow, further } from './quarter'

const GUILTY = 55
const doubtful = (id: string): Drawn | undefined => drawnNow().find((drawn) => drawn.id === id && drawn.fake && !drawn._truthOut)

export const videos = rewards({
  _zheZhubing: {
    slot: '秉烛再批',
    unwatched: '广告未观毕。',
    whyNot: () =>
      (S.flags._zzZhubing === stampNow() && '本季已秉烛批过——烛泪未干，且歇一歇。') ||
      (_zheGen().length > 0 && '御前尚有未批之折。') ||
      (!further(1).length && '秉烛批遍，亦无新折——天下真的清净了。'),
    grant() {
      S.flags._zzZhubing = stampNow()
      drawnNow().push(...further(2).map((drawn) => ({ ...drawn, night: 1 as const })))
      tip('秉烛夜览，通政司又呈上两折。', 3200)
    },
  },
  _zheTruth: {
    slot: '厂卫详报',
    unwatched: '广告未观毕。',
    whyNot: (id: string) => !doubtful(id) && '此折已经勘过。',
    /** They judge what was asked, and accuse nobody else. */
    grant(id: string) {
      const drawn = doubtful(id)!
      drawn._truthOut = 1
      const accused = S.officials.find((official) => official.id === drawn.target)
      if (!accused || (accused.graft ?? 0) < GUILTY) return tip('缇骑详报至：折中所言，十之七八为虚——实乃邀功耸听之笔。其人心术，已录在密卷。', 4600)
      delete drawn.fake
      putOnFile(accused)
      const found = `赃证在册（历年赃私 ${(accused.graftAcc ?? 0).toFixed(1)} 万）`
      tip(`缇骑详报至：${nameOf(accused)}——${found}。此份密录已入厂卫之卷——按图拿问，无可抵赖。`, 5200)
    },
  },
})

flagsHold({ _zzZhubing: number })
declare module '../../core/state' {
  interface Flags {
    /** the quarter in which he read on by candlelight */
    _zzZhubing: QuarterStamp
  }
}
