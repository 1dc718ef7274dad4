import { S } from '../../core/state'
import { landNamed } from '../../realm/map/spoken-of'
import { CLOSINGS } from './library/speakers'
import type { CourtMemorial } from './row'

// What a memorial is about: one court hears no two on one province and theme, nor on one matter of the realm, nor two of one
// family of the library, nor the same last word twice.

/** Matters of the whole realm: whoever has just decided one is not asked again by the next memorial. */
const MATTERS = [
  '加派|辽饷',
  '监军|内臣',
  '京营',
  '边墙|烽燧',
  '马市|市马|马政|请市',
  '盐法|盐引|重引|积引|开中|输边',
  '捐纳|宫中用度|鬻官|开捐',
  '册籍|赋役|清丈',
  '狱|重典',
  '吏蠹|官常|有司|课吏',
  '漕',
  '矿',
  '战和|来书',
  '宗禄|藩禄|宗藩|宗室',
  '织造|宫中用度',
  '冗驿|裁驿|驿递',
].map((words) => new RegExp(words))
const PROVINCES = '陕西 山西 河南 山东 湖广 四川 江西 浙江 福建 广东 广西 云南 贵州 南直隶 北直隶 京师 辽东 辽西 宣大 蓟镇'.split(' ')
const THEMES: readonly (readonly [theme: string, words: RegExp])[] = [
  ['灾', /赈|灾|旱|蝗|饥|疫/],
  ['财', /饷|银|赋|税|帑/],
  ['乱', /寇|贼|叛|剿/],
  ['党', /党|劾|参|攻讦/],
]

export const bodyOf = ({ text }: CourtMemorial): string => (typeof text === 'function' ? text(S) : text)

/** The land that lies lit beside it. */
export const placeOf = (memorial: CourtMemorial): string | undefined =>
  landNamed(('place' in memorial && memorial.place) || '') ?? landNamed(`${memorial.title}|${memorial.from}`, bodyOf(memorial))

/** The matter of state on which the library has many memorials, all with the same answers. */
export const familyOf = ({ id }: CourtMemorial): string | undefined => /^jy_[a-z]+/.exec(id ?? '')?.[0]

/** How an outspoken one ends. */
export const lastWordOf = (memorial: CourtMemorial): string | undefined => {
  const body = bodyOf(memorial)
  return CLOSINGS.find((closing) => body.endsWith(closing))
}

/** Under all of these it has been heard, and rests. */
export const heardAs = (memorial: CourtMemorial): string[] =>
  [memorial.title, 'wording' in memorial && memorial.wording, familyOf(memorial), lastWordOf(memorial)].flatMap((name) => name || [])

export function _topicOf(memorial: CourtMemorial): string[] {
  const words = `${memorial.title}|${bodyOf(memorial)}`
  const theme = THEMES.find(([, signs]) => signs.test(words))?.[0] ?? '杂'
  const stricken = memorial.urgent && theme === '灾' ? placeOf(memorial) : undefined // a courier may name no more than his town
  const family = familyOf(memorial)
  const lastWord = lastWordOf(memorial)
  return [
    ...PROVINCES.filter((province) => words.includes(province) || stricken?.includes(province)).map((province) => province + theme),
    ...MATTERS.filter((words) => words.test(memorial.title)).map(String),
    ...(family ? [family] : []),
    ...(lastWord ? [lastWord] : []),
  ]
}
