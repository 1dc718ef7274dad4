import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { southernScenario } from '../../../core/reign/south'
import { S } from '../../../core/state'
import { _provGarrison } from '../../../military/register/counting'
import { _provGarrisonNeed } from '../../../military/register/raising'
import type { ProvinceRecord } from '../province'

// What the southern courts see in a province that is not theirs, or hardly.

/** Nothing where the court's writ runs. */
export function heldByOthers(name: string): Markup | false {
  const owner = southernScenario() && ops.nmOwnerOf?.(name)
  const rival = ops.NM_RIVAL?.[S.nmRival ?? '']?.name ?? '彼朝'
  const march = (label: string, hint: string): Markup =>
    html`<button class="btn main" ${on('nmAttack', name)} ${barred(ops.nmWhyNoMarch(name))}>${label}<small>${hint}</small></button>`
  if (owner === 'qing')
    return block('清骑窃据——出兵光复，方得施治。', march('誓 师 光 复', '兵≥3万 · 粮30万石 · 银15万 · 精力6——两季两战，先破外军、再克其城'))
  if (owner === 'daxi')
    return block('张献忠伪号窃据——贼平之后，方得施治。', march('誓 师 讨 逆', '兵≥3万 · 粮25万石 · 银12万 · 精力6——献贼剽疾，宜稳宜狠'))
  if (owner === 'holland') return block('红毛据其地，筑城通商——非王化所及，须舟师驱夷方可言治。')
  if (owner !== 'rival') return false
  const war = !S.flags.nm_rivalDead && march('兴师 · 争正统', '兵≥3万 · 粮25万石 · 银12万 · 精力6——同室操戈，慎之（克城民心−2）')
  return block(`敌体治下——${rival}之土，政令不行。正朔未定，先统名分，再言施治。`, war)
}
const block = (why: string, act: Markup | false = false): Markup => html`<p class="entry">${why}</p>${act}`

/** Northern riders raid it, and it may fall. */
export function contested(name: string, province: ProvinceRecord): Markup | false {
  if (!southernScenario() || ops.nmOwnerOf?.(name) !== 'watcher') return false
  const { ming, qing } = S.forces
  const fitness = Math.round(ming.reduce((sum, { supply, morale }) => sum + supply + morale, 0) / Math.max(1, ming.length) / 2)
  const raiders = 1.6 + 0.1 * (qing?.men ?? 10)
  const strength = ops.nmSweepers() // as the war office has it: hungry men do not fight like fed ones
  const odds = strength > 1.5 * raiders ? '胜算颇大' : strength > raiders ? '可一战' : '兵薄，宜先养军'
  const arms = S.armsQ > 70 ? '，军械精利' : S.armsQ < 40 ? '，军械窳败' : ''
  const lack = whyNoCampaign()
  return html`<section class="entry red"><h4>⚔ 拉锯之地 · 处置</h4>
    <p>——北骑入寇、郡县震动，课税半入${!S.flags.nm_seaCourt && '；久拖不守，则有易帜之险'}。</p>
    <p>彼我之势：王师 ${fmtN(S.troops)} 万（补给士气约 ${fitness}${arms}）对入寇偏师约 ${fmtN(raiders)} 万——<b>${odds}</b></p>
    <button class="btn" ${on('nmJinjiao', name)} ${barred(lack)}>进剿北骑 · 一役一季<small>（兵≥2万 · 粮15 · 银8 · 精力4）</small></button>
    ${lack && html`<p class="down">⚠ 暂不可兴师：${lack}</p>`}
    <p>不欲战？增兵固圉亦可——戍守达标且动乱低于 45，连保两季，北骑自退（乱平则复）。当前：${calm(name, province)}</p></section>`
}
function whyNoCampaign(): string {
  if (S.nmExp) return '王师已在征途，俟凯还再举'
  if (S.troops < 2) return '缺兵（须2万）——赴【兵马】通饬补缺'
  if (S.grain < 15) return '缺粮（须15万石）——到户部籴粮'
  if (S.treasury < 8) return '缺银（须8万）——皇店生息可筹'
  return S.energy < 4 ? '精力不济（须4）——静养自复' : ''
}
function calm(name: string, { unrest, watchCalm = 0 }: ProvinceRecord): string {
  const [held, need] = [_provGarrison(name), _provGarrisonNeed(name)]
  if (held < 0.8 * need) return `戍守不足（存营 ${held} 万 / 约需 ${need} 万）——先移防固圉`
  return unrest < 45 ? `固圉有成——再保 ${2 - watchCalm} 季不乱，北骑自退` : `动乱 ${Math.round(unrest)}（须低于 45）——先赈抚平乱`
}

declare module '../province' {
  interface ProvinceRecord {
    /** quarters for which a contested province has been calm */
    watchCalm?: number
  }
}
declare module '../../../core/state' {
  interface Flags {
    nm_rivalDead: boolean | 1
  }
}
