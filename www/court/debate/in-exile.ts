import { ops } from '../../core/ops'
import { inSouth } from '../../core/reign/south'

// The debates are written for a court in a capital. Where it has borrowed a yamen, nobody comes "to the capital".

const CALLED: Readonly<Record<string, string>> = {
  乾清宫: '行宫',
  东华门: '后门',
  上天坛: '登坛',
  京中: '行在',
  京里: '行在',
  进京来: '到行在来',
  进京: '到行在',
  入京: '到行在',
  来京: '到行在',
  到京: '到行在',
  回京: '回行在',
  出京: '离开行在',
  出了京: '离了行在',
}
const WORDS = new RegExp(Object.keys(CALLED).join('|'), 'g')

export const asHere = (text: string): string => (inSouth() && ops.seatProvince() !== '南直隶' ? text.replace(WORDS, (word) => CALLED[word]!) : text)
