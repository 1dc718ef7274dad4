import { guard, log } from '../guard'
import { goOn } from '../shell/questions'
import { appChannel, containerChannel, inApp } from './channels'
import { demonstrate } from './demonstration'
import { hostedVideo } from './hosted'
import { hideStrip, showStrip } from './strip'

// One video at a time, through whatever the host offers, and one answer to whoever asked for it.

export type Answer = (watched: boolean, reason: string) => void

/** Each way of showing a video tells the request what becomes of it, and can be called off. */
export interface Showing {
  /** it covers the game */
  shown: () => void
  /** an error that another try may still mend */
  failing: (error: unknown) => void
  ended: Answer
}
export interface Video {
  start: () => void
  stop: () => void
}

let end: Answer | null = null

function rewarded(slot: string, answer: Answer): void {
  if (MZCZ_ADS._busy) return answer(false, 'busy')
  Object.assign(MZCZ_ADS, { _busy: true, _lastErr: null })
  const video = through({
    shown: hideStrip,
    failing(error) {
      MZCZ_ADS._lastErr = error
      log('video', error)
    },
    ended: (watched, reason) => mine(watched, reason),
  })
  const mine: Answer = (watched, reason) => {
    if (end !== mine) return
    end = null
    MZCZ_ADS._busy = false
    hideStrip()
    guard('video', video.stop)
    guard(slot, () => answer(watched, reason))
    goOn()
  }
  end = mine
  video.start()

  function through(showing: Showing): Video {
    const channel = containerChannel() ?? appChannel()
    if (!channel) return inApp() ? noVideo(showing) : demonstrate(showing)
    showStrip()
    return hostedVideo(channel, showing)
  }
}
const cancel = (): void => end?.(false, 'cancel')

export const MISSING = 'no component for videos'
const noVideo = ({ failing, ended }: Showing): Video => ({
  start() {
    failing(MISSING)
    ended(false, 'fail')
  },
  stop() {},
})

export const MZCZ_ADS = {
  /** a video loads or plays: whoever opens windows by himself waits */
  _busy: false,
  /** what the host said last in this request */
  _lastErr: null as unknown,
  rewarded,
  cancel,
}
