import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { chance, int, pick } from '../../core/random'
import { officialAge } from '../../core/reign/age'
import { southernScenario } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { inTurn } from '../../core/wordings'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, isFree } from '../register/out-of-office'
import { _entryPin } from '../register/ranks'

// An official in the provinces asks for something that is not his business: a post for a protégé, a tax for his village, a cap for his son.

const QUIET = 2
/** old enough to have a grown son */
const FATHER = 40
const SURNAMES = [...'赵钱孙李周吴郑王冯陈褚卫蒋沈韩杨']
const GIVEN = ['世泽', '国桢', '之屏', '嗣徽', '家骏', '士彦', '梦麟', '汝楫', '弘图', '维城', '祚昌', '承恩']

/** Nobody gets a name that another bears, or history would take him for that other. */
export function _qtName(surname?: string): string {
  const used = new Set(S.officials.map(({ name }) => name))
  const names = (surname ? [surname] : SURNAMES).flatMap((first) => GIVEN.map((given) => first + given)).filter((name) => !used.has(name))
  return names.length ? pick(names) : `${surname ?? pick(SURNAMES)}${pick(GIVEN)[0]}${pick(GIVEN)[1]}`
}

export function jcQingtuo(): boolean {
  if (southernScenario() || _q4(S.flags._jcQtQ) + QUIET > _q4Now() || !chance(0.2)) return false
  const posted = S.officials.filter((official) => official.post && isFree(official))
  if (!posted.length) return false
  S.flags._jcQtQ = _q4Now()
  const asker = pick(posted)
  const wish = pick(['protégé', 'tax', ...(officialAge(asker) >= FATHER ? ['son'] : [])])
  if (wish === 'tax') return raise('asks-for-his-village', asker.id)
  return wish === 'son' ? raise('asks-for-his-son', asker.id, _qtName(asker.name[0])) : raise('asks-for-a-protégé', asker.id, _qtName())
}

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
  ['说门生 {生} 随他在任上三年，陪客、挡酒、看风水，样样妥帖。公事一件没有提。', '会挡酒的人，朝廷里已经不少。'],
]
function forProtege(id: string, protege: string): Scene | undefined {
  const asker = freeOfficial(id)
  if (!asker) return
  const name = nameOf(asker)
  const [asked, thought] = inTurn(PROTEGES, id)
  return {
    tag: '请托 · 关节',
    title: `${name} 为门生求缺`,
    body: `${name}${asked.replace('{生}', protege)}\n允了，${name}记你的情（忠+5），候任册上多一个庸才，清议要说话（文官-1）。\n${thought}`,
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
        said: `${protege}入候任之册。谢恩的帖子先送到了${name}府上。其忠+5，文官-1。`,
        ms: 5200,
      },
      {
        t: '名器不可假人——婉言辞却',
        hint: '其忠-3',
        also: () => loss(asker, 'loyalty', 3),
        log: `却${name}请托`,
        said: `你说文章尚可，再读几年。${name}笑着收回那页纸，折得很小。其忠-3。`,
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
]
function forHisVillage(id: string): Scene | undefined {
  const asker = freeOfficial(id)
  if (!asker) return
  const name = nameOf(asker)
  return {
    tag: '请托 · 乡党',
    title: `${name} 为乡党请免赋`,
    body: `${name}为桑梓乞恩：去岁歉收，请免本乡一季之赋，计银十万。\n${inTurn(VILLAGES, id)}`,
    answers: [
      {
        t: '特旨蠲免其乡一季之赋',
        hint: '国库-10 · 士绅+2 · 其忠+4',
        why: S.treasury < REMISSION && '太仓不足十万——无赋可蠲。',
        change: { treasury: -REMISSION, gentry: 2 },
        also: () => gain(asker, 'loyalty', 4),
        log: `准${name}请托：蠲其乡赋`,
        said: `免赋的告示贴在${name}家祠堂门口。国库-10，士绅+2，其忠+4。`,
        ms: 4800,
      },
      {
        t: '天下处处告灾，独蠲其乡，何以服众',
        hint: '士绅-1 · 其忠-2',
        change: { gentry: -1 },
        also: () => loss(asker, 'loyalty', 2),
        log: `却${name}蠲赋之请`,
        said: `不准。${name}回乡书信里写：「上意甚坚，非吾不力。」士绅-1，其忠-2。`,
        ms: 4200,
      },
    ],
  }
}

function forHisSon(id: string, son: string): Scene | undefined {
  const asker = freeOfficial(id)
  if (!asker) return
  const name = nameOf(asker)
  return {
    tag: '请托 · 恩荫',
    title: `${name} 为子弟求荫`,
    body: `${name}叩首，说犬子 ${son} 年长未立，乞念微劳，赐一荫官。\n问他可读书，答「略识之无」；问他可习武，答「体弱」；问他平日做什么，${name}想了想：「孝顺。」`,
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
        said: `${son}领了冠带，第二天就有人给他说亲。其忠+6，文官-2。`,
        ms: 5200,
      },
      {
        t: '荫叙自有定制，不可轻启幸门',
        hint: '其忠-2',
        also: () => loss(asker, 'loyalty', 2),
        log: `却${name}求荫之请`,
        said: `不准。${name}出殿时扶了一下门框。其忠-2。`,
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
