import { _q4, _q4Now } from '../../core/calendar'
import { ops } from '../../core/ops'
import { isHeld } from '../../core/reign/lands'
import { _parseWan, _provPop } from '../../core/reign/population'
import { hasTech } from '../../core/reign/reforms'
import { southernScenario } from '../../core/reign/south'
import { own, S } from '../../core/state'
import type { ProvinceRecord } from '../provinces/province'
import { workAlive } from '../works/progress'
import { WONDER_PROV } from '../works/table'
import { _graftSkimK, _provGraft, type Collectors, readCollectors } from './local-graft'

// What a province pays in a quarter: the quota of its register, and all that adds to it or cuts it.

const FAR = /辽东|陕西|山西|四川|云南|贵州|广西/
const HALFWAY = /湖广|福建|广东/
export const WEALTHY = ['南直隶', '浙江', '江西', '湖广', '福建', '广东']
/** whose gentry pay little, until their land is surveyed */
const EXEMPT = ['南直隶', '浙江', '江西']
/** ruled through native chiefs, until they are replaced */
export const TUSI_PROVS: readonly string[] = ['云南', '贵州', '四川', '广西', '湖广']

type Rule = (province: ProvinceRecord, name: string, collectors: Collectors) => number
const FACTORS = {
  people({ popN = 0, popN0, _kenBoost = 0, kenhuang = 1 }) {
    const grown = popN0 ? popN / popN0 : 1
    if (_kenBoost <= 0) return grown
    // what the newest fields feed does not pay yet
    return Math.min(grown, 1.35 * (1 + 0.06 * (kenhuang - 1)) * (hasTech('tuntian') ? 1.05 : 1))
  },
  unrest({ unrest }) {
    if (unrest > 70) return 0.6
    return unrest > 55 ? 0.85 : 1
  },
  disaster({ disaster, disasterLv, disasterYrs = 0 }) {
    if (!disaster) return 1
    const left = { 严重: 0.45, 中等: 0.65 }[disasterLv ?? ''] ?? 0.8
    return disasterYrs >= 2 ? left * 0.7 : left
  },
  ruin: ({ ruin = 0 }) => Math.max(0.35, 1 - ruin / 220),
  raid: ({ _raidTax = 0 }) => (_raidTax > 0 ? 0.5 : 1),
  yongping: (_, name) => (name === '京师(北直隶)' && S.flags.yongping ? 0.75 : 1),
  chiefs: ({ tusiGone }, name) => (TUSI_PROVS.includes(name) && !tusiGone ? 0.3 : 1),
  annexation: ({ jianbing = 0 }) => Math.max(0.6, 1 - 0.004 * jianbing),
  exemption(_, name) {
    const surveyed = S.flags._ymStop?.[name] ?? Number.NEGATIVE_INFINITY
    return EXEMPT.includes(name) && S.gentry > 60 && S.year - surveyed >= 8 ? 0.9 : 1
  },
  wealth: (_, name) => (WEALTHY.includes(name) ? 1.08 : 1),
  wonders: (_, name) => 1 + 0.06 * (own(WONDER_PROV, name) ?? []).filter(workAlive).length,
  strike: (province, name) => Math.max(0, ops.zsProvTaxK?.(name, province) ?? 1),
  rebels(_, name) {
    const men = S.forces.rebels[name]?.men ?? 0
    if (men >= 3) return 0.25
    if (men >= 1.5) return 0.45
    return men >= 0.5 ? 0.7 : 1
  },
  graft: (_, name, collectors) => 1 - Math.min(0.38, (_provGraft(name, collectors) / 250) * _graftSkimK()),
  distance(_, name) {
    if (FAR.test(name)) return 0.88
    return HALFWAY.test(name) ? 0.94 : 1
  },
  south: (_, name) => (southernScenario() ? disobedience(name).reduce((paid, [, left]) => paid * left, 1) : 1),
} satisfies Record<string, Rule>

/** Why a province does not pay the southern court in full, and what each cause leaves of it. */
export function disobedience(name: string): readonly (readonly [cause: Disobedience, left: number])[] {
  const owner = ops.nmOwnerOf?.(name)
  const { watcher, nmRecoveredQ } = S.provinces[name] ?? {}
  if (owner === 'rival' || owner === 'holland') return [[owner, 0]]
  const causes: [Disobedience, number | false][] = [
    ['nominal', owner === 'nominal' && 0.35],
    ['contested', !!watcher && 0.5],
    ['recovered', !!nmRecoveredQ && _q4Now() - _q4(nmRecoveredQ) < 4 && 0.7],
    ['seaLord', S.nmRegime === 'longwu' && name === '福建' && !S.flags.nm_zhengGone && 1 - (0.45 * (S.nmZheng?.ambition ?? 78)) / 100],
  ]
  return causes.filter((cause): cause is [Disobedience, number] => cause[1] !== false)
}
export type Disobedience = 'rival' | 'holland' | 'nominal' | 'contested' | 'recovered' | 'seaLord'

export type YieldFactor = keyof typeof FACTORS
export interface ProvinceYield {
  /** what the register demands */
  quota: number
  /** what arrives, before the ministry's own share in the loss */
  silver: number
  /** below 1 it cuts, above 1 it adds */
  factors: Record<YieldFactor, number>
}

/** Nothing for land that pays no taxes at all: lost, without a quota, or without people. */
export function provinceYield(name: string, collectors = readCollectors()): ProvinceYield | null {
  const province = S.provinces[name]
  if (!isHeld(province)) return null
  const quota = _parseWan(province.tax)
  if (!quota || !_provPop(name)?.popN) return null
  const rules = Object.entries(FACTORS) as [YieldFactor, Rule][]
  const factors = Object.fromEntries(rules.map(([factor, rule]) => [factor, rule(province, name, collectors)])) as ProvinceYield['factors']
  return { quota, silver: Object.values(factors).reduce((silver, factor) => silver * factor, quota), factors }
}

/** How much of its silver a province can send just now: what hunger, war and unrest leave. */
export function shareLeft(name: string): number {
  const province = S.provinces[name]
  if (!isHeld(province)) return 0
  return FACTORS.unrest(province) * FACTORS.disaster(province) * FACTORS.ruin(province) * FACTORS.rebels(province, name)
}

/** That of every province. */
export function provinceYields(): ReadonlyMap<string, ProvinceYield | null> {
  const collectors = readCollectors()
  return new Map(Object.keys(S.provinces).map((name) => [name, provinceYield(name, collectors)]))
}
export const silverOf = (yields: ReturnType<typeof provinceYields>): number =>
  [...yields.values()].reduce((sum, each) => sum + (each?.silver ?? 0), 0)

declare module '../provinces/province' {
  interface ProvinceRecord {
    /** for how many years the disaster has lasted */
    disasterYrs?: number
    /** war damage, 0 to 100 */
    ruin?: number
    /** quarters of halved taxes after a raid or a resettlement */
    _raidTax?: number
    /** quarters for which the newest fields are free of taxes */
    _kenBoost?: number
    /** the native chiefs have been replaced */
    tusiGone?: boolean | 1
    /** how much land great families have swallowed, 0 to 100 */
    jianbing?: number
    /** southern scenario: contested; and the quarter in which it was won back */
    watcher?: boolean | 1
    nmRecoveredQ?: number
  }
}
declare module '../../core/state' {
  interface GameState {
    /** the sea lords of Fujian, in the southern scenario */
    nmZheng?: { loyalty?: number; ambition?: number }
  }
  interface Flags {
    /** the enemy holds Yongping */
    yongping: boolean | 1
    /** the year of each province's last land survey */
    _ymStop: Record<string, number>
    nm_zhengGone: boolean | 1
  }
}
