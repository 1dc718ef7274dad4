import { html, type Markup, on } from '../../../../core/markup'
import { type OperationName, ops } from '../../../../core/ops'
import { fmtN } from '../../../../core/reign/figures'
import { carryOut, type Deed, shownDeed } from '../../../../core/shell/deed'
import { tip } from '../../../../core/shell/notice'
import { type PlaceRow, placeTable } from '../../../../core/shell/place-table'
import { modal } from '../../../../core/shell/windows'
import { gain, loss, S } from '../../../../core/state'
import { canMarch, LEAST, spareOf } from '../../../../military/marches/setting-out'
import type { ArmyUnit } from '../../../../military/register/army'
import { _kindLabel } from '../../../../military/register/kinds'
import { nameOf } from '../../../../officials/register/names'
import { plainName } from '../../../map/names'
import { directLands } from '../../../provinces/land/direct-lands'
import type { DominionRecord } from '../../../provinces/province'
import { dominionOf, domKey } from '../../names'
import { rowOf } from '../deeds/deed'
import { _domProvRef, governorOf, readGarrisons } from '../standing'

// What a conquered land needs before it is the realm's: a governor, a general, a garrison and a census.

export interface NewLand {
  name: string
  land: DominionRecord
}
/** A land that is a province by now has what provinces have. */
export const newLands = (): NewLand[] => directLands().flatMap(({ kind, name, record }) => (kind === 'dom' ? [{ name, land: record }] : []))

const GARRISON = 0.5
export type Need = '主官' | '守将' | '留兵' | '黄册'
export function needsOf(land: DominionRecord, garrison: number): Need[] {
  const has = { 主官: governorOf(land), 守将: land.general, 留兵: garrison >= GARRISON, 黄册: land.v314Census }
  return (Object.keys(has) as Need[]).filter((need) => !has[need])
}

// ---- all of them

export function v314ShanhouList(): void {
  const garrisons = readGarrisons()
  const rows = newLands().map(({ name, land }) => row(name, land, garrisons.get(name) ?? 0))
  modal({
    kind: 'new-lands',
    title: '新附善后',
    size: 'wide',
    back: ops.showTongchi,
    refresh: v314ShanhouList,
    body: rows.length
      ? html`<p class="note">征伐之后，接以治理：主官、守将、留兵、黄册，逐件核办。名朱者尚有待办。</p>${placeTable({ kind: 'new-lands', unit: '新附', figures: ['民心', '动乱', '待办'], rows })}`
      : html`<p class="empty"><span>暂无直辖或内附新地。</span></p>`,
  })
}
function row(name: string, land: DominionRecord, garrison: number): PlaceRow {
  const needs = needsOf(land, garrison)
  return {
    place: name,
    figures: [Math.round(land.morale), Math.round(land.unrest), needs.length],
    woe: needs.length > 0,
    words: html`${needs.length ? `待办：${needs.join('、')}` : '善后已齐'}`,
    deed: html`<button class="btn" aria-label="核办${name}善后" ${on('v314Shanhou', name)}>核办</button>`,
  }
}

// ---- one of them

export function v314Shanhou(place: string): void {
  const name = domKey(place)
  const land = dominionOf(name)
  if (!land) return
  const governor = governorOf(land)
  const garrison = readGarrisons().get(name) ?? 0
  modal({
    kind: 'new-land',
    owner: name,
    title: `${name} · 善后`,
    size: 'flanked',
    lit: name,
    back: v314ShanhouList,
    refresh: () => v314Shanhou(name),
    body: html`<p class="note">民心 <b>${Math.round(land.morale)}</b> · 动乱 <b>${Math.round(land.unrest)}</b> · 户口 <b>${land.pop ?? '未详'}</b>${!!land.pop && ' 万'}</p>
      ${post('domAppoint', '简派主官', name, land, governor && nameOf(governor))}
      ${post('domGeneral', '廷推守将', name, land, land.general?.name)}
      ${shownDeed(on('v314ShanhouMove', name), { name: '调军留驻', done: garrison >= GARRISON, hint: `今驻 ${fmtN(garrison)} 万——任选一军调往此地，道路粮耗一如移防` })}
      ${shownDeed(on('v314CensusDo', name), census(land, name))}`,
  })
}
/** The panel's own order, until somebody serves there. */
function post(operation: 'domAppoint' | 'domGeneral', name: string, place: string, land: DominionRecord, holder: string | undefined): Markup {
  const { terms, hint, whyNot } = rowOf(operation as OperationName)!(land, place)
  return shownDeed(on(operation, place), {
    name,
    terms: holder || hint.includes('精力') ? '' : terms,
    hint,
    done: !!holder,
    whyNot: holder ? `${holder} 在任。` : whyNot,
  })
}

/** Its people are counted once, and fed while they stand in line. */
const census = (land: DominionRecord, name: string): Deed => ({
  name: '立黄册并赈抚',
  ...(!land.v314Census && { price: { treasury: 8, grain: 12, energy: 2 } }),
  hint: '户口入册、流民得活：民心+4 · 动乱−5',
  done: !!land.v314Census,
  whyNot: !!land.v314Census && '黄册已立，粮赈已办。',
  act() {
    land.v314Census = 1
    land.pop ||= 10
    gain(land, 'morale', 4)
    loss(land, 'unrest', 5)
    const households = _domProvRef(name)
    if (households?.refugees) households.refugees = fmtN(Math.max(0, households.refugees - 2))
    return {
      said: `${name}黄册既立，编户 ${land.pop} 万口。领粮的先报姓名；有报了两遍的，里长便教他替没来的邻人报。`,
      log: `${name}立黄册赈抚`,
      ms: 4600,
    }
  },
})
export function v314CensusDo(place: string): void {
  const name = domKey(place)
  const land = dominionOf(name)
  if (land) carryOut(census(land, name), () => v314Shanhou(name))
}

// ---- who stays there

export function v314ShanhouMove(place: string): void {
  const name = domKey(place)
  if (!dominionOf(name)) return
  const units = S.forces.ming.filter((unit) => unit.prov !== name && canMarch(unit) && spareOf(unit) >= LEAST)
  if (!units.length) return tip('诸军无可抽调之兵——先募兵或待他军班师。')
  modal({
    kind: 'new-land-troops',
    owner: name,
    title: `调军留驻 · ${name}`,
    size: 'flanked',
    lit: name,
    back: () => v314Shanhou(name),
    refresh: () => v314ShanhouMove(name),
    body: html`<p class="note">点选一军，去处已定为${name}；人数、道路、供顿与在途损耗，仍走移防之例。</p>${units.map((unit) => troops(unit, name))}`,
  })
}
const troops = (unit: ArmyUnit, land: string): Markup =>
  html`<button class="deed" ${on('showMarchDest', unit.prov!, unit.id, land)}><b>${unit.name}</b><small>驻${plainName(unit.prov!)} · ${_kindLabel(unit.kind, unit)} · 现 ${fmtN(unit.men)} 万，可调 ${spareOf(unit)} 万</small></button>`
