// Contact sheets of finished files, each within 1400 × 800 px, so that 56 px are 56 when one looks at them.
import { mkdirSync, readdirSync, rmSync } from 'node:fs'
import { basename, resolve } from 'node:path'
import { fileURLToPath, pathToFileURL } from 'node:url'
import sharp from 'sharp'

const [WIDE, HIGH] = [1400, 800]
/**
 * Starts from this module's folder, so it doesn't matter where the command is run.
 */
const place = (path) => fileURLToPath(new URL(path, import.meta.url))
const files = (folder) => {
  try {
    // Keys are names without ".webp", which `file` puts back. A folder that can't be read gives an
    // empty list, and `sheets` then passes over its part.
    return readdirSync(place(`../../www/assets/${folder}`)).filter((f) => f.endsWith('.webp')).map((f) => f.slice(0, -5)).sort()
  } catch {
    return []
  }
}
const file = (folder, key) => place(`../../www/assets/${folder}/${key}.webp`)

/** Those whom the game shows side by side. */
const TOGETHER = {
  roster: /^(?!hf_|nm_|pr_|fac_|gen_|fg_|v254_)|^hf_(?!hz_|lady_|liurushi)/,
  harem: /^hf_(hz_|lady_|liurushi)|^gen_lady/,
  princes: /^pr_|^gen_wang|^hf_(chongzhen|longwu|yongli)/,
  enemies: /^fg_|^v254_|^nm_(duoergun|boluo|lichengdong|jinshenghuan|hongchengchou)/,
  southern: /^nm_/,
  generic: /^fac_|^gen_/,
}

const PAPER = '#f1e6cc'
const SILK = '#e6d8b8'

/** What a small card shows of a portrait: the same cut as `.face` in the game's stylesheet. */
async function card(source, size) {
  // For 56 px the portrait becomes 81 wide, and 56 × 58 are cut from it at 13, 24. The cut must
  // lie inside the resized picture, or sharp fails.
  const width = Math.round(size * 1.45)
  return sharp(source).resize(width).flatten({ background: SILK }).extract({ left: Math.round(size * 0.23), top: Math.round(size * 0.43), width: size, height: Math.round(size * 1.04) }).png().toBuffer()
}

/** Each call has a folder of its own, so that several people can look at once. */
let folder = 'sheets'

async function sheet(name, keys, width, height, draw) {
  // Each tile has 6 px to spare, 3 on either side. Cards of 56 × 58 make 22 columns and 12 rows,
  // so the 265th begins a second page. Without keys there are no pages and no file.
  const columns = Math.floor(WIDE / (width + 6))
  const rows = Math.floor(HIGH / (height + 6))
  const pages = Math.ceil(keys.length / (columns * rows))
  for (let page = 0; page < pages; page++) {
    const own = keys.slice(page * columns * rows, (page + 1) * columns * rows)
    const tiles = await Promise.all(own.map(async (key, i) => ({ input: await draw(key), left: 3 + (i % columns) * (width + 6), top: 3 + Math.floor(i / columns) * (height + 6) })))
    // A page that isn't full shrinks to its tiles: five cards make a sheet 310 px wide.
    const size = { width: Math.min(own.length, columns) * (width + 6), height: Math.ceil(own.length / columns) * (height + 6) }
    const path = place(`${folder}/${name}${pages > 1 ? `-${page + 1}` : ''}.png`)
    await sharp({ create: { ...size, channels: 3, background: PAPER } }).composite(tiles).png().toFile(path)
    console.log(path)
    // Names are printed in the same rows as the tiles, since the picture itself carries no
    // writing.
    for (let i = 0; i < own.length; i += columns) console.log(`  ${own.slice(i, i + columns).join(' ')}`)
  }
}

/** Who could be taken for whom: cards compared as one sees them from afar. */
async function twins(keys) {
  // Made equally small and without alpha, all have the same 20 × 20 × 3 bytes, so they can be
  // compared byte by byte. "fill" squeezes the card, which isn't quite square, instead of cropping
  // it.
  const seen = await Promise.all(keys.map(async (key) => sharp(await card(file('portraits', key), 56)).removeAlpha().resize(20, 20, { fit: 'fill' }).raw().toBuffer()))
  const pairs = []
  for (let a = 0; a < keys.length; a++) {
    for (let b = a + 1; b < keys.length; b++) {
      let sum = 0
      for (let i = 0; i < seen[a].length; i++) sum += (seen[a][i] - seen[b][i]) ** 2
      pairs.push([Math.sqrt(sum / seen[a].length), keys[a], keys[b]])
    }
  }
  // The root of the mean square difference, smallest first: 0 would be the same picture. Eight
  // pairs are enough to print.
  return pairs.sort((x, y) => x[0] - y[0]).slice(0, 8)
}

export async function sheets(beginnings) {
  const chosen = (key) => !beginnings.length || beginnings.some((word) => key.startsWith(word))
  // `sheet` reads this variable when it writes, so it must be set before the first sheet, and one
  // call must end before the next begins.
  folder = `sheets/${beginnings.join('-') || 'all'}`
  // Emptied first, or pages from an earlier, longer run would stay among the new ones. `force`
  // lets a missing folder pass.
  rmSync(place(folder), { recursive: true, force: true })
  mkdirSync(place(folder), { recursive: true })
  const faces = files('portraits').filter(chosen)
  for (const [name, test] of Object.entries(TOGETHER)) {
    // Groups may overlap: a key with gen_lady comes under both harem and generic.
    const group = faces.filter((key) => test.test(key))
    if (!group.length) continue
    await sheet(`cards-${name}`, group, 56, 58, (key) => card(file('portraits', key), 56))
    if (group.length > 1) console.log('  closest:', (await twins(group)).map(([d, a, b]) => `${a}=${b} ${d.toFixed(0)}`).join(', '))
  }
  const whole = (width) => (key) => sharp(file('portraits', key)).resize(width).flatten({ background: SILK }).png().toBuffer()
  if (faces.length) {
    await sheet('faces-160', faces, 160, 213, whole(160))
    // Cells of 360 × 480 fit three to a page, so these twelve already make four pages.
    await sheet('faces-360', faces.slice(0, 12), 360, 480, whole(360))
  }

  const scenes = files('illu').filter(chosen)
  if (!scenes.length) return
  await sheet('scenes', scenes, 460, 230, (key) => sharp(file('illu', key)).resize(460).png().toBuffer())
  await sheet('strips', scenes, 690, 115, (key) => sharp(file('illu', key)).resize(690, 115, { fit: 'cover' }).png().toBuffer())
  // A flat, half-clear colour over the scene shows what is left of it behind text. The veil has
  // the size of the tile, as sharp takes no overlay larger than the picture.
  const veil = (key, colour, alpha) => sharp(file('illu', key)).resize(460).composite([{ input: { create: { width: 460, height: 230, channels: 4, background: { ...colour, alpha } } } }]).png().toBuffer()
  await sheet('behind-text-day', scenes, 460, 230, (key) => veil(key, { r: 241, g: 230, b: 204 }, 0.72))
  await sheet('behind-text-night', scenes, 460, 230, (key) => veil(key, { r: 20, g: 30, b: 42 }, 0.62))
}

/** For trying heads, hats and robes: the rows of `path` (the form of people/table) at 56, 160 and 360 px on one sheet. */
export async function tryRows(path) {
  // Loaded here and not at the top, so that `sheets` runs without the painter.
  const { finished } = await import('./people/portrait.mjs')
  // npm runs scripts in the package's folder and keeps the caller's in INIT_CWD, from which a
  // relative path is meant.
  const { default: rows } = await import(pathToFileURL(resolve(process.env.INIT_CWD ?? '.', path)))
  const tiles = []
  const whole = (bytes, width) => sharp(bytes).resize(width).flatten({ background: SILK }).png().toBuffer()
  let i = 0
  for (const [id, row] of Object.entries(rows)) {
    for (const shown of Object.values(row.pictures)) {
      // This leaves the inner loop alone, but `i` stays at 16, so the remaining rows stop here at
      // once.
      if (i > 15) break
      const bytes = await finished(id, row, shown)
      tiles.push({ input: await card(bytes, 56), left: 4 + i * 62, top: 4 })
      // Eight fit at this size, the last ending at 4 + 7 * 166 + 160 = 1326 of the 1340 px below;
      // three large ones end at 1096. More tiles need a larger sheet.
      if (i < 8) tiles.push({ input: await whole(bytes, 160), left: 4 + i * 166, top: 68 })
      if (i < 3) tiles.push({ input: await whole(bytes, 360), left: 4 + i * 366, top: 288 })
      i++
    }
  }
  mkdirSync(place('sheets'), { recursive: true })
  const out = place(`sheets/${basename(path, '.mjs')}.png`)
  await sharp({ create: { width: 1340, height: 774, channels: 3, background: PAPER } }).composite(tiles).png().toFile(out)
  console.log(out)
}
