import { ops } from '../../core/ops'
import { southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'
import { titleByBirth } from '../../officials/register/calling'
import { die } from '../../officials/register/death'
import { vacateOffice } from '../../officials/register/leaving'
import { freeOfficial, livingOfficial } from '../../officials/register/out-of-office'
import { commandsCapital, type NobleHouse } from './house'

// How a noble leaves what he holds, and how a house ends.

/** What he was called there, others are called from now on. */
function leaveOffice(id: string | undefined): void {
  if (!id) return
  vacateOffice(id)
  const official = freeOfficial(id)
  if (official) official.pos = titleByBirth(official) ?? official.pos
}

/** A new charge takes him out of every other seat: commission, army, capital, and whatever he holds as an official. */
export function leaveSeats(house: NobleHouse): void {
  const { id, oid } = house
  leaveOffice(oid)
  if (commandsCapital(house)) delete S.flags.jingNoble
  for (const [seat, holder] of Object.entries(S.fuPosts ?? {})) if (holder === id) delete S.fuPosts![seat]
  leaveArmies(house)
}
/** An errand too, but for the command of the capital's army: that he may keep besides. */
export function leaveForErrand(house: NobleHouse): void {
  const { jingNoble } = S.flags
  const official = freeOfficial(house.oid)
  const { jingShuai } = official ?? {}
  leaveArmies(house)
  leaveOffice(official?.id)
  if (jingNoble === house.id) S.flags.jingNoble = jingNoble
  if (jingShuai) official!.jingShuai = jingShuai
}
export function leaveArmies({ id }: NobleHouse): void {
  for (const [army, monitor] of Object.entries(S.armyMonitors ?? {})) if (monitor.k === 'nb' && monitor.id === id) delete S.armyMonitors![army]
}

/** Takes back the new lands that he holds as a fief. */
export function _nbFiefClear(house: NobleHouse): void {
  for (const [land, dominion] of Object.entries(S.dominions)) {
    if (dominion.fief?.type !== 'noble' || dominion.fief.id !== house.id) continue
    dominion.fief = null
    S.log.push(`${house.house}世镇${land}之任随撤`)
  }
}

/** The house is gone for good, and no seeding brings it back. Its head dies with it, unless he only loses his title. */
export function endHouse(house: NobleHouse, cause: string, lives = false): void {
  const official = livingOfficial(house.oid)
  if (official && !lives) die(official, cause)
  leaveSeats(house)
  ops.leaveCampaign(`nb_${house.id}`)
  _nbFiefClear(house)
  Object.assign(house, { dead: true, deathCause: cause, loy: 0, post: null, chai: null, campaign: null })
  S.flags[`_nbDead_${house.id}`] = 1
  if (house.id === 'qian' && southernScenario()) S.flags.qianDead = 1
  S.nobles = S.nobles?.filter(({ dead }) => !dead)
}
