import { test } from 'vitest'
import { reign } from './player'
import { EMPERORS, playReign } from './reigns'
test.each([['normal', 5], ['hard', 16], ['normal', 17], ['iron', 18], ['easy', 19], ['hard', 20]] as const)('%s %s', async (difficulty, seed) => {
  const seen: string[] = []
  const base = EMPERORS['meddles with every office and is kept alive']
  let last = [0, 0]
  await playReign({ seed, difficulty, until: 1640, emperor: { act: base.act, between(dice) {
    const { partyHeat, guoben } = reign()
    seen.push(`${Math.round(partyHeat - last[0]!)}/${guoben - last[1]!}`)
    base.between(dice)
    last = [reign().partyHeat, reign().guoben]
  } } }).catch((e) => seen.push('!!! ' + String(e.stack).slice(0, 3000)))
  console.log(difficulty, reign().year, seen.join(' '))
}, 500000)
