import { beforeAll, beforeEach, describe, expect, test } from 'vitest'
import type { Report } from '../www/core/report'
import type { GameState } from '../www/core/state'
import { buttons, calmReign, heading, logged, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The arsenal and its fleet, and what the open sea brings and takes.

beforeAll(async () => {
  await newDevice()
  await import('../www/realm/buildings')
  await import('../www/realm/buildings/arsenal')
  await import('../www/realm/buildings/trade')
})
beforeEach(() => seed(1))

async function seed(number: number): Promise<void> {
  const { seedWith } = await import('../www/core/random')
  seedWith(number)
}
type Step = 'settleTrade' | '_coachTick' | 'buildShipQuota' | 'settleBuildings'
async function settle(step: Step): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report: Report = newReport()
  ops()[step](report)
  return report.lines.map((line) => line.text).join('\n')
}
const barred = (name: string): boolean => buttons().some((button) => button.textContent!.startsWith(name) && button.hasAttribute('aria-disabled'))

describe('the arsenal', () => {
  test('opens from the armies, sells horses once a year, and leads back', async () => {
    await rule({ treasury: 100 })
    ops().showForces()
    press('军械局')
    expect(text()).toContain('战马（万匹）4')
    press('边市购马')
    expect([reign().treasury, reign().arms.ma, barred('边市购马')]).toEqual([88, 5, true])
    press('边市购马')
    expect([reign().treasury, notice()]).toEqual([88, '今岁已购过马。'])
    reign().year++
    ops().showArsenal()
    expect(barred('边市购马')).toBe(false)
  })

  test.each<[string, Partial<GameState>, string, string]>([
    ['a full stable', { arms: { jia: 0, huo: 0, ma: 45 } }, 'ma', '至多容四十万'],
    ['a closed sea', { seaOpen: 1 }, 'pao', '海禁未开'],
    ['strangers who do not trust him', { foreign: 54 }, 'chuan', '须外夷≥55'],
    ['an empty treasury', { treasury: 24 }, 'pao', '国库不足'],
  ])('%s: nothing is bought and nothing paid', async (_, changes, kind, why) => {
    await rule({ treasury: 100, seaOpen: 2, foreign: 60, ...changes })
    const before = JSON.stringify([reign().treasury, reign().arms, reign().ships])
    ops().arsenalBuy(kind)
    expect(notice()).toContain(why)
    expect(JSON.stringify([reign().treasury, reign().arms, reign().ships])).toBe(before)
  })

  test('whoever has bought cannon in three years can build the ships that carried them', async () => {
    await rule({ treasury: 200, seaOpen: 2 })
    for (const learned of [undefined, undefined, 1]) {
      ops().arsenalBuy('pao')
      expect(reign().flags.fangzhi).toBe(learned)
      reign().year++
    }
    expect(notice()).toMatch(/火器\+0\.8万.*尽得其制/)
    expect([reign().treasury, reign().arms.huo]).toEqual([125, 7.4])
  })

  test('old weapons become new, but no better than the best', async () => {
    await rule({ treasury: 100, armsQ: 80, energy: 50 })
    ops().arsenalReforge()
    expect([reign().armsQ, reign().treasury, reign().energy, notice().includes('成色+12')]).toEqual([92, 88, 48, true])
    ops().arsenalReforge()
    expect([reign().treasury, barred('开炉重铸')]).toEqual([88, true])
  })

  test('instructors teach for two years, the last quarter too; who is gone teaches nobody', async () => {
    await rule({ treasury: 100, seaOpen: 2, armsQ: 86 })
    ops().arsenalHireCoach()
    const hired = reign().officials.find(({ pos }) => pos === '佛郎机炮师·教习')!
    const prisoner = someone()
    const dead = someone({ dead: 1 })
    reign().officials.push(prisoner, dead)
    Object.assign(reign().coaches![0]!, { left: 1 })
    reign().coaches!.push(...[prisoner, dead].map(({ id, name }) => ({ id, name, kind: 'huo' as const, left: 8 })))
    const { huo } = reign().arms
    const told = await settle('_coachTick')
    expect([reign().arms.huo - huo, reign().armsQ]).toEqual([expect.closeTo(0.4), 88])
    expect(told).toContain(`${hired.name} 期满`)
    expect([hired.pos, reign().coaches!.map(({ id }) => id)]).toEqual(['守备·归正', [prisoner.id]])
    reign().year++
    ops().arsenalHireCoach()
    expect(new Set(reign().officials.map(({ name }) => name)).size).toBe(reign().officials.length)
    expect(reign().coaches).toHaveLength(2)
  })
})

describe('ships to order', () => {
  const docks = (levels: Record<string, number>): void => {
    for (const [name, chuanwu] of Object.entries(levels)) reign().provinces[name]!.bld = { chuanwu }
  }

  test('a commissioner builds three ships in three quarters, and the province pays with its peace', async () => {
    await rule({ treasury: 100, energy: 50 })
    docks({ 福建: 1, 广东: 2 })
    reign().provinces.广东!.lostTo = 'zei'
    reign().provinces.福建!.unrest = 20
    const exile = someone({ name: '某流人', pos: '流戍琼州', ability: 99 })
    const sick = someone({ name: '某病夫', _illRest: 1627, ability: 99 })
    const free = someone({ name: '某闲员', ability: 100 })
    reign().officials.push(exile, sick, free)
    ops().dubanAct()
    expect(heading()).toBe('督办船政 · 钦差大臣') // the only dock that is left
    expect([text().includes(free.name), text().includes(exile.name), text().includes(sick.name)]).toEqual([true, false, false])
    press(free.name)
    expect([reign().treasury, reign().energy, free.loyalty, barred('督办船政')]).toEqual([80, 47, 53, true])
    for (const left of [2, 1, undefined]) {
      expect(await settle('settleBuildings')).toContain('福建船坞新夹板 1 艘下水')
      expect(reign().flags.duban?.left).toBe(left)
    }
    expect([reign().ships.jb, reign().provinces.福建!.unrest]).toEqual([3, 26])
  })

  test('when the dock falls to an enemy the commission ends without a ship', async () => {
    await rule({}, { duban: { prov: '福建', left: 2, by: '某' } })
    docks({ 福建: 1 })
    reign().provinces.福建!.lostTo = 'zei'
    expect(await settle('settleBuildings')).toContain('毁于兵燹')
    expect([reign().flags.duban, reign().ships.jb]).toEqual([undefined, 0])
  })

  test.each([
    ['comes home at its end', {}, '督办大臣某还朝'],
    ['does not when he has died', { dead: true }, '钦限已满）'],
    ['does not when he was posted elsewhere meanwhile', { pos: '云南·巡抚', post: '云南', postRole: '巡抚' }, '钦限已满）'],
  ])('its commissioner %s', async (_, since, told) => {
    await rule({}, { duban: { prov: '福建', left: 1, by: '某' } })
    docks({ 福建: 1 })
    reign().officials.push(someone({ name: '某', ...since }))
    expect(await settle('settleBuildings')).toContain(told)
  })

  test('a quota builds a ship a quarter until the fleet has them all', async () => {
    await rule({ treasury: 40 })
    docks({ 福建: 2, 广东: 1 })
    ops().dingeAct()
    press('定额 4 艘')
    expect([reign().flags.dingeN, notice()]).toEqual([undefined, expect.stringContaining('未足四区')])
    docks({ 广东: 2 })
    reign().ships.jb = 2
    ops().dingeAct()
    press('定额 4 艘')
    const course: unknown[] = []
    for (let quarter = 0; quarter < 3; quarter++) {
      await settle('buildShipQuota')
      course.push([reign().ships.jb, reign().treasury, reign().flags.dingeN])
    }
    expect(course).toEqual([
      [3, 25, 4],
      [4, 10, 4],
      [4, 10, undefined],
    ])
  })
})

describe('a quarter at sea', () => {
  const lord = () => someone({ id: 'zheng', name: '郑氏', pos: '海防游击', graft: 0, loyalty: 80 })
  /** the sea is fully open, everybody helps, and nobody steals */
  function sea(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): GameState {
    const officials = [lord(), someone({ id: 'shibo', graft: 0 })]
    calmReign({
      officials,
      shiboId: 'shibo',
      seaOpen: 3,
      gentry: 100,
      wenguan: 100,
      foreign: 100,
      treasury: 100,
      tradeCapital: 30,
      ...changes,
      flags,
    })
    reign().forces.ming = []
    return reign()
  }
  const duties = (told: string): number => Number(/海贸课银 \+(\d+)万/.exec(told)?.[1] ?? 0)
  const SPRING_1630 = 1630 * 4 + 1

  test.each<[string, number, Partial<GameState>?, GameState['flags']?]>([
    ['full revenue', 41],
    ['a blessing', 53, {}, { _buff_hyhq: 16301 as never }],
    ['last quarter’s blessing', 41, {}, { _buff_hyhq: 16294 as never }],
    ['heavy duties', 53, { tariff: 2 }],
    ['a full vault', 29, { treasury: 5000 }],
    ['a blockade', 20, {}, { pres: { seaCut: 1 } }],
    ['nobody has granted a capital', 6, { tradeCapital: undefined }],
    ['the treasury holds less than the capital', 26, { treasury: 12 }],
    ['an old route', 43, {}, { silkRoad: { aden: 1 } }],
    ['no superintendent', 37, { shiboId: undefined }],
    ['the sea lord is seized', 21, { officials: [someone({ id: 'shibo', graft: 0 })] }, { _zhengJinaQ: SPRING_1630 as never }],
    ['a year later', 29, { officials: [someone({ id: 'shibo', graft: 0 })] }, { _zhengJinaQ: (SPRING_1630 - 4) as never }],
    ['nobody has taken his place', 21, { officials: [someone({ id: 'shibo', graft: 0 })] }, { _zhengJinaQ: (SPRING_1630 - 5) as never }],
  ])('%s: %i', async (_, silver, changes, flags) => {
    sea(changes, flags)
    expect(duties(await settle('settleTrade'))).toBe(silver)
  })

  test('the silver is divided, and the fleet lives on its share', async () => {
    sea({ neichu: 0, gold: 0, foreign: 100 }, { _haiFen: { shui: 20, ku: 20, nei: 60 }, _shuiZiyang: 1 })
    reign().forces.ming = [{ id: 'a', name: '舟师', kind: 'shui', men: 2, supply: 50, morale: 50, vet: 0 }]
    const told = await settle('settleTrade')
    const silver = duties(told)
    const share = (part: number) => expect.closeTo(silver * part, 1)
    expect([reign().neichu, reign().flags._shuiZiyang, reign().gold]).toEqual([share(0.6), expect.closeTo(1 + silver * 0.2 - 0.6, 1), 3])
  })

  test('a closed sea costs and brings nothing', async () => {
    sea({ seaOpen: 1, tradeGood: 'si' })
    expect([await settle('settleTrade'), reign().treasury, reign().wenguan]).toEqual(['', 100, 100])
  })

  test('an open sea that brings nothing says why', async () => {
    sea({ seaOpen: 2, tradeCapital: 0, gentry: 0, wenguan: 0, foreign: 0, officials: [] })
    expect(await settle('settleTrade')).toMatch(/不足一万两.*红毛乘虚夺市/)
  })

  test('a thief in the customs is named with what he takes', async () => {
    sea({ officials: [lord(), someone({ id: 'shibo', name: '贪某', graft: 90 })], intel: 60 })
    expect(await settle('settleTrade')).toContain('提举贪某中饱，海课漏 36%')
  })

  test('no pirate pays the realm’s debts', async () => {
    const raids = new Set<string>()
    for (let number = 0; number < 60; number++) {
      sea({ treasury: -150, gentry: 0, wenguan: 0, foreign: 0, seaOpen: 2 }, { zhengOutlaw: 1 })
      await seed(number)
      const told = await settle('settleTrade')
      for (const raid of ['海寇剽掠', '郑氏寇掠']) if (told.includes(raid)) raids.add(raid)
      expect(reign().treasury).toBe(-150)
    }
    expect([...raids].sort()).toEqual(['海寇剽掠', '郑氏寇掠'].sort())
  })

  test('from a vault that is nearly bare the sea lord takes what the report says', async () => {
    const { newReport } = await import('../www/core/report')
    const { sellSafePassage } = await import('../www/realm/buildings/trade/pirates')
    const report = newReport()
    for (let number = 0; !report.lines.length; number++) {
      sea({ treasury: -44, officials: [{ ...lord(), loyalty: 30 }] })
      await seed(number)
      sellSafePassage(report)
    }
    expect([reign().treasury, report.lines[0]!.text.includes('（太仓−6、外夷−2）')]).toEqual([-50, true])
  })

  test('a cargo needs one province that still makes it', async () => {
    sea({ tradeGood: 'si' })
    reign().provinces.南直隶!.lostTo = 'zei'
    expect(await settle('settleTrade')).toMatch(/主发丝绸|本季丝绸之利尽没/)
    reign().provinces.浙江!.lostTo = 'zei'
    expect(await settle('settleTrade')).toContain('丝绸货路断绝')
  })

  test('contracts last until there is nobody left to trade with; one that fails stops nothing else', async () => {
    const { offer } = await import('../www/core/ops')
    const FOREIGN_POP = { 日本: 1, 安南: 1, 琉球: 1, 吕宋: 1 }
    offer({ FOREIGN_POP, WAR_CONQUEST: { annamw: { land: '安南' } }, barterExec: (land: string) => `与${land}易银` })
    const barterAuto = { 日本: true, 安南: true, 琉球: true, 乌有: true }
    sea({ dominions: { 琉球: { status: 'integrated', morale: 50, unrest: 10 } }, wars: { annamw: { stage: 1 } } }, { barterAuto })
    const told = await settle('settleTrade')
    expect(told).toContain('市舶司常市：与日本易银。')
    expect(told).toContain('常市自罢：安南（兵戈既起）、琉球（已入版籍，编户齐民）、乌有（版籍无此邦）')
    expect(reign().flags.barterAuto).toEqual({ 日本: true })
    const before = logged.length
    offer({
      barterExec() {
        throw new Error('风浪')
      },
    })
    expect(duties(await settle('settleTrade'))).toBeGreaterThan(0)
    expect(logged.slice(before)).toEqual(['barterAuto: 风浪'])
    offer({ FOREIGN_POP: undefined, WAR_CONQUEST: undefined, barterExec: undefined })
  })

  test('an envoy reopens an old route once', async () => {
    sea({ foreign: 50 })
    ops().silkRoadOpen('guli')
    expect([reign().treasury, notice()]).toEqual([100, expect.stringContaining('水师不足二万')])
    reign().forces.ming = [{ id: 'a', name: '舟师', kind: 'shui', men: 2, supply: 50, morale: 50, vet: 0 }]
    for (const key of ['guli', 'guli', 'constructor']) ops().silkRoadOpen(key)
    expect([reign().treasury, reign().foreign, reign().flags.silkRoad]).toEqual([88, 52, { guli: 1 }])
  })
})
