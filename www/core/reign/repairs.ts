import { log } from '../guard'
import { offer, ops } from '../ops'
import { SAVE_FORM } from '../saves/form'
import { S } from '../state'
import { migrateTech } from './reforms'
import { completeConsorts, completePrinces } from './repairs/family'
import { writeNamesInChinese } from './repairs/names'
import {
  _dropNamelessOfficials,
  addMissingPersons,
  bringGeneralsHome,
  completeOfficials,
  fillInRoster,
  forgetArrests,
  giveFormerRanks,
  giveNobleTitles,
  postTreasurers,
  recallOldMinisters,
  removeForeignPersons,
  renameQianLongxi,
  setBirths,
} from './repairs/officials'
import {
  _keepBld,
  boundFamine,
  clearNewLandOfficers,
  completeQueues,
  endRemnants,
  giveNewProvincesRecords,
  giveSouthernEra,
  mergeAliases,
  oneNameForMa,
  settleBands,
  withdrawJianzhou,
} from './repairs/realm'
import { _ensureRunId } from './repairs/run-id'
import { keepSeatsFromAfar, markFilledSeats, renameCensors, withdrawInnerCourt } from './repairs/seats'

// Mends reigns that older versions stored. A save carries the number of its form; a repair touches only saves of a
// lower form than the one beside it, because what was wrong in an old save may be the player's own doing in a new one.
// They run in this order. The state that they find is whole: a missing field already has its default.
type Repair = readonly [form: number, name: string, step: () => unknown]

/** for every save, whatever its form */
const ALWAYS = Number.POSITIVE_INFINITY

const REPAIRS: readonly Repair[] = [
  [ALWAYS, 'southernCourt', () => ops._knowSouthernCourt?.()],
  [ALWAYS, 'namelessOfficials', _dropNamelessOfficials],
  [ALWAYS, 'runId', _ensureRunId], // before anything else changes what it is made from
  [9, 'names', writeNamesInChinese], // others know persons by them
  [1, 'qianLongxi', renameQianLongxi],
  [1, 'foreignPersons', removeForeignPersons],
  [1, 'missingPersons', addMissingPersons],
  [ALWAYS, 'roster', fillInRoster], // a save leaves the roster's biographies out
  [1, 'nobleTitles', giveNobleTitles],
  [1, 'landNames', mergeAliases],
  [ALWAYS, 'rebelBands', settleBands],
  [ALWAYS, 'rebelNames', oneNameForMa],
  [1, 'newProvinces', giveNewProvincesRecords],
  [1, 'newLandOfficers', clearNewLandOfficers],
  [1, 'seatsFromAfar', keepSeatsFromAfar], // before anything looks at the ministries
  [1, 'innerCourt', withdrawInnerCourt],
  [1, 'buildings', _keepBld],
  [1, 'censors', renameCensors],
  [ALWAYS, 'syncNeiting', () => ops.syncNeiting?.()],
  [1, 'officials', completeOfficials],
  [1, 'treasurers', postTreasurers],
  [6, 'formerRanks', giveFormerRanks],
  [6, 'generalsAtHome', bringGeneralsHome],
  [1, 'filledSeats', markFilledSeats],
  [ALWAYS, 'southernEra', giveSouthernEra],
  [8, 'southernOwners', () => ops._repairSouthernOwners?.()],
  [10, 'southernServants', () => ops._repairSouthernServants?.()],
  [ALWAYS, 'southernSeat', () => ops._seatSouthernCourt?.()],
  [5, 'migrateTech', migrateTech],
  [2, 'namelessVolunteers', () => ops._repairVolunteerNames?.()],
  [ALWAYS, 'armies', () => ops._migrateForceKinds?.()],
  [1, 'capitalArmy', () => ops._splitCapitalArmy?.()],
  [ALWAYS, 'garrisons', () => ops._seedProvGarrisons?.()], // where no army stands
  [10, 'guards', () => ops.freeGuards?.()],
  [ALWAYS, 'annexedLand', () => ops.reckonAnnexedLand?.()],
  [ALWAYS, 'famine', boundFamine],
  [1, 'jianzhou', withdrawJianzhou], // the new lands are made from this flag
  [1, 'migrateDominions', () => ops.migrateDominions?.()],
  [10, 'remnants', endRemnants],
  [1, 'queues', completeQueues],
  [4, 'arrests', forgetArrests],
  [1, 'births', setBirths],
  [1, 'oldMinisters', recallOldMinisters],
  [1, 'consorts', completeConsorts],
  [8, 'southernConsorts', () => ops._repairSouthernConsorts?.()],
  [1, 'princes', completePrinces],
  [7, 'clan', () => ops.completeClan?.()],
  [10, 'lostCities', () => ops.leaveLostCities?.()],
  [ALWAYS, 'prefects', () => S.fuOff && ops.keepPrefects?.()],
]

/** Brings a loaded reign to today's form. A repair that fails ends the load: half mended, nobody may store it. */
export function repairSave(): void {
  const stored = S.form ?? 0
  for (const [form, name, step] of REPAIRS) {
    if (stored >= form) continue
    try {
      step()
    } catch (error) {
      log(`repair ${name}`, error)
      throw error
    }
  }
  S.form = Math.max(stored, SAVE_FORM)
}

const operations = { repairSave }
offer(operations)

type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
