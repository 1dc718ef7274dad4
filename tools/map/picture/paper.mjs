// Paper under the paint: clouds of tone, fibres and grain. Towards its own edge the picture turns into plain night, which
// goes on behind it.
import { MAP_IMG_BOX } from '../../../www/realm/map/geometry/map-space.ts'
import { HEIGHT, WIDTH } from '../grid.mjs'
import { SEA } from './brush.mjs'

const NIGHT = [1, 3, 5].map((at) => parseInt(SEA.slice(at, at + 2), 16))
const FIBRE = 4 // pixels that share one tone

export function layPaper(pixels, width, height, sharpness, { roll, noise }) {
  for (let row = 0; row < height; row++) {
    const y = MAP_IMG_BOX.y + row / sharpness
    let tone = 0
    for (let column = 0; column < width; column++) {
      const x = MAP_IMG_BOX.x + column / sharpness
      if (column % FIBRE === 0) tone = noise(x / 210, y / 210) * 0.05 + noise(x / 50, y / 50) * 0.03 + noise(x / 30, y / 6) * 0.014
      const light = 1 + tone + (roll() - 0.5) * 0.055
      const night = nightAt(x, y)
      const at = (row * width + column) * 4
      for (let k = 0; k < 3; k++) {
        const painted = Math.min(255, pixels[at + k] * light)
        pixels[at + k] = painted + (NIGHT[k] - painted) * night
      }
    }
  }
}
/** 0 on the map, 1 at the picture's edge. */
function nightAt(x, y) {
  const across = Math.max(0, -x, x - WIDTH) / -MAP_IMG_BOX.x
  const down = Math.max(0, -y, y - HEIGHT) / -MAP_IMG_BOX.y
  const far = Math.min(1, Math.hypot(across, down) * 1.04)
  return far * far * (3 - 2 * far)
}
