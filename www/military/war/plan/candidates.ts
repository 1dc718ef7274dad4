import { ops } from '../../../core/ops'
import { S } from '../../../core/state'
import { _isWuOfficial } from '../../../officials/register/calling'
import { neigeHas } from '../../../officials/register/duty'
import type { OfficialRecord } from '../../../officials/register/official'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { pinOf } from '../../../officials/register/ranks'
import { _quanSkipWhy } from '../../../officials/register/readiness'
import { _offShown } from '../../../officials/register/revealed'
import { _specOf, SPEC_META } from '../../../officials/register/specialty'
import { commandsCapital, houses, isInCamp, type NobleHouse } from '../../nobles/house'
import { _genPool } from '../../register/generals'
import { armies } from '../expedition'
import type { Candidate, Deputy } from './plan'

// Who can lead an army, and who rides with him.

const KNOWN = ['yuan', 'sun', 'qinly', 'man', 'lu', 'sun2', 'hong', 'cao2', 'zud']

const isSoldier = (official: OfficialRecord): boolean => official.faction === '军门' || KNOWN.includes(official.id) || _isWuOfficial(official)
const isGrand = (official: OfficialRecord): boolean => (Object.values(S.liubu).includes(official.id) || neigeHas(official.id)) && pinOf(official) <= 3

function mayLead(official: OfficialRecord): boolean {
  const { id, faction, persona, ability = 0, campaign, _daizui } = official
  if (campaign || _quanSkipWhy(official)) return false
  if (faction === '军门' || _daizui || KNOWN.includes(id) || (persona === 'martyr' && ability >= 75)) return true
  return (ability >= 62 && _isWuOfficial(official)) || (ability >= 72 && isGrand(official))
}
/** soldiers first, then the ablest */
export const commanders = (): OfficialRecord[] =>
  S.officials.filter(mayLead).sort((a, b) => Number(isSoldier(b)) - Number(isSoldier(a)) || (b.ability ?? 0) - (a.ability ?? 0))

/** Three or four: whom the army lacks, the ranks provide. */
export function candidates(officials: readonly OfficialRecord[], target: string): Candidate[] {
  const found = officials.slice(0, 4).map((official): Candidate => {
    const { id, name, ability = 50, faction, persona } = official
    const atCourt = faction !== '军门' && persona !== 'martyr' && !KNOWN.includes(id) && isGrand(official)
    return { id, name, ability, official: true, faction: faction || '中立', jiaxian: atCourt }
  })
  return [...found, ...fromTheRanks(3 - found.length, target)]
}

/** The same men for the whole quarter, however often the plan is opened. */
function fromTheRanks(missing: number, target: string): Candidate[] {
  const busy = new Set([...S.officials.map(({ name }) => name), ...armies().map(({ genName }) => genName)])
  const names = _genPool().filter((name) => !busy.has(name))
  let seed = S.year * 10 + S.quarter + 7 * target.length
  const draw = (): number => {
    seed = (seed * 1103515245 + 12345) % 2147483648
    return seed / 2147483648
  }
  const found: Candidate[] = []
  while (found.length < missing && names.length) {
    const [name] = names.splice(Math.floor(draw() * names.length), 1)
    const luck = draw()
    const ability = luck < 0.7 ? 45 + Math.floor((luck / 0.7) * 25) : 71 + Math.floor(((luck - 0.7) / 0.3) * 12)
    found.push({ id: `draft_${name}`, name: name!, ability, official: false })
  }
  return found
}

// ---- who rides with him

export function deputies(officials: readonly OfficialRecord[]): Deputy[] {
  ops._seedNobles()
  const among = new Set(officials.map(({ id }) => id))
  const idle = houses().filter((house) => isIdle(house) && !among.has(house.oid ?? ''))
  return [
    ...officials.map((official) => ({
      id: official.id,
      name: official.name,
      ability: official.ability ?? 50,
      shown: `${_offShown(official, 'ability')}${specialty(official)}`,
    })),
    ...idle.map((house) => ({
      id: `nb_${house.id}`,
      name: `${house.house}·${house.name}`,
      ability: house.mil ?? 30,
      shown: String(house.mil ?? 30),
    })),
  ]
}
function specialty(official: OfficialRecord): string {
  const known = _specOf(official)
  return known ? ` ◆${SPEC_META[known].name}` : ''
}
/** Who stands among the officials too must be free there as well. */
function isIdle(house: NobleHouse): boolean {
  const { post, chai, campaign, oid } = house
  const record = oid ? freeOfficial(oid) : undefined
  return (
    !post &&
    !chai &&
    !campaign &&
    !commandsCapital(house) &&
    !isInCamp(house) &&
    (!oid || (!!record && !_quanSkipWhy(record) && !record.campaign && !record.post))
  )
}
