import { test } from 'vitest'
import { reign } from './player'
import { type Emperor, EMPERORS, playReign } from './reigns'
const house: Emperor = EMPERORS[(process.env.WHO ?? 'keeps house and is kept alive') as 'keeps house and is kept alive']
const all: string[] = []
test('house', async () => {
  await playReign({ seed: Number(process.env.SEED) || 3, difficulty: 'normal', until: Number(process.env.UNTIL) || 1645, emperor: { ...house, between(d) { const s = reign(); if (s.quarter === 1) all.push([s.year, s.generation, s.eraName, s.dead, s.deadWhy, s.princes?.map((p) => `${p.name}${p.dead ? '†' : ''} ${p.talent}/${p.virtue} ${p.lessons}`).join(', '), s.clanPrinces?.length, s.princesses?.map((p) => `${p.name}${p.consort ?? ''}`).join(', '), s.haremLadies?.map((l) => l.name).join(' ')].join('|')); house.between!(d) } } })
  ;(await import('node:fs')).appendFileSync('/tmp/family/out.txt', all[all.length-1]?.slice(0,60) + ' END ' + JSON.stringify([reign().year, reign().dead, reign().deadEid, reign().lineage?.map((l)=>l.y0+l.era+l.miao+l.shi+' '+l.eid+' '+l.heir)]) + '\n----\n')
}, 900000)
