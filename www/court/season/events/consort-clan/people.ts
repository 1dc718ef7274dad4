import { int, pick } from '../../../../core/random'
import { S } from '../../../../core/state'
import type { ConsortRecord } from '../../../../family/person'
import type { OfficialRecord } from '../../../../officials/register/official'

/** 铭 comes twice as often */
const WAIQI_GIVEN = ['忠', '达', '铭', '钊', '荣', '铭', '奎', '弼', '谦'] as const

/** 典故 marks an entry that only tells of the past. */
export const livingLadies = (): ConsortRecord[] => S.haremLadies.filter(({ dead, title }) => !dead && title !== '典故')

/** the favourite; the first in the list when two are equally dear */
export const _topLady = (): ConsortRecord | undefined =>
  livingLadies().reduce<ConsortRecord | undefined>((top, lady) => (top && (top.favor ?? 0) >= (lady.favor ?? 0) ? top : lady), undefined)
export const ladyOf = (id: string): ConsortRecord | undefined => livingLadies().find((lady) => lady.id === id)

export const clanOf = ({ name }: ConsortRecord): string => name?.charAt(0) || '某'
export const kinsmanOf = (lady: ConsortRecord): string => clanOf(lady) + pick(WAIQI_GIVEN)

/** A relative enters the register of officials. */
export function enrol(kinsman: Omit<OfficialRecord, 'id'>): OfficialRecord {
  let id = ''
  while (!id || S.officials.some((official) => official.id === id)) id = `wq_${int(0, 999_999_999)}`
  const official = { id, ...kinsman }
  S.officials.push(official)
  return official
}
