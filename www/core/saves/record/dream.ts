import { today } from '../../calendar'
import { ops } from '../../ops'
import { tip } from '../../shell/notice'
import { readRecord, store } from '../../store'
import { rewards } from '../../videos/reward'
import { loadMeta, saveMeta } from './record'

// A founder of the dynasty appears in a dream and gives a talent point: for a watched video, three times a day.

const KEY = 'mzcz_adtalent'
const MOST = 3

function dreamt(): number {
  const { day, n } = readRecord(KEY) ?? {}
  return day === today() ? Number(n) || 0 : 0
}
function dream(said: string): void {
  loadMeta().points++
  saveMeta()
  store.put(KEY, JSON.stringify({ day: today(), n: dreamt() + 1 }))
  tip(said, 4600)
  if (document.body.dataset.screen === 'talents') ops.showTree?.()
}

const videos = rewards({
  watchAdTalent: {
    slot: '先帝托梦 · 天赋点',
    unwatched: '片花未观毕，梦境无痕。',
    anywhere: true,
    whyNot: () => dreamt() >= MOST && '先帝梦中亦乏了——一日三回，明日再请。',
    grant: () => dream('夜梦成祖皇帝抚陛下之背曰：「吾家子孙，当如是。」醒来枕上余温犹在——天赋点 +1。'),
    late: () => dream('先帝托梦之赏已补领——天赋点 +1。'),
  },
})

type Videos = typeof videos
declare module '../../ops' {
  interface Ops extends Videos {}
}
