import { guard } from '../guard'
import type { RewardedVideo } from '../platform'
import type { Channel } from './channels'
import type { Showing, Video } from './request'

// A video of the host. One that does not load is tried again. Once it is on the screen only its own word ends it, or the
// player's return without that word.

const PAUSE = 1500
const BACK = 3000
/** A page that disappears so soon is covered by the video; later it is the player who looks elsewhere. */
const COVERING = 2000
export const UNCONFIRMED = 'back in the game, and no word of the video'

export function hostedVideo({ tries, patience, showsUnloaded }: Channel, { shown, failing, ended }: Showing): Video {
  const left = [...tries]
  /** the try that counts: what an earlier one still reports is old */
  let current: RewardedVideo | 'made' | null = null
  let timer = 0
  let opening = false
  /** when it came on the screen */
  let since = 0

  function attempt(): void {
    const make = left.shift()!
    let mine: typeof current = 'made'
    current = mine
    const counts = (): boolean => current === mine
    const failed = (error: unknown): void => {
      if (!counts() || since) return
      failing(error)
      putAway()
      if (left.length) timer = window.setTimeout(attempt, PAUSE)
      else ended(false, 'fail')
    }
    const play = async (): Promise<void> => {
      const video = make()
      mine = current = video
      video.onError?.(failed)
      video.onClose((result) => {
        if (counts()) ended(!!result?.isEnded, result?.isEnded ? 'ended' : 'closed')
      })
      await loaded(video).catch((error) => {
        if (!showsUnloaded) throw error
      })
      if (!counts()) return
      opening = true
      try {
        await video.show()
      } catch {
        if (!counts() || since) return
        await video.load?.()
        if (counts()) await video.show()
      }
      if (counts()) onScreen()
    }
    timer = window.setTimeout(() => failed(`load/show hang ${patience / 1000}s`), patience)
    play().catch(failed)
  }
  function onScreen(): void {
    if (since) return
    since = Date.now()
    clearTimeout(timer)
    shown()
  }
  function putAway(): void {
    clearTimeout(timer)
    opening = false
    const video = current
    current = null
    if (typeof video === 'object') guard('video', () => video?.destroy?.())
  }

  // ---- is he back?

  let covers = false
  let back = 0
  function pageTurned(): void {
    if (!document.hidden) return covers ? isBack() : undefined
    clearTimeout(back)
    back = 0
    if (opening) onScreen() // some hosts say so only when it is over
    covers ||= !!since && Date.now() - since < COVERING
  }
  /** A press that reaches the page says so too. */
  function isBack(): void {
    if (!since || back) return
    back = window.setTimeout(() => {
      failing(UNCONFIRMED)
      ended(false, 'fail')
    }, BACK)
  }

  return {
    start() {
      document.addEventListener('visibilitychange', pageTurned)
      for (const press of PRESSES) document.addEventListener(press, isBack, true)
      attempt()
    },
    stop() {
      clearTimeout(back)
      document.removeEventListener('visibilitychange', pageTurned)
      for (const press of PRESSES) document.removeEventListener(press, isBack, true)
      putAway()
    },
  }
}
const PRESSES = ['pointerdown', 'keydown'] as const

/** Hosts announce it by an event, by a promise, or not at all. */
function loaded(video: RewardedVideo): Promise<unknown> {
  return new Promise<unknown>((ready, failed) => {
    video.onLoad?.(() => ready(null))
    const loading = video.load?.()
    if (loading) loading.then(ready, failed)
    else if (!video.load || !video.onLoad) ready(null)
  })
}
