import { draw } from '../../../core/draw'
import { html, type Markup } from '../../../core/markup'
import { cut } from '../../../core/shell/long-list'
import { forgetWith } from '../../../core/state'
import type { ArmyUnit } from '../../register/army'
import { isUnfolded } from './card'

// Late in a reign there are two hundred units: too many to write at once on an old phone. Those whom nobody has scrolled to yet
// only keep their room; whoever has been seen stays, so that the list never moves.

type Row = (unit: ArmyUnit) => Markup
let pieces = new Map<string, () => Markup>()
const seen = new Set<string>()
forgetWith(() => {
  pieces = new Map()
  seen.clear()
})

/** A window that opens anew begins with what is in sight. */
export function forgetSeen(): void {
  seen.clear()
}

export function unitList(name: string, units: readonly ArmyUnit[], row: Row): Markup {
  return html`${cut(units).map(({ entries }, i) => {
    const piece = `${name}${i}`
    const write = (): Markup => html`${entries.map(row)}`
    pieces.set(piece, write)
    if (i === 0 || entries.some((unit) => unit && isUnfolded(unit.id))) seen.add(piece)
    const room = html`<i class="army force ${name}"></i>`
    return html`<div class="armies" data-units="${piece}">${seen.has(piece) ? write() : entries.map(() => room)}</div>`
  })}`
}

export function fillNear(): void {
  const body = document.querySelector<HTMLElement>('#window .forces .body')
  if (!body) return
  const from = body.offsetTop + body.scrollTop - body.clientHeight
  const to = from + 3 * body.clientHeight
  const rooms = [...body.querySelectorAll<HTMLElement>('[data-units]')].filter(({ dataset }) => !seen.has(dataset.units!))
  const near = rooms.filter(({ offsetTop, offsetHeight }) => offsetTop <= to && offsetTop + offsetHeight >= from)
  for (const room of near) {
    const piece = room.dataset.units!
    seen.add(piece)
    draw(room, pieces.get(piece)!())
  }
}
document.addEventListener('scroll', fillNear, { capture: true, passive: true })
