import { ops } from '../../../../core/ops'
import { flagsHold } from '../../../../core/saves/check'
import { number } from '../../../../core/saves/shapes'
import { doneWith } from '../../../../core/shell/deed'
import { tip } from '../../../../core/shell/notice'
import { gain, loss, own, S } from '../../../../core/state'
import { TRADE_GOODS } from '../../../buildings/trade/goods'
import { opening } from '../../../buildings/trade/routes'
import { shares, TARIFFS, tariff } from '../../../buildings/trade/settings'

// What the emperor sets once and the customs follow every quarter.

const settled = (log: string, said: string, ms: number): void => doneWith({ said, log, ms }, () => ops.showTrade())

// ---- duties

const TIRED = '精力不济——更张关则，须亲裁。'
export const whyNoTariff = (): string => (S.energy < 1 ? TIRED : '')
const REACTIONS = [
  '诏薄课招商——番舶课税减二成半。市舶司报：远商闻风，帆樯渐集。（外夷观感+2）',
  '诏复常关正课——榷税一归祖制，中外称便。',
  '诏重关榷利——番舶课税增三成。市舶岁入虽丰，然番商怨嗟，私贩潜滋。（外夷观感−3）',
] as const

export function tradeTariff(rule: number): void {
  if (opening() < 2) return tip('海禁未开，无税可榷。')
  const old = tariff()
  const next = TARIFFS[rule]
  if (!next || next === old) return
  const why = whyNoTariff()
  if (why) return tip(why)
  S.energy--
  S.tariff = rule
  const said = isWelcome(rule) || rule ? REACTIONS[rule]! : '诏复薄课。番商今岁已经谢过一回，这回只问能不能久。'
  if (isWelcome(rule)) {
    S.flags._tariffY = S.year
    gain(S, 'foreign', 2)
  }
  if (rule === 2) loss(S, 'foreign', 3)
  settled(`更张关则：${old.name} → ${next.name}`, said, 4200)
}
/** Foreign merchants are won by low duties once a year, however often they change. */
export const isWelcome = (rule: number): boolean => rule === 0 && S.flags._tariffY !== S.year

// ---- capital

export const CAPITALS = [0, 10, 30, 50] as const
export function tradeCapitalSet(amount: number): void {
  const capital = CAPITALS.find((each) => each === amount) ?? 30
  S.tradeCapital = capital
  const said = capital ? `市舶本金定为每季 ${capital} 万两——季初太仓拨付，海课随之涨落。` : '诏停市舶本金——自此惟零星常市，海课微薄。'
  settled(`市舶本金定为每季 ${capital} 万`, said, 3600)
}

// ---- who gets the silver

type Share = 'shui' | 'ku' | 'nei'
const LEAST = 20
const MOST = 60
export const BEYOND = '三分之制：每份限二成至六成——此调越限。'

/** The shares after one has moved: the treasury makes up for it, or the fleet for the treasury. Nothing if one would leave its bounds. */
export function movedShares(key: Share, step: number): ReturnType<typeof shares> | undefined {
  const now = shares()
  const next = Math.min(MOST, Math.max(LEAST, now[key] + step))
  const other = key === 'ku' ? 'shui' : 'ku'
  const balance = now[other] - (next - now[key])
  if (next === now[key] || balance < LEAST || balance > MOST) return
  return { ...now, [key]: next, [other]: balance }
}
export function haiFenAdj(key: Share, step: number): void {
  const moved = own({ shui: 1, ku: 1, nei: 1 }, key) && movedShares(key, step)
  if (!moved) return tip(BEYOND)
  S.flags._haiFen = moved
  const { shui, ku, nei } = moved
  settled(`更定海课三分：水师${shui}%、太仓${ku}%、内帑${nei}%`, `海课三分更定：水师 ${shui}%、太仓 ${ku}%、内帑 ${nei}%。`, 3000)
}

// ---- the chief cargo

export function tradeGood(key: string): void {
  if (opening() < 2) return tip('海禁未开，无以言货路。')
  if (key === (S.tradeGood ?? '')) return
  if (!key) {
    delete S.tradeGood
    return settled('罢主发商货，货路杂发', '诏罢主发——市舶司货路杂发，无专利亦无专险。', 3200)
  }
  const good = own(TRADE_GOODS, key)
  if (!good) return
  S.tradeGood = key
  const { name, note } = good
  settled(`市舶司主发${name}出海`, `诏市舶司主发${name}：${note}。每季季结专发此货出海——水师厚、厂卫密则海寇远避，重关榷利则私贩潜伺。`, 4600)
}

flagsHold({ _tariffY: number })
declare module '../../../../core/state' {
  interface Flags {
    /** the year in which low duties last won foreign merchants */
    _tariffY: number
  }
}
