// Looks at the game's own screens in a real browser, on a phone and on a desk, and checks what an eye would miss:
//   npm run look [-- screen …] [--small] [--wide] [--large] [--upright] [--turned]
// --small takes a small phone along, --wide a large screen; --large is the player's largest letters.
// Pictures go to tools/shots/. A screen is a road in tools/roads.mjs: what a finger does from the title to get there.
import { mkdirSync } from 'node:fs'
import { audit } from './audit.mjs'
import { openBrowser } from './browser.mjs'
import { serve } from './preview.mjs'
import { ROADS } from './roads.mjs'

const args = process.argv.slice(2)
const has = (/** @type {string} */ flag) => args.includes(`--${flag}`)
const wanted = args.filter((arg) => !arg.startsWith('--'))
const upright = has('upright') || has('turned')
const SCREENS = upright
  ? [['upright', 390, 844]]
  : [['phone', 844, 390], ['desk', 1440, 900], ...(has('small') ? [['small', 667, 375]] : []), ...(has('wide') ? [['wide', 2560, 1440]] : [])]
const OUT = 'tools/shots'
mkdirSync(OUT, { recursive: true })

const server = await serve({ port: 0, host: '127.0.0.1' })
const { port } = /** @type {import('node:net').AddressInfo} */ (server.address())
const browser = await openBrowser()

for (const [kind, width, height] of /** @type {[string, number, number][]} */ (SCREENS)) {
  const touch = width < 1000
  for (const [name, road] of Object.entries(ROADS)) {
    if (wanted.length && !wanted.includes(name)) continue
    const context = await browser.newContext({ viewport: { width, height }, deviceScaleFactor: touch ? 2 : 1, hasTouch: touch, isMobile: touch })
    const page = await context.newPage()
    page.on('pageerror', (error) => console.log(`${name} ${kind}: ${error.message}`))
    page.on(
      'console',
      (message) => message.type() === 'error' && !message.text().includes('404') && console.log(`${name} ${kind}: ${message.text()}`),
    )
    try {
      await page.goto(`http://127.0.0.1:${port}/`)
      if (has('upright')) await page.evaluate(() => localStorage.setItem('mzcz_orient', 'portrait'))
      await road(page)
      if (has('large')) {
        await page.addStyleTag({ content: ':root { font-size: 18px !important }' })
        await page.evaluate(() => window.dispatchEvent(new Event('resize')))
      }
      await page.waitForTimeout(500)
      await page.screenshot({ path: `${OUT}/${name}-${kind}.png` })
      const found = await page.evaluate(audit)
      console.log(`${name} ${kind}${found ? `\n  ${found}` : ''}`)
    } catch (error) {
      console.log(`${name} ${kind}: ${/** @type {Error} */ (error).message.split('\n')[0]}`)
      await page.screenshot({ path: `${OUT}/${name}-${kind}.png` })
    }
    await context.close()
  }
}
await browser.close()
server.close()
