import { fmtN } from '../../../core/reign/figures'
import { _provMuCap, _provPop } from '../../../core/reign/population'
import { pay, whyNotPaid } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { gain, loss, S } from '../../../core/state'
import { _yangfengK } from '../../../officials/offices/at-court'
import type { DirectLand } from '../land/direct-lands'
import type { DominionRecord, ProvinceRecord } from '../province'
import { shirked } from '../relief/soothing'
import { close, NO_REGISTER, whyNotReached } from './order'

// Waste land is reclaimed, and farming is driven: each once a year in a province.

export const RECLAIMING = { treasury: 12, grain: 20, energy: 4 }
export const FARMING = { treasury: 8, grain: 15 }
const MOST_RECLAIMED = 5

// ---- reclamation

type NoWaste = 'unknown' | 'full' | 'busy' | ''
/** Why this province has nothing left to reclaim, or not in this year. */
export function whyNoWaste(name: string): NoWaste {
  const province = _provPop(name)
  return province?.popN0 ? exhausted(province) : 'unknown'
}
export const whyNoWasteIn = ({ kind, name, record }: DirectLand): NoWaste => (kind === 'prov' ? whyNoWaste(name) : exhausted(record))
function exhausted({ kenhuang = 0, kenYear }: ProvinceRecord | DominionRecord): NoWaste {
  if (kenhuang >= MOST_RECLAIMED) return 'full'
  return kenYear === S.year ? 'busy' : ''
}
export function whyNotReclaimed(name: string): string {
  const refusals = {
    unknown: '此地无黄册可稽——未实控之地不可言垦。',
    full: `${name}荒田已垦辟殆尽——地利有时而穷，另图生聚之策。`,
    busy: '此地今岁已行垦荒——畚锸方兴，不可再扰，来岁再议。',
  }
  const why = whyNotReached(name)
  if (why) return why
  const waste = whyNoWaste(name)
  return waste ? refusals[waste] : whyNotPaid(RECLAIMING)
}
export function reclaim(province: ProvinceRecord): void {
  province.kenhuang = (province.kenhuang ?? 0) + 1
  province.kenYear = S.year
  province._kenBoost = 12
}
/** A new land has no register of its fields: its people grow at once by what they feed. */
export function reclaimIn({ kind, record }: DirectLand): void {
  if (kind === 'prov') return reclaim(record)
  record.kenhuang = (record.kenhuang ?? 0) + 1
  Object.assign(record, { kenYear: S.year, pop: fmtN(peopleOf(record) * 1.06) })
}
export function doKenhuang(name: string): void {
  const why = whyNotReclaimed(name)
  if (why) return tip(why)
  const province = _provPop(name)!
  pay(RECLAIMING)
  reclaim(province)
  const { treasury: silver, grain } = RECLAIMING
  close(name, {
    said: `${name}垦荒拓田：发帑 ${silver} 万、粮 ${grain} 万石，募民夫、兴畚锸。<br>田亩所养拓至 ${_provMuCap(name)} 万口（第 ${province.kenhuang} 垦，每垦+6%）；新垦之田三年免税，户口滋生稍速。`,
    log: `诏${name}垦荒拓田`,
    ms: 4600,
  })
}

// ---- farming

export function whyNotFarmed(name: string): string {
  const why = whyNotReached(name)
  if (why) return why
  const province = _provPop(name)!
  if (!province.popN) return NO_REGISTER
  return province.qnYear === S.year ? '此地今岁已劝农——政贵有恒，不可扰民，来岁再议。' : whyNotPaid(FARMING)
}
/** More people at once, as far as the fields feed them, and faster growth for some quarters. */
function farm(name: string, share: number, quarters: number): void {
  const province = S.provinces[name]!
  const { popN = 0 } = province
  province.qnYear = S.year
  province._qnBoost = Math.max(2, Math.round(quarters * _yangfengK()))
  province.popN = Math.max(popN, Math.min(_provMuCap(name), fmtN(popN * (1 + share * _yangfengK()))))
}
/** Driven in the whole realm at once, it brings each land a little. */
export function farmWithOthers({ kind, name, record }: DirectLand): void {
  if (kind === 'prov') farm(name, 0.012, 4)
  else Object.assign(record, { qnYear: S.year, pop: fmtN(peopleOf(record) * (1 + 0.012 * _yangfengK())) })
  gain(record, 'morale', 1)
  loss(record, 'unrest', 1)
  if (kind === 'dom' && record.guihua !== undefined) gain(record, 'guihua', 1)
}
const peopleOf = ({ pop }: DominionRecord): number => pop || 10
export function doQuanNong(name: string): void {
  const why = whyNotFarmed(name)
  if (why) return tip(why)
  const province = _provPop(name)!
  const { popN = 0, morale, unrest } = province
  const eased = Math.max(1, Math.round(2 * _yangfengK()))
  pay(FARMING)
  farm(name, 0.02, 6)
  gain(province, 'morale', eased)
  loss(province, 'unrest', eased)
  gain(S, 'people', 1)
  const more = fmtN(province.popN! - popN)
  const [content, calmed] = [province.morale - morale, unrest - province.unrest]
  const seen = [`户口+${more} 万（${fmtN(popN)}→${province.popN}）`, content && `民心+${content}`, calmed && `动乱−${calmed}`, '天下民心+1']
  const less = shirked('有司阳奉阴违，政效打折')
  close(name, {
    said: `${name}劝农兴市：发帑 ${FARMING.treasury} 万、粮 ${FARMING.grain} 万石——兴水利、招流民。<br>本季立见：${seen.filter(Boolean).join('、')}。<br>其后约${'四五六'[province._qnBoost! - 4]}季户口滋生稍速（田赋随户口渐增，约合岁入缓涨——岁岁行之，黄册渐厚）。${less && `<br>${less}`}`,
    log: `诏${name}劝农兴市，招抚流民`,
    ms: 5200,
  })
}

declare module '../province' {
  interface ProvinceRecord {
    /** the year in which waste land was last reclaimed, and farming last driven */
    kenYear?: number
    qnYear?: number
  }
  interface DominionRecord {
    kenhuang?: number
    kenYear?: number
    qnYear?: number
  }
}
