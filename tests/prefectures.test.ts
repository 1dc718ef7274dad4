import { expect, test } from 'vitest'
import { PROV_DATA } from '../www/core/reign/provinces'
import { FOREIGN_INFO } from '../www/realm/foreign/countries'
import { FU_FRONTIER } from '../www/realm/map/frontier'
import { FU_SEED, fuPaths } from '../www/realm/map/geometry/prefecture-shapes'
import { REGIONS } from '../www/realm/map/geometry/regions'
import { FU_META } from '../www/realm/map/prefectures'

const prefectures = Object.keys(FU_META)
const lands = REGIONS.map((region) => region.name)

// A name that differs by one letter is a place that can't be tapped, ruled or won back.
test('map and tables mean the same places', () => {
  expect(Object.keys(FU_SEED).sort()).toEqual([...prefectures].sort())
  expect(Object.keys(fuPaths()).sort()).toEqual([...prefectures].sort())
  expect(lands).toEqual(expect.arrayContaining(Object.values(FU_META).map((row) => row.parent)))
  expect(prefectures).toEqual(expect.arrayContaining(Object.keys(FU_FRONTIER)))
  expect(lands).toEqual(expect.arrayContaining(Object.values(FU_FRONTIER).flat()))
  const foreign = REGIONS.filter((region) => region.kind === 'foreign').map((region) => region.name)
  expect(Object.keys(FOREIGN_INFO)).toEqual(expect.arrayContaining(foreign))
})

test('no county stands in two prefectures of a province', () => {
  // these were two counties of one name
  const namesakes = ['陕西 安定', '江西 永丰']
  const counties = Object.values(FU_META)
    .filter((row) => row.parent in PROV_DATA)
    .flatMap((row) => row.counties.split(/[；：、]/).map((name) => `${row.parent} ${name}`))
  const twice = counties.filter((county, i) => !county.endsWith(' ') && counties.indexOf(county) !== i)
  expect(twice.sort()).toEqual(namesakes.sort())
})
