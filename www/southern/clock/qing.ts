import { change } from '../../core/effects'
import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import type { Report } from '../../core/report'
import { gain, S } from '../../core/state'
import { sundry } from '../../core/sundries'
import { afresh } from '../../core/wordings'
import type { EnemyArmy } from '../../military/register/army'
import { strengthen, weaken } from '../../military/register/enemy'

// The enemy's army fills up towards a ceiling that the land it holds raises, and every defeat lowers for good.

const NORTH = ['京师(北直隶)', '山东', '山西', '河南', '陕西', '南直隶'] as const
const heldInNorth = (): number => NORTH.filter((name) => S.provinces[name]?.occupied).length

export const _nmQingCap = (): number => Math.max(8, 22 + 2 * heldInNorth() - Math.min(14, S.flags.qingDrain ?? 0))
const MOST_DRAIN = 20
export function _nmQingDrain(by: number): void {
  gain(S.flags, 'qingDrain', by, MOST_DRAIN)
  S.flags.qingDrain = fmtN(S.flags.qingDrain)
}

/** So few are left that nobody joins them any more. */
const BROKEN = 2
export const isBroken = (army: EnemyArmy | undefined): boolean => !army || army.men <= BROKEN

export function refillQing(): void {
  const { qing } = S.forces
  if (!qing) return
  qing.supply = Math.min(85, (qing.supply ?? 78) + (heldInNorth() === NORTH.length ? 0.5 : 0))
  if (isBroken(qing)) return
  strengthen(qing, 0.3 + 0.08 * heldInNorth(), _nmQingCap())
  weaken(qing, qing.men, _nmQingCap())
}

const FED = [
  '晋商字号在清占区汇兑自如，驮铁驮粮的驴子络绎不绝',
  '张家口出去的骡队，盐袋底下垫的是硝',
  '清营领到的新棉甲，里子是松江布，布头还留着南边的机户印',
  '有人在大同买米，一次买三千石，付的是苏州的会票',
]
/** Merchants feed the enemy until their southern houses are closed; then the trade pays us. */
export function followMerchants(report: Report): void {
  const { qing } = S.forces
  if (S.flags.jinClosedNm) return taxTrade(report)
  if (!qing) return
  if (!isBroken(qing)) strengthen(qing, 0.15, _nmQingCap())
  if (S.intel < 40) sundry(report, '关津短课', { treasury: -1 })
  if (!chance(0.2)) return
  const told = FED.filter((words) => !words.includes('大同') || S.provinces.山西?.occupied)
  report.line(`北地密报：${afresh('晋商济敌', told)}。其江南分号仍通有无，可往【厂卫】【专案】立案缉私（厂卫≥25可办）。`, 'warning')
}
function taxTrade(report: Report): void {
  if (S.flags.jinTaxNm) return void sundry(report, '边贸增课', { treasury: 2 })
  change({ treasury: 2 })
  S.flags.jinTaxNm = 1
  report.line('江南缉私既竣：晋商南号尽没入官，边贸之利多归朝廷——此后每季增课二万两。')
}

declare module '../../core/state' {
  interface Flags {
    /** what victories have taken from the enemy's strength for good, 0 to 20 */
    qingDrain: number
    /** what the closed case brings has been told */
    jinTaxNm: 1
  }
}
