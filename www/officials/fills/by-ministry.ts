import { change } from '../../core/effects'
import { chance, pick } from '../../core/random'
import { flagsHold } from '../../core/saves/check'
import { number, record, register, text } from '../../core/saves/shapes'
import { type Flags, gain, loss, S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { partyOf } from '../offices/parties'
import { wouldReturn } from '../register/at-disposal'
import { _isWuOfficial } from '../register/calling'
import { nameOf } from '../register/names'
import { jiguanBlockTip } from '../register/native-place'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { seat } from '../register/posting'
import { governable, readServing, vacancies } from '../register/provinces'
import { isBeneath, pinGateTip } from '../register/ranks'
import { _quanSkipWhy } from '../register/readiness'
import { _offLine } from '../register/revealed'
import { isMilitary, ROLES } from '../register/roles'
import { byAbility, waitingMen } from './placing'

// Once a year the Ministry of Personnel may fill every empty post of the provinces, by its head's judgement or by lot. Whom
// it sends tells what he is like: his own party comes first, and a corrupt one can be bought.

export const LIBU_ORDER = ['巡抚', '布政使', '总兵', '按察使', '都指挥使', '知府', '道台', '知州', '知县', '县丞', '主簿'] as const
type Role = (typeof LIBU_ORDER)[number]
/** The throne will not choose each governor itself, so the ministry asks less of them. */
export const LIBU_NEEDAB: Readonly<Record<Role, number>> = {
  巡抚: 55,
  布政使: 70,
  总兵: 0,
  按察使: 62,
  都指挥使: 62,
  知府: 60,
  道台: 58,
  知州: 52,
  知县: 0,
  县丞: 0,
  主簿: 0,
}
/** how far an assistant's arrival calms the province; the others do so as ever */
const RELIEF: { [role in Role]?: number } = { 县丞: 2, 主簿: 1 }

export const LIBU_POLICY = {
  cai: { name: '惟才是举', told: '才具高者先补——不问门户' },
  de: { name: '德行为先', told: '廉谨者先补——才稍逊而墨不滋' },
  jun: { name: '平衡各党', told: '诸党轮补——权势不使一门独揽' },
} as const
export type Policy = keyof typeof LIBU_POLICY
/** by judgement, or by lot */
export type Manner = 'zhuo' | 'qian'
const MANNER_NAMES = { zhuo: '斟酌', qian: '掣签' } as const

/** of the posts that the ministry fills */
export function emptyPosts(): number {
  const serving = readServing()
  return governable().reduce((total, province) => LIBU_ORDER.reduce((sum, role) => sum + vacancies(province, role, serving), total), 0)
}

// ---- whom

/** Who waits, and who of them suits a role: the same for every province. */
interface Pool {
  waiting: Set<OfficialRecord>
  suited: Map<Role, OfficialRecord[]>
}
const readPool = (): Pool => ({ waiting: new Set(waitingMen()), suited: new Map() })

/** Everyone who may be sent there in this role, as the register has them. */
export function _lbCand(role: Role, province: string, { waiting, suited }: Pool = readPool()): OfficialRecord[] {
  const men = suited.get(role) ?? [...waiting].filter((official) => suits(official, role))
  suited.set(role, men)
  const native = (official: OfficialRecord): boolean => !!ROLES[role]!.head && !!jiguanBlockTip(official, province, role)
  return men.filter((official) => waiting.has(official) && !native(official) && !wouldReturn(official, province, role))
}
function suits(official: OfficialRecord, role: Role): boolean {
  const { ability = 0, faction = '' } = official
  if (ability < LIBU_NEEDAB[role] || isMilitary(role) !== _isWuOfficial(official)) return false
  if (!isMilitary(role) && /宦|勋贵/.test(faction)) return false // no duke keeps a county's ledgers
  return !_quanSkipWhy(official, role) && !pinGateTip(official, role) && !isBeneath(official, role)
}

const VENAL = 55
const BOUGHT = 0.25
const OWN_PARTY = 12

interface Choice {
  manner: Manner
  policy: Policy
  head: OfficialRecord
}
function worth(official: OfficialRecord, { manner, policy, head }: Choice): number {
  const { ability = 50, graft = 20 } = official
  const merit = policy === 'de' ? ability * 0.5 + (95 - graft) * 0.6 : ability
  return merit + (manner === 'zhuo' && partyOf(official) === partyOf(head) ? OWN_PARTY : 0)
}

/** The first of those who are worth most. */
function best(men: readonly OfficialRecord[], of: (official: OfficialRecord) => number): OfficialRecord {
  let found = men[0]!
  let most = of(found)
  for (const official of men) {
    const value = of(official)
    if (value > most) [found, most] = [official, value]
  }
  return found
}
/** The party that has got the fewest posts so far is served next. */
function ofTheShortest(men: readonly OfficialRecord[], got: Readonly<Record<string, number>>): OfficialRecord {
  const party = partyOf(best(men, (official) => -(got[partyOf(official)] ?? 0)))
  return men.filter((official) => partyOf(official) === party).sort(byAbility)[0]!
}

// ---- the fill

export interface Delegated {
  /** a line each */
  placed: string[]
  /** appointments by party, in the order in which they got the first one */
  got: Record<string, number>
  ability: number
  graft: number
  /** who has paid for his post */
  bribers: string[]
  /** the party that got more than half of many posts */
  majority?: string
}

export function fillByMinistry(choice: Choice): Delegated {
  const { manner, policy, head } = choice
  const venal = manner === 'zhuo' && (head.graft ?? 20) >= VENAL
  const pool = readPool()
  const serving = readServing()
  const sent: OfficialRecord[] = []
  const done: Delegated = { placed: [], got: {}, ability: 0, graft: 0, bribers: [] }
  for (const province of governable()) {
    for (const role of LIBU_ORDER) {
      const free = vacancies(province, role, serving)
      const men = free ? _lbCand(role, province, pool) : []
      for (let i = 0; i < free && men.length; i++) {
        const bought = venal && chance(BOUGHT)
        const official = bought ? best(men, ({ graft = 20 }) => graft) : chosen(men, choice, done.got)
        men.splice(men.indexOf(official), 1)
        pool.waiting.delete(official)
        const kept = _lbAssign(official, province, role, MANNER_NAMES[manner])
        const party = partyOf(official)
        done.got[party] = (done.got[party] ?? 0) + 1
        done.placed.push(`${nameOf(official)} 任 ${plainName(province)}${role}${kept}`)
        if (bought) done.bribers.push(`${nameOf(official)}（${_offLine(official, 'graft')}）`)
        sent.push(official)
      }
    }
  }
  const mean = (of: (official: OfficialRecord) => number): number =>
    Math.round(sent.reduce((sum, official) => sum + of(official), 0) / (sent.length || 1))
  done.ability = mean(({ ability = 50 }) => ability)
  done.graft = mean(({ graft = 20 }) => graft)
  if (sent.length) S.log.push(`吏部一体铨选 ${sent.length} 员（${manner === 'qian' ? '掣签' : `斟酌·${LIBU_POLICY[policy].name}`}）`)
  followUp(done)
  const { year, flags } = S
  flags._libuXuanLog = { year, mode: manner, policy, n: sent.length, facGot: done.got, avgAb: done.ability, avgGr: done.graft }
  return done
}
function chosen(men: readonly OfficialRecord[], choice: Choice, got: Readonly<Record<string, number>>): OfficialRecord {
  if (choice.manner === 'qian') return pick(men)
  return choice.policy === 'jun' ? ofTheShortest(men, got) : best(men, (official) => worth(official, choice))
}

/** Returns what the player reads when this keeps a promise to him. */
function _lbAssign(official: OfficialRecord, province: string, role: Role, note = '吏部铨选'): string {
  const kept = seat(official, province, role, `赴${plainName(province)}任${role}（${note}）`, { relief: RELIEF[role], byMinistry: true })
  official.loyalty ??= 50
  gain(official, 'loyalty', 2)
  return kept
}

// ---- what the court makes of it

const MANY = 4

function followUp(done: Delegated): void {
  const { placed, got, bribers } = done
  const taint = S.flags._libuTaint ?? 0
  S.flags._libuTaint = bribers.length ? taint + 1 : Math.max(0, taint - 1)
  const [party, posts] = Object.entries(got).reduce((most, one) => (one[1] > most[1] ? one : most), ['中立', 0])
  if (party === '中立' || placed.length < MANY || posts * 2 <= placed.length) return
  done.majority = party
  change({ partyHeat: 2 })
  for (const official of S.officials) {
    if (!isFree(official) || ['中立', party].includes(partyOf(official))) continue
    official.loyalty ??= 50
    loss(official, 'loyalty', 1)
  }
}

flagsHold({
  _libuXuanY: number,
  _libuTaint: number,
  _libuXuanLog: record<Flags['_libuXuanLog']>(
    { year: 0, n: 0, facGot: {}, avgAb: 0, avgGr: 0 },
    { mode: text, policy: text, facGot: register(number) },
  ),
})
declare module '../../core/state' {
  interface Flags {
    /** the year in which the ministry last filled the realm, and what came of it */
    _libuXuanY: number
    _libuXuanLog: { year: number; mode: Manner; policy: Policy; n: number; facGot: Record<string, number>; avgAb: number; avgGr: number }
    /** grows with every fill in which posts were sold */
    _libuTaint: number
  }
}
