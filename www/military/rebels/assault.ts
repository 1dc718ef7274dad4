import { stampNow } from '../../core/calendar'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { tip } from '../../core/shell/notice'
import { gain, loss, own, S } from '../../core/state'
import { byShare, lose } from '../register/doors'
import { strengthen, weaken } from '../register/enemy'
import { toll } from '../register/toll'
import { bookVictory } from '../register/victory'
import { isBase } from './lairs'
import { lacks, pay } from './modes'

// The only way to end a base: soldiers of the province storm it.

const COST = { silver: 15, energy: 5 }
const stationed = (province: string) => S.forces.ming.filter(({ prov, men }) => prov === province && men > 0)

export function whyNoAssault(province: string): string {
  if (!isBase(province)) return '此地并无老营。'
  if (!stationed(province).length) return '本省无一兵一卒——先【移防】调军入境，再议捣巢。'
  if (S.treasury < COST.silver) return '国库不足十五万两——清剿之费，犒赏、粮运皆在其中。'
  return lacks(COST) && '精力不济（须5）。'
}

export function doJiaomie(name: string): void {
  const why = whyNoAssault(name)
  if (why) return tip(why)
  pay(COST)
  S.flags._rebActedQ = stampNow()
  const troops = stationed(name)
  const ours = troops.reduce((sum, { men }) => sum + men, 0)
  const theirs = own(S.forces.rebels, name)?.men ?? 3
  const won = ours >= theirs * 0.8 || (ours >= theirs * 0.5 && chance(0.5)) || chance(0.15)
  const cost = Math.max(0.3, 0.25 * Math.min(Math.max(ours, 1), theirs))
  const fallen = byShare(troops, cost, ({ men }) => men).reduce((sum, [unit, part]) => sum + lose(unit, part, 0.1), 0)
  if (won) raze(name, fallen)
  else recoil(name, fallen)
  ops.selectProvince(name)
}

function raze(name: string, fallen: number): void {
  const province = S.provinces[name]!
  const band = own(S.forces.rebels, name)
  delete province.base
  province.baseAge = 0
  if (band) weaken(band, band.men * 0.8)
  loss(province, 'unrest', 22, 20)
  gain(S, 'people', 3)
  gain(S, 'army', 2)
  bookVictory()
  S.log.push(`捣${name}坐地老营`)
  const last = ops._zeiQiLoss(3, `捣${name}坐地老营`)
  const spent = last ? '——<b>贼势气数已尽！</b>余党不复结营蔓生，伪号瓦解，廓清在望。' : ''
  tip(`王师捣${name}老营——焚其积聚，斩其伪官，贼大溃四散！动乱大减，民心稍定。（${toll(fallen)}）${spent}`, 5600)
}

function recoil(name: string, fallen: number): void {
  const band = own(S.forces.rebels, name)
  if (band) strengthen(band, 1, 20)
  gain(S.provinces[name]!, 'unrest', 6, 98)
  loss(S, 'army', 2)
  S.log.push(`${name}清剿失利`)
  tip(`清剿失利——贼据险死战，王师${toll(fallen, '折')}而还。老营贼势益张！增驻兵马，再图之。`, 5200)
}
