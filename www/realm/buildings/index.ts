// What the throne builds in provinces and their capitals, and what it brings each quarter.
import { offer } from '../../core/ops'
import { cityBldAllAsk, cityBldAllDo, priceCities } from './city/everywhere'
import { CITY_BLD } from './city/table'
import { cityBldAsk, cityBldDo } from './city/window'
import { buildOrder } from './order'
import { settleBuildings } from './quarter'
import { buildCapMax } from './queue'
import { BUILDINGS, DOM_BUILDABLE, NORTH_PROVS_B } from './table'
import { pickBuilding, showBuild } from './window'
import './arsenal'
import './trade'
import './videos'

const operations = {
  BUILDINGS,
  DOM_BUILDABLE,
  NORTH_PROVS_B,
  buildCapMax,
  buildOrder,
  settleBuildings,
  showBuild,
  pickBuilding,
  CITY_BLD,
  cityBldAsk,
  cityBldDo,
  cityBldAllAsk,
  priceCities,
  cityBldAllDo,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
