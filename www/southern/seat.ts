import { _q4Now } from '../core/calendar'
import { inSouth, southernScenario } from '../core/reign/south'
import { own, S } from '../core/state'
import { isTaken, regime } from './owners'

// Where the court sits. A move, a flight, the sea lord's betrayal and the return to Nanjing change it here; everybody asks here.

const HOME = { longwu: '福建', luwang: '浙江', yongli: '广东' } as const
const CITIES: Readonly<Record<string, string>> = {
  福建: '福州',
  江西: '赣州',
  广东: '广州',
  广西: '桂林',
  云南: '昆明',
  浙江: '绍兴',
  南直隶: '南京',
  '京师(北直隶)': '京师',
}

/** where a court that fled from Peking sits, as long as it can */
const REFUGES = ['南直隶', '福建', '广东', '云南']

/** The province of the court, whichever court it is. */
export function seatProvince(): string {
  if (!southernScenario()) return inSouth() ? (REFUGES.find((name) => !isTaken(name)) ?? '福建') : '京师(北直隶)'
  return S.flags.nm_seat || own<string>(HOME, S.nmRegime ?? '') || '福建'
}
/** Its city, as texts name it: at sea the regent sits on 舟山. */
export const seatCity = (): string => (southernScenario() && S.flags.nm_seaCourt ? '舟山' : cityIn(seatProvince()))
/** … and where it would sit in another province */
export const cityIn = (province: string): string =>
  province === '广东' && S.nmRegime === 'yongli' ? (regime()?.seat ?? '肇庆') : (own(CITIES, province) ?? province)
export const isSeat = (province: string): boolean => province === seatProvince()

export function moveSeat(province: string, byWill = false): void {
  S.flags.nm_seat = province
  delete S.flags.nm_seaCourt // ashore again
  if (byWill) S.flags.nm_moveQ = _q4Now()
}

/** Where new troops of the land gather: the court's own province while it is held, else the first of its provinces that is. */
export function _xinjunProv(): string {
  if (!southernScenario()) return seatProvince()
  return regime()?.provs.find((name) => !isTaken(name)) ?? seatProvince()
}
