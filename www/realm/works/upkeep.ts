import { type Price, pay, whyNotPaid } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { raise } from '../../core/shell/scene'
import { S } from '../../core/state'
import { halfPrice, settled } from './building'
import { isComplete, whyLost } from './progress'
import { isWork, type WorkKey, workOf } from './table'

// What a finished work may need: new beams after years without upkeep, new walls after a war.

/** new paint and tiles: no grain for labourers */
export const refurbishPrice = (key: WorkKey): Price => ({ treasury: halfPrice(key).treasury })
export const whyNotRefurbished = (key: WorkKey): string | false =>
  (!S.flags[`wonderDecayed_${key}`] && '此工未圮。') || whyLost(key) || whyNotPaid(refurbishPrice(key))

export function workRefurbish(key: string): void {
  if (!isWork(key)) return
  const why = whyNotRefurbished(key)
  if (why) return tip(why)
  pay(refurbishPrice(key))
  delete S.flags[`wonderDecayed_${key}`]
  delete S.flags[`workOwe_${key}`]
  const { name } = workOf(key)
  S.log.push(`${name}大修`)
  settled(`${name}大修毕——栋宇一新，余泽复续（此后岁修照常季扣）。`)
}

/** The border wall is kept by itself. */
export const hasUpkeep = (key: WorkKey): boolean => key !== 'bianqiang'

export function workTogglePay(key: string): void {
  if (!isWork(key) || !isComplete(key) || !hasUpkeep(key)) return
  const { name } = workOf(key)
  if (S.flags[`workNoPay_${key}`]) {
    delete S.flags[`workNoPay_${key}`]
    delete S.flags[`workOwe_${key}`]
    settled(`${name}——复缴岁修，余泽复续。`, 3600)
  } else {
    S.flags[`workNoPay_${key}`] = 1
    settled(`${name}——停缴岁修：太仓不再季扣，然余泽亦辍。`, 3600)
  }
}

export const whyNotRepaired = (key: WorkKey): string | false => whyLost(key) || whyNotPaid(halfPrice(key))

export function workRepair(key: string): void {
  if (!isWork(key) || !S.flags[`wonderHurt_${key}`] || S.flags[`wonderLost_${key}`]) return
  const why = whyNotRepaired(key)
  if (why) return tip(why)
  pay(halfPrice(key))
  delete S.flags[`wonderHurt_${key}`]
  const { name, picture } = workOf(key)
  S.log.push(`${name}重修告竣`)
  if (picture) raise('workRepaired', key)
  settled(`${name}重修告竣——栋宇复整，余泽复续。`)
}
