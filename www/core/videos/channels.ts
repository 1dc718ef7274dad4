import { appRuntime, container, type RewardedVideo } from '../platform'
import { store } from '../store'

// Where a video can come from: the mini-game container, the app runtime, or in a plain browser a demonstration.

export interface Channel {
  /** each try makes a video of its own; the later ones may ask another unit */
  tries: readonly (() => RewardedVideo)[]
  /** how long one try may load */
  patience: number
  /** it shows what it says it could not load */
  showsUnloaded?: true
}

declare global {
  interface ImportMeta {
    readonly env: Readonly<Record<string, string | undefined>>
  }
}
/** The units belong to whoever publishes the game, and are given to the build. */
const UNIT = import.meta.env.VITE_TAP_UNIT ?? ''
const UNIT_UPRIGHT = import.meta.env.VITE_TAP_UNIT_UPRIGHT ?? ''
const PLACEMENT = import.meta.env.VITE_APP_PLACEMENT ?? ''

export function containerChannel(): Channel | null {
  const host = container()
  if (!host?.createRewardedVideoAd) return null
  const upright = document.body.classList.contains('portrait-mode')
  const units = upright ? [UNIT_UPRIGHT, UNIT] : [UNIT, UNIT_UPRIGHT]
  const asked = units.filter((unit, i) => unit || (!i && !units[1]))
  return {
    tries: asked.flatMap((adUnitId) => Array(2).fill(() => host.createRewardedVideoAd!({ adUnitId }))),
    patience: 25_000,
    showsUnloaded: true,
  }
}

export function appChannel(): Channel | null {
  const ad = appRuntime()?.ad
  if (!ad?.createRewardedVideoAd) return null
  const urlCallback = { userId: _adUid(), extra: `w${stamp()}` }
  return { tries: [() => ad.createRewardedVideoAd!({ adpid: PLACEMENT, urlCallback })], patience: 90_000 }
}

const stamp = (): string => Date.now().toString(36) + Math.random().toString(36).slice(2, 8)

/** Under this name the ad network reports to the publisher what was watched on this device. */
function _adUid(): string {
  const known = store.get('mzcz_ad_uid')
  if (known) return known
  const made = `u${stamp()}`
  return store.put('mzcz_ad_uid', made) ? made : 'u0'
}

/** In the app runtime, also before it has announced itself. */
export const inApp = (): boolean => !!appRuntime() || /html5plus/i.test(navigator.userAgent)

/** A rewarded video can be watched here: whatever is offered for one asks this whenever it is drawn. */
export const _adChanLive = (): boolean => !!container() || !!appRuntime()?.ad?.createRewardedVideoAd || !inApp()
