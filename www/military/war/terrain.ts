import { thousandths } from '../../core/reign/figures'
import { S } from '../../core/state'
import { milSysOf } from '../armies/system/systems'
import type { Expedition } from './expedition'

// What the country of a war asks of an army, and what its strategy does.

const TERRAINS = {
  plain: '平原旷野 · 骑利',
  siege: '坚城砦栅 · 炮利（无炮仰攻，伤亡加剧）',
  mount: '山地险隘 · 步利骑折',
  steppe: '大漠草原 · 骑利炮滞',
  sea: '鲸波海战 · 水师利',
} as const
export type Terrain = keyof typeof TERRAINS
interface Target {
  terr?: Terrain
  sea?: number
}
const terrainOf = ({ terr, sea }: Target): Terrain => terr ?? (sea ? 'sea' : 'plain')
export const warTerrTxt = (target: Target): string => TERRAINS[terrainOf(target)]

/** Men by their arms; firearms that the others carry count like guns. */
export interface Composition {
  qi: number
  pao: number
  _huo?: number
}
const shares = ({ qi, pao, _huo = 0 }: Composition, all: number): { horse: number; guns: number } => {
  const men = Math.max(1, all)
  return { horse: qi / men, guns: (pao + _huo) / men }
}

/** What it adds to the odds, and a word to whoever plans. */
export function warTerrAdj(target: Target, army: Composition, all: number): { dp: number; note: string } {
  const [dp, note] = ON[terrainOf(target)](shares(army, all))
  return { dp: thousandths(dp + bySystem()), note }
}
type Shares = ReturnType<typeof shares>
const ON: Readonly<Record<Terrain, (army: Shares) => readonly [dp: number, note: string]>> = {
  plain: ({ horse, guns }) => [Math.min(0.06, horse * 0.18) + Math.min(0.08, guns * 0.28), guns >= 0.15 ? '炮队列阵——炮火蔽野，步卒辟易' : ''],
  siege: ({ guns }) =>
    guns < 0.1 ? [Math.min(0.08, guns * 0.4) - 0.05, '炮军不足一成——仰攻坚城砦栅，蚁附者死伤必重'] : [Math.min(0.08, guns * 0.4), ''],
  mount: ({ horse, guns }) => [
    Math.min(0.05, guns * 0.18) - Math.min(0.06, horse * 0.15),
    horse > 0.25 ? '山地崎岖，骑军驰突难展——步卒攀附为利' : '',
  ],
  steppe: ({ horse, guns }) => [Math.min(0.06, horse * 0.18) - Math.min(0.04, guns * 0.2), guns > 0.2 ? '大漠挽运艰难，重炮滞于后尘' : ''],
  sea: () => [0, ''],
}
function bySystem(): number {
  const system = milSysOf()
  if (system === 'fubing') return S.year - (S.flags._milSysY ?? S.year) >= 3 ? 0.02 : -0.05
  return { weisuo: -0.05, mubing: 0.09, juntun: -0.09 }[system]
}

/** A strategy without the arms that it needs has half its effect. */
export function warStratFit(strategy: Expedition['strat'], army: Composition, all: number): { k: number; note: string } | undefined {
  const { horse, guns } = shares(army, all)
  if (strategy === 'fire' && guns < 0.15) return { k: 0.5, note: '火器不足一成五——火器压阵徒具其名，方略之效减半' }
  if (strategy === 'rush' && horse < 0.3) return { k: 0.5, note: '骑兵不足三成——长驱急袭，马力不济，方略之效减半' }
}
