import { html, type Markup, on } from '../../core/markup'
import { boxOf } from '../../core/shell/free-room'
import { place } from '../../core/shell/places'
import { FRONTIER_TOWNS, FRONTIER_VICEROYS, type FrontierTown, isCut, isGivenUp, isUnopened } from '../../officials/register/frontier'
import { destination, isLaid } from '../../realm/map/chart'
import { MAP_W } from '../../realm/map/geometry/map-space'
import type { Point } from '../../realm/map/naming'
import { toFrame } from '../../realm/map/view'
import { serving, viceroyIn } from './towns'

// The nine towns stand on the map, along the wall, with the name of whoever commands there: a press turns the leaf beside it.

const TOWNS_AT: Readonly<Record<string, Point>> = {
  jiliao_zhen: [1103, 332],
  jizhou: [1052, 333],
  xuanfu: [1000, 336],
  datong: [957, 345],
  shanxi: [915, 360],
  yansui: [868, 377],
  ningxia: [806, 379],
  guyuan: [760, 404],
  gansu: [742, 388],
}
/** no room above the wall: its neighbour stands there */
const BELOW = 'guyuan'
const VICEROYS_AT: Readonly<Record<string, Point>> = { sanbian: [800, 520], jiliao: [1074, 394] }

/** where the map lies under the window, which begins elsewhere */
let laid = 'visibility:hidden'
export const standsAt = ([x, y]: Point): string => `left:calc(${x} * var(--near));top:calc(${y} * var(--near))`

export function wall(chosen: string): Markup {
  const towns = [...FRONTIER_TOWNS].reverse() // from west to east, as they are read
  const led: readonly string[] = FRONTIER_VICEROYS.find(({ id }) => id === chosen)?.towns ?? []
  return overMap(html`<div role="toolbar" aria-label="九边诸镇">${towns.map((town) => fort(town, chosen, led.includes(town.id)))}
    ${FRONTIER_VICEROYS.map((viceroyalty) => {
      const { id, name } = viceroyalty
      return html`<button class="overseer" style="${standsAt(VICEROYS_AT[id]!)}" aria-pressed="${String(id === chosen)}" ${on('frontierChoose', id)}><b>${name}</b>${viceroyIn(viceroyalty)?.name ?? '缺 官'}</button>`
    })}</div>`)
}
/** What a window lays on the map beside it, each on its own point. */
export function overMap(marks: Markup): Markup {
  layWall()
  return html`<div class="wall" style="${laid}">${marks}</div>`
}

function fort(town: FrontierTown, chosen: string, led: boolean): Markup {
  const { id, name } = town
  const shut = isUnopened(town) ? '未复' : isGivenUp(town) ? '已陷' : isCut(town) ? '已撤' : ''
  const commander = serving(town, 'zb')?.name
  const look = ['fort', shut ? 'shut' : !commander && 'bare', led && 'led', id === BELOW && 'below'].filter(Boolean).join(' ')
  return html`<button class="${look}" style="${standsAt(TOWNS_AT[id]!)}" aria-pressed="${String(id === chosen)}" aria-label="${name}：${shut || commander || '缺总兵'}" ${on('frontierChoose', id)}><b>${name.replace('镇', '')}</b><i>${shut || commander || '缺'}</i></button>`
}

/** With the second picture: in the first the map learns what it is to show. */
function layWall(): void {
  requestAnimationFrame(() => requestAnimationFrame(lay))
}
function lay(): void {
  const forts = place('window').querySelector('.wall')
  const sheet = boxOf(forts?.parentElement ?? null)
  if (!forts || !sheet || !isLaid()) return
  const [left, top] = toFrame([0, 0], destination())
  const [right] = toFrame([MAP_W, 0], destination())
  laid = `left:${Math.round(left - sheet.left)}px;top:${Math.round(top - sheet.top)}px;--near:${((right - left) / MAP_W).toFixed(4)}px`
  forts.setAttribute('style', laid)
}
window.addEventListener('resize', layWall)
