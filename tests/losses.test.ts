import { beforeEach, expect, test } from 'vitest'
import '../www/game'
import { ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { newState } from '../www/core/reign/new-state'
import { newReport, type Report } from '../www/core/report'
import type { MemorialRequest } from '../www/core/shell/decision'
import { raise } from '../www/core/shell/scene'
import { installState, S } from '../www/core/state'

// Whoever loses soldiers is told how many: in the report, in a notice or in a window.

const CAPITAL = '京师(北直隶)'
let report: Report
const men = (): number => S.forces.ming.reduce((sum, unit) => sum + unit.men, 0)
const requests = (): (MemorialRequest | undefined)[] => [...S.asked, ...S.waiting].map(({ args }) => args?.[0] as MemorialRequest | undefined)
const told = (): string =>
  [...report.lines.map(({ text }) => text), document.getElementById('notice')?.textContent, ...requests().map((request) => request?.body)].join('\n')

function answer(scene: string, i: number, ...about: (string | number)[]): void {
  raise(scene, ...about)
  ops.answerScene(i, scene, ...about)
}

beforeEach(() => {
  installState(newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} }))
  ops._migrateForceKinds()
  Object.assign(S, { year: 1636, quarter: 3, treasury: 300, grain: 300, energy: 90, army: 40 })
  S.forces.rebels = { 陕西: { name: '流寇', leader: '李自成', men: 3, supply: 40, support: 50 } }
  for (const unit of S.forces.ming) unit.supply = 60
  report = newReport()
  document.getElementById('notice')?.replaceChildren()
})

test.each<[string, () => void]>([
  ['the capital calls for relief', () => answer('capital-raid', 0)],
  ['a great battle is lost', () => ops.bookBattle(CAPITAL, 5, 'lose', 25)],
  ['a great battle is won', () => ops.bookBattle(CAPITAL, 5, 'win', 15, 60)],
  ['an army is pressed to fight at Songshan', () => answer('crisis-songjin', 1)],
  ['a unit is not paid', () => answer('crisis-arrears', 2, S.forces.ming[0]!.id, 3)],
  ['a unit asks for its pay in vain', () => answer('mutiny', 3, S.forces.ming[0]!.id, '')],
  ['soldiers attack rebels', () => report.line(ops._pingpanCore('陕西', 'bian')!)],
  ['the enemy raids the border', () => ops.northernRaid(Object.assign(report, { frontierWarned: true }))],
  ['Dalinghe has fallen', () => ops.updateForces(report)],
])('%s', (_, act) => {
  Object.assign(S.flags, { huizhan: { prov: CAPITAL, men: 5 }, raidFore: '山西', st_dalinghe: true, q1631: true, qwq: true })
  seedWith(3)
  const before = men()
  act()
  const lost = before - men()
  const figures = told().match(/[\d.]+(?= 万)/g) ?? []
  expect(lost).toBeGreaterThan(0.05)
  expect(figures.some((figure) => Math.abs(Number(figure) - lost) < 0.06)).toBe(true) // the text counts in thousands
})
