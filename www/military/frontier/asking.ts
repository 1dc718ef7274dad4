import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { modal } from '../../core/shell/windows'
import { wall } from './wall'

/** Before a town or a man is given up. The towns stay in sight, and whoever thinks better of it is back among them. */
export function ask(place: string, title: string, words: string, yes: Markup): void {
  modal({
    kind: 'frontier-asks',
    owner: title,
    title,
    size: 'small',
    lit: '九边',
    speaker: wall(place),
    back: ops.showFrontier,
    dismiss: ops.showFrontier,
    body: html`<p class="read">${words}</p>`,
    acts: html`<button class="btn" ${on('showFrontier')}>再思之</button>${yes}`,
  })
}
