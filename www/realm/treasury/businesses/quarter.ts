import { random } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import type { Report } from '../../../core/report'
import { loss, S } from '../../../core/state'
import { BUSINESSES, type BusinessKey, type BusinessStake, type Fortune, HUANGDIAN, whyAtRest } from './table'

/** Each stake wins or loses a share of itself. It stays invested: the purse sees silver only when the emperor withdraws it. */
export function settleHuangdian(report: Report): void {
  for (const key of BUSINESSES) {
    const stake = S.huangdianBiz?.[key]
    if (!stake?.amt || stake.amt <= 0) continue
    const rests = whyAtRest(key)
    const why = key === 'fanbo' ? '番舶未发——开海未至二重，' : `${rests.replace('。', '')}——皇店`
    if (rests) report.line(`${why}股本暂歇，无盈亏。`, 'finance')
    else trade(key, stake, report)
  }
}

function trade(key: BusinessKey, stake: BusinessStake, report: Report): void {
  const { name, fortunes } = HUANGDIAN[key]
  const before = stake.amt!
  const fortune = drawn(fortunes, random() + mood(stake))
  if (fortune.people) loss(S, 'people', fortune.people)
  if (fortune.said) report.line(fortune.said, fortune.bad && 'warning')
  const rate = fortune.rate + (fortune.luck ?? 0) * random()
  const won = blessed(key, fmtN(before * rate * (rate > 0 ? crowding(before) : 1)), report)
  stake.amt = fmtN(before + won)
  if (won > 0) Object.assign(stake, { wstreak: (stake.wstreak ?? 0) + 1, lstreak: 0 })
  if (won < 0) Object.assign(stake, { lstreak: (stake.lstreak ?? 0) + 1, wstreak: 0 })
  const result = won < 0 ? `亏 <b>${-won}</b>` : `盈 <b>+${won}</b>`
  report.line(`皇店 · ${name}：本 ${fmtN(before)} 万，${result} 万——现存股本 ${stake.amt} 万。${market(stake)}`, 'finance')
}

const drawn = (fortunes: readonly Fortune[], x: number): Fortune =>
  fortunes.find(({ below, above }) => (below === undefined || x < below) && (above === undefined || x > above))!

/** Losses follow losses, and gains a little more often gains. */
function mood({ wstreak = 0, lstreak = 0 }: BusinessStake): number {
  if (lstreak >= 1) return -0.04
  return wstreak >= 2 ? 0.02 : 0
}
function market({ wstreak = 0, lstreak = 0 }: BusinessStake): string {
  if (lstreak >= 2) return '（市道连日不振，行情愈艰）'
  return wstreak >= 2 ? '（连季得利，行情正旺）' : ''
}

const ROOM = 100
/** What is more than the market can bear earns less and less. */
const crowding = (amount: number): number => (amount > ROOM ? Math.max(0.25, ROOM / amount) : 1)

/** Signs from heaven: a calm sea for the ships, a good year for every shop. */
function blessed(key: BusinessKey, won: number, { quarter }: Report): number {
  if (won <= 0) return won
  const atSea = key === 'fanbo' && S.flags._buff_hyhq === quarter ? 1.3 : 1
  return fmtN(won * atSea * (S.flags._buff_gfqs === quarter ? 2 : 1))
}
