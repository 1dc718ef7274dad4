import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Browser } from 'playwright-core'
import { build } from 'vite'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { audit } from '../tools/audit.mjs'
import { openBrowser } from '../tools/browser.mjs'
import { serve } from '../tools/preview.mjs'
import { press, ROADS } from '../tools/roads.mjs'
import { STORY_PAGES } from '../www/core/reign/story-pages'
import { listenTo } from './listener'

// The built game in a real browser, once on a phone and once on a desk: what a simulated page cannot tell.

let browser: Browser
let address: string
let close = (): void => {}

beforeAll(async () => {
  vi.useRealTimers() // a browser waits for nobody's clock
  const folder = mkdtempSync(join(tmpdir(), 'shuangjie-'))
  await build({ configFile: 'vite.config.ts', logLevel: 'error', build: { outDir: folder, emptyOutDir: true } })
  const server = await serve({ port: 0, host: '127.0.0.1' }, folder)
  address = `http://127.0.0.1:${(server.address() as { port: number }).port}/`
  browser = await openBrowser()
  close = () => {
    server.close()
    rmSync(folder, { recursive: true })
  }
})
afterAll(async () => {
  await browser?.close()
  close()
})

test.each([
  ['a phone', { viewport: { width: 844, height: 390 }, hasTouch: true, isMobile: true }],
  ['a desk', { viewport: { width: 1440, height: 900 } }],
])('on %s a reign is begun, left and gone on with', { timeout: 60_000 }, async (_, screen) => {
  const context = await browser.newContext(screen)
  const page = await context.newPage()
  const wrong: string[] = []
  page.on('pageerror', (error) => wrong.push(error.message))
  page.on('console', (message) => message.type() === 'error' && !message.text().startsWith('Failed to load') && wrong.push(message.text()))
  // a picture or a sound may be missing: its box stands, and the game is silent
  page.on('response', (answer) => answer.status() >= 400 && !/portraits|illu|audio/.test(answer.url()) && wrong.push(answer.url()))

  await page.goto(address)
  await ROADS.main!(page)
  const silver = page.getByTitle(/国库太仓/)
  const before = await silver.textContent()
  expect(before).toMatch(/\d+万/)
  await press(page, '还宫')
  await press(page, '存档后回主界面')
  await page.reload()
  await press(page, '继位·继续')
  expect(await silver.textContent()).toBe(before)

  expect(wrong).toEqual([])
  await context.close()
})

const PHONE = { hasTouch: true, isMobile: true }
test.each([
  ['the next memorial', 'receipt', { ...PHONE, viewport: { width: 667, height: 375 } }],
  ['the next memorial', 'receipt', { viewport: { width: 1100, height: 720 } }],
  ['a crisis', 'crisis', { ...PHONE, viewport: { width: 844, height: 390 } }],
  ['a crisis', 'crisis', { viewport: { width: 1440, height: 900 } }],
  ['a province that is opened beneath them', 'province', { ...PHONE, viewport: { width: 844, height: 390 } }],
])('words in passing hide neither the answers nor a line of %s', { timeout: 60_000 }, async (_, road, screen) => {
  const context = await browser.newContext(screen)
  await context.addInitScript(() => {
    const { setTimeout } = window
    const brief = (does: () => void, ms = 0) => (ms < 2000 ? setTimeout(does, ms) : 0) // a slow machine finds the words still there
    Object.assign(window, { setTimeout: brief })
  })
  const page = await context.newPage()
  await page.goto(address)
  await ROADS[road]!(page)
  await page.locator('#notice > *').waitFor()
  await page.evaluate(async () => {
    await document.fonts.ready
    for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame) // the words are laid before a frame is seen
  })
  const apart = await page.evaluate(() => {
    const [words, text] = ['#notice > *', '#window .body, .land-panel .body'].map((part) => document.querySelector(part)!.getBoundingClientRect())
    return words!.right <= text!.left || words!.top >= text!.bottom
  })
  expect([apart, (await page.evaluate(audit)).match(/hidden:.*/)]).toEqual([true, null])
  await context.close()
})

test.each(['main', 'southern'])('the smallest phone shows all of the main screen in the largest letters (%s)', { timeout: 60_000 }, async (road) => {
  const context = await browser.newContext({ ...PHONE, viewport: { width: 568, height: 320 } })
  const page = await context.newPage()
  await page.goto(address)
  await page.evaluate(() => localStorage.setItem('mzcz_prefs', '{"fontSize":2}'))
  await ROADS[road]!(page)
  const beyond = await page.evaluate(async () => {
    await document.fonts.ready
    for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame)
    return [...document.querySelectorAll('#desk > :not(.side) button, #notice > *')].flatMap((element) => {
      const { width, left, top, right, bottom } = element.getBoundingClientRect()
      return width && (left < 0 || top < 0 || right > innerWidth || bottom > innerHeight) ? [element.textContent] : []
    })
  })
  expect([await page.evaluate(() => document.documentElement.dataset.letters), beyond]).toEqual(['2', []])
  await context.close()
})

/** a window that is a text: its name, and then the text itself */
const text = (name: string): RegExp => new RegExp(`${name}（.{30,}）`)

test('by keys and ear alone, from the title to the first court: each page and window is heard, and no press loses his place', async () => {
  const context = await browser.newContext({ viewport: { width: 1440, height: 900 } })
  const page = await context.newPage()
  await page.goto(address)
  const { hear, goTo, enter } = await listenTo(page)
  await expect.poll(hear).toMatch(text('玩家须知·隐私与适龄'))
  await goTo(/同意，入局/)
  await enter(/霜阶残烛 开局 新的轮回/)
  for (const [first] of STORY_PAGES) await enter(new RegExp(`（${first}`))
  await enter(/选择你的江山/)
  await goTo(/中兴之主/)
  await enter(/天命所归·掷签问卜.*（.*级.*级.*级/)
  const way: [answer: RegExp, opens: RegExp][] = [
    [/领受天命/, text('登基第一案·魏忠贤')],
    [/雷霆手段/, text('老奴有几句话')],
    [/朕记下了/, text('第一件事·认清案头六本账')],
    [/登基亲政/, text('简在帝心·三臣引见')],
    [/简拔此人/, text('登极·先帝遗匣')],
    [/朕知道了/, /本季三件事 .*常朝未议/],
  ]
  for (const [answer, opens] of way) {
    await goTo(answer)
    await enter(opens)
  }
  await enter(text('登基首季·帝业初基'))
  await goTo(/朕知道了/)
  await enter(/（.+票拟曰/)
  await context.close()
})

test('by keys alone to the third quarter, where a general is appointed; no press leads nowhere, and a restart goes on', async () => {
  const context = await browser.newContext({ viewport: { width: 1440, height: 900 } })
  const page = await context.newPage()
  await page.goto(address)
  await ROADS.main!(page)
  const { hear, press: key, goTo, enter, counted } = await listenTo(page)
  const shows = (what: string): Promise<boolean> => page.locator(what).first().isVisible()
  const isWayOn = (): Promise<boolean> =>
    page.evaluate(() => {
      const way = document.activeElement
      // a battle that he leads himself is played on a page of its own
      return !!way?.matches('.answer:not([aria-disabled=true]), .main:not([aria-disabled=true])') && !/亲赴战阵/.test(way.textContent!)
    })
  await goTo(/常朝未议/)
  while (!(await page.locator('.season').textContent())?.includes('秋') || (await shows('#window .sheet'))) {
    if (await shows('#window .sheet, #stage > *')) while (!(await isWayOn())) await key('Tab')
    else if (await shows('.seal.ready')) await goTo(/季末结算/)
    else if (!/常朝未议/.test(await hear())) await goTo(/常朝未议/)
    await enter(/./)
  }
  expect(await hear()).toMatch(/常朝未议/)
  await goTo(/军务/)
  await enter(/兵马/)
  await goTo(/九边/)
  await enter(/九边防务/)
  const before = counted()
  await goTo(/任命镇守总兵/)
  await enter(/廷推/)
  await goTo(/任命.*：才.*，忠/)
  await enter(/九边防务/)
  expect(counted() - before).toBeLessThanOrEqual(15)
  await page.reload()
  await goTo(/继续|继位/)
  await enter(/./)
  await expect.poll(() => page.locator('.season').textContent()).toContain('秋')
  await context.close()
})

test('from the map, 陕西 is chosen an envoy for its relief with ten keys, and he stays chosen', async () => {
  const context = await browser.newContext({ viewport: { width: 1440, height: 900 } })
  const page = await context.newPage()
  await page.goto(address)
  await ROADS.main!(page)
  const { news, press: key, goTo, enter, counted } = await listenTo(page)
  await goTo(/大明舆图/)
  const before = counted()
  while (!/陕西/.test(await news())) await key('ArrowLeft')
  await enter(/陕西$/)
  await goTo(/赈灾/)
  await enter(/陕西·赈灾/)
  await goTo(/钦差/)
  await enter(/钦差.*·已选/)
  expect(counted() - before).toBeLessThanOrEqual(10)
  expect(await news()).toMatch(/有钦差.*预估到民/)
  await context.close()
})
