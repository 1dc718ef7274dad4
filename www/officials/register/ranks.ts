import { S } from '../../core/state'
import { isBornNoble } from './calling'
import { frontierSlot } from './frontier'
import type { OfficialRecord } from './official'
import { _pinActive } from './out-of-office'
import { formerRank, rankOfPosition } from './rank-of-position'
import { PIN_GATE, ROLES } from './roles'

// Nine ranks, 1 the highest. The rank follows the post, and stays with the man when he leaves it.

/** Dukes by birth stand outside the ranks of officials: no post that asks for one is open to them. */
const OUTSIDE = 10
const PIN_TXT = ['', '一 品', '二 品', '三 品', '四 品', '五 品', '六 品', '七 品', '八 品', '九 品', '世 爵'] as const
/** as texts write it: 三品 */
export const rankName = (rank: number): string => (PIN_TXT[rank] ?? '').replace(' ', '')

/** The rank at which a newcomer enters, by his ability. */
export function _entryPin(ability: unknown): number {
  const able = Number(ability) || 50
  if (able >= 80) return 6
  if (able >= 70) return 7
  return able >= 60 ? 8 : 9
}

/** The rank that every gate, quota and list goes by. It may lift the stored rank to what his post warrants: read it once
 * for each official, and never inside a sort. */
export function pinOf(official: OfficialRecord | undefined): number {
  if (official && isBornNoble(official)) return OUTSIDE
  const rank = Number(_pinOfRaw(official)) + Number(official?._pinPenalty ?? 0)
  return Number.isFinite(rank) ? Math.min(9, Math.max(0, Math.round(rank))) : 7
}

/** When a reign begins: the rank of his seat, or of the one that he has left, outlasts its title. */
export function storeRank(official: OfficialRecord): void {
  const former = formerRank(official.pos)
  if (former) official.pin = Math.min(official.pin ?? former, former)
  else pinOf(official)
}

function _pinOfRaw(official: OfficialRecord | undefined): number {
  if (!official) return 6
  const { pos = '', postRole, pin, ability } = official
  if (official.nanjing || official._caoyun) return pin ?? _entryPin(ability)
  const lent = rankWhileHeld(official)
  if (lent) return Math.min(pin ?? lent, lent)
  const carried = rankOfPosition(pos, postRole ?? '')
  if (!carried) {
    official.pin ??= _entryPin(ability)
    return official.pin
  }
  const { rank, as } = carried
  if (as === 'condemned') return rank
  if (as === 'former') return Math.min(pin ?? rank, rank)
  if (official._quanshe) return pin ?? rank
  official.pin = Math.min(pin ?? rank, rank)
  return official.pin
}

/** At the frontier and in the palace guard the seat lends its rank. */
function rankWhileHeld({ id, pos = '' }: OfficialRecord): number {
  if (/司礼监|东厂|太监|内廷/.test(pos)) return 0
  const slot = frontierSlot(id)
  if (slot) return { zb: 3, du: 3, nc: 0 }[slot] ?? 4
  return Object.values(S.qinjunPosts ?? {}).includes(id) ? 3 : 0
}

/** Why he rises and falls by no ranks: he was born above them, or stands on the treason list. */
export function whyNoRanks(official: OfficialRecord): string {
  if (isBornNoble(official)) return '世爵之臣，不列流品——其进其退，议于【五军府】。'
  return official.pos?.includes('逆案') ? '名在逆案，秩已削尽——先议其罪，再议其品。' : ''
}

/** As his dossier writes it: at the third rank a general's is the upper or the lower. */
export function _pinDisplay(official: OfficialRecord): string {
  const rank = pinOf(official)
  if (rank === 3 && official.postRole === '副将') return '从三品'
  return rank === 3 && official.postRole === '总兵' ? '正三品' : rankName(rank)
}

/** The highest ranks are meant for so many. The quota forbids nothing; it makes promotion cost goodwill. */
export const PIN_CAPS: Readonly<Record<number, number>> = { 1: 3, 2: 25, 3: 40 }

export function pinCapFull(rank: number): boolean {
  const quota = PIN_CAPS[rank]
  return !!quota && S.officials.filter((official) => _pinActive(official) && pinOf(official) === rank).length >= quota
}

// ---- what a post asks

const GATE_NAMES: Readonly<Record<string, string>> = { shang: '尚书', shi: '侍郎', neige: '阁臣' }

/** Beneath a man with a title, whatever his rank. */
export const isPettyPost = (role: string): boolean => /知县|主簿|县丞|守备|典史|教谕/.test(role)

const isTitled = (official: OfficialRecord): boolean => !!official.jue || isBornNoble(official)
/** how far below his own rank a post may lie that he is offered */
const STOOPS = 2
/** No list of postings sends a titled man to a county, nor anybody far beneath his rank, nor back to a county who was called to
 * court from there: he waits for a prefecture, or at least for what suits his rank. */
export function isBeneath(official: OfficialRecord, role: string): boolean {
  if (isTitled(official) && isPettyPost(role)) return true
  const rank = pinOf(official)
  const { fits } = ROLES[role]!
  return fits - rank > STOOPS || (!!official.pos?.includes('考满入朝') && fits > Math.max(ROLES.知府!.fits, rank))
}
/** The emperor has singled him out: no list disposes of him. */
export const isFavourite = ({ id, _jinchen }: OfficialRecord): boolean => !!_jinchen || S.flags._dengjiPick === id

/** Why he cannot stoop to the post: he bears a title, or has risen above it. */
export function whyTooGreat(official: OfficialRecord, role: string): string {
  if (isTitled(official) && isPettyPost(role)) return `有爵之身，不屈就${role}——当授相称之职。`
  const rank = pinOf(official)
  return rank < (PIN_GATE[role]?.min ?? 0) ? `大员不辞${role}——${rankName(rank)}之资屈就${role}，朝野骇然，非体统也。` : ''
}
/** Why his rank does not suit the post: too high to stoop to it, or too low. */
export function pinGateTip(official: OfficialRecord, role: string): string {
  const tooGreat = whyTooGreat(official, role)
  const { need } = PIN_GATE[role] ?? {}
  const rank = pinOf(official)
  if (tooGreat || !need || rank <= need) return tooGreat
  return `资序未合——${GATE_NAMES[role] ?? role}须${rankName(need)}以上，其人现${rankName(rank)}。在任历练、考满自迁，或陛下手诏特擢。`
}

/** The ranks of a post, as they stand beside a vacancy: 三品至五品. */
export function _pinBand(role: string): string {
  const { need, min } = PIN_GATE[role] ?? {}
  const { military, fits } = ROLES[role] ?? {}
  if (!need) return fits ? `${rankName(fits)}·武` : ''
  const band = min ? `${rankName(min)}至${rankName(need)}` : `${rankName(need)}以上`
  return military ? `${band}·武` : band
}
