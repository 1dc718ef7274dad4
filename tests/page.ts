import { afterAll, beforeAll, vi } from 'vitest'
import { seedWith } from '../www/core/random'
import { fillFrames } from './in-person'
import { closeApp, watchPage } from './player'
import { leaveContainer } from './pretend/container'
import { leaveDatabase } from './pretend/database'
import { leaveRuntime } from './pretend/runtime'
import { pretendStore } from './pretend/store'
import { startCounting } from './someone'

// All test files share one page. Each plays on a device of its own, and what it leaves behind, such as a merged save,
// does not happen in the next.
// A file that is saved is followed like any link here, and the page would be gone for all tests after this one.
HTMLAnchorElement.prototype.click = function (this: HTMLAnchorElement) {
  if (!this.download) HTMLElement.prototype.click.call(this)
}
seedWith(1)
startCounting()
watchPage()
pretendStore()
/** what the modules offer that this file has imported: nobody inherits what a test has put in its place */
let offered: object = {}
let table: object = {}
beforeAll(async () => {
  table = (await import('../www/core/ops')).ops
  offered = { ...table }
})
afterAll(() => {
  Object.assign(table, offered)
  closeApp()
  fillFrames()
  leaveContainer()
  leaveDatabase()
  leaveRuntime()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
  vi.resetModules() // nor a debate that was only written for it
})
