import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { change } from '../../core/effects'
import { chance, pick, random } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { bands, rebelsAbout, strengthen } from '../../military/register/enemy'
import { hundredths } from '../../military/register/strength'

// Where the Later Jin fell early, the court has nobody left to fight but itself, and the hungry have nobody to fear.

const TOO_EARLY = 1637 * 4

export function feelEarlyPeace(report: Report): void {
  if (!S.flags.jianzhouFallen || inSouth()) return
  S.flags._jzFallQ ??= _q4Now()
  if (S.flags._jzFallQ >= TOO_EARLY) return
  change({ partyHeat: 1 })
  for (const [, band] of bands()) strengthen(band, band.men * 0.06 + 0.1)
  if (!rebelsAbout() && chance(0.18)) rise(report)
  if (chance(0.25)) report.line('承平之患：辽患既弭，庙堂顿失同仇之心——奏折渐多，皆攻讦之词；部院堂官会晤，先问门户，后问公事。（党争暗长）')
}

const LEADERS = ['扫地王', '紫金梁', '不沾泥', '闯塌天', '混世王', '过天星', '八金刚', '乱世王']
const HUNGRY = ['陕西', '山西', '河南', '四川', '湖广']

function rise(report: Report): void {
  const { rebels } = S.forces
  const free = HUNGRY.filter((name) => !rebels[name] && provHeld(name))
  if (!free.length) return
  const province = pick(free)
  const fallen = S.flags.deadRebels ?? {}
  const living = LEADERS.filter((name) => !(name in fallen))
  const leader = living.length ? pick(living) : '草泽豪强'
  rebels[province] = {
    name: `${leader}之众`,
    leader,
    men: hundredths(2.5 + random() * 2),
    supply: 55,
    support: 42,
    note: '承平之下，饥民无所畏——外患既去，内乱方滋。其众裹挟日众，宜早剿之。',
  }
  S.log.push(`承平新贼：${leader}起于${province}`)
  const tale = `承平之患：${leader}聚饥民起于${province}——外患既去，内乱方滋。衮衮诸公争门户正酣，无人肯看这草泽一眼。`
  report.line(tale, 'warning', [province])
}

declare module '../../core/state' {
  interface Flags {
    /** when the fall of the Later Jin was first felt */
    _jzFallQ: QuarterNumber
  }
}
