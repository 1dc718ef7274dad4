import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { between, chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { southernScenario } from '../../core/reign/south'
import { memorial } from '../../core/shell/decision'
import { pay } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { closeModal } from '../../core/shell/windows'
import { gain, loss, own, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { _changeArmy } from '../../military/register/doors'
import { weaken } from '../../military/register/enemy'
import { bookVictory } from '../../military/register/victory'
import { _nmQingDrain } from '../clock/qing'
import { legitimacy } from '../clock/telling'
import { nmProvBlock } from '../owners'
import { fitness, odds, qingMen, spirited } from './strength'
import { foeIn, isContested } from './targets'

// One battle drives the enemy's riders out of a province that is fought over. He does not forget it for a while.

const SWEEP = { grain: 15, treasury: 8, energy: 4 } as const
const LEAST = 2
const GATES: readonly (readonly [bars: () => boolean, told: string, onCard: string])[] = [
  [() => !!S.nmExp, '王师已在征途——一役未了，不可再举。', '王师已在征途——一役未了，俟凯还再举'],
  [() => S.troops < LEAST, '兵不满二万，不可言进剿。', '兵不满二万——赴【军务▾→兵马】通饬补缺、募兵益之'],
  [() => S.grain < SWEEP.grain, '粮不足十五万石——进剿之师，亦须粮草先行。', '粮不足十五万石——发帑籴粮，或市舶司以货易粟'],
  [() => S.treasury < SWEEP.treasury, '国库不足八万——开拔之费尚无着落。', '国库不足八万——皇店生息、朝议理财可筹'],
  [() => S.energy < SWEEP.energy, '精力不济（须4）。', '精力不济（须4）——静养一季自复，或进汤药'],
]
const barring = () => GATES.find(([bars]) => bars())
/** Why none can be ordered, with the way out. */
export const whyNoSweep = (): string => barring()?.[2] ?? ''

export const sweepers = (): number => spirited() * fitness()
export const raiders = (): number => 1.6 + 0.1 * qingMen()

export function nmJinjiao(name: string): void {
  const province = own(S.provinces, name)
  if (!southernScenario() || !province) return
  const foe = foeIn(name)
  if (foe === 'rival') return tip(nmProvBlock(name), 4200)
  if (foe) {
    closeModal()
    ops.showNmWar(name)
    return tip('此地已然易帜，非复拉锯——当赴【军务 · 军机处】誓师光复，堂堂复之。', 4200)
  }
  if (!isContested(name)) return tip('此省境内已靖，无北骑可剿。')
  const why = barring()
  if (why) return tip(why[1], 4200)
  pay(SWEEP)
  S.flags.nmRevengeQ = (_q4Now() + 2) as QuarterNumber
  if (chance(odds(sweepers(), raiders(), 0.12, 0.9))) win(name)
  else lose(name)
  clamp()
  ops.save?.()
}

const SWEPT = [
  // 马料 · 他们走得急
  '北骑烧了营走，马料没有烧透。我军的马吃了两日，毛色都亮了。',
  // 赶猪的小道 · 先逃的是猪
  '带路的乡民走的是赶猪的小道，绕到敌营背后，天还没有亮。鼓声一起，先冲出来的是一群抢来的猪。',
  // 水田 · 马陷住
  '战在水田里。马蹄陷住拔不出来，我军光着脚，倒走得快。',
  // 晒谷场 · 打完仗接着晒
  '末一仗打在晒谷场上。人还没有散尽，老农已经拿耙来，把踩乱的谷子重新摊平。',
]
function win(name: string): void {
  const province = S.provinces[name]!
  Object.assign(province, { watcher: false, watchCalm: 0 })
  loss(province, 'unrest', 12, 15)
  weaken(S.forces.qing, 0.5, 2)
  _nmQingDrain(0.3)
  legitimacy(3)
  change({ army: 2 })
  bookVictory()
  S.log.push(`进剿肃清·${name}`)
  const body = `${afresh('进剿肃清', SWEPT)}\n${name}${province.nmOwner === 'nominal' ? '仍遥奉正朔，岁贡照旧' : '复为实控，课税全入'}（动乱−12 · 正统+3）。惟清廷必图报复，两季之内，边上多加一岗。`
  memorial({ tag: '军报 · 捷', title: `进剿 · ${name}肃清`, body, lit: name, choices: [{ t: '知道了' }] })
}

const MISSED = [
  // 马脚印 · 追到水边
  '追了六日，追的是马蹄印。第七日下雨，印子没有了，人还在。',
  // 空营 · 灶里埋火药
  '夜袭其营，营是空的，灶里却埋了火药。',
  // 向导 · 儿子在对面
  '向导把路带错了。审他，他说儿子在对面营里。问的人没有再问。',
]
function lose(name: string): void {
  const fallen = fmtN(between(0.2, 0.6))
  _changeArmy(-fallen)
  gain(S.provinces[name]!, 'unrest', 6, 95)
  S.log.push(`进剿顿兵·${name}`)
  const body = `${afresh('进剿顿兵', MISSED)}\n此役折兵${fallen}万（动乱+6）。${name}仍是拉锯之地，北骑亦知我来过，必图报复。`
  memorial({ tag: '军报 · 挫', title: `进剿 · 顿兵${name}`, body, lit: name, choices: [{ t: '知道了' }] })
}
