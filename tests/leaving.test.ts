import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { buttons, calmReign, heading, logged, newDevice, notice, ops, press, reign, tap, text } from './player'
import { someone } from './someone'

// How officials leave: with which grant, from which seats, and what refuses them.

beforeEach(async () => {
  await newDevice()
  await import('../www/officials/leaving')
})

const person = (name: string, changes: Partial<OfficialRecord> = {}): OfficialRecord => someone({ id: name, name, pin: 7, born: 1570, ...changes })
function rule(officials: OfficialRecord[], record: Partial<GameState> = {}): void {
  calmReign({ officials: officials.map((official) => ({ ...official })), treasury: 100, energy: 50, ...record })
}
const man = (id: string): OfficialRecord => reign().officials.find((official) => official.id === id)!
const ring = (...ids: string[]): void => {
  for (const id of ids) document.querySelector<HTMLInputElement>(`#window input[value="${id}"]`)!.click()
}
const retired = (): string[] =>
  reign()
    .officials.filter((official) => official.retired)
    .map(({ id }) => id)

test.each([
  ['a minister of 60', { pos: '兵部尚书', pin: 2, born: 1570 }, 4, 59, 66, 50],
  ['the same at 57', { pos: '兵部尚书', pin: 2, born: 1573 }, 2, 55, 65, 50],
  ['a magistrate', { pin: 7 }, 1, 53, 65, 50],
  ['one of merit', { pin: 7, merit: 60 }, 1, 56, 65, 51],
  ['one who has never been loyal', { pin: 7, loyalty: 0 }, 1, 3, 65, 50],
])('%s goes home with what is his due', (_, changes, grant, loyalty, authority, wenguan) => {
  rule([person('甲', changes)], { authority: 65, wenguan: 50 })
  expect(ops()._retireCost(man('甲'))).toBe(grant)
  expect(ops()._grantRetire!(man('甲'), '三疏乞休')).toBe('')
  const { treasury } = reign()
  expect([treasury, man('甲').loyalty, reign().authority, reign().wenguan]).toEqual([100 - grant, loyalty, authority, wenguan])
  expect(man('甲').cv![0]).toContain(`三疏乞休——`)
  expect(ops()._grantRetire!(man('甲'))).toBe('其人已致仕归田矣——致仕之典，一赐不再。')
  expect(reign().treasury).toBe(100 - grant)
})

test('a rank that only his seat lends counts for the grant, and every seat falls vacant', () => {
  const guard = person('甲', { pin: 7, campaign: 1, ledArmy: 'jingying' })
  rule([guard, person('乙')], { qinjunPosts: { jinwu: '甲' }, neigeId: '甲', neigeYuan: ['乙'], liubu: { 兵: '甲' }, treasury: 3 })
  const before = JSON.stringify(reign())
  expect(ops()._grantRetire!(man('甲'))).toBe('赐金之费不足——太仓仅 3 万，此典需 4 万，整笔不办。')
  expect(JSON.stringify(reign())).toBe(before)
  reign().treasury = 4
  expect(ops()._grantRetire!(man('甲'))).toBe('')
  expect([reign().treasury, reign().neigeId, reign().liubu, reign().qinjunPosts]).toEqual([0, '乙', {}, {}])
  expect([ops().postOf(man('甲')), man('甲').pos]).toEqual(['', '致仕归田'])
})

test('when the chief secretary goes, the player reads who follows him', () => {
  rule([person('甲', { ability: 40 }), person('乙')], { neigeId: '甲', neigeYuan: ['乙'] })
  ops().zhenbieOne('甲')
  expect(notice()).toContain('荣归故里。首辅出缺：乙以群辅之序晋为首辅')
})

test('in the capital on half pay, and later home', () => {
  rule([person('甲', { post: '陕西', postRole: '知府' })], { treasury: 0.5 })
  expect([ops()._grantRetireJing!(man('甲')), man('甲').pos, man('甲').post, reign().treasury]).toEqual(['', '致仕在京听用', null, 0])
  expect([ops()._grantRetireJing!(man('甲')), man('甲').loyalty]).toEqual(['其人已致仕在京，支半俸备顾问。', 53])
  reign().treasury = 10
  expect([ops()._grantRetire!(man('甲')), man('甲').pos, !!man('甲').retired]).toEqual(['', '致仕归田', true])
})

test('from his dossier an elder is sent home after one question', () => {
  rule([person('<b>甲', { pin: 2, pos: '兵部尚书', born: 1560 })])
  ops().rongRetire!('<b>甲')
  expect(text()).toContain('＜b>甲（年70）耆年宿劳——赐金驰驿（太仓−4万、赠衔荫子），许其致仕归田？')
  press('赐致仕')
  expect([notice(), reign().treasury, heading()]).toEqual(['优诏许之——＜b>甲拜恩感泣，赐金驰驿（太仓−4万、赠衔荫子）。', 96, '朝 班'])
  ops().rongRetire!('<b>甲')
  expect(notice()).toBe('其人已致仕归田矣。')
})

test('without the silver nothing is asked', () => {
  rule([person('甲', { born: 1560 })], { treasury: -20 })
  ops().rongRetire!('甲')
  expect([notice(), heading()]).toEqual(['赐金之费不足——太仓倒欠 20 万，此典需 1 万，整笔不办。', ''])
})

const WEAK = [
  person('甲', { ability: 40, pin: 5 }),
  person('乙', { ability: 30, born: 1585 }),
  person('丙', { ability: 50 }),
  person('丁', { ability: 20, born: 1600 }),
  person('戊', { ability: 60 }),
  person('己', { ability: 0, faction: '宦官' }),
  person('庚', { ability: 10, pos: '革职闲住' }),
]

test('the ringed elders cost the sum of their grants, or nobody goes', () => {
  rule(WEAK, { treasury: 2.9 })
  ops().showZhenbie()
  expect(text()).toMatch(/宜归田里（3）.*乙.*甲.*丙.*尚可琢磨（1）.*丁/)
  expect(text()).not.toMatch(/[戊己庚]/)
  press('一并荣归')
  expect(notice()).toContain('未圈一人')
  ring('甲', '乙', '丙')
  ring('丙')
  press('一并荣归')
  expect([notice(), retired()]).toEqual(['赐金之费不足——此 2 员共需 3 万，太仓仅 2 万，整笔不办。', []])
  reign().treasury = 3
  press('一并荣归')
  expect([notice(), retired()]).toEqual(['温旨连下，赐金荣归 2 员：乙、甲——朝署为之一清，冗食之费渐省。', ['甲', '乙']])
  expect([reign().treasury, reign().energy, text().includes('宜归田里（1）')]).toEqual([0, 48, true])
  press('一并荣归')
  expect(notice()).toContain('未圈一人')
})

test('whoever has sent one home by keys stands on the next in the list, and not yet on his farewell', () => {
  rule(WEAK)
  ops().showZhenbie()
  const farewell = buttons().find((button) => button.textContent!.includes('赐金荣归'))!
  farewell.focus()
  tap(farewell)
  expect([retired(), (document.activeElement as HTMLInputElement).value]).toEqual([['乙'], '甲'])
})

test('the weakest go first, as far as his energy reaches; who stays keeps his ring', () => {
  rule(WEAK, { energy: 2 })
  ops().showZhenbie()
  press('全圈')
  press('一并荣归')
  expect([retired(), reign().energy]).toEqual([['甲', '乙'], 0])
  press('一并荣归')
  expect(notice()).toBe('精力不济，一事未办。')
  press('全不圈')
  press('一并荣归')
  expect(notice()).toContain('未圈一人')
  press('赐金荣归')
  expect(notice()).toBe('精力不济——先歇一歇。')
  reign().energy = 5
  ops().showZhenbie()
  press('赐金荣归')
  press('赐金荣归')
  expect([retired(), reign().energy]).toEqual([['甲', '乙', '丙', '丁'], 3])
  expect(text()).toMatch(/（0） 无。.*（0） 无。/)
  press('收起')
  ops().showZhenbie()
  expect([notice(), heading()]).toEqual(['朝中无才劣之员——举朝文武俱堪任事，陛下之福。', ''])
  expect(logged).toEqual([])
})

test('the suspended are judged once a quarter, whoever is in the field when he is back', () => {
  const waits = { pos: '逃归候勘', _taogui: 1, _kcImpeach: 1 } as const
  const away = person('丁', { ...waits, graft: 90, campaign: 1 })
  rule([person('甲', { ...waits, graft: 40 }), person('乙', { ...waits, graft: 39, loyalty: 94 }), person('丙', { ...waits, loyalty: 97 }), away], {
    energy: 5,
  })
  ops().kanmingTingkan()
  expect([notice(), reign().flags._kanQ]).toEqual(['精力不济——勘问听勘需精力6，俟精力稍复再勘。', undefined])
  reign().energy = 20
  ops().kanmingTingkan()
  expect(text()).toMatch(/查无实据者 2 员.*贪墨有据者 1 员.*复候铨：乙、丙.*坐罪闲住：甲/)
  expect(reign().officials.map(({ pos, loyalty, _taogui, _kcImpeach }) => [pos, loyalty, _taogui, _kcImpeach])).toEqual([
    ['革职闲住', 50, undefined, 0],
    ['候任京师', 95, undefined, 0],
    ['候任京师', 97, undefined, 0],
    ['逃归候勘', 50, 1, 1],
  ])
  press('览毕')
  ops().kanmingTingkan()
  expect([notice(), reign().energy]).toEqual(['本季已勘问听勘——刑名大事，一季一勘。', 14])
  reign().quarter = reign().quarter === 4 ? 1 : reign().quarter + 1
  ops().kanmingTingkan()
  expect(notice()).toBe('眼下无听勘待勘之臣。')
})
