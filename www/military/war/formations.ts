import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { flagsHold } from '../../core/saves/check'
import { record } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { KIND_META } from '../register/kinds'
import { stageOf } from './stages'
import { targetOf } from './targets'

// An enemy who is beaten three times by the same mix of troops learns it. Whoever then comes with another meets him unprepared.

const TO_LEARN = 3
const REMEMBERS = 6 // quarters

/** Which arms an army is made of, by the men of each: 步军 with guns is `bu+pao`. */
export function zsFormationSig(men: Readonly<Record<string, number>>): string {
  const arms = Object.keys(men).filter((kind) => men[kind]! >= 1)
  return arms.sort().slice(0, 3).join('+') || 'bu'
}
const named = (formation: string): string =>
  formation
    .split('+')
    .map((kind) => KIND_META[kind as keyof typeof KIND_META]?.name ?? kind)
    .join('、')

/** after every battle of a campaign */
export function zsFormationResult(formation: string, won: boolean, target = ''): void {
  const { sig, n } = S.flags._formStreak ?? { sig: '', n: 0 }
  const wins = won ? (sig === formation ? n : 0) + 1 : 0
  S.flags._formStreak = { sig: won ? formation : '', n: wins % TO_LEARN }
  if (wins < TO_LEARN || stageOf(target) + 1 === targetOf(target)?.stages.length) return // who has lost his last battle learns no more
  S.flags._foeAdapt = { tid: target, until: (_q4Now() + REMEMBERS) as QuarterNumber, sig: formation }
  S.log.push(`敌识破我军阵法（${named(formation)}）`)
  tip(`谍报：连番败于同一阵法，敌帅已命军中研习破解——近来我军再用「${named(formation)}」，胜算大减。兵无常形，宜变阵以误之。`, 5600)
}

function hasLearned(target: string, formation: string): boolean {
  const learned = S.flags._foeAdapt
  return !!learned && _q4Now() < learned.until && learned.sig === formation && (!learned.tid || learned.tid === target)
}
/** what it costs an army of this formation */
export const zsAdaptPenalty = (target: string, formation: string): number => (hasLearned(target, formation) ? -0.08 : 0)
export const zsAdaptNote = (target: string, formation: string): string =>
  hasLearned(target, formation) ? `敌已熟稔我军旧阵（${named(formation)}）——胜算暗损，宜变换兵种构成以误之。` : ''

flagsHold({ _formStreak: record({ sig: '', n: 0 }), _foeAdapt: record({ tid: '', until: 0, sig: 'bu' }) })
declare module '../../core/state' {
  interface Flags {
    /** victories in a row with the same formation */
    _formStreak: { sig: string; n: number }
    /** the formation that an enemy has learned, and until when he remembers it; without a target every enemy knows it */
    _foeAdapt: { tid: string; until: QuarterNumber; sig: string }
  }
}
