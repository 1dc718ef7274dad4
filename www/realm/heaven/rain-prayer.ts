import { eraTextYear } from '../../core/calendar'
import type { Change } from '../../core/effects'
import { ops } from '../../core/ops'
import { southernScenario } from '../../core/reign/south'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { rewards } from '../../core/videos/reward'
import { omenOf } from './omens'

// In the first month of a bad year the emperor may pray for rain. The omen stays what it is, but some of it is taken back.

rewards({ prayForRain: { slot: '新正祈禳 · 灾情减档', unwatched: '广告未观毕，祈禳不果。' } })

export function tryQirang(): boolean {
  if (S.quarter !== 1 || S.dead || S.flags.qirangYear === S.year || !omenOf(S.omenCur).bad) return false
  S.flags.qirangYear = S.year
  return raise('rain-prayer', S.omenCur)
}

const RELIEF: Readonly<Record<string, { word: string; hint: string; change: Change }>> = {
  xiong: { word: '凶', hint: '凶转平：粮+10 · 民心+2——一年一回', change: { grain: 10, people: 2, authority: 1 } },
  daxiong: {
    word: '大凶',
    get hint() {
      return `大凶转凶：粮+15 · 民心+3${southernScenario() ? '' : ' · 陕乱稍纾'}——一年一回`
    },
    change: { grain: 15, people: 3, shaanxi: -1, authority: 1 },
  },
}

function rainPrayer(omen: string): Scene {
  const { word, hint, change } = RELIEF[omen] ?? RELIEF.xiong!
  const video = ops._adChanLive?.()
  const pray: Answer = {
    t: '看广告 · 亲祷雩礼',
    hint,
    ad: 'prayForRain',
    change,
    log: `${eraTextYear(S.year)}新正雩礼，灾情减档`,
    said: '雩礼既成，甘澍旋降——灾情减了一档，中外称颂圣德。',
    ms: 4200,
  }
  return {
    tag: '钦天监 · 祈禳',
    title: '新正祈禳之请',
    body: [
      `今岁年景已见「<b>${word}</b>」象。钦天监奏：正月可举雩礼，陛下斋戒亲祷，或挽天怒于万一。`,
      ...(video ? ['礼部固请：陛下若肯俯看广告一霎，以彰斋祷之诚——天听孔迩，灾情当减一档。'] : []),
    ].join('\n'),
    answers: [pray, { t: '敬天之怒，修身反省', hint: `${video ? '不看广告：' : ''}民心+1——修省亦是一法`, closing: true, change: { people: 1 } }],
  }
}
scenes({ 'rain-prayer': rainPrayer })

declare module '../../core/state' {
  interface Flags {
    /** the year in which the prayer was last proposed */
    qirangYear: number
  }
}
