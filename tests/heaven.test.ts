import { beforeEach, expect, test } from 'vitest'
import type { Report } from '../www/core/report'
import type { GameState } from '../www/core/state'
import { answers, calmReign, choose, heading, logged, newDevice, notice, ops, press, reign, seeVideo, text } from './player'

// What heaven sends: the omen of each year, the prayer of a bad one, and portents.

let report: Report
const told = (): string => report.lines.map((line) => line.text.replace(/<[^>]*>/g, '')).join('\n')
async function newQuarter(year = reign().year, quarter = reign().quarter): Promise<void> {
  Object.assign(reign(), { year, quarter })
  report = (await import('../www/core/report')).newReport()
}
const stamp = (value: number) => value as never

beforeEach(async () => {
  await newDevice()
  await import('../www/realm/heaven')
})

test('an omen drawn a year ahead is fulfilled; a charm covers two new years, needed or not', async () => {
  calmReign({ year: 1628, grain: 100, people: 50, omenNext: 'daxiong', flags: { qitianYears: 2, qigu: 1 } })
  await newQuarter(1628, 1)
  ops().fulfilOmen(report)
  expect([reign().omenCur, reign().grain, reign().flags.qitianYears, reign().flags.qigu]).toEqual(['ping', 108, 1, undefined])
  expect(told()).toMatch(/凶签竟转平年.*今岁平年/s)

  for (const [omen, grain, charm] of [
    ['feng', 138, 0],
    ['daxiong', 103, 0],
  ] as const) {
    reign().omenNext = omen
    await newQuarter(reign().year + 1, 1)
    ops().fulfilOmen(report)
    expect([reign().omenCur, reign().grain, reign().flags.qitianYears]).toEqual([omen, grain, charm])
    reign().omenFore = omen
    ops().yearForecast(report)
    expect(told().includes('积粟')).toBe(omen === 'daxiong') // a good year needs no stores
  }
  expect(report.lines[0]!.kind).toBe('warning')

  Object.assign(reign(), { grain: 7, people: 50, army: 50, omenNext: 'xiong' })
  ops().fulfilOmen(report)
  expect(told()).toContain('（漕粮-7、民心-3、军心+2）') // no more than there was
})

test('years grow worse with the reign, and the spring sacrifice mends some', () => {
  const bad = (year: number, flags?: GameState['flags']): number => {
    let count = 0
    for (let i = 0; i < 4000; i++) if (ops().rollOmenKey(flags, year).endsWith('xiong')) count++
    return count / 4000
  }
  const shares = [bad(1628), bad(1631), bad(1632), bad(1632, { qigu: 1 })]
  for (const [i, share] of [0.36, 0.44, 0.52, 0.436].entries()) expect(shares[i]).toBeCloseTo(share, 1)
})

test.each([
  [{}, {}, /流寇余氛未靖（2\.5万众在野）/],
  [{ rebels: {} }, {}, /内寇既平/],
  [{}, { jiashen: 'fallen' }, /^钦天监密奏来年天象[^\n]*$/],
])('the winter before 1644 is told of its prophecy', async (forces, flags, words) => {
  const band = { name: '流寇', leader: '', men: 2.5, supply: 30, support: 50 }
  calmReign({ year: 1643, quarter: 4 })
  Object.assign(reign().forces, { rebels: { 陕西: band } }, forces)
  Object.assign(reign().flags, flags)
  await newQuarter()
  ops().yearForecast(report)
  expect(told()).toMatch(words)
})

test('in a bad year he is asked once to pray for rain; a watched video pays for the relief', async () => {
  calmReign({ year: 1631, quarter: 1, omenCur: 'daxiong', grain: 50, people: 40, shaanxi: 0 })
  expect(ops().tryQirang()).toBe(true)
  expect([heading(), text().includes('「大凶」'), answers().length]).toEqual(['新正祈禳之请', true, 2])
  press('亲祷雩礼')
  seeVideo()
  expect([reign().grain, reign().people, reign().shaanxi, reign().omenCur]).toEqual([65, 43, 0, 'daxiong'])
  expect([heading(), ops().tryQirang()]).toEqual(['', false])

  Object.assign(reign(), { year: 1632, omenCur: 'feng' })
  expect(ops().tryQirang()).toBe(false)
})

/** the portents of so many quarters, each as if it were the given one */
async function portents(times: number, flags: () => GameState['flags']): Promise<string[]> {
  const found: string[] = []
  const before = JSON.stringify(reign())
  for (let i = 0; i < times; i++) {
    Object.assign(reign(), JSON.parse(before), { flags: flags() })
    await newQuarter()
    ops().heavenSeasonCheck(report)
    if (report.lines.length) found.push(told())
  }
  return found
}

test.each<[string, number, GameState['flags'], boolean]>([
  ['in the third quarter of a year that had one in its first', 3, { heavenAt: stamp(16301) }, false],
  ['in the last quarter of a year that had one in its first', 4, { heavenAt: stamp(16301) }, true],
  ['in the first quarter after a winter with one', 1, { heavenAt: stamp(16294) }, true],
  ['after a quarter with an ordinary disaster', 2, { _disQ: stamp(16301) }, false],
  ['long after the last disaster, whose mark still stands', 2, { _disQ: stamp(16282), _disThisSeason: 1 }, true],
  ['in a quarter that a lucky sign has blessed', 2, { _buff_fysh: stamp(16302) }, false],
])('a portent %s', async (_, quarter, flags, comes) => {
  calmReign({ year: 1630, quarter })
  expect((await portents(80, () => ({ ...flags }))).length > 0).toBe(comes)
  expect(logged).toEqual([])
})

test('a calamity spares what is lost, and its line tells what it did', async () => {
  calmReign({ year: 1630, quarter: 2, grain: 300, people: 50 })
  reign().provinces.河南!.lostTo = '顺'
  const drought = /灾氛并起，动乱\+8；朝廷：粮-12万石 · 民心-4/
  let line = ''
  while (!line) line = (await portents(50, () => ({}))).find((found) => found.includes('北地大旱')) ?? ''
  expect(line).toMatch(drought)
  expect(line).toContain('北直隶、山西、山东灾氛并起')

  const unrest = reign().provinces.河南!.unrest
  for (const found of await portents(400, () => ({}))) expect(found).toMatch(/^(天象|天下大祲) · .+\n?.+(动乱|民心|粮|国库|皇威)[+-]/)
  expect(reign().provinces.河南!.unrest).toBeGreaterThanOrEqual(unrest)
})

test('no flood is told of a land that lies in drought', async () => {
  calmReign({ year: 1630, quarter: 2 })
  Object.assign(reign().provinces.湖广!, { disaster: '旱灾', disasterLv: '较轻' })
  const found = (await portents(800, () => ({}))).join('\n')
  expect(found).toContain('北地大旱')
  expect(found).not.toContain('江淮诸水同涨')
})

test('a question of heaven survives a restart, and its answer does what it says', async () => {
  calmReign({ year: 1630, quarter: 1, fanbu: 80, people: 50, wenguan: 50, authority: 50, seaOpen: 1 })
  while (!ops().tryHeavenModal()) expect(reign().flags.heavenModalAt).toBeUndefined()
  const asked = heading()
  expect(['白鹿之瑞', '彗星见于东井']).toContain(asked) // sea, steppe and chieftains are calm
  const { installState } = await import('../www/core/state')
  const { goOn } = await import('../www/core/shell/questions')
  installState(JSON.parse(JSON.stringify(reign())))
  goOn()
  expect(heading()).toBe(asked)
  press(asked === '白鹿之瑞' ? '却之' : '避殿减膳')
  expect(reign().wenguan).toBeGreaterThan(50)
  expect(reign().log.at(-1)).toContain(`${asked}：`)
  for (let i = 0; i < 60; i++) {
    reign().quarter = 2 + (i % 3)
    expect(ops().tryHeavenModal()).toBe(false)
  }
})

test.each<[string, (provinces: GameState['provinces']) => void, string[]]>([
  ['with both provinces', () => {}, ['蒙古叩边', '土司窥边']],
  ['without 北直隶', (provinces) => Object.assign(provinces['京师(北直隶)']!, { occupied: true }), ['土司窥边']],
  ['without 贵州', (provinces) => Object.assign(provinces.贵州!, { nmOwner: 'rival' }), ['蒙古叩边']],
])('%s, he is asked about the borders that are all his own', (_, lose, expected) => {
  calmReign({ year: 1630, quarter: 1, fanbu: 20, army: 30 })
  lose(reign().provinces)
  const asked = new Set<string>()
  for (let i = 0; i < 200; i++) {
    delete reign().flags.heavenModalAt
    if (!ops().tryHeavenModal()) continue
    asked.add(heading())
    choose(answers().length - 1)
  }
  expect(['蒙古叩边', '土司窥边'].filter((title) => asked.has(title))).toEqual(expected)
})

test('a strong fleet mostly beats the pirates; a weak one is told of its strength', async () => {
  const { raise } = await import('../www/core/shell/scene')
  calmReign()
  ops().showMain() // says what the desk has to say in this quarter
  const won = (fu: number): number => {
    let victories = 0
    for (let i = 0; i < 60; i++) {
      Object.assign(reign(), { ships: { sha: 0, fu, pj: 0, jb: 0 }, treasury: 50, army: 50, foreign: 50 })
      raise('portent', 'wokou')
      press('遣舟师')
      if (reign().foreign > 50) victories++
      else expect(notice()).toContain(`船力仅 ${fu}`)
    }
    return victories
  }
  expect(won(40)).toBeGreaterThan(won(0) + 12)
  expect(logged).toEqual([])
})
