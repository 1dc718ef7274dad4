// Patterns woven into cloth: tiles that repeat. Each returns { svg, width, height } in the thread's colour.

const thin = (c, d, width = 2) => `<path d="${d}" fill="none" stroke="${c}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
/**
 * The opacity is not lost in weaving: weave() hands it on as c[3] and cloth() multiplies it by the
 * silk's strength, so 0.6 at the default strength of 0.22 tints by 0.132 before the light is
 * reckoned in.
 */
const full = (c, d, alpha = 0.6) => `<path d="${d}" fill="${c}" opacity="${alpha}"/>`
/**
 * SVG works a transform from right to left: the drawing is scaled and turned about its own origin
 * and only then carried to x, y. A motif therefore has to be drawn around 0, 0.
 */
const moved = (x, y, drawing, turn = 0, size = 1) => `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})">${drawing}</g>`
/** Twice in a tile, the second half a tile away: what runs over an edge comes back on the other side. */
const half = (width, height, drawing, second = drawing) => {
  // Nine copies, one for the tile and one for each neighbour. A cloud set at x 23 in a tile of 92
  // begins at -1; its copy at 115 begins at 91 and fills in what the left edge cut off. This holds
  // while a drawing reaches less than 1.25 tiles from its origin.
  const around = (x, y, d) => [-1, 0, 1].flatMap((i) => [-1, 0, 1].map((j) => moved(x + i * width, y + j * height, d))).join('')
  return { svg: around(width / 4, height / 4, drawing) + around((width * 3) / 4, (height * 3) / 4, second), width, height }
}

const cloud = (c) => thin(c, 'M-17 8c-9-1-10-13 0-14c-1-10 14-13 18-3c7-6 17 1 12 10c8 1 7 11-1 11c-6 1-8-5-5-8M4-4c5 3 3 9-3 9M-14-5c5-1 7 4 4 8M-24 14c10 6 24 5 34 0c8-4 15-3 20 0', 2.1)
/**
 * The middle petal comes first and strongest; the pairs at 34 and 68 degrees then overlap it,
 * shrunk to 0.9 and 0.8.
 */
const lotus = (c) =>
  [0, 1, -1, 2, -2].map((k) => moved(0, 6, full(c, 'M0 0C-9-8-8-20 0-27C8-20 9-8 0 0Z', k ? 0.42 : 0.7), k * 34, 1 - Math.abs(k) * 0.1)).join('') +
  thin(c, 'M0 8C2 20-14 28-26 20C-36 12-30-2-20 2M0 8C6 24 26 26 32 14', 2.2) + full(c, 'M-30 22c-8 2-14-2-16-8c8-2 14 2 16 8zM30 18c8 4 14 0 16-6c-8-4-14 0-16 6z', 0.55)
/**
 * Neighbouring petals stand 8.8 apart but are 10.8 across, so they overlap and the flower is
 * denser there.
 */
const plum = (c) => [0, 72, 144, 216, 288].map((a) => moved(0, 0, `<circle cx="0" cy="-7.5" r="5.4" fill="${c}" opacity=".62"/>`, a)).join('') + thin(c, 'M4 8C14 18 10 30 20 38M12 20c8 0 12-4 14-10', 1.9)
const bamboo = (c) => thin(c, 'M0 34L2 10M2 8L3-14M3-16L6-36', 2.6) + ['M3-14C14-16 22-24 26-34C14-32 6-26 3-14Z', 'M2 8C-10 4-18-4-20-14C-8-10 0-4 2 8Z', 'M3-14C16-10 24-4 28 4C16 4 6-2 3-14Z'].map((d) => full(c, d, 0.5)).join('')
const coin = (c) => `<circle r="23" fill="none" stroke="${c}" stroke-width="2.4"/>` + [45, 135, 225, 315].map((a) => moved(0, 0, full(c, 'M0-8C-6-12-5-20 0-21C5-20 6-12 0-8Z', 0.6), a)).join('') + thin(c, 'M-6-6L6-6L6 6L-6 6Z', 2)
const medallion = (c) => `<circle r="25" fill="none" stroke="${c}" stroke-width="1.8"/>` + moved(0, 4, thin(c, 'M-14 6C-16-8-4-18 4-12C12-6 6 4-1 1C-6-2-3-8 1-7M12 2C16 8 8 16-2 15M-16-8C-12-18-2-22 8-19', 2.6)) + full(c, 'M10-16c6-2 10 2 10 8c-6 1-10-3-10-8z', 0.6)
const crane = (c) => full(c, 'M-22 4C-10-2-6-12-8-24C2-18 8-10 8-2C16-4 22-8 26-8C22-2 16 4 6 6C0 12-6 18-16 20C-12 14-10 10-10 6Z', 0.55)

/**
 * cloth() looks up a name here and calls the entry three times, for svg, width and height, so an
 * entry must give the same answer for the same colour. An unknown name leaves the cloth plain.
 */
export const PATTERNS = {
  clouds: (c) => half(92, 84, cloud(c)),
  lotus: (c) => half(124, 108, lotus(c)),
  plum: (c) => half(96, 110, plum(c), moved(0, 0, plum(c), 130)),
  bamboo: (c) => half(104, 128, bamboo(c), moved(0, 0, bamboo(c), 24, 0.9)),
  coins: (c) => half(72, 72, coin(c)),
  medallions: (c) => half(116, 116, medallion(c), moved(0, 0, medallion(c), 180)),
  // A negative size flips both axes, which amounts to half a turn at nine tenths of the size.
  cranes: (c) => half(110, 100, crane(c), moved(0, 0, crane(c), 0, -0.9)),
  /** 万字: the endless key */
  key: (c) => ({ svg: thin(c, 'M0 10H20V30H40M20 0V10M0 30H10V20H30V40M30 0V10H40M0 30V40', 2), width: 40, height: 40 }),
  /** 龟背: six sides, a flower in each */
  tortoise: (c) => ({ svg: thin(c, 'M0 0L16 9V27L0 36M48 0L32 9V27L48 36M16 9L24 4.5L32 9M16 27L24 31.5L32 27M24 4.5V-4M24 31.5V40', 1.8) + `<circle cx="24" cy="18" r="3.2" fill="${c}" opacity=".7"/>`, width: 48, height: 36 }),
  // The side groups are centred on x 48 and 0, so either edge cuts one in half and the next tile
  // supplies the rest.
  waves: (c) => ({ svg: [[0, 0], [24, 14], [-24, 14]].map(([x, y]) => [22, 15, 8].map((r) => thin(c, `M${x + 24 - r} ${y + 14}a${r} ${r} 0 0 1 ${2 * r} 0`, 1.8)).join('')).join(''), width: 48, height: 28 }),
  /** thick yarn, one sees the weave */
  homespun: (c) => ({ svg: [0, 1, 2, 3].map((i) => thin(c, `M${i * 8 + (i % 2)} 0V32`, 1.6) + thin(c, `M0 ${i * 8 + 4}H32`, i % 2 ? 1 : 1.8)).join(''), width: 32, height: 32 }),
  /** quilted cotton */
  quilted: (c) => ({ svg: thin(c, 'M18 0V40', 2.6), width: 36, height: 40 }),
  stripes: (c) => ({ svg: `<rect width="12" height="40" fill="${c}" opacity=".6"/>`, width: 40, height: 40 }),
}
