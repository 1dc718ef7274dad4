import { beforeEach, expect, test, vi } from 'vitest'
import { buttons, heading, notice, openApp, press, reign, tap, text, wait } from './player'
import { leaveContainer, pretendContainer } from './pretend/container'
import { pretendStore } from './pretend/store'

// A reign leaves the device as a code, a file or a copy in the cloud, and goes on somewhere else. Whatever arrives
// asks before it takes a place, and what stood there is still to be had.

type Reign = Partial<import('../www/core/state').GameState>

/** The app is opened with the save manager in it; desk and title stand empty. A new device has been greeted already. */
async function open({ fresh = false } = {}) {
  if (fresh) {
    localStorage.clear()
    localStorage.setItem('mzcz_privacy', 'v1')
    localStorage.setItem('mzcz_pension_v203', '1')
  }
  await openApp({ only: 'core' })
  const state = await import('../www/core/state')
  const { offer, ops } = await import('../www/core/ops')
  const { showPage, showDesk } = await import('../www/core/shell/places')
  const { html } = await import('../www/core/markup')
  await import('../www/core/saves/playing')
  await import('../www/core/saves/manager')
  const saves = { ...(await import('../www/core/saves/codes')), ...(await import('../www/core/saves/reading')) }
  offer({
    showMain: showDesk,
    showTitle() {
      if (state.reigning()) state.leaveReign()
      showPage('title', html`<h1>霜阶残烛</h1>`)
    },
    showGameOver: (why: string) => ops.tip(why),
    repairSave: () => {},
    syncHud: () => {},
  })
  ops.showTitle!()
  return {
    ...saves,
    ops,
    offer,
    leave: state.leaveReign,
    begin(changes: Reign = {}) {
      state.leaveReign()
      state.installState(a(changes))
      expect(ops.save(true)).toBe(true)
      ops.showMain!()
    },
  }
}
type Page = Awaited<ReturnType<typeof open>>
let page: Page

const a = (changes: Reign): Reign => ({
  runId: `run${changes.treasury}`,
  year: 1630,
  quarter: 2,
  treasury: 100,
  officials: [{ id: 'sun', name: '孙承宗', pos: '督师', faction: '东林', persona: 'able', ability: 90, loyalty: 90, graft: 5 }],
  ...changes,
})
/** A chronicle that no packing makes short. */
function longChronicle(lines: number): string[] {
  let seed = 7
  const letter = () => {
    seed = (Math.imul(seed, 1103515245) + 12345) >>> 0
    return String.fromCharCode(0x4e00 + ((seed >>> 12) % 8000))
  }
  return Array.from({ length: lines }, () => Array.from({ length: 60 }, letter).join(''))
}
const box = () => document.querySelector<HTMLTextAreaElement>('textarea')!
const keys = () => Array.from({ length: localStorage.length }, (_, i) => localStorage.key(i)!)
/** the saves as they stand in the store */
const stored = () =>
  keys()
    .filter((key) => /save|slot_|hist/.test(key))
    .map((key) => `${key} ${localStorage.getItem(key)}`)
/** treasury of what stands under a key: every reign here is known by its silver */
const silver = (key: string): number | undefined => page._loadRaw(key)?.treasury
/** Presses a button whose answer comes from outside, and waits for it. */
async function pressAndWait(words: string): Promise<void> {
  press(words)
  await vi.waitFor(() => expect(document.querySelector('[aria-busy]')).toBe(null))
}

beforeEach(async () => {
  leaveContainer()
  pretendStore()
  page = await open({ fresh: true })
})

// ---- codes

test('a code is read in every form ever written, whatever stands around it', async () => {
  const { _crc32, _kouling, _saveDecodeSmart, _saveEncodeSmart } = page
  expect([_crc32('abc'), _kouling('abc')]).toEqual([0x352441c2, '玄列寒日'])
  page.begin({ treasury: 7, log: longChronicle(3) })
  const json = JSON.stringify(reign())
  const ascii = JSON.stringify({ year: 1630, officials: [], treasury: 7 })
  const deflated = await _saveEncodeSmart(reign())
  vi.stubGlobal('CompressionStream', undefined)
  const packed = await _saveEncodeSmart(reign())
  vi.unstubAllGlobals()
  expect([deflated.slice(0, 3), packed.slice(0, 3)]).toEqual(['LZ2', 'LZ3'])

  const forms = {
    deflated,
    packed,
    noted: `【文件传输助手】密文如下：\n${deflated}\n口令随密文一并抄下`,
    bare: `旧档 ${Buffer.from(json).toString('base64')} 收好`,
    oldest: `LZ1${Buffer.from([...ascii].flatMap((letter) => [0, letter.charCodeAt(0)])).toString('base64')}`,
  }
  for (const [form, code] of Object.entries(forms)) expect((await _saveDecodeSmart(code))?.treasury, form).toBe(7)
  for (const code of ['', '你好', deflated.slice(0, -9), `${packed.slice(0, 300)}\n${packed.slice(300)}`])
    expect(await _saveDecodeSmart(code)).toBe(null)
})

test('a short code that unfolds to gigabytes is refused', async () => {
  const { deflateRawSync } = await import('node:zlib')
  const code = (blanks: number) => {
    const json = `{"year":1630,"officials":[]${' '.repeat(blanks)}}`
    return `LZ2${deflateRawSync(Buffer.from(json, 'utf16le')).toString('base64')}`
  }
  expect(await page._saveDecodeSmart(code(1_000_000))).toMatchObject({ year: 1630 })
  expect(code(9_000_000).length).toBeLessThan(30_000)
  expect(await page._saveDecodeSmart(code(9_000_000))).toBe(null)
})

/** Copies the reign out as a player does, piece after piece. */
async function copyOut(): Promise<string[]> {
  page.ops.showSaveManager()
  await pressAndWait('抄存档')
  return shownPieces()
}
function shownPieces(): string[] {
  const pieces = [box().value]
  while (buttons().some((button) => button.textContent === '下一段 →' && !button.title)) {
    press('下一段')
    pieces.push(box().value)
  }
  return pieces
}
async function paste(words: string): Promise<void> {
  page.ops.importSaveCode()
  box().value = words
  await pressAndWait('校验并续档')
}

test('a long code, pasted piece by piece across a restart, goes on on another device', async () => {
  page.begin({ treasury: 1, log: longChronicle(60) })
  const pieces = await copyOut()
  expect(pieces.length).toBeGreaterThan(3)
  expect(pieces.slice(0, -1).every((piece) => piece.length < 3700)).toBe(true)

  page = await open({ fresh: true })
  page.begin({ treasury: 2 })
  await paste(pieces[1]!)
  expect(notice()).toContain(`已收 1 / ${pieces.length} 段`)
  await paste(`${pieces[0]!.slice(0, 900)}${pieces[0]!.slice(901)}`)
  expect(notice()).toContain('第 1 段有缺字')
  expect(text()).toContain(`已收密文段：1 / ${pieces.length}`)

  page = await open()
  for (const piece of [pieces[0]!, ...pieces.slice(2)]) await paste(piece)
  const before = stored()
  expect(text()).toContain('库1 ')
  press('再想想')
  expect(stored()).toEqual(before)

  await paste('') // every piece is there already
  press('续档')
  expect(reign()).toMatchObject({ treasury: 1, flags: { _guestSave: 1 } })
  expect(notice()).toContain('旧档已续——崇祯4年，欢迎回来。')

  page = await open()
  page.ops.continueGame()
  expect(reign().treasury).toBe(1)
  page.ops.showSaveManager()
  press('读回上一局')
  press('读取')
  expect(reign().treasury).toBe(2)
})

test('pieces that do not belong together are thrown away', async () => {
  const copied: string[][] = []
  for (const treasury of [1, 2]) {
    page.begin({ treasury, log: longChronicle(40) })
    copied.push(await copyOut())
  }
  const [one, two] = copied as [string[], string[]]
  const swapped = one.map((piece, i) => (i ? piece : `${piece.slice(0, 100)}${piece[100] === 'A' ? 'B' : 'A'}${piece.slice(101)}`))
  for (const [pieces, words] of [
    [[one[0]!, two[1]!], '不是同一卷密文'],
    [swapped, '口令不合'],
    [[one[0]!.slice(0, 15)], '没认出来'],
  ] as const) {
    await paste(pieces.join('\n'))
    expect(notice()).toContain(words)
    expect(text()).not.toContain('已收密文段')
  }
})

test.each([
  ['密文', '密文无效'],
  ['LZ3AAFmDgEAAQA=', '密文无效'],
  ['密匣口令 天地玄黄 LZ3AAFmDgEAAQA=', '口令不合（应作'],
])('「%s」 is refused, and nothing changes', async (words, refusal) => {
  page.begin()
  const before = stored()
  await paste(words)
  expect(notice()).toContain(refusal)
  expect([reign().treasury, stored()]).toEqual([100, before])
})

// ---- iron reigns

test('an iron reign leaves after a warning, and arrives as an ordinary one', async () => {
  page.begin({ diff: 'iron', diffName: '铁案', flags: { ironman: 1 } })
  page.ops.importSaveCode()
  expect(notice()).toContain('不可读入他档密文')
  page.ops.showSaveManager()
  press('写入')
  expect(notice()).toContain('禁手动槽位')
  await pressAndWait('抄存档')
  expect(text()).toContain('降为寻常之局')
  await pressAndWait('抄出密匣')
  const pieces = shownPieces()
  expect(reign().flags.ironman).toBe(1)

  page = await open({ fresh: true })
  await paste(pieces.join('')) // all messages at once, run together
  expect(reign()).toMatchObject({ diffName: '中兴之主', flags: { _guestSave: 1 } })
  expect(reign().flags.ironman).toBeUndefined()
  expect(notice()).toContain('铁案之名与难俱卸')
})

// ---- files

const bring = (words: string, name = '档.json') => {
  const picker = { files: [new File([words], name)] } as unknown as HTMLInputElement
  return page.ops.importSaveFile(picker)
}

test('a file shows the letters of a name that would be markup, and runs nothing', async () => {
  const name = '<img src=x onerror=alert(1)>'
  await bring(JSON.stringify(a({ treasury: 5, eraName: name, generation: 1, eraY0: 1630 })))
  expect(reign()).toMatchObject({ treasury: 5, flags: { _guestSave: 1 } })
  expect(notice()).toContain(`${name}1年`)
  page.ops.showSaveManager()
  expect(text()).toContain(`${name}1年`)
  expect(document.querySelector('img[src=x]')).toBe(null)
})

test.each([
  ['{"year":1630,"offi', '档文不全'],
  ['{"year":99999,"officials":[]}', '年号出格'],
  ['{"year":1630,"officials":"<b>"}', '百官名册缺失'],
  ['MZLZ3:AAFmDgEA', '档文不全'],
  [' '.repeat(25_000_000), '档文过大'],
])('a broken file is refused with its reason, and nothing changes', async (words, reason) => {
  page.begin()
  const before = stored()
  await bring(words)
  expect(notice()).toContain(reason)
  expect([reign().treasury, stored(), heading()]).toEqual([100, before, ''])
})

test('a reign that cannot be resumed leaves the other one where it was', async () => {
  page.begin()
  page.offer({
    repairSave() {
      if (reign().treasury === 66) throw new Error('too old')
    },
  })
  await bring(JSON.stringify(a({ treasury: 66 })))
  press('续档')
  expect(notice()).toContain('本机诸档未动')
  wait(20_000)
  expect([reign().treasury, silver('mzcz_save'), silver('mzcz_save_prev')]).toEqual([100, 100, undefined])
})

test('nobody moves in while the reign that would have to go cannot be stored', async () => {
  const store = pretendStore()
  page = await open({ fresh: true })
  page.begin({ treasury: 1 })
  store.refuses = true
  reign().treasury = 2
  page.ops.save(true)
  press('朕知道了')
  await bring(JSON.stringify(a({ treasury: 66 })))
  press('续档')
  expect([reign().treasury, notice()]).toEqual([2, expect.stringContaining('本局尚未存下')])
})

// ---- the save manager

test('slots are written, read and cleared; whoever thinks better of it is back in the manager', () => {
  page.begin({ treasury: 1 })
  page.ops.showSaveManager()
  press('写入')
  reign().treasury = 2
  press('立刻保存')
  expect([silver('mzcz_save'), silver('mzcz_slot_1')]).toEqual([2, 1])

  press('清空')
  press('再想想')
  expect([heading(), silver('mzcz_slot_1')]).toEqual(['存档管理', 1])
  const ofSlot = buttons().filter((button) => button.textContent === '读取')[1]!
  tap(ofSlot)
  press('读取')
  expect([reign().treasury, silver('mzcz_save')]).toEqual([1, 2])

  page.ops.showSaveManager()
  press('清空')
  press('清空')
  expect([silver('mzcz_slot_1'), text().includes('残影')]).toEqual([undefined, true])
  press('删除全部')
  press('尽数删除')
  window.dispatchEvent(new Event('pagehide')) // the reign that he was playing is gone too
  expect(stored()).toEqual([])
})

test('whoever presses 写入 for 读取 keeps what the slot holds', () => {
  page.begin({ treasury: 1 })
  page.ops.showSaveManager()
  press('写入')
  reign().treasury = 2
  press('写入')
  press('再想想')
  expect([heading(), silver('mzcz_slot_1')]).toEqual(['存档管理', 1])
  press('写入')
  press('覆盖')
  expect([heading(), silver('mzcz_slot_1')]).toEqual(['存档管理', 2])
})

test('on the title, with everything lost but the snapshots, the manager brings one back', () => {
  page.begin({ treasury: 1 })
  page.leave()
  localStorage.removeItem('mzcz_save')
  page.ops.showTitle!()
  page.ops.showSaveManager()
  expect(text()).toContain('旧时残影 1 影犹存')
  expect(
    buttons()
      .map((button) => button.textContent)
      .join(),
  ).not.toMatch(/立刻保存|写入|抄存档/)
  press('读取此影')
  expect(reign().treasury).toBe(1)
})

// ---- the cloud

/** uploads as the settlement does, once a quarter; more than a minute later */
async function playQuarter(changes: Reign = {}): Promise<void> {
  wait(70_000)
  Object.assign(reign(), { quarter: (reign().quarter % 4) + 1, ...changes })
  page.ops.save(true)
  await settled()
}
const settled = async () => {
  for (let i = 0; i < 8; i++) {
    wait(10)
    await Promise.resolve()
    await Promise.resolve()
  }
}

test('two archives take turns, and an upload of its own accord never takes the other campaign’s last copy', async () => {
  const cloud = pretendContainer()
  const silverOf = () => cloud.archives.map(({ name, text }) => `${name} ${JSON.parse(text).treasury}`)
  page.begin({ treasury: 1 })
  await settled()
  for (const treasury of [2, 3]) await playQuarter({ treasury })
  expect(silverOf()).toEqual(['mzcz_auto 3', 'mzcz_auto_b 2'])

  page.begin({ treasury: 9, nmMode: 1, year: 1645 })
  await playQuarter()
  expect(silverOf()).toEqual(['mzcz_auto 3', 'mzcz_auto_b 2'])
  wait(70_000)
  page.ops.showSaveManager()
  press('同步云端')
  await settled()
  expect(silverOf()).toEqual(['mzcz_auto 3', 'mzcz_auto_b 9'])
  await playQuarter({ treasury: 10 })
  expect(silverOf()).toEqual(['mzcz_auto 3', 'mzcz_auto_b 10'])
})

test('a full store does not keep the newest quarters from the cloud, and a failed list is not an empty one', async () => {
  const store = pretendStore()
  const cloud = pretendContainer()
  page = await open({ fresh: true })
  page.begin({ treasury: 1 })
  await settled()
  wait(70_000)
  store.refuses = true
  reign().treasury = 2
  page.ops.showSaveManager()
  press('同步云端')
  await settled()
  expect(cloud.archives.map(({ text }) => JSON.parse(text).treasury)).toEqual([1, 2])

  press('同步云端')
  expect(notice()).toContain('每分钟只可行一回')
  await settled()
  wait(70_000)
  cloud.failing.add('getArchiveList')
  press('同步云端')
  await settled()
  expect([notice(), cloud.archives.length]).toEqual(['云端同步未济，改日再试。', 2])
  press('读取云档')
  await settled()
  expect(notice()).toContain('网络不佳')
})

test('an upload that is never answered holds up none after it', async () => {
  const cloud = pretendContainer()
  cloud.slow.createArchive = 1e9
  page.begin({ treasury: 1 })
  await settled()
  cloud.slow = {}
  wait(70_000)
  page.ops.showSaveManager()
  press('同步云端')
  await settled()
  expect([notice(), cloud.archives.length]).toEqual([expect.stringContaining('已同步云端'), 1])
})

test('whoever closes a download and asks for the other archive gets that one', async () => {
  const cloud = pretendContainer()
  page.begin({ treasury: 1 })
  await settled()
  await playQuarter({ treasury: 2 })
  cloud.slow.getArchiveData = 5000
  const ask = async (nth: number) => {
    page.ops.showSaveManager()
    press('读取云档')
    await settled()
    tap(buttons().filter(({ textContent }) => textContent === '接回此档')[nth]!)
    press('接回')
    await settled()
  }
  await ask(0)
  await ask(1)
  for (const _ of [0, 1]) {
    wait(5000)
    await settled()
  }
  expect(reign().treasury).toBe(1)
})

test('the title offers a newer copy of the same campaign, once, and waits until nothing else is open', async () => {
  const cloud = pretendContainer()
  const archive = (treasury: number, minutes: number, southern = false) => ({
    name: southern ? 'mzcz_auto_b' : 'mzcz_auto',
    summary: southern ? '弘光1年 · 南明' : '崇祯4年',
    uuid: `u${treasury}`,
    fileId: 'f',
    modifiedTime: Date.now() / 1000 + 60 * minutes,
    text: JSON.stringify(a({ treasury, year: southern ? 1645 : 1630, ...(southern && { nmMode: 1 }) })),
  })
  const check = async () => {
    void page.ops.cloudCheck()
    await settled()
  }
  page.begin({ treasury: 1 })
  page.begin({ treasury: 2, nmMode: 1, year: 1645 })
  page.leave()
  page.ops.showTitle!()
  await settled()
  cloud.archives = [archive(3, 1), archive(4, 1, true)]
  await check()
  expect(heading()).toBe('')

  cloud.archives = [archive(3, 10), archive(4, 1, true)]
  const { uiConfirm } = await import('../www/core/shell/windows')
  uiConfirm('玩家须知', '', () => {})
  await check()
  expect(heading()).toBe('玩家须知')
  press('再想想')
  wait(1000)
  expect(text()).toContain('云端寻得旧档：崇祯4年。较本机之档为新')
  press('留着本机')
  await check()
  expect(heading()).toBe('')

  cloud.archives = [archive(3, 20)]
  await check()
  press('接回云档')
  await settled()
  press('接回')
  await settled()
  expect([reign().treasury, reign().flags._guestSave, silver('mzcz_save_prev')]).toEqual([3, undefined, 1])
})
