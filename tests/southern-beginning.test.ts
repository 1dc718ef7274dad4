import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import { answers, choose, heading, logged, newDevice, notice, openApp, ops, press, reign, text, wait } from './player'

// From the title into a southern court, and what becomes of the reigns that stood before.

const sealed = (): Partial<GameState> | null => JSON.parse(unpacked('mzcz_save_prev') ?? 'null')
let unpacked: (key: string) => string | null

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  unpacked = (await import('../www/core/saves/reading'))._readRawStr
})

/** through the scroll; a scenario that stands already makes room */
function begin(court: string, how = '寻常局'): void {
  press('南明残局')
  if (text().includes('有残局未竟')) press('另起一局')
  for (let leaf = 0; leaf < 5; leaf++) press('下一页')
  press('抉择')
  press(court)
  press(how)
}
/** the accession, the first lesson and the gift */
function throughOpening(): void {
  while (heading()) choose(answers().length - 1)
}
function backToTitle(): void {
  wait(1000)
  ops().showTitle()
}

test.each([
  ['正位隆武', '隆武1年', 55, 13, '福州', '曾皇后'],
  ['奉鲁监国', '监国1年', 28, 8.5, '绍兴', '陈氏'],
  ['正位永历', '永历1年', 30, 6, '肇庆', '王皇后'],
])('%s: the court stands as it is told, and its first session hears four memorials', async (court, era, treasury, men, city, empress) => {
  localStorage.setItem('mzcz_prefs', '{"fastAnim":1}')
  begin(court)
  expect([heading(), reign().treasury, reign().troops, ops().seatProvince() in reign().provinces]).toEqual([
    expect.stringContaining('残局开始'),
    treasury,
    men,
    true,
  ])
  const { seatCity } = await import('../www/southern/seat')
  const { flags, haremLadies } = reign()
  expect([seatCity(), flags.fastAnim, flags.libuAutoPin, flags.ironman, haremLadies.some(({ name }) => name === empress)]).toEqual([
    city,
    1,
    1,
    undefined,
    true,
  ])
  throughOpening()
  expect(text()).toContain(era)
  press('常朝未议')
  expect(text()).toContain('第 1/4 疏')
  expect(logged).toEqual([])
})

test.each(['正位隆武', '奉鲁监国', '正位永历'])('%s: no list of postings moves whoever leads, guards or advises the court', async (court) => {
  begin(court)
  throughOpening()
  const { pinOf } = await import('../www/officials/register/ranks')
  const mighty = reign().officials.filter(({ pos }) => /大学士|督师|留守|御营|[侯公伯]·|总兵/.test(pos ?? ''))
  const seats = () => mighty.map(({ name, pos, post }) => `${name} ${pos} ${post ?? ''}`)
  const before = seats()
  reign().energy = 90
  for (const province of Object.keys(reign().provinces)) ops().queyuanFill(province)
  ops().queyuanFillAll()
  ops().queyuanFillWu()
  expect(seats()).toEqual(before)
  expect(mighty.filter((official) => pinOf(official) > 3).map(({ name, pos }) => name + pos)).toEqual([])
})

test('whoever goes to the title is told which of its ways leads back', () => {
  begin('正位隆武')
  throughOpening()
  ops().backToTitle()
  const [, way = ''] = /主界面「(.+?)」/.exec(text()) ?? []
  press('存档后回主界面')
  press(way)
  expect(text()).toContain('有残局未竟')
})

test('who keeps a city for the court stands in its hall only when it sits there', async () => {
  begin('正位永历')
  const { atCourt } = await import('../www/officials/offices/at-court')
  const keeper = reign().officials.find(({ pos }) => pos.includes('留守桂林'))!
  const before = atCourt(keeper)
  reign().flags.nm_seat = '广西'
  expect([before, atCourt(keeper)]).toEqual([false, true])
})

test('every man of the three courts tells his birth, and is as old as he says', async () => {
  const { NM_REGIMES } = await import('../www/southern/beginning/regimes')
  const { officialAge } = await import('../www/core/reign/age')
  for (const court of ['正位隆武', '奉鲁监国', '正位永历']) {
    ops().showTitle()
    begin(court)
    for (const official of NM_REGIMES[reign().nmRegime as 'longwu'].officials) {
      const born = Number(/生于[^（]*（(\d{4})）/.exec(official.bio!)![1])
      expect([official.name, officialAge(reign().officials.find(({ id }) => id === official.id))]).toEqual([official.name, 1645 - born])
    }
    wait(1000)
  }
})

describe('reigns that stood before', () => {
  const main = { runId: 'dear', year: 1640, quarter: 2, treasury: 77 }
  async function sealMainReign(): Promise<void> {
    const { installState } = await import('../www/core/state')
    installState(main)
    ops().save(true)
    ops().showTitle()
    for (const words of ['新的轮回', '继续', '继续', '择鼎', '中兴之主', '领受天命']) press(words)
    expect(sealed()?.runId).toBe('dear')
    backToTitle()
  }

  test('whoever looks into three courts loses no reign; a year of play is sealed, and goes on from there', async () => {
    await sealMainReign()
    for (const court of ['正位隆武', '奉鲁监国', '正位永历']) {
      begin(court)
      backToTitle()
    }
    expect(sealed()?.runId).toBe('dear')

    press('南明残局')
    press('接着撑下去')
    Object.assign(reign(), { year: 1646, treasury: 9 })
    ops().save(true)
    ops().showTitle()
    begin('正位隆武')
    backToTitle()
    press('存档管理')
    expect(text()).toMatch(/永历2年.*崇祯14年/)
    press('读回上一局')
    expect([reign().nmRegime, reign().treasury]).toEqual(['yongli', 9])
  })

  test('killed and opened again, the scenario goes on, and the main reign beside it; one that is over is not promised', async () => {
    begin('奉鲁监国', '铁案局')
    expect(reign().flags.ironman).toBe(1)
    wait(1000)
    await openApp()
    press('南 明 残 局 · 续')
    expect(text()).toContain('鲁监国 · 1645 年秋')
    press('接着撑下去')
    expect(reign().nmRegime).toBe('luwang')
    ops().nmGameOver('绍兴城破。', 'nm_fall')
    await openApp()
    expect(text()).not.toContain('残 局 · 续')
  })
})

describe('saves of older versions', () => {
  const store = (changes: object): void => localStorage.setItem('mzcz_nm_save', JSON.stringify(changes))
  beforeEach(() => {
    begin('正位永历')
    throughOpening()
  })
  test('get owners, their own consorts and servants, and nobody serves where no order reaches him', () => {
    const old = JSON.parse(JSON.stringify(reign())) as GameState
    delete old.form
    for (const province of Object.values(old.provinces)) delete province.nmOwner
    Object.assign(old.officials[0]!, { post: '河南', postRole: '巡抚' })
    old.neiting = {}
    old.haremLadies = [
      { id: 'hz_zhou', name: '周皇后', title: '中宫', favor: 70 },
      old.haremLadies[1]!,
      { id: 'hz_r7', name: '林氏', title: '选侍', favor: 9 },
    ]
    ops().showTitle()
    store(old)
    press('南明残局')
    press('接着撑下去')
    const { provinces, officials, haremLadies, neiting } = reign()
    expect(['广东', '广西', '云南', '福建'].map((name) => provinces[name]!.nmOwner)).toEqual(['rival', 'own', 'nominal', 'own'])
    expect([officials[0]!.post, officials[0]!.pos]).toEqual(['', '候任行在'])
    expect(haremLadies.map(({ id }) => id).sort()).toEqual(['hz_nm_yl', 'hz_r7', 'hz_wang'])
    expect(neiting).toEqual({ zy: 'pts', jinyi: 'mjc' })
  })
  test('of a court that nobody knows are refused with a sentence', () => {
    const stored = { ...JSON.parse(JSON.stringify(reign())), nmRegime: 'constructor' }
    ops().showTitle()
    expect(ops().resume(stored, 'elsewhere')).toBe(false)
    localStorage.setItem('mzcz_nm_slot_1', JSON.stringify(stored))
    ops().loadSlotKey('mzcz_nm_slot_1')
    expect(notice()).toContain('续不上')
  })
})
