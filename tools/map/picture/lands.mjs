// Sea, lands and borders: night washes abroad, lit paper at home, and the light that falls from it on everything around.
import { MAP_IMG_BOX } from '../../../www/realm/map/geometry/map-space.ts'
import { COLOURS } from '../tables.mjs'
import { DARK, GOLD, mix, PAPER, SEA, short } from './brush.mjs'

const { x: LEFT, y: TOP, width: WIDE, height: HIGH } = MAP_IMG_BOX
/**
 * The whole picture as one rectangle, in map coordinates, for fills that must leave no gap.
 */
const EVERYWHERE = `M${LEFT},${TOP}h${WIDE}v${HIGH}h${-WIDE}z`

/** Long brush-drawn swells, then the engraved lines that run along every shore: golden where the land is lit. */
export function sea({ noise, coast, lit }) {
  let swell = ''
  for (let y = TOP + 3; y < TOP + HIGH; y += 6.5) {
    // Starts afresh in every row, so that a swell begins with a new stroke and is never joined to
    // the end of the row above.
    let isDrawing = false
    for (let x = LEFT; x < LEFT + WIDE; x += 5) {
      const isOn = noise(x / 90 + 7, y / 26) > -0.12
      const wave = y + 1.5 * Math.sin(x / 6.4 + 5 * noise(x / 160, y / 60)) + 2.4 * noise(x / 120, y / 40)
      if (isOn) swell += `${isDrawing ? 'L' : 'M'}${x},${short(wave)}`
      isDrawing = isOn
    }
  }
  // The golden lines come after the grey ones. Their widest sea-coloured stroke, 40 pixels, wipes
  // out the grey lines near a lit shore, of which the widest is 27.3.
  return `<path d="${EVERYWHERE}" fill="${SEA}"/>
    <path d="${swell}" fill="none" stroke="#46606a" stroke-width=".7" stroke-linecap="round" stroke-linejoin="round" opacity=".5"/>
    ${shoreLines(coast.line, '#5f7a7e', [
      [26, 0.1],
      [18, 0.16],
      [11, 0.26],
      [5.4, 0.42],
    ])}
    ${shoreLines(lit.line, '#d2b06a', [
      [40, 0.1],
      [31, 0.16],
      [23, 0.26],
      [16, 0.4],
      [10, 0.58],
      [4.8, 0.8],
    ])}`
}
const shoreLines = (shore, colour, lines) =>
  lines
    .map(
      ([
        width,
        strength,
      ]) => `<path d="${shore}" fill="none" stroke="${colour}" stroke-opacity="${strength}" stroke-width="${width + 1.3}" stroke-linejoin="round"/>
      <path d="${shore}" fill="none" stroke="${SEA}" stroke-width="${width}" stroke-linejoin="round"/>`,
    )
    .join('')

export function darkLands({ lands, wilderness }) {
  const washes = lands.map(({ master, colour, fill, line }, i) => {
    const wash = mix(DARK, colour, master === '后金' ? 0.34 : 0.2)
    // The clip keeps only the inner half of the strokes along the outline, so a width of 16
    // darkens 8 pixels inside the border and nothing beyond it. The index keeps the clip names
    // apart.
    return `<clipPath id="abroad${i}"><path d="${fill}"/></clipPath>
      <path d="${fill}" fill="${wash}" stroke="${wash}" stroke-width=".6"/>
      <g clip-path="url(#abroad${i})" fill="none" stroke="#10191f" stroke-linejoin="round">
        <path d="${line}" stroke-width="16" stroke-opacity=".16"/><path d="${line}" stroke-width="7" stroke-opacity=".2"/></g>`
  })
  // nobody knows where the north ends: lands dissolve into it
  return `<g clip-path="url(#land)"><path d="${EVERYWHERE}" fill="${DARK}"/>${washes.join('')}
    <g filter="url(#mist)"><path d="${wilderness.fill}" fill="${DARK}" stroke="${DARK}" stroke-width="16"/></g></g>`
}

export function litLands({ lit, provinces }) {
  const washes = provinces
    .filter((province) => province.isLit)
    .map(({ index, name, fill, line }) => {
      const wash = COLOURS.washes[name]
      // Three strokes of falling width overlap at the border, so the edge tint is deepest there
      // and fades inwards.
      return `<clipPath id="province${index}"><path d="${fill}"/></clipPath><path d="${fill}" fill="${wash}"/>
      <g clip-path="url(#province${index})" fill="none" stroke="${mix(wash, '#9a6a34', 0.55)}" stroke-linejoin="round">
        <path d="${line}" stroke-width="13" stroke-opacity=".15"/><path d="${line}" stroke-width="6" stroke-opacity=".2"/><path d="${line}" stroke-width="2.4" stroke-opacity=".25"/></g>`
    })
  // The glow is clipped to the land and lies under the paper, so it shows only on the dark lands
  // around. The lamp comes last, to tint paper and washes alike.
  return `<g clip-path="url(#land)"><g filter="url(#glow)"><path d="${lit.fill}" fill="#dcb873" stroke="#dcb873" stroke-width="14" opacity=".34"/></g></g>
    <path d="${lit.fill}" fill="${PAPER}" stroke="${PAPER}"/>${washes.join('')}<path d="${lit.fill}" fill="url(#lamp)"/>`
}

/**
 * The lit border is a pale band with a dark line over it, and the coast is drawn last, over the
 * ends of the other borders.
 */
export const borders = ({ borders, coast }) => `<g fill="none" stroke-linejoin="round" stroke-linecap="round">
  <path d="${borders.abroad}" stroke="${GOLD}" stroke-width=".9" stroke-dasharray="5 3" opacity=".5"/>
  <path d="${borders.lost}" stroke="${GOLD}" opacity=".7"/>
  <path d="${borders.provinces}" stroke="#8a5527" stroke-width=".95" opacity=".85"/>
  <path d="${borders.lit}" stroke="#f3dfae" stroke-width="3.6" opacity=".55"/><path d="${borders.lit}" stroke="#7a2a17" stroke-width="1.5"/>
  <path d="${coast.line}" stroke="#0e161b" stroke-width="1.1"/></g>`
