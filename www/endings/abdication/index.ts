import { eraTextYear } from '../../core/calendar'
import { ops } from '../../core/ops'
import { inSouth, southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { raise } from '../../core/shell/scene'
import { reigning, S } from '../../core/state'
import { isSuccession } from '../annals'
import { showAbdicateEnd } from '../ending'
import './scenes'

export { confirmAbdicate, confirmAbdicateTaishang } from './handing-over'

// When an emperor may go, and when he is asked to.
const CHILDHOOD = 8
const OLD = 40

export function canAbdicate(): boolean {
  if (!reigning() || S.dead || southernScenario()) return false
  const { flags, year, age, princes } = S
  if (flags.zxDone || flags.jiashen || flags.taiziNJ || year >= 1642 || age >= OLD) return true
  return princes.some(({ born }) => born !== undefined && born <= year - CHILDHOOD)
}

export function showAbdicate(late = false): void {
  if (!reigning()) return
  const { dead, deadEid = '', deadWhy = '' } = S
  if (dead) return isSuccession(deadEid) ? showAbdicateEnd(deadWhy, deadEid) : tip('此世已盖棺。')
  if (late || canAbdicate()) raise('abdication', late ? 1 : 0, 0)
  else {
    tip(
      `时机未至——今${eraTextYear(S.year)}、春秋${S.age}。中兴之后、${S.generation ? eraTextYear(1641) : '崇祯十五年'}之后、春秋四十之后，或储君年满八岁，方可禅位。`,
      4600,
    )
  }
}

const LONG = 20
const TOO_LONG = 24
const NO_MATTER_WHAT = 30

/** A long reign is reminded once, and asked once: when nobody is left to fight, or when he has sat there for thirty years. */
export function askAbdication(): boolean {
  if (inSouth() || S.dead) return false
  const { flags, quarter, forces } = S
  const first = ((S.generation ?? 0) >= 1 && S.eraY0) || 1627
  const reigned = S.year - first + 1
  if (reigned >= LONG && !flags.abdicateWarn20) {
    flags.abdicateWarn20 = 1
    tip('在位二十年——【起居▾·禅位】可传国，本局收束并结算天赋。', 4800)
    ops.save?.()
  }
  if (reigned < TOO_LONG || quarter !== 4 || flags.abdicateForceShown) return false
  const peace = !((forces.qing?.men ?? 0) > 0) && Object.values(forces.rebels).every(({ men }) => men <= 0)
  if (!peace && reigned < NO_MATTER_WHAT) return false
  flags.abdicateForceShown = 1
  showAbdicate(true)
  return true
}

declare module '../../core/state' {
  interface Flags {
    abdicateWarn20: 1
    abdicateForceShown: 1
  }
}
