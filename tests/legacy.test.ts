import { beforeEach, describe, expect, test } from 'vitest'
import { buttons, key, newDevice, notice, openApp, ops, press, reign, seeVideo, text, wait } from './player'
import { leaveContainer, PretendedContainer, pretendContainer } from './pretend/container'
import { pretendStore } from './pretend/store'
import { rule } from './quarters'

// What outlives a reign, and the hall that remembers its deeds.

async function withLegacy(): Promise<void> {
  await import('../www/endings/legacy')
  ops().redrawTitle()
}
async function restart(at?: string): Promise<void> {
  await openApp({ only: 'core', at })
  await withLegacy()
}
beforeEach(async () => {
  leaveContainer()
  pretendStore()
  await newDevice({ only: 'core' })
  localStorage.setItem('mzcz_privacy', 'v1')
  ops().closeModal()
  await withLegacy()
})
const meta = () => ops().loadMeta()

describe('achievements', () => {
  let container: PretendedContainer
  beforeEach(async () => {
    container = pretendContainer(new PretendedContainer())
    await restart()
  })
  const sent = (): string[] => {
    wait(10)
    return [...container.unlocked]
  }

  test('what the container refuses once is sent again at the next start, and what it took never', async () => {
    container.unknown.add('ach_keju')
    ops().MZCZ_ACH!.track('ach_keju')
    ops().MZCZ_ACH!.track('ach_1644')
    expect(sent()).toEqual(['ach_1644'])
    container.unknown.clear()
    container.unlocked.clear()
    await restart()
    expect(sent()).toEqual(['ach_keju'])
    container.unlocked.clear()
    await restart()
    ops().MZCZ_ACH!.track('ach_keju')
    expect(sent()).toEqual([])
  })

  test('steps are counted from reign to reign', async () => {
    ops().MZCZ_ACH!.step('ach_vassal3', 2)
    for (let n = 0; n < 4; n++) ops().MZCZ_ACH!.add('ach_jinyi')
    expect([sent(), container.progress.get('ach_vassal3'), container.progress.get('ach_jinyi')]).toEqual([[], 2, 4])
    await restart()
    ops().MZCZ_ACH!.add('ach_jinyi')
    ops().MZCZ_ACH!.step('ach_vassal3', 3)
    expect(sent()).toEqual(['ach_jinyi', 'ach_vassal3'])
  })

  test('a guest earns nothing and takes nothing away; the last of the set also brings the whole', async () => {
    await rule({}, { _guestSave: 1 })
    ops().MZCZ_ACH!.track('ach_keju')
    expect(sent()).not.toContain('ach_keju')
    await rule()
    const rest = `ach_first_win ach_liaodong ach_mie_jin ach_japan ach_mongol ach_vassal3 ach_zhixia3 ach_treasury ach_jinyi ach_heir ach_1644
      ach_ending nm_start nm_m1 nm_m2 nm_m3 nm_dzx nm_beifa1 nm_lianlu nm_10y nm_jiangyin_fall`
    for (const id of rest.split(/\s+/)) ops().MZCZ_ACH!.track(id)
    expect(sent()).not.toContain('ach_perfect')
    ops().MZCZ_ACH!.track('ach_keju')
    expect(sent()).toContain('ach_perfect')
  })
})

test('the codex of endings names only what was reached, and Escape leads back to where the keyboard stood', () => {
  const way = (): HTMLElement => buttons().find((button) => button.textContent!.replace(/\s/g, '') === '结局图鉴')!
  way().focus()
  press('结局图鉴')
  expect([text().includes('0 / 42'), text().includes('民变燎原'), text().includes('谶曰')]).toEqual([true, false, true])
  key('Escape')
  expect([document.body.dataset.screen, document.activeElement === way()]).toEqual(['title', true])
  ops().regEnding('minbian')
  meta().endings.zhisheng = true // no page of the codex
  press('结局图鉴')
  expect([text().includes('1 / 42'), text().includes('民变燎原')]).toEqual([true, true])
})

describe('the talent tree', () => {
  const node = (name: string): HTMLButtonElement => buttons().find((button) => button.textContent!.includes(name))!

  test('a level costs its points, in its order', () => {
    Object.assign(meta(), { points: 3, tree: { jun: 1 } })
    press('天赋树')
    node('厉兵').click()
    expect(notice()).toBe('须循序而进——先悟【足饷】，方及此重。')
    press('足饷')
    expect([notice(), meta().points, meta().tree.jun]).toEqual(['悟得【足饷】：边患军心折损减半', 1, 2])
    node('利器').click()
    expect([notice().startsWith('天赋点不足——悟此重需 3 点'), meta().points]).toEqual([true, 1])
    press('固本')
    expect([meta().points, meta().tree.long]).toEqual([0, 1])
  })

  test('a point is felt in the running reign or the next, and never in a pledged one', async () => {
    const { silkShips } = await import('../www/realm/buildings/trade/silk-ships')
    const { newState } = await import('../www/core/reign/new-state')
    const begin = (pledge: boolean) => newState({ difficulty: 'normal', talents: [], pledge, tree: meta().tree })
    Object.assign(meta(), { points: 4, tree: { hai: 2 } })
    await rule()
    expect([silkShips(), begin(false).army]).toEqual([3, 55])
    ops().buyTalent('hai')
    ops().buyTalent('jun')
    expect([silkShips(), begin(false).army, begin(true).army, meta().points]).toEqual([4, 60, 55, 0])
    reign().flags.baishen = 1
    expect(silkShips()).toBe(3)
  })

  test('a dream gives a point on the spot', () => {
    press('天赋树')
    press('看广告')
    seeVideo()
    expect(text()).toContain('可用天赋点：1')
  })
})

describe('the daily sign', () => {
  const day = (n: number): string => `2026-10-0${n}T23:59:00`

  test('seven days in a row are paid, each sign once; a missed day begins anew', async () => {
    const worth: number[] = []
    for (const n of [1, 2, 3, 4, 5, 6, 7, 8]) {
      await restart(day(n))
      const before = meta().points
      ops().showWenKe()
      press('净手')
      ops().drawWenKe(false)
      expect(notice()).toBe('今日免费一签已占。')
      worth.push(meta().points - before)
    }
    expect([worth, meta().wenwang!.streak]).toEqual([[1, 1, 2, 1, 2, 1, 3, 1], 1])
    await restart('2026-10-10T00:01:00')
    ops().showWenKe()
    expect(text()).toContain('连签 0 天')
  })

  test('the second sign is paid by a video, and once a day', () => {
    press('文王课')
    press('观片花')
    seeVideo()
    expect([meta().points, text().includes('再占')]).toEqual([2, true])
    press('叩谢')
    press('文王课')
    expect(text()).toContain('片花之签今日已占')
  })

  test('the full set is paid on the title, and the reign that is played next files its card, once', async () => {
    const { WENKE_SIGNS } = await import('../www/endings/legacy/divination/signs')
    const seen = Object.fromEntries(WENKE_SIGNS.map(({ n }) => [n, 1]))
    meta().wenwang = { day: '', free: 0, ad: 0, streak: 0, lastDay: '', seen, sgPend: 0 }
    ops().drawWenKe(false)
    expect([meta().points, meta().wenwang!.seen, meta().wenwang!.sgPend]).toEqual([6, {}, 1])
    press('叩谢')
    const { goOn } = await import('../www/core/shell/questions')
    await rule()
    goOn()
    expect([reign().shiguan, meta().wenwang!.sgPend]).toEqual([['sg_wenke'], 0])
    await rule()
    goOn()
    expect(reign().shiguan).toBeUndefined()
  })
})

test('the figures: two boards, and what has become of a man in this reign', async () => {
  press('人物志')
  const cards = (): number => document.querySelectorAll('.figure').length
  expect([cards(), text().includes('殉国者 6 · 遇害 6 · 降清 2 · 播迁 5')]).toEqual([19, true])
  press('勋贵文武')
  expect([cards(), text().includes('忠烈义士 19 人 · 贰臣 5 人')]).toEqual([24, true])
  press('孙传庭')
  expect([text().includes('1593—1643'), text().includes('陛下')]).toEqual([true, false])
  press('返回勋贵文武')
  expect(document.activeElement!.textContent).toContain('孙传庭')

  await rule()
  const tells = (words: string): boolean => {
    ops().figureDetail('sunchuanting')
    return text().includes(words)
  }
  const sun = reign().officials.find(({ id }) => id === 'sun2')!
  sun.jailed = true
  expect(tells('正在陛下朝中')).toBe(true)
  sun.dead = true
  expect(tells('已然故去')).toBe(true)
  reign().officials = [{ ...sun, id: 'southern', dead: false, jailed: false }]
  expect(tells('效力（在朝）')).toBe(true)
  reign().officials = []
  expect(tells('轮回之中或能共事')).toBe(true)
})

describe('the history hall', () => {
  const SHELF = ['sg_heqin', 'sg_cihun', 'sg_guiyi']

  test('a full shelf is rewarded once; what is no card, or comes after the end, changes nothing', async () => {
    await rule({ foreign: 0, fanbu: 98 })
    for (const card of [...SHELF, ...SHELF, 'sg_none']) ops().sgUnlock!(card)
    expect([reign().shiguan, reign().foreign, reign().fanbu]).toEqual([SHELF, 4, 100])
    expect(notice()).toMatch(/《正朔归一》.*史馆《邦交》部集齐/)
    ops().showShiguan()
    expect([text().includes('3 / 14'), text().includes('邦交 · 3/3（已集齐）'), text().includes('献俘太庙——史馆虚位以待')]).toEqual([
      true,
      true,
      true,
    ])
    reign().dead = true
    ops().sgUnlock!('sg_laoying')
    expect(reign().shiguan).toEqual(SHELF)
  })

  test('leads to the figures of the age, and they lead back to it', async () => {
    await rule()
    ops().showShiguan()
    press('明季人物志')
    press('勋贵文武')
    press('孙承宗')
    expect(text()).toContain('此人正在陛下朝中效力')
    press('返回勋贵文武')
    press('✕ 返回')
    expect([document.body.dataset.screen, text().includes('藏之金匮石室')]).toEqual(['desk', true])
  })

  test('a place keeps its line of the annals until its lot changes', async () => {
    await rule()
    const { SZ } = await import('../www/endings/legacy/history-hall/annals-lines')
    const from = (): string => {
      const told = ops().shizaiLine!('山东').replace(/·.*?：/, '：')
      return Object.entries(SZ).find(([, lines]) => (lines as readonly string[]).includes(told))![0]
    }
    const shandong = reign().provinces.山东!
    Object.assign(shandong, { unrest: 0, morale: 80, disaster: '' })
    expect(from()).toBe('peace')
    shandong.unrest = undefined as never
    expect(from()).toBe('normal')
    shandong.lostTo = 'qing'
    expect(from()).toBe('qing')
    expect(ops().shizaiLine!('山东')).toBe(ops().shizaiLine!('山东'))
    expect(ops().shizaiLine!('__proto__')).toContain('史载·崇祯1年：')
  })
})
