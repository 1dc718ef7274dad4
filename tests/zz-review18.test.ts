import { appendFileSync } from 'node:fs'
import { test } from 'vitest'
import { ops, reign } from './player'
import { EMPERORS, playReign } from './reigns'
const out = `/tmp/review18/reigns-${process.env.TAG ?? 'a'}.txt`
const CASES = (['decides by chance', 'closes everything', 'decides by chance and is kept alive', 'meddles with every office and is kept alive'] as const).flatMap((who) => (['normal', 'hard'] as const).map((d, i) => [who, d, 11 + i] as const))
test.each(CASES)('%s %s %s', async (who, difficulty, seed) => {
  const e: any = EMPERORS[who]
  const lines: string[] = []
  const know = () => {
    const s = reign()
    const bands = Object.entries(s.forces.rebels).filter(([, b]) => b.men > 0)
    const lost = Object.entries(s.provinces).filter(([, p]) => p.lostTo).map(([n, p]) => n + ':' + p.lostTo)
    const bases = Object.entries(s.provinces).filter(([, p]) => p.base).map(([n]) => n)
    const un = Object.values(s.provinces).filter((p) => !p.lostTo)
    lines.push(`${s.year} bands ${bands.length} men ${bands.reduce((a, [, b]) => a + b.men, 0).toFixed(1)} lost ${lost.join(',')} bases ${bases} unrest ${(un.reduce((a, p) => a + p.unrest, 0) / un.length).toFixed(0)} troops ${s.troops} silver ${Math.round(s.treasury)} people ${Math.round(s.people)} `)
  }
  let y = 0
  try {
    await playReign({ seed, difficulty, until: 1645, emperor: { act: e.act, between(dice) { e.between?.(dice); const s = reign(); if (s.year !== y) { y = s.year; know() }
      const wrong = s.forces.ming.filter((u) => u.men > 0 && !u.prov && !s.marchQueue.some((m) => m.unit === u.id)); if (wrong.length) lines.push('NOWHERE ' + wrong.map((u) => u.name + u.men))
      const gone = s.marchQueue.filter((m) => m.unit && !s.forces.ming.some((u) => u.id === m.unit)); if (gone.length) lines.push('GONE ' + JSON.stringify(gone))
      const lostland = s.forces.ming.filter((u) => u.men > 0 && u.prov && ops()._provLost(u.prov)); if (lostland.length) lines.push('INLOST ' + lostland.map((u) => u.name + '@' + u.prov + u.men))
      const navy = s.forces.ming.filter((u) => u.men > 0 && u.kind === 'shui' && u.prov && !ops()._isCoastLand(u.prov)); if (navy.length) lines.push('NAVY ' + navy.map((u) => u.name + '@' + u.prov + u.men)) } } })
  } catch (err) { lines.push('ERR ' + String((err as Error).stack).slice(0, 1500)) }
  lines.push(`end ${reign().year} ${reign().dead} ${reign().deadWhy} ${(reign() as any).deadEid}`)
  appendFileSync(out, `=== ${who} ${difficulty} ${seed}\n${lines.join('\n')}\n`)
}, 500000)
