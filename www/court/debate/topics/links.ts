import { _q4, _q4Now, type QuarterStamp } from '../../../core/calendar'
import { flagsHold } from '../../../core/saves/check'
import { list, number, record } from '../../../core/saves/shapes'
import { S } from '../../../core/state'
import { _nmZhengJailRule } from '../../../officials/arrests/southern-clan'
import { _ccOfficers } from '../../../officials/offices/at-court'
import { isFree } from '../../../officials/register/out-of-office'
import { isBehind } from '../../../realm/map/spoken-of'
import { lootOf, type Matter } from './matter'
import type { CourtTopic } from './topic'

// Who has carried out a task is spoken of in the two quarters after: praised, or impeached.

export interface ImpeachLink {
  target: string
  what: string
  why: string
  qk?: QuarterStamp
}
export interface PraiseLink {
  name: string
  what: string
  qk?: QuarterStamp
}
const IMPEACHES = 'cc_xj_'
const PRAISES = 'cc_kg_'
export const isLink = ({ id }: Pick<CourtTopic, 'id'>): boolean => id.startsWith(IMPEACHES) || id.startsWith(PRAISES)

const SPOKEN_OF = 2
/** No censor takes him who has a fleet behind him. */
const isUntouchable = (who: string): boolean => S.officials.some(({ id, name }) => name === who && !!_nmZhengJailRule(id))
function valid(): { impeached: ImpeachLink[]; praised: PraiseLink[] } {
  const court = new Set(_ccOfficers().map(({ name }) => name))
  const stands = (name: string, { what, qk }: Pick<PraiseLink, 'what' | 'qk'>) =>
    court.has(name) && (!qk || _q4Now() - _q4(qk) <= SPOKEN_OF) && !isBehind(what)
  return {
    impeached: (S.flags._ccImpeachNext ?? []).filter((link) => stands(link.target, link) && !isUntouchable(link.target)),
    praised: (S.flags._ccPraiseNext ?? []).filter((link) => stands(link.name, link)),
  }
}
/** Whoever has left the court meanwhile is forgotten, and what was done for a land that is lost since. */
export function dropOldLinks(): void {
  const { impeached, praised } = valid()
  if (S.flags._ccImpeachNext) S.flags._ccImpeachNext = impeached
  if (S.flags._ccPraiseNext) S.flags._ccPraiseNext = praised
}

/** At most two who failed and one who did well. */
export function linkMatters(): Matter[] {
  const { impeached, praised } = valid()
  const failed = impeached.slice(0, 2)
  const best = praised.find(({ name }) => !failed.some(({ target }) => target === name))
  return [
    ...failed.map(
      ({ target, what }): Matter => ({
        id: IMPEACHES + target,
        men: '弹劾',
        name: `劾${target}办差不力`,
        desc: `${what}办砸——御史交章劾之`,
        hot: 40,
        rel: ['监察御史', '吏部'],
        target,
        loot: lootOf(),
      }),
    ),
    ...(best
      ? [
          {
            id: PRAISES + best.name,
            men: '人事',
            name: `考功·${best.name}办差有成`,
            desc: `${best.what}办得漂亮——考功司请叙`,
            hot: 14,
            rel: ['吏部'],
          },
        ]
      : []),
  ]
}
export const praisedIn = ({ id }: CourtTopic): string => (id.startsWith(PRAISES) ? id.slice(PRAISES.length) : '')

/** It was answered in the folder since the court was opened, or he who was to be praised has fallen. */
export function isForgotten({ id }: CourtTopic): boolean {
  if (id.startsWith(IMPEACHES)) return !S.flags._ccImpeachNext?.some(({ target }) => IMPEACHES + target === id)
  return id.startsWith(PRAISES) && !S.officials.some((official) => PRAISES + official.name === id && isFree(official))
}

export function forgetLinks({ id }: CourtTopic): void {
  if (id.startsWith(IMPEACHES)) S.flags._ccImpeachNext = (S.flags._ccImpeachNext ?? []).filter(({ target }) => IMPEACHES + target !== id)
  if (id.startsWith(PRAISES)) S.flags._ccPraiseNext = []
}

const named = { what: '', why: '' }
flagsHold({
  _ccImpeachNext: list(record<ImpeachLink>({ target: '', ...named }, { qk: number })),
  _ccPraiseNext: list(record<PraiseLink>({ name: '', what: '' }, { qk: number })),
})
declare module '../../../core/state' {
  interface Flags {
    /** who failed at his task, and who did well: at most one entry a man */
    _ccImpeachNext: ImpeachLink[]
    _ccPraiseNext: PraiseLink[]
  }
}
