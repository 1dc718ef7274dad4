import { beforeEach, expect, test } from 'vitest'
import type { QuarterStamp } from '../www/core/calendar'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { campaign } from './campaign'
import { newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The nine towns of the frontier: who serves there, what it brings and costs; and the guards posted in single prefectures.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await import('../www/military/frontier')
})
const general = (more: Partial<OfficialRecord> = {}): OfficialRecord => someone({ faction: '军门', ability: 80, pin: 3, ...more })
const minister = (more: Partial<OfficialRecord> = {}): OfficialRecord => someone({ faction: '东林', ability: 80, pin: 2, ...more })
async function frontier(officials: OfficialRecord[], changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  await rule({ energy: 60, treasury: 100, neichu: 50, neigeId: undefined, neigeYuan: [], ...changes }, flags)
  Object.assign(reign(), { officials, liubu: {}, liubuShi: {} })
}
async function quarter(tick: 'garrisonTick' | 'tiqiTick' = 'garrisonTick'): Promise<string[]> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops()[tick](report)
  return report.lines.map((line) => line.text)
}

test('a town that is filled by hand calms its province and feeds its troops, at the price that the screen shows', async () => {
  const [commander, viceroy, monitor] = [
    general({ name: '镇将' }),
    minister({ name: '督师', ability: 78 }),
    someone({ name: '内使', faction: '宦官' }),
  ]
  await frontier([commander, viceroy, monitor])
  const [unit] = reign().forces.ming
  Object.assign(unit!, { prov: '陕西', supply: 50, morale: 50 })
  reign().provinces.陕西!.unrest = 60
  ops().frontierChoose('sanbian')
  press('廷推总督')
  press('任命')
  ops().frontierChoose('yansui')
  press('任命')
  press('任命')
  expect(notice()).toBe('镇将 拜延绥镇镇守总兵——望阙叩谢，即日赴镇。')
  ops().frontierPick('yansui', 'nc')
  press('任命')
  expect(text()).toContain('国库 5 万 · 内帑 1 万')
  expect(await quarter()).toEqual(['九边官俸：国库−5万 · 内帑−1万——各镇将弁弹压地方、整饬营伍。'])
  const { treasury, neichu, provinces } = reign()
  expect([treasury, neichu, provinces.陕西!.unrest, unit!.supply, unit!.morale]).toEqual([95, 49, 57, 55, 51])
})

test.each<[string, Record<string, Partial<OfficialRecord>>, unrest: number, supply: number]>([
  ['a plain commander', { zb: { ability: 70 } }, 59, 52],
  ['a commander who is away', { zb: { campaign: 1 } }, 59, 52],
  ['a deputy alone', { fb: {} }, 59, 52],
  ['a deputy beside him adds nothing', { zb: {}, fb: {} }, 58, 54],
  ['an intendant alone', { bd: {} }, 59, 51],
  ['a greedy monitor alone', { nc: { graft: 55 } }, 61, 50],
  ['a prisoner', { zb: { jailed: true } }, 60, 50],
])('%s', async (_, posts, unrest, supply) => {
  const men = Object.entries(posts).map(([slot, changes]) => ({ slot, official: general(changes) }))
  await frontier(men.map(({ official }) => official))
  reign().garrisons = { gansu: Object.fromEntries(men.map(({ slot, official }) => [slot, official.id])) }
  const [unit] = reign().forces.ming
  Object.assign(unit!, { prov: '陕西', supply: 50 })
  reign().provinces.陕西!.unrest = 60
  await quarter()
  expect([reign().provinces.陕西!.unrest, unit!.supply]).toEqual([unrest, supply])
})

test('a lost province is not calmed, its troops are still fed; two monitors see more, and the court resents it every second quarter', async () => {
  const men = [general(), someone(), someone()]
  await frontier(men, { intel: 20, wenguan: 50 })
  reign().garrisons = { datong: { zb: men[0]!.id, nc: men[1]!.id }, jizhou: { nc: men[2]!.id } }
  const [unit] = reign().forces.ming
  Object.assign(unit!, { prov: '山西', supply: 50 })
  Object.assign(reign().provinces.山西!, { unrest: 60, lostTo: 'qing' })
  await quarter()
  expect([reign().provinces.山西!.unrest, unit!.supply, reign().intel, reign().wenguan]).toEqual([60, 54, 21, 50])
  await quarter()
  expect([reign().intel, reign().wenguan]).toEqual([22, 49])
})

test('three able commanders and a viceroy lend a campaign no more than nine in a hundred; whoever is away lends nothing', async () => {
  const [viceroy, ...men] = [minister({ ability: 78 }), general(), general(), general({ campaign: 1 })]
  await frontier([viceroy!, ...men])
  const [xuanfu, datong, shanxi] = men.map(({ id }) => ({ zb: id }))
  Object.assign(reign(), { garrisons: { xuanfu, datong, shanxi }, viceroys: { jiliao: viceroy!.id, sanbian: viceroy!.id } })
  const bonuses = () => ['chahar', 'liao', 'korea'].map((target) => ops()._frontierWarBonus(target))
  expect([bonuses(), ops()._sanbianVicBonus()]).toEqual([[0.09, 0.03, 0], 0.03])
  reign().viceroys = {}
  expect(bonuses()).toEqual([0.06, 0, 0])
})

test('a minister who becomes viceroy keeps his seats and returns to them; dismissed, he loses them', async () => {
  const [chief, second] = [minister({ name: '钱相', jiaxian: '太子太保' }), minister({ name: '次辅', ability: 60 })]
  await frontier([chief, second])
  Object.assign(reign(), { neigeId: chief.id, neigeYuan: [second.id], liubu: { 兵: chief.id } })
  const seats = () => [reign().neigeId, reign().neigeYuan, reign().liubu.兵]
  const appoint = () => {
    ops().frontierChoose('jiliao')
    press('廷推总督')
    press('任命')
  }
  appoint()
  expect([chief.pos, reign().viceroys, ...seats()]).toEqual(['蓟辽总督', { jiliao: chief.id }, chief.id, [second.id], chief.id])
  expect(reign().log.slice(-1)).toEqual(['以钱相为蓟辽总督（加衔出镇，兵部尚书、首辅遥领如故）'])
  press('召 还')
  expect([chief.pos, chief.jiaxian, reign().viceroys, ...seats()]).toEqual(['兵部尚书', '太子太保', {}, chief.id, [second.id], chief.id])
  appoint()
  press('罢 黜')
  press('罢 黜')
  expect([chief.pos, reign().viceroys, ...seats()]).toEqual(['革职闲住', {}, second.id, [], undefined])
  expect(chief.loyalty).toBe(50 + 3 - 1 + 1 - 5)
})

test.each<['zb' | 'fb' | 'nc' | 'bd' | 'du', (() => OfficialRecord)[], string]>([
  [
    'zb',
    [() => general({ name: '甲', ability: 67 }), () => general({ name: '乙', ability: 60, persona: 'martyr' }), () => minister({ name: '丙' })],
    '乙',
  ],
  [
    'fb',
    [() => general({ name: '甲', ability: 67 }), () => general({ name: '乙', ability: 54 }), () => general({ name: '丙', pos: '革职闲住' })],
    '甲',
  ],
  ['nc', [() => someone({ name: '甲', faction: '宦官' }), () => minister({ name: '乙' })], '甲'],
  ['bd', [2, 4, 5, 6].map((pin) => () => minister({ name: `${pin}`, pin })), '456'],
  ['bd', [4, 4, 5, 5, 6].map((pin) => () => minister({ name: `${pin}`, pin })), '4455'],
  ['bd', [() => minister({ name: '甲', pin: 4, post: '山东', postRole: '知府' })], ''],
  ['du', [2, 3, 3, 4].map((pin) => () => minister({ name: `${pin}`, pin })), '2334'],
  ['du', [2, 3, 3, 3, 4].map((pin) => () => minister({ name: `${pin}`, pin })), '2333'],
])('for %s are nominated, case %#', async (slot, men, names) => {
  await frontier(men.map((make) => make()))
  expect(
    ops()
      .poolOf(slot)
      .map(({ name }) => name)
      .join(''),
  ).toBe(names)
})

test('the ministry sends idle soldiers to open towns, as long as the emperor has the strength for it', async () => {
  const men = [general({ name: '甲', ability: 90 }), general({ name: '乙', ability: 60 }), general({ name: '丙', ability: 85, ledArmy: 'jingying' })]
  await frontier(men, { energy: 1 }, { cut_jizhou: 1 })
  const fill = () =>
    ops()
      .frontierFillWu()
      .map((placement) => placement.text)
  expect([fill(), fill()]).toEqual([['甲拜宣府镇镇守总兵'], []])
  reign().energy = 9
  expect([fill(), reign().energy]).toEqual([['乙拜宣府镇协守副将'], 8])
})

test('the ministry sends nobody to a town whose land the enemy holds', async () => {
  await frontier([general({ name: '甲', ability: 90 })], { energy: 9 }, { cut_jizhou: 1, cut_xuanfu: 1, liaoRetaken: 1 })
  const { 山西: shanxi, 陕西: shaanxi, 辽东: liaodong } = reign().provinces
  for (const province of [shanxi!, shaanxi!, liaodong!]) province.lostTo = 'rebels'
  expect(ops().frontierFillWu()).toEqual([])
  ops().frontierChoose('datong')
  expect(text()).toContain('山西（陷）')
  delete shanxi!.lostTo
  expect(ops().frontierFillWu()[0]!.text).toBe('甲拜大同镇镇守总兵')
})

test('a town is given up only in peace; its officers come home, and with the last town its viceroy', async () => {
  const [commander, viceroy] = [general({ name: '镇将' }), minister({ name: '督师' })]
  await frontier([commander, viceroy], {}, { liaoRetaken: 1, cut_jizhou: 1, cut_jiliao_zhen: 1, _frontierCut: 2 })
  Object.assign(reign(), { garrisons: { xuanfu: { zb: commander.id } }, viceroys: { jiliao: viceroy.id } })
  ops().frontierCut('xuanfu')
  expect(notice()).toBe('辽患未平、漠南未靖——九边之戍，一丝不可裁。')
  reign().flags.chahar = 1
  ops().frontierChoose('xuanfu')
  press('议撤此镇')
  press('准奏 · 撤镇省饷')
  const camp = () => reign().reserve.kinds.bu
  expect([commander.pos, viceroy.pos, reign().garrisons, reign().viceroys, reign().flags._frontierCut, camp()]).toEqual([
    '候任京师',
    '候任京师',
    {},
    {},
    3,
    { raw: 0.3, ok: 0 },
  ])

  reign().treasury = 19
  ops().frontierRestoreDo('xuanfu')
  expect([reign().flags.cut_xuanfu, notice()]).toEqual([1, '国库不足二十万——复镇营建之费无出。'])
  Object.assign(reign(), { treasury: 20, energy: 2 })
  Object.assign(camp(), { raw: 0, ok: 0.1 })
  ops().frontierChoose('xuanfu')
  press('议复此镇')
  press('准奏 · 复镇固边')
  expect([reign().flags.cut_xuanfu, reign().flags._frontierCut, reign().treasury, reign().energy, camp()]).toEqual([
    undefined,
    2,
    0,
    0,
    { raw: 0, ok: 0 },
  ])
  expect(notice()).toContain('戍卒新募赴镇')
})

// ---- guards in the prefectures

const posting = (fu: string, kind: 'watch' | 'scout' = 'watch') => ({ fu, kind, q: 16271 as QuarterStamp })
const FIVE = ['西安府', '凤翔府', '汉中府', '延安府', '平凉府'].map((fu) => posting(fu))

test.each<[string, 'watch' | 'scout', Partial<GameState>, string]>([
  ['太原府', 'watch', { neichu: 3.5, intel: 0 }, ''],
  ['抚顺', 'scout', { neichu: 3.5 }, '内帑不足 4 万——缇骑出入，皆内廷经费。'],
  ['抚顺', 'scout', { intel: 19 }, '厂卫耳目未密（须≥20）——越境遣细作，先振厂卫。'],
  ['抚顺', 'scout', { intel: 20 }, ''],
  ['太原府', 'watch', { tiqis: FIVE }, '缇骑五队俱在外——厂卫人手止于此，遣新须先撤旧。'],
  ['西安府', 'watch', { tiqis: FIVE }, '此地已有缇骑驻札。'],
])('a squad for %s as %s, case %#', async (prefecture, kind, changes, why) => {
  await frontier([], changes)
  const before = reign().tiqis.length
  ops().tiqiSend(prefecture, kind)
  expect(reign().tiqis.length - before).toBe(why ? 0 : 1)
  if (why) expect(notice()).toBe(why)
})

test('a land stays revealed until its last scout is called back', async () => {
  await frontier([], { intel: 40 })
  ops().tiqiSend('抚顺', 'scout')
  ops().tiqiSend('铁岭', 'scout')
  ops().tiqiRecall('抚顺')
  expect(reign().fogLift).toEqual({ 后金: 1 })
  ops().tiqiRecall('铁岭')
  expect([reign().fogLift, reign().tiqis, reign().neichu]).toEqual([{}, [], 42])
})

test('squads calm, squeeze and humble; five scouts see two points more each quarter; a lost prefecture sends them home for free', async () => {
  await frontier([], { intel: 40, tiqis: [posting('西安府'), posting('太原府')] }, { _clanUnified: 1 })
  const { provinces } = reign()
  provinces.陕西!.unrest = 60
  provinces.山西!.lostTo = 'qing'
  ops().ensureFuData('西安府')!.gentry = 6
  const greedy = { name: '某', trait: '贪' as const, faction: '', ability: 50, graft: 50 }
  ops().ensureFuOff().西安府 = greedy
  expect(await quarter('tiqiTick')).toEqual(['缇骑来报：太原府已非明土，驻札缇骑撤还。'])
  expect([provinces.陕西!.unrest, greedy.graft, ops().ensureFuData('西安府')!.gentry, reign().neichu]).toEqual([59, 47, 5, 49])

  reign().tiqis = ['抚顺', '铁岭', '开原', '辽阳', '海州'].map((fu) => posting(fu, 'scout'))
  for (const intel of [42, 44, 46, 48]) {
    await quarter('tiqiTick')
    expect(reign().intel).toBe(intel)
  }
  reign().fuOwn.抚顺 = 'ming'
  expect([await quarter('tiqiTick'), reign().tiqis.length]).toEqual([['抚顺已入版图——细作无所探，撤还归队。'], 4])
})

test('a corrupt prefect who is an official is humbled himself, not his entry among the prefects', async () => {
  const him = someone({ post: '陕西', postRole: '知府', pos: '西安府知府', postFu: '西安府', graft: 80 })
  await frontier([him], { tiqis: [posting('西安府')] }, { _clanUnified: 1 })
  ops().keepPrefects()
  await quarter('tiqiTick')
  ops().keepPrefects()
  expect(ops().ensureFuOff().西安府).toMatchObject({ oid: him.id, graft: 77 })
})

test('an empty purse calls every squad back', async () => {
  await frontier([], { neichu: 2, tiqis: [...FIVE.slice(0, 2), posting('抚顺', 'scout')] })
  expect(await quarter('tiqiTick')).toEqual(['内帑告竭——缇骑马费无出，驻外诸队尽数撤回，边情复黯。'])
  expect([reign().neichu, reign().tiqis, reign().fogLift]).toEqual([0, [], {}])
})

test('who is chosen stands there with what he is known for; his figures stay a range wherever he serves, until more is known', async () => {
  await rule({ energy: 90 })
  const man = reign().officials.find(({ id }) => id === 'man')!
  ops().frontierPick('datong', 'zb')
  expect(text()).toContain('厂卫至70（今38） · 【官员·六部任免】给吏部派部务「考成法」（银6万）')
  expect(text()).toMatch(/满桂 山海总兵\s*才 65～95 · 忠 难测\s*◆治军\s*孙承宗拔以守宁远/)
  Object.assign(man, { genProv: '山西', ledArmy: 'jingying', campaign: 1 })
  reign().provinces.山西!.general = { name: man.name, ability: man.ability }
  reign().expedition = campaign({ official: true, genId: man.id, genName: man.name, liang: { id: man.id, name: man.name, ability: man.ability } })
  const screens = { selectLand: '山西', showForces: undefined, showWar: undefined, honourWhom: undefined } as const
  const shown = (): boolean[] =>
    Object.entries(screens).map(([screen, place]) => {
      ;(ops() as unknown as Record<string, (place?: string) => void>)[screen]!(place)
      return document.body.textContent!.includes('才65～95')
    })
  expect(shown()).toEqual([true, true, true, true])
})
