import { _q4Now } from '../../core/calendar'
import { change } from '../../core/effects'
import { random } from '../../core/random'
import { provinceNamed, provLost } from '../../core/reign/lands'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { gain, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { strengthen } from '../../military/register/enemy'
import { plainName } from '../../realm/map/names'
import { die } from '../register/death'
import { vacateOffice } from '../register/leaving'
import { inOffice, nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { isMilitary } from '../register/roles'

// What a man does far from the capital once the throne has lost him: he lets things slide, he is denounced, he walks out.

const TIERS = [
  { from: 85, name: '丹心' },
  { from: 65, name: '可靠' },
  { from: 45, name: '寻常' },
  { from: 30, name: '动摇' },
] as const
export const loyTier = (loyalty = 50): string => TIERS.find(({ from }) => loyalty >= from)?.name ?? '怨望'

const MOST_INCIDENTS = 2
/** the loyalty below which it can happen, and how likely it is in a quarter */
const FLIGHT = { below: 12, odds: 0.08 }
const DENOUNCED = { below: 20, odds: 0.12 }
const NEGLECT = { below: 30, odds: 0.1 }
const GREAT_POST = /总兵|督师|巡抚|布政/

export function loyTick(report: Report): void {
  const harder = S.diff === 'iron' ? 1.5 : 1
  let incidents = 0
  for (const official of S.officials) {
    if (incidents >= MOST_INCIDENTS) return
    const { post, pos = '', loyalty = 50, campaign } = official
    if (!isFree(official) || !post || campaign || provLost(post)) continue // the report tells what became of those in a fallen land
    const drawn = random()
    const happens = ({ below, odds }: typeof FLIGHT): boolean => loyalty < below && drawn < odds * harder
    if (happens(FLIGHT)) desert(official, post, report)
    else if (GREAT_POST.test(pos) && happens(DENOUNCED)) denounce(official, report)
    else if (happens(NEGLECT)) neglect(official, post, report)
    else continue
    incidents++
  }
}

// ---- he walks out

const GONE = [
  '中外闻之，皆叹主恩难恃',
  '行李一担，城门上没有人拦',
  '官服叠在案上，家人说早几日便叠好了',
  '次日升堂，只有惊堂木到了',
  '有人在渡口见过他，他说去看看麦子',
  '大印交给了门子，门子捧了一夜，不敢放下',
  '后堂的灯亮了一夜，油尽了才知道没有人',
  '欠书铺的钱还清了，欠他的俸没有人提',
  '驿站不见他借马，走的是小路',
  '留下半缸米，叫门子煮给候审的人',
  '临走在壁上题了一首诗，只有两句',
  '审到一半的案子，卷上压着他的扇子',
  '家眷三日前便出了城，说是上坟',
]

const COMMANDS = /总兵|督师/
const isGeneral = ({ faction, pos = '' }: OfficialRecord): boolean => faction === '军门' || COMMANDS.test(pos)
/** who crosses the river with him */
const GUARDS = 0.3
/** There is somebody beyond the wall to go over to. */
const enemyWaits = (): boolean => !S.flags.jianzhouFallen && (S.forces.qing?.men ?? 0) > 1

function desert(official: OfficialRecord, post: string, report: Report): void {
  const name = nameOf(official)
  const ids = [official.id]
  if (!isGeneral(official)) {
    leaveFor('弃官归隐', official, 30)
    return report.line(`${name}久怀怨望，弃${plainName(post)}印绶不辞而别——${afresh('弃印', GONE)}。`, 'gone', ids)
  }
  if (!enemyWaits()) {
    leaveFor('弃军逃禅', official, 25)
    const told = `${name}久怀怨望，一旦弃${plainName(post)}军印，逃入深山披剃去了——普天之下莫非王土，彼无所逃于天地间，惟逃于佛耳。`
    return report.line(told, 'gone', ids)
  }
  die(official, '叛逃')
  strengthen(S.forces.qing, GUARDS)
  change({ army: -3 })
  report.line(
    `${name}（${plainName(post)}）阴通建州，尽率亲兵${inSouth() ? '北去投敌' : '渡辽降去'}——诸营震骇，军心-3。早辨忠奸何至今日！`,
    'warning gone',
    ids,
  )
}
function leaveFor(pos: string, official: OfficialRecord, loyalty: number): void {
  vacateOffice(official.id, [], '其人弃官')
  Object.assign(official, { pos, loyalty })
}

// ---- he stays

function denounce(official: OfficialRecord, report: Report): void {
  const { id, pos, graft = 25 } = official
  const holds = COMMANDS.test(pos) ? '兵符' : '方面'
  official._idleQ = _q4Now()
  report.line(
    `御史劾${nameOf(official)}（${inOffice(official)}）怨望讪上${graft >= 25 ? '、克剥肥己' : ''}——其人手握${holds}，亟须圣裁：厂卫【锁拿下狱】可逮问，召见厚赏可怀柔。`,
    'warning worry',
    [id],
  )
}

/** This very report says that he fails his office. */
export const isReproached = ({ id }: OfficialRecord, report: Report): boolean =>
  report.lines.some(({ text, ids }) => ids?.includes(id) && /心存怨望|怨望讪上|佩爵而骄/.test(text))

const NEGLECTED = [
  '政令多所壅滞',
  '称病不坐堂，候审的人自带了铺盖',
  '该修的桥不修，该放的粮不放',
  '缉盗的差役领不到火把，入夜只守自家的门',
  '事事画诺，不问是何事',
  '来文都收下，压在茶盘底下',
  '一月不见客，衙门口的鼓蒙了灰',
  '下属请示，他只答照旧',
  '告荒的文书转了三个房，又转回原处',
  '城门几时开，由守门的自己定',
  '公文堆到窗台，他叫人把窗关了',
  '争水的案子拖到井干，两家都不争了',
  '月底的账，叫幕友照上月的抄',
  '打更的少了两个，他说夜里本来就黑',
  '派去量堤的人，回来只报了天气',
  '叫人把升堂鼓搬进库房，说吵',
  '粮册少了两页，他叫人把页数改了',
  '状子收了不看，过几日在集上包了糕',
  '桥头的灯坏了，他说夜里不该有人走路',
]
const NEGLECTED_IN_CAMP = [
  '操期改了三回，末了没有操',
  '站哨的没有人去换，自己商量着回了营',
  '点名册压在枕下，兵丁各自出营找饭吃',
  '报警的锣响了半夜，他叫人把帐门放下',
  '营里的马借给人拉磨，几时牵回没有说',
]
function neglect(official: OfficialRecord, post: string, report: Report): void {
  const name = nameOf(official)
  const province = provinceNamed(post)
  official._idleQ = _q4Now()
  if (!province) return report.line(`${name}怨望形于词色，其司政务多有稽迟。`, undefined, [official.id])
  province.unrest ??= 30
  gain(province, 'unrest', 3)
  const slackness = isMilitary(official.postRole ?? '') ? afresh('军中怠政', NEGLECTED_IN_CAMP) : afresh('怠政', NEGLECTED)
  report.line(`${plainName(post)}${official.postRole ?? ''}怠政——${name}心存怨望，${slackness}，地方动乱+3。`, undefined, [official.id, post])
}
