import { beforeEach, expect, test } from 'vitest'
import '../www/game'
import { ops } from '../www/core/ops'
import { newState } from '../www/core/reign/new-state'
import { installState, S } from '../www/core/state'
import { _ccRoles } from '../www/court/debate/casting'
import { applyFx, type Deed } from '../www/court/debate/effects'
import { MEMORIALS } from '../www/court/memorials/pool'
import { newNanmingState } from '../www/southern/beginning/new-state'
import { NM_FIRST_COURT } from '../www/southern/court/first-court'
import { notice } from './player'

// An answer that says what happens at once: afterwards the register says the same.

const official = (id: string) => S.officials.find((one) => one.id === id)!
const answer = (id: string, i: number): void => MEMORIALS.find((row) => row.id === id)!.choices[i]!.fn!(S)
const debate = (does: Deed): void => applyFx({ does }, _ccRoles({ rel: [] }))

beforeEach(() => {
  installState(newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} }))
  ops._migrateForceKinds()
  S.flags.jisiStage = 'alarm'
  Object.assign(official('cao2'), { pos: '提督东厂太监' })
  S.neiting.dongchang = 'cao2'
  S.garrisons.xuanfu = { nc: 'gao' }
  official('qian').pos = '革职闲住'
})

test.each<[string, () => void, () => unknown, unknown]>([
  ['孙承宗 is sent to Liaodong', () => answer('marshal', 0), () => official('sun').pos, '蓟辽督师'],
  ['孙承宗 is called back in the second winter', () => ops.pickJisi('alarm', 1), () => official('sun').pos, '通州督师'],
  ['郑芝龙 buys a title', () => answer('navyZheng', 0), () => official('zheng').jiaxian, '左都督'],
  ['nobody leads the Eastern Depot', () => ops.endStorm('', '', 'noCW'), () => S.neiting.dongchang, undefined],
  ['no eunuch watches a garrison town', () => debate('recallMonitors'), () => S.garrisons.xuanfu!.nc, undefined],
  ['both parties come back', () => debate('recallAll'), () => official('qian').pos, '候任京师'],
  ['卢象升 raises an army', () => debate('raiseArmy'), () => S.forces.ming.find(({ name }) => name === '天雄军')?.men, 1],
])('%s', (_, act, state, after) => {
  expect(state()).not.toEqual(after)
  act()
  expect(state()).toEqual(after)
})

test('the first minister is sent to Liaodong: who follows him is told', () => {
  Object.assign(S, { neigeId: 'sun', neigeYuan: ['bi'] })
  answer('marshal', 0)
  expect([S.neigeId, notice()]).toEqual(['bi', expect.stringContaining('毕自严以群辅之序晋为首辅')])
})

test('whoever is called from his retirement to a command keeps it when his page is opened', () => {
  Object.assign(official('sun'), { pos: '致仕归田', retired: true })
  ops.pickJisi('alarm', 1)
  ops.openOfficial('sun')
  expect(official('sun').pos).toBe('通州督师')
})

test('a censor of the first court of 永历 is sent out to the province that he is given', () => {
  installState(newNanmingState('yongli', false))
  NM_FIRST_COURT.yongli.find(({ id }) => id === 'nm_yl_majixiang')!.choices[1]!.fn!(S)
  expect(S.officials.find(({ name }) => name === '金堡')!.post).toBe('广西')
})
