import { change } from '../../core/effects'
import { isHeld } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { holds } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { gain, loss, S } from '../../core/state'
import { FRONTIER_TOWNS, type FrontierTown, isActive } from '../../officials/register/frontier'
import type { ProvinceRecord } from '../../realm/provinces/province'
import { frontierPay, serving, viceroyOver } from './towns'

// A quarter at the frontier: its officers calm their provinces, feed their troops and are paid.

export function garrisonTick(report: Report): void {
  if (southernScenario()) return
  for (const town of FRONTIER_TOWNS) if (isActive(town)) hold(town)
  watch()
  payOut(report)
}

function hold(town: FrontierTown): void {
  const provinces = town.provs.flatMap((name) => S.provinces[name] ?? []).filter(isHeld)
  const troops = S.forces.ming.filter(({ prov, men }) => !!prov && men > 0 && town.provs.includes(prov))
  if (serving(town, 'bd')) {
    for (const province of provinces) calm(province, 1)
    for (const unit of troops) gain(unit, 'supply', 1)
  }
  const deed = commandOf(town)
  if (deed) {
    for (const province of provinces) calm(province, deed.calms)
    for (const unit of troops) {
      gain(unit, 'supply', deed.feeds)
      gain(unit, 'morale', 1)
    }
  }
  const { graft = 0 } = serving(town, 'nc') ?? {}
  if (graft >= GREEDY) for (const province of provinces) gain(province, 'unrest', 1)
}
const GREEDY = 55
function calm(province: ProvinceRecord, by: number): void {
  province.unrest ??= 30
  loss(province, 'unrest', by)
}

/** What whoever commands there achieves: a deputy half of it, and half again who is away on a campaign. */
function commandOf(town: FrontierTown): { calms: number; feeds: number } | undefined {
  const commander = serving(town, 'zb')
  const chief = commander ?? serving(town, 'fb')
  if (!chief) return
  const share = (commander ? 1 : 0.5) * (chief.campaign ? 0.5 : 1)
  const isAble = (chief.ability ?? 0) >= 75
  const viceroy = viceroyOver(town)
  const driven = (viceroy?.ability ?? 0) >= 78 ? 1 : 0
  return {
    calms: Math.max(1, Math.round(((isAble ? 2 : 1) + driven) * share)),
    feeds: Math.round((isAble ? 4 : 2) * share) + (viceroy ? 1 : 0),
  }
}

/** Two monitors see more than one, and the civil officials resent every pair. */
function watch(): void {
  if (FRONTIER_TOWNS.filter((town) => serving(town, 'nc')).length < 2) return
  change({ intel: 1 })
  S._ncFrac = (S._ncFrac ?? 0) + 0.5
  if (S._ncFrac < 1) return
  S._ncFrac -= 1
  change({ wenguan: -1 })
}

function payOut(report: Report): void {
  const { treasury, neichu } = frontierPay()
  const told = [treasury > 0 && `国库−${treasury}万`, neichu > 0 && `内帑−${neichu}万`].filter(Boolean)
  if (!told.length) return
  change({ treasury: -treasury, neichu: -neichu }, 'debt')
  report.line(`九边官俸：${told.join(' · ')}——各镇将弁弹压地方、整饬营伍。`, 'finance')
}

holds({ _ncFrac: number })
declare module '../../core/state' {
  interface GameState {
    /** half a point of the civil officials' resentment of the monitors */
    _ncFrac?: number
  }
}
