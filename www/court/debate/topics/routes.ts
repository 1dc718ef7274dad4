import { pick, pickAny } from '../../../core/random'
import { S } from '../../../core/state'
import { _isWuOfficial, isBornNoble, isEunuch } from '../../../officials/register/calling'
import { UNDER } from '../common'
import { familyOf, freshest, hasRested, longestAgo, timesHeard } from '../heard'
import { accuses, canBeHeard, isTopic, scriptOf, written } from '../pool'
import { expand, type Piece, type Script } from '../script'
import { MO_WAYS } from '../scripts/families/graft'
import { IMPEACHMENTS } from '../scripts/families/impeachments'
import { WELL_DONE } from '../scripts/praise'
import { accusedIn } from './cast'
import { praisedIn } from './links'
import { FROM_LIBRARY, isFromLibrary } from './rotation'
import type { CourtTopic } from './topic'

// Which debate a topic plays. It is chosen when the topic is seated, and rests afterwards until the others have been heard.

/** Relief and pay are asked for so often that they are argued in many ways. */
const RELIEF = ['zhen_sheng', 'zhen_zhong', 'zhen_pang', 'zhen_kuang']
const PAY = ['xiang_qiao', 'xiang_jia', 'xiang_ri', 'xiang_wei']
const FAMILIES: readonly (readonly [family: string, also: readonly string[]])[] = [
  ['fam_zai_', RELIEF],
  ['fam_xiang_', PAY],
]
/** What each matter is argued with. Whatever is granted there, the account of the topic grants too. */
const OWN: Readonly<Record<string, readonly string[]>> = {
  cc_pay: ['pay_bian', ...PAY, 'more_bianxiang', 'more_faxiang', 'more_jiangshi', 'more_songjian'],
  cc_arms: ['more_bingjia', 'more_junqi', 'more_maobing', 'more_huoqi'],
  cc_wokou: ['pay_wo', 'more_shuishou'],
  cc_river: ['dis_shui', 'more_hegong', 'more_hegong2', 'more_huanghe2', 'more_shangqiao'],
  cc_party: ['more_baochao'],
  cc_d_fengwen: ['tan_feng', 'more_fengwen', 'more_gouxian'],
  cc_d_yinsi: ['d_yinsi', 'more_yinsi'],
  cc_money: ['qian_yan', 'more_taicang'],
  cc_grain: ['more_cangchu', 'more_cangku2', 'more_caozheng', 'fam_cao_1', 'fam_cao_2', 'fam_cao_3', 'fam_cao_5'],
  cc_d_kuangjian: ['qian_kuang'],
  cc_d_mashi: ['more_shangma'],
  cc_d_meiwang: ['rui_zhi'],
  cc_hr: ['ren_que', 'more_quebu'],
  cc_keju: ['ren_ke', 'more_keju'],
  cc_d_kechang: ['fam_keju_1', 'fam_keju_10'],
  cc_d_yuedan: ['ren_yue'],
  cc_d_rite: ['dian_li'],
  cc_d_guoben: ['d_guoben', 'more_guoben'],
  cc_d_kuqiong: ['dian_gui'],
  cc_fan: ['fan_fu', 'more_suifu'],
  cc_folangji: ['fan_hong', 'more_folangji', 'more_maoyi'],
  cc_law: ['si_yuan', 'more_zhaoyu'],
  cc_gong: ['gong_dong', 'fam_chu_1'],
  cc_waiqi: ['gong_waiqi', 'fam_gong_1'],
  cc_zongfan: ['fam_zong_1', 'more_zongfan'],
  cc_d_qiufeng: ['gong_waiqi'],
  cc_d_neigao: ['gong_neishi'],
  cc_rui: ['rui_he'],
  cc_juan: ['qian_juan'],
  cc_fangqiu: ['pay_jing', 'more_bianjing', 'more_shuishi2'],
  cc_d_hujie: ['tan_hu'],
  cc_d_quanwuxing: ['d_quanwuxing'],
  cc_d_zongqiu: ['si_zhou'],
  cc_d_tingzhang: ['si_tingzhang'],
  cc_d_jingyan: ['dian_jing', 'more_jingyan', 'fam_dian_4'],
  cc_d_wuguan: ['d_wuguan'],
  cc_d_juanqiong: ['d_juanqiong'],
  cc_d_cezi: ['d_cezi'],
}
/** Debates about something near to them, which the herald leads over to. */
const NEAR: Readonly<Record<string, readonly string[]>> = {
  cc_party: ['more_yinsi'],
  cc_d_kechang: ['ren_ke', 'more_keju'],
  cc_d_mashi: ['fan_gong', 'more_hushi', 'fam_quechang_1'],
  cc_d_meiwang: ['more_fanwang2'],
  cc_d_qiufeng: ['more_waiqifeng', 'fam_gong_1'],
  cc_d_juanqiong: ['qian_juan'],
  cc_juan: ['d_juanqiong'],
  cc_rui: ['rui_zhi', 'rui_feng', 'more_xiangrui'],
  cc_wokou: ['more_haifang'],
}
const DISASTERS: readonly (readonly [RegExp, readonly string[]])[] = [
  [/[水河决涝]/, ['dis_shui', 'more_shuidian2']],
  [/蝗/, ['dis_huang', 'more_huangzai', 'more_shuidian3']],
  [/疫/, ['dis_yi', 'more_dayi']],
  [/旱/, ['dis_han', 'more_han']],
  [/震/, ['more_dizhen']],
]
/** What a censor accuses ministers of besides the ways that `tan_mo` tells already. */
const OTHER_CRIMES = expand(IMPEACHMENTS)
  .slice(MO_WAYS.length)
  .map(({ id }) => id)
const CHARGES = ['tan_mo', 'tan_ren', 'tan_tuo', 'tan_e', 'tan_du', 'tan_yu', 'mc_anybody_6', ...OTHER_CRIMES]
function ownDebates({ id, name, desc, place }: CourtTopic): readonly string[] {
  if (id.startsWith('cc_tan_')) return CHARGES
  if (id.startsWith('cc_dis_')) return [...(DISASTERS.find(([word]) => word.test((desc + name).split(place).join('')))?.[1] ?? []), ...RELIEF]
  const itself = id.slice(FROM_LIBRARY.length)
  if (isFromLibrary({ id })) return [itself, ...(FAMILIES.find(([family]) => itself.startsWith(family))?.[1] ?? [])]
  return OWN[id] ?? []
}

/** Whether any topic asks for it. */
export const isAskedFor = ({ id }: Script): boolean =>
  [OWN, NEAR, DISASTERS, RELIEF, CHARGES].some((table) => JSON.stringify(table).includes(`"${id}"`))

/** Each topic gets its debate. What comes up by itself keeps its own. */
export function noteDebates(topics: readonly CourtTopic[]): void {
  const able = written().filter(canBeHeard)
  const taken = topics.filter(isFromLibrary).flatMap(({ id }) => scriptOf(id.slice(FROM_LIBRARY.length)) ?? [])
  for (const topic of topics) {
    const script = debateFor(topic, able, taken)
    if (!script) continue
    taken.push(script)
    topic.debate = script.id
  }
}
/** Whoever was to plead it may have left the court before it is opened: then something else is argued. */
export function _ccScriptFor(topic: CourtTopic): Script {
  const noted = praisedIn(topic) ? praise(praisedIn(topic), topic) : scriptOf(topic.debate ?? '')
  const stands = noted && (!noted.minister || topic._debated || canBeHeard(noted))
  const script = stands ? noted : debateFor(topic, undefined, debatesBeside(topic))
  if (!script) throw new Error('no debate is written')
  if (!stands) delete topic.cast
  topic.debate = script.id
  return praisedIn(topic) || ownDebates(topic).includes(script.id) ? script : { ...script, under: topic.name, lines: announced(script) }
}
const debatesBeside = (topic: CourtTopic): Script[] =>
  (S.flags._ccIssues ?? []).flatMap(({ id, debate = '' }) => (id === topic.id ? undefined : scriptOf(debate)) ?? [])
/** The script in which the matter itself was argued, if it was not another one. */
export function arguedIn(topic: CourtTopic): Script | undefined {
  return ownDebates(topic).includes(topic.debate ?? '') ? scriptOf(topic.debate ?? '') : undefined
}

/**
 * One of the topic's own, as long as it has anything new to say or has rested; else something near to it; else whatever nobody has
 * heard of its category.
 */
function debateFor(topic: CourtTopic, able = written().filter(canBeHeard), taken: readonly Script[] = []): Script | undefined {
  if (praisedIn(topic)) return praise(praisedIn(topic), topic)
  if (topic.target) return chargeFor(topic, able, taken)
  const [itself, ...also] = isFromLibrary(topic) ? ownDebates(topic) : []
  const its = able.filter((script) => script.id === itself || (also.includes(script.id) && hasRested(script) && !taken.includes(script)))
  if (its.length) return pick(freshest(its).debates)
  const families = taken.map(({ id }) => familyOf(id))
  const free = able.filter(({ id }) => !families.includes(familyOf(id)))
  const named = (ids: readonly string[] = []) => free.filter(({ id }) => ids.includes(id))
  const [own, near] = [named(ownDebates(topic)), named(NEAR[topic.id])]
  const others = free.filter((script) => !script.minister && !accuses(script))
  const alike = others.filter(({ men }) => men === topic.men)
  const library = alike.filter(isTopic)
  const isDue = (script: Script) => hasNews(script) || hasRested(script)
  const ways = [own.filter(isDue), near.filter(isDue), library.filter(({ id }) => !timesHeard(id)), own, near, library, alike, others]
  const debates = ways.find(({ length }) => length)
  return debates && pick(freshest(longestAgo(debates)).debates)
}
/** Against one man: by a minister who has not pleaded it yet, or by censors, who have many words for it. Ministers speak of
 * examinations, of pupils and of mourning leave: only a scholar has them. */
function chargeFor(topic: CourtTopic, able: readonly Script[], taken: readonly Script[]): Script | undefined {
  const free = able.filter((script) => !taken.includes(script))
  const silent = [topic.target, ...taken.map(({ minister }) => minister)]
  const accused = accusedIn(topic)
  const isScholar = !accused || !(isEunuch(accused) || _isWuOfficial(accused) || isBornNoble(accused))
  const pleaded = !isScholar ? [] : free.filter((script) => script.minister && accuses(script))
  const causes = freshest(pleaded.filter((script) => !silent.includes(script.minister) && hasRested(script)))
  const charges = free.filter(({ id }) => CHARGES.includes(id))
  const others = freshest([charges.filter(hasNews), charges.filter(hasRested)].find(({ length }) => length) ?? charges)
  const isDue = causes.debates.length && (!causes.times || (causes.times <= others.times && !others.debates.some(hasNews)))
  const { debates } = isDue ? causes : others
  return pickAny(debates)
}
/** It has a subject left that was not heard. */
const hasNews = ({ id, about }: Script): boolean => timesHeard(id) < (Array.isArray(about) ? about.length : 1)

/** The herald says how the debate and its topic hang together. */
function announced({ lines: [opening, ...lines] }: Script): Script['lines'] {
  const [who, ...pieces] = opening as readonly ['唱', ...Piece[]]
  const plain = (text: string) => text.replace(/^议题呈上[：:]/, '')
  return [[who, UNDER, ...pieces.map((piece) => (typeof piece === 'string' ? plain(piece) : piece.map(plain)))], ...lines]
}

const praise = (whom: string, { name, rel }: CourtTopic): Script => ({ ...WELL_DONE, name, rel, about: { t: name, whom } })
