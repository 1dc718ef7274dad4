// Border lines along the edges of the pixels, each edge once: straight steps from corner to corner.
import { HEIGHT, WIDTH } from '../grid.mjs'

const CORNERS = WIDTH + 1

/** `regionAt`: region of each pixel, 0 for none. `between(a, b)` says which borders belong to this line. */
export function borderLine(regionAt, between) {
  const ways = new Map() // from each corner to the corners it is joined with
  const join = (a, b) => {
    ways.set(a, [...(ways.get(a) ?? []), b])
    ways.set(b, [...(ways.get(b) ?? []), a])
  }
  const isBorder = (a, b) => a !== b && a > 0 && b > 0 && between(a, b)
  for (let y = 0; y < HEIGHT; y++) {
    for (let x = 0; x < WIDTH; x++) {
      const here = regionAt[y * WIDTH + x]
      const corner = y * CORNERS + x
      if (x < WIDTH - 1 && isBorder(here, regionAt[y * WIDTH + x + 1])) join(corner + 1, corner + 1 + CORNERS)
      if (y < HEIGHT - 1 && isBorder(here, regionAt[(y + 1) * WIDTH + x])) join(corner + CORNERS, corner + CORNERS + 1)
    }
  }
  const meetings = new Set([...ways.keys()].filter((corner) => ways.get(corner).length !== 2))
  const runs = []
  for (const start of [...meetings, ...ways.keys()]) while (ways.get(start).length) runs.push(walk(start, ways, meetings))
  return runs.map(steps).join('')
}

function walk(start, ways, meetings) {
  const run = [start]
  let here = start
  do {
    const next = ways.get(here).pop()
    const back = ways.get(next)
    back.splice(back.indexOf(here), 1)
    run.push(next)
    here = next
  } while (here !== start && !meetings.has(here))
  return run
}
function steps(run) {
  const turns = run.filter((corner, i) => i === 0 || i === run.length - 1 || corner - run[i - 1] !== run[i + 1] - corner)
  return `M${turns.map((corner) => `${corner % CORNERS},${Math.floor(corner / CORNERS)}`).join('L')}`
}
