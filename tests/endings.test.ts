import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import { campaign } from './campaign'
import { buttons, dismiss, heading, logged, newDevice, notice, openApp, ops, press, reign, text } from './player'
import { type PretendedStore, pretendStore } from './pretend/store'
import { rule } from './quarters'
import { someone } from './someone'

// How reigns end: the last page, what it pays and how often, and the ways out of it.

type Reign = Partial<GameState>
const withEndings = () => import('../www/endings')
const points = (): number => ops().loadMeta().points
const shown = (): string => text().match(/得天赋点 (\d+) 点/)?.[1] ?? 'none'
const rated = (): string => text().match(/史评 (\d+) 分/)?.[1] ?? 'none'
const offers = (words: string): boolean => buttons().some((button) => button.textContent!.replace(/\s/g, '').includes(words))

let store: PretendedStore
beforeEach(async () => {
  store = pretendStore()
  await newDevice()
  localStorage.setItem('mzcz_privacy', 'v1')
  await withEndings()
  await rule({ diff: 'easy' })
})
async function restart(): Promise<void> {
  await openApp()
  await withEndings()
}

test('a lost reign pays once, becomes the previous life, and pays nothing when it is looked at again', async () => {
  Object.assign(reign(), { year: 1630, quarter: 1, people: 3 })
  ops().showGameOver('民变燎原，天下板荡。', 'minbian')
  for (const written of ['民变燎原，天下板荡。', '这一世历 4 年', '民心尽失', '愍皇帝']) expect(text()).toContain(written)
  dismiss()
  expect([heading(), notice(), shown(), points()]).toEqual(['霜 阶 残 烛', '这一世已经收束。点「再入轮回」或「天赋树加点」。', '4', 4])
  const rating = rated()

  await restart()
  press('继位·继续')
  expect([heading(), shown(), points(), reign().deadEid, rated()]).toEqual(['霜 阶 残 烛', '0', 4, 'minbian', rating])
  press('再入轮回')
  expect([text().includes('累世天赋点：4'), offers('继位'), offers('前朝旧梦')]).toEqual([true, false, true])
  press('前朝旧梦')
  expect([heading(), shown(), points(), ops().loadMeta().endings]).toEqual(['霜 阶 残 烛', '0', 4, { minbian: true }])
})

test('a finished reign that was only looked at leaves the one still played where it is', async () => {
  Object.assign(reign(), { treasury: 321 })
  ops().save(true)
  const { resume } = await import('../www/core/saves/resume')
  expect(resume({ ...reign(), runId: 'old', treasury: 1, dead: true, deadWhy: '城破。', deadEid: 'jiashen' }, 'elsewhere')).toBe(true)
  press('再入轮回')
  expect(offers('前朝旧梦')).toBe(true)
  press('继位·继续')
  expect([reign().treasury, !!reign().dead]).toEqual([321, false])
})

test('an old ending is looked at, and not a save has moved', async () => {
  const { _shieldOldMain } = await import('../www/core/saves')
  const begin = async (year: number, treasury: number) => {
    _shieldOldMain()
    await rule({ year, treasury })
    ops().save(true)
  }
  const saves = () => ['save', 'save_bak', 'save_prev', 'hist_ls'].map((key) => store.getItem(`mzcz_${key}`))
  await begin(1640, 17) // given up, and longer than what is played now
  await begin(1633, 1)
  ops().showGameOver('城破。', 'jiashen')
  press('再入轮回')
  await begin(1627, 321)
  const before = saves()
  ops().showTitle()

  press('前朝旧梦')
  await restart()
  press('继位·继续')
  expect(text()).toContain('城破。')
  press('再入轮回')
  expect([saves(), offers('前朝旧梦')]).toEqual([before, true])

  press('前朝旧梦')
  await restart()
  press('存档管理') // whoever misses his reign looks for it here
  expect([saves(), text().includes('库321')]).toEqual([before, true])
  press('返回')
  press('前朝旧梦')
  await restart()
  await begin(1650, 5)
  expect([ops().loadSave(false)?.treasury, store.getItem('mzcz_prev') !== null], 'a new reign leaves the old end where it was').toEqual([5, true])
})

test('the way into the southern campaign leads to the reign that is played there', async () => {
  const southern = (treasury: number) => rule({ year: 1646, nmMode: 1 as never, nanming: true, treasury })
  await southern(1)
  ops().showGameOver('城破。', 'nm_fall')
  press('再入轮回')
  await southern(321)
  ops().save(true)
  ops().showTitle()
  press('旧梦·南明')
  expect(text()).toContain('城破。')
  await restart()
  expect([ops().loadSave(true)?.treasury, offers('旧梦·南明')]).toEqual([321, true])
})

test('what is left of a damaged reign outlasts a look at an old ending', async () => {
  ops().showGameOver('城破。', 'jiashen')
  press('再入轮回')
  await rule({ treasury: 321 })
  ops().save(true)
  ops().save(true)
  ops().showTitle()
  store.setItem('mzcz_save', store.getItem('mzcz_save')!.slice(0, 60))
  press('前朝旧梦')
  press('再入轮回')
  press('继位·继续')
  expect([reign().treasury, !!reign().dead]).toEqual([321, false])
})

test('an app that was killed after a look at an old ending loses no reign at the next one', async () => {
  ops().showGameOver('城破。', 'jiashen')
  press('再入轮回')
  await rule({ treasury: 321 })
  ops().save(true)
  ops().showTitle()
  press('前朝旧梦')
  store.setItem('mzcz_prev', store.getItem('mzcz_save')!) // the journal knows that he has left, the store does not
  await restart()
  press('前朝旧梦')
  press('再入轮回')
  press('继位·继续')
  expect([reign().treasury, !!reign().dead]).toEqual([321, false])
})

test('a full store gives no other reign away for a look at an old ending', async () => {
  const { _shieldOldMain } = await import('../www/core/saves')
  const log = Array.from({ length: 400 }, (_, i) => `${i}${'塘报'.repeat(i % 7)}`)
  ops().showGameOver('城破。', 'jiashen')
  press('再入轮回')
  for (const year of [1640, 1635, 1633]) {
    _shieldOldMain()
    await rule({ year, log })
    ops().save(true)
  }
  ops().showTitle()
  const { _histAll } = await import('../www/core/saves/history')
  const one = store.getItem('mzcz_save')!.length
  store.room = store.keys().reduce((sum, key) => sum + key.length + store.getItem(key)!.length, 0) - 1.5 * one
  press('前朝旧梦')
  expect([notice(), ops().loadSave(false)?.year, _histAll().map(({ q }) => q), offers('前朝旧梦')]).toEqual([
    expect.stringContaining('存储已满'),
    1633,
    ['1640-1'],
    true,
  ])
})

test('a main save that nobody can read is sealed before an old ending takes its place', () => {
  ops().showGameOver('城破。', 'jiashen')
  press('再入轮回')
  store.setItem('mzcz_save', 'unreadable')
  press('前朝旧梦')
  expect([text().includes('城破。'), store.getItem('mzcz_save_prev')]).toEqual([true, 'unreadable'])
})

test('an old reign that lives on seals the one that made room for it', async () => {
  ops().showGameOver('城破。', 'jiashen')
  press('再入轮回')
  await rule({ year: 1633, treasury: 321 })
  ops().save(true)
  ops().showTitle()
  press('前朝旧梦')
  ops().unsealReign()
  ops().save(true)
  const { _loadRaw } = await import('../www/core/saves/reading')
  expect(_loadRaw('mzcz_save_prev')?.treasury).toBe(321)
})

test('a previous life that the store does not take stays the main save', () => {
  ops().showGameOver('城破。', 'jiashen')
  store.refuses = true
  press('再入轮回')
  store.refuses = false
  press('继位·继续')
  expect([heading(), text().includes('城破。')]).toEqual(['霜 阶 残 烛', true])
})

test('what opens above the last page gives it back as it was', async () => {
  ops().showGameOver('城破。', 'jiashen')
  const { html } = await import('../www/core/markup')
  ops().modal({ kind: 'card', title: '战报', body: html`` })
  dismiss()
  expect([heading(), shown(), points()]).toEqual(['霜 阶 残 烛', '1', 1])
})

// ---- points

test.each<[string, number, Reign, GameState['flags'] & { zxDone?: 1 }]>([
  ['minbian', 1, { diff: 'easy' }, {}],
  ['minbian', 4, { diff: 'iron' }, {}],
  ['minbian', 1, { diff: 'iron' }, { ironAdUsed: 1 }],
  ['minbian', 24, { year: 1644, diff: 'hard' }, {}],
  ['minbian', 12, { year: 1644, diff: 'hard' }, { _rewound: 1 }],
  ['minbian', 45, { year: 1700, diff: 'hard' }, {}],
  ['chanwei', 2, { diff: 'easy' }, {}],
  ['chanwei', 5, { diff: 'easy' }, { zxDone: 1 }],
  ['jingui', 24, { year: 1642, diff: 'normal' }, {}],
  ['jingui', 45, { year: 1700, diff: 'normal' }, { zxDone: 1 }],
  ['xuezhao', 1, { diff: 'normal' }, {}],
  ['shoucheng', 2, { diff: 'easy' }, { _rewound: 1 }],
  ['nm_dzx', 9, { year: 1645, quarter: 3, diff: 'nm', nmMode: 1 }, {}],
])('%s is worth %i points', (eid, worth, state, flags) => {
  Object.assign(reign(), { year: 1627, quarter: 1, ...state })
  Object.assign(reign().flags, flags)
  ops().showGameOver('', eid)
  expect([shown(), points()]).toEqual([String(worth), worth])
})

test('a dynasty that goes on and ends again earns nothing more; a victory before the end is paid by itself', async () => {
  expect(ops().pointsOnShow('zx', () => 9)).toBe(9)
  ops().showGameOver('城破。', 'jiashen')
  expect([shown(), points()]).toEqual(['1', 10])
  ops().enterNanming('')
  press('传檄天下')
  reign().year += 20
  ops().showGameOver('弘光北狩。', 'hg')
  expect([shown(), points()]).toEqual(['0', 10])
})

test.each(['people', 'guoben', 'eunuch', 'xungui', 'gentry'] as const)(
  'what ended a reign (%s) does not end the next one in its first quarter',
  async (heart) => {
    reign()[heart] = 0
    ops().showGameOver('', 'minbian')
    ops().enterNanming('')
    const { testEndings } = await import('../www/court/season/throne/endings')
    const { newReport } = await import('../www/core/report')
    const report = newReport()
    testEndings(report)
    expect(report.ending).toBeUndefined()
  },
)

test.each([
  ['beaten for good', { liaoRetaken: 1, jianzhouFallen: 1 }, '关外已无后金'],
  ['which has broken away again', { liaoRetaken: 1 }, '关外的后金元气未复'],
] as const)('the court in Nanjing knows of a Later Jin %s', (_, flags, words) => {
  Object.assign(reign().flags, flags)
  ops().enterNanming('')
  expect(text()).toContain(words)
})

test.each([
  [false, {}, true],
  [true, {}, true],
  [true, { _czNanqian: 1 }, false],
] as const)('who would not outlive the city dies in it, unless there was time to take him along (fled: %s, %o)', (fled, flags, dies) => {
  const minister = someone({ id: 'ni', name: '倪元璐', pos: '户部尚书' })
  const away = someone({ id: 'fan', name: '范景文', pos: '山东·巡抚', post: '山东' })
  Object.assign(reign(), { year: 1644, officials: [minister, away] })
  Object.assign(reign().flags, flags)
  ops().enterNanming('', undefined, undefined, fled)
  expect([text().includes('倪元璐整衣冠'), !!minister.dead, !!away.dead]).toEqual([dies, dies, false])
})

test('a court that flees to Nanjing wins the city back from whoever sits there', async () => {
  reign().fuRaided = { 应天府: 'lost', 贵阳府: 'lost' }
  reign().fuOwn = { ...reign().fuRaided }
  ops().enterNanming('', undefined, undefined, true)
  const { isBehind } = await import('../www/realm/map/spoken-of')
  expect([text().includes('南京原在贼手'), reign().fuRaided]).toEqual([true, { 贵阳府: 'lost' }])
  expect(['南京米贵', '贵阳米贵', '贵州米贵'].map(isBehind)).toEqual([false, true, false])
})

test('a court that flees to a lost 南直隶 has its great works back with it', () => {
  Object.assign(reign().flags, { work_xiaoling: 1, wonderLost_xiaoling: 1 })
  reign().provinces.南直隶!.lostTo = 'rebels'
  ops().enterNanming('')
  expect([reign().provinces.南直隶!.lostTo, reign().flags.wonderLost_xiaoling, reign().authority]).toEqual([undefined, undefined, 37])
})

test('a court that has fled is told nothing of the north, pays nobody there, and gets it back whole', async () => {
  const general = someone({ faction: '军门', pos: '大同镇·镇守总兵' })
  const prisoner = someone({ pos: '诏狱·待罪', jailed: true, _oldPost: '湖广', _oldPostRole: '巡抚' })
  const quartermaster = someone({ pos: '陕西督粮参政' })
  const judge = someone({ pos: '西安府推官' })
  const treasurer = someone({ pos: '辽东·布政使', post: '辽东', postRole: '布政使' })
  const commander = someone({ faction: '军门', pos: '陕西·总兵', post: '陕西', postRole: '总兵', campaign: 1 })
  const officials = [general, prisoner, quartermaster, judge, treasurer, commander]
  Object.assign(reign(), { year: 1644, officials, garrisons: { datong: { zb: general.id } } })
  Object.assign(reign(), { expedition: campaign({ tid: 'liao', genId: commander.id }), expedition2: campaign({ tid: 'annamw' }) })
  Object.assign(reign().flags, { raidFore: '陕西', _siyiRaid: 1, yongping: 1, qingPeace: 1, lxLevy: 1 })
  Object.assign(reign().provinces.陕西!, { lostTo: 'rebels' })
  ops().enterNanming('')
  press('传檄天下')
  const { isBehind } = await import('../www/realm/map/spoken-of')
  const { frontierPay } = await import('../www/military/frontier/towns')
  for (const left of ['raidFore', '_siyiRaid', 'yongping', 'qingPeace', 'lxLevy'] as const) expect(reign().flags).not.toHaveProperty(left)
  expect([general.pos, quartermaster.pos, judge.pos, frontierPay().treasury]).toEqual(['候任京师', '候任京师', '候任京师', 0])
  expect(treasurer.pos, 'Liaodong has been won back, and is no part of what is lost').toBe('辽东·布政使')
  const { smuggle } = await import('../www/military/armies/quarter/later-jin')
  const { newReport } = await import('../www/core/report')
  const { treasury } = reign()
  for (const jinClosed of [undefined, 1] as const) {
    Object.assign(reign(), { intel: 20 }).flags.jinClosed = jinClosed
    smuggle(newReport())
  }
  expect(reign().treasury, 'the customs at the frontier').toBe(treasury)
  Object.assign(reign(), { foreign: 60, energy: 50 })
  ops().diploAct('mashi')
  expect([reign().treasury, notice()], 'nor is a market opened there').toEqual([treasury, expect.stringContaining('道路不通')])
  expect([reign().expedition?.tid, reign().expedition2], 'no army fights on beyond it').toEqual(['annamw', null])
  expect([commander.post, commander.pos], 'who led it does not fall at his post in the north').toEqual([null, '候任京师'])
  expect([prisoner.jailed, prisoner.post, prisoner.pos], 'nobody guards him').toEqual([undefined, undefined, '逃归候勘'])
  expect(['宣府马市散了场', '九边请饷', '苏州米贵'].map(isBehind)).toEqual([true, true, false])
  reign().officials.push(...[...'甲乙丙丁戊己'].map((name) => someone({ name, faction: '宦官', persona: 'eunuch', ability: 60 })))
  ops().neitingAutoFill()
  expect(
    Object.values(reign().garrisons).filter(({ nc }) => nc),
    'no eunuch watches a town that is lost',
  ).toEqual([])

  const { endWar } = await import('../www/military/war/final/effects')
  endWar(ops().WAR_TARGETS.find(({ id }) => id === 'beifa')!)
  const { provHeld } = await import('../www/core/reign/lands')
  expect([ops().NM_LOST_PROVS.every(provHeld), isBehind('宣府马市散了场')]).toEqual([true, false])
})

test("the capital's camps stay with the court: in Nanjing, not in Liaodong, and in Peking again when that is won back", async () => {
  const { endWar } = await import('../www/military/war/final/effects')
  const CAPITAL = '京师(北直隶)'
  const camps = ['jingying', 'sanqianying', 'shenjiying']
  const stand = (): unknown[] => camps.map((id) => reign().forces.ming.find((unit) => unit.id === id)!.prov)
  Object.assign(reign().flags, { liaoRetaken: 1 })
  reign().forces.ming = camps.map((id) => ({ id, name: id, kind: 'bu', men: 5, supply: 60, morale: 60, prov: CAPITAL }))
  for (const name of Object.keys(reign().provinces)) if (name !== '辽东') reign().provinces[name]!.lostTo = 'rebels' // no other refuge
  ops().enterNanming('')
  const inExile = stand()
  for (const name of ['福建', '湖广']) delete reign().provinces[name]!.lostTo
  ops().loseNanjing(true)
  const inFujian = stand()
  expect(reign().forces.ming.find(({ id }) => id === 'jianghuai')!.prov, 'the army of the river sails along').toBe('福建')
  ops().bookRecovery('南直隶', 2, 'win', 10, 90)
  const backInNanjing = stand()
  reign().forces.ming[2]!.prov = '湖广' // sent there by the emperor
  endWar(ops().WAR_TARGETS.find(({ id }) => id === 'beifa')!)
  expect([inExile, inFujian, backInNanjing]).toEqual(['南直隶', '福建', '南直隶'].map((seat) => Array(3).fill(seat)))
  expect(stand()).toEqual([CAPITAL, CAPITAL, '湖广'])
})

test('a court that has lost Nanjing too is not asked about its silk, its rich and its princes', async () => {
  const { gateOpen } = await import('../www/court/memorials/eligible')
  const titles = ['江南重赋乞减疏', '江南富室借银议', '请复东林书院', '请加织造岁额', '亲王之国船费疏', '清核赐田疏']
  const asked = (): string[] => titles.filter((title) => ops().MEMORIALS.some((row) => row.title === title && gateOpen(row)))
  Object.assign(reign(), { year: 1650, gentry: 30, wei: 'dead' })
  ops().enterNanming('')
  const inNanjing = asked()
  for (const [name, province] of Object.entries(reign().provinces)) if (name !== '福建') province.lostTo = 'rebels'
  ops().loseNanjing(true)
  expect([inNanjing, asked()]).toEqual([titles, []])
})

test.each([
  ['the Later Jin', {}, 'url(#held-by-qing)', /清占.*陷于建州/s, '陷于清', '伪清号令'],
  ['rebels, where that was broken before', { liaoRetaken: 1 }, 'url(#held-by-rebels)', /流寇据.*陷于流寇/s, '贼据失土', '皆附于贼'],
] as const)('the lost north is held by %s, on every page', async (_, flags, tint, prefecture, ledger, panel) => {
  const { regionTints } = await import('../www/realm/map/tints')
  Object.assign(reign().flags, flags)
  ops().enterNanming('')
  press('传檄天下')
  const told = (show: () => void): string => {
    show()
    return document.body.textContent!
  }
  expect(regionTints().find(({ land }) => land === '山西')!.fill).toBe(tint)
  expect(told(() => ops().showFuZhi('太原府'))).toMatch(prefecture)
  expect(told(() => ops().selectProvince('山西'))).toContain(panel)
  expect(told(() => ops().showHuangce())).toContain(ledger)
})

test('a capital that is lost again can be won back again, by an emperor who has not died before', async () => {
  const { endWar } = await import('../www/military/war/final/effects')
  const { isDone } = await import('../www/military/war/office/state')
  const north = ops().WAR_TARGETS.find(({ id }) => id === 'beifa')!
  const seen = []
  for (const eid of ['jiashen', 'guoku']) {
    ops().showGameOver('', eid)
    ops().enterNanming('')
    press('传檄天下')
    seen.push([reign().emperorName, reign().eraName, isDone(north)])
    reign().wars = { beifa: { stage: north.stages.length } }
    endWar(north)
  }
  expect(seen).toEqual([
    ['朱由崧', '弘光', false],
    ['朱常淓', '绍兴', false],
  ])
})

test.each([
  [{}, '福世子'],
  [{ gone: 1 }, '福王'],
  [{ generation: 2 }, '福王'],
] as const)('whose father may still die in his city is no king yet (%o)', (house, title) => {
  reign().year = 1644
  Object.assign(reign().fiefs.find(({ id }) => id === 'fu')!, house)
  ops().enterNanming('')
  expect(text()).toContain(`迎立${title}朱由崧`)
})

test('generations later, the ministers find a prince who can still be alive', () => {
  Object.assign(reign(), { year: 1700, generation: 3, eraName: '景和', eraY0: 1680, emperorName: '朱伯洛' })
  ops().enterNanming('')
  expect([text().includes('迎立福王朱仲'), reign().age]).toEqual([true, 30])
})

test('a watched video doubles what was won, a single point too, and only once; a guest wins nothing', async () => {
  const { offer } = await import('../www/core/ops')
  let watched = false
  offer({ _adChanLive: () => true, MZCZ_ADS: { rewarded: (_: string, answer: (ok: boolean, why: string) => void) => answer(watched, 'closed') } })
  ops().showGameOver('城破。', 'jiashen')
  press('天赋倍之')
  expect([shown(), points()]).toEqual(['1', 1])
  watched = true
  press('天赋倍之')
  press('天赋倍之')
  expect([shown(), points(), notice()]).toEqual(['2', 2, '已倍之。'])
  press('再入轮回')
  expect(points()).toBe(2)

  await rule({}, { _guestSave: 1 })
  ops().showGameOver('城破。', 'jiashen')
  press('天赋倍之')
  expect([points(), notice()]).toEqual([2, '此局之赏已入册，无点可倍。'])
})

test.each(['old', ''])('a finished reign of an older version (%s) is not paid at every start', async (runId) => {
  const old = { ...reign(), runId, dead: true, deadWhy: '城破。', deadEid: undefined }
  if (runId) ops().loadMeta().claimed[runId] = 1
  ops().saveMeta()
  localStorage.setItem('mzcz_save', JSON.stringify(old))
  const paid: number[] = []
  for (let i = 0; i < 2; i++) {
    await restart()
    press('继位·继续')
    paid.push(points())
  }
  expect([paid, text().includes('世祖')]).toEqual([runId ? [0, 0] : [1, 1], false])
})

test('a reign that an older version paid as a whole still earns its later victories', () => {
  const { claimed } = ops().loadMeta()
  claimed[reign().runId] = 1
  expect(['zx', 'zx2', 'final'].map((chapter) => ops().pointsOnShow(chapter, () => 9))).toEqual([0, 9, 0])
})

test('a quarter that begins again begins at the desk; what it had in store comes after court', async () => {
  const { offer } = await import('../www/core/ops')
  const { raise } = await import('../www/core/shell/scene')
  const { goOn } = await import('../www/core/shell/questions')
  offer({ _adChanLive: () => true, MZCZ_ADS: { rewarded: (_: string, answer: (ok: boolean) => void) => answer(true) } })
  raise('abdication', 1, 0)
  ops().save(true)
  ops().keepRewindCopy()
  ops().showGameOver('城破。', 'jiashen')
  press('回溯一季')
  expect([heading(), reign().dead]).toEqual(['', undefined])
  reign().courtDone = true
  goOn()
  expect([heading(), reign().heldBack]).toEqual(['春秋已高 · 宜定国本', undefined])
})

test('when Nanjing falls, it falls for the heir too', () => {
  Object.assign(reign(), { year: 1645, nanming: true, princes: [{ id: 'p1', name: '朱慈烺', born: 1629 }] })
  ops().showGameOver('弘光之朝，至此而终。', 'hg')
  press('传位继位')
  expect([reign().provinces.南直隶!.lostTo, ops().seatProvince(), reign().emperorName]).toEqual(['qing', '福建', '朱慈烺'])
})

// ---- what the historians write

test.each<[string[], Reign, string?]>([
  [['党争误国', '丧师失地'], { partyHeat: 60, stats: { relief: 9 } }],
  [['财政先崩：太仓欠 120 万两', '灾荒失赈：一世赈灾 0 次'], { treasury: -120, stats: { war: 4 } }],
  [['民心尽失：仅余 10', '屡战屡衄：3 征 1 捷'], { people: 10, army: 10, stats: { relief: 3, war: 3, warWin: 1 } }],
  [['积微成崩'], { stats: { relief: 9 } }],
  [['国本倾颓：0/100', '党争误国'], { guoben: 0, partyHeat: 95, stats: { relief: 9 } }, 'menhu'],
  [['京师不守：守城战力 42，贼锋 58', '党争误国'], { partyHeat: 95, stats: { relief: 9 }, flags: { _siege: { walls: 42, attack: 58 } } }, 'jiashen'],
  [['近侍之心尽失：仅余 2', '党争误国'], { eunuch: 2, partyHeat: 95, stats: { relief: 9 } }, 'eunuch0'],
  [['积劳不起：春秋 46', '党争误国'], { age: 46, partyHeat: 95, stats: { relief: 9 } }, 'jilao'],
  [['江防不继：江淮新军 0 万，太仓 90 万两', '党争误国'], { treasury: 90, partyHeat: 95, stats: { relief: 9 } }, 'hg'],
])('%s brought the reign down', (causes, state, eid = 'minbian') => {
  Object.assign(
    reign(),
    { partyHeat: 20, treasury: 200, authority: 65, people: 50, army: 50, wenguan: 50, gentry: 50, xungui: 50, shaanxi: 0, troops: 40 },
    state,
  )
  if (causes.includes('丧师失地')) for (const province of Object.values(reign().provinces).slice(0, 5)) province.lostTo = 'qing'
  ops().showGameOver('', eid)
  const told = [...document.querySelectorAll('#window .red li')].map((line) => line.textContent!)
  expect(told.length).toBe(causes.length)
  for (const [i, cause] of causes.entries()) expect(told[i]).toContain(cause)
})

test('every ending of the codex has its name, its line and its clue', () => {
  const { ENDINGS, POSTHUMOUS } = ops()
  expect(ENDINGS!.filter(({ name, verse, hint }) => name && verse && hint).length).toBe(42)
  expect(Object.keys(POSTHUMOUS!).length).toBe(30)
})

test('beyond Nanjing the camps that rise are not those of the capital', () => {
  Object.assign(reign(), { nanming: true })
  reign().provinces.南直隶!.lostTo = 'qing'
  ops().showGameOver('行营夜噪。', 'xungui0')
  expect([text().includes('行营字号'), text().includes('京营')]).toEqual([true, false])
})

// ---- the court goes on in Nanjing

test('when the capital falls the reign goes on with half a realm, and nobody gains by it', async () => {
  Object.assign(reign(), { treasury: 200, people: 12, authority: 80 })
  reign().forces.ming = [
    { id: 'jingying', name: '京营', kind: 'bu', men: 10, supply: 60, morale: 8 },
    { id: 'shoubei', name: '守备', kind: 'bu', men: 0.2, supply: 20, morale: 60 },
  ]
  reign().marchQueue = [{ men: 3 }]
  ops().showGameOver('城破。', 'jiashen')
  reign().provinces.南直隶!.lostTo = 'rebels' // the court needs its city
  ops().enterNanming('片花助缘，南明启幕', 37.6, 52.4)
  expect(reign().provinces.南直隶!.lostTo).toBeUndefined()
  expect(text()).toContain('守城战力 38，贼锋 52')
  expect(text()).toMatch(/原有 13.2 万，点名时剩 3.2 万。.*太仓 200 万两，运过江的有 80 万。/)
  press('传檄天下')
  expect(heading()).toBe('')
  const { dead, nanming, treasury, people, authority, forces, provinces, marchQueue } = reign()
  expect([dead, nanming, treasury, people, authority, marchQueue]).toEqual([undefined, true, 80, 12, 35, []])
  expect(forces.ming.map(({ men, supply, morale }) => [men, supply, morale])).toEqual([
    [3, 40, 8],
    [0.2, 10, 40],
    [8, 52, 45],
  ])
  expect([provinces['京师(北直隶)']!.occupied, provinces.南直隶!.occupied, forces.qing.men >= 12, logged]).toEqual([true, undefined, true, []])
})
