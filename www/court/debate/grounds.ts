import { hasTech } from '../../core/reign/reforms'
import { hungry } from '../../core/reign/reported'
import { inSouth } from '../../core/reign/south'
import { S } from '../../core/state'
import { crownPrince, princeAge, princes } from '../../family/children/house'
import { jinStands } from '../../military/raids/later-jin'
import { ungoverned } from '../../officials/viceroys/viceroyships'
import { placeHeld } from '../../realm/map/held'
import { unpaid } from './topics/realm'

// What must be so before anybody can quarrel about it: the `if` of a debate.

/** The court still sits in Peking, with the northern frontier before it. */
export const inNorth = (): boolean => !inSouth()
/** the enemy beyond the wall comes over it */
export const underRaids = (): boolean => inNorth() && jinStands() && !S.flags.qingPeace
/** it came within a year, or is expected: no town is under attack otherwise */
export const underAttack = (): boolean => underRaids() && (!!S.flags.raidFore || S.year - (S.flags._raidedY ?? 0) <= 1)
/** some province needs relief, as far as anybody writes */
export const hungerAbout = (): boolean => Object.keys(S.provinces).some(hungry)
export const held = (place: string) => (): boolean => placeHeld(place)
export const governorMissing = (): boolean => ungoverned().length > 0

const season =
  (...quarters: number[]) =>
  (): boolean =>
    quarters.includes(S.quarter)
export const spring = season(1)
export const autumn = season(3)
export const winter = season(4)
export const warm = season(2, 3)
/** not while the land lies under frost */
export const growing = season(1, 2, 3)

/** The candidates of the whole realm are in the capital; the provinces examine in the autumn before. */
export const examination = (): boolean => spring() && (S.year - 1628) % 3 === 0
export const provincialExamination = (): boolean => autumn() && (S.year - 1627) % 3 === 0
/** The last ones to pass did so this year or last year: an examination that was refused leaves nothing to quarrel about. */
export const examinedLately = (): boolean => S.year - (S.flags.kejuHeld ?? 0) <= 1

export const hasSon = (): boolean => princes().length > 0
/** the heir's place is empty, and somebody could fill it */
export const noHeir = (): boolean => hasSon() && !crownPrince()
export const fewSons = (): boolean => princes().length < 2
export const severalSons = (): boolean => princes().length > 1
/** the eldest is of an age to be taught, and nobody does */
export const boyToTeach = (): boolean => {
  const [eldest] = princes()
  return !!eldest && !eldest.study && princeAge(eldest) >= 4 && princeAge(eldest) < 14
}
export const princessToMarry = (): boolean => S.princesses.some(({ dead, married, born = 1627 }) => !dead && !married && S.year - born >= 14)
/** somebody came to the throne less than two years ago */
export const newReign = (): boolean => S.year - Math.max(1627, ...S.lineage.map(({ y1 }) => y1)) < 2

export const newLands = (): boolean => Object.keys(S.dominions).length > 0
export const eastRetaken = (): boolean => !!S.flags.liaoRetaken
/** no reform has brought what is asked for, and no ministry has it in hand */
export const without = (measure: string) => (): boolean =>
  !hasTech(measure) && !Object.values(S.minPol ?? {}).some((policy) => policy?.id === measure)
/** the courier stations have not all been closed */
export const stationsStand = (): boolean => (S.flags.yiCai ?? 0) < 2
export const armyUnpaid = (): boolean => unpaid().length > 0
/** the third of them is raised from 1639 on */
export const threeLevies = (): boolean => S.year >= 1639
export const poor = (): boolean => S.treasury < 100
export const purseEmpty = (): boolean => S.neichu < 30
/** the age of the first emperor's quarrels, and of those who remember them */
export const ofOldQuarrels = (): boolean => S.year < 1640
/** 魏忠贤 was put down at the accession, and his temples with him */
export const weiFallen = (): boolean => S.wei === 'dead'
export const together =
  (...grounds: (() => boolean)[]) =>
  (): boolean =>
    grounds.every((ground) => ground())
