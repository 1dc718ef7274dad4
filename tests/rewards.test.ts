import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import type { GameState } from '../www/core/state'
import { campaign } from './campaign'
import { answers, buttons, dismiss, heading, logged, newDevice, notice, openApp, ops, press, reign, seeVideo, text, wait } from './player'
import { leaveContainer, PretendedContainer, pretendContainer } from './pretend/container'
import { rule } from './quarters'
import { someone } from './someone'

// What each watched video gives, how often, and what comes after it.

type Flags = GameState['flags']
/** Asks for it by name, as its button does. False when it is refused without a video. */
function watch(name: string, ...about: (string | number)[]): boolean {
  const point = (ops() as unknown as Record<string, (...about: unknown[]) => void>)[name]!
  point(...about)
  if (!ops().MZCZ_ADS._busy) return false
  seeVideo()
  return true
}
const offered = (words: string): boolean => buttons().some((button) => button.textContent!.includes(words))
/** The quarter has been settled, and its report lies open. */
async function readReport(changes: Partial<GameState> = {}, flags: Flags = {}): Promise<void> {
  await rule({ courtDone: true, ...changes }, flags)
  press('季末结算')
  expect(heading()).toContain('季度简报')
  wait(100) // he reads, and the reign is stored
}

beforeAll(async () => {
  await newDevice()
  localStorage.setItem('mzcz_privacy', 'v1')
})
beforeEach(() => rule())

// ---- once in its time

const q = (year: number, quarter: number) => ({ year, quarter })
test.each<[name: string, about: string[], before: Partial<GameState>, after: Partial<GameState>, still: object, again: object]>([
  ['watchAdSeason', [], { neichu: 50 }, { neichu: 55 }, q(1630, 1), q(1630, 2)],
  ['watchAdSeason', [], { neichu: 300 }, { neichu: 315 }, q(1630, 1), q(1630, 2)],
  ['watchAdSeason', [], { neichu: 1000 }, { neichu: 1020 }, q(1630, 1), q(1630, 2)],
  ['watchAdHarvest', [], { treasury: -100 }, { treasury: -90 }, q(1630, 1), q(1630, 2)],
  ['watchAdHarvest', [], { treasury: 1200 }, { treasury: 1224 }, q(1630, 1), q(1630, 2)],
  ['watchAdHarvest', [], { treasury: 5000 }, { treasury: 5050 }, q(1630, 1), q(1630, 2)],
  ['watchAdExpress', [], { enemyRate: 0.07, intel: 149 }, { enemyRate: 0.05, intel: 150 }, q(1630, 1), q(1630, 2)],
  ['watchAdBailout', [], { diff: 'easy', treasury: 5, grain: 0 }, { treasury: 85, grain: 80 }, q(1630, 4), q(1631, 1)],
  ['watchAdBailout', [], { diff: 'iron', treasury: 5, grain: 0 }, { treasury: 45, grain: 40 }, q(1630, 2), q(1630, 3)],
  ['watchAdJunxu', [], { grain: 7, army: 99 }, { grain: 57, army: 100 }, q(1630, 4), q(1631, 1)],
  ['watchAdCaobang', [], { grain: 7 }, { grain: 47 }, q(1630, 4), q(1631, 1)],
  ['watchAdCaobang', [], { grain: 7, caoyun: { gang: 60 } }, { grain: 62 }, q(1630, 4), q(1631, 1)],
  ['watchAdMixin', [], { people: 20, eunuch: 99 }, { people: 22, eunuch: 100 }, q(1630, 1), q(1630, 2)],
  ['brokeReliefAd', [], { diff: 'iron', treasury: -20 }, { treasury: -5 }, q(1630, 1), q(1630, 2)],
  ['watchAdForge', [], { arms: { jia: 79.5, huo: 8, ma: 4 } }, { arms: { jia: 80, huo: 8.8, ma: 4 } }, q(1630, 1), q(1630, 2)],
  ['watchAdSuppress', ['陕西'], {}, {}, q(1631, 4), q(1632, 1)],
])('%s %j turns %j into %j; refused at %j, to be had again at %j', async (name, about, before, after, still, again) => {
  Object.assign(reign(), { ...q(1630, 1), ...before })
  expect(watch(name, ...about)).toBe(true)
  expect(reign()).toMatchObject(after)
  Object.assign(reign(), still)
  expect(watch(name, ...about)).toBe(false)
  Object.assign(reign(), again)
  expect([watch(name, ...about), logged]).toEqual([true, []])
})

test('a commissioner calms one province, and no other has to wait for him', () => {
  const { 陕西, 山西 } = reign().provinces
  Object.assign(陕西!, { unrest: 62, morale: 40 })
  watch('watchAdSuppress', '陕西')
  expect([陕西!.unrest, 陕西!.morale, watch('watchAdSuppress', '山西'), 山西!.unrest < 30, watch('watchAdSuppress', '__proto__')]).toEqual([
    32,
    45,
    true,
    true,
    false,
  ])
})

test('the secret file takes one of the three most corrupt, and never the same man twice', () => {
  const grafts = [95, 90, 85, 80, 20]
  reign().officials = [...grafts.map((graft) => someone({ graft })), someone({ graft: 99, jailed: true })]
  const found = [1, 2, 3, 4, 5].map((quarter) => {
    Object.assign(reign(), q(1630 + quarter, 1))
    watch('watchAdMidang')
    return reign().officials.find(({ id }) => id === reign().flags.miFangIds?.[quarter - 1])?.graft
  })
  expect([found[0]! >= 85, [...found].sort(), notice()]).toEqual([true, [80, 85, 90, 95, undefined], '缇骑遍察朝班——目下无可录之墨。'])
})

test('three dreams a day bring a talent point each, wherever midnight falls', () => {
  const { points } = ops().loadMeta()
  const dreams = [1, 2, 3, 4].map(() => watch('watchAdTalent'))
  vi.setSystemTime(new Date('2026-10-03T00:00:01Z'))
  expect([dreams, watch('watchAdTalent'), ops().loadMeta().points - points]).toEqual([[true, true, true, false], true, 4])
})

test('what was not paid before a restart is the same as what is paid on the spot', async () => {
  const { AD_POINTS } = await import('../www/core/videos/reward')
  const late = Object.entries(AD_POINTS).filter(([, row]) => row.late && row.grant && !row.grant.length) // some are about one man
  const given = (give: () => void): string => {
    Object.assign(reign(), { treasury: 100, grain: 100, neichu: 300, army: 50, energy: 3, flags: {} })
    const points = ops().loadMeta().points
    give()
    const { treasury, grain, neichu, army, energy, flags } = reign()
    return JSON.stringify([treasury, grain, neichu, army, energy, flags, ops().loadMeta().points - points])
  }
  const differing = late.filter(([, { grant, late }]) => given(grant as () => void) !== given(late as () => void)).map(([name]) => name)
  expect([late.length >= 6, differing]).toEqual([true, []])
})

test('an army gets its stragglers back once it has lost some; loot and joy need nobody', () => {
  Object.assign(reign(), { treasury: 10, people: 50 })
  expect(watch('watchAdBattleSave')).toBe(false)
  reign().expedition = campaign({ men0: 12, men: 8, drawn: { guanning: 8 } })
  expect([watch('watchAdBattleSave'), reign().expedition!.men, watch('watchAdLoot', 12), watch('watchAdConquest', '察哈尔')]).toEqual([
    true,
    9.2,
    true,
    true,
  ])
  expect([reign().treasury, reign().people]).toEqual([22, 55])
})

// ---- in the quarter's report

describe('the report', () => {
  test('keeps what was closed early, and pays once what was seen', async () => {
    const { videos } = pretendContainer(new PretendedContainer())
    try {
      await readReport({ neichu: 100 })
      const before = reign().neichu
      for (const next of ['closed', 'seen'] as const) {
        videos.next = next
        press('内帑贴补')
        await vi.advanceTimersByTimeAsync(60_000)
        expect([heading().includes('季度简报'), offered('内帑贴补'), reign().neichu > before]).toEqual([true, next === 'closed', next === 'seen'])
      }
    } finally {
      leaveContainer()
    }
  })

  test('gives way to what a video still owes, and does not offer it once more', async () => {
    const { videos } = pretendContainer(new PretendedContainer())
    try {
      await readReport({ neichu: 300 })
      const owed = Math.round(reign().neichu * 0.05)
      const after = reign().neichu + owed
      videos.next = 'killed'
      press('内帑贴补')
      await vi.advanceTimersByTimeAsync(60_000)
      await openApp({ at: '2026-10-02T08:05:00' })
      press('继位·继续')
      press('补领赏格')
      expect([heading().includes('季度简报'), offered('内帑贴补'), offered('丰岁润色'), reign().neichu]).toEqual([true, false, true, after])
    } finally {
      leaveContainer()
    }
  })

  test('a drawn sign waits while the app is gone; then the report is there with its other offers', async () => {
    await readReport()
    press('求灵签')
    seeVideo()
    expect(heading()).toBe('灵签一道 · 七祯择一')
    await openApp()
    press('继位·继续')
    dismiss()
    expect([heading(), notice()]).toEqual(['灵签一道 · 七祯择一', expect.stringContaining('收起不用')])
    press('风调雨顺')
    expect([heading().includes('季度简报'), offered('求灵签'), offered('丰岁润色'), reign().flags._buff_fysh]).toEqual([true, false, true, 16272])
    press('知道了')
    expect(heading()).not.toContain('灵签')
  })

  test('nobody is blessed with what does not exist yet', async () => {
    const { offer } = await import('../www/core/ops')
    const open = (): string[] =>
      answers().flatMap((answer) => (answer.getAttribute('aria-disabled') ? [] : [answer.querySelector('b')!.textContent!]))
    const blessings = { 皇恩浩荡: 'seizureBlock', 海晏河清: 'settleTrade', 躬逢其盛: 'settleHuangdian' }
    const there = { ...ops() }
    for (const built of [false, true]) {
      offer(Object.fromEntries(Object.values(blessings).map((name) => [name, built ? () => {} : undefined])))
      await rule({ seaOpen: built ? 2 : 1 })
      watch('watchAdLingqian')
      expect(Object.keys(blessings).filter((title) => open().includes(title))).toEqual(built ? Object.keys(blessings) : [])
    }
    offer(there)
  })

  test('whoever finds nobody to honour still has his sign', async () => {
    await readReport()
    press('求灵签')
    seeVideo()
    press('衣锦还乡')
    dismiss()
    expect(heading()).toBe('灵签一道 · 七祯择一')
    press('衣锦还乡')
    const chosen = reign().officials.find(({ name }) => text().includes(name))!
    chosen.loyalty = 95
    press(chosen.name)
    expect([chosen.loyalty, heading().includes('季度简报'), offered('求灵签')]).toEqual([100, true, false])
  })
})

test('where no video can be watched, nothing is offered for one', async () => {
  const { _adChanLive } = ops()
  const OFFERS = /广告|片花|救济|捐输急救/
  const shown: string[] = []
  ops()._adChanLive = () => false
  try {
    await readReport({ treasury: 10, energy: 3, people: 60 })
    shown.push(text())
    press('知道了')
    await rule({ treasury: 10, energy: 3 })
    shown.push(document.getElementById('desk')!.textContent!)
    ops().openTreasury()
    shown.push(text())
    ops().showGameOver('民变燎原。', 'minbian')
    shown.push(text())
  } finally {
    ops()._adChanLive = _adChanLive
  }
  expect(shown.map((words) => words.match(OFFERS)?.[0])).toEqual([undefined, undefined, undefined, undefined])
})

// ---- lots before a reign

test('more lots to draw, better ones, and any one that he likes', async () => {
  await newDevice()
  for (const words of ['已阅读并同意', '新的轮回', '继续', '继续', '择鼎', '中兴之主']) press(words)
  for (let left = 3; left; left--) press('重掷三签')
  press('看广告 · 再得三掷')
  seeVideo()
  expect(text()).toContain('尚余 3 回')
  for (let left = 3; left; left--) press('重掷三签')
  press('看广告 · 必出上签')
  seeVideo()
  const grades = (): string[] => [...document.querySelectorAll('.lot i')].map((grade) => grade.textContent!.replace(/\s/g, ''))
  expect(grades().filter((grade) => !/天级|地级/.test(grade))).toEqual([])
  press('看广告 · 定向改签')
  seeVideo()
  dismiss() // a stray key costs nothing
  expect(heading()).toContain('定')
  press('勤政')
  document.querySelector<HTMLElement>('.lot')!.click()
  expect(text()).toContain('勤政')
})

// ---- from the last page of a reign

describe('a lost reign', () => {
  const points = (): number => ops().loadMeta().points
  const fall = (eid = 'minbian'): void => ops().showGameOver('民变燎原。', eid)

  test('goes back to the first day of the quarter in which it fell, and earns half at its end, less what was paid', async () => {
    await readReport({ diff: 'hard', treasury: 300 })
    press('知道了')
    const [silver, paid] = [reign().treasury, points()]
    Object.assign(reign(), { treasury: 1, people: 2 })
    fall()
    const first = points() - paid
    press('回溯一季')
    seeVideo()
    expect([heading(), reign().treasury, reign().dead, reign().quarter, reign().flags._rewound]).toEqual(['', silver, undefined, 2, 1])
    expect(notice(), 'he is told what would have kept them').toContain('民心：赈灾')
    await openApp()
    press('继位·继续')
    expect([reign().treasury, reign().flags._rewound]).toEqual([silver, 1])
    reign().year = 1644
    fall()
    const half = Math.ceil(25 / 2)
    expect([first, points() - paid]).toEqual([3, half])
  })

  test('that has no beginning of its quarter says so before any video', async () => {
    await rule({ runId: 'new' })
    fall()
    const rewind = buttons().find((button) => button.textContent!.includes('回溯一季'))!
    expect([rewind.getAttribute('aria-disabled'), rewind.title.includes('非此世之物') || rewind.title.includes('已失')]).toEqual(['true', true])
  })

  test('wakes up in no quarter that was undone: neither after an older save, nor on the last page of an earlier course', async () => {
    const { resume } = await import('../www/core/saves/resume')
    const turn = (): void => {
      reign().courtDone = true
      ops().endSeason()
      wait(1000)
    }
    const barred = (): boolean => /回溯之籍已失/.test(buttons().find((button) => button.textContent!.includes('回溯一季'))!.title)
    await readReport()
    const older = JSON.parse(JSON.stringify(reign()))
    turn()
    resume({ ...older, dead: true, deadEid: 'minbian' }, 'own')
    expect(barred()).toBe(true)
    resume(older, 'elsewhere')
    fall()
    expect(barred()).toBe(true)
    ops().unsealReign()
    turn()
    fall()
    expect(barred()).toBe(false)
  })

  test('is spared by the people three times, less gladly each time', () => {
    const favours = [20, 15, 10].map((favour) => {
      reign().people = 3
      fall()
      press('民心续命')
      seeVideo()
      return [favour, reign().people, reign().dead, heading()]
    })
    expect(favours).toEqual([20, 15, 10].map((favour) => [favour, favour, undefined, '']))
    fall()
    expect(offered('民心续命')).toBe(false)
  })

  test('goes on in the south once, and not from there', () => {
    fall()
    press('进入南明剧情')
    seeVideo()
    expect([heading(), reign().nanming, reign().dead]).toEqual(['霜阶残烛 · 南明续统', true, undefined])
    press('传檄天下')
    delete reign().flags.adReviveUsed
    fall('hg')
    expect(offered('进入南明剧情')).toBe(false)
  })
})
