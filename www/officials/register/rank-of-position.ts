// The rank that a position text and a provincial role carry. The first rule that matches decides.

export interface RankOfPosition {
  rank: number
  /** serving in it lifts a man for good; a former title only counts while he is idle; the treason list overrides all */
  as: 'serving' | 'former' | 'condemned'
}
type Rule = readonly [words: RegExp, rank: number, role?: string]

const SERVING: readonly Rule[] = [
  [/左都御史/, 2],
  [/副都御史/, 3],
  [/佥都御史/, 4],
  [/尚书/, 2],
  [/大学士|^.{2}[公侯伯]·/, 2],
  [/侍郎/, 3],
  [/总督|督师|经略/, 2],
  [/巡抚/, 3],
  [/布政使/, 2, '布政使'],
  [/按察使/, 3, '按察使'],
  [/府尹|参政/, 3],
  [/副使/, 4],
  [/郎中|员外郎/, 5],
  [/都指挥使/, 2],
  [/指挥同知/, 3],
  [/世职承袭|指挥佥事/, 4],
  [/主簿|知事/, 9],
  [/指挥使/, 3],
  [/镇抚/, 5],
  [/总兵|镇守|提督|都督/, 3, '总兵'],
  [/守备/, 5, '守备'],
  [/参将/, 4, '参将'],
  [/副将/, 3, '副将'],
  [/兵备道/, 5],
  [/知府/, 4, '知府'],
  [/知县/, 7, '知县'],
  [/翰林/, 7],
  [/主事/, 6],
  [/观政|学习/, 7],
]
const FORMER: readonly Rule[] = [
  [/首辅|大学士|阁臣/, 2],
  [/尚书/, 2],
  [/侍郎/, 3],
  [/总督|督师|经略/, 2],
  [/巡抚/, 3],
  [/布政使/, 2],
  [/按察使/, 3],
  [/府尹|参政/, 3],
  [/副使/, 4],
  [/郎中|员外郎/, 5],
  [/总兵|都督|提督/, 3],
  [/知府/, 4],
  [/主事/, 6],
  [/知县/, 7],
]
const TITLE = /尚书|侍郎|总督|巡抚|布政使|总兵|知府|知县|按察使|都指挥使|府尹|参政|副使|郎中|员外郎/
const FORMER_TITLE = /原[^，。（(、]*?(?:尚书|侍郎|总督|巡抚|布政使|总兵|知府|知县|按察使|都指挥使|府尹|参政|副使|郎中|员外郎)/g
const BRACKETS = /（[^）]*）|\([^)]*\)/g

/** The same few hundred texts are asked about thousands of times in a quarter. */
const read = new Map<string, Readonly<RankOfPosition> | null>()
const MOST = 5000

export function rankOfPosition(pos: string, role = ''): Readonly<RankOfPosition> | null {
  const asked = `${role}|${pos}`
  let rank = read.get(asked)
  if (rank === undefined) {
    if (read.size >= MOST) read.clear()
    rank = readRank(pos, role)
    read.set(asked, rank)
  }
  return rank
}
/** The rank of the office that his title still remembers, whatever has become of him since. */
export const formerRank = (pos = ''): number | undefined =>
  pos.startsWith('原') ? found(FORMER, pos.replace(BRACKETS, ''), '', 'former')?.rank : undefined

function readRank(pos: string, role: string): RankOfPosition | null {
  if (/司礼监|东厂|太监|内廷/.test(pos)) return null // the inner court moves no outer rank
  if (pos.includes('逆案')) return { rank: 9, as: 'condemned' }
  if (pos.includes('革职')) return null
  if (/在籍|闲住|致仕/.test(pos)) return found(FORMER, pos.replace(BRACKETS, ''), '', 'former')
  // who waits has no rank from it, unless a post is already named: 福建巡抚（候任）
  if (/候任|候铨|候缺/.test(pos) && !TITLE.test(pos.replace(FORMER_TITLE, ''))) return null
  return found(SERVING, pos, role, 'serving')
}
function found(rules: readonly Rule[], pos: string, role: string, as: RankOfPosition['as']): RankOfPosition | null {
  const rule = rules.find(([words, , of]) => (!!role && of === role) || words.test(pos))
  return rule ? { rank: rule[1], as } : null
}
