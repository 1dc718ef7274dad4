import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { Expedition } from '../www/military/war/expedition'
import type { OfficialRecord } from '../www/officials/register/official'
import { astray } from './astray'
import { campaign, planWar } from './campaign'
import { leaveFramesEmpty } from './in-person'
import { dismiss, heading, newDevice, notice, openApp, ops, press, reign, text, wait } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// Armies in the field: each fights once a quarter, nothing is paid twice, and everyone who marched is in the field, at home or dead.

async function enter(): Promise<void> {
  await import('../www/officials/offices')
  await import('../www/court/season')
  await import('../www/military/war')
  const { offer } = await import('../www/core/ops')
  offer({ askDatedStory: () => false, askFeat: () => false })
}
beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await enter()
})

const general = (changes: Partial<OfficialRecord> = {}): OfficialRecord => {
  const official = someone({ faction: '军门', ability: 80, ...changes })
  reign().officials.push(official)
  return official
}
/** An army marches out. `p` of 1 wins every battle, of 0 loses it. */
async function march(tid: string, changes: Partial<Expedition> = {}, units = ['guanning', 'sanbian']): Promise<Expedition> {
  const { drawOut } = await import('../www/military/register/field')
  const commander = general({ campaign: 1 })
  const { id: genId, name: genName, ability: genAbility } = commander
  const army = campaign({ tid, formSig: 'qi', genId, genName, genAbility, official: true, intel: 80, minfu: 3, ...changes })
  if (reign().expedition) reign().expedition2 = army
  else reign().expedition = army
  army.men = army.men0 = drawOut(
    reign().forces.ming.filter(({ id }) => units.includes(id)),
    8,
    army.drawn,
  )
  return army
}
const begin = async (changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> => {
  await rule({ year: 1630, treasury: 300, grain: 400, authority: 60, army: 60, armsQ: 60, partyHeat: 20, ...changes }, flags)
  ops()._migrateForceKinds()
}
/** The quarter has been settled, and the armies are asked. */
async function report(): Promise<void> {
  const { goOn } = await import('../www/core/shell/questions')
  reign().flow = { phase: 'war', had: 1 }
  goOn()
}
const home = (): Record<string, number> => Object.fromEntries(reign().forces.ming.map(({ id, men }) => [id, men]))
const sum = (men: Record<string, number>): number => Object.values(men).reduce((all, unit) => all + unit, 0)
/** Whatever the odds, the next battle ends like this. */
async function fate(won: boolean): Promise<void> {
  const { random, seedWith } = await import('../www/core/random')
  for (let seed = 1; ; seed++) {
    seedWith(seed)
    random() // what is known of the enemy
    const drawn = random()
    if (won ? drawn < 0.05 : drawn > 0.95) return seedWith(seed)
  }
}
async function fight(won: boolean): Promise<void> {
  await fate(won)
  await report()
}
/** the same reign after the app was killed */
async function restart(): Promise<void> {
  const stored = JSON.stringify(reign())
  await openApp()
  await enter()
  const { soundState } = await import('../www/core/saves/check')
  const { installState } = await import('../www/core/state')
  const { goOn } = await import('../www/core/shell/questions')
  installState(soundState(JSON.parse(stored))!)
  goOn()
}

describe('the quarter', () => {
  test('an army pays its grain once and fights once, whenever the app is closed', async () => {
    await begin()
    await march('liao', { minfu: 3 })
    reign().wars = { liao: { stage: 1 } }
    await report()
    const { grain } = reign() // paid by now
    const road = [heading()]
    const windows = ['持重结营', '固守休整', '按常例入库']
    for (const answer of windows) {
      await restart()
      expect(heading()).toBe(road[road.length - 1])
      await fate(true)
      press(answer)
      road.push(heading())
    }
    expect(road).toEqual(['锦州之役 · 锦州坚城', '锦州之役 · 大捷', '锦州之役 · 军前缴获', ''])
    expect([reign().grain, reign().wars!.liao!.stage]).toEqual([grain + 0.5, 2]) // the enemy's own grain was taken once
    await restart()
    expect([heading(), reign().flow.phase, astray()]).toEqual(['', 'rest', []])
  })

  test('closing every window, the army rests, and is asked again next quarter', async () => {
    await begin()
    const army = await march('liao')
    reign().wars = { liao: { stage: 1 } }
    await report()
    dismiss()
    expect([heading(), army.camp, army.round!.phase, reign().wars]).toEqual(['', 1, 'done', { liao: { stage: 1 } }])
    reign().quarter = 2
    await report()
    expect(heading()).toBe('锦州之役 · 锦州坚城')
  })

  test('pursued into a fortress, the enemy is fought in the same quarter', async () => {
    await begin()
    await march('liao')
    await fight(true)
    press('乘胜追击')
    press('按常例入库')
    expect(heading()).toBe('锦州之役 · 锦州坚城')
    await fate(true)
    press('锐卒先登')
    expect([heading(), reign().wars!.liao!.stage]).toEqual(['锦州之役 · 大捷', 2])
  })

  test('called home and sent out again, an army fights once a quarter', async () => {
    await begin()
    await march('chahar')
    await fight(true)
    press('班师回朝')
    press('按常例入库')
    await march('chahar')
    ops().warPoke()
    expect([notice(), reign().flow.phase]).toEqual(['本季塘报已至——战程须逐季推进，来季再催。', 'rest'])
  })

  test('an army that has just marched out is urged, whatever another one has reported', async () => {
    await begin()
    await march('chahar')
    await fight(true)
    press('固守休整')
    press('按常例入库')
    await march('korea')
    ops().warPoke()
    expect(reign().flow.phase).toBe('war')
  })

  test('an army of nobody wins no battle: it comes home', async () => {
    await begin()
    const army = await march('chahar', { p: 1 })
    for (const id in army.drawn) army.drawn[id] = 0.2
    army.men = 0.4
    await report()
    expect([heading(), reign().expedition, reign().wars]).toEqual(['残师还朝', null, undefined])
  })

  test('two armies report in turn; coming home, every unit gets its survivors', async () => {
    await begin()
    const before = home()
    const armies = [await march('chahar'), await march('khalkhaw', {}, ['jingying', 'sanqianying'])]
    const told: string[] = []
    let fallen = 0
    for (const army of armies) {
      await fight(true)
      told.push(heading())
      fallen += army.men0 - army.men
      expect(sum(army.drawn)).toBeCloseTo(army.men, 5)
      press('班师回朝')
      await fate(true)
      press('按常例入库')
      expect(astray()).toEqual([])
    }
    expect([told, reign().expedition, reign().expedition2]).toEqual([['归化城之役 · 大捷', '斡难河逐北 · 大捷'], null, null])
    expect(fallen).toBeGreaterThan(0.5)
    expect(sum(home())).toBeCloseTo(sum(before) - fallen, 5)
  })

  test('nothing is taken back in Liaodong while an army of ours fights there, be it the second', async () => {
    await begin()
    await march('chahar')
    await march('liao', {}, ['jingying'])
    reign().wars = { liao: { stage: 1 } }
    const { fuWarStageFlip } = await import('../www/realm/foreign/captures')
    fuWarStageFlip('liao', 0)
    const { newReport } = await import('../www/core/report')
    const report = newReport()
    for (let quarter = 0; quarter < 20; quarter++) ops().liaoCounterCheck(report)
    expect([reign().expedition2!.tid, report.lines]).toEqual(['liao', []])
  })

  test('whose unit is gone finds a place in the reserve camp as far as it has one, and is told so', async () => {
    await begin({ expedition: campaign({ men0: 2, men: 2, drawn: { bu: 2 } }) })
    reign().reserve.kinds.bu.ok = 7
    ops().warReturnEx('expedition', true)
    expect(ops()._reserveTotal()).toBe(8)
    expect(notice()).toMatch(/随征余卒 1 万先入预备营操训.*预备营亦满，余卒 1 万遣还原籍/)
  })

  test('a war that nobody knows any more sends its men home and says so', async () => {
    await begin()
    const before = home()
    await march('atlantis')
    await report()
    expect([reign().expedition, home()]).toEqual([null, before])
    expect(notice()).toContain('星夜班师还朝')
  })
})

describe('its commander', () => {
  test.each([
    ['dies', 'die'],
    ['is arrested', 'jail'],
    ['is called away', 'vacateOffice'],
  ] as const)('%s: his deputy takes over, then the army comes home', async (_, deed) => {
    await begin()
    const before = home()
    const deputy = general({ campaign: 1, name: '副将某' })
    const army = await march('chahar', { fuIds: [deputy.id] })
    const lose = (id: string): void => {
      const official = reign().officials.find((o) => o.id === id)!
      if (deed === 'vacateOffice') ops().vacateOffice(id)
      else ops()[deed](official, '某事')
    }
    lose(army.genId)
    expect([army.genName, army.fuIds, astray()]).toEqual(['副将某', [], []])
    lose(deputy.id)
    expect([reign().expedition, home(), astray()]).toEqual([null, before, []])
  })

  test('he waited for a post: home again, he still waits for one', async () => {
    await begin()
    const { mendWaitingPosts } = await import('../www/court/season/own/officials')
    const { genId } = await march('chahar')
    const him = reign().officials.find(({ id }) => id === genId)!
    mendWaitingPosts()
    await fight(true)
    press('班师回朝')
    press('按常例入库')
    mendWaitingPosts()
    expect([him.pos, him.campaign]).toEqual(['候任京师', undefined])
  })

  test('he dies while a quarter is settled: the report tells that his army came home', async () => {
    await begin()
    const { genId, genName } = await march('chahar')
    const { settling } = await import('../www/core/shell/questions')
    const { newReport, tellNews } = await import('../www/core/report')
    settling(() => ops().die(reign().officials.find(({ id }) => id === genId)!, '病卒'))
    const told = newReport()
    tellNews(told)
    expect([reign().expedition, told.lines.map(({ text }) => text)]).toEqual([null, [expect.stringContaining(`${genName}不复在军`)]])
    expect(notice()).not.toContain('不复在军')
  })

  test('surrounded after a rout, his fate is asked first; then comes what was ordered', async () => {
    await begin()
    const deputies = [1, 2, 3].map(() => general({ campaign: 1 }))
    const army = await march('chahar', { strat: 'rush', fuIds: deputies.map(({ id }) => id) })
    army.men0 = 30 // most have fallen before
    const { treasury } = reign()
    await fight(false)
    const lost = army.genName
    press('严旨再战')
    expect([heading(), reign().treasury]).toEqual(['主帅陷围', treasury])
    await restart()
    expect(heading()).toBe('主帅陷围')
    await fate(true)
    press('传谕死守')
    press('知道了') // what became of him
    const { expedition, officials } = reign()
    expect(officials.find(({ name }) => name === lost)).toMatchObject({ dead: true, deathCause: '殉国' })
    expect(deputies.map(({ id }) => id)).toContain(expedition!.genId)
    expect([reign().treasury < treasury, heading(), astray()]).toEqual([true, '归化城之役 · 大捷', []])
  })

  test('nobody sings on the way home from a rout, whoever leads it by then', async () => {
    await begin()
    const deputies = [1, 2, 3].map(() => general({ campaign: 1 }))
    const army = await march('chahar', { strat: 'rush', fuIds: deputies.map(({ id }) => id) })
    army.men0 = 30
    await fight(false)
    press('班师回朝')
    press('传谕死守')
    press('知道了')
    expect([reign().expedition, notice()]).toEqual([null, '王师敛兵还朝。'])
  })

  test('without anybody left to lead it, the army comes home and the next battle costs nothing', async () => {
    await begin()
    const army = await march('chahar')
    army.men0 = 30
    const { treasury } = reign()
    await fight(false)
    press('严旨再战')
    press('传谕死守')
    expect([reign().expedition, reign().treasury, astray()]).toEqual([null, treasury, []])
  })

  test('of an army that is no more, the court hears after his fate is known', async () => {
    await begin()
    const army = await march('chahar', { strat: 'rush' }, ['dongjiang'])
    const { loseMen } = await import('../www/military/war/expedition')
    loseMen(army, army.men - 0.6)
    await fight(false)
    const road = [heading()]
    press('许其夺围')
    road.push(heading())
    press('知道了')
    road.push(heading())
    expect([road, reign().expedition, astray()]).toEqual([['主帅陷围', '断后之师', '归化城之役 · 全军覆没'], null, []])
    expect(text()).not.toContain(army.genName) // he was not there to gather those who are left
  })
})

describe('a war that is won', () => {
  const last = async (tid: string, before?: (army: Expedition) => void): Promise<Expedition> => {
    await begin()
    const army = await march(tid)
    before?.(army)
    const { targetOf } = await import('../www/military/war/targets')
    reign().wars = { [tid]: { stage: targetOf(tid)!.stages.length - 1 } }
    await fight(true)
    if (heading().includes('坚巢')) {
      await fate(true)
      press('锐卒先登')
    }
    return army
  }

  test('its land waits until the emperor has spoken, and asks again each quarter', async () => {
    await last('chahar')
    expect(heading()).toBe('漠南之役 · 奏凯')
    press('行善后圣裁')
    const road = [heading()]
    expect([reign().expedition, reign().dominions.察哈尔部, astray()]).toEqual([null, undefined, []])
    dismiss()
    road.push(heading())
    reign().quarter = 2
    await report()
    road.push(heading())
    press('收为藩属')
    expect(road).toEqual(['漠南之役 · 善后圣裁', '', '漠南之役 · 善后圣裁'])
    expect([reign().dominions.察哈尔部!.status, reign().flags.chahar]).toEqual(['vassal', 1])
    reign().quarter = 3
    await report()
    expect(heading()).toBe('')
  })

  test('the dead are paid for as they marched out; who passes them over is resented', async () => {
    const army = await last('chahar', (marched) => {
      marched.men0 = 10
    })
    const { army: morale, treasury } = reign()
    expect(text()).toContain('三军出师 10 万')
    const lost = Math.round((army.men0 - army.men) * 10) / 10
    press('发帑抚恤')
    expect([treasury - reign().treasury, reign().army - morale]).toEqual([Math.max(4, Math.round(lost * 2.5)), 4])
  })

  test.each([
    [12, '其兵势损 1.5 万'],
    [2, '其兵势损 1 万'],
    [0.01, ''],
  ])('of %s who are left to the Jin, as many as the court hears are lost with the Mongols', async (men, told) => {
    await last('chahar', () => {
      reign().forces.qing.men = men
    })
    expect(/其兵势损 [\d.]+ 万/.exec(text())?.[0] ?? '').toBe(told)
  })

  test('Liaodong is a province again, and its enemy has lost heart', async () => {
    await last('liao', () => {
      reign().enemyRate = 1.3
    })
    expect([heading(), reign().flags.liaoRetaken, reign().provinces.辽东!.lostAtStart]).toEqual(['辽东之役 · 奏凯', 1, false])
    expect(reign().enemyRate).toBe(0.05)
  })

  test('the home of the Jin: its fall is told first, then the emperor is asked who shall rule it', async () => {
    await last('jianzhou')
    const road = [heading()]
    press('告庙献俘')
    road.push(heading())
    dismiss()
    road.push(heading())
    expect(road).toEqual(['犁庭之役 · 奏凯', '俘眷区处', '后金故地 · 设省抑或都司'])
  })

  test('who was a captive of the Jin comes home to his seat, unless somebody has it', async () => {
    const captives: OfficialRecord[] = []
    await last('jianzhou', () => {
      const governor = (changes: Partial<OfficialRecord>) => general({ post: '山东', postRole: '巡抚', pos: '山东·巡抚', ...changes })
      for (const other of reign().officials) if (other.post === '山东' && other.postRole === '巡抚') ops().vacateOffice(other.id)
      captives.push(governor({ loyalty: 60 }))
      ops().jail(captives[0]!, '力竭被擒')
      captives[0]!.capturedBy = 'qing'
      governor({ name: '继任者' })
    })
    const [captive] = captives
    expect(captive).toMatchObject({ loyalty: 50, pos: '候任京师' })
    expect([captive!.jailed, captive!.capturedBy, captive!.post].filter(Boolean)).toEqual([])
  })
})

describe('what the enemy learns', () => {
  test('three victories with the same troops make him ready for those, not for others', async () => {
    await begin()
    for (let i = 0; i < 3; i++) ops().zsFormationResult('bu+pao', true, 'liao')
    const odds = (tid: string, sig: string) => ops().zsAdaptPenalty(tid, sig)
    expect([odds('liao', 'bu+pao'), odds('liao', 'bu+qi'), odds('chahar', 'bu+pao')]).toEqual([-0.08, 0, 0])
    expect(ops().zsAdaptNote('liao', 'bu+pao')).toContain('宜变换兵种构成')
    reign().year += 2
    expect(odds('liao', 'bu+pao')).toBe(0)
  })

  test('and nothing by his last defeat', async () => {
    await begin()
    reign().wars = { korea: { stage: 2 } }
    for (let i = 0; i < 3; i++) ops().zsFormationResult('bu', true, 'korea')
    expect(ops().zsAdaptPenalty('korea', 'bu')).toBe(0)
  })
})

test('the fallen are told by their arms, each once', async () => {
  await begin()
  const army = await march('chahar', {}, ['guanning', 'jingying', 'shenjiying'])
  const { men } = army
  await fight(true)
  const told = [...text().matchAll(/折 ([\d.]+) 万/g)].map(([, lost]) => Number(lost))
  expect(told).toHaveLength(3)
  expect(told.reduce((sum, lost) => sum + lost, 0)).toBeCloseTo(men - army.men)
})

test('a dear victory is told first; then its loot is counted, and then the victor is impeached', async () => {
  await begin({ partyHeat: 90 })
  await march('chahar')
  while (!reign().flags._victor) (await import('../www/military/register/victory')).bookVictory(reign().expedition!.genId)
  await fight(true)
  const road = [heading()]
  for (const answer of ['固守休整', '按常例入库']) {
    press(answer)
    road.push(heading())
  }
  expect(road).toEqual(['归化城之役 · 大捷', '归化城之役 · 军前缴获', '大捷之后 · 弹章亦至'])
})

test('a victory at home or abroad is booked once, and a divided court impeaches the victor', async () => {
  await begin({ partyHeat: 54 })
  const { bookVictory, wonWithin } = await import('../www/military/register/victory')
  const { offer } = await import('../www/core/ops')
  let impeached = 0
  offer({ _tanheMemorial: () => void impeached++ })
  for (let i = 0; i < 50; i++) bookVictory()
  expect([impeached, reign().stats.warWin]).toEqual([0, 50])
  reign().partyHeat = 55
  for (let i = 0; i < 50; i++) bookVictory()
  expect([impeached, reign().flags._lastWarWin]).toEqual([1, 16301])
  expect(wonWithin(1)).toBe(true)
  Object.assign(reign(), { nanming: true, eraName: '弘光', eraY0: 1630 }) // the capital has fallen since
  expect(wonWithin(1)).toBe(false)
})

// ---- the battle page

describe('a battle that the emperor leads himself', () => {
  /** What the page says, or a stranger. */
  function says(data: object, source = document.querySelector('iframe')!.contentWindow): void {
    window.dispatchEvent(Object.assign(new Event('message'), { data, source }))
  }
  const inPerson = async (tid = 'chahar', mode: Expedition['mode'] = 'battle', stage = 0): Promise<Expedition> => {
    await begin()
    const army = await march(tid, { mode })
    reign().wars = { [tid]: { stage } }
    const { settings } = (window as unknown as { happyDOM: { settings: Record<string, unknown> } }).happyDOM
    const beforeAsyncRequest = async () => new Response('')
    Object.assign(settings, { enableIframePageLoading: true, fetch: { interceptor: { beforeAsyncRequest } } })
    await report()
    return army
  }

  function leave(): void {
    press('收兵回朝')
    press('确定收兵')
  }

  test('is not left by a double click', async () => {
    await inPerson()
    const way = () => document.querySelector('.battle-bar button')!
    for (const detail of [1, 2]) {
      way().dispatchEvent(new MouseEvent('pointerdown', { bubbles: true }))
      way().dispatchEvent(new MouseEvent('click', { bubbles: true, detail }))
    }
    expect(way().textContent).toContain('确定收兵')
  })

  test.each([
    ['won', { how: 'win', myLossPct: 10, foeLossPct: 50 }, '归化城之役 · 大捷', 0.1],
    ['lost', { how: 'lose', myLossPct: 40, foeLossPct: 5 }, '归化城之役 · 败绩', 0.4],
    ['won, with figures that cannot be', { how: 'foeRetreat', myLossPct: 4000, foeLossPct: 'all' }, '归化城之役 · 大捷', 0.01],
  ])('is %s as the page says', async (_, result, title, share) => {
    const army = await inPerson()
    const address = new URLSearchParams(document.querySelector('iframe')!.src.split('?')[1])
    expect(Object.fromEntries(address)).toMatchObject({ embed: '1', mode: 'land', bn: '归化城之役', ff: 'chahar', gname: army.genName })
    says({ type: 'mzczBattle', how: 'lose', myLossPct: 90 }, window) // a stranger
    expect(document.querySelector('iframe')).not.toBeNull()
    says({ type: 'mzczBattleReady' })
    wait(60_000)
    says({ type: 'mzczBattle', ...result })
    expect([heading(), document.querySelector('iframe')]).toEqual([title, null])
    expect(1 - army.men / army.men0).toBeCloseTo(share, 1)
  })

  test.each([
    ['a dry day', {}, true],
    ['rain', { wet: true }, false],
  ])('won in %s, the report praises the volley only if one was fired', async (_, weather, praised) => {
    const army = await inPerson()
    Object.assign(army, { shenji: 1, drawn: { jingying: army.men } })
    says({ type: 'mzczBattle', how: 'win', myLossPct: 5, foeLossPct: 60, ...weather })
    expect([heading(), text().includes('鸟铳齐射')]).toEqual(['归化城之役 · 大捷', praised])
  })

  test.each([
    ['fails', () => says({ type: 'mzczBattleFail', msg: '?' }), '军前塘报', 'auto'],
    ['never answers', () => wait(10_001), '军前塘报', 'auto'],
    ['is left by two taps', leave, '鸣金收兵', 'battle'],
  ])('when the page %s, he reads it, and the army camps and has lost nobody', async (_, happens, title, mode) => {
    const army = await inPerson()
    happens()
    expect(heading()).toBe(title)
    press('知道了')
    expect([heading(), army.camp, army.men, army.mode]).toEqual(['', 1, army.men0, mode])
  })

  test.each([
    ['won', 'win', '归化城之役 · 大捷', 0.1],
    ['undecided', 'retreat', '鸣金收兵', 0.2],
  ])('closed while it stands %s, it ends so, and the dead stay dead', async (_, how, title, share) => {
    const army = await inPerson()
    says({ type: 'mzczBattleStand', how, myLossPct: share * 100, foeLossPct: 50 })
    leave()
    expect(heading()).toBe(title)
    expect(1 - army.men / army.men0).toBeCloseTo(share, 1)
    expect(army.myDead! + army.myWound!).toBeCloseTo(army.men0 - army.men, 1)
  })

  test('men whose unit was struck off fight under their kind', async () => {
    await begin()
    const { battleMyStr } = await import('../www/military/war/bridge/troops')
    expect(battleMyStr({ drawn: { qi: 1, zhong: 1, pao: 1, bu: 1 }, men: 4 }, false)).toMatch(/^jd.*qi.*hu.*bj/)
  })

  test('ships without men stay in harbour', async () => {
    await begin({ ships: { sha: 24, fu: 36, pj: 0, jb: 0 } })
    const { battleMyStr } = await import('../www/military/war/bridge/troops')
    const ships = (men: number): number => battleMyStr({ drawn: {}, men }, true).match(/fj|sc/g)?.length ?? 0
    expect([ships(0.5), ships(3), ships(12)]).toEqual([0, 2, 10])
  })

  test('the enemy is the same in the plan, on the field and in the ledger', async () => {
    await begin({ intel: 90 })
    planWar('chahar')
    const planned = Number(/敌军 ([\d.]+) 万/.exec(text())![1])
    dismiss()
    await inPerson()
    const foe = new URLSearchParams(document.querySelector('iframe')!.src.split('?')[1]).get('foe')!
    expect(foe.match(/\d+/g)!.reduce((sum, thousand) => sum + Number(thousand) / 10, 0)).toBeCloseTo(planned)
    says({ type: 'mzczBattle', how: 'win', myLossPct: 10, foeLossPct: 50 })
    expect(text()).toContain(`敌阵约 ${planned} 万`)
  })

  test('before a fortress he takes over from its commander', async () => {
    const army = await inPerson('liao', 'proxy', 1)
    expect([heading(), document.querySelector('iframe')]).toEqual(['锦州之役 · 锦州坚城', null])
    press('亲裁战阵')
    expect(new URLSearchParams(document.querySelector('iframe')!.src).get('fn')).toBe('后金')
    says({ type: 'mzczBattle', how: 'win', myLossPct: 10, foeLossPct: 50 })
    expect([heading(), army.mode]).toEqual(['锦州之役 · 大捷', 'battle'])
  })

  test('before the walls too, worn guns stay behind, and he is told', async () => {
    leaveFramesEmpty()
    await begin({ armsQ: 30 }, { huizhan: { prov: '山西', men: 5 } })
    ops().tryHuizhanEvent()
    press('亲赴战阵')
    expect(notice()).toContain('铳炮不堪列阵')
    expect(document.querySelector('iframe')!.src).not.toContain('hu.')
  })

  test('broken off by a restart, it is decided by the odds', async () => {
    await inPerson()
    await restart()
    expect(document.querySelector('iframe')).toBeNull()
    expect(heading()).toMatch(/归化城之役 · (大捷|败绩)/)
    expect(astray()).toEqual([])
  })
})

describe('a commander who fights by himself', () => {
  test('comes nearer with every quarter, as his card tells; a goal that is reached is a battle won, and arms the victors', async () => {
    await begin({ wars: {} })
    const army = await march('chahar', { p: 0.3, eqSat: 0.9 })
    await fight(false)
    press('固守')
    expect(army.campaign314!.progress).toBeGreaterThan(20)
    ops().showWar()
    expect(text()).toMatch(/本阶段庙算 \d+\/100 · (进军|相持)/)
    dismiss()
    Object.assign(army, { campaign314: { progress: 99, stalled: 0 } })
    reign().quarter++
    const arms = (): number => reign().forces.ming.reduce((sum, { equip }) => sum + (equip?.jia ?? 0), 0)
    const before = arms()
    const { men } = army
    await fight(false)
    expect([heading(), army.campaign314]).toEqual(['归化城之役 · 大捷', { progress: 20, stalled: 0 }])
    expect(arms() - before).toBeGreaterThan(0.003 * men)
  })

  test.each([
    ['even odds', 20, 0, {}, 21, 1],
    ['a stronger army, well led and fed', 20, 0, { power: 4, supply: 90, morale: 90, commander: 90 }, 38, 0],
    ['a hopeless one', 20, 0, { power: 0.1, supply: 10, morale: 10, equip: 0 }, 12, 0],
    ['a hopeless one that has stood still', 20, 2, { power: 0.1, supply: 10, morale: 10, equip: 0 }, 17, 0],
    ['close to its goal', 95, 0, { power: 4, supply: 90 }, 100, 0],
  ])('%s', async (_, progress, stalled, odds, next, still) => {
    const { campaignStep } = await import('../www/military/war/quarter/progress')
    const even = { power: 1, enemy: 1, supply: 50, morale: 50, equip: 0.5, commander: 50, fort: 0.5 }
    expect(campaignStep({ progress, stalled }, { ...even, ...odds }, 0.5)).toEqual({ progress: next, stalled: still })
  })

  test('armies in the field wear out the weapons of the realm', async () => {
    await begin({ armsQ: 60 })
    await march('chahar')
    const { newReport } = await import('../www/core/report')
    const quarter = newReport()
    ops().warWearSeason(quarter)
    expect([reign().armsQ, quarter.lines.length]).toEqual([59.988, 1])
  })
})
