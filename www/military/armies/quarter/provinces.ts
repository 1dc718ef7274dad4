import { change } from '../../../core/effects'
import { guard } from '../../../core/guard'
import { ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { allProvinces, isHeld, lostLands } from '../../../core/reign/lands'
import { northTaker } from '../../../core/reign/later-jin'
import type { Report, Says } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { isFree } from '../../../officials/register/out-of-office'
import type { ProvinceRecord } from '../../../realm/provinces/province'
import { menByProvince } from '../../register/counting'
import { _provGarrisonNeed } from '../../register/raising'
import { _provLost } from '../falling/lost'
import { scatterOfficialsFrom } from '../falling/officials'
import { routForcesFrom } from '../falling/rout'

// Unrest and garrisons: a province that nobody guards slides.

/** Nobody stays behind in a province that is lost, whoever forgot him there. */
export function clearLostProvinces(report: Report): void {
  guard('clearLostProvinces', () => {
    for (const name of lostLands()) {
      const { occupied, lostTo } = S.provinces[name]!
      routForcesFrom(name, report)
      scatterOfficialsFrom(name, report, occupied ? northTaker() : lostTo === 'qing' ? 'qing' : 'daxi')
      ops._fiefFall?.(name, report)
    }
  })
}

const provinces = (): [string, ProvinceRecord][] => allProvinces().filter(([, { offmap }]) => !offmap)

/** Twice a year a people without hope grows restless everywhere. */
export function driftUnrest(): void {
  if (S.people < 45 && S.quarter % 2 === 0) for (const [, province] of provinces()) gain(province, 'unrest', 1)
}
/** Where nothing is wrong, hearts mend. */
export function calmProvinces(): void {
  for (const [, province] of provinces()) {
    const { disaster, ruin = 0, unrest } = province
    if (isHeld(province) && !disaster && ruin < 40 && unrest < 45) gain(province, 'morale', 1, 78)
  }
}

export function keepOrder(report: Report): void {
  if (S.year < 1629) return
  const garrisons = menByProvince()
  for (const [name, province] of provinces()) {
    if (_provLost(name)) continue
    const garrison = fmtN(garrisons[name])
    const need = _provGarrisonNeed(name)
    if (garrison >= need * 0.9) settleDown(name, province)
    else if (province.unrest >= 45 && garrison < need / 4)
      slide(name, province, garrison ? `戍卒单薄（存营 ${garrison} 万，定制约 ${need} 万）` : `无卒戍守（定制约 ${need} 万）`, report)
    else if (province.unrest >= 45 && garrison < need / 2 && chance(0.12))
      report.line(`${name}戍卒不及定制之半，宵小渐多——裁军省饷虽便，地方须留镇抚之兵。`, undefined, [name])
  }
}
function settleDown(name: string, province: ProvinceRecord): void {
  if (province.unrest > 20) loss(province, 'unrest', ops._provTrait?.(name) === 'border' ? 2 : 1, 8)
  if (province.unrest < 50) delete province._minbianWarn
}

const UNGUARDED = [
  '乡间奸宄结伙，官府不敢问',
  '集上有人明着卖刀，差役绕着走',
  '更夫打到二更便收了梆子',
  '乡里失了牛，不去报官，去问山上',
  '巡夜的只剩一个，提着两盏灯，装作两个人',
  '过路的客商宁可绕两日，也不走大道',
  '县官出门，向戏班借了旗',
  '庄上各家凑钱，雇了一个会吹号的',
  '有人夜里来试库房的锁，试完还推了推门',
  '城门夜里虚掩，守门的说，关紧了也没有人守',
]
function slide(name: string, province: ProvinceRecord, strength: string, report: Report): void {
  const warn = (text: string, says: Says = 'warning'): void => report.line(`${name}${text}`, says, [name])
  gain(province, 'unrest', 2)
  if (chance(0.25)) warn(`${strength}，${afresh('戍卒单薄', UNGUARDED)}——宜留兵镇抚。`, 'warning worry')
  const { unrest, jianbing = 0 } = province
  if (unrest >= 62 && unrest < 72 && !province._minbianWarn && chance(0.22)) {
    province._minbianWarn = 1
    change({ people: -2 })
    const who = jianbing >= 50 ? '豪族兼并日深，失地之民' : '穷民'
    warn(`山乡不靖：${who}聚众抗租、殴伤官差——虽未成军，已是民变之渐。早赈早抚，可消于未形（民心−2）。`)
  }
  if (unrest < 72 || S.forces.rebels[name]?.men || !chance(oddsOfRising(name, province))) return
  const note = '营房空着，门锁是自己锈开的。进去的人先找饭锅，后找刀。'
  S.forces.rebels[name] = { name: `${name}土寇`, leader: '草泽豪强', men: 0.6, supply: 45, support: 45, note }
  warn('戍备空虚，土寇揭竿而起——匪众裹挟饥民，渐成气候！', 'warning thrive')
}
/** Able and honest officials keep people at home even then. */
function oddsOfRising(name: string, { morale, jianbing = 0 }: ProvinceRecord): number {
  const officials = S.officials.filter((official) => official.post === name && isFree(official))
  const worth = officials.reduce((sum, { ability, graft }) => sum + (ability + 100 - graft) / 2, 0)
  const quality = officials.length ? worth / officials.length : 50
  const governed = quality >= 75 ? 0.35 : quality >= 60 ? 0.65 : 1
  return 0.28 * governed * (morale >= 70 ? 0.5 : 1) * (jianbing >= 50 ? 1.4 : 1)
}

declare module '../../../realm/provinces/province' {
  interface ProvinceRecord {
    /** a revolt has been foretold here */
    _minbianWarn?: 1
  }
}
