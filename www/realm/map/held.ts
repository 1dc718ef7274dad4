import { provHeld } from '../../core/reign/lands'
import { own, S } from '../../core/state'
import { _fuDisp, fuListOf } from './prefecture-list'
import { FU_META } from './prefectures'

/** The garrison towns of the north stand and fall with the province behind them, or with the city around them. */
const BEHIND: Readonly<Record<string, string>> = {
  辽东: '京师(北直隶)',
  蓟镇: '京师(北直隶)',
  宣府: '京师(北直隶)',
  大同: '大同府',
  延绥: '陕西',
  宁夏: '陕西',
  甘肃: '陕西',
  固原: '陕西',
}

/** A province, a prefecture or a garrison town of which this court can still decide anything. */
export function placeHeld(place: string): boolean {
  if (place === '辽东' && S.flags.ningyuanLeft && !S.flags.liaoRetaken) return false // its last towns were given up
  const holder = S.fuOwn?.[place]
  if (holder) return holder === 'ming'
  const behind = BEHIND[place]
  return behind ? placeHeld(behind) : provHeld(FU_META[place]?.parent ?? place)
}

/** No enemy sits in the city itself, whatever became of its province. */
export const isOurCity = (prefecture: string): boolean => ['ming', undefined].includes(own(S.fuOwn, prefecture))

/** whose prefecture bears another name */
const PREFECTURES: Readonly<Record<string, string>> = { 南京: '应天府', 洛阳: '河南府' }
/** Raiders sit in a city, named as people name it, while its province stands. */
export const cityTaken = (city: string): boolean => !!S.fuRaided[PREFECTURES[city] ?? `${city}府`]
/** A province may stand while its first city is in other hands: which city that is. */
export function seatTaken(province: string): string | undefined {
  const [seat] = fuListOf(province)
  return seat && S.fuRaided[seat] ? _fuDisp(seat) : undefined
}
