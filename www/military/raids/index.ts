// The north: raids and who meets them, breaches in several places, sieges, calamities, the raid on the capital.
import { offer } from '../../core/ops'
import { warRaidPick } from './aim'
import { settleFriction } from './border/friction'
import { frictionEnvoy, shaoHuang } from './border/soothing'
import { invasionTick } from './breaches'
import { warQingRamp } from './build-up'
import { harassBorder, strikeCalamity } from './calamities'
import { tryBingboCrisis } from './capital-raid'
import { mengguFulu, settleMenggu } from './chahar'
import { tryHuizhanEvent } from './council-of-war'
import { liaoCounterCheck } from './counterattack'
import { neighbourRaid, payPeaceTribute } from './forecast'
import { warzoneTick } from './front/quarter'
import { warPoke } from './overdue'
import { fuRaidRecover, retakingOdds, whyNoRetaking } from './prefectures/retaking'
import { _wzFlipFu } from './prefectures/seizing'
import { besiegeCities, followExposure, growClanStipends, pressBothFronts } from './pressure'
import { northernRaid, readyForRaid } from './raid'
import { jinshangNmManual, tryJinshang } from './smugglers'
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
  jinshangNmManual,
  tryBingboCrisis,
  warRaidPick,
  warQingRamp,
  settleFriction,
  frictionEnvoy,
  shaoHuang,
  warPoke,
  warzoneTick,
  _wzFlipFu,
  fuRaidRecover,
  whyNoRetaking,
  retakingOdds,
  settleMenggu,
  mengguFulu,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
