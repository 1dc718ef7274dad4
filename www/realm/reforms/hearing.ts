import { _q4Now, type QuarterNumber, stampNow } from '../../core/calendar'
import { chance, shuffle } from '../../core/random'
import { flagsHold } from '../../core/saves/check'
import { list, mark, number, record, register, text } from '../../core/saves/shapes'
import { S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { atCourt } from '../../officials/offices/at-court'
import { _isWuOfficial } from '../../officials/register/calling'
import type { OfficialRecord } from '../../officials/register/official'
import { _TY_OPPOSE, _TY_SUPPORT } from './speeches'
import type { Place, ReformMeasure } from './table'

// Who speaks on a measure, and how. The court hears each measure once a quarter: what was said there stands, also after
// the window has been closed or the game loaded again.

export interface Voice {
  id: string
  against?: 1
  /** which of the speeches */
  line: number
}
export interface Hearing {
  q: QuarterNumber
  voices: Voice[]
  /** sent back to the ministries until the next quarter */
  off?: 1
}

/** this quarter's hearings, by their measures */
export const hearings = (): Record<string, Hearing> =>
  Object.fromEntries(Object.entries(S.flags._tyHeard ?? {}).filter(([, { q }]) => q === _q4Now()))
export const hearingOf = (measure: string): Hearing | undefined => hearings()[measure]

export function hear(measure: ReformMeasure, place: Place): void {
  const voices = _tyPool().map((official): Voice => {
    const against = _tyStance(official, measure, place) === 'opp'
    const line = afresh(`新政${against ? '反对' : '附和'}`, [...(against ? _TY_OPPOSE : _TY_SUPPORT).keys()])
    return against ? { id: official.id, line, against: 1 } : { id: official.id, line }
  })
  S.flags._tyHeard = { ...hearings(), [measure.id]: { q: _q4Now(), voices } }
}

const WAITING = /候任|候铨|候缺|观政|学习/
const HIGH = /大学士|给事中|御史|卿|翰林|詹事|讲官|祭酒/

/** Three of those whose business it is; where they are fewer, of everyone at court. */
export function _tyPool(): OfficialRecord[] {
  const ministers = new Set([...Object.values(S.liubu), ...Object.values(S.liubuShi)])
  const civil = S.officials.filter((o) => atCourt(o) && !_isWuOfficial(o) && !o.faction?.includes('宦') && !WAITING.test(o.pos ?? ''))
  const core = civil.filter(({ id, pos = '' }) => ministers.has(id) || HIGH.test(pos))
  return shuffle(core.length >= 3 ? core : civil).slice(0, 3)
}

/** It takes something from the gentry or from the offices. */
const touchesInterests = ({ name, effect = {} }: ReformMeasure): boolean =>
  (effect.gentry ?? 0) < 0 || (effect.wenguan ?? 0) < 0 || /丈|考成|裁|鞭|盐|会票|加派|清/.test(name)

function _tyStance(official: OfficialRecord, measure: ReformMeasure, { level }: Place): 'sup' | 'opp' {
  if ((S.flags._tyOppCd?.[official.id] ?? 0) > stampNow()) return 'sup'
  const touched = touchesInterests(measure)
  let opposes = 0.22
  if (level >= 2) opposes += 0.13
  if (touched) opposes += official.graft >= 70 ? 0.34 : 0.22
  else if ((measure.effect?.people ?? 0) > 0) opposes -= 0.12
  if (S.partyHeat >= 60) opposes += 0.08
  const reformed = Object.values(S.tech.picks ?? {}).reduce((sum, levels) => sum + Object.keys(levels).length, 0)
  return chance(opposes * Math.max(0.6, 1 - 0.02 * reformed)) ? 'opp' : 'sup'
}

/** Who has spoken in vain holds his tongue until the year is out. */
export function silence(opposed: readonly string[]): void {
  const still = Object.entries(S.flags._tyOppCd ?? {}).filter(([, until]) => until > stampNow())
  S.flags._tyOppCd = Object.fromEntries([...still, ...opposed.map((id) => [id, stampNow() + 4] as const)])
}

declare module '../../core/state' {
  interface Flags {
    _tyHeard: Record<string, Hearing>
    /** who has opposed a measure in vain, and the first quarter (by its stamp) in which he may do so again */
    _tyOppCd: Record<string, number>
  }
}
const voice = record<Voice>({ id: '', line: 0 }, { id: text, line: number, against: mark })
flagsHold({ _tyHeard: register(record<Hearing>({ voices: [] }, { q: number, voices: list(voice), off: mark })), _tyOppCd: register(number) })
