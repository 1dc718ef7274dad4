import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import { campaign } from './campaign'
import { answers, choose, dismiss, heading, logged, newDevice, notice, openApp, ops, press, reign, text } from './player'
import { rule } from './quarters'

// What history brings to a new quarter: the invasion of the second winter, 1644, victories, and what the accession case left.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await import('../www/court/season')
})

/** The report of the last quarter has been read, and the story goes through its list. */
async function story(changes: Partial<GameState>, flags: GameState['flags'] = {}): Promise<void> {
  await rule({ authority: 50, ...changes, flow: { phase: 'story' } }, { _gossipY: 9999, ...flags } as GameState['flags'])
  const { goOn } = await import('../www/core/shell/questions')
  goOn()
}
const official = (id: string) => reign().officials.find((o) => o.id === id)!

test('the winter of 1628, with its commander jailed', async () => {
  await story({ year: 1628, quarter: 4, neichu: 10, army: 80 })
  expect(heading()).toBe('皇太极入塞！')
  dismiss()
  choose(0)
  choose(2)
  expect([heading(), reign().neichu, reign().flags.manFate]).toEqual(['反间', 0, 'reward'])
  choose(0)
  expect([heading(), official('yuan').jailed, official('yuan').pos, official('yuan').oldPos]).toEqual(['关宁军东走！', true, '诏狱', '蓟辽督师'])
  choose(1)
  expect(text()).toContain('袁崇焕写完了最后一道疏')
  press('知道了')
  expect([heading(), reign().flags.jisi, reign().flow.phase, logged]).toEqual(['', 'done', 'rest', []])
})

test('the winter of 1628, when those who should lead are dead or in prison', async () => {
  await rule()
  ops().die(official('man'), '暴卒')
  ops().jail(official('yuan'), '莫须有')
  await story({ year: 1628, quarter: 4, officials: reign().officials })
  expect(answers()[0]!.textContent).toMatch(/急谕辽东督师率关宁军回援(?!.*忠)/)
  choose(0)
  expect([heading(), text().includes('满桂')]).toEqual(['援军至京', false])
  choose(1)
  choose(1)
  expect(text()).toContain('领兵的将官一个不少')
  expect(text()).toContain('广渠门外，关宁军两战两胜')
})

test.each([
  ['annamw', '急谕辽东督师率关宁军回援', '援军至京', undefined],
  ['liao', '急谕袁崇焕率关宁军回援', '满桂勤王至京', true],
])('the winter of 1628, when its commanders are with an army against %s', async (tid, called, relief, dead) => {
  const army = campaign({ tid, official: 1, genId: 'yuan', fuIds: ['man'], men0: 5, men: 5, drawn: { bu: 5 } })
  await story({ year: 1628, quarter: 4, expedition: army })
  expect(text()).toContain(called)
  choose(0)
  expect(heading()).toBe(relief)
  choose(0)
  expect(official('man').dead).toBe(dead)
})

test('the winter of 1628, with its commander trusted, goes on at its stage after a restart', async () => {
  await story({ year: 1628, quarter: 4, army: 80 })
  choose(0)
  choose(0)
  const { army } = reign()
  ops().save?.(true)
  await openApp()
  await import('../www/court/season')
  press('继位·继续')
  expect([heading(), reign().army, official('man').deathCause]).toEqual(['反间', army, '殉国'])
  choose(2)
  expect(text()).toContain('永定门外，满桂战死')
  expect(text()).toContain('广渠门外，袁崇焕两战两胜')
  for (const kept of [reign().log, reign().flags._sjLog!]) expect(kept.filter((line) => line.startsWith('皇太极入塞'))).toHaveLength(1)
})

test('the winter of 1628, when the enemy sits in four cities since a lost battle', async () => {
  await story({ year: 1628, quarter: 4 }, { yongping: 1 })
  expect(text()).toContain('据着遵化的敌兵开门接应')
  for (const answer of [0, 0, 2]) choose(answer)
  expect(text()).toMatch(/连破良乡.*只有据着永平的没有走/)
})

test('the order to hold binds a loyal general; no army comes where Liaodong was retaken', async () => {
  for (const [loyalty, fates] of [
    [70, ['hold_alive']],
    [69, ['hold_alive', 'hold_dead']],
  ] as const) {
    const seen = new Set<unknown>()
    for (let i = 0; i < 12; i++) {
      await story({ year: 1628, quarter: 4 })
      official('man').loyalty = loyalty
      choose(0)
      choose(1)
      seen.add(reign().flags.manFate)
    }
    expect([...seen].sort()).toEqual(fates)
  }
  await story({ year: 1628, quarter: 4 }, { liaoRetaken: 1 })
  expect([heading(), reign().flags.jisi]).toEqual(['', undefined])
})

/** Five in the three camps, army 55, treasury 100, walls 1: the city is worth 42. */
async function spring1644(band: number, changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  await story({ year: 1644, quarter: 1, army: 55, authority: 65, treasury: 100, shaanxi: 0, ...changes }, {
    keju1643: 1,
    ...flags,
  } as GameState['flags'])
  const { forces, provinces } = reign()
  forces.rebels = { 陕西: { name: '大顺军', leader: '李自成', men: band, supply: 50, support: 50 } }
  for (const [id, men] of Object.entries({ jingying: 2, sanqianying: 1.5, shenjiying: 1.5 })) forces.ming.find((unit) => unit.id === id)!.men = men
  provinces['京师(北直隶)']!.fort = 1
  const { goOn } = await import('../www/core/shell/questions')
  reign().flow = { phase: 'story' }
  reign().asked = []
  delete reign().flags.jiashen
  ops().closeModal()
  goOn()
}

test('1644: who stands how is told before, and again after; the city holds, falls, or the court goes south', async () => {
  type Case = [band: number, changes: Partial<GameState>, flags: GameState['flags'], answer: number, told: string, ends: unknown[]]
  const cases: Case[] = [
    [2.4, {}, {}, 2, '守城战力 42，贼锋 21', ['京师围解！', 'held', undefined]],
    [10, { shaanxi: 3 }, {}, 1, '守城战力 49，贼锋 52', ['霜 阶 残 烛', 'fallen', 'jiashen']],
    [10, { shaanxi: 3 }, { taiziNJ: 1 }, 1, '守城战力 49，贼锋 52', ['霜阶残烛 · 南明续统', 'fallen', undefined]],
    [13, {}, {}, 0, '守城战力 50，贼锋 48', ['京师围解！', 'held', undefined]],
    [13, {}, {}, 3, '', ['霜阶残烛 · 南明续统', 'fallen', undefined]],
  ]
  for (const [band, changes, flags, answer, told, ends] of cases) {
    await spring1644(band, changes, flags)
    expect([heading(), text()]).toEqual(['甲申之变 · 大顺军东征', expect.stringContaining(`贼众 ${band} 万`)])
    dismiss()
    expect(answers()[answer]!.textContent).toContain(told)
    choose(answer)
    expect([heading(), reign().flags.jiashen, reign().deadEid, text()]).toEqual([...ends, expect.stringContaining(told)])
  }
  expect(logged).toEqual([])
})

test('1644: an army that is gone cannot be called, and who waits at court or is dead does not lead it', async () => {
  await spring1644(13)
  const { refreshQuestion } = await import('../www/core/shell/questions')
  expect(text()).toContain('吴三桂弃宁远')
  official('wu').pos = '候任京师'
  refreshQuestion()
  expect(text()).not.toContain('吴三桂')
  official('wu').dead = true
  ops().showMain()
  reign().forces.ming = reign().forces.ming.filter(({ id }) => id !== 'guanning')
  refreshQuestion()
  choose(0)
  expect([heading(), notice(), text()]).toEqual(['甲申之变 · 大顺军东征', '关宁军已无可调之兵。', expect.not.stringContaining('吴三桂')])
})

test('the autumn before tells how the city would stand, and leads to where an heir is sent south', async () => {
  await spring1644(20, { year: 1643, quarter: 3 })
  expect([heading(), text()]).toEqual(['甲申渐近', expect.stringMatching(/守城战力 \d+；贼众 .+贼锋 \d+/)])
  press('往户部，议储君南行')
  expect(heading()).toBe('户部 · 太仓收支（岁）')
  dismiss()

  delete reign().flags._jiashenWarned
  ops().warnOf1644()
  press('补三大营之额')
  expect(heading()).toContain('兵马')
})

test('1644: a vow closes the road south, and the siege outlasts a restart', async () => {
  await spring1644(8, {}, { _czSishou: 1 })
  choose(3)
  expect([heading(), notice()]).toEqual(['甲申之变 · 大顺军东征', expect.stringContaining('金口已出')])
  ops().save?.(true)
  await openApp()
  await import('../www/court/season')
  press('继位·继续')
  expect(heading()).toBe('甲申之变 · 大顺军东征')
})

test('recalling the Guanning army never lowers the pressure of the north', async () => {
  for (const [before, after] of [
    [1.34, 1.39],
    [1.85, 1.85],
  ] as const) {
    await spring1644(2.4, { enemyRate: before })
    choose(0)
    expect(reign().enemyRate).toBeCloseTo(after)
  }
})

test('what the accession case left behind comes in its own quarter, once', async () => {
  const accession = 1627 * 4 + 1
  const at = (path: string, year: number, changes: Partial<GameState> = {}) =>
    story({ year, quarter: 1, ...changes }, { weiPath: path, weiQ: accession, sheAn: 'fu', maoKept: 1 } as unknown as GameState['flags'])

  await at('kill', 1629, { partyHeat: 20 })
  expect(heading()).toBe('逆案清算 · 余波蔓延')
  choose(0)
  expect([heading(), reign().partyHeat, reign().flags.nianAn]).toEqual(['', 16, 1])

  // long after the choice they come one after the other; what cannot be paid is refused before the window closes
  await at('kill', 1630, { treasury: 20, army: 50 })
  choose(0)
  expect([heading(), reign().treasury]).toEqual(['催饷无人 · 边镇积欠', 0])
  expect(text()).toContain('国库-20万 · 军心-3') // what it has really cost
  choose(0)
  expect([heading(), notice()]).toEqual(['催饷无人 · 边镇积欠', expect.stringContaining('国库不足 10 万两')])
  choose(2)
  expect(heading()).toBe('')

  // nothing leaks from a treasury in debt, and a prisoner takes no revenge
  await at('kill', 1630, { treasury: -30 })
  choose(0)
  expect(reign().treasury).toBe(-30)
  await at('press', 1632)
  expect([heading(), reign().flags.weiFx_press3, reign().flags.weiFx_press5]).toEqual(['阉余窃发 · 暗结宫闱', undefined, undefined])
  expect(text()).toContain('私宅的门封了') // nor does he grow vegetables at home
  choose(1)
  expect([heading(), reign().flags.weiFx_press3]).toEqual(['', 1])

  // who has died meanwhile is not put to death, nor is the leak said to wait for it
  await at('keep', 1630)
  expect(text()).toContain('其人已去')
  choose(0)
  expect([heading(), official('wei')?.dead ?? true]).toEqual(['清议沸腾 · 士子谤议', true])
  press('追戮魏忠贤')
  expect(reign().log).toContain('清议沸腾，追戮魏忠贤')
})

test('victories are told and paid once, and the reign goes on or is handed over', async () => {
  const won = { koreaFreed: 1, chahar: 1, liaoRetaken: 1 } as const
  for (const [diff, points] of [
    ['easy', 14],
    ['hard', 16],
  ] as const) {
    await newDevice()
    press('已阅读并同意')
    await import('../www/court/season')
    await story({ year: 1634, quarter: 3, diff, shaanxi: 0, seaOpen: 3, treasury: 500 }, won)
    for (const official of reign().officials) official.graft = 5
    const seen: string[] = []
    while (answers().length === 1) {
      seen.push(heading())
      choose(0)
    }
    expect(seen).toEqual(['漠南底定 · 治功告成', '朝鲜复国 · 治功告成'])
    expect([heading(), ops().loadMeta().points, text().includes(`天赋点 ${points} 点`)]).toEqual(['日 月 重 光', points, true])
    press('继续执政')
    expect([heading(), reign().dead, reign().flow.phase, ops().loadMeta().points]).toEqual(['', undefined, 'rest', points])
  }
  await story({ year: 1630, quarter: 3, dominions: { 朝鲜: { status: 'annexed', morale: 50, unrest: 30 } } }, { koreaFreed: 1 })
  expect(heading()).toBe('朝鲜设官 · 治功告成') // no king sends anybody any more
  await story({ year: 1640, quarter: 3, shaanxi: 0 }, { liaoRetaken: 1 })
  press('功成身退')
  expect([reign().dead, reign().deadEid]).toEqual([true, 'chanwei'])
})

test('every answer to every dated moment leads on, or ends the reign as it says', async () => {
  const ended: unknown[] = []
  for (const row of ops().STORY_EVENTS) {
    for (const i of row.choices.keys()) {
      await rule({ year: row.y, quarter: row.q, neichu: 100, army: 20, treasury: 50 })
      ops().runStory(row)
      expect(heading()).toBe(row.title)
      choose(i)
      if (reign().dead) ended.push([row.id, i, reign().deadEid])
      else expect(heading()).toBe(`${row.title} · 后续`)
    }
  }
  expect(ended).toEqual([
    ['guojiang', 0, 'hg'],
    ['tingzhou', 0, 'lw'],
    ['modupan', 0, 'zw'],
    ['zhoushui', 0, 'zw'],
  ])
  expect(logged).toEqual([])
})

test('how a moment ended is told with its price', async () => {
  await story({ year: 1641, quarter: 3, army: 50, people: 50 })
  choose(0)
  const change = reign().army - 50
  const lost = change < 0
  expect(text()).toContain(`军心${lost ? '' : '+'}${change} · `)
  expect(text()).toContain(`洪承畴忠${lost ? '-30' : '+10'}`)
})

test('of two moments in one quarter the second follows the first; one that was closed does not return', async () => {
  await story({ year: 1633, quarter: 3 })
  expect(heading()).toBe('红毛犯海 · 料罗湾')
  dismiss()
  expect(heading()).toBe('皇庄清丈之请')
  choose(2)
  press('知道了')
  expect([heading(), reign().flow.phase, reign().flags.huangzhuang]).toEqual(['', 'rest', undefined])
})

test('a moment sets its marks when it comes, and earlier answers close it', async () => {
  await story({ year: 1636, quarter: 2 })
  expect([heading(), reign().flags.qing]).toEqual(['皇太极称帝', true])
  await story({ year: 1632, quarter: 1 }, { maoKept: 1 })
  expect(heading()).toBe('')
})

test('Kaifeng is besieged only while somebody leads the rebels', async () => {
  await rule({ shaanxi: 3 }, { deadRebels: { 李自成: 1640 } })
  const besieged = (leader: string, men: number): boolean => {
    reign().forces.rebels = { 河南: { name: '流寇', leader, men, supply: 50, support: 50 } }
    return ops().STORY_EVENTS.find(({ id }) => id === 'kaifeng')!.if!()
  }
  expect([besieged('李自成', 5), besieged('', 5), besieged('罗汝才', 0.9), besieged('罗汝才', 1)]).toEqual([false, false, false, true])
  delete reign().flags.deadRebels
  expect(besieged('', 0)).toBe(true)
})

test.each([
  [{}, true],
  [{ liaoRetaken: 1 }, false],
])('the enemy besieges Yangzhou unless he was broken in Liaodong: %j', async (flags, comes) => {
  const { isDue } = await import('../www/court/season/story/dated')
  await rule({ year: 1645, quarter: 2, nanming: true } as Partial<GameState>, flags as GameState['flags'])
  expect(isDue(ops().STORY_EVENTS.find(({ id }) => id === 'yangzhou')!)).toBe(comes)
})

test('Yangzhou falls without the governor of Sichuan, and what it costs the river army is told', async () => {
  await rule({ year: 1645, quarter: 2, nanming: true })
  reign().forces.ming.push({ id: 'jianghuai', name: '江淮新军', kind: 'bu', men: 10, supply: 52, morale: 45, prov: '南直隶' })
  Object.assign(official('shi'), { pos: '四川·巡抚', post: '四川', postRole: '巡抚' })
  ops().runStory(ops().STORY_EVENTS.find(({ id }) => id === 'yangzhou')!)
  choose(1)
  expect([text().includes('江淮新军-4万'), !!official('shi').dead]).toEqual([true, false])
})

test('the lord of the fleet is taken at the banquet, and a pirate is not asked to it', async () => {
  const { isDue } = await import('../www/court/season/story/dated')
  await rule({ year: 1646, quarter: 2, nanming: true }, { longwu: true, zhengOutlaw: 1 } as GameState['flags'])
  reign().provinces.南直隶!.lostTo = 'qing'
  const banquet = ops().STORY_EVENTS.find(({ id }) => id === 'zheng')!
  expect(isDue(banquet)).toBe(false)
  delete reign().flags.zhengOutlaw
  expect(isDue(banquet)).toBe(true)
  banquet.choices[0]!.risk!.win.fn!()
  expect(official('zheng').jailed).toBe(true)
})

test('the court flees through Fujian only when the enemy can be there', async () => {
  const { isDue } = await import('../www/court/season/story/dated')
  await rule({ year: 1646, quarter: 3, nanming: true }, { longwu: true } as GameState['flags'])
  reign().provinces.南直隶!.lostTo = 'qing'
  const flight = ops().STORY_EVENTS.find(({ id }) => id === 'tingzhou')!
  expect(isDue(flight)).toBe(false)
  reign().provinces.浙江!.lostTo = 'qing'
  expect(isDue(flight)).toBe(true)
})

test('whoever has won the capital back, or Burma itself, does not die there', async () => {
  const { isDue } = await import('../www/court/season/story/dated')
  await rule({ year: 1661, quarter: 4, nanming: true }, { rumian: true } as GameState['flags'])
  reign().provinces.南直隶!.lostTo = 'qing'
  const due = (): boolean => isDue(ops().STORY_EVENTS.find(({ id }) => id === 'zhoushui')!)
  expect(due()).toBe(true)
  reign().dominions.缅甸 = { status: 'annexed', morale: 50, unrest: 30 }
  expect(due()).toBe(false) // it has no king any more
  reign().dominions = {}
  delete reign().nanming
  expect(due()).toBe(false)
})

test('a city that falls in the story falls on the map', async () => {
  await story({ year: 1645, quarter: 2, nanming: true } as Partial<GameState>)
  expect(heading()).toBe('扬州告急')
  choose(1)
  expect([reign().fuOwn.扬州府, official('shi').deathCause]).toEqual(['qing', '殉国'])
})

test('a commander in prison asks for no sword', async () => {
  await rule()
  ops().jail(official('yuan'), '通敌之疑')
  expect(ops().STORY_EVENTS.find(({ id }) => id === 'shuangdao')!.if!()).toBe(false)
  ops().release(official('yuan'))
  expect(ops().STORY_EVENTS.find(({ id }) => id === 'shuangdao')!.if!()).toBe(true)
})

test('Mao Wenlong, called home to his garden, sends for no pay from the islands', async () => {
  const { URGENTS } = await import('../www/court/memorials/pool')
  const { gateOpen } = await import('../www/court/memorials/eligible')
  const asks = (): boolean => gateOpen(URGENTS.find(({ title }) => title === '毛文龙索饷')!)
  await story({ year: 1629, quarter: 2 })
  const before = asks()
  choose(2)
  expect([before, asks()]).toEqual([true, false])
})

test('the execution of Mao Wenlong; what the purse cannot pay is refused in the open window', async () => {
  await story({ year: 1629, quarter: 2 })
  choose(0)
  expect([official('mao').deathCause, reign().flags.maoFate, official('yuan').loyalty]).toEqual(['伏诛', 1, 88])
  await story({ year: 1631, quarter: 3, neichu: 5 })
  choose(2)
  expect([heading(), notice()]).toEqual(['大凌河急报', expect.stringContaining('内帑不足')])
})
