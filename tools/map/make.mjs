// Makes the game's map: first the land, then what the game must know of it, then its two painted pictures.
import fs from 'node:fs'
import { fileURLToPath } from 'node:url'
import { check } from './check.mjs'
import { buildLand } from './land/build.mjs'
import { modernUnits } from './land/modern.mjs'
import { paint } from './picture/paint.mjs'
import { sceneOf } from './picture/scene.mjs'
import { prefectureShapes, regionShapes, regionsOf } from './shapes.mjs'
import { COLOURS } from './tables.mjs'

/**
 * The closing slash matters: without it, paths resolved against this address would replace www
 * instead of going inside it.
 */
const GAME = new URL('../../www/', import.meta.url)
const started = Date.now()
const say = (what) => console.log(`${((Date.now() - started) / 1000).toFixed(1).padStart(5)} s  ${what}`)

const land = buildLand(modernUnits())
say('the land has grown')

const regions = regionsOf(land)
const shapes = regionShapes(land)
const prefectures = prefectureShapes(land, regions)
// Stands before the first write, so that an error thrown here leaves the existing data files
// untouched.
check(land, regions, shapes, prefectures)
writeData('regions', regions)
writeData('region-shapes', shapes)
writeData('prefecture-shapes', prefectures)

// The pictures are painted one after the other from the same land and regions; only the list of
// held places differs.
await writePicture('map-asia-chongzhen-clean', [])
await writePicture('map-asia-nanming', COLOURS.heldByQingIn1645)

/** One entry a line, so that a change can be read. */
function writeData(name, data) {
  const lines = (value, inset) => {
    const isList = Array.isArray(value)
    const entries = Object.entries(value).map(([key, entry]) => {
      // Only an object at the top level has its entries opened, and only one level deep, because
      // the inset is no longer empty then. Everything deeper stays on its entry's line.
      const isTable = inset === '' && !isList && typeof entry === 'object'
      return `${inset}  ${isList ? '' : `${JSON.stringify(key)}: `}${isTable ? lines(entry, '  ') : JSON.stringify(entry)}`
    })
    return `${isList ? '[' : '{'}\n${entries.join(',\n')}\n${inset}${isList ? ']' : '}'}`
  }
  const file = new URL(`realm/map/geometry/${name}.json`, GAME)
  fs.writeFileSync(file, `${lines(data, '')}\n`)
  say(`${name}.json, ${Math.round(fs.statSync(file).size / 1024)} KB`)
}
async function writePicture(name, held) {
  // The picture library takes a plain path for its output, not a URL object.
  const file = fileURLToPath(new URL(`assets/map/${name}.webp`, GAME))
  // Must be awaited, as the next line reads the size of the finished file.
  await paint(sceneOf(land, regions, held), file)
  say(`${name}.webp, ${Math.round(fs.statSync(file).size / 1024)} KB`)
}
