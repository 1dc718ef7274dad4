import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { html, type Markup, on } from '../../../core/markup'
import { S } from '../../../core/state'
import { governedProvinces } from '../governed'
import { ordered, shownDeed } from './deeds'

export const grain =
  (): Markup => html`<p class="note">四方丰歉不一，仰漕仓移粟相济。每拨一处：发粮二十万石、转输折耗四万石——该省动乱−8、民心+1。陈粮日积则霉蛀，粟贵流通。</p>
  <div class="twos">${_tiaoliangRows()}${purchase()}${ordered('huguan')}${sale()}</div>`

/** The four most restless provinces can be sent grain. */
export function _tiaoliangRows(): Markup {
  const restless = governedProvinces()
    .filter(([, { offmap }]) => !offmap)
    .sort(([, a], [, b]) => b.unrest - a.unrest)
    .slice(0, 4)
  if (!restless.length) return html`<p class="note">四方粗安，无可调之处。</p>`
  return html`${restless.map(([name]) => ordered(`tiao|${name}`))}`
}

function purchase(): Markup {
  const { y, n } = S.flags.diliangY ?? {}
  const bought = y === S.year ? (n ?? 0) : 0
  const cost = Math.min(36, 12 + 4 * bought)
  return shownDeed(on('diliang'), {
    name: '以银籴粮',
    terms: `国库−${cost}万`,
    hint: `漕粮+10万石 · 今岁已籴${bought}回——岁内每籴一回，市价腾贵、下次银价+4万；新岁市价自平`,
    whyNot: S.treasury < cost && `国库不足 ${cost} 万两——籴粮之费未备。`,
  })
}
function sale(): Markup {
  const done = S.flags._tiaoQ === stampNow()
  const price = S.grain > 150 ? 8 : 6
  return shownDeed(on('tiaoliangSell'), {
    name: '粜粮济库',
    terms: '粮−10万石',
    hint: done
      ? '本季已粜——市上粮多价贱，再粜伤农，新季再粜'
      : `国库+${price}万 · 每季一次——陈粮将腐，粜之于市，银粮两便；然仓底不足八十万石而粜，是与民争食，民心−2`,
    whyNot: (done && '本季已粜过——市上粮多价贱，再粜则伤农。') || (S.grain < 30 && '漕仓存粮不足三十万石——无粮可粜。'),
  })
}

declare module '../../../core/ops' {
  interface Coming {
    diliang: () => void
    tiaoliangSell: () => void
  }
}
declare module '../../../core/state' {
  interface Flags {
    /** silver purchases of grain in one year, and the quarter of the last sale */
    diliangY: { y: number; n: number }
    _tiaoQ: QuarterStamp
  }
}
