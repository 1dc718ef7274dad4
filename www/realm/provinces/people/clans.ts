import { _q4Now, stampNow } from '../../../core/calendar'
import { PROV_DATA } from '../../../core/reign/provinces'
import { gain, loss, own, S } from '../../../core/state'
import { fuClanShift } from '../../prefectures/persons/gentry'
import { _ensureProv } from '../relief/record'

// The great families of a province can be courted, made to contribute, or robbed of what they have too much of.

export type Way = 'fu' | 'zheng' | 'cheng'
const MOST_HARSH = 2

// ---- what they have

/** How rich they are, by the quota that the province had when the reign began. */
export function clanRichK(province: string): number {
  const quota = Number.parseFloat(String(own(PROV_DATA, province)?.tax ?? ''))
  return Number.isNaN(quota) ? 0.5 : Math.max(0.5, Math.min(2.2, 0.45 + quota / 130))
}
/** What courting costs, or what the harsh ways bring: less each time. */
export function clanSum(name: string, way: Way): number {
  const rich = clanRichK(name)
  if (way === 'fu') return Math.max(3, Math.round(5 * Math.min(rich, 1.4)))
  const squeezed = 1 + 0.3 * (S.provinces[name]?._clanN ?? 0)
  if (way === 'zheng') return Math.max(2, Math.round(Math.max(4, Math.round(8 * rich)) / squeezed))
  return Math.max(3, Math.round(Math.max(6, Math.round(12 * rich)) / squeezed))
}

// ---- what stands against it

const actedKey = (province: string): `clan_${string}` => `clan_${province}_${stampNow()}`
const harshKey = (): `clanSeize_${number}` => `clanSeize_${stampNow()}`
export const hasActed = (province: string): boolean => !!S.flags[actedKey(province)]
/** how many more harsh ways the realm bears in this quarter */
export const harshLeft = (): number => Math.max(0, MOST_HARSH - (S.flags[harshKey()] ?? 0))

export function whyNoLevy(where?: 'everywhere'): string {
  if (S.gentry < 20) {
    const vain = where ? '。先结其欢' : '，徒损皇威。先结其欢（安抚旌善、召乡绅入京面谕）'
    return `士绅闭户不应——清议已冷（士绅 ${S.gentry}），捐输之令出而无应${vain}，再议征派。`
  }
  const wait = (S.flags._juanCoolUntil ?? 0) - _q4Now()
  return wait > 0 ? `捐输方罢，缙绅犹有怨色——隔三季再派不迟（余 ${wait} 季）。` : ''
}
export function whyNotDealt(name: string, way: Way): string {
  if (!_ensureProv(name)) return '此地无册。'
  if (hasActed(name)) return '今季已行一事于此族——恩威不可并施。'
  if (way === 'fu') return S.treasury < clanSum(name, way) ? `国库不足 ${clanSum(name, way)} 万。` : ''
  if (!harshLeft()) return '今季加征籍没已行两遣——缇骑不可四出无休。过则激变，且抄一回薄一回，何如涵养之。'
  return way === 'zheng' ? whyNoLevy() : ''
}

// ---- what it does

/** The province's part of it, and its silver. */
export function deal(name: string, way: Way): number {
  const province = S.provinces[name]!
  const sum = clanSum(name, way)
  S.flags[actedKey(name)] = 1
  if (way === 'fu') {
    S.treasury -= sum
    fuClanShift(name, 10)
    gain(province, 'morale', 3)
    gain(S, 'gentry', 1)
    return sum
  }
  S.treasury += sum
  S.flags[harshKey()] = (S.flags[harshKey()] ?? 0) + 1
  province._clanN = (province._clanN ?? 0) + 1
  if (way === 'zheng') {
    fuClanShift(name, -12)
    loss(province, 'morale', 3)
    gain(province, 'unrest', 3, 95)
    loss(S, 'gentry', 2)
    return sum
  }
  fuClanShift(name, -18)
  gain(province, 'unrest', 6, 95)
  loss(S, 'gentry', 4)
  gain(S, 'authority', 1)
  return sum
}
/** After a levy: those who have been asked too often close their doors. */
export function resent(): string {
  if (S.gentry >= 10) return ''
  S.flags._juanCoolUntil = _q4Now() + 3
  return '士绅怨甚，闭户相向——三季之内，捐输之令不行于天下。'
}

declare module '../../../core/state' {
  interface Flags {
    /** this province's families have been dealt with in that quarter */
    [acted: `clan_${string}`]: 1
    /** how often families were made to pay in that quarter */
    [harsh: `clanSeize_${number}`]: number
    /** the quarter from which they can be asked to contribute again */
    _juanCoolUntil: number
  }
}
declare module '../province' {
  interface ProvinceRecord {
    /** how often its families were made to pay */
    _clanN?: number
  }
}
