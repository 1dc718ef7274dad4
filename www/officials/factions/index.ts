import { offer } from '../../core/ops'
import { factionSeason } from './book'
import { partyAct, partyActDo } from './dealing'
import { settleDominance, settleGuoben } from './dominance'
import { settleParty } from './quarter'
import { showParty } from './screen'
import { buildLiangyi } from './two-proposals'

// The parties at court.

const operations = { showParty, partyAct, partyActDo, settleParty, factionSeason, settleDominance, settleGuoben, buildLiangyi }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
