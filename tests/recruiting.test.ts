import { beforeEach, expect, test } from 'vitest'
import type { ArmyUnit } from '../www/military/register/army'
import type { DominionRecord } from '../www/realm/provinces/province'
import { campaign } from './campaign'
import { newDevice, notice, ops, press, reign, text, type } from './player'
import { rule } from './quarters'

// Men are raised in a province, paid at once, and join when the next quarter ends.

beforeEach(async () => {
  await newDevice()
  await rule({ treasury: 400, grain: 400, energy: 80, people: 60, year: 1628, quarter: 1, arms: { jia: 20, huo: 5, ma: 6 } })
  ops()._seedProvGarrisons()
})
const unit = (id: string): ArmyUnit => reign().forces.ming.find((one) => one.id === id)!

/** the settlement of this quarter, as far as recruits go */
async function endQuarter(): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops().resolveRecruitQueue(report)
  reign().quarter = (reign().quarter % 4) + 1
  if (reign().quarter === 1) reign().year++
  return report.lines.map((line) => line.text).join('\n')
}
/** what an order has cost */
function price(order: () => void): Record<string, number> {
  const meters = () => ({
    silver: reign().treasury,
    grain: reign().grain,
    energy: reign().energy,
    people: reign().people,
    unrest: reign().provinces.四川!.unrest,
  })
  const before = meters()
  order()
  const after = meters()
  return Object.fromEntries(Object.entries(before).map(([name, had]) => [name, after[name as 'silver'] - had]))
}
function order(name: string, men: number, kind: 'bu' | 'qi' | 'shui' | 'pao' = 'bu', method?: string): void {
  ops().showProvRecruitScale(name, kind, method)
  type('.field', String(men))
  press('下诏征募')
}

test('ordered in spring, they join when summer ends; the province rests in autumn and recruits again in winter', async () => {
  const before = ops()._mingMenByKind().all
  ops().showProvRecruit('四川')
  press('步军')
  press('常征')
  const { men } = reign().recruitQueue[0]!
  expect(notice()).toContain(`四川征募【步军】约 ${men} 万`)
  expect(ops()._effectiveTroops()).toBeCloseTo(before + men, 5)
  expect(await endQuarter()).toBe('')
  ops().showProvRecruit('四川')
  expect(notice()).toContain('须待新兵入伍')
  expect(await endQuarter()).toContain('四川【步军】入伍')
  expect(ops()._mingMenByKind().all).toBeCloseTo(before + men, 5)
  ops().showProvRecruit('四川')
  expect([reign().quarter, notice()]).toEqual([3, '此地征募初罢，士民未复——休整 1 季后再议。'])
  await endQuarter()
  ops().showProvRecruit('四川')
  expect([reign().quarter, text()]).toEqual([4, expect.stringContaining('可选兵种')])
})

test.each([
  ['chang', { silver: -40, grain: -28, energy: -7, people: -4, unrest: 21 }],
  ['goujun', { silver: -24, grain: -20, energy: -7, people: -4, unrest: 24 }],
  ['muyong', { silver: -64, grain: -31, energy: -7, people: -2, unrest: 21 }],
])('six by the head, raised as %s', (method, cost) => {
  Object.assign(reign().provinces.四川!, { popN: 1300, unrest: 0 })
  Object.assign(reign(), { treasury: 100, grain: 200 })
  expect(price(() => order('四川', 6, 'bu', method))).toEqual(cost)
  expect(reign().provinces.四川!.popN).toBe(1298.2)
})

test('heavy horse costs what its button says, and needs more horses', () => {
  const light = ops()._recruitPreview('陕西', 1, 'qi')
  ops().showProvRecruitScale('陕西', 'qi')
  press('重骑')
  const silver = Math.round(light.silver * 1.3)
  expect(text()).toContain(`库银-${silver} `)
  reign().arms.ma = 0.1
  press('轻征')
  expect([reign().recruitQueue.length, notice()]).toEqual([0, expect.stringContaining('战马大不敷——重骑')])
  reign().arms.ma = 6
  expect(price(() => ops().doProvRecruit('陕西', 1, 'qi')).silver).toBe(-silver)
  expect(reign().recruitQueue[0]).toMatchObject({ cavType: 'zhong', kind: 'qi' })
})

test.each<[string, () => void, string]>([
  ['a lost province', () => Object.assign(reign().provinces.四川!, { lostTo: 'zei' }), '此地已陷，无法征募。'],
  ['another order there', () => reign().recruitQueue.push({ prov: '四川', kind: 'bu', men: 0.1 }), '此地已有征募在途。'],
  [
    'three elsewhere',
    () => reign().recruitQueue.push(...['山东', '河南', '浙江'].map((prov) => ({ prov, kind: 'bu' as const, men: 0.1 }))),
    '在途征募已满。',
  ],
  ['an army as large as the realm can bear', () => Object.assign(unit('jingying')!, { men: 99 }), '兵力已达上限'],
  ['an empty treasury', () => Object.assign(reign(), { treasury: 3 }), '国库不足'],
  ['an empty arsenal', () => Object.assign(reign().arms, { jia: 0.3 }), '武库甲仗大不敷'],
])('%s refuses, and costs nothing', (_, hinder, reason) => {
  hinder()
  const before = reign().recruitQueue.length
  expect(Object.values(price(() => ops().doProvRecruit('四川', 2))).every((paid) => paid === 0)).toBe(true)
  expect([reign().recruitQueue.length, notice()]).toEqual([before, expect.stringContaining(reason)])
})

test('armour for half of them lets them come, and says what it means', () => {
  reign().arms.jia = 0.6
  order('四川', 1)
  expect([reign().recruitQueue.length, notice()]).toEqual([1, expect.stringContaining('甲仗仅 0.6 万套，足额需 1 万套')])
})

test('while the sea is closed, four thousand sailors at most', () => {
  expect(ops()._recruitPreview('山东', 3, 'shui').men).toBe(0.4)
  order('山东', 0.5, 'shui')
  expect(reign().recruitQueue).toEqual([])
  reign().seaOpen = 2
  order('山东', 0.5, 'shui')
  expect(reign().recruitQueue).toMatchObject([{ prov: '山东', men: 0.5 }])
})

test('a garrison takes twice its old strength; while an army is in the field, the others go to the reserve camp', async () => {
  reign().expedition = campaign()
  reign().provinces.四川!.troops = '卫所军 3万'
  Object.assign(unit('wei_四川')!, { men: 5.5, cap: 5.5 })
  ops().chooseRecruits('garrison')
  order('四川', 0.6)
  expect(notice()).toContain('本省戍军之额至多 6 万（现 5.5 万）')
  order('四川', 0.5)
  ops().chooseRecruits('garrison')
  order('河南', 0.5)
  expect(reign().recruitQueue.map(({ toGar, toReserve }) => [toGar, toReserve])).toEqual([
    [1, 0],
    [0, 1],
  ])
  await endQuarter()
  await endQuarter()
  expect(unit('wei_四川')!.men).toBe(6)
})

test('one word for the realm: the calmest provinces, for the price that stood beside the button', () => {
  for (const province of Object.values(reign().provinces)) province.unrest = 60
  for (const [name, unrest] of Object.entries({ 浙江: 9, 福建: 5, 江西: 20, 广东: 59 })) reign().provinces[name]!.unrest = unrest
  reign().arms.jia = 0
  ops().recruitAllProvinces()
  expect(notice()).toContain('武库甲仗大不敷')
  reign().arms.jia = 20
  ops().pickRecruitProv!()
  const [, before, after] = /国库([\d.]+)→([\d.]+)/.exec(text())!
  const said = Number(before) - Number(after)
  const paid = price(() => press('通饬天下征兵'))
  expect([reign().recruitQueue.map(({ prov }) => prov), paid.silver]).toEqual([['福建', '浙江', '江西'], -said])
  press('通饬天下征兵')
  expect([reign().recruitQueue.length, notice()]).toEqual([3, expect.stringContaining('在途征募已满')])
  expect(text()).not.toContain('台湾府')
})

test('a new land gives men, and feels it', async () => {
  const land: DominionRecord = { status: 'annexed', morale: 60, unrest: 10 }
  Object.assign(reign().dominions, { 土默特部: land, 朝鲜: { ...land, status: 'vassal' } })
  ops().showProvRecruit('朝鲜')
  expect(notice()).toBe('无此地户籍，无法征募。')
  ops().showProvRecruit('土默特部')
  land.morale = 52
  ops().showProvRecruit('土默特部')
  press('边骑')
  expect(text()).toContain('省民心52')
  press('轻征')
  expect([reign().recruitQueue.length, land.morale, land.unrest]).toEqual([1, 51, 14])
  const { soundState } = await import('../www/core/saves/check')
  const saved = soundState(JSON.parse(JSON.stringify(reign())))!
  expect(saved.recruitQueue).toEqual(reign().recruitQueue)
})
