import { tip } from '../../shell/notice'
import { rewards } from '../../videos/reward'
import { whyNotAccept } from './lots'
import { drawGoodLots, moreRerolls } from './lots-screen'
import { adPickTalentShop } from './picking'

// What a watched video brings to the drawing of lots. There is no reign yet.

const usual = { unwatched: '片花未观毕，天命不改。', anywhere: true, whyNot: whyNotAccept } as const

const videos = rewards({
  watchAdReroll3: {
    ...usual,
    slot: '天命掷签 · 再得三掷',
    grant() {
      moreRerolls(3)
      tip('片花既观，天公作美——再赐三掷。', 3200)
    },
  },
  watchAdRerollGood: {
    ...usual,
    slot: '天命掷签 · 必出上签',
    grant() {
      drawGoodLots()
      tip('上签既出——天、地两级，陛下自取。', 3200)
    },
  },
  watchAdPickTalent: { ...usual, slot: '天命掷签 · 定向改签', grant: adPickTalentShop },
})

type Videos = typeof videos
declare module '../../ops' {
  interface Ops extends Videos {}
}
