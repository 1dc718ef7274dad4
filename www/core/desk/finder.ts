import { draw } from '../draw'
import { html, type Markup, on, typing } from '../markup'
import { ops } from '../ops'
import { press } from '../press'
import { southernScenario } from '../reign/south'
import { closeModal, modal } from '../shell/windows'
import { ALIASES, type Entry, entriesNow, findableToo, type Opener } from './entries'

// For whoever has forgotten which drawer holds what.

export function showFinder(): void {
  modal({
    kind: 'finder',
    title: '找 一 找',
    head: html`<input class="field" type="search" enterkeyhint="search" placeholder="如：新政 / ${southernScenario() ? '市舶 / 贰臣榜' : '大工程 / 五军府'}…" aria-label="找一找" ${typing('findEntry')}>`,
    body: html`<p class="note">忘了哪件事藏在哪个抽屉，在此搜——打出名目，点即直达。</p><div id="found">${found('')}</div>`,
    acts: html`<button class="btn main" ${on('closeModal')}>退下</button>`,
  })
  document.querySelector<HTMLInputElement>('#window .field')?.focus({ preventScroll: true })
}

/** Only the list is drawn anew: the field stays with the hand that writes in it. */
export function findEntry(wanted: string): void {
  const list = document.getElementById('found')
  if (list) draw(list, found(wanted))
}

function found(wanted: string): Markup {
  const entries = [...Object.values(entriesNow()).flat(), ...findableToo()]
  const matching = entries.filter(([label]) => label.includes(wanted) || ALIASES[label]?.includes(wanted))
  if (!matching.length)
    return html`<p class="empty"><span>无此条目——换个字眼试试（${!southernScenario() && '削藩搜「宗藩」、'}藩部搜「好感」亦可直达）。</span></p>`
  const usable = matching.filter(canOpen)
  return html`<div class="links">${[...usable, ...matching.filter((entry) => !canOpen(entry))].map(way)}</div>`
}
const canOpen = ([, operation]: Entry): boolean => operation in ops
const way = (entry: Entry): Markup => html`<button ${on('openEntry', entry[1])} ${!canOpen(entry) && html`disabled`}>${entry[0]}</button>`

export function openEntry(operation: Opener): void {
  closeModal()
  void press(operation)
}
