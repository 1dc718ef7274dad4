import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { type Change, change, fxText } from '../../core/effects'
import { chance, pick } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { number, register } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { isBehind } from '../../realm/map/spoken-of'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'

// What clerks and ministers take by custom. From 1630 on the court asks now and then whether one of these fees shall go.

const FROM = 1630
const ODDS = 0.22
const NEVER = -99

interface Fee {
  /** quarters until the same question may return */
  rests: number
  tag: string
  title: string
  body: readonly [string, string]
  answers: readonly Ruling[]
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
  said: string
  ms: number
}

const FEES: Readonly<Record<string, Fee>> = {
  huohao: {
    rests: 8,
    tag: '陋规 · 火耗',
    title: '火耗之革',
    body: [
      '户部查火耗，取了登州一县为样。乡民该纳银一两，县里收一两二钱五分，说熔银有折损。乡民不肯走，要看着熔。当堂生火，熔出来还有一两二钱四分。县吏说：今日火好。',
      '部臣说，多收的银子养着各县的书办、门子。革了它，这些人要闹，岁入先短八万两，得由太仓垫上。不革，百姓年年替那炉火添柴。',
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
        said: '诏到之日，各县把旧戥子收进后堂，换出一副新的。百姓带着自家的秤来对，对了三家才肯交银。短少的数目，由太仓补足',
        ms: 5200,
      },
      {
        t: '火耗循旧例',
        change: { people: -1 },
        graft: 1,
        log: '火耗循旧',
        said: '火耗照旧。登州那乡民听完告示，问县吏明日火好不好',
        ms: 4600,
      },
    ],
  },
  linjian: {
    rests: 8,
    tag: '陋规 · 漕政',
    title: '淋尖踢斛之禁',
    body: [
      '临清仓收粮，斛面堆成尖，仓役再踢一脚，洒下来的不算你的。斛下先铺好一张席。这张席归谁，正月里讲价，去年讲到四十两。今年没有讲：管仓的自己要了。',
      '户部说，严禁此风，眼下就能多收五万石。只是仓役断了想头，河南、山东的粮户要受他们刁难。由他去，仓里还得再短三万石。',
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
        said: '官斛一律刮平，席子当众卷走。仓役蹲在地上拾米，头一回是往仓里拾',
        ms: 5200,
      },
      {
        t: '且由他去',
        change: { grain: -3 },
        graft: 1,
        log: '淋尖踢斛不问',
        said: '斛照旧踢，席照旧铺。盘仓时短了一截，账上注了两个字：风大',
        ms: 4600,
      },
    ],
  },
  baoju: {
    rests: 6,
    tag: '陋规 · 官场',
    title: '苞苴节敬之问',
    body: [
      '内阁呈上今年的节礼册，问收不收。头一行写「清风两袖」，是一件旧布袍，袖中各缝了五十两。第二行「寒梅一枝」，四个人才抬进来。',
      '阁臣替京官说话：主事一月的俸，买不起半车炭，过冬就指望这个。翻到册末，有一行「薄粥一碗」。揭开盖子，是粥。',
    ],
    answers: [
      {
        t: '严辞却敬，榜示朝堂',
        change: { wenguan: 1 },
        graft: -2,
        loyalty: -2,
        log: '却节敬',
        said: '礼册抄成大字，贴在朝堂外，谁送的，送给谁，人人念得出。送粥的知县也在榜上，有人替他把那一行描粗了',
        ms: 5200,
      },
      {
        t: '照单全收，分赐群臣',
        change: { authority: -1 },
        graft: 1,
        loyalty: 2,
        log: '收节敬分赐',
        said: '「清风」「寒梅」都分下去了，各部谢恩。只剩那碗粥没有人领，内侍端回了乾清宫',
        ms: 4800,
      },
    ],
  },
  guanshuo: {
    rests: 6,
    tag: '陋规 · 请托',
    title: '关说之拒',
    body: [
      '吏部考功司奏：今年考察还没开，说情的信先收了一匣。有部堂的，有国公的，也有宫里递出来的。三十七封都替同一个知府说话，封封写着「与此人素不相识」。',
      '司官说，全驳回去，要得罪半个京城；拣几件准了，明年的信得用车拉。匣底还压着一封，是那知府自己写的：请照实考。',
    ],
    answers: [
      {
        t: '一概驳回，榜其名',
        change: { authority: 1, wenguan: 1 },
        loyalty: -3,
        below: 45,
        log: '驳关说',
        said: '三十七封信贴在考功司门外。写信的人上朝，都改走了另一条胡同',
        ms: 5000,
      },
      {
        t: '择情而允，各还人情',
        change: { wenguan: -1 },
        graft: 1,
        loyalty: 2,
        log: '允关说数件',
        said: '准了四件，那知府是头一件。他托人来问，自己写的那封信，能不能还给他',
        ms: 4800,
      },
    ],
  },
}

export function louguiTick(report: Report): void {
  if (S.flags._geLinjian) gain(S, 'grain', 1, Number.POSITIVE_INFINITY)
  if (S.dead || southernScenario() || S.year < FROM) return
  const now = _q4Now()
  const drawn = S.flags._lougui ?? {}
  const due = Object.keys(FEES).filter((id) => now - (drawn[id] ?? NEVER) >= FEES[id]!.rests && !isBehind(FEES[id]!))
  if (!due.length || !chance(ODDS)) return
  const id = pick(due)
  S.flags._lougui = { ...drawn, [id]: now }
  raise(id)
  report.line(`陋规之议：${FEES[id]!.title}——御前亲裁。`)
}

// ---- the emperor rules

const sceneOf = ({ tag, title, body, answers }: Fee): Scene => ({ tag, title, body: body.join('\n'), answers: answers.map(answerOf) })

function answerOf(ruling: Ruling): Answer {
  const { t, log, said, ms, lasting, also } = ruling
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

const signed = (by: number): string => (by > 0 ? `+${by}` : String(by))
function onOfficials({ graft, loyalty, below }: Ruling): string {
  const whom = below ? `忠不满${below}者` : '百官'
  return [graft && `${whom}贪墨${signed(graft)}`, loyalty && `${whom}忠心${signed(loyalty)}`].filter(Boolean).join(' · ')
}

function teach(official: OfficialRecord, { graft = 0, loyalty = 0, below = 101 }: Ruling): void {
  official.graft ??= 25
  official.loyalty ??= 50
  if (official.loyalty >= below) return
  if (graft > 0) gain(official, 'graft', graft, 95)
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
