import { change } from '../../core/effects'
import { chance } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import { holds } from '../../core/saves/check'
import { record } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, own, S } from '../../core/state'
import type { ArmyUnit } from '../../military/register/army'
import { lose, unitOf } from '../../military/register/doors'
import { moveLoyalty } from '../register/hearts'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, livingOfficial } from '../register/out-of-office'
import { EFFORT, noted, notYet, spendEffort, takeAway, whyTired } from './taking'

// The court of Longwu lives by the grace of one clan, which feeds its army and owns its ships. Three of its heads can be
// taken, once the throne is strong enough to try.

interface Needs {
  authority: number
  army: number
  intel: number
  odds: number
}
const CHIEF = 'zzl'
const NM_ZHENG_JAIL: Readonly<Record<string, Needs>> = {
  [CHIEF]: { authority: 70, army: 60, intel: 30, odds: 0.34 },
  zhk: { authority: 60, army: 50, intel: 24, odds: 0.46 },
  zc2: { authority: 55, army: 50, intel: 22, odds: 0.52 },
}
const KINSMEN = ['zhk', 'zc2']

/** Once its army obeys the throne, its men are like any others. */
export const _nmZhengJailRule = (id: string): Needs | undefined =>
  southernScenario() && S.nmRegime === 'longwu' && !S.flags.nm_zhengGone ? own(NM_ZHENG_JAIL, id) : undefined

const NEEDED = [
  ['皇威', 'authority'],
  ['军心', 'army'],
  ['厂卫', 'intel'],
] as const
/** What is still missing, as the player reads it. */
export function unmetNeeds(id: string): string {
  const rule = _nmZhengJailRule(id)
  if (!rule) return ''
  return NEEDED.filter(([, meter]) => (S[meter] ?? 0) < rule[meter])
    .map(([name, meter]) => `${name}≥${rule[meter]}`)
    .join('、')
}

export function _nmZhengJailRate(id: string): number {
  const rule = _nmZhengJailRule(id)
  if (!rule) return 1
  const { authority = 0, army = 0, intel = 0, flags } = S
  const rate = rule.odds + authority / 320 + army / 360 + intel / 420 + (flags.nm_zhengWatched ? 0.1 : 0) - (S.nmZheng?.ambition ?? 78) / 420
  return Math.min(0.82, Math.max(0.15, rate))
}

function arrestOfClansman(id: string): Scene | undefined {
  const official = freeOfficial(id)
  if (!official || !_nmZhengJailRule(id)) return
  return {
    tag: '厂卫 · 驾帖',
    title: `锁拿 · ${official.name}`,
    body: [
      `${official.name}手里有福建一军的饷，也有福建一军的刀。缇骑夜里出门，先要避开巷口打更的：更夫的月钱，也是郑府发的。`,
      `成事约 <b>${Math.round(100 * _nmZhengJailRate(id))}%</b>。得手，则兵权归朝，水师去其三成；事泄，则郑氏离心，厂卫、皇威、军心俱损。`,
    ].join('\n'),
    answers: [
      { t: '缇骑夜发', hint: `精力-${EFFORT} · 成则夺其兵权 · 败则逼其反叛`, why: whyTired(), also: () => seizeClansman(official) },
      notYet('再养威、再布网'),
    ],
  }
}

export function seizeClansman(official: OfficialRecord): void {
  const reason = whyTired()
  if (reason) return tip(reason)
  if (unmetNeeds(official.id)) return tip('预备未周，缇骑不敢发。')
  const caught = chance(_nmZhengJailRate(official.id))
  S.nmZheng = { loyalty: 32, ambition: 78, ...S.nmZheng }
  spendEffort()
  if (caught) breakClan(official, S.nmZheng)
  else alarmClan(official, S.nmZheng)
  raise(caught ? 'clansman-taken' : 'clansman-warned', official.id)
}
type Clan = NonNullable<typeof S.nmZheng>
const fleet = (): ArmyUnit | undefined => unitOf('zhengshui')

function alarmClan(official: OfficialRecord, clan: Clan): void {
  official.loyalty = 0
  clan.loyalty = 0
  gain(clan, 'ambition', 15)
  change({ intel: -10, authority: -5, army: -5 })
  const ships = fleet()
  if (ships) {
    lose(ships, 1)
    loss(ships, 'morale', 15)
  }
  S.log.push(`锁拿${official.name}事泄，郑氏离心`)
}
function breakClan(official: OfficialRecord, clan: Clan): void {
  const isChief = official.id === CHIEF
  takeAway(official, '通敌待勘')
  change({ army: -8, authority: 5 })
  for (const id of KINSMEN) {
    const kinsman = freeOfficial(id)
    if (kinsman) moveLoyalty(kinsman, -25)
  }
  const ships = fleet()
  if (ships) {
    lose(ships, ships.men * 0.3)
    loss(ships, 'morale', 20)
    if (isChief) Object.assign(ships, { name: '御营舟师', note: '郑氏既去，舟师改隶御营，听朝廷号令。' })
  }
  if (isChief) {
    S.flags.nm_zhengGone = 1
    clan.ambition = 0
  } else {
    loss(clan, 'loyalty', 12)
    loss(clan, 'ambition', 8)
  }
  S.log.push(`锁拿${official.name}，郑氏兵权震动`)
}

function clansmanWarned(id: string): Scene | undefined {
  const official = livingOfficial(id)
  return (
    official && {
      tag: '⚡ 剧变',
      title: '缇骑事泄 · 郑门夜惊',
      urgent: true,
      body: [
        `缇骑走到第二条巷子，${official.name}府里的灯全亮了。大门开着，堂上一壶热茶，摆了六只杯子。去的正是六个人。`,
        '主人已在水师船上。<span class="down">其人与郑氏忠心尽失 · 郑氏野心+15 · 厂卫-10 · 皇威-5 · 军心-5 · 郑氏水师折一万、士气-15</span>',
      ].join('\n'),
      answers: [noted('密切戒备')],
    }
  )
}
function clansmanTaken(id: string): Scene | undefined {
  const official = livingOfficial(id)
  if (!official) return
  const isChief = id === CHIEF
  const scene = isChief
    ? `${official.name}在灯下看船册，见了驾帖，先问是哪条船走漏的。无人答他。天亮点船，十条走了三条，剩下的都换了旗。`
    : `${official.name}被带出营门时，只穿了一只靴子。泊在岸边的船都看见了，没有一条起锚。`
  return {
    tag: '厂卫 · 得手',
    title: `缇骑夜发 · ${isChief ? '兵权归朝' : '郑门股栗'}`,
    body: `${scene}\n<span class="note">郑氏水师去其三成、士气-20 · 其族中诸将离心（忠-25）· 军心-8 · 皇威+5 · 文官-3</span>`,
    answers: [noted()],
  }
}

scenes({ 'arrest-of-clansman': arrestOfClansman, 'clansman-warned': clansmanWarned, 'clansman-taken': clansmanTaken })
holds({ nmZheng: record({ loyalty: 32, ambition: 78 }) })

declare module '../../core/state' {
  interface Flags {
    /** the southern court keeps an eye on the clan */
    nm_zhengWatched: 1 | boolean
  }
}
