import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { fmtN } from '../../../core/reign/figures'
import { provLost } from '../../../core/reign/lands'
import { reported } from '../../../core/reign/reported'
import { flagsHold } from '../../../core/saves/check'
import { record } from '../../../core/saves/shapes'
import type { Deed } from '../../../core/shell/deed'
import { gain, loss, S } from '../../../core/state'
import { countRelief } from '../../provinces/land/relieved'
import { _tcDone, _tcMark } from '../once-a-quarter'
import { noted } from './noted'

const SENT = 24

/** Canal grain for a province in need. Of 24 that leave, 20 arrive. */
export function sendGrain(province: string): Deed {
  const key = `tiao|${province}`
  const done = _tcDone(key)
  const record = S.provinces[province]
  return {
    name: `拨粮济${province}`,
    price: { grain: SENT },
    hint: `该省动乱${record && Math.round(reported(province, record).unrest)}——发粮20万石、转输折耗4万石；动乱−8、民心+1`,
    done,
    whyNot: (!record && '无此省。') || (done && `本季漕船已济${province}——转输有程，新季再拨。`),
    act() {
      _tcMark(key)
      loss(record!, 'unrest', 8)
      gain(S, 'people', 1)
      countRelief(province)
      return {
        said: `漕船衔尾而发，粮二十万石抵${province}——饥民得食，流亡渐归（${province}动乱−8、民心+1）。`,
        log: `漕粮调拨：发粮二十万石济${province}（转输折耗四万）`,
        ms: 4200,
      }
    },
  }
}

/** The one great purchase of the year. */
export function buyInHuguang(): Deed {
  const done = S.flags._huguanY === S.year
  const market = S.provinces.湖广?.disaster ? '未灾之县，米价尚平' : '湖广熟，天下足'
  return {
    name: '湖广和籴',
    price: { treasury: 40 },
    hint: `漕粮+60万石 · 每年一回——${market}。大宗籴买，价平而粮多，救大荒、供大军的正路`,
    done,
    whyNot: (done && '今岁湖广之籴已行——新岁再议。') || (provLost('湖广') && '湖广不在朝廷手里——无从和籴。'),
    act() {
      S.grain = fmtN(S.grain + 60)
      S.flags._huguanY = S.year
      return noted(`诏发帑四十万，招商于湖广和籴——${market}：漕粮骤增六十万石，仓廪为之一实。`, '太仓')
    },
  }
}

/** Every purchase of the year drives the price up for the next. */
export function buyGrain(): Deed {
  const { y, n } = S.flags.diliangY ?? {}
  const bought = y === S.year ? (n ?? 0) : 0
  const cost = Math.min(36, 12 + 4 * bought)
  const dearer = cost < 36 ? '岁内每籴一回，市价腾贵、下次银价+4万' : '市价已至极，不复更昂'
  return {
    name: '以银籴粮',
    terms: `国库−${cost}万`,
    hint: `漕粮+10万石 · 今岁已籴${bought}回——${dearer}；新岁市价自平`,
    whyNot: S.treasury < cost && `国库不足 ${cost} 万两——籴粮之费未备。`,
    act() {
      S.treasury = fmtN(S.treasury - cost)
      S.grain = fmtN(S.grain + 10)
      S.flags.diliangY = { y: S.year, n: bought + 1 }
      const again = bought ? `（今岁第 ${bought + 1} 籴，市价已昂）` : ''
      return { said: `发银 <b>${cost}</b> 万两招商籴米——漕粮 <b>+10</b> 万石${again}。`, log: `以银籴粮 -${cost}万 +10万石`, ms: 3400 }
    },
  }
}

const FULL = 150
const BOTTOM = 80

export function sellGrain(): Deed {
  const done = S.flags._tiaoQ === stampNow()
  const price = S.grain > FULL ? 8 : 6
  return {
    name: '粜粮济库',
    terms: '粮−10万石',
    hint: `国库+${price}万 · 每季一次——陈粮将腐，粜之于市，银粮两便；然仓底不足八十万石而粜，是与民争食，民心−2`,
    done,
    whyNot: (done && '本季已粜过——市上粮多价贱，再粜则伤农。') || (S.grain < 30 && '漕仓存粮不足三十万石——无粮可粜。'),
    act() {
      S.flags._tiaoQ = stampNow()
      S.grain = fmtN(S.grain - 10)
      S.treasury = fmtN(S.treasury + price)
      const short = S.grain < BOTTOM
      if (short) loss(S, 'people', 2)
      const after = short ? '然仓底渐见而粜之——与民争食，非善政也（民心−2）。' : '粟贵流通——陈粮得疏，仓庾亦不致霉腐。'
      return { said: `粜粮 <b>10</b> 万石于市，得银 <b>${price}</b> 万两入太仓。 ${after}`, log: `粜粮济库 -10万石 +${price}万`, ms: 4200 }
    },
  }
}

flagsHold({ diliangY: record({ y: 0, n: 0 }) })
declare module '../../../core/state' {
  interface Flags {
    _huguanY: number
    /** silver purchases of grain in one year, and the quarter of the last sale */
    diliangY: { y: number; n: number }
    _tiaoQ: QuarterStamp
  }
}
