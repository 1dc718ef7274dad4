// Measures what a player waits for, in a real browser on a phone's screen with the processor slowed four times.
import { loadavg } from 'node:os'
import { gzipSync } from 'node:zlib'
import { openBrowser } from './browser.mjs'
import { longReign } from './long-reign.mjs'
import { serve } from './preview.mjs'
import { holdCourt, press, ROADS } from './roads.mjs'

const server = await serve({ port: 0, host: '127.0.0.1' })
const { port } = /** @type {import('node:net').AddressInfo} */ (server.address())
const browser = await openBrowser()
const context = await browser.newContext({ viewport: { width: 844, height: 390 }, deviceScaleFactor: 2, hasTouch: true, isMobile: true })
const page = await context.newPage()
const slow = await context.newCDPSession(page)
await slow.send('Emulation.setCPUThrottlingRate', { rate: 4 })
await context.addInitScript(setTheClock)

/** A rented machine is now fast, now half as fast, from one second to the next. So a time is told in that of the phone: beside
 * it the same small task is done each time, which takes that phone 14 ms. */
function setTheClock() {
  const TASK = 14
  const pace = () => {
    const start = performance.now()
    for (let round = 0; round < 4; round++) {
      const words = Array.from({ length: 6000 }, (_, i) => `k${Math.imul(i, 40503) >>> 4}`).sort()
      JSON.stringify(Object.fromEntries(words.map((word) => [word, word.length])))
    }
    return (performance.now() - start) / 4
  }
  Object.assign(window, {
    pace,
    /** how long it took since then; `before` is the pace at its beginning @param {number} start @param {number} [before] */
    took(start, before) {
      const time = performance.now() - start
      const after = pace()
      return (time * TASK) / (((before ?? after) + after) / 2)
    },
  })
}
/** Frames can't be told in another time: of three tries the calmest counts.
 * @param {() => Promise<number[]>} move @param {number} most the longest frame that is good enough @param {number} [usual] and that of 95 % */
async function calmest(move, most, usual = most) {
  /** @type {number[][]} */
  const tries = []
  const isCalm = (/** @type {number[]} */ frames) => longest(frames) <= most && usualOf(frames) <= usual
  while (tries.length < 3 && !tries.some(isCalm)) tries.push((await move()).sort((a, b) => a - b))
  return tries.find(isCalm) ?? tries.sort((a, b) => usualOf(a) - usualOf(b) || longest(a) - longest(b))[0] ?? []
}
/** What takes long once may only have met a busy moment. @param {() => Promise<number>} attempt */
async function middle(attempt) {
  const times = [await attempt(), await attempt(), await attempt()]
  return times.sort((a, b) => a - b)[1] ?? 0
}
const longest = (/** @type {number[]} */ frames) => frames[frames.length - 1] ?? 0
const usualOf = (/** @type {number[]} */ frames) => frames[Math.floor(frames.length * 0.95)] ?? 0

/** @param {string} what @param {number} value @param {number} most @param {string} unit */
const say = (what, value, most, unit) => {
  const busy = value <= most ? '' : `, the machine's load is ${loadavg()[0]?.toFixed(1)}`
  console.log(`${busy ? '✗ ' : '  '}${what}: ${Math.round(value)} ${unit} (at most ${most}${busy})`)
}

/** What the title fetched before the rest of the game was asked for, as a web server would send it.
 * @type {Promise<number>[]} */
const fetched = []
let titleOnly = true
page.on('request', (request) => {
  if (/code\/game/.test(request.url())) titleOnly = false
})
page.on('response', (response) => {
  if (titleOnly) fetched.push(response.body().then((body) => Math.min(body.length, gzipSync(body).length)))
})
const started = Date.now()
await page.goto(`http://127.0.0.1:${port}/`, { waitUntil: 'commit' })
await page.waitForSelector('.sheet .btn') // over the title lies what a new player has to agree to
const readable = Date.now()
say('title readable', readable - started, 1500, 'ms')
await gameLoaded()
say('whole game ready after the title', Date.now() - readable, 1500, 'ms')
say('title fetched', (await Promise.all(fetched)).reduce((sum, size) => sum + size, 0) / 1024, 300, 'KB')

await ROADS.main?.(page)
await measureOfficials()
await measurePanel()
await measureCourt()
say('first quarter settled', await timed('[data-on*="endSeason"]'), 300, 'ms')

// A reign of seventeen years, continued from the title; leaving the page writes it at once.
say('long reign loaded', await continueReign(longReign(540_000)), 1500, 'ms')
const redraws = await page.evaluate(() =>
  Array.from({ length: 9 }, () => {
    const fold = /** @type {HTMLElement} */ (document.querySelector('[data-on*="foldTodo"]'))
    const start = performance.now()
    fold.click()
    void document.body.offsetHeight
    return /** @type {any} */ (window).took(start)
  }).sort((a, b) => a - b),
)
say('main screen redrawn', redraws[4] ?? 0, 50, 'ms')
const saves = await page.evaluate(() =>
  Array.from({ length: 9 }, () => {
    document.dispatchEvent(new Event('pointerdown'))
    const start = performance.now()
    window.dispatchEvent(new Event('pagehide'))
    return /** @type {any} */ (window).took(start)
  }).sort((a, b) => a - b),
)
say('long reign saved', saves[4] ?? 0, 150, 'ms')
await measureMap(page)
const lateQuarter = await middle(async () => {
  await continueReign(longReign(200_000)) // as long as those of the soak in their last years
  await holdCourt(page)
  return timed('[data-on*="endSeason"]')
})
say('late quarter settled', lateQuarter, 300, 'ms')
await continueReign(crowdedReign())
await press(page, '朝政')
await page.locator('.drawer').getByRole('button', { name: '铨选' }).click()
say('realm filled by the ministry', await timed('[data-on*="libuXuanDo"]'), 300, 'ms')
await measureLand()
await continueReign({ ...crowdedReign(), courtDone: true })
await press(page, '朝政')
say('regular court opened', await timed('.drawer [data-on*="showChangchao"]'), 150, 'ms')
await press(page, '奏事')
await page.locator('.ring').first().click()
say('next line of a debate', await timed('.court .onward'), 30, 'ms')
await continueReign({ ...crowdedReign(), courtDone: true })
await press(page, '朝政')
say('memorials drawn and listed', await timed('.drawer [data-on*="showZouzhe"]'), 100, 'ms')
say('one of them opened', await timed('.cover'), 50, 'ms')
await continueReign({ ...crowdedReign(), courtDone: true })
await press(page, '起居')
await press(page, '微服')
say('city opened in disguise', await timed('#window [data-on*="mifuCity"]'), 50, 'ms')
say('its codex', await timed('#window [data-on*="mifuCodex"]'), 100, 'ms')
await timed('#window .acts [data-on*="mifuCity"]')
say('a street scene', await timed('#window [data-on*="mifuGo"]'), 50, 'ms')
const unitsListed = await middle(async () => {
  await continueReign(armedReign())
  await press(page, '军务')
  return timed('.drawer [data-on*="showForces"]')
})
say('200 units listed', unitsListed, 100, 'ms')
await timed('.force:last-child summary')
say('one of them fed', await timed('.force [data-on*="forceFeedOne"]'), 100, 'ms')
await press(page, '通饬诸军') // on a phone the orders are folded
await press(page, '行省移防')
await press(page, '河南')
say('where it can march', await timed('#window [data-on*="showMarchDest"]'), 100, 'ms')
await continueReign(armedReign())
await press(page, '军务')
say('frontier opened', await timed('.drawer [data-on*="showFrontier"]'), 100, 'ms')
await continueReign(armedReign())
await press(page, '军务')
say('war office opened', await timed('.drawer [data-on*="showWar"]'), 100, 'ms')
await press(page, '漠南之役')
await timed('#window [data-on*="warAttack"]')
say('campaign planned', await timed('#window .answer:last-child'), 100, 'ms') // once the court has been heard
const steps = await page.evaluate(() =>
  Array.from({ length: 9 }, (_, i) => {
    const men = /** @type {HTMLInputElement} */ (document.querySelector('#window [type=range]'))
    const start = performance.now()
    men.value = String(i + 2)
    men.dispatchEvent(new Event('input', { bubbles: true }))
    void document.body.offsetHeight
    return /** @type {any} */ (window).took(start)
  }).sort((a, b) => a - b),
)
say('its men moved a step', steps[4] ?? 0, 30, 'ms')
await measureAbroad()
await measureDecrees()
await continueReign(familyReign())
for (const [what, screen] of Object.entries({ harem: 'showHarem', 'eastern palace': 'openDonggong', 'register of the clan': 'showZongpan' })) {
  await toDesk()
  say(`${what} opened`, await called([screen]), 100, 'ms')
}

await measureSouth()

await browser.close()
server.close()

/** The page asks for the game by itself; whoever asks for it again waits until it has run. */
async function gameLoaded() {
  const found = await page.waitForFunction(() => performance.getEntriesByType('resource').find(({ name }) => /code\/game.*\.js/.test(name))?.name)
  await page.evaluate(async (game) => void (await import(game ?? '')), await found.jsonValue())
}

/** From the title to the desk. @param {object} reign */
async function continueReign(reign) {
  await page.evaluate((stored) => {
    window.addEventListener('pagehide', () => localStorage.setItem('mzcz_save', stored)) // after the game has written its own
    localStorage.setItem('mzcz_privacy', 'v1')
  }, JSON.stringify(reign))
  await page.reload()
  await page.waitForSelector('.title .way')
  const continued = Date.now()
  await press(page, '继续')
  await page.waitForSelector('body[data-screen="desk"]')
  return onThePhone(Date.now() - continued)
}

/** 500 officials live, 1,000 are dead, and most posts of the realm are empty. */
function crowdedReign() {
  const reign = longReign(1_300_000)
  const officials = reign.officials.slice(0, 1500).map((official, i) => (i < 500 ? official : { ...official, dead: 1 }))
  Object.assign(officials[0] ?? {}, { id: 'head', pos: '吏部尚书' })
  return { ...reign, officials, energy: 60, liubu: { 吏: 'head' } }
}

/** 200 units, some of them short of men, one that can march, and 60 new lands. */
function armedReign() {
  const ming = Array.from({ length: 200 }, (_, i) => {
    const kind = ['bu', 'qi', 'shui', 'pao'][i % 4]
    return {
      id: `ying${i}`,
      name: `第${i}营`,
      kind,
      men: i ? 0.2 : 5,
      cap: i ? (i % 5 ? 0.2 : 1) : 5,
      supply: 50,
      morale: 50,
      prov: '河南',
      _garrison: i % 3 === 0,
    }
  })
  const dominions = Object.fromEntries(Array.from({ length: 60 }, (_, i) => [`新附${i}`, { status: 'vassal', morale: 50, unrest: 30 }]))
  return { ...longReign(200_000), energy: 80, dominions, forces: { ming, qing: { name: '后金八旗', men: 14, supply: 70, support: 60 }, rebels: {} } }
}

/** Three thrones were handed on, and the family has a hundred children. */
function familyReign() {
  const letters = [...'焕灿炜烨煌焯烔烑煜煊燊炅炎烽熠烻焻烶焱焰炫炬炽烙']
  const children = (/** @type {string} */ stem, /** @type {number} */ count, /** @type {object} */ more) =>
    Array.from({ length: count }, (_, i) => ({
      ...{ id: `${stem}${i}`, name: `朱${stem}${letters[i % 24]}${i < 24 ? '' : '焕'}`, born: 1610 + (i % 30), mother: '周皇后' },
      ...{ talent: 40, virtue: 40, prestige: 30, health: 80, ...more },
    }))
  return {
    ...longReign(200_000),
    ...{ generation: 3, eraName: '定平', eraY0: 1640, princes: children('慈', 30, {}), princesses: children('静', 40, {}) },
    clanPrinces: children('简', 30, { relation: '皇弟', fiefed: '武昌府', guards: 0.5, loyalty: 40 }),
  }
}

/** What was measured from outside, in its time. @param {number} ms */
function onThePhone(ms) {
  return page.evaluate((ms) => /** @type {any} */ (window).took(performance.now() - ms), ms)
}
/** From a press to the finished page. @param {string} button */
async function timed(button) {
  await slow.send('HeapProfiler.collectGarbage') // that of the road to here
  return page.evaluate(pressed, button)
}
/** Runs inside a page. @param {string} selector */
function pressed(selector) {
  const before = /** @type {any} */ (window).pace()
  const start = performance.now()
  const button = /** @type {HTMLElement} */ (document.querySelector(selector))
  button.click()
  void document.body.offsetHeight
  return /** @type {any} */ (window).took(start, before)
}

async function measureOfficials() {
  await page.waitForTimeout(1500) // what loads at leisure has loaded
  const openings = []
  for (let i = 0; i < 5; i++) {
    await toDesk()
    await press(page, '朝政')
    openings.push(await timed('[data-on*="openOfficials"]'))
  }
  say('roster opened', openings.sort((a, b) => a - b)[2] ?? 0, 100, 'ms')
  say('another tab of the roster', await timed('[role="tab"][data-on*="wen"]'), 100, 'ms')
  say('first letter of a search', await type('王'), 200, 'ms')
  say('next letter of a search', await type('王洽'), 30, 'ms')
  await type('')
  const whole = page.getByRole('button', { name: /展全册/ })
  const frames = await calmest(async () => {
    await toDesk()
    await press(page, '朝政')
    await timed('[data-on*="openOfficials"]')
    if (await whole.count()) await whole.click()
    await page.waitForTimeout(1000) // he looks before he scrolls
    return page.evaluate(scrollRoster)
  }, 50)
  say('whole roster scrolled: longest frame', longest(frames), 50, 'ms')
  await timed('[data-on*="offUnfold"]')
  say('weak officials listed', await timed('[data-on*="showZhenbie"]'), 100, 'ms')
  await toDesk()
  await press(page, '朝政')
  await timed('[data-on*="openOfficials"]')
  await timed('[data-on*="showQueyuan"]')
  say('posts of the realm filled', await timed('[data-on*="queyuanFillAll"]'), 300, 'ms')
  await toDesk()
}
/** Holds the quarter's court as the cabinet drafts it. */
async function measureCourt() {
  say('court opened', await timed('[data-on*="openCourt"]'), 100, 'ms')
  const lesson = page.getByRole('button', { name: '朕知道了' })
  if (await lesson.isVisible()) await lesson.click()
  const memorials = []
  while (await page.locator('.answer.drafted').count()) memorials.push(await timed('.answer.drafted'))
  say('next memorial', memorials.sort((a, b) => a - b)[Math.floor(memorials.length / 2)] ?? 0, 50, 'ms')
}
async function measurePanel() {
  const openings = []
  for (let i = 0; i < 5; i++) {
    openings.push(await timed('[title^="陕西 驻军"]'))
    await toDesk()
  }
  say('province panel', openings.sort((a, b) => a - b)[2] ?? 0, 50, 'ms')
}
/** What the emperor does for his provinces and in the capital's works, with 500 officials to choose from. */
async function measureLand() {
  await continueReign({ ...crowdedReign(), treasury: 900, grain: 900, energy: 100 })
  await press(page, '朝政')
  say('reforms opened', await timed('.drawer [data-on*="showTech"]'), 100, 'ms')
  await toDesk()
  await press(page, '朝政')
  say('grand works opened', await timed('.drawer [data-on*="showWorks"]'), 100, 'ms')
  const deeds = []
  for (const province of ['山东', '浙江', '江西', '福建', '广东']) {
    await toDesk()
    await press(page, '疆土')
    await timed('.drawer [data-on*="junxianView"]')
    await timed(`[data-on*="goToLand"][data-on*="${province}"]`)
    deeds.push(await timed('.deeds [data-on*="劝"]:not([aria-disabled="true"])'))
  }
  say('province panel redrawn after a deed', deeds.sort((a, b) => a - b)[2] ?? 0, 50, 'ms')
  await toDesk()
  await timed('[title^="陕西 驻军"]')
  say('relief with its envoys', await timed('.deeds [data-on*="赈"]'), 100, 'ms')
  await toDesk()
}
/** One decree for the whole realm with 60 new lands, and what is kept up in each of them. */
async function measureDecrees() {
  const land = { status: 'integrated', morale: 50, unrest: 30, pop: 100, guihua: 50 }
  const dominions = Object.fromEntries(Array.from({ length: 60 }, (_, i) => [`新附${i}`, land]))
  await continueReign({ ...crowdedReign(), dominions, treasury: 9000, grain: 9000, energy: 100 })
  const screens = { decrees: 'showTongchi', welfare: 'showMinzheng', inspectors: 'showLocalGovernance', 'new lands': 'v314ShanhouList' }
  for (const [what, screen] of Object.entries(screens)) {
    await toDesk()
    say(`${what} opened`, await called([screen]), 100, 'ms')
  }
  await toDesk()
  await called(['v314TongchiAll'])
  say('all decrees given', await timed('#window .acts .main'), 100, 'ms')
  await toDesk()
}
/** New lands, neighbours, the sea, and a battle that the emperor fights himself. */
async function measureAbroad() {
  await continueReign({ ...armedReign(), seaOpen: 3 })
  const opened = async (/** @type {string} */ what, /** @type {number} */ most, /** @type {unknown[]} */ ...call) => {
    const openings = []
    for (let i = 0; i < 5; i++) {
      await toDesk()
      openings.push(await called(call))
    }
    say(what, openings.sort((a, b) => a - b)[2] ?? 0, most, 'ms')
  }
  await opened('new land opened', 50, 'selectLand', '新附7')
  await opened('foreign land opened', 50, 'selectLand', '朝鲜')
  await opened('sea trade opened', 100, 'showTrade')
  await opened('fair opened', 100, 'showBarterBatch')
  await toDesk()
  const army = {
    sea: false,
    gi: 0,
    gname: '督师',
    bn: '广宁之役',
    fn: '后金',
    my: 'jd.15,jd.15,qi.12,bj.12,bj.12,hu.9',
    foe: 'baqi.7,bazu.8,baqi.6,mg.5,hj.4',
  }
  const begun = Date.now()
  await called(['openBattleEmbedRaw', army, { op: 'bookCampaignBattle', args: [] }])
  const field = page.frameLocator('.battle-page')
  await field.locator('.formations button').first().waitFor()
  say('battle stands', await onThePhone(Date.now() - begun), 1000, 'ms')
  const battle = page.frames().find((frame) => frame.url().includes('zhanzhen'))
  await field.locator('.formations button').first().click()
  await field.getByRole('button', { name: '鸣 鼓 开 战' }).click()
  say('a bout begins to move', (await battle?.evaluate(pressed, '#acts .answer:not([aria-disabled="true"])')) ?? 0, 50, 'ms')
}
/** The other campaign, on a device of its own. */
async function measureSouth() {
  const device = await browser.newContext({ viewport: { width: 844, height: 390 }, deviceScaleFactor: 2, hasTouch: true, isMobile: true })
  await device.addInitScript(setTheClock)
  const south = await device.newPage()
  await (await device.newCDPSession(south)).send('Emulation.setCPUThrottlingRate', { rate: 4 })
  await south.goto(`http://127.0.0.1:${port}/`)
  await ROADS.southern?.(south)
  await south.waitForTimeout(1500) // what loads at leisure has loaded
  for (const [what, drawer, screen] of /** @type {const} */ ([
    ['southern war office', '军务', 'showWar'],
    ['list of turncoats', '朝政', 'showErchen'],
  ])) {
    const openings = []
    for (let i = 0; i < 5; i++) {
      await press(south, drawer)
      openings.push(await south.evaluate(pressed, `.drawer [data-on*="${screen}"]`))
      for (let windows = 0; windows < 2; windows++) await south.keyboard.press('Escape')
    }
    say(`${what} opened`, openings.sort((a, b) => a - b)[2] ?? 0, 100, 'ms')
  }
  const scenes = []
  for (let trip = 0; trip < 5; trip++) {
    await press(south, '起居')
    scenes.push(await south.evaluate(pressed, '.drawer [data-on*="nmMifu"]'))
    await press(south, '不多管')
  }
  say('scene of a southern city', scenes.sort((a, b) => a - b)[2] ?? 0, 50, 'ms')
  say('southern court opened', await south.evaluate(pressed, '[data-on*="openCourt"]'), 100, 'ms')
}
/** What opens under a finger on the map, or by itself, gets a button here. @param {unknown[]} call */
async function called(call) {
  await page.evaluate((call) => {
    const button = document.querySelector('#called') ?? document.createElement('button')
    button.id = 'called'
    button.setAttribute('data-on', JSON.stringify(call))
    document.body.append(button)
  }, call)
  return timed('#called')
}

async function toDesk() {
  for (let i = 0; i < 4; i++) await page.keyboard.press('Escape')
}
/** @param {string} words */
function type(words) {
  return page.evaluate((typed) => {
    const start = performance.now()
    const field = /** @type {HTMLInputElement} */ (document.querySelector('#window input.field'))
    field.value = typed
    field.dispatchEvent(new Event('input', { bubbles: true }))
    void document.body.offsetHeight
    return /** @type {any} */ (window).took(start)
  }, words)
}

/** Runs inside the page: scrolls the roster for two seconds as a thumb flicks it, and tells the milliseconds between frames.
 * @returns {Promise<number[]>} */
function scrollRoster() {
  const list = /** @type {HTMLElement} */ (document.querySelector('#window .roster .body'))
  list.scrollTop = 0
  return new Promise((done) => {
    /** @type {number[]} */
    const frames = []
    const began = performance.now()
    let last = 0
    const next = (/** @type {number} */ now) => {
      if (last) frames.push(now - last)
      last = now
      list.scrollTop = (now - began) * 6 // as a thumb does, however many frames are seen of it
      if (now - began < 2000) requestAnimationFrame(next)
      else done(frames)
    }
    requestAnimationFrame(next)
  })
}

/** The map under a finger: how even the frames are, what drawing costs beside them, and how soon a new map stands.
 * @param {import('playwright-core').Page} page */
async function measureMap(page) {
  await page.waitForSelector('.chart .net', { state: 'attached' }) // the prefectures, which come at leisure
  await page.evaluate(moveMap, 'spread') // once before it counts: letters that were never shown must first arrive
  await page.evaluate(moveMap, 'pinch')
  for (const kind of ['drag', 'spread', 'drag from near by', 'pinch', 'wheel', 'wheel back']) {
    let drawn = 0
    const move = async () => {
      const trace = await startTrace()
      const frames = await page.evaluate(moveMap, kind)
      drawn = await trace('RasterTask')
      return frames
    }
    const frames = await calmest(move, 70, 18)
    say(`map, ${kind}: 95 % of frames`, usualOf(frames), 18, 'ms')
    say(`map, ${kind}: longest frame`, longest(frames), 70, 'ms')
    say(`map, ${kind}: drawing in a second`, drawn, 200, 'ms')
  }
  const fresh = await page.evaluate(() =>
    Array.from({ length: 5 }, () => {
      document.getElementById('realm')?.remove()
      const start = performance.now()
      const plain = /** @type {HTMLElement} */ (document.querySelector('[data-on*="chooseMapView"]'))
      plain.click()
      void document.body.offsetHeight
      return /** @type {any} */ (window).took(start)
    }).sort((a, b) => a - b),
  )
  say('new map on the screen', fresh[2] ?? 0, 50, 'ms')
}

/** What follows is added up by the name of the work: milliseconds of a processor, whatever else this machine does. */
async function startTrace() {
  const session = await browser.newBrowserCDPSession()
  /** @type {{ name: string, ph: string, dur?: number, tdur?: number }[]} */
  const events = []
  session.on('Tracing.dataCollected', ({ value }) => events.push(.../** @type {typeof events} */ (/** @type {unknown} */ (value))))
  await session.send('Tracing.start', { transferMode: 'ReportEvents', traceConfig: { includedCategories: ['cc', 'devtools.timeline'] } })
  return async (/** @type {string} */ work) => {
    const complete = new Promise((resolve) => session.once('Tracing.tracingComplete', resolve))
    await session.send('Tracing.end')
    await complete
    await session.detach()
    return events.filter(({ name, ph }) => name === work && ph === 'X').reduce((sum, { dur = 0, tdur = dur }) => sum + tdur / 1000, 0)
  }
}

/** Runs inside the page: moves the map for a second, a step each frame, and tells the milliseconds between frames.
 * @param {string} kind @returns {Promise<number[]>} */
function moveMap(kind) {
  const land = /** @type {HTMLElement} */ (document.querySelector('#realm > .land'))
  const [x, y] = [land.clientWidth / 2, land.clientHeight / 2]
  const finger = (/** @type {string} */ type, /** @type {number} */ id, /** @type {number} */ dx, dy = 0) =>
    land.dispatchEvent(
      new PointerEvent(type, { pointerId: id, pointerType: 'touch', isPrimary: id === 1, clientX: x + dx, clientY: y + dy, bubbles: true }),
    )
  const fingers = (/** @type {string} */ type, /** @type {number} */ apart) => [finger(type, 1, -apart), finger(type, 2, apart)]
  const roll = (/** @type {number} */ deltaY) => land.dispatchEvent(new WheelEvent('wheel', { deltaY, clientX: x, clientY: y, cancelable: true }))
  const step = (/** @type {string} */ type, /** @type {number} */ way) => {
    if (kind.startsWith('drag')) finger(type, 1, 200 * Math.sin(6.28 * way), 60 * Math.sin(12.56 * way))
    else if (kind === 'spread') fingers(type, 40 * 4 ** way)
    else if (kind === 'pinch') fingers(type, 160 / 4 ** way)
    else roll(kind === 'wheel' ? -15 : 15)
  }
  return new Promise((done) => {
    /** @type {number[]} */
    const frames = []
    let began = 0
    let last = 0
    step('pointerdown', 0)
    const next = (/** @type {number} */ now) => {
      if (last) frames.push(now - last)
      last = now
      began ||= now
      step('pointermove', Math.min(1, (now - began) / 1000))
      if (now - began < 1000) return requestAnimationFrame(next)
      step('pointerup', 1)
      setTimeout(() => done(frames), 800)
    }
    requestAnimationFrame(next)
  })
}
