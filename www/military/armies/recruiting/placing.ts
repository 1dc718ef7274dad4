import { stampNow } from '../../../core/calendar'
import { clamp } from '../../../core/keepers'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { _recruitHardCap } from '../../../core/reign/population'
import type { RecruitOrder } from '../../../core/reign/record'
import { tip } from '../../../core/shell/notice'
import { closeModal } from '../../../core/shell/windows'
import { gain, loss, own, S } from '../../../core/state'
import type { UnitKind } from '../../register/army'
import { _effectiveTroops } from '../../register/counting'
import { kindMeta } from '../../register/kinds'
import { _haijinShuiMsg, _provKinds } from '../../register/raising'
import { armourFor } from '../pay/needs'
import { _toGarCheck } from './garrison'
import { tellLand, toPanel, whyNoRecruits } from './places'
import { _recruitMethodAdj, _recruitPreview, inArmour, type Levy, levyOf, SCALES } from './pricing'

// An order to raise men: paid at once, and they come when the next quarter ends.

/** What the emperor has last chosen stays chosen for the next province. */
export const chosen: { bound: '' | 'reserve' | 'garrison'; cavType: 'qing' | 'zhong'; men: number } = { bound: '', cavType: 'qing', men: 1 }

const isHeavy = (kind: UnitKind): boolean => kind === 'qi' && chosen.cavType === 'zhong'
const paidFor = (levy: Levy, method?: string): Levy => {
  const priced = _recruitMethodAdj(levy, method)
  return isHeavy(levy.kind) ? inArmour(priced) : priced
}
export const levyAt = (name: string, scale: number, kind: UnitKind, method?: string): Levy => paidFor(_recruitPreview(name, scale, kind), method)
export const levyAsked = (name: string, kind: UnitKind, method?: string): Levy => paidFor(levyOf(name, kind, chosen.men), method)

const staysHome = (kind: UnitKind): boolean => chosen.bound === 'garrison' && kind !== 'pao'
/** While an army is in the field, new men drill in the capital first. */
export const isDetained = (kind: UnitKind): boolean => !!(S.expedition || S.expedition2) && !staysHome(kind)

// ---- what stands in its way

export function whyNotRaised(name: string, levy: Levy): string {
  const { kind, men, silver, grain } = levy
  const army = _effectiveTroops()
  return (
    ops.nmProvBlock?.(name) ||
    (!_provKinds(name).includes(kind) && '此地不可练此种兵。') ||
    whyNoRecruits(name)?.order ||
    _haijinShuiMsg(men, kind) ||
    (army + men > _recruitHardCap() + 0.3 + 1e-9 && `再征将逾营伍上限（含在途约 ${army} 万）——宜减规模或他省休整。`) ||
    (staysHome(kind) && _toGarCheck(name, kind, men)) ||
    (S.treasury < silver && `国库不足 ${silver} 万两。`) ||
    (S.grain < grain && `漕粮不足 ${grain} 万石。`) ||
    whyNotArmed(levy)
  )
}
function whyNotArmed({ kind, men }: Levy): string {
  const { jia, ma, huo } = S.arms
  const half = fmtN(armourFor(kind, men) / 2)
  const horses = fmtN(men * (isHeavy(kind) ? 0.7 : 0.4))
  const firearms = fmtN(men * 0.3)
  if (jia < armourFor(kind, men) / 2)
    return `武库甲仗大不敷——成军 ${men} 万至少需甲仗 ${half} 万套，现存 ${fmtN(jia)} 万套。赴行省【建设】置兵仗局${ops.forgeWaits() ? '，或【军务▾→兵马】页【军械局】开炉赶造' : ''}。`
  if (kind === 'qi' && ma < horses)
    return `战马大不敷——${isHeavy(kind) ? '重骑甲具，人马俱铠，' : '边骑'} ${men} 万至少需马 ${horses} 万匹，现存 ${fmtN(ma)} 万匹。牧马监孳牧或边市购马。`
  if (kind === 'pao' && huo < firearms) return `火器大不敷——炮军 ${men} 万至少需火器 ${firearms} 万，现存 ${fmtN(huo)} 万。兵仗局造械或澳门购炮。`
  return ''
}

// ---- the order

/** What a levy costs, the strength of the emperor apart, and its place among those under way. */
export function levy(name: string, { kind, men, silver, grain, peopleHit, unrestHit }: Levy, further: Partial<RecruitOrder>): void {
  const province = S.provinces[name]!
  S.treasury -= silver
  S.grain -= grain
  loss(S, 'people', peopleHit)
  loss(province, 'morale', Math.min(-1, peopleHit), 5)
  province.unrest ??= 30
  gain(province, 'unrest', unrestHit)
  const { popN } = province
  if (popN) province.popN = Math.min(popN, Math.max(5, fmtN(popN - 0.3 * men)))
  S.recruitQueue.push({ prov: name, kind, men, silver, grain, orderedKey: stampNow(), ...further })
  tellLand(name)
}

function raise(name: string, asked: Levy, intensity: number): void {
  if (!own(S.provinces, name)) return
  const why = whyNotRaised(name, asked)
  if (why) return tip(why, 4600)
  const { kind, men, energy, method } = asked
  const lacking = tellArmour(asked)
  const detained = isDetained(kind)
  ops.spendEnergy(energy, '征兵')
  levy(name, asked, {
    intensity,
    method,
    cavType: kind === 'qi' ? chosen.cavType : '',
    toReserve: detained || chosen.bound === 'reserve' ? 1 : 0,
    toGar: staysHome(kind) ? 1 : 0,
  })
  const { name: word } = kindMeta(kind)
  S.log.push(`诏${name}征${word}约${men}万（下季末入伍）`)
  clamp()
  ops.save?.()
  closeModal()
  const camp = detained ? '<br>大兵在野——此批新丁先入<b>预备营</b>操训，班师点验后再补行伍。' : ''
  tip(
    `${name}征募【${word}】约 <b>${men}</b> 万，银粮已拨，<b>下季末入伍</b>。兵多则季饷益重，慎之。${camp}${lacking && `<br>${lacking}`}`,
    lacking ? 5600 : 4200,
  )
  toPanel(name)
}
/** It can be ordered with half of its armour, and those who lack theirs will feel it. */
function tellArmour({ kind, men }: Levy): string {
  const need = armourFor(kind, men)
  if (S.arms.jia >= need) return ''
  const left = fmtN(S.arms.jia)
  return `甲仗${left ? `仅 ${left} 万套` : '已空'}，足额需 ${need} 万套——此次入伍之军将部分无铠，士气先挫。宜速置兵仗局。`
}

export function doProvRecruit(name: string, scale: number, kind: UnitKind = 'bu', method = 'chang'): void {
  const bounded = Math.min(SCALES.length, Math.max(1, Math.round(scale) || 1))
  raise(name, levyAt(name, bounded, kind, method), bounded)
}
/** so many as stand in the field of the window */
export function doProvRecruitCustom(name: string, kind: UnitKind = 'bu', method = 'chang'): void {
  raise(name, levyAsked(name, kind, method), 2)
}
