import { FAVOURS, type Favour } from '../core/desk/legend-texts'
import { marked } from '../core/marks'
import { html, type Markup, NOTHING } from '../core/markup'
import { ops } from '../core/ops'
import { fmtN } from '../core/reign/figures'
import { asHere } from '../core/reign/in-exile'
import { lostLands } from '../core/reign/lands'
import { fledSouth, southernScenario } from '../core/reign/south'
import { own, S } from '../core/state'
import { unitOf } from '../military/register/doors'
import type { RegimeRecord } from '../southern/beginning/regimes'

// What brought the reign down: the three heaviest causes, each with its figure, and first the one that ended it.
interface Cause {
  heading: string
  weight: number
  words: string
}

const HEARTS = [
  ['people', '民心', 'minbian'],
  ['army', '军心', ''],
  ['wenguan', '文官之心', 'wenguan0'],
  ['gentry', '士绅之心', 'gentry0'],
  ['xungui', '勋贵之心', 'xungui0'],
] as const
/** They end a reign as well, and weigh on no other. */
const AT_HOME = [
  ['eunuch', '近侍之心', 'eunuch0'],
  ['harem', '后宫之心', 'harem0'],
] as const
const FATAL = 1000

/** What ended a court in the south, in words of its own. */
const IN_EXILE: Readonly<Record<string, () => Omit<Cause, 'weight'>>> = {
  nm_fall: () => ({
    heading: '行在不守',
    words: `末了在籍之兵 ${fmtN(S.troops)} 万，清军 ${fmtN(S.forces.qing?.men ?? 0)} 万。行在有四座门，敌人只要一座。`,
  }),
  nm_betray: () => ({ heading: '强藩开关', words: '兵、饷、船、关都在郑氏一家手里。仙霞岭上，没有一个兵是行在派去的。' }),
  nm_captive: () => ({ heading: '退无可退', words: '福建先失，江西后失。往西只剩一条路，追兵走的也是这一条。' }),
  hg: () => ({
    heading: '江防不继',
    words: `江淮新军 ${fmtN(unitOf('jianghuai')?.men ?? 0)} 万，太仓 ${Math.round(Math.max(0, S.treasury))} 万两。兵与饷缺了一样，城门便自己开了。`,
  }),
  lw: () => ({ heading: '城门内启', words: `军心 ${Math.round(S.army)}，皇威 ${S.authority}。城门的闩在里头，抽闩的人也在里头。` }),
  zw: () =>
    marked('rumian')
      ? { heading: '去国无归', words: '铁器留在关上，归路也留在关上。过了关，君臣都成了客人。' }
      : { heading: '山险不守', words: `军心 ${Math.round(S.army)}，皇威 ${S.authority}。三道伏兵，一个人就说破了。` },
}
/** Of the land that a court in exile began with: not what the enemy held before it, though 湖广 was still fought over, nor what
 * obeyed the rival. */
function landsLost(): number {
  const lost = lostLands()
  if (!southernScenario()) return lost.length
  const { provs = [], nominal = [] } = own<RegimeRecord | undefined>(ops.NM_REGIMES, S.nmRival ?? '') ?? {}
  return lost.filter((name) => ![...provs, ...nominal].includes(name) && (name === '湖广' || !S.provinces[name]!.note1645)).length
}

/** the heart that was lost: that which ended the reign, else the coldest */
const lostHeart = (): (typeof HEARTS | typeof AT_HOME)[number] =>
  [...HEARTS, ...AT_HOME].find(([, , ends]) => ends && ends === S.deadEid) ??
  HEARTS.reduce<(typeof HEARTS)[number]>((lowest, next) => (S[next[0]] < S[lowest[0]] ? next : lowest), HEARTS[0])

/** The heart that ended the reign, if one did, and what would have kept it. */
export function fatalHeart(): Favour | undefined {
  const [heart, , ends] = lostHeart()
  return ends && ends === S.deadEid ? FAVOURS.flatMap(({ meters }) => meters).find(({ key }) => key === heart) : undefined
}

function causes(): Cause[] {
  const { partyHeat, guoben, treasury, authority, troops, stats, deadEid, flags } = S
  const { relief = 0, war = 0, warWin = 0 } = stats
  const lost = landsLost()
  const unrelieved = relief < 3
  const [heart, name, ends] = lostHeart()
  const weighs = (weight: number, ending: string): number => (ending && ending === deadEid ? FATAL : weight)

  const exile = own<() => Omit<Cause, 'weight'>>(IN_EXILE, deadEid ?? '')?.()

  const found: (Cause | false | undefined)[] = [
    exile && { ...exile, weight: FATAL },
    (deadEid === 'jiashen' || fledSouth()) &&
      flags._siege && {
        heading: '京师不守',
        weight: weighs(58, 'jiashen'),
        words: `守城战力 ${flags._siege.walls}，贼锋 ${flags._siege.attack}。差的 ${flags._siege.attack - flags._siege.walls}，城上的人都数得出差在哪里。`,
      },
    guoben < 40 && {
      heading: '国本倾颓',
      weight: weighs(70 - guoben, 'menhu'),
      words: `${Math.max(0, Math.round(guoben))}/100。边报到京，先问是谁的门生送来的，再问敌到了哪里。`,
    },
    deadEid === 'jilao' && {
      heading: '积劳不起',
      weight: FATAL,
      words: `春秋 ${S.age}，${S.tire ? `积劳 ${S.tire} 季` : '精力已竭'}。更夫换过三班，御前的灯还是那一盏。`,
    },
    partyHeat >= 60 && {
      heading: '党争误国',
      weight: partyHeat,
      words: `烈度 ${Math.round(partyHeat)}/100。一道赈疏在阁里议了四十天，议定时，灾民已经换了地方。`,
    },
    lost > 0 && { heading: '丧师失地', weight: 30 + 6 * lost, words: `失地 ${lost} 省。职方司不忍重绘舆图，只把那几处折到了背面。` },
    treasury < 30 && {
      heading: '财政先崩',
      weight: weighs(55, 'guoku'),
      words: `太仓${treasury < 0 ? '欠' : '余'} ${Math.abs(Math.round(treasury))} 万两。管账的把算盘收了，说数得清。`,
    },
    unrelieved && { heading: '灾荒失赈', weight: 50, words: `一世赈灾 ${relief} 次。荒年里最先卖掉的，是锅。` },
    !unrelieved &&
      war >= 3 &&
      warWin * 2 < war && { heading: '屡战屡衄', weight: 48, words: `${war} 征 ${warWin} 捷。兵部专写捷报的那支笔，还是新的。` },
    authority < 35 && { heading: '皇威坠地', weight: 52, words: `${authority}/100。圣旨出京三十里，便要看驿丞的脸色。` },
    S[heart] < 25 && {
      heading: `${name}尽失`,
      weight: weighs(65 - S[heart], ends),
      words: `仅余 ${S[heart]}。散的时候没有声响，听见响声，已是城门。${fatalHeart()?.note ?? ''}`,
    },
    (S.shaanxi ?? 0) >= 2 && { heading: '陕乱燎原', weight: 45, words: '过黄河时，他们还只问哪里有粥；过太行时，已经有了旗号。' },
    troops > 0 && troops < 8 && { heading: '无兵可用', weight: 38, words: `在籍之兵 ${fmtN(troops)} 万。点卯时，一个人替三个人答应。` },
  ]
  const weighed = found.filter((cause): cause is Cause => !!cause).sort((a, b) => b.weight - a.weight)
  return weighed.length ? weighed.slice(0, 3) : [{ heading: '积微成崩', weight: 1, words: '没有哪一件大得足以亡国，只是件件都欠着一点。' }]
}

export function failureWhyHtml(): Markup {
  if (!S.dead) return NOTHING
  return html`<section class="entry red"><h4>史官断曰 · 此局何以亡</h4>
    <ul>${causes().map(({ heading, words }) => html`<li>◆ <b>${heading}</b>：${asHere(words)}</li>`)}</ul>
    <p class="note">来世记着：${southernScenario() ? NEXT_EXILE : NEXT_LIFE}</p></section>`
}
const NEXT_LIFE = '党争未炽，先行调停；太仓常留半年之饷；灾报到日便开赈；失地莫过当年，即图收复。'
const NEXT_EXILE = '行在所驻之省，先把戍兵补足；关口要有自己的人；兵饷先于官俸；退路趁没有人追的时候看好。'
