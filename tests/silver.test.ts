import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { restart } from './exile'
import { buttons, dismiss, heading, logged, newDevice, notice, openApp, ops, press, reign, seeVideo, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// Grain and salt for silver, the officials' pay, the ledger of the provinces, the audit, the imperial businesses, the blessing.

beforeAll(async () => {
  await newDevice()
  localStorage.setItem('mzcz_privacy', 'v1')
})
beforeEach(async () => {
  vi.restoreAllMocks()
  await seed(1)
})

async function seed(number: number): Promise<void> {
  const { seedWith } = await import('../www/core/random')
  seedWith(number)
}
/** the next draw lies close to this one */
async function nextDraw(wanted: number): Promise<void> {
  const { random, seedWith } = await import('../www/core/random')
  for (let n = 1; ; n++) {
    seedWith(n)
    if (Math.abs(random() - wanted) < 0.05) return seedWith(n)
  }
}
/** the quarter's exact fortunes */
async function draws(...values: number[]): Promise<void> {
  const random = await import('../www/core/random')
  const spy = vi.spyOn(random, 'random')
  for (const value of values) spy.mockReturnValueOnce(value)
}
async function settle(step: 'settleHuangdian' | 'balanceTreasury' | 'fillPurse'): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops()[step](report)
  return report.lines.map((line) => line.text).join('\n')
}
const barred = (name: string): boolean => buttons().some((button) => button.textContent!.startsWith(name) && button.hasAttribute('aria-disabled'))

describe('grain and salt', () => {
  test('each purchase of a year is dearer, up to a limit, and the new year begins again', async () => {
    await rule({ treasury: 1000, grain: 0 })
    const paid = Array.from({ length: 9 }, (_, i) => {
      if (i === 8) reign().year++
      const before = reign().treasury
      ops().diliang()
      return before - reign().treasury
    })
    expect([paid, reign().grain]).toEqual([[12, 16, 20, 24, 28, 32, 36, 36, 12], 90])
    reign().treasury = 15
    ops().diliang()
    expect([reign().treasury, notice()]).toEqual([15, '国库不足 16 万两——籴粮之费未备。'])
  })

  test.each([
    [155, 145, 8, 0],
    [85, 75, 6, 2],
    [30, 20, 6, 2],
    [29, 29, 0, 0],
  ])('of %d one sale leaves %d, brings %d and costs %d in favour; a second is refused', async (grain, left, silver, favour) => {
    await rule({ grain, treasury: 0, people: 50 })
    ops().tiaoliangSell()
    ops().tiaoliangSell()
    expect([reign().grain, reign().treasury, reign().people]).toEqual([left, silver, 50 - favour])
  })

  test('the salt trade is reformed in three stages, each with its own need', async () => {
    await rule({ treasury: 0, energy: 50, gentry: 50, eunuch: 50, authority: 54 }, { saltLv: 1 })
    ops().saltReform()
    expect([reign().flags.saltLv, notice()]).toEqual([1, '皇威不足 55——盐商豪姓盘根错节，令不行。'])
    Object.assign(reign(), { authority: 65 })
    reign().flags.saltLv = 0
    for (let i = 0; i < 4; i++) ops().saltReform()
    const { treasury, gentry, eunuch, energy, flags } = reign()
    expect([treasury, gentry, eunuch, energy, flags.saltLv, ops().saltIncome()]).toEqual([75, 38, 48, 41, 3, 16])
  })
})

describe('the pay', () => {
  test.each<[from: number | undefined, to: string, moved: number, debated: boolean]>([
    [undefined, '加俸三成', 2, true],
    [undefined, '倍俸养廉', 3, true],
    [undefined, '折色七折', -2, true],
    [undefined, '减俸五成', -4, true],
    [2, '足俸旧制', 2, false],
    [4, '足俸旧制', 0, false],
    [4, '加俸三成', 0, false],
  ])('from %s to %s moves the civil officials by %d', async (payScale, name, moved, debated) => {
    await rule({ wenguan: 50 }, { payScale })
    ops().showPayScale()
    press(`改行${name}`)
    expect(heading().includes('俸禄则例')).toBe(!debated)
    if (debated) {
      press('收回成命')
      expect([reign().wenguan, reign().flags.payScale, reign().flags._psY]).toEqual([50, payScale, undefined])
      press(`改行${name}`)
      press('意已决')
    }
    expect([reign().wenguan, heading(), text().includes(`✓ ${name}（今行）`)]).toEqual([50 + moved, '俸禄则例', true])
    expect(buttons().filter((button) => button.textContent!.startsWith('改行') && button.hasAttribute('aria-disabled'))).toHaveLength(4)
    reign().year++
    ops().showPayScale()
    expect(text()).toContain('今可议更')
  })
})

describe('the ledger of the provinces', () => {
  test('adds up to what the ministry takes in', async () => {
    await rule()
    ops().openTreasury()
    const income = Number(text().match(/田赋商税实收(\d+)/)![1])
    press('分省黄册')
    const paid = [...document.querySelectorAll('#window tbody tr td:nth-child(3)')].reduce((sum, cell) => sum + Number(cell.textContent), 0)
    expect(paid / income).toBeGreaterThan(0.9)
    expect(paid).toBeLessThanOrEqual(income)
    expect(text()).toContain(`合本季季入 ${income} 万两`)
  })

  test('says why a province pays little, but does not give a lying governor away', async () => {
    await rule({ intel: 0, diff: 'hard' })
    const { 陕西: land, 辽东: lost } = reign().provinces
    Object.assign(land!, { unrest: 75, disaster: '旱灾', disasterLv: '严重', disasterYrs: 2, popN: 85, popN0: 100, _raidTax: 1 })
    const words = (place: string): string => {
      ops().showHuangce()
      ops().choosePlace('huangce', place)
      return document.querySelector('#window .chosen')!.textContent!
    }
    Object.assign(lost!, { tax: '30万石' })
    expect(words('辽东')).toContain('失地未复——赋税俱绝')
    for (const reason of ['户口流散 ×0.85', '动乱逋欠 ×0.6', '灾折 ×0.32', '北骑被掠 ×0.5']) expect(words('陕西')).toContain(reason)
    land!._rpt = { by: '某', morale: 80, unrest: 20, hidDis: '旱灾' }
    expect(words('陕西')).toContain('州县称解运未齐 ×0.19')
    expect(words('陕西')).not.toMatch(/动乱|灾折/)
  })
})

test('what officials send is foretold on the ministry’s page', async () => {
  const { newReport } = await import('../www/core/report')
  const { governProvinces } = await import('../www/military/armies/quarter/officials')
  const posts = [
    ['山东', '巡抚'],
    ['山东', '布政使'],
    ['浙江', '知县'],
    ['浙江', '知府'],
  ] as const
  await rule({ officials: posts.map(([post, postRole]) => someone({ post, postRole, ability: 80 })) })
  ops().openTreasury()
  const foretold = Number(/诸省官员解银[^+]*\+([\d.]+)/.exec(text())![1])
  const before = reign().treasury
  ops().dufuTick(newReport())
  governProvinces(newReport())
  expect([foretold, reign().treasury - before]).toEqual([4.8, expect.closeTo(4.8)])
})

describe('the audit', () => {
  const minister = (more: Partial<OfficialRecord> = {}): OfficialRecord =>
    someone({ id: 'new', name: '新尚书', pos: '户部尚书', loyalty: 50, graft: 10, ...more })
  const thief = (more: Partial<OfficialRecord> = {}): OfficialRecord =>
    someone({ id: 'old', name: '旧尚书', pos: '革职闲住', loyalty: 50, graft: 90, ...more })
  const evidence = (): string[] => Object.keys(reign().flags).filter((flag) => flag.startsWith('evi_'))
  const office = (officials: OfficialRecord[], flags: GameState['flags'] = {}) =>
    rule({ officials, liubu: { 户: 'new' }, treasury: 100, energy: 50, wenguan: 50, authority: 50 }, flags)

  test('convicts who wrote the accounts, not his successor, and clears nobody afterwards', async () => {
    await office([minister(), thief()], { _huSkim: 9.6, _huSkimBy: 'old' })
    ops().hubuChaZhang()
    press('彻查')
    expect([heading(), text().includes('旧尚书'), text().includes('新尚书')]).toEqual(['彻查得实', true, false])
    const [now, before] = reign().officials
    await restart()
    expect([reign().treasury, now!.loyalty, before!.loyalty, evidence()]).toEqual([119.2, 50, 35, ['evi_old']])
    reign().year++ // another year, the same accounts
    ops().hubuChaZhang()
    press('彻查')
    expect([notice(), reign().energy]).toEqual(['此季之账已查实，赃银归库。', 40])
  })

  test('brings the silver back also when the thief is dead', async () => {
    await office([minister(), thief({ dead: true })], { _huSkim: 5, _huSkimBy: 'old' })
    ops().chaZhangDo('che')
    expect([reign().treasury, evidence(), reign().authority]).toEqual([110, [], 50])
  })

  test.each<[string, number, number, string, number, number]>([
    ['a hidden skim found', 9.6, 0.4, '抽查得实', 109.6, 50],
    ['a hidden skim missed', 9.6, 0.6, '查无实据', 100, 50],
    ['clean books read', 0, 0.3, '账目明白', 100, 52],
    ['clean books not understood', 0, 0.5, '查无实据', 100, 50],
  ])('a spot check: %s', async (_, skim, draw, result, treasury, loyalty) => {
    await office([minister(), thief()], { _huSkim: skim, ...(skim && { _huSkimBy: 'old' }) })
    await nextDraw(draw)
    ops().chaZhangDo('chou')
    expect([heading(), reign().treasury, reign().officials[0]!.loyalty, reign().energy]).toEqual([result, treasury, loyalty, 45])
  })

  test('needs a minister, and strength; once a year it is thorough', async () => {
    await office([thief()])
    ops().hubuChaZhang()
    expect(notice()).toContain('先赴【六部】补堂官')
    await office([minister()])
    ops().chaZhangDo('che')
    expect([heading(), reign().officials[0]!.loyalty, reign().authority]).toEqual(['确证清白', 55, 49])
    ops().hubuChaZhang()
    expect([barred('抽查'), barred('彻查')]).toEqual([true, true])
    reign().year++
    reign().energy = 9
    ops().hubuChaZhang()
    expect([barred('抽查'), barred('彻查')]).toEqual([false, true])
  })
})

describe('the imperial businesses', () => {
  const stake = (key = 'zhiju') => reign().huangdianBiz![key]!

  test('take silver from the purse and give it back', async () => {
    await rule({ neichu: 95, treasury: 100, seaOpen: 1 })
    ops().openTreasury()
    press('皇店生息')
    expect(text()).toContain('海禁未大开')
    press('三十万')
    press('入股十万')
    expect([stake().amt, reign().neichu]).toEqual([40, 55])
    press('抽五万')
    press('抽本一半')
    expect([stake().amt, reign().neichu]).toEqual([17.5, 77.5])
    stake().amt = 95
    ops().huangdianInvest('zhiju', 10)
    ops().huangdianInvest('fanbo', 10)
    ops().huangdianInvest('constructor', 10)
    expect([stake().amt, reign().neichu]).toEqual([95, 77.5])
    press('尽数抽本')
    expect([stake().amt, reign().neichu, reign().treasury]).toEqual([0, 172.5, 100])
  })

  const now = 16271 as never
  test.each<[string, string, object, number[], number, object?, GameState['flags']?]>([
    ['a steady gain', 'zhiju', { amt: 50 }, [0.5, 0.5], 52.8, { wstreak: 1, lstreak: 0 }],
    ['after a loss the next comes sooner', 'zhiju', { amt: 100, lstreak: 1 }, [0.05, 0], 85, { lstreak: 2, wstreak: 0 }],
    ['after two gains a great one comes sooner', 'zhiju', { amt: 100, wstreak: 2 }, [0.96, 0], 112, { wstreak: 3 }],
    ['a great stake earns less', 'tongkuang', { amt: 400 }, [0.5, 0], 406],
    ['a great stake loses all the same', 'tongkuang', { amt: 300 }, [0.1, 0], 240],
    ['a gain too small to count', 'zhiju', { amt: 0.5, lstreak: 2 }, [0.5, 0.4], 0.5, { lstreak: 2 }],
    ['a good year', 'zhiju', { amt: 100 }, [0.5, 0], 106, {}, { _buff_gfqs: now }],
    ['a good year spares no loss', 'zhiju', { amt: 100 }, [0.1, 0], 92, {}, { _buff_gfqs: now }],
    ['a calm sea', 'fanbo', { amt: 100 }, [0.5, 0], 115.6, {}, { _buff_hyhq: now }],
  ])('%s', async (_, key, before, drawn, after, streaks = {}, flags = {}) => {
    await rule({ seaOpen: 2, neichu: 10, huangdianBiz: { [key]: before } }, flags)
    await draws(...drawn)
    await settle('settleHuangdian')
    expect(stake(key)).toMatchObject({ amt: after, ...streaks })
    expect(reign().neichu).toBe(10)
  })

  test('a mine rests while its land is lost, and gives back what was put into it', async () => {
    await rule({ neichu: 50, huangdianBiz: { tongkuang: { amt: 50 } } })
    reign().provinces.云南!.lostTo = 'rebels'
    expect(await settle('settleHuangdian')).toContain('滇铜不至——皇店股本暂歇')
    ops().huangdianInvest('tongkuang', 10)
    ops().huangdianOutAmt('tongkuang', 10)
    expect([stake('tongkuang').amt, reign().neichu]).toEqual([40, 60])
  })

  test('ships rest while the sea is closed, and a good year doubles estates and shops too', async () => {
    await rule({ seaOpen: 1, huangdianBiz: { fanbo: { amt: 50 } }, policies: { huangzhuang: 1, huangdian: true } }, { _buff_gfqs: now })
    expect(await settle('settleHuangdian')).toContain('番舶未发')
    expect(stake('fanbo')).toEqual({ amt: 50 })
    expect(await settle('fillPurse')).toContain('皇庄皇店再得4万')
  })
})

describe('the blessing', () => {
  test('is chosen after a video, once a quarter, also when the app was killed in between', async () => {
    await rule({ grain: 100 })
    press('祈福')
    seeVideo()
    expect(heading()).toBe('祈福 · 自选所祈')
    await openApp()
    press('继续')
    expect(heading()).toBe('祈福 · 自选所祈')
    press('漕粮')
    expect([reign().grain, notice(), heading(), logged]).toEqual([120, '焚香祈福，得上苍庇佑——漕船顺风，漕粮+20万石。', '', []])
    press('祈福')
    expect(notice()).toBe('本季已祈福，下季再来。')
  })

  test('nobody to answer uses nothing, nor does closing', async () => {
    await rule({ provinces: {}, energy: 100 })
    press('祈福')
    seeVideo()
    expect([barred('最低一省'), barred('精力')]).toEqual([true, true])
    press('最低一省')
    expect([heading(), notice().includes('不占本季祈福')]).toEqual(['祈福 · 自选所祈', true])
    dismiss()
    expect([heading(), reign().flags._chouQ]).toEqual(['', undefined])
  })

  test.each<[string, Partial<GameState>, Partial<GameState>]>([
    ['龙体', { bodyTier: 2, tire: 7 }, { bodyTier: 1, tire: 2 }],
    ['龙体', { bodyTier: 0, tire: 0, energy: 50 }, { energy: 65 }],
    ['海晏', { seaOpen: 1, treasury: 0, diff: 'iron' }, { treasury: 5 }],
    ['政通', { partyHeat: 5 }, { partyHeat: 0 }],
  ])('%s turns %j into %j', async (name, before, after) => {
    await rule(before, { dajian: 1 })
    ops().chouDo(name, 16271 as never)
    expect(reign()).toMatchObject(after)
  })

  test('finds in office the weakest, the coldest, the greediest, the soldier', async () => {
    const man = (id: string, more: Partial<OfficialRecord>) => someone({ id, name: id, pos: '主事', ability: 60, loyalty: 60, graft: 20, ...more })
    const officials = [
      man('gone', { ability: 1, loyalty: 1, graft: 99, pos: '革职闲住' }),
      man('weak', { ability: 30 }),
      man('cold', { loyalty: 95 - 60 }),
      man('greedy', { graft: 41 }),
      man('soldier', { faction: '军门', pos: '总兵', ability: 93 }),
    ]
    await rule({ officials })
    for (const name of ['能臣', '归心', '廉吏', '边才']) {
      delete reign().flags._chouQ
      ops().chouDo(name, 16271 as never)
    }
    const [gone, weak, cold, greedy, soldier] = reign().officials
    expect([gone!.ability, weak!.ability, weak!.loyalty, cold!.loyalty, greedy!.graft, soldier!.ability]).toEqual([1, 36, 64, 47, 26, 95])
  })
})
