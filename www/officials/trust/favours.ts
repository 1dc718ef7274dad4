import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { chance, int, pick } from '../../core/random'
import { officialAge } from '../../core/reign/age'
import { heldProvinces, provHeld } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { afresh, inTurn } from '../../core/wordings'
import { plainName } from '../../realm/map/names'
import { _isWuOfficial } from '../register/calling'
import { nameOf } from '../register/names'
import { jiguanOf } from '../register/native-place'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, isFree } from '../register/out-of-office'
import { _entryPin } from '../register/ranks'

// An official in the provinces asks for something that is not his business: a post for a protégé, a tax for his village, a cap for his son.

const QUIET = 2
/** who comes to court to report, and may ask for something there */
const RECEIVED = ['巡抚', '布政使', '按察使', '都指挥使', '知府', '道台', '总兵']
/** old enough to have a grown son */
const FATHER = 40
const SURNAMES = [...'赵钱孙李周吴郑王冯陈褚卫蒋沈韩杨']
const GIVEN = ['世泽', '国桢', '之屏', '嗣徽', '家骏', '士彦', '梦麟', '汝楫', '弘图', '维城', '祚昌', '承恩']

/** Nobody gets a name that another bears, or history would take him for that other; nor does a son bear a letter of his father's. */
function _qtName(surname: string, father = ''): string {
  const used = new Set(S.officials.map(({ name }) => name))
  const open = GIVEN.filter((given) => ![...given].some((letter) => father.includes(letter)))
  const names = open.map((given) => surname + given).filter((name) => !used.has(name))
  return names.length ? pick(names) : `${surname}${pick(GIVEN)[0]}${pick(GIVEN)[1]}`
}

export function jcQingtuo(): boolean {
  if (southernScenario() || _q4(S.flags._jcQtQ) + QUIET > _q4Now() || !chance(0.2)) return false
  const posted = S.officials.filter((official) => official.post && isFree(official) && RECEIVED.includes(official.postRole ?? ''))
  if (!posted.length) return false
  const asker = pick(posted)
  const wishes = [...(_isWuOfficial(asker) ? [] : ['protégé']), ...(hasHome(asker) ? ['tax'] : []), ...(officialAge(asker) >= FATHER ? ['son'] : [])]
  if (!wishes.length) return false
  S.flags._jcQtQ = _q4Now()
  const wish = pick(wishes)
  if (wish === 'tax') return raise('asks-for-his-village', asker.id, afresh('请托乡党', [...VILLAGES.keys()]))
  return wish === 'son'
    ? raise('asks-for-his-son', asker.id, _qtName(asker.name[0]!, asker.name), sonTold(asker))
    : raise('asks-for-a-protégé', asker.id, _qtName(afresh('请托门生之姓', SURNAMES)), afresh('请托门生', [...PROTEGES.keys()]))
}

/** Its taxes are the court's to remit. Where nobody wrote down his province, it is another than the one where he serves. */
function hasHome(asker: OfficialRecord): boolean {
  const native = jiguanOf(asker)
  return native ? provHeld(native) : heldProvinces().some(([name]) => name !== asker.post)
}

const come = (asker: OfficialRecord): string => `${plainName(asker.post!)}${asker.postRole ?? ''}${nameOf(asker)}入觐，`

/** He waits for a post like anyone. */
function enlist(name: string, asker: OfficialRecord, figures: Pick<OfficialRecord, 'ability' | 'loyalty' | 'graft'>, yin?: string): void {
  const id = `qt_${S.year}${S.quarter}_${S.officials.length}`
  const faction = asker.faction || '中立'
  S.officials.push({ id, name, pos: '候任', faction, persona: 'able', pin: _entryPin(figures.ability), ...figures, ...(yin && { yin }) })
}

/** how he asks for {生}, and what the emperor thinks of it */
const PROTEGES: readonly (readonly [asked: string, thought: string])[] = [
  [
    '奏事已毕，又从袖里取出一页，说是门生 {生} 的窗课，请陛下「闲时一览」。文章平平，字倒熨帖，纸是三钱银子一刀的。',
    '先帝时也有人这样递过窗课。后来那门生做到知府，逢人只提恩师，从不提朝廷。',
  ],
  ['奏完了不走，说起一个后生 {生}：文章寻常，胜在肯吃苦。说这三个字时，他看着自己的手。', '当年多半也有人替他说过这三个字。'],
  ['说门生 {生} 的老母病着，等儿子有了官身，才请得起大夫。他说得很慢，像是自己也信了七分。', '病若是真的，该赐的是药。'],
  ['带来一双布鞋，说是门生 {生} 走烂的：三科不第，每科都走着来。鞋底确是磨穿了。', '走得远和坐得住，是两样本事。'],
  ['说门生 {生} 跟了他三年，陪客、挡酒、看风水，样样妥帖。公事一件没有提。', '会挡酒的人，朝廷里已经不少。'],
  ['说门生 {生} 救过他落水的小儿，他无以为报。说完，自己也觉得这不像一句公事。', '救命之恩该谢。用的是朝廷的缺，谢的是谁的恩？'],
  ['说 {生} 是他门生里最笨的一个：别人都找着了路，只有这个还在等他开口。', '这句多半是真话。'],
  ['先夸了陛下近日用人，夸到第三句，带出门生 {生} 的名字，像是顺口。', '他顺口的话，路上大约练过。'],
]
const GRANTED = [
  '谢恩的帖子先送到了{主}府上。',
  '他来吏部领牌子，先问{主}的轿子走了没有。',
  '同科还在候缺的几位，当晚都去打听{主}喜欢喝什么茶。',
  '{主}替他拣了一个好日子，又替他拣了一件旧些的袍子。',
]
const REFUSED = [
  '笑着应了，退下时走得比来时快。',
  '连说三声是，出了宫门才把笑收起来。',
  '谢了教诲，额头碰得比平日响。',
  '说原也只是提一提。此后一个月，他没有再提别的事。',
]
const EXCUSES = [
  '你说年轻人再读几年不妨。',
  '你问那门生今年多大，说来日方长。',
  '你说候缺的先后，吏部有吏部的册子。',
  '你只问他，他省里今年收成怎样。',
]
function forProtege(id: string, protege: string, wording = 0): Scene | undefined {
  const asker = freeOfficial(id)
  if (!asker?.post) return // his province may have fallen since
  const name = nameOf(asker)
  const [asked, thought] = PROTEGES[wording]!
  return {
    tag: '请托 · 关节',
    title: `${name} 为门生求缺`,
    body: `${come(asker)}${asked.replace('{生}', protege)}\n允了，${name}记你的情（忠+5），候任册上多一个庸才，清议要说话（文官-1）。\n${thought}`,
    answers: [
      {
        t: '允之——一个缺，结一段人心',
        hint: '其忠+5、贪墨+3 · 文官-1 · 一员庸才入候任',
        change: { wenguan: -1 },
        also() {
          enlist(protege, asker, { ability: int(30, 46), loyalty: int(55, 70), graft: int(15, 40) })
          gain(asker, 'loyalty', 5)
          gain(asker, 'graft', 3, 95)
        },
        log: `准${name}请托：门生${protege}入候任`,
        said: `${protege}入候任之册。${inTurn(GRANTED, id).replace('{主}', name)}其忠+5，文官-1。`,
        ms: 5200,
      },
      {
        t: '名器不可假人——婉言辞却',
        hint: '其忠-3',
        also: () => loss(asker, 'loyalty', 3),
        log: `却${name}请托`,
        said: `${inTurn(EXCUSES, id)}${name}${inTurn(REFUSED, id)}其忠-3。`,
        ms: 4200,
      },
    ],
  }
}

const REMISSION = 10
const VILLAGES = [
  '他附了一幅图，画的是乡民扶老携幼。图上第三个人穿着绸袄，画师想必也是本乡人。\n邻县报的灾更重，只是邻县没有人在外头做官。',
  '他说族里来了七封信，一封比一封短。末一封只有两个字：快些。\n太仓一季的进项，经不起几处这样的乡党。',
  '他自己先捐了半年的俸，单子放在最上头。\n这话若准了，明日来替家乡说话的，便不止一位。',
  '他说得出哪条沟干了，哪座桥塌了，说得出谁家卖了牛。\n该查的是真假，不是他的口才；可查的人来回要两个月。',
  '他说时用了乡音，自己没有觉得。说到「井」字，停了一停。\n多年没有回去的人，记得的多半是小时候那口井。',
  '他说乡里凑钱唱了三天戏求雨，戏唱完了，雨没有来，戏钱还欠着。\n赋可以免，戏钱免不免，他没有说。',
  '族长亲自进京，带着两只活鸡，住进他的客店不走。\n他来奏事，倒像是来求一夜好睡。',
]
/** the village that owes for it */
const OPERA = 5
const remitted = (name: string, id: string, wording: number): string =>
  wording === OPERA
    ? '免赋的告示贴出来，乡里把戏钱也还清了。'
    : inTurn(
        [
          `免赋的告示贴在${name}家祠堂门口。`,
          '告示到县，乡里放了一挂鞭炮；邻县也来人，问自己那张几时到。',
          `蠲单写好，${name}数了两遍零，叩头去了。`,
          '告示贴出那天，里长把催粮的锣挂回了墙上。',
        ],
        id,
      )
const refusedHome = (name: string, id: string): string =>
  inTurn(
    [`${name}回乡书信里写：「上意甚坚，非吾不力。」`, `${name}问能不能只缓一季，没有等答，自己先叩了头。`, `${name}说他也这样想，只是族里不信。`],
    id,
  )
function forHisVillage(id: string, wording = 0): Scene | undefined {
  const asker = freeOfficial(id)
  if (!asker?.post) return // his province may have fallen since
  const name = nameOf(asker)
  return {
    tag: '请托 · 乡党',
    title: `${name} 为乡党请免赋`,
    body: `${come(asker)}为桑梓乞恩：家乡歉收，请免一季之赋，计银十万。\n${VILLAGES[wording]}`,
    answers: [
      {
        t: '特旨蠲免其乡一季之赋',
        hint: '国库-10 · 士绅+2 · 其忠+4',
        why: S.treasury < REMISSION && '太仓不足十万——无赋可蠲。',
        change: { treasury: -REMISSION, gentry: 2 },
        also: () => gain(asker, 'loyalty', 4),
        log: `准${name}请托：蠲其乡赋`,
        said: `${remitted(name, id, wording)}国库-10，士绅+2，其忠+4。`,
        ms: 4800,
      },
      {
        t: '天下处处告灾，独蠲其乡，何以服众',
        hint: '士绅-1 · 其忠-2',
        change: { gentry: -1 },
        also: () => loss(asker, 'loyalty', 2),
        log: `却${name}蠲赋之请`,
        said: `不准。${refusedHome(name, id)}士绅-1，其忠-2。`,
        ms: 4200,
      },
    ],
  }
}

const SCARS = '{父}把自己身上的伤指给陛下看，一处一处说年月。说到最后一处，才说到儿子。'
/** how he speaks of him, by {父} */
const SONS = [
  '问他可读书，答「略识之无」；问他可习武，答「体弱」；问他平日做什么，{父}想了想：「孝顺。」',
  '问他有何所长，{父}说能养鸽子，三里外飞得回来。说完，自己也笑了。',
  '{父}说，自己一直在外做官，没有教过他一个字。这话不像求官，像赔罪。',
  '孩子就候在宫门外。{父}说他一早起来束发，束了三回。',
  SCARS,
  '{父}说，此子别无所好，只好睡。可朝中能睡得着的人，他看也不多了。',
]
const CAPPED = ['第二天就有人给他说亲。', '回家先走给门房看。', '谢恩时多叩了一个头。']
const UNCAPPED = ['出殿时扶了一下门框。', '说原该如此，叩头比来时慢。', '谢了恩，回去没有同家里说。']
/** Only a soldier has scars to show. */
function sonTold(asker: OfficialRecord): number {
  const told = afresh('请托恩荫', [...SONS.keys()])
  return SONS[told] === SCARS && !_isWuOfficial(asker) ? afresh('请托恩荫', [...SONS.keys()]) : told
}
function forHisSon(id: string, son: string, wording = 0): Scene | undefined {
  const asker = freeOfficial(id)
  if (!asker?.post) return // his province may have fallen since
  const name = nameOf(asker)
  return {
    tag: '请托 · 恩荫',
    title: `${name} 为子弟求荫`,
    body: `${come(asker)}叩首说，犬子 ${son} 年长未立，乞念微劳，赐一荫官。\n${SONS[wording]!.replace(/{父}/g, name)}`,
    answers: [
      {
        t: '念其微劳，特予恩荫',
        hint: '荫官入候任（才具平庸、贪墨恐深）· 其忠+6 · 文官-2',
        change: { wenguan: -2 },
        also() {
          enlist(son, asker, { ability: int(20, 36), loyalty: int(60, 75), graft: int(30, 50) }, asker.name)
          gain(asker, 'loyalty', 6)
        },
        log: `准${name}请托：荫${son}`,
        said: `${son}领了冠带，${inTurn(CAPPED, id)}其忠+6，文官-2。`,
        ms: 5200,
      },
      {
        t: '荫叙自有定制，不可轻启幸门',
        hint: '其忠-2',
        also: () => loss(asker, 'loyalty', 2),
        log: `却${name}求荫之请`,
        said: `不准。${name}${inTurn(UNCAPPED, id)}其忠-2。`,
        ms: 4000,
      },
    ],
  }
}
scenes({ 'asks-for-a-protégé': forProtege, 'asks-for-his-village': forHisVillage, 'asks-for-his-son': forHisSon })

flagsHold({ _jcQtQ: number })
declare module '../../core/state' {
  interface Flags {
    /** the quarter of the last favour that was asked */
    _jcQtQ: QuarterNumber
  }
}
declare module '../register/official' {
  interface OfficialRecord {
    /** in office by his father's merit: whose */
    yin?: string
  }
}
