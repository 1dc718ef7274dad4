import { ops } from '../ops'
import { inSouth } from './south'

// Texts are written for a court in a capital, be it Peking or Nanjing. Where it has borrowed a yamen, nobody comes "to the capital", and
// no gate of the palace has a name.

const CALLED: Readonly<Record<string, string>> = {
  京中: '行在',
  京里: '行在',
  京郊: '近郊',
  京仓: '官仓',
  进京来: '到行在来',
  进京: '到行在',
  进了京: '到了行在',
  入京: '到行在',
  来京: '到行在',
  到京: '到行在',
  抵京: '到行在',
  送京: '送到行在',
  解京: '解赴行在',
  回京: '回行在',
  还京: '还行在',
  不出京: '不出行在',
  出京: '离开行在',
  出了京: '离了行在',
  出不了京: '出不了行在',
  午门: '宫门',
  东华门: '宫门',
  正阳门: '城门',
  坤宁宫: '中宫',
  乾清宫: '行殿',
  金砖: '地砖',
}
/** 南京 is another city, and 京营 another word; what the annals say of a life was in the old capital */
const WORDS = new RegExp(`史臣记曰.*|[南北两盛]京[中里仓]|(?:${Object.keys(CALLED).join('|')})(?![师城畿营口仓里中])`, 'g')

export const borrowsSeat = (): boolean => inSouth() && (ops.seatProvince?.() ?? '南直隶') !== '南直隶'
export const asHere = (text: string): string => (borrowsSeat() ? text.replace(WORDS, (words) => CALLED[words] ?? words) : text)
