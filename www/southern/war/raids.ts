import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { chance, pick } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { jinFled } from '../../core/reign/later-jin'
import type { Report } from '../../core/report'
import { gain, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { PROV_ADJ } from '../../military/armies/falling/neighbours'
import { _provGarrison, menByProvince } from '../../military/register/counting'
import { _provGarrisonNeed, COAST_PROVS } from '../../military/register/raising'
import { isBroken } from '../clock/qing'
import { rivalName } from '../clock/rival/mind'
import { headline } from '../clock/telling'
import { stormed } from '../land'
import { isTaken, nmOwnerOf } from '../owners'
import { isSeat } from '../seat'
import { fleet } from './river'
import { nmSeatDefense } from './seat-battle'
import { qingMen } from './strength'

// Between the campaigns the enemy's riders come over the border: first a province is fought over, then it may be lost. The court's own
// is never taken like that; there they open the battle for the seat.

const BORDER = ['湖广', '江西', '浙江', '福建', '广东', '广西'] as const

export function nmQingRaid(report: Report): void {
  const { qing } = S.forces
  if (jinFled() || isBroken(qing)) return
  const open = BORDER.filter(isOpen)
  const ours = open.filter((name) => nmOwnerOf(name) !== 'rival')
  const bare = qing.men >= 6 ? worstGuarded(ours) : undefined
  if (!bare && qing.men < 1.15 * S.troops) return
  const usual = _q4(S.flags.nmRevengeQ) >= _q4Now() ? 0.55 : 0.34
  if (!chance(bare ? Math.max(usual, 0.5) : usual) || !open.length) return
  const spied = bare && chance(0.4)
  const name = spied ? bare : pick(open)
  if (spied && !isStalled(name)) {
    const told = afresh('敌谍', _provGarrison(name) ? [...SPIED, ...SPIED_ON_MEN] : SPIED)
    report.line(`塘报：${told.replace('{P}', name)}。`, 'warning', [name])
  }
  strike(name, report)
}

const SPIED = ['敌谍侦知{P}戍守空虚——舍他处而专攻此省，其谍之深，令人胆寒', '北骑绕开有兵的关口，直奔{P}；带路的人，连哪座桥是新修的都知道']
const SPIED_ON_MEN = ['{P}捉到一个卖针的，包袱里的账，记的是各门守兵几时换班', '{P}营里虚报的兵额，敌将背得出来，比兵部的册子准']
/** It is fought over already, and nothing worse can happen: the court is at sea, or its army stands in the way. */
const isStalled = (name: string): boolean => !!S.provinces[name]?.watcher && (isSeat(name) ? !!S.flags.nm_seaCourt : S.troops >= 0.3 * qingMen())

function isOpen(name: string): boolean {
  return !isTaken(name) && !S.provinces[name]?._dominion && !!PROV_ADJ[name]?.some((next) => S.provinces[next]?.occupied)
}
/** The one whose garrison is the smallest part of what it needs, if any is all but empty. */
function worstGuarded(names: readonly string[]): string | undefined {
  const men = menByProvince()
  const guarded = new Map(names.map((name) => [name, fmtN(men[name]) / Math.max(0.1, _provGarrisonNeed(name))]))
  const bare = names.filter((name) => guarded.get(name)! < 0.3)
  return bare.reduce<string | undefined>((worst, name) => (worst && guarded.get(worst)! <= guarded.get(name)! ? worst : name), undefined)
}

function strike(name: string, report: Report): void {
  const province = S.provinces[name]!
  const isTheirs = nmOwnerOf(name) === 'rival'
  if (!province.watcher) {
    province.watcher = true
    province.watchCalm = 0
    gain(province, 'unrest', 15, 95)
    return isTheirs ? tellOfTheirs(name, report) : tellOfOurs(name, report)
  }
  if (isStalled(name)) return
  if (isSeat(name)) return nmSeatDefense(name)
  if (S.flags.nm_seaCourt && !isTheirs) return plunder(name, report)
  if (isTheirs)
    headline(
      report,
      `${name}陷落`,
      `${rivalName()}守不住${name}，省城易帜。败兵与难民分两路来投，走到我境，已分不出哪一路是兵。`,
      [name],
      'warning lost',
    )
  else headline(report, `${name}陷落！`, `拉锯之地终不能守——${name}易帜。失地之痛，史官直笔。`, [name], 'warning lost')
  if (!isTheirs) S.log.push(`${name}陷于北骑`)
  stormed(name, 'qing', 0, report)
}

const CAME = [
  // 蒸笼 · 集市散得太快
  '集市散得太快，蒸笼还冒着汽',
  // 牧童 · 牛没有丢
  '头一个看见的是牧童，他赶着牛跑了二十里，牛一头没丢',
  // 县鼓 · 孩子敲了一夜
  '县衙的鼓响了一夜，守臣早走了，敲鼓的是他留下的门子',
  // 渡口 · 船都在对岸
  '渡口挤满了人，船却都在对岸，谁也不肯先划回来',
  // 石桥 · 拆了一半
  '百姓连夜拆桥，拆到一半，自家的人还有一半在那头',
]
function tellOfOurs(name: string, report: Report): void {
  const ways = `<b>点开${name}可见【进剿北骑】处置</b>，或赴【军务 · 军机处】通盘进剿；不欲战则增兵固圉，戍足乱平亦自复。${S.flags.nm_seaCourt ? '' : '迟则失土！'}`
  headline(report, '北骑入寇', `清军乘虚入${name}，${afresh('北骑入寇', CAME)}。此省沦为拉锯之地（课税半入）。${ways}`, [name], 'warning worry')
}
const CAME_TO_THEM = [
  // 难民 · 问奉哪一朝
  '难民越界来，关吏问他奉哪一朝，答：哪边有粥',
  // 败兵 · 先递刀柄
  '彼军退到我关下，隔着栅栏，先递进来的是刀柄',
  // 两份告急书 · 抬头不同
  '告急的使者过我境不入，往海边找船去了',
]
function tellOfTheirs(name: string, report: Report): void {
  headline(report, `北骑入${name}`, `清军攻${rivalName()}，${name}郡县震动。${afresh('北骑入彼境', CAME_TO_THEM)}。`, [name])
}

/** The court's ships and the men in the hills let nobody stay there. */
function plunder(name: string, report: Report): void {
  gain(S.provinces[name]!, 'unrest', 8, 95)
  const text = COAST_PROVS.includes(name)
    ? `北骑焚掠${name}沿海，然${fleet()}游弋外洋、四明山寨火相应——彼不能久据，郡县仍奉正朔（动乱+8）。`
    : `北骑焚掠${name}，山寨昼伏夜出，专断其粮——彼不能久据，郡县仍奉正朔（动乱+8）。`
  headline(report, `${name}告警`, text, [name], 'warning')
}

declare module '../../core/state' {
  interface Flags {
    /** up to here the enemy takes revenge for a sweep */
    nmRevengeQ: QuarterNumber
  }
}
