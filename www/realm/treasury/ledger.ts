import { html, type Markup } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { allProvinces } from '../../core/reign/lands'
import { northTaker } from '../../core/reign/later-jin'
import { _parseWan } from '../../core/reign/population'
import { southernScenario } from '../../core/reign/south'
import { type PlaceRow, placeTable } from '../../core/shell/place-table'
import { modal } from '../../core/shell/windows'
import { jcView } from '../../officials/trust/reports'
import { plainName } from '../map/names'
import type { ProvinceRecord } from '../provinces/province'
import { _provGraft } from './local-graft'
import { _calcSeasonIncome } from './revenue'
import { type Disobedience, disobedience, type ProvinceYield, provinceYields, silverOf, type YieldFactor } from './yield'

// What each province owes, what arrives of it, and where the rest has gone.

/** what stands around the accounts */
interface Frame {
  title: string
  intro?: string
  notes?: readonly string[]
}
export const showHuangce = (): void => showAccounts({ title: '分省黄册 · 钱从哪省来、在哪省漏' })

export function showAccounts(frame: Frame): void {
  const { title, intro, notes = [] } = frame
  const { income, raised } = _calcSeasonIncome()
  const yields = provinceYields()
  const lands = allProvinces()
    .filter(([, { tax }]) => _parseWan(tax))
    .map(([name, province]) => ({ name, province, yields: yields.get(name) ?? null }))
  const all = silverOf(yields)
  const rows = lands.map(({ name, province, yields }) => rowOf(name, province, yields, all && raised / all))
  const sum = fmtN(rows.reduce((total, { figures }) => total + figures[1]!, 0))
  modal({
    kind: 'huangce',
    title,
    label: '分省黄册',
    size: 'wide',
    look: 'huangce',
    back: () => ops.openTreasury(),
    refresh: () => showAccounts(frame),
    body: html`${intro && html`<p class="note">${intro}</p>`}${placeTable({ kind: 'huangce', unit: '行省', figures: ['正额(万石/岁)', '实解(万两/季)'], rows })}
      <p class="note">诸省实解 <b>${sum}</b> 万两，盐课等项 <b>${fmtN(income - sum)}</b> 万两，合本季季入 <b>${income}</b> 万两。</p>${notes.map((note) => html`<p class="note">${note}</p>`)}
      <details><summary>册中之例</summary><p class="note">正额是旧册所载，实解是今季所得：户口、逋欠、灾伤、道里，各折一道；本省官吏又截一道，厂卫耳目过八十，他们便收敛些。百官贪墨、士绅向背、税则轻重，不分省份，一体折在实解里。</p>
        <p class="note">旧管、新收、开除、实在，谓之四柱。四柱都立得直，不等于房子里有粮。</p></details>`,
  })
}

/** `rate`: what the treasury sees of each ten-thousand that a province yields */
function rowOf(place: string, province: ProvinceRecord, yields: ProvinceYield | null, rate: number): PlaceRow {
  const quota = _parseWan(province.tax)
  const row = { place, name: plainName(place) }
  if (!yields) return { ...row, figures: [quota, 0], woe: true, words: html`<span class="down">${whyNothing(province)}——赋税俱绝</span>` }
  const paid = yields.silver * rate
  return { ...row, figures: [quota, fmtN(paid)], woe: yields.silver < quota / 2, words: reasons(place, yields, paid) }
}

function whyNothing({ lostTo, lostAtStart, occupied, daxi, nmOwner, holland }: ProvinceRecord): string {
  if (occupied) return northTaker() === 'qing' ? '陷于清' : '贼据失土'
  if (daxi) return '大西据其地'
  if (nmOwner === 'rival' || holland) return DISOBEDIENCE[holland ? 'holland' : 'rival']
  if (lostTo) return lostTo === 'qing' ? '陷于建州' : '贼据失土'
  return lostAtStart ? '失地未复' : '户口无存'
}

const REASONS: Readonly<Partial<Record<YieldFactor, string>>> = {
  people: '户口流散',
  unrest: '动乱逋欠',
  disaster: '灾折',
  ruin: '兵燹残破',
  raid: '北骑被掠',
  yongping: '永平陷敌',
  chiefs: '土司自征',
  annexation: '豪强兼并',
  exemption: '缙绅优免',
  strike: '抗税不纳',
  rebels: '流寇据掠',
  graft: '墨吏中饱',
  distance: '道远耗折',
}
/** in the south */
const DISOBEDIENCE: Readonly<Record<Disobedience, string>> = {
  rival: '彼朝所据',
  holland: '红毛所据',
  nominal: '遥奉正朔',
  contested: '拉锯·半入',
  recovered: '新复疮痍',
  seaLord: '郑氏截留',
}
const TOLD = 0.9

function reasons(place: string, { factors }: ProvinceYield, paid: number): Markup {
  const cuts = new Map<string, number>()
  for (const [factor, words] of Object.entries(REASONS) as [YieldFactor, string][]) {
    const reason = isConcealed(place, factor) ? '州县称解运未齐' : words
    if (factors[factor] < TOLD) cuts.set(reason, (cuts.get(reason) ?? 1) * factors[factor])
  }
  if (southernScenario()) for (const [cause, left] of disobedience(place)) cuts.set(DISOBEDIENCE[cause], left)
  const leaked = fmtN(paid / factors.graft - paid)
  const told = [...cuts].map(([reason, left]) => {
    const more = reason === REASONS.graft ? `（本省巡抚/布政/知府墨均${Math.round(_provGraft(place))}，漏约${leaked}万两）` : ''
    return `${reason} ×${Math.round(left * 100) / 100}${more}`
  })
  return html`${told.join('；') || '输赋如常'}`
}
/** The silver is missing whatever they write. The reason is theirs, as in every other window. */
function isConcealed(place: string, factor: YieldFactor): boolean {
  const seen = jcView(place)
  if (factor === 'unrest') return !!seen && seen.unrest <= 55
  return factor === 'disaster' && !seen?.disaster
}
