// Measures what a player waits for, in a real browser on a phone's screen with the processor slowed four times.
import { gzipSync } from 'node:zlib'
import { openBrowser } from './browser.mjs'
import { longReign } from './long-reign.mjs'
import { serve } from './preview.mjs'
import { press } from './roads.mjs'

const server = await serve({ port: 0, host: '127.0.0.1' })
const { port } = /** @type {import('node:net').AddressInfo} */ (server.address())
const browser = await openBrowser()
const context = await browser.newContext({ viewport: { width: 844, height: 390 }, deviceScaleFactor: 2, hasTouch: true, isMobile: true })
const page = await context.newPage()
const slow = await context.newCDPSession(page)
await slow.send('Emulation.setCPUThrottlingRate', { rate: 4 })

/** @param {string} what @param {number} value @param {number} most @param {string} unit */
const say = (what, value, most, unit) => console.log(`${value <= most ? '  ' : '✗ '}${what}: ${Math.round(value)} ${unit} (at most ${most})`)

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
await page.waitForSelector('.title h1')
say('title readable', Date.now() - started, 1500, 'ms')
await page.waitForLoadState('networkidle')
say('title fetched', (await Promise.all(fetched)).reduce((sum, size) => sum + size, 0) / 1024, 300, 'KB')

// A reign of seventeen years, continued from the title; leaving the page writes it at once.
await page.evaluate(
  (reign) => {
    localStorage.setItem('mzcz_privacy', 'v1')
    localStorage.setItem('mzcz_save', reign)
  },
  JSON.stringify(longReign(540_000)),
)
await page.reload()
await page.waitForSelector('.title .way')
const continued = Date.now()
await press(page, '继续')
await page.waitForSelector('body[data-screen="desk"]')
say('long reign loaded', Date.now() - continued, 1500, 'ms')
const redraws = await page.evaluate(() =>
  Array.from({ length: 9 }, () => {
    const fold = /** @type {HTMLElement} */ (document.querySelector('[data-on*="foldTodo"]'))
    const start = performance.now()
    fold.click()
    void document.body.offsetHeight
    return performance.now() - start
  }).sort((a, b) => a - b),
)
say('main screen redrawn', redraws[4] ?? 0, 50, 'ms')
const saves = await page.evaluate(() =>
  Array.from({ length: 9 }, () => {
    document.dispatchEvent(new Event('pointerdown'))
    const start = performance.now()
    window.dispatchEvent(new Event('pagehide'))
    return performance.now() - start
  }).sort((a, b) => a - b),
)
say('long reign saved', saves[4] ?? 0, 150, 'ms')

await browser.close()
server.close()
