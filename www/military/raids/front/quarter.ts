import { guard } from '../../../core/guard'
import { southernScenario } from '../../../core/reign/south'
import { type Report, tellTogether } from '../../../core/report'
import { S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { _fuDisp } from '../../../realm/map/prefecture-list'
import { FU_META } from '../../../realm/map/prefectures'
import { free, raidedPrefectures, raiderIn } from '../prefectures/retaking'
import { canKeepCities } from '../prefectures/seizing'
import { YONGPING } from '../yongping'
import { noteDelegate } from './delegates'
import { harassRim } from './harassment'
import { jinInField, raidWeakTown } from './weak-towns'

// The war behind the fronts, once a quarter. One part that fails costs only itself.

export function warzoneTick(report: Report): void {
  if (S.dead) return
  const before = raidedPrefectures()
  guard('raidWeakTown', () => raidWeakTown(report))
  guard('harassRim', () => harassRim(report))
  guard('noteDelegate', () => noteDelegate(report))
  guard('freeAbandoned', () => freeAbandoned(report))
  guard('remindOfCities', () => remindOfCities(before, report))
}

/** The four cities by the capital have a story of their own. */
const isOfFour = (prefecture: string): boolean => prefecture === YONGPING && !!S.flags.yongping

/** Whoever has lost his root cannot keep a city far from it. */
function freeAbandoned(report: Report): void {
  if (southernScenario()) return
  const freed = Object.keys(S.fuRaided).filter(
    (prefecture) => raiderIn(prefecture) === S.fuRaided[prefecture] && !isOfFour(prefecture) && isAbandoned(prefecture),
  )
  if (!freed.length) return
  freed.forEach(free)
  const names = freed.map(_fuDisp).join('、')
  S.log.push(`${names}不战自复`)
  report.line(`【${names}】之敌外无应援——${afresh('不战自复', LEFT_ALONE)}，其地不战而复。舆图之上，复我明色。`, undefined, freed)
}
const LEFT_ALONE = [
  '义民四起，逐其伪署',
  '守城的等不来粮，夜里散了',
  '走时灶火还没有熄，百姓接着煮饭',
  '伪官把印留在案上，从水门走了',
  '城门是卖菜的推开的，里头已经没有人拦',
]
function isAbandoned(prefecture: string): boolean {
  if (S.fuRaided[prefecture] === 'qing') return !jinInField()
  return !canKeepCities(FU_META[prefecture]!.parent)
}

/** Once a year, or nobody would think of them: great raids are beaten, and their cities stay. */
function remindOfCities(before: readonly string[], report: Report): void {
  if (S.quarter !== 1 || southernScenario()) return
  const held = before.filter((prefecture) => raiderIn(prefecture) === 'qing' && !isOfFour(prefecture)) // what has just fallen is told by itself
  const told = (places: string): string =>
    `${afresh('陷城未复', STILL_HELD).replace('{城}', places)}。本省驻军逾一万五千，即可自【军务▾·军务·疆土】兴师克复。`
  tellTogether(report, 'lasting', held, told, held.map(_fuDisp))
}
const STILL_HELD = ['{城}尚在北骑手里', '兵部点检城池，{城}还是北骑守门', '北骑据{城}，迄今不退']
