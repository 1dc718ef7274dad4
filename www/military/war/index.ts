import { offer } from '../../core/ops'
import { warLoseDrift } from './arms'
import { openBattleEmbedRaw } from './bridge/screen'
import { battleMyStr } from './bridge/troops'
import { askConquest } from './conquest/aftermath'
import { PUNISH_CONQUEST, WAR_CONQUEST } from './conquest/outcomes'
import { applyWarConquest } from './conquest/settling'
import { leaveCampaign } from './expedition'
import { zsAdaptNote, zsAdaptPenalty, zsFormationResult } from './formations'
import './final/memorial'
import './grain-officer'
import { oddsKnown } from './known-odds'
import './launch'
import './martyrs'
import './office'
import './plan'
import './prisoners'
import { warReport } from './quarter/report'
import { warWearSeason } from './quarter/wear'
import { warRecallDushi, warReturnEx } from './return'
import { QING_GENS } from './settlement/captives'
import { WAR_LOOT_NEST } from './settlement/loot'
import { _warFinished, stageName } from './stages'
import './targets'
import { warTerrTxt } from './terrain'
import './videos'
import './windows'

// The emperor goes to war: plans, armies in the field, their reports, and what a victory brings.

const operations = {
  warReport,
  warWearSeason,
  warReturnEx,
  warRecallDushi,
  leaveCampaign,
  openBattleEmbedRaw,
  battleMyStr,
  _warFinished,
  stageName,
  oddsKnown,
  // what an army is worth, and what it loses
  warTerrTxt,
  warLoseDrift,
  zsFormationResult,
  zsAdaptPenalty,
  zsAdaptNote,
  // what a war brings
  QING_GENS,
  WAR_LOOT_NEST,
  WAR_CONQUEST,
  PUNISH_CONQUEST,
  applyWarConquest,
  askConquest,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
