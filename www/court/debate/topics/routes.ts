import { S } from '../../../core/state'
import { _h, allTopics, canBeHeard, scriptOf, written } from '../pool'
import type { Piece, Script } from '../script'
import { praisedIn } from './links'
import { FROM_LIBRARY, isFromLibrary } from './rotation'
import type { CourtTopic } from './topic'

// Which debate a topic plays: the same one whenever it is asked within a quarter. One that is gone or not written yet is
// passed over, and another of its category takes its place.

const OWN: Readonly<Record<string, string>> = {
  cc_pay: 'pay_bian',
  cc_wokou: 'pay_wo',
  cc_river: 'dis_shui',
  cc_tan: 'tan_mo',
  cc_party: 'tan_yu',
  cc_d_fengwen: 'tan_feng',
  cc_d_yinsi: 'd_yinsi',
  cc_money: 'qian_yan',
  cc_d_kuangjian: 'qian_kuang',
  cc_d_mashi: 'fan_gong',
  cc_d_meiwang: 'rui_zhi',
  cc_hr: 'ren_que',
  cc_keju: 'ren_ke',
  cc_d_kechang: 'ren_ke',
  cc_d_yuedan: 'ren_yue',
  cc_d_rite: 'dian_li',
  cc_d_guoben: 'd_guoben',
  cc_d_kuqiong: 'dian_gui',
  cc_fan: 'fan_fu',
  cc_folangji: 'fan_hong',
  cc_law: 'si_yuan',
  cc_gong: 'gong_dong',
  cc_waiqi: 'gong_waiqi',
  cc_d_qiufeng: 'gong_waiqi',
  cc_d_neigao: 'gong_neishi',
}
/** these borrow a debate about something near to them */
const BORROW = ['cc_party', 'cc_d_kechang', 'cc_d_mashi']

const DISASTERS: readonly (readonly [RegExp, string])[] = [
  [/[水河决涝]/, 'dis_shui'],
  [/蝗/, 'dis_huang'],
  [/疫/, 'dis_yi'],
  [/./, 'dis_han'],
]

export function _ccScriptFor(topic: CourtTopic): Script {
  const own = ownDebate(topic)
  if (own?.lines.length && (isFromLibrary(topic) || canBeHeard(own))) return BORROW.includes(topic.id) ? joined(topic, own) : own
  const alike = ({ men }: Script) => men === topic.men
  for (const pool of [() => allTopics().filter(alike), () => written().filter(alike), written]) {
    const script = chosen(pool(), topic)
    if (script) return joined(topic, script)
  }
  throw new Error('no debate is written')
}

function ownDebate(topic: CourtTopic): Script | undefined {
  const { id, name, desc, place } = topic
  if (isFromLibrary(topic)) return scriptOf(id.slice(FROM_LIBRARY.length))
  if (praisedIn(topic)) return praise(praisedIn(topic), topic)
  if (id.startsWith('cc_tan_')) return scriptOf(OWN.cc_tan!)
  if (id.startsWith('cc_dis_')) return scriptOf(DISASTERS.find(([word]) => word.test((desc + name).split(place).join('')))![1])
  if (id === 'cc_zongfan') return allTopics().find((script) => script.id.startsWith('fam_zong_') && script.name.includes('护卫'))
  if (id === 'cc_rui') return omen(topic)
  return scriptOf(OWN[id] ?? '')
}
function omen(topic: CourtTopic): Script | undefined {
  const drawn = chosen(
    written().filter(({ men }) => men === '祥瑞'),
    topic,
  )
  return drawn && (drawn.id === 'rui_he' ? drawn : joined(topic, drawn))
}
/** Nobody brings up his own impeachment. */
function chosen(scripts: readonly Script[], { id, target }: CourtTopic): Script | undefined {
  const heard = scripts.filter((script) => script.lines.length && (!target || script.minister !== target) && canBeHeard(script))
  return heard[_h(`${id}|${S.year}|${S.quarter}`) % heard.length]
}

/** The debate is about another matter than the topic: the herald says how they hang together. */
function joined({ name }: CourtTopic, script: Script): Script {
  const [[who, ...opening], ...lines] = script.lines as [readonly [who: '唱', ...says: Piece[]], ...Script['lines']]
  const plain = (text: string) => text.replace(/^议题呈上[：:]/, '')
  const bridge = [`奉旨议「${name}」，该管衙门并上一本：`, `「${name}」卷内夹有一疏，例当先读：`, `原题「${name}」。同日到案的还有一本：`]
  return { ...script, lines: [[who, bridge, ...opening.map((piece) => (typeof piece === 'string' ? plain(piece) : piece.map(plain)))], ...lines] }
}

const praise = (official: string, { name, rel }: CourtTopic): Script => ({
  id: 'cc_kg_x',
  men: '人事',
  name,
  rel,
  lines: [
    ['唱', `议题呈上：考功司为${official}办差有成，请付叙录。`],
    [
      'A',
      [
        `${official}领旨那日带走一张差单，昨日交回，每一行后头都画了圈。考功司请照录一笔，好叫后来领差的人知道：圈，是有人数的。`,
        `差事交回来，${official}还退了三十两路费。臣翻了旧册，没有退过的。此事不录，下一个人就不退了。`,
      ],
    ],
    [
      'B',
      [
        '臣附议。挑他的错，臣挑了一夜，只挑出一样：他把自己的名字写得太小。',
        '臣附议。办砸的有弹章，办成的也该有张纸。不然往后人人都只学会了不出错。',
      ],
    ],
  ],
  branches: [],
})
