import { stampNow } from '../../../core/calendar'
import { marked } from '../../../core/marks'
import { pick } from '../../../core/random'
import { S } from '../../../core/state'
import type { BuiltChoice, BuiltMemorial } from '../row'

// Two parties, two proposals, one decision.

interface Debate {
  id: string
  title: string
  ok: () => boolean
  text: () => string
  choices: readonly BuiltChoice[]
}
const WAITING = '两议俱上，伏候圣裁。'

const TINGYI_POOL: readonly Debate[] = [
  {
    id: 'ty_zhanhe',
    title: '廷议：战和之争',
    ok: () => !marked('jianzhouFallen') && !S.nanming,
    text: () => `${S.year >= 1636 ? '清' : '后金'}使持书至，用的印比我朝国玺还大一圈，末行却写「愿各守疆土」。
主战者曰：「彼肯言和，必是力未足；待其力足，岂复来书？」主羁縻者曰：「我力亦未足，先收下这封信，又不费粮。」
${WAITING}`,
    choices: [
      {
        t: '俯从主战之议',
        hint: '军心+4 · 皇威+2；敌闻之怒（入塞之意+4%）· 主和派讪讪（文官-1）',
        effect: { army: 4, authority: 2, wenguan: -1, enemyRate: 0.04 },
      },
      {
        t: '姑且羁縻答之',
        hint: '敌兵稍缓（入塞之意-4%）· 文官+2；然主战者气沮：军心-3',
        effect: { enemyRate: -0.04, wenguan: 2, army: -3 },
      },
    ],
  },
  {
    id: 'ty_jiapai',
    title: '廷议：加派与蠲免',
    ok: () => true,
    text: () => `户部请计亩加银，岁得四十五万两济军：「九厘银，一碗粥钱。」
科臣请蠲历年旧逋二十五万两：「九厘出了部，到县是一分五，到里是二分。那碗粥，百姓已经请过三回客了。」
${WAITING}`,
    choices: [
      { t: '准加派以济军', hint: '国库+45 · 军心+3；民心-6 · 士绅-4', effect: { treasury: 45, army: 3, people: -6, gentry: -4 } },
      { t: '颁诏蠲免逋赋', hint: '民心+6 · 士绅+3；国库-25 · 军心-2', effect: { people: 6, gentry: 3, treasury: -25, army: -2 } },
    ],
  },
  {
    id: 'ty_jianjun',
    title: '廷议：遣内臣监军',
    ok: () => true,
    text: () => `御马监请遣内臣分赴各边：「册上十万兵，奴婢们去数一数脑袋，替皇爷省一半。」
科道合词争之：「前番监军出京，行李两车；还京，十一车。脑袋数过没有，至今没有回奏。」
${WAITING}`,
    choices: [
      {
        t: '遣内臣监军',
        hint: '宦官+6 · 耳目+3；文官-5 · 军心-1（将官不乐其掣肘）',
        effect: { eunuch: 6, intel: 3, wenguan: -5, army: -1 },
      },
      { t: '俯从科道，罢其议', hint: '文官+5 · 士绅+2；宦官-4', effect: { wenguan: 5, gentry: 2, eunuch: -4 } },
    ],
  },
  {
    id: 'ty_haijin',
    title: '廷议：海禁与开海',
    ok: () => S.seaOpen < 2,
    text: () => `户部请渐弛海禁，先试一口，岁抽二十万两：「祖制片板不许下海。片板是没有下过，下去的都是整船。」
礼部请申旧禁：「门开一缝，进来的不止是银子。管门的是谁家子弟，诸公心里有数。」
${WAITING}`,
    choices: [
      {
        t: '渐弛海禁，试办市舶',
        hint: '国库+20 · 外夷+3；文官-2 · 民心-1（海防之虑）',
        effect: { treasury: 20, foreign: 3, wenguan: -2, people: -1 },
      },
      {
        t: '申严海禁，以杜后患',
        hint: '文官+3 · 民心+1；外夷-3 · 国库-8（商舶之利绝）',
        effect: { wenguan: 3, people: 1, foreign: -3, treasury: -8 },
      },
    ],
  },
]

/** A debate rests for a year and a half, whether the court then hears it or not. */
const REST = 12

export function buildTingyi(): BuiltMemorial | null {
  const ripe = TINGYI_POOL.filter((row) => row.ok() && stampNow() - (S.memCool[row.title] ?? 0) >= REST)
  if (!ripe.length) return null
  const { id, title, text, choices } = pick(ripe)
  S.memCool[title] = stampNow()
  return { id, title, from: '廷议 · 两议相持', text: text(), choices }
}
