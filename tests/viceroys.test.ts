import { beforeEach, expect, test } from 'vitest'
import type { OfficialRecord } from '../www/officials/register/official'
import { campaign } from './campaign'
import { newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// Viceroys and governors: who goes, what he keeps at court, and what a quarter of his brings.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await import('../www/officials/viceroys')
})
const minister = (name: string, more: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ name, faction: '东林', ability: 80, pin: 2, exp: 50, ...more })
async function court(...officials: OfficialRecord[]): Promise<void> {
  await rule({ energy: 60, treasury: 100, neigeId: undefined, neigeYuan: [] })
  Object.assign(reign(), { officials, liubu: {}, liubuShi: {}, govGen: {} })
}

test('a first minister who is sent out keeps both his seats at court, and comes back to his ministry', async () => {
  const [chief, second] = [minister('钱相', { pos: '礼部尚书' }), minister('次辅')]
  await court(chief, second)
  Object.assign(reign(), { neigeId: chief.id, neigeYuan: [second.id], liubu: { 礼: chief.id } })
  ops().showDufu()
  press('廷推总督')
  press('钱相')
  const seats = () => [reign().neigeId, reign().neigeYuan, reign().liubu.礼]
  expect([chief.pos, reign().govGen.liangjiang, ...seats()]).toEqual(['两江总督', chief.id, chief.id, [second.id], chief.id])
  expect(ops().effPos(chief)).toBe('内阁首辅·大学士·加衔两江总督·礼部尚书')
  expect(notice()).toBe('钱相 拜两江总督，加衔出镇——礼部尚书、首辅之任遥领如故——敕书既下，即日驰驿赴镇。')
  press('召 还')
  expect([chief.pos, reign().govGen.liangjiang, chief.jiaxian, ...seats()]).toEqual([
    '礼部尚书',
    undefined,
    undefined,
    chief.id,
    [second.id],
    chief.id,
  ])
})

test('an assistant who becomes first minister while he is away is that from afar, until he leaves the cabinet', async () => {
  const [away, chief] = [minister('远臣'), minister('首揆')]
  await court(away, chief)
  Object.assign(reign(), { neigeId: chief.id, neigeYuan: [away.id] })
  ops().dufuAppoint('huguang', away.id)
  expect(away.jiaxian).toBe('阁臣')
  ops().neigeClear()
  expect([reign().neigeId, away.jiaxian, away.pos]).toEqual([away.id, '首辅', '湖广总督'])
  ops().neigeClear()
  expect([reign().neigeId, away.jiaxian, away.pos]).toEqual([undefined, undefined, '湖广总督'])
})

test('a new viceroy sends the old one home; a dismissed one loses what he had at court too', async () => {
  const [old, next] = [minister('旧督'), minister('新督', { pos: '工部侍郎' })]
  await court(old, next)
  reign().liubuShi.工 = next.id
  ops().dufuAppoint('huguang', old.id)
  ops().dufuAppoint('huguang', next.id)
  expect([old.pos, next.pos, reign().govGen]).toEqual(['候任京师', '湖广总督', { huguang: next.id }])
  ops().dufuDismiss('huguang')
  expect([next.pos, reign().govGen, reign().liubuShi.工]).toEqual(['革职闲住', {}, undefined])
})

test.each<[string, (id: string) => void, () => void]>([
  ['a viceroy is replaced', (id) => ops().dufuAppoint('huguang', id), () => ops().dufuAppoint('huguang', 'next')],
  ['a governor is replaced', (id) => ops().dufuXfAppoint('河南', id), () => ops().dufuXfAppoint('河南', 'next')],
  ['who governs the canal is replaced', (id) => ops().caoyunRenDo(id), () => ops().caoyunRenDo('next')],
  ['a frontier town is given up', (id) => (reign().garrisons = { xuanfu: { zb: id } }), () => ops().frontierCutDo('xuanfu')],
])('%s: whoever is out with an army leads on, without his post', async (_, take, lose) => {
  const [old, next] = [minister('旧督'), minister('新督', { id: 'next' })]
  await court(old, next)
  take(old.id)
  old.campaign = 1
  Object.assign(reign().flags, { liaoRetaken: 1, chahar: 1 })
  reign().expedition = campaign({ tid: 'annamw', official: 1, genId: old.id, men: 2, drawn: { bu: 2 } })
  lose()
  expect([old.pos, old.jiaxian, old.campaign, reign().expedition?.genId]).toEqual(['候任京师', undefined, 1, old.id])
})

test('nobody who left the court, is away or serves in the palace is nominated', async () => {
  const general = { faction: '军门', merit: 60, pin: 3 }
  const unfit = [
    { faction: '宦官' },
    { pos: '革职闲住' },
    { post: '浙江', postRole: '布政使' },
    { pin: 5 },
    { ability: 71 },
    { ...general, pos: '致仕归田' },
  ]
  await court(...unfit.map((changes) => minister('某', changes)))
  ops().dufuPick('sichuan')
  expect(notice()).toBe('朝中无才望可任总督者。')
  reign().officials.push(minister('宿将', { ...general, post: '四川', postRole: '总兵' }))
  ops().dufuPick('sichuan')
  expect(text()).toContain('宿将')
})

test.each([
  [30, 24],
  [3, 3],
])('a governor takes over a province at unrest %i', async (before, after) => {
  const [old, chief, second] = [minister('旧抚', { post: '浙江', postRole: '巡抚', pos: '浙江·巡抚' }), minister('首相'), minister('次相')]
  await court(old, chief, second)
  Object.assign(reign(), { neigeId: chief.id, neigeYuan: [second.id], energy: 2 })
  reign().provinces.浙江!.unrest = before
  ops().dufuXfAppoint('浙江', chief.id)
  expect([chief.pos, chief.post, old.pos, old.post, reign().neigeId, reign().energy]).toEqual(['浙江·巡抚', '浙江', '候任京师', null, second.id, 0])
  expect(reign().provinces.浙江!.unrest).toBe(after)
  ops().dufuXfAppoint('浙江', old.id)
  expect([notice(), chief.post]).toEqual(['精力不济，铨选难行。', '浙江'])
})

test('a quarter: governor and viceroy pay and calm, nobody does in a lost province', async () => {
  const governor = (province: string) => minister(province, { post: province, postRole: '巡抚' })
  const viceroy = minister('督臣')
  await court(viceroy, governor('湖广'), governor('浙江'))
  reign().govGen = { huguang: viceroy.id, nobody: 'x' }
  Object.assign(reign().provinces.湖广!, { unrest: 30, morale: 50 })
  Object.assign(reign().provinces.浙江!, { unrest: 30, occupied: 1 })
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops().dufuTick(report)
  expect([reign().treasury, reign().provinces.湖广!.unrest, reign().provinces.浙江!.unrest]).toEqual([103, 28, 30])
  expect(report.lines.map(({ text }) => text)).toEqual(['督抚考成：巡抚1员宣力地方，钱粮+3万——湖广政务渐理。'])

  reign().forces.rebels.湖广 = { name: '流寇', men: 1.5, supply: 40, support: 50 }
  ops().dufuTick(report)
  expect(reign().provinces.湖广!.unrest).toBe(28)

  Object.assign(reign().officials.find(({ name }) => name === '湖广')!, { graft: 90 }) // the same report names him among the corrupt
  ops().dufuTick(report)
  expect(report.lines.pop()!.text).toBe('督抚考成：巡抚1员宣力地方，钱粮+3万。')
})

test('great families stir up a province every second quarter, unless the guards watch them', async () => {
  await court()
  const { fuListOf } = await import('../www/realm/map/prefecture-list')
  const { newReport } = await import('../www/core/report')
  ops().dufuTick(newReport())
  for (const prefecture of [...fuListOf('浙江'), ...fuListOf('福建')]) reign().fuData[prefecture]!.gentry = 70
  for (const province of ['浙江', '福建']) reign().provinces[province]!.unrest = 30
  reign().tiqis = [{ fu: fuListOf('福建')[0]!, kind: 'watch', q: newReport().quarter }]
  const unrest = () => ['浙江', '福建'].map((province) => reign().provinces[province]!.unrest)
  ops().dufuTick(newReport())
  expect(unrest()).toEqual([30, 30])
  ops().dufuTick(newReport())
  expect(unrest()).toEqual([31, 30])
})
