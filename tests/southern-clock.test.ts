import { beforeEach, describe, expect, test } from 'vitest'
import type { Flags, GameState } from '../www/core/state'
import type { Regime } from '../www/southern/record'
import { QUIET, restart, ruleInExile, untilIt } from './exile'
import { answers, dismiss, heading, logged, newDevice, notice, ops, press, reign, text } from './player'

// The quarter of a southern court: what comes over its borders, who leaves it, and how its reign ends.

beforeEach(() => newDevice())

/** A court in autumn 1645 or later, where nothing comes up by itself. */
async function begin(regime: Regime, changes: Partial<GameState> = {}, flags: Partial<Flags> = {}): Promise<void> {
  await ruleInExile(regime, changes, { ...QUIET, ...flags })
  const { offer } = await import('../www/core/ops')
  offer({ nmQingRaid: () => {} }) // raids have tests of their own
}
/** One quarter of the clock alone. */
async function tick(): Promise<import('../www/core/report').Report> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops().nmSeasonTick(report)
  return report
}
const lines = (report: { lines: { text: string }[] }): string => report.lines.map((line) => line.text).join('\n')
const owner = (name: string): string | null => ops().nmOwnerOf(name)
const men = (): number => Math.round(reign().forces.ming.reduce((sum, unit) => sum + unit.men, 0) * 100) / 100
const official = (id: string) => reign().officials.find((one) => one.id === id)!

describe('the enemy', () => {
  test('grows towards a ceiling that victories lower, and nobody moves him twice', async () => {
    await begin('longwu', { intel: 60 })
    const { newReport } = await import('../www/core/report')
    expect(ops()._nmQingCap()).toBe(34)
    await tick()
    expect(reign().forces.qing.men).toBe(22.93)
    ops().siyiTick(newReport())
    expect(reign().forces.qing.men).toBe(22.93)
    ops()._nmQingDrain(30)
    await tick()
    expect([reign().flags.qingDrain, ops()._nmQingCap(), reign().forces.qing.men]).toEqual([20, 20, 20])
    reign().forces.qing.men = 2
    reign().provinces['京师(北直隶)']!.occupied = true
    await tick()
    expect(reign().forces.qing.men).toBe(2)
  })

  const threatened = (tgt: string) => ({ _nmPush: { tgt, qk: 16454 as never, done: 0 as const } })
  test('is foretold before a border province, and met a quarter later, after a restart too; given up, it costs nobody his life', async () => {
    await untilIt(
      () => !!reign().flags._nmPush,
      () => begin('longwu', { year: 1646, quarter: 4 }),
      tick,
    )
    expect(reign().flags._nmPush).toEqual({ tgt: '江西', qk: 16464, done: 0 })

    await begin('longwu', { year: 1646, quarter: 1 }, threatened('江西'))
    Object.assign(official('wyj'), { post: '江西', postRole: '巡抚' })
    press('季末结算')
    expect(text()).toMatch(/江西[^。]*清兵已压境/) // and not the next quarter's danger any more
    while (heading() !== '清军压【江西】境！') dismiss()
    await restart()
    expect(heading()).toBe('清军压【江西】境！')
    const before = men()
    press('弃守存兵')
    expect([owner('江西'), men(), official('wyj').dead, official('wyj').post]).toEqual(['qing', before, undefined, ''])
    expect(reign().forces.ming.some(({ prov }) => prov === '江西')).toBe(false)
    expect(logged).toEqual([])
  })
  test('what cannot be paid is barred; of a province that has changed hands, or an enemy who is spent, nothing is asked', async () => {
    await begin('longwu', { year: 1646, quarter: 1, treasury: 0, grain: 0 }, threatened('江西'))
    await tick()
    await restart()
    const barred = answers().map((answer) => answer.getAttribute('aria-disabled') === 'true')
    expect([heading(), barred]).toEqual(['清军压【江西】境！', [true, true, false]])
    await begin('longwu', { year: 1646, quarter: 1 }, threatened('江西'))
    reign().provinces.江西!.daxi = true
    await tick()
    expect([reign().flags._nmPush!.done, reign().waiting]).toEqual([1, []])
    await begin('longwu', { year: 1646, quarter: 1 }, threatened('江西'))
    reign().forces.qing.men = 9
    expect(lines(await tick())).toContain('折回')
    expect([reign().flags._nmPush!.done, reign().waiting]).toEqual([1, []])
  })
  test('before the court itself there is nothing to give up: it fights or leaves', async () => {
    await begin('longwu', { year: 1646, quarter: 1 }, threatened('福建'))
    const before = men()
    await tick()
    await restart()
    expect(heading()).toBe('清军直扑行在！')
    press('播迁赣州')
    expect([ops().seatProvince(), owner('福建'), men(), reign().dead]).toEqual(['江西', 'qing', before, undefined])
  })
  test('a threatened province that nobody knows is dropped when a save is read', async () => {
    await begin('longwu', {}, threatened('扬州'))
    await restart()
    expect([reign().flags._nmPush, logged.length]).toEqual([undefined, 1])
  })
})

describe('the court leaves before its province is lost', () => {
  test('the other emperor is left alone in Guangzhou: play goes on in Guilin', async () => {
    await begin('yongli', { year: 1646, quarter: 4 }, { nm_shaowu: 3 })
    const before = men()
    const report = await tick()
    expect([report.ending, ops().seatProvince(), owner('广东'), men()]).toEqual([undefined, '广西', 'qing', before])
    expect(lines(report)).toContain('绍武四十日')
    expect(lines(report)).toContain('入桂林')
  })
  test('a Guangzhou that we have won from him by then is ours, and stays so', async () => {
    await begin('yongli', { year: 1646, quarter: 4 }, { nm_shaowu: 3, nm_rivalDead: 1 })
    reign().provinces.广东!.nmOwner = 'own'
    expect([lines(await tick()).includes('绍武'), ops().seatProvince(), owner('广东')]).toEqual([false, '广东', 'own'])
  })
  test('with no road open the reign ends there', async () => {
    await begin('yongli', { year: 1646, quarter: 4 }, { nm_shaowu: 3 })
    for (const name of ['广西', '云南']) reign().provinces[name]!.occupied = true
    expect((await tick()).ending).toEqual({ why: expect.stringContaining('肇庆'), eid: 'nm_fall' })
  })
  const amongFoes = async (): Promise<void> => {
    await begin('longwu', {
      nmRivalRel: -45,
      nmRivalMind: { persona: '隐忍', troops: 14 },
      forces: { ...reign()?.forces, ming: [], rebels: {}, qing: { name: '清军', men: 22, supply: 78, support: 60 } },
    })
    reign().provinces.广西!.daxi = true
    reign().flags.nm_seat = '广东'
    reign().provinces.广东!.nmOwner = 'own'
  }
  const taken = (): string[] => ['江西', '福建', '广东', '贵州'].filter((name) => ['rival', 'daxi'].includes(owner(name)!))
  test('neither the rival nor the western rebels take it; they take others', async () => {
    const { newReport } = await import('../www/core/report')
    const lost = new Set<string>()
    for (let reigns = 0; reigns < 12; reigns++) {
      await amongFoes()
      for (let quarters = 0; quarters < 40; quarters++) await tick()
      ops().nmRivalTick(newReport())
      for (const name of taken()) lost.add(name)
      expect(owner('广东')).toBe('own')
    }
    expect([...lost].sort()).toEqual(expect.arrayContaining(['江西', '贵州']))
  })
  test('nor what was won in the same quarter, and is told as won', async () => {
    const lost = new Set<string>()
    for (let reigns = 0; reigns < 12; reigns++) {
      await amongFoes()
      const { year, quarter, provinces } = reign()
      for (const name of ['江西', '福建', '贵州']) provinces[name]!.nmRecoveredQ = year * 4 + quarter
      for (let ticks = 0; ticks < 40; ticks++) await tick()
      for (const name of taken()) lost.add(name)
    }
    expect([...lost]).toEqual([])
  })
})

describe('the sea lord', () => {
  const resolved = { nmZheng: { loyalty: 5, ambition: 99 } }
  test('finds the pass held by the court, and sails away with his fleet', async () => {
    await begin('longwu', resolved, { nm_xianxiaGar: 1 })
    const report = await tick()
    expect([owner('福建'), ops().seatProvince(), reign().flags.nm_zhengBetrayed, men(), reign().troops]).toEqual(['own', '福建', 1, 5, 5])
    expect([official('zzl').dead, official('zzl').pos]).toEqual([true, '附逆逋逃'])
    expect(lines(report)).toContain('有惊无险')
    expect(lines(await tick())).not.toContain('郑芝龙既殁')
  })
  test.each([
    ['the court flees to Ganzhou', {}, {}, ['江西', undefined]],
    ['a court that has left Fujian stays where it is', { nm_seat: '广东' }, {}, ['广东', undefined]],
    ['with Jiangxi lost the reign is over', {}, { occupied: true }, ['福建', 'nm_betray']],
  ] as const)('opens it, and %s', async (_, flags, jiangxi, [seat, ending]) => {
    await begin('longwu', resolved, flags)
    Object.assign(reign().provinces.江西!, jiangxi)
    const report = await tick()
    expect([owner('福建'), ops().seatProvince(), report.ending?.eid]).toEqual(['qing', seat, ending])
  })
  test('has cost the court its home: when Ganzhou falls too, the emperor is taken on the road', async () => {
    await begin('longwu', { ...resolved, troops: 0, forces: { ming: [], rebels: {}, qing: { name: '清军', men: 22, supply: 78, support: 60 } } })
    await tick()
    ops().nmSeatDefense('江西')
    press('背城借一')
    expect([reign().dead, reign().deadEid]).toEqual([true, 'nm_captive'])
  })
  test('whose pass the enemy has long been through sells only himself', async () => {
    await begin('longwu', { nmZheng: { loyalty: 5, ambition: 95 } }, { nm_seat: '江西' })
    reign().provinces.福建!.occupied = true
    const told = lines(await tick())
    expect([told.includes('郑氏降清'), /仙霞|福州/.test(told), reign().flags.nm_zhengGone]).toEqual([true, false, 1])
  })
  test('betrays nobody from prison', async () => {
    await begin('longwu', resolved)
    official('zzl').jailed = true
    await tick()
    expect([reign().flags.nm_zhengBetrayed, owner('福建')]).toEqual([undefined, 'own'])
  })
})

test('the river general warns, and leaves with his army; the land that he sells is fought over, not gone', async () => {
  await begin('luwang', {}, { nm_fang: -80 })
  const report = await tick()
  expect([lines(report).includes('密备降旗'), owner('浙江'), reign().troops, official('fga').dead, report.ending]).toEqual([
    true,
    'watcher',
    6,
    true,
    undefined,
  ])
})

test('the western king dies: Sichuan obeys to the last city, and nobody serves us in the province that his sons take', async () => {
  await begin('longwu', { year: 1646, quarter: 4 })
  Object.assign(official('hww'), { post: '云南', postRole: '巡抚', pos: '云南巡抚' })
  expect(lines(await tick())).toContain('川中州县复奉正朔')
  expect(['四川', '云南'].map(owner)).toEqual(['watcher', 'daxi'])
  expect(['成都府', '云南府'].map((city) => reign().fuOwn[city])).toEqual([undefined, 'daxi'])
  expect(official('hww').post).toBeFalsy()
})

test('a garrison that never turned is mourned once its time is over, and not one that came later', async () => {
  const heard: boolean[] = []
  for (const early of [true, false]) {
    await begin('longwu', { year: 1652 })
    reign().provinces.广东!.occupied = early
    const before = lines(await tick())
    reign().provinces.广东!.occupied = true
    heard.push(before.includes('那位提督'), lines(await tick()).includes('那位提督'))
  }
  expect(heard).toEqual([true, false, false, false])
})
test('the defenders of the river are warned of, and die when the enemy has come', async () => {
  await begin('luwang')
  expect(lines(await tick())).toContain('年将及厄')
  const { newReport } = await import('../www/core/report')
  const isDead = (year: number): boolean => {
    reign().year = year
    ops().dieAsInHistory(newReport())
    return !!official('zgw').dead
  }
  expect([isDead(1646), isDead(1649)]).toEqual([false, false])
  reign().provinces.浙江!.watcher = true
  expect(isDead(1650)).toBe(true)
})

describe('the other court', () => {
  test('surrenders when it is cornered, and takes the seat of none with it', async () => {
    await untilIt(
      () => !!reign().flags.nm_rivalDead,
      () => begin('yongli', { nmRivalRel: -70 }),
      tick,
    )
    expect([owner('广东'), ops().seatProvince(), reign().dead]).toEqual(['qing', '广西', undefined])
    reign().provinces.广东!.occupied = false
    expect(owner('广东')).toBe('own')
  })
  test('may surrender our own city with its land: that is foretold, and where no road is left the last page tells why', async () => {
    const start = async (): Promise<void> => {
      await begin('yongli', { nmRivalRel: -70 })
      for (const name of ['广西', '云南', '浙江']) reign().provinces[name]!.occupied = true
    }
    const settle = async (): Promise<void> => press('季末结算')
    await untilIt(() => !reign().dead, start, settle)
    expect(text()).toContain('恐举地降清——行在即在其地')
    await untilIt(() => !!reign().dead, start, settle)
    expect(text()).toContain('绍武朝廷降清，广东一日易帜。行在陷落。')
    expect(text()).toContain('失地 3 省')
  })
  test('tempts the least loyal of our governors: he is taken, or kept with gold that the purse must hold', async () => {
    const start = async (): Promise<void> => {
      await begin('longwu', { nmRivalRel: -45, neichu: 3 })
      Object.assign(official('zjy'), { post: '江西', postRole: '巡抚', loyalty: 20 })
      Object.assign(official('wyj'), { post: '江西', postRole: '布政使', loyalty: 60 })
    }
    await untilIt(() => !!reign().flags._nmrBaitQ, start, tick)
    await restart()
    expect([heading(), answers()[1]!.getAttribute('aria-disabled')]).toEqual(['鲁监国遣使诱张家玉', 'true'])
    press('密拿到行在勘问')
    expect([official('zjy').jailed, official('zjy').post, reign().nmRivalRel]).toEqual([true, null, -51])
  })
})

describe('how it is won', () => {
  const free = (...names: string[]): void => {
    for (const name of names) delete reign().provinces[name]!.occupied
  }
  test('both capitals free and the enemy at twenty thousand: the quarter ends in the great restoration', async () => {
    await begin('longwu', { year: 1650 })
    free('京师(北直隶)', '南直隶')
    reign().forces.qing.men = 2
    press('季末结算')
    expect([heading(), reign().deadEid, owner('辽东')]).toEqual(['日 月 重 光', 'nm_dzx', 'own'])
    expect(text()).toContain('大中兴')
  })
  test('the feats and victories of the other campaign do not count here', async () => {
    await begin('longwu', { year: 1650, seaOpen: 3 }, { liaoRetaken: 1, jianzhouFallen: 1, koreaFreed: 1, chahar: 1 } as unknown as Partial<Flags>)
    expect([ops().askFeat(), ops().askVictory(), ops().askSecondVictory(), ops().askThirdVictory()]).toEqual([false, false, false, false])
  })
  test('Nanjing is free: the court may return there, and everybody knows', async () => {
    await begin('longwu', { treasury: 60, intel: 60 })
    free('南直隶')
    await tick()
    expect([reign().flags.nm_huanduOffer, reign().zhengtong]).toEqual([1, 80])
    reign().courtDone = false
    ops().showMain()
    press('点此临朝')
    await restart()
    press('点此临朝')
    press('另行批红')
    press('还都南京')
    expect([ops().seatProvince(), reign().treasury]).toEqual(['南直隶', 50])
  })
  test('a return that was put off is asked again; whoever declines may still move there', async () => {
    await begin('longwu', { treasury: 60 })
    free('南直隶')
    const isAsked = async (): Promise<boolean> => {
      delete reign().flags.nm_huanduOffer
      await tick()
      return !!reign().flags.nm_huanduOffer
    }
    expect([await isAsked(), await isAsked()]).toEqual([true, true])
    reign().flags.nm_huanduAsked = 1
    expect(await isAsked()).toBe(false)
    ops().nmMoveCourt()
    press('徙跸南京')
    expect(ops().seatProvince()).toBe('南直隶')
  })
  test('an end that both capitals offer is offered no more once one of them is lost again', async () => {
    await begin('longwu')
    free('京师(北直隶)', '南直隶')
    await tick()
    expect(reign().flags.nm_zzOffer).toBe(1)
    reign().provinces['京师(北直隶)']!.occupied = true
    await tick()
    expect(reign().flags.nm_zzOffer).toBeUndefined()
  })
  test.each([
    ['nm_pianan', 'nm_piananOffer', '划江自固', 'nm_piananAsked'],
    ['nm_zz', 'nm_zzOffer', '固圉自守', 'nm_zzAsked'],
  ] as const)('no cabinet drafts the end %s; his own brush does', async (ending, offer, words, asked) => {
    const open = async (): Promise<void> => {
      await begin('longwu', { courtDone: false, neigeId: undefined }, { [offer]: 1 } as unknown as Partial<Flags>)
      free('京师(北直隶)', '南直隶')
      press('点此临朝')
    }
    await open()
    press('照准拟票')
    expect([reign().dead, reign().flags[asked]]).toEqual([undefined, 1])
    await open()
    await restart()
    press('点此临朝')
    press('另行批红')
    press(words)
    expect([reign().dead, reign().deadEid, heading()]).toEqual([true, ending, '日 月 重 光'])
  })
})

test('a court in the south hears nothing of land that is not its own', async () => {
  await begin('longwu')
  const { isBehind } = await import('../www/realm/map/spoken-of')
  expect(['山东飞蝗蔽野', '浙东海溢，杭州盐课无着', '成都米贵', '江南重赋', '苏杭织造'].filter((told) => !isBehind(told))).toEqual([])
  expect(['泉州夜市', '广州米贵'].filter(isBehind)).toEqual([])
  expect(notice()).toBe('')
})

describe('what nobody writes into the annals', () => {
  test('is gathered a story a quarter, two once the court has consolidated, and never twice', async () => {
    await begin('longwu', {}, { jianzhouFallen: 1 }) // nobody comes over the border
    press('季末结算')
    expect([reign().nmBaishi?.length, text().includes('采诗官辑得遗事一则')]).toEqual([1, true])
    for (const province of ['浙江', '广东', '广西', '云南']) reign().provinces[province]!.nmOwner = 'own'
    await tick()
    expect(reign().nmBaishi?.length).toBe(8) // five at once, and the quarter's two
    for (let quarters = 0; quarters < 45; quarters++) await tick()
    expect([reign().nmBaishi?.length, new Set(reign().nmBaishi).size]).toEqual([84, 84])
    expect(lines(await tick())).not.toContain('采诗官')
  })
  test('is read in the drawer, the latest of the table first', async () => {
    await begin('longwu', { nmBaishi: ['bs02', 'bs84', 'bs99'] })
    ops().showBaishi()
    expect([...document.querySelectorAll('#window .find h3')].map((title) => title.textContent)).toEqual(['背篓', '火门'])
    expect(text()).toContain('已采 2 / 84 则')
  })
})
