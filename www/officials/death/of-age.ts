import { chance, int } from '../../core/random'
import { _histDeathOf, officialAge } from '../../core/reign/age'
import { hasTech } from '../../core/reign/reforms'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { gain, loss, S } from '../../core/state'
import { _abCap } from '../register/calling'
import { limitOf } from '../register/life-limit'
import { inOffice } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { called, passAway } from './obituary'

// Everybody else grows old: at the turn of each year some fall ill, some recover, some die.

const OLD = 55
const FALLS_ILL = 0.04
const DIES_OF_IT = 0.1

export function dieOfAge(report: Report): void {
  for (const official of S.officials) if (isFree(official)) turnYear(report, official)
}

function turnYear(report: Report, official: OfficialRecord): void {
  if (official._illRest && official._illRest < S.year) recover(report, official)
  const fate = _histDeathOf(official)
  if (fate && limitOf(fate) >= S.year) return
  const age = officialAge(official)
  if (!official._ill && age >= OLD && chance(FALLS_ILL)) fallIll(report, official)
  if (official._ill && !official._illRest && chance(DIES_OF_IT))
    return passAway(report, official, { cause: '病故', told: `沉疴不起，病故——享年 ${age}。`, kind: 'warning' })
  const grows = { 75: '古稀', 80: '杖朝' }[age]
  if (grows) report.line(`太医随诊：老臣 ${called(official)} 年逾${grows}，精力渐衰——陛下宜早备替手。`, undefined, [official.id])
  if (chance(riskOf(official, age))) dieOld(report, official, age)
}

function fallIll(report: Report, official: OfficialRecord): void {
  official._ill = 1
  const before = official.ability
  const weaker = int(5, 10)
  loss(official, 'ability', weaker, 30)
  if (official.baseAb !== undefined) loss(official, 'baseAb', weaker, 30)
  const lost = Math.round(before - official.ability)
  report.line(
    `太医密奏：${called(official)}（${inOffice(official)}）染沉疴，精力日衰（才-${lost}）——可赴其档令其【养病】；若抱病强任，病势恐渐沉。`,
    undefined,
    [official.id],
  )
}
function recover(report: Report, official: OfficialRecord): void {
  delete official._ill
  delete official._illRest
  const most = _abCap(official)
  gain(official, 'ability', 3, most)
  if (official.baseAb !== undefined) gain(official, 'baseAb', 3, most)
  report.line(`${called(official)} 养病期年，沉疴渐愈——才具稍复（才+3），可复任事。`, undefined, [official.id])
}

// ---- how likely an old man is to die

function riskOf({ post }: OfficialRecord, age: number): number {
  const there = post ? S.provinces[post]?._plagueY : undefined
  return mortality(age) * (raged(S.flags._plagueY) && !hasTech('wenyi') ? 2 : 1) * (raged(there) ? 1.5 : 1)
}
function mortality(age: number): number {
  if (age >= 95) return 1
  if (age >= 80) return 0.26
  if (age >= 70) return Math.min(0.19, 0.085 + 0.01 * (age - 70))
  if (age >= 60) return 0.043
  return age >= 50 ? 0.017 : 0
}
/** The calendar shows the new year already, and plagues break out in summer. */
const raged = (year: number | undefined): boolean => year === S.year || year === S.year - 1

function dieOld(report: Report, official: OfficialRecord, age: number): void {
  const plague = raged(S.flags._plagueY)
  passAway(report, official, {
    cause: plague ? '疫殁' : '寿终',
    told: `${plague ? '疫中病殁' : '寿终正寝'}，享年 ${age}——赐祭一坛，荫一子入监。`,
    annals: annalsOf(official),
  })
}
/** The second thing that is told of his life. */
function annalsOf({ bio = '' }: OfficialRecord): string {
  const deeds = bio.split('。').filter((deed) => deed.trim().length > 8)
  return deeds.length > 2 ? `史臣记曰：${deeds[1]!.replace(/^[，、\s]+/, '').replace(/</g, '＜')}。` : ''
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
