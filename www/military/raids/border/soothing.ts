import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { clamp } from '../../../core/keepers'
import { ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import { tired } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { gain, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { lose } from '../../register/doors'
import { toll } from '../../register/toll'
import { _frictionTargets, borderArmy, frictionWith } from './friction'

// What cools the border: an envoy with silk, or fire in the autumn grass.

const COOLED = 25

function cool(id: string): void {
  S.friction[id] = Math.max(0, frictionWith(id) - COOLED)
}

export function whyNoFrictionEnvoy(): string {
  if (S.flags.envoyQ === stampNow()) return '本季已遣使一道——国信不可频发，频则彼轻之。'
  if (S.treasury < 8) return '国库不足八万——使节币帛之费。'
  return tired(1)
}
export function frictionEnvoy(id: string): void {
  const power = _frictionTargets().find((target) => target.id === id)
  if (!power) return
  const why = whyNoFrictionEnvoy()
  if (why) return tip(why)
  const { name } = power
  change({ treasury: -8, energy: -1, foreign: 1 })
  S.flags.envoyQ = stampNow()
  cool(id)
  S.log.push(`遣使修好于${name}`)
  clamp()
  ops.save?.()
  ops.showWar()
  tip(`使节赍币帛出塞，${name}酋首受书——边关烽燧稍稀，互市驼铃渐闻。积衅-25、外夷+1。`, 4200)
}

export function whyNoFire(): string {
  if (S.quarter !== 3) return '烧荒须待秋高草黄——惟秋季可行。'
  if (S.flags.shaoHuangYear === S.year) return '今秋已烧过一回——塞外百里尽赤，无可再烧。'
  if (S.energy < 3) return '精力不济。'
  return S.grain < 4 ? '军粮不足——轻骑出塞，人负十日粮。' : ''
}
export function shaoHuang(quiet?: boolean): void {
  const why = whyNoFire()
  if (why) return tip(why)
  change({ energy: -3, grain: -4 })
  S.flags.shaoHuangYear = S.year
  Object.keys(S.friction).forEach(cool)
  const told = `选轻骑三千，夜出塞外——${afresh('烧荒', BURNT)}。诸敌积衅-${COOLED}。${rideHome()}`
  S.log.push('秋，遣轻骑出塞烧荒')
  clamp()
  ops.save?.()
  if (!quiet) ops.showWar()
  tip(told, 4800)
}
const BURNT = [
  '纵火焚其草场数百里，敌骑秋冬无牧',
  '火顺着风走了三日，关上夜里不用点灯',
  '草烧尽了，黄羊先往北迁，敌的马群跟在后头',
  '去时人人带火种，回时人人没有眉毛',
]
function rideHome(): string {
  const army = borderArmy()
  if (!army) return ''
  if (chance(0.15)) {
    return `<br>归途遇敌游骑邀击，${toll(lose(army, 0.2, 0.5))}——烧荒非无险之役。`
  }
  gain(army, 'morale', 3, 95)
  change({ grain: 3 })
  return '边军士气+3。<br>兼掠其牛羊辎重而还——军粮+3。'
}

declare module '../../../core/state' {
  interface Flags {
    /** when the last envoy went to one of them */
    envoyQ: QuarterStamp
  }
}
