import { fmtN } from '../../core/reign/figures'
import { gain, loss, S } from '../../core/state'
import type { ProvinceRecord } from '../../realm/provinces/province'
import type { EnemyArmy } from '../register/army'
import { strengthen } from '../register/enemy'
import { hundredths } from '../register/strength'
import type { Mode } from './modes'
import type { Prospects } from './strength'
import { bleed, honour, named, troopsFor } from './troops'

// What each way of fighting rebels does, before the band answers.

export interface Assault extends Prospects {
  name: string
  province: ProvinceRecord
  band?: EnemyArmy
  /** the men that the band had before */
  before: number
}
export interface Blow {
  unrest: number
  men: number
  /** how much it calms the rising of Shaanxi */
  shaanxi: number
  text: string
}

export const BLOWS: Readonly<Record<Mode, (assault: Assault) => Blow>> = { wei: constables, bian: campaign, fu: pardons }

function constables({ effect, before }: Assault): Blow {
  return {
    unrest: Math.round(8 * effect),
    men: hundredths((0.12 + 0.06 * before) * effect),
    shaanxi: 0,
    text: effect < 0.5 ? '卫所虚应故事，空饷照吃，叛势几乎未减。' : '卫所出队弹压，小股盗贼暂散。',
  }
}

function pardons({ effect, before }: Assault): Blow {
  gain(S, 'people', Math.round(2 * effect))
  return {
    unrest: Math.round(14 * effect),
    men: hundredths((0.28 + 0.15 * before) * effect),
    shaanxi: effect >= 0.5 ? 0.5 : 0,
    text: effect >= 0.55 ? '剿抚并行，部分饥民受抚归农。' : '抚谕未达、兵饷被吞，成效有限。',
  }
}

function campaign({ name, province, band, before, leak, effect, reach }: Assault): Blow {
  const troops = troopsFor(name)
  const stationed = S.forces.ming.reduce((men, unit) => (unit.prov === name ? men + unit.men : men), 0)
  const men = hundredths((0.45 + 0.28 * before + 0.07 * stationed) * effect)
  const fallen = bleed(troops, leak)
  const text = [`进剿${effect * reach >= 0.6 ? '得手' : '乏力'}，叛众受创；兵有折损，地方亦苦兵燹。`]
  const { units, guests } = troops
  if (guests.length && guests.length < units.length) text.push(` 本省兵少，调${named(guests)}助剿。（折兵 ${fallen} 万）`)
  else if (guests.length && fallen > 0.01)
    text.push(
      ` 本省无经制驻军，调${named(guests)}客军入剿——客兵不服水土，折损稍减而糜饷倍增。（征兵页可选【本省戍军】，就地养兵，免劳客军）（折兵 ${fallen} 万）`,
    )
  else if (fallen > 0.01) text.push(`（折兵 ${fallen} 万）`)
  if (effect >= 0.55) text.push(honour(troops))
  if (effect < 0.45 && band && before > 0) {
    strengthen(band, 0.12)
    gain(band, 'support', 3, 90)
    text.push(' 进剿无功，贼胆愈壮——溃卒传檄诸营，裹挟反增（贼势坐大）。')
  }
  loss(S, 'people', Math.round(3 + 4 * (1 - effect)))
  loss(province, 'morale', 3, 10)
  return {
    unrest: Math.round(18 * effect),
    men: before >= 0.5 ? Math.max(men, hundredths(Math.min(0.3, 0.12 + 0.12 * before))) : men,
    shaanxi: effect >= 0.55 ? 1 : 0.5,
    text: text.join(''),
  }
}

/** The famine's rising itself calms a little with every blow that is struck there. */
export function calmShaanxi(by: number): void {
  S.shaanxi = fmtN(Math.max(0, S.shaanxi - by))
}
