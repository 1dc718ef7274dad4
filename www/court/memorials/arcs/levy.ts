import { stampNow } from '../../../core/calendar'
import { jinFled } from '../../../core/reign/later-jin'
import { inSouth } from '../../../core/reign/south'
import { S } from '../../../core/state'
import { liaoLevy } from '../../../realm/treasury/revenue'
import { type ArcStage, type StoryArc, stir } from './arc'

// An extra levy for the Liaodong armies: silver every quarter, and what it costs comes back as memorials.

const endLevy = (): void => {
  delete S.flags.lxLevy
}

const STEPS: readonly ArcStage[] = [
  {
    id: 'arc_lx0',
    from: '户部',
    title: '请加派辽饷疏',
    text: [
      '辽东一季的饷，出在三处：太仓、各省，以及各省答应太仓的公文。臣部算得：每亩再加银三厘，一季可入十二万两。三厘在算盘上拨不响，到县里就响了。加与不加，伏候圣裁。',
      '去年请亩加三厘，未奉旨，那十二万两便也没有动身。关上差人来问，臣部答在路上；差人说，路上他走过，没有遇见。一季仍缺十二万两。加与不加，伏候圣裁。',
    ],
    answers: [
      {
        t: '准其加派，先济军需',
        hint: '每季国库+12 · 民心−3 · 秦地动乱+2——后必有民怨之折',
        take: () => ({
          change: { people: -3 },
          also() {
            S.flags.lxLevy = 1
            stir(['陕西'], 2)
          },
          next: { step: 1, after: 4 },
          log: '加派辽饷',
          said: '旨下：亩加三厘，每季入库十二万两。各县来领告示，都多领一摞，怕贴上去的被人揭走。',
          ms: 4200,
        }),
      },
      {
        t: '不忍加派，另辟蹊径',
        hint: '军心−3——军费从别处省出来',
        take: () => ({
          change: { army: -3 },
          log: '罢辽饷加派之议',
          said: '不加派。兵部把辽东营里的灶减了一成，说是省柴。兵说，锅也轻了。',
          ms: 3600,
        }),
      },
    ],
  },
  {
    id: 'arc_lx1',
    from: '巡按御史',
    title: '新派病民疏',
    text: [
      '亩加三厘，到了县里，已是一分二厘：里长一厘，书手二厘，脚钱三厘，另三厘说不上名目。有一户拿门板抵税，差役嫌薄。臣问他夜里没有门怎么办，答：如今也没有什么可偷。',
      '新派征到第二年，有一村合用一张完粮票。谁家来了差役，便借去贴在门上，借一回还一把米。差役早看出来了，不说破，只收那把米。三厘入了太仓几何，臣不知；米，臣亲眼见了。',
    ],
    answers: [
      {
        t: '减派苏民，军费另筹',
        hint: '停征新派 · 军心−2——民为邦本',
        take: () => ({
          change: { army: -2 },
          also: endLevy,
          log: '减派苏民',
          said: '新派停征。告示贴出去，百姓不信，围着等墨干。干了，还是那几个字。',
          ms: 4200,
        }),
      },
      {
        t: '照旧催科，军需为重',
        hint: '民心−2——后季恐有变故',
        take: () => ({
          change: { people: -2 },
          next: { step: 2, after: 4 },
          log: '照旧催科',
          said: '照旧催科。各县回报「民皆乐输」。同一张纸的背面，抄着逃户的名册。',
          ms: 3600,
        }),
      },
    ],
  },
  {
    id: 'arc_lx2',
    from: '巡按御史',
    title: '秦晋饥民起事疏',
    text: [
      '秦晋饥民聚众日多。臣到寨前，先看见旗：拿征粮的告示缝成，字朝里。为首的原是催粮甲首，催到自家门口，停下了。赈不可缓，剿也难久，病根就在那张告示上。',
      '秦晋饥民又聚。臣数其寨中锅灶，比去年多一倍；问粮从何来，答：从前催粮的人，如今替我们催。剿过之寨，今已重立，门板还是那几块。加派一日不停，臣一日有寨可数。',
      '秦晋诸寨互通消息，写在完粮票背面，正面官印尚新。臣截得一张：官军初九到，饭早些做。军中也有他们的亲戚。或减加派，或请添兵；添兵之粮，仍出自加派。',
    ],
    answers: [
      {
        t: '痛减加派，抚民为先',
        hint: '停征 · 军心−3 · 秦晋动乱−6——知错能改',
        take: () => ({
          change: { army: -3 },
          also() {
            endLevy()
            stir(['陕西', '山西'], -6)
          },
          log: '痛减加派',
          said: '停征之旨到寨。有人当场拆了旗，把告示翻过来，带回家糊窗。',
          ms: 4200,
        }),
      },
      {
        t: '刁民敢尔，严饬镇压',
        hint: '民心−3 · 党争+5 · 动乱仍炽',
        take: () => ({
          change: { people: -3, partyHeat: 5 },
          also: () => stir(['陕西', '山西'], 4),
          next: { step: 2, after: 4 },
          log: '严饬镇压催科之乱',
          said: '官军连破三寨，报斩四百。巡按去验，手上有锄茧的三百九十。朝中为这个数吵了十日。',
          ms: 3600,
        }),
      },
    ],
  },
]

export const ARC_LX: StoryArc = {
  id: 'arc_lx',
  cond: () => S.year >= 1629 && !jinFled() && !inSouth(),
  still: () => !!S.flags.lxLevy || S.memCool['两议之折 · 辽饷筹措'] !== stampNow(), // the parties ask the same today
  tick(report) {
    if (S.flags.lxLevy) {
      S.treasury += liaoLevy()
      report.line(`户部报：辽饷新派入库十二万${S.quarter === 2 ? '——然催科之吏四出，闾阎颇有怨声' : ''}。`, 'finance')
    }
    if (!jinFled()) return false
    if (S.flags.lxLevy) report.line('辽左既复，辽饷新派停征——天下稍苏。')
    endLevy()
    return true
  },
  steps: STEPS,
}
