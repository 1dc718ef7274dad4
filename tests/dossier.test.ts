import { beforeEach, expect, test } from 'vitest'
import type { OfficialRecord } from '../www/officials/register/official'
import { calmReign, choose, heading, logged, newDevice, notice, ops, press, reign, text } from './player'
import { someone } from './someone'

// The dossier of one official, and what the emperor does from there with his own hand.

const person = (id: string, changes: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ id, name: `某${id}`, ability: 80, loyalty: 60, pin: 3, born: 1590, ...changes })
const his = (): OfficialRecord => reign().officials[0]!

beforeEach(async () => {
  await newDevice()
  await import('../www/officials/offices')
  await import('../www/officials/dossier')
})
function open(changes: Partial<OfficialRecord> = {}, peers = 0): void {
  const others = Array.from({ length: peers }, (_, i) => person(`p${i}`, { pin: 2 }))
  calmReign({ officials: [person('甲', changes), ...others], energy: 9, wenguan: 50 })
  ops().openOfficial('甲')
}

test('raised into a full rank: asked first, then written down everywhere, and not twice in a quarter', () => {
  open({}, 25)
  press('特擢进品')
  expect(heading()).toBe('逾越员额 · 特擢某甲')
  choose(1)
  expect([text().includes('品级：三品'), reign().wenguan]).toEqual([true, 50])
  press('特擢进品')
  expect(text()).toContain('精力-2 · 文官-3 · 皇威-2 · 其忠+10')
  choose(0)
  expect([his().pin, his().loyalty, reign().energy, reign().authority, reign().wenguan]).toEqual([2, 70, 7, 63, 47])
  expect(text()).toContain('品级：二品')
  expect([his().cv?.[0], reign().log.slice(-1)]).toEqual(['崇祯4年春，特旨进二品', ['特擢某甲为二品']])
  press('特擢进品')
  expect([notice(), his().pin, logged]).toEqual(['特擢之典，一季不再施于一人——骤加峻擢，台谏之章立至。俟来季再议。', 2, []])
})

test('the question bars the answer that would be refused next', () => {
  open({}, 25)
  reign().energy = 1
  press('特擢进品')
  choose(0)
  expect([notice(), heading(), his().pin, reign().wenguan]).toEqual(['精力不济。', '逾越员额 · 特擢某甲', 3, 50])
})

test.each([
  [{ ability: 74 }, /特擢进二品，才须 75/],
  [{ pin: 1 }, /位极人臣/],
] as const)('not raised: %j', (changes, answer) => {
  open(changes)
  press('特擢进品')
  expect(notice()).toMatch(answer)
  expect(his().exp).toBeUndefined()
})

test('four demotions, and the word that the emperor gave', () => {
  open({ _promise: { type: 'bao', txt: '许以保全宽待', exp: 6530 as never } })
  press('左迁示惩')
  expect([his().loyalty, his()._promise, text().includes('品级：四品')]).toEqual([45, undefined, true])
  for (let i = 0; i < 4; i++) press('左迁示惩')
  expect([his()._pinPenalty, his().pin, his().loyalty]).toEqual([4, 3, 30])
})

test('locks show in the dossier that set them', () => {
  open()
  press('留京 · 未锁')
  expect([his().keepJing, notice()]).toEqual([true, '某甲 圈定留京——通铨、行取拔擢皆不动此人。'])
  press('留京 · 已锁')
  press('留任 · 未锁')
  expect([his().keepJing, his()._liuren]).toEqual([false, true])
})

test.each([
  ['barely known', { intel: 0 }, /才能：55～100.*关系：忠奸未详.*贪墨：未详/],
  ['better known', { intel: 40 }, /才能：65～95.*关系：忠难测.*贪墨：难测/],
  ['seen through', { intel: 99, talents: [{ id: 'zhiren' }] }, /才能：80.*关系：恭谨（忠心 60\/100 · 寻常）.*贪墨（查实 20.0）：寻常/],
] as const)('what the player knows: %s', (_, changes, shown) => {
  open()
  Object.assign(reign(), changes)
  ops().openOfficial('甲')
  expect(text()).toMatch(shown)
})

test('the dead and prisoners have pages of their own; a name is letters', () => {
  open({ name: '<b>甲</b>', bio: '<b>某</b>人' })
  expect(text()).toContain('<b>某</b>人')
  expect(heading()).toBe('＜b>甲＜/b> · 候任京师')
  ops().jail(his(), '贪墨')
  ops().openOfficial('甲')
  expect(text()).toContain('生死在陛下一念。其罪：贪墨。')
  Object.assign(his(), { dead: true, deathCause: '弃市' })
  ops().openOfficial('甲')
  expect(text()).toContain('蠹国权奸，一朝伏法')
  ops().openOfficial('nobody')
  expect(heading()).toContain('伏法')
})

test('where he comes from agrees with his life, and is not drawn for whom history knows', async () => {
  const { _bornAssign } = await import('../www/officials/register/origin')
  const told = ['农家寒门', '书香世族', '商贾之家', '将门之后'].map((words) => _bornAssign(person('乙', { bio: `某乙，浙江人。${words}。` }), 'wen'))
  expect(told).toEqual(['寒门', '书香门第', '富户', '行伍世家'])
  const shows = (id: string): boolean => {
    calmReign({ officials: [person(id, { born2: '土司夷裔' })] })
    ops().openOfficial(id)
    return text().includes('土司夷裔')
  }
  expect([shows('甲'), shows('qsk')]).toEqual([true, false])
})
