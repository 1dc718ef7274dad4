import { hearUnpaid } from './arrears'
import { fearGeneral } from './general'
import { impeachAble } from './impeachment'
import { debateLevies } from './levies'
import { loseNewLand } from './new-land'
import { sufferDeepRaid } from './north'
import { proclaimState, setUpGovernment } from './rebels'
import { whisperOfFlight } from './throne'

/** The first that is due is the quarter's one crisis. */
const CRISES = [debateLevies, hearUnpaid, sufferDeepRaid, setUpGovernment, proclaimState, fearGeneral, whisperOfFlight, loseNewLand, impeachAble]
export const tryCrisisEvent = (): boolean => CRISES.some((crisis) => crisis())
