import { beforeEach, describe, expect, it } from 'vitest'
import type { GameState } from '../www/core/state'
import { campaign, planWar } from './campaign'
import { heading, logged, newDevice, notice, ops, press, reign, text, type } from './player'
import { rule } from './quarters'
import { someone } from './someone'

beforeEach(async () => {
  await newDevice()
  await import('../www/military/war/targets')
  await import('../www/military/war/plan')
  await import('../www/military/war/office')
  await import('../www/military/war/launch')
})

const target = (id: string) => ops().WAR_TARGETS!.find((row) => row.id === id)!
const odds = (): number => {
  const plan = ops()._war!
  return ops().pOf!(plan, plan.men, plan.gens[plan.gi]!.ability, plan.strat).p
}
/** everyone who stands in a unit's book, at home or in the field */
const allMen = (state: GameState): number =>
  state.forces.ming.reduce((sum, { men }) => sum + men, 0) +
  Object.values({ ...state.expedition?.drawn, ...state.expedition2?.drawn }).reduce((sum, men) => sum + men, 0)

describe('the strength of an enemy', () => {
  it.each([
    ['liao', 1627, 14, 0, 44.2],
    ['liao', 1640, 10, 4, 45.8],
    ['jianzhou', 1640, 10, 0, 21],
    ['mobei', 1640, 0.01, 0, 3],
    ['punish_卫拉特蒙古', 1627, 14, 0, 7],
    ['punish_卫拉特蒙古', 1640, 14, 0, 10.4],
    ['punish_莫卧儿', 1635, 14, 0, 28.2],
  ])('%s in %i, with %f in the north and %i battles won: %f', async (id, year, men, stage, strength) => {
    await rule({ year, wars: { [id]: { stage } } })
    reign().forces.qing.men = men
    expect(target(id).enemy()).toBe(strength)
  })

  it('grows with the years, hatred, a roused neighbour, the way and the difficulty', async () => {
    const scale = ops()._foeScaleK!
    await rule({ year: 1627 })
    expect(scale(target('liao'))).toBe(1)
    expect(ops().mingPower!()).toBe(19.7)
    await rule({ year: 1640, siyi: { 察哈尔部: { power: 40, stab: 30, alert: 30 } } }, { _hate_察哈尔部: 1 })
    expect(scale(target('chahar'))).toBe(1.526)
    await rule({ year: 1650, diff: 'hard' })
    expect(scale(target('korea'))).toBe(1.876)
    const dominions = Object.fromEntries(['日本', '缅甸'].map((land) => [land, { status: 'vassal' as const, morale: 50, unrest: 30 }]))
    await rule({ year: 1627, diff: 'iron', dominions: dominions as GameState['dominions'] })
    expect(scale(target('punish_波斯'))).toBe(1.614)
  })
})

it('a land is fought for only by whoever can reach it', async () => {
  await rule()
  const [leads, gate] = [ops().warForOf!, (id: string) => ops().warGate!(target(id))]
  expect(['辽东', '后金', '朝鲜', '察哈尔部', '暹罗', '英吉利'].map(leads)).toEqual(['liao', 'liao', 'korea', 'chahar', 'punish_暹罗', null])
  expect(gate('nihon')).toContain('海禁未开')
  reign().seaOpen = 2
  expect(gate('nihon')).toContain('船力')
  expect(gate('khalkhaw')).toContain('须先定察哈尔')
  reign().dominions.察哈尔部 = { status: 'vassal', morale: 50, unrest: 30 } as GameState['dominions'][string]
  expect(gate('khalkhaw')).toBeNull()
  expect(leads('察哈尔部')).toBeNull()
  Object.assign(reign().flags, { liaoRetaken: 1 })
  expect([leads('后金'), leads('建州'), leads('辽东')]).toEqual(['jianzhou', 'jianzhou', null])

  reign().nanming = true // the capital has fallen, and with it every road to the north
  const barred = (id: string): boolean => !!gate(id)?.includes('北伐复京')
  expect(['liao', 'jianzhou', 'chahar', 'khalkhaw', 'punish_土默特部', 'beifa', 'annamw', 'miandianw'].filter(barred)).toHaveLength(5)
  reign().provinces.云南!.lostTo = 'rebels'
  expect([gate('miandianw'), gate('annamw')]).toEqual([expect.stringContaining('云南不在朝廷手里'), null])
})

it('exiles, the condemned and the sick lead no army', async () => {
  const general = { faction: '军门', ability: 95 }
  const absent = [
    { jailed: 1 as const },
    { dead: 1 as const },
    { pos: '流戍辽东' },
    { _ill: 1 as const },
    { campaign: 1 as const },
    { retired: 1 as const },
  ]
  const able = someone({ ...general, ability: 80 })
  await rule({ officials: [...absent.map((why) => someone({ ...general, ...why })), able] })
  planWar('chahar')
  const { gens, fuPool } = ops()._war!
  expect(gens.filter(({ official }) => official).map(({ id }) => id)).toEqual([able.id])
  expect(gens).toHaveLength(3)
  expect(fuPool.filter(({ id }) => !id.startsWith('nb_'))).toHaveLength(1)
  const ranks = gens.map(({ name }) => name)
  planWar('chahar')
  expect(ops()._war!.gens.map(({ name }) => name)).toEqual(ranks)
})

it('men, commander, strategy and a new formation move the odds', async () => {
  await rule({ treasury: 300, grain: 200, officials: [someone({ faction: '军门', ability: 95 }), someone({ faction: '军门', ability: 40 })] })
  planWar('chahar')
  ops().warMen!('6')
  const first = odds()
  ops().warMen!('9')
  expect(odds()).toBeGreaterThan(first)
  ops().warMen!('6')
  ops().warLead!(2)
  expect(odds()).toBeLessThan(first)
  ops().warLead!(0)
  ops().warWay!('rush')
  expect(odds()).toBeGreaterThan(first)
  ops().warWay!('steady')

  const { pOf, _war: plan } = ops()
  const { formSig } = pOf!(plan!, 6, 95, 'steady')
  Object.assign(reign().flags, { _foeAdapt: { tid: 'chahar', until: 9999, sig: formSig } })
  expect(odds()).toBeCloseTo(first - 0.08, 5)
  const known = odds()
  for (const { id, kind } of reign().forces.ming) if (kind === 'bu') ops().warPick!(id)
  expect(pOf!(plan!, 6, 95, 'steady').formSig).not.toBe(formSig)
  expect(odds()).toBeGreaterThan(known)
})

it('a player chooses a war, plans it and sends the army; every man is accounted for', async () => {
  await rule({ treasury: 300, grain: 200 })
  const before = allMen(reign())
  ops().showWar!()
  press('漠南之役')
  press('誓师出征')
  press('观望')
  type('.levy input', '10')
  expect(text()).toContain('−80 万两')
  press('誓师出征')
  const { expedition, treasury, grain, troops } = reign()
  const army = expedition!
  expect([treasury, grain]).toEqual([220, 180])
  expect(text()).toContain('出征中')
  expect(notice()).toContain('空饷虚冒')
  expect(army.men0).toBe(army.men)
  expect(army.men).toBeLessThan(10)
  expect(Object.values(army.drawn).reduce((sum, men) => sum + men, 0)).toBeCloseTo(army.men, 2)
  expect(allMen(reign())).toBeCloseTo(before - (10 - army.men), 1)
  expect(troops).toBeCloseTo(allMen(reign()), 0)
  expect(reign().forces.ming.filter(({ id, kind }) => kind === 'shui' && id in army.drawn)).toEqual([]) // the fleet stays at sea
  expect(reign().officials.find(({ id }) => id === army.genId)?.campaign).toBe(1)
  expect(logged).toEqual([])
})

it('whoever was counted as he marched is missing at no muster, in the field or at home', async () => {
  await rule({ treasury: 300, grain: 200, energy: 100 })
  planWar('chahar')
  press('悉数留营')
  press('五军营')
  ops().warMen('5')
  press('誓师出征')
  expect(reign().expedition!.drawn).toEqual({ jingying: 3.67 })
  ops().dianyanAct!('jingying')
  expect(text()).toContain('册载 3.77 万（随征 3.67 万，誓师时已点），实到 3.77 万，册实相符')
  press('且退')
  ops().warReturnEx('expedition', true)
  ops().dianyanAct!('jingying')
  expect(text()).toContain('册载 3.77 万，实到 3.74 万') // only of those who stayed some were never there
})

it.each([
  [false, '京师(北直隶)', '南直隶'],
  [true, '南直隶', '京师(北直隶)'],
])('the land where the court sits carries its grain; in the south: %s', async (nanming, carries, rests) => {
  await rule({ treasury: 300, grain: 200, nanming })
  const unrest = (): number[] => [carries, rests].map((name) => reign().provinces[name]!.unrest)
  const [before, calm] = unrest()
  planWar('annamw')
  ops().warMen('8')
  press('誓师出征')
  expect(unrest()).toEqual([before! + 2, calm])
})

it.each([
  ['silver', { treasury: 20, grain: 200 }, '国库不足'],
  ['grain', { treasury: 300, grain: 2 }, '粮秣不足'],
])('without %s nobody marches, and nothing is lost', async (_, stores, why) => {
  await rule(stores)
  planWar('chahar')
  const before = JSON.stringify(reign())
  ops().warLaunch!()
  expect(notice()).toContain(why)
  expect(JSON.stringify(reign())).toBe(before)
  press('誓师出征')
  expect(reign().expedition).toBeFalsy()
})

it('an army of nobody has neither odds nor a price', async () => {
  await rule({ treasury: 300, grain: 200 })
  planWar('chahar')
  expect(text()).toMatch(/胜率[难约].*万两/s)
  press('悉数留营')
  expect(text()).not.toMatch(/胜率[难约]|[−-]\d+ 万[两石]|民夫 0/)
  expect(text()).toContain('随征诸部无可调之兵')
})

it('a second army needs another enemy, and a third has to wait', async () => {
  await rule({ treasury: 900, grain: 900 })
  const send = (id: string): void => {
    planWar(id)
    ops().warMen!('5')
    ops().warLaunch!()
  }
  send('chahar')
  planWar('chahar')
  expect(notice()).toContain('此路已有王师')
  send('annamw')
  expect([reign().expedition?.tid, reign().expedition2?.tid]).toEqual(['chahar', 'annamw'])
  expect(reign().expedition?.genId).not.toBe(reign().expedition2?.genId)
  planWar('miandianw')
  expect(notice()).toContain('不可再三')
})

it('the war office teaches on its first leaf, and no other', async () => {
  await rule()
  const taught = ['wars', 'wars', 'home', 'wars'].map((leaf) => {
    ops().showWar(leaf as 'wars')
    return text().includes('誓师之后，每点一回')
  })
  expect(taught).toEqual([true, true, false, false])
})

it('nobody marches to win back a capital that was never lost', async () => {
  await rule({ treasury: 900, grain: 500 })
  ops().warAttack('beifa')
  expect([notice(), ops()._war]).toEqual([expect.stringContaining('京师犹在我手'), undefined])
})

it('what was given up with the capital is won back with it, not province by province', async () => {
  await rule({ nanming: true })
  Object.assign(reign().provinces.山东!, { occupied: true, lostTo: 'rebels' })
  Object.assign(reign().provinces.江西!, { lostTo: 'rebels' })
  ops().showWar('home')
  expect(['江西', '山东'].filter((name) => text().includes(`${name}流寇伪署`))).toEqual(['江西'])
})

it.each([
  [90, '胜算83%'],
  [50, '胜算75~90%'],
  [10, '胜算难料'],
])('of an army in the field he learns what the secret police know: %i', async (intel, told) => {
  const { oddsKnown } = await import('../www/military/war/known-odds')
  expect(oddsKnown(campaign({ p: 0.83, intel }))).toBe(told)
})

describe('before a great war the court argues', () => {
  const favours = (): (number | undefined)[] => [reign().army, reign().partyHeat]

  it('the side that the emperor takes counts when the army sets out, and only for it', async () => {
    await rule({ treasury: 900, grain: 900, army: 50, partyHeat: 20, expedition: campaign({ tid: 'annamw' }) })
    const before = favours()
    ops().warAttack('liao')
    expect(text()).toContain('自广宁到沈阳')
    press('主战')
    expect(text()).toContain('廷议已定：主战')
    press('再思之')
    expect([favours(), reign().expedition2]).toEqual([before, undefined])
    ops().warAttack('liao') // heard once a quarter
    ops().warWay('proxy')
    press('誓师出征')
    expect([favours(), reign().expedition!.supplyBias, reign().expedition2!.supplyBias]).toEqual([[52, 21], undefined, 1])
  })

  it('again in another quarter, and never about a war that has begun, or a small one', async () => {
    await rule({ treasury: 900, grain: 900 })
    const asks = (id: string): boolean => {
      ops().warAttack(id)
      return heading() === '大战之前 · 廷议'
    }
    planWar('chahar')
    expect(asks('chahar')).toBe(false)
    reign().quarter = 2
    expect(asks('chahar')).toBe(true)
    reign().wars = { chahar: { stage: 1 } }
    expect([asks('chahar'), asks('annamw')]).toEqual([false, false])
  })
})
