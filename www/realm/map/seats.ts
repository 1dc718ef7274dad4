import { html, type Markup } from '../../core/markup'
import type * as Shapes from './geometry/prefecture-shapes'
import { groundAt } from './hit'
import { standsAt } from './lettering'
import type { MapName } from './names'
import { type PlacedSeat, placeSeats, type Room, type Seat } from './naming'
import { FU_META } from './prefectures'
import { isInSight } from './view'

// The seats of the prefectures and a few further towns, with their names, from near by.

/** Seats are measured in letters 10 wide, small ones in 8.5; drawn like this the small ones are 12 pixels wide. */
const SIZE = 12.1 / 8.5

export interface Town extends Seat {
  parent: string
  /** whose seat it is */
  prefecture?: string
}

export function allTowns({ FU_SEED, FU_MARKERS }: typeof Shapes): Town[] {
  const seats = Object.entries(FU_META).map(([name, { disp, kind, parent }]): Town => {
    return { text: disp, at: FU_SEED[name]!, claim: kind === '府' ? 1 : kind === '直隶州' ? 2 : 3, parent, prefecture: name }
  })
  const towns = Object.entries(FU_MARKERS).map(([text, at]): Town => ({ text, at, claim: 4, parent: groundAt(at)?.name ?? '' }))
  return [...seats, ...towns]
}
export const placeTowns = (towns: readonly Town[], pixels: number, room: Room): PlacedSeat<Town>[] => placeSeats(towns, SIZE / pixels, room)

/** The map in plots: the names of those in sight are laid out first, the others at leisure. */
const PLOT = 192
/** `lookOf`: how the land around is lettered */
export function shownTowns(placed: readonly PlacedSeat<Town>[], lookOf: (parent: string) => MapName['look']): Markup {
  const plots = new Map<string, Markup[]>()
  for (const town of placed) {
    const plot = town.seat.at.map((place) => Math.floor(place / PLOT)).join()
    plots.set(plot, [...(plots.get(plot) ?? []), shownTown(town, lookOf(town.seat.parent))])
  }
  return html`${[...plots].map(([plot, towns]) => html`<div data-plot="${plot}" hidden>${towns}</div>`)}`
}
function shownTown({ seat, at, align, small }: PlacedSeat<Town>, ground: MapName['look']): Markup {
  const side = align === 'start' ? 'right' : align === 'end' ? 'left' : at[1] < seat.at[1] ? 'above' : 'below'
  const look = `town ${side} ${ground}${small ? ' small' : ''}`
  return html`<b class="${look}" style="${standsAt(seat.at)}">${seat.text}</b>`
}

/** Lays out the names in sight, or a few more plots beyond; false when all are laid out. */
export function unfoldPlots(letters: Element, beyond = 0): boolean {
  const folded = [...letters.querySelectorAll<HTMLElement>('[data-plot][hidden]')]
  const inSight = folded.filter(({ dataset }) => {
    const [column, row] = dataset.plot!.split(',').map(Number) as [number, number]
    return isInSight([(column + 0.5) * PLOT, (row + 0.5) * PLOT], PLOT)
  })
  for (const plot of beyond ? folded.slice(0, beyond) : inSight) plot.hidden = false
  return folded.length > beyond
}
