import { fmtN } from '../../../core/reign/figures'
import { isHeld } from '../../../core/reign/lands'
import { _mingTotalPop, _provMuCap, _recruitHardCap } from '../../../core/reign/population'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { bandOf } from '../../map/holders'
import type { ProvinceRecord } from '../province'

/** War leaves ruins, which heal only in peace. */
export function scar(name: string, province: ProvinceRecord): void {
  const men = bandOf(name)?.men ?? 0
  province.ruin ??= 0
  if (province.lostTo) gain(province, 'ruin', 4)
  else if (men >= 0.5) gain(province, 'ruin', men >= 1.5 ? 3 : 1)
  else if (!province.disaster && province.unrest < 55) loss(province, 'ruin', 2)
  if (!province.ruin) delete province.ruin
}

/** by the tax tier */
const TAXED = [0.0015, 0.0008, 0, -0.0005, -0.0012]

function growth(name: string, province: ProvinceRecord): number {
  const { ruin = 0, disaster, disasterLv, unrest, _raided, _qnBoost } = province
  let rate = 0.002 + (TAXED[S.taxRate] ?? 0)
  if (ruin >= 50) rate -= 0.01
  if (disaster) rate -= disasterLv === '严重' ? 0.012 : 0.008
  if (unrest > 55) rate -= unrest > 70 ? 0.012 : 0.006
  if (_raided) rate -= 0.012
  if (_qnBoost) rate += 0.004
  if (name === '辽东' && S.flags.liaoRetaken) rate += 0.008 // settlers
  return rate
}

export function changePopulation(name: string, province: ProvinceRecord, report: Report): void {
  const before = province.popN!
  const least = Math.min(before, name === '台湾府' ? 5 : 10)
  const most = Math.max(before, _provMuCap(name)) // what the fields feed
  province.popN = Math.min(most, Math.max(least, fmtN(before * (1 + growth(name, province)))))
  if ((before - province.popN) / before > 0.02 + 1e-9 && isHeld(province)) report.ruin?.thinned.push(`${name}（${reason(province)}）`)
  delete province._raided
  if (province._qnBoost && --province._qnBoost <= 0) delete province._qnBoost
}
function reason({ disaster, unrest, _raided }: ProvinceRecord): string {
  if (disaster) return '灾祲荐饥'
  if (unrest > 55) return '乱离相寻'
  return _raided ? '兵燹所躏' : '流亡四散'
}

const COUNTED = [
  '民为邦本，户口即国脉',
  '册子堆到梁下，库里的老鼠先知道',
  '每一笔后头，都有一口锅',
  '末页有一口，是装订那日才生的',
  '册上少的人，有的在土里，有的在邻省',
]
/** Once a year, and last: the strip across the top shows the same number. */
export function tellCensus(report: Report): void {
  if (report.quarter % 10 !== 4) return
  report.line(`户部进黄册：天下编户约 <b>${_mingTotalPop()}</b> 万口，营伍上限约 ${_recruitHardCap()} 万——${afresh('黄册', COUNTED)}。`, 'finance')
}

declare module '../province' {
  interface ProvinceRecord {
    /** raided in this settlement */
    _raided?: 1
    /** quarters for which farming is being driven */
    _qnBoost?: number
  }
}
