// Measures what a player waits for, in a real browser on a phone's screen with the processor slowed four times.
import { openBrowser } from './browser.mjs'
import { serve } from './preview.mjs'

const server = await serve({ port: 0, host: '127.0.0.1' })
const { port } = /** @type {import('node:net').AddressInfo} */ (server.address())
const browser = await openBrowser()
const context = await browser.newContext({ viewport: { width: 844, height: 390 }, deviceScaleFactor: 2, hasTouch: true, isMobile: true })
const page = await context.newPage()
const slow = await context.newCDPSession(page)
await slow.send('Emulation.setCPUThrottlingRate', { rate: 4 })

/** @param {string} what @param {number} value @param {number} most @param {string} unit */
const say = (what, value, most, unit) => console.log(`${value <= most ? '  ' : '✗ '}${what}: ${Math.round(value)} ${unit} (at most ${most})`)

const started = Date.now()
await page.goto(`http://127.0.0.1:${port}/`, { waitUntil: 'commit' })
await page.waitForSelector('.title h1')
say('title readable', Date.now() - started, 1500, 'ms')

await browser.close()
server.close()
