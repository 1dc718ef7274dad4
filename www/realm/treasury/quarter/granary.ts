import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { heldProvinces } from '../../../core/reign/lands'
import { _provPop } from '../../../core/reign/population'
import { inSouth } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { loss, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { accountOf } from './account'

// The granary: what the provinces send, what people and armies eat, and what rots.

const PEOPLE_AT_FIRST = 14340

export function settleGranary(report: Report): void {
  const account = accountOf(report)
  const { provinces, harvest, growth, eaten } = grainNow()
  const rations = account.spending.ration
  account.provinces = provinces
  account.farRations = fmtN(ops._garrisonGrain())
  account.grainLeft = fmtN(harvest - eaten - rations - account.farRations)
  Object.assign(report.books, { harvest, eaten, rations, growth })
  S.grain = fmtN(S.grain + account.grainLeft)
  if (S.grain < 0) starve(report)
}

/** What the provinces send in this quarter, and what the people eat. */
export function grainNow(): ReturnType<typeof deliveries> & { eaten: number } {
  const sent = deliveries()
  return { ...sent, eaten: Math.round(12 + Math.max(0, 55 - S.people) * 0.28 + Math.max(0, sent.people - PEOPLE_AT_FIRST) * 0.0012) }
}
function deliveries(): { provinces: number; people: number; harvest: number; growth: number } {
  const governed = heldProvinces()
  let people = 0
  let sum = 49.4
  let growth = 0
  for (const [name, province] of governed) {
    const { popN = 0, popN0 } = _provPop(name)!
    const grown = popN0 ? popN / popN0 : 1
    people += popN
    sum += 1.4 * grown - lostToUnrest(province.unrest) - lostToRebels(name)
    growth += 1.4 * Math.max(0, grown - 1)
  }
  const shipped = Math.round(Math.round(sum * seasonFactor()) * (ops.canalGrainK?.() ?? 1))
  return { provinces: governed.length, people, harvest: Math.round(shipped * 1.15), growth }
}
function lostToUnrest(unrest: number): number {
  if (unrest > 70) return 1
  return unrest > 55 ? 0.4 : 0
}
function lostToRebels(province: string): number {
  const men = S.forces.rebels[province]?.men ?? 0
  if (men >= 3) return 1.2
  return men >= 1.5 ? 0.6 : 0
}

const SEASON_FACTOR = [0.6, 1.1, 1.5, 0.8]
/** A new emperor's first years have no hungry season. */
export const isSpared = (): boolean => S.year < 1630 && !inSouth()
function seasonFactor(): number {
  const factor = SEASON_FACTOR[S.quarter - 1]!
  return isSpared() ? Math.max(1, factor) : factor
}

function starve(report: Report): void {
  S.grain = 0
  loss(S, 'army', 3)
  loss(S, 'people', 2)
  for (const unit of S.forces.ming) {
    loss(unit, 'supply', 6, 5)
    loss(unit, 'morale', 4, 5)
  }
  report.line('仓粮告竭——民食军粮两不敷，饥民嗷嗷（民心-2），诸军粥食渐薄、士气渐堕（军心−3，诸军补给−6、士气−4）。宜籴粮、调拨以济。', 'warning')
  S.log.push('仓粮告竭，军中减粥')
}

// ---- what lies too long

const KEEPS_WELL = 120

/** how many dry stores there are, and what of the rot they spare */
function dryStores(): [raised: number, spared: number] {
  const raised = heldProvinces().reduce((sum, [, { bld }]) => sum + (bld?.aocang ?? 0), 0)
  return [raised, Math.min(0.95, 0.15 * raised)]
}
export const rottenOf = (stored: number): number =>
  stored > KEEPS_WELL ? Math.round(Math.min(18, Math.round((stored - KEEPS_WELL) * 0.015) + 1) * (1 - dryStores()[1])) : 0

const ROT: readonly string[] = [
  '霉蛀雀鼠',
  '廒底返潮，结成了饼',
  '瓦漏一线，湿了一廒',
  '麻雀在梁上抱了两窝',
  '新米压着陈米，压出了热气',
  '守仓的猫老了',
  '墙根渗水，靠墙的一排先黑',
  '底下的口袋烂了，一搬便漏',
  '谷在廒里发了芽',
]

export function spoilGrain(report: Report): void {
  if (S.grain <= KEEPS_WELL) return
  const [raised, spared] = dryStores()
  const rotten = rottenOf(S.grain)
  if (!rotten) return report.line(`敖仓高架铺苇，防潮得力——本季陈粮几无霉耗（敖仓 ${raised} 级）。`, 'finance')
  S.grain = fmtN(S.grain - rotten)
  const most = spared === 0.95 ? '，已到顶，再盖不减' : ''
  const thanks = raised ? `（敖仓 ${raised} 级防潮，耗已减${Math.round(spared * 100)}%${most}）` : ''
  report.line(
    `仓官报：${afresh('陈粮', ROT)}，陈粮耗<b>${rotten}</b>万石${thanks}——粟贵流通，可赴【朝政▾·户部】调拨济荒以疏之，或于行省【建设】敖仓防潮。`,
    'finance',
  )
}
