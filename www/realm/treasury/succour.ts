import { html, type Markup, on } from '../../core/markup'
import { offer } from '../../core/ops'
import { shownDeed } from '../../core/shell/deed'
import { modal } from '../../core/shell/windows'
import { reigning } from '../../core/state'
import { AD_POINTS, whyNotReward } from '../../core/videos/reward'
import { boatmenBring, donation } from './videos'

// The ways of 救济: what watched videos bring when silver, grain or strength run out.

interface Way {
  point: 'watchAdBailout' | 'watchAdJunxu' | 'watchAdCaobang' | '_napAd' | 'watchAdMixin'
  name: string
  brings: () => string
  /** written in its place once it has been had */
  had?: string
}
const WAYS: readonly Way[] = [
  { point: 'watchAdBailout', name: '富商捐输', brings: () => `太仓 +${donation()} 万 · 漕粮 +${donation()} 万石`, had: '今岁已捐' },
  { point: 'watchAdJunxu', name: '军需急征', brings: () => '漕粮 +50 万石 · 军心 +2', had: '今岁已征' },
  {
    point: 'watchAdCaobang',
    name: '漕帮效命',
    brings: () => `漕粮 +${boatmenBring()} 万石${boatmenBring() === 55 ? ' · 漕帮倾力' : ''}`,
    had: '今岁已效命',
  },
  { point: '_napAd', name: '养心殿小憩', brings: () => '精力 +25（精力不济时可看）' },
  { point: 'watchAdMixin', name: '恩泽广播', brings: () => '民心/文官/勋贵/内廷/军心各 +2（每季一回）', had: '本季已施' },
]

function shown({ point, name, brings, had }: Way): Markup {
  const whyNot = whyNotReward(AD_POINTS[point])
  return shownDeed(on(point), { name, hint: (whyNot && had) || brings(), done: !!whyNot, whyNot })
}

function watchAdRelief(): void {
  if (!reigning()) return
  modal({
    kind: 'succour',
    title: '片花 · 救济',
    size: 'wide',
    refresh: watchAdRelief,
    body: html`<p class="note">看片花得钱粮——三途各按节奏（富商难档半年一回，余者每年一回）；兼有小憩回精、恩泽回补，有需要就看，不欠朝廷。</p>
      <div class="twos">${WAYS.map(shown)}</div>`,
    acts: html`<button class="btn" ${on('closeModal')}>且退</button>`,
  })
}

const operations = { watchAdRelief }
offer(operations)
type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
