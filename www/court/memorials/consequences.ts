import { _q4, _q4Now, type QuarterNumber, type QuarterStamp, stampNow } from '../../core/calendar'
import { applyEffect, type Change, change, type Effect, effectWithoutEnergy, fxText } from '../../core/effects'
import { guard } from '../../core/guard'
import { ops, run } from '../../core/ops'
import { chance } from '../../core/random'
import type { Bureau } from '../../core/reign/record'
import { southernScenario } from '../../core/reign/south'
import { flagsHold, holds } from '../../core/saves/check'
import { list, record, text } from '../../core/saves/shapes'
import { defaults, gain, loss, S } from '../../core/state'
import { purgeEunuchParty } from '../../officials/leaving/purge'
import { _liubuOfficer } from '../../officials/offices/ministries'
import { signedNow } from '../../officials/offices/sender'
import { moveHearts, moveLoyalty } from '../../officials/register/hearts'
import { landNamed } from '../../realm/map/spoken-of'
import { countRelief } from '../../realm/provinces/land/relieved'
import { knownLater } from './charged'
import { courtEnergyPlan, type Mode } from './energy'
import { followDraft, holdMinistryToIt, leakToGraft, type Order, obstruct, saveOnWorks } from './politics'
import { HEARD, type Recommendation } from './recommendation'
import { type CourtAnswer, type CourtMemorial, chronicle, keepsIt } from './row'
import { familyOf } from './topics'
import { together } from './ways'

// What a decided memorial changes, and the records that later quarters read.

export interface Outcome {
  /** what was really changed */
  changes: string
  notes: string[]
}

export interface Decision {
  answer: CourtAnswer
  draft: Recommendation | null
  /** what the way of deciding changes by itself */
  way: Change
}

/** `say` tells him the outcome; what an answer's own deed has to say comes after it. */
export function carryOut(memorial: CourtMemorial, { answer, draft, way }: Decision, say: (outcome: Outcome) => void): void {
  const mode: Mode = draft ? 'piaoyi' : 'own'
  const order: Order = { memorial, answer, effect: effectWithoutEnergy(answer.effect), notes: [] }
  const { cost, gain: regained, net } = courtEnergyPlan(mode, answer.effect)
  saveOnWorks(order)
  leakToGraft(order)
  if (answer.effect) obstruct(order)
  if (draft) followDraft(order, draft)

  const applied = applyEffect(order.effect)
  const moved = change(way)
  if (draft?.fac) moveHearts({ loy: { faction: draft.fac, delta: HEARD } })
  S.energy += regained - cost
  if (answer._qiqin) shelveAgain(order.notes)
  if (memorial.id === 'artillery' && answer === memorial.choices[0]) {
    S.flags.xiguangOk = true
    order.notes.push('西炮已购，可赴【新政·神机】研制红衣大炮，部费减半。')
  }
  const fallen = answer.purge && purgeEunuchParty(answer.purge)
  if (fallen) order.notes.push(fallen)
  say({ changes: fxText(together(applied, moved, { energy: net })), notes: order.notes })

  guard('memorial fn', () => {
    if ('fn' in answer) answer.fn?.(S)
    if ('act' in answer && answer.act) run(answer.act)
  })
  if (southernScenario() && (answer.nm || memorial.once)) ops.nmApplyChoice?.(answer.nm ?? {}, memorial)
  settle(memorial, answer)
  moveHearts(answer)
  holdMinistryToIt(order)
  movePolicy(memorial, answer)
  remember(order)
}

function settle(memorial: CourtMemorial, answer: CourtAnswer): void {
  const flags = S.flags as Record<string, unknown>
  if (answer.flag) flags[answer.flag] = 1
  const forGood = memorial.once || answer.ends || answer.flag || Object.keys(answer.effect ?? {}).some((key) => key.startsWith('flag_'))
  if (memorial.id && forGood) flags[`done_${memorial.id}`] = 1
}

/** Who shelves every quarrel is taken for one who cannot decide. */
function shelveAgain(notes: string[]): void {
  const { _qqQ, _qqN = 0 } = S.flags
  S.flags._qqN = _qqQ && _q4Now() - _q4(_qqQ) <= 3 ? _qqN + 1 : 1
  S.flags._qqQ = _q4Now()
  if (S.flags._qqN < 2) return
  loss(S, 'wenguan', 2)
  loss(S, 'authority', 1)
  gain(S, 'partyHeat', 2)
  notes.push('接连寝搁，两造皆谓陛下寡断——台谏啧有烦言，政令渐不行于部院（文官-2、皇威-1、烈度+2）。')
}

function movePolicy(memorial: CourtMemorial, { _ext, _urge, _soothe }: CourtAnswer): void {
  const board = '_bu' in memorial ? (memorial._bu as Bureau) : undefined
  if (!board || !(_ext || _urge || _soothe)) return
  const policy = S.minPol?.[board]
  const minister = _liubuOfficer(board)
  if (policy && _ext) policy.left += 1
  if (policy && _urge) policy.left = Math.max(0, policy.left - 1)
  if (minister && _urge) moveLoyalty(minister, -3)
  if (minister && _soothe) moveLoyalty(minister, 3)
}

// ---- what later quarters read

function remember({ memorial, answer, effect }: Order): void {
  const from = signedNow(memorial.from)
  const title = memorial.title.replace(memorial.from, from) // some name the office that writes
  const [first = ''] = Object.keys(effect)
  const isIdle = !first && Object.keys(answer).every((key) => /^(t|hint|effect|nm)$/.test(key))
  const spared = ((answer.effect?.energy ?? 0) > 0 || isIdle) && 'energy' // he let it rest
  const [sought = spared || first] = Object.entries(effect).find(([, by]) => Number(by) > 0) ?? [] // what was spent for it does not come back
  const isOver = southernScenario() && memorial.urgent && 'fn' in answer // what became of such a dispatch he heard at once
  const toHimself = answer._urge || answer._soothe // no minister reports how well he was rebuked
  if (!keepsIt(answer) && !memorial.spoken && !toHimself)
    S.policyTrack = [...S.policyTrack, { q: stampNow(), from, title, t: answer.t, k: isOver ? 'energy' : sought }].slice(-16)
  const hurt = (['people', 'wenguan', 'gentry'] as const).find((key) => (effect[key] ?? 0) < 0)
  if (hurt && chance(0.25))
    S.flags._houzhang = [...(S.flags._houzhang ?? []), { q: _q4Now(), title: knownLater({ from: memorial.from, title }), neg: hurt }].slice(-6)
  if (answer.chain && !S.flags.chains?.includes(answer.chain)) S.flags.chains = [...(S.flags.chains ?? []), answer.chain]
  followGrant(memorial, effect)
  chronicle(memorial, answer.t)
}

/** Such silver ends no disaster: afterwards the censors ask where it went, and not why none was sent. Rice from the nearest boats is eaten
 * by the hungry. */
function followGrant(memorial: CourtMemorial, { treasury = 0, grain = 0 }: Effect): void {
  const land = familyOf(memorial) === 'jy_zaihuang' ? landNamed(memorial.title) : undefined
  const province = S.provinces[land ?? '']
  if (!land || !province?.disaster) return
  if (treasury < 0) province._eaten = stampNow()
  else if (grain < 0) countRelief(land)
}

defaults(() => ({ policyTrack: [] }))
holds({ policyTrack: list(record({ q: 0, from: '', title: '', t: '', k: '' })) })
flagsHold({ chains: list(text), _houzhang: list(record({ q: 0, title: '', neg: '' })) })
declare module '../../core/state' {
  interface GameState {
    /** what was decided lately: the settlement tells how it fared */
    policyTrack: { q: QuarterStamp; from: string; title: string; t: string; k: string }[]
  }
  interface Flags {
    /** decisions whose cost is still to be felt */
    _houzhang: { q: QuarterNumber; title: string; neg: 'people' | 'wenguan' | 'gentry' }[]
    /** memorials that the next court must bring */
    chains: string[]
    /** the last shelving of a quarrel, and how many in a row */
    _qqQ: QuarterNumber
    _qqN: number
    /** western guns have been bought: their research costs half the silver */
    xiguangOk: true
  }
}
