import { expect, test } from 'vitest'
import { answers, buttons, dismiss, heading, ops, reign, tap, text } from './player'
import { EMPERORS, playReign } from './reigns'
const base = EMPERORS['decides by chance and is kept alive']
test.each([['normal', 15], ['hard', 16], ['easy', 7], ['iron', 8], ['easy', 17], ['normal', 18]] as const)('%s %s', async (difficulty, seed) => {
  const road: string[] = []
  let m: any
  await playReign({ seed, difficulty, until: 1636, emperor: { act: base.act, between(dice) {
    base.between!(dice)
    if (!m) { m = {}; for (const f of ['./seats', '../www/officials/register/holding', '../www/core/reign/age']) void import(f).then((x) => Object.assign(m, x)); return }
    if (!m.crowded || !m.officialAge || !m.seatsOf) return
    const { crowded, misplaced, officialAge, seatsOf } = m
    const old = reign().officials.filter((o) => !o.dead && (officialAge(o) > 95 || o.exiled) && seatsOf(o).length)
    expect(old.map((o) => [o.name, o.pos, officialAge(o), o.exiled]), road.slice(-30).join('\n')).toEqual([])
    expect([...crowded(), ...misplaced()], 'before').toEqual([])
    for (let i = 0; i < 8; i++) {
      if (dice.chance(0.75)) ops().openOfficial(dice.chance(0.1) ? 'zheng' : dice.pick(reign().officials).id)
      else ops().showFuZhi(dice.pick(Object.keys(ops().ensureFuOff())))
      for (let k = 0; k < 8; k++) {
        const card = document.querySelector('.land-panel')
        if (!heading() && !card) break
        const ways = (heading() ? buttons() : buttons(card!)).filter((b) => b.getAttribute('aria-disabled') !== 'true' && !b.hasAttribute('disabled') && !/刷.?新|‹|×|广告|返回标题|季末|^收$/.test(b.textContent!))
        if (!ways.length) break
        const b = dice.pick(ways)
        road.push(`${reign().year}/${reign().quarter} ${heading()}: ${b.textContent!.slice(0, 20)}`)
        tap(b)
        expect([...crowded(), ...misplaced()], 'crowded').toEqual([])
        if (ops().MZCZ_ADS._busy) ops().MZCZ_ADS.cancel()
      }
      for (let k = 0; k < 12 && heading(); k++) { const h = heading(); dismiss(); if (heading() === h) { const a = [...answers(), ...buttons()].filter((b) => b.getAttribute('aria-disabled') !== 'true').pop(); if (a) tap(a) } }
      ops().closePanel?.()
    }
  } } }).catch((e) => { throw new Error(`${road.slice(-25).join('\n')}\n${String(e.stack).slice(0, 2500)}`) })
}, 500000)
