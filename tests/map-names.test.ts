import { describe, expect, test } from 'vitest'
import { CITY_PTS } from '../www/realm/map/geometry/map-space'
import { FU_SEED } from '../www/realm/map/geometry/prefecture-shapes'
import { REGIONS, type Region } from '../www/realm/map/geometry/regions'
import { type Box, overlap, type PlaceName, placeNameBox, placeNames, placeSeats, Room, type Seat } from '../www/realm/map/naming'

const seat = (text: string, x: number, y: number, claim: Seat['claim'] = 1): Seat => ({ text, at: [x, y], claim })
const roomWithout = (...taken: Box[]): Room => {
  const room = new Room()
  for (const box of taken) room.take(box)
  return room
}

describe('a seat looks for room', () => {
  // around a seat at 100,100 with a name of three letters
  const right: Box = [118, 96, 130, 98]
  const left: Box = [70, 96, 82, 98]
  const above: Box = [96, 84, 104, 86]
  const below: Box = [96, 113, 104, 115]
  // small letters pass under this one
  const farAbove: Box = [96, 83, 104, 84.4]

  test.each([
    ['right of its mark', [], { at: [105.5, 103.5], align: 'start', small: false }],
    ['left', [right], { at: [94.5, 103.5], align: 'end', small: false }],
    ['above', [right, left], { at: [100, 93], align: 'middle', small: false }],
    ['below', [right, left, above], { at: [100, 115.5], align: 'middle', small: false }],
    ['in small letters', [right, left, farAbove, below], { at: [100, 93], align: 'middle', small: true }],
    ['nowhere', [right, left, above, below], undefined],
  ] as const)('%s', (_, taken, expected) => {
    const [placed] = placeSeats([seat('太原府', 100, 100)], 1, roomWithout(...taken))
    expect(placed && { at: placed.at, align: placed.align, small: placed.small }).toEqual(expected)
  })

  test('prefectures choose first, then short names; the last ones may go without', () => {
    const seats = [seat('辽阳', 100, 100, 3), seat('思恩军民府', 101, 100), seat('徐州', 100, 101, 2), seat('太原府', 101, 101)]
    const placed = placeSeats(seats, 1, new Room()).map((found) => found.seat.text)
    expect(placed).toEqual(['太原府'])
    const apart = seats.map((one, i) => ({ ...one, at: [100, 100 + 40 * i] as const }))
    expect(placeSeats(apart, 1, new Room()).map((found) => found.seat.text)).toEqual(['太原府', '思恩军民府', '徐州', '辽阳'])
  })

  test('closer by, the same names need less of the map', () => {
    const seats = [seat('太原府', 100, 100), seat('汾州府', 112, 100), seat('平阳府', 100, 108)]
    expect(placeSeats(seats, 1, new Room()).length).toBeLessThan(3)
    const close = placeSeats(seats, 0.2, new Room())
    expect(close).toHaveLength(3)
    expect(close[0]!.at[0]).toBeCloseTo(100 + 5.5 * 0.2)
  })
})

test('what is drawn is measured: a land that joins the realm needs room for its new title', () => {
  const neighbour: PlaceName = { text: '福建', at: [1025, 712], kind: 'province' }
  const land = (text: string): PlaceName => ({ text, at: [1066, 712], kind: 'land' })
  expect(placeNames([neighbour, land('台湾')], 1, new Room())).toHaveLength(2)
  expect(placeNames([neighbour, land('台湾（内郡·设府）')], 1, new Room())).toEqual([neighbour])
})

describe('on the real map', () => {
  const shown: Record<string, string> = { '京师(北直隶)': '北直隶', 辽东: '辽东（敌踞）', 苦夷: '苦夷岛' }
  const size = ({ box }: Region): number => (box[2] - box[0]) * (box[3] - box[1])
  const regions = REGIONS.filter(({ name }) => name !== '东海女真' && name !== '野人女真')
  const named = (kind: Region['kind']): PlaceName[] =>
    regions
      .filter((region) => region.kind === kind)
      .sort((a, b) => size(b) - size(a))
      .map(({ name, anchor }) => ({ text: shown[name] ?? name, at: anchor, kind: kind === 'prov' ? 'province' : 'land' }))
  const cities: PlaceName[] = Object.entries(CITY_PTS).map(([text, at]) => ({ text, at, kind: 'city' }))
  const all = [...named('prov'), ...named('foreign'), ...cities]

  test.each([
    ['a phone', 844, ['满剌加', '京师']],
    ['a desk', 1440, []],
  ])('the whole map on %s: who gives way', (_, width, missing) => {
    const placed = placeNames(all, 1536 / width, new Room())
    expect(all.filter((name) => !placed.includes(name)).map((name) => name.text)).toEqual(missing)
  })

  test('at the closest view of a phone nearly every seat has its name, and none touches another', () => {
    const factor = 1536 / 844 / 4.5
    const room = new Room()
    const marks = placeNames(cities, factor, room).map((name) => placeNameBox(name, factor))
    const seats = Object.entries(FU_SEED).map(([text, at]) => ({ text, at, claim: 1 as const }))
    const placed = placeSeats(seats, 1.2 * factor, room)
    expect(placed.length).toBeGreaterThan(290)

    const letter = 8.5 * 1.2 * factor
    const lines = placed.map(({ seat: { text }, at: [x, y], align }): Box => {
      const width = text.length * letter
      const left = align === 'start' ? x : align === 'end' ? x - width : x - width / 2
      return [left, y - letter, left + width, y]
    })
    const taken = [...marks, ...lines]
    const touching = taken.flatMap((box, i) => taken.slice(i + 1).filter((other) => overlap(box, other)))
    expect(touching).toEqual([])
  })
})
