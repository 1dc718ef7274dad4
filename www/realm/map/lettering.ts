import { html, type Markup, on } from '../../core/markup'
import { MAP_H, MAP_W } from './geometry/map-space'
import { REGIONS } from './geometry/regions'
import { type Hung, hangMarks, type Named } from './hanging'
import type { Mark } from './marks'
import type { MapName } from './names'
import { type Point, placeNameBox, placeNames, Room } from './naming'

// Letters keep one size on the screen, so whenever the map has come nearer or gone farther it is lettered anew: each name
// that finds room, and its marks on the first free side of it. Lengths in `naming` are those of letters 13.5 wide.

export interface Lettering {
  names: readonly MapName[]
  marks: ReadonlyMap<string, readonly Mark[]>
  /** pixels of the screen for one of the map */
  pixels: number
  /** the size of a name's letters on the screen; marks are one smaller */
  letter: number
}

export interface Placed extends Named {
  hung: Hung[]
}

/** `room`: what they leave to others */
export function placeLetters({ names, marks, pixels, letter }: Lettering): { placed: Placed[]; room: Room } {
  const factor = (letter + 0.5) / 13.5 / pixels
  const room = new Room()
  const written = placeNames(names, factor, room)
  // a name that gave way leaves its marks on its point
  const bare = REGIONS.filter(({ name }) => marks.has(name) && !written.some(({ land }) => land === name))
  const points = bare.map(({ name, anchor }): MapName => ({ land: name, text: '', at: anchor, kind: 'province', look: 'own' }))

  const named = [...written, ...points].map((name): Named => {
    return { name, box: name.text ? placeNameBox(name, factor) : [name.at[0], name.at[1], name.at[0], name.at[1]] }
  })
  const hung = hangMarks(named, marks, pixels, letter - 1)
  for (const { box } of hung) room.take(box)
  return { placed: named.map(({ name, box }) => ({ name, box, hung: hung.filter((each) => each.name === name) })), room }
}

// ---- on the page

export const standsAt = ([x, y]: Point): string => `left:${((100 * x) / MAP_W).toFixed(2)}%;top:${((100 * y) / MAP_H).toFixed(2)}%`

export const lettered = (placed: readonly Placed[], pixels: number): Markup => html`${placed.map((each) => shown(each, pixels))}`

function shown({ name, hung }: Placed, pixels: number): Markup {
  const plain = name.holder ? name.text.slice(0, -2) : name.text
  return html`<b class="name ${name.text ? name.look : 'bare'}" data-kind="${name.kind}" style="${standsAt(name.at)}">${plain}${name.holder && html`<i data-holder="${name.holder}">·${name.holder}</i>`}${hung.map((each) => tag(each, pixels))}</b>`
}
/** A mark lies inside its name's element, measured from that one's corner. */
function tag({ mark, name, nameBox, text, box }: Hung, pixels: number): Markup {
  const place = `left:${((box[0] - nameBox[0]) * pixels + 1).toFixed(1)}px;top:${((box[1] - nameBox[1]) * pixels + 1).toFixed(1)}px`
  if (mark.kind === 'woe') return html`<i class="woe" style="${place}">${text.slice(0, -1)}<b>${text.slice(-1)}</b></i>`
  const look = `${mark.kind}${mark.low ? ' hungry' : ''}${mark.led ? ' led' : ''}`
  return html`<button class="${look}" style="${place}" tabindex="-1" title="${mark.title}" ${on('tapLand', name.land!)}>${text}</button>`
}
