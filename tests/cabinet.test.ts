import { beforeEach, expect, test } from 'vitest'
import type { OfficialRecord } from '../www/officials/register/official'
import { newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The grand secretariat: who may enter, who follows, and what becomes of whoever leaves.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
})
const minister = (name: string, more: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ name, pos: '候任京师', faction: '东林', ability: 80, pin: 2, exp: 50, loyalty: 50, ...more })
async function rule3(...officials: OfficialRecord[]): Promise<void> {
  await rule({ energy: 60, authority: 60, neigeId: undefined, neigeYuan: [] })
  Object.assign(reign(), { officials, liubu: {}, liubuShi: {} })
}

test.each([
  ['able and proved', {}, ''],
  ['of the third rank and new', { pin: 3, exp: 30 }, '新进未历考绩（历练 30/40）'],
  ['of the second rank and new', { exp: 0 }, ''],
  ['too low', { pin: 5 }, '品未至三品（现五品）'],
  ['not able enough', { ability: 59 }, '才未至六十'],
])('%s: %s', async (_, changes, why) => {
  const official = minister('某', changes)
  await rule3(official)
  expect([ops()._neigeBaseOk(official), ops()._neigeWhy(official)]).toEqual([true, why])
})
test('soldiers, eunuchs, exiles, whoever left the court, is at rest or has a duty outside it are not spoken of', async () => {
  const others: Partial<OfficialRecord>[] = [
    { faction: '军门' },
    { faction: '宦官' },
    { faction: '阉余' },
    { pos: '流戍烟瘴' },
    { pos: '致仕归田' },
    { jailed: true },
    { ledArmy: 'guanning' },
    { jingShuai: true },
    { xianDom: '朝鲜', pos: '朝鲜·县令' },
    { nanjing: 1, pos: '南京礼部尚书' },
    { _illRest: 1630 },
  ]
  const men = others.map((changes) => minister('某', changes))
  await rule3(...men)
  expect(men.filter((official) => ops()._neigeBaseOk(official))).toEqual([])
})

test('a new chief sends the old one out; when he leaves, the most experienced assistant follows', async () => {
  const [old, next, second] = [
    minister('旧相'),
    minister('新相', { post: '浙江', postRole: '布政使', pos: '浙江·布政使' }),
    minister('次辅', { exp: 90 }),
  ]
  await rule3(old, next, second)
  ops().neigeAppoint(old.id)
  ops().neigeYuanAdd(second.id)
  ops().neigeAppoint(next.id)
  expect([reign().neigeId, reign().neigeYuan, old.pos, old.loyalty, next.post]).toEqual([next.id, [second.id], '候任京师', 52, null])
  ops().showNeige()
  press('首辅出阁')
  expect([reign().neigeId, next.pos]).toEqual([second.id, '候任京师'])
  expect(notice()).toContain('次辅以群辅之序晋为首辅')
})

test('whoever has waited with an old title waits no more once he is in the cabinet', async () => {
  const official = minister('某', { pos: '南京礼部尚书（候任）' })
  await rule3(official)
  ops().neigeAppoint(official.id)
  expect([ops().effPos(official), official.pos]).toEqual(['内阁首辅·大学士', '内阁首辅·大学士'])
})

test('what costs too much or finds no seat is refused and changes nothing', async () => {
  const men = [...'甲乙丙丁戊己庚'].map((name) => minister(name))
  await rule3(...men)
  reign().authority = 20
  ops().neigeAppoint(men[0]!.id)
  expect([notice(), reign().neigeId]).toEqual(['皇威不足（须≥30），辅臣不服。', undefined])
  for (const { id } of men) ops().neigeYuanAdd(id)
  expect([notice(), reign().neigeYuan.length + Number(!!reign().neigeId)]).toEqual(['阁臣已满六员——先罢一员，再简新人。', 6])
})
test.each([
  ['minister', {}],
  ['governor who led it from afar', { post: '山东', postRole: '巡抚', pos: '山东·巡抚', heldAfar: ['礼部尚书'], jiaxian: '礼部尚书' }],
])('a %s who leaves the cabinet keeps his ministry and its title', async (_, changes) => {
  const head = minister('尚书', { pos: '礼部尚书', ...changes })
  await rule3(head)
  reign().liubu.礼 = head.id
  ops().neigeAppoint(head.id)
  ops().neigeClear()
  expect([head.pos, reign().liubu.礼, reign().neigeId]).toEqual(['礼部尚书', head.id, undefined])
  expect(text()).toContain('按朝班才望最高者轮拟')
})
