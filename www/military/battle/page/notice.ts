import { draw } from '../../../core/draw'
import { html, NOTHING } from '../../../core/markup'

let timer = 0
/** An order that cannot be given says why, in full. */
export function refused(button: Element): void {
  const place = document.getElementById('notice')
  const reason = button.getAttribute('title')
  if (!place || !reason) return
  clearTimeout(timer)
  draw(place, html`<p class="notice">${reason.replace(/^（|）$/g, '')}</p>`)
  timer = window.setTimeout(() => draw(place, NOTHING), 2600 + 22 * reason.length)
}
