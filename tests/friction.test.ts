import { beforeEach, describe, expect, test } from 'vitest'
import { stampOf } from '../www/core/calendar'
import type { Report } from '../www/core/report'
import type { GameState } from '../www/core/state'
import { campaign } from './campaign'
import { buttons, heading, logged, newDevice, notice, ops, press, reign, seeVideo, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The border between the wars: grudges, horsemen past weak towns, cities that raiders keep, and the khan of Chahar.

const CAPITAL = '京师(北直隶)'
let report: Report

async function begin(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  await rule({ year: 1630, treasury: 300, grain: 400, authority: 60, army: 60, enemyRate: 0.1, ...changes }, flags)
  reign().forces.rebels = {}
  const { newReport } = await import('../www/core/report')
  report = newReport()
}
const told = (): string => report.lines.map(({ text }) => text).join('\n')
/** The next draw lies between the two. */
async function fate(least: number, most: number): Promise<void> {
  const { random, seedWith } = await import('../www/core/random')
  for (let seed = 1; ; seed++) {
    seedWith(seed)
    const drawn = random()
    if (drawn >= least && drawn < most) return seedWith(seed)
  }
}
const fallen = (): string[] => Object.keys(reign().fuRaided)

beforeEach(() => newDevice())

describe('friction', () => {
  test.each<[string, Partial<GameState>, GameState['flags'], Record<string, number>]>([
    ['grows with every quarter', {}, {}, { liao: 56, chahar: 54 }],
    ['more on the hard difficulty, and with a bold enemy', { diff: 'hard', enemyRate: 0.2 }, {}, { liao: 59, chahar: 57 }],
    ['less in a year in which the grass was burnt', {}, { shaoHuangYear: 1630 }, { liao: 53, chahar: 51 }],
    ['with the remnants alone once Liaodong is back', {}, { liaoRetaken: 1, chahar: 1 }, { liao: 50, chahar: 50, jianzhou: 4 }],
    ['with nobody in the south', { nanming: true } as Partial<GameState>, {}, { liao: 50, chahar: 50 }],
  ])('%s', async (_, changes, flags, expected) => {
    await begin({ friction: { liao: 50, chahar: 50 }, ...changes }, flags)
    ops().settleFriction(report)
    expect(reign().friction).toEqual(expected)
  })

  test('at 60 it is heard of, at 100 it breaks out and begins anew', async () => {
    await begin({ friction: { liao: 98, chahar: 70 } })
    ops().settleFriction(report)
    expect([reign().friction, reign().army]).toEqual([{ liao: 45, chahar: 74 }, 57])
    expect(told()).toMatch(/边衅爆发：建州（后金）骑犯近边诸堡(.|\n)*边关小警：漠南蒙古/)
    expect(reign().provinces.辽东!.lostAtStart).toBeTruthy() // nobody there pays for it
    const { withoutOvertaken } = await import('../www/court/season/report/overtaken')
    report.line('清兵大入', 'warning battle')
    expect(withoutOvertaken(report.lines).map(({ text }) => /折兵|小警|大入/.exec(text)?.[0])).toEqual(['折兵', '大入']) // who fell is told all the same
    reign().friction = { chahar: 98 }
    ops().settleFriction(report)
    expect(told()).toContain('漠南蒙古骑犯宣府')
  })

  test('the raid that the report foretells is met in the war office, where it says so', async () => {
    await begin({ enemyRate: 1, diff: 'iron', year: 1636 })
    for (let i = 0; i < 50 && !reign().flags.raidFore; i++) ops().northernRaid(report)
    expect(told()).toContain('【军务】可遣加急塘报')
    ops().showWar('border')
    press('加急塘报')
    seeVideo()
    expect([reign().flags.expressK, notice().includes('边镇得备')]).toEqual([1, true])
    expect(
      buttons()
        .find((button) => button.textContent!.startsWith('加急塘报'))!
        .getAttribute('aria-disabled'),
    ).toBe('true')
  })

  test('an envoy a quarter cools one power, fire in autumn all of them', async () => {
    await begin({ quarter: 3, friction: { liao: 84, chahar: 34 } })
    ops().showWar('border')
    press('遣使修好')
    expect([reign().friction.liao, reign().treasury]).toEqual([59, 292])
    press('遣使修好')
    expect([reign().friction.liao, reign().treasury, notice().includes('本季已遣使')]).toEqual([59, 292, true])
    press('出塞烧荒')
    expect([reign().friction, text().includes('今秋已烧')]).toEqual([{ liao: 34, chahar: 9 }, true])
    press('出塞烧荒')
    expect(notice()).toContain('今秋已烧过一回')
  })
})

describe('cities that raiders keep', () => {
  test('the court’s own city never falls, nor what has been won back, nor anything in a province that is lost', async () => {
    await begin({ fuCap: { 保定府: 1 } })
    const all = ops().fuListOf(CAPITAL).length
    expect(ops()._wzFlipFu(CAPITAL, 'qing', 99, report)).toBe(all - 2)
    expect([fallen().includes('顺天府'), fallen().includes('保定府')]).toEqual([false, false])
    reign().provinces.河南!.lostTo = 'qing'
    expect([ops()._wzFlipFu('河南', 'lost', 1, report), ops()._wzFlipFu('辽东', 'qing', 1, report)]).toEqual([0, 0])
    expect(logged).toEqual([])
  })

  test('one is won back from its card, and lost again to nobody', async () => {
    await begin()
    ops()._wzFlipFu('陕西', 'lost', 1, report)
    const [city] = fallen() as [string]
    expect([told().includes('贼众攻陷'), reign().fuOwn[city]]).toEqual([true, 'lost'])
    ops().showFuZhi(city)
    expect(text()).toMatch(/国库−5 · 胜率约 \d+%/)
    press('兴师克复')
    await fate(0, 0.3)
    press('克日出师')
    expect([heading(), reign().fuOwn[city], reign().fuCap[city], fallen(), reign().treasury]).toEqual(['', 'ming', 1, [], 295])
    ops().fuRaidRecover(city)
    expect(notice()).toBe('此地已归王化。')
  })

  test('its guard breaks out to the armies of the province, and calms nobody from there', async () => {
    await begin()
    const { foundUnit } = await import('../www/military/register/founding')
    const guard = foundUnit({ id: 'fugar_西安府', name: '西安府守备', kind: 'bu', men: 1, prov: '陕西' })
    ops()._wzFlipFu('陕西', 'lost', 99, report)
    expect([told().includes('西安府守备溃围而出，退归大营，存 0.6 万'), guard.men, guard.prov]).toEqual([true, 0.6, '陕西'])
    const { unrest } = reign().provinces.陕西!
    ops().fuSeasonTick(report)
    expect(reign().provinces.陕西!.unrest).toBe(unrest)
  })

  test('a lost assault costs three thousand men, and the city stays lost', async () => {
    await begin()
    ops()._wzFlipFu('陕西', 'qing', 1, report)
    const [city] = fallen() as [string]
    const men = () => reign().forces.ming.reduce((sum, unit) => sum + unit.men, 0)
    ops().showWar('home')
    press('兴师克复')
    const before = men()
    await fate(0.95, 1)
    press('克日出师')
    expect([before - men(), reign().authority, reign().fuRaided[city]]).toEqual([expect.closeTo(0.3), 59, 'qing'])
  })

  test('without men in the province the button says why', async () => {
    await begin()
    ops()._wzFlipFu('陕西', 'qing', 1, report)
    for (const unit of reign().forces.ming) unit.prov = CAPITAL
    ops().showWar('home')
    press('兴师克复')
    expect([heading(), notice().includes('驻军不足一万五千')]).toEqual(['五军都督府 · 军务', true])
  })

  test('they free themselves when whoever took them is gone', async () => {
    await begin()
    reign().forces.rebels = { 陕西: { name: '流寇', men: 1, supply: 40, support: 40 } }
    ops()._wzFlipFu('陕西', 'lost', 1, report)
    ops()._wzFlipFu('山西', 'qing', 1, report)
    const [taken, northern] = fallen()
    await fate(0.99, 1)
    ops().warzoneTick(report)
    expect(fallen()).toEqual([taken, northern])
    reign().forces.rebels = {}
    await fate(0.99, 1)
    ops().warzoneTick(report)
    expect([fallen(), told().includes('不战而复')]).toEqual([[northern], true])
  })
})

describe('behind the front', () => {
  const TOWNS = ['xuanfu', 'datong', 'shanxi', 'yansui', 'ningxia', 'guyuan', 'gansu']
  test('horsemen come in only where no living commander stands, and rob nobody who has nothing', async () => {
    await begin({ year: 1636, treasury: -50 })
    const commanders = TOWNS.map(() => someone())
    reign().officials.push(...commanders)
    reign().garrisons = Object.fromEntries(TOWNS.map((town, i) => [town, { zb: commanders[i]!.id }]))
    await fate(0, 0.3)
    ops().warzoneTick(report)
    expect(report.lines).toEqual([])
    commanders[1]!.dead = true
    await fate(0, 0.3)
    ops().warzoneTick(report)
    expect([told().includes('北骑自【大同镇】虚镇阑入塞'), reign().treasury, fallen().length]).toEqual([true, -50, 1])
    expect(reign().fuOwn[fallen()[0]!]).toBe('qing')
  })

  test('an open town is a story once, then a matter that lasts, until somebody has stood there', async () => {
    await begin()
    const town = 'datong'
    const manned = TOWNS.filter((one) => one !== town).map((one) => [one, { zb: reign().officials[0]!.id }] as const)
    const raid = async () => {
      reign().quarter++
      report = { ...report, lines: [], quarter: reign().year * 10 + reign().quarter } as unknown as Report
      report.line = (text, says) => void report.lines.push({ text, kind: says!.split(' ')[0] as 'warning' })
      await fate(0, 0.3)
      ops().warzoneTick(report)
      return report.lines.find(({ text }) => text.includes('大同镇'))
    }
    reign().garrisons = Object.fromEntries(manned)
    expect([(await raid())?.kind, (await raid())?.kind]).toEqual(['warning', 'lasting'])
    reign().garrisons[town] = { zb: reign().officials[0]!.id }
    expect(await raid()).toBeUndefined()
    delete reign().garrisons[town]
    expect((await raid())?.kind).toBe('warning')
  })

  test('rebels who find an empty granary take nothing from it', async () => {
    await begin({ grain: 0 }, { jianzhouFallen: 1 })
    reign().forces.rebels = { 陕西: { name: '流寇', men: 5, supply: 40, support: 40 } }
    await fate(0, 0.3)
    ops().warzoneTick(report)
    expect(told()).toContain('民乱+8。')
  })

  test('an army that has just marched out reports when it is asked to, once', async () => {
    await begin()
    ops().warPoke()
    expect(notice()).toBe('目下无王师在野。')
    const commander = someone({ campaign: 1 })
    reign().officials.push(commander)
    const army = campaign({ tid: 'chahar', men0: 3, men: 3, drawn: { sanbian: 3 }, genId: commander.id, official: true, p: 0.95 })
    reign().expedition = army
    ops().showWar('armies')
    press('督催塘报')
    expect([heading().startsWith('五军都督府'), army.round?.at]).toEqual([false, stampOf(1630, 1)])
    for (let i = 0; i < 9 && heading(); i++) (await import('./player')).dismiss()
    expect([reign().flow.phase, logged]).toEqual(['rest', []])
    const battles = army.round
    ops().warPoke()
    expect([notice().includes('本季塘报已至'), army.round]).toEqual([true, battles])
  })

  test('an army is not called home by the slip that would have hurried its report', async () => {
    await begin()
    reign().expedition = campaign({ tid: 'chahar', men0: 3, men: 3, drawn: { sanbian: 3 } })
    ops().showWar('armies')
    press('班师')
    press('再想想')
    expect([heading().startsWith('五军都督府'), reign().expedition?.men]).toEqual([true, 3])
    press('班师')
    press('班师')
    expect(reign().expedition ?? null).toBe(null)
  })

  test('the weakest province is aimed at most', async () => {
    await begin({}, { cut_datong: 1 })
    for (const name of [CAPITAL, '山西', '陕西']) Object.assign(reign().provinces[name]!, { fort: 5, unrest: 30 })
    const aims = Array.from({ length: 2000 }, () => ops().warRaidPick())
    const share = (name: string): number => aims.filter((aim) => aim === name).length / aims.length
    expect([share('山西'), share(CAPITAL), share('陕西')]).toEqual([2.2, 1, 1].map((weight) => expect.closeTo(weight / 4.2, 1)))
  })
})

test('the khan is paid for three years, and threatens again in the quarter in which they end', async () => {
  await begin({ year: 1640, quarter: 4, treasury: 30 }, { jianzhouFallen: 1, _mengThreat: 20 })
  ops().mengguFulu()
  expect(reign().treasury).toBe(30) // he has only looked
  press('约和三年')
  expect([reign().treasury, reign().flags._mengThreat]).toEqual([0, 0])
  ops().mengguFulu()
  expect(notice()).toContain('赏赉之约已行')
  Object.assign(reign(), { year: 1642 })
  ops().settleMenggu(report)
  expect(reign().flags._mengThreat).toBe(0)
  Object.assign(reign(), { year: 1643, quarter: 1 })
  ops().settleMenggu(report)
  expect([reign().flags._mengThreat, reign().flags._mengFu, told().includes('三年期满')]).toEqual([1, undefined, true])
  reign().dominions.察哈尔部 = { status: 'vassal', morale: 50, unrest: 30, tax: 1 }
  ops().settleMenggu(report)
  expect(reign().flags._mengThreat).toBe(1)
})
