import { S } from '../../core/state'
import type { OfficialRecord } from './official'

// Six readers ask a position text whether a man is out of office, each for a purpose of its own. The lists look alike
// and differ on purpose, so they stand side by side.

export const isFree = ({ dead, jailed }: Pick<OfficialRecord, 'dead' | 'jailed'>): boolean => !dead && !jailed
/** The man with this id, if he is alive and free. */
export const freeOfficial = (id: string | null | undefined): OfficialRecord | undefined => S.officials.find((o) => o.id === id && isFree(o))
/** The man with this id, if he lives, in prison too. */
export const livingOfficial = (id: string | null | undefined): OfficialRecord | undefined => S.officials.find((o) => o.id === id && !o.dead)

export const hasRetired = ({ retired, pos }: OfficialRecord): boolean => !!retired || !!pos?.includes('致仕归田')

/** Out of office for a fault: without a pardon he goes home with no honours. */
export const isDisgraced = ({ pos }: Pick<OfficialRecord, 'pos'>): boolean => /革职|闲住|流戍|逆案/.test(pos ?? '')

/** At sea, back from a city that he has deserted, or struck from office until his case is heard: nobody honours him, and nothing tires him. */
export const awaitsVerdict = ({ pos }: Pick<OfficialRecord, 'pos'>): boolean => /逋逃|候勘|听勘|待罪/.test(pos ?? '')

/** recalled from retirement: he waits for a post like anyone */
const RETIRED = /致仕(?!旧臣·起复)/

/** Idle or disgraced: outside every pool from which posts are filled. Prison counts, and whoever has walked out. */
export const _posIdle = (pos: string | undefined): boolean =>
  !!pos && (/革职|闲住|流戍|逆案|归田|还乡|诏狱|逋逃|归隐|逃禅/.test(pos) || RETIRED.test(pos))

/** Why he is given nothing new: he is ill and at rest for a year, or has gone home. */
export function whyAtRest({ _illRest, pos }: OfficialRecord): string {
  if (_illRest) return '其人奉旨养病——期年方愈，再议新命。'
  return _posIdle(pos) ? '其人已解任家居——先下诏起复，再议新命。' : ''
}

/** Sits at home, and no decree bars him for good: others may ask that he be called back. */
export const mayBeRecalled = (official: OfficialRecord): boolean => isFree(official) && !!official.pos?.includes('闲住') && !official._noReuse

/** Listed among the idle in the roster, unless he holds a seat. Prisoners have a list of their own. */
export const restsAtHome = (pos: string | undefined): boolean => !!pos && (/革职|闲住|流戍|逆案|归田|还乡|归隐|逃禅/.test(pos) || RETIRED.test(pos))

/** Takes one of the few places in the highest ranks. Who retired in the capital still does. */
export const _pinActive = (official: OfficialRecord | undefined): boolean =>
  !!official && isFree(official) && !/革职闲住|致仕归田|逆案|流戍|逋逃|贡士|归隐|逃禅/.test(official.pos ?? '')

/** May not be posted, and what he is told. A candidate who has not yet sat before the throne waits for that. */
export function whyNoPosting(pos = ''): string {
  if (/革职|闲住|流戍|逆案|归田|还乡|贡士|诏狱|逋逃|归隐|逃禅/.test(pos) && !pos.includes('致仕旧臣·起复')) return '废员不可铨'
  return pos.includes('致仕') && !pos.includes('旧臣·起复') ? '致仕不可铨' : ''
}

/** Counts for nobody's party any more, even when he is called back from retirement. */
export const leftCourt = (pos: string | undefined): boolean => !!pos && /革职|闲住|致仕|流戍|逆案|归田|还乡|归隐|逃禅/.test(pos)
