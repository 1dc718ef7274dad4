// Small things every layer of the picture needs.
export const SEA = '#1a2730' // the game's own night, so that the picture can end in it
export const INK = '#2a1e14'
export const PAPER = '#ead8ae'
export const GOLD = '#a9925e'
export const DARK = '#222e34' // land by night

const channels = (colour) => [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16))
/** `share` of the second colour in the first. */
export function mix(first, second, share) {
  const other = channels(second)
  return `#${channels(first)
    .map((value, i) =>
      Math.round(value + (other[i] - value) * share)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`
}

export const short = (value) => String(Math.round(value * 10) / 10)
export const lineThrough = (points) => `M${points.map((point) => point.map(short).join(',')).join('L')}`

/** A soft curve through the points (Catmull-Rom), `steps` to each stretch, wavering by `waver` pixels. */
export function curve(points, steps, waver = 0, noise = () => 0) {
  const curved = []
  const at = (i) => points[Math.max(0, Math.min(points.length - 1, i))]
  for (let i = 0; i < points.length - 1; i++) {
    for (let step = 0; step < steps; step++) {
      const t = step / steps
      const [x, y] = [0, 1].map((k) => {
        const [a, b, c, d] = [at(i - 1)[k], at(i)[k], at(i + 1)[k], at(i + 2)[k]]
        return 0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t ** 2 + (3 * b - a - 3 * c + d) * t ** 3)
      })
      curved.push([x + waver * noise(x / 7, y / 7), y + waver * noise(y / 7 + 40, x / 7)])
    }
  }
  return [...curved, points[points.length - 1]]
}

/** Points about every `distance` pixels along a line, farther apart where it runs north and south: signs are higher than wide. */
export function* along(points, distance) {
  let way = 0
  for (let i = 1; i < points.length; i++) {
    way += Math.hypot(points[i][0] - points[i - 1][0], 0.65 * (points[i][1] - points[i - 1][1]))
    if (way < distance) continue
    way = 0
    yield points[i]
  }
}
