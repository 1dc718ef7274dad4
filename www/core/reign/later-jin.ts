import { marked } from '../marks'
import { fledSouth, southernScenario } from './south'

// What the enemy beyond the wall calls his realm.

export const isQing = (): boolean => marked('qing')
/** He has lost Liaodong, or his old home behind it: whoever takes Peking after that, it is not he. */
export const jinFled = (): boolean => marked('liaoRetaken', 'jianzhouFallen')
/** who holds what was lost with the capital */
export const northTaker = (): 'qing' | 'daxi' => (fledSouth() && jinFled() ? 'daxi' : 'qing')
export const jinName = (): string => (isQing() || southernScenario() ? '清' : '后金')

/** The king of Korea has knelt to the north: tribute comes no more as a matter of course, until somebody frees it. */
export const koreaKneels = (): boolean => marked('_siyiHist_1637_朝鲜') && !marked('koreaFreed')
