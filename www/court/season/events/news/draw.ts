import { applyEffect, type Effect, fxText } from '../../../../core/effects'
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
  report.line(row.t + sums(applyEffect(softened(row.effect), true)), row.tells)
}

export function drawMinorNews(report: Report): void {
  if (!chance(0.55)) return
  const [row, told] = draw(MINOR_EVENTS, S.usedMinorEv)
  S.usedMinorEv = told
  report.line(`闾巷杂报 · ${row.t}${sums(applyEffect(row.effect, true))}`, row.tells ? `news ${row.tells}` : 'news')
}
const LARGE = 10
/** Whoever looks for a large sum in the accounts finds it where it came or went. */
function sums({ treasury = 0, neichu = 0, grain = 0 }: Effect): string {
  const large = Object.entries({ treasury, neichu, grain }).filter(([, sum]) => Math.abs(sum) >= LARGE)
  return large.length ? `（${fxText(Object.fromEntries(large))}）` : ''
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
