import { stampNow } from '../../../core/calendar'
import { marked } from '../../../core/marks'
import { ops } from '../../../core/ops'
import { S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { strengthen, weaken } from '../../../military/register/enemy'
import type { ArcStage, StoryArc } from './arc'

// The Shanxi merchants sell iron and grain beyond the wall. Their case is left open, or closed and never forgiven.

const laterJin = () => S.forces.qing

/** The merchants' deliveries let it grow; a destroyed army stays destroyed. */
function feedLaterJin(men: number): void {
  if (laterJin()?.men > 0) strengthen(laterJin(), men, ops._qingCap())
}
function closeTheCase(men: number): void {
  S.flags.jinClosed = true
  if (laterJin()?.men > 0) weaken(laterJin(), men, 1)
}
const over = (): boolean => marked('jinClosed', 'jinLicensed', 'liaoRetaken', 'jianzhouFallen') || !(laterJin()?.men > 0)

const OPEN_CASE: readonly ArcStage[] = [
  {
    id: 'arc_jin0',
    from: '东厂',
    title: '晋商通敌 · 请旨收网',
    text: [
      '张家口的骆驼，去时驮铁锅，回来驮人参。番子数过：今年出口的铁锅，够关外每人三口，口口没有沾过油。商人近来胆大，请番子吃饭，席上倒用的是旧锅。网已布好，收是不收？',
      '番子扮作驼夫，随晋商走了一趟关外。去时驼背上是铁，回来时驼背上是皮货，账上两头都写「茶」。那边管事的认得番子，问东厂几时也来入一股。网还张着，收是不收？',
    ],
    answers: [
      {
        t: '即日收网，抄没问罪',
        hint: '国库+90 · 士绅−8 · 厂卫−4 · 敌势大挫（兵−1.5万）',
        take: () => ({
          change: { treasury: 90, gentry: -8, intel: -4 },
          also: () => closeTheCase(1.5),
          log: '晋商案收网',
          said: '一夜封了八家的门，账册装走十一车，抄得银九十万两。另有礼单一本，番子请旨：先不翻。',
          ms: 4200,
        }),
      },
      {
        t: '仍羁縻之，徐图后举',
        hint: '国库+12 · 然敌得接济益壮，后必有悔',
        take: () => ({
          change: { treasury: 12 },
          also: () => feedLaterJin(0.5),
          next: { step: 1, after: 4 },
          log: '晋商案再缓',
          said: '网又放长一尺。商人们凑了十二万两「节敬」送来，谢的是什么，没有写。',
          ms: 3600,
        }),
      },
    ],
  },
  {
    id: 'arc_jin1',
    from: '锦衣卫',
    title: '晋商通敌 · 铁证已具',
    text: [
      '臣等在口外截得驼队一支，铁料五千斤，块块敲着官炉的字号。押队的怀里有关外回信，抬头称他家「我军粮台」。人证、物证、回信俱在。再缓，他们便要替那边收麦子了。',
      '张家口驼队改走夜路，铃里塞了棉花。臣等循蹄印截得一支：铁料四千斤，布三百匹，另有关外所发路引一纸，写着「沿途勿阻」。守口军士认得此印，已放行十一回。罪证堆满了臣等的库房，再缓，须先请一间屋。',
      '臣等验宣府城外一座空仓，地上全是骆驼粪，墙上记着账：某月锅八百口，某月硝二百担，末行「欠关外马价，麦后付」。仓主去岁捐输第一，门上有御赐之匾。人赃俱在，只请旨：匾是先摘，还是后摘？',
    ],
    answers: [
      {
        t: '断然收网，虽激变亦为之',
        hint: '国库+120 · 士绅−10 · 皇威−2 · 敌兵−2万',
        take: () => ({
          change: { treasury: 120, gentry: -10, authority: -2 },
          also: () => closeTheCase(2),
          log: '晋商案断然收网',
          said: '缇骑四出，八家尽抄，得银一百二十万两。张家口罢市三日；关外的铁炉，停得比市久。',
          ms: 4200,
        }),
      },
      {
        t: '装聋作哑，且顾眼前',
        hint: '皇威−5 · 文官−4 · 敌得铁粮如故',
        take: () => ({
          change: { authority: -5, wenguan: -4 },
          next: { step: 1, after: 6 },
          log: '晋商案装聋',
          said: '奏本用镇纸压着，没有批。退朝时有御史出班：「陛下，驼铃又响了。」',
          ms: 3600,
        }),
      },
    ],
  },
]

const AFTERMATH: readonly ArcStage[] = [
  {
    id: 'arc_jin2_0',
    from: '都察院',
    title: '晋绅联名劾厂卫疏',
    text: [
      '晋籍绅士三十六人联名参劾厂卫：抄晋商时封错了一条街。街上有药铺、棺材铺、私塾两处，封条至今未揭。学童每日从窗户进出，已经读到《大学》。臣等查过，确是封错。',
      '晋籍绅士又联名参劾厂卫，署名的少了九位，余者字写得大些。厂卫抄晋商时带走的算盘，至今没有还，三家当铺拿豆子记账。臣等查过，算盘在镇抚司，有人在用。',
      '晋籍绅士再劾厂卫，这回不署名，只按手印，三十六个，大小不一。封条还在那条街上，风吹破了一角，孩子们从破处往里看。臣等也看了，里头在念书。',
    ],
    answers: [
      {
        t: '令缇骑拿问为首者',
        hint: '皇威+3 · 士绅−5 · 厂卫−2——威福自操，怨亦归之',
        take: () => ({
          change: { authority: 3, gentry: -5, intel: -2 },
          log: '拿问劾厂卫之绅',
          said: '为首三人当夜带走。其余三十三人次日具呈，都说名字是旁人代签。那条街的封条，也揭了。（皇威+3、士绅-5、厂卫-2）',
          ms: 3600,
        }),
      },
      {
        t: '温旨化解，两相安慰',
        hint: '精力−4 · 文官+3——天子做和事佬',
        take: () => ({
          change: { energy: -4, wenguan: 3 },
          log: '温旨慰晋绅',
          said: '陛下写了三道温旨：一道给绅士，一道给厂卫，一道给那条街。手腕酸了两日。（精力-4、文官+3）',
          ms: 3600,
        }),
      },
    ],
  },
]

const GOODS = [
  '建州军中铁器粮布，半出张家口驼队',
  '番子从沈阳买回一匹布，边上还留着张家口的税印',
  '建州营里煮饭的锅，底上铸着关内的字号',
  '建州新打的箭头，熔的是关内的旧犁',
]
const BAITED = ['线放得久了，鱼也肥了', '线还放着，咬钩的换了几家', '线没有收，水面上看不出来']
export const ARC_JIN: StoryArc = {
  id: 'arc_jin',
  cond: () => marked('jinEventAt') && !over(),
  still: () => !over() && S.flags._jinCaseQ !== stampNow(), // decided this quarter already
  tick(report) {
    if (over()) return true
    feedLaterJin(0.3)
    if (S.quarter === 1)
      report.line(
        `厂卫岁报：晋商通敌未绝——${afresh('通敌岁报', GOODS)}。${marked('jinBait') ? afresh('放线', BAITED) : '案悬不结，是为养痈'}。`,
        'warning',
      )
    return false
  },
  steps: OPEN_CASE,
}
/** closed at once when it was raised, and by seizure: who was spared lost no house */
export const ARC_JIN2: StoryArc = { id: 'arc_jin2', cond: () => marked('jinClosed') && !marked('jinShang') && !S.arcs.arc_jin, steps: AFTERMATH }

declare module '../../../core/state' {
  interface Flags {
    /** the smuggling case is closed, by whatever way */
    jinClosed: boolean | 1
  }
}
