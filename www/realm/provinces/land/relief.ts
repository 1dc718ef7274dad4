import { _q4, type QuarterStamp } from '../../../core/calendar'
import { fmtN } from '../../../core/reign/figures'
import { isHeld, provHeld } from '../../../core/reign/lands'
import { inSouth } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { afresh, aside } from '../../../core/wordings'
import { leaderIn } from '../../../military/register/enemy'
import { relievedNow } from './relieved'

const EASED = [
  '流民渐归田里',
  '逃户回来，先去认自家的井',
  '种子下了地，有人守着睡',
  '驿路上讨饭的少了，问路的多了',
  '窑洞口的封泥拆了，晾出几床被',
  '集上又见得着卖种子的',
  '渡口的船夫说，回来的比出去的多',
  '当出去的犁，赎回来几架',
  '剥过皮的榆树，有一半还活着',
]
const GATHERING = [
  '前头的扛锄，后头的背锅',
  '里长数到一半，自己也跟着走了',
  '问去哪里，都说去有粥的地方',
  '过一座庙，便少一口钟',
  '县里派人去拦，派去的也没有回来',
  '有人走出十里，又回来接娘',
  '官道上走不下，便从麦地里走',
  '锁门的人少，屋里没有东西可锁',
]
/** The famine in Shaanxi has a meter of its own: the great rebellion grows out of it. */
export function starveShaanxi(report: Report): void {
  if (inSouth()) return
  if (S.shaanxi >= 3) {
    loss(S, 'people', 3)
    loss(S, 'army', 2)
    const leader = leaderIn('陕西')
    const gathering = leader === '贼众' ? '陕西饥民已聚众数万，号「闯王」者隐然其中' : `陕西饥民成群结队，投${leader}去了`
    const costs = `——${afresh('陕西从贼', GATHERING)}（民心-3、军心-2）。`
    if (provHeld('陕西')) report.line(gathering + costs, 'lasting suffers', ['陕西'])
    else report.line(`陕西未复，关中饥民流入邻省，沿途从贼${costs}`, 'lasting')
  }
  const { 陕西: province } = S.provinces
  if (S.shaanxi <= 0 || !isHeld(province) || province.disaster || province.unrest >= 55) return
  S.shaanxi = fmtN(Math.max(0, S.shaanxi - 0.5))
  const season = ['feng', 'ping'].includes(S.omenCur) ? '关中岁事稍缓' : '关中虽元气未复'
  if (!S.fuRaided.西安府) report.line(`${season}，${afresh('陕乱稍解', EASED)}——陕乱稍解。`, 'eased', ['陕西'])
}

/** where there are still people to feed, and where it is over */
const RELIEVED: readonly (readonly [standing: string, ended: string])[] = [
  ['粥厂开在城门外，领粥的比下地的多', '粥棚拆了，木料换成三十架犁'],
  ['赈米先过秤，后过手，下锅前还要再数一回', '粥厂的大锅翻过来晾着，麻雀在底下做了窝'],
  ['逃荒的人折回来看了看地，看完又走了', '领过粥的人来交粮，斛面堆得比官斛还尖'],
  ['粥棚夜里不熄火，来迟的也有半碗', '里长照旧敲锣叫人领粥，来了几个孩子，是看锣的'],
  ['领粥的自带碗，碗一日比一日大', '施粥的大勺还了寺里，和尚说比借去时亮'],
  ['赈船到岸，先下来一个会算账的', '粥厂外踩出来的那条路，如今走的是卖菜的'],
  ['有人领了米不走，问地里的种粮归谁管', '放赈的官走那天，没有人送，都在修屋顶'],
  ['粥里能立住筷子，头一日立得最直', '领过米的布袋洗净了，挂在篱笆上'],
  ['老的小的排在前头，壮汉帮着抬锅', '灶拆了，砖给各家拿去补了墙'],
]
const FEEDING = RELIEVED.map(([standing]) => standing)
const FED = RELIEVED.map(([, ended]) => ended)
export const goesOn = (disaster: string, level: string): string => `${disaster}未退（${level}），来季仍须留意。`
const MOST_NAMES = 4
export const firstOf = (provinces: readonly string[]): string =>
  provinces.slice(0, MOST_NAMES).join('、') + (provinces.length > MOST_NAMES ? `等 ${provinces.length} 处` : '')
function tellRelief(report: Report): void {
  const relieved = relievedNow().filter(provHeld)
  const stricken = relieved.filter((name) => S.provinces[name]!.disaster)
  const many = stricken.length > MOST_NAMES ? stricken : [] // the emperor has given to all of them at once
  if (many.length) report.line(`<b>${firstOf(many)}赈济已施</b>${aside('赈后', FEEDING)}。诸省灾犹未退，来季仍须留意。`, undefined, many)
  const worded = new Map<string, string>() // provinces that fare alike are told of in one line
  for (const name of relieved) {
    if (many.includes(name)) continue
    const { disaster, disasterLv = '较轻', refugees = 0 } = S.provinces[name]!
    const fate = disaster ? disaster + disasterLv : refugees > 0 ? '流民' : ''
    if (!worded.has(fate)) worded.set(fate, aside('赈后', fate ? FEEDING : FED))
    const still = disaster ? goesOn(disaster, disasterLv) : ''
    report.line(`<b>${name}赈济已施</b>${worded.get(fate)}。${still}`, undefined, [name])
  }
}

const ECHOES = [
  '帑银到县，灾民复业——荒田渐耕，流亡渐归，士民颂圣德于道路。朱笔一批，活人数万；此陛下亲笔写下的太平。',
  '帑银发到末一户，那户人正在淘井，叫了三回才肯上来画押。',
  '里长送来回乡的户名，末尾空着两行，说还在路上。',
  '领赈的竹签没有人扔，都插在自家灶上。',
  '有户人家添了个儿子，小名叫「朱批」。',
]
/** What was sent is told at once; what the emperor granted with his own brush is heard of again a quarter later. */
export function echoRelief(report: Report): void {
  tellRelief(report)
  for (const [name, province] of Object.entries(S.provinces)) {
    const justRelieved = _q4(report.quarter) - _q4(province._zouPraise) === 1
    if (!isHeld(province) || province.disaster || !justRelieved) continue
    gain(province, 'morale', 2)
    report.line(`${name}赈后回响：${afresh('赈后回响', ECHOES)}（${name}民心+2）`, undefined, [name])
  }
}

declare module '../province' {
  interface ProvinceRecord {
    /** when relief for it was endorsed */
    _zouPraise?: QuarterStamp
    /** when the officials kept what was sent for it */
    _eaten?: QuarterStamp
  }
}
