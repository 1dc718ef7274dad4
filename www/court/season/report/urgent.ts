import type { QuarterStamp } from '../../../core/calendar'
import { leftBehind, provInner } from '../../../core/reign/lands'
import { reported } from '../../../core/reign/reported'
import { S } from '../../../core/state'
import { _rebFog } from '../../../military/register/enemy'
import type { ProvinceRecord } from '../../../realm/provinces/province'
import type { Urgent } from './record'

const MOST = 3

/** The three matters that will not wait, the gravest kind first. `closed` is the quarter in which relief was given. */
export function urgentMatters(closed: QuarterStamp): Urgent[] {
  const found: Urgent[] = []
  for (const source of [disasters, rebels, unrest, treasury, army, expedition]) {
    if (found.length < MOST) found.push(...source(closed))
  }
  return found.slice(0, MOST)
}

const provinces = (): string[] => Object.keys(S.provinces).filter(provInner)

/** as far as the emperor has heard of them */
function disasters(closed: QuarterStamp): Urgent[] {
  const relieved: unknown = S.flags[`relieved_${closed}`]
  const helped = (name: string): boolean => (Array.isArray(relieved) ? relieved.includes(name) : !!relieved)
  const grave = ({ disasterLv }: ProvinceRecord): boolean => disasterLv === '严重' || Number(disasterLv) >= 2
  return provinces()
    .filter((name) => grave(S.provinces[name]!) && !helped(name))
    .map((name) => ({ about: name, disaster: reported(name, S.provinces[name]!).disaster }))
    .filter(({ disaster }) => disaster)
    .map(({ about, disaster }) => ({ about, text: `${disaster}方殷，赈济未施` }))
}
const rebels = (): Urgent[] =>
  Object.entries(S.forces.rebels)
    .filter(([province, { men }]) => men >= 1.5 && !leftBehind(province))
    .map(([province, band]) => {
      const { exact, brief } = _rebFog(band)
      return { about: province, text: `流寇${exact ? ` ${brief} 万` : ''}啸聚，${exact ? '' : `势成${brief}，`}宜速剿` }
    })
/** as its governor reports it */
const unrest = (): Urgent[] =>
  provinces()
    .map((name) => ({ name, unrest: reported(name, S.provinces[name]!).unrest }))
    .filter(({ unrest }) => unrest >= 60)
    .map(({ name, unrest }) => ({ about: name, text: `动乱 ${Math.round(unrest)}，民变在即` }))
const treasury = (): Urgent[] => (S.treasury < 30 ? [{ about: '太仓', text: `仅余 ${Math.round(S.treasury)} 万——国用将竭` }] : [])
const army = (): Urgent[] => (S.army < 35 ? [{ about: '军心', text: `${Math.round(S.army)}——营伍怨望，宜犒宜恤` }] : [])
const expedition = (): Urgent[] => (S.expedition ? [{ about: '王师', text: '远征未竟——军报季至，勿断粮饷' }] : [])
