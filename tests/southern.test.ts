import { beforeEach, describe, expect, test } from 'vitest'
import '../www/game'
import { ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { asHere } from '../www/core/reign/in-exile'
import { newReport } from '../www/core/report'
import { soundState } from '../www/core/saves/check'
import { installState, S } from '../www/core/state'
import { foundUnit } from '../www/military/register/founding'
import { newNanmingState } from '../www/southern/beginning/new-state'
import { comesBack, givenUp, stormed } from '../www/southern/land'
import type { Regime } from '../www/southern/record'
import { moveSeat, seatCity, seatProvince } from '../www/southern/seat'
import { campaign } from './campaign'
import { someone } from './someone'

// The southern courts: whom a province obeys, where the court sits, and what goes with a province that changes hands.

const begin = (regime: Regime, tree = {}): void => installState(newNanmingState(regime, false, tree))
beforeEach(() => {
  seedWith(1)
  begin('longwu')
})

test.each([
  ['longwu', 13, '福州', { 吏: 'hdz', 户: 'zkt', 兵: 'ytl' }, ['own', 'own', 'rival', 'nominal', 'nominal', 'nominal', 'nominal', 'watcher']],
  ['luwang', 8.5, '绍兴', {}, ['rival', 'rival', 'own', 'rival', 'rival', 'rival', 'rival', 'watcher']],
  ['yongli', 6, '肇庆', { zy: 'pts', jinyi: 'mjc' }, ['own', 'own', 'own', 'rival', 'own', 'nominal', 'own', 'watcher']],
] as const)('the court of %s begins with its men, its ministers and its land', (regime, men, city, seats, owners) => {
  begin(regime)
  const lands = ['福建', '江西', '浙江', '广东', '广西', '云南', '琼州', '湖广']
  expect([S.troops, seatCity(), { ...S.liubu, ...S.neiting }, lands.map(ops.nmOwnerOf)]).toEqual([men, city, seats, owners])
  expect(['南直隶', '四川', '台湾府', '扬州'].map(ops.nmOwnerOf)).toEqual(['qing', 'daxi', 'holland', 'own'])
  const stored = JSON.parse(JSON.stringify(S), (_, value) => value ?? undefined)
  expect(soundState(stored)).toEqual(stored)
})

test('the tree gives half, and two scenarios share nothing', () => {
  const first = S.runId
  S.provinces.福建!.morale = 1
  begin('longwu', { cang: 5, hai: 5, wu: 4, ren: 1 })
  expect([S.treasury, S.ships.sha, S.arms.huo, S.officials[0]!.loyalty, S.provinces.福建!.morale > 1, S.runId === first]).toEqual([
    120,
    17,
    4,
    99,
    true,
    false,
  ])
})

test('orders run where the court is obeyed, if only in name', () => {
  expect(['浙江', '南直隶', '台湾府'].map((name) => ops.nmProvBlock(name).slice(0, 4))).toEqual(['敌体治下', '清骑窃据', '红毛据其'])
  expect(['福建', '广东', '湖广'].map(ops.nmProvBlock)).toEqual(['', '', ''])
  S.provinces.浙江!.occupied = true
  expect(ops.nmOwnerOf('浙江')).toBe('qing')
  installState({ year: 1630 })
  expect([ops.nmOwnerOf('浙江'), ops.nmProvBlock('浙江')]).toEqual([null, ''])
})

test.each([
  ['十万两出了京', '十万两离了行在'],
  ['跪在午门外的，是到京的灾民', '跪在宫门外的，是到行在的灾民'],
  ['南京里外，解京营印', '南京里外，解京营印'],
  ['召还京师。史臣记曰：袖锥入京。', '召还京师。史臣记曰：袖锥入京。'],
])('a text written for a capital, 「%s」, is read where the court is', (written, read) => {
  expect(asHere(written)).toBe(read)
  moveSeat('南直隶')
  expect(asHere(written)).toBe(written)
})

describe('a province changes hands', () => {
  const serving = () => S.officials.filter(({ post, dead }) => post === '江西' && !dead).length
  const men = () => S.forces.ming.reduce((sum, unit) => sum + unit.men, 0)
  beforeEach(() => {
    for (const official of S.officials.slice(0, 3)) Object.assign(official, { post: '江西', postRole: '知府' })
  })
  test('given up, everybody leaves unharmed', () => {
    foundUnit({ id: 'fugar_南昌府', name: '南昌守备', kind: 'bu', men: 0.2, prov: '江西' })
    const before = men()
    givenUp('江西', 'qing', 10)
    expect([men(), serving(), S.officials.filter(({ dead }) => dead).length, ops.nmOwnerOf('江西')]).toEqual([before, 0, 0, 'qing'])
    expect(S.forces.ming.some(({ id, prov }) => prov === '江西' || id === 'fugar_南昌府')).toBe(false) // the guard can march now
  })
  test('whoever guarded it by his title alone keeps the rest of it', () => {
    const pos = (id: string) => S.officials.find((official) => official.id === id)!.pos
    begin('longwu')
    givenUp('江西', 'qing', 0)
    expect([pos('ytl'), S.liubu.兵], 'and the ministry that he leads').toEqual(['兵部尚书', 'ytl'])
    begin('yongli')
    givenUp('广西', 'qing', 0)
    expect([pos('qsk'), pos('htj')]).toEqual(['文渊阁大学士', '武英殿大学士·督师湖广'])
    givenUp('湖广', 'qing', 0)
    expect([pos('dyx'), S.ducha], 'and has its seat').toEqual(['右佥都御史', { qdy: 'dyx' }])
  })
  test('its viceroy who is out with an army leads on, and is viceroy no more', () => {
    const viceroy = someone({ pos: '湖广总督', campaign: 1 })
    S.officials.push(viceroy)
    S.govGen.huguang = viceroy.id
    S.expedition = campaign({ official: 1, genId: viceroy.id, men: 2, drawn: { bu: 2 } })
    stormed('湖广', 'qing', 15)
    expect([S.govGen, viceroy.pos, S.expedition?.genId]).toEqual([{}, '候任京师', viceroy.id])
  })
  test('a deputy keeps it quiet where the court is obeyed, and is free when it falls', () => {
    const deputy = someone({ faction: '军门', pin: 5 })
    S.officials.push(deputy)
    ops.fuShoubeiDo('绍兴府', deputy.id) // another court's
    ops.fuShoubeiDo('南昌府', deputy.id)
    S.provinces.江西!.unrest = 20
    for (let quarter = 0; quarter < 4; quarter++) ops.jcTick(newReport())
    const held = [deputy.shoubeiFu, S.provinces.江西!.unrest]
    stormed('江西', 'qing', 15)
    expect([held, deputy.shoubeiFu, S.fuData.南昌府]).toEqual([['南昌府', 19], undefined, undefined])
  })
  test('stormed, it costs men; won back, it is ours with all its prefectures', () => {
    const before = men()
    stormed('江西', 'qing', 15, newReport())
    expect([men() < before, serving(), ops.fuListOf('江西').every((prefecture) => S.fuOwn[prefecture] === 'qing')]).toEqual([true, 0, true])
    comesBack('江西')
    expect([ops.nmOwnerOf('江西'), S.provinces.江西!.nmRecoveredQ, ops.fuListOf('江西').some((prefecture) => S.fuOwn[prefecture])]).toEqual([
      'own',
      1645 * 4 + 3,
      false,
    ])
  })
})

test('a court can live on its land, and what it wins back pays', () => {
  ops._seedProvGarrisons()
  const income = (): number => ops._calcSeasonIncome().income
  const before = income()
  comesBack('南直隶')
  expect(income() - before).toBeGreaterThanOrEqual(15)
  begin('longwu')
  S.forces.ming = []
  expect(ops._seasonPay().pay).toBeLessThan(income())
})

test('the seat moves, and everybody asks the same', () => {
  moveSeat('江西', true)
  expect([seatProvince(), seatCity(), S.flags.nm_moveQ]).toEqual(['江西', '赣州', 1645 * 4 + 3])
  installState({ year: 1645, nanming: true })
  expect([seatProvince(), seatCity()]).toEqual(['南直隶', '南京'])
})
