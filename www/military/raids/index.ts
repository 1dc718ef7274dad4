// The north: raids and who meets them, breaches in several places, sieges, calamities, the raid on the capital.
import { offer } from '../../core/ops'
import { invasionTick } from './breaches'
import { harassBorder, strikeCalamity } from './calamities'
import { tryBingboCrisis } from './capital-raid'
import { tryHuizhanEvent } from './council-of-war'
import { liaoCounterCheck } from './counterattack'
import { neighbourRaid, payPeaceTribute } from './forecast'
import { besiegeCities, followExposure, growClanStipends, pressBothFronts } from './pressure'
import { northernRaid, readyForRaid } from './raid'
import { jinshangNmManual, tryJinshang, tryJinshangNm } from './smugglers'
import './videos'
import { holdYongping } from './yongping'

const operations = {
  invasionTick,
  liaoCounterCheck,
  holdYongping,
  readyForRaid,
  northernRaid,
  neighbourRaid,
  pressBothFronts,
  followExposure,
  growClanStipends,
  besiegeCities,
  strikeCalamity,
  harassBorder,
  payPeaceTribute,
  tryHuizhanEvent,
  tryJinshang,
  tryJinshangNm,
  jinshangNmManual,
  tryBingboCrisis,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
