import { change } from '../../core/effects'
import { guard } from '../../core/guard'
import { chance, pick } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { loss, S } from '../../core/state'
import { told } from './deed'
import { zhenshouTick } from './defenders'
import { settleErrands } from './errands'
import { inherit } from './heirs'
import { headOf, houses, type NobleHouse, posted } from './house'
import { endHouse } from './leaving'
import { jianjunTick } from './monitors'
import { calms, holdOn } from './posting'
import { growPower } from './power'
import { _seedNobles, mourn } from './seeding'

/** What a quarter does to the noble houses, and what they do for the realm. */
export function settleNobles(report: Report): void {
  for (const news of mourn()) report.line(news)
  _seedNobles()
  for (const house of S.nobles!.filter(({ dead }) => dead)) endHouse(house, house.deathCause ?? '殉国') // he fell with an army, or in his fief
  const serving = posted().filter((house) => servesAtPost(house, report))
  if (S.quarter === 4) payPosted(serving, report)
  guard('nbChai', () => settleErrands(report))
  guard('jianjun', () => jianjunTick(report))
  guard('zhenshou', () => zhenshouTick(report))
  if (S.flags.nbPower) guard('nbPower', growPower)
  if (!southernScenario() && houses().length && chance(0.03)) report.line(inherit(pick(houses())))
}

/** True while he holds his province for the throne. A new land that is no province is settled with the other new lands. */
function servesAtPost(house: NobleHouse, report: Report): boolean {
  const post = house.post!
  const hold = holdOn(post)
  if (hold === 'lost') loseProvince(house, post, report)
  if (hold !== 'held') return false
  loss(S.provinces[post]!, 'unrest', calms(house), 5)
  return true
}

function loseProvince(house: NobleHouse, post: string, report: Report): void {
  const head = headOf(house)
  if (chance(0.5)) {
    endHouse(house, '殉国')
    const moved = told(change({ xungui: -6 }))
    return report.line(`${post}陷——${head}守土不去，阖门殉国。五军府缟素，勋戚同悲${moved}。`, 'warning', [post])
  }
  house.post = null
  loss(house, 'loy', 10, 20)
  report.line(`${post}陷——${head}间道逃归，待罪阙下（其忠-10）。勋臣守土失责，物议纷纷。`, 'warning', [post])
}

/** Each has his salary once a year; an empty treasury owes it, and he stays. */
function payPosted(serving: readonly NobleHouse[], report: Report): void {
  const paid = Math.min(serving.length, Math.floor(Math.max(0, S.treasury)))
  if (!paid) return
  change({ treasury: -paid })
  report.line(`岁终给发出镇勋臣俸饷——太仓−${paid}万。`, 'finance')
}
