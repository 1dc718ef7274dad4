import { int, pick } from '../../core/random'
import { HIST_DEATH } from '../../core/reign/deaths'
import { unborne } from '../../core/reign/given-names'
import { OFFICIALS } from '../../core/reign/roster'
import { S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { titleByBirth } from '../../officials/register/calling'
import { die } from '../../officials/register/death'
import { diedInShame, wasExecuted } from '../../officials/register/death-words'
import type { OfficialRecord } from '../../officials/register/official'
import { isFree, livingOfficial } from '../../officials/register/out-of-office'
import { isPrisoner } from '../../officials/register/prison'
import { _genPool } from '../register/generals'
import type { NobleHouse } from './house'
import { rowOf } from './houses-of-1627'

// Who follows when somebody dies. Deaths go by name, so an heir is called as nobody is and as nobody in history was.

const NOBLE_GIVEN = [...'世允光天绍嗣承延']
const NOBLE_GIVEN2 = [...'泽祯祚波勋爵基臣']
const OFFICER_GIVEN = [...'绍承继克振弘']
const OFFICER_GIVEN2 = [...'祖武勋绪烈先业威功']

/** known from other books than the game's own */
const IN_HISTORY = [
  ...['徐光祚', '沐绍勋', '孙承泽', '李承祚', '李承勋', '朱承爵', '李世勋', '徐世勋', '李光臣', '李嗣臣', '张承勋', '郭承勋', '李天泽', '孙承祖'],
  ...['王承勋', '李继勋', '杨继勋', '刘继祖', '吴绍祖', '张继武', '李继祖', '陈继祖', '王承烈', '刘承勋', '李绍武', '石继武', '王继祖', '李绍祖'],
]
const IN_THE_GAME = [...OFFICIALS, ...HIST_DEATH].map((person) => ('name' in person ? person.name : person.n))

/** made up here, and no known man's */
export const isHeirsName = (name: string): boolean =>
  name.length === 3 && NOBLE_GIVEN.includes(name[1]!) && NOBLE_GIVEN2.includes(name[2]!) && !IN_THE_GAME.includes(name)

/** whoever must not be taken for somebody else */
const bornBefore = (): ReadonlySet<string> =>
  new Set([...IN_HISTORY, ...IN_THE_GAME, ..._genPool(), ...S.officials.map(({ name }) => name), ...(S.nobles ?? []).map(({ name }) => name)])

/** A son bears no character of his father's name. */
function heirOf(surname: string, father: string, first: readonly string[], second: readonly string[]): string {
  const borne = bornBefore()
  const given = unborne(
    first.flatMap((a) => second.map((b) => a + b)).filter((name) => ![...name].some((character) => father.includes(character, 1))),
    [...S.officials, ...(S.nobles ?? [])],
  )
  const names = given.map((name) => surname + name)
  const free = names.filter((name) => !borne.has(name))
  return pick(free.length ? free : names)
}
export const officersHeir = (father: string): string => heirOf(father.slice(0, 1) || '某', father, OFFICER_GIVEN, OFFICER_GIVEN2)

/** The new land that a house holds for good. */
export const fiefOf = ({ id }: NobleHouse): string | undefined =>
  Object.keys(S.dominions).find((land) => S.dominions[land]!.fief?.type === 'noble' && S.dominions[land]!.fief!.id === id)

/** Some heirs stand among the officials, and have waited for the title. */
const awaited = (title: string): OfficialRecord | undefined =>
  S.officials.find((official) => isFree(official) && titleByBirth(official) === `${title}应袭`)

/** How, or nothing when he is to be mourned. */
function endedInShame({ oid }: NobleHouse): string {
  const head = S.officials.find(({ id }) => id === oid)
  if (!head?.dead || !diedInShame(head)) return ''
  return wasExecuted(head) ? '伏法' : head.deathCause === '瘐死' ? '死于诏狱' : '失节'
}

const SUCCEEDED = [
  '初袭世爵，感恩图报，正宜加厚恩以结之',
  '丧服未除，他已把祖上的铁券擦了一遍',
  '谢恩时站错了位次，旁边的老国公拉了他一把',
  '他头一件问的，是父亲从前领哪一营',
]
const ASHAMED = ['谢恩那日，他没有抬头', '府门的匾摘下来洗过，挂回去时，他叫人往里挪了一尺', '领诰那日没有摆酒，门房把贺帖都退了']
/** The head of the house dies, and his heir inherits what he held, except the province that he was sent to; returns the news. */
export function inherit(house: NobleHouse): string {
  const { id, house: title, name: late, post, sn } = house
  const land = fiefOf(house)
  const official = livingOfficial(house.oid)
  const mourned = !!house.oid && !official // his death has been told
  if (official) die(official, isPrisoner(official) ? '瘐死' : '病故')
  const shame = endedInShame(house)
  const known = awaited(title)
  house.name = known?.name ?? heirOf(rowOf(id)?.name.slice(0, 1) ?? sn ?? '朱', late, NOBLE_GIVEN, NOBLE_GIVEN2)
  if (known) {
    house.oid = known.id
    if (known.pos === `${title}应袭`) known.pos = title
  } else delete house.oid
  house.mil = int(26, 49)
  house.adm = int(26, 49)
  house.loy = int(30, 55) + (S.xungui > 60 ? 10 : 0)
  house.post = land ?? null
  for (const army of [S.expedition, S.expedition2]) {
    if (army?.genId === `nb_${id}`) Object.assign(army, { genName: title + house.name, genAbility: house.mil })
  }
  if (land) S.dominions[land]!.fief!.name = title + house.name
  const home = land ? `，仍世镇${land}` : post ? `，自${post}奔丧还朝` : ''
  if (shame) return `${title}${late}${shame}，朝廷仍许其子${house.name}袭爵${home}。${afresh('辱爵', ASHAMED)}。`
  return `${title}${late}${mourned ? '既薨，' : '薨——'}世子${house.name}袭爵${home}。${afresh('袭爵', SUCCEEDED)}。`
}
