import { change } from '../../core/effects'
import { guard } from '../../core/guard'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { _provPop } from '../../core/reign/population'
import { tip } from '../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { own, S } from '../../core/state'
import { fuSetProv } from '../../realm/foreign/changing-hands'
import { isLost } from '../../realm/provinces/relief/record'
import { weaken } from '../register/enemy'
import { bookVictory } from '../register/victory'
import { _warArmsWear } from '../register/wear'
import { isBase } from './lairs'
import { atHome, between, bury, drawn, menOf, oddsOf, percent } from './odds'

// A province that has fallen to the north or to rebels is won back in one battle.

/** the men who can be sent, and their silver */
const FORCES = [
  [2, 10],
  [4, 18],
  [6, 26],
] as const
const ENERGY = 5
const isQing = (name: string): boolean => S.provinces[name]!.lostTo === 'qing'
const garrison = (name: string): number => (isQing(name) ? 2.2 : 2.6)
const lostProvince = (name: string) => {
  const province = own(S.provinces, name)
  return province && isLost(province) ? province : undefined
}

export function recoverProv(name: string): void {
  if (!raise('recovery', name)) tip(`${name}未陷——王师不必劳顿。`)
}

function recovery(name: string): Scene | undefined {
  if (!lostProvince(name)) return
  const held = isQing(name) ? '建州据城不去，筑垒久踞' : '流寇陷其省城，伪署官吏'
  return {
    tag: '兵部 · 收复',
    title: `收复 ${name} · 誓师`,
    body: `${held}——全省易帜，赋税漕粮俱绝。兵部以为：敌留守之众约二三万，兵多则胜算大，耗帑亦多。调几何之师，伏候圣裁。`,
    answers: [
      ...FORCES.map(([men, silver]): Answer => {
        const force = Math.min(men, marchable())
        return {
          t: `遣师 ${men} 万`,
          hint: `耗帑${silver}万 · 精力-${ENERGY} · 胜率约 ${percent(oddsOf(force, garrison(name)))}`,
          why: whyNotSent(men, silver),
          also: () => recoverProvGo(name, men, silver),
        }
      }),
      { t: '且缓——徐图再举', hint: '不费分毫', closing: true },
    ],
  }
}
scenes({ recovery })

const marchable = (): number => fmtN(menOf(atHome()))
function whyNotSent(men: number, silver: number): string {
  const price = `耗帑${silver}万 · 精力-${ENERGY}`
  if (S.troops < men || marchable() < men * 0.8) return `${price}（兵不足）`
  if (S.treasury < silver) return `${price}（帑不足）`
  return S.energy < ENERGY ? `${price}（精力不济）` : ''
}

export function recoverProvGo(name: string, men: number, silver: number): void {
  if (!lostProvince(name)) return
  const why = whyNotSent(men, silver)
  if (why) return tip(why)
  S.treasury -= silver
  S.energy -= ENERGY
  S.log.push(`遣师收复${name}`)
  const force = drawn(men)
  const strength = force.reduce((sum, [, part]) => sum + part, 0)
  _warArmsWear(Object.fromEntries(force.map(([{ id }, part]) => [id, part])))
  const won = chance(oddsOf(strength, garrison(name)))
  const fallen = fmtN(bury(force, won ? between(0.08, 0.2) : between(0.2, 0.35)))
  const band = own(S.forces.rebels, name)
  if (band && !isQing(name)) weaken(band, band.men * (won ? between(0.6, 0.85) : between(0.05, 0.15)))
  if (won) takeBack(name, fallen)
  else {
    change({ army: -3, authority: -2 })
    const foe = isQing(name) ? '敌' : '寇'
    tip(`收复之师失利，敛兵退守邻境——${name}仍在${foe}手，徐图再举。（折兵 ${fallen} 万，军心-3、皇威-2）`, 4200)
  }
}

function takeBack(name: string, fallen: number): void {
  const province = S.provinces[name]!
  for (const mark of ['lostTo', 'lostQ', 'daxi'] as const) delete province[mark]
  Object.assign(province, { unrest: 50, morale: 55 })
  const works = ops._wonderRecover(name)
  guard('fuSetProv', () => fuSetProv(name, null))
  const people = _provPop(name)
  if (people?.popN) people.popN = fmtN(people.popN * 0.92)
  const lair = isBase(name) ? '惟大顺老营犹在境内，其赋仍入贼手——须赴【平叛】清剿。' : ''
  change({ authority: 4, army: 3 })
  S.log.push(`收复${name}`)
  bookVictory()
  tip(`${name}收复！王师入城，父老箪食壶浆迎于道左——省土重归版籍，皇威+4、军心+3。（折兵 ${fallen} 万）${lair}${works}`, 4600)
}
