import { appendFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { answers, buttons, dismiss, heading, ops, press, reign, tap, text } from './player'
import { EMPERORS, playReign } from './reigns'
const base: any = EMPERORS['decides by chance and is kept alive']
test.each([['normal', 51], ['iron', 52], ['hard', 53], ['normal', 54]] as const)('%s %s', async (difficulty, seed) => {
  const road: string[] = []
  await playReign({ seed, difficulty, until: 1650, emperor: { act: base.act, between(dice) {
    base.between(dice)
    const s = reign()
    if (dice.chance(0.1)) s.intel = 70
    for (let i = 0; i < 5; i++) {
      const land = dice.pick(Object.keys(s.provinces))
      const o = ops() as any
      const what = dice.pick(['showFrontier', 'showCaoyun', 'showWeizheng', 'showWeifu', 'showHuishi', 'pingpan', 'move', 'move', 'recover', 'yongping', 'tiqi', 'zhaoan'])
      if (what === 'pingpan') o.provOp(land, '平'); else if (what === 'move') o.provOp(land, '调'); else if (what === 'recover') o.provOp(land, '复'); else if (what === 'yongping') o.provOp('京师(北直隶)', '永')
      else if (what === 'tiqi') { const f = dice.pick(Object.keys(o.FU_META)); o.tiqiSend(f, dice.pick(['watch', 'scout'])) ; if (dice.chance(0.3)) o.tiqiRecall(f) }
      else if (what === 'zhaoan') o.zhaoAnBang(); else o[what]()
      road.push(`${s.year}/${s.quarter} ${what} ${land}`)
      for (let k = 0; k < 14 && heading(); k++) {
        const ways = buttons().filter((b) => b.getAttribute('aria-disabled') !== 'true' && !/广告|返回标题|季末/.test(b.textContent!))
        if (!ways.length) break
        const b = dice.pick(ways)
        road.push(`  ${heading()}: ${b.textContent!.slice(0, 24)}`)
        const before = [s.treasury, s.grain, s.energy]
        tap(b)
        if (ops().MZCZ_ADS._busy) ops().MZCZ_ADS.cancel()
        const after = [s.treasury, s.grain, s.energy]
        after.forEach((v, j) => { if (v < 0 && v < before[j]!) throw new Error(`below nothing: ${['silver', 'grain', 'energy'][j]} ${before[j]} → ${v}`) })
      }
      for (let k = 0; k < 15 && heading(); k++) { const h = heading(); dismiss(); if (heading() === h) { const a = [...answers(), ...buttons()].filter((b) => b.getAttribute('aria-disabled') !== 'true').pop(); if (a) tap(a) } }
      if (heading()) throw new Error(`no way out of ${heading()}`)
      o.closePanel?.()
    }
  } } }).catch((e) => { appendFileSync('/tmp/review18/monkey.txt', `=== ${difficulty} ${seed}\n${String(e.stack).slice(0, 1800)}\n${road.slice(-25).join('\n')}\n`); throw e })
  appendFileSync('/tmp/review18/monkey.txt', `=== ${difficulty} ${seed} ok ${reign().year}\n`)
}, 500000)
