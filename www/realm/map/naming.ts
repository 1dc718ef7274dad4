// Finds room for the names on the map, so that none touches another. Lengths are map pixels at factor 1; a name that is
// to keep its size on the screen gets smaller on the map as the view comes closer, and with it everything about it.

export type Point = readonly [x: number, y: number]
export type Box = readonly [left: number, top: number, right: number, bottom: number]

/** The room already taken. Whatever else stands on the map (marks, chips) can ask it and take its part. */
export class Room {
  private readonly cells = new Map<number, Box[]>()

  isFree(box: Box): boolean {
    for (const cell of cellsOf(box)) {
      for (const other of this.cells.get(cell) ?? []) if (overlap(box, other)) return false
    }
    return true
  }
  take(box: Box): void {
    for (const cell of cellsOf(box)) {
      const there = this.cells.get(cell)
      if (there) there.push(box)
      else this.cells.set(cell, [box])
    }
  }
}
const CELL = 64
const ROW = 4096
function cellsOf([left, top, right, bottom]: Box): number[] {
  const cells: number[] = []
  for (let y = Math.floor(top / CELL); y <= Math.floor(bottom / CELL); y++) {
    for (let x = Math.floor(left / CELL); x <= Math.floor(right / CELL); x++) cells.push(y * ROW + x)
  }
  return cells
}
/** Boxes that only touch do not overlap. */
export const overlap = (a: Box, b: Box): boolean => a[0] < b[2] && b[0] < a[2] && a[1] < b[3] && b[1] < a[3]

/** A name that stands on its point and nowhere else. `text` is what is drawn, with every addition. */
export interface PlaceName {
  text: string
  at: Point
  kind: 'province' | 'land' | 'city'
}
const letters = (text: string): number => [...text].length

export function placeNameBox({ text, at: [x, y], kind }: PlaceName, factor: number): Box {
  if (kind === 'city') return [x - 7 * factor, y - 8 * factor, x + (10 + 12.5 * letters(text)) * factor, y + 6 * factor]
  const [letter, height] = kind === 'province' ? [13.5, 15] : [14.5, 16]
  const half = (Math.max(2, letters(text)) * letter * factor) / 2
  return [x - half, y - 13 * factor, x + half, y + (height - 13) * factor]
}

/** The names that find room, the first come first served. They take their room; the others give way. */
export function placeNames<Name extends PlaceName>(names: readonly Name[], factor: number, room: Room): Name[] {
  return names.filter((name) => {
    const box = placeNameBox(name, factor)
    if (!room.isFree(box)) return false
    room.take(box)
    return true
  })
}

/** A prefecture's seat or a town. Its name may stand on any side of its mark. */
export interface Seat {
  text: string
  at: Point
  /** who chooses first: 1 a prefecture (府), 2 a department (直隶州), 3 any other seat, 4 a town */
  claim: 1 | 2 | 3 | 4
}
export interface PlacedSeat<S extends Seat = Seat> {
  seat: S
  /** where the name's baseline begins, ends or has its middle */
  at: Point
  align: 'start' | 'end' | 'middle'
  /** found room only in small letters: for the closest view */
  small: boolean
  /** mark and name */
  box: Box
}
const NORMAL = { letter: 10, townLetter: 10.5, line: 12 }
const SMALL = { letter: 8.5, townLetter: 9, line: 10.5 }

/** Seats that find room for mark and name, in the order in which they chose. The others are not drawn at all. */
export function placeSeats<S extends Seat>(seats: readonly S[], factor: number, room: Room): PlacedSeat<S>[] {
  const order = [...seats].sort((a, b) => a.claim - b.claim || letters(a.text) - letters(b.text))
  const placed: PlacedSeat<S>[] = []
  for (const seat of order) {
    const found = placeSeat(seat, factor, room, false) ?? placeSeat(seat, factor, room, true)
    if (found) placed.push(found)
  }
  return placed
}

function placeSeat<S extends Seat>(seat: S, factor: number, room: Room, small: boolean): PlacedSeat<S> | null {
  const [x, y] = seat.at
  const town = seat.claim === 4
  const size = small ? SMALL : NORMAL
  const mark = (town ? 6.5 : 4.2) * factor
  const gap = (town ? 8 : 5.5) * factor
  const beside = (town ? 4 : 3.5) * factor
  const line = size.line * factor
  const width = (letters(seat.text) * (town ? size.townLetter : size.letter) + 3) * factor

  const sides = [
    { align: 'start', at: [x + gap, y + beside], left: x + gap - factor },
    { align: 'end', at: [x - gap, y + beside], left: x - gap - width + factor },
    { align: 'middle', at: [x, y - gap - 1.5 * factor], left: x - width / 2 },
    { align: 'middle', at: [x, y + gap + line - 2 * factor], left: x - width / 2 },
  ] as const
  for (const { align, at, left } of sides) {
    const top = at[1] - line + 2 * factor
    const box: Box = [Math.min(left, x - mark), Math.min(top, y - mark), Math.max(left + width, x + mark), Math.max(top + line, y + mark)]
    if (!room.isFree(box)) continue
    room.take(box)
    return { seat, at, align, small, box }
  }
  return null
}
