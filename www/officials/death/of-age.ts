import { ops } from '../../core/ops'
import { chance, int } from '../../core/random'
import { officialAge } from '../../core/reign/age'
import { hasTech } from '../../core/reign/reforms'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { gain, loss, S } from '../../core/state'
import { isAtHome } from '../register/at-disposal'
import { _abCap, _isVillain, isTrueEunuch } from '../register/calling'
import { die } from '../register/death'
import { letsThingsSlide } from '../register/done-well'
import { limitOf } from '../register/life-limit'
import { inOffice } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { awaitsVerdict, isDisgraced, isFree, leftCourt } from '../register/out-of-office'
import { pinOf } from '../register/ranks'
import { fateOf } from './enemies'
import { called, passAway, withdrawWarnings } from './obituary'

// Everybody else grows old: at the turn of each year some fall ill, some recover, some die.

const OLD = 55
const FALLS_ILL = 0.04
const DIES_OF_IT = 0.1

export function dieOfAge(report: Report): void {
  const many: Many = { ill: [], dead: [] }
  for (const official of S.officials) if (isFree(official)) turnYear(report, official, many)
  tellAll(report, many.dead, (names) => `讣闻【外任】：${names}卒于任所——给驿车，送柩还乡。`, 'gone')
  tellAll(report, many.ill, (names) => `太医密奏：${names}染沉疴，精力日衰——可赴其档令其【养病】；若抱病强任，病势恐渐沉。`)
}

/** Those of whom the same is to be told stand in one line: the sick, and who dies in a small post far away. */
type Many = Record<'ill' | 'dead', Told[]>
interface Told {
  id: string
  name: string
}
const toldOf = (official: OfficialRecord, more: string): Told => ({
  id: official.id,
  name: `${called(official)}（${inOffice(official)}${more && `，${more}`}）`,
})
const MOST = 8
/** from this rank on */
const SMALL = 4
function tellAll(report: Report, told: readonly Told[], sentence: (names: string) => string, says?: 'gone'): void {
  if (!told.length) return
  const names = told.slice(0, MOST).map(({ name }) => name)
  const more = told.length > MOST ? ` 等 ${told.length} 员` : ''
  report.line(
    sentence(names.join('、') + more),
    says,
    told.map(({ id }) => id),
  )
}

/** Whoever dies is told of once: nobody reads in the same report that he has fallen ill, or is well again. */
function turnYear(report: Report, official: OfficialRecord, many: Many): void {
  const fate = fateOf(official)
  const age = officialAge(official)
  const spared = fate && limitOf(fate) >= S.year
  const fallsIll = !spared && !official._ill && age >= OLD && chance(FALLS_ILL)
  if (!spared && dies(report, official, age, many, fallsIll)) return
  if (official._illRest && official._illRest < S.year) recover(report, official)
  if (spared) return
  if (fallsIll) {
    const told = toldOf(official, fallIll(official))
    if (!leftCourt(official.pos)) many.ill.push(told)
  }
  const grows = { 75: '古稀', 80: '杖朝' }[age]
  if (grows && !leftCourt(official.pos) && !isAtHome(official) && !awaitsVerdict(official))
    report.line(`太医随诊：老臣 ${called(official)} 年逾${grows}，精力渐衰——陛下宜早备替手。`, undefined, [official.id])
}

function dies(report: Report, official: OfficialRecord, age: number, many: Many, fallsIll: boolean): boolean {
  const ofIllness = (official._ill ? !official._illRest : fallsIll) && chance(DIES_OF_IT)
  if (!ofIllness && !chance(riskOf(official, age))) return false
  const lives = official.post || (leftCourt(official.pos) ? '' : ops.seatProvince()) // whoever went home hears of a plague at court
  const cause = ofIllness ? '病故' : raged(S.provinces[lives]?._plagueY) ? '疫殁' : '寿终'
  if (official.post && pinOf(official) >= SMALL) {
    many.dead.push(toldOf(official, `年 ${age}`))
    die(official, cause)
    withdrawWarnings(report, official)
  } else if (cause === '病故')
    passAway(report, official, { cause, told: `沉疴不起，病故——享年 ${age}。`, annals: annalsOf(official), kind: 'warning' })
  else dieOld(report, official, age, cause)
  return true
}

function fallIll(official: OfficialRecord): string {
  official._ill = 1
  const before = official.ability
  const weaker = int(5, 10)
  loss(official, 'ability', weaker, 30)
  if (official.baseAb !== undefined) loss(official, 'baseAb', weaker, 30)
  const lost = Math.round(before - official.ability)
  return lost ? `才-${lost}` : ''
}
function recover(report: Report, official: OfficialRecord): void {
  delete official._ill
  delete official._illRest
  const most = _abCap(official)
  gain(official, 'ability', 3, most)
  if (official.baseAb !== undefined) gain(official, 'baseAb', 3, most)
  const serves = leftCourt(official.pos) || awaitsVerdict(official) ? '' : '，可复任事' // he may have gone home since
  report.line(`${called(official)} 养病期年，沉疴渐愈——才具稍复（才+3）${serves}。`, undefined, [official.id])
}

// ---- how likely an old man is to die

function riskOf({ post }: OfficialRecord, age: number): number {
  const there = post ? S.provinces[post]?._plagueY : undefined
  return mortality(age) * (raged(S.flags._plagueY) && !hasTech('wenyi') ? 2 : 1) * (raged(there) ? 1.5 : 1)
}
export function mortality(age: number): number {
  if (age >= 95) return 1
  if (age >= 80) return 0.26
  if (age >= 70) return Math.min(0.19, 0.085 + 0.01 * (age - 70))
  if (age >= 60) return 0.043
  return age >= 50 ? 0.017 : 0
}
/** The calendar shows the new year already, and plagues break out in summer. */
const raged = (year: number | undefined): boolean => year === S.year || year === S.year - 1

function dieOld(report: Report, official: OfficialRecord, age: number, cause: '疫殁' | '寿终'): void {
  passAway(report, official, {
    cause,
    told: `${cause === '疫殁' ? '疫中病殁' : official._ill ? '久病而终' : '寿终正寝'}，享年 ${age}${honoursOf(official)}。`,
    annals: annalsOf(official),
  })
}
/** Whoever served the eunuchs' party, robbed or neglected his office, or threw away his seal, gets none. */
function honoursOf(official: OfficialRecord): string {
  if (pinOf(official) >= SMALL || isDisgraced(official) || awaitsVerdict(official) || _isVillain(official)) return ''
  if (official.pos?.includes('弃官') || letsThingsSlide(official)) return ''
  return isTrueEunuch(official) ? '——赐祭一坛' : '——赐祭一坛，荫一子入监'
}
/** How his life began, and the first thing that is told of it: one does without the other only by chance. */
function annalsOf({ bio = '' }: OfficialRecord): string {
  const deeds = bio.split('。').filter((deed) => deed.trim().length > 8)
  return deeds.length > 2
    ? `史臣记曰：${deeds
        .slice(0, 2)
        .join('。')
        .replace(/^[，、\s]+/, '')
        .replace(/（1\d{3}年?）/, '') // his historian counts by reigns only
        .replace(/</g, '＜')}。`
    : ''
}

declare module '../../core/state' {
  interface Flags {
    /** the year of the last great plague */
    _plagueY: number
  }
}
declare module '../../realm/provinces/province' {
  interface ProvinceRecord {
    /** the year of the last great plague there */
    _plagueY?: number
  }
}
flagsHold({ _plagueY: number })
