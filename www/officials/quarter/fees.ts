import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { type Change, change, fxText } from '../../core/effects'
import { chance, pick } from '../../core/random'
import { signed } from '../../core/reign/figures'
import { provHeld } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { number, register } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { sundry } from '../../core/sundries'
import { inTurn } from '../../core/wordings'
import { isBehind } from '../../realm/map/spoken-of'
import { mostGraft } from '../register/hearts'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'

// What clerks and ministers take by custom. From 1630 on the court asks now and then whether one of these fees shall go.

const FROM = 1630
const ODDS = 0.22
const NEVER = -99

interface Fee {
  /** quarters until the same question may return */
  rests: number
  /** there is nothing left to ask */
  settled?: () => boolean
  tag: string
  title: string
  cases: readonly Case[]
  answers: readonly Ruling[]
}
/** One yamen where the fee was found, and what became of it by either ruling. */
interface Case {
  body: readonly [string, string]
  said: readonly [string, string]
}
interface Ruling {
  t: string
  change: Change
  /** what it does to each official who is alive and free */
  graft?: number
  loyalty?: number
  /** only to those who are less loyal than this */
  below?: number
  /** effects beyond the meters, in words, and what brings them about */
  lasting?: string
  also?: () => void
  log: string
  ms: number
}

const FEES: Readonly<Record<string, Fee>> = {
  huohao: {
    rests: 8,
    settled: () => ['厘', '禁'].includes(S.flags.lougui ?? ''), // the ministry's yearly ruling covers it
    tag: '陋规 · 火耗',
    title: '火耗之革',
    cases: [
      {
        body: [
          '户部查火耗，取了登州一县为样。乡民该纳银一两，县里收一两二钱五分，说熔银有折损。乡民不肯走，要看着熔。当堂生火，熔出来还有一两二钱四分。县吏说：今日火好。',
          '部臣说，多收的银子养着各县的书办、门子。革了它，这些人要闹，岁入先短八万两，得由太仓垫上。不革，百姓年年替那炉火添柴。',
        ],
        said: [
          '诏到之日，各县把旧戥子收进后堂，换出一副新的。百姓带着自家的秤来对，对了三家才肯交银。短少的数目，由太仓补足',
          '火耗照旧。登州那乡民听完告示，问县吏明日火好不好',
        ],
      },
      // 衙前唯一的银铺 · 炉是银匠的，火是老爷的 · 熄了炉改打锄头
      {
        body: [
          '户部查火耗，取了保定一县为样。百姓交的是碎银，须先在衙前那家银铺倾成整锭。银铺收三分，柜上再收三分。问银匠炉子是谁的，银匠说：炉是小人的，火是老爷的。',
          '部臣说，一县上下靠这炉火吃饭的有四十多口。熄了它，岁入先短八万两，得由太仓垫上。不熄，秋收以后，乡里人还是先听见风箱响。',
        ],
        said: [
          '衙前那家银铺当日熄了火，银匠改打锄头，头一把卖给了来完粮的人。短少的数目，由太仓补足',
          '银铺照旧开炉。有个乡民自己背了一捆柴来，问能不能少算一分火',
        ],
      },
      // 两县的火耗，差了两钱八 · 少收的那一县炉子坏了 · 早晚会修好
      {
        body: [
          '户部把邻着的两县并排写在一页上：一县每两加收二分，一县加收三钱。派人去问那收二分的知县，有什么善政。知县想了半天，说炉子坏了，一直没有修。',
          '部臣说，收三钱的那县养着二十个书办，革了火耗，岁入先短八万两，太仓须垫。不革，坏了的炉子也总会修好。',
        ],
        said: [
          '收二分的那县接了诏，把坏炉子搬出来垫了井台。收三钱的那县吵了半个月，走了九个书办。短少的数目，由太仓补足',
          '火耗照旧。到了秋天，收二分的那县也报来一笔修炉子的银子',
        ],
      },
    ],
    answers: [
      {
        t: '下诏革火耗',
        change: { treasury: -8, people: 2, wenguan: -2, gentry: -2 },
        graft: -2,
        lasting: '两年内贪墨滋长减半',
        also() {
          S.flags._geHuohao = S.year + 2
        },
        log: '革火耗',
        ms: 5200,
      },
      {
        t: '火耗循旧例',
        change: { people: -1 },
        graft: 1,
        log: '火耗循旧',
        ms: 4600,
      },
    ],
  },
  linjian: {
    rests: 8,
    settled: () => !!S.flags._geLinjian,
    tag: '陋规 · 漕政',
    title: '淋尖踢斛之禁',
    cases: [
      {
        body: [
          '临清仓收粮，斛面堆成尖，仓役再踢一脚，洒下来的不算你的。斛下先铺好一张席。这张席归谁，正月里讲价，去年讲到四十两。今年没有讲：管仓的自己要了。',
          '户部说，严禁此风，眼下就能多收五万石。只是仓役断了想头，河南、山东的粮户要受他们刁难。由他去，仓里还得再短三万石。',
        ],
        said: ['官斛一律刮平，席子当众卷走。仓役蹲在地上拾米，头一回是往仓里拾', '斛照旧踢，席照旧铺。盘仓时短了一截，账上注了两个字：风大'],
      },
      // 仓役右脚的靴 · 比左脚早坏半年，公家补了十一年 · 他踢的是什么
      {
        body: [
          '通州仓有个仓役，右脚的靴子总比左脚早坏半年，公家年年替他补一只。补到第十一年，才有人问起，他拿右脚做什么。',
          '一脚下去，斛里的米沉一寸，再添满，一斛便多收四升。户部说，严禁此风，眼下就能多收五万石。只是仓役断了想头，河南、山东的粮户要受他们刁难。由他去，仓里还得再短三万石。',
        ],
        said: ['官斛一律刮平。那仓役领了一双新靴，头一回两只一起旧下去', '斛照旧踢。入冬以前，公家又补了一只右脚的靴子'],
      },
      // 砖缝里的米 · 老妇们等着扫 · 落地的归仓役，进了缝的归她们
      {
        body: [
          '德州水次仓外，收粮的日子总坐着三十来个老妇，各带一把短扫帚。一斛踢下来，落在席上的归仓役，滚进砖缝的归她们。问她们一日扫得多少，说看今日是谁的脚。',
          '户部说，禁了踢斛，眼下就能多收五万石。可仓役要把气出在河南、山东的粮户身上。由他去，仓里还得再短三万石。',
        ],
        said: ['斛面刮平那天，砖缝里没有米。老妇们坐到晌午，仓里煮了一锅粥抬出来', '斛照旧踢。仓外的扫帚，比去年多了几把'],
      },
    ],
    answers: [
      {
        t: '严禁淋尖踢斛',
        change: { grain: 5 },
        graft: -1,
        lasting: '河南、山东动乱+2 · 此后每季仓粮+1万石',
        also() {
          S.flags._geLinjian = 1
          for (const name of ['河南', '山东'].filter(provHeld)) {
            const province = S.provinces[name]!
            province.unrest ??= 30
            gain(province, 'unrest', 2)
          }
        },
        log: '禁淋尖踢斛',
        ms: 5200,
      },
      {
        t: '且由他去',
        change: { grain: -3 },
        graft: 1,
        log: '淋尖踢斛不问',
        ms: 4600,
      },
    ],
  },
  baoju: {
    rests: 6,
    tag: '陋规 · 官场',
    title: '苞苴节敬之问',
    cases: [
      {
        body: [
          '内阁呈上今年的节礼册，问收不收。头一行写「清风两袖」，是一件旧布袍，袖中各缝了五十两。第二行「寒梅一枝」，四个人才抬进来。',
          '吏部替京官说话：主事一月的俸，买不起半车炭，过冬就指望这个。翻到册末，有一行「薄粥一碗」。揭开盖子，是粥。',
        ],
        said: [
          '礼册抄成大字，贴在朝堂外，谁送的，送给谁，人人念得出。送粥的知县也在榜上，有人替他把那一行描粗了',
          '「清风」「寒梅」都分下去了，各部谢恩。只剩那碗粥没有人领，内侍端回了乾清宫',
        ],
      },
      // 长安门外的骡子 · 进去驮酒，出来驮空坛 · 有一家的空坛比满坛重
      {
        body: [
          '节前，长安门外的骡子比轿子还多。锦衣卫数了三日：驮进去的是酒，驮出来的是空坛。有一家的空坛比满坛还重，骡子走到街口，跪下了。',
          '吏部说，京官俸薄，一家的柴米都在这些坛子里。都察院一位老御史说，他家去年退过三回，第四回，送礼的老仆坐在门槛上哭，说老爷不收，小的回不去。',
        ],
        said: ['骡子在长安门外排着队掉头。那只最重的坛子半路裂了，地上没有酒', '坛子按品级分到各部。户部分得最重的一只，抬的人都说好酒，没有人开'],
      },
      // 门上贴着有恙不见客 · 门缝里塞进一百四十张帖子 · 炭烧完了
      {
        body: [
          '礼部有个主事，门上贴着「有恙，不见客」，贴了三年，人人知道他没病。今年门缝里还是塞进来一百四十张礼帖。他抄成一单呈上来，问该退给谁。',
          '吏部说，一张帖子不过夹着二三两，真要都退，京里的炭行先关门。单子末尾，那主事自己添了一行小字：臣家炭已尽。',
        ],
        said: [
          '礼帖原封贴回各家门上，清早一开门便看见。那主事得了官炭二百斤，照价扣俸',
          '礼帖里的银子分赐各部。那主事分得二两，买了炭，把门上的字揭了',
        ],
      },
    ],
    answers: [
      {
        t: '严辞却敬，榜示朝堂',
        change: { wenguan: 1 },
        graft: -2,
        loyalty: -2,
        log: '却节敬',
        ms: 5200,
      },
      {
        t: '照单全收，分赐群臣',
        change: { authority: -1 },
        graft: 1,
        loyalty: 2,
        log: '收节敬分赐',
        ms: 4800,
      },
    ],
  },
  guanshuo: {
    rests: 6,
    tag: '陋规 · 请托',
    title: '关说之拒',
    cases: [
      {
        body: [
          '吏部考功司奏：今年考满的册子还没开，说情的信先收了一匣。有部堂的，有国公的，也有宫里递出来的。三十七封都替同一个知府说话，封封写着「与此人素不相识」。',
          '司官说，全驳回去，要得罪半个朝堂；拣几件准了，明年的信得用车拉。匣底还压着一封，是那知府自己写的：请照实考。',
        ],
        said: ['三十七封信贴在考功司门外。写信的人上朝，都改走了另一条巷子', '准了四件，那知府是头一件。他托人来问，自己写的那封信，能不能还给他'],
      },
      // 司官的母亲做寿 · 四十位同乡轮流剥桂圆 · 她把名字都记住了
      {
        body: [
          '吏部考功司的郎中替母亲做寿，来了四十位不认得的同乡。席上没有一个人提考满，只轮着替老太太剥桂圆，剥一颗，报一遍自家老爷的姓名。',
          '郎中说，母亲回房，把四十个名字背了一遍，一个不差；她平日连孙子也会叫错。全驳回去，要得罪半个朝堂；拣几件准了，明年还得做寿。',
        ],
        said: ['四十个名字榜在考功司门外，次序是老太太背的。她说，明年的寿酒只摆一桌', '准了四件。老太太问，桂圆剥得最干净的那一位，得了没有'],
      },
      // 六个轿夫替主人说情 · 他好在哪里：常自己走 · 抬着空轿回去
      {
        body: [
          '考功司门外跪着六个轿夫，替一位要考下等的知州说情。问他们老爷好在哪里，六个人商量了一阵，说他常自己走路。',
          '同一日，匣里还收了二十几封信，封封有来头。司官说，信若驳了，轿夫也得驳；轿夫若准，明日来跪的就不是真轿夫了。',
        ],
        said: ['写信的人都榜了名。轿夫没有名字可榜，抬着空轿回去，知州在后头走着', '准了四件，都是信上的。轿夫们不识字，站在榜下，等人念给他们听'],
      },
    ],
    answers: [
      {
        t: '一概驳回，榜其名',
        change: { authority: 1, wenguan: 1 },
        loyalty: -3,
        below: 45,
        log: '驳关说',
        ms: 5000,
      },
      {
        t: '择情而允，各还人情',
        change: { wenguan: -1 },
        graft: 1,
        loyalty: 2,
        log: '允关说数件',
        ms: 4800,
      },
    ],
  },
}

export function louguiTick(report: Report): void {
  if (S.flags._geLinjian) sundry(report, '刮平斛面', { grain: 1 })
  if (S.dead || southernScenario() || S.year < FROM) return
  const now = _q4Now()
  const drawn = S.flags._lougui ?? {}
  const due = Object.keys(FEES).filter(
    (id) => now - (drawn[id] ?? NEVER) >= FEES[id]!.rests && !FEES[id]!.settled?.() && !isBehind(FEES[id]!.answers) && openCases(FEES[id]!).length,
  )
  if (!due.length || !chance(ODDS)) return
  const id = pick(due)
  S.flags._lougui = { ...drawn, [id]: now }
  raise(id)
  report.line(`陋规之议：${FEES[id]!.title}——候御前亲裁。`)
}

// ---- the emperor rules

const openCases = ({ cases }: Fee): Case[] => cases.filter((one) => !isBehind(one))
function sceneOf(fee: Fee): Scene | undefined {
  if (fee.settled?.()) return // since it was raised, by the ministry's yearly question
  const { tag, title, answers, cases } = fee
  const open = openCases(fee)
  const { body, said } = inTurn(open.length ? open : cases)
  return { tag, title, body: body.join('\n'), answers: answers.map((ruling, i) => answerOf(ruling, said[i]!)) }
}

function answerOf(ruling: Ruling, said: string): Answer {
  const { t, log, ms, lasting, also } = ruling
  const beyond = [onOfficials(ruling), lasting]
  return {
    t,
    hint: told(ruling.change, beyond),
    log,
    also() {
      const moved = change(ruling.change)
      for (const official of S.officials) if (isFree(official)) teach(official, ruling)
      also?.()
      tip(`${said}（${told(moved, beyond)}）。`, ms)
    },
  }
}
const told = (by: Change, beyond: readonly (string | undefined)[]): string => [fxText(by), ...beyond].filter(Boolean).join(' · ')

function onOfficials({ graft, loyalty, below }: Ruling): string {
  const whom = below ? `忠不满${below}者` : '百官'
  return [graft && `${whom}贪墨${signed(graft)}`, loyalty && `${whom}忠心${signed(loyalty)}`].filter(Boolean).join(' · ')
}

function teach(official: OfficialRecord, { graft = 0, loyalty = 0, below = 101 }: Ruling): void {
  official.graft ??= 25
  official.loyalty ??= 50
  if (official.loyalty >= below) return
  if (graft > 0) gain(official, 'graft', graft, mostGraft(official))
  else if (graft) loss(official, 'graft', graft)
  if (loyalty > 0) gain(official, 'loyalty', loyalty)
  else if (loyalty) loss(official, 'loyalty', loyalty, 5)
}

scenes(Object.fromEntries(Object.entries(FEES).map(([id, fee]) => [id, () => sceneOf(fee)])))

flagsHold({ _lougui: register(number) })
declare module '../../core/state' {
  interface Flags {
    /** when each fee was last asked about */
    _lougui: Record<string, QuarterNumber>
    /** grain is measured level: the granary gains a little every quarter */
    _geLinjian: 1
  }
}
