import { beforeEach, expect, test } from 'vitest'
import type { Report } from '../www/core/report'
import type { GameState } from '../www/core/state'
import type { ProvinceRecord } from '../www/realm/provinces/province'
import { restart } from './exile'
import { newDevice, ops, reign } from './player'
import { rule } from './quarters'

// Heaven and the people: what strikes the provinces, how long it stays, and what drifts by itself.

let report: Report
async function newQuarter(): Promise<void> {
  const { newReport } = await import('../www/core/report')
  report = newReport()
}
async function begin(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  await rule(changes, flags)
  for (const province of Object.values(reign().provinces)) {
    delete province.disaster
    delete province.disasterLv
  }
  await newQuarter()
}
const told = (): string => report.lines.map(({ text }) => text).join('\n')
const province = (name: string): ProvinceRecord => reign().provinces[name]!
const stricken = (): string[] => Object.keys(reign().provinces).filter((name) => province(name).disaster)

beforeEach(async () => {
  await newDevice()
  await import('../www/officials/offices')
  await import('../www/court/season')
})

test('the first disaster of a year is dreamt of, and comes a quarter later whatever the weather, also after a restart', async () => {
  const talents = [{ id: 'taizu', grade: 'tian', name: '', desc: '', weight: 1 }] as const
  await begin({ talents: [...talents], disasterRate: 9, people: 50, quarter: 2 })
  ops().strikeDisaster(report)
  const foretold = reign().flags.taizuFore!
  expect([stricken(), reign().people, told().includes('太祖高皇帝')]).toEqual([[], 50, true])

  await restart()
  reign().quarter = 3
  reign().disasterRate = 0
  await newQuarter()
  reign().flags._buff_fysh = report.quarter
  ops().strikeDisaster(report)
  expect([stricken(), reign().people, reign().flags.taizuFore]).toEqual([[foretold.prov], 46, undefined])

  reign().disasterRate = 9
  delete reign().flags._buff_fysh
  reign().flags._disQ = 0 as never
  ops().strikeDisaster(report)
  expect(reign().flags.taizuFore).toBeUndefined() // the second of the year strikes at once
})

test.each([
  ['no flood is told of where a drought goes on', { disaster: '旱灾', disasterLv: '中等' }, ['旱灾', false]],
  ['a flood takes the place of an old earthquake', { disaster: '震灾', disasterLv: '较轻' }, ['水灾', true]],
] as const)('%s', async (_, before, after) => {
  await begin({ quarter: 2 }, { taizuFore: { t: '淮北大水，庐舍漂没。', prov: '南直隶', kind: '水灾', sx: 0 } })
  Object.assign(province('南直隶'), before)
  ops().strikeDisaster(report)
  expect([province('南直隶').disaster, told().includes('淮北')]).toEqual(after)
})

test('locusts that have stood for a year do not begin anew in the south', async () => {
  await begin({ nanming: true, quarter: 2 }, { taizuFore: { t: '福建起蝗。', prov: '福建', kind: '蝗灾', sx: 0 } })
  Object.assign(province('福建'), { disaster: '蝗灾', disasterLv: '中等' })
  ops().strikeDisaster(report)
  expect(told()).toMatch(/福建蝗灾(未息|又)/)
})

test('a court that fled south is not struck in one province alone', async () => {
  await begin({ nanming: true, disasterRate: 9 })
  for (const name of ['陕西', '山西']) province(name).occupied = true
  for (let i = 0; i < 9; i++) ops().strikeDisaster(report)
  expect(stricken().length).toBeGreaterThan(1)
  expect(stricken()).not.toContain('陕西')
})

test('a calm season is none where heaven has just struck, nor where a disaster goes on', async () => {
  await begin({ people: 50, shaanxi: 0, disasterRate: 0 })
  report.line('天下大祲 · 飞蝗自北而南。', 'warning', ['河南'])
  Object.assign(province('浙江'), { disaster: '水灾', disasterLv: '较轻' })
  ops().strikeDisaster(report)
  expect(told()).toContain('河南、浙江之外，今季少灾')
})

test('what he gives to all the stricken at once is told of in one line', async () => {
  await begin({ neichu: 30 })
  for (const name of ['河南', '山西', '浙江']) Object.assign(province(name), { disaster: '旱灾', disasterLv: '中等' })
  for (const name of ['山东', '湖广']) Object.assign(province(name), { disaster: '水灾', disasterLv: '中等' })
  ops().treasuryAct('zhenzai')
  ops().echoRelief(report)
  expect(told().match(/赈济已施/g)).toEqual(['赈济已施'])
})

test('a disaster year strikes what is ours, once, and takes the foretold disaster with it', async () => {
  await begin({ diff: 'iron', quarter: 1, year: 1631, grain: 20, people: 90 }, { taizuFore: { t: '', prov: '山西', kind: '旱灾', sx: 1 } })
  province('浙江').unrest = 10 // content: it bears its lot
  province('河南').unrest = 42
  for (const name of Object.keys(reign().provinces)) if (!['浙江', '辽东', '台湾府', '河南'].includes(name)) province(name).disaster = '旱灾'
  while (!reign().flags._dySeason) ops().strikeDisasterYear(report)
  ops().strikeDisaster(report)
  expect([province('浙江').disasterLv, province('浙江').unrest, province('河南').unrest]).toEqual(['严重', 10, 52])
  expect([province('辽东').disaster, province('台湾府').disaster, province('山西').disasterLv]).toEqual([undefined, undefined, undefined])
  expect([reign().grain, reign().people, reign().flags.taizuFore]).toEqual([0, 82, undefined])

  for (const year of [1632, 1633]) {
    reign().year = year
    for (let i = 0; i < 40; i++) ops().strikeDisasterYear(report)
    expect(reign().flags._dySeason).toBeUndefined()
  }
})

test.each([
  ['spring', 1630, 1, 1630, 2],
  ['winter', 1630, 4, 1631, 1],
])('relief endorsed in %s is heard of again a quarter later, and once', async (_, year, quarter, nextYear, next) => {
  await begin({ year, quarter })
  const heard: boolean[] = []
  Object.assign(province('山西'), { _zouPraise: year * 10 + quarter })
  for (const date of [
    { year, quarter },
    { year: nextYear, quarter: next },
    { year: nextYear, quarter: next + 1 },
  ]) {
    Object.assign(reign(), date)
    await newQuarter()
    ops().echoRelief(report)
    heard.push(told().includes('山西赈后回响'))
  }
  expect(heard).toEqual([false, true, false])
})

test('a year and a half of the worst raises one band; a broken one leaves room for the next', async () => {
  await begin()
  const bands = () => told().split('饥民揭竿').length - 1
  const suffer = () => {
    Object.assign(province('江西'), { disaster: '疫疠', disasterLv: '严重' })
    ops().passProvinces(report)
  }
  for (let quarter = 1; quarter < 6; quarter++) suffer()
  expect(bands()).toBe(0)
  suffer()
  suffer()
  expect(bands()).toBe(1)
  reign().forces.rebels.江西!.men = 0
  for (let quarter = 0; quarter < 4; quarter++) suffer() // in some the plague eases
  expect(bands()).toBe(2)
})

test('a disaster outlasts the report that tells of it', async () => {
  await begin()
  const yunnan = province('云南')
  for (let drought = 0; drought < 80; drought++) {
    Object.assign(yunnan, { disaster: '旱灾', disasterLv: '较轻', disasterYrs: undefined })
    ops().passProvinces(report)
    expect(yunnan.disaster).toBe('旱灾')
  }
})

test('who leaves, and why: the first reason counts', async () => {
  await begin({ taxRate: 4 })
  reign().forces.rebels = {}
  const people = Object.fromEntries(Object.keys(reign().provinces).map((name) => [name, 1000]))
  for (const name of Object.keys(people)) Object.assign(province(name), { popN: 1000, unrest: 30 })
  Object.assign(province('山东'), { unrest: 80, _raided: 1 })
  Object.assign(province('湖广'), { ruin: 80, _raided: 1, unrest: 55 })
  Object.assign(province('广西'), { lostTo: 'qing', ruin: 98 })
  Object.assign(province('台湾府'), { popN: 5, unrest: 90 })
  Object.assign(province('云南'), { popN: 1350, popN0: 1000 }) // as many as its fields feed
  ops().passProvinces(report)
  ops().tellRuin(report)
  expect(told()).toContain('山东（乱离相寻）、湖广（兵燹所躏）户口流散')
  expect([province('山东').popN, province('山东')._raided]).toEqual([976.8, undefined])
  expect([province('广西').ruin, province('台湾府').popN, province('浙江').popN]).toEqual([100, 5, 1000.8])
  expect([province('云南').popN, province('辽东').popN]).toEqual([1350, 1000]) // the people there are counted by somebody else
})

test('merit without reward: a warning, then it costs loyalty; authority creeps up to 70, a point a quarter', async () => {
  await begin({ authority: 68 })
  const [general, retired] = reign().officials.filter(({ dead, jailed }) => !dead && !jailed)
  Object.assign(general!, { merit: 85, loyalty: 50 })
  Object.assign(retired!, { merit: 85, loyalty: 50, pos: '致仕归田' }) // he asks for nothing any more
  const seen = [1, 2, 3, 4].map(() => {
    ops().restoreAuthority(report)
    return [general!.loyalty, reign().authority]
  })
  expect([retired!.loyalty, told().includes(retired!.name)]).toEqual([50, false])
  expect(seen).toEqual([
    [50, 69],
    [48, 70],
    [48, 70],
    [46, 70],
  ])
  Object.assign(reign(), { authority: 50, talents: [{ id: 'dijia' }] })
  for (let quarter = 0; quarter < 5; quarter++) ops().restoreAuthority(report)
  expect(reign().authority).toBe(58)
  reign().authority = 88
  ops().restoreAuthority(report)
  expect(reign().authority).toBe(88)
})
