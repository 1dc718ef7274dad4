import { pick } from '../../../core/random'
import { UNDER } from '../common'
import { freshest, timesHeard } from '../heard'
import { allTopics, canBeHeard, isTopic, scriptOf, written } from '../pool'
import { expand, type Piece, type Script } from '../script'
import { MO_WAYS } from '../scripts/families/graft'
import { IMPEACHMENTS } from '../scripts/families/impeachments'
import { WELL_DONE } from '../scripts/praise'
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
const OWN: Readonly<Record<string, readonly string[]>> = {
  cc_pay: ['pay_bian', ...PAY],
  cc_wokou: ['pay_wo'],
  cc_river: ['dis_shui'],
  cc_tan: ['tan_mo', 'tan_ren', 'tan_tuo', 'tan_e', 'tan_du'],
  cc_d_fengwen: ['tan_feng'],
  cc_d_yinsi: ['d_yinsi'],
  cc_money: ['qian_yan'],
  cc_d_kuangjian: ['qian_kuang'],
  cc_d_meiwang: ['rui_zhi'],
  cc_hr: ['ren_que'],
  cc_keju: ['ren_ke'],
  cc_d_yuedan: ['ren_yue'],
  cc_d_rite: ['dian_li'],
  cc_d_guoben: ['d_guoben'],
  cc_d_kuqiong: ['dian_gui'],
  cc_fan: ['fan_fu'],
  cc_folangji: ['fan_hong'],
  cc_law: ['si_yuan'],
  cc_gong: ['gong_dong'],
  cc_waiqi: ['gong_waiqi'],
  cc_d_qiufeng: ['gong_waiqi'],
  cc_d_neigao: ['gong_neishi'],
  cc_rui: ['rui_he'],
  cc_juan: ['qian_juan'],
  cc_fangqiu: ['pay_jing'],
  cc_d_hujie: ['tan_hu'],
  cc_d_quanwuxing: ['d_quanwuxing'],
  cc_d_zongqiu: ['si_zhou'],
  cc_d_tingzhang: ['si_tingzhang'],
  cc_d_jingyan: ['dian_jing'],
  cc_d_wuguan: ['d_wuguan'],
  cc_d_juanqiong: ['d_juanqiong'],
  cc_d_cezi: ['d_cezi'],
}
/** Debates about something near to them, which the herald leads over to. */
const NEAR: Readonly<Record<string, readonly string[]>> = {
  cc_party: ['tan_yu'],
  cc_d_kechang: ['ren_ke'],
  cc_d_mashi: ['fan_gong'],
  cc_rui: ['rui_zhi', 'rui_feng'],
}
const DISASTERS: readonly (readonly [RegExp, readonly string[]])[] = [
  [/[水河决涝]/, ['dis_shui']],
  [/蝗/, ['dis_huang']],
  [/疫/, ['dis_yi']],
  [/旱/, ['dis_han']],
]
/** What a censor accuses ministers of besides the ways that `tan_mo` tells already. */
const OTHER_CRIMES = expand(IMPEACHMENTS)
  .slice(MO_WAYS.length)
  .map(({ id }) => id)
function ownDebates({ id, name, desc, place }: CourtTopic): readonly string[] {
  if (id.startsWith('cc_tan_')) return [...OWN.cc_tan!, ...OTHER_CRIMES]
  if (id.startsWith('cc_dis_')) return [...(DISASTERS.find(([word]) => word.test((desc + name).split(place).join('')))?.[1] ?? []), ...RELIEF]
  const itself = id.slice(FROM_LIBRARY.length)
  if (isFromLibrary({ id })) return [itself, ...(FAMILIES.find(([family]) => itself.startsWith(family))?.[1] ?? [])]
  if (id === 'cc_zongfan')
    return allTopics().flatMap((script) => (script.id.startsWith('fam_zong_') && script.name.includes('护卫') ? script.id : []))
  return OWN[id] ?? []
}

/** Whether any topic asks for it. */
export const isAskedFor = ({ id }: Script): boolean => [OWN, NEAR, DISASTERS, RELIEF].some((table) => JSON.stringify(table).includes(`"${id}"`))

/** Each topic gets its debate. No minister pleads two causes of his own on one day. */
export function noteDebates(topics: readonly CourtTopic[]): void {
  const taken: Script[] = []
  const able = written().filter(canBeHeard)
  for (const topic of topics) {
    const script = debateFor(topic, able, taken)
    if (!script) continue
    taken.push(script)
    topic.debate = script.id
  }
}
export function _ccScriptFor(topic: CourtTopic): Script {
  if (praisedIn(topic)) return praise(praisedIn(topic), topic)
  const script = scriptOf(topic.debate ?? '') ?? debateFor(topic)
  if (!script) throw new Error('no debate is written')
  topic.debate = script.id
  return ownDebates(topic).includes(script.id) ? script : { ...script, under: topic.name, lines: announced(script) }
}

/**
 * The cause of a minister who has not pleaded it yet; else one of the topic's own, as long as it has anything new to say; else
 * whatever nobody has heard of its category.
 */
function debateFor(topic: CourtTopic, able = written().filter(canBeHeard), taken: readonly Script[] = []): Script | undefined {
  if (praisedIn(topic)) return
  const itsOwn = ownDebates(topic).flatMap((id) => scriptOf(id) ?? [])
  if (isFromLibrary(topic) && itsOwn.length) return pick(freshest(itsOwn).debates)
  const free = able.filter((script) => !taken.includes(script))
  const alike = free.filter(({ men }) => men === topic.men)
  const pleading = taken.map(({ minister }) => minister)
  const causes = freshest(alike.filter(({ minister }) => minister && minister !== topic.target && !pleading.includes(minister)))
  const near = [...itsOwn, ...(NEAR[topic.id] ?? []).flatMap((id) => scriptOf(id) ?? [])].filter((script) => free.includes(script))
  const library = alike.filter(isTopic)
  const ways = [near.filter(hasNews), library.filter(({ id }) => !timesHeard(id)), near, library, alike, free]
  const others = freshest(ways.map((debates) => debates.filter(({ minister }) => !minister)).find(({ length }) => length) ?? [])
  const isDue = causes.debates.length && (!causes.times || (causes.times <= others.times && !others.debates.some(hasNews)))
  const { debates } = isDue ? causes : others
  return debates.length ? pick(debates) : undefined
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
