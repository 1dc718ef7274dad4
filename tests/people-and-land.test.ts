import { beforeEach, describe, expect, test } from 'vitest'
import type { Report } from '../www/core/report'
import type { GameState } from '../www/core/state'
import type { ProvinceRecord } from '../www/realm/provinces/province'
import { buttons, heading, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// What the emperor orders for a province's people, fields and great families, and what they do by themselves.

beforeEach(async () => {
  await newDevice()
  await import('../www/realm/provinces/people')
})
const province = (name: string): ProvinceRecord => reign().provinces[name]!
const rich = { treasury: 1000, grain: 1000, energy: 90, authority: 60, gentry: 50, partyHeat: 10 }
const barredWhy = (words: string): string => buttons().find((button) => button.textContent!.includes(words))?.title ?? `no button ${words}`

/** The next chances are all missed, or all taken. */
async function fate(lucky: boolean): Promise<void> {
  const { random, seedWith } = await import('../www/core/random')
  for (let seed = 1; ; seed++) {
    seedWith(seed)
    if ([random(), random(), random()].some((drawn) => drawn < 0.06 !== lucky)) continue
    return seedWith(seed)
  }
}
async function settle(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<string> {
  const { newReport } = await import('../www/core/report')
  if (Object.keys(changes).length) await rule(changes, flags)
  const report: Report = newReport()
  ops().settleLocal(report)
  return report.lines.map((line) => line.text).join('\n')
}

describe('fields', () => {
  test('山东 is reclaimed: panel, treasury and the next quarter agree', async () => {
    await rule({ ...rich, courtDone: true })
    ops().tapLand('山东')
    press('垦荒')
    expect([reign().treasury, reign().grain, reign().energy]).toEqual([988, 980, 86])
    expect(notice()).toContain('田亩所养拓至 1574.1 万口（第 1 垦')
    ops().doKenhuang('山东')
    expect([notice(), reign().treasury]).toEqual(['此地今岁已行垦荒——畚锸方兴，不可再扰，来岁再议。', 988])
    reign().year++
    ops().doKenhuang('山东')
    expect(province('山东')).toMatchObject({ kenhuang: 2, _kenBoost: 12 })
    press('收起')
    press('季末结算')
    expect(text()).toMatch(/结存976 → .*960 → /)
    expect(province('山东')._kenBoost).toBe(11)
  })

  test('farming feeds no more than the fields do, and takes nobody away', async () => {
    await rule({ ...rich, authority: 20, intel: 10 })
    province('山东').popN0 = 1000
    province('山东').popN = 1400
    ops().doQuanNong('山东')
    expect(province('山东')).toMatchObject({ popN: 1400, _qnBoost: 4 })
    expect(notice()).toMatch(/户口\+0 万.*约四季.*×0.6/)
  })

  test('a decree for all provinces names its price first, and takes only whom it can pay', async () => {
    await rule({ ...rich, treasury: 40 })
    province('河南').kenYear = reign().year
    ops().openTreasury()
    press('通饬垦荒')
    expect(text()).toMatch(/国库 36 万.*今岁已垦河南/)
    press('垦荒 3 省')
    expect([reign().treasury, reign().grain, reign().energy]).toEqual([4, 940, 89])
    expect(Object.values(reign().provinces).filter(({ kenhuang }) => kenhuang)).toHaveLength(3)
    ops().kenAllProvinces()
    expect(notice()).toContain('今岁已诏垦荒')
  })

  test.each([
    ['xiuAllProvinces', '缮城 16 省', { treasury: 968, energy: 86 }],
    ['kenAllProvinces', '垦荒 16 省', { treasury: 808, grain: 680, energy: 84 }],
  ] as const)('%s', async (decree, button, left) => {
    await rule(rich)
    province('山东').fort = 9.9
    ops()[decree]()
    press(button)
    expect(reign()).toMatchObject(left)
    expect(province('山东').fort).toBe(decree === 'xiuAllProvinces' ? 10 : 9.9)
  })
})

test('an industry is opened to the third level, and sold for a third of its price', async () => {
  await rule({ treasury: 100 })
  for (let i = 0; i < 4; i++) ops().guanyingTou('kuang')
  expect([reign().treasury, notice()]).toEqual([10, '官营矿冶已至三级——官营之业，过则扰民，止于此。'])
  ops().guanyingChe('kuang')
  ops().guanyingTou('constructor')
  expect([reign().treasury, reign().guanying]).toEqual([20, { kuang: 2 }])
})

describe('resettlement', () => {
  const crowded = async (changes: Partial<GameState> = {}): Promise<void> => {
    await rule({
      ...rich,
      officials: [someone({ graft: 60 })],
      dominions: { 安南: { status: 'vassal', morale: 50, unrest: 50, pop: 40 } },
      ...changes,
    })
    Object.assign(province('浙江'), { popN0: 1000, popN: 1215 })
  }

  test('those who leave are more than those who arrive', async () => {
    await crowded()
    ops().showYimin('浙江')
    press('迁往 安南')
    expect(province('浙江').popN).toBe(1205)
    expect(reign().dominions.安南).toMatchObject({ pop: 48, unrest: 53, _raidTax: 3 })
    expect([reign().treasury, reign().grain, heading()]).toEqual([980, 970, '移民实边 · 自浙江'])
    expect(barredWhy('迁往 安南')).toBe('此省户口未至人满。')
    ops().yiminDo('浙江', 'dom', '安南')
    expect(reign().treasury).toBe(980)
  })

  test('nobody is moved out of what fell with the capital, and no field is measured there', async () => {
    await crowded({ nanming: true })
    Object.assign(province('浙江'), { occupied: true, jianbing: 50 })
    for (const order of ['showYimin', 'doQingzhang'] as const) {
      ops()[order]('浙江')
      expect([notice(), heading(), reign().treasury]).toEqual(['此地已陷，朝廷政令不行。', '', 1000])
    }
  })

  test('the standing order moves a batch a quarter, rests while paused, and can be withdrawn when nobody is crowded', async () => {
    const { newReport } = await import('../www/core/report')
    await crowded()
    ops().showYimin('浙江')
    press('下诏督办')
    press('暂停移民')
    ops()._yiminDubanTick(newReport())
    expect(province('浙江').popN).toBe(1215)
    press('重启移民')
    const report = newReport()
    ops()._yiminDubanTick(report)
    ops()._yiminDubanTick(report)
    expect([province('浙江').popN, report.lines.length]).toEqual([1205, 1])
    ops().showYimin('浙江')
    press('撤督办诏')
    expect(reign().flags._yiminDuban).toBeUndefined()
  })

  test.each([
    ['where soldiers were raised', 'integrated', { _dominion: 1 as const }, {}],
    ['that has become a province', 'province', { popN: 40, popN0: 40 }, { popN: 48, unrest: 53 }],
  ] as const)('a new land %s is offered once, and nobody is lost on paper', async (_, status, record, after) => {
    await crowded({ dominions: { 台湾: { status, morale: 50, unrest: 50, pop: 40 } } })
    reign().provinces.台湾 = { morale: 50, unrest: 50, fort: 3, tax: '无', ...record }
    ops().showYimin('浙江')
    expect(buttons().filter((button) => button.textContent!.includes('迁往 台湾'))).toHaveLength(1)
    press('迁往 台湾')
    expect(reign().dominions.台湾).toMatchObject({ pop: 48, _raidTax: 3 })
    expect(province('台湾')).toMatchObject(after)
  })

  test('without money it says so and moves nobody', async () => {
    const { newReport } = await import('../www/core/report')
    await crowded({ treasury: 19 })
    reign().flags._yiminDuban = 1
    const report = newReport()
    ops()._yiminDubanTick(report)
    expect([report.lines[0]!.text, province('浙江').popN]).toEqual([expect.stringContaining('本季罢迁'), 1215])
  })
})

describe('chieftains', () => {
  const reformable = async (changes: Partial<GameState> = {}): Promise<void> => {
    await rule({ ...rich, ...changes })
    province('贵州').unrest = 30
  }
  test('go quietly', async () => {
    await reformable()
    await fate(false)
    ops().doGaitu('贵州')
    press('颁诏改流')
    expect(province('贵州')).toMatchObject({ tusiGone: 1, tax: '53万石', unrest: 38, popN: 345 })
    expect([reign().treasury, reign().energy, reign().authority]).toEqual([988, 88, 61])
    ops().doGaituGo('贵州')
    expect(reign().treasury).toBe(988)
  })
  test('or rise: the garrison bleeds, and the band joins the one that is there', async () => {
    await reformable()
    reign().forces.rebels.贵州 = { name: '苗寇', men: 1, supply: 50, support: 50 }
    reign().forces.ming = reign().forces.ming.filter(({ prov }) => prov !== '贵州')
    await fate(true)
    ops().doGaituGo('贵州')
    expect(reign().forces.rebels.贵州).toMatchObject({ name: '苗寇', men: expect.any(Number) })
    expect(reign().forces.rebels.贵州!.men).toBeGreaterThanOrEqual(3)
    expect([province('贵州').unrest, notice()]).toEqual([52, expect.stringContaining('州县无兵')])
  })
})

test('a survey finds what was hidden, and never the last of it', async () => {
  await rule({ ...rich, authority: 44 })
  province('浙江').jianbing = 22
  ops().doQingzhang('浙江')
  expect(notice()).toContain('皇威不重')
  reign().authority = 45
  ops().doQingzhang('浙江')
  expect([province('浙江').jianbing, reign().gentry, reign().flags._ymStop]).toEqual([5, 49, { 浙江: reign().year }])
  ops().doQingzhang('浙江')
  expect(notice()).toContain('田亩尚清')
})

describe('great families', () => {
  test('the button names what they really yield, and the realm bears two harsh ways a quarter', async () => {
    await rule(rich)
    province('南直隶')._clanN = 2
    ops().showClan('南直隶')
    press('惩治夺产（国库+16万）')
    expect([reign().treasury, province('南直隶')._clanN]).toEqual([1016, 3])
    ops().clanAct('辽东', 'zheng')
    expect(reign().treasury).toBe(1020)
    ops().clanAct('浙江', 'cheng')
    expect([reign().treasury, notice()]).toEqual([1020, expect.stringContaining('两遣')])
    ops().clanAct('浙江', 'fu')
    expect(reign().treasury).toBe(1013)
  })

  test('the richest of the realm pay, as many as the quarter still bears, and close their doors', async () => {
    await rule({ ...rich, gentry: 21 })
    ops().clanAct('浙江', 'cheng')
    reign().gentry = 21
    ops().showClan('山东')
    press('通饬天下捐输')
    press('派捐 1 省')
    expect([reign().gentry, reign().energy, notice()]).toEqual([19, 87, expect.stringContaining('南直隶（+18万）')])

    reign().quarter = 2
    reign().gentry = 20
    ops().clanAct('山东', 'zheng')
    reign().gentry = 11 // a quarrel elsewhere
    ops().clanAct('山西', 'zheng')
    expect(notice()).toContain('士绅闭户不应')
  })
})

describe('by themselves', () => {
  test('families swallow land, faster where they are strong, slower under an able 布政使', async () => {
    await settle({ officials: [someone({ graft: 60, post: '福建', postRole: '布政使', ability: 80 }), someone({ graft: 60 })] })
    expect([province('浙江').jianbing, province('福建').jianbing, province('台湾府').jianbing]).toEqual([55.7, 42.4, expect.any(Number)])
  })

  test('annexation is warned of once, and again after a fall', async () => {
    await rule()
    const warned = async (jianbing: number): Promise<boolean> => {
      province('浙江').jianbing = jianbing
      return (await settle()).includes('浙江兼并日甚')
    }
    expect([await warned(80), await warned(85), await warned(50), await warned(81)]).toEqual([true, false, false, true])
  })

  test.each<[string, number, Partial<GameState>, Partial<GameState>]>([
    ['order feeds the crafts', 60, { people: 61, baigong: 50, armsQ: 11 }, { baigong: 51, armsQ: 10 }],
    ['unrest ruins them', 62, { people: 90, baigong: 50, armsQ: 4 }, { baigong: 48, armsQ: 4 }],
    ['without work they rob', 62, { baigong: 16, shaanxi: 4.5 }, { baigong: 14, shaanxi: 4.5 }],
  ])('%s', async (_, unrest, changes, after) => {
    await rule({ ...changes, flags: {} })
    for (const each of Object.values(reign().provinces)) Object.assign(each, { unrest, clan: 50, tusiGone: 1 })
    await settle()
    expect(reign()).toMatchObject(after)
  })

  test('what was noted for a quarter is forgotten two quarters later, relief after a year', async () => {
    await rule({ year: 1630, quarter: 1 })
    const kept = { fm_山东_1629_4: true, relieved_16292: [], clan_山东_16301: 1, clan_taken: 1 }
    Object.assign(reign().flags, kept, { fm_山东_1629_3: true, fmD_安南_1628_4: true, relieved_16291: [], clan_山东_16293: 1, clanSeize_16293: 2 })
    await settle()
    expect(Object.keys(reign().flags).filter((key) => /^(fm|relieved|clan)/.test(key))).toEqual(Object.keys(kept))
  })
})
