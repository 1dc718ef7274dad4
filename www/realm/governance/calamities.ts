import { type QuarterStamp, stampNow } from '../../core/calendar'
import { chance, pick } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { number, register } from '../../core/saves/shapes'
import { gain, loss, S } from '../../core/state'
import { lose } from '../../military/register/doors'
import { diffZK, governed, governedAmong, since } from './governed'

// Misfortunes that strike one province, one army or the grain boats.

interface Calamity {
  id: string
  t: string
  /** strikes, and tells it; nothing where it cannot */
  strike: () => string | undefined
}
const pickIn = (provinces: readonly string[]): string | undefined => (provinces.length ? pick(provinces) : undefined)

/** One that stands already keeps its kind and its level. */
function afflict(name: string, disaster: string): void {
  const province = S.provinces[name]!
  if (!province.disaster) Object.assign(province, { disaster, disasterLv: '较轻' })
}
const trouble = (name: string, by: number): void => gain(S.provinces[name]!, 'unrest', by, 95)

const CALAMITY_POOL: readonly Calamity[] = [
  {
    id: 'hejue',
    t: '河决',
    strike() {
      if (!S.provinces.河南) return
      trouble('河南', 8)
      afflict('河南', '河决')
      return '河南大堤溃于五更，水入三县。守堤的老兵早三日便把锅灶搬上了高坡，来往的官员都夸他那里凉快。'
    },
  },
  {
    id: 'wenyi',
    t: '大疫',
    strike() {
      const name = pickIn(governed())
      if (!name) return
      const province = S.provinces[name]!
      province.popN = Math.max(10, (province.popN ?? 100) * 0.97)
      province._plagueY = S.flags._plagueY = S.year
      trouble(name, 5)
      return `${name}疫气流行，朝寒暮热，或不及延医。里正沿门摇铃报丧，摇到自家门前，铃声停了。`
    },
  },
  {
    id: 'huang',
    t: '蝗灾',
    strike() {
      const name = pickIn(governedAmong(['陕西', '山西', '河南', '山东', '京师(北直隶)']))
      if (!name) return
      afflict(name, '蝗')
      loss(S, 'grain', 15)
      return `${name}飞蝗落地三寸，一夜失粮十五万石。田里只剩草人，草也叫它们啃去了半边。`
    },
  },
  {
    id: 'kuangdao',
    t: '矿盗',
    strike() {
      const name = pickIn(governedAmong(['江西', '湖广', '福建', '广东', '浙江']))
      if (!name) return
      trouble(name, 6)
      return `${name}矿徒聚众为盗，昼伏旧坑。官军守住洞口三日，失盗的呈子从邻县递了来：山是通的。`
    },
  },
  {
    id: 'caopiao',
    t: '漕船漂没',
    strike() {
      if (S.grain < 20) return
      loss(S, 'grain', 12)
      return '漕船遇风，报失米十二万石。打捞的空手而回，只说沿岸人家的鸡，这几日都不肯吃糠了。'
    },
  },
  {
    id: 'bingbian',
    t: '兵变',
    strike() {
      const unit = pickHungry()
      if (!unit) return
      const gone = lose(unit, 0.4, 0.2)
      loss(unit, 'morale', 10, 10)
      loss(S, 'army', 2)
      return `${unit.name.replace(/</g, '＜')}缺饷鼓噪，夜散 ${fmtN(gone)} 万人。天明点卯，应声的仍是满额，细听都是那几条嗓子。`
    },
  },
  {
    id: 'hanzai',
    t: '大旱',
    strike() {
      const name = pickIn(governed())
      if (!name || S.provinces[name]!.disaster) return
      afflict(name, '旱')
      return `${name}数月不雨，井绳一接再接。集上百业萧条，只有绳铺日日排队，掌柜自家的井也干了。`
    },
  },
  {
    id: 'dongzhi',
    t: '冬蛰大饥',
    strike() {
      const name = S.quarter === 4 ? pickIn(governed()) : undefined
      if (!name) return
      loss(S, 'people', 2)
      trouble(name, 4)
      return `${name}绝粮之家闭门僵卧，以省一食。邻里每晨叩墙三下，等里头叩回来，再去叩下一家。`
    },
  },
]
const pickHungry = () => {
  const hungry = S.forces.ming.filter(({ men, supply }) => men >= 1 && supply < 55)
  return hungry.length ? pick(hungry) : undefined
}

export function _calamityTick(report: Report): void {
  if (southernScenario() || !chance(0.16 * diffZK())) return
  const due = CALAMITY_POOL.filter(({ id }) => since(S.flags._calSeen?.[id]) > 16)
  if (!due.length) return
  const { id, t, strike } = pick(due)
  const told = strike()
  if (!told) return
  S.flags._calSeen = { ...S.flags._calSeen, [id]: stampNow() }
  report.line(`${t}：${told}`, 'warning')
  S.log.push(`${t}：${told.slice(0, 20)}`)
}

flagsHold({ _calSeen: register(number) })
declare module '../../core/state' {
  interface Flags {
    /** when each calamity last struck */
    _calSeen: Record<string, QuarterStamp>
  }
}
