import { stampNow } from '../../core/calendar'
import type { Effect } from '../../core/effects'
import { marked } from '../../core/marks'
import { pick } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { hungry } from '../../core/reign/reported'
import { inSouth, southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'
import { afresh } from '../../core/wordings'
import type { BuiltMemorial } from '../../court/memorials/row'
import { partyStat } from '../offices/parties'

// One question of state, and each of the two great parties with its own answer. To grant one is to slight the other.

type Proposal = readonly [side: 0 | 1, words: string, effect: Effect]
interface Question {
  topic: string
  /** the matter may be over */
  while?: () => boolean
  asked: string
  /** what makes both of them right */
  told: readonly string[]
  proposals: readonly [Proposal, Proposal]
}
interface Rivalry {
  sides: readonly [string, string]
  from: string
  id: string
  shelved: string
  shelvedHint: string
  closing: readonly string[]
  questions: readonly Question[]
}

const COURT: Rivalry = {
  sides: ['东林', '浙党'],
  from: '内阁 · 两议并呈',
  id: 'liangyi_',
  shelved: '两议并寝，切责两党',
  shelvedHint: '烈度+6，两党各-3——连用则两造皆谓陛下寡断，文官、皇威俱损',
  closing: [
    '东林、浙党各具一疏，同日递到，封皮并排搁着。准了这一本，那一本的人就记下了；两本都留中，便两边都记下。争的早已不是这件事。',
    '两本的头一句都说，此事无关门户。准一本，得罪一门；都不准，得罪两门。',
    '东林的人站在东阶，浙党的人站在西阶，中间空着一条路，没有人肯走。',
    '递本的两位本是同年，从前同住一间庙，合盖一床被。今日进门，一前一后，隔着五步。',
    '两本当堂读了，读完没有人先开口。有人起身，把窗关上了一扇。',
    '这本说那本误国，那本说这本误国。「误国」二字，两本写得一样工整。',
    '两家的门生都候在午门外，等的是同一道旨，盼的是两样字。',
    '票拟的笔搁了半日，值房里互相让坐，没有人肯先写。',
  ],
  questions: [
    {
      topic: '辽饷筹措',
      while: () =>
        !inSouth() && !marked('liaoRetaken', '_czStopForever') && !S.flags.lxLevy && stampNow() - (S.arcs.arc_lx?.shownQ ?? 0) >= TWO_YEARS,
      asked: '辽左军兴，饷从何出？',
      told: [
        '户部算过：差的那一笔，加在田亩上，一亩不过多几厘；从盐引里挪，明年的盐商便要先看一看风色。',
        '边上来催饷的差官在户部廊下住了九日，自己带了锅。银子出在田里，百姓先知道；出在盐里，盐商先知道。',
      ],
      proposals: [
        [0, '暂加辽饷，事平即罢', { treasury: 12, people: -3 }],
        [1, '截留内使盐引羡余充饷', { treasury: 8, eunuch: -3 }],
      ],
    },
    {
      topic: '灾荒赈济',
      while: () => provHeld('京师(北直隶)') && hungry('京师(北直隶)'),
      asked: '北直大祲，赈恤之议起于朝。',
      told: [
        '有司报上来的饥民册，比去年的丁册还厚。粥厂支在城外，城里米铺照旧一日三价。',
        '发银的怕银子走不到村口，劝捐的怕米走不出大门。两边都说得对，锅还是空的。',
      ],
      proposals: [
        [0, '往后俱出太仓，御史监放', { treasury: -10, people: 4 }],
        [1, '劝分义捐，令绅富出粟', { people: 2, gentry: -3 }],
      ],
    },
    {
      topic: '漕粮改折',
      while: () => !inSouth() && !marked('haiYun'),
      asked: '漕运维艰，改折之议屡起。',
      told: [
        '一石米从江南运到通州，路上要吃掉一石半。改折省的是脚价，空的是京仓。',
        '米在路上要漏，银子在路上不漏。守仓的老军只问一句：真到要米的那一日，银子煮不煮得烂？',
      ],
      proposals: [
        [1, '暂准改折三成，纾民力', { treasury: 5, grain: -8 }],
        [0, '漕粮天庾正供，不可轻议', { grain: 4, treasury: -3 }],
      ],
    },
    {
      topic: '边防任将',
      while: () => !inSouth() && !marked('liaoRetaken'),
      asked: '边关将帅之选，两造各举其人。',
      told: ['一个会写条陈，从没见过死人；一个见惯了死人，条陈是请人代写的。', '一个到任先修文庙，一个到任先修灶。两份履历都是真的，都只写了一半。'],
      proposals: [
        [0, '用东林所举，文臣节制', { army: 2 }],
        [1, '用浙党所举，宿将久任', { army: 2, wenguan: -2 }],
      ],
    },
  ],
}
const SOUTH: Rivalry = {
  sides: ['清流', '军门'],
  from: '行在内阁 · 两议并呈',
  id: 'liangyi_nm_',
  shelved: '两议并寝，切责两造',
  shelvedHint: '烈度+6，两造各−3——连用则两造皆谓陛下寡断，文官、皇威俱损',
  closing: [
    '清流、军门各执一疏，谁也不让。准此则彼怨，俱寝则俱怨。行在的每一两银、每一个兵，只够站在一边。',
    '清流说军门要饷不要脸，军门说清流要脸不要城。两本都押在镇尺底下，镇尺只有一条。',
    '说话的都指着北边。北边的事，要先看今日准谁的。',
    '两本先后进来，隔了一盏茶。后到的说，先到的那本抄了他的题目。',
    '廊下站着两班人，中间空出一条路，给传旨的走。',
    '两造都说愿以身家保此议。户部把身家记下来，合在一处，不足一月之饷。',
  ],
  questions: [
    {
      topic: '义旅与官军之饷',
      asked: '义旅与正额官军争饷于朝。',
      told: [
        '义旅的人卖了田来的，袖口还沾着自家的泥；官军的袖口干净，刀都磨过。',
        '义旅按乡里站队，官军按入伍的年份站队。两边都站得很齐，都看着同一口银箱。',
      ],
      proposals: [
        [0, '饷先给义旅——毁家纾难者不可负', { people: 4, army: -2 }],
        [1, '饷先给官军——战阵还须正兵', { army: 3, people: -3 }],
      ],
    },
    {
      topic: '战守之争',
      asked: '军前进止未定，或主固守、或主浪战求胜。',
      told: [
        '主守的说城中尚有三月之粮，主战的说三月之后呢。两句话都没有人答得上来。',
        '城头添了几口大锅。主守的说是备久困，主战的说吃饱了正好出城。',
      ],
      proposals: [
        [0, '持重固守，蓄力待时', { army: 2, zhengtong: -2 }],
        [1, '即日浪战，以战求存', { army: 4, grain: -15 }],
      ],
    },
    {
      topic: '招抚绿营之议',
      asked: '清占区旧军遣使通款，请赦其罪、许其反正。',
      told: ['来使带着旧日的腰牌。牌子是真的，拿牌子的人换过两回主子。', '来的人把辫子盘在帽里，先问的不是官职，是几时能剪。'],
      proposals: [
        [0, '广开赦门，来者不拒', { zhengtong: 4, wenguan: 2 }],
        [1, '严核其人，非百战旧部不收', { intel: 4, zhengtong: -2 }],
      ],
    },
    {
      topic: '行在兴作',
      asked: '行在缮治之费与前线军需争银。',
      told: ['正殿漏雨，朝参时百官绕着水盆站班；前线来的军报，也是湿的。', '工部看过殿柱，说还撑得一年；兵部看过药桶，说只够放三日。'],
      proposals: [
        [0, '先军后政，行在从简', { treasury: 6, zhengtong: -2 }],
        [1, '朝廷威仪不可太陋', { treasury: -6, zhengtong: 3 }],
      ],
    },
  ],
}

const titleOf = (topic: string): string => `两议之折 · ${topic}`

/** between two stamps; the same question comes no sooner */
const TWO_YEARS = 20
/** The question that has rested longest. Nothing while one of the two has nobody at court. */
export function buildLiangyi(): BuiltMemorial | null {
  const { sides, questions, from, id, shelved, shelvedHint, closing } = southernScenario() ? SOUTH : COURT
  const stat = partyStat()
  if (sides.some((party) => !stat[party])) return null
  const heard = ({ topic }: Question): number => S.memCool[titleOf(topic)] ?? 0
  const open = questions.filter((question) => question.while?.() ?? true)
  if (!open.length) return null
  const longest = Math.min(...open.map(heard))
  if (stampNow() - longest < TWO_YEARS) return null
  const { topic, asked, told, proposals } = pick(open.filter((question) => heard(question) === longest))
  S.memCool[titleOf(topic)] = stampNow()
  return {
    id: id + topic,
    from,
    title: titleOf(topic),
    text: `${asked}${afresh(titleOf(topic), told)}\n${afresh(id, closing)}`,
    choices: [
      ...proposals.map(([side, words, effect]) => {
        const [faction, opposite] = [sides[side], sides[1 - side]!]
        return {
          t: `${words}（${faction}案）`,
          hint: `${faction}+4，${opposite}-4 · 烈度+3`,
          effect,
          loy: { faction, delta: 4, opposite },
          _heat: 3,
        }
      }),
      {
        t: shelved,
        hint: shelvedHint,
        effect: { authority: 2 },
        loy: { faction: sides[0], delta: -3 },
        loyB: { faction: sides[1], delta: -3 },
        _heat: 6,
        _qiqin: 1,
      },
    ],
  }
}
