import { shuffle } from '../../core/random'
import { tip } from '../../core/shell/notice'
import { rewards } from '../../core/videos/reward'
import { _dianshi } from './examination'

// For a watched video the papers of the palace examination are marked once more: nobody gains ability, but it may be
// another man's.

/** the examination whose places are being given */
export interface Ranking {
  /** without a place so far, in their order */
  left: { baseAb: number; ability: number }[]
  /** the papers have been marked again */
  reranked?: 1
}

function markAgain(): void {
  const ranking = _dianshi()!
  ranking.reranked = 1
  const abilities = shuffle(ranking.left.map(({ baseAb }) => baseAb))
  for (const [i, candidate] of ranking.left.entries()) Object.assign(candidate, { baseAb: abilities[i], ability: abilities[i] })
  tip('礼部重核朱卷，磨勘涂抹之处一一复勘——座次重排，陛下再看。', 3600)
}

const videos = rewards({
  watchAdKeju: {
    slot: '殿试 · 重核朱卷',
    unwatched: '片花未观毕，朱卷照旧。',
    whyNot() {
      const ranking = _dianshi()
      if (!ranking) return '今无殿试，无卷可核。'
      return !!ranking.reranked && '本科朱卷已重核过一回了。'
    },
    grant: markAgain,
  },
})

type Videos = typeof videos
declare module '../../core/ops' {
  interface Ops extends Videos {}
}
