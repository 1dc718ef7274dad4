import type { Mark } from './marks'
import type { MapName } from './names'
import { type Box, overlap, type Point } from './naming'

// Marks hang on the sides of their own name and cover no other.

export interface Named {
  name: MapName
  box: Box
}
export interface Hung {
  mark: Mark
  name: MapName
  nameBox: Box
  text: string
  box: Box
}

type Side = 'over' | 'under' | 'before' | 'after'
const SIDES: Readonly<Record<Mark['kind'], readonly Side[]>> = {
  woe: ['before', 'after'],
  troop: ['over', 'under', 'after', 'before'],
  foe: ['under', 'over', 'after', 'before'],
}
/** along a side: in its middle, from its beginning, at its end */
const SIDEWAYS = [0.5, 0, 1] as const
const CORNERS = ['before', 'after'] as const
type Shift = (typeof SIDEWAYS)[number] | (typeof CORNERS)[number]

/** First each mark takes a side in its shortest form, so that none is crowded out; then they grow as far as there is room. */
export function hangMarks(named: readonly Named[], marks: ReadonlyMap<string, readonly Mark[]>, pixels: number, letter: number): Hung[] {
  const names = named.map(({ box }) => box)
  const hung: Hung[] = []
  const isFree = (box: Box, own?: Hung): boolean =>
    !names.some((name) => overlap(name, box)) && !hung.some((other) => other !== own && overlap(other.box, box))
  const places = (mark: Mark, text: string, name: Box, shifts: readonly Shift[]): Box[] => {
    const [width, height] = sizeOf(mark.kind, text, letter)
    return SIDES[mark.kind].flatMap((side) => shifts.map((shift) => beside(name, side, shift, (width + 2) / pixels, (height + 2) / pixels)))
  }
  for (const { name, box: nameBox } of named) {
    for (const mark of marks.get(name.land ?? '') ?? []) {
      const text = mark.texts[mark.texts.length - 1]!
      const box = [...places(mark, text, nameBox, SIDEWAYS), ...places(mark, text, nameBox, CORNERS)].find((place) => isFree(place))
      if (box) hung.push({ mark, name, nameBox, text, box })
    }
  }
  for (const one of hung) {
    for (const text of one.mark.texts) {
      const box = places(one.mark, text, one.nameBox, SIDEWAYS).find((place) => isFree(place, one))
      if (!box) continue
      Object.assign(one, { text, box })
      break
    }
  }
  return hung
}
function beside([left, top, right, bottom]: Box, side: Side, shift: Shift, w: number, h: number): Box {
  const along = (from: number, to: number, size: number): number =>
    shift === 'before' ? from - size : shift === 'after' ? to : from + (to - from - size) * shift
  const x = side === 'before' ? left - w : side === 'after' ? right : along(left, right, w)
  const y = side === 'over' ? top - h : side === 'under' ? bottom : along(top, bottom, h)
  return [x, y, x + w, y + h]
}

/** As the stylesheet draws them: a tag of one line, or one of upright letters. */
function sizeOf(kind: Mark['kind'], text: string, letter: number): Point {
  if (kind === 'woe') return [1.15 * letter + 2, 1.15 * letter * text.length + 6]
  const width = [...text].reduce((sum, c) => sum + (c > '\u2e80' ? letter : c === ' ' || c === '.' ? 0.28 * letter : 0.56 * letter), 0)
  return [width + 8, 1.4 * letter]
}
