import { guard } from '../../core/guard'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { personnelHelp } from '../appointing/posting-gates'
import { dominantFac, partyOf } from '../offices/parties'
import { wouldReturn } from '../register/at-disposal'
import { _canCrossWenWu, _isWuOfficial } from '../register/calling'
import { readSeats } from '../register/holding'
import { nameOf } from '../register/names'
import { jiguanBlockTip } from '../register/native-place'
import type { OfficialRecord } from '../register/official'
import { governable, provGovernable, readServing, vacancies } from '../register/provinces'
import { isBeneath, pinGateTip, pinOf } from '../register/ranks'
import { _quanSkipWhy } from '../register/readiness'
import { isMilitary, ROLES } from '../register/roles'
import { graduate, hereditaryOfficer } from './newcomers'
import { byAbility, type Fill, type Placement, RESERVE, RESERVED, send, soldiersFirst, waitingMen, waits } from './placing'

// The ministry fills the empty posts of a province, or of all.

export const FILLED_ROLES = ['总兵', '布政使', '按察使', '都指挥使', '知府', '道台', '知州', '知县', '县丞', '主簿', '参将', '守备', '副将'] as const
const KEY_ROLES: readonly string[] = ['总兵', '布政使', '按察使', '知府']

const costOfOne = (): number => (personnelHelp() ? 0.5 : 1)
const whyTired = (reserve: number): string => (S.energy < reserve + costOfOne() ? outOfEnergy(reserve, 0) : '')
/** why not even one man can be sent: to a single province, or in a fill of the whole realm */
export const whyNoFill = (): string => whyTired(0)
export const whyNoFillAll = (): string => whyTired(RESERVE)

export function fillProvince(province: string): Fill {
  if (!provGovernable(province)) return { placed: [], stopped: whyNotOurs(province) }
  const fill = fillRoles(province, FILLED_ROLES, 0, readPool())
  clamp()
  ops.save?.()
  return fill
}
const whyNotOurs = (province: string): string =>
  ['台湾', '台湾府'].includes(province)
    ? '台湾悬于海外——既复之后以藩镇辖之（地图点开可遣巡抚、镇守、县令），不入行省铨选。'
    : '其地非本朝实控（或隶于他省、悬于图外），吏部无册可铨。'

export function fillAll(keyOnly = false): Fill {
  const provinces = governable()
  if (!provinces.length) return { placed: [], stopped: '无可铨之地。' }
  const roles = FILLED_ROLES.filter((role) => !keyOnly || KEY_ROLES.includes(role))
  const pool = readPool()
  const placed: Placement[] = []
  let stopped = ''
  for (const province of provinces) {
    if (S.energy < RESERVE) {
      S.log.push(`铨补留力：精力余 ${Math.round(S.energy)}——余阙俟精力稍复再补，勿一补到底。`)
      stopped ||= outOfEnergy(RESERVE, placed.length)
      break
    }
    const fill = guard(`fill ${province}`, () => fillRoles(province, roles, RESERVE, pool))
    placed.push(...(fill?.placed ?? []))
    stopped ||= fill?.stopped ?? ''
  }
  clamp()
  ops.save?.()
  return { placed, stopped }
}

/** A fill of the whole realm would send somebody. Most men need not be looked at for it. */
export function suitsAnybody(): boolean {
  const serving = readServing()
  const sitting = readSeats()
  return FILLED_ROLES.some((role) => {
    const open = governable().filter((province) => vacancies(province, role, serving) > 0)
    const fits = (official: OfficialRecord): boolean => open.some((province) => maySend(official, province, role))
    return (
      open.length > 0 &&
      S.officials.some((official) => (suits(official, role) || mayStepUp(official, role)) && waits(official, sitting) && fits(official))
    )
  })
}
/** How many of those who wait it would send. */
export function countSuited(): number {
  const serving = readServing()
  const pool = readPool()
  const before = pool.waiting.size
  for (const province of governable()) {
    for (const role of FILLED_ROLES) {
      const free = Math.max(0, vacancies(province, role, serving))
      if (free) for (const official of candidatesFor(province, role, pool).slice(0, free)) pool.waiting.delete(official)
    }
  }
  return before - pool.waiting.size
}

/** Takes whom it sends out of the pool. */
function fillRoles(province: string, roles: readonly string[], reserve: number, pool: Pool): Fill {
  const placed: Placement[] = []
  const serving = readServing()
  const { cost, waiting } = pool
  let raised = false
  for (const role of roles) {
    let free = vacancies(province, role, serving)
    const candidates = free ? candidatesFor(province, role, pool) : []
    for (; free > 0; free--) {
      if (S.energy < reserve + cost) return { placed, stopped: outOfEnergy(reserve, placed.length) }
      let official = candidates.shift()
      if (!official && role === '知县') official = graduate()
      if (!official && !raised && ['总兵', '都指挥使'].includes(role)) {
        official = hereditaryOfficer(role)
        raised = !!official
      }
      if (!official) break
      waiting.delete(official)
      pay(cost)
      placed.push(install(official, province, role))
    }
  }
  return { placed, stopped: '' }
}
function outOfEnergy(reserve: number, placed: number): string {
  if (reserve) return RESERVED
  return placed ? '精力不济——仅铨补数员，余阙且待精力稍复再补。' : '精力不济——一员未补，余阙且待精力稍复再补。'
}

/** Half a day's work is kept in mind until it makes a whole one. */
function pay(cost: number): void {
  const owed = (S.flags._qyAcc ?? 0) + cost
  S.energy -= Math.floor(owed)
  S.flags._qyAcc = owed % 1
}

function install(official: OfficialRecord, province: string, role: string): Placement {
  const from = { 举人候铨: '落第举人', 守备·世职拔擢: '世职拔擢' }[official.pos] ?? ''
  const name = nameOf(official)
  const placement = send(official, province, role, { told: `赴${plainName(province)}任${role}（阙员速补）`, text: `${from}${name}为${role}` })
  if (pinGateTip(official, role)) {
    official._shuli = 1
    placement.text += '（署理·衔随职进）'
  }
  return placement
}

// ---- whom

/** Whom a fill can send, and at what price. Who suits a role is read once, whatever the province. */
interface Pool {
  waiting: Set<OfficialRecord>
  ranked: Map<string, OfficialRecord[]>
  cost: number
}
const readPool = (): Pool => ({ waiting: new Set(waitingMen()), ranked: new Map(), cost: costOfOne() })

function candidatesFor(province: string, role: string, { waiting, ranked }: Pool): OfficialRecord[] {
  const men = ranked.get(role) ?? rank(role, [...waiting])
  ranked.set(role, men)
  return men.filter((official) => waiting.has(official) && maySend(official, province, role))
}
/** Nobody heads his own province, nor goes back to where he has just been. */
function maySend(official: OfficialRecord, province: string, role: string): boolean {
  const isNative = !!ROLES[role]!.head && !!jiguanBlockTip(official, province, role)
  return (!isNative || mayStepUp(official, role)) && !wouldReturn(official, province, role)
}

/** The best first; who would have to step up comes last. */
function rank(role: string, waiting: readonly OfficialRecord[]): OfficialRecord[] {
  const favoured = dominantFac() === '浙党' ? '浙党' : ''
  const suited = waiting.filter((official) => suits(official, role)).sort(role === '总兵' ? soldiersFirst : byAbility)
  const own = suited.filter((official) => partyOf(official) === favoured)
  const others = suited.filter((official) => !own.includes(official))
  const below = waiting.filter((official) => mayStepUp(official, role) && !suited.includes(official)).sort(byAbility)
  return [...own, ...others, ...below]
}

function suits(official: OfficialRecord, role: string): boolean {
  const { ability = 0, pos = '' } = official
  if (ability < (ROLES[role]!.ability ?? 0) || /翰林院|土司/.test(pos) || !isOfTheCareer(official, role) || stepsDown(official, role)) return false
  return !pinGateTip(official, role)
}
/** 参将 and 副将 have no band of ranks, yet no former viceroy is made a captain. */
const stepsDown = (official: OfficialRecord, role: string): boolean =>
  isBeneath(official, role) || (!ROLES[role]!.need && pinOf(official) < ROLES[role]!.fits)

function isOfTheCareer(official: OfficialRecord, role: string): boolean {
  const { faction = '' } = official
  if (_quanSkipWhy(official, role)) return false
  if (isMilitary(role)) return _isWuOfficial(official) || _canCrossWenWu(official)
  return !faction.includes('宦') && faction !== '勋贵'
}

/** Where nobody has the rank, an able man from below it may have the post. */
const STEPS_UP: Readonly<Record<string, { ranks: readonly number[]; ability: number }>> = {
  布政使: { ranks: [5], ability: 72 },
  知府: { ranks: [6], ability: 72 },
  道台: { ranks: [5, 6, 7], ability: 55 },
}
function mayStepUp(official: OfficialRecord, role: string): boolean {
  const step = STEPS_UP[role]
  if (!step || (official.ability ?? 0) < step.ability || official.pos?.includes('翰林院')) return false
  return isOfTheCareer(official, role) && step.ranks.includes(pinOf(official))
}

declare module '../../core/state' {
  interface Flags {
    /** the part of an energy point that the fills still owe */
    _qyAcc: number
  }
}
