// 廣運之寶 in vermilion, as the emperor's great seal leaves it on paper: folded seal script, worn here, thick with paste there.
import { clouds, noise } from '../ink/noise.mjs'
import { ease } from '../ink/numbers.mjs'
import { onSilk } from '../ink/paper.mjs'
import { render } from '../ink/pixels.mjs'

// Each character in a box of 100 × 100; a stroke is a path of corners.
const 廣 = [
  [[51, 0], [51, 11]], [[92, 11], [8, 11], [8, 97]],
  [[38, 20], [38, 36]], [[70, 20], [70, 36]], [[22, 26], [92, 26]], [[38, 36], [70, 36]], [[22, 47], [92, 47]],
  [[28, 58], [86, 58], [86, 82], [28, 82], [28, 58]], [[28, 70], [86, 70]], [[57, 47], [57, 82]],
  [[42, 82], [42, 95], [22, 95]], [[72, 82], [72, 95], [92, 95]],
]
const 運 = [
  [[32, 4], [7, 4], [7, 15]], [[32, 16], [18, 16], [18, 27], [7, 27]], [[32, 28], [32, 39], [7, 39]],
  [[7, 52], [7, 74], [33, 74]], [[20, 48], [20, 74]], [[20, 60], [33, 60]], [[20, 74], [20, 86], [7, 86], [7, 97], [33, 97]],
  [[45, 28], [45, 6], [94, 6], [94, 28]], [[55, 18], [84, 18]], [[54, 31], [85, 31], [85, 64], [54, 64], [54, 31]], [[54, 47], [85, 47]],
  [[45, 78], [94, 78]], [[69.5, 12], [69.5, 98]],
]
const 之 = [
  [[50, 2], [50, 74]],
  [[36, 4], [8, 4], [8, 18], [36, 18], [36, 32], [8, 32], [8, 46], [36, 46], [36, 60], [8, 60], [8, 74], [92, 74], [92, 60], [64, 60], [64, 46], [92, 46], [92, 32], [64, 32], [64, 18], [92, 18], [92, 4], [64, 4]],
  [[8, 94], [92, 94]],
]
const 寶 = [
  [[50, 0], [50, 10]], [[7, 34], [7, 10], [93, 10], [93, 34]],
  [[18, 20], [44, 20]], [[18, 32], [44, 32]], [[15, 44], [46, 44]], [[31, 20], [31, 44]],
  [[57, 20], [83, 20]], [[54, 30], [86, 30]], [[70, 15], [70, 44]], [[56, 37], [56, 44], [84, 44], [84, 37]],
  [[24, 55], [76, 55], [76, 86], [24, 86], [24, 55]], [[24, 65.5], [76, 65.5]], [[24, 76], [76, 76]],
  [[36, 86], [36, 97], [10, 97]], [[64, 86], [64, 97], [90, 97]],
]

const SIDE = 320
const BOX = 122
const STROKE = 7.8

const character = (strokes, left, top) => {
  const at = ([x, y]) => `${(left + (x * BOX) / 100).toFixed(1)} ${(top + (y * BOX) / 100).toFixed(1)}`
  return strokes.map((stroke) => `<path d="M${stroke.map(at).join('L')}"/>`).join('')
}

export function pressSeal() {
  const right = SIDE / 2 + 8
  const left = SIDE / 2 - 8 - BOX
  const seal = onSilk(render(
    `<g fill="none" stroke="#b3271b" stroke-linejoin="round" stroke-linecap="round">
      <rect x="12" y="12" width="${SIDE - 24}" height="${SIDE - 24}" rx="7" stroke-width="14"/>
      <g stroke-width="${STROKE}">${character(廣, right, left)}${character(運, right, right)}${character(之, left, left)}${character(寶, left, right)}</g>
    </g>`,
    SIDE,
    SIDE,
  ), { wobble: 1.1, grain: 0, weave: 0, seed: 4 })
  const { data, width } = seal
  for (let y = 0; y < width; y++) {
    for (let x = 0; x < width; x++) {
      const i = (y * width + x) * 4
      const paste = clouds(x / 46 + 5, y / 46 + 2, 3)
      const bare = 0.45 + 0.55 * ease(0.27, 0.4, paste) // where the paper did not take the paste
      data.set([176, 38, 27, data[i + 3] * bare * (noise(x / 2.3, y / 2.3) > 0.88 ? 0.7 : 1)], i)
    }
  }
  return seal
}
