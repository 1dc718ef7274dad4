// The southern courts: a scenario of its own, and what a reign needs that has fled there.
import { offer } from '../core/ops'
import { NM_REGIMES as REGIMES, type RegimeRecord } from './beginning/regimes'
import { NM_RIVAL } from './beginning/rivals'
import './record'
import { loseNanjing } from './nanjing'
import { _nmReachOff, nmOwnerOf, nmProvBlock, nmZhongyuanFu } from './owners'
import { nmQuartersLeft } from './purse'
import { _xinjunProv, seatProvince } from './seat'
import './beginning'
import './court'
import './clock'
import './war'
import './men'
import './outing'

/** a save may name any court */
const NM_REGIMES: Readonly<Record<string, RegimeRecord | undefined>> = REGIMES
const operations = {
  NM_REGIMES,
  NM_RIVAL,
  _nmReachOff,
  nmOwnerOf,
  nmProvBlock,
  nmZhongyuanFu,
  nmQuartersLeft,
  _xinjunProv,
  seatProvince,
  loseNanjing,
}
offer(operations)

type Operations = typeof operations
declare module '../core/ops' {
  interface Ops extends Operations {}
}
