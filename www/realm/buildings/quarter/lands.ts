import { chance } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { governedRecord, heldProvinces, provLost } from '../../../core/reign/lands'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { disasterKind, endDisaster } from '../../provinces/land/relieved'
import type { DominionRecord, ProvinceRecord } from '../../provinces/province'
import { levelOf } from '../working'

// What buildings do for the land they stand in.

export const workingDominions = (): [name: string, land: DominionRecord][] =>
  Object.entries(S.dominions).filter(([name, { status }]) => (status === 'integrated' || status === 'province') && !provLost(name))

export function workForProvinces(report: Report): void {
  let academies = 0
  for (const [name, province] of heldProvinces()) {
    const { popN, popN0 } = province
    work(province, popN && popN0 ? Math.min(1.8, Math.max(0.5, popN / popN0)) : 1)
    if (levelOf(province, 'tuntian') > 0) province._qnBoost = Math.max(1, province._qnBoost ?? 0)
    academies += levelOf(province, 'shuyuan')
    if (province.disaster) fightDisaster(name, province, report)
  }
  for (const [name, land] of workingDominions()) {
    work(land, 1, governedRecord(name, land))
    academies += levelOf(land, 'shuyuan')
  }
  if (academies > 0) report.line(`书院弦歌：天下书院 ${Math.round(academies)} 座，士绅渐附（每座每季 +0.2，今岁弦歌不辍）。`)
}

/** `hands`: how many there are to till its fields, against those of the beginning; `calmed`: where its unrest is written, if not there */
function work(land: ProvinceRecord | DominionRecord, hands: number, calmed: ProvinceRecord | DominionRecord = land): void {
  S.grain += fmtN(1.6 * levelOf(land, 'tuntian') * hands)
  loss(calmed, 'unrest', 0.5 * levelOf(land, 'weisuo'), 5)
  gain(S, 'gentry', 0.2 * levelOf(land, 'shuyuan'))
}
function fightDisaster(name: string, province: ProvinceRecord, report: Report): void {
  const granaries = levelOf(province, 'liangcang')
  loss(province, 'unrest', 1.5 * granaries, 5)
  S.grain += granaries
  if (!levelOf(province, 'hegong') || ['疫疠', undefined].includes(disasterKind(province)) || !chance(0.4)) return
  report.line(`${name}河工堤堰得力，${province.disaster}之患竟解。`, 'relieved', [name])
  endDisaster(province)
}
