import { fledSouth } from '../../../../../core/reign/south'
import type { Told } from '../../../../../core/report'
import { flagsHold } from '../../../../../core/saves/check'
import { number, record } from '../../../../../core/saves/shapes'
import { gain, loss, S } from '../../../../../core/state'
import { afresh } from '../../../../../core/wordings'
import { plainName } from '../../../../../realm/map/names'
import { isBehind } from '../../../../../realm/map/spoken-of'
import { placesLost } from '../../../report/quarter-start'
import { foremost, ownProvinces, type Turn } from '../turn'

const GIFTS = [
  '远人补送了去年说没有的贡物',
  '互市上从来是我们先问价，这一季换了他们',
  '边外来换盐的人，把刀留在了口外',
  '会同馆住满了，后到的贡使借宿在庙里',
  '旧年欠下的马，自己有人赶到了边口',
  '海商进港，先朝炮台降了半帆',
  '通事学会了一句新话：「不急，慢慢商量」',
  '送来的貂皮，这回没有拿旧的垫底',
  '边市上借了三年的盐钱，还来了，还多一只羊',
  '使团进京多带了两个儿子，说是来看看',
]
const CALMED = [
  '集上贴着捷报，几个想入伙的看完，各自回去了',
  '茶棚里换了话头，讲的都是官军的阵仗',
  '有人连夜把枪头卸下来，装回了锄柄',
  '道上过了一匹报捷的快马，拦路的都让开了',
  '唱反调的还在唱，听的人散了一半',
  '夜里照旧有人敲门，这回是还锄头的',
  '巡丁走到村口，有人端出水来',
  '入伙的名单还没有写满，先有人来划自己的名字',
  '说书的添了一段，连说三日，桥头没有打架',
  '几个领头的到县里，问丁壮还招不招',
]
const GROWING: readonly (Told | undefined)[] = ['came', 'harry', 'thrive']
/** For two quarters after a victory, near and far remember who won. */
export function spreadAwe({ report }: Turn): void {
  const { warWin = 0 } = S.stats
  if (warWin > (S.flags._wwLast ?? 0)) {
    S.flags._wwLast = warWin
    S.flags.weijia = { left: 2 }
  }
  const awe = S.flags.weijia
  if (!awe) return
  awe.left--
  if (awe.left <= 0) delete S.flags.weijia
  gain(S, 'treasury', 6, Number.POSITIVE_INFINITY)
  const worst = foremost(ownProvinces(), ([, { unrest }]) => unrest)
  if (worst) loss(worst[1], 'unrest', 3, 5)
  const grows = report.tornApart || report.lines.some(({ tells, ids }) => GROWING.includes(tells) && ids?.[ids.length - 1] === worst?.[0])
  const tale = grows ? '亦有所闻' : afresh('捷音', CALMED) // where bands grow, nobody goes home
  const calmed = worst ? `${plainName(worst[0])}${tale}（动乱-3）。` : ''
  const hasJustLost = placesLost().length > 0
  const isOver = !!S.flags.raidFore || hasJustLost || (awe.left <= 0 && fledSouth()) // who has lost a land or a city is remembered for the last victory
  const fame = isOver ? '前番捷音犹未散' : '捷音所至，<b>威加海内</b>'
  const gifts = GIFTS.filter((told) => !isBehind(told))
  report.line(`${fame}：${afresh('威加海内', gifts)}（太仓+6）。${calmed}`, undefined, worst && [worst[0]])
}

flagsHold({ _wwLast: number, weijia: record({ left: 1 }) })
declare module '../../../../../core/state' {
  interface Flags {
    /** victories that have been felt */
    _wwLast: number
    /** how many quarters the last one will still be felt */
    weijia: { left: number }
  }
}
