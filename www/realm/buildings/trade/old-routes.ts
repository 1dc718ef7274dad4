import { clamp } from '../../../core/keepers'
import { ops } from '../../../core/ops'
import { chance, pick } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import type { Report } from '../../../core/report'
import { flagsHold } from '../../../core/saves/check'
import { mark, register } from '../../../core/saves/shapes'
import { tip } from '../../../core/shell/notice'
import { closeModal } from '../../../core/shell/windows'
import { gain, own, S } from '../../../core/state'
import { aside, isFresh } from '../../../core/wordings'
import { opening, sailors } from './routes'

// Where the treasure fleets once sailed. An envoy opens such a route again, for good.

interface OldRoute {
  name: string
  /** what its ships bring */
  arrival: string
}
const OLD_ROUTES: Readonly<Record<string, OldRoute>> = {
  guli: { name: '古里', arrival: '胡椒满舱，验货的书办一路打着喷嚏，数目倒一包没错' },
  hormuz: { name: '忽鲁谟斯', arrival: '珊瑚高过人膝；猫眼石转一转匣子，便换一个人盯着' },
  aden: { name: '天方', arrival: '献宝石一匣、驼鸡两只，驼鸡过秤时吞了秤砣' },
  mogu: { name: '木骨都束', arrival: '龙涎香与没药同舱，船户上岸三日，狗还跟着他走' },
}
const reopened = (): string[] => Object.keys(S.flags.silkRoad ?? {}).filter((key) => own(OLD_ROUTES, key) && S.flags.silkRoad![key])
/** what they add to the routes' silver */
export const oldRouteSilver = (): number => 3 * reopened().length

export function whyNoOldRoute(): string {
  return (
    (opening() < 2 && '海禁未开二重——先拓市舶。') ||
    (sailors() < 2 && '水师不足二万——旧航路万里风涛，无护舶之师不可行。') ||
    (S.treasury < 12 && '国库不足十二万——敕使赏赉护舶之费无出。') ||
    ''
  )
}

export function silkRoadOpen(key: string): void {
  const route = own(OLD_ROUTES, key)
  if (!route || S.flags.silkRoad?.[key]) return
  const why = whyNoOldRoute()
  if (why) return tip(why, 3600)
  S.treasury = fmtN(S.treasury - 12)
  S.flags.silkRoad = { ...S.flags.silkRoad, [key]: 1 }
  gain(S, 'foreign', 2)
  S.log.push(`复通旧航路：${route.name}`)
  tip(`敕使持宣德旧图抵${route.name}，港中老人认得船首的漆色，问怎么去了这样久。（外夷+2，海课足额每季+3）`, 5200)
  clamp()
  ops.save?.()
  if (ops.showTrade) ops.showTrade()
  else closeModal()
}

/** Now and then one of them sends ships of its own accord. */
export function welcomeOldRoutes(report: Report): void {
  const routes = reopened()
  if (!routes.length || !chance(0.3)) return
  const { name, arrival } = OLD_ROUTES[pick(routes)]!
  S.treasury = fmtN(S.treasury + 2)
  gain(S, 'foreign', 1)
  const tide = isFresh('问潮信') ? '；断了二百年的水路，又有人问潮信' : ''
  report.line(`旧航路来舶：${name}${aside(`旧航路 ${name}`, [arrival])}（太仓+2、外夷+1）${tide}。`)
}

flagsHold({ silkRoad: register(mark) })
declare module '../../../core/state' {
  interface Flags {
    silkRoad: Record<string, 1>
  }
}
