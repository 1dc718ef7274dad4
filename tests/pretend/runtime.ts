import type { AppRuntime } from '../../www/core/platform'
import { PretendedVideos } from './videos'

// The app runtime on phones, as far as the game uses it. It announces itself when `start` is called, before or after
// the page has loaded, and remembers what the game did to it.
export class PretendedRuntime implements AppRuntime {
  os = { name: 'Android' }
  storage: unknown = {}
  fullscreen = false
  hasQuit = false
  /** what was called on the activity's window, with its arguments */
  invoked: [method: string, ...args: unknown[]][] = []
  videos = Object.assign(new PretendedVideos(), { hidesPage: true })
  #handlers: Record<string, (() => void)[]> = { backbutton: [], resume: [] }

  navigator? = {
    setFullscreen: (on: boolean) => {
      this.fullscreen = on
    },
  }
  key? = { addEventListener: (name: 'backbutton', handler: () => void) => void this.#handlers[name]!.push(handler) }
  globalEvent? = { addEventListener: (name: 'resume', handler: () => void) => void this.#handlers[name]!.push(handler) }
  ad?: AppRuntime['ad'] = { createRewardedVideoAd: (request) => this.videos.create(request) }
  runtime? = {
    quit: () => {
      this.hasQuit = true
    },
  }
  android? = {
    runtimeMainActivity: () => 'activity',
    invoke: (target: unknown, method: string, ...args: unknown[]) => {
      this.invoked.push([method, ...args])
      return `${target}.${method}`
    },
    setAttribute: (_target: unknown, name: string, value: unknown) => void this.invoked.push([name, value]),
  }

  start(): void {
    host.plus = this
    document.dispatchEvent(new Event('plusready'))
  }
  pressBack(): void {
    for (const handler of this.#handlers.backbutton!) handler()
  }
  /** the app comes back to the front */
  resume(): void {
    this.fullscreen = false // the system shows its bars again
    for (const handler of this.#handlers.resume!) handler()
  }
}

const host = globalThis as { plus?: AppRuntime }
export function leaveRuntime(): void {
  delete host.plus
}
