import type { GameState } from '../../../core/state'

// The four sites within the walls of a provincial capital.

export type CityBuilding = keyof NonNullable<GameState['cityBld']>[string]
export interface CityKind {
  name: string
  /** silver, in ten-thousand taels */
  cost: number
  txt: string
}
export const CITY_BLD: Readonly<Record<CityBuilding, CityKind>> = {
  wall: { name: '城墙', cost: 20, txt: '城防+2——省城高墙深池，敌至可守' },
  market: { name: '市廛', cost: 24, txt: '招商红利太仓每季+2万——廛市既兴，百货辐辏' },
  granary: { name: '仓廒', cost: 18, txt: '漕粮每季+2万石——丰年积谷，凶年可济' },
  academy: { name: '书院', cost: 16, txt: '文官每季+0.2——弦歌之地，士子云集' },
}
/** A wall stands at once and for good; the others pay by the quarter. */
export const paysLater = (site: CityBuilding): string => (site === 'wall' ? '' : '其利自下季起每季见账')
export const SITES = Object.keys(CITY_BLD) as CityBuilding[]
