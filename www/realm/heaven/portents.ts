import { _q4, _q4Now, type QuarterStamp, stampNow } from '../../core/calendar'
import { change, fxText } from '../../core/effects'
import { chance, shuffle } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { provHeld } from '../../core/reign/lands'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { notedPlace } from '../../core/shell/mentions'
import { gain, loss, S } from '../../core/state'
import { isFresh } from '../../core/wordings'
import { plainName } from '../map/names'
import { isBehind } from '../map/spoken-of'
import { obeys } from '../provinces/land/direct-lands'
import { type DisasterKind, disasterKind } from '../provinces/land/relieved'
import type { ProvinceRecord } from '../provinces/province'
import { HEAVEN_BAD, HEAVEN_GOOD, HEAVEN_REGIONAL, type Portent } from './portent-table'

// Now and then heaven strikes or blesses some provinces, besides the ordinary disasters.

export function heavenSeasonCheck(report: Report): void {
  const now = stampNow()
  const struckLast = _q4(S.flags._disQ) === _q4Now() - 1
  if (now - (S.flags.heavenAt ?? 0) <= 2 || struckLast || !chance(0.15)) return // the rest ends with the year
  if (S.flags._buff_fysh === now) {
    S.log.push('灵签「风调雨顺」——本季四境无灾')
    return
  }
  S.flags.heavenAt = now
  const calamity = chance(0.4) ? drawn(HEAVEN_REGIONAL) : undefined
  const blessing = !calamity && !chance(0.62)
  const portent = calamity ?? drawn(blessing ? HEAVEN_GOOD : HEAVEN_BAD)
  if (!portent) return
  const struck = calamity ? _regionalHit(portent.provs!, portent.unrest!) : touch(portent)
  const detail = befall(portent, struck, !blessing)
  report.line(`${calamity ? '天下大祲' : '天象'} · ${portent.t}<br>${detail}`, blessing ? undefined : 'warning', struck)
}

/** A drought asks nobody who holds the land; only a court in the south hears nothing of the north. */
function drawn(table: readonly Portent[]): Portent | undefined {
  const eligible = table.filter(
    (portent) =>
      (portent.cond?.() ?? true) && (!portent.provs || portent.provs.some(obeys)) && !isBelied(portent) && !(inSouth() && isBehind(portent)),
  )
  return shuffle(eligible).find(({ t }) => isFresh(t))
}
const OPPOSITE: Readonly<Record<string, DisasterKind | undefined>> = { 水灾: '旱灾', 旱灾: '水灾' }
/** It speaks of a flood or a drought in all its lands, and changes the record of one: the others may not lie in the opposite. */
function isBelied({ provs = [], leaves }: Portent): boolean {
  const opposite = leaves && OPPOSITE[leaves[1]]
  return !!opposite && provs.some((name) => name !== leaves[0] && provHeld(name) && disasterKind(S.provinces[name]!) === opposite)
}

const UNREST = 95

/** A calamity spreads over what the realm still governs. */
function _regionalHit(provinces: readonly string[], unrest: number): string[] {
  const struck = provinces.filter((name) => provHeld(name))
  for (const name of struck) {
    const province = S.provinces[name]!
    gain(province, 'unrest', unrest, UNREST)
    if (province.morale) loss(province, 'morale', 3, 5)
  }
  return struck
}

/** Anything smaller happens where it happens, as far as the throne hears of it. */
function touch({ provs = [], unrest = 0, morale = 0, fort = 0 }: Portent): string[] {
  const touched = provs.filter((name) => S.provinces[name] && obeys(name))
  for (const name of touched) {
    const province = S.provinces[name]!
    gain(province, 'unrest', unrest, UNREST)
    if (morale > 0) gain(province, 'morale', morale)
    else loss(province, 'morale', morale, 5)
    loss(province, 'fort', fort, 1)
  }
  return touched
}

/** What else it does. Returns what the report tells of it. */
function befall(portent: Portent, struck: readonly string[], saddens: boolean): string {
  const { phrase, unrest, morale, fort, survive, leaves } = portent
  const places = struck.map((name) => notedPlace(name, plainName(name))).join('、')
  const told = [unrest && `动乱+${unrest}`, morale && `民心${morale > 0 ? '+' : ''}${morale}`, fort && `城防${fort}`].filter(Boolean)
  if (leaves && struck.includes(leaves[0])) told.push(leaveDisaster(leaves))
  if (survive) for (const name of struck) decimate(S.provinces[name]!, survive)
  const by = { ...portent.change }
  if (saddens) by.people = (by.people ?? 0) - 2
  const realm = fxText(change(by, 'debt'))
  const local = told.length && `${places}${phrase ? `${phrase}，` : '：'}${told.join('、')}`
  return [struck.length && local, realm && `朝廷：${realm}`].filter(Boolean).join('；')
}
function leaveDisaster([name, disaster, level]: NonNullable<Portent['leaves']>): string {
  Object.assign(S.provinces[name]!, { disaster, disasterLv: level })
  return `${plainName(name)}${disaster}` // it may ease before the report is read
}
function decimate(province: ProvinceRecord, survive: number): void {
  if (!province.popN) return
  loss(province, 'popN', province.popN * (1 - survive), 5)
  province.popN = fmtN(province.popN)
}

declare module '../../core/state' {
  interface Flags {
    /** the last quarter with a portent in its report */
    heavenAt: QuarterStamp
  }
}
