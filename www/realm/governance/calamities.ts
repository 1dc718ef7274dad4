import { type QuarterStamp, stampNow } from '../../core/calendar'
import { marked } from '../../core/marks'
import { chance, pick, pickAny } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { southernScenario } from '../../core/reign/south'
import type { Report, Told } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { number, register } from '../../core/saves/shapes'
import { gain, loss, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { lose } from '../../military/register/doors'
import { whyNoCanal } from '../canal/canal'
import { beginDisaster, type DisasterKind } from '../provinces/land/relieved'
import { diffZK, governed, governedAmong, since } from './governed'

// Misfortunes that strike one province, one army or the grain boats.

interface Calamity {
  id: string
  t: string
  tells?: Told
  /** strikes, and tells it in several wordings; nothing where it cannot */
  strike: () => readonly string[] | undefined
}

/** One that stands already keeps its kind and its level. */
function afflict(name: string, kind: DisasterKind): void {
  const province = S.provinces[name]!
  if (!province.disaster) beginDisaster(province, kind, '较轻')
}
const trouble = (name: string, by: number): void => gain(S.provinces[name]!, 'unrest', by, 95)

const CALAMITY_POOL: readonly Calamity[] = [
  {
    id: 'hejue',
    t: '河决',
    tells: 'struck',
    strike() {
      if (!governed().includes('河南')) return
      trouble('河南', 8)
      afflict('河南', '水灾')
      if (S.quarter === 4) return ['河南大河封冻，冰块夜里顶开了堤，水入三县，天亮又结了冰。堤上那块「工竣」的木牌冻在里头，字还看得清。']
      if (S.grandEvent?.id === 'huanghe') return ['河南大堤又溃一处，水入三县，前头的口子还没有堵上。两处的灾民在高坡上碰见，互相打听哪边水浅。']
      return [
        '河南大堤溃于五更，水入三县。守堤的老兵早三日便把锅灶搬上了高坡，来往的官员都夸他那里清静。',
        '河南大堤夜溃。巡堤簿上每夜画一个圈，水退后查问，画圈的人三年没有上过堤，圈倒是一夜比一夜圆。',
        '河南大河改道，从一座县城当中穿过去。水落之后，南城的人要告状，须先雇船到北城。',
      ]
    },
  },
  {
    id: 'wenyi',
    t: '大疫',
    tells: 'plague',
    strike() {
      const name = pickAny(governed())
      if (!name) return
      const province = S.provinces[name]!
      province.popN = Math.max(10, (province.popN ?? 100) * 0.97)
      province._plagueY = S.flags._plagueY = S.year
      trouble(name, 5)
      return [
        `${name}疫气流行，朝寒暮热，或不及延医。里正沿门摇铃报丧，摇到自家门前，铃声停了。`,
        `${name}大疫，棺木铺先关了门。生意有的是，掌柜要把末一口留给自己。`,
        `${name}疫气传村过县，走亲戚的都站在门外说话。有人站到天黑，没有等到里头应声。`,
      ]
    },
  },
  {
    id: 'huang',
    t: '蝗灾',
    strike() {
      const name = pickAny(governedAmong(['陕西', '山西', '河南', '山东', '京师(北直隶)']))
      if (!name || S.grain < 15) return
      afflict(name, '蝗灾')
      loss(S, 'grain', 15)
      if (S.quarter > 2) return [`${name}田里掘出蝗子，各县这才补报秋蝗，失粮十五万石。问为何迟报，都说要等蝗飞走了才好点数。`]
      return [
        `${name}飞蝗落地三寸，一夜失粮十五万石。田里只剩草人，草也叫它们啃去了半边。`,
        `${name}蝗来如雨，落在瓦上听得见响，失粮十五万石。县里请来道士驱蝗，道士抬头望了望，先回去收自家的菜。`,
        `${name}飞蝗过境，失粮十五万石。有老农守着三分菜地敲了一夜锣，天亮一看，邻家地里倒剩着半垄。`,
      ]
    },
  },
  {
    id: 'kuangdao',
    t: '矿盗',
    strike() {
      const name = pickAny(governedAmong(['江西', '湖广', '福建', '广东', '浙江']))
      if (!name) return
      trouble(name, 6)
      return [
        `${name}矿徒聚众为盗，昼伏旧坑。官军进洞搜了一日，出来点名，多了两个。`,
        `${name}封了的矿洞夜里有灯。官军去抄，抄出铁锄几把、工账一本，逐日记着欠官府多少税。`,
        `${name}矿徒夺了巡检司的鼓，白日击鼓上工，入夜击鼓劫道。四乡听惯了，都照着鼓点关门。`,
      ]
    },
  },
  {
    id: 'caopiao',
    t: '漕船漂没',
    strike() {
      if (S.grain < 20 || (whyNoCanal() && !marked('haiYun'))) return
      loss(S, 'grain', 12)
      const told = [
        '漕船遇风，报失米十二万石。打捞的空手而回，只说沿岸人家的鸡，这几日都不肯吃糠了。',
        '漕船夜泊失火，报失米十二万石。余烬扒开，多是稻壳；押运官说，米烧透了便是这样。',
        '漕船过湖，连沉三帮，报失米十二万石。同一日，沿湖的米价跌了三成。',
      ]
      return marked('haiYun') ? told.slice(0, 2) : told // no lake lies on the way by sea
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
      const who = unit.name.replace(/</g, '＜')
      return [
        `${who}缺饷鼓噪，夜散 ${fmtN(gone)} 万人。天明点卯，应声的仍是满额，细听都是那几条嗓子。`,
        `${who}索饷不得，夜散 ${fmtN(gone)} 万人。军衣都叠好放在铺上，衣上压着欠饷的条子，一张也没有少。`,
        `${who}营门夜开，散去 ${fmtN(gone)} 万人。主将追出十里，追上一个，问他为何不跑快些，答：饿。`,
      ]
    },
  },
  {
    id: 'hanzai',
    t: '天旱',
    strike() {
      const flooded = S.provinces.河南?.disaster === '水灾' // the river runs on through Shandong
      const name = pickAny(governed().filter((name) => name !== '山东' || !flooded))
      if (!name || S.provinces[name]!.disaster) return
      afflict(name, '旱灾')
      return [
        `${name}数月不雨，井绳一接再接。集上百业萧条，只有绳铺日日排队，掌柜自家的井也干了。`,
        `${name}久旱，河底露出前朝人刻的字：「见此者，早逃。」认得字的还在念，不认得字的已在收拾担子。`,
        `${name}久旱，乡民把龙王抬出庙来晒。晒到第九日，泥身裂了一道缝，抬神的说，他也渴。`,
      ]
    },
  },
  {
    id: 'dongzhi',
    t: '冬蛰大饥',
    strike() {
      const name = S.quarter === 4 ? pickAny(governed()) : undefined
      if (!name) return
      loss(S, 'people', 2)
      trouble(name, 4)
      return [
        `${name}绝粮之家闭门僵卧，以省一食。邻里每晨叩墙三下，等里头叩回来，再去叩下一家。`,
        `${name}冬饥，当铺收了满屋铁锅。掌柜说锅不值钱，当的人说，留着也没有东西可煮。`,
        `${name}冬饥，有人挨门讨旧皮带、破鼓面，说是修补用。跟去看的人回来说，锅正开着。`,
      ]
    },
  },
]
const pickHungry = () => {
  const hungry = S.forces.ming.filter(({ men, supply }) => men >= 1 && supply < 55)
  return pickAny(hungry)
}

export function _calamityTick(report: Report): void {
  if (southernScenario() || !chance(0.16 * diffZK())) return
  const due = CALAMITY_POOL.filter(({ id }) => since(S.flags._calSeen?.[id]) > 16)
  if (!due.length) return
  const { id, t, tells, strike } = pick(due)
  const wordings = strike()
  if (!wordings) return
  const told = afresh(`告灾${t}`, wordings)
  S.flags._calSeen = { ...S.flags._calSeen, [id]: stampNow() }
  report.line(`${t}：${told}`, tells ? `warning ${tells}` : 'warning')
  S.log.push(`${t}：${told.split(/[，。]/)[0]}`)
}

flagsHold({ _calSeen: register(number) })
declare module '../../core/state' {
  interface Flags {
    /** when each calamity last struck */
    _calSeen: Record<string, QuarterStamp>
  }
}
