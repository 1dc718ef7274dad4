import { expect, test } from 'vitest'
import { ops, reign } from './player'
import * as R from './reigns'
test.each([1, 2, 3])('marching %s', async (seed) => {
  const base = (R as any).decisive ?? Object.values(R).find((v: any) => typeof v === 'object' && v?.act)
  let ordered = 0, strays = new Set<string>()
  await R.playReign({ seed, difficulty: 'normal', until: 1636, emperor: { act: base.act, between: (dice) => {
    base.between?.(dice)
    const S = reign() as any
    for (const u of S.forces.ming) {
      if (S.marchQueue.some((m: any) => m.unit === u.id)) { expect(u.prov).toBe(undefined); continue }
      if (u.men >= 0.5 && !(u.prov in S.provinces || u.prov in S.dominions)) strays.add(`${u.id} ${u.prov} ${S.year}/${S.quarter}`)
    }
    for (const o of S.officials) if (o.ledArmy && !S.forces.ming.some((u: any) => u.id === o.ledArmy)) strays.add(`leads none ${o.name} ${o.ledArmy}`)
    Object.assign(S, { treasury: Math.max(S.treasury, 150), grain: Math.max(S.grain, 200), energy: 90 })
    for (let i = 0; i < 3; i++) {
      const can = S.forces.ming.filter((u: any) => u.prov && u.men >= 1)
      const u = dice.pick(can) as any
      ops().showMarchDest(u.prov, u.id)
      ops().marchTo(dice.pick(ops()._marchDestList()))
      if (dice.chance(0.5)) ops().marchWhole()
      const n = S.marchQueue.length
      ops().doMarch()
      ordered += S.marchQueue.length - n
      ops().closeModal()
    }
    if (dice.chance(0.3)) { ops().showHuishi(); ops().gatherAt(dice.pick(['陕西', '河南'])); for (const u of S.forces.ming.slice(0, 3)) ops().answerCall(u.id); ops().doHuishi(); ops().closeModal() }
  } } })
  console.log(seed, reign().year, reign().dead, 'ordered', ordered, [...strays], reign().forces?.ming.length)
}, 300000)
