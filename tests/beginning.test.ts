import { beforeEach, expect, test } from 'vitest'
import { buttons, choose, dismiss, heading, notice, openApp, ops, press, reign, text, wait } from './player'
import { PretendedStore, pretendStore } from './pretend/store'

// From the title into a reign, and back.

/** The road into a reign needs no more of the game than the core, and what it says of three ministers. */
async function start(options: Parameters<typeof openApp>[0] = {}): Promise<void> {
  await openApp({ ...options, only: 'core' })
  await import('../www/officials/register')
}
async function startAfresh(): Promise<void> {
  localStorage.clear()
  await start()
}

const record = (changes: object): void => localStorage.setItem('mzcz_meta', JSON.stringify(changes))
const stored = (key: string): string | null => localStorage.getItem(key)
const lots = (): string[] => [...document.querySelectorAll('.lot b')].map((name) => name.textContent!)
const button = (words: string) => buttons().find((b) => b.textContent!.replace(/\s/g, '').includes(words))

function toLevels(): void {
  for (const words of ['新的轮回', '继续', '继续', '择鼎']) press(words)
}
test.each([
  ['the story', ['新的轮回']],
  ['the levels', ['新的轮回', '继续', '继续', '择鼎']],
  ['the lots', ['新的轮回', '继续', '继续', '择鼎', '中兴之主']],
])('whoever thinks better of a new reign goes back to the title from %s', (_, way) => {
  for (const words of way) press(words)
  press('‹')
  expect(document.body.dataset.screen).toBe('title')
})

function toLots(level = '中兴之主'): void {
  toLevels()
  press(level)
}
function toCase(): void {
  toLots()
  press('领受天命')
}
/** the case, the onboarding, the three ministers and the gift */
function throughOpening(): void {
  choose(0)
  for (const words of ['朕记下了', '登基亲政', '三臣俱可用', '朕知道了']) press(words)
}

beforeEach(async () => {
  pretendStore()
  await startAfresh()
  press('已阅读并同意')
})

test('the notice waits for an answer, and is asked only until it has a good one', async () => {
  await startAfresh()
  dismiss()
  expect([heading(), notice()]).toEqual(['玩家须知 · 隐私与适龄', '请先择「同意入局」或「不同意退出」。'])
  press('不同意')
  ops().redrawTitle()
  expect(text()).toContain('游戏已退出')
  await start()
  press('已阅读并同意')
  await start()
  expect(heading()).toBe('')
})

test('中兴之主 and 雷霆手段: the favours are those of the table, also after a restart', async () => {
  toCase()
  press('雷霆手段')
  const favours = () => [reign().wenguan, reign().eunuch, reign().army, reign().people >= 63, reign().wei]
  expect(favours()).toEqual([62, 40, 50, true, 'dead'])
  expect(reign().officials.some((official) => official.id === 'wei')).toBe(false)
  wait(1000)
  await start()
  press('继位·继续')
  expect(favours()).toEqual([62, 40, 50, true, 'dead'])
})

test.each([
  ['a newcomer finds a present', undefined, '先帝遗匣'],
  ['who has played an older version reads an apology', 'mzcz_slot_2', '罪己诏'],
])('%s', async (_, key, title) => {
  toCase()
  if (key) localStorage.setItem(key, JSON.stringify({ ...reign(), form: 1 }))
  choose(0)
  for (const words of ['朕记下了', '登基亲政', '三臣俱可用']) press(words)
  expect(heading()).toContain(title)
  const { treasury, neichu } = reign()
  press('朕知道了')
  expect([reign().treasury - treasury, reign().neichu - neichu, reign().log.filter((line) => line.includes(title.slice(0, 2))).length]).toEqual([
    30, 50, 1,
  ])
})

test.each([
  ['敲打驯服', { intel: 17, partyHeat: 98 }, { intel: 15, partyHeat: 100 }, '司礼监太监（东厂已夺）'],
  ['隐忍安抚', { intel: 148 }, { intel: 150 }, '司礼监秉笔太监·提督东厂'],
])('%s: he stays, and those who followed him wait in the capital, but for whom the emperor has just dismissed', (answer, before, after, office) => {
  toCase()
  Object.assign(reign(), before)
  const [follower, dismissed] = ['bi', 'liBiao'].map((id) => reign().officials.find((official) => official.id === id)!)
  Object.assign(follower!, { faction: '阉余', pos: '革职闲住（逆案）' })
  Object.assign(dismissed!, { faction: '阉余', pos: '革职闲住' })
  press(answer)
  expect(reign()).toMatchObject(after)
  expect(
    reign()
      .officials.filter((official) => official.id === 'wei')
      .map((official) => official.pos),
  ).toEqual([office])
  expect([follower!.pos, dismissed!.pos]).toEqual(['候任京师', '革职闲住'])
})

test('closed before the accession case is answered, the game asks it again', async () => {
  toCase()
  dismiss()
  expect(heading()).toBe('登基第一案 · 魏忠贤')
  wait(1000)
  await start()
  press('继位·继续')
  expect(heading()).toBe('登基第一案 · 魏忠贤')
})

test('two rerolls, a restart, a new reign: the same three lots and one reroll left', async () => {
  toLots()
  press('重掷三签')
  press('重掷三签（尚余 2 回）')
  const drawn = lots()
  expect(new Set(drawn).size).toBe(3)
  await start({ seed: 2 })
  toLots('铁案')
  expect([lots(), !!button('尚余1回')]).toEqual([drawn, true])
  press('重掷三签')
  const last = lots()
  ops()._adChanLive = () => false
  ops().moreRerolls(0) // draws anew
  press('免费三掷已尽')
  expect([lots(), notice(), text().includes('看广告')]).toEqual([last, '免费三掷已尽——三签在此，领受便是。', false])
  ops()._adChanLive = () => true
  ops().moreRerolls(0) // draws anew
  press('免费三掷已尽')
  expect([lots(), notice()]).toEqual([last, '免费三掷已尽——看广告可再得三掷，或钦点、定向改签。'])
  press('领受天命')
  expect(reign().talents.map((talent) => talent.name)).toEqual(last)
  expect(stored('mzcz_talent_draft')).toBe(null)
})

test.each(['{"ids":["yize","zhiren"],"rr":9}', '{"ids":["yize","zhiren","nobody"],"rr":9}', '{"ids":["yize","yize","zhiren"]}', '{'])(
  'a stored draw that cannot be is none: %s',
  (draft) => {
    localStorage.setItem('mzcz_talent_draft', draft)
    toLots()
    expect([lots().length, !!button('尚余3回')]).toEqual([3, true])
  },
)

test('a picked talent is paid when it has its place, not before', async () => {
  record({ points: 4 })
  await start()
  toLots()
  const points = () => ops().loadMeta().points
  press('钦点天命')
  press('天纵之资') // five points
  expect(heading()).toBe('钦 点 天 命')
  const wanted = ['知人善任', '风调雨顺'].find((name) => !lots().includes(name))!
  press(wanted)
  press('领受天命')
  expect([points(), notice()]).toEqual([4, `钦定之签【${wanted}】尚未安置——先点三签之一换入，或点「撤销改签」。`])
  press('撤销改签')
  expect([points(), lots().includes(wanted)]).toEqual([4, false])
  press('钦点天命')
  press(wanted)
  ops().loadMeta().points = 2
  press(lots()[1]!)
  expect([points(), lots().includes(wanted)]).toEqual([2, false])
  ops().loadMeta().points = 4
  press(lots()[1]!)
  expect([points(), lots()[1]]).toEqual([1, wanted])
})

test('a picked talent that a video has brought meanwhile is neither held twice nor paid', async () => {
  record({ points: 4 })
  await start()
  toLots()
  press('钦点天命')
  const wanted = ['知人善任', '风调雨顺'].find((name) => !lots().includes(name))!
  press(wanted)
  while (lots().indexOf(wanted) < 1) ops().drawGoodLots()
  press(lots()[0]!)
  expect([new Set(lots()).size, ops().loadMeta().points, !!button('撤销改签')]).toEqual([3, 4, false])
})

test('a pledged reign has no talents, treasures or tree; an ordinary one right after it has them all', async () => {
  record({ points: 0, tree: { cang: 5 }, bag: { cangjin: 1 } })
  await start()
  const has = () => [reign().talents.length, reign().flags.bagItems, reign().flags.baishen, ops().tlv('cang')]
  toLevels()
  press('白身之约')
  press('霜阶残烛')
  expect([has(), reign().treasury]).toEqual([[0, undefined, 1, 0], 280])
  expect(reign().flags._startNote).toContain('白身之约')
  throughOpening()
  press('还宫')
  press('存档后回主界面')

  toLots('霜阶残烛')
  const inheritance = lots().includes('国库遗泽') ? 80 : 0
  press('领受天命')
  expect([has(), reign().treasury]).toEqual([[3, { cangjin: 1 }, undefined, 5], 280 + 130 + 45 + inheritance])
})

test('what opens a reign comes in its order, also after a restart; a lesson that is closed counts as read', async () => {
  toCase()
  choose(2)
  press('朕记下了')
  expect(heading()).toBe('认清案头六本账')
  dismiss()
  expect(heading()).toBe('简在帝心 · 三臣引见')
  const silver = reign().treasury + 30
  reign().officials.find((official) => official.id === 'shi')!.dead = 1
  wait(1000)

  await start()
  press('继位·继续')
  expect([heading(), text().includes('史可法'), buttons().length]).toEqual(['简在帝心 · 三臣引见', false, 3])
  const lu = reign().officials.find((official) => official.id === 'lu')!
  lu.loyalty = 60
  press('简拔此人')
  expect([lu.loyalty, lu.cv!.pop()]).toEqual([63, '崇祯1年春，登基之初，简在帝心'])
  expect(text()).toContain('内帑+50万 · 国库+30万')
  dismiss()
  expect([heading(), reign().treasury]).toEqual(['', silver])
})

test('each lesson comes when it is needed: how a quarter ends after the first court, what burns in the next quarter', async () => {
  toCase()
  throughOpening()
  const { goOn } = await import('../www/core/shell/questions')
  const next = (): string => {
    goOn()
    return heading()
  }
  expect(next()).toBe('')
  reign().courtDone = true
  expect(next()).toBe('日子是这么过的')
  press('朕记下了')
  expect(next()).toBe('')
  reign().quarter = 2
  expect(next()).toBe('燃眉三急')
})

test('a lesson lets the notice before it be read, and waits until the desk is free', () => {
  toCase()
  throughOpening()
  ops().tip('捷报', 2600)
  wait(1000)
  expect(notice()).toBe('捷报')
  ops().showRest()
  wait(6000)
  expect(notice()).toBe('')
  dismiss()
  wait(400)
  expect(notice()).toContain('开局第一课')
})

test('还宫 without saving leaves behind what was just done, and only that', () => {
  toCase()
  throughOpening()
  wait(1000)
  reign().treasury = 7
  ops().save()
  press('还宫')
  press('不存档')
  wait(1000)
  press('继位·继续')
  expect(reign().treasury).toBeGreaterThan(400)
})

test('a reign that cannot be saved is not left, and one that cannot be sealed is not replaced', () => {
  const store = pretendStore(new PretendedStore())
  localStorage.setItem('mzcz_privacy', 'v1')
  toCase()
  throughOpening()
  reign().year = 1630
  ops().save(true)
  press('还宫')
  store.refuses = true
  press('存档后回主界面')
  expect(text()).toContain('本局至1630年')
  press('不存档')
  toLots()
  press('领受天命')
  expect([notice(), lots().length]).toEqual(['旧档未能封存，请稍候再开新局。', 3])
  store.refuses = false
  press('领受天命')
  expect(heading()).toBe('登基第一案 · 魏忠贤')
})

test('the last reign that has ended comes back, and the one that stood in its place waits', async () => {
  toCase()
  throughOpening()
  ops().save(true)
  const living = stored('mzcz_save')
  localStorage.setItem('mzcz_prev', JSON.stringify({ ...reign(), runId: 'old', year: 1644, dead: true, deadWhy: '城破' }))
  ops().showTitle()
  const ends: string[] = []
  const { offer } = await import('../www/core/ops')
  offer({ showGameOver: (why: string) => void ends.push(why) })
  press('前朝旧梦')
  expect([ends, reign().year, stored('mzcz_prev'), stored('mzcz_save_waits') === living]).toEqual([['城破'], 1644, null, true])
  await start()
  expect([!!button('前朝旧梦'), !!button('继位')]).toEqual([false, true])
})

test('with a full store an older reign is given up only by his word', () => {
  const store = pretendStore(new PretendedStore())
  localStorage.setItem('mzcz_privacy', 'v1')
  const log = Array.from({ length: 400 }, (_, i) => `${i}${'塘报'.repeat(i % 7)}`)
  for (const year of [1640, 1635]) {
    toCase()
    Object.assign(reign(), { year, log })
    ops().save(true)
    ops().showTitle()
  }
  const one = stored('mzcz_save')!.length
  const used = store.keys().reduce((sum, key) => sum + key.length + stored(key)!.length, 0)
  store.room = used - 1.5 * one
  toLots()
  press('领受天命')
  expect([heading(), text().includes('崇祯14年')]).toEqual(['开新局 · 舍旧档', true])
  press('再想想')
  expect([lots().length, ops().loadSave(false)!.year]).toEqual([3, 1635])
  press('领受天命')
  press('舍去旧档')
  expect([reign().year, stored('mzcz_talent_draft')]).toEqual([1627, null])
})

test('a press on the title goes through although the title is drawn anew under it', () => {
  const way = () => button('新的轮回')!
  const pressed = way()
  pressed.dispatchEvent(new MouseEvent('pointerdown', { bubbles: true }))
  ops().loadMeta().points = 7
  ops().redrawTitle()
  expect(way()).toBe(pressed)
  pressed.dispatchEvent(new MouseEvent('pointerup', { bubbles: true }))
  wait(10)
  expect(text()).toContain('累世天赋点：7')
})

test('what the title learns late disturbs nobody who has gone on', () => {
  press('新的轮回')
  ops().redrawTitle()
  expect(text()).toContain('崇祯十七年')
})
