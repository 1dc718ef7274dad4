import { int } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import { copyOf, S } from '../../core/state'
import { vacateOffice } from '../../officials/register/leaving'
import { _posIdle, livingOfficial } from '../../officials/register/out-of-office'
import { fiefOf, inherit, isHeirsName } from './heirs'
import { houses, type NobleHouse } from './house'
import { NOBLE_INIT, rowOf } from './houses-of-1627'
import { _nbFiefClear } from './leaving'

/** Makes sure that the houses are there and whole. Whoever lists them asks for this first. */
export function _seedNobles(): void {
  S.nobles ??= []
  if (southernScenario()) seedSouth()
  else for (const row of NOBLE_INIT) if (!isGone(row.id) && !S.nobles.some(({ id }) => id === row.id)) S.nobles.push(copyOf(row))
  for (const house of S.nobles) complete(house)
  for (const news of mourn()) S.log.push(news)
}
const isGone = (id: string): boolean => !!S.flags[`_nbDead_${id}`]

/** After the fall of the capital only the house in Yunnan is left. */
function seedSouth(): void {
  if (!S.nobles!.length && !S.flags.qianDead && !isGone('qian')) S.nobles!.push({ ...copyOf(rowOf('qian')!), loy: 70 })
}

function complete(house: NobleHouse): void {
  const row = rowOf(house.id)
  if (row) {
    // earlier versions gave some houses the names of other men
    if (!isHeirsName(house.name) && !S.officials.some(({ id, name }) => id === house.oid && name === house.name)) house.name = row.name
    if (row.oid && house.name === row.name) house.oid = row.oid
  }
  house.mil ??= row?.mil ?? int(26, 45)
  house.adm ??= row?.adm ?? int(26, 45)
  if (house.id.startsWith('wf_')) liftNewHouse(house)
  if (house.campaign && livingOfficial(house.oid)?.jailed) vacateOffice(house.oid!) // as earlier versions left it
  keepFief(house)
}
/** Whoever was called to a post as an official, or sent home as one, has left his fief; an heir has it. */
function keepFief(house: NobleHouse): void {
  const land = house.post ? undefined : fiefOf(house)
  if (!land) return
  if (S.officials.some(({ id, dead, post, pos, jailed, _illRest }) => id === house.oid && !dead && (post || _illRest || (!jailed && _posIdle(pos)))))
    _nbFiefClear(house)
  else house.post = land
}
/** A house that was founded for its head's merit is worth something, and so are his heirs. */
function liftNewHouse(house: NobleHouse): void {
  if (house.mil >= 50 && house.adm >= 45) return
  const base = 50 + Math.round((house.merit ?? 80) / 8)
  house.mil = Math.max(house.mil, Math.min(92, base + 8))
  house.adm = Math.max(house.adm, Math.min(90, base))
}

/** Whoever has died among the officials is dead here too, and his heir has the title. Returns the news. */
export function mourn(): string[] {
  const bereaved = houses().filter(({ oid }) => oid && S.officials.some(({ id, dead }) => id === oid && dead))
  return bereaved.map(inherit)
}
