import { type Markup, named } from '../markup'
import { offer, ops } from '../ops'
import { reported } from '../reign/reported'
import { S } from '../state'
import { tip } from './notice'
import { closeModal, follow, lightUp, windowShown } from './windows'

// A name in running text opens its person or place. A live text takes `toPerson` and `toPlace`. A text that is kept takes
// `notedPerson` and `notedPlace`: `rich` shows them the same way. What is kept says only who or where, never what a press does.

export const toPerson = (id: string, name: string): Markup => named('person', id, name)
export const toPlace = (place: string, name = place): Markup => named('place', place, name)

export const notedPerson = (id: string, name: string): string => noted('person', id, name)
export const notedPlace = (place: string, name = place): string => noted('place', place, name)
const noted = (kind: 'person' | 'place', whom: string, name: string): string =>
  `<a ${kind}="${whom.replace(/["<>]/g, '')}">${name.replace(/</g, '＜')}</a>`

/** His dossier, and from there back to the text. */
function openPerson(id: string): void {
  const before = windowShown()
  follow(() => ops.openOfficial?.(id))
  if (windowShown() === before) tip('名册中未见此人。')
}

/** The province's panel. A question does not wait for that: beside it the map shows the place, and a line tells how it stands. */
function openPlace(place: string): void {
  const province = Object.keys(S.provinces).includes(place) && S.provinces[place]
  if (!province) return tip('舆图上未见此地。')
  const { morale, unrest } = reported(place, province)
  if (windowShown()?.question) {
    lightUp(place)
    return tip(`${place} · 民心 ${Math.round(morale)} · 动乱 ${Math.round(unrest)}`)
  }
  closeModal()
  ops.selectProvince?.(place)
}

/** A name is no button, so that it may stand in any text; Enter presses it all the same. */
export function followNames(): void {
  document.addEventListener('keydown', (event) => {
    const at = event.target as HTMLElement
    if (event.key !== 'Enter' || event.repeat || !at.matches?.('[role=link][data-on]')) return
    event.preventDefault()
    at.click()
  })
}

const operations = { openPerson, openPlace }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
