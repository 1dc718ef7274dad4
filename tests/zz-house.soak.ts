import { test } from 'vitest'
import { reign } from './player'
import { type Emperor, EMPERORS, playReign } from './reigns'
const house: Emperor = EMPERORS[(process.env.WHO ?? 'keeps house and is kept alive') as 'keeps house and is kept alive']
let out = ''
test('house', async () => {
  await playReign({ seed: Number(process.env.SEED) || 3, difficulty: 'normal', until: Number(process.env.UNTIL) || 1645, emperor: { ...house, between(d) { const s = reign(); if (s.quarter === 1) out = [s.year, s.generation, s.eraName, s.dead, s.deadWhy, s.princes?.map((p) => `${p.name}${p.dead ? '†' : ''} ${p.talent}/${p.virtue} ${p.lessons}`).join(', '), s.clanPrinces?.length, s.princesses?.map((p) => `${p.name}${p.consort ?? ''}`).join(', '), s.haremLadies?.map((l) => l.name).join(' ')].join('|'); house.between!(d) } } })
  console.log(out)
}, 900000)
