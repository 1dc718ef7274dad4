import './token.css'
import { realmPart } from '../../../core/desk/frame'
import { own } from '../../../core/state'
import { MAP_H, MAP_W } from '../../map/geometry/map-space'
import { PROV_PATHS } from '../../map/geometry/region-shapes'
import { anchorOf } from '../../map/holders'
import type { Point } from '../../map/naming'

// A token crosses the map when troops set out, and the province that they head for lights up.

const WAY = { duration: 1150, delay: 60, easing: 'ease-in-out', fill: 'both' } as const

export function animateTroop(from: string, to: string | Point): void {
  const sheet = realmPart('land')?.querySelector<HTMLElement>('.chart')
  const start = anchorOf(from)
  const goal = typeof to === 'string' ? anchorOf(to) : to
  if (!sheet?.animate || !start || !goal || window.matchMedia('(prefers-reduced-motion: reduce)').matches) return
  const token = document.createElement('b')
  token.className = 'token'
  token.textContent = '兵'
  token.style.left = `${(100 * start[0]) / MAP_W}%`
  token.style.top = `${(100 * start[1]) / MAP_H}%`
  sheet.append(token)
  const near = sheet.offsetWidth / MAP_W
  const shift = `translate(${(goal[0] - start[0]) * near}px, ${(goal[1] - start[1]) * near}px)`
  token.animate([{ transform: 'none' }, { transform: shift }], WAY).onfinish = () => {
    token.remove()
    if (typeof to === 'string') flash(sheet, to)
  }
}

function flash(sheet: HTMLElement, province: string): void {
  const outline = own(PROV_PATHS, province)
  if (!outline) return
  const light = document.createElementNS('http://www.w3.org/2000/svg', 'svg')
  const shape = document.createElementNS(light.namespaceURI, 'path')
  light.setAttribute('viewBox', `0 0 ${MAP_W} ${MAP_H}`)
  light.setAttribute('class', 'flash')
  shape.setAttribute('d', outline)
  light.append(shape)
  sheet.insertBefore(light, sheet.querySelector('.letters')) // names stay legible
  light.animate([{ opacity: 0 }, { opacity: 1, offset: 0.4 }, { opacity: 0 }], 900).onfinish = () => light.remove()
}
