import { change } from '../../../core/effects'
import { fmtN } from '../../../core/reign/figures'
import { adviceOnce } from '../../../core/reign/once'
import type { Report } from '../../../core/report'
import { holds } from '../../../core/saves/check'
import { isRecord, number } from '../../../core/saves/shapes'
import { adviseInTurn } from '../../../core/shell/in-turn'
import { tip } from '../../../core/shell/notice'
import { defaults, S } from '../../../core/state'
import { sundry } from '../../../core/sundries'
import type { ArmyUnit } from '../../register/army'
import { campName } from '../../register/garrisons'
import { hundredths } from '../../register/strength'

// The capital's reserve camp: men who belong to no unit. They enter untrained, cost half pay, and fill the gaps of the armies.

export const RESERVE_KINDS = ['bu', 'qi', 'shui', 'pao'] as const
export type CampKind = (typeof RESERVE_KINDS)[number]
interface Pool {
  raw: number
  ok: number
  /** heavy horse */
  rawZ?: number
  okZ?: number
}
export interface ReserveCamp {
  kinds: Record<CampKind, Pool>
  cap: number
}
type State = keyof Pool

const CEILING = 8
/** who drills together: the untrained and the trained; heavy horse comes last */
const POOLS: readonly (readonly [kind: CampKind, untrained: State, trained: State])[] = [
  ...RESERVE_KINDS.map((kind) => [kind, 'raw', 'ok'] as const),
  ['qi', 'rawZ', 'okZ'],
]
const nobody = (): ReserveCamp => ({
  kinds: { bu: { raw: 0, ok: 0 }, qi: { raw: 0, ok: 0, rawZ: 0, okZ: 0 }, shui: { raw: 0, ok: 0 }, pao: { raw: 0, ok: 0 } },
  cap: CEILING,
})

export const _reserveCap = (): number => CEILING
export const inPool = (kind: CampKind, state: State): number => S.reserve.kinds[kind][state] ?? 0
const held = (): number => hundredths(POOLS.reduce((sum, [kind, raw, ok]) => sum + inPool(kind, raw) + inPool(kind, ok), 0))
export const _reserveTotal = (): number => fmtN(held())
export const campRoom = (): number => hundredths(Math.max(0, CEILING - held()))

function put(kind: CampKind, state: State, men: number): void {
  S.reserve.kinds[kind][state] = hundredths(Math.max(0, inPool(kind, state) + men))
}
/** They leave the camp. Returns how many there were. */
export function takeFromCamp(kind: CampKind, state: State, men: number): number {
  const taken = hundredths(Math.max(0, Math.min(men, inPool(kind, state))))
  if (taken) put(kind, state, -taken)
  return taken
}

const lesson = (): string => `${campName()}有了囤卒：每季自太仓支半饷（每万约四千两）。【督训】可速成军，【拔补诸军】即补缺额；营额八万，满则不纳。`

export function reserveAdd(kind: string, men = 0, cavType?: ArmyUnit['cavType']): number {
  const first = !(held() > 0)
  const taken = hundredths(Math.max(0, Math.min(men, campRoom())))
  if (taken > 0) {
    put(RESERVE_KINDS.find((known) => known === kind) ?? 'bu', kind === 'qi' && cavType === 'zhong' ? 'rawZ' : 'raw', taken)
    if (first && adviceOnce('yubeiying')) adviseInTurn(lesson(), 6000)
  }
  const excess = men - taken
  if (excess > 0.001)
    tip(
      `预备营已满（额八万）——余丁 <span class="down">+${excess.toFixed(2)}</span> 万不得入营，遣还原籍团练。欲收新丁，先【拔补】或【裁汰】营中囤卒。`,
      4600,
    )
  return taken
}

/** Recruits become soldiers: at most so many of each pool, and so many together. Returns how many. */
export function drill(each: number, together = Number.POSITIVE_INFINITY): number {
  let left = together
  let drilled = 0
  for (const [kind, raw, ok] of POOLS) {
    const men = takeFromCamp(kind, raw, Math.min(each, left))
    put(kind, ok, men)
    left -= men
    drilled += men
  }
  return hundredths(drilled)
}
export const untrained = (): number => hundredths(POOLS.reduce((sum, [kind, raw]) => sum + inPool(kind, raw), 0))

/** The untrained go first. Returns how many went. */
export function sendHome(men: number): number {
  let left = men
  for (const state of [1, 2] as const) for (const pool of POOLS) left -= takeFromCamp(pool[0], pool[state], left)
  return hundredths(men - left)
}

export const keepOf = (men: number): number => Math.max(1, Math.ceil(hundredths(men * 0.4)))
export function reserveTick(report: Report): void {
  drill(0.8)
  const men = _reserveTotal()
  if (!(held() > 0)) return
  const silver = keepOf(men)
  if (men < 2) return void sundry(report, `${campName()}囤卒半饷`, { treasury: -silver }, 'debt')
  change({ treasury: -silver }, 'debt')
  report.line(`${campName()}囤卒（降卒/新募看押）${men} 万——半饷计 ${silver} 万自太仓支（督训可速成，拔补诸军缺额，即补即用；不养则此费长流）。`)
}

defaults(() => ({ reserve: nobody() }))
holds({
  reserve(value) {
    const camp = nobody()
    const kinds = isRecord(value) && isRecord(value.kinds) ? value.kinds : {}
    for (const [kind, raw, ok] of POOLS) {
      const pool = kinds[kind]
      for (const state of [raw, ok]) {
        const men = Number(number(isRecord(pool) && pool[state])) || 0
        camp.kinds[kind][state] = Math.min(CEILING, Math.max(0, men))
      }
    }
    return camp
  },
})
declare module '../../../core/state' {
  interface GameState {
    reserve: ReserveCamp
  }
}
