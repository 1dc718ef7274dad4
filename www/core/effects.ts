import { clamp } from './keepers'
import { ops } from './ops'
import { random } from './random'
import { fmtN, within } from './reign/figures'
import { adviseInTurn } from './shell/in-turn'
import { gain, loss, S } from './state'

// What a decision changes: signed numbers by the field they touch.
export const FX_LABEL = {
  treasury: ['国库', '万'],
  neichu: ['内帑', '万'],
  grain: ['粮', '万石'],
  troops: ['兵力', '万'],
  people: ['民心', ''],
  army: ['军心', ''],
  authority: ['皇威', ''],
  energy: ['精力', ''],
  intel: ['厂卫', ''],
  wenguan: ['文官', ''],
  eunuch: ['宦官', ''],
  xungui: ['勋贵', ''],
  gentry: ['士绅', ''],
  harem: ['后宫', ''],
  foreign: ['外夷', ''],
  fanbu: ['藩部', ''],
  shaanxi: ['陕乱', ''],
  enemyRate: ['敌势', '%'],
  zhengtong: ['正统', ''],
  partyHeat: ['党争烈度', ''],
} as const satisfies Record<string, readonly [label: string, unit: string]>

export type Measure = keyof typeof FX_LABEL
const isMeasure = (key: string): key is Measure => Object.keys(FX_LABEL).includes(key)
export type Effect = { [M in Measure]?: number } & { [flag: `flag_${string}`]: number | string | boolean }

/** The change as it is written, without what stays as it was; what authority makes of it may differ. */
export function fxText(effect: Effect | undefined): string {
  return Object.entries(effect ?? {})
    .filter(([key, value]) => isMeasure(key) && Number(value))
    .map(([key, value]) => {
      const [label, unit] = FX_LABEL[key as Measure]
      const change = key === 'enemyRate' ? Math.round(Number(value) * 100) : Number(value)
      return `${label}${change > 0 ? '+' : ''}${change}${unit}`
    })
    .join(' · ')
}

// Gains grow with the emperor's authority; costs are paid in full.
const SCALED = [
  'treasury',
  'grain',
  'people',
  'wenguan',
  'eunuch',
  'xungui',
  'army',
  'gentry',
  'harem',
  'foreign',
  'energy',
  'neichu',
  'fanbu',
] as const
type Scaled = (typeof SCALED)[number]
const isScaled = (key: string): key is Scaled => (SCALED as readonly string[]).includes(key)

/** where 陕乱 ends */
export const WORST_FAMINE = 5

// A heavy blow keeps these favours from recovering by themselves for some quarters.
const CHILL: { [key in Scaled]?: number } = { wenguan: 3, eunuch: 3, xungui: 2, gentry: 3, harem: 3 }

const PURSES = ['treasury', 'neichu', 'grain'] as const

const authFactor = (): number => 0.75 + (S.authority ?? 65) / 200

export function applyEffect(effect: Effect | undefined, floaty = false): Partial<Record<Measure, number>> {
  const applied: Partial<Record<Measure, number>> = {}
  if (!effect) return applied
  const taxed = taxResistance(effect)
  const gained = authFactor() * ((S.authority ?? 65) < 25 ? 0.5 : 1) // as it stood before this decision
  const spent = Object.keys(effect).filter((key): key is Measure => isMeasure(key) && key !== 'treasury' && S[key] === 0)
  const purses = PURSES.map((purse) => [purse, S[purse] ?? 0] as const)
  for (const [key, value] of Object.entries(effect)) {
    if (key.startsWith('flag_')) setFlag(key.slice(5), value)
    else if (isScaled(key)) applied[key] = changeScaled(key, Number(value), floaty, key === 'treasury' ? gained * taxed : gained)
    else if (isMeasure(key)) {
      changeDirectly(key, Number(value))
      applied[key] = Number(value)
    }
  }
  clamp()
  for (const key of spent) if (applied[key]! < 0) applied[key] = 0 // only the treasury owes what it has not
  for (const [purse, before] of purses) if (applied[purse]! < 0) applied[purse] = fmtN(S[purse] - before) // nobody pays more than there was
  return applied
}

function changeScaled(key: Scaled, value: number, floaty: boolean, gained: number): number {
  let change = floaty && Math.abs(value) >= 3 ? Math.round(value * (0.85 + 0.3 * random())) : value
  change = Math.round(change > 0 ? change * gained : change)
  if (key === 'xungui' && change < 0) change = Math.min(-1, Math.round(change * 0.75))
  if (key === 'xungui' && change > 0) change = Math.max(1, Math.round(change * 1.2))
  S[key] = (S[key] ?? 0) + change
  const chill = CHILL[key]
  if (chill && change <= -3) S.flags[`chill_${key}`] = Math.max(S.flags[`chill_${key}`] ?? 0, chill)
  return change
}

/** Gentry who have been driven away pay no extra levy. */
function taxResistance(effect: Effect): number {
  const gentry = Math.max(0, S.gentry ?? 50)
  if (!((effect.treasury ?? 0) > 0 && (effect.gentry ?? 0) < 0 && gentry < 25)) return 1
  if (!S.flags._kangshui) {
    S.flags._kangshui = 1
    adviseInTurn('缙绅抗税：加征之旨虽下，地方征收十不获一——士绅离心，财源亦竭。', 4200) // the receipt of the decision comes first
  }
  return 0.3 + (0.7 * gentry) / 25
}

function changeDirectly(key: Measure, value: number): void {
  if (key === 'troops') ops._changeArmy?.(value)
  if (key === 'shaanxi') S.shaanxi = within((S.shaanxi ?? 0) + value, 0, WORST_FAMINE)
  if (key === 'intel') S.intel = Math.max(0, S.intel + value)
  if (key === 'enemyRate') S.enemyRate = Math.max(0.05, S.enemyRate + value)
  if (key === 'authority') S.authority = within((S.authority ?? 65) + value, 0, 100)
  if (key === 'zhengtong') S.zhengtong = within((S.zhengtong ?? 50) + value, 0, 100)
  if (key === 'partyHeat') S.partyHeat = within((S.partyHeat ?? 20) + value, 0, 100)
}

// ---- to the point: no authority scales it

type Moved = Exclude<Measure, 'troops' | 'enemyRate' | 'zhengtong'> | 'zongshi' | 'waiqi'
export type Change = { [M in Moved]?: number }

const UNBOUNDED = Number.POSITIVE_INFINITY
/** where a gain ends, if not at 100 */
const MOST: Change = { treasury: UNBOUNDED, neichu: UNBOUNDED, grain: UNBOUNDED, shaanxi: WORST_FAMINE, intel: 150 }

/** A gain never lowers and a loss never raises. An event's answer may run the treasury into debt; accounts, debates and
 * fees stop at 0 and leave a debt as it is. Returns what has really moved. */
export function change(by: Change = {}, treasury: 'debt' | 'stops' = 'stops'): Change {
  const moved: Change = {}
  for (const [measure, amount] of Object.entries(by) as [Moved, number][]) {
    const before = S[measure] ?? 0
    if (amount > 0) gain(S, measure, amount, MOST[measure])
    else loss(S, measure, amount, measure === 'treasury' && treasury === 'debt' ? -UNBOUNDED : 0)
    const difference = Math.round(((S[measure] ?? 0) - before) * 100) / 100
    if (difference) moved[measure] = difference
  }
  return moved
}

/** What a decision does besides; the court charges energy by itself. */
export function effectWithoutEnergy(effect: Effect | undefined): Effect {
  const { energy: _, ...rest } = effect ?? {}
  return rest
}

/** what has been reached by steps: a first step does not take later ones back */
const LEVELS = ['clanCut', 'tuntian']
function setFlag(name: string, value: unknown): void {
  const flags = S.flags as Record<string, unknown>
  flags[name] = LEVELS.includes(name) ? Math.max(Number(flags[name] ?? 0), Number(value)) : value
}

declare module './state' {
  interface Flags {
    /** the gentry's refusal to pay has been told */
    _kangshui: 1
  }
}
