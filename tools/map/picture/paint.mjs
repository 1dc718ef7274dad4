// Paints the realm as lit paper in an indigo night.
import { Resvg } from '@resvg/resvg-js'
import sharp from 'sharp'
import { MAP_IMG_BOX } from '../../../www/realm/map/geometry/map-space.ts'
import { mountains } from './heights.mjs'
import { borders, darkLands, litLands, sea } from './lands.mjs'
import { layPaper } from './paper.mjs'
import { cloudsAndShips, deserts, forests, greatWall } from './signs.mjs'
import { lakes, rivers, yellowRiver } from './waters.mjs'

const SHARPNESS = 2 // pixels of the picture to a pixel of the map

export async function paint(scene, file) {
  const { x, y, width, height } = MAP_IMG_BOX
  // Runs from top to foot of whatever shape it fills, so large and small signs get the whole fade.
  // At the foot it is fully transparent.
  const wash = (
    id,
    top,
    middle,
    foot,
  ) => `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${top}" stop-opacity=".95"/>
    <stop offset=".7" stop-color="${middle}" stop-opacity=".4"/><stop offset="1" stop-color="${foot}" stop-opacity="0"/></linearGradient>`
  // Fixed in map coordinates, unlike the washes: all lit land shares one pool of light.
  const lamp = `<radialGradient id="lamp" gradientUnits="userSpaceOnUse" cx="925" cy="500" r="330"><stop offset="0" stop-color="#fff6da" stop-opacity=".42"/>
    <stop offset=".55" stop-color="#fff0c8" stop-opacity=".12"/><stop offset="1" stop-color="#b98848" stop-opacity=".16"/></radialGradient>`
  // The filter's area is widened by a fifth on every side, or the blur would be cut off at the
  // shape's bounds.
  const blur = (id, far) => `<filter id="${id}" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="${far}"/></filter>`
  // Mountains and forests are sorted together by the row of their foot; otherwise every wood would
  // cover every mountain, even one standing in front of it.
  const signs = [...mountains(scene), ...forests(scene)].sort((a, b) => a[0] - b[0]).map(([, sign]) => sign)

  // Later layers cover earlier ones. The names defined here are the ones the layers refer to, so
  // both must change together.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${x} ${y} ${width} ${height}" width="${width}" height="${height}">
    <defs><clipPath id="land"><path d="${scene.coast.fill}"/></clipPath><clipPath id="lit"><path d="${scene.lit.fill}"/></clipPath>
      ${lamp}${blur('glow', 15)}${blur('mist', 9)}
      ${wash('blue', '#2f6a74', '#6f9a84', '#b9a56a')}${wash('green', '#4a7a58', '#8a9c66', '#b9a56a')}${wash('moonlit', '#1b262c', '#223036', '#28353a')}
      ${wash('shade', '#1f4a55', '#1f4a55', '#1f4a55')}</defs>
    ${sea(scene)}${darkLands(scene)}${litLands(scene)}${deserts(scene)}${rivers(scene)}${lakes(scene)}${borders(scene)}${yellowRiver(scene)}
    ${signs.join('')}${greatWall(scene)}${cloudsAndShips()}</svg>`

  // Only the output grows; the drawing keeps its map coordinates.
  const image = new Resvg(svg, { fitTo: { mode: 'width', value: width * SHARPNESS } }).render()
  const pixels = Buffer.from(image.pixels)
  // Works on the buffer itself, as nothing is taken back from the call.
  layPaper(pixels, image.width, image.height, SHARPNESS, scene)
  // Raw pixels carry no header, so size and channels must be given. Transparency can go because
  // the sea fills the whole picture.
  await sharp(pixels, { raw: { width: image.width, height: image.height, channels: 4 } })
    .removeAlpha()
    .webp({ quality: 80, smartSubsample: true })
    .toFile(file)
}
