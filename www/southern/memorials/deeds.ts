import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { chance, pick } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { tip } from '../../core/shell/notice'
import { gain, loss, S } from '../../core/state'
import { crownPrince, princes } from '../../family/children/house'
import { lose } from '../../military/register/doors'
import { toll } from '../../military/register/toll'
import { placeHeld } from '../../realm/map/held'
import { _nmQingDrain } from '../clock/qing'
import { legitimacy } from '../clock/telling'
import { comesBack } from '../land'
import { moveSeat, seatCity } from '../seat'
import { hasCamp } from './when'

// What an answer does beyond its figures.

export const talk = (): void => {
  S.flags.nmLianyi = 1
}
export const endTalks = (): void => {
  delete S.flags.nmLianyi
}
export const betterArms = (): void => gain(S, 'armsQ', 8, 90)
export function seaLord(by: number): void {
  if (!S.nmZheng || S.flags.nm_zhengGone) return
  if (by > 0) gain(S.nmZheng, 'loyalty', by)
  else loss(S.nmZheng, 'loyalty', by)
}
export function moveInland(): void {
  moveSeat('江西', true)
  S.log.push(`行在播迁${seatCity()}`)
}

export function nameEldest(): void {
  const [eldest] = princes().sort((a, b) => (a.born ?? 0) - (b.born ?? 0))
  if (!eldest || crownPrince()) return
  S.flags.taizi = eldest.id
  S.log.push(`册立${eldest.name}为皇太子`)
}

// ---- the former rebels march north

const AHEAD = ['河南', '南直隶', '江西']
const ahead = (): string[] => AHEAD.filter((name) => S.provinces[name]?.occupied)
export const mayMarchNorth = (): boolean => hasCamp() && S.year >= 1647 && ahead().length > 0

export function marchNorth(): void {
  const open = ahead()
  if (!open.length) return
  if (chance(0.55 + Math.min(0.2, S.army / 250))) {
    const province = pick(open)
    comesBack(province)
    S.provinces[province]!.unrest = 50
    legitimacy(4)
    _nmQingDrain(2)
    S.log.push(`忠贞营收复${province}`)
    return tip(`忠贞营收复${province}。正统+4。`, 4200)
  }
  const fallen = S.forces.ming.reduce((sum, unit) => (unit.prov === '湖广' ? sum + lose(unit, 1, 0.5) : sum), 0)
  change({ army: -2 })
  S.log.push('忠贞营北复失利')
  tip(`忠贞营北复失利，湖广各营${toll(fallen)}。军心-2。`, 4200)
}

// ---- land that the great have swallowed

const swallowed = (province: string): number => S.provinces[province]?.jianbing ?? 0
const mostSwallowed = (): string | undefined =>
  Object.keys(S.provinces)
    .filter(placeHeld)
    .sort((a, b) => swallowed(b) - swallowed(a))[0]
export const canBeCurbed = (): boolean => swallowed(mostSwallowed() ?? '') >= 40

/** Tells how much was found. */
export function curb(province: string, by = 10): number {
  const found = fmtN(Math.min(by, swallowed(province)))
  if (found > 0) S.provinces[province]!.jianbing = fmtN(swallowed(province) - found)
  return found
}
export function nmCurbJianbing(): void {
  const province = mostSwallowed()
  const found = province ? curb(province, 15) : 0
  const where = found > 0 ? `${province}兼并渐抑（-${found}）` : '各地兼并稍抑'
  tip(`诏限兼并、清理诡寄——${where}，小民稍得喘息。`, 4200)
  clamp()
}

declare module '../../core/state' {
  interface Flags {
    /** envoys have gone north: the former rebels are promised supplies meanwhile */
    nmLianyi: 1
  }
}
