import type { OfficialRecord } from '../../../officials/register/official'
import { guard } from '../../guard'
import { ops } from '../../ops'
import { copyOf, own, S } from '../../state'
import { _genNewId, giveHistoricalBirths, historicalBirth } from '../age'
import { retold } from '../lives'
import { OFFICIALS } from '../roster'
import { southernScenario } from '../south'

const ROSTER = new Map<string, (typeof OFFICIALS)[number]>(OFFICIALS.map((row) => [row.id, row]))
const isHouse = (...ids: string[]): boolean => (S.nobles ?? []).some((house) => ids.includes(house.id) && !house.dead)

export function _dropNamelessOfficials(): void {
  const named = S.officials.filter((official) => official?.name)
  if (named.length === S.officials.length) return
  S.officials = named
  S.log.push('朝班清整：无名空籍已出册')
}

/** Earlier versions knew him by another man's id. */
export function renameQianLongxi(): void {
  for (const official of S.officials) if (official.id === 'wenTiren2') official.id = 'qianLongxi'
  for (const seats of [S.liubu, S.liubuShi] as Record<string, string>[]) {
    for (const bureau in seats) if (seats[bureau] === 'wenTiren2') seats[bureau] = 'qianLongxi'
  }
}

/** Out of the register, and first out of every seat. */
function strikeOut(official: OfficialRecord): void {
  const { id } = official
  guard('vacateOffice', () => ops.vacateOffice?.(id))
  const registers = [S.liubu, S.liubuShi, S.neiting, S.govGen, S.viceroys, S.ducha ?? {}, ...Object.values(S.garrisons)]
  for (const seats of registers as Record<string, string>[]) {
    for (const seat in seats) if (seats[seat] === id) delete seats[seat]
  }
  S.neigeYuan = S.neigeYuan.filter((member) => member !== id)
  S.officials = S.officials.filter((other) => other !== official)
}

/** The two campaigns once mixed up their people. */
export function removeForeignPersons(): void {
  const belongs = (official: OfficialRecord): boolean => {
    const row = ROSTER.get(official.id)
    if (!row) return true
    return southernScenario() ? row.era === 'nm' || !!official.campaign : row.era !== 'nm'
  }
  const strangers = S.officials.filter((official) => !belongs(official))
  for (const stranger of strangers) strikeOut(stranger)
  if (!southernScenario()) return
  if (strangers.length) S.log.push('朝班清整：前朝误入之员已出册')
  for (const seats of [S.liubu, S.liubuShi] as Record<string, string>[]) {
    for (const bureau in seats) if (ROSTER.has(seats[bureau]!)) delete seats[bureau]
  }
}

/** Persons whom an earlier roster did not know. One who has become a noble house stays that. */
export function addMissingPersons(): void {
  if (southernScenario()) return
  const present = new Set(S.officials.map((official) => official.id))
  const houses = new Set((S.nobles ?? []).map((house) => house.id))
  const missing = OFFICIALS.filter((row) => row.era !== 'nm' && !present.has(row.id) && !houses.has(`wf_${row.id}`))
  S.officials.push(...(copyOf(missing) as OfficialRecord[]))
}

/** Parties split and people desert in play: only what is missing comes back from the roster. */
export function fillInRoster(): void {
  for (const official of S.officials) {
    const row = southernScenario() ? undefined : ROSTER.get(official.id)
    if (row) official.bio = row.bio && retold(row.bio)
    official.faction ??= row?.faction ?? '中立'
    official.persona ??= row?.persona ?? 'able'
  }
}

/** Noble titles came later than the persons who bear them. */
export function giveNobleTitles(): void {
  if (S.flags._jueMig306) return
  S.flags._jueMig306 = 1
  const duke = S.officials.find((official) => official.id === 'muTB')
  if (duke && isHouse('qian', 'wf_muTB')) {
    strikeOut(duke)
    S.log.push('沐天波还籍五军府——世臣黔国公世镇云南，不溷流官之册')
  }
  for (const official of S.officials) {
    const jue = ROSTER.get(official.id)?.jue
    if (jue && !official.jue) official.jue = { ...jue }
  }
}

/** What every record has today. */
export function completeOfficials(): void {
  for (const official of S.officials) {
    official.merit ??= 0
    official.graft ??= 25
    official.loyalty ??= 55
    const { pin } = official
    if (!(Number.isInteger(pin) && pin! >= 1 && pin! <= 9)) official.pin = ops._entryPin?.(official.ability)
    if (official.dead) continue
    if ('_houjuSeized' in official) delete official._houju // his house was sealed, and has been emptied since
    if (official._kejuTop || (official.baseAb ?? 0) >= 88) {
      official._kejuTop = 1
      official.ability = Math.max(official.ability, official.baseAb ?? 0)
    }
    if (official.pos.includes('卫所指挥使·世职')) Object.assign(official, { pos: '卫所指挥佥事·世职承袭', pin: 4 })
  }
}

/** Treasurers and judges of provinces were once known by their position alone. */
export function postTreasurers(): void {
  const living = S.officials.filter(({ dead, jailed }) => !dead && !jailed)
  for (const official of living) {
    const [post = '', postRole = ''] = official.pos.split('·')
    if (official.post || official.postRole || !own(S.provinces, post) || !['布政使', '按察使'].includes(postRole)) continue
    if (!living.some((other) => other.post === post && other.postRole === postRole)) Object.assign(official, { post, postRole })
  }
}

/** Who began his reign under a former title once had a newcomer's rank only, and dukes by birth a clerk's. */
export function giveFormerRanks(): void {
  for (const official of S.officials) {
    if (ops.pinOf!(official) > 9) delete official.pin
    const row = ROSTER.get(official.id)
    if (!row?.pos.startsWith('原') || official.pin === undefined) continue
    const begun = copyOf(row) as OfficialRecord
    ops.storeRank!(begun)
    const asNewcomer = [row.ability, official.ability].some((ability) => ops._entryPin!(ability) === official.pin)
    if (asNewcomer) official.pin = Math.min(official.pin, begun.pin ?? 9)
  }
}
/** The army that he led was once written into his position, and stayed there. */
export function bringGeneralsHome(): void {
  for (const official of S.officials) if (!official.dead && /^(出征在外|统军·|分守·)/.test(official.pos)) official.pos = '候任京师'
}

/** Historical persons get their year of birth; namesakes who were once given it lose it. */
export function setBirths(): void {
  if (!S.flags._bornV243) giveHistoricalBirths(S.officials)
  if (S.flags._bornFixV300) return
  for (const official of S.officials) {
    if (official.dead || !official.born || !_genNewId(official.id) || official.trait?.includes('真名臣也')) continue
    if (official.born === historicalBirth(official.name) && S.year - official.born > 90) official.born = 0
  }
}

/** Ministers who were removed before there was a waiting list can be appointed again. */
export function recallOldMinisters(): void {
  if (S.flags._liubuPosV278) return
  for (const official of S.officials) {
    if (official.dead || !/（解尚）|（解职）|解职闲住/.test(official.pos)) continue
    Object.assign(official, { _formerPos: official.pos, pos: '候任京师', post: null, postRole: null })
  }
}

/** From the first numbered form to the third, every prisoner was marked as taken by the secret police, who alone lets men die. */
export function forgetArrests(): void {
  if (S.form) for (const official of S.officials) delete official.jailQ
}

declare module '../../state' {
  interface Flags {
    // marks of older versions: their repair has been made
    _jueMig306: 1
    _bornV243: 1
    _bornFixV300: 1
    _liubuPosV278: 1
  }
}
