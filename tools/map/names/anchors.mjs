// Where a province's name stands: well inside the province, clear of every other name even on a phone that shows the whole
// map, and if possible with room above and below for the marks that hang on it.
import { CITY_PTS } from '../../../www/realm/map/geometry/map-space.ts'
import { overlap, placeNameBox } from '../../../www/realm/map/naming.ts'
import { isInside, WIDTH } from '../grid.mjs'
import { REGIONS } from '../tables.mjs'

export const PHONE = WIDTH / 844 // map pixels to a pixel of the screen, the whole map across a phone

const shownName = (name) => ({ '京师(北直隶)': '北直隶', 辽东: '辽东（敌踞）', 苦夷: '苦夷岛' })[name] ?? name
const HIDDEN = ['东海女真', '野人女真'] // one name for all three Jurchen lands

export const LAND_NAMES = REGIONS.filter((region) => region?.anchor && !HIDDEN.includes(region.name)).map((region) => ({
  text: shownName(region.name),
  at: region.anchor,
  kind: 'land',
}))
export const CITY_NAMES = Object.entries(CITY_PTS).map(([text, at]) => ({ text, at, kind: 'city' }))

export const provinceNames = (regions) =>
  regions.filter((region) => region.kind === 'prov').map(({ name, anchor }) => ({ text: shownName(name), at: anchor, kind: 'province' }))

/** One point for each province, by name. */
export function anchorProvinces(regionAt) {
  const provinces = REGIONS.filter((region) => region?.kind === 'prov')
  const names = new Map(
    provinces.map(({ name, box }) => [name, { text: shownName(name), at: [(box[0] + box[2]) >> 1, (box[1] + box[3]) >> 1], kind: 'province' }]),
  )
  for (let round = 0; round < 4; round++) {
    for (const region of provinces) {
      const name = names.get(region.name)
      const others = [...LAND_NAMES, ...CITY_NAMES, ...[...names.values()].filter((other) => other !== name)].map((other) =>
        placeNameBox(other, PHONE),
      )
      name.at = bestPlace(region, name, others, regionAt)
    }
  }
  return Object.fromEntries([...names].map(([name, { at }]) => [name, at]))
}

function bestPlace(region, name, others, regionAt) {
  const [left, top, right, bottom] = region.box
  let best = null
  let most = -Infinity
  for (let y = top; y <= bottom; y += 2) {
    for (let x = left; x <= right; x += 2) {
      const worth = worthOf(region, { ...name, at: [x, y] }, others, regionAt)
      if (worth > most) [most, best] = [worth, [x, y]]
    }
  }
  return best
}
function worthOf(region, name, others, regionAt) {
  const box = placeNameBox(name, PHONE)
  const line = box[3] - box[1]
  const withMarks = [box[0] - line / 2, box[1] - line, box[2], box[3] + line]
  const covered = shareInside(region, box, regionAt)
  const around = shareInside(region, [box[0] - 12, box[1] - line, box[2] + 12, box[3] + line], regionAt)
  const touching = others.filter((other) => overlap(box, other)).length
  const crowding = others.filter((other) => overlap(withMarks, other)).length
  return 3 * covered + 2 * around - 4 * touching - 0.4 * crowding
}
function shareInside(region, [left, top, right, bottom], regionAt) {
  let inside = 0
  for (let row = 0; row < 5; row++) {
    for (let column = 0; column < 9; column++) {
      const x = Math.round(left + ((right - left) * column) / 8)
      const y = Math.round(top + ((bottom - top) * row) / 4)
      if (isInside(x, y) && regionAt[y * WIDTH + x] === region.index) inside++
    }
  }
  return inside / 45
}
