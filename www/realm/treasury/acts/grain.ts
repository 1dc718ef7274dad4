import { fmtN } from '../../../core/reign/figures'
import { gain, loss, S } from '../../../core/state'
import { _tcDone, _tcMark } from '../once-a-quarter'
import { type Deed, noted } from './deed'

const SENT = 24

/** Canal grain for a province in need. Of 24 that leave, 20 arrive. */
export function sendGrain(province: string): Deed {
  const key = `tiao|${province}`
  const done = _tcDone(key)
  const record = S.provinces[province]
  return {
    name: `拨粮济${province}`,
    terms: `漕粮-${SENT}万石`,
    hint: done ? '本季漕船已发——新季再拨' : `该省动乱${record?.unrest}——发粮20万石、转输折耗4万石；动乱−8、民心+1`,
    done,
    whyNot:
      (!record && '无此省。') || (done && `本季漕船已济${province}——转输有程，新季再拨。`) || (S.grain < SENT && '漕仓粮不足二十四万石——无粮可拨。'),
    act() {
      _tcMark(key)
      S.grain = fmtN(S.grain - SENT)
      loss(record!, 'unrest', 8)
      gain(S, 'people', 1)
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
  return {
    name: '湖广和籴',
    terms: '国库−40万',
    hint: '漕粮+60万石 · 每年一回——湖广熟，天下足。大宗籴买，价平而粮多，救大荒、供大军的正路',
    done,
    whyNot: (done && '今岁湖广之籴已行——新岁再议。') || (S.treasury < 40 && '国库不足四十万。'),
    act() {
      S.treasury = fmtN(S.treasury - 40)
      S.grain = fmtN(S.grain + 60)
      S.flags._huguanY = S.year
      return noted('诏发帑四十万，招商于湖广和籴——湖广熟，天下足：漕粮骤增六十万石，仓廪为之一实。')
    },
  }
}

declare module '../../../core/state' {
  interface Flags {
    _huguanY: number
  }
}
