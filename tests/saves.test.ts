import { beforeEach, expect, test, vi } from 'vitest'
import { heading, logged, newDevice, notice, openApp, press, tap, text, wait } from './player'
import { leaveContainer, PretendedContainer, pretendContainer } from './pretend/container'
import { leaveDatabase, pretendDatabase } from './pretend/database'
import { PretendedStore, pretendStore } from './pretend/store'

// A reign is years of somebody's evenings. Whatever happens to the app, the store or the page: it is still there.

type Reign = Partial<import('../www/core/state').GameState>
let store: PretendedStore

let hour = 0
/** One page with the game in it, an hour after the last. Several can be open at once over the same store. */
async function openPage(game: 'core' | 'whole' = 'core') {
  hour = (hour + 1) % 24
  await openApp({ only: game === 'core' ? game : undefined, at: `2026-10-02T${String(hour).padStart(2, '0')}:00:00` })
  const state = await import('../www/core/state')
  const { offer, ops } = await import('../www/core/ops')
  const saves = {
    ...(await import('../www/core/saves')),
    ...(await import('../www/core/saves/storage')),
    ...(await import('../www/core/saves/found')),
    ...(await import('../www/core/saves/history')),
    ...(await import('../www/core/saves/save')),
  }
  await import('../www/core/saves/playing')
  const { resume } = await import('../www/core/saves/resume')
  const page = {
    ...saves,
    ops,
    offer,
    files: 0,
    now: () => state.S,
    reigning: state.reigning,
    leave: state.leaveReign,
    /** begins a reign as the new-game flow does */
    begin(reign: Reign) {
      state.leaveReign()
      if (saves._shieldOldMain() < 0) return false
      state.installState(a(reign))
      return saves.save(true)
    },
    play(changes: Reign) {
      Object.assign(state.S, changes)
      return saves.save(true)
    },
    resume,
  }
  offer({
    showMain: () => void saves.save(),
    showTitle: () => {},
    showGameOver: (why: string) => ops.tip(why),
    repairSave: () => {},
    exportSaveFile: () => void page.files++,
    syncHud: () => {},
  })
  return page
}
type Page = Awaited<ReturnType<typeof openPage>>

const a = (reign: Reign): Reign => ({
  runId: 'first',
  year: 1630,
  quarter: 2,
  wei: 'dead',
  flags: { _onboarded: 1 },
  officials: [{ id: 'sun', name: '孙承宗', pos: '督师', faction: '东林', persona: 'able', ability: 90, loyalty: 90, graft: 5 }],
  ...reign,
})
const stored = (page: Page, key: string) => page._loadRaw(key)
/** treasury of what stands under a key: every reign here is known by its silver */
const silver = (page: Page, key = 'mzcz_save') => stored(page, key)?.treasury

beforeEach(async () => {
  leaveContainer()
  leaveDatabase()
  hour = 0
  store = pretendStore()
  store.setItem('mzcz_pension_v203', '1')
  store.setItem('mzcz_privacy', 'v1')
})

// ---- killed at any moment

/** A device that dies after so many steps: nothing it does later counts, and the last text may be cut short. */
class DyingStore extends PretendedStore {
  steps = Number.POSITIVE_INFINITY
  torn = false
  override setItem(key: string, value: string): void {
    const left = this.steps--
    if (left > 0) super.setItem(key, value)
    else if (left === 0 && this.torn) super.setItem(key, value.slice(0, value.length / 2))
  }
  override removeItem(key: string): void {
    if (this.steps-- > 0) super.removeItem(key)
  }
}

/** What a restart finds after `deed` was cut short, once for each step of it. */
function* cutShort(before: () => void, deed: () => void): Generator<string> {
  for (const torn of [false, true])
    for (let steps = 0; steps < 14; steps++) {
      const dying = new DyingStore()
      pretendStore(dying)
      before()
      Object.assign(dying, { steps, torn })
      deed()
      dying.steps = Number.POSITIVE_INFINITY
      yield `killed after ${steps} steps${torn ? ', in the middle of a text' : ''}`
    }
}

test('an app killed at any step of a write leaves the reign as it was, or as it is', async () => {
  const page = await openPage()
  const twoSaves = () => {
    page.begin({ treasury: 1 })
    page.play({ treasury: 2 })
  }
  const found = new Set<number>()
  for (const killed of cutShort(twoSaves, () => page.play({ treasury: 3, quarter: 3 }))) {
    const left = page.loadSave(false)?.treasury ?? 0
    expect([2, 3], killed).toContain(left)
    found.add(left)
  }
  expect(found.size).toBe(2)
})

test('killed at any step while a new reign takes its place, the old one is still to be had', async () => {
  const page = await openPage()
  for (const killed of cutShort(
    () => page.begin({ treasury: 17 }),
    () => page.begin({ runId: 'second', treasury: 1 }),
  ))
    expect([page.loadSave(false)?.treasury, silver(page, 'mzcz_save_prev')], killed).toContain(17)
})

/** Everything that the store holds, and the way back to it: browsers write it to the disk minutes late. */
function photograph(): () => void {
  const texts = store.keys().map((key) => [key, store.getItem(key)!] as const)
  return () => {
    store.clear()
    for (const [key, text] of texts) store.setItem(key, text)
  }
}
const answered = () => vi.advanceTimersByTimeAsync(1000)

test('a store that falls back with a killed app gets everything back, and the page starts over', async () => {
  const database = pretendDatabase()
  const reload = vi.spyOn(location, 'reload').mockImplementation(() => {})
  const page = await openPage()
  await answered()
  page.begin({ treasury: 1 })
  const fallBack = photograph()
  page.play({ treasury: 2, quarter: 3 })
  page.ops.loadMeta().points = 9
  page.ops.saveMeta()
  await answered()
  expect(reload).not.toHaveBeenCalled()

  fallBack()
  const next = await openPage()
  await answered()
  expect([silver(next), JSON.parse(store.getItem('mzcz_meta')!).points, reload.mock.calls.length]).toEqual([2, 9, 1])

  // a journal that could not keep up gives nothing back
  const third = await openPage()
  await answered()
  third.resume(third.loadSave(false), 'own')
  database.full = true
  third.play({ treasury: 3 })
  await answered()
  database.full = false
  third.play({ treasury: 4 })
  const last = await openPage()
  await answered()
  expect([silver(last), reload.mock.calls.length]).toEqual([4, 1])
  expect(database.texts.get('mzcz_save')).toBe(store.getItem('mzcz_save'))
  reload.mockRestore()
})

// ---- a full store

test('a full store: told once, given a file, and played on; what is dear stays', async () => {
  const page = await openPage()
  page.begin({ runId: 'old', treasury: 17, quarter: 4 })
  page.begin({ treasury: 1 })
  page._saveVerifiedKey('mzcz_slot_1', JSON.stringify(page.now()))
  page.play({ treasury: 2 })
  const kept = ['mzcz_save', 'mzcz_save_bak', 'mzcz_save_prev', 'mzcz_slot_1'].map((key) => store.getItem(key))
  store.room = 0
  expect(page.play({ treasury: 3 })).toBe(false)
  expect([heading(), page.files]).toEqual(['存档告急', 1])
  press('朕知道了')
  expect([page.play({ treasury: 4 }), heading(), page.files]).toEqual([false, '', 1])
  // he stays in the reign that cannot be saved, and hears why
  page.ops.backToTitleGo(1)
  expect([page.reigning(), notice()]).toEqual([true, '此档未能写入——请抄存档密匣，或导出存档文件。'])
  expect(['mzcz_save', 'mzcz_save_bak', 'mzcz_save_prev', 'mzcz_slot_1'].map((key) => store.getItem(key))).toEqual(kept)
  store.room = Number.POSITIVE_INFINITY
  expect([page.play({ treasury: 5 }), silver(page)]).toEqual([true, 5])
  store.refuses = true
  page.play({ treasury: 6 })
  expect([heading(), page.files]).toEqual(['存档告急', 1])
})

test('room is made from leftovers and snapshots first', async () => {
  const page = await openPage()
  page.begin({ treasury: 1 })
  store.setItem('mzcz_save_bak2', 'x'.repeat(5000))
  store.setItem('mzcz_rewind', 'x'.repeat(5000))
  store.setItem('another_program_tmp', 'its own')
  store.room = 12_000
  expect(page.play({ treasury: 2, log: ['塘'.repeat(3000)] })).toBe(true)
  expect([store.getItem('mzcz_save_bak2'), store.getItem('another_program_tmp')]).toEqual([null, 'its own'])
})

test('where the old reign cannot be sealed, no new one begins; an older seal is no success', async () => {
  const page = await openPage()
  page.begin({ runId: 'older', treasury: 9 })
  page.begin({ runId: 'old', treasury: 17 })
  expect(silver(page, 'mzcz_save_prev')).toBe(9)
  store.refuses = true
  page.leave()
  expect(page._shieldOldMain()).toBe(-1)
  store.refuses = false
  expect([silver(page), silver(page, 'mzcz_save_prev')]).toEqual([17, 9])
  expect([page._shieldOldMain(), silver(page, 'mzcz_save_prev')]).toEqual([1, 17])
})

test('a full store gives up the older sealed reign only when told to', async () => {
  const page = await openPage()
  const log = Array.from({ length: 300 }, (_, i) => `${i}${'塘报'.repeat(i % 7)}`)
  page.begin({ runId: 'oldest', treasury: 9, log })
  page.begin({ runId: 'old', treasury: 17, log })
  page.leave()
  const used = store.keys().reduce((sum, key) => sum + key.length + store.getItem(key)!.length, 0)
  const one = store.getItem('mzcz_save')!.length
  const sealed = () => [silver(page, 'mzcz_save_prev'), page._histAll().some(({ copy }) => copy.about.runId === 'oldest')]

  store.room = used - 1.5 * one // beside main save and seal there is no room for a third
  expect([page._shieldOldMain(false, true), sealed()[0]]).toEqual([-2, 9])
  expect([page._shieldOldMain(false, false), sealed()]).toEqual([1, [17, false]])
})

// ---- two pages

test('a forgotten page takes no years away; the player says which of the two goes on', async () => {
  for (const [answer, now, sealed] of [
    ['接续彼页', 20, undefined],
    ['以本页为准', 2, 20],
  ] as const) {
    store.clear()
    const forgotten = await openPage()
    forgotten.begin({ treasury: 1 })
    const other = await openPage()
    expect(other.resume(other.loadSave(false), 'own')).toBe(true)
    other.play({ treasury: 20, year: 1637 })

    forgotten.now().treasury = 2
    forgotten.save()
    expect([forgotten.save('exit'), silver(other)]).toEqual([false, 20])
    expect(notice()).toContain('未敢覆盖')
    expect([heading(), text().includes('崇祯11年')]).toEqual(['两页同开', true])
    // the page that was opened last listens to the finger; the window belongs to the other one
    forgotten.ops[answer === '接续彼页' ? 'takeOtherPage' : 'keepThisPage']()
    expect([forgotten.now().treasury, silver(other), silver(other, 'mzcz_save_prev')]).toEqual([now, now, sealed])
    expect(forgotten.play({ treasury: 30 })).toBe(true)
  }
})

test('a reign begun in another page is left alone as well', async () => {
  const old = await openPage()
  old.begin({ treasury: 17 })
  const other = await openPage()
  other.begin({ runId: 'second', treasury: 1 })
  old.now().treasury = 18
  old.save()
  expect(old.save('exit')).toBe(false)
  expect([silver(other), silver(other, 'mzcz_save_prev')]).toEqual([1, 17])
})

// ---- beginning and loading

test('whoever begins again and again keeps the reign that went further', async () => {
  const page = await openPage()
  page.begin({ runId: 'old', treasury: 17, year: 1643 })
  for (const runId of ['b', 'c', 'd', 'e']) page.begin({ runId, treasury: 0, year: 1627, quarter: 1 })
  expect(silver(page, 'mzcz_save_prev')).toBe(17)
  // a save of the first versions has no id, and is as dear as any other
  store.setItem('mzcz_save', JSON.stringify(a({ runId: undefined, treasury: 18 })))
  page.begin({ runId: 'f', treasury: 0, year: 1627, quarter: 1 })
  expect(silver(page, 'mzcz_save_prev')).toBe(18)
})

test('a finished reign takes the seal from none that lives; what has no other place outlasts the snapshots', async () => {
  const page = await openPage()
  const snapshots = () => page._histAll().map(({ copy }) => copy.about.runId)
  page.begin({ runId: 'old', treasury: 17, year: 1640 })
  page.begin({ runId: 'lost', treasury: 2 })
  page.now().dead = true
  page.save(true, true)
  page.begin({ runId: 'third', treasury: 3, year: 1628 })
  expect(silver(page, 'mzcz_save_prev')).toBe(17)
  page.begin({ runId: 'fourth', treasury: 4, year: 1629 })
  expect([silver(page, 'mzcz_save_prev'), snapshots()]).toEqual([3, expect.arrayContaining(['old'])])
  for (const year of [1630, 1631, 1632]) page.play({ year })
  expect(snapshots().sort()).toEqual(['fourth', 'fourth', 'old'])
})

test('after a load nothing is written until the player acts; then what stood there is sealed', async () => {
  const page = await openPage()
  page.begin({ treasury: 1 })
  page._saveVerifiedKey('mzcz_slot_1', JSON.stringify(page.now()))
  page.play({ treasury: 2, quarter: 3 })
  const next = await openPage()
  expect(next.resume(stored(next, 'mzcz_slot_1'), 'elsewhere')).toBe(true)
  wait(60_000)
  expect([next.save('exit'), silver(next), stored(next, 'mzcz_save_prev')]).toEqual([true, 2, null])
  tap(document.body)
  wait(500)
  expect([silver(next), silver(next, 'mzcz_save_prev')]).toEqual([1, 2])
  // looking into one old copy after the other does not push the newest out of the seal
  expect(next.resume(stored(next, 'mzcz_slot_1'), 'elsewhere')).toBe(true)
  next.play({ treasury: 0 })
  expect(silver(next, 'mzcz_save_prev')).toBe(2)
})

test('a reign that cannot be resumed changes nothing, and the one before stands again', async () => {
  const page = await openPage()
  page.begin({ treasury: 1 })
  const before = store.getItem('mzcz_save')
  page.offer({
    repairSave: () => {
      if (page.now().treasury === 13) throw new Error('broken')
    },
  })
  expect(page.resume(a({ runId: 'guest', treasury: 13 }), 'elsewhere')).toBe(false)
  expect([page.now().treasury, store.getItem('mzcz_save') === before, logged.length]).toEqual([1, true, 1])
  expect([page.play({ treasury: 2 }), silver(page), stored(page, 'mzcz_save_prev')]).toEqual([true, 2, null])
  // the title's button goes on with the best copy that does resume
  page.play({ treasury: 13 })
  page.leave()
  page.ops.continueGame()
  expect([page.now().treasury, notice()]).toEqual([1, '当前档有难——已自「自动备份」接续，所失不过一季。'])
})

test('a finished reign stays finished, also in the south', async () => {
  const page = await openPage()
  page.begin({ nanming: 1 })
  Object.assign(page.now(), { dead: true, deadWhy: '弘光北狩。' })
  expect([page.save(true), page.save(true, true)]).toEqual([false, true])
  const next = await openPage()
  next.ops.continueGame()
  expect([next.now().dead, notice(), next.save(true)]).toEqual([true, '弘光北狩。', false])
})

test('once reigns are finished and put away, nothing is missing, and no older snapshot takes their place', async () => {
  const page = await openPage('whole')
  for (const runId of ['one', 'two']) {
    page.begin({ runId })
    page.now().dead = true
    page.save(true, true)
    page.ops.finishRebirth()
  }
  expect([page._histAll().length, page.hasAnySave(), notice()]).toEqual([2, false, ''])
  page.begin({ runId: 'three' })
  page._saveVerifiedKey('mzcz_slot_1', page.liveText()!)
  page.now().dead = true
  page.ops.finishRebirth()
  expect([page.hasAnySave(), notice()], 'whoever kept a copy by hand may go on with it').toEqual([true, ''])
})

// ---- a damaged save

test('with the main save damaged, the title says what it recovered, and play goes on', async () => {
  const page = await openPage()
  page.begin({ treasury: 1 })
  page.play({ treasury: 2 })
  page._saveVerifiedKey('mzcz_slot_2', JSON.stringify(page.now()))
  const cases = [
    [['mzcz_save'], '主档损毁，已自动备份恢复——所失至多一季。', 1],
    [['mzcz_save', 'mzcz_save_bak'], '自动档俱毁，已自手动槽恢复。', 2],
    [['mzcz_save', 'mzcz_save_bak', 'mzcz_slot_2'], '诸档俱毁，已自旧时残影续国——崇祯4年。所失数季，社稷尚存。', 1],
  ] as const
  for (const [damaged, words, left] of cases) {
    for (const key of damaged) store.setItem(key, store.getItem(key)!.slice(0, 60))
    const next = await openPage()
    expect([next.hasAnySave(), notice()]).toEqual([true, words])
    next.ops.continueGame()
    expect(next.now().treasury).toBe(left)
  }
})

test('a slot that was cut short is not called empty', async () => {
  const page = await openPage('whole')
  page.begin({ treasury: 1 })
  page._saveVerifiedKey('mzcz_slot_2', JSON.stringify(page.now()))
  store.setItem('mzcz_slot_2', store.getItem('mzcz_slot_2')!.slice(0, 60))
  page.ops.showSaveManager()
  expect(text()).toMatch(/槽 1 ?空.*槽 2 ?残损难读/)
})

test('a damaged main save is not replaced by a beginning: what is left of the old reign is sealed', async () => {
  const page = await openPage()
  page.begin({ treasury: 17 })
  page.play({ treasury: 18 })
  store.setItem('mzcz_save', '{"year":16')
  expect([page.begin({ runId: 'second', year: 1627, quarter: 1, treasury: 0 }), silver(page, 'mzcz_save_prev')]).toEqual([true, 17])
})

test.each([
  ['an iron reign', { _onboarded: 1, ironman: 1 }],
  ['any other, without the step that its backup lacks', { _onboarded: 1 }],
] as const)('%s goes on from the journal when its main save was cut short', async (_, flags) => {
  pretendDatabase()
  const page = await openPage()
  await answered()
  page.begin({ treasury: 1, flags })
  page.play({ treasury: 2, quarter: 3 })
  page.play({ treasury: 3 })
  await answered()
  store.setItem('mzcz_save', store.getItem('mzcz_save')!.slice(0, 60))

  const next = await openPage()
  await answered()
  expect(text()).toContain('继 位')
  next.ops.continueGame()
  expect(next.now().treasury).toBe(3)
})

test('a journal that fell behind gives no older reign than the backup', async () => {
  const database = pretendDatabase()
  const page = await openPage()
  await answered()
  page.begin({ treasury: 1 })
  await answered()
  database.full = true
  page.play({ treasury: 2 })
  page.play({ treasury: 3, quarter: 3 })
  await answered()
  database.full = false
  store.setItem('mzcz_save', 'x')
  const next = await openPage()
  await answered()
  next.ops.continueGame()
  expect(next.now().treasury).toBe(2)
})

test('nobody begins anew before the journal has answered; where it has nothing either, the title says so', async () => {
  pretendDatabase()
  store.setItem('mzcz_save', '{"year":16')
  const page = await openPage()
  const said = () => notice().includes('主档损毁，本机别无可续之本')
  expect([page.mirrorReady(), said()]).toEqual([true, true])
  delete (globalThis as { indexedDB?: unknown }).indexedDB
  vi.stubGlobal('indexedDB', { open: () => ({}) }) // one that never answers
  const next = await openPage()
  expect([next.mirrorReady(), said()]).toEqual([false, false])
  wait(4000)
  expect(next.mirrorReady()).toBe(true)
  vi.unstubAllGlobals()
})

test('where cookies are blocked, the database throws as soon as it is named, and the game begins all the same', async () => {
  const get = (): never => {
    throw new DOMException('The operation is insecure.', 'SecurityError')
  }
  Object.defineProperty(globalThis, 'indexedDB', { get, configurable: true })
  const page = await openPage()
  expect([page.mirrorReady(), page.begin({})]).toEqual([true, true])
})

test('an iron reign goes on from its own main save only', async () => {
  const page = await openPage()
  page.begin({ flags: { _onboarded: 1, ironman: 1 } })
  store.setItem('mzcz_save_bak', store.getItem('mzcz_save')!)
  store.setItem('mzcz_save', 'x')
  expect([page.loadSave(false), page.hasAnySave()]).toEqual([null, false])
})

test("a stranger's save brings no field of a wrong type into the game", async () => {
  const page = await openPage()
  const odd =
    JSON.parse(`{ "year": 1630, "quarter": 9, "treasury": "12.5", "grain": null, "log": ["春", {"a":1}], "flags": [], "__proto__": { "dead": true },
    "officials": [null, "x", { "id": 7, "name": {"toString": 1}, "ability": "九十", "cv": "x", "dead": "no", "later": [1] }], "provinces": { "陕西": { "unrest": {} }, "x": 3 }, "asked": [null, {"op": 1}] }`)
  expect(page.resume(odd, 'elsewhere')).toBe(true)
  const { quarter, treasury, grain, log, flags, officials, provinces, dead } = page.now()
  expect({ quarter, treasury, grain, log, flags, dead }).toEqual({ quarter: 1, treasury: 12.5, grain: 0, log: ['春'], flags: {}, dead: undefined })
  expect(officials).toEqual([{ id: '7', name: '', pos: '', faction: '中立', persona: 'able', ability: 50, loyalty: 55, graft: 25 }])
  expect(provinces).toEqual({ 陕西: { morale: 50, unrest: 30, fort: 3 } })
  // names that every record has by birth are no names of places or people
  const crafted = a({ diff: 'constructor' as never, marchQueue: [{ men: 1, from: '__proto__', to: '陕西' }] as never })
  crafted.officials![0]!.post = '__proto__'
  expect(page.resume(crafted, 'elsewhere')).toBe(true)
  expect([page.now().diff, page.now().marchQueue, page.now().officials[0]!.post]).toEqual(['normal', [{ men: 1, to: '陕西' }], undefined])
  for (const none of [null, [], 'x', { year: 1600, officials: [] }, { year: 2400, officials: [] }, { year: 1630 }])
    expect(page.resume(none, 'elsewhere')).toBe(false)
})

// ---- when it writes

test('a burst of actions is written once, but never put off for long', async () => {
  const page = await openPage()
  page.begin({ treasury: 0 })
  for (let i = 1; i <= 10; i++) {
    page.now().treasury = i
    page.save()
    wait(100)
  }
  expect(silver(page)).toBe(0)
  wait(300)
  expect(silver(page)).toBe(10)
  for (let i = 0; i < 60; i++) {
    page.now().treasury = 100 + i
    page.save()
    wait(300)
  }
  expect(silver(page)).toBeGreaterThan(140)
})

test('backup and snapshots belong to one reign', async () => {
  const page = await openPage()
  page.begin({ runId: 'old', treasury: 17, year: 1643 })
  for (const quarter of [2, 3, 4]) page.play({ quarter, treasury: 17 + quarter })
  expect(silver(page, 'mzcz_save_bak')).toBe(20)
  page.begin({ treasury: 1, year: 1627, quarter: 1 })
  expect(silver(page, 'mzcz_save_bak')).toBe(20)
  expect(page._histAll().map(({ q }) => q)).toEqual(['1643-2', '1627-1'])
  for (const quarter of [2, 3, 4]) page.play({ quarter, treasury: quarter })
  expect(silver(page, 'mzcz_save_bak')).toBe(3)
  expect(page._histAll().map(({ q }) => q)).toEqual(['1627-1', '1627-4'])
})

test('a reign that ends pushes out no snapshot that leads back into it', async () => {
  const page = await openPage()
  page.begin({ year: 1630, quarter: 1 })
  page.play({ quarter: 4 })
  Object.assign(page.now(), { year: 1631, quarter: 3, dead: true })
  page.save(true, true)
  expect(page._histAll().map(({ q }) => q)).toEqual(['1630-1', '1630-4'])
})

test('the longest reigns lose words, never a living person or a land', async () => {
  const page = await openPage()
  const crowd = Array.from({ length: 900 }, (_, i) => ({
    ...a({}).officials![0]!,
    id: `g${i}`,
    dead: i % 2 > 0,
    bio: `${i}少有大志。`.repeat(60),
    cv: Array(20).fill('督师蓟辽'),
  }))
  const lands = Object.fromEntries(Array.from({ length: 50 }, (_, i) => [`新土${i}`, { status: 'annexed' as const, morale: 50, unrest: 10 }]))
  page.begin({ officials: crowd, dominions: lands, clanPrinces: Array(60).fill({ name: '福王' }) } as Reign)
  const found = page.loadSave(false)! as Reign & { clanPrinces: unknown[] }
  expect([found.officials!.length, Object.keys(found.dominions!).length, found.clanPrinces.length]).toEqual([900, 50, 60])
  expect(found.officials![0]).toMatchObject({ ability: 90, pos: '督师', cv: Array(4).fill('督师蓟辽') })
  expect(JSON.stringify(found).length).toBeLessThan(400_000)
  // a record that holds itself is cut there, one that stands twice is not
  const twice = { name: '甲' }
  const loop: Record<string, unknown> = { twice, again: twice }
  loop.itself = loop
  Object.assign(page.now(), { loop })
  expect([page.save(true), page.loadSave(false)]).toMatchObject([true, { loop: { twice, again: twice } }])
})

// ---- the container, which may clear the store

test('what the host clears comes back from the file; what was deleted does not', async () => {
  const container = pretendContainer(new PretendedContainer())
  const page = await openPage()
  wait(10)
  page.begin({ treasury: 1 })
  for (const slot of ['mzcz_slot_1', 'mzcz_slot_2']) page._saveVerifiedKey(slot, JSON.stringify(page.now()))
  wait(1000)
  page._dropMirrorKeys(['mzcz_slot_1'])
  store.clear()
  store.setItem('mzcz_privacy', 'v1')

  container.slow.readFile = 6000
  const next = await openPage()
  expect([next.mirrorReady(), text().includes('继 位')]).toEqual([false, false])
  next._dropMirrorKeys(['mzcz_slot_2']) // before the file has been read
  wait(4000)
  expect(next.mirrorReady()).toBe(true)
  wait(2000)
  expect([text().includes('继 位'), silver(next), stored(next, 'mzcz_slot_1'), stored(next, 'mzcz_slot_2')]).toEqual([true, 1, null, null])
})

test('the file gives nothing back over what is newer, and a torn one has a twin', async () => {
  const container = pretendContainer(new PretendedContainer())
  const page = await openPage()
  wait(10)
  page.begin({ treasury: 1 })
  wait(1000)
  container.failing.add('writeFileSync')
  tap(document.body)
  page.save('exit')
  store.clear()
  const next = await openPage()
  next.begin({ runId: 'second', treasury: 2 })
  wait(1000)
  expect(silver(next)).toBe(2)
  store.clear()
  container.files.delete('wxfile://usr/mzcz_mirror.json')
  const third = await openPage()
  wait(10)
  expect(silver(third)).toBe(2)
})

test('a clock that was set back brings no older copy over a newer one', async () => {
  pretendContainer(new PretendedContainer())
  const page = await openPage()
  wait(10)
  page.begin({ treasury: 1 })
  wait(1000)
  hour = -1 // the next page opens an hour before this one
  const next = await openPage()
  wait(10)
  next.resume(next.loadSave(false), 'own')
  next.play({ treasury: 2 }) // killed before the file has it
  const third = await openPage()
  wait(10)
  expect(silver(third)).toBe(2)
})

test('nothing is stored on a new device', async () => {
  await newDevice({ only: 'core' })
  expect((await openPage()).hasAnySave()).toBe(false)
})
