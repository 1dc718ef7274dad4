import { change } from '../../core/effects'
import type { Report } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { unitOf } from '../../military/register/doors'
import { stormed } from '../land'
import { acknowledges, isTaken } from '../owners'
import { isSeat, moveSeat } from '../seat'
import { headline, legitimacy } from './telling'
import { goesOver, isAtLarge } from './turncoats'

// The court of Longwu lives behind a pass that another man guards. Unbound, he grows bolder every quarter, until he opens it.

export const LORD = 'zzl'
export const FLEET = 'zhengshui'
/** how he stands to the court */
export function clan(): { loyalty: number; ambition: number } {
  const mind = { loyalty: 32, ambition: 78, ...S.nmZheng }
  S.nmZheng = mind
  return mind
}
export const isOurs = (): boolean => S.nmRegime === 'longwu' && !S.flags.nm_zhengGone && !S.flags.nm_zhengBetrayed

export function driftSeaLord(report: Report): void {
  if (!isOurs()) return
  const mind = clan()
  const lord = S.officials.find(({ id }) => id === LORD)
  if (!lord || lord.dead) {
    S.flags.nm_zhengGone = 1
    mind.ambition = 0
    return report.line('郑芝龙既殁，群龙无首——郑氏诸房奉表归命，闽海舟师兵权归朝。')
  }
  if (lord.jailed) return
  gain(mind, 'ambition', 1)
  loss(mind, 'loyalty', 1, 15)
  if (mind.ambition < 90 || mind.loyalty > 20 || S.flags.nm_xianxiaAlert || isTaken('福建')) return
  S.flags.nm_xianxiaAlert = 1
  const way = S.flags.nm_xianxiaGar ? '幸而关上已驻王师。' : '【朝政·郑氏】尚可遣军协守，迟则无及。'
  report.line(`厂卫密报：平敌侯与清使暗通款曲，仙霞岭守军已露撤防之意——闽险一撤，行在裸于敌前！${way}`, 'warning', [LORD])
}

export function betrayalOfSeaLord(report: Report): void {
  const { ambition, loyalty } = clan()
  if (!isOurs() || ambition < 95 || loyalty > 10 || !isAtLarge(LORD)) return
  Object.assign(S.flags, { nm_zhengBetrayed: 1, nm_zhengGone: 1 })
  clan().ambition = 0
  const gone = goesOver(LORD, unitOf(FLEET))
  const ships = gone ? `闽海舟师 ${gone} 万随行` : '孤舟一叶'
  if (isTaken('福建')) sailAway(ships, report)
  else if (S.flags.nm_xianxiaGar) holdPass(ships, report)
  else losePass(ships, report)
}

/** The enemy has long been through the pass: there is nothing left to sell but himself. */
function sailAway(ships: string, report: Report): void {
  legitimacy(-4)
  S.log.push('郑芝龙遁海降清')
  const text = `福建早陷，郑芝龙手里没有关可献，献的是他自己。夜里解缆北去，${ships}。正统−4。郑芝龙已列【秋后算账】之册。`
  headline(report, '剧变 · 郑氏降清', text, [], 'warning')
}

function holdPass(ships: string, report: Report): void {
  legitimacy(-4)
  change({ authority: 6 })
  S.log.push('郑芝龙谋献仙霞不遂，遁海降清——关门得全')
  const text = `三更，有人持郑府令箭叫关。守关的把总是行在派来的，把令箭收下，门没有开：「箭是真的，时辰不对。」天明，芝龙扬帆北去，${ships}；福建无恙。正统−4、皇威+6。郑芝龙已列【秋后算账】之册。`
  headline(report, '仙霞之变 · 有惊无险', text, ['福建'], 'warning')
}

/** Only a court in Fujian has to flee, or falls. */
function losePass(ships: string, report: Report): void {
  const isHome = isSeat('福建')
  const hasRoad = acknowledges('江西') && !S.provinces.江西?.lostTo
  legitimacy(-15)
  change({ authority: -10, treasury: isHome && hasRoad ? -20 : 0 })
  S.log.push('郑芝龙献仙霞关，福建陷')
  if (isHome && hasRoad) moveSeat('江西')
  if (isHome && !hasRoad) report.ending = { why: BETRAYED, eid: 'nm_betray' }
  else {
    const court = isHome ? '福州一夜易旗，乘舆奔赣州。国库−20、' : '福州一夜易旗，幸而行在早不在闽。'
    const text = `守关的兵接到的令是「回家过节」。那日不是节。北骑过岭，没有见着一个人。芝龙扬帆降清，${ships}。${court}正统−15、皇威−10。此非亡于敌，亡于藩也。`
    headline(report, '剧变 · 郑氏献关', text, ['福建'], 'warning lost')
  }
  stormed('福建', 'qing', 0, report)
}
const BETRAYED =
  '守关的兵接到的令是「回家过节」。那日不是节。\n赣州先破，福州后开。车驾走到汀州，抬轿的放下轿子，说前头没有路了。<b>仙霞之门，自内而开</b>。'

declare module '../../core/state' {
  interface Flags {
    /** his bargain with the enemy has been told; the court's own men stand in the pass */
    nm_xianxiaAlert: 1
    nm_xianxiaGar: 1
  }
}
