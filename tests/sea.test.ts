import { beforeAll, beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import { buttons, heading, logged, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The office of sea trade, the markets of foreign lands, and the coast.

beforeAll(async () => {
  await newDevice()
  await import('../www/realm/foreign/sea')
})
beforeEach(() => {
  logged.length = 0
})

type Step = 'settleTrade' | 'haifenTick'
async function settle(step: Step): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops()[step](report)
  return report.lines.map((line) => line.text).join('\n')
}
const READY: Partial<GameState> = { year: 1631, quarter: 2, treasury: 300, grain: 200, foreign: 50, wenguan: 60, authority: 70, energy: 80 }
const fleet = (men: number, prov = '福建') => ({ id: 'fleet', name: '舟师', kind: 'shui' as const, men, prov, supply: 50, morale: 50, vet: 0 })
async function atSea(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}, men = 2): Promise<GameState> {
  await rule({ ...READY, ...changes }, flags)
  for (const province of Object.values(reign().provinces)) delete province.disaster
  reign().forces.ming = [fleet(men)]
  return reign()
}
const isBarred = (words: string): boolean =>
  buttons()
    .find((button) => button.textContent!.includes(words))!
    .hasAttribute('aria-disabled')

describe('the office', () => {
  test('opens the sea; five lands trade by contract, and the next report lists each deal', async () => {
    await atSea()
    ops().showTrade()
    press('诏令开海')
    expect(reign()).toMatchObject({ seaOpen: 2, treasury: 230, energy: 70, wenguan: 45 })
    press('诸番互市')
    for (const land of ['日本', '琉球', '安南', '朝鲜', '察哈尔部']) {
      press(`${land} ·`)
      press('约为常市')
    }
    press('返回市舶司')
    expect(heading()).toContain('市舶司')
    const told = await settle('settleTrade')
    const deals = ['日本：绸缎瓷器下番舶，白银22万', '琉球：绸缎', '安南：绸缎', '朝鲜：贡船至', '察哈尔部：茶马两利']
    for (const deal of deals) expect(told).toContain(deal)
    expect((await settle('settleTrade')).includes('常市')).toBe(false) // once a quarter
    expect(logged).toEqual([])
  })

  test('a land won by war and made a vassal trades each quarter under contract, until it rises', async () => {
    await atSea({ seaOpen: 2, wars: { annamw: { stage: 2 } }, dominions: { 安南: { status: 'vassal', morale: 50, unrest: 20 } } })
    ops().barterAutoTg('安南')
    for (let quarter = 1; quarter <= 3; quarter++) {
      reign().quarter = quarter
      expect(await settle('settleTrade')).toContain('市舶司常市：安南')
    }
    Object.assign(reign(), { quarter: 4 }).dominions.安南!.revolt = 1
    expect(await settle('settleTrade')).toContain('常市自罢：安南（兵戈既起）')
  })

  test.each<[string, Partial<GameState>, GameState['flags'], number, string]>([
    ['a young reign', { year: 1629 }, {}, 2, '登基未久'],
    ['strangers who do not trust him', { foreign: 41 }, {}, 2, '外夷观感不足'],
    ['no ships', {}, {}, 0.7, '水军不足八千'],
    ['sixty-nine in the treasury', { treasury: 69 }, {}, 2, '国库不足七十万两'],
    ['a second decree in one year', { seaOpen: 2, year: 1635 }, { seaOpenYear: 1635 }, 3, '不可连诏'],
    ['no reform of the port', { seaOpen: 2, year: 1635 }, {}, 3, '月港开海'],
  ])('%s: the sea stays as it is, and nothing is paid', async (_, changes, flags, men, why) => {
    const { seaOpen, treasury } = await atSea(changes, flags, men)
    ops().showTrade()
    expect(isBarred('诏令')).toBe(true)
    press('诏令')
    expect(notice()).toContain(why)
    expect(reign()).toMatchObject({ seaOpen, treasury, energy: 80 })
  })

  test('a treasury that just suffices is spent to the last coin', async () => {
    await atSea({ treasury: 70 })
    ops().tradeOpen()
    expect(reign()).toMatchObject({ seaOpen: 2, treasury: 0 })
  })

  test.each<[string, [key: 'shui' | 'ku' | 'nei', step: number][], number[]]>([
    ['the treasury gives to the fleet, down to a fifth', Array(3).fill(['shui', 5]), [43, 24, 33]],
    ['and to the privy purse', [['nei', 5]], [33, 29, 38]],
    ['the fleet gives to the treasury', [['ku', 5]], [28, 39, 33]],
    ['a share stops at a fifth, and the rest of the step is not lost', Array(3).fill(['nei', -5]), [33, 47, 20]],
  ])('%s', async (_, moves, [shui, ku, nei]) => {
    await atSea()
    for (const [key, step] of moves) ops().haiFenAdj(key, step)
    expect(reign().flags._haiFen).toEqual({ shui, ku, nei })
  })

  test('duties, capital and cargo hold until they are changed, and none is there on a closed sea', async () => {
    await atSea()
    ops().tradeTariff(2)
    ops().tradeGood('si')
    expect([reign().tariff, reign().tradeGood]).toEqual([1, undefined])
    reign().seaOpen = 2
    ops().showTrade()
    for (const words of ['重关榷利', '50 万/季', '丝绸']) press(words)
    expect(reign()).toMatchObject({ tariff: 2, foreign: 47, tradeCapital: 50, tradeGood: 'si', energy: 79 })
    for (const rule of [0, 1, 0]) ops().tradeTariff(rule)
    expect(reign().foreign).toBe(49) // merchants are won once a year
    ops().tradeGood('constructor')
    press('罢主发')
    expect(reign().tradeGood).toBeUndefined()
  })

  test('a superintendent leaves what he held, and who came before him waits for a post', async () => {
    const [first, second, minister] = [someone(), someone(), someone({ pos: '兵部尚书' })]
    const state = await atSea()
    state.officials.push(first, second, minister)
    state.liubu.兵 = minister.id
    for (const { id } of [first, minister, second]) ops().shiboAppoint(id)
    expect(state).toMatchObject({ shiboId: second.id, energy: 76 })
    expect([first.pos, second.pos, minister.pos]).toEqual(['候任京师', '市舶提举', '兵部尚书'])
    const { vacateOffice } = await import('../www/officials/register/leaving')
    vacateOffice(second.id)
    ops().showTrade()
    expect(text()).toContain('海课无人专司')
  })
})

describe('the markets', () => {
  test.each([
    [1, false, 12, 15],
    [4, false, 14, 18],
    [1, true, 18, 23],
    [4, true, 20, 26],
  ])('grain in quarter %i, famine %s: %i for thirty, or %i', async (quarter, famine, sell, buy) => {
    const state = await atSea({ quarter })
    Object.assign(state.provinces.陕西!, { disaster: '旱', ...(!famine && { lostTo: 'rebels' }) }) // of what is lost the market hears nothing
    ops().openBarter('日本')
    expect(text()).toContain(`国库+${sell}万`)
    ops().barterExecBuy('琉球')
    expect(state).toMatchObject({ treasury: 300 - buy, grain: 230 })
    press('卖粮')
    expect(state).toMatchObject({ treasury: 300 - buy + sell, grain: 200, stats: { barter: 2 } })
  })

  test('one deal with a land in a quarter, whichever way and under whichever name', async () => {
    const state = await atSea()
    ops().openBarter('苦夷')
    press('易貂皮')
    expect(state).toMatchObject({ treasury: 308, grain: 190 })
    expect([ops().barterExec('苦夷岛'), ops().barterExecBuy('苦夷岛')]).toEqual([undefined, undefined])
    ops().openBarter('苦夷岛')
    expect(isBarred('卖粮')).toBe(true)
    state.quarter++
    expect(ops().barterExec('苦夷岛')).toContain('貂皮')
  })

  test('three ships carry silk: they go to whoever was chosen first', async () => {
    const state = await atSea({ seaOpen: 2 })
    ops().showBarterBatch()
    for (const land of ['波斯', '日本', '西班牙', '暹罗', '琉球']) ops().barterSelTg(land)
    press('悉数成交')
    expect(state.treasury).toBe(300 + 14 + 22 + 18)
    ops().openBarter('暹罗')
    expect(isBarred('绸缎瓷器')).toBe(true)
    state.quarter++
    ops().openBarter('暹罗')
    press('绸缎瓷器')
    expect(state.treasury).toBe(354 + 12)
  })

  test('enemies, home provinces and lands that nobody knows stay away from the fair', async () => {
    const land = { morale: 50, unrest: 10 }
    const barterSel = ['乌有', '安南', '后金', '琉球', '苦夷']
    const state = await atSea({ dominions: { 安南: { ...land, status: 'annexed' }, 琉球: { ...land, status: 'vassal' } } }, { barterSel })
    ops().showBarterBatch()
    expect(text()).toContain('琉球（藩属）')
    expect(text()).not.toMatch(/安南|后金|建州|辽东/)
    press('悉数成交')
    expect(state).toMatchObject({ grain: 170, stats: { barter: 1 }, flags: { barterSel: ['安南', '后金', '琉球', '苦夷'] } })
    expect(logged).toEqual(['barterSel: nobody knows 乌有'])
    for (const unknown of ['后金', '乌有', 'constructor']) ops().barterAutoTg(unknown)
    expect(state.flags.barterAuto).toBeUndefined()
  })

  test.each([
    [39, 0.02],
    [40, 0],
  ])('the enemy buys in secret after secret talks; a police of %i lets him gain %d', async (intel, gained) => {
    const state = await atSea({ intel, enemyRate: 0.5 })
    ops().openBarter('建州')
    ops().barterDo('sell')
    expect([state.grain, text().includes('粒米寸铁')]).toEqual([200, true])
    state.flags.jianPeace = 1
    ops().openBarter('建州')
    press('粜粮密渠')
    expect(state).toMatchObject({ grain: 170, treasury: 322, wenguan: 58 })
    expect(state.enemyRate - 0.5).toBeCloseTo(gained)
  })
})

describe('the coast', () => {
  test.each<[string, Partial<GameState>, number, number]>([
    ['a closed sea', {}, 1, 18],
    ['an open one', { seaOpen: 2 }, 1, 13],
    ['closed, hated and without ships', { foreign: 20 }, 0, 21],
    ['open, welcomed and guarded', { seaOpen: 2, foreign: 60 }, 3, 10],
  ])('%s: what pirates dare after a quarter', async (_, changes, men, dare) => {
    const state = await atSea(changes, {}, men)
    for (const province of Object.values(state.provinces)) province.unrest = 40
    await settle('haifenTick')
    expect(state.seaMind).toEqual({ wokou: dare })
  })

  /** Quarters with the same state until something of the kind is told. */
  async function until(told: RegExp): Promise<string> {
    const before = JSON.stringify(reign())
    for (let i = 0; i < 200; i++) {
      const lines = await settle('haifenTick')
      if (told.test(lines)) return lines
      Object.assign(reign(), JSON.parse(before))
    }
    throw new Error(`never told: ${told}`)
  }

  test('a garrison decides whether pirates land', async () => {
    for (const [men, outcome] of [
      [1.5, /守军邀击/],
      [1.4, /登岸焚掠/],
    ] as const) {
      const state = await atSea({ seaMind: { wokou: 62 } })
      for (const name of ['浙江', '广东', '山东', '南直隶', '琼州']) state.provinces[name]!.lostTo = 'zei'
      state.forces.ming = [fleet(men)]
      expect(await until(/【福建】海，/)).toMatch(outcome)
    }
  })

  test('the great raid comes once in a calendar year; what cannot be ordered says why', async () => {
    const state = await atSea({ seaMind: { wokou: 100 }, quarter: 1 }, { taiwanRetaken: 1 }, 1)
    for (const province of Object.values(state.provinces)) province.lostTo = 'zei' // nowhere to land
    const raids: number[] = []
    for (const [year, quarter] of [
      [1631, 1],
      [1631, 4],
      [1632, 1],
    ] as const) {
      Object.assign(state, { year, quarter, seaMind: { wokou: 100 } })
      await settle('haifenTick')
      raids.push(state.flags._wokouBigQ!)
    }
    expect(raids).toEqual([16311, 16311, 16321])
    const { raise } = await import('../www/core/shell/scene')
    raise('greatRaid')
    ops().showMain()
    expect(heading()).toContain('倭寇大入犯')
    expect([isBarred('命水师'), isBarred('诏开海市')]).toEqual([true, true])
    press('严守海岸')
    expect(state).toMatchObject({ treasury: 294, seaMind: { wokou: 90 } })
  })

  test('the Dutch pay while they are there', async () => {
    const state = await atSea({ seaMind: { wokou: 0 } }, { helMarket: 1 })
    expect(await settle('haifenTick')).toContain('太仓+3万')
    state.flags.taiwanRetaken = 1
    const { treasury } = state
    await settle('haifenTick')
    expect([treasury, state.treasury]).toEqual([303, 303])
  })
})
