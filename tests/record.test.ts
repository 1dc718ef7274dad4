import { beforeEach, describe, expect, test, vi } from 'vitest'
import type { DivinationRecord, MetaRecord } from '../www/core/saves/record'
import { newDevice, notice, openApp, ops, press, tap, text, wait } from './player'
import { leaveContainer, PretendedContainer, pretendContainer } from './pretend/container'
import { leaveRuntime, PretendedRuntime } from './pretend/runtime'
import { pretendStore } from './pretend/store'

// What outlives every reign: on this device, in the player's cloud, and between two devices.

const KEY = 'mzcz_meta'
const meta = (): MetaRecord => ops().loadMeta()
const keep = (record: object): void => localStorage.setItem(KEY, JSON.stringify(record))

beforeEach(async () => {
  leaveContainer()
  leaveRuntime()
  pretendStore()
  await newDevice({ only: 'core' })
  localStorage.setItem('mzcz_privacy', 'v1')
})

// ---- on this device

test.each(['{"points":12,"tr', 'null', '12'])(
  'a record that cannot be read (%s) comes back from its copy, and the bad text is kept',
  async (damaged) => {
    Object.assign(meta(), { points: 12, tree: { cang: 3 } })
    ops().saveMeta()
    localStorage.setItem(KEY, damaged)
    await openApp({ only: 'core' })
    expect(meta()).toMatchObject({ points: 12, tree: { cang: 3 } })
    ops().regEnding('zx')
    expect([...Array(localStorage.length).keys()].map((i) => localStorage.getItem(localStorage.key(i)!))).toContain(damaged)
    await openApp({ only: 'core' })
    expect(meta()).toMatchObject({ points: 12, endings: { zx: true } })
  },
)

test('what another page has earned outlasts whatever this one writes', async () => {
  const { loadMeta, saveMeta } = ops()
  loadMeta()
  keep({ points: 38, endings: { zx: true } })
  window.dispatchEvent(new StorageEvent('storage', { key: KEY }))
  loadMeta().points -= 1
  saveMeta()
  expect(JSON.parse(localStorage.getItem(KEY)!)).toMatchObject({ points: 37, endings: { zx: true } })
})

test('a store that refuses the record is no secret, and has it once there is room, though he only leaves', () => {
  meta().points = 8
  const store = pretendStore()
  store.refuses = true
  ops().buyTreasure('hufu')
  expect(notice()).toContain('购得')
  wait(4000)
  expect(notice()).toContain('未能写入')
  store.refuses = false
  window.dispatchEvent(new Event('pagehide'))
  expect(JSON.parse(localStorage.getItem(KEY)!)).toMatchObject({ points: 5, bag: { hufu: 1 } })
})

test('wrong types in a stored record reach nobody', async () => {
  keep({
    points: '<b>',
    tree: ['x'],
    bag: { hufu: -3, maqun: 1 },
    claimed: { old: 1, run: { zx: 4 } },
    wenwang: { streak: 'x' },
    mifuNew: true,
    other: 1,
  })
  await openApp({ only: 'core' })
  expect(meta()).toMatchObject({ points: 0, tree: {}, bag: { maqun: 1 }, claimed: { old: 1, run: { zx: 4 } }, mifuNew: 1 })
  expect([meta().wenwang?.streak, 'other' in meta()]).toEqual([0, false])
})

test('a pledged victory is marked in the codex, also when it is known already; a guest has no part in it', async () => {
  const { installState } = await import('../www/core/state')
  ops().regEnding('zx')
  installState({ flags: { baishen: 1, _guestSave: 1 } })
  ops().regEnding('fuliao')
  expect(meta().endings).toEqual({ zx: true, fuliao: true })
  installState({ flags: { baishen: 1 } })
  ops().regEnding('zx')
  expect(meta().endings.liwan).toBe(true)
})

test('the app from a store brings ten points, once', async () => {
  new PretendedRuntime().start()
  ops().showTitle()
  expect(text()).toContain('累世天赋点：10')
  ops().showTitle()
  expect(meta().points).toBe(10)
})

// ---- treasures

describe('the bag', () => {
  const count = (treasures: object): number => Object.keys(treasures).length
  test.each([
    ['a reign that opened them keeps them', { bagItems: { hufu: 1 } }, {}, 0, 0],
    ['another one means that they were of no use', {}, {}, 1, 0],
    ['so does one that had opened others, long ago', { bagItems: { maqun: 1 } }, {}, 1, 0, 'younger'],
    ['a bag filled anew is left alone', {}, { maqun: 1 }, 1, 1],
  ])('%s', async (_, flags, bag, inBag, apart, lastRun = 'older') => {
    keep({ bag, lastBag: { hufu: 1 }, lastRun })
    await openApp({ only: 'core' })
    const { complete } = await import('../www/core/state')
    ops()._bagOnLoad(complete({ runId: 'older', flags }))
    expect([count(meta().bag), count(meta().lastBag)]).toEqual([inBag, apart])
  })

  test('waits while he looks at a southern reign or at one that has ended; his own uses it up by ending', async () => {
    keep({ lastBag: { hufu: 1 }, lastRun: 'mine' })
    await openApp({ only: 'core' })
    const { complete } = await import('../www/core/state')
    for (const other of [{ nmMode: 1 }, { dead: true }] as const) ops()._bagOnLoad(complete({ runId: 'other', ...other }))
    expect([meta().bag, meta().lastBag]).toEqual([{}, { hufu: 1 }])
    ops().useUpTreasures(complete({ runId: 'mine' }))
    expect([meta().bag, meta().lastBag]).toEqual([{}, {}])
  })

  test('each treasure acts once for each of its kind, within its bounds', async () => {
    keep({ bag: { hufu: 2, yijia: 2, yingwei: 2, jiuchen: 2, qitian: 1, tiequan: 1, unknown: 1 } })
    await openApp({ only: 'core' })
    const { newState } = await import('../www/core/reign/new-state')
    const state = newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} })
    const garrison = state.forces.ming.find((unit) => unit.id === 'jingying')!
    const { FORCES_INIT } = await import('../www/core/reign/forces')
    expect(garrison.men).toBe(FORCES_INIT.ming.find((unit) => unit.id === 'jingying')!.men + 6)
    expect([state.army, state.arms.jia, state.arms.huo, state.intel, state.omenCur, state.flags.tiequan]).toEqual([65, 34, 8, 98, 'feng', 1])
    expect(state.officials.filter((official) => official.id.startsWith('veteran_')).map((official) => official.loyalty)).toEqual([84, 78])
    expect([meta().bag, meta().lastBag.hufu]).toEqual([{}, 2])
  })

  test('the shop sells what can be paid, two of each', async () => {
    keep({ points: 8 })
    await openApp({ only: 'core' })
    press('秘宝阁')
    const buy = (name: string) =>
      tap([...document.querySelectorAll('.treasures li')].find((li) => li.textContent!.includes(name))!.querySelector('button')!)
    for (let tries = 0; tries < 3; tries++) buy('备用虎符')
    expect([meta().points, meta().bag, notice()]).toEqual([2, { hufu: 2 }, '此器至多备两件——旧藏虽珍，不可尽恃。'])
    buy('免死铁券')
    expect([meta().points, notice()]).toEqual([2, '累世天赋点不足。'])
    press('返回')
    expect(text()).toContain('累世天赋点：2')
  })
})

// ---- in the cloud

describe('the cloud copy', () => {
  let container: PretendedContainer
  beforeEach(() => {
    container = pretendContainer(new PretendedContainer())
  })
  /** lets everything on the way arrive, and the pause between two uploads pass */
  const pass = (ms = 62_000) => vi.advanceTimersByTimeAsync(ms)
  const cloud = (): MetaRecord => JSON.parse(container.archives.find(({ name }) => name === KEY)!.text)
  /** the same player with another phone */
  async function changeDevice(other = pretendStore()): Promise<void> {
    pretendStore(other)
    localStorage.setItem('mzcz_privacy', 'v1')
    await openApp({ only: 'core' })
    await pass()
  }

  test('a store that was cleared gets everything back, even when something new was earned first', async () => {
    await openApp({ only: 'core' })
    Object.assign(meta(), { points: 50, tree: { cang: 2 }, endings: { zx: true } })
    ops().saveMeta()
    await pass()
    expect(container.archives.map(({ summary }) => summary)).toEqual(['累世天赋点 50 · 图鉴 1 篇'])

    container.failing.add('getArchiveList')
    await changeDevice()
    meta().points += 3
    ops().regEnding('fuliao')
    await pass()
    expect(cloud().points).toBe(50)
    container.failing.clear()
    ops().saveMeta()
    await pass()
    expect(meta()).toMatchObject({ points: 50, tree: { cang: 2 }, endings: { zx: true, fuliao: true } })
    expect(cloud()).toMatchObject({ points: 50, endings: { zx: true, fuliao: true } })
  })

  test('what was spent after the last upload does not come back with the next start', async () => {
    await openApp({ only: 'core' })
    Object.assign(meta(), { points: 9, bag: { hufu: 1 } })
    ops().saveMeta()
    await pass(1000)
    Object.assign(meta(), { points: 5, bag: {}, lastBag: { hufu: 1 } })
    ops().saveMeta() // too soon after the last one to be sent
    await pass(1000)
    expect(cloud().points).toBe(9)
    await openApp({ only: 'core' })
    await pass()
    expect([meta().points, meta().bag]).toEqual([5, {}])
  })

  test('an upload that fails halfway costs neither side anything', async () => {
    await openApp({ only: 'core' })
    Object.assign(meta(), { points: 9, bag: { hufu: 1 } })
    ops().saveMeta()
    await pass()
    container.failing.add('updateArchive')
    Object.assign(meta(), { points: 4, bag: {} })
    for (let tries = 0; tries < 3; tries++) {
      ops().saveMeta(true)
      await pass()
    }
    container.failing.clear()
    await openApp({ only: 'core' })
    await pass()
    expect([meta().points, meta().bag, cloud().points]).toEqual([4, {}, 9])
    ops().saveMeta()
    await pass()
    expect(cloud()).toMatchObject({ points: 4, bag: {} })
  })

  test('two devices in turn: each goes on with what the other has gained', async () => {
    const first = pretendStore()
    await changeDevice(first)
    Object.assign(meta(), { points: 9 })
    ops().saveMeta()
    await pass()
    await changeDevice()
    expect([meta().points, notice()]).toEqual([9, ''])
    Object.assign(meta(), { points: 14, tree: { ren: 1 } })
    ops().saveMeta()
    await pass()
    await changeDevice(first)
    expect(meta()).toMatchObject({ points: 14, tree: { ren: 1 } })
  })
})

describe('merging', () => {
  test.each<[string, object, object, object]>([
    ['points spent here stay spent', { points: 5, _cloudPts: 9 }, { points: 12 }, { points: 5, _cloudPts: 5 }],
    ['points of another device are taken', { points: 5, _cloudPts: 5 }, { points: 12 }, { points: 12, _cloudPts: 12 }],
    ['so are they by a record that never met the cloud', { points: 5, endings: { zx: true } }, { points: 12 }, { points: 12 }],
    [
      'a level bought here says that points were spent',
      { points: 5, _cloudPts: 5, tree: { jun: 2 } },
      { points: 12, tree: { jun: 1 } },
      { points: 5 },
    ],
    ['what is held stays, what is missing comes', { bag: { hufu: 1, maqun: 0 } }, { bag: { hufu: 2, maqun: 2 } }, { bag: { hufu: 1, maqun: 2 } }],
  ])('%s', async (_, own, other, merged) => {
    keep(own)
    await openApp({ only: 'core' })
    const { _metaMerge } = await import('../www/core/saves/record/merge')
    const { readMeta } = await import('../www/core/saves/record/record')
    _metaMerge(readMeta(JSON.stringify(other))!)
    expect(meta()).toMatchObject(merged)
  })

  const day: DivinationRecord = { day: '2026-10-02', free: 0, ad: 0, streak: 5, lastDay: '2026-10-02', seen: {}, sgPend: 0 }
  test.each<[string, Partial<DivinationRecord>, Partial<DivinationRecord>]>([
    ['the later day brings its streak, even a shorter one', { lastDay: '2026-10-03', streak: 1 }, { lastDay: '2026-10-03', streak: 1 }],
    ['on the same day the longer streak stays', { streak: 2 }, { streak: 5 }],
    ['a draw taken on either device is taken', { free: 1, seen: { 乾: 1 } }, { free: 1, ad: 0, seen: { 乾: 1 } }],
    ['an older day changes nothing', { day: '2026-10-01', free: 1, lastDay: '2026-10-01', streak: 7 }, { free: 0, streak: 5 }],
  ])('divination: %s', (_, other, merged) => {
    expect(ops()._metaMergeWenwang(day, { ...day, ...other })).toMatchObject(merged)
  })
})
