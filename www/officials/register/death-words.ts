import type { OfficialRecord } from './official'

// How a death is named: spaced on his card, bracketed in an obituary.

const ON_CARDS: Readonly<Record<string, string>> = { 弃市: '伏诛', 赐死: '伏诛', 降敌: '汉奸' }
const NAMED = ['殉国', '病故', '寿终', '杖毙', '弃市', '赐死', '伏诛', '降贼', '降敌', '叛逃', '瘐死', '暴亡', '疫殁']

export const deathTag = ({ deathCause }: OfficialRecord): string => [...(deathCause ? (ON_CARDS[deathCause] ?? deathCause) : '已故')].join(' ')
/** Only who fell for the realm is mourned as a martyr; one who died in bed or in prison is not. */
export const isMartyr = ({ deathCause }: OfficialRecord): boolean => deathCause === '殉国'
export const wasExecuted = ({ deathCause = '' }: OfficialRecord): boolean => /弃市|赐死|杖毙|伏诛/.test(deathCause)

/** By a sentence, in prison, or on the enemy's side. */
export const diedInShame = (official: OfficialRecord): boolean => wasExecuted(official) || /瘐死|降|叛/.test(official.deathCause ?? '')

export const _fuwenTag = (cause: string | undefined): string => (cause && NAMED.includes(cause) ? `【${cause}】` : '【讣闻】')
