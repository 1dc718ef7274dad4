import { _inFirst3Q } from '../../core/desk/early-fold'
import { change } from '../../core/effects'
import { chance, pick, random } from '../../core/random'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { mark, number } from '../../core/saves/shapes'
import { S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { _inOffice, atCourt, avgGraft, avgLoyalty, graftK } from '../offices/at-court'
import { _liubuBest, type BoardOfficer } from '../offices/ministries'
import { isTrueEunuch } from '../register/calling'
import { moveLoyalty } from '../register/hearts'
import { inOffice, nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { chiefOfService } from './service'

// The secret police's quarter: what its abuse costs, who keeps it awake, and how far the officials fear it.

export function settleChangwei(report: Report): void {
  const free = S.officials.filter(isFree)
  if (S.flags.cwCd) S.flags.cwCd = Math.max(0, S.flags.cwCd - 1)
  sufferInjustice(free, report)
  const eyes = S.intel // all that follows goes by what they saw when the quarter ended
  const chief = chiefOfService() // nobody reports his own chief
  const watched = free.filter((official) => official !== chief && _inOffice(official) && atCourt(official)) // nobody pays a man without an office, and presents go to the capital
  if (eyes >= 50 && watched.length && chance(0.3)) fileReport(pick(watched), report)
  keepAwake(eyes, report)
  moveGraft(eyes, free, report)
  weighLoyalty(report)
  mendManners(report)
  warnOfGentry(report)
}

/** Every unjust case is remembered, and forgotten slowly. */
function sufferInjustice(free: readonly OfficialRecord[], report: Report): void {
  if (!S.flags.yuanyu || S.flags.yuanyu <= 0) return
  const grief = Math.max(0, S.flags.yuanyu - 2)
  S.flags.yuanyu = grief
  if (grief >= 85) {
    change({ people: -2, authority: -1 })
    for (const official of free) moveLoyalty(official, -2)
    report.line('冤狱之气盈朝——道路以目，朝士缄口，忠良纷纷乞骸求去（百官忠−2、民心−2、皇威−1）。', 'lasting')
  } else if (grief >= 60) {
    change({ wenguan: -1 })
    for (const official of free) moveLoyalty(official, -1)
    report.line('「诏狱冤滥」之讥不绝——朝士自危，事上唯谨（百官忠−1、文官−1）。', 'lasting')
  } else if (grief >= 30) {
    change({ wenguan: -1 })
    report.line('清议已有「缇骑罗织」之讥（文官−1）——冤狱之气宜使之渐平。')
  }
}

const TAKES = 20
const CLEAN = [
  '家门前送礼的等到二更，抬了回去。',
  '夜里有人来送节礼，原封退了回去。',
  '家灶下烧的是豆秸，番役蹲守三夜，没有等到一个敲门的。',
  '家欠着米铺的账，月月还，月月还不清。',
]
const CLEAN_HOUSES = [...CLEAN, '做寿那日关着门，门里只有一家人吃面。'] // a eunuch has no family
const GUESTS = [
  '车马塞途，宾客辐辏',
  '外停着九顶轿子，轿夫彼此都认得',
  '前马粪一日扫三回，扫的人得了赏钱',
  '口的石狮子，叫轿杠磕掉了一只耳朵',
  '槛请木匠换过两回，都是踏低的',
  '房一日收名帖一簸箕，夜里才分得清',
  '前卖茶的搬来三家，等着见他的人都喝过',
]
const LOYAL = [
  '与同僚夜宴，语涉朝政——其言忠恳，颇有为陛下分忧之意。',
  '席上听人骂加派，说骂过了还得有人去办，散席便回了衙门。',
  '夜宴谈到边事，把酒推开，要了纸笔。',
]
const SOUR = [
  '夜饮散得最迟，醉后颇有怨望之语——不可不察。',
  '席上听人念诏书，念一句，他笑一声——不可不察。',
  '夜宴有人祝圣寿，他的杯子没有离桌——不可不察。',
]
function fileReport(official: OfficialRecord, report: Report): void {
  const { graft = 25, loyalty = 50 } = official
  const seen = [
    () =>
      `（${inOffice(official)}）${graft >= TAKES ? `夜收冰敬炭敬，贪墨之数约 ${Math.round(graft)}。` : afresh('却馈', isTrueEunuch(official) ? CLEAN : CLEAN_HOUSES)}`,
    () => ` ${loyalty >= 60 ? afresh('夜宴忠', LOYAL) : afresh('夜宴怨', SOUR)}`,
    () => ` 家门${afresh('宾客', GUESTS)}——恐有朋党之渐。`,
  ]
  report.line(`缉事密报：${nameOf(official)}${pick(seen)()}`, 'notice', [official.id])
}

/** The eunuchs carry the service, and its chief drives it. It does not fall asleep before the emperor can do anything about it. */
function keepAwake(eyes: number, report: Report): void {
  const shut = _inFirst3Q()
  const { eunuch = 50 } = S
  if (eunuch < 20 && !shut) {
    const { intel } = change({ intel: -4 })
    report.line(`内廷离心，厂卫番役亦多告病——耳目废弛${intel ? '（厂卫−4）' : ''}。`, 'lasting')
  } else if (eunuch < 35 && !shut) {
    const { intel } = change({ intel: -2 })
    report.line(`宦官好感低迷，东厂差遣不灵${intel ? '（厂卫−2）' : ''}。`)
  } else if (eunuch >= 65 && eyes < 70) change({ intel: 1 })
  const { loyalty } = chiefOfService() ?? {}
  if (loyalty === undefined) return
  if (loyalty >= 75 && eyes < 80) change({ intel: 1 })
  else if (loyalty < 40 && !shut) change({ intel: -1 })
}

// ---- graft

const MOST_GRAFT = 95

function moveGraft(eyes: number, free: readonly OfficialRecord[], report: Report): void {
  const growth = graftK()
  const judge = _liubuBest('刑')
  const strictness = strictnessOf(judge)
  for (const official of free) {
    official.graft ??= 25
    const moved = official.graft + temptation(official.loyalty ?? 50, eyes, growth) - fear(eyes, strictness)
    official.graft = Math.min(MOST_GRAFT, Math.max(0, Math.round(moved)))
  }
  const mean = avgGraft()
  const feared = strictness > 0 && mean < 50 && `刑部${judge!.rank}${nameOf(judge!.o)}按治稍严，贪墨略敛。`
  if (eyes < 25 && mean > 40) report.line(said('厂卫羸弱，墨吏无所忌惮——贪墨之风日炽。', feared && `幸${feared}`), 'lasting greed')
  else if (eyes >= 55 && mean < 45) report.line(said('缇骑番役四出，百官稍知敛迹——贪墨稍减。', feared))
  else if (feared) report.line(feared)
}
const said = (...parts: (string | false)[]): string => parts.filter(Boolean).join('')

function strictnessOf(judge: BoardOfficer | null): number {
  const { ability = 0 } = judge?.o ?? {}
  if (!judge || ability < 70) return 0
  return Math.round((ability >= 80 ? 2 : 1) * judge.w)
}
/** The disloyal help themselves, and everybody does where nobody looks. */
function temptation(loyalty: number, eyes: number, growth: number): number {
  let rise = 0
  if (loyalty < 35) rise += Math.round((2 + 2 * random()) * growth)
  else if (loyalty < 50) rise += Math.round((1 + random()) * growth)
  if (eyes < 25) rise += Math.round((1 + 2 * random()) * growth)
  return rise
}
function fear(eyes: number, strictness: number): number {
  let fall = 0
  if (eyes >= 55) fall += (eyes >= 75 ? 3 : 2) + strictness
  if (eyes >= 40 && chance(0.15)) fall++
  if (strictness > 0 && chance(0.12)) fall++
  return fall
}

// ---- what the court thinks

function weighLoyalty(report: Report): void {
  const mean = avgLoyalty()
  if (mean >= 70) change({ authority: 1 })
  if (mean >= 40) return
  change({ authority: -2 })
  report.line('百官离心：忠者日少，政令多被软抗（皇威−2）。', 'lasting')
}

/** A good minister of rites keeps angry scholars at their books. */
function mendManners(report: Report): void {
  const head = _liubuBest('礼')
  const { ability = 0 } = head?.o ?? {}
  if (!head || ability < 70 || (S.wenguan ?? 50) >= 40 || !chance(head.w)) return
  change({ wenguan: 1 })
  if (head.w === 1 && ability >= 80) report.line(`礼部${nameOf(head.o)}整饬仪注，清议稍安（文官+1）。`)
}

function warnOfGentry(report: Report): void {
  const { gentry = 50, flags } = S
  if (gentry >= 40) delete flags._gentryTaxWarn
  else if (gentry < 25 && !flags._gentryTaxWarn) {
    flags._gentryTaxWarn = 1
    report.line('缙绅离心已深：加派、商税皆难征实——岁入大打折扣。', 'warning')
  }
}

flagsHold({ yuanyu: number, _gentryTaxWarn: mark })
declare module '../../core/state' {
  interface Flags {
    /** the gentry's refusal has been told, until they are won back */
    _gentryTaxWarn: 1
  }
}
