import { barred, html, type Markup, on, rich } from '../../../core/markup'
import { deedOf } from '../acts'
import type { Deed } from '../acts/deed'

// The buttons of the revenue ministry: the word, and beside it what it costs and brings.

type Shown = Pick<Deed, 'name' | 'terms' | 'hint' | 'done' | 'danger' | 'whyNot'>

/** `does` is what `on` has written */
export const shownDeed = (does: Markup, { name, terms, hint, done, danger, whyNot }: Shown): Markup =>
  html`<button class="deed ${danger && 'down'}" ${does} ${barred(whyNot || '')}><b>${done && '✓ '}${name}</b><small>${terms && `${terms} · `}${rich(hint)}</small></button>`

/** one that `treasuryAct` carries out */
export const ordered = (key: string): Markup => shownDeed(on('treasuryAct', key), deedOf(key)!)
