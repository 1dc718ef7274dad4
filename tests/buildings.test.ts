import { beforeAll, beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { DominionRecord, ProvinceRecord } from '../www/realm/provinces/province'
import { calmReign, newDevice, notice, ops, press, reign, text } from './player'
import { someone } from './someone'

// What the throne builds in provinces and their capitals, and what it brings each quarter.

beforeAll(async () => {
  await newDevice()
  press('已阅读并同意')
  await import('../www/realm/buildings')
})

const province = (more: Partial<ProvinceRecord> = {}): ProvinceRecord => ({ pop: '1400万', morale: 60, unrest: 30, fort: 5, ...more })
const land = (more: Partial<DominionRecord> = {}): DominionRecord => ({ status: 'province', morale: 60, unrest: 40, ...more })
const newProvince = (bld: Record<string, number> = {}): Partial<GameState> => ({
  provinces: { 吕宋: province() },
  dominions: { 吕宋: land({ bld }) },
})

/** a small realm in which nobody steals and nothing stands yet */
function realm(changes: Partial<GameState> = {}, graft = 20): GameState {
  calmReign({
    officials: [someone({ graft })],
    provinces: { 福建: province(), 山西: province() },
    treasury: 200,
    grain: 200,
    energy: 50,
    arms: { jia: 18, huo: 5, ma: 4 },
    ships: { sha: 24, fu: 14, pj: 0, jb: 0 },
    ...changes,
  })
  ops().showMain()
  return reign()
}
/** what the quarter tells of buildings */
async function turn(): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops().settleBuildings(report)
  return report.lines.map((line) => line.text).join('\n')
}
const orders = (count: number) => Array.from({ length: count }, () => ({ prov: '山西', type: 'hegong', left: 3, dom: 0 }))
async function enact(...measures: string[]): Promise<void> {
  const { offer } = await import('../www/core/ops')
  offer({ TECH_INDEX: Object.fromEntries(measures.map((measure, at) => [measure, { branch: 'test', level: 0, at }])) })
  reign().tech = { points: 0, tree: {}, picks: { test: { 0: measures.map((_, at) => at) } } }
}

test('a dock ordered in Fujian stands when the screen said, and launches two ships a quarter from then on', async () => {
  realm()
  ops().showBuild('福建')
  press('船坞')
  expect(text()).toContain('工期4季')
  press('兴工')
  expect(reign()).toMatchObject({ treasury: 170, grain: 185, energy: 46 })
  expect(text()).toContain('船坞（余4季）')
  for (let quarter = 1; quarter < 4; quarter++) expect(await turn()).not.toContain('落成')
  expect(reign().ships.fu).toBe(14)
  expect(await turn()).toContain('福建【船坞】落成')
  expect(reign()).toMatchObject({ buildQ: [], baigong: 52, ships: { fu: 16 } })
  await turn()
  expect(reign().ships.fu).toBe(18)
  Object.assign(reign(), { buildQ: [{ prov: '福建', type: 'shiji', left: 1, dom: 0 }] })
  reign().provinces.福建!.lostTo = 'rebels'
  expect(await turn()).toContain('落成——其地在敌手')
})

describe('an order', () => {
  test('costs what its button says, with everything that officials add to the bill', () => {
    realm({ treasury: 37 }, 55)
    ops().showBuild('福建')
    press('船坞')
    expect(text()).toContain('贪墨浮冒 8 万')
    press('兴工')
    expect(notice()).toContain('需 38 万两')
    expect(reign()).toMatchObject({ treasury: 37, buildQ: [] })
    reign().treasury = 38
    ops().buildOrder('福建', 'chuanwu')
    expect(reign()).toMatchObject({ treasury: 0, buildQ: [{ prov: '福建', type: 'chuanwu', left: 4, dom: 0 }] })
  })

  test.each<[string, string, [place: string, type: string, dom?: boolean], Partial<GameState>]>([
    ['no horses by the southern sea', '惟北方沿边可置', ['福建', 'muma'], {}],
    ['no docks in the hills', '惟沿海可置', ['山西', 'chuanwu'], {}],
    ['it stands already', '此工已至极', ['福建', 'shuyuan'], { provinces: { 福建: province({ bld: { shuyuan: 1 } }) } }],
    ['it stands since before the land was a province', '此工已至极', ['吕宋', 'shuyuan'], newProvince({ shuyuan: 1 })],
    [
      'it was begun before the land was a province',
      '在建',
      ['吕宋', 'shiji'],
      { ...newProvince(), buildQ: [{ prov: '吕宋', type: 'shiji', left: 1, dom: 1 }] },
    ],
    ['too few people', '止可筑至 1 级', ['福建', 'tuntian'], { provinces: { 福建: province({ popN: 599, popN0: 599, bld: { tuntian: 1 } }) } }],
    ['the same is under way there', '在建', ['山西', 'hegong'], { buildQ: orders(1) }],
    ['the realm builds as much as it can', '同时在建已至 5 处', ['福建', 'hegong'], { buildQ: orders(5) }],
    ['no grain', '银粮不足', ['福建', 'tuntian'], { grain: 29 }],
    ['a tired emperor', '精力不济', ['福建', 'tuntian'], { energy: 3 }],
    ['a land that was only just annexed', '须内附方可兴作', ['吕宋', 'shiji', true], { dominions: { 吕宋: land({ status: 'annexed' }) } }],
    ['what new lands cannot have', '此工不宜边地', ['吕宋', 'hegong', true], { dominions: { 吕宋: land() } }],
  ])('is refused and costs nothing: %s', (_, why, order, changes) => {
    const { treasury, buildQ } = realm(changes)
    const before = buildQ.length
    ops().buildOrder(...order)
    expect(notice()).toContain(why)
    expect(reign().treasury).toBe(treasury)
    expect(reign().buildQ).toHaveLength(before)
  })

  test('of a kind or place that nobody knows is passed over, whoever wrote it', async () => {
    const { soundState } = await import('../www/core/saves/check')
    const buildQ = [
      { prov: '福建', type: 'constructor', left: 1 },
      { prov: '长安', type: 'shiji', left: 1 },
      'x',
      { prov: '福建', type: 'shiji', left: '1' },
    ]
    realm(soundState({ year: 1630, officials: [], buildQ })!)
    ops().buildOrder('福建', 'toString')
    expect((await turn()).match(/落成/g)).toHaveLength(1)
    expect(reign().provinces.福建!.bld).toEqual({ shiji: 1 })
  })
})

test.each([
  [9000, 5],
  [15799, 5],
  [15800, 6],
  [30000, 8],
])('%i0,000 people build %i things at once', (popN, most) => {
  realm({
    provinces: { 福建: province({ popN: popN - 100, popN0: 1, lostTo: 'zei' }), 吕宋: province({ popN: 9000, _dominion: 1 }) },
    dominions: { 吕宋: land({ pop: 100 }) },
  })
  expect(ops().buildCapMax()).toBe(most)
})

describe('a quarter', () => {
  const working = (bld: Record<string, number>, more: Partial<ProvinceRecord> = {}) => ({
    provinces: { 福建: province({ popN: 700, popN0: 700, bld, ...more }) },
  })

  test.each<[string, Partial<GameState>, object]>([
    ['farms follow their people', working({ tuntian: 1 }, { popN: 1400 }), { grain: 202.9, provinces: { 福建: { _qnBoost: 1 } } }],
    ['forts and markets', working({ weisuo: 2, shiji: 2 }), { treasury: 203, provinces: { 福建: { unrest: 29 } } }],
    ['granaries wait for a disaster', working({ liangcang: 2 }), { grain: 200, provinces: { 福建: { unrest: 30 } } }],
    ['and open in it', working({ liangcang: 2 }, { disaster: '地震' }), { grain: 202, provinces: { 福建: { unrest: 27 } } }],
    ['Liaodong before it is won back', working({ shiji: 2 }, { lostAtStart: 1 }), { treasury: 200 }],
    [
      'a new land',
      { dominions: { 吕宋: land({ bld: { shiji: 1, tuntian: 1, weisuo: 2 } }) } },
      { treasury: 201.5, grain: 201.6, dominions: { 吕宋: { unrest: 39 } } },
    ],
    [
      'its forts, once it is a province',
      { provinces: { 吕宋: province() }, dominions: { 吕宋: land({ bld: { weisuo: 2 } }) } },
      { provinces: { 吕宋: { unrest: 29 } } },
    ],
    ['a new land that is not yet governed', { dominions: { 吕宋: land({ status: 'annexed', bld: { shiji: 1 } }) } }, { treasury: 200 }],
    [
      'the state is robbed of its mines',
      { guanying: { kuang: 2, qi: 1 }, officials: [someone({ graft: 150 })] },
      { treasury: 195.5, arms: { jia: 18 } },
    ],
    ['and earns by them', { guanying: { kuang: 2, qi: 1 }, officials: [someone({ graft: 0 })] }, { treasury: 203.5, arms: { jia: 18.5 } }],
  ])('%s', async (_, changes, after) => {
    realm(changes)
    await turn()
    expect(reign()).toMatchObject(after)
  })

  test('fills the arsenal to its brim, and leaves alone what armies have brought back', async () => {
    realm({ ...working({ bingzhang: 1, muma: 1 }), arms: { jia: 79.6, huo: 15.9, ma: 39.8 } })
    await turn()
    expect(reign().arms).toEqual({ jia: 80, huo: 16, ma: 40 })
    reign().arms = { jia: 85, huo: 20, ma: 45 }
    reign().flags.maMarket = 1
    expect(await turn()).toContain('火器积蓄已满')
    expect(reign().arms).toEqual({ jia: 85, huo: 20, ma: 45 })
    await enact('hongyi')
    await turn()
    expect(reign().arms.huo).toBe(20.3)
  })

  test('of dams: a flood ends, and nothing of it stays', async () => {
    realm(working({ hegong: 1 }, { disaster: '水灾', disasterLv: '严重', disasterYrs: 1 }))
    let told = ''
    for (let quarter = 0; quarter < 30 && !told; quarter++) told = await turn()
    expect(told).toContain('福建河工堤堰得力，水灾之患竟解')
    for (const trace of ['disaster', 'disasterLv', 'disasterYrs']) expect(reign().provinces.福建).not.toHaveProperty(trace)
  })

  test.each([
    ['enough docks and flourishing crafts', 4, 70, 1, 1],
    ['crafts a little worse, in spring', 4, 69, 1, 0],
    ['and in summer', 4, 69, 2, 1],
    ['one dock copies nothing', 1, 90, 2, 0],
  ])('copies foreign ships: %s', async (_, chuanwu, baigong, quarter, jb) => {
    realm({ ...working({ chuanwu }), baigong, quarter })
    reign().flags.fangzhi = 1
    await turn()
    expect(reign().ships).toMatchObject({ fu: 14 + 2 * chuanwu, jb })
  })
})

describe('a provincial capital', () => {
  beforeEach(() => void realm())

  test('gets its market at once, for good and only once', () => {
    ops().cityBldAsk('福建')
    press('市廛')
    expect(reign()).toMatchObject({ treasury: 176, cityBld: { 福建: { market: 1 } } })
    expect(text()).toContain('✓ 市廛')
    ops().cityBldDo('福建', 'market')
    expect(reign().treasury).toBe(176)
  })

  test.each([
    [9, 10],
    [10, 10],
    [12, 12],
    [0, 2],
    [2.7, 4.7],
    [undefined, 5],
  ])('has a wall: defences of %s become %i', (fort, after) => {
    Object.assign(reign().provinces.福建!, { fort })
    ops().cityBldDo('福建', 'wall')
    expect(reign().provinces.福建!.fort).toBe(after)
  })

  test('of a new land pays and is defended although soldiers were raised there', async () => {
    const { raiseInCity } = await import('../www/realm/buildings/city/build')
    const { cityBuildings } = await import('../www/realm/treasury/quarter/buildings')
    realm({ provinces: { 吕宋: province({ _dominion: 1 }) }, dominions: { 吕宋: land({ status: 'integrated', fort: 3 }) } })
    raiseInCity('吕宋', 'market')
    raiseInCity('吕宋', 'wall')
    expect([cityBuildings(), reign().dominions.吕宋!.fort]).toEqual(['市廛+银2', 5])
  })

  test('waits while the realm builds as much as it can or an enemy sits in it, and a prefecture has none', () => {
    Object.assign(reign().provinces, { 琼州: province({ parent: '广东' }) })
    ops().cityBldDo('琼州', 'wall')
    expect(notice()).toContain('营建统于广东省城')
    reign().fuRaided = { 福州府: 'lost' }
    ops().cityBldDo('福建', 'wall')
    expect(notice()).toContain('福州府尚在敌手')
    reign().cityBld = { 山西: { wall: 1 } }
    ops().cityBldAllAsk('山西')
    expect(text()).toContain('福州府尚在敌手，余省俱已营就')
    Object.assign(reign(), { fuRaided: {}, cityBld: {} })
    reign().buildQ = orders(5)
    for (const build of [() => ops().cityBldDo('福建', 'wall'), () => ops().cityBldAllDo('wall', '福建')]) {
      build()
      expect(notice()).toContain('并兴已极（5 处）')
    }
    expect(reign().treasury).toBe(200)
  })

  test('is built everywhere at one word: the bill names the sum, and who is struck off pays nothing', () => {
    Object.assign(reign().provinces, { 山东: province(), 河南: province({ lostTo: 'zei' }), 浙江: province() })
    ops().cityBldDo('浙江', 'market')
    ops().cityBldAllAsk('福建')
    expect(text()).toContain('太仓-72万（每省 24 万）')
    press('市廛')
    press('山西')
    press('一体营建 2 省')
    expect(reign().treasury).toBe(200 - 24 - 48)
    expect(reign().cityBld).toEqual({ 浙江: { market: 1 }, 福建: { market: 1 }, 山东: { market: 1 } })
  })
})
