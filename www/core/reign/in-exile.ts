import { ops } from '../ops'
import { inSouth } from './south'

// Texts are written for a court in a capital, be it Peking or Nanjing. Where it has borrowed a yamen, nobody comes "to the capital".

const CALLED: Readonly<Record<string, string>> = {
  京中: '行在',
  京里: '行在',
  进京来: '到行在来',
  进京: '到行在',
  入京: '到行在',
  来京: '到行在',
  到京: '到行在',
  回京: '回行在',
  不出京: '不出行在',
  出京: '离开行在',
  出了京: '离了行在',
}
/** 南京 is another city, and 京营 another word */
const WORDS = new RegExp(`[南北两盛]?(?:${Object.keys(CALLED).join('|')})(?![师城畿营口里中])`, 'g')

export const borrowsSeat = (): boolean => inSouth() && (ops.seatProvince?.() ?? '南直隶') !== '南直隶'
export const asHere = (text: string): string => (borrowsSeat() ? text.replace(WORDS, (words) => CALLED[words] ?? words) : text)
