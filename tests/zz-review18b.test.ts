import { appendFileSync } from 'node:fs'
import { test } from 'vitest'
import { ops, reign, heading, dismiss, answers, tap } from './player'
import { EMPERORS, playReign } from './reigns'
// fights with what he has, every quarter
test.each([['normal', 21], ['hard', 22], ['easy', 23]] as const)('fighter %s', async (difficulty, seed) => {
  const e: any = EMPERORS['decides by chance']
  const lines: string[] = []
  let y = 0
  const close = () => { for (let k = 0; k < 12 && heading(); k++) { const h = heading(); dismiss(); if (heading() === h) { const a = answers().filter((b) => b.getAttribute('aria-disabled') !== 'true').pop(); if (a) tap(a) } } }
  try { await playReign({ seed, difficulty, until: 1644, emperor: { act: e.act, between(dice) {
    const s = reign()
    // he survives
    Object.assign(s, { guoben: Math.max(40, s.guoben as any), people: Math.max(30, s.people), wenguan: Math.max(30, s.wenguan), gentry: Math.max(30, s.gentry), xungui: Math.max(30, s.xungui), harem: Math.max(30, s.harem), eunuch: Math.max(30, s.eunuch), tire: 0, energy: Math.max(s.energy, 40) })
    for (const [n, b] of Object.entries(s.forces.rebels).sort((a, b) => b[1].men - a[1].men)) {
      if (!(b.men > 0) || s.provinces[n]?.lostTo) continue
      if (s.provinces[n]?.base) ops().doJiaomie(n)
      ops().doPingpan(n, dice.chance(0.5) ? 'bian' : 'fu'); close()
    }
    for (const [n, p] of Object.entries(s.provinces)) if (p.lostTo) { ops().recoverProvGo(n, 4, 18); close() }
    close()
    if (s.year !== y) { y = s.year; const bands = Object.entries(s.forces.rebels).filter(([, b]) => b.men > 0); const ps = Object.values(s.provinces).filter((p) => !p.lostTo)
      lines.push(`${y} bands ${bands.map(([n, b]) => n.slice(0, 2) + b.men).join(' ')} lost ${Object.entries(s.provinces).filter(([, p]) => p.lostTo).map(([n]) => n)} bases ${Object.entries(s.provinces).filter(([, p]) => p.base).map(([n]) => n)} unrest ${(ps.reduce((a, p) => a + p.unrest, 0) / ps.length).toFixed(0)} troops ${s.troops} silver ${Math.round(s.treasury)} grain ${Math.round(s.grain)}`) }
  } } }) } catch (err) { lines.push('ERR ' + String((err as Error).stack).slice(0, 1200)) }
  appendFileSync('/tmp/review18/fighter.txt', `=== ${difficulty} ${seed}\n${lines.join('\n')}\nend ${reign().year} ${(reign() as any).deadEid}\n`)
}, 500000)
