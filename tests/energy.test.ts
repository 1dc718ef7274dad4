import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import { choose, heading, logged, newDevice, notice, ops, press, reign, text } from './player'

// What the emperor can bear, what rests him, and the matters that a heated court and the calendar put before him.

/** A reign whose opening is over. */
async function rule(changes: Partial<GameState> = {}): Promise<void> {
  const { installState } = await import('../www/core/state')
  const { newState } = await import('../www/core/reign/new-state')
  const fresh = newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} })
  Object.assign(fresh.flags, { _onboarded: 1, _dengjiPick: 'none' })
  installState({ ...fresh, wei: 'done', ...changes })
  ops().showMain()
}
const official = (id: string) => reign().officials.find((o) => o.id === id)!
const whole = (names: (keyof GameState)[]) => names.map((name) => reign()[name])
/** the settlement's own part in the matters that it raises */
async function settle(): Promise<void> {
  const { newReport } = await import('../www/core/report')
  const { settling, goOn } = await import('../www/core/shell/questions')
  settling(() => ops()._v296Seasonal(newReport()))
  goOn()
}

beforeEach(async () => {
  await newDevice()
  localStorage.setItem('mzcz_pension_v203', '1') // the gift that every device gets once
})

describe('energy', () => {
  test.each([
    [8, 8, '', true, 0, 0],
    [7, 8, '', false, 7, 0],
    [5, 8, '誓师', true, 0, 1],
  ])('%d, of which %d is asked for 「%s」', async (energy, amount, urgent, done, left, strain) => {
    await rule({ energy })
    expect(ops().spendEnergy(amount, urgent)).toBe(done)
    expect(whole(['energy', 'tire'])).toEqual([left, strain])
  })

  test('tea in the first three quarters, once in each; afterwards only where a video can be watched', async () => {
    const offered = () =>
      ops()
        .adNapChoice()
        .map((choice) => choice.t.slice(0, 4))
    await rule({ energy: 30, quarter: 3 })
    expect(offered()).toEqual([])
    reign().energy = 29
    expect(offered()).toEqual(['尚宫奉茶'])
    const { take } = await import('../www/core/shell/decision')
    take(ops().adNapChoice({ op: 'showMemorial', args: [{ title: '前事' }] as never })[0]!)
    expect([reign().energy, heading()]).toEqual([44, '前事'])
    reign().energy = 10
    expect(offered()).toEqual([])
    reign().quarter = 4
    ops()._adChanLive = () => false
    expect(offered()).toEqual([])
    ops()._adChanLive = () => true
    expect(offered()).toEqual(['看广告 '])
  })

  test('the answer that a video pays for leads back to the business; without the video its window stays', async () => {
    await rule({ energy: 10, quarter: 4 })
    let watched = false
    Object.assign(ops(), { MZCZ_ADS: { rewarded: (_: string, answer: (ok: boolean, why: string) => void) => answer(watched, 'closed') } })
    const back = { op: 'showMemorial', args: [{ title: '前事' }] }
    ops().memorial({ title: '乏了', choices: ops().adNapChoice(back as never) })
    press('养心殿小憩')
    expect([heading(), reign().energy]).toEqual(['乏了', 10])
    watched = true
    press('养心殿小憩')
    expect([heading(), reign().energy]).toEqual(['前事', 35])
  })

  test('a video that ends late rests nobody in another quarter or another reign', async () => {
    let answer = (_watched: boolean): void => {}
    const later = [() => Object.assign(reign(), { quarter: 2 }), () => rule({ energy: 10 }), () => ops().showTitle()]
    for (const goOn of later) {
      await rule({ energy: 10 })
      const rewarded = (_: string, heard: typeof answer) => {
        answer = heard
      }
      Object.assign(ops(), { MZCZ_ADS: { rewarded } })
      ops()._napAd()
      await goOn()
      const energy = reign().energy
      answer(true)
      expect(reign().energy).toBe(energy)
    }
  })

  test('three ways to rest, each within its time', async () => {
    await rule({ energy: 20, neichu: 5.9, wenguan: 1, tire: 2, quarter: 4 })
    press('起居')
    press('歇息')
    press('太医进汤药')
    expect(reign().energy).toBe(20)
    reign().neichu = 6
    ops().showRest()
    press('太医进汤药')
    press('辍朝一日')
    press('西苑静养')
    press('西苑静养')
    expect(whole(['energy', 'neichu', 'wenguan', 'tire'])).toEqual([88, 0, 0, 1])
    Object.assign(reign(), { year: 1628, quarter: 1 })
    ops().showRest()
    press('西苑静养')
    expect(whole(['energy', 'tire'])).toEqual([100, 0])
    reign().neichu = 10
    ops().showRest()
    press('太医进汤药')
    expect([reign().neichu, notice()], 'nobody pays for nothing').toEqual([10, expect.stringContaining('无须将养')])
  })
})

describe('a victor is impeached', () => {
  const general = { faction: '军门·宣大', merit: 60, loyalty: 50, campaign: 1 } as const
  const impeach = (): void => {
    ops()._tanheMemorial()
    ops().askImpeachment()
  }

  test('and shielded: his whole party takes heart', async () => {
    await rule({ partyHeat: 60 })
    const [victor, comrade, other] = [official('zhaosj'), official('zhouyj'), official('bi')]
    Object.assign(victor, general)
    const before = [comrade.loyalty, other.loyalty]
    impeach()
    expect([heading(), text().includes(`蓟镇总兵${victor.name}`)]).toEqual(['大捷之后 · 弹章亦至', true])
    choose(0)
    expect([victor.loyalty, comrade.loyalty, other.loyalty]).toEqual([55, before[0]! + 2, before[1]])
    expect(whole(['authority', 'army', 'partyHeat'])).toEqual([64, 57, 62])
  })

  test('and examined: only a man of merit has soldiers who mutiny for him, and never a standing garrison', async () => {
    await rule()
    const units = reign().forces.ming
    units.splice(1)
    const [unit] = units
    const garrison = { ...unit!, id: 'garrison', _garrison: 1 as const, morale: 77 }
    units.push(garrison)
    const { seedWith } = await import('../www/core/random')
    const mutinies = (merit: number): number => {
      let count = 0
      for (let seed = 0; seed < 40; seed++) {
        Object.assign(official('zhaosj'), general, { merit })
        Object.assign(unit!, { morale: 50, supply: 50 })
        impeach()
        seedWith(seed)
        choose(1)
        if (unit!.morale === 35 && unit!.supply === 42 && notice().includes('士气-15 · 补给-8')) count++
        else expect([unit!.morale, notice().includes('士气')]).toEqual([50, false])
      }
      return count
    }
    expect(mutinies(59)).toBe(0)
    expect(mutinies(60)).toBeGreaterThan(4)
    expect(garrison.morale).toBe(77)
  })

  test('a retired commander is not blamed for a victory', async () => {
    await rule()
    official('sun').merit = 90
    impeach()
    expect(text()).not.toContain(official('sun').name)
  })

  test('the matter lapses when he is gone before it is heard', async () => {
    await rule()
    Object.assign(official('zhaosj'), general)
    const { settling, goOn } = await import('../www/core/shell/questions')
    settling(impeach)
    official('zhaosj').dead = true
    goOn()
    expect([heading(), reign().asked, reign().waiting]).toEqual(['', [], []])
  })
})

describe('an evaluation turned upside down', () => {
  const people = (): void => {
    Object.assign(official('bi'), { loyalty: 60, graft: 10 })
    Object.assign(official('wen'), { loyalty: 50, graft: 7 })
  }
  test.each([
    ['cleared', 0, 'wen', {}, { bi: [68, '户部尚书'], wen: [46, 5] }],
    ['cleared, with nobody spared', 0, null, {}, { bi: [68, '户部尚书'], wen: [50, 7] }],
    ['accepted', 1, 'wen', {}, { bi: [48, '革职闲住'], wen: [50, 10] }],
    ['reviewed in vain', 2, 'wen', { intel: 45 }, { bi: [57, '户部尚书'], wen: [50, 7] }],
    ['reviewed', 2, 'wen', { intel: 46 }, { bi: [66, '户部尚书'], wen: [50, 7] }],
  ] as const)('%s', async (_, answer, bid, changes, expected) => {
    await rule(changes)
    people()
    ops()._jingchaMemorial({ gid: 'bi', bid })
    choose(answer)
    const [upright, corrupt] = [official('bi'), official('wen')]
    expect({ bi: [upright.loyalty, upright.pos], wen: [corrupt.loyalty, corrupt.graft] }).toEqual(expected)
    expect(logged).toEqual([])
  })
})

describe('what the calendar brings', () => {
  test('a reign first loaded late is asked both questions once, the older first', async () => {
    await rule({ year: 1640 })
    const { harem } = reign()
    await settle()
    expect(heading()).toBe('柳如是及笄')
    choose(0)
    expect(heading()).toBe('陈圆圆及笄')
    choose(0)
    expect(reign().harem).toBe(harem + 8)
    expect(reign().haremLadies.filter(({ id }) => /liurushi|chenyy/.test(id))).toHaveLength(2)
    await settle()
    expect(heading()).toBe('')
  })

  test('a foreign adviser is paid every quarter, and the world slowly warms', async () => {
    await rule({ seaOpen: 2, foreign: 30, treasury: 10.5 })
    await settle()
    choose(0)
    expect(whole(['foreign', 'army'])).toEqual([33, 57])
    for (let quarter = 0; quarter < 10; quarter++) {
      await settle()
      ops().showMain()
    }
    expect(whole(['foreign', 'treasury'])).toEqual([36, 0.5])
    await settle()
    expect([reign().foreign, reign().flags._keqingTang]).toEqual([34, 'stopped'])
  })

  test('one who is dead is never offered, one who is refused never again', async () => {
    await rule({ seaOpen: 2 })
    official('tangr').dead = true
    await settle()
    expect([heading(), reign().flags._keqingTang]).toEqual(['', 'gone'])
    await rule({ seaOpen: 2 })
    await settle()
    choose(1)
    reign().seaOpen = 3
    await settle()
    expect([heading(), reign().flags._keqingTang]).toEqual(['', 'offered'])
  })

  test('deep screens open in the fourth quarter', async () => {
    await rule({ quarter: 3 })
    expect(ops()._foldGate('党争局')).toBe(true)
    expect(heading()).toBe('党争局 · 冬至方启')
    choose(0)
    reign().quarter = 4
    expect(ops()._foldGate('党争局')).toBe(false)
    Object.assign(reign(), { quarter: 1, nmMode: 1 })
    expect(ops()._foldGate('党争局')).toBe(false)
  })
})
