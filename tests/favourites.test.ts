import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { answers, buttons, heading, logged, newDevice, notice, ops, press, reign, text, wait } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// Whom the emperor honours, trusts, listens to and has nursed.

beforeEach(() => newDevice())

/** a court of these men alone */
async function court(officials: OfficialRecord[], changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  const meters = { authority: 60, intel: 99, wenguan: 50, army: 50, people: 50, neichu: 50, treasury: 100, energy: 50 }
  await rule({ year: 1634, quarter: 2, ...meters, officials, liubu: {}, liubuShi: {}, neigeYuan: [], log: [], ...changes }, flags)
}
const offered = (): string[] => answers().map((button) => button.querySelector('b')!.textContent!)
const barred = (words: string): string | null | undefined =>
  answers()
    .find((button) => button.textContent!.includes(words))
    ?.querySelector('small')?.textContent
async function settle(step: '_jinchenTick'): Promise<string[]> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops()[step](report)
  return report.lines.map((line) => line.text)
}

describe('added titles', () => {
  test('a general rises at the ministry of war without filling its seat; only the first title of a kind stirs the army', async () => {
    const man = someone({ pos: '蓟镇总兵', postRole: '总兵', loyalty: 50 })
    await court([man])
    ops().openOfficial(man.id)
    press('加衔 · 荣宠')
    press('挂 兵部侍郎衔')
    expect([man.jiaxian, man.loyalty, reign().army, reign().neichu, heading()]).toEqual(['兵部侍郎', 56, 51, 48, expect.stringContaining(man.name)])
    press('加衔 · 荣宠')
    press('挂 兵部尚书衔')
    expect([man.jiaxian, man.loyalty, reign().army, notice().includes('恩赏过频')]).toEqual(['兵部尚书', 56, 51, true])
    expect([ops()._liubuOfficer('兵'), reign().liubu]).toEqual([null, {}])
    Object.assign(reign(), { year: 1635, quarter: 1 }) // three quarters after the title that pleased him
    press('加衔 · 荣宠')
    expect(offered().some((answer) => answer.startsWith('挂'))).toBe(false)
    press('加 太子少保')
    expect([man.jiaxian, man.loyalty, reign().army, reign().wenguan]).toEqual(['兵部尚书·太子少保', 61, 52, 50])
  })

  test('each tutorship has one living bearer', async () => {
    const [man, bearer, dead] = [someone(), someone({ jiaxian: '太子太师' }), someone({ jiaxian: '太子太傅', dead: true })]
    const general = someone({ faction: '军门' })
    await court([man, bearer, dead, general], { neichu: 1 })
    ops().jiaxianAct(man.id)
    expect(barred('太子太师')).toBe(`太子太师 现任 ${bearer.name}——宫衔至重，不二授。`)
    expect(barred('太子太傅')).toBe('内帑不足 2 万——诰敕之资无出。')
    press('加 太子太傅')
    expect([man.jiaxian, reign().neichu]).toEqual([undefined, 1])
    press('加散阶 奉议大夫') // costs nothing
    expect(man.jiaxian).toBe('奉议大夫')
    ops().jiaxianAct(general.id)
    expect(offered().join()).not.toContain('太子太师')
  })

  test('the ladder of honour replaces its steps; what is taken leaves the seats held from afar', async () => {
    const man = someone({ pos: '湖广总督', heldAfar: ['户部尚书'], jiaxian: '户部尚书·太子太保·资善大夫', loyalty: 60 })
    await court([man])
    ops().jiaxianAct(man.id)
    press('晋散阶 荣禄大夫')
    expect([man.jiaxian, reign().neichu]).toEqual(['户部尚书·太子太保·荣禄大夫', 47.5])
    press('加衔 · 荣宠')
    press('夺其加衔')
    expect([man.jiaxian, man.heldAfar, man.loyalty, reign().wenguan]).toEqual(['户部尚书', ['户部尚书'], 61, 49])
    press('加衔 · 荣宠')
    expect(offered().join()).not.toContain('夺其加衔')
    expect(logged).toEqual([])
  })
})

describe('confidants', () => {
  test('seventy points make one only if he is loyal when the next favour comes', async () => {
    const man = someone({ _zhiyu: 68, loyalty: 74 })
    await court([man])
    ops()._zhiyuAdd(man, 2)
    man.loyalty = 75
    expect([man._zhiyu, man._jinchen]).toEqual([70, undefined])
    ops()._zhiyuAdd(man, 2)
    ops().putNoticeAway()
    wait(400)
    expect([man._jinchen, notice().includes('称近臣')]).toEqual([1, true])
  })

  test('two of them stand by a weak throne, each once, and nobody who has gone home', async () => {
    const men = [someone({ _jinchen: 1, pos: '致仕归田' }), someone({ _jinchen: 1 }), someone({ _jinchen: 1 })]
    await court(men, { authority: 20 })
    const stood: number[] = []
    for (let quarter = 0; quarter < 3; quarter++) {
      reign().authority = 20
      await settle('_jinchenTick')
      stood.push(reign().authority)
    }
    expect([stood, men.map(({ _fenyou }) => _fenyou)]).toEqual([
      [24, 24, 20],
      [undefined, 1, 1],
    ])
  })

  test.each([
    ['in office', { deathCause: '病故' }, true],
    ['at home', { deathCause: '寿终', pos: '致仕归田' }, false],
    ['in prison', { deathCause: '瘐死', pos: '诏狱·待罪' }, false],
    ['on the scaffold', { deathCause: '弃市' }, false],
    ['with the enemy', { deathCause: '降敌' }, false],
  ])('one who died %s', async (_, how, mourned) => {
    const friend = someone({ _jinchen: 1, jailed: true, loyalty: 40 })
    await court([someone({ _jinchen: 1, dead: true, ...how }), friend])
    const told = [...(await settle('_jinchenTick')), ...(await settle('_jinchenTick'))]
    expect([told.filter((line) => line.includes('卒于任')).length, friend.loyalty, reign().people]).toEqual(mourned ? [1, 43, 49] : [0, 40, 50])
  })

  test('their counsel accuses nobody who is out of office, nor themselves', async () => {
    const men = [someone({ _jinchen: 1, graft: 90 }), someone({ graft: 95, pos: '革职闲住' }), someone({ graft: 60, _knownQ: 4 })]
    await court(men)
    const told: string[] = []
    for (let quarter = 0; quarter < 60; quarter++) told.push(...(await settle('_jinchenTick')))
    const accused = told.filter((line) => line.includes('贪墨日著'))
    expect([accused.length > 5, new Set(accused)]).toEqual([true, new Set([expect.stringContaining(`密奏：${men[2]!.name}贪墨日著（墨60）`)])])
  })
})

describe('the lecture', () => {
  test.each<[string, Partial<OfficialRecord> | undefined, number, number]>([
    ['without a minister', undefined, 51, 50],
    ['by an able one', { ability: 70 }, 53, 52],
  ])('%s', async (_, changes, wenguan, loyalty) => {
    const man = someone({ pos: changes ? '礼部尚书' : '候任京师', ...changes })
    await court([man])
    ops().showJingyan()
    press('开 讲')
    press('开 讲')
    expect([reign().wenguan, man.loyalty, reign().energy, notice()]).toEqual([wenguan, loyalty, 48, '本季经筵已讲——学问无骤进之理。'])
    const { lecture } = await import('../www/realm/treasury/quarter/lecture')
    expect(lecture()).toBeUndefined()
    reign().quarter = 3
    press('每季自讲：开')
    expect([lecture(), text().includes('每季自讲：关')]).toEqual([undefined, true])
    press('每季自讲：关')
    expect(lecture()).toContain(changes ? '经筵日讲如仪' : '经筵日讲不辍')
  })
})

describe('the college of physicians', () => {
  test('one search a year, three physicians at most', async () => {
    await court([])
    ops().showTaiyi()
    for (let year = 1634; year < 1638; year++) {
      reign().year = year
      press('征选名医')
      ops().taiyiRecruit()
    }
    const { medics } = ops()._ty2()
    expect([medics.length, medics.every(({ skill }) => skill >= 60 && skill <= 90), reign().neichu, notice()]).toEqual([
      3,
      true,
      41,
      '院中名医已足三员。',
    ])
  })

  test('a dose helps a sick prince', async () => {
    const princes = [
      { id: 'a', name: '朱慈焕', health: 40 },
      { id: 'b', name: '朱慈灿' },
    ]
    await court([], { princes }, { yaoCai: 2 })
    ops().showTaiyi()
    expect(text()).not.toContain('朱慈灿')
    press('施药救 朱慈焕')
    ops().taiyiCure('b')
    ops().taiyiCure('a')
    expect([reign().princes.map(({ health }) => health), reign().neichu, reign().flags.yaoCai]).toEqual([[65, 92], 46, 0])
    expect(notice()).toContain('药材告罄')
  })

  test('the old go home as far as silver and strength reach; who has left already is not asked', async () => {
    const old = (more: Partial<OfficialRecord>): OfficialRecord => someone({ born: 1570, pin: 5, ...more })
    const men = [old({ pos: '首辅' }), old({}), old({ pos: '革职闲住' }), someone({ born: 1600, pin: 5 })]
    await court(men, { neigeId: men[0]!.id, neigeYuan: [men[3]!.id], energy: 1 })
    ops().showTaiyi()
    press('圈选老臣2 员')
    press(men[0]!.name)
    press(men[1]!.name)
    expect(answers().pop()!.textContent).toContain('精力不足')
    press(men[1]!.name)
    press('准所圈乞休')
    expect([men.map(({ retired }) => !!retired), reign().energy, reign().treasury]).toEqual([[true, false, false, false], 0, 98])
    expect([reign().neigeId, notice().includes('首辅出缺')]).toEqual([men[3]!.id, true])
    expect(buttons().some((button) => button.textContent!.includes('圈选老臣1 员'))).toBe(true)
  })
})
