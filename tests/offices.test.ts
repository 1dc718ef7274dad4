import { beforeEach, expect, test } from 'vitest'
import '../www/game'
import { seedWith } from '../www/core/random'
import { installState, S } from '../www/core/state'
import { _ccOfficers, _inOffice, _yangfengK, avgGraft, intelTier } from '../www/officials/offices/at-court'
import { neigeYuanList } from '../www/officials/offices/cabinet'
import { _liubuBest } from '../www/officials/offices/ministries'
import { _newBloodFaction, dominantFac, factionPower, partyShares } from '../www/officials/offices/parties'
import { moveHearts } from '../www/officials/register/hearts'
import type { OfficialRecord } from '../www/officials/register/official'
import { campaign } from './campaign'
import { someone } from './someone'

// Who runs an office, how strong a party is, and what a decision does to officials.

const man = (changes: Partial<OfficialRecord> = {}): OfficialRecord => someone({ pos: '在朝', ...changes })
const men = (n: number, changes: Partial<OfficialRecord>) => Array.from({ length: n }, () => man(changes))
const rule = (officials: OfficialRecord[], changes: Partial<typeof S> = {}) => installState({ officials, ...changes })
beforeEach(() => seedWith(3))

test('nobody speaks at court who rules his own people, serves in a province or feeds an army', () => {
  const away = ['王弄山土司', '宁远千总', '河南副使', '历局译士（在野）'].map((pos) => man({ pos }))
  const here = ['礼部侍郎', '宁远千总（候任）'].map((pos) => man({ pos }))
  const keeper = man({ pos: '随军督粮官（粮台省20%）' })
  rule([...away, keeper, ...here], { expedition: campaign({ liang: { id: keeper.id, name: keeper.name, ability: 50 } }) })
  expect(_ccOfficers()).toEqual(here)
})

test('power at court: wings belong to their party, the disloyal count half, who has left counts nothing', () => {
  rule([
    man({ faction: '东林·外围' }),
    man({ faction: '东林', loyalty: 49 }),
    man({ faction: '浙党', pos: '致仕' }),
    man({ faction: '浙党', jailed: 1 }),
    man({ faction: '' }),
  ])
  expect(factionPower()).toEqual({ 东林: 1.5, 中立: 1 })
})

test.each([
  ['45 % rule the court', { 东林: 5, 楚党: 6 }, {}, '东林'],
  ['44 % do not', { 东林: 11, 楚党: 14 }, {}, null],
  ['a party that is nobody’s rival never does', { 楚党: 9 }, {}, null],
  ['of two equals the older one', { 浙党: 5, 东林: 5 }, {}, '东林'],
  ['the south has its own parties', { 东林: 9, 清流: 9 }, { nmMode: 1 }, '清流'],
] as const)('%s', (_, counts, changes, party) => {
  rule(
    Object.entries(counts).flatMap(([faction, n]) => men(n, { faction })),
    changes as Partial<typeof S>,
  )
  expect(dominantFac()).toBe(party)
})

test('the emperor’s own party: neutrals, the devoted, and at the height of his authority the trusted', () => {
  const minister = man({ faction: '浙党', loyalty: 95 })
  rule([...men(8, {}), man({ faction: '浙党', _diXin: 1 }), minister], { authority: 90, liubu: { 户: minister.id } })
  expect(partyShares().帝党).toBeCloseTo(11.46 / 21.46)
  S.authority = 89
  expect(partyShares().帝党).toBeCloseTo(1.46 / 11.46)
})

test('new men join weak parties, and a strong one hardly at all', () => {
  rule(men(40, { faction: '东林' }))
  const drawn = Array.from({ length: 500 }, _newBloodFaction)
  const count = (party: string) => drawn.filter((d) => d === party).length
  expect(count('东林')).toBeLessThan(20)
  expect(count('昆党')).toBeGreaterThan(40)
  expect(S.flags._nb!.昆党).toBe(count('昆党'))
  S.nmMode = 1
  expect(_newBloodFaction()).toBe('中立')
})

test('a ministry is run by its minister, else at half weight by his deputy; a stale seat is given up', () => {
  const [minister, deputy, lapsed] = [man({ pos: '工部尚书' }), man({ pos: '工部左侍郎' }), man({ pos: '兵部侍郎（候任）' })]
  rule([lapsed, deputy, minister], { liubu: { 工: lapsed.id } })
  expect(_liubuBest('工')).toMatchObject({ o: { id: minister.id }, w: 1, rank: '尚书' })
  expect(S.liubu.工).toBe(minister.id)
  minister.jailed = true
  expect(_liubuBest('工')).toMatchObject({ o: { id: deputy.id }, w: 0.5, rank: '侍郎' })
  expect([_liubuBest('兵'), S.liubu]).toEqual([null, {}])
  deputy.heldAfar = ['兵部尚书']
  expect(_liubuBest('兵')?.o.id).toBe(deputy.id)
})

test('an assistant who is jailed or becomes chief leaves the cabinet', () => {
  const [a, b, c] = [man(), man({ jailed: 1 }), man()]
  rule([a, b, c], { neigeYuan: [a.id, b.id, c.id], neigeId: c.id })
  expect(neigeYuanList().map((o) => o.id)).toEqual([a.id])
  b.jailed = false
  expect(neigeYuanList().length).toBe(1)
})

test.each([
  [{ pos: '兵部侍郎' }, true],
  [{ pos: '候任京师' }, false],
  [{ pos: '候任京师', post: '陕西' }, true],
  [{ pos: '兵部侍郎', jailed: 1 }, false],
] as const)('in office: %j %s', (changes, serves) => {
  expect(_inOffice(man(changes))).toBe(serves)
})

test.each([
  [29, 34, 1, 0.6],
  [30, 34, 2, 0.85],
  [70, 35, 3, 1],
])('secret police %d, authority %d', (intel, authority, tier, carried) => {
  rule([], { intel, authority })
  expect([intelTier(), _yangfengK(), avgGraft()]).toEqual([tier, carried, 30])
})

test('a party’s gain is its opposite’s loss; one man is found in prison too', () => {
  const [friend, wing, foe, dead, jailed] = [
    man({ faction: '东林' }),
    man({ faction: '东林·外围' }),
    man({ faction: '浙党', loyalty: 2 }),
    man({ faction: '东林', dead: 1 }),
    man({ faction: '东林', jailed: 1 }),
  ]
  rule([friend, wing, foe, dead, jailed], { partyHeat: 98 })
  moveHearts({ loy: { faction: '东林', opposite: '浙党', delta: 6 }, loyB: { faction: '浙党', delta: 2 }, _heat: 5 })
  moveHearts({ loy: { id: jailed.id, delta: 3 } })
  expect([friend, wing, foe, dead, jailed].map((o) => o.loyalty)).toEqual([56, 56, 2, 50, 53])
  expect(S.partyHeat).toBe(100)
})
