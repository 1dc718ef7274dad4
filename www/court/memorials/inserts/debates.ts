import { stampNow } from '../../../core/calendar'
import { pick } from '../../../core/random'
import { jinName } from '../../../core/reign/later-jin'
import { inSouth } from '../../../core/reign/south'
import { S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { isTimely, type Timely } from '../../../officials/personae/timely'
import type { BuiltChoice, BuiltMemorial } from '../row'

// Two parties, two proposals, one decision.

interface Debate extends Timely {
  id: string
  title: string
  ok?: () => boolean
  /** what both sides bring forward */
  told: readonly string[]
  choices: readonly BuiltChoice[]
}
const WAITING = '两议俱上，伏候圣裁。'
/** {敌} the neighbour's name, which changes */

const TINGYI_POOL: readonly Debate[] = [
  {
    id: 'ty_zhanhe',
    title: '廷议：战和之争',
    settled: ['liaoRetaken', 'jianzhouFallen', 'qingPeace'],
    ok: () => !inSouth() && S.forces.qing?.men > 0,
    told: [
      `{敌}使持书至，用的印比我朝国玺还大一圈，末行却写「愿各守疆土」。
主战者曰：「彼肯言和，必是力未足；待其力足，岂复来书？」主羁縻者曰：「我力亦未足，先收下这封信，又不费粮。」`,
      `{敌}使送还被掳边民三十口，说先还人，再议疆界。
主战者曰：「掳去三万，还来三十，他拿零头做人情。」主羁縻者曰：「这三十口，今晚都有家可回。下一批来不来，看我们怎么答。」兵部点收：二十九个老人，一个通事。通事一路在数我们的炮。`,
      `{敌}遣使至关，请开马市，先送样马一匹。
主战者曰：「他卖瘦马，买铁锅。锅到他那里，三日便是箭镞。」主羁縻者曰：「他化他的锅，我砌我的墙。一季不打仗，墙能高三尺。」太仆寺验那匹样马，臀上烙着「官」字：是我军前年丢的。`,
    ],
    choices: [
      {
        t: '俯从主战之议',
        hint: '敌闻之怒，入塞之意更切；主和诸臣讪讪',
        effect: { army: 4, authority: 2, wenguan: -1, enemyRate: 0.04 },
      },
      {
        t: '姑且羁縻答之',
        hint: '敌使收下回书；主战者气沮',
        effect: { enemyRate: -0.04, wenguan: 2, army: -3 },
      },
    ],
  },
  {
    id: 'ty_jiapai',
    title: '廷议：加派与蠲免',
    settled: ['_czStopForever'],
    told: [
      `户部请计亩加银，岁得四十五万两济军：「九厘银，一碗粥钱。」
科臣请蠲历年旧逋二十五万两：「九厘出了部，到县是一分五，到里是二分。那碗粥，百姓已经请过三回客了。」`,
      `户部请计亩加银四十五万两：「军中那口锅，日日要下米。」科臣请蠲旧逋二十五万两：「欠主死了三成，册上还替他们算着利钱。」
户部冷笑：「死人的银子本就收不上来，蠲它做什么？」科臣道：「收不上来，里长才去敲活人的门。」`,
      `户部请计亩加银，岁得四十五万两：「每亩不过少收半升米，谁家短这半升？」
科臣请先蠲旧逋二十五万两，呈上牛契一纸：「此户前年完税，卖了牛；去年完税，卖了犁。今年诸公去加他什么？」户部接过来看，问买牛的是谁。科臣说，是收税的。`,
    ],
    choices: [
      { t: '准加派以济军', hint: '营里多吃一口，田头少一顿', effect: { treasury: 45, army: 3, people: -6, gentry: -4 } },
      { t: '颁诏蠲免逋赋', hint: '旧册烧给活人看，营里还须再等', effect: { people: 6, gentry: 3, treasury: -25, army: -2 } },
    ],
  },
  {
    id: 'ty_jianjun',
    title: '廷议：遣内臣监军',
    told: [
      `御马监请再遣内臣分赴各镇：「册上十万兵，奴婢们去数一数脑袋，替皇爷省一半。」
科道合词争之：「前番监军出京，行李两车；还京，十一车。脑袋数过没有，至今没有回奏。」`,
      `司礼监请再遣内臣出监诸镇：「将官报捷用一本册子，领赏用另一本。奴婢只求把两本摆在一张桌上。」
科道争之：「内臣到营，先要公署，次要轿夫。某镇出战，三百人抬轿，敌一至，轿子退得最快。」内臣不服，说那日是将官先跑，轿夫才跟上的。兵部查过：两边说的都是实情。`,
      `御马监请再遣内臣分监各镇：「去年三镇解来首级一百二十，有四十颗，是同一个剃头匠的手艺。」
科道争之：「遣了监军，便要解两份：一份报功，一份孝敬。」御马监问：「那么谁去验？」殿上静了片刻。兵部请先寻那个剃头匠。`,
    ],
    choices: [
      {
        t: '遣内臣监军',
        hint: '边事多一双眼；将官不乐其掣肘',
        effect: { eunuch: 6, intel: 3, wenguan: -5, army: -1 },
      },
      { t: '俯从科道，罢其议', hint: '科道相贺；内臣把行李解开', effect: { wenguan: 5, gentry: 2, eunuch: -4 } },
    ],
  },
  {
    id: 'ty_haijin',
    title: '廷议：海禁与开海',
    settled: ['haijinChi'],
    ok: () => S.seaOpen < 2,
    told: [
      `户部请渐弛海禁，先试一口，岁抽二十万两：「祖制片板不许下海。片板是没有下过，下去的都是整船。」
礼部请申旧禁：「门开一缝，进来的不止是银子。管门的是谁家子弟，诸公心里有数。」`,
      `礼部请申严海禁：「开口容易，巡船、炮台、译人，哪样不先要钱？二十万两未进门，先要出门。」户部请试开一口：「如今不许出海，商舶也年年缴着八万两。」
礼部问，既不出海，缴的是什么。市舶司老吏翻出旧簿，名目写得端正：「未曾出海银」。`,
      `卫所巡海，一年捉了九十人，船一条未见。户部请弛禁试市，岁抽二十万两：「人下了海，船倒留在岸上？」
礼部请申旧禁：「船是卫所自己的。禁令再一弛，他们连人也不必捉了。」争到掌灯才听明白，两部骂的是同一伙人。`,
    ],
    choices: [
      {
        t: '渐弛海禁，试办市舶',
        hint: '白银自海上来；海防从此多事',
        flag: 'haijinChi',
        effect: { treasury: 20, foreign: 3, wenguan: -2, people: -1 },
      },
      {
        t: '申严海禁，以杜后患',
        hint: '祖制无恙，今年的商舶银不来了',
        effect: { wenguan: 3, people: 1, foreign: -3, treasury: -8 },
      },
    ],
  },
]

/** A debate rests for a year and a half, whether the court then hears it or not. */
const REST = 12

export function buildTingyi(): BuiltMemorial | null {
  const ripe = TINGYI_POOL.filter((row) => isTimely(row) && (row.ok?.() ?? true) && stampNow() - (S.memCool[row.title] ?? 0) >= REST)
  if (!ripe.length) return null
  const { id, title, told, choices } = pick(ripe)
  S.memCool[title] = stampNow()
  return { id, title, from: '廷议 · 两议相持', text: `${afresh(id, told).replace('{敌}', jinName())}\n${WAITING}`, choices }
}
