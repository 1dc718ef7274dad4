import { chance, pick } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { inSouth } from '../../core/reign/south'
import type { Report, Says } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { number, register } from '../../core/saves/shapes'
import { own, S } from '../../core/state'
import { afresh, aside } from '../../core/wordings'
import { campIn, isBase } from '../../military/rebels/lairs'
import { standingIn } from '../../military/rebels/standing-order'
import { isBehind } from '../map/spoken-of'
import { governed } from './governed'
import { DIBAO_YIWEN, type News } from './news'

// The court gazette: what may soon go wrong, and what people talk of.

interface Warning {
  /** asked for when it is printed: what nobody reads has not been heard */
  text: () => string
  ids?: string[]
  says?: Says
}
const MOST = 2
const WHISPERS = [
  '讹言四起',
  '孩子唱的歌，大人听了关门',
  '集上买铁的，比买布的多',
  '里长夜里不回家睡',
  '庙会散得早，散了的人不回村',
  '铁匠铺半夜开炉',
  '戏散了，台下的人没有散',
  '夜里有人挨户借绳子，不说做什么用',
  '求签的问的都是出门',
  '私塾放了长假，先生也在听人讲话',
  '路口日日有人站着，问等谁，都说不等谁',
]
const CAMPS = [
  '伐木筑寨',
  '抢来的牛没有杀，套上了犁',
  '山口立了木栅，过路的要报姓名',
  '寨里打了井，井沿用的是墓碑',
  '粮不再随抢随吃，入了窖',
  '寨外搭起草市，卖盐的也去',
  '帐篷换了瓦屋，不像要走',
  '请了先生写告示，先教头目认字',
  '把家小都接上了山',
  '寨门安了锁，钥匙分三个人管',
]
const MUSTERS = ['粮车络绎', '马料堆到了营门外', '铁匠铺夜里也不熄火', '校场的草踏成了白地']
const DUTCH = [
  '海利所在，红毛亦眈眈焉',
  '港中搬银的脚夫，一日换了三双草鞋',
  '番商嫌等得久，在船上种了一畦菜',
  '通事的价钱涨了一倍，话没有多说一句',
  '验银的先生咬过一百枚，当晚只喝粥',
  '岸上新开的面铺，门楣比别家高一尺',
  '有水手学会了还价，卖伞的追悔教他',
  '船还没有系缆，卖饭的先来问几个人',
]

export function _dibao(report: Report): void {
  for (const { text, ids, says = 'notice' } of warnings().slice(0, MOST)) report.line(`邸报：${text()}`, says, ids)
  tellNews(report)
}

function warnings(): Warning[] {
  const provinces = governed()
  const unrestIn = (name: string): number => S.provinces[name]!.unrest
  const restless = provinces.filter((name) => unrestIn(name) >= 58 && unrestIn(name) < 78).slice(0, 3)
  const cold = Object.keys(S.dominions).filter((name) => S.dominions[name]!.status === 'vassal' && (S.dominions[name]!.alien ?? 0) >= 45)
  const settling = provinces.filter(
    (name) => !isBase(name) && !standingIn(name) && unrestIn(name) >= 62 && (own(S.forces.rebels, name)?.men ?? 0) >= 2.5,
  )
  const found: Warning[] = []
  if (restless.length)
    found.push({ text: () => `${restless.join('、')}一带民气浮动，${afresh('民气浮动', WHISPERS)}——久则生变，宜早抚之。`, ids: restless })
  for (const name of cold) found.push({ text: () => `${name}贡使神色倨傲，馆中颇闻怨望之语——藩邦离心之渐。`, ids: [name] })
  for (const name of settling)
    found.push({
      text: () => `${name}流贼屯聚不散${aside('流贼屯聚', CAMPS)}。此${campIn(name) ? '割据之势' : '老营之渐'}，速剿为幸！`,
      ids: [name],
      says: 'notice thrive',
    })
  const nearsAutumn = S.quarter === 2 || S.quarter === 3
  if (nearsAutumn && !S.flags.raidFore && S.forces.qing.men >= 16 && !inSouth() && chance(0.5))
    found.push({ text: () => `辽左侦骑来言，敌酋大阅诸旗，${afresh('辽左大阅', MUSTERS)}——秋冬之交，恐有入塞之举。` })
  if (S.seaOpen >= 2 && !S.flags.pres?.baiyin && ['福建', '广东'].some(provHeld) && chance(0.35))
    found.push({ text: () => `市舶司报，佛郎机商舶岁至十余艘，白银内流——${afresh('番舶白银', DUTCH)}。` })
  return found
}

// ---- the page of news

function tellNews(report: Report): void {
  const untold = DIBAO_YIWEN.filter((row, place) => !S.flags._ywSeen?.[place] && isTrue(row) && !isBehind(row))
  const current = untold.filter(({ y }) => S.year >= y - 1 && S.year <= y + 4)
  const open = current.length ? current : untold
  if (!open.length || !chance(0.75)) return
  const news = pick(open)
  S.flags._ywSeen = { ...S.flags._ywSeen, [DIBAO_YIWEN.indexOf(news)]: 1 }
  report.line(`天下趣闻：${news.t}`, 'news')
}
const isTrue = ({ late }: News): boolean => !late || !S.officials.some(({ name, dead }) => name === late && !dead)

flagsHold({ _ywSeen: register(number) })
declare module '../../core/state' {
  interface Flags {
    /** the news that were told, by their place in the list */
    _ywSeen: Record<number, 1>
  }
}
