import { _q4, _q4Now, eraTextYear } from '../../core/calendar'
import { marked } from '../../core/marks'
import { lostLands, provHeld } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { avgGraft } from '../../officials/offices/at-court'
import { _fuMeta } from '../../officials/register/prefects'
import { _fuDisp } from '../map/prefecture-list'

// Every five years the historians weigh the reign, and when it is over, once more.

const done = (deed: string): number => S.stats[deed] ?? 0
/** in the years that are weighed */
const wonLately = (): boolean => _q4Now() - _q4(S.flags._lastWarWin) <= 20

type Line = readonly [holds: () => boolean, text: string | (() => string)]
const SHIHUA_GOOD: readonly Line[] = [
  [() => done('warWin') >= 2 && wonLately(), '王师屡捷。露布过市，卖饼者停炉而听，饼焦不悔。'],
  [() => done('relief') >= 8, '岁有荒而仓屡开。饥民不识官阶，识得运粮官的骡子。'],
  [() => S.treasury >= 300, '太仓充盈，地砖为银鞘压裂者二，有司不以为病。'],
  [() => S.people >= 65, '民心向上。乡间祀灶，有为天子多设一箸者。'],
  [() => S.seaOpen >= 2, '海舶岁至。税吏初学番语，先学会的是「再加」。'],
]
const SHIHUA_BAD: readonly Line[] = [
  [() => lostLands().length > 0, '疆土日蹙。职方司绘图，所用之绢，岁省数尺。'],
  [() => fallen().length > 0, () => `${inShort(fallen())}失守。城中更夫未换，夜夜打更，不知报与谁听。`],
  [() => (S.flags._raidedY ?? 0) >= S.year - 1, '北骑入塞。塘报多言其去；其来之日，无人得暇作书。'],
  [() => Object.values(S.provinces).some(({ base }) => base === 'dashun'), '流寇据地征粮，所执鱼鳞册，乃朝廷旧册，较户部存者为全。'],
  [() => avgGraft() > 45, '吏治贪墨。廉吏入京，布袍徒步，门者疑其丢官。'],
  [() => S.partyHeat >= 55, '党论日炽。一疏甫上，先问何人之门生，后问所言何事。'],
  [() => S.treasury < 60, '太仓空乏。扫库得前朝铜钱三枚，具册入账，三堂会押。'],
]
/** cities that an enemy holds in a province that is still ours */
const fallen = (): string[] => Object.keys(S.fuRaided).filter((city) => !S.fuCap[city] && provHeld(_fuMeta(city)?.parent ?? ''))
const inShort = (cities: readonly string[]): string =>
  cities.slice(0, 3).map(_fuDisp).join('、') + (cities.length > 3 ? `等 ${cities.length} 城` : '')
const holding = (lines: readonly Line[]): string[] => lines.flatMap(([holds, text]) => (holds() ? (typeof text === 'string' ? text : text()) : []))

function verdict(merits: number, failings: number): string {
  if (!failings && merits >= 2) return '上锐意中兴，有司不敢苟且。史臣乐书此页，愿五年后仍用此笔。'
  if (failings >= 3) return '内外交困，祸本已成，亟宜救之。臣等誊此页，无人肯署首名。'
  return '得失相当，时局犹可为。纸尾留白三行，以待来事。'
}

export function _shihuaTick(): void {
  const years = S.year - ((S.generation ?? 0) >= 1 && S.eraY0 ? S.eraY0 : 1627)
  if (southernScenario() || S.quarter !== 1 || years < 5 || years % 5 || S.flags._shihuaY === S.year) return
  S.flags._shihuaY = S.year
  raise('five-years', S.year)
}

scenes({
  'five-years'(year: number): Scene {
    const [merits, failings] = [holding(SHIHUA_GOOD), holding(SHIHUA_BAD)]
    const listed = (title: string, lines: readonly string[]): string =>
      lines.length ? [`<b>${title}</b>`, ...lines.map((line) => `· ${line}`)].join('<br>') : ''
    const page = [
      '起居注官恭进五年史话一卷，请陛下自鉴。',
      listed('其功：', merits),
      listed('其失：', failings),
      `<b>评曰：</b>${verdict(merits.length, failings.length)}`,
    ]
    return {
      tag: '史馆 · 五年史话',
      title: `${eraTextYear(year)}·天下大势评`,
      body: page.filter(Boolean).join('\n'),
      answers: [{ t: '留中细读', hint: '得失自鉴——五年之后再评', closing: true, said: '史话一卷收于御案——五年之后，再看这一页写什么。', ms: 4200 }],
    }
  },
})

// ---- when the reign is over

interface Later {
  tier: number
  like: string
  txt: string
}
interface Reign {
  won: number
  years: number
  lost: number
  annexed: number
  liao: boolean
  /** Liaodong and the enemy's homeland */
  north: boolean
}
type Rank = readonly [reached: (reign: Reign) => boolean, like: string, txt: string]
/** From the best to the worst; the first that was reached counts. */
const RANKS: readonly Rank[] = [
  [({ north, annexed }) => north && annexed >= 6 && S.treasury >= 400, '汉光武之比', '收旧疆，抚远人，府库复实。遗老引孙登城，指四面曰：皆是。'],
  [({ north, annexed }) => north && annexed >= 3, '唐宪宗之比', '强藩束手，故地来归。功成之日，所惧者唯后人以为容易。'],
  [({ north }) => north, '周世宗之比', '以残破之余，犁庭扫穴。假以岁月，图上之空白，未必止此。'],
  [({ liao, won }) => liao && won >= 5, '宋孝宗之比', '锐意恢复，百战而得辽左。说了几代人的话，终于做成一半。'],
  [({ liao }) => liao, '晋元帝之比', '收得一隅，立得住脚。北望之时，左右不敢先言还家。'],
  [({ won, lost }) => won >= 4 && !lost, '汉宣帝之比', '明察而善用兵，诸省俱在。京中早市，各省乡音一处不缺。'],
  [({ won, years }) => won >= 2 && years >= 12, '唐德宗之比', '初志削平，亦尝胜敌。及其久也，所讨者饷，所平者账。'],
  [({ years }) => years >= 15, '明万历之比', '岁月既久，章奏积如山阜。后人论其得失，须先借梯。'],
  [({ years }) => years >= 10, '宋理宗之比', '昼讲性理，夜批边报。讲章愈精，边报愈短。'],
  [({ years }) => years >= 6, '汉桓帝之比', '朝中争名节，野外不知所争何事。钟鼓按时而鸣，闻者不知何时。'],
  [({ years }) => years >= 3, '汉灵帝之比', '御座未暖，左右方议官价。城外之事，从不候城内之策。'],
  [() => true, '隋炀帝之比', '承累世之业，未及三年而终。史臣欲觅一善政殿后，翻检终夜，灯油自备。'],
]

/** How later ages judge the reign. */
export function zsHouhua(): Later {
  const liao = marked('liaoRetaken')
  const reign: Reign = {
    won: done('warWin'),
    years: S.year - (southernScenario() ? 1645 : 1627),
    lost: lostLands().length,
    annexed: Object.values(S.dominions).filter(({ status }) => ['annexed', 'integrated', 'province'].includes(status)).length,
    liao,
    north: liao && marked('jianzhouFallen'),
  }
  const place = RANKS.findIndex(([reached]) => reached(reign))
  const [, like, txt] = RANKS[place]!
  return { tier: RANKS.length - place, like, txt }
}

flagsHold({ _shihuaY: number })
declare module '../../core/state' {
  interface Flags {
    /** the year of the last review */
    _shihuaY: number
  }
}
