// What happens unasked: news of the season, great works and plagues, crises of the court, volunteers, envoys, mandates.
import { offer } from '../../../core/ops'
import { _waiqiRise } from './consort-clan/rise'
import { tryWaiqi } from './consort-clan/trouble'
import { tryFavorCrisis } from './court/estrangement'
import { tryHaremPulse, tryZhishiCrisis } from './court/palace'
import { tryCourtStorm } from './court/storms'
import './crises'
import { tryStartNote } from './first-note'
import { tryFactoryGraft } from './graft-case'
import { maybeGrandEvent, settleGrandEvent } from './great-works/course'
import { openGrandEvent, tryGrandEvent } from './great-works/decision'
import { huangmingTick } from './mandate/quarter'
import { HUANGMING_TASKS } from './mandate/rows'
import { drawMinorNews, drawSeasonEvent } from './news/draw'
import { tellEuropeanNews } from './news/europe'
import { askForGucheng } from './news/gucheng'
import { mobeiRaidCheck } from './northern-remnants'
import { tryTianxia } from './realm-event'
import './pressure'
import { p6Tick } from './six-reforms/quarter'
import { shengxinLine } from './thoughts'
import './tables'
import { jiakongTick, tryJiakongEvent } from './tales/draw'
import { tryTribute } from './tribute'
import './videos'
import { tryCaohao } from './volunteers'

const operations = {
  // in the settlement and its report
  maybeGrandEvent,
  settleGrandEvent,
  drawSeasonEvent,
  drawMinorNews,
  tellEuropeanNews,
  askForGucheng,
  huangmingTick,
  HUANGMING_TASKS,
  shengxinLine,
  p6Tick,
  mobeiRaidCheck,
  jiakongTick,
  // after the report
  tryFavorCrisis,
  tryCourtStorm,
  tryHaremPulse,
  tryWaiqi,
  tryZhishiCrisis,
  tryGrandEvent,
  openGrandEvent,
  tryTribute,
  tryStartNote,
  tryTianxia,
  tryCaohao,
  tryFactoryGraft,
  tryJiakongEvent,
  // for the palace
  _waiqiRise,
}
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
