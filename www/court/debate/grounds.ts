import { borrowsSeat } from '../../core/reign/in-exile'
import { hasTech } from '../../core/reign/reforms'
import { hungry } from '../../core/reign/reported'
import { inSouth } from '../../core/reign/south'
import { S } from '../../core/state'
import { crownPrince, princeAge, princes } from '../../family/children/house'
import { isPerson } from '../../family/harem/ranks'
import { jinStands } from '../../military/raids/later-jin'
import type { ArmyUnit } from '../../military/register/army'
import { bands, rebelsAbout } from '../../military/register/enemy'
import { _inOffice } from '../../officials/offices/at-court'
import { partyOf } from '../../officials/offices/parties'
import { isExamined } from '../../officials/roster/parties'
import { ungoverned } from '../../officials/viceroys/viceroyships'
import { whyNoCanal } from '../../realm/canal/canal'
import { isGoverned } from '../../realm/foreign/names'
import { placeHeld } from '../../realm/map/held'
import { leviesRest } from '../../realm/treasury/acts/levies'
import { payScale } from '../../realm/treasury/pay-scales'
import { pupils } from '../memorials/rows/pupils'

// What must be so before anybody can quarrel about it: the `if` of a debate.

/** The court still sits in Peking, with the northern frontier before it. */
export const inNorth = (): boolean => !inSouth()
/** the grain fleet can reach it */
export const canalOpen = (): boolean => inNorth() && !whyNoCanal()
const jinFights = (): boolean => jinStands() && !S.flags.qingPeace
/** the enemy beyond the wall comes over it */
export const underRaids = (): boolean => inNorth() && jinFights()
/** it came within a year, or is expected: no town is under attack otherwise */
export const underAttack = (): boolean => underRaids() && (!!S.flags.raidFore || S.year - (S.flags._raidedY ?? 0) <= 1)
/** somebody is left to be fought, wherever the court sits */
export const enemiesAbout = (): boolean => rebelsAbout() || jinFights()
/** They ride in several provinces, and can join or part. */
export const bandsJoin = (): boolean => bands().length > 2
/** some province needs relief, as far as anybody writes */
export const hungerAbout = (): boolean => Object.keys(S.provinces).some(hungry)
export const held = (place: string) => (): boolean => placeHeld(place)
export const governorMissing = (): boolean => ungoverned().length > 0

const season =
  (...quarters: number[]) =>
  (): boolean =>
    quarters.includes(S.quarter)
export const spring = season(1)
export const summer = season(2)
export const autumn = season(3)
export const winter = season(4)
export const warm = season(2, 3)
export const cold = season(4, 1)
/** the harvest is in, and the frost has come or is near */
export const lateInYear = season(3, 4)
/** whoever has no coat feels it */
export const chilly = season(3, 4, 1)
/** not while the land lies under frost */
export const growing = season(1, 2, 3)

/** The throne examines every third year as spring begins: the candidates come in the winter before, and wait where it was put off. */
export function examinationNears(): boolean {
  const year = S.quarter === 4 ? S.year + 1 : S.year
  return [4, 1].includes(S.quarter) && (year - 1628) % 3 === 0 && !isExamined(year)
}
export const examinedThisSpring = (): boolean => spring() && S.flags.kejuHeld === S.year
/** The provinces examine in the autumn before. */
export const provincialExamination = (): boolean => autumn() && (S.year - 1627) % 3 === 0
/** The last ones to pass did so this year or last year: an examination that was refused leaves nothing to quarrel about. */
export const examinedLately = (): boolean => S.year - (S.flags.kejuHeld ?? 0) <= 1

const hasSon = (): boolean => princes().length > 0
/** the heir's place is empty, and somebody could fill it */
export const noHeir = (): boolean => hasSon() && !crownPrince()
export const fewSons = (): boolean => princes().length < 2
export const severalSons = (): boolean => princes().length > 1
/** the palace has room for more */
export const fewLadies = (): boolean => S.haremLadies.filter(isPerson).length < 8
/** The eldest is a child, and nobody has been told to teach him. */
export const sonToTeach = (): boolean => {
  const [eldest] = princes()
  return !!eldest && !eldest.study && princeAge(eldest) < 14
}
/** he is of an age for it */
export const boyToTeach = (): boolean => sonToTeach() && princeAge(princes()[0]!) >= 4
/** The heir is a boy who has had no public lesson yet. */
export const heirToTeach = (): boolean => pupils(S).some(({ id, study }) => id === S.flags.taizi && !study)
/** a boy, whose coming of age and whose bride can be thought of */
export const heirUnmarried = (): boolean => {
  const heir = crownPrince()
  return !!heir && !heir.married && princeAge(heir) < 20
}
/** some who have not been sent to lands of their own */
export const heirHasBrothers = (age = 0): boolean =>
  !!crownPrince() && princes().some((prince) => prince !== crownPrince() && !prince.fiefed && princeAge(prince) >= age)
/** A prince leaves at fifteen. */
export const grownBrotherStays = (): boolean => heirHasBrothers(16)
export const princessToMarry = (): boolean => S.princesses.some(({ dead, married, born = 1627 }) => !dead && !married && S.year - born >= 14)
/** somebody came to the throne less than two years ago */
export const newReign = (): boolean => S.year - Math.max(1627, ...S.lineage.map(({ y1 }) => y1)) < 2

/** no appointed officials have taken the place of its native chieftains */
export const chiefsRule = (province: string) => (): boolean => !S.provinces[province]?.tusiGone
/** it sends envoys: no magistrates of ours rule there */
export const hasKing = (land: string) => (): boolean => !isGoverned(land)
export const newLands = (): boolean => Object.keys(S.dominions).length > 0
export const eastRetaken = (): boolean => !!S.flags.liaoRetaken
/** no reform has brought what is asked for, and no ministry has it in hand */
export const without = (measure: string) => (): boolean =>
  !hasTech(measure) && !Object.values(S.minPol ?? {}).some((policy) => policy?.id === measure)
/** the courier stations have not all been closed */
export const stationsStand = (): boolean => (S.flags.yiCai ?? 0) < 2
const HUNGRY = 40
/** the units that wait for their pay */
export const unpaid = (below = HUNGRY): ArmyUnit[] => (S.forces?.ming ?? []).filter(({ supply }) => (supply ?? HUNGRY) < below)
export const armyUnpaid = (): boolean => unpaid().length > 0
/** the third of them is raised from 1639 on, unless they rest this year or have ended */
export const threeLevies = (): boolean => S.year >= 1639 && !leviesRest() && !S.flags._czStopForever
export const poor = (): boolean => S.treasury < 100
/** the officials get no more than of old */
export const poorlyPaid = (): boolean => payScale().save >= 0
/** Nobody is asked for a gift otherwise. */
export const shortOfSilver = (): boolean => S.treasury < 200
export const purseEmpty = (): boolean => S.neichu < 30
/** the court sits where emperors have lived before, in Peking or Nanjing */
export const inPalace = (): boolean => !borrowsSeat()
/** the silk offices are there */
export const silkIsWoven = (): boolean => placeHeld('苏州府') || placeHeld('杭州府')
/** the age of the first emperor's quarrels, and of those who remember them */
export const ofOldQuarrels = (): boolean => S.year < 1640
/** 魏忠贤 was put down at the accession, and his temples with him */
export const weiFallen = (): boolean => S.wei === 'dead'
/** some who bowed to him still hold their posts */
export const followersServe = (): boolean => weiFallen() && S.officials.some((official) => partyOf(official) === '阉余' && _inOffice(official))
export const together =
  (...grounds: (() => boolean)[]) =>
  (): boolean =>
    grounds.every((ground) => ground())
