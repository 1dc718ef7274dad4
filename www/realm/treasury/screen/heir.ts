import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { inSouth } from '../../../core/reign/south'
import { shownDeed } from '../../../core/shell/deed'
import { S } from '../../../core/state'
import { isOfHouse, princeAge, recalling } from '../../../family/children/house'
import type { PrinceRecord } from '../../../family/person'
import { placeHeld } from '../../map/held'

/** The eldest son of the history, who counts while no heir is named. */
const FIRSTBORN = '朱慈烺'

/** An heir in Nanjing sends money, and is there when the capital falls. */
export function heir(): Markup | undefined {
  if (inSouth()) return
  if (S.flags.taiziNJ) return regency()
  const fit = ops._jianGuoHeir()
  return fit ? departure(fit) : html`<p class="read">${whyNobody()}</p>`
}

function regency(): Markup {
  const regent = ops._njWho()
  if (!regent || regent.dead) return html`<p class="read down">监国之君已不在，江南节余停。</p>`
  const seat = placeHeld('应天府') ? '监国南京，江南' : '监国。南京既陷，监国府搬到了江船上，江南未陷州县的'
  return html`<p class="read">${regent.name}${seat}赋税由监国府简拔能吏厘定，每季节余<b>八</b>万两解送京师。国本既固，缓急可恃——万一社稷有变，大明犹有续统之地。</p>
    <div class="twos">${shownDeed(on('jianGuoBack'), { name: recalling(regent), hint: '召还则江南节余即止，文官+2——父子天性，人伦所在' })}</div>`
}

function departure(prince: PrinceRecord): Markup {
  const { name } = prince
  const price = { treasury: S.flags.gbGroom ? 15 : 30 }
  return html`<p class="read">${name}今年${princeAge(prince)}岁，国之储贰。京师四战之地，一旦有警，南中须有人收揽人心、重整旗鼓。江南每季节余八万两解京；万一社稷有变，大明犹有续统之地。</p>
    <div class="twos">${shownDeed(on('jianGuo'), { name: `遣${name}赴南京监国`, price, hint: '皇威-5 · 文官-4', whyNot: !placeHeld('应天府') ? '南京已陷，监国无处开府——先图克复。' : S.treasury < price.treasury && `营建行在、简选僚属，至少需库银${price.treasury}万。` })}</div>`
}

function whyNobody(): string {
  const prince = S.princes.find(({ id, name }) => (S.flags.taizi ? id === S.flags.taizi : name === FIRSTBORN))
  if (!prince && S.princes.some(isOfHouse)) return '储位未定——先去东宫建储，再议监国。'
  if (!prince) return S.haremLadies.some(({ dead }) => !dead) ? '皇长子尚未降生——宜幸后宫，以续胤嗣。' : '六宫尚虚——先去后宫选秀纳妃，再问胤嗣。'
  if (!isOfHouse(prince) || prince.fiefed) return '国本虚位——先去东宫议储，再议监国。'
  const age = princeAge(prince)
  return `${prince.name}${age < 1 ? '尚在襁褓，' : `今方${age}岁，冲龄`}未堪国事——待年逾十四，可遣赴南京监国，以固国本。`
}
