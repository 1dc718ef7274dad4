import { afterEach, describe, test } from 'vitest'
import { EMPERORS, playReign, tally } from './zz-reigns'
afterEach(() => console.log(tally))
describe.each(['normal', 'iron'] as const)('%s', (difficulty) => {
  test.each(Object.entries(EMPERORS))('the emperor %s', async (_, emperor) => {
    await playReign({ seed: 77, difficulty, until: 1655, emperor })
  })
})
