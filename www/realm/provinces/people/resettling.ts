import { fmtN } from '../../../core/reign/figures'
import { provinceNamed, provLost } from '../../../core/reign/lands'
import { _provMuCap, _provPop } from '../../../core/reign/population'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { avgGraft } from '../../../officials/offices/at-court'
import { obeys } from '../land/direct-lands'
import type { DominionRecord, ProvinceRecord } from '../province'

// People move from where the fields no longer feed them to the frontier: by hand, or a batch each quarter by a standing order.

export const PRICE = { silver: 20, grain: 30 }
/** in ten-thousands, as the register has it */
const BATCH = 10

// ---- from where

const crowding = (name: string): number => (_provPop(name)?.popN ?? 0) / _provMuCap(name)
export const isFull = (name: string): boolean => crowding(name) >= 0.9 && S.provinces[name]!.popN! > BATCH

// ---- whereto

export interface Target {
  kind: 'prov' | 'dom'
  name: string
  land: ProvinceRecord | DominionRecord
}
const liaodong = (): Target[] => {
  const land = _provPop('辽东')
  return land && S.flags.liaoRetaken && !land.lostTo ? [{ kind: 'prov', name: '辽东', land }] : []
}
/** Taiwan among them, as soon as it is governed. */
const lands = (...statuses: DominionRecord['status'][]): Target[] =>
  Object.entries(S.dominions).flatMap(([name, land]) => (statuses.includes(land.status) && !provLost(name) ? [{ kind: 'dom', name, land }] : []))

const but = (source: string, targets: readonly Target[]): Target[] => targets.filter(({ name }) => name !== source)
export const openTo = (source: string): Target[] => but(source, [...liaodong(), ...lands('integrated', 'province', 'vassal')])
const orderedTo = (source: string): Target[] => but(source, [...liaodong(), ...lands('integrated', 'province'), ...lands('vassal')])

export const peopleOf = ({ kind, land }: Target): number => (kind === 'prov' ? (land as ProvinceRecord).popN : (land as DominionRecord).pop) ?? 0

// ---- the move

/** How many arrive: the more officials steal, the more are lost on the road. A new land that has become a province pays by its old
 * record, and its people and their unrest are read from the new one. */
export function resettle(source: string, { kind, name, land }: Target): number {
  const province = S.provinces[source]!
  const arrived = fmtN(BATCH * (1 - Math.min(0.5, avgGraft() / 300)))
  S.treasury -= PRICE.silver
  S.grain -= PRICE.grain
  province.popN = fmtN(province.popN! - BATCH)
  loss(province, 'morale', 2)
  const target = provinceNamed(name)
  if (target) target.popN = fmtN((target.popN ?? 0) + arrived)
  if (kind === 'dom') (land as DominionRecord).pop = fmtN(((land as DominionRecord).pop ?? 0) + arrived)
  gain(target ?? land, 'unrest', 3, 95)
  land._raidTax = Math.max(3, land._raidTax ?? 0)
  return arrived
}

function ordered(): { source: string; target?: Target } | undefined {
  if (!S.flags._yiminDuban || S.flags._yiminStop) return
  const full = Object.keys(S.provinces).filter((name) => obeys(name) && isFull(name))
  if (!full.length) return
  const source = full.reduce((fullest, name) => (crowding(name) > crowding(fullest) ? name : fullest))
  return { source, target: orderedTo(source)[0] }
}
const canPay = (): boolean => S.treasury >= PRICE.silver && S.grain >= PRICE.grain
/** What it will cost at the end of this quarter. */
export const resettlementDue = (): typeof PRICE => (ordered()?.target && canPay() ? PRICE : { silver: 0, grain: 0 })

/** The standing order moves one batch a quarter out of the fullest province. */
export function _yiminDubanTick(report: Report): void {
  const { source, target } = ordered() ?? {}
  if (!source || !target) return
  if (!canPay()) return report.line(`移民督办：${source}人满当迁，然帑粮不足——路费种粮无从措办，本季罢迁。`, 'lasting', [source])
  const arrived = resettle(source, target)
  S.log.push(`督办移民：徙${source}民十万实${target.name}`)
  report.line(
    `移民督办：户部循诏徙 ${source} 冗口十万实 ${target.name}（实到 ${arrived} 万）——迁出得苏、迁入得辟，银−${PRICE.silver}、粮−${PRICE.grain}。`,
    undefined,
    [source, target.name],
  )
}

declare module '../../../core/state' {
  interface Flags {
    /** the standing order is in force */
    _yiminDuban: 1
    /** nobody is moved for now */
    _yiminStop: boolean
  }
}
declare module '../province' {
  interface DominionRecord {
    /** quarters of halved tribute after a raid or a resettlement */
    _raidTax?: number
  }
}
