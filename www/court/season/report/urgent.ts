import type { QuarterStamp } from '../../../core/calendar'
import { provHeld, provInner } from '../../../core/reign/lands'
import { reported } from '../../../core/reign/reported'
import { S } from '../../../core/state'
import { _rebFog } from '../../../military/register/enemy'
import { landNamed } from '../../../realm/map/spoken-of'
import type { ProvinceRecord } from '../../../realm/provinces/province'
import type { Urgent } from './record'

const MOST = 3

/** As a share of what would end the reign: the greatest danger is told first. */
interface Danger extends Urgent {
  danger: number
}

/** The three matters that will not wait. `closed` is the quarter in which relief was given. */
export function urgentMatters(closed: QuarterStamp): Urgent[] {
  const found = [raid(), rebels(), disasters(closed), unrest(), treasury(), army(), expedition()].flat()
  found.sort((a, b) => b.danger - a.danger)
  const worst = found.filter(({ about }, i) => found.findIndex((other) => other.about === about) === i) // each place once
  return worst.slice(0, MOST).map(({ about, text }) => ({ about, text }))
}

const provinces = (): string[] => Object.keys(S.provinces).filter(provInner)

/** The next settlement brings it. */
const raid = (): Danger[] =>
  S.flags.raidFore && provHeld(S.flags.raidFore) ? [{ about: S.flags.raidFore, text: '边报：敌骑将至，宜即移防', danger: 2 }] : []

const rebels = (): Danger[] =>
  Object.entries(S.forces.rebels)
    .filter(([province, { men }]) => men >= 1.5 && provHeld(landNamed(province) ?? province))
    .map(([province, band]) => {
      const { exact, brief } = _rebFog(band)
      const text = `流寇${exact ? ` ${brief} 万` : ''}啸聚，${exact ? '' : `势成${brief}，`}宜速剿`
      return { about: province, text, danger: 0.6 + band.men / 10 }
    })
/** as far as the emperor has heard of them */
function disasters(closed: QuarterStamp): Danger[] {
  const relieved: unknown = S.flags[`relieved_${closed}`]
  const helped = (name: string): boolean => (Array.isArray(relieved) ? relieved.includes(name) : !!relieved)
  const grave = ({ disasterLv }: ProvinceRecord): boolean => disasterLv === '严重' || Number(disasterLv) >= 2
  return provinces()
    .filter((name) => grave(S.provinces[name]!) && !helped(name))
    .map((name) => ({ about: name, disaster: reported(name, S.provinces[name]!).disaster }))
    .filter(({ disaster }) => disaster)
    .map(({ about, disaster }) => ({ about, text: `${disaster}方殷，赈济未施`, danger: 0.75 }))
}
/** as its governor reports it */
const unrest = (): Danger[] =>
  provinces()
    .map((name) => ({ name, unrest: reported(name, S.provinces[name]!).unrest }))
    .filter(({ unrest }) => unrest >= 60)
    .map(({ name, unrest }) => ({ about: name, text: `动乱 ${Math.round(unrest)}，民变在即`, danger: unrest / 100 }))
const treasury = (): Danger[] =>
  S.treasury < 30
    ? [
        {
          about: '太仓',
          text: `${S.treasury < 0 ? `倒欠 ${-Math.round(S.treasury)}` : `仅余 ${Math.round(S.treasury)}`} 万——国用将竭`,
          danger: S.treasury < 0 ? 1 : 0.7,
        },
      ]
    : []
const army = (): Danger[] => (S.army < 35 ? [{ about: '军心', text: `${Math.round(S.army)}——营伍怨望，宜犒宜恤`, danger: 1 - S.army / 100 }] : [])
const expedition = (): Danger[] => (S.expedition ? [{ about: '王师', text: '远征未竟——军报季至，勿断粮饷', danger: 0.2 }] : [])
