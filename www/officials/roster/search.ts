import { html, lettersOf } from '../../core/markup'
import { forgetWith } from '../../core/state'
import { card } from './card'
import type { Entry } from './register'

// A search looks at everything that is written on a card. The cards are read once, with the first letter.

let read: { entry: Entry; written: string }[] = []
forgetWith(() => {
  read = []
})

export function readCards(entries: readonly Entry[]): void {
  read = entries.map((entry) => ({ entry, written: lettersOf(card(entry).text) }))
}
export function matching(sought: string): Entry[] {
  const letters = html`${sought}`.text // as cards write them
  return read.filter(({ written }) => written.includes(letters)).map(({ entry }) => entry)
}
