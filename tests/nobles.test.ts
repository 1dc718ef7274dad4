import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { campaign } from './campaign'
import { buttons, heading, logged, newDevice, notice, ops, press, reign, tap, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The hereditary houses, the five commissions, the palace guard, and the monitors with the armies.

beforeEach(() => newDevice({ seed: 3 }))

const house = (id: string) => reign().nobles!.find((one) => one.id === id)
const buttonOf = (words: string) => buttons().find((button) => button.textContent!.includes(words))!
const official = (id: string) => reign().officials.find((one) => one.id === id)!
async function settle(step: 'settleNobles' | 'settleWujun' = 'settleNobles'): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops()[step](report)
  return report.lines.map((line) => line.text).join('\n')
}
async function begin(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  await rule({ treasury: 100, energy: 80, ...changes }, flags)
  ops()._seedNobles()
}

test('a duke calms the province that he is sent to, for one a year, and a third house stays at home', async () => {
  await begin()
  reign().provinces.陕西!.unrest = 80
  ops().gotoNobles()
  press('出镇一省')
  expect(heading()).toContain('英国公')
  tap(buttons().find((button) => button.getAttribute('aria-label') === '出镇陕西')!)
  expect([house('ying')!.post, notice()]).toEqual(['陕西', expect.stringContaining('（勋贵+2、文官-5）')])
  ops().noblePost('cheng')
  expect(notice()).toContain('以二员为限')
  ops().noblePostDo('cheng', '河南')
  expect(house('cheng')!.post).toBeFalsy()

  const unrest = []
  for (let quarter = 1; quarter <= 4; quarter++) {
    reign().quarter = quarter
    await settle()
    unrest.push(reign().provinces.陕西!.unrest)
  }
  expect([unrest, reign().treasury, logged]).toEqual([[78, 76, 74, 72], 98, []]) // one for him, one for 黔国公

  const { wenguan, xungui } = reign()
  ops().nobleRecall('ying')
  ops().noblePostDo('ying', '河南')
  expect([reign().xungui, reign().wenguan, notice()]).toEqual([xungui, wenguan - 5, expect.stringContaining('（文官-5）')])
})

test('whoever is head of a house and an official dies once', async () => {
  await begin()
  const { die } = await import('../www/officials/register/death')
  const before = new Set(reign().officials.map(({ name }) => name))
  expect([house('wei')!.name, official('xuHJ').name]).toEqual(['徐弘基', '徐弘基'])
  die(official('xuHJ'), '病故')
  expect(await settle()).toContain('魏国公徐弘基既薨')
  expect(house('wei')!.name).toMatch(/^徐..$/)
  expect(before.has(house('wei')!.name)).toBe(false)

  die(official('zhangWeixian'), '病故')
  await settle()
  ops()._seedNobles()
  expect([house('ying')!.name, official('zhangSZ').pos], 'the heir who has waited for it').toEqual(['张世泽', '英国公'])

  house('wuding')!.dead = 1 // as a war leaves him
  await settle()
  expect([house('wuding'), !!official('guoPM').dead]).toEqual([undefined, true])

  house('ying')!.loy = 10
  ops().noblePunishAsk('ying')
  press('赐死')
  expect([house('ying'), !!official('zhangSZ').dead, reign().flags._nbDead_ying]).toEqual([undefined, true, 1])
  ops()._seedNobles()
  expect(house('ying')).toBeUndefined()
})

test('nobody is feasted in prison', async () => {
  await begin()
  official('xuHJ').jailed = 1
  ops().nobleAct('wei', 'yan')
  expect([reign().treasury, notice()]).toEqual([100, expect.stringContaining('方在诏狱')])
})

test('whoever is retired as an official serves as a noble no more, until he is called back', async () => {
  await begin({}, { jingNoble: 'wei' })
  ops()._grantRetire(official('xuHJ'))
  ops().noblePost('wei')
  expect([reign().flags.jingNoble, heading(), notice()]).toEqual([undefined, '', expect.stringContaining('先下诏起复')])
  official('xuHJ').pos = '候任京师'
  ops().noblePost('wei')
  expect(heading()).toContain('魏国公')
  Object.assign(official('zhangWeixian'), { pos: '流戍烟瘴', exiled: 1 })
  ops().noblePost('ying')
  expect(notice(), 'nobody calls him back').toContain('须待其子袭爵')
})

test('what his house has got, its head does not get again as an official; the capital army has one commander', async () => {
  await begin()
  for (const favour of ['yan', 'pei']) ops().nobleAct('ying', favour)
  house('ying')!.post = '山东'
  ops().openOfficial('zhangWeixian')
  expect(['赐宴勋府', '指婚宗女', '令其挂帅京营'].filter((deed) => !buttonOf(deed).getAttribute('aria-disabled'))).toEqual([])
  official('xuHJ').jingShuai = true
  ops().nobleJing('cheng', 'on')
  expect([reign().flags.jingNoble, notice()]).toEqual([undefined, expect.stringContaining('已有徐弘基提督')])
})

test('no heir is called as somebody is, or was in history', async () => {
  await begin()
  const { officersHeir, inherit } = await import('../www/military/nobles/heirs')
  const { OFFICIALS } = await import('../www/core/reign/roster')
  const known = new Set([...OFFICIALS.map(({ name }) => name), '沐绍勋', '孙承泽', '李承祚'])
  for (let generation = 0; generation < 60; generation++) {
    for (const one of reign().nobles!) {
      const taken = new Set([...known, ...reign().officials.map(({ name }) => name)])
      inherit(one)
      expect(!one.oid && taken.has(one.name), one.name).toBe(false) // whoever stands in the register inherits himself
    }
  }
  expect(new Set(reign().nobles!.map(({ name }) => name)).size).toBe(12)
  expect(known.has(officersHeir('李某'))).toBe(false)
})

test.each([
  ['the court has fled south', { nanming: true }, true],
  ['the southern scenario', { nanming: true, nmMode: true }, true],
  ['another court holds it', { nanming: true, nmMode: true }, false],
] as const)('an occupied province and its noble: %s', async (_, where, lost) => {
  await begin({ ...where, nobles: [] })
  Object.assign(reign().provinces.云南!, { unrest: 50 }, lost ? { occupied: 1 } : { nmOwner: 'rival' })
  const told = await settle()
  expect(told.includes('云南陷')).toBe(lost)
  expect(house('qian')?.post === '云南').toBe(!lost)
})

test('an executed duke of Yunnan is dead in the south too', async () => {
  await begin({ nanming: true, nmMode: true, nobles: [] })
  expect(reign().nobles).toMatchObject([{ id: 'qian', loy: 70, post: '云南' }])
  house('qian')!.loy = 20
  ops().noblePunishDo('qian', 'si')
  for (const flags of [{ _nbDead_qian: 1 }, { qianDead: 1 }] as const) {
    reign().flags = { ...flags }
    ops()._seedNobles()
    expect(reign().nobles).toEqual([])
  }
})

test('an heir keeps hereditary land, and leaves a province', async () => {
  await begin()
  const { inherit } = await import('../www/military/nobles/heirs')
  const land = { status: 'annexed', morale: 50, unrest: 50, fief: { type: 'noble', id: 'wei', name: '魏国公徐弘基' } } as const
  reign().dominions.朝鲜 = { ...land }
  house('wei')!.post = '朝鲜'
  expect(inherit(house('wei')!)).toContain('仍世镇朝鲜')
  expect([house('wei')!.post, reign().dominions.朝鲜!.fief!.name]).toEqual(['朝鲜', `魏国公${house('wei')!.name}`])
  expect(inherit(house('qian')!)).toContain('自云南奔丧还朝')
  expect(house('qian')!.post).toBeNull()
})

test('a duke who dies in prison is not mourned', async () => {
  await begin()
  const { inherit } = await import('../www/military/nobles/heirs')
  const { jail } = await import('../www/officials/register/prison')
  jail(official('zhangWeixian'), '贪墨')
  expect(inherit(house('ying')!)).toContain('英国公张维贤死于诏狱，朝廷仍许其子')
})

test('where a duke is, his own page knows and the court too; one command has one holder on every page', async () => {
  await begin()
  const { atCourt } = await import('../www/officials/offices/at-court')
  const { postOf } = await import('../www/officials/register/holding')
  official('xuHJ').pos = '协理京营戎政'
  reign().jingPosts = { xieli: 'xuHJ' }
  ops().noblePostDo('wei', '河南')
  expect([postOf(official('xuHJ')), official('xuHJ').pos, atCourt(official('xuHJ'))]).toEqual(['出镇河南', '魏国公', false])

  ops().interact('zhangWeixian', 'shuai')
  ops().gotoNobles()
  expect(text()).toContain('英国公·张维贤 提督京营')
  press('解京营印')
  expect([official('zhangWeixian').jingShuai, atCourt(official('zhangWeixian'))]).toEqual([undefined, true])

  for (const [id, way] of [
    ['ding', 'house'],
    ['ying', 'house'],
    ['ying', 'official'],
  ] as const) {
    if (way === 'house') ops().nobleJing(id, 'on')
    else ops().interact('zhangWeixian', 'shuai')
    ops().nbChaiDo(id, 'cao')
    ops().gotoNobles()
    expect([text(), way]).toEqual([expect.stringMatching(`${house(id)!.name} 提督京营 · 督漕`), way])
    if (id === 'ying') expect(postOf(official('zhangWeixian'))).toBe('提督京营 · 督漕')
    ops().nobleJing(id, 'off')
    ops().nbChaiRecall(id)
  }
  Object.assign(official('zhangWeixian'), { campaign: 1 })
  official('zhuChunchen')._illRest = 1630
  for (const [id, why] of [
    ['ying', '从征在外'],
    ['cheng', '奉旨养病'],
  ] as const) {
    ops().noblePost(id)
    expect(notice()).toContain(why)
  }
})

test('a duke who is jailed marches no further', async () => {
  await begin()
  const { jail } = await import('../www/officials/register/prison')
  house('wei')!.campaign = 1
  reign().expedition = campaign({ fuNbIds: ['wei', 'cheng'] })
  jail(official('xuHJ'), '怨望')
  expect([reign().expedition!.fuNbIds, house('wei')!.campaign]).toEqual([['cheng'], null])

  // a save from before that
  const { die } = await import('../www/officials/register/death')
  Object.assign(house('wei')!, { campaign: 1 })
  Object.assign(house('cheng')!, { campaign: 1 })
  reign().expedition = campaign({ genId: 'nb_wei', fuNbIds: ['wei', 'cheng'] })
  ops()._seedNobles()
  expect([reign().expedition!.genName, house('wei')!.campaign]).toEqual(['成国公朱纯臣', null])
  die(official('zhuChunchen'), '病故')
  ops()._seedNobles()
  expect(reign().expedition!.genName, 'his heir leads').toBe(`成国公${house('cheng')!.name}`)
})

test('a duke who falls at the head of his army calls no other army home', async () => {
  await begin()
  const { endHouse } = await import('../www/military/nobles/leaving')
  const { stampNow } = await import('../www/core/calendar')
  const other = campaign({ tid: 'chahar' })
  house('wei')!.campaign = 1
  const round = { at: stampNow(), phase: 'order' } as const
  Object.assign(reign(), { expedition: campaign({ genId: 'nb_wei', fuNbIds: ['wei'], round }), expedition2: other })
  endHouse(house('wei')!, '殉国') // in the midst of the battle, whose account goes on with the first army
  expect([reign().expedition!.genId, reign().expedition2]).toEqual(['nb_wei', other])
  ops().warReport()
  expect([reign().expedition, reign().expedition2]).toEqual([other, null])
})

test('one man has one charge, whichever register gives it', async () => {
  await begin({}, { qinjun: 1 })
  ops().fuAppoint('zhong', 'ying')
  ops().qjAppoint('jinwu', 'zhangWeixian')
  expect([reign().fuPosts, reign().qinjunPosts]).toEqual([{ zhong: 'ying' }, { jinwu: 'zhangWeixian' }])
  ops().noblePostDo('ying', '陕西')
  expect([reign().fuPosts, reign().qinjunPosts]).toEqual([{}, {}])

  const { seat } = await import('../www/officials/register/posting')
  seat(official('zhangWeixian'), '河南', '布政使')
  expect([house('ying')!.post, official('zhangWeixian').post]).toEqual([null, '河南'])

  const general = someone({ faction: '军门', ability: 80 })
  reign().officials.push(general)
  ops().fuAppoint('zuo', `of_${general.id}`)
  expect(notice()).toContain('须有爵在身')
  ops().fuAppoint('zuo_tz', `of_${general.id}`)
  ops().qjAppoint('yulin', 'xuHJ')
  ops().showChaoban()
  expect(text()).toContain('羽林左卫指挥使徐弘基'.slice(0, 7))
  seat(general, '河南', '总兵')
  seat(official('xuHJ'), '山东', '布政使')
  expect([reign().fuPosts, reign().qinjunPosts]).toEqual([{}, {}])
})

test('commissions raise the army’s favour, guards the throne’s; whoever is away or in prison adds nothing', async () => {
  await begin({ army: 50, authority: 50, officials: [] }, { qinjun: 1 })
  const seats = ['zhong', 'zuo', 'you', 'qian', 'hou'].flatMap((key) => [key, `${key}_tz`])
  const free = reign().nobles!.filter(({ post }) => !post)
  for (const [i, seat] of seats.entries()) ops().fuAppoint(seat, free[i]!.id)
  const guards = ['jinwu', 'yulin', 'qishou', 'fujun', 'huben', 'yanshan'].map((key) => [key, someone({ faction: '勋贵' })] as const)
  reign().officials.push(...guards.map(([, man]) => man))
  for (const [key, { id }] of guards) ops().qjAppoint(key, id)
  await settle('settleWujun')
  expect([reign().army, reign().authority]).toEqual([52, 51])
  guards[0]![1].jailed = 1
  house(free[0]!.id)!.post = '陕西'
  await settle('settleWujun') // 2.25 − 0.3 and 1.5, beside what was left over
  expect([reign().army, reign().authority]).toEqual([54, 53])
})

test('who is dismissed is seated, promoted and ennobled by nobody; neither a eunuch becomes an earl, nor a traitor leaves an heir', async () => {
  const soldier = (changes: Partial<OfficialRecord>) => someone({ faction: '军门', ability: 80, merit: 60, pin: 3, ...changes })
  const [served, gone] = [soldier({ pos: '听用' }), soldier({ pos: '革职闲住' })]
  const [traitor, martyr] = [soldier({ dead: 1, deathCause: '降敌', name: '叛某' }), soldier({ dead: 1, deathCause: '殉国', name: '忠某' })]
  const eunuch = someone({ faction: '宦官', persona: 'eunuch', pos: '随营监军', merit: 90, pin: 2 })
  await begin({ quarter: 4 }, { qinjun: 1 })
  Object.assign(reign(), { officials: [gone, served, eunuch, traitor, martyr] })
  const { candidatesFor } = await import('../www/military/nobles/commissions')
  const { deserving } = await import('../www/military/nobles/merit')
  expect([candidatesFor('zhong_tz').officials, deserving()]).toEqual([[served], [served]])
  const told = await settle('settleWujun')
  expect([told.includes(`${served.name}晋`), told.includes(gone.name), /忠某之子.*承袭/.test(told), told.includes('叛某')]).toEqual([
    true,
    false,
    true,
    false,
  ])
  expect(gone.pos).toBe('革职闲住')
})

test('the winter review raises soldiers, neither a magistrate of their party who waits at court nor a viceroy', async () => {
  const [soldier, magistrate] = ['陕西·参将', '河南·知县'].map((_calledFrom) =>
    someone({ faction: '军门', ability: 80, merit: 60, pin: 5, pos: '考满入朝·候升', _calledFrom }),
  ) as [OfficialRecord, OfficialRecord]
  const viceroy = someone({ faction: '军门', ability: 90, merit: 90, pin: 3, pos: '三边总督' })
  await begin({ quarter: 4, officials: [viceroy, soldier, magistrate], viceroys: { sanbian: viceroy.id } })
  await settle('settleWujun')
  expect([soldier.pos, magistrate.pos, viceroy.pos]).toEqual(['卫所指挥使·武阅进', '考满入朝·候升', '三边总督'])
})

test('ten seats are filled by ten presses, and the window tells the next gap', async () => {
  await begin()
  ops().showWujun()
  press('张维贤')
  expect(text()).toContain('左军都督府·都督')
  press('朱纯臣')
  expect(reign().fuPosts).toEqual({ zhong: 'ying', zuo: 'cheng' })
  press('中军·都督')
  press('解印')
  expect([reign().fuPosts, house('ying')!.loy]).toEqual([{ zuo: 'cheng' }, 56])
})

test('an army in the field keeps its monitor; one that is gone sends him home', async () => {
  await begin({
    officials: [someone({ id: 'qian', name: '钱某' }), someone({ id: 'eu', name: '曹某', faction: '宦官', persona: 'eunuch', ability: 70 })],
  })
  const { drawOut } = await import('../www/military/register/field')
  const { strikeOff } = await import('../www/military/register/striking')
  const { unitOf } = await import('../www/military/register/doors')
  const { seatsOf } = await import('../www/officials/register/holding')
  Object.assign(ops(), { TECH_INDEX: { jianjunzhi: { branch: 'shenji', level: 1, at: 0 } } })
  reign().tech = { points: 0, tree: {}, picks: { shenji: { 1: [0] } } }
  ops().nobleRecall('qian')
  ops().jianjunDo('sanbian', 'eu', 'eu')
  expect(ops().noblesAtCourt()).toContain(house('qian'))
  ops().jianjunDo('guanning', 'nb', 'qian')
  expect(ops().noblesAtCourt()).not.toContain(house('qian'))
  expect([official('eu').pos, seatsOf(official('qian'))]).toEqual(['随营监军（三边秦军）', []]) // a house is no official of the same id

  reign().expedition = { tid: 'liao', drawn: {} } as unknown as GameState['expedition']
  drawOut([unitOf('sanbian')!], 6, reign().expedition!.drawn!)
  await settle()
  expect(Object.keys(reign().armyMonitors!)).toEqual(['sanbian', 'guanning'])
  strikeOff(unitOf('sanbian')!)
  await settle()
  expect([Object.keys(reign().armyMonitors!), official('eu').pos, logged]).toEqual([['guanning'], '内廷听用', []])
})

test('a house falls only with a ground, and whoever loses his title can serve', async () => {
  await begin()
  const { whyNoPosting } = await import('../www/officials/register/out-of-office')
  ops().noblePunishDo('ding', 'duo')
  expect([notice(), house('ding')!.name]).toEqual([expect.stringContaining('处置无名'), '徐希皋'])
  for (const id of ['ding', 'wei']) {
    house(id)!.loy = 39
    ops().noblePunishDo(id, 'duo')
  }
  const fallen = reign().officials.filter(({ _fromNoble }) => _fromNoble)
  expect(fallen.map(({ id, name, ability }) => [id, name, ability])).toEqual([
    ['xuHJ', '徐弘基', official('xuHJ').ability],
    ['nbx_ding', '徐希皋', 45],
  ])
  expect(fallen.map(({ pos }) => whyNoPosting(pos))).toEqual(['', ''])
})

test('an envoy who leaves in winter is back at the end of spring', async () => {
  await begin({ quarter: 4, foreign: 50 })
  ops().nbChaiDo('bao', 'shi')
  await settle()
  expect(house('bao')!.chai).toBeTruthy()
  Object.assign(reign(), { year: reign().year + 1, quarter: 1 })
  expect(await settle()).toContain('保国公朱国弼奉使还朝')
  expect([house('bao')!.chai, reign().foreign]).toEqual([null, 52])
})

test('merit that nobody rewards is told, and costs loyalty from the third quarter on', async () => {
  const general = someone({ name: '甲', faction: '军门', merit: 70, loyalty: 60 })
  await begin({ officials: [general], quarter: 2 })
  Object.assign(ops(), { _jueEligible: () => true })
  for (let i = 0; i < 3; i++) {
    expect(await settle('settleWujun')).toContain('甲（勋70）')
    reign().year++
  }
  expect(general.loyalty).toBe(58)
})

test('a damaged save brings no strange houses', async () => {
  await begin()
  const { soundState } = await import('../www/core/saves/check')
  const { installState } = await import('../www/core/state')
  const nobles = [null, 'x', { id: 'ying', house: {}, name: '张维贤', chai: 'x', loy: 'y', mil: [] }]
  const stored = { ...JSON.parse(JSON.stringify(reign())), nobles, armyMonitors: { guanning: 5 }, fuPosts: { zhong: {} }, zhenshou: [1] }
  installState(soundState(stored)!)
  ops().gotoNobles()
  ops().showWujun()
  await settle()
  await settle('settleWujun')
  expect([house('ying')!.mil, reign().nobles!.length, logged]).toEqual([63, 12, []])
})
