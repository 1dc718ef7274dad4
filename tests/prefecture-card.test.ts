import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import { ruleInExile } from './exile'
import { newDevice, notice, ops, press, reign, text, wait } from './player'
import { rule } from './quarters'
import { someone } from './someone'

beforeEach(() => newDevice())

const card = (): string => document.querySelector('.land-panel')?.textContent?.replace(/\s+/g, ' ') ?? ''
const orders = (): string[] => [...document.querySelectorAll('.orders button')].map((button) => button.firstChild!.textContent!)

describe('which prefecture a tap means', () => {
  beforeEach(async () => {
    for (const side of ['clientWidth', 'clientHeight']) Object.defineProperty(HTMLElement.prototype, side, { configurable: true, get: () => 800 })
    await rule()
    const { prefectureShapes } = await import('../www/realm/map/drawing')
    for (let i = 0; i < 200 && !prefectureShapes(); i++) {
      wait(60)
      await Promise.resolve()
    }
  })

  test('the star of each is its own, wherever the outline of another begins', async () => {
    const { FU_SEED } = await import('../www/realm/map/geometry/prefecture-shapes')
    const { FU_META } = await import('../www/realm/map/prefectures')
    for (const [name, [x, y]] of Object.entries(FU_SEED)) expect(ops().fuAtPoint(x, y, FU_META[name]!.parent, 5)).toBe(name)
  })

  test('beside a star the outline counts, at sea the nearest seat, far out nothing', async () => {
    const { FU_SEED } = await import('../www/realm/map/geometry/prefecture-shapes')
    const [x, y] = FU_SEED.苏州府!
    const at = (dx: number, dy: number, tolerance = 9): string | null => ops().fuAtPoint(x + dx, y + dy, '南直隶', tolerance)
    expect([at(1, 1), at(3, 4), at(200, 0), at(Number.NaN, 0)]).toEqual(['苏州府', '嘉兴府', null, null])
    const [east, south] = FU_SEED.宁波府!
    expect(ops().fuAtPoint(east + 12, south, null, 16)).toBe('宁波府')
  })
})

describe('what its card offers', () => {
  const of = (prefecture: string) => ({ fuOwn: { [prefecture]: 'lost' } }) as Partial<GameState>
  test.each<[string, string, (state: GameState) => void, RegExp]>([
    ['held', '开封府', () => {}, /大明辖土.*府 治.*知县名录/],
    ['marked as lost, though nobody took it', '开封府', (state) => Object.assign(state, of('开封府')), /大明辖土.*府 治/],
    ['taken by a raid', '开封府', (state) => Object.assign(state, of('开封府'), { fuRaided: { 开封府: 'lost' } }), /失陷.*陷于流寇/],
    ['neither held nor marked', '开封府', ({ provinces }) => Object.assign(provinces.河南!, { lostTo: 'qing' }), /兴师收复 · 河南.*失陷.*陷于建州/],
    ['lost since the beginning', '宁远', () => {}, /出师复辽.*清占.*陷于建州/],
    ['won beyond the provinces', '抚顺', (state) => Object.assign(state, { fuOwn: { 抚顺: 'ming' }, fuCap: { 抚顺: 1 } }), /增驻二千.*内附/],
    ['another land, unseen', '抚顺', (state) => Object.assign(state, { intel: 15 }), /\?\? 厂卫羸弱（15）/],
    ['another land, scouted', '抚顺', (state) => Object.assign(state, { intel: 15, fogLift: { 后金: 1 } }), /★（?.*缇骑探实/],
  ])('%s', async (_, prefecture, change, shown) => {
    await rule()
    change(reign())
    ops().showFuZhi(prefecture)
    expect(card()).toMatch(shown)
  })

  test('a southern court wins back a city from its province, and a province by a campaign, if it can march', async () => {
    await ruleInExile('longwu', { grain: 0, fuRaided: { 汀州府: 'lost' }, fuOwn: { 汀州府: 'lost' } })
    const way = (prefecture: string): string | undefined => {
      ops().showFuZhi(prefecture)
      const button = document.querySelector<HTMLButtonElement>('.orders button')!
      return `${button.firstChild!.textContent}：${button.title}`
    }
    expect([way('汀州府'), way('苏州府')]).toEqual([expect.stringMatching(/^兴师克复/), expect.stringMatching(/^誓师光复 · 南直隶：粮不足/)])
  })

  test('one founded in play has a record, and what is ordered there helps its land', async () => {
    await rule({
      dynFu: { 朝鲜府: { parent: '朝鲜', disp: '朝鲜府', kind: '府', note: '' } },
      dominions: { 朝鲜: { status: 'province', morale: 40, unrest: 30, tax: 20 } },
    })
    ops().showFuZhi('朝鲜府')
    press('劝农')
    expect(reign().dominions.朝鲜).toMatchObject({ morale: 41, unrest: 29 })
    expect([card().includes('行省 · 大明辖土'), orders()[0]]).toEqual([true, '劝农（2季后）'])
  })

  test('a province is relieved through one of its prefectures in a quarter', async () => {
    await rule({ treasury: 100 })
    Object.assign(reign().provinces.河南!, { disaster: '旱灾', disasterLv: '严重' })
    ops().fuAct('开封府', 'zai')
    ops().fuAct('归德府', 'zai')
    expect([reign().treasury, reign().provinces.河南!.disasterLv, notice().includes('来季再赈')]).toEqual([97, '较轻', true])
  })

  test('what cannot be paid or rests is dim and says why', async () => {
    await rule({ treasury: 1, year: 1629, quarter: 4 })
    ops().showFuZhi('开封府')
    press('劝农')
    expect([notice(), reign().treasury]).toEqual(['国库不足 2 万两。', 1])
    reign().treasury = 100
    ops().showMain()
    press('劝农')
    const seen = [orders()[0]]
    for (const [year, quarter] of [
      [1630, 1],
      [1630, 2],
    ]) {
      Object.assign(reign(), { year, quarter })
      ops().showFuZhi('开封府')
      seen.push(orders()[0])
    }
    expect([seen, reign().treasury]).toEqual([['劝农（2季后）', '劝农（1季后）', '劝农'], 98])
  })
})

test('two thousand men at a time come out of the armies near by, and go back', async () => {
  await rule()
  ops().showFuZhi('西安府')
  const men = (): number => Math.round(reign().forces.ming.reduce((sum, unit) => sum + unit.men, 0) * 100)
  const before = men()
  const garrison = () => reign().forces.ming.find(({ id }) => id === 'fugar_西安府')
  press('增驻二千')
  press('增驻二千')
  expect([garrison()!.men, men(), card().includes('0.4 万（西安府守备')]).toEqual([0.4, before, true])
  for (let i = 0; i < 3; i++) press('增驻二千')
  expect([garrison()!.men, garrison()!.cap, orders()]).toEqual([1, 1, expect.arrayContaining(['增驻（已盈万）'])])
  // with nobody else left in the province, its own camp takes them
  for (const unit of reign().forces.ming) if (unit.prov === '陕西' && unit !== garrison()) unit.prov = '山西'
  press('撤驻二千')
  expect([garrison()!.men, reign().forces.ming.find(({ id }) => id === 'provgar_陕西')!.men, men()]).toEqual([0.8, 0.2, before])
})

describe('county magistrates', () => {
  test.each([
    ['贪', { treasury: 102, unrest: 3, morale: 51 }, /追赃二万/],
    ['庸', { treasury: 100, unrest: 3, morale: 50 }, /官声转循良/],
    ['清', { treasury: 100, unrest: 3, morale: 49 }, /反寒了循吏之心/],
  ] as const)('%s: what the guards find', async (trait, after, told) => {
    await rule({ treasury: 100, neichu: 10 })
    Object.assign(reign().provinces.河南!, { morale: 50, unrest: 3 })
    ops().showFuZhi('开封府')
    const first = reign().fuData.开封府!.mags![0]!
    Object.assign(first, { trait, checked: undefined })
    ops().showMain()
    press('察处')
    const { treasury, neichu, provinces } = reign()
    expect({ treasury, unrest: provinces.河南!.unrest, morale: provinces.河南!.morale }).toEqual(after)
    expect([neichu, notice(), first.trait]).toEqual([9, expect.stringMatching(told), expect.stringMatching(trait === '清' ? '清' : /清|循/)])
  })

  test('whom the court has sent there sits in his county, and nobody else', async () => {
    await rule({ officials: [someone({ name: '某令', post: '河南', postRole: '知县', postFu: '开封府', postXian: '杞县' })] })
    ops().showFuZhi('开封府')
    const row = [...document.querySelectorAll('.counties li')].find((county) => county.textContent!.startsWith('杞县'))!
    expect([row.textContent, row.querySelectorAll('button').length]).toEqual([expect.stringMatching(/^杞县　某令　朝廷实授/), 0])
  })

  test('one in a quarter is replaced, whichever county', async () => {
    await rule({ energy: 50 })
    ops().showFuZhi('开封府')
    ops().fuMagAct('开封府', 0, 'huan')
    ops().fuMagAct('开封府', 1, 'huan')
    expect([reign().energy, notice()]).toEqual([48, expect.stringContaining('此季已更易')])
  })

  test('all at once: each corrupt one is taken where the throne rules, nobody elsewhere', async () => {
    await rule()
    Object.assign(reign().provinces.河南!, { lostTo: 'lost' })
    const { na, seized, seizedNames } = ops().fuChechaAll()
    expect([seized, seizedNames.length]).toEqual([na * 2, na])
    expect(na).toBeGreaterThan(0)
    const left = Object.values(reign().fuData).flatMap(({ mags = [] }) => mags.filter(({ trait }) => trait === '贪' || trait === '庸'))
    expect([left, reign().fuData.开封府]).toEqual([[], undefined])
  })
})

describe('fields everywhere', () => {
  test.each([
    ['silver for one', { treasury: 23, grain: 400 }, { treasury: 21, grain: 397 }],
    ['half of the grain stays', { treasury: 900, grain: 100 }, { treasury: 868, grain: 52 }],
  ])('%s', async (_, held, left) => {
    await rule(held)
    ops().fuQuanNongAll()
    expect([text(), reign().treasury]).toEqual([expect.stringContaining(`→ ${left.treasury}`), held.treasury])
    press('劝农 ')
    expect(reign()).toMatchObject(left)
  })
})
