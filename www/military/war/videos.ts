import { change } from '../../core/effects'
import { fmtN } from '../../core/reign/figures'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { rewards } from '../../core/videos/reward'
import { lostInField, rejoinExpedition } from './rallying'

// What watched videos do for an army in the field. Where the offer is an answer of a window, the answer names the row as its
// `ad` and calls the same function.

/** Three tenths of those who were lost since it marched out come back. */
export function rallyStragglers(): void {
  const back = fmtN(lostInField() * 0.3)
  rejoinExpedition(back)
  tip(`败军渐集——${back} 万残卒闻号角而复归行伍，军势稍振。`, 3600)
}
const whyNoRally = (): string => (lostInField() ? '' : '军前无可收拢之卒。')

/** The stage has booked its loot once already. */
export function doubleLoot(loot: number): void {
  change({ treasury: loot })
  S.log.push(`缴获加倍入库 +${loot} 万`)
  tip(`片花之间，军前缴获尽数清点入库——太仓 +${loot} 万两。`, 3600)
}
export function celebrate(target: string): void {
  change({ authority: 5, people: 5, xungui: 3, foreign: 3 })
  S.log.push(`${target}奏凯，大赦天下，普天同庆`)
  tip('诏赦天下，咸与维新——都中爆竹声彻夜不绝，四夷使节罗拜丹墀。皇威 +5、民心 +5、勋贵 +3、外夷 +3。', 4600)
}

const videos = rewards({
  watchAdBattleSave: { slot: '败军之际 · 收拢残兵', unwatched: '片花未观毕，残兵难集。', whyNot: whyNoRally, grant: rallyStragglers },
  watchAdLoot: { slot: '军前献纳 · 缴获翻倍', unwatched: '片花未观毕，缴获按常例入库。', grant: doubleLoot },
  watchAdConquest: { slot: '奏凯 · 普天同庆', unwatched: '片花未观毕——庆典照旧，只是俭了些。', grant: celebrate },
})

type Videos = typeof videos
declare module '../../core/ops' {
  interface Ops extends Videos {}
}
