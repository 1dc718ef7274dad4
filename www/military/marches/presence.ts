import { stampNow } from '../../core/calendar'
import { provinceNamed } from '../../core/reign/lands'
import { gain, loss, own, S } from '../../core/state'
import { dominionOf } from '../../realm/foreign/names'
import { writeDown } from '../armies/quarter/recruits'
import type { ArmyUnit } from '../register/army'
import { weaken } from '../register/enemy'
import { cavalryOf } from '../register/kinds'

// What fresh troops do for the land that they come to. Everything is told in the report's line of their arrival.

type Troops = Pick<ArmyUnit, 'kind' | 'cavType'>

export const settleIn = (land: string, men: number, troops: Troops): string =>
  [calmProvince, calmNewLand, strikeRebels, steadyLiaodong].map((does) => does(land, men, troops)).join('')

function calmProvince(land: string, men: number, { kind }: Troops): string {
  const province = provinceNamed(land)
  if (!province) return ''
  writeDown(land, men, 2)
  const before = province.unrest
  loss(province, 'unrest', Math.min(22, Math.round(men * 5 + (kind === 'qi' ? 3 : 0))), 5)
  return before > province.unrest ? `，地方动乱 −${Math.round(before - province.unrest)}` : ''
}
function calmNewLand(name: string, men: number, { kind }: Troops): string {
  const land = dominionOf(name)
  if (!land) return ''
  const before = land.unrest
  loss(land, 'unrest', Math.min(18, Math.round(men * 4 + (kind === 'qi' ? 2 : 0))), 5)
  gain(land, 'morale', Math.round(men), 90)
  return before > land.unrest ? `，${name}人心稍定（动乱−${Math.round(before - land.unrest)}）` : ''
}

/** Light horse catches up with rebels, heavy horse less often, and men on foot seldom. */
function strikeRebels(land: string, men: number, troops: Troops): string {
  const band = land === '陕西' ? own(S.forces.rebels, land) : undefined
  if (!band || !(band.men > 0)) return ''
  const riding = cavalryOf(troops)
  const hit = weaken(band, men * (riding === 'qing' ? 0.52 : riding ? 0.38 : 0.3))
  loss(band, 'support', 2 * Math.round(men), 15)
  if (men >= 1.5) loss(S, 'shaanxi', 1)
  S.flags._rebActedQ = stampNow()
  return `；进剿流寇，斩获约 ${hit} 万`
}
function steadyLiaodong(land: string): string {
  if (land !== '辽东') return ''
  gain(S, 'army', 1)
  return '；关宁防线稍固'
}
