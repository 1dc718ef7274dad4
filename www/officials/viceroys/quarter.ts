import { change } from '../../core/effects'
import { isHeld } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { isOverrun } from '../../military/register/enemy'
import { fuListOf } from '../../realm/map/prefecture-list'
import { _clanMigrate } from '../../realm/prefectures/persons/gentry'
import { ensureFuData } from '../../realm/prefectures/record'
import { holderOf } from '../../realm/prefectures/standing'
import { isPraiseworthy } from '../register/done-well'
import type { OfficialRecord } from '../register/official'
import { governable, provGovernable, readServing, type Serving } from '../register/provinces'
import { CIV_VICS, viceroyOf } from './viceroyships'

// What governors and viceroys do for their provinces in a quarter, and what the great families do where nobody holds them back.

export function dufuTick(report: Report): void {
  const south = southernScenario()
  const serving = readServing()
  const governed = govern(serving)
  if (!south) oversee()
  if (!south) feelGentry(serving)
  const revenue = silverFromGovernors(serving)
  change({ treasury: revenue })
  const praised = governed.filter((name) => isPraiseworthy(serving.get(`${name}巡抚`)![0]!))
  const listed = praised.length ? `——${praised.slice(0, 4).join('、')}${praised.length > 4 ? '等' : ''}政务渐理` : ''
  if (governed.length) report.line(`督抚考成：${governed.length > 1 ? '诸' : ''}巡抚${governed.length}员宣力地方，钱粮+${revenue}万${listed}。`)
  else if (revenue) report.line(`总督辖省钱粮+${revenue}万。`)
}

function govern(serving: Serving): string[] {
  const governed = governedIn(serving)
  for (const name of governed) {
    const province = S.provinces[name]!
    calm(name)
    if (isAble(serving.get(`${name}巡抚`)![0])) {
      province.morale ??= 50
      gain(province, 'morale', 0.5)
    }
  }
  return governed
}
const governedIn = (serving: Serving): string[] => governable().filter((name) => serving.has(`${name}巡抚`))
const overseen = (): string[] => CIV_VICS.flatMap((place) => (viceroyOf(place) ? place.provs.filter(provGovernable) : []))

/** The silver that governors and viceroys bring at the end of this quarter. */
export const silverFromGovernors = (serving = readServing()): number => governedIn(serving).length * 2 + (southernScenario() ? 0 : overseen().length)

const isAble = (governor: OfficialRecord | undefined): boolean => (governor?.ability ?? 0) >= 75
/** His office steadies a province that is not overrun. */
export function calm(name: string): void {
  if (isOverrun(name)) return
  const province = S.provinces[name]!
  province.unrest ??= 30
  loss(province, 'unrest', 1)
}

function oversee(): void {
  const able = CIV_VICS.filter((place) => (viceroyOf(place)?.ability ?? 0) >= 78)
  for (const name of able.flatMap(({ provs }) => provs.filter(provGovernable))) calm(name)
}

const OVERBEARING = 70
/** Only an able governor or the guards' watch holds them back. */
function feelGentry(serving: Serving): void {
  _clanMigrate()
  const watched = new Set(S.tiqis.filter(({ kind }) => kind === 'watch').map(({ fu }) => fu))
  for (const [name, province] of Object.entries(S.provinces)) {
    if (!isHeld(province) || isAble(serving.get(`${name}巡抚`)?.[0])) continue
    const prefectures = fuListOf(name)
    if (prefectures.some((prefecture) => watched.has(prefecture))) continue
    const strengths = prefectures.filter((prefecture) => holderOf(prefecture) === 'ming').map((prefecture) => ensureFuData(prefecture)?.gentry ?? 50)
    if (!strengths.length || strengths.reduce((sum, strength) => sum + strength, 0) / strengths.length < OVERBEARING) continue
    province._gentryFrac = (Number(province._gentryFrac) || 0) + 0.5
    if (province._gentryFrac < 1) continue
    province._gentryFrac -= 1
    province.unrest ??= 30
    gain(province, 'unrest', 1)
  }
}

declare module '../../realm/provinces/province' {
  interface ProvinceRecord {
    /** half a point of unrest that its great families have stirred up */
    _gentryFrac?: number
  }
}
