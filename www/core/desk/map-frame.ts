import { eraTextYear } from '../calendar'
import { draw } from '../draw'
import { html, type Markup, on } from '../markup'
import { ops } from '../ops'
import { fmtN } from '../reign/figures'
import { P, provLost } from '../reign/lands'
import { reported } from '../reign/reported'
import { southernScenario } from '../reign/south'
import { holds } from '../saves/check'
import { mark, register } from '../saves/shapes'
import { stars } from '../shell/heard'
import { defaults, S } from '../state'
import { drawPart, realmPart } from './frame'
import { knownView, MAP_VIEWS, type MapView, MV_LEGEND } from './map-views'

// What surrounds the map: by what it is tinted, one line about it, and the line at the mouse.

/** holds as long as the page */
let folded = false

export function drawViews(): void {
  const now = knownView(S.mapView)
  const ramp = now !== 'std' && MV_LEGEND[now]
  const views = html`${MAP_VIEWS.map(([view, label]) => html`<button aria-pressed="${String(view === now)}" ${on('chooseMapView', view)}>${label}</button>`)}
    ${ramp && html`<span class="ramp"><small>${ramp.low}</small><i style="background:linear-gradient(90deg,${ramp.colours.join()})"></i><small>${ramp.high}</small></span>`}
    <button title="回到全图" ${on('resetMapView')}>全图</button>`
  drawPart(
    'views',
    html`<p>${line(now)}</p><button aria-expanded="${String(!folded)}" ${on('foldViews')}>${folded ? '图例▸' : '图例▾'}</button>${!folded && views}`,
  )
}

export function foldViews(): void {
  folded = !folded
  drawViews()
}
export function chooseMapView(view: MapView): void {
  if (view === 'std') delete S.mapView
  else S.mapView = view
  ops.save?.()
  ops.showMain?.()
}

const LINES: Record<Exclude<MapView, 'std'>, string> = {
  morale: '色青则附，色赭则离',
  unrest: '色愈赤，乱愈炽 · 紫签为当前灾情，赈平即消',
  fort: '色愈青，防愈固',
  mil: '色愈深，兵愈厚 · 沉赭为贼氛所踞',
}
function line(view: MapView): Markup | string {
  if (southernScenario()) {
    return `${eraTextYear(S.year)} · ${S.year} 残局 · 点击省份查看归属与详情`
  }
  if (view !== 'std') return html`<span>${MAP_VIEWS.find(([known]) => known === view)![1]}热力：</span>${LINES[view]}`
  return `${eraTextYear(S.year)}·亚洲形势 · 点击行省/邻国查看详情`
}

// ---- the line at the mouse

/** The map tells which land is meant; an empty label means none. Without a place the line stands beside the mouse. */
export function _mapHitOnHover(label: string, kind: 'prov' | 'foreign' | '', at?: readonly [x: number, y: number], prefecture?: string): void {
  const box = realmPart('tip')
  if (!box) return
  box.hidden = !label
  const about = label && (kind === 'prov' ? aboutProvince(label) : aboutLand(label))
  draw(box, html`${prefecture && html`<b>${prefecture}</b> · `}${about}`)
  if (at) placeLine(box, at)
}
/** Above the place, where no finger covers it, and whole. */
function placeLine(box: HTMLElement, [x, y]: readonly [x: number, y: number]): void {
  const { clientWidth: width, clientHeight: height } = box.parentElement!
  const [half, high] = [box.offsetWidth / 2, box.offsetHeight]
  const left = Math.min(Math.max(x, half + 4), width - half - 4)
  const top = y - high - 34 > 50 ? y - high - 34 : Math.min(y + 34, height - high)
  box.style.transform = `translate(${left - half}px, ${top}px)`
}

function aboutProvince(label: string): Markup {
  const province = P(label)
  const name = label === '京师(北直隶)' ? html`<span aria-hidden="true">京师·</span>北直隶` : label
  if (!province) return html`${name}`
  const { morale, unrest, disaster } = reported(label, province)
  const men = S.forces.ming.reduce((sum, unit) => sum + (unit.prov === label ? unit.men : 0), 0)
  return html`${name} · 民心${morale} 动乱${unrest} 城防${province.fort ?? '—'}${men > 0 && html` · 驻军<b>${fmtN(men)}</b>万`}${disaster && html` · 灾：<b class="low">${disaster}</b>`}`
}

const STATUS = { annexed: '直辖·改土', integrated: '内附·内郡', province: '行省·内郡同制', vassal: '藩属·羁縻', port: '开港·通商' }
function aboutLand(label: string): Markup {
  const dominion = S.dominions[ops.domKey(label)]
  if (dominion) {
    if (provLost(ops.domKey(label))) return html`${label} · <b class="low">沦陷</b>`
    const taiwan = /^台湾府?$/.test(label) && dominion.status === 'integrated'
    return html`${label} · <b>${taiwan ? '内郡·台湾府（隶福建）' : (STATUS[dominion.status] ?? '新附')}</b>`
  }
  const known = ops.FOREIGN_INFO?.[label]
  const scouted = !!S.fogLift[label]
  if (!known || (S.intel < 30 && !scouted)) return html`${label} · 虚实未探`
  return html`${label} · 国力${known.strength ? stars(known.strength) : '??'}${scouted ? '（缇骑探实）' : S.intel < 70 && '（探报约数）'}`
}

/** The line goes with the mouse, on the side where there is room. */
export function followPointer(): void {
  document.addEventListener('pointermove', ({ clientX: x, clientY: y, pointerType }) => {
    const box = realmPart('tip')
    if (!box || pointerType === 'touch') return
    const left = x > window.innerWidth / 2
    box.style.transform = `translate(${x}px, ${y}px) translate(${left ? 'calc(-100% - 14px)' : '14px'}, 14px)`
  })
}

defaults(() => ({ fogLift: {} }))
holds({ fogLift: register(mark) })
declare module '../state' {
  interface GameState {
    /** the lands abroad in which scouts are at work */
    fogLift: Record<string, 1>
    /** missing: the plain map */
    mapView?: Exclude<MapView, 'std'>
  }
}
