import './overview.css'
import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { _domMingLand, isHeld, provLost } from '../../../core/reign/lands'
import { _parseWan, _provPop } from '../../../core/reign/population'
import { reported, sourceMark } from '../../../core/reign/reported'
import { type PlaceRow, placeTable } from '../../../core/shell/place-table'
import { closeModal, modal } from '../../../core/shell/windows'
import { own, S } from '../../../core/state'
import { plainName } from '../../map/names'
import { whyNoFarming } from '../../prefectures/farming'
import { obeys } from '../land/direct-lands'
import type { DominionRecord, ProvinceRecord } from '../province'

// Every province that is held, with its figures, and the way there.

export function junxianView(): void {
  const rows = [...provinces(), ...lands()]
  modal({
    kind: 'counties',
    title: '天下郡县一览',
    size: 'wide',
    look: 'counties',
    refresh: junxianView,
    body: html`${rows.length ? placeTable({ kind: 'counties', unit: '省', figures: ['民心', '动乱', '口(万)', '族势'], rows }) : html`<p class="empty"><span>六合之外，暂无寸土在握。</span></p>`}
      <p class="note">实控行省俱在此册——民心低者思抚、动乱高者思剿、族势横者思制，点「往」即赴其省。沦陷之地不入此册（见失土塘报）。</p>`,
    acts: html`<button class="btn" ${on('closeModal')}>且退</button><button class="btn" ${on('fuQuanNongAll')} ${barred(whyNoFarming())}>通饬诸府劝农</button><button class="btn main" ${on('zhoufuView')}>州府一览</button>`,
  })
}
const byName = (a: readonly [string, unknown], b: readonly [string, unknown]): number => (a[0] < b[0] ? -1 : 1)
const way = (place: string): Markup => html`<button class="btn" aria-label="往${place}" ${on('goToLand', place)}>往</button>`

function provinces(): PlaceRow[] {
  return Object.entries(S.provinces)
    .filter(([name, province]) => !province.parent && obeys(name))
    .sort(byName)
    .map(([name, province]) => provinceRow(name, province))
}
function provinceRow(name: string, province: ProvinceRecord): PlaceRow {
  const seen = reported(name, province)
  const { clan = 50, disasterLv } = province
  const [morale, unrest] = [Math.round(seen.morale), Math.round(seen.unrest)]
  const land = own(S.dominions, name) // it may have been one before it became a province
  const people = Math.round(_provPop(name)?.popN || _parseWan(province.pop) || _parseWan(land?.pop))
  const woes = [morale < 40 && '民心低', unrest >= 60 && '动乱高', clan >= 70 && '族势横'].filter(Boolean).join('、')
  const disaster = seen.disaster && disasterLv ? html`<b class="down">${seen.disaster}·${disasterLv}</b>` : '—'
  const mark = sourceMark(seen)
  return {
    place: name,
    name: plainName(name),
    figures: [morale, unrest, people, Math.round(clan)],
    woe: !!woes || !!(seen.disaster && disasterLv),
    words: html`税粮 ${province.tax || land?.tax || '未详'} · 灾 ${disaster}${woes && html` · <span class="down">${woes}</span>`}${mark && html` · ${mark}`}`,
    deed: way(name),
  }
}

function lands(): PlaceRow[] {
  return Object.entries(S.dominions)
    .filter(([name, land]) => _domMingLand(land) && !isHeld(own(S.provinces, name)) && !provLost(name))
    .sort(byName)
    .map(([name, land]) => landRow(name, land))
}
function landRow(name: string, { morale = 50, unrest = 30, pop, tax }: DominionRecord): PlaceRow {
  return {
    place: name,
    name: `${name}（新附）`,
    figures: [Math.round(morale), Math.round(unrest), Math.round(_parseWan(pop)), 0],
    woe: morale < 40 || unrest >= 60,
    words: html`户口 ${pop || '未详'} · 税粮 ${tax || '未详'}`,
    deed: way(name),
  }
}

export function goToLand(land: string): void {
  closeModal()
  ops.selectLand(land)
}
