import { chance, int } from '../../core/random'
import { isInherited } from '../../core/state'
import type { ChildRecord } from '../person'
import { princeAge } from './house'

// What a child can learn: more every few years, and never more than its mother's rank at the birth allows.

type Quality = 'talent' | 'virtue'
const BY_AGE: readonly { from: number; talent: number; virtue: number }[] = [
  { from: 22, talent: 78, virtue: 80 },
  { from: 16, talent: 72, virtue: 72 },
  { from: 10, talent: 64, virtue: 60 },
  { from: 8, talent: 56, virtue: 60 },
  { from: 6, talent: 56, virtue: 50 },
  { from: Number.NEGATIVE_INFINITY, talent: 46, virtue: 50 },
]
const BY_MOTHER: Readonly<Record<string, number>> = { 皇后: 85, 中宫: 85, 皇贵妃: 75, 贵妃: 75, 妃: 75 }
const PLAIN = 66

const _momSeal = ({ hist, motherTitle = '' }: ChildRecord): number => (hist ? 85 : (!isInherited(motherTitle) && BY_MOTHER[motherTitle]) || 65)
function cap(child: ChildRecord, quality: Quality): number {
  const age = princeAge(child)
  return Math.min(90, _momSeal(child) + (child._tutorBonus ?? 0), BY_AGE.find(({ from }) => age >= from)![quality])
}
export const _princeTalentCap = (child: ChildRecord): number => Math.min(cap(child, 'talent'), child.persona === '平庸' ? PLAIN : 90)
export const _princeVirtueCap = (child: ChildRecord): number => cap(child, 'virtue')

/** He learns; the nearer he comes to what his age allows, the more slowly. */
export function _princeGrow(child: ChildRecord, quality: Quality, by: number): void {
  const most = quality === 'talent' ? _princeTalentCap(child) : _princeVirtueCap(child)
  const now = child[quality] ?? 40
  const room = most - now
  const step = room > 12 ? by : room > 4 ? Math.min(1, by) : chance(0.35) ? 1 : 0
  child[quality] = Math.min(most, now + Math.max(0, step))
}
export function _capPrinceStats(child: ChildRecord): void {
  if (child.dead) return
  if (child.talent !== undefined) child.talent = Math.min(child.talent, _princeTalentCap(child))
  if (child.virtue !== undefined) child.virtue = Math.min(child.virtue, _princeVirtueCap(child))
}

export function _rollPrinceTalent(mother: string): number {
  const born = 34 + int(0, 17) + (mother.includes('皇后') ? 4 : 0)
  const gifted = chance(0.08) ? 8 : 0
  const slow = chance(0.14) ? 7 : 0
  return Math.min(66, Math.max(28, born + gifted - slow))
}
