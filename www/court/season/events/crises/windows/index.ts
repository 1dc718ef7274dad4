import { hearUnpaid } from './arrears'
import { fearGeneral } from './general'
import { impeachAble } from './impeachment'
import { debateLevies } from './levies'
import { loseNewLand } from './new-land'
import { askForBattle, sufferDeepRaid } from './north'
import { proclaimState, setUpGovernment } from './rebels'
import { pressArmy, whisperOfFlight } from './throne'

/** The first that is due is the quarter's one crisis. */
const CRISES = [
  debateLevies,
  hearUnpaid,
  askForBattle,
  sufferDeepRaid,
  setUpGovernment,
  proclaimState,
  fearGeneral,
  pressArmy,
  whisperOfFlight,
  loseNewLand,
  impeachAble,
]
export const tryCrisisEvent = (): boolean => CRISES.some((crisis) => crisis())
