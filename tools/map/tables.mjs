// The hand-made tables, and the regions with their index.
import fs from 'node:fs'

const table = (name) => JSON.parse(fs.readFileSync(new URL(`tables/${name}.json`, import.meta.url)))

/**
 * A region's index is its place in the list, counted from 1; 0 is the sea and land that belongs to nobody.
 * `box` is what the game is told, `own` where the region's own land may lie: that of 后金 is smaller, because its box
 * holds the other two Jurchen lands as well.
 */
export const REGIONS = [null, ...table('regions').map((region, i) => ({ index: i + 1, own: region.box, ...region }))]
export const regionCalled = (name) => REGIONS.find((region) => region?.name === name)

export const SEATS = table('seats')
export const OWNERS = table('owners')
export const ISLANDS = table('islands')
export const GROWTH = table('growth')
export const TOWNS = table('towns')
export const NATURE = table('nature')
export const COLOURS = table('colours')
export const PROJECTION = table('projection')

export const isRealm = (region) => region?.kind === 'prov' || region?.name === '辽东'
/** Three regions to tap, but one land to the eye. */
export const JURCHEN = ['后金', '东海女真', '野人女真']
export const isJurchen = (region) => JURCHEN.includes(region?.name)
