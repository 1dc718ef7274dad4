import type { Markup } from '../markup'
import { ops } from '../ops'

/** What needs a rewarded video keeps its place, and shows where one can be watched. */
export const ifVideos = (offer: Markup): Markup | false => !!ops._adChanLive?.() && offer
