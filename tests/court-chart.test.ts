import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { calmReign, logged, newDevice, notice, ops, press, reign, text } from './player'
import { someone } from './someone'

// The screens on which empty seats are seen and filled.

const person = (name: string, changes: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ id: name, name, ability: 66, loyalty: 60, pin: 5, born: 1590, ...changes })
const crowd = Array.from({ length: 111 }, (_, i) => person(`众${i}`, { pos: '革职闲住' }))

beforeEach(async () => {
  await newDevice()
  for (const load of [
    () => import('../www/officials/people'),
    () => import('../www/officials/leaving'),
    () => import('../www/officials/fills'),
    () => import('../www/officials/court-chart'),
  ]) {
    await load()
  }
})
const rule = (officials: OfficialRecord[], record: object = {}): void =>
  calmReign({ officials: [...officials, ...crowd], energy: 60, provinces: { 陕西: { unrest: 20 } }, ...record } as unknown as Partial<GameState>)

test('a province is filled, the list tells it, and the vacancies agree', () => {
  rule([person('甲')])
  ops().showQueyuan?.()
  expect(text()).toMatch(/知府缺8.*现下可铨补者：1 员/)
  press('铨补此省')
  expect(text()).toMatch(/陕西 · 铨补已毕.*凡 1 员赴任.*甲为知府/)
  press('览毕')
  expect(text()).toMatch(/知府缺7.*现下可铨补者：0 员/)
  press('铨补此省')
  expect(notice()).toContain('候任中暂无合例之员可补陕西之阙')
  expect([reign().energy, logged]).toEqual([59, []])
})

test('a jailed minister leaves his seat vacant in the chart, and a dead noble his command', () => {
  const nobles = [{ id: 'n', house: '英国公', name: '张某' }]
  rule([person('乙', { pos: '兵部尚书', jailed: 1 }), person('丙', { pos: '户部尚书' })], {
    liubu: { 兵: '乙', 户: '丙' },
    nobles,
    flags: { jingNoble: 'n' },
  })
  ops().showChaoban?.()
  expect(text()).toMatch(/户部尚书\s*丙.*兵部尚书\s*阙.*英国公·张某/)
  Object.assign(reign().nobles![0]!, { dead: 1 })
  ops().showChaoban?.()
  expect(text()).toMatch(/提督京营\s*阙/)
  expect(reign().flags.jingNoble).toBeUndefined()
  press('地方之臣')
  expect(text()).toMatch(/行省.*陕西/)
})

test('a graduate gets his first office, and the list stays open for the next', () => {
  rule([person('戊', { pos: '观政进士' }), person('己', { pos: '观政进士' }), person('庚', { pos: '翰林院编修' })])
  ops().showDiaodu?.()
  expect(text()).toMatch(/观政待出口（2）.*候用 · 待补（1）.*庚/)
  press('留京')
  expect([text().includes('观政待出口（1）'), notice().startsWith('戊授')]).toEqual([true, true])
})

test('who waits in vain retires only if the treasury can pay', () => {
  rule([person('丁')], { treasury: 0 })
  ops().showDiaodu?.()
  press('赐致仕')
  press('归田荣归')
  expect(notice()).toContain('赐金之费不足')
  reign().treasury = 50
  press('归田荣归')
  expect(reign().officials[0]).toMatchObject({ retired: true, pos: '致仕归田' })
  expect(text()).toContain('候用 · 待补（0）')
})
