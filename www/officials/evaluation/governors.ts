import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { clamp } from '../../core/keepers'
import { html, type Markup, on, paragraphs } from '../../core/markup'
import { ops } from '../../core/ops'
import { asHere } from '../../core/reign/in-exile'
import { courtTown, inSouth, southernScenario } from '../../core/reign/south'
import { shownAnswer } from '../../core/shell/decision'
import { tip } from '../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, S } from '../../core/state'
import { afresh, freshPlace } from '../../core/wordings'
import { plainName } from '../../realm/map/names'
import { cvAdd } from '../register/career'
import { isCensured, isPraiseworthy } from '../register/done-well'
import { type Governed, governed, governs } from '../register/governing'
import { moveLoyalty } from '../register/hearts'
import { forgetPlace, vacateOffice } from '../register/leaving'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { embitter, forfeitPost, jail } from '../register/prison'
import { _offShown } from '../register/revealed'

// After two years in his post a governor comes to the capital and answers for his province. Whoever comes in the same quarter stands in
// the same window.

const TERM = 8

export function askGovernorsReport(): boolean {
  const due = dueGovernors()
  for (const { o } of due) {
    const { heard } = GRADES[governed(o).how]
    o._received = freshPlace('述职陛见', RECEIVED)
    o._appraised = freshPlace(`述职 ${heard[0]}`, heard) // lost towns and lost hearts bear one word
  }
  return due.length > 0 && raise('governors-report', ...due.map(({ o }) => o.id))
}

interface Due {
  o: OfficialRecord
  /** his tenure in quarters */
  ten: number
}
/** Whoever has governed longest since his last report. */
export const _shuzhiDue = (): Due | undefined => dueGovernors()[0]
function dueGovernors(): Due[] {
  if (S.flags._szSkipQk === _q4Now()) return []
  const governors = S.officials.filter(governs)
  startTerms(governors.filter(({ _sinceQ }) => !_sinceQ))
  const due = governors.map((o) => ({ o, ten: tenureOf(o) })).filter(({ ten }) => ten >= TERM)
  return due.sort((one, other) => other.ten - one.ten)
}
const tenureOf = ({ _sinceQ }: OfficialRecord): number => _q4Now() - _q4(_sinceQ)
/** Nobody knows when they came. One after the other their terms begin, or they would all stand before the throne in one quarter. */
function startTerms(governors: readonly OfficialRecord[]): void {
  for (const [i, official] of governors.entries()) official._sinceQ = (_q4Now() + (i % TERM)) as QuarterNumber
}

/** What he was given when he was called: nothing where all has been told within two years. Whom nobody gave any takes his place among
 * those who have come. */
const his = (wordings: readonly string[], place: number, given = place % wordings.length): string => wordings[given] ?? ''

const RECEIVED = [
  '，从容问地方利病',
  '。靴上还有任上的泥，他说没敢换',
  '。说话带了任上的口音，有两句陛下又问了一遍',
  '。先报人口，后报钱粮，报到一个小县停了停，说那里冬天冷',
  '。要说的事写了十二件，说到第九件，时辰便到了',
  '。问起路上，他说过了几条没有桥的河',
  '。人瘦，袍子还照从前的身量，奏事时要按着带子',
  '。他带来一把任上的土，包在手帕里，说今年就看它了',
  '。跪得久了，起身时自己扶着柱子，没有要人搀',
  '。袖口磨破了，用同色的线缝过',
  '。奏到灾年那一段，停下来喝了口水',
  '。陛下问他想要什么，他要两个会修闸的匠人',
  '。引他进门的小内侍问任上有没有海，他答完才跪下',
  '。问一句，答一句；问到家里，没有答',
  '。他把难办的三件放在最前头说',
  '。奏本用的是任上出的粗纸',
  '。说到一个县名，陛下没有听过，他在地砖上比划了河的走向',
  '。他站得离御座最远',
  '。问他路上走了几日，他先说了几处桥该修',
  '。他谢了赐座，没有坐',
  '。他把帽子扶正了才开口，帽子本来是正的',
  '。奏到一半，殿外落雨，他停下来听了听',
  '。随身带着一只算盘，没有用上',
  '。他背得出每座仓的石数，说不准自己今年几岁',
  '。说到水，手便在膝上画渠',
  '。鬓角白了一边，他说那边朝着公案的灯',
  '。袖口里还有任上的谷壳，自己没有觉得',
  '。他先替属官谢罪，后替自己谢恩',
  '。问他可有家书，他说有，是催他寄钱的',
  '。跪下以前，先把靴底的石子剔了出去',
  '。他的眼睛在舆图上，先寻到自己那一省',
  '。声音很低，陛下叫他近前三步，他走了两步',
]

interface Grade {
  word: string
  appraisal: string
  /** what the ministry has heard of it */
  heard: readonly string[]
  /** what staying brings him */
  stays: { t?: string; hint: string; merit: number; loyalty: number; authority?: number }
  /** how he goes, if he does not stay; a recall brings him merit */
  goes: number | 'jailed' | 'dismissed'
}
const FAILING = {
  word: '失职',
  appraisal: '<span class="down">治行不称</span>',
  stays: { t: '严旨切责，戴罪留任', hint: '皇威-1、忠-2，回本任——限期自赎', merit: 0, loyalty: -2, authority: -1 },
  goes: 'dismissed',
} as const
const GRADES = {
  corrupt: {
    word: '贪劣',
    appraisal: '<span class="down">治行贪劣</span>',
    heard: [
      '访闻其在任婪贿，所属怨嗟；厂卫密报与参劾之章，已积成帙',
      '属官见他，须过三道门，一道门一个价',
      '各县解银，到了省城便轻一成',
      '去年报修桥，桥还是那座桥，他家乡的宅子长了一进',
      '给他看门的，去年在府城开了两间当铺',
      '赈米过他的手，斗底多出一层木板',
      '他一年做两回寿，属县都记得日子',
      '堂上挂着一个「廉」字，金漆，盐商送的',
      '告他的状子，都由他自己批回本县',
      '新官到任先拜他的管家，管家有一本簿子',
      '他说任上清苦，驮行李的骡子一路要歇',
      '他那一省的河年年修，年年修在账上',
      '审案先看两造的田契，看完才问姓名',
      '他写给京中的信，一封比一封重',
      '新修的书房里没有书，架子是照银箱打的',
      '他病了半月，属县送来的人参够吃十年',
      '省里开了三处牙行，掌柜都管他叫姐夫',
      '河工来领料银，领的是一半，画押的是全数',
      '追回来的赃物，失主去认，都说没有见过',
      '他家走失一只猫，三县停了公事去找',
      '他任上没有积案，打不起官司的都回去了',
      '送礼的如今改送他的管家，说管家便宜',
      '驿站换马，他的箱子先换，急报后换',
    ],
    stays: { hint: '贪劣留任，皇威-1、忠+2——姑且观其后', merit: 0, loyalty: 2, authority: -1 },
    goes: 'jailed',
  },
  // towns are lost
  townsLost: {
    ...FAILING,
    heard: [
      '城在别人手里，城门的钥匙在他的行囊里',
      '问他几时收复，他先问几时有兵',
      '逃出来的人都住在行辕墙根下，夜里点一排小灶',
      '他请饷的文书写得最勤，请战的一道也没有',
      '他呈上的舆图，还是失城以前那一张',
      '失城的百姓来告状，问他该去哪个衙门',
      '各营都说在等他的令，他说在等各营的信',
      '塘报里写的是「暂失」，写了几回，都是暂失',
      '他报来的收复之策有七条，头一条是请饷',
      '失城的县学在邻县借屋开课，先生每日朝旧城拜一拜',
      '失城的粮册还摊在案上，他照旧催',
      '问他来兵从哪座门进的，他说四座门都报过警',
      '他说救兵在路上，路上的人没有见过兵',
      '行辕搬了三回，一回比一回离城远',
    ],
  },
  // hearts are lost
  heartsLost: {
    ...FAILING,
    heard: [
      '集上的人都带着扁担，没有一个挑东西的',
      '他出城要带三百护勇，头一年带的是三十',
      '告他的人不去省里，一路走到了登闻鼓下',
      '差役下乡，先派一个人去看看村口有没有锄头',
      '衙门前的鼓蒙了新皮，没有人来敲',
      '告示贴出去，当夜便少一角',
      '他坐堂，堂下只站着差役',
      '乡里的孩子学他说话，学得很像',
      '他修了一道高墙，墙外的人都来看墙',
      '各村的社戏添了一个丑角，走路像他',
    ],
  },
  fair: {
    word: '平常',
    appraisal: '治行平常',
    heard: [
      '守成有余，兴利不足',
      '该到的日子都到了，该争的事没有争',
      '雨来修堤，雨止停工',
      '百姓不骂他，也想不起他姓什么',
      '上头来文便办，不来便等',
      '衙门漆得很新，门前的路还是旧的',
      '公文来去都有回执，事情来去都没有下文',
      '境内的桥没有塌，也没有新修的',
      '问他有何政绩，他把前任的也说在里头',
      '一省的人提起他，先要想一想',
    ],
    stays: { hint: '功勋+2、忠+4，回本任', merit: 2, loyalty: 4 },
    goes: 5,
  },
  well: {
    word: '绩优',
    appraisal: '治行卓异，考功司拟以上闻',
    heard: [
      '境内民心安辑',
      '过境的商旅说，夜里敢赶路',
      '邻省的人来打听，他几时任满',
      '催粮的差役没有换过人，也没有人来告他们',
      '县学夜里还亮着灯，油是自己添的',
      '集上换了公斗，争斤两的少了',
      '他出门不张伞盖，认得他的人倒多',
      '属县报来的数目，一回比一回零碎，也一回比一回真',
      '书吏告假回乡插秧，他准了',
      '断过的案子，两造后来结了亲',
      '驿站的马肯长膘',
      '城里的乞丐都叫得出姓名，冬衣按名字发',
      '有人来告他，告到一半，自己把状子收了回去',
      '修了一条路，头一个走的是邻县的人',
      '衙门口的石狮子让孩子骑得发亮',
      '常平仓的账贴在仓门外，少一石也瞒不住',
    ],
    stays: { hint: '其政可嘉：功勋+6、忠+4，回本任', merit: 6, loyalty: 4 },
    goes: 10,
  },
} satisfies Record<Governed['how'], Grade>

/** One governor before the throne. His place among those who have come chooses what is said of him. */
interface Reporting {
  official: OfficialRecord
  title: string
  grade: Grade
  told: readonly [received: string, province: string, himself: string, appraisal: string]
  answers: readonly [stays: Answer, goes: Answer]
}
/** The province alone decides; what the winter's review holds against him only stands beside it. */
function appraisalOf(official: OfficialRecord, grade: Grade): string {
  if (!servesWell(grade) || isPraiseworthy(official)) return grade.appraisal
  return `${isCensured(official) ? '有过在册' : '物议未息'}，${grade === GRADES.fair ? '余事平常' : '而其地称治'}`
}

function reporting(official: OfficialRecord, i: number): Reporting {
  const { name, postRole, _received, _appraised } = official
  const post = official.post ?? ''
  const { told, towns, how } = governed(official)
  const grade = GRADES[how]
  const place = plainName(post)
  const lost = towns.length
    ? ` · <span class="down">${towns.slice(0, 3).join('、')}${towns.length > 3 ? `等 ${towns.length} 城` : ''}失守未复</span>`
    : ''
  return {
    official,
    title: `${place}${postRole} ${name}`,
    grade,
    told: [
      `任满 ${Math.floor(tenureOf(official) / 4)} 年，奉旨述职——陛见于${inSouth() ? '行殿' : '平台'}${his(RECEIVED, i, _received)}。`,
      `治所【${place}】：民心 ${Math.round(told.morale)} · 叛乱 ${Math.round(told.unrest)}${lost}`,
      `其人才具约 <b>${_offShown(official, 'ability')}</b> · 贪墨 ${_offShown(official, 'graft')}`,
      asHere(`吏部考语：${[appraisalOf(official, grade), his(grade.heard, i, _appraised)].filter(Boolean).join('——')}。`),
    ],
    answers: [staying(official, grade), leaving(official, place, grade.goes)],
  }
}

function governorsReport(...ids: string[]): Scene | undefined {
  const governors = ids.flatMap((id, i) => {
    const official = freeOfficial(id)
    return official && governs(official) && tenureOf(official) >= TERM ? reporting(official, i) : []
  })
  const [first] = governors
  if (!first) return
  const tag = '吏部 · 述职'
  const putOff: Answer = {
    t: '且退，容再思',
    hint: '本季不议——下季其折再上',
    closing: true,
    also() {
      S.flags._szSkipQk = _q4Now()
    },
  }
  if (governors.length === 1)
    return { tag, title: `${first.title} 回${courtTown()}述职`, body: first.told.join('\n'), answers: [...first.answers, putOff] }
  const able = governors.filter(({ grade }) => servesWell(grade))
  const failing = governors.filter((governor) => !able.includes(governor)) // they need a word of his own, so they stand first
  return {
    tag,
    title: `疆臣回${courtTown()}述职`,
    body: html`${[...failing, ...able].map(shown)}`,
    answers: [...(able.length ? [keepingAll(able, ids)] : []), putOff],
  }
}
const shown = ({ official, title, told: [received, province, himself, appraisal], answers }: Reporting): Markup =>
  html`<section role="group" aria-label="${official.name}"><h4>${title}</h4>${paragraphs([received, `${province} · ${himself}`, appraisal].join('\n'))}
    <div class="twos">${answers.map((answer, i) => shownAnswer(on('hearGovernor', official.id, i), answer))}</div></section>`

/** The window stays for the others. */
export function hearGovernor(id: string, i: number): void {
  ops.answerScene(i, 'governors-report', id)
  clamp()
  ops.save?.()
}

const servesWell = ({ goes }: Grade): boolean => typeof goes === 'number'
function keepingAll(governors: readonly Reporting[], ids: readonly string[]): Answer {
  const names = governors.map(({ official }) => official.name).join('、')
  const many = governors.length > 1
  return {
    t: `称职者${many ? '俱' : ''}留任 · ${governors.length}员`,
    hint: `${names}：忠${many ? '各' : ''}+4，功勋${many ? '各' : ''}依考语（卓异+6、平常+2）`,
    also() {
      for (const { official, grade } of governors) keep(official, grade)
      const back = many ? `俱回本任。${governors[0]!.official.name}` : '仍回本任，'
      tip(`${names} ${back}${afresh('述职回任', SENT_BACK)}。`, 3600)
      raise('governors-report', ...ids) // whoever has failed still waits
    },
  }
}

const SENT_BACK = [
  '当日便动身',
  '出城时天还没有亮',
  '行李没有解开，原样驮了回去',
  '谢过恩，在宫门外吃了两个烧饼，上马',
  '走时问的是来时那条路通不通',
  '顺道买了几斤京中的菜种',
  '家人在城外等他，他只说了声走',
  '把京里新做的袍子让给了车夫',
  '出城时遇见传说要来接任的人，两人互道了辛苦',
  '同年置了酒，他带走了酒，没有坐下',
  '过了城外的石桥便下车，自己走了一段',
  '临走到户部催了一回欠他那省的银子',
  '把来时借的马先还了',
  '随从问要不要歇一日，他说那边等他开仓',
]
function staying(official: OfficialRecord, grade: Grade): Answer {
  const { t = '温旨留任，再觇后效', hint, authority } = grade.stays
  return {
    t,
    hint,
    change: authority ? { authority } : undefined,
    also() {
      keep(official, grade)
      tip(`${official.name} ${t.slice(0, 4)}，${afresh('述职回任', SENT_BACK)}。`, 3600)
    },
  }
}
function keep(official: OfficialRecord, { word, stays }: Grade): void {
  official._sinceQ = _q4Now()
  gain(official, 'merit', stays.merit)
  moveLoyalty(official, stays.loyalty)
  S.log.push(`${official.name}述职留任（${word}）`)
}
function leaving(official: OfficialRecord, place: string, goes: Grade['goes']): Answer {
  if (goes === 'jailed') return arrested(official)
  return goes === 'dismissed' ? dismissed(official, place) : recalled(official, place, goes)
}
/** The southern court has no page of governors. */
const whereChosen = (): string => (southernScenario() ? '【官员】' : '【朝政▾·督抚】')
function recalled(official: OfficialRecord, place: string, merit: number): Answer {
  const { id, name } = official
  return {
    t: `升迁回${courtTown()}，候旨听用`,
    hint: `政绩入簿：功勋+${merit}、解任回${courtTown()}候简——地方出阙，须另择贤`,
    also() {
      gain(official, 'merit', merit)
      moveLoyalty(official, 5)
      vacateOffice(id)
      forgetPlace(official)
      official.pos = '候任京师'
      cvAdd(official, `述职升迁回${courtTown()}`)
    },
    log: `${name}述职绩优，升迁回${courtTown()}候简`,
    said: `${name} 解任回${courtTown()}——其治绩入于考功之簿，廷议升迁有日。${place}之阙，速赴${whereChosen()}择贤。`,
    ms: 4600,
  }
}
const SENT_HOME = ['消息到了省里，百姓没有拦，也没有送', '他把官轿留在了驿站，说走得动', '随从散了一半，行李倒没有少', '出了城门才问，往后该走哪条路']
function dismissed(official: OfficialRecord, place: string): Answer {
  const { id, name } = official
  return {
    t: '不称其职，革职闲住',
    hint: '皇威+1、忠-8——地方出阙，须另择贤',
    change: { authority: 1 },
    also() {
      vacateOffice(id)
      forgetPlace(official)
      official.pos = '革职闲住'
      moveLoyalty(official, -8)
      cvAdd(official, '述职不称，革职闲住')
      tip(`${name} 革职。${afresh('述职革职', SENT_HOME)}。${place}之阙，速赴${whereChosen()}择贤。`, 4600)
    },
    log: `${name}述职不称，革职闲住`,
  }
}
const CONDEMNED = [
  '百官闻之股栗',
  '次日上朝，好几位换了旧袍子',
  '他上月送出去的寿礼，退回来好几份',
  '当夜京中当铺收了许多玉器',
  '有人来替他说情，走到半路又折了回去',
  '部里查他的荐主，人人都说记不得了',
  '他新买的宅子，卖主当日便来问能不能买回去',
  '抄家的人点到天黑，账本比箱子多',
  '同省来的几位，这几日都说身上不好',
]
function arrested(official: OfficialRecord): Answer {
  const { name, graft = 50 } = official
  const seized = 5 + Math.floor(graft / 10)
  return {
    t: '贪劣既著，夺职逮问',
    hint: '革职拿问、下诏狱——抄没其赃，皇威+2、百官股栗；其党或怨',
    change: { treasury: seized, authority: 2 },
    also() {
      jail(official, '贪墨')
      forfeitPost(official)
      forgetPlace(official)
      official.pos = '革职拿问（述职败露）'
      embitter(official, 20)
      cvAdd(official, '述职败露，革职拿问')
      tip(`${name} 贪劣既著，廷杖之下付诏狱——抄没赃银 ${seized} 万两入太仓。${afresh('述职逮问', CONDEMNED)}。`, 4600)
    },
    log: `${name}述职败露，革职拿问——抄没赃银 ${seized} 万`,
  }
}

scenes({ 'governors-report': governorsReport })

declare module '../../core/state' {
  interface Flags {
    /** the quarter in which the governors' reports were put off */
    _szSkipQk: QuarterNumber
  }
}
declare module '../register/official' {
  interface OfficialRecord {
    /** which wordings tell of his audience, and what the ministry says of him */
    _received?: number
    _appraised?: number
  }
}
