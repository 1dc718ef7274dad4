import { beforeAll, describe, expect, test } from 'vitest'
import type { QuarterStamp } from '../www/core/calendar'
import type { Known } from '../www/core/ops'
import type { Report } from '../www/core/report'
import type { GameState } from '../www/core/state'
import type { ArmyUnit } from '../www/military/register/army'
import type { OfficialRecord } from '../www/officials/register/official'
import type { ProvinceRecord } from '../www/realm/provinces/province'
import { buttons, calmReign, dismiss, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The realm's money: what a quarter brings and costs, what the settlement books, what the revenue ministry can order.

beforeAll(async () => {
  await newDevice()
  press('已阅读并同意')
  await import('../www/officials/offices')
  await import('../www/military/register')
  await import('../www/realm/treasury')
  await import('../www/court/memorials')
  await import('../www/court/season')
})

async function offer(operations: Partial<Known>): Promise<void> {
  const { offer } = await import('../www/core/ops')
  offer(operations)
}
/** these measures have been enacted */
async function enact(...measures: string[]): Promise<void> {
  await offer({ TECH_INDEX: Object.fromEntries(measures.map((measure, at) => [measure, { branch: 'test', level: 0, at }])) })
  reign().tech = { points: 0, tree: {}, picks: { test: { 0: measures.map((_, at) => at) } } }
}

const official = (more: Partial<OfficialRecord> = {}): OfficialRecord => someone({ name: '毕自严', pos: '观政', loyalty: 60, graft: 25, ...more })
const minister = (more: Partial<OfficialRecord> = {}) => official({ id: 'hubu', pos: '户部尚书', ...more })
const province = (more: Partial<ProvinceRecord> = {}): ProvinceRecord => ({ pop: '800万', morale: 60, unrest: 30, fort: 5, tax: '90万石', ...more })
const unit = (more: Partial<ArmyUnit> = {}): ArmyUnit => ({ id: 'ying', name: '营兵', kind: 'bu', men: 1, supply: 50, morale: 50, vet: 0, ...more })

/** the emperor's own armies, among enemies who keep quiet */
const armies = (...ming: ArmyUnit[]): GameState['forces'] => ({ ming, rebels: {}, qing: { name: '后金八旗', men: 14, supply: 72, support: 58 } })

/** a small realm in which nothing is special, with whatever the case needs */
function realm(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): GameState {
  calmReign({
    officials: [official()],
    provinces: { 福建: province() },
    forces: armies(),
    people: 60,
    treasury: 100,
    grain: 100,
    energy: 50,
    ...changes,
    flags,
  })
  return reign()
}

async function report(): Promise<Report> {
  const { newReport } = await import('../www/core/report')
  return newReport()
}
/** runs steps of the settlement and gives what they have told */
async function settle(
  ...steps: ('balanceTreasury' | 'growPopulation' | 'feelTaxes' | 'settleGranary' | 'bookYields' | 'spoilGrain' | 'fillPurse')[]
) {
  const told = await report()
  for (const step of steps) ops()[step]!(told)
  return told
}
const words = ({ lines }: Report): string => lines.map((line) => line.text).join('\n')

describe('what a province pays', () => {
  const yieldOf = async (name: string): Promise<number> => {
    const { provinceYield } = await import('../www/realm/treasury/yield')
    return Math.round((provinceYield(name)?.silver ?? 0) * 10) / 10
  }

  test.each<[string, number, Partial<ProvinceRecord>, Partial<GameState>?]>([
    ['a quiet one', 82.2, {}],
    ['half its people are gone', 41.1, { popN: 400, popN0: 800 }],
    ['a offer that forgot the first count', 82.2, { popN: 800 }],
    ['the newest fields pay nothing yet', 117.7, { popN: 1600, popN0: 800, _kenBoost: 3, kenhuang: 2 }],
    ['a second year of drought', 25.9, { disaster: '旱灾', disasterLv: '严重', disasterYrs: 2 }],
    ['laid waste', 28.8, { ruin: 200 }],
    ['honest officials', 91.4, {}, { officials: [official({ post: '福建', postRole: '巡抚', graft: 0 })] }],
    ['thieves whom the secret police watches', 74.9, {}, { officials: [official({ post: '福建', postRole: '巡抚', graft: 100 })], intel: 80 }],
    ['a quota without a number', 0, { tax: '薄' }],
    ['lost to rebels', 0, { lostTo: 'zei' }],
    ['held by the western rebels', 0, { daxi: 1 }],
    ['a new land', 0, { _dominion: 1 }],
  ])('%s', async (_, silver, changes, more) => {
    realm({ provinces: { 福建: province(changes) }, ...more })
    expect(await yieldOf('福建')).toBe(silver)
  })

  test('rebels, refusals and native chiefs each leave a part, and the yield says which', async () => {
    realm({ provinces: { 云南: province() } })
    reign().forces.rebels.云南 = { name: '土寇', men: 3, supply: 0, support: 0 }
    await offer({ zsProvTaxK: () => 0.25 })
    const { provinceYield } = await import('../www/realm/treasury/yield')
    expect(provinceYield('云南')!.factors).toMatchObject({ chiefs: 0.3, rebels: 0.25, strike: 0.25, distance: 0.88, disaster: 1 })
    await offer({ zsProvTaxK: () => 1 })
  })

  test('Liaodong pays when it is won back, the south-east less while its gentry are courted', async () => {
    realm({ gentry: 61, provinces: { 辽东: province({ lostAtStart: 1 }), 浙江: province() } })
    expect(await yieldOf('辽东')).toBe(0)
    reign().flags.liaoRetaken = 1
    expect(await yieldOf('辽东')).toBeGreaterThan(50)
    const courted = await yieldOf('浙江')
    reign().flags._ymStop = { 浙江: 1623 }
    expect(courted / (await yieldOf('浙江'))).toBeCloseTo(0.9, 2)
  })
})

test.each([
  ['a middling court', 81, { authority: 65, partyHeat: 20, wenguan: 50 }, 5, { graft: 30, loyalty: 55 }],
  ['a court that obeys', 100, { authority: 100, partyHeat: 0, wenguan: 90 }, 6, { graft: 10, loyalty: 90 }],
  ['nobody listens', 25, { authority: 0, partyHeat: 100, wenguan: 5 }, 0, { graft: 60, loyalty: 30 }],
])('edicts: %s', (_, rate, meters, boards, character) => {
  const liubu = Object.fromEntries([...'吏户礼兵刑工'].slice(0, boards).map((board) => [board, 'x']))
  realm({ ...meters, liubu, officials: [official(character)] })
  expect(ops().edictRate!()).toBe(rate)
})

describe('revenue', () => {
  const income = (): number => ops()._calcSeasonIncome!().income

  test('never falls below what forty bring, whoever heads the ministry', () => {
    realm({ provinces: {}, gentry: 40 })
    const unled = income()
    realm({ provinces: {}, gentry: 40, officials: [minister()] })
    expect(income()).toBe(unled)
  })

  test('a levy on the south is felt in the two quarters after it, across the new year', () => {
    realm({ year: 1630, quarter: 4, gentry: 100 })
    const regular = income()
    ops().treasuryAct!('queshui')
    reign().gentry = 100
    const felt = [income()]
    for (const quarter of [1, 2, 3]) {
      Object.assign(reign(), { year: 1631, quarter })
      felt.push(income())
    }
    expect(felt.map((silver) => silver < regular)).toEqual([false, true, true, false])
  })

  test('the tax tier scales neither salt nor what reforms bring', async () => {
    realm({ gentry: 100 }, { saltLv: 3 })
    await enact('qingzhang')
    const added = 16 + 4
    const regular = income() - added
    reign().taxRate = 4
    expect(income() - added).toBe(Math.round(1.38 * regular))
  })

  test('a regency whose prince has died is over, and brings nothing more', async () => {
    const prince = { id: 'p1', name: '朱慈烺', dead: false }
    realm({}, { taiziNJ: 1, _njId: 'p1' })
    await offer({ _njWho: () => prince, _njClear: () => void delete reign().flags.taiziNJ })
    const governed = income()
    prince.dead = true
    expect([governed - income(), reign().flags.taiziNJ]).toEqual([8, undefined])
  })
})

describe('pay', () => {
  test('a whole quarter of it', () => {
    realm({ forces: armies(unit({ men: 40, vet: 1 })), clanBloat: 0.1 }, { clanCut: 1 })
    const { payTroops, ration, payBase, clanPay, pay } = ops()._seasonPay!()
    // little revenue: the clan claims its least, 10
    expect({ payTroops, ration, payBase, clanPay, pay }).toEqual({ payTroops: 75, ration: 45, payBase: 61, clanPay: 6, pay: 136 })
  })

  test.each(['normal', 'iron'] as const)('%s: the parts that the report names make up the whole', async (diff) => {
    realm({ diff, forces: armies(unit({ men: 40 })) })
    const told = await settle('settleGranary')
    ops().tellAccounts!(told)
    const [, pay, parts] = /军俸 <b>(\d+)<\/b>（([^，]+)含宗禄/.exec(words(told))!
    const sum = parts!.match(/[\d.]+/g)!.reduce((all, part) => all + Number(part), 0)
    expect(sum).toBeCloseTo(Number(pay), 0)
  })

  test.each<[string, Partial<ArmyUnit>, number, number]>([
    ['foot', {}, 168, 100],
    ['its province feeds it', { _local: 1 }, 37, 35],
    ['heavy horse, the best there is', { kind: 'qi', cavType: 'zhong', vet: 3, zhanli: 95 }, 570, 356],
    ['the same on light horses', { kind: 'qi', cavType: 'qing', vet: 3, zhanli: 95 }, 394, 247],
    ['the northern frontier always rides in armour', { id: 'sanbian', kind: 'qi', cavType: 'qing' }, 291, 182],
    ['firearms are paid as such, counted as foot', { kind: 'shenji' }, 272, 100],
    ['a kind that nobody knows', { kind: 'xiangbing' as 'bu' }, 168, 100],
  ])('a hundred: %s', (_, more, silver, grain) => {
    realm({ forces: armies(unit({ men: 100, ...more })) })
    const { payTroops, ration, men } = ops()._seasonPay!()
    expect([payTroops, ration, men.all, men.bu + men.qi]).toEqual([silver, grain, 100, 100])
  })

  test.each<[GameState['flags'], number]>([
    [{}, 10],
    [{ clanCut: 3 }, 2],
    [{ clanCut: 5 }, 2],
    [{ clanCut: 3, ironman: 1 }, 5],
  ])('the clan after %j', (flags, clanPay) => {
    realm({}, flags)
    expect(ops()._seasonPay!().clanPay).toBe(clanPay)
  })
})

test('grades: what a unit has earned, and what a broken save says', () => {
  const { _vetOf, _zhanliOf } = ops()
  const grade = (more: Partial<ArmyUnit>) => _vetOf!(unit({ vet: undefined, ...more }))
  expect([grade({ id: 'guanning', kind: 'qi' }), grade({ kind: 'qi', _garrison: 1 }), grade({ _garrison: 1 }), grade({})]).toEqual([2, 1, 0, 1])
  expect([2.6, 7, -1, 'x' as unknown as number].map((vet) => grade({ vet }))).toEqual([3, 3, 0, 1])
  expect([undefined, 19.5, 44.4, 95].map((zhanli) => _zhanliOf!({ zhanli }).name)).toEqual(['新募', '堪战', '堪战', '王牌'])
})

describe('the settlement', () => {
  test('books what the ministry showed, whatever happens after the press', async () => {
    realm({ gentry: 80 })
    const { income } = ops()._calcSeasonIncome!()
    const told = await report()
    ops().assessQuarter!(told)
    reign().gentry = 10
    ops().balanceTreasury!(told)
    expect(told.books.revenue).toBe(income)
    expect(reign().treasury).toBe(100 + income - told.books.pay)
  })

  test.each<[string, Partial<OfficialRecord>, number, string | undefined]>([
    ['a thief', { graft: 95 }, 0.18, 'hubu'],
    ['a careful one', { graft: 55 }, 0.02, 'hubu'],
    ['an honest one', { graft: 54 }, 0, undefined],
    ['a thief in jail', { graft: 95, jailed: 1 }, 0, undefined],
  ])('the minister keeps a share, and his name stands beside it: %s', async (_, character, share, thief) => {
    realm({ officials: [minister(character)] }, { _huSkim: 9, _huSkimBy: 'his predecessor' })
    const { revenue, pay } = (await settle('balanceTreasury')).books
    const kept = Math.round(share * revenue * 10) / 10
    expect([reign().flags._huSkim, reign().flags._huSkimBy]).toEqual([kept, thief])
    expect(reign().treasury).toBeCloseTo(100 + revenue - pay - kept, 5)
  })

  test.each<[string, number, Partial<ProvinceRecord>, Partial<ProvinceRecord>, boolean?]>([
    ['grows under light taxes', 0, { popN: 300 }, { popN: 300.9 }],
    ['new fields feed half as many more', 0, { popN: 400, _kenBoost: 1 }, { popN: 401.8, _kenBoost: undefined }],
    ['not where there is unrest', 0, { popN: 300, unrest: 60, _kenBoost: 2 }, { popN: 300, _kenBoost: 2 }],
    ['shrinks under heavy ones', 4, { popN: 300, unrest: 60 }, { popN: 299.1 }],
    ['more than the fields feed', 0, { popN: 540 }, { popN: 540, refugees: 0.4 }, true],
    ['whom an older reign has beyond them may stay', 1, { popN: 600 }, { popN: 600, refugees: 0.2 }, true],
    ['heavy taxes leave no beggars', 4, { popN: 600 }, { popN: 598.2 }],
    ['common taxes only use up the new fields', 2, { popN: 300, lostTo: 'zei', _kenBoost: 1 }, { popN: 300, _kenBoost: undefined }],
  ])('the people: %s', async (_, taxRate, before, after, told = false) => {
    realm({ taxRate, provinces: { 河南: province({ popN0: 400, ...before }) } })
    const { lines } = await settle('growPopulation')
    const { popN, _kenBoost, refugees } = reign().provinces.河南!
    expect({ popN, _kenBoost, refugees }).toEqual({ _kenBoost: undefined, refugees: undefined, ...after })
    expect(lines.length > 0).toBe(told)
  })

  test.each([
    [0, 94, 95],
    [0, 98, 95],
    [1, 60, 61],
    [2, 98, 98],
    [3, 1, 0],
    [4, 60, 55],
  ])('tier %i: the people go from %i to %i', async (taxRate, before, after) => {
    realm({ taxRate, people: before, officials: [1, 2, 3, 4].map(() => official()) })
    await settle('feelTaxes')
    expect(reign().people).toBe(after)
    const greedier = reign().officials.filter(({ graft }) => graft === 27).length
    expect([greedier, reign().provinces.福建!.unrest]).toEqual([taxRate === 4 ? 3 : 0, { 0: 29, 3: 32, 4: 32 }[taxRate] ?? 30])
  })

  test('a new emperor is spared the hungry spring', async () => {
    const harvests: number[] = []
    for (const year of [1629, 1630]) {
      realm({ year })
      harvests.push((await settle('settleGranary')).books.harvest)
    }
    expect(harvests).toEqual([59, 35])
  })

  test('an empty granary starves armies and people, and the account still tells the whole gap', async () => {
    realm({ grain: 5, army: 50, forces: armies(unit({ men: 100, supply: 8 })) })
    const told = await settle('settleGranary')
    const { grain, army, people, forces } = reign()
    expect({ grain, army, people, supply: forces.ming[0]!.supply }).toEqual({ grain: 0, army: 47, people: 58, supply: 5 })
    ops().tellAccounts!(told)
    expect(words(told)).toContain('净 <b>-77</b>')
  })

  test('the ministry tells beforehand what the granary gains and loses', async () => {
    realm({ grain: 400, forces: armies(unit({ men: 20, _garrison: 1 })) })
    ops().openTreasury()
    const foretold = Number(/漕粮·季末约（[^）]+）([+-][\d.]+)/.exec(text())?.[1])
    await settle('settleGranary', 'bookYields', 'spoilGrain')
    expect(reign().grain - 400).toBeCloseTo(foretold)
  })

  test('and what the extra levies will take', async () => {
    realm({ year: 1640, quarter: 2, treasury: 200 }) // only the first quarter's report names it
    ops().openTreasury()
    const foretold = Number(/三饷（[^）]+）(-[\d.]+)/.exec(text())?.[1])
    const { chargeLevies } = await import('../www/court/season/events/crises/quarter/levies')
    chargeLevies(await report())
    expect(reign().treasury - 200).toBeCloseTo(foretold)
  })

  test('what he has ordered for good stands in the forecast too', async () => {
    const provinces = {
      福建: province({ bld: { chuanwu: 4 }, popN: 3000, popN0: 900 }),
      河南: province({ disaster: '旱灾', disasterLv: '中等', unrest: 80 }),
      辽东: province({ popN: 100, popN0: 900 }),
    }
    const minPol = { 户: { id: 'juanmian', left: 5 }, 兵: { id: 'changkao', left: 5 } }
    const forces = armies(unit({ men: 9, prov: '河南' }))
    realm(
      { treasury: 300, grain: 300, provinces, forces, minPol, officials: [minister()], liubu: { 户: 'hubu' } },
      { weizheng: { relief: true }, dingeN: 4, _autoJiao: { 河南: 'bian' }, _yiminDuban: 1, liaoRetaken: 1 },
    )
    const forecast = (): [silver: string | undefined, grain: string | undefined] => {
      ops().openTreasury()
      return [/常例（([^）]+)，季末出库/.exec(text())?.[1], /督剿移民\d+/.exec(text())?.[0]]
    }
    expect(forecast()).toEqual(['部务7、委政15、督剿28、移民20、督造15', '督剿移民50'])
    const told = await report()
    for (const step of ['settleMinistryPolicies', '_autoJiaoTick', '_yiminDubanTick', 'buildShipQuota', 'relieveByMinistry'] as const)
      ops()[step]!(told)
    expect([300 - reign().treasury, 300 - reign().grain]).toEqual([85, 50])
    Object.assign(reign(), { treasury: 3, grain: 0 })
    expect(forecast()).toEqual(['部务3', undefined]) // nothing else can be paid
  })

  test('what is due every quarter stands in the forecast, and each account names all that makes it up', async () => {
    const { tree } = ops().loadMeta()
    tree.cang = 1
    const forces = armies(unit({ men: 60 }))
    const dominions = { 朝鲜: { status: 'vassal' } as never }
    const officials = [official({ id: 'general', jue: { hao: '靖边', rank: '伯' } })]
    const huangLing = { state: 'building', progress: 0, name: '思陵', owner: 'self', pausedN: 0 } as const
    realm(
      {
        year: 1660,
        treasury: 300,
        provinces: { 福建: province({ welfare314: { yaoju: 2 } }), '京师(北直隶)': province() },
        forces,
        dominions,
        officials,
        policies: { jinhua: true },
        garrisons: { jizhou: { zb: 'general' } },
      },
      { _czStopForever: 1, huangLing, work_sandian: 1 },
    )
    ops().openTreasury()
    const foretold = Number(/合计·季末约([+-][\d.]+)/.exec(text())?.[1])
    const told = await settle('balanceTreasury', 'settleGranary', 'fillPurse')
    for (const step of ['welfareTick', 'garrisonTick', 'settleMerit', 'worksTick', 'lingTick', 'growCourtCosts', 'tellAccounts'] as const)
      ops()[step]!(told)
    delete tree.cang
    expect(reign().treasury - 300).toBeCloseTo(foretold)
    const accounts = words(told).match(/(岁入|田赋本色).*→.*<\/b>/g)!
    expect(accounts.join()).toMatch(/节用减亏.*远戍/)
    for (const account of accounts) {
      const [parts, left] = account.replace(/（.*?）|<.*?>/g, '').split('→')
      const sum = [...parts!.matchAll(/(−?)[^\d−]*([\d.]+)/g)].reduce((all, [, less, part]) => all + Number(part) * (less ? -1 : 1), 0)
      expect(sum).toBeCloseTo(Number(/[+-][\d.]+/.exec(left!)))
    }
  })

  test.each([
    [120, 0, 120],
    [200, 0, 198],
    [5000, 0, 4982],
    [5000, 7, 4999],
    [200, 4, 199],
    [130, 7, 130],
    [200, 4, 198, 'rebels'],
  ])('of %i with %i raised granaries %i keep (lost to: %s)', async (grain, aocang, left, lostTo?: string) => {
    realm({ grain, provinces: { 山东: province({ bld: { aocang }, lostTo }) } })
    await settle('spoilGrain')
    expect(reign().grain).toBe(left)
  })

  test('reforms bring less in a harder reign, and nobody pays what he has not', async () => {
    const brought: number[][] = []
    for (const diff of ['easy', 'normal', 'hard'] as const) {
      realm({ diff, treasury: 0, energy: 0 })
      await enact('caoyun', 'yanzheng', 'xinjun', 'mubing')
      await settle('bookYields')
      brought.push([reign().grain - 100, reign().treasury])
    }
    expect(brought).toEqual([
      [5, 2],
      [4, 2],
      [3, 1],
    ])
    reign().treasury = -30
    await enact('xinjun')
    await settle('bookYields')
    expect(reign().treasury).toBe(-30)
  })

  test.each([
    ['easy', 6, 10],
    ['normal', 5, 8],
    ['hard', 3, 5],
  ] as const)('what a reform promises on the level %s is what it yields', async (diff, silver, grain) => {
    const { TECH_TREE } = await import('../www/realm/reforms/table')
    const measures = Object.values(TECH_TREE).flatMap(({ levels }) => levels.flat())
    const noteOf = (wanted: string): string => measures.find(({ id }) => id === wanted)!.note
    realm({ diff })
    await enact('piaohao', 'fanshu')
    expect([noteOf('piaohao'), noteOf('fanshu')].join()).toMatch(new RegExp(`每季 银\\+${silver}万.*每季 粮\\+${grain}万石`))
    expect(words(await settle('bookYields'))).toMatch(new RegExp(`番薯\\+粮${grain}、官设会票\\+银${silver}`))
  })

  test('the lecture never takes his last strength', async () => {
    for (const [before, after] of [
      [2, 2],
      [3, 1],
    ]) {
      realm({ energy: before })
      const told = await settle('bookYields')
      expect([reign().energy, words(told).includes('经筵')]).toEqual([after, after !== before])
      expect([told.books.yields, words(told).includes('漕仓')]).toEqual([[], false]) // it fills no vault
    }
  })

  test('a palace that the purse cannot feed grumbles', async () => {
    realm({ neichu: 0, seaOpen: 3, policies: { huangzhuang: true, jinhua: true }, treasury: 4 }, { _seizeThisQ: 25 })
    const told = await settle('fillPurse')
    expect([reign().neichu, told.books.purse, words(told).includes('本季停支')]).toEqual([2 + 5 + 2 + 3 - 2, 12, true])
    reign().neichu = 30
    ops().tellPalaceCosts!(told)
    expect(words(told)).toContain('（本季内帑 0→30）')
  })
})

describe('what comes and goes every quarter without a line of its own', () => {
  type Step = 'pressureTick' | 'crisisTick' | 'tiqiTick' | 'worksTick' | 'louguiTick' | 'p6Tick' | 'yaliTick'
  test.each<[Step, string, Partial<GameState>, GameState['flags']?]>([
    ['pressureTick', '江南逋赋（国库-14万）', { year: 1640, quarter: 2 }, { pres: { buffu: 2 } }],
    ['crisisTick', '垫解三饷（国库-4万）', { year: 1638, quarter: 4 }],
    ['tiqiTick', '缇骑马费（内帑-1万）', { tiqis: [{ fu: '西安府', kind: 'watch', q: 16301 as QuarterStamp }] }],
    ['worksTick', '边墙岁修（国库-3万）', {}, { work_bianqiang: 1 }],
    ['louguiTick', '刮平斛面（粮+1万石）', {}, { _geLinjian: 1 }],
    ['p6Tick', '捐纳（国库+3万）', {}, { _juanOpen: 3 }],
    ['yaliTick', '陋规归公（国库+2万）', { year: 1632, quarter: 2 }, { lougui: '厘' }],
  ])('%s: the accounts name %s', async (step, told, changes, flags) => {
    const awake = { pressAt: 0, _czFromQ: 0 } as GameState['flags']
    await rule({ treasury: 300, grain: 300, neichu: 50, ...changes }, { ...awake, ...flags })
    const purses = () => [reign().treasury, reign().neichu, reign().grain]
    const before = purses()
    const quarter = await report()
    const { seedWith } = await import('../www/core/random')
    seedWith(1)
    ops()[step](quarter)
    expect(quarter.sundries).toContain(told)
    const moved = purses().reduce((sum, now, i) => sum + now - before[i]!, 0)
    expect(moved).toBeCloseTo(Number(/[+-][\d.]+/.exec(told)))
    ops().tellSundries(quarter)
    expect(quarter.lines.pop()).toMatchObject({ kind: 'finance', text: expect.stringContaining(told) })
  })
})

describe('the revenue ministry', () => {
  const shown = (label: RegExp): number => Number(text().match(label)?.[1])
  const button = (words: string) => buttons().find(({ textContent }) => textContent!.includes(words))!

  test('the next report books the revenue and the pay that the screen showed', async () => {
    await rule({ courtDone: true })
    press('国库太仓')
    const common = shown(/田赋商税实收(\d+)/)
    press('横征暴敛')
    const revenue = shown(/田赋商税实收(\d+)/)
    const pay = shown(/军俸基干（.*?）(\d+)/)
    expect(revenue).toBeGreaterThan(common * 1.3)
    dismiss()
    press('季末结算')
    expect(text()).toContain(`太仓：岁入 ${revenue} − 军俸 ${pay}（`)
  })

  test('whoever changes the taxes too often is no longer believed', () => {
    realm({ year: 1630, quarter: 1, authority: 70, wenguan: 70, people: 60, gentry: 60, energy: 50 }, { _taxHist: [(1627 * 4 + 1) as never] })
    ops().openTreasury!()
    const prices = ['tax1', 'tax2', 'tax1', 'tax2', 'tax1'].map((key, i) => {
      const price = button(['轻徭薄赋', '常赋正额'][i % 2]!).textContent!.match(/三年.易：[^ ]+/)?.[0]
      ops().treasuryAct!(key)
      return price
    })
    expect(prices).toEqual([undefined, undefined, '三年3易：皇威−1、文官−1', '三年4易：皇威−2、文官−2', '三年5易：民心−2、士绅−2'])
    const { authority, wenguan, people, gentry, energy, provinces } = reign()
    expect({ authority, wenguan, people, gentry, energy }).toEqual({ authority: 67, wenguan: 67, people: 61, gentry: 58, energy: 45 })
    expect([provinces.福建!.unrest, reign().flags._taxHist?.length]).toEqual([36, 5])
  })

  test.each<[string, Partial<GameState>, Partial<GameState>]>([
    ['jixiangAll', { neichu: 12.7 }, { neichu: 0.7, treasury: 112 }],
    ['jixiang', { neichu: 10 }, { neichu: 0, treasury: 110 }],
    ['kaojun', { neichu: 20, army: 50 }, { neichu: 5, army: 56 }],
    ['xunlai', { neichu: 10, xungui: 98 }, { neichu: 0, xungui: 100 }],
    ['napo', { neichu: 0 }, { neichu: 15, treasury: 85, people: 58 }],
    ['huguan', {}, { grain: 160, treasury: 60 }],
    ['juanmian', { gentry: 40 }, { gentry: 44, treasury: 80 }],
    ['lizheng', { gentry: 20, authority: 80 }, { gentry: 55, treasury: 150, authority: 77 }],
    ['lizheng', { gentry: 80, authority: 80 }, { gentry: 55, treasury: 118 }],
    ['tiao|福建', {}, { grain: 76, people: 61 }],
  ])('%s is done once, then refused', (key, before, after) => {
    realm(before)
    ops().treasuryAct!(key)
    expect(reign()).toMatchObject(after)
    const once = JSON.stringify({ ...reign(), savedAt: 0 })
    ops().treasuryAct!(key)
    expect(JSON.stringify({ ...reign(), savedAt: 0 })).toBe(once)
  })

  test('what cannot be paid changes nothing and says why', () => {
    realm({ neichu: 0.9, treasury: 10, grain: 23, energy: 0, authority: 60, gentry: 20 })
    const before = JSON.stringify(reign())
    for (const key of ['jixiangAll', 'zhenzai', 'napo', 'juanmian', 'huguan', 'tiao|福建', 'tax0', 'clanCut', 'lizheng', 'queshui']) {
      ops().treasuryAct!(key)
      expect([key, notice().length > 4, JSON.stringify(reign()) === before]).toEqual([key, true, true])
    }
  })

  test('the clan is cut three times, and then no more', () => {
    realm({ treasury: 0, energy: 50 })
    for (let i = 0; i < 4; i++) ops().treasuryAct!('clanCut')
    expect([reign().treasury, reign().flags.clanCut, reign().energy]).toEqual([38, 3, 38])
    expect(notice()).toContain('宗禄已裁至极限')
  })

  test('the estates go from order to order, and only land that was taken earns thanks', () => {
    realm({ policies: { huangzhuang: true }, gentry: 50 }) // as older saves wrote it
    const ways = [1, 2, 3, 4].map(() => {
      ops().treasuryAct!('hz')
      return [reign().policies.huangzhuang, reign().gentry]
    })
    expect(ways).toEqual([
      [0, 52],
      [1, 52],
      [2, 52],
      [0, 52],
    ])
  })

  test('its page tells what stands and what cannot be done now', () => {
    realm({ year: 1637, treasury: 29, neichu: 7 }, { qingPeace: 1, payScale: 3, clanCut: 3 })
    ops()._adChanLive = () => false
    ops().openTreasury!()
    expect(text()).toMatch(/军俸基干\+岁币（兵0万·宗禄2·加俸三成）/)
    expect(text()).toContain('剿饷未停')
    expect(text()).not.toContain('国用竭蹶') // no video can be watched here
    const barred = ['宗禄已裁至极', '常赋正额', '内帑济饷', '湖广和籴'].map((words) => button(words).getAttribute('aria-disabled'))
    expect(barred).toEqual(['true', 'true', 'true', 'true'])
    press('内帑济饷')
    expect(notice()).toBe('内帑不足 10 万两。')
  })
})
