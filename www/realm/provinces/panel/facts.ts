import { html, type Markup } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { provLost } from '../../../core/reign/lands'
import { _parseWan, _provPop } from '../../../core/reign/population'
import type { March } from '../../../core/reign/record'
import { toPerson } from '../../../core/shell/mentions'
import { S } from '../../../core/state'
import { _provGarrison } from '../../../military/register/counting'
import { unitOf } from '../../../military/register/doors'
import { dueAt } from '../../../military/register/due'
import { _kindLabel } from '../../../military/register/kinds'
import { _provGarrisonNeed } from '../../../military/register/raising'
import { nameOf } from '../../../officials/register/names'
import { generalOf } from '../../../officials/register/posting'
import { holdersOf } from '../../../officials/register/provinces'
import { _offShown } from '../../../officials/register/revealed'
import { risingAt } from '../../buildings/queue'
import { BUILDINGS } from '../../buildings/table'
import { dominionOf } from '../../foreign/names'
import { TUSI_PROVS } from '../../treasury/yield'
import { _provOffRow } from '../offices/local'
import { _provTrait } from '../people/traits'
import type { ProvinceRecord } from '../province'
import { strikeRow } from './strike'
import { taxesThisQuarter } from './tax'

// What the registers say of a province: a row each, and none where there is nothing to say.

export interface Fact {
  text: string | Markup
  hint?: string | Markup
  bad?: boolean
}
type Row = (province: ProvinceRecord, name: string) => Fact | false

const TRAITS = {
  border: { text: '边地', hint: '边镇所在，敌患首当其冲；戍卒足则镇抚倍效（边兵习战）——南边交钱，北边交兵' },
  wealth: { text: '财赋', hint: '东南膏腴，正赋加一成；然久安兵脆，卫所不堪驱策——财赋养国，战事须靠边军' },
  '': false,
} as const

const FACTS: Readonly<Record<string, Row>> = {
  地势: (_, name) => TRAITS[_provTrait(name)],
  人口(province, name) {
    const { popN, popN0 = 0 } = _provPop(name) ?? province
    const boost = province._qnBoost ? `劝农兴业中（余 ${province._qnBoost} 季）——户口滋生稍速，田赋随户口渐增` : ''
    if (!popN) return { text: peopleOf(province, name), hint: boost }
    const fallen = popN < 0.9 * popN0
    const trend = popN > popN0 ? '滋息日盛' : fallen ? '凋敝流散' : '粗安'
    return {
      text: `约 ${fmtN(popN)} 万`,
      hint: html`${S.generation ? '崇祯初' : '登极时'} ${fmtN(popN0)} 万 · ${trend} · 田赋兵源皆系于此${boost && html`<br>${boost}`}`,
      bad: fallen,
    }
  },
  城防等级: ({ fort }) => ({ text: String(fort) }),
  兴作({ bld = {} }, name) {
    const nameOf = (type: string): string => (BUILDINGS as Record<string, { name: string }>)[type]?.name ?? type
    const built = { ...bld }
    for (const [type, level] of Object.entries(dominionOf(name)?.bld ?? {})) built[type] = (built[type] ?? 0) + level // before it was a province
    const stand = Object.entries(built).flatMap(([type, level]) => (level > 0 ? `${nameOf(type)}${level}级` : []))
    const rise = risingAt(name).map(({ type, left }) => `${nameOf(type)}（余${left}季）`)
    const text = [stand.join('、'), rise.length > 0 && `在建：${rise.join('、')}`].filter(Boolean).join('；')
    return !!text && { text }
  },
  疮痍({ ruin = 0 }) {
    if (ruin <= 0) return false
    const sight = ruin >= 70 ? '千里无鸡鸣，白骨蔽于野' : ruin >= 40 ? '村墟丘墟，十室九空' : '兵燹之余，疮痍未复'
    return { text: `${sight}（残破 ${Math.round(ruin)}）`, hint: '赋税随绌；太平抚辑、发赈招抚则渐复', bad: ruin >= 40 }
  },
  流寇之患(_, name) {
    if (name !== '陕西' || S.shaanxi <= 0) return false
    const word = ['星火', '蜂起', '聚众', '燎原', '滔天'][Math.min(5, Math.ceil(S.shaanxi)) - 1]
    const hint = '（灾荒不赈、动乱过 62、戍备空虚则炽；赈抚剿并用则渐平，平则中兴可期）'
    return { text: `${word}（${fmtN(S.shaanxi)} / 5）`, hint, bad: S.shaanxi >= 2 }
  },
  盗氛: (_, name) => ops.zeiFenRow(name),
  '税粮（岁）': ({ tax, tusiGone }, name) => ({
    text: String(tax || '未详'),
    hint: html`${quarterly(name)}${TUSI_PROVS.includes(name) && !tusiGone && html`<br>土司羁縻之地：岁输不过常赋二三成——【改土】归流之后，赋役同于中土`}`,
  }),
  驻军(province, name) {
    const units = S.forces.ming.filter(({ prov, men }) => prov === name && men > 0)
    return { text: units.map((unit) => `${unit.name} ${fmtN(unit.men)}万`).join('；') || (province.lostAtStart && province.troops) || '—' }
  },
  戍守(_, name) {
    const [held, need] = [_provGarrison(name), _provGarrisonNeed(name)]
    return { text: `存营 ${held} 万 / 定制约 ${need} 万`, hint: '戍卒太薄则盗匪渐起、动乱日增', bad: held < need / 2 }
  },
  总兵({ general }, name) {
    const seated = general ? generalOf(name) : holdersOf(name, '总兵')[0]
    if (general && !seated) return { text: general.name }
    return { text: seated ? html`${toPerson(seated.id, nameOf(seated))}（才${_offShown(seated, 'ability')}）` : '—' }
  },
  官守: (_, name) => ({ text: _provOffRow(name) }),
  大族({ clan = 50 }) {
    const hint = '过七十，乡里有人弹压（乱−1/季），兼并却快；不足三十，乡里无主（乱+1/季）。此数为各府族势之总——行一事则诸府俱动，缇骑驻府亦可渐戢'
    return { text: `族势 ${Math.round(clan)}`, hint, bad: clan < 30 }
  },
  兼并({ jianbing = 0 }) {
    const hint = '豪族隐田逃赋——兼并日深则正赋日亏（百则损其四）；【清丈】可痛革之，然夺豪族口中食'
    return { text: `${Math.round(jianbing)} / 100`, hint, bad: jianbing >= 70 }
  },
  逋赋: (province, name) => strikeRow(name, province),
  征兵({ recruitCd = 0 }, name) {
    const order = S.recruitQueue.find(({ prov }) => prov === name)
    if (order) return { text: `征募中 · ${_kindLabel(order.kind ?? 'bu')}约${order.men}万 · ${dueAt(order)}入伍` }
    return recruitCd > 0 && { text: `休整中（${recruitCd}季后方可再征）` }
  },
  移防(_, name) {
    const marches = S.marchQueue.filter(({ from, to }) => from === name || to === name)
    const whoGoes = ({ unit, kind, men }: March): string => {
      const whole = unitOf(unit) // some may have deserted on the way
      return `${whole?.name ?? _kindLabel(kind)}${fmtN(whole?.men ?? men)}万`
    }
    return marches.length > 0 && { text: marches.map((march) => `${march.from}→${march.to} ${whoGoes(march)}`).join('；') }
  },
}
function quarterly(name: string): string {
  if (S.dominions[name] && !provLost(name)) return '课税全额（×2），随新附岁入解送太仓'
  const silver = taxesThisQuarter(name)
  return silver ? `本季约解太仓 ${silver} 万两（动乱、灾伤、贪墨逐层减收，详见户部分省黄册）` : '本季分文不入太仓'
}
function peopleOf({ pop, _dominion }: ProvinceRecord, name: string): string {
  const people = _dominion && _parseWan(S.dominions[name]?.pop)
  return people ? `约 ${people} 万` : pop || '未详'
}

export const facts = (name: string, province: ProvinceRecord): Markup =>
  html`<dl class="rowed">${Object.entries(FACTS).map(([label, row]) => {
    const fact = row(province, name)
    return fact && html`<dt>${label}</dt><dd class="${fact.bad && 'down'}">${fact.text}${fact.hint && html`<small>${fact.hint}</small>`}</dd>`
  })}</dl>`
