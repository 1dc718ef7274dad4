import { applyEffect, type Effect } from '../../../../core/effects'
import { chance, pick } from '../../../../core/random'
import type { Report } from '../../../../core/report'
import { tlv } from '../../../../core/saves/record'
import { defaults, S } from '../../../../core/state'
import { passes } from '../open'
import type { NewsRow } from './row'
import { SEASON_EVENTS } from './season-rows'
import { MINOR_EVENTS } from './street-rows'

// News come without repetition, until fewer than two are left untold; from then on those that were told longest ago.

export function drawSeasonEvent(report: Report): void {
  const [row, told] = draw(SEASON_EVENTS, S.usedSeasonEv)
  S.usedSeasonEv = told
  applyEffect(softened(row.effect), true)
  report.line(row.t)
}

export function drawMinorNews(report: Report): void {
  if (!chance(0.55)) return
  const [row, told] = draw(MINOR_EVENTS, S.usedMinorEv)
  S.usedMinorEv = told
  applyEffect(row.effect, true)
  report.line(`闾巷杂报 · ${row.t}`, 'news')
}

function draw(rows: readonly NewsRow[], told: readonly string[]): [NewsRow, string[]] {
  const open = rows.filter(passes).sort((a, b) => told.indexOf(a.t) - told.indexOf(b.t))
  const untold = open.filter(({ t }) => !told.includes(t))
  const row = pick(untold.length < 2 ? open.slice(0, Math.ceil(open.length / 2)) : untold)
  return [row, [...told.filter((t) => t !== row.t), row.t]]
}
/** An army of long tradition takes bad news calmly. */
function softened(effect: Effect): Effect {
  const tradition = tlv('jun')
  const blow = effect.army ?? 0
  if (tradition < 2 || blow >= 0) return effect
  return { ...effect, army: Math.trunc(blow / (tradition >= 5 ? 4 : 2)) }
}

defaults(() => ({ usedSeasonEv: [], usedMinorEv: [] }))
declare module '../../../../core/state' {
  interface GameState {
    usedSeasonEv: string[]
    usedMinorEv: string[]
  }
}
