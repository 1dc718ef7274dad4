import { stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { guard } from '../../core/guard'
import { clamp } from '../../core/keepers'
import { call, later, ops } from '../../core/ops'
import { between, chance } from '../../core/random'
import { fmtN, within } from '../../core/reign/figures'
import { _provPop } from '../../core/reign/population'
import { tip } from '../../core/shell/notice'
import { ask, withdraw } from '../../core/shell/questions'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { own, S } from '../../core/state'
import { fuSetProv } from '../../realm/foreign/changing-hands'
import { isSeized } from '../../realm/provinces/relief/record'
import { weakenJin } from '../raids/later-jin'
import type { EnemyArmy } from '../register/army'
import { _rebFog, weaken } from '../register/enemy'
import { withCamps } from '../register/garrisons'
import { hostOf } from '../register/hosts'
import type { Drawn } from '../register/strength'
import { atHome } from '../register/strength'
import { toll } from '../register/toll'
import { bookVictory } from '../register/victory'
import { _warArmsWear } from '../register/wear'
import { isBase } from './lairs'
import { bury, drawn, menOf, oddsOf } from './odds'
import { seatOfRebels } from './throne'

// A province that has fallen to the north or to rebels is won back in one battle.

/** the men who can be sent, and their silver */
const FORCES = [
  [2, 10],
  [4, 18],
  [6, 26],
  [10, 42],
] as const
const ENERGY = 5
const isQing = (name: string): boolean => S.provinces[name]!.lostTo === 'qing'
/** Who stands before the city when it is stormed: as many as there are, up to what one field can hold. */
const MOST = 12
function garrison(name: string): number {
  const men = isQing(name) ? S.forces.qing.men / 4 : (own(S.forces.rebels, name)?.men ?? 0)
  return fmtN(within(men, 1, MOST))
}
/** Nothing where nobody knows how many they are. */
function countOf(band: EnemyArmy): string {
  const { txt } = _rebFog(band)
  return txt.endsWith('万') ? ` ${txt}` : ''
}
const lostProvince = (name: string) => {
  const province = own(S.provinces, name)
  return province && isSeized(province) ? province : undefined
}

export function recoverProv(name: string): void {
  if (!raise('recovery', name)) tip(`${name}未陷——王师不必劳顿。`)
}

function recovery(name: string): Scene | undefined {
  if (!lostProvince(name)) return
  const held = isQing(name) ? '建州据城不去，筑垒久踞' : '流寇陷其省城，伪署官吏'
  const band = own(S.forces.rebels, name)
  const others = !isQing(name) && band && band.men > MOST ? `全省${countOf(band) ? `之贼${countOf(band)}` : '贼势滔天'}，` : ''
  return {
    tag: '兵部 · 收复',
    title: `收复 ${name} · 誓师`,
    body: `${held}——全省易帜，赋税漕粮俱绝。兵部以为：${others}当阵者约 <b>${garrison(name)} 万</b>，兵多则胜算大，耗银亦多。调几何之师，伏候圣裁。`,
    answers: [
      ...FORCES.map(
        ([men, silver]): Answer => ({
          t: `遣师 ${men} 万`,
          hint: `耗银${silver}万 · 精力-${ENERGY}`,
          why: whyNotSent(men, silver),
          also: () => recoverProvGo(name, men, silver),
        }),
      ),
      { t: '且缓——徐图再举', hint: '不费分毫', closing: true },
    ],
  }
}
scenes({ recovery })

const marchable = (): number => fmtN(menOf(atHome()))
function whyNotSent(men: number, silver: number): string {
  const price = `耗银${silver}万 · 精力-${ENERGY}`
  if (S.troops < men || marchable() < men * 0.8) return `${price}（兵不足）`
  if (S.treasury < silver) return `${price}（银不足）`
  return S.energy < ENERGY ? `${price}（精力不济）` : ''
}

function recoverProvGo(name: string, men: number, silver: number): void {
  if (!lostProvince(name)) return
  const why = whyNotSent(men, silver)
  if (why) return tip(why)
  S.treasury -= silver
  S.energy -= ENERGY
  S.log.push(`遣师收复${name}`)
  lead(name, men)
}

/** The battle is fought in person. The men leave their units only with its result; closed in the middle, the odds decide it. */
function lead(name: string, men: number): void {
  const force = drawn(men)
  const army = { drawn: menById(force), men: strengthOf(force) }
  const foe = isQing(name)
    ? { fn: '清军留守', foe: hostOf('jin', garrison(name)), ff: 'liao' }
    : { fn: '踞省流寇', foe: hostOf('rebels', garrison(name)), ff: 'rebel_kou' }
  const result = call('bookRecovery', name, men)
  ops.openBattleEmbedRaw({ sea: false, gi: 1, gname: '督师', bn: `收复${name}`, my: ops.battleMyStr(army, false), ...foe }, result)
  ask(result)
}
const strengthOf = (force: ReturnType<typeof drawn>): number => force.reduce((sum, [, part]) => sum + part, 0)
const menById = (force: ReturnType<typeof drawn>): Drawn => Object.fromEntries(force.map(([{ id }, part]) => [id, part]))

type End = 'won' | 'lost' | 'drawn'
function bookRecovery(name: string, men: number, how?: string, myLoss?: number, foeLoss?: number, failed?: boolean): void {
  withdraw(call('bookRecovery', name, men))
  if (!lostProvince(name)) return
  const force = drawn(men)
  _warArmsWear(menById(force))
  if (!how) {
    decide(name, force)
    clamp()
    return ops.showMain() // no battle page does it after a restart
  }
  if (failed) return decide(name, force)
  const end = how === 'win' || how === 'foeRetreat' ? 'won' : how === 'retreat' || how === 'draw' ? 'drawn' : 'lost'
  const lost = end === 'drawn' ? (myLoss ?? 0) : within(myLoss ?? 30, 1, 92) // who leaves before the first blow has lost nobody
  settle(name, force, end, lost / 100, (foeLoss ?? 0) / 100)
}
/** Nobody has seen the battle. Three rebels are worth two soldiers. */
function decide(name: string, force: ReturnType<typeof drawn>): void {
  if (chance(oddsOf(strengthOf(force), garrison(name) * (isQing(name) ? 1 : 0.65))))
    settle(name, force, 'won', between(0.08, 0.2), between(0.6, 0.85))
  else settle(name, force, 'lost', between(0.2, 0.35), between(0.05, 0.15))
}

function settle(name: string, force: ReturnType<typeof drawn>, end: End, share: number, foeShare: number): void {
  const fallen = toll(bury(force, share))
  const band = own(S.forces.rebels, name)
  const fell = garrison(name) * foeShare
  if (!isQing(name)) S.flags._rebActedQ = stampNow()
  if (isQing(name)) weakenJin(fell)
  else if (band) weaken(band, end === 'won' ? band.men * foeShare : fell) // their defeat scatters those who were not there, too
  if (end === 'won') return takeBack(name, fallen)
  const foe = isQing(name) ? '敌' : '寇'
  if (end === 'drawn') return tip(`收复之师敛兵而退，保全实力——${name}仍在${foe}手，来季再举。（${fallen}）`, 4200)
  change({ army: -3, authority: -2 })
  tip(`收复之师失利，敛兵退守邻境——${name}仍在${foe}手，徐图再举。（${fallen}，军心-3、皇威-2）`, 4200)
}

function takeBack(name: string, fallen: string): void {
  const province = S.provinces[name]!
  withCamps(() => {
    for (const mark of ['lostTo', 'lostQ', 'daxi'] as const) delete province[mark] // it may be Nanjing, where the court returns
  })
  Object.assign(province, { unrest: 50, morale: 55 })
  const works = ops._wonderRecover(name)
  guard('fuSetProv', () => fuSetProv(name, null))
  const people = _provPop(name)
  if (people?.popN) people.popN = fmtN(people.popN * 0.92)
  const band = own(S.forces.rebels, name)
  const rest = band && band.men >= 1.5 ? `余贼${countOf(band)}散在州县，宜续【平叛】。` : ''
  const lair = isBase(name) ? `惟${seatOfRebels(name)}犹在境内，其赋仍入贼手——须赴【平叛】清剿。` : ''
  change({ authority: 4, army: 3 })
  S.log.push(`收复${name}`)
  bookVictory()
  tip(`${name}收复！王师入城，父老箪食壶浆迎于道左——省土重归版籍，皇威+4、军心+3。（${fallen}）${rest}${lair}${works}`, 4600)
}

const kept = { bookRecovery }
later(kept)
type Kept = typeof kept
declare module '../../core/ops' {
  interface Ops extends Kept {}
}
