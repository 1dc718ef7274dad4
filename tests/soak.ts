import { describe, test } from 'vitest'
import { EMPERORS, type Emperor, playReign, REGENTS } from './reigns'

// Long games at every difficulty. A failure names the seed, the quarter and the last windows; SEED=… plays others.

const SEED = Number(process.env.SEED) || 1627

describe.each(['easy', 'normal', 'hard', 'iron'] as const)('%s', (difficulty) => {
  test.each(Object.entries<Emperor>(EMPERORS))('the emperor %s', async (_, emperor) => {
    await playReign({ seed: SEED, difficulty, until: emperor.until ?? 1668, emperor })
  })
})

describe.each(['longwu', 'luwang', 'yongli'] as const)('the southern court %s', (court) => {
  test.each(Object.entries<Emperor>(REGENTS))('whose lord %s', async (_, emperor) => {
    await playReign({ seed: SEED, difficulty: court, until: emperor.until ?? 1668, emperor })
  })
})
