import { _q4Now, type QuarterNumber } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { pick } from '../../../core/random'
import { provHeld } from '../../../core/reign/lands'
import { flagsHold } from '../../../core/saves/check'
import { list, number } from '../../../core/saves/shapes'
import type { Deed, Outcome } from '../../../core/shell/deed'
import { gain, loss, S } from '../../../core/state'
import { TAX_TIERS, taxTier } from '../tiers'

/** To tax the realm otherwise. */
export function taxChange(tier: number): Deed {
  const { name, hint, danger } = TAX_TIERS[tier]!
  const inForce = TAX_TIERS[tier] === taxTier()
  return {
    name,
    terms: inForce ? undefined : `精力−1${priceOfWavering()}`,
    hint,
    danger,
    done: inForce,
    whyNot: inForce ? `今行即${name}，不必再颁。` : S.energy < 1 && '精力不济——更张税则，须亲裁票拟。',
    act: () => decree(tier),
  }
}

function decree(tier: number): Outcome {
  const before = taxTier()
  const { name, decreed } = TAX_TIERS[tier]!
  S.energy -= 1
  S.taxRate = tier
  const grumbling = costOfWavering()
  change(decreed.change)
  return {
    said: decreed.said + (grumbling && `<br><span class="down">${grumbling}</span>`),
    log: `更张税则：${before.name} → ${name}`,
    ms: 4600,
  }
}

const THREE_YEARS = 12
/** with the one that is considered */
const recentChanges = (): QuarterNumber[] => [...(S.flags._taxHist ?? []).filter((quarter) => quarter > _q4Now() - THREE_YEARS), _q4Now()]

function priceOfWavering(): string {
  const { length } = recentChanges()
  if (length < 3) return ''
  return ` · 三年${length}易：${length >= 5 ? '民心−2、士绅−2' : `皇威−${length - 2}、文官−${length - 2}`}`
}
/** Whoever changes the law too often in three years is no longer believed. */
function costOfWavering(): string {
  const changes = recentChanges()
  S.flags._taxHist = changes
  if (changes.length < 3) return ''
  if (changes.length >= 5) return refusal(changes.length)
  const cost = changes.length - 2
  loss(S, 'authority', cost)
  loss(S, 'wenguan', cost)
  return cost === 1
    ? '三年之内税则三易——胥吏缘为奸利，朝野窃议「朝令夕改」（皇威-1、文官-1）。'
    : '三年四易税则——地方征比无所适从，胥吏上下其手（皇威-2、文官-2）。'
}
function refusal(changes: number): string {
  loss(S, 'people', 2)
  loss(S, 'gentry', 2)
  const words = `税则${changes}易——民间已不知今年何赋，抗税之狱渐起（民心-2、士绅-2）。`
  const held = Object.keys(S.provinces).filter(provHeld)
  if (!held.length) return words
  const province = pick(held)
  gain(S.provinces[province]!, 'unrest', 6)
  return `${words}${province}已有拒税殴官之案（动乱+6）。`
}

flagsHold({ _taxHist: list(number) })
declare module '../../../core/state' {
  interface Flags {
    /** when the taxes were changed in the last three years */
    _taxHist: QuarterNumber[]
  }
}
