import { log } from '../../../../../core/guard'
import { chance, pick } from '../../../../../core/random'
import { provHeld } from '../../../../../core/reign/lands'
import { flagsHold } from '../../../../../core/saves/check'
import { record } from '../../../../../core/saves/shapes'
import { type Scene, scenes } from '../../../../../core/shell/scene'
import { gain, loss, own, S } from '../../../../../core/state'
import { afresh, inTurn } from '../../../../../core/wordings'
import { PROV_ADJ } from '../../../../../military/armies/falling/neighbours'
import { _wzFlipFu } from '../../../../../military/raids/prefectures/seizing'
import { bandIn } from '../../../../../military/rebels/bands'
import { isCalm } from '../../../../../military/register/calm'
import { strengthen } from '../../../../../military/register/enemy'
import { plainName } from '../../../../../realm/map/names'
import { countRelief, endDisaster, relievedLately } from '../../../../../realm/provinces/land/relieved'
import type { ProvinceRecord } from '../../../../../realm/provinces/province'
import { askFirst, ownProvinces, type Turn, turnedOut } from '../turn'

// A hungry province is a matter of grain in the first quarter, of roads in the second, and of soldiers in the third.

const FED = [
  '几家大户在门外搭了粥棚。知府亲题匾额，一户一块，写到后来，没有捐的也来问价。',
  '大户们推了半日，推出一个最小气的来。他捐了一百石，别家只好都捐一百零一石。',
  '有一户开了仓，开的是陈米。排队的人闻了闻，说比去年树皮好，排得更齐了。',
]
const NOT_FED = ['地方官回奏「劝捐无成」', '大户们回说，自家今年也要过年', '劝捐簿送了回来，头一行是知县自己的名字，底下都空着']

interface Famine {
  id: string
  prov: string
  /** 0 hunger, 1 people on the roads */
  step: number
}
const DROUGHT = 'drought'
const HARSHNESS: Readonly<Record<string, number>> = { easy: 0.5, hard: 1.5, iron: 1.8 }

export function followFamine(turn: Turn): void {
  const famine = S.flags.crisis
  if (famine) worsen(famine, turn)
  else if (S.year >= 1630 && chance(0.1 * (own(HARSHNESS, S.diff) ?? 1))) breakOut(turn)
}

const isHungry = ({ disaster, unrest }: ProvinceRecord): boolean => !!disaster || unrest >= 68
function breakOut(turn: Turn): void {
  const hungry = ownProvinces().filter(([, province]) => isHungry(province))
  if (!hungry.length) return
  const [prov] = pick(hungry)
  S.flags.crisis = { id: DROUGHT, prov, step: 0 }
  askFirst(turn, 'press-famine', prov)
}

function worsen(famine: Famine, turn: Turn): void {
  const { id, prov } = famine
  const isKnown = id === DROUGHT && !!own(S.provinces, prov)
  if (!isKnown) log('yaliCrisis', `nobody knows ${id} in ${prov}`)
  if (!isKnown || !provHeld(prov) || !isHungry(S.provinces[prov]!)) return over()
  famine.step++
  if (famine.step === 1) takeToTheRoads(prov, turn)
  else rise(prov, turn)
}
function over(): void {
  delete S.flags.crisis
}

function takeToTheRoads(prov: string, turn: Turn): void {
  const province = S.provinces[prov]!
  gain(province, 'unrest', 10)
  if (province.popN) loss(province, 'popN', province.popN * 0.05, 10)
  for (const near of (own(PROV_ADJ, prov) ?? []).slice(0, 2)) if (provHeld(near)) gain(S.provinces[near]!, 'unrest', 4, 95)
  askFirst(turn, 'press-refugees', prov)
}

const FIRST_DAY = [
  '头一座被打开的是常平仓，里头只有账册。',
  '头一面旗是床单，字是塾师写的，写完他也跟着走了。',
  '头一日只围了县衙，没有人敢进去；第二日，里头的人先翻墙走了。',
]
function rise(prov: string, { report }: Turn): void {
  const place = plainName(prov)
  const note = '先是讨粮，后是抢粮。揭竿那天，许多人手里真的只有一根竿。'
  strengthen(bandIn(prov, { name: `${prov}流寇`, leader: '饥民渠帅', supply: 45, support: 40, note }), 2)
  gain(S.provinces[prov]!, 'unrest', 8)
  loss(S, 'authority', 3)
  _wzFlipFu(prov, 'lost', 1, report)
  over()
  S.log.push(`${place}饥民揭竿`)
  report.line(`${place}饥民揭竿而起。${afresh('饥民揭竿', FIRST_DAY)}（寇+2万、皇威-3）剿抚之事，在【军务】。`, 'warning thrive', [prov])
}

// ---- the two questions

const isAt = (prov: string, step: number): boolean => S.flags.crisis?.prov === prov && S.flags.crisis.step === step && provHeld(prov)

const HUNGER = [
  '集上的锅便宜，一口只换三个饼。卖锅的人说，留着也无物可煮。',
  '树皮剥到了一人高，再往上要用梯子。租梯子的收半捧榆面。',
  '学塾散了，先生挨家退束脩，退的是去年的豆子。有一家没有人来开门。',
  '磨坊立了规矩：糠先给人，后给牛。昨日起，没有人牵牛来了。',
  '媒婆这一季只说远亲，越远越好，问的都是那边吃什么。',
  '有个老妇把种子缝在衣襟里，饿了十日，没有拆线。',
]
const ARRIVED = [
  '先煮粥，后点名。集上的锅价三日里涨了四倍。',
  '扛米的人空着肚子走了一夜，没有一袋破口。',
  '头一锅煮稀了，没有人说。第二锅稠了，锅底刮得最响。',
  '里长按户敲门，有几家敲了很久才开，都以为是催粮的。',
]
/** where water took the harvest */
const FLOODED = [
  '水退了，集上卖的都是捞来的东西。有人认出自家的箱子，还了价，又买回去。',
  '学塾漂走了门板，先生站在屋顶上点名。点到的都应了，只是没有一个坐得下来。',
  '谷种吊在梁上，水涨到梁下三寸，停了。守种的人在屋脊上坐了十日，下来先摸种子。',
  '牛比人先上了堤。夜里有人数过，天亮时人还是那些，牛少了一半。',
]
const IN_TIME = [
  '此时赈之，一纸诏书、几车米而已。再迟一季，人便上了路；再迟两季，路上的人便有了旗。',
  '眼下要的是粥。下一季要的是路费，送他们回家；再下一季，要的是兵。',
  '村里的人还在村里，等的是米车。等过了这一季，便要到路上去找他们；再过一季，是他们来找官府。',
]
const HARVESTS: readonly (readonly [disaster: RegExp, title: string, harvest: string])[] = [
  [/水|河|雨|海/, '田庐尽没', '禾稼尽没于水'],
  [/旱|蝗/, '赤地千里', '禾稼无收'],
  [/^/, '米尽人饥', '仓廪已空，市无粜者'],
]
const CROWDED = ['抢米市，塞官道', '过一集，空一集', '拆了路亭烧火']
const ROADS = [
  '驿卒说，前头的人问路，后头的人只跟着脚印走。\n此时给粮给种，多半还肯回去：他们把门锁了，钥匙还挂在脖子上。',
  '守关的兵隔着门问从哪里来，听出是乡音，没有再问。\n此时给粮给种，多半还肯回去：有人一路背着犁头，饿成这样也没有卖。',
  '桥上挤断了栏杆，没有人骂，只把孩子往中间递。\n此时给粮给种，多半还肯回去：他们一路数着桥，怕忘了回来的路。',
  '邻省贴了告示不许入境，识字的念给大家听，念完，众人坐了下来。\n此时给粮给种，多半还肯回去：天上若下一场雨，不用赶，自己会起身。',
]
const HOME = ['有人到家才想起，钥匙路上换了饼，便卸了门板进去。', '头一个进村的先不回家，挨门敲过去，看还有谁在。']
const GATHERED = ['流民已聚至数万，有饥民渠帅者出入其间', '流民夜里也点名了，点名的人骑着驿马', '流民各营换了口令，问的是「粮」，答的也是「粮」']
function hunger(prov: string): Scene | undefined {
  const province = S.provinces[prov]!
  if (!isAt(prov, 0) || !isHungry(province)) return // the same settlement may have ended it
  const place = plainName(prov)
  const { disaster, disasterLv } = province
  const harm = disaster && disasterLv !== '较轻' ? disaster : '' // a light one leaves something on the fields
  const [, title, harvest] = HARVESTS.find(([signs]) => signs.test(harm))!
  return {
    tag: '荒政 · 警',
    title: `${place}${title}`,
    must: true,
    body: `${place}巡按奏：臣境${disaster ? `苦${disaster}，` : ''}${relievedLately(prov) ? harvest.replace('仓廪已空', '前番赈米已尽') : harvest}。${inTurn(title === '田庐尽没' ? FLOODED : HUNGER)}\n${inTurn(IN_TIME)}\n<b>荒→流→变，史之覆辙也。</b>`,
    answers: [
      {
        t: '立发赈恤，毋使一夫失所',
        hint: '漕粮-15（不足则以国库-12采买）· 其省动乱-8、民心+2 · 患消于萌',
        why: S.grain < 15 && S.treasury < 12 && '粮库两绌',
        change: S.grain >= 15 ? { grain: -15 } : { treasury: -12 },
        also() {
          loss(province, 'unrest', 8, 5)
          gain(province, 'morale', 2)
          countRelief(prov)
          if (province.disaster && chance(0.5)) endDisaster(province)
          over()
        },
        log: `赈${place}大灾于萌`,
        said: `米到${place}，${inTurn(ARRIVED)}（动乱-8、民心+2）`,
        ms: 4600,
      },
      {
        t: '责成地方，就地劝赈',
        hint: '不费分毫 · 五成而解，五成而流——看彼处父母官了',
        also() {
          const log = `责${place}地方劝赈`
          if (!chance(0.5)) return turnedOut(`${afresh('劝捐无成', NOT_FED)}——灾黎已渐聚于野。`, 4000, log)
          loss(province, 'unrest', 3, 5)
          over()
          turnedOut(`${place}${afresh('劝赈', FED)}（动乱-3）`, 4600, log)
        },
      },
      {
        t: `${isCalm() ? '诸务方繁' : '军兴方殷'}，无暇顾及`,
        hint: '记档候办——下季流民啸聚',
        said: '奏疏归了档。书办在封皮上注「候办」，又在旁边给下一本留了空：下一本要报的，怕是民变。',
        ms: 4200,
      },
    ],
  }
}

function refugees(prov: string): Scene | undefined {
  if (!isAt(prov, 1)) return
  const province = S.provinces[prov]!
  const place = plainName(prov)
  return {
    tag: '荒政 · 流',
    title: `${place}流民啸聚`,
    must: true,
    body: `${place}饥民数万离乡，${inTurn(CROWDED)}，邻省闭了关津。${inTurn(ROADS)}再迟，收留他们的便是流寇。`,
    answers: [
      {
        t: '发仓赈济，编遣归农',
        hint: '漕粮-20 · 其省动乱-12、民心+3 · 此患遂解',
        why: S.grain < 20 && '漕粮不足二十万石',
        change: { grain: -20 },
        also() {
          loss(province, 'unrest', 12, 5)
          gain(province, 'morale', 3)
          countRelief(prov)
          over()
        },
        log: `赈${place}流民，编遣归农`,
        said: `十户一牌，给粮给种，分道还乡。${inTurn(HOME)}（动乱-12、民心+3）`,
        ms: 4600,
      },
      {
        t: '驱回原籍，毋令久聚',
        hint: '皇威-2 · 五成遣散，五成激变——省钱粮，然赌运气',
        change: { authority: -2 },
        also() {
          const log = `驱${place}流民`
          if (!chance(0.5)) return turnedOut('驱之愈急，聚之愈坚——流民殴杀胥吏，夺械而起！', 4200, log)
          loss(province, 'unrest', 4, 5)
          over()
          turnedOut('官兵沿途驱赶，人散了一半。另一半没有散，只是不走官道了。（动乱-4）', 4600, log)
        },
      },
      {
        t: '库粮不济，且顾眼前',
        hint: '任其自流——下季恐揭竿',
        said: `这一省没有等到旨意。塘报日急：${inTurn(GATHERED)}……`,
        ms: 4200,
      },
    ],
  }
}
scenes({ 'press-famine': hunger, 'press-refugees': refugees })

flagsHold({ crisis: record<Famine>({ id: '', prov: '', step: 0 }) })
declare module '../../../../../core/state' {
  interface Flags {
    /** the famine that is under way */
    crisis: Famine
  }
}
