import type { RewardedVideo } from '../../www/core/platform'

// The rewarded videos of a host, and what may become of one: it is seen to its end, closed early, there is nothing to play,
// it goes without a word, its word comes when nobody waits any more, or the app is killed before the game has heard it out.

export const ENDINGS = ['seen', 'closed', 'nothing', 'silent', 'late', 'killed'] as const
export type Ending = (typeof ENDINGS)[number]

export class PretendedVideos {
  /** how the next one ends */
  next: Ending = 'seen'
  /** milliseconds until it has loaded, how long it plays, and until a late word comes */
  loading = 800
  length = 30_000
  lateness = 10_000
  /** a phone's app puts the game to sleep meanwhile; a container lays the video over it */
  hidesPage = false
  /** what was asked for, in order */
  asked: object[] = []
  /** it comes on the screen and leaves it */
  onScreen: (playing: boolean) => void = () => {}
  /** the ad network knows that it was seen to its end, whatever the game hears */
  onWatched: (request: object) => void = () => {}
  /** the app is gone at once */
  kill: () => void = () => {}

  create = (request: object): RewardedVideo => {
    this.asked.push(request)
    const ending = this.next
    let onError = (_: unknown): void => {}
    let onClose = (_: { isEnded: boolean }): void => {}
    return {
      load: () =>
        new Promise((ready, failed) => {
          setTimeout(() => {
            if (ending !== 'nothing') return ready(undefined)
            const error = { errMsg: 'no fill', errCode: 200001 }
            onError(error) // hosts report it twice
            failed(error)
          }, this.loading)
        }),
      show: async () => {
        if (ending === 'nothing') throw { errMsg: 'no fill', errCode: 200001 }
        this.#cover(true)
        setTimeout(() => {
          if (ending !== 'closed') this.onWatched(request)
          this.#end(ending, (result) => onClose(result))
        }, this.length)
      },
      onError: (handler) => {
        onError = handler
      },
      onClose: (handler) => {
        onClose = handler
      },
      destroy: () => {}, // what was on its way still comes
    }
  }

  #end(ending: Ending, close: (result: { isEnded: boolean }) => void): void {
    this.#cover(false)
    if (ending === 'late') setTimeout(() => close({ isEnded: true }), this.lateness)
    else if (ending === 'killed') this.#killOnceMarked(() => close({ isEnded: true }))
    else if (ending !== 'silent') close({ isEnded: ending === 'seen' })
  }
  #cover(playing: boolean): void {
    this.onScreen(playing)
    if (!this.hidesPage) return
    Object.defineProperty(document, 'hidden', { value: playing, configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  }
  /** The game notes that the video was watched, and nothing after that reaches the store. */
  #killOnceMarked(close: () => void): void {
    const store = localStorage
    const put = store.setItem.bind(store)
    let marked = false
    const refuse = (): never => {
      throw new Error('the app is gone')
    }
    const dying = {
      setItem(key: string, text: string) {
        if (marked) refuse()
        put(key, text)
        marked = text.includes('"ended":1')
      },
      removeItem: refuse,
      getItem: store.getItem.bind(store),
      key: store.key.bind(store),
      get length() {
        return store.length
      },
    }
    Object.defineProperty(globalThis, 'localStorage', { value: dying, configurable: true, writable: true })
    close()
    this.kill()
    Object.defineProperty(globalThis, 'localStorage', { value: store, configurable: true, writable: true })
  }
}
