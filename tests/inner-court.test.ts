import { beforeEach, expect, test } from 'vitest'
import type { OfficialRecord } from '../www/officials/register/official'
import { newDevice, notice, ops, press, reign, wait } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The inner court: who sits there, who is sent, and what a quarter of it brings.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await import('../www/officials/viceroys')
  await import('../www/officials/inner-court')
})
const eunuch = (name: string, more: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ name, faction: '宦官', persona: 'eunuch', ability: 60, pos: '随堂太监·候用', ...more })
async function palace(...officials: OfficialRecord[]): Promise<void> {
  await rule({ energy: 50, neichu: 10 })
  Object.assign(reign(), { officials, neiting: {}, garrisons: {} })
}
async function quarter(): Promise<string[]> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops().neitingTick(report)
  return report.lines.map(({ text }) => text)
}

test('in a new reign one order fills the inner court and the frontier with men who had nothing to do', async () => {
  await rule({ energy: 50 })
  const busy = new Set(
    reign()
      .officials.filter((official) => ops().postOf(official))
      .map(({ id }) => id),
  )
  ops().showNeiting()
  press('一体补阙')
  const monitors = Object.values(reign().garrisons).flatMap(({ nc }) => nc ?? [])
  const sent = [...Object.values(reign().neiting), ...monitors]
  expect([Object.keys(reign().neiting).length, monitors.length, new Set(sent).size]).toEqual([5, 8, 13])
  expect(sent.filter((id) => busy.has(id!))).toEqual([])
  const guard = reign().officials.find(({ id }) => id === reign().neiting.jinyi)!
  expect([guard.faction, guard._ntPrev]).toEqual(['军门', expect.stringContaining('候任')])
  await quarter()
  expect(reign().energy).toBe(54)
})

test('whoever has the title has the seat, the jailed have none', async () => {
  const men = [
    eunuch('囚', { jailed: true }),
    ...[...'甲乙丙'].map((name) => eunuch(name, { pos: '司礼监秉笔太监', post: '浙江' })),
    eunuch('厂公', { pos: '提督东厂太监' }),
  ]
  await palace(...men)
  Object.assign(reign().neiting, { zy: men[0]!.id, dongchang: 'nobody', unknown: 'x' })
  ops().syncNeiting()
  expect(reign().neiting).toEqual({ bb1: men[1]!.id, bb2: men[2]!.id, dongchang: men[4]!.id, unknown: 'x' })
})

test.each([
  ['keep', { bb1: 'wei', dongchang: 'wei' }],
  ['press', {}],
  ['kill', {}],
] as const)('魏忠贤 after the answer %s', async (answer, seats) => {
  await rule({ wei: 'pending' })
  ops().weiChoice(answer)
  expect(reign().neiting).toEqual(seats)
})

test('he who leaves a seat is called by what he still has, or waits', async () => {
  const [wei, other, officer] = [
    eunuch('双印', { pos: '司礼监秉笔太监·提督东厂' }),
    eunuch('随堂', { pos: '尚膳监太监' }),
    someone({ faction: '军门', pos: '礼部尚书', ability: 70 }),
  ]
  await palace(wei, other, officer)
  ops().syncNeiting()
  ops().neitingRecall('dongchang')
  expect([wei.pos, reign().neiting]).toEqual(['司礼监秉笔太监', { bb1: wei.id }])
  ops().neitingAppoint('zy', other.id)
  ops().neitingAppoint('jinyi', officer.id)
  expect([other.pos, officer.pos]).toEqual(['司礼监掌印太监', '锦衣卫指挥使'])
  ops().neitingDismiss('zy')
  ops().neitingDismiss('jinyi')
  expect([other.pos, officer.pos]).toEqual(['尚膳监太监', '候任京师'])
})

test('a death by poison empties every seat and frightens the others', async () => {
  const [victim, other] = [eunuch('秉笔'), eunuch('旁人', { loyalty: 50 })]
  await palace(victim, other)
  ops().neitingAppoint('bb1', victim.id)
  ops().showNeiting()
  ops().neitingChoose('bb1')
  press('赐 死')
  press('赐死')
  expect([victim.dead, reign().neiting.bb1, other.loyalty]).toEqual([true, undefined, 46])
})

test('young eunuchs are chosen until enough able ones wait', async () => {
  await palace(...[...'甲乙丙丁戊'].map((name) => eunuch(name, { ability: 46 })))
  ops().jianbaEunuch('nt') // five wait, but none of them could hold the seal
  expect([reign().officials.length, reign().neichu, reign().wenguan]).toEqual([6, 7, expect.any(Number)])
  for (const official of reign().officials) official.ability = 60
  ops().jianbaEunuch('nt')
  expect([notice(), reign().officials.length]).toEqual(['候任内侍足补诸阙——先用【一体补阙】，不必再简。', 6])
})

test('where nobody who waits is able enough, the two orders do not send the emperor from one to the other', async () => {
  const seated = [...'甲乙丙丁'].map((name) => eunuch(name))
  const officer = someone({ name: '骆', faction: '军门' })
  await palace(...seated, officer, eunuch('戊', { ability: 40 }))
  const [zy, bb1, bb2, dongchang] = seated.map(({ id }) => id)
  Object.assign(reign(), { neiting: { zy, bb1, bb2, dongchang, jinyi: officer.id } })
  ops().neitingAutoFill()
  expect(notice()).toContain('可先【简拔内侍】') // for the frontier
  ops().jianbaEunuch('nt')
  expect(notice()).toContain('简拔【')
})

test.each([
  ['many wait', 6, '内廷缺人当差——司礼监、东厂皆有阙员。点【厂卫▾·内廷】「一体补阙」，候任内侍即可入直。'],
  ['nobody waits', 0, '内廷缺人当差——司礼监、东厂皆有阙员。点【厂卫▾·内廷】「简拔内侍」，于小火者中拔人听用。'],
])('once a quarter the desk names the way to fill the palace: %s', async (_, waiting, told) => {
  await palace(...Array.from({ length: waiting }, (_, i) => eunuch(`内侍${i}`)))
  reign().quarter = 4
  ops().tip('前事已办')
  ops().showMain()
  expect(notice()).toBe('前事已办')
  wait(4000)
  expect([notice(), reign().flags._ntTipQ]).toEqual([told, 16274])
})

test('a quarter: the keeper of the seal gathers favour, a jailed holder brings nothing', async () => {
  const [keeper, head] = [eunuch('掌印', { ability: 72 }), eunuch('厂公')]
  await palace(keeper, head)
  Object.assign(reign(), { neiting: { zy: keeper.id, dongchang: head.id }, authority: 50, eunuch: 40, wenguan: 50, intel: 20 })
  ops().jail(head, '专擅')
  await quarter()
  expect([reign().eunuch, reign().wenguan, reign().energy]).toEqual([40, 49, 50])
  await quarter()
  expect([reign().eunuch, reign().intel, reign().neiting]).toEqual([41, 21, { zy: keeper.id }])
})
