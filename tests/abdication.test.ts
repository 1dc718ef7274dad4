import { beforeEach, describe, expect, test, vi } from 'vitest'
import type { GameState } from '../www/core/state'
import type { SuccessionSnapshot } from '../www/family/heir/contest'
import { choose, dismiss, heading, logged, newDevice, notice, openApp, ops, press, reign, text } from './player'
import { pretendStore } from './pretend/store'
import { rule } from './quarters'
import { someone } from './someone'

// The throne is given away: when that may be, to whom, and what history says afterwards.

type Reign = Partial<GameState>
beforeEach(async () => {
  pretendStore()
  await newDevice()
  localStorage.setItem('mzcz_privacy', 'v1')
})
async function offer(offered: object): Promise<void> {
  const core = await import('../www/core/ops')
  core.offer(offered)
}

test('禅位 ends the reign with its own page, which stands there again after a restart and pays once', async () => {
  await rule({ age: 41 })
  ops().showAbdicate()
  expect([heading(), text().includes('储君（由内阁奉迎）')]).toEqual(['禅 位 传 国', true])
  dismiss()
  expect([heading(), reign().dead]).toEqual(['', undefined])
  ops().showAbdicate()
  press('禅位归政')
  expect([heading(), reign().deadEid]).toEqual(['禅 位 归 政', 'chanwei'])
  await openApp()
  press('继位·继续')
  expect([heading(), text().includes('得天赋点 0 点'), text().includes('先用早膳')]).toEqual(['禅 位 归 政', true, true])
})

test.each<[string, Reign, GameState['flags'], boolean]>([
  ['a young emperor', {}, {}, false],
  ['forty years', { age: 40 }, {}, true],
  ['the last years', { year: 1642 }, {}, true],
  ['a son of eight', { year: 1638, princes: [{ id: 'p1', name: '朱慈烺', born: 1630 }] }, {}, true],
  ['a son who would be eight', { year: 1638, princes: [{ id: 'p1', name: '朱慈烺', born: 1630, dead: true }] }, {}, true],
  ['a son of seven', { year: 1637, princes: [{ id: 'p1', name: '朱慈烺', born: 1630 }] }, {}, false],
  ['victory', {}, { zxDone: 1 }, true],
  ['the southern scenario', { year: 1646, nmMode: 1 as never, nanming: true }, { zxDone: 1 }, false],
])('may he go: %s', async (_, changes, flags, may) => {
  await rule(changes, flags)
  ops().showAbdicate()
  expect([ops().canAbdicate(), !!heading(), notice().includes('时机未至')]).toEqual([may, may, !may])
})

describe('who follows', () => {
  const prince = (id: string, prestige = 40) => ({ id, name: id, born: 1628, prestige })
  const princes = (heat: number, back: SuccessionSnapshot['back'], ...adult: ReturnType<typeof prince>[]): SuccessionSnapshot => ({
    ps: adult,
    adult,
    back,
    heat,
    heir: adult[0],
    byId: Object.fromEntries(adult.map((one) => [one.id, one])),
  })
  const heir = prince('a')
  const strong = prince('b', 60)
  const RICH: Reign = { treasury: 800, people: 75, partyHeat: 30 }
  const POOR: Reign = { treasury: 10, people: 30, partyHeat: 80 }

  test.each<[string, string, boolean, SuccessionSnapshot | undefined, Reign, GameState['flags']?]>([
    ['zhisheng', 'nobody grown, a rich realm', false, undefined, RICH],
    ['shoucheng', 'nobody grown, a fair realm', false, undefined, { treasury: 400, people: 60, partyHeat: 30 }],
    ['zhimian', 'nobody grown, a poor realm', false, undefined, POOR],
    ['zhimian', 'given up in ruins, with all honours asked for', true, undefined, POOR],
    ['chanwei', 'the same after a victory', true, undefined, POOR, { zxDone: 1 }],
    ['zhimian', 'in ruins, though nobody disputes the heir', true, princes(0, { 东林: 'a', 浙党: 'a' }, heir), POOR],
    ['jingui', 'an heir whom nobody disputes', true, princes(0, { 东林: 'a', 浙党: 'a' }, heir), {}],
    ['zhimian', 'the same, kept together with pains', false, princes(0, {}, heir), POOR],
    ['xuezhao', 'a weak heir among rivals', true, princes(8, {}, prince('a', 34), strong), {}],
    ['jingui', 'the same with a gifted heir', true, princes(8, {}, prince('a', 34), strong), { talents: [{ id: 'chujun' }] as never }],
    ['neiting', 'the eunuchs have another', true, princes(2, { 宦官: 'b' }, heir, strong), { eunuch: 55 }],
    ['jingui', 'the same after a victory', true, princes(2, { 宦官: 'b' }, heir, strong), { eunuch: 55 }, { zxDone: 1 }],
    ['pijia', 'the nobles have another', true, princes(2, { 勋贵: 'b' }, heir, strong), { xungui: 55 }],
    ['guming', 'two parties, two princes', true, princes(2, { 东林: 'a', 浙党: 'b' }, prince('a', 55), strong), {}],
  ])('%s: %s', async (eid, _, glorious, succession, changes, flags) => {
    await rule({ year: 1642, eunuch: 50, xungui: 50, ...changes }, flags)
    reign().officials = ['东林', '浙党', '勋贵', '宦官'].map((faction) => someone({ faction }))
    if (succession) await offer({ successionState: () => succession })
    ops().confirmAbdicate(glorious)
    expect(reign().deadEid).toBe(eid)
  })

  test('a register that cannot be read still lets him go', async () => {
    await rule({ year: 1642 })
    await offer({ successionState: () => JSON.parse('{') })
    ops().confirmAbdicate(true)
    expect(reign().deadEid).toBe('shoucheng')
    logged.length = 0
  })
})

describe('the reign goes on under his successor', () => {
  const successionContinue = vi.fn()
  beforeEach(async () => {
    successionContinue.mockReset()
    await rule({ age: 44, treasury: 421 })
    await offer({ successionContinue, canSuccessionContinue: () => true })
    ops().showAbdicate()
  })

  test('with the old emperor noted, and no ending', () => {
    successionContinue.mockImplementation(() => {
      reign().generation = 1
    })
    press('禅位而继')
    expect([successionContinue.mock.calls, reign().dead, heading()]).toEqual([[['chanwei']], undefined, ''])
    expect([reign().flags._chanweiMark, ops().loadMeta().endings]).toEqual([{ name: '朱由检', era: '崇祯' }, {}])
  })

  test.each([
    ['an error halfway', true],
    ['a refusal', false],
  ])('%s changes nothing, and the dialog says why', (_, fails) => {
    successionContinue.mockImplementation(() => {
      if (!fails) return
      Object.assign(reign(), { generation: 1, treasury: 0, princes: [] })
      throw new Error('no era name')
    })
    press('禅位而继')
    expect([heading(), text().includes('江山一切如旧')]).toEqual(['禅 位 传 国', true])
    expect([reign().dead, reign().generation ?? 0, reign().treasury, reign().flags._chanweiMark]).toEqual([undefined, 0, 421, undefined])
    logged.length = 0
  })
})

test('without anybody to follow, going on is barred with its reason', async () => {
  await rule({ age: 44 })
  await offer({ canSuccessionContinue: () => false })
  ops().showAbdicate()
  press('禅位而继')
  expect([heading(), notice().includes('此局无可继之统'), reign().dead]).toEqual(['禅 位 传 国', true, undefined])
})

test('a father who lives takes the throne back', async () => {
  await rule({ age: 44, authority: 95, wenguan: 50, partyHeat: 20, generation: 1 }, { taishang: { name: '朱由检', era: '崇祯' } })
  ops().showAbdicate()
  press('还政太上皇')
  expect([heading(), text().includes('朱由检（崇祯旧君）')]).toEqual(['二世禅还 · 太上皇再临', true])
  choose(0)
  const { emperorName, authority, partyHeat, wenguan, flags } = reign()
  expect([emperorName, authority, partyHeat, wenguan, flags.taishang]).toEqual(['朱由检', 100, 28, 47, undefined])
  ops().confirmAbdicateTaishang()
  expect(notice()).toContain('西苑无主')
})

describe('a long reign', () => {
  test('is reminded once, and asked in peace', async () => {
    await rule({ year: 1646, quarter: 4 })
    expect([ops().askAbdication(), notice().includes('在位二十年')]).toEqual([false, true])
    reign().year = 1650
    expect(ops().askAbdication()).toBe(false)
    reign().forces.rebels = {}
    reign().forces.qing!.men = 0
    expect([ops().askAbdication(), heading()]).toEqual([true, '春秋已高 · 宜定国本'])
    ops().save(true)
    await openApp()
    press('继位·继续')
    expect(heading()).toBe('春秋已高 · 宜定国本')
    press('暂且勉力再朝')
    expect([heading(), notice().includes('请早定禅位'), ops().askAbdication()]).toEqual(['', true, false])
  })

  test('is asked after thirty years whatever the war does; a successor begins his own count', async () => {
    await rule({ year: 1656, quarter: 4, generation: 1, eraY0: 1650 })
    expect(ops().askAbdication()).toBe(false)
    reign().generation = 0
    expect(ops().askAbdication()).toBe(true)
  })
})

test.each([
  ['nm_dzx', '日 月 重 光', false, 9],
  ['nm_fall', '南 明 残 局 · 终', true, 1],
])('the southern scenario ends on a page of its own: %s', async (eid, title, lost, points) => {
  await rule({ year: 1645, quarter: 3, nmMode: 1 as never, nanming: true, diff: 'hard' })
  reign().diff = 'easy'
  ops().nmGameOver('江潮退尽。', eid)
  expect([heading(), text().includes('何以亡'), text().includes('回溯一季')]).toEqual([title, lost, lost])
  expect(text()).toContain(`这一世残局历 1 季，得天赋点 ${points} 点`)
  dismiss()
  expect(heading()).toBe(title)
  press('再入轮回')
  press('旧梦 · 南明')
  expect([heading(), text().includes('得天赋点 0 点 此局此赏已随前次入册')]).toEqual([title, true])
})

describe('the ledger of great deeds', () => {
  const deeds = () => reign().deeds
  test('holds what the chronicle has long forgotten, and no promotion', async () => {
    await rule({
      log: [
        '卢象升以军功晋宣大总督',
        '廷推晋封 满桂 为定远伯',
        '续论海防市舶议（2）：弛禁通商',
        '倭寇窥伺海疆：责成市舶司自募护舶',
        '矿盗：福建封了的矿洞夜里有灯',
        '监国4年新正雩礼，灾情减档',
        '<b>锦州大捷</b>',
        '锦州大捷',
        '陷',
        '殉'.repeat(61),
        '城南得雨',
      ],
    })
    ops().save(true)
    for (let i = 0; i < 250; i++) reign().log.push(`某县报雨第${i}场`)
    reign().log.push('殉'.repeat(60))
    ops().save(true)
    expect([reign().log.length, deeds()]).toEqual([200, ['锦州大捷', '殉'.repeat(60)]])
  })

  test('shows ten from the first year to the last, and every ending has its judgement', async () => {
    await rule({ log: [] })
    const page = (eid: string) => ops().shiyueHtml(eid).text
    for (let city = 1; city <= 300; city++) {
      reign().log.push(`第${city}城光复`, ...Array.from({ length: 20 }, (_, i) => `某县报雨第${i}场`))
      ops().save(true)
    }
    const told = [...page('minbian').matchAll(/第(\d+)城/g)].map(([, city]) => Number(city))
    expect([told.length, told[0]! < 5, told[3]! < 150, told[9], deeds()!.length <= 240]).toEqual([10, true, true, 300, true])
    reign().deeds!.splice(20, 0, '京师陷落，车驾驻南京，改元弘光')
    expect([page('minbian').includes('京师陷落'), page('minbian').match(/第\d+城/g)!.length]).toEqual([true, 9])
    expect([page('zhisheng') === page(''), page('minbian') === page('')]).toEqual([true, false])
    await rule({ log: [] })
    expect(page('')).toContain('平平淡淡，亦是一世')
  })

  test('who fell together is told together, and an urgent paper that was answered is no deed', async () => {
    const martyr = (name: string, place: string) => `忠烈录：${name}殉节——${place}城破，殉国`
    await rule({
      usedUrg: ['流寇陷城！'],
      log: [
        '太原府陷落',
        '汾州府陷落',
        ...[...'甲乙丙丁'].map((name) => martyr(name, '陕西')),
        martyr('戊', '山西'),
        '陕西陷于流寇',
        '流寇陷城：分守要害',
      ],
    })
    const told = ops()
      .shiyueHtml('')
      .text.match(/· [^·<]+/g)
    expect(told!.slice(1)).toEqual([
      '· 太原府、汾州府陷落',
      '· 忠烈录：甲、乙、丙等 4 员殉节——陕西城破，殉国',
      '· 忠烈录：戊殉节——山西城破，殉国',
      '· 陕西陷于流寇',
    ])
  })
})
