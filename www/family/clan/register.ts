import { fmtN, within } from '../../core/reign/figures'
import { reported } from '../../core/reign/reported'
import { gain, loss, own, S } from '../../core/state'
import { clansmen, princes } from '../children/house'
import type { ClanPrinceRecord } from '../person'
import { _zfAssignTitle, seatProvince } from './seats'

// The princes of the blood who are, or may become, lords of a seat.

/** The emperor's sons who have left for theirs, then the sons of his forebears. */
export const _zfAll = (): ClanPrinceRecord[] => [...princes().filter(({ fiefed }) => fiefed), ...clansmen()]
export const othersThan = (prince: ClanPrinceRecord): ClanPrinceRecord[] => _zfAll().filter((other) => other !== prince)

export const loyaltyOf = ({ loyalty = 40 }: ClanPrinceRecord): number => loyalty
export const virtueOf = ({ virtue = 50 }: ClanPrinceRecord): number => virtue
export const guardsOf = ({ guards = 0 }: ClanPrinceRecord): number => guards
/** reports of his excesses on file */
export const chargesOn = ({ yuzhi = 0 }: ClanPrinceRecord): number => yuzhi
export const ambitionOf = ({ _yexin = 0 }: ClanPrinceRecord): number => _yexin
/** From here on he obeys no order to move. */
export const DEFIANT = 70

/** What he thinks of the throne, by so much better or worse. */
export function sway(prince: ClanPrinceRecord, by: number): void {
  prince.loyalty ??= 40
  if (by > 0) gain(prince, 'loyalty', by)
  else loss(prince, 'loyalty', by)
}

/** Older reigns gave a prince his title, guards and conduct when somebody first looked at him. */
export function completeClan(): void {
  for (const prince of _zfAll()) {
    const { prestige = 30, loyalty = 45, fiefed } = prince
    _zfAssignTitle(prince)
    prince.virtue ??= within(Math.round(38 + prestige * 0.35 + (loyalty - 40) * 0.3), 15, 85)
    prince.guards ??= seatProvince(prince) ? 0.5 : fiefed ? 0.3 : 0
  }
}

// ---- what they cost

/** for a quarter, in ten-thousands of taels by ten-thousand men */
const ZF_GUARD_RATE = 2
export const allGuards = (): number => fmtN(_zfAll().reduce((sum, prince) => sum + guardsOf(prince), 0))
export const payOf = (guards: number): number => fmtN(guards * ZF_GUARD_RATE)
export const clanGuardPay = (): number => payOf(_zfAll().reduce((sum, prince) => sum + guardsOf(prince), 0))
/** for a year, out of the stipends that the treasury pays to the whole clan */
export const _zfYulu = ({ _luHalf }: ClanPrinceRecord): number => (_luHalf ? 2.5 : 5)

// ---- what his land says of him

interface LandState {
  name: string
  morale: number
  unrest: number
}
export function _zfLandStat(prince: ClanPrinceRecord): LandState | undefined {
  const province = seatProvince(prince)
  const record = province && own(S.provinces, province)
  if (record) {
    const { morale, unrest } = reported(province, record)
    return { name: province, morale: Math.round(morale), unrest: Math.round(unrest) }
  }
  const land = own(S.dominions, prince.fiefed ?? '')
  return land && { name: prince.fiefed!, morale: Math.round(land.morale), unrest: Math.round(land.unrest) }
}
export const landOf = (prince: ClanPrinceRecord): string => _zfLandStat(prince)?.name ?? '其藩'

const TIERS = [
  [70, '贤', 'up'],
  [50, '良', 'up'],
  [35, '平', ''],
  [20, '劣', 'down'],
  [Number.NEGATIVE_INFINITY, '暴', 'down'],
] as const
/** his conduct in a word, and how it is coloured */
export function _zfVirtue(prince: ClanPrinceRecord): { word: string; look: string } {
  const [, word, look] = TIERS.find(([from]) => virtueOf(prince) >= from)!
  return { word, look }
}
