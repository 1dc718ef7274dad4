import { change } from '../../core/effects'
import type { Report } from '../../core/report'
import { holds } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { loss, S } from '../../core/state'
import { sundry } from '../../core/sundries'
import { freeOfficial } from '../../officials/register/out-of-office'
import { _fuMeta, prefectOf } from '../../officials/register/prefects'
import { fuClanSync } from '../../realm/prefectures/persons/gentry'
import { ensureFuData } from '../../realm/prefectures/record'
import { parentOf, standingOf } from '../../realm/prefectures/standing'
import { displayed, type GuardPosting } from './agents'

// What the squads see and do in a quarter, and what their horses cost.

export function tiqiTick(report: Report): void {
  if (!S.tiqis.length) return
  const known = S.tiqis.filter(({ fu }) => _fuMeta(fu))
  const driven = known.filter(({ fu, kind }) => kind === 'watch' && standingOf(fu) !== 'held')
  const done = known.filter(({ fu, kind }) => kind === 'scout' && ['held', 'attached'].includes(standingOf(fu)))
  S.tiqis = known.filter((posting) => !driven.includes(posting) && !done.includes(posting))
  for (const { fu } of done) delete S.fogLift[_fuMeta(fu)!.parent]
  for (const posting of S.tiqis) ERRANDS[posting.kind](posting)
  if (driven.length) report.line(`缇骑来报：${driven.map(({ fu }) => displayed(fu)).join('、')}已非明土，驻札缇骑撤还。`)
  if (done.length) report.line(`${done.map(({ fu }) => displayed(fu)).join('、')}已入版图——细作无所探，撤还归队。`)
  if (S.neichu >= S.tiqis.length) return void sundry(report, '缇骑马费', { neichu: -S.tiqis.length })
  S.neichu = 0
  S.tiqis = []
  S.fogLift = {}
  report.line('内帑告竭——缇骑马费无出，驻外诸队尽数撤回，边情复黯。', 'warning')
}

const ERRANDS: Readonly<Record<GuardPosting['kind'], (posting: GuardPosting) => void>> = {
  watch({ fu }) {
    const land = parentOf(fu)!
    land.unrest ??= 30
    loss(land, 'unrest', 1)
    const prefect = prefectOf(fu)
    if (prefect?.trait === '贪') loss(freeOfficial(prefect.oid) ?? prefect, 'graft', 3)
    const data = ensureFuData(fu)
    if (data) loss(data, 'gentry', 2, 5)
    fuClanSync(_fuMeta(fu)!.parent)
  },
  scout({ fu }) {
    S.fogLift[_fuMeta(fu)!.parent] = 1
    S._intelFrac = (S._intelFrac ?? 0) + 0.4
    if (S._intelFrac < 1 - 1e-9) return // tenths don't add up exactly
    S._intelFrac = Math.max(0, S._intelFrac - 1)
    change({ intel: 1 })
  },
}

holds({ _intelFrac: number })
declare module '../../core/state' {
  interface GameState {
    /** the part of a point that the scouts have found out so far */
    _intelFrac?: number
  }
}
