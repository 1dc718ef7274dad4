import { int, pick } from '../../core/random'
import { S } from '../../core/state'
import { hasFallen, mayLead } from '../armies/falling/leaders'
import type { Chief } from './record'

// Who raises the banner next. Whoever was slain, taken or pardoned never does again, and no nickname is given out twice.

const CHIEFS: readonly (readonly [name: string, title: string])[] = [
  ['高迎祥', '闯王'],
  ['李自成', '闯将'],
  ['张献忠', '八大王'],
  ['罗汝才', '曹操'],
  ['马守应', '老回回'],
  ['王自用', '紫金梁'],
  ['贺一龙', '革里眼'],
  ['贺锦', '左金王'],
  ['射塌天', ''],
]
const LESSER = ['蝎子块', '独行狼', '整齐王', '托天王', '满天星', '一字王', '闯塌天', '摇天动']

const ALIAS_PRE =
  '混天 扫地 翻江 搅海 过天 钻山 滚地 踏雪 穿林 撞天 掀天 震山 拔山 飞天 出山 下山 爬城 跳涧 越岭 草上 云里 雾里 赛秦 一盏灯 一阵风 一杆枪 三更天 满山走 没遮拦 不回头'.split(
    ' ',
  )
const ALIAS_SUF = '龙 虎 豹 狼 鹞 蛟 彪 雕 星 煞 神 鬼 王 太岁 大王 天王 将军 阎罗 先锋 掌盘'.split(' ')

export function _newChief(): Chief {
  const known = CHIEFS.filter(([name]) => mayLead(name))
  const [name, title] = known.length ? pick(known) : [unknownName(), '新魁']
  return { name, title, ab: int(55, 84) }
}
function unknownName(): string {
  const free = LESSER.filter(isFresh)
  return free.length ? take(pick(free)) : rebAliasName()
}

/** A nickname that nobody has borne in this reign. */
export function rebAliasName(): string {
  for (let tries = 0; tries < 200; tries++) {
    const name = pick(ALIAS_PRE) + pick(ALIAS_SUF)
    if (isFresh(name)) return take(name)
  }
  return `余党${int(1000, 9999)}`
}
const isFresh = (name: string): boolean => !S.flags.usedRebNames?.[name] && !hasFallen(name)
function take(name: string): string {
  S.flags.usedRebNames = { ...S.flags.usedRebNames, [name]: 1 }
  return name
}

export const styled = ({ title, name }: Pick<Chief, 'title' | 'name'>): string => title + name
/** with the nickname that everybody knows; whoever leads 闯王军 is the only 闯王 */
export function styledName(name: string): string {
  const king = Object.values(S.forces.rebels).find((band) => band.name === '闯王军' && band.men > 0)?.leader
  const title = CHIEFS.find(([known]) => known === name)?.[1] ?? ''
  if (name === king) return `闯王${name}`
  return king && title === '闯王' ? name : title + name
}
