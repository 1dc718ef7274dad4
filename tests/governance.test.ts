import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { answers, choose, dismiss, heading, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// What makes the provinces hard to rule, and what the emperor learns of them.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await import('../www/realm/governance')
})
type Tick =
  'localSeason' | '_strikeTick' | '_dominionUnrestTick' | '_calamityTick' | '_minjianTick' | '_dibao' | '_changweiPassive' | '_princeFactionTick'
async function settle(step: Tick): Promise<string[]> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops()[step](report)
  return report.lines.map((line) => line.text)
}
/** Settles again and again until chance has it; what it told last comes back. */
async function until(step: Tick, happened: (told: string) => unknown, most = 800): Promise<string> {
  for (let quarter = 0; quarter < most; quarter++) {
    const told = (await settle(step)).join('\n')
    if (happened(told)) return told
  }
  throw new Error(`${step}: it never happened`)
}
const province = (name: string) => reign().provinces[name]!
const begin = (changes: Partial<GameState> = {}, flags: GameState['flags'] = {}) =>
  rule({ year: 1631, quarter: 1, treasury: 100, authority: 60, intel: 60, energy: 50, ...changes }, flags)
function date(year: number, quarter: number): void {
  Object.assign(reign(), { year, quarter })
}
const serving = (changes: Partial<OfficialRecord>): OfficialRecord => {
  const official = someone({ post: '浙江', postRole: '布政使', pos: '浙江·布政使', ...changes })
  reign().officials.push(official)
  return official
}
const isBarred = (n: number): boolean => answers()[n]!.getAttribute('aria-disabled') === 'true'

describe('a tax strike', () => {
  const left = (): number => ops().zsProvTaxK('浙江', province('浙江'))

  test('breaks out, asks the emperor, and costs until it is settled', async () => {
    await begin({ gentry: 10, authority: 40, intel: 10, treasury: 7 })
    await until('_strikeTick', () => Object.values(reign().provinces).some(({ strike }) => strike))
    const [name] = Object.entries(reign().provinces).find(([, { strike }]) => strike)!
    expect(heading()).toBe(`${name}缙绅抗税，正赋不登`)
    expect([0, 1, 2, 3].map(isBarred)).toEqual([false, true, true, false])
    choose(1)
    expect(notice()).toContain('皇威不足五十')
    choose(0)
    expect(notice()).toContain('两季事平')
    const paid: number[] = []
    for (let quarter = 0; quarter < 2; quarter++) {
      paid.push(ops().zsProvTaxK(name, province(name))) // a quarter's account comes before its strikes
      await settle('_strikeTick')
    }
    expect([paid, province(name).strike]).toEqual([[0.25, 1], undefined])
  })

  test('is no matter any more where the province has fallen in the same quarter', async () => {
    await begin()
    const { raise } = await import('../www/core/shell/scene')
    province('浙江').strike = 1
    expect(raise('tax-strike', '浙江')).toBe(true)
    const row = (): boolean => {
      ops().selectProvince('浙江')
      return text().includes('正赋十不登三')
    }
    while (heading()) dismiss()
    expect(row()).toBe(true)
    province('浙江').lostTo = 'rebels'
    expect([raise('tax-strike', '浙江'), row()]).toEqual([false, false])
  })

  test.each([
    ['spring', 1, [0.5, 0.5, 0.5, 0.5, 1]],
    ['winter', 4, [0.5, 1]],
  ])('time given in %s ends with the year', async (_, quarter, expected) => {
    await begin({ quarter, authority: 100 })
    province('浙江').strike = 1
    ops().zsStrikeAct('浙江', 'yield')
    const paid: number[] = []
    for (const _ of expected) {
      paid.push(left())
      await settle('_strikeTick')
      date(reign().year + (reign().quarter === 4 ? 1 : 0), (reign().quarter % 4) + 1)
    }
    expect(paid).toEqual(expected)
  })

  test('who was given time finds imitators until the end of the next year', async () => {
    const strikes = async (year: number): Promise<number> => {
      await begin({ year, authority: 40, intel: 10, gentry: 60 }, { _strikeYield: 16311 } as GameState['flags'])
      let count = 0
      for (let quarter = 0; quarter < 1500; quarter++) {
        await settle('_strikeTick')
        for (const struck of Object.values(reign().provinces)) {
          if (struck.strike) count++
          delete struck.strike
          struck.unrest = 30
        }
        reign().asked = []
        reign().waiting = []
      }
      return count
    }
    const [envied, forgotten] = [await strikes(1632), await strikes(1633)]
    expect(envied).toBeGreaterThan(1.5 * forgotten)
  })

  test('the panel bars what cannot be paid, and a settled case is no case', async () => {
    await begin({ treasury: 3 })
    Object.assign(province('浙江'), { strike: 1, unrest: 40 })
    ops().selectProvince('浙江')
    const split = [...document.querySelectorAll('.land-panel button')].find((button) => button.textContent!.includes('分化瓦解'))!
    expect(split.getAttribute('title')).toContain('国库不足八万两')
    expect([ops().zsStrikeAct('浙江', 'split'), ops().zsStrikeAct('浙江', 'nab'), ops().zsStrikeAct('浙江', 'nab')]).toEqual([false, true, false])
    expect([left(), reign().treasury]).toEqual([1, 3])
  })
})

describe('vassals', () => {
  const vassal = (changes = {}) => ({ status: 'vassal' as const, morale: 50, unrest: 30, ...changes })

  test('a cold one is told of once; an embassy costs silver, silence costs the others', async () => {
    const dominions = { 朝鲜: vassal({ alien: 59.9 }), 安南: vassal(), 暹罗: vassal({ status: 'port' }) }
    await begin({ treasury: 5, army: 30, dominions })
    await settle('_dominionUnrestTick')
    expect(heading()).toContain('朝鲜离心已著')
    expect(isBarred(0)).toBe(true)
    dismiss()
    const { 朝鲜: cold, 安南: other, 暹罗: port } = reign().dominions
    expect([Math.round(other!.alien!), port!.alien, cold!.unrest > 30]).toEqual([11, undefined, true])
    await settle('_dominionUnrestTick')
    expect(heading()).toBe('')
  })

  test('a mutiny leaves ten thousand men in the field; fewer do not mutiny', async () => {
    const expedition = { tid: 'liao', men: 1.2, drawn: { jingying: 0.8, guanning: 0.4 } } as unknown as NonNullable<GameState['expedition']>
    await begin({ dominions: { 朝鲜: vassal() }, expedition })
    await until('_dominionUnrestTick', (told) => told.includes('小有哗变'))
    expect(reign().expedition!.men).toBe(1)
    for (let quarter = 0; quarter < 300; quarter++) expect((await settle('_dominionUnrestTick')).join()).not.toContain('小有哗变')
  })
})

describe('scenes and calamities', () => {
  test('every scene can be played anywhere and keeps the meters in their bounds', async () => {
    await begin({ grain: 3, people: 0, army: 0 })
    const { playScene } = await import('../www/realm/governance/scenes/scene')
    const scenes = [...ops().MINJIAN_EVENTS, ...ops().GUANYUAN_EVENTS]
    expect(new Set(scenes.map(({ id }) => id)).size).toBe(scenes.length)
    Object.assign(province('云南'), { morale: 2, unrest: 6 })
    for (const scene of scenes) {
      playScene(scene, '云南')
      const { morale, unrest } = province('云南')
      expect([morale >= 0, unrest >= 5, reign().grain >= 0, reign().people >= 0, reign().army >= 0], scene.id).toEqual(Array(5).fill(true))
    }
    const places = Object.keys(reign().provinces).map((name) => name.slice(0, 2))
    expect(scenes.filter(({ t, said }) => places.some((place) => (t + said).includes(place)))).toEqual([])
  })

  test('a scene that was shown rests for years, and nothing is granted from an empty treasury', async () => {
    await begin({ treasury: 2 })
    const seen = new Set<string>()
    for (let quarter = 0; quarter < 400; quarter++) for (const line of await settle('_minjianTick')) seen.add(line.split('（')[0]!)
    const { length } = [...ops().MINJIAN_EVENTS, ...ops().GUANYUAN_EVENTS]
    expect([seen.size, seen.has('孤儿')]).toEqual([length, true])
    expect(Object.keys(reign().flags._mjSeen!)).toHaveLength(length)
    expect(await settle('_minjianTick')).toEqual([])
  })

  test('a plague marks realm and province; a disaster that stands keeps its kind', async () => {
    await begin({ grain: 500, quarter: 4 })
    Object.assign(province('河南'), { disaster: '旱灾', disasterLv: '严重' })
    await until('_calamityTick', () => Object.keys(reign().flags._calSeen ?? {}).length === 8, 4000)
    expect(reign().flags._plagueY).toBe(1631)
    expect(Object.values(reign().provinces).filter(({ _plagueY }) => _plagueY === 1631)).toHaveLength(1)
    expect([province('河南').disaster, province('河南').disasterLv]).toEqual(['旱灾', '严重'])
    const levels = Object.values(reign().provinces).flatMap(({ disaster, disasterLv }) => (disaster ? disasterLv : []))
    expect(levels.every((level) => ['较轻', '中等', '严重'].includes(level!))).toBe(true)
  })
})

describe('what the emperor is told', () => {
  test('the gazette warns of three provinces at most, and tells each piece of news once', async () => {
    await begin()
    for (const struck of Object.values(reign().provinces)) struck.unrest = 20
    for (const name of ['山东', '山西', '河南', '陕西']) province(name).unrest = 60
    expect((await settle('_dibao')).find((line) => line.includes('民气浮动'))).toContain('山东、山西、河南一带')
    const told: string[] = []
    for (let quarter = 0; quarter < 200; quarter++) told.push(...(await settle('_dibao')).filter((line) => line.startsWith('天下趣闻')))
    expect(new Set(told).size).toBe(told.length)
    expect(told.join()).not.toContain('孙承宗')
    reign().officials.find(({ name }) => name === '孙承宗')!.dead = true
    expect(await until('_dibao', (line) => line.includes('天下趣闻'))).toContain('孙承宗')
  })

  test('a warning that finds no room on the gazette has not been heard', async () => {
    await begin()
    for (const land of Object.values(reign().provinces)) land.unrest = 20
    for (const name of ['山东', '山西', '河南', '四川', '湖广']) {
      province(name).unrest = 85
      reign().forces.rebels[name] = { name: '流寇', leader: '贼首', men: 3, supply: 50, support: 50 }
    }
    const told: string[] = []
    for (let quarter = 0; quarter < 5; quarter++) for (const line of await settle('_dibao')) told.push(/屯聚不散——(.*)。此/.exec(line)?.[1] ?? '')
    const camps = told.filter(Boolean)
    expect(camps).toHaveLength(10)
    expect(new Set(camps).size).toBe(10)
  })

  test('a secret report: the thief goes to prison and leaves his seat', async () => {
    await begin({ intel: 150 })
    for (const name of Object.keys(reign().provinces)) if (name !== '浙江') province(name).lostTo = '流寇'
    reign().officials = reign().officials.filter(({ post }) => post !== '浙江')
    const thief = serving({ name: '墨吏', graft: 80 })
    serving({ graft: 50 })
    for (let quarter = 0; quarter < 60 && !heading(); quarter++) ops()._mizheTick()
    expect(text()).toMatch(/真实动乱 \d+.*墨吏.*墨 80/)
    press('着厂卫密拿')
    expect([thief.jailed, thief.post, thief._oldPost, thief.crime]).toEqual([true, null, '浙江', '贪墨（厂卫密折实证）'])
  })

  test('the secret police file each thief once, then sharpen their ears', async () => {
    await begin()
    reign().officials = [someone({ graft: 24 }), someone({ id: 'mo', graft: 25 })]
    await until('_changweiPassive', () => reign().flags.miFangIds?.length)
    const before = reign().intel
    for (let quarter = 0; quarter < 30; quarter++) await settle('_changweiPassive')
    expect(reign().flags.miFangIds).toEqual(['mo'])
    expect(reign().intel).toBeGreaterThan(before)
  })
})

describe('a tour in plain clothes', () => {
  test('costs, shows, convicts only thieves, and comes once a year', async () => {
    await begin({ energy: 8, treasury: 5, quarter: 4 }, {})
    reign().officials = reign().officials.filter(({ post }) => post !== '浙江')
    serving({ name: '清吏', graft: 3 })
    const thief = serving({ name: '墨吏', graft: 60 })
    Object.assign(province('浙江'), { _zouPraise: 16311 })
    const seen = Object.fromEntries(ops().MINJIAN_EVENTS.map(({ id }) => [id, 16314]))
    const clean = ops()
      .GUANYUAN_EVENTS.filter(({ graft }) => !graft)
      .map(({ id }) => [id, 16314])
    reign().flags._mjSeen = { ...seen, ...Object.fromEntries(clean) } as NonNullable<GameState['flags']['_mjSeen']>
    ops().showWeifu()
    press('浙江')
    expect(heading()).toBe('微服 · 浙江')
    expect(text()).toMatch(/香案.*亲见贪腐实证 [23] 桩——密录在册者：墨吏（浙江）——/)
    expect([reign().energy, reign().treasury, reign().flags.miFangIds]).toEqual([0, 0, [thief.id]])
    Object.assign(reign(), { energy: 50, treasury: 50 })
    date(1632, 1)
    ops().doWeifu('浙江')
    expect([notice(), reign().energy]).toEqual(['去冬方巡过此地。', 50])
    date(1632, 2)
    Object.assign(province('浙江'), { _zouPraise: 16314 }) // endorsed last winter
    ops().doWeifu('浙江')
    expect([reign().energy, text().includes('香案')]).toEqual([42, true])
  })
})

describe('princes', () => {
  const princes = [
    { id: 'p0', name: '朱慈煌', born: 1628, dead: true },
    { id: 'p1', name: '朱慈焕', born: 1630 },
    { id: 'p2', name: '朱慈灿', born: 1632, tutorId: 'shifu' },
  ]
  test('are backed once the second is six, and their tutors suffer for it', async () => {
    await begin({ year: 1637, princes, partyHeat: 20 })
    const tutor = someone({ id: 'shifu' })
    reign().officials.push(tutor)
    await settle('_princeFactionTick')
    expect([heading(), reign().flags._princeBack]).toEqual(['', undefined])
    date(1638, 1)
    await settle('_princeFactionTick')
    expect(text()).toMatch(/朱慈焕、朱慈灿渐次长成/)
    expect([reign().partyHeat, reign().flags._princeBack]).toEqual([26, expect.objectContaining({ 东林: '朱慈焕', 浙党: '朱慈灿' })])
    choose(0)
    expect(reign().partyHeat).toBe(20)
    const told = await until('_princeFactionTick', () => tutor.loyalty < 50, 2000)
    const [, first, second] = /(..)与(..)互讦/.exec(told)!
    const backed = reign().flags._princeBack as Record<string, string>
    expect([backed[first!], backed[second!]]).toEqual(['朱慈焕', '朱慈灿'])
  })
})

describe('the historians', () => {
  test('review five years once, by what was done', async () => {
    await begin({ year: 1632, treasury: 40, people: 70, partyHeat: 60, stats: { warWin: 2 } }, { _lastWarWin: 16303 } as GameState['flags'])
    for (const name of ['山东', '山西']) province(name).lostTo = '流寇'
    ops()._shihuaTick()
    expect(heading()).toContain('崇祯6年·天下大势评')
    expect(text()).toMatch(/其功：.*王师屡捷.*其失：.*疆土日蹙.*党论日炽.*太仓空乏.*祸本已成/)
    dismiss()
    ops()._shihuaTick()
    expect(heading()).toBe('')
  })

  test('never call a realm calm whose cities are in other hands', async () => {
    await begin({ year: 1632, treasury: 400, people: 70, fuRaided: { 西安府: 'lost' } })
    ops()._shihuaTick()
    expect(text()).toMatch(/其失：· 西安府失守.*得失相当/)
  })

  test.each<[string, Partial<GameState>, GameState['flags'], number]>([
    ['nothing was done', {}, {}, 1],
    ['fifteen years without a victory', { year: 1642 }, {}, 5],
    ['four victories, nothing lost', { stats: { warWin: 4 } }, {}, 7],
    ['the homeland without Liaodong', { year: 1630 }, { jianzhouFallen: 1 }, 2],
    ['both', {}, { jianzhouFallen: 1, liaoRetaken: 1 } as GameState['flags'], 10],
  ])('judge a reign: %s', async (_, changes, flags, tier) => {
    await begin({ year: 1627, ...changes }, flags)
    expect(ops().zsHouhua().tier).toBe(tier)
  })
})

describe('the offices of a province', () => {
  test('show bad government, and an inspector cures it for a while, once a year', async () => {
    await begin({ intel: 10 })
    reign().officials = []
    const thief = serving({ graft: 90 })
    Object.assign(province('浙江'), { unrest: 80 })
    ops().showLocalGovernance()
    expect(text()).toMatch(/浙江\s*8\s*35/) // in the first quarter too
    expect(await until('localSeason', (told) => told.includes('浙江有司以灾盗推诿'))).toContain('巡按核实')
    date(1631, 2)
    const hidden = province('浙江')._hiddenField!
    expect(province('浙江')._withheld).toBe(35)
    ops().showTongchi()
    press('巡按与地方执行')
    expect([text(), thief.graft]).toEqual([expect.stringContaining('不另扣一两税银'), 90])
    ops().v314InspectProv('浙江')
    ops().v314InspectProv('浙江')
    expect(notice()).toBe('今岁已遣巡按，勿复扰地方。')
    expect(province('浙江')).toMatchObject({ _hiddenField: Math.max(0, hidden - 8), _withheld: 27, unrest: 78 })
    expect([thief.graft, thief._knownQ, reign().treasury, reign().energy, reign().intel]).toEqual([88, 1, 97, 48, 11])
    expect(province('浙江')._delayQ).toBeUndefined()
  })

  test('whoever has been looked at four times is better known; the guard tours the realm every four years', async () => {
    await begin({ intel: 10 })
    const official = serving({ _knownQ: 3, exp: 0 })
    const before = ops()._offShown(official, 'ability')
    ops().v314NationalAudit()
    expect(ops()._offShown(official, 'ability')).not.toBe(before)
    date(1634, 4)
    ops().v314NationalAudit()
    expect([notice(), reign().treasury]).toEqual(['全国大巡四年一遣，前巡未久。', 94])
    date(1635, 1)
    ops().v314NationalAudit()
    expect(reign().treasury).toBe(88)
  })
})
