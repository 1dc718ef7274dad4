import { type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { within } from '../../core/reign/figures'
import { asHere } from '../../core/reign/in-exile'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { rewards } from '../../core/videos/reward'

// Silver and grain for a watched video, each once in its time.

const harsh = (): boolean => S.diff === 'hard' || S.diff === 'iron'

// ---- in the quarter's report

/** A twentieth of the privy purse, into it. */
function subsidy(): number {
  const silver = within(Math.round(S.neichu * 0.05), 5, 20)
  S.flags.adSeason = stampNow()
  S.neichu += silver
  return silver
}
function countHarvest(): void {
  const silver = within(Math.round(S.treasury * 0.02), 10, 50)
  S.flags.adHarvest = stampNow()
  S.treasury += silver
  S.log.push(`丰岁润色，太仓 +${silver} 万`)
  tip(`仓场侍郎盘库报喜：太仓 +${silver} 万两。还可再观其他片花，或点「知道了」续办朝政。`, 4200)
}

// ---- in need: the merchants, the army's levy, the boatmen of the grain canal

/** On the hard levels half as much, and twice as often. */
export const donation = (): number => (harsh() ? 40 : 80)
const halfYear = (): number => S.year * 2 + (S.quarter >= 3 ? 1 : 0)
function whyNoDonation(): string {
  if (harsh()) return S.flags.adBailoutHalf === halfYear() ? '这半年富商已捐输过一回——再捐，怕要生怨了。' : ''
  return S.flags.adBailoutYear === S.year ? '今岁富商已捐输过一回——再捐，怕要生怨了。' : ''
}
function donate(): number {
  if (harsh()) S.flags.adBailoutHalf = halfYear()
  else S.flags.adBailoutYear = S.year
  const given = donation()
  S.treasury += given
  S.grain += given
  return given
}

function levy(): void {
  S.flags.adJunxuYear = S.year
  change({ grain: 50, army: 2 })
}

/** Whom the boatmen know as a good master, they bring more. */
export const boatmenBring = (): number => ((S.caoyun?.gang ?? 50) >= 60 ? 55 : 40)
function sailNorth(): number {
  const grain = boatmenBring()
  S.flags.adCaobangYear = S.year
  S.grain += grain
  return grain
}

// ---- the treasury is all but empty

/** Once a quarter, whoever of them gives it. */
function rescue(): void {
  const silver = S.diff === 'iron' ? 15 : 30
  S.flags._reliefAdQ = stampNow()
  S.treasury += silver
  S.log.push(`江南富商捐输急救 +${silver}万`)
  const regret = S.diff === 'iron' ? '（史笔有憾：铁案之世，上曾悔棋）' : ''
  tip(`江南富商慕义捐输——国库+${silver}万。此救死之具，陛下勿以为常。${regret}`, 4200)
}

const videos = rewards({
  watchAdSeason: {
    slot: '季末邸报 · 内帑贴补',
    unwatched: '片花未观毕，赏赐作废。',
    whyNot: () => S.flags.adSeason === stampNow() && '本季已观过片花了。',
    grant: () => tip(`内帑 +${subsidy()} 万两已入账。还可再观其他片花，或点「知道了」续办朝政。`, 4200),
    late: () => tip(`邸报片花之赏已补领——内帑 +${subsidy()} 万两入账。`, 4200),
  },
  watchAdHarvest: {
    slot: '季末彩蛋 · 丰岁润色',
    unwatched: '片花未观毕，润色作罢。',
    whyNot: () => S.flags.adHarvest === stampNow() && '本季润色已领——一季一回，莫要贪多。',
    grant: countHarvest,
  },
  watchAdBailout: {
    slot: '富商捐输 · 救急钱粮',
    unwatched: '片花未观毕，捐输作罢。',
    iron: true,
    whyNot: whyNoDonation,
    grant() {
      const given = donate()
      S.log.push(`富商捐输，太仓得银${given === 40 ? '四十' : '八十'}万`)
      const told = harsh()
        ? `此世天命酷烈，富商各自闭户自保——几经磋磨，仅捐得太仓 +${given} 万两、漕粮 +${given} 万石。乱世之中，聊胜于无。`
        : `晋徽商人联名捐输：太仓 +${given} 万两、漕粮 +${given} 万石。商人图的是皇店匾额，陛下图的是救急。`
      tip(told, 4200)
    },
    late() {
      const given = donate()
      S.log.push(`富商捐输（补领），太仓得银${given}万`)
      tip(`富商捐输之赏已补领——太仓 +${given} 万两、漕粮 +${given} 万石。`, 4200)
    },
  },
  watchAdJunxu: {
    slot: '军需急征 · 漕粮济军',
    unwatched: '片花未观毕，急征作罢。',
    whyNot: () => S.flags.adJunxuYear === S.year && '今岁军需已急征过一回——民力不堪再扰。',
    grant() {
      levy()
      S.log.push('军需急征，漕粮五十万石济军')
      tip('急征漕粮五十万石星夜赴军——辕门舂谷之声彻夜，士卒始得饱食。军粮 +50 万石、军心 +2。', 4200)
    },
    late() {
      levy()
      S.log.push('军需急征（补领），漕粮五十万石济军')
      tip('军需急征之赏已补领——军粮 +50 万石、军心 +2。', 4200)
    },
  },
  watchAdCaobang: {
    slot: '漕帮效命 · 漕粮救急',
    unwatched: '片花未观毕，漕粮未发。',
    whyNot: () => S.flags.adCaobangYear === S.year && '今岁漕帮已效命过一回——再征，怕要误了漕运正额。',
    grant() {
      const grain = sailNorth()
      S.log.push(`漕帮效命，漕粮${grain}万石${asHere('入京')}`)
      const grateful = grain === 55 ? '素日雇募之恩，他们记着呢——此番是倾力相报。' : ''
      tip(`漕帮总舵闻朝廷粮竭，连夜起潜帮船队衔尾北上——漕粮 +${grain} 万石入仓。跑漕的汉子重义：官仓可以空，大军的锅里不能没有米。${grateful}`, 4200)
    },
    late() {
      const grain = sailNorth()
      S.log.push(`漕帮效命（补领），漕粮${grain}万石${asHere('入京')}`)
      tip(`漕帮效命之赏已补领——漕粮 +${grain} 万石。`, 4200)
    },
  },
  brokeReliefAd: {
    slot: '破产急救 · 富商捐输',
    unwatched: '广告未观毕，捐输未至。',
    iron: true,
    whyNot: () => S.flags._reliefAdQ === stampNow() && '本季急救之施已行一回——富商虽愚，亦知节止。',
    grant: rescue,
  },
})

type Videos = typeof videos
declare module '../../core/ops' {
  interface Ops extends Videos {}
}
declare module '../../core/state' {
  interface Flags {
    /** the quarter, the year or the half-year in which each was last had */
    adSeason: QuarterStamp
    adHarvest: QuarterStamp
    adBailoutYear: number
    adBailoutHalf: number
    adJunxuYear: number
    adCaobangYear: number
    _reliefAdQ: QuarterStamp
  }
}
