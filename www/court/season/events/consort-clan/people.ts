import { chance, int, pick } from '../../../../core/random'
import { hashOf } from '../../../../core/reign/age'
import { own, S } from '../../../../core/state'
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
/** She has one father, and other texts know these two by name. */
const FATHERS: Readonly<Record<string, string>> = { hz_zhou: '周奎', hz_tian: '田弘遇' }
const fatherOf = (lady: ConsortRecord): string => own(FATHERS, lady.id) ?? clanOf(lady) + WAIQI_GIVEN[hashOf(lady.id) % WAIQI_GIVEN.length]
const isKnown = (name: string): boolean => S.officials.some((official) => official.name === name)
/** one of her brothers, as long as there are any who hold no office yet */
export function kinsmanOf(lady: ConsortRecord): string {
  const names = WAIQI_GIVEN.map((given) => clanOf(lady) + given)
  const others = names.filter((name) => name !== fatherOf(lady) && !isKnown(name))
  return pick(others.length ? others : names)
}
/** Who begs for office: her father, unless he has one or is an earl, or a brother. */
export const petitionerOf = (lady: ConsortRecord): [name: string, relation: string] =>
  chance(0.5) && !lady.earl && !isKnown(fatherOf(lady)) ? [fatherOf(lady), '父'] : [kinsmanOf(lady), '兄']

/** A relative enters the register of officials. */
export function enrol(kinsman: Omit<OfficialRecord, 'id'>): OfficialRecord {
  let id = ''
  while (!id || S.officials.some((official) => official.id === id)) id = `wq_${int(0, 999_999_999)}`
  const official = { id, ...kinsman }
  S.officials.push(official)
  return official
}
