import { type QuarterStamp, stampNow } from '../../core/calendar'
import { pick } from '../../core/random'
import { flagsHold } from '../../core/saves/check'
import { number, register } from '../../core/saves/shapes'
import { S } from '../../core/state'
import { _ccOfficers, _inOffice } from '../../officials/offices/at-court'
import { partyOf } from '../../officials/offices/parties'
import { _isWuOfficial } from '../../officials/register/calling'
import type { OfficialRecord } from '../../officials/register/official'
import { pinOf } from '../../officials/register/ranks'
import type { Script } from './script'

// Who argues: the same debate has other voices every time, and whoever has spoken this quarter lets others speak first.

/** An official of the register, or somebody whose name the herald has missed. */
export type Voice = Pick<OfficialRecord, 'name' | 'faction' | 'pos'> & Partial<Pick<OfficialRecord, 'id' | 'graft'>>
export interface Cast {
  A: Voice
  B: Voice
  C: Voice
  D?: Voice
}
export const SOMEBODY: Voice = { name: '某部臣', faction: '中立', pos: '' }
export const HERALD: Voice = { name: '鸿胪寺', faction: '朝仪', pos: '' }

const SPEAKS = /御史|给事中|翰林|评事|行人|编修|检讨/

interface Matter {
  rel: readonly string[]
  /** he answers for himself, as B */
  accused?: OfficialRecord
  /** whose own matter it is: they are only spoken of */
  absent?: readonly OfficialRecord[]
}
export function _ccRoles({ rel, accused, absent = [] }: Matter, script?: Pick<Script, 'minister' | 'men'>): Cast {
  const flogged = (S.flags._ccIssues ?? []).flatMap(({ _zhang, cast }) => (_zhang && cast?.C) || [])
  const isSoldiers = !script || script.men === '军政'
  const fit = (official: OfficialRecord): boolean =>
    official.name === script?.minister || (!flogged.includes(official.id) && !absent.includes(official) && (isSoldiers || !_isWuOfficial(official)))
  const court = _ccOfficers()
    .filter(fit)
    .map((official) => ({ official, rank: pinOf(official) }))
  const all = court.map(({ official }) => official)
  const senior = court.filter(({ official, rank }) => rank <= 3 || official.pos.includes('大学士')).map(({ official }) => official)
  const speaking = court.filter(({ official, rank }) => rank > 3 && SPEAKS.test(official.pos)).map(({ official }) => official)
  const taken: OfficialRecord[] = accused ? [accused] : []
  const seat = (...pools: OfficialRecord[][]): OfficialRecord | undefined => {
    const pool = pools.map((men) => men.filter((man) => !taken.some(({ name }) => name === man.name))).find((men) => men.length)
    if (!pool) return
    const silent = pool.filter(({ name }) => !spoken()[name])
    const chosen = pick(silent.length ? silent : pool)
    taken.push(chosen)
    return chosen
  }
  const minister = script?.minister && court.find(({ official }) => official.name === script.minister)?.official
  if (minister) taken.push(minister)
  const concerned = senior.filter(({ pos }) => rel.some((office) => pos.includes(office)))
  const A = minister || seat(concerned.filter(_inOffice), senior.filter(_inOffice), senior, all)
  const others = A ? senior.filter((official) => partyOf(official) !== partyOf(A)) : senior
  const B = accused ?? seat(others.filter(_inOffice), senior.filter(_inOffice), others, senior, all)
  const C = seat(speaking, all)
  const D = seat([...senior, ...speaking])
  return { A: A ?? SOMEBODY, B: B ?? SOMEBODY, C: C ?? SOMEBODY, ...(D && { D }) }
}

function spoken(): Record<string, number> {
  if (S.flags._ccSpkQ?._qk !== stampNow()) S.flags._ccSpkQ = { _qk: stampNow() }
  return S.flags._ccSpkQ!
}
export function _ccMarkSpk(cast: Cast): void {
  for (const { name } of Object.values(cast) as Voice[]) if (name !== SOMEBODY.name) spoken()[name] = 1
}

flagsHold({ _ccSpkQ: register(number) })
declare module '../../core/state' {
  interface Flags {
    /** who has spoken in the quarter `_qk` */
    _ccSpkQ: { _qk?: QuarterStamp } & Record<string, number>
  }
}
