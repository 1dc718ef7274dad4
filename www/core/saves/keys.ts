import { southernScenario } from '../reign/south'
import { reigning } from '../state'

// The two campaigns keep their saves apart, so that neither overwrites the other.
export const _nmOn = (): boolean => reigning() && southernScenario()

const family = (southern: boolean): string => (southern ? 'mzcz_nm_' : 'mzcz_')
export const _kMain = (southern = _nmOn()): string => `${family(southern)}save`
/** the last main save of the quarter before */
export const _kBak = (southern = _nmOn()): string => `${family(southern)}save_bak`
/** written by older versions only */
export const _kBak2 = (southern = _nmOn()): string => `${family(southern)}save_bak2`
export const _kSlots = (southern = _nmOn()): string[] => [1, 2, 3].map((n) => `${family(southern)}slot_${n}`)
/** the last finished reign */
export const _kPrev = (southern = _nmOn()): string => `${family(southern)}prev`
/** the main save, while the last finished reign stands in its place */
export const _kWaiting = (southern = _nmOn()): string => `${family(southern)}save_waits`
/** the reign that another one took the place of; one key for both campaigns */
export const SAVE_PREV = 'mzcz_save_prev'
export const REWIND = 'mzcz_rewind'

/** holds a text while it is being written under the key itself */
export const aside = (key: string): string => `${key}_tmp`
export const isAside = (key: string): boolean => key.endsWith('_tmp')
