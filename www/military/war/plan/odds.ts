import { fmtN } from '../../../core/reign/figures'
import { tec } from '../../../core/reign/reforms'
import { S } from '../../../core/state'
import { partyOf } from '../../../officials/offices/parties'
import { _shipPower } from '../../../realm/buildings/arsenal/stock'
import { _equipAssess, KINDS, neededBy } from '../../armies/pay/needs'
import { _frontierWarBonus } from '../../frontier/bonuses'
import { _warzoneEncircleBonus } from '../../raids/front/encirclement'
import type { Arms, ArmyUnit, UnitKind } from '../../register/army'
import { _mingMenByKind } from '../../register/counting'
import { unitOf } from '../../register/doors'
import { _zhanliOf } from '../../register/quality'
import { hundredths } from '../../register/strength'
import { SHIPS_A_MAN } from '../bridge/troops'
import { zsAdaptPenalty, zsFormationSig } from '../formations'
import { roughly } from '../known-odds'
import { stageOf } from '../stages'
import { targetOf } from '../targets'
import { warStratFit, warTerrAdj } from '../terrain'
import { type Muster, musterOf } from './muster'
import { type CampaignPlan, commanderIn, pickedIn, type Strategy, troubled, WAR_STRATS } from './plan'
import { priceOf } from './price'

// How likely the next battle is won, and why.

export interface Prospects {
  /** from 0.05 to 0.95 */
  p: number
  formSig: string
  eq: ReturnType<typeof _equipAssess>
  terrNote: string
  stratFitNote: string
  /** what a commander of a resentful party costs */
  partyPenalty: number
  /** how much of the fleet there is; on land nothing */
  shipK?: number
}

/** Men by their arms, and the firearms that they carry. */
export interface Force extends Record<UnitKind, number> {
  all: number
  _huo: number
}
export function forceOf(units: readonly ArmyUnit[]): Force {
  const force: Force = { bu: 0, qi: 0, shui: 0, pao: 0, hun: 0, shenji: 0, all: 0, _huo: 0 }
  for (const { kind, men, equip } of units) {
    force[kind] += men
    force.all += men
    force._huo += equip?.huo ?? 0
  }
  return force.all > 0 ? force : { ...force, ..._mingMenByKind() }
}

/** What the units that carry arms need and have, for their share of the army. */
function armed(units: readonly ArmyUnit[], share: number): ReturnType<typeof _equipAssess> {
  const [need, have]: [Arms, Arms] = [
    { jia: 0, huo: 0, ma: 0 },
    { jia: 0, huo: 0, ma: 0 },
  ]
  for (const unit of units) {
    if (!unit.equip) continue
    for (const kind of KINDS) {
      need[kind] += neededBy(unit, kind) * share
      have[kind] += unit.equip[kind] * share
    }
  }
  for (const kind of KINDS) need[kind] = fmtN(need[kind])
  return _equipAssess(0, {}, have, need)
}

const BY_DIFFICULTY: Readonly<Record<string, number>> = { easy: 0.07, hard: -0.07, iron: -0.12 }
/** their armies are not beaten by one good day */
const GREAT = ['liao', 'jianzhou', 'beifa']
const LEAST_NAVY = 1.5

export function pOf(plan: CampaignPlan, men: number, ability: number, strat: Strategy): Prospects {
  const { tid, ep, intel } = plan
  const target = targetOf(tid)!
  const units = pickedIn(plan)
  const force = forceOf(units)
  const all = Math.max(1, force.all || S.troops)
  const eq = armed(units, men / all)
  const power = men * 1.9 * boost(tid, !!target.sea, force, all) + S.army / 8 + 1.5 * tec('jun') + (ability - 70) / 25
  const fit = warStratFit(strat, force, all)
  const terrain = warTerrAdj(target, force, all)
  const formSig = zsFormationSig(formation(force, men / all))
  const partyPenalty = ofParty(plan)

  let p = 0.5 + (power - ep) / (power + ep) + WAR_STRATS[strat].dp * (fit?.k ?? 1) + (intel >= 70 ? 0.06 : intel >= 30 ? 0 : -0.08)
  p += experience(units) + terrain.dp + _frontierWarBonus(tid) + _warzoneEncircleBonus(tid) + zsAdaptPenalty(tid, formSig)
  p += (S.talents.some(({ id }) => id === 'jianglue') ? 0.02 : 0) + (BY_DIFFICULTY[S.diff] ?? 0) - partyPenalty
  p *= 0.55 + 0.45 * eq.sat
  const ratio = power / Math.max(1, ep)
  if (ratio < 0.8) p = Math.min(p, 0.05 + 0.4 * ratio)
  const shipK = target.sea ? Math.min(1, _shipPower() / Math.max(1, SHIPS_A_MAN * men)) : undefined
  if (shipK !== undefined) p = p * (0.6 + 0.4 * shipK) - (force.shui < LEAST_NAVY ? 0.08 : 0)
  if (target.storm) p -= 0.12
  const most = GREAT.includes(tid) && power < 2 * ep ? 0.75 : 0.95
  return { p: Math.max(0.05, Math.min(most, p)), formSig, eq, terrNote: terrain.note, stratFitNote: fit?.note ?? '', partyPenalty, shipK }
}

function boost(tid: string, sea: boolean, { qi, pao, shui, _huo }: Force, all: number): number {
  if (sea) return 1 + Math.min(0.28, (0.55 * shui) / all)
  const siege = tid === 'beifa' || (tid === 'liao' && stageOf(tid) >= 1)
  return 1 + Math.min(0.18, (0.4 * qi) / all) + (siege ? Math.min(0.15, (0.5 * (pao + _huo)) / all) : 0)
}
/** who marches, by their arms */
export function formation({ all: _, _huo, ...kinds }: Force, share: number): Record<string, number> {
  return Object.fromEntries(Object.entries(kinds).map(([kind, men]) => [kind, men * share]))
}
const experience = (units: readonly ArmyUnit[]): number =>
  units.length ? (units.reduce((sum, unit) => sum + _zhanliOf(unit).z, 0) / units.length / 100) * 0.05 : 0

/** While the realm itself totters, officers take sides; worse if his party has a man in prison or a grudge. */
function ofParty(plan: CampaignPlan): number {
  const { official, faction = '中立' } = commanderIn(plan)
  if (!official || faction === '中立' || !troubled()) return 0
  return isSore(faction) ? 0.09 : 0.04
}
function isSore(faction: string): boolean {
  const party = faction.split('·')[0]!
  const grudge = Number((S.flags as Record<string, unknown>)[`grudge_${party}`] ?? 0)
  return grudge >= S.year * 4 + S.quarter || S.officials.some((official) => official.jailed && !official.dead && partyOf(official) === party)
}

export interface Expected extends Prospects, Muster {
  /** what an able deputy adds */
  fuBoost: number
  /** the way to Liaodong is not secured */
  thin: boolean
}
/** The odds of the plan as it stands: the same that the army takes with it. */
export function expectedOf(plan: CampaignPlan): Expected {
  const muster = musterOf(plan)
  const prospects = pOf(plan, muster.men, commanderIn(plan).ability, plan.strat)
  const thin = plan.tid === 'liao' && ((unitOf('guanning')?.supply ?? 50) < 50 || S.grain - priceOf(plan, muster.book).grain < 80)
  const fuBoost = plan.fuPool.some(({ id, ability }) => ability > 70 && plan.fuIds.includes(id)) ? 0.03 : 0
  const p = Math.max(0.05, prospects.p - (thin ? 0.15 : 0))
  return { ...muster, ...prospects, fuBoost, thin, p: hundredths(Math.min(0.95, p + fuBoost)) }
}

/** The odds as far as the emperor can know them. */
export function pTxt(p: number, intel: number): string {
  const percent = Math.round(100 * p)
  if (intel >= 70) return `胜率 ${percent}%（厂卫探实，胜率可信，亦略占先机）`
  if (intel >= 30) return `胜率约 ${roughly(p).join('%~')}%（探报约数；临阵仍有变数）`
  return `胜率难料（暗盘约${percent}%，临阵或增或减九分）——厂卫羸弱，虚实不明，实战胜率已打折，且军报多生变数`
}
