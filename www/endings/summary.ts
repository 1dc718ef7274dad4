import { guard } from '../core/guard'
import { html, type Markup } from '../core/markup'
import { ops } from '../core/ops'
import { southernScenario } from '../core/reign/south'
import { S } from '../core/state'

// What a reign has done, told by its own counts.
const done = (deed: string): number => S.stats[deed] ?? 0

interface Deed {
  deed: string
  /** stand before and after the number */
  words: readonly [string, string]
  /** the first that the number reaches */
  judged: readonly (readonly [least: number, words: string])[]
}
const RELIEF: Deed = {
  deed: 'relief',
  words: ['赈灾', '次'],
  judged: [
    [8, '荒年里，粥厂的灶没有一齐熄过'],
    [3, '有心开仓，仓里却未必有米'],
  ],
}
const DEEDS: readonly Deed[] = [
  {
    deed: 'jinshi',
    words: ['开科取士', '人'],
    judged: [
      [8, '半朝朱紫，卷子都是御笔圈过的'],
      [3, '寒窗底下，有人肯多熬一年灯油'],
    ],
  },
  {
    deed: 'tech',
    words: ['格致', '项'],
    judged: [
      [12, '番薯、火器、罗盘，样样有人肯学'],
      [5, '泰西之长，先拣要紧的学了'],
    ],
  },
  { deed: 'barter', words: ['互市', '次'], judged: [[6, '茶砖换马，换久了，也换来几句家常']] },
  { deed: 'appoint', words: ['简拔亲擢', '员'], judged: [[5, '名字写在屏风上，坐卧都看得见']] },
  {
    deed: 'graft',
    words: ['抄没', '家'],
    judged: [
      [4, '早朝再没有人迟到，也再没有人开口'],
      [1, '市井放了鞭炮，六部关了窗'],
    ],
  },
]

function told({ deed, words: [before, after], judged }: Deed): Markup | undefined {
  const times = done(deed)
  const judgement = judged.find(([least]) => times >= least)
  return judgement && html`${before} <b>${times}</b> ${after}——${judgement[1]}`
}
function campaigns(): Markup | undefined {
  const [war, won] = [done('war'), done('warWin')]
  if (!war) return undefined
  if (!won) return html`凡 <b>${war}</b> 征，无捷——兵老于外，饷竭于内`
  const judgement = war >= 3 && won * 2 >= war ? '旧甲疲兵，也拔得下敌人的旗' : '捷报与讣告，走的是同一条驿路'
  return html`凡 <b>${war}</b> 征，${won > war && '大小 '}<b>${won}</b> 捷——${judgement}`
}

function verdict(): string {
  const [relief, war, won] = [done('relief'), done('war'), done('warWin')]
  if (relief >= 15 && S.people >= 50) return '一生心血，半在粥厂账上；民虽苦，知有君在。'
  if (war >= 5 && won * 2 >= war) return '以弱国之兵，行强国之事；后人读其战册，不知其饷从何来。'
  if (done('tech') >= 12 && done('jinshi') >= 8) return '重实学而新朝班；旧衙门里，打起了新算盘。'
  if (done('graft') >= 6) return '明察秋毫，而少恕人之过；朝无巨贪，亦无直言。'
  if (relief < 3 && war >= 4) return '好战而不恤其民；兵未归，灶已冷。'
  return ''
}

/** Below these ranks the comparisons are with those who inherited a whole realm. */
const IN_EXILE: Readonly<Record<number, readonly [like: string, txt: string]>> = {
  5: ['宋高宗之比', '行在久驻，渐有市井之声。北望之席犹设，坐者已换过一代。'],
  3: ['北汉之比', '地不过数郡，兵不过数万，竟撑过了好些年。邻人以为奇，其民以为苦。'],
  2: ['晋愍帝之比', '孤城数载，诏书四出。诸镇奉诏甚恭，回奏皆言即日起行。'],
  1: ['宋端宗之比', '在位不及三年，所居皆借来之屋。史臣欲责其失，先数其所有，数毕搁笔。'],
}
/** However few years it took, he has both capitals. */
const BACK_IN_PEKING = ['唐肃宗之比', '两京既复，余寇未平。史家既书其收京之日，亦书其未至之地。'] as const

function afterword(): Markup | undefined {
  const later = guard('zsHouhua', () => ops.zsHouhua())
  if (!later) return
  const inExile = later.tier <= 6 && S.deadEid === 'nm_zz' ? BACK_IN_PEKING : IN_EXILE[later.tier]
  const [like, txt] = (southernScenario() && inExile) || [later.like, later.txt]
  return html`<section class="entry"><h4>后 话</h4>
      <p>史臣曰：以帝之世，方之前代——<b>${like}</b>。${txt}</p>
      <p class="note">定评第 ${later.tier} 品（共十二品）——功业愈盛，史笔愈荣。欲闻更高之评，再开一局。</p></section>`
}

export function lifetimeHtml(): Markup {
  const lines = [told(RELIEF), campaigns(), ...DEEDS.map(told)].filter((line) => line)
  const closing = verdict()
  const deeds =
    (lines.length > 0 || !!closing) &&
    html`<section class="entry"><h4>这 一 世</h4>
      ${lines.length > 0 && html`<ul>${lines.map((line) => html`<li>◆ ${line}</li>`)}</ul>`}
      ${closing && html`<p class="down">史官附笔：${closing}</p>`}</section>`
  return html`${deeds}${afterword()}`
}
