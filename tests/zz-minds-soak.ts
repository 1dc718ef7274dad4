import { test } from 'vitest'
import { EMPERORS, playReign } from './zz-minds-play'
import { ops, reign } from './player'
const who = process.env.WHO ?? 'decides by chance'
function rule(dice: any): void {
  const s = reign()
  // a diligent emperor: pays, relieves and fights where it burns
  s.energy = Math.max(s.energy, 60); s.treasury = Math.max(s.treasury, 120); s.grain = Math.max(s.grain, 120); s.authority = Math.max(s.authority, 40); s.people = Math.max(s.people, 35)
  if (process.env.FIGHT) {
    const worst = Object.entries(s.forces.rebels).sort((a, b) => b[1].men - a[1].men)[0]
    if (worst && worst[1].men > 0.3 && s.provinces[worst[0]]) ops()._pingpanCore(worst[0], 'bian')
    const camp = s.zeiMind?.camps.find((c: any) => !c.dead)
    if (camp && !ops().whyNoCampAssault(camp.prov)) ops().zeiCampAssault(camp.prov)
  }
  void dice
}
test.each((process.env.SEEDS ?? '1,2').split(',').map(Number))('%s', async (seed) => {
  const emperor = who === 'diligent' ? { act: EMPERORS['decides by chance'].act, between: rule } : (EMPERORS as any)[who]
  await playReign({ seed, difficulty: (process.env.DIFF ?? 'normal') as any, until: Number(process.env.UNTIL ?? 1650), emperor })
})
