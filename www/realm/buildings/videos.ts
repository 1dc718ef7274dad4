import { type QuarterStamp, stampNow } from '../../core/calendar'
import { fmtN } from '../../core/reign/figures'
import { tip } from '../../core/shell/notice'
import { gain, S } from '../../core/state'
import { rewards } from '../../core/videos/reward'

// For a watched video the arsenal's furnaces burn through the night. What is cast may pile up beyond the store's own room.

const MOST_ARMOUR = 80

const videos = rewards({
  watchAdForge: {
    slot: '军械局 · 开炉赶造',
    unwatched: '片花未观毕，炉火熄了。',
    whyNot: () => S.flags.adForgeQ === stampNow() && '本季炉已赶造过——工匠也要吃饭。',
    grant() {
      S.flags.adForgeQ = stampNow()
      gain(S.arms, 'jia', 2, MOST_ARMOUR)
      S.arms.huo = fmtN(S.arms.huo + 0.8)
      S.log.push('军械局开炉赶造')
      tip('兵仗局昼夜开炉，炉火映天——甲仗 +2 万套、火器 +0.8 万入库。', 3600)
    },
  },
})

type Videos = typeof videos
declare module '../../core/ops' {
  interface Ops extends Videos {}
}
declare module '../../core/state' {
  interface Flags {
    adForgeQ: QuarterStamp
  }
}
