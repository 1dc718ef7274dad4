import { type QuarterStamp, stampNow } from '../../core/calendar'
import { fmtN } from '../../core/reign/figures'
import { tellBetween } from '../../core/report'
import { holds } from '../../core/saves/check'
import { list, mark, number, oneOf, record, register, type Shape, text } from '../../core/saves/shapes'
import { own, S } from '../../core/state'
import type { OfficialRecord } from '../../officials/register/official'
import { freeOfficial } from '../../officials/register/out-of-office'
import { houseOf } from '../nobles/house'
import { countArmy } from '../register/counting'
import { byShare } from '../register/doors'
import { comeHome } from '../register/field'
import { type Drawn, hundredths } from '../register/strength'
import { relieve } from './grain-officer/saving'
import { campaignQuarter, type Quarter } from './quarter/phase'

// An army in the field: who leads it, whom it has drawn from which unit, and how it fares. Its men change through the functions
// below alone, so that `men` is always the sum of `drawn`.

/** All men are counted in ten thousands. */
export interface Expedition {
  /** the war's target */
  tid: string
  strat: 'steady' | 'rush' | 'fire'
  /** who fights its battles: the emperor, or by the odds a commander who asks, one who does not, or one who asks since the
   * battles were given up */
  mode: 'battle' | 'proxy' | 'dushi' | 'auto'
  /** its commander decides by himself */
  dushi?: 1
  /** the odds of the next battle, from 0.05 to 0.95 */
  p: number

  /** who marched out, and who is in the field now */
  men0: number
  men: number
  /** the same men by the units from which they come */
  drawn: Drawn
  /** what it is made of, for the enemy who learns it */
  formSig: string

  /** its commander: an official, or `draft_` and a commoner's name, or `nb_` and a noble house */
  genId: string
  genName: string
  genAbility: number
  official?: boolean | 1
  /** the commander's place among those of the plan, which gives him his trait in a battle */
  gi?: number
  /** officials and noble houses under him, in their order */
  fuIds?: string[]
  fuNbIds?: string[]
  /** what they add to the odds */
  fuBoost?: number
  /** who looks after the grain, and what he was called at court */
  liang?: { id: string; name: string; ability: number; pos?: string } | null

  // what it set out with
  intel: number
  grainMult: number
  /** how well it is armed, from 0 to 1, and what it has least of */
  eqSat?: number | null
  eqWeak?: { k: 'jia' | 'ma' | 'huo'; r: number } | null
  /** porters, and how many of them stay each quarter */
  minfu?: number
  minfuDecay?: number
  minfuGone?: 1
  /** the foot carries firearms; how often they were used */
  shenji?: 1
  _huoFade?: number
  /** it attacks walls without guns */
  _siegeNoPao?: 1
  ghostNote?: string
  terrNote?: string

  // how it fares
  /** the quarter in the field */
  round?: Quarter
  /** quarters in the field */
  seasons?: number
  /** it has rested since its last battle */
  camp?: boolean | 1
  /** victories and defeats in a row; battles since it last rested, beside the first */
  streak?: number
  lossStreak?: number
  chain?: number
  /** fortresses for which a way was chosen, by their stage */
  _hbDone?: Record<string, 1>
  _deepWarned?: 1
  _grainWarned?: 1
  battleFails?: number
  quitStreak?: number

  // the ledger since it set out
  myDead?: number
  myWound?: number
  foeDead?: number
  foeWound?: number
  foeCap?: number
  _meritSum?: number
  /** what each arm has lost in the last battle */
  _kindLoss?: Record<string, number>
  /** beaten since its last victory */
  _defeated?: boolean | 1
  /** prisoners who serve in it */
  _drafted?: number

  // what the emperor has done for it, once each
  rewarded?: 1
  pacified?: 1
  pensioned?: 1
  saved?: 1
  _adZhanli?: 1
  _adKaojun?: 1
}

// ---- its men

/** Dead or deserted: every unit loses by its share, or by its share times a `weight`. Returns how many were lost. */
export function loseMen(expedition: Expedition, men: number, weight: (id: string) => number = () => 1): number {
  const { drawn } = expedition
  const before = sumOf(drawn)
  const weighed = Object.keys(drawn).map((id) => ({ id, men: drawn[id]! * weight(id) }))
  const scale = before / weighed.reduce((sum, unit) => sum + unit.men, 0)
  for (const [{ id }, part] of byShare(weighed, Math.min(men, before), (unit) => unit.men * scale))
    drawn[id] = hundredths(Math.max(0, drawn[id]! - part))
  recount(expedition)
  return hundredths(before - expedition.men)
}
/** New men, or those who were thought lost, join it by its units' shares. */
export function joinMen(expedition: Expedition, men: number): void {
  const { drawn } = expedition
  const all = sumOf(drawn)
  if (!(men > 0 && all > 0)) return
  for (const id in drawn) drawn[id] = hundredths(drawn[id]! * (1 + men / all))
  recount(expedition)
}
/** New men fill the gaps of its units. Returns how many they are. */
export function reinforce(expedition: Expedition, filled: Drawn): number {
  for (const id in filled) expedition.drawn[id] = hundredths((expedition.drawn[id] ?? 0) + filled[id]!)
  recount(expedition)
  return sumOf(filled)
}
function recount(expedition: Expedition): void {
  expedition.men = sumOf(expedition.drawn)
  countArmy()
}
const sumOf = (drawn: Drawn): number => hundredths(Object.values(drawn).reduce((sum, men) => sum + men, 0))

/** how many were lost since it marched out */
export const lostSince = ({ men0, _drafted = 0, men }: Expedition): number => fmtN(Math.max(0, men0 + _drafted - men))

/** Its odds move for as long as it is in the field. */
export function moveOdds(expedition: Expedition, by: number, most = 0.95): void {
  const { p } = expedition
  expedition.p = hundredths(by > 0 ? Math.max(p, Math.min(most, p + by)) : Math.min(p, Math.max(0.05, p + by)))
}

/** It is over: every unit gets its survivors, its officers are free, and the other army takes the first place. Returns how many
 * found their places taken and went to the reserve camp. */
export function bringHome(expedition: Expedition): number {
  const { men, drawn, genId, fuIds = [], fuNbIds = [], liang } = expedition
  const surplus = comeHome(drawn)
  const worn = men * (S.diff === 'iron' ? 0.03 : 0.02)
  for (const arm of ['jia', 'huo', 'ma'] as const) S.arms[arm] = hundredths(Math.max(0, S.arms[arm] - worn))
  for (const officer of [genId, ...fuIds]) delete S.officials.find(({ id }) => id === officer)?.campaign
  for (const house of fuNbIds) delete houseOf(house)?.campaign
  relieve(liang)
  if (expedition.round?.at === stampNow()) S.flags._foughtHomeQ = stampNow()
  const [first, second] = armies().filter((other) => other !== expedition)
  Object.assign(S, { expedition: first ?? null, expedition2: second ?? null })
  countArmy()
  return surplus
}

// ---- those in the field

/** the army that reports first, then the other */
export const armies = (): Expedition[] => [S.expedition, S.expedition2].filter((army): army is Expedition => !!army)

/** the official who leads it, if he is one and still can */
export const commanderOf = ({ official, genId }: Expedition): OfficialRecord | undefined => (official ? freeOfficial(genId) : undefined)

/** nobody leads it any more, whatever has become of him */
export function commandLost(expedition: Expedition): boolean {
  const { official, genId, fuNbIds = [] } = expedition
  if (official) return !commanderOf(expedition)
  const house = genId.slice(HOUSE.length)
  return genId.startsWith(HOUSE) && !(houseOf(house) && fuNbIds.includes(house))
}
const HOUSE = 'nb_'

/** An officer is called away, dies or is taken; the head of a house goes by its id, with `nb_` before it. */
export function leaveCampaign(officer: string): void {
  for (const army of armies()) {
    army.fuIds = army.fuIds?.filter((id) => id !== officer)
    army.fuNbIds = army.fuNbIds?.filter((id) => HOUSE + id !== officer)
    if (army.genId === officer && !(officer.startsWith(HOUSE) && isReporting(army))) replaceCommander(army)
  }
}
/** Whoever falls in its battle is missed before its next step: until then nobody may call it home. */
const isReporting = ({ round }: Expedition): boolean => round?.at === stampNow() && round.phase !== 'done'

/** It has lost its commander. His first deputy takes over; without one the army comes home: false. */
export function replaceCommander(expedition: Expedition): boolean {
  const lost = expedition.genName
  const deputies = (expedition.fuIds ?? []).flatMap((id) => freeOfficial(id) ?? [])
  const house = (expedition.fuNbIds ?? []).map(houseOf).find((noble) => noble && !noble.dead)
  const [first, ...others] = deputies
  if (first) {
    Object.assign(expedition, { official: true, genId: first.id, genName: first.name, genAbility: first.ability, fuIds: others.map(({ id }) => id) })
  } else if (house) {
    const name = `${house.house}${house.name ?? ''}`
    Object.assign(expedition, { official: false, genId: HOUSE + house.id, genName: name, genAbility: house.mil ?? 30 })
  } else {
    S.log.push(`${lost}去军，无人可代，其师还朝`)
    bringHome(expedition)
    tellBetween(`${lost}不复在军，帐下又无副将可代——其师已敛兵还朝，将士各归本营。`)
    return false
  }
  delete expedition._defeated // it was not his defeat
  S.log.push(`${expedition.genName}代${lost}领其军`)
  tellBetween(`${lost}不复在军，副将${expedition.genName}代领其众。`)
  return true
}

// ---- what a save may hold

const expedition: Shape = (value) => {
  const more = record<Expedition>(
    {
      ...{ tid: '', strat: 'steady', mode: 'proxy', p: 0.5, men0: 0, men: 0, drawn: {}, formSig: 'bu' },
      ...{ genId: '', genName: '督师', genAbility: 50, intel: 15, grainMult: 1 },
    },
    {
      strat: oneOf('steady', 'rush', 'fire'),
      mode: oneOf('battle', 'proxy', 'dushi', 'auto'),
      drawn: register(number),
      official: mark,
      fuIds: list(text),
      fuNbIds: list(text),
      liang: record<NonNullable<Expedition['liang']>>({ id: '', name: '', ability: 50 }, { pos: text }),
      campaign314: record({ progress: 20, stalled: 0 }),
      eqSat: number,
      eqWeak: record<NonNullable<Expedition['eqWeak']>>({ k: 'jia', r: 1 }, { k: oneOf('jia', 'ma', 'huo') }),
      round: campaignQuarter,
      _hbDone: register(mark),
      _kindLoss: register(number),
      ghostNote: text,
      terrNote: text,
      ...NUMBERS,
    },
  )(value) as Expedition | undefined
  if (!more) return
  for (const id in more.drawn) more.drawn[id] = hundredths(Math.max(0, own(more.drawn, id) ?? 0))
  more.men = sumOf(more.drawn)
  more.men0 = Math.max(more.men0, hundredths(more.men - (more._drafted ?? 0)))
  return more
}
const COUNTED = ['gi', 'fuBoost', 'minfu', 'minfuDecay', '_huoFade', 'seasons', 'streak', 'lossStreak', 'chain', 'battleFails', 'quitStreak'] as const
const SINCE = ['_camp314Q', '_loot314Q', 'supplyBias'] as const
const LEDGER = ['myDead', 'myWound', 'foeDead', 'foeWound', 'foeCap', '_meritSum', '_drafted'] as const
const NUMBERS = Object.fromEntries([...COUNTED, ...LEDGER, ...SINCE].map((name) => [name, number]))
holds({ expedition, expedition2: expedition, wars: register(record({ stage: 0 })) })

declare module '../../core/state' {
  interface GameState {
    /** the army that reports first, and a second one */
    expedition?: Expedition | null
    expedition2?: Expedition | null
    /** how many stages of each war are won */
    wars?: Record<string, { stage: number }>
  }
  interface Flags {
    /** the last quarter in which an army came home that had reported in it */
    _foughtHomeQ: QuarterStamp
  }
}
