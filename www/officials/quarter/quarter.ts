import { guard } from '../../core/guard'
import { ops } from '../../core/ops'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { _isWuOfficial } from '../register/calling'
import { _bornAssign, isOriginKnown } from '../register/origin'
import { tellOutgrown } from './outgrown'
import { recommend } from './recommendation'
import { fillLocalPosts, moveOutgrown, promoteByRule } from './routine'
import { readCourt, serveQuarter } from './service'

/** The settlement's step. What the ministry does comes first, so that it sees the terms that were full before. */
export function officialsExpSeason(report: Report): void {
  S.flags.libuAutoPin ??= 1
  if (S.flags.libuAutoPin) {
    guard('promoteByRule', () => promoteByRule(report))
    guard('fillLocalPosts', () => fillLocalPosts(report))
    guard('moveOutgrown', () => moveOutgrown(report))
  }
  guard('recommend', () => recommend(report))
  guard('yearlyReview', () => reviewYear(report))
  guard('tellOutgrown', () => tellOutgrown(report)) // the review has spoken of them first
  completeOldRecords()
  const court = readCourt()
  for (const official of S.officials) serveQuarter(official, court, report)
}

/** Marked before it is held: one that fails is not tried again that year. */
function reviewYear(report: Report): void {
  if (S.quarter !== 4 || inSouth() || S.flags._kcYear === S.year) return
  S.flags._kcYear = S.year
  ops.kaochengPlan?.(report)
}

/** Older saves know neither origins nor, of some men, party and biography. */
function completeOldRecords(): void {
  if (!S.flags._bornMig) {
    S.flags._bornMig = 1
    for (const official of S.officials)
      if (!official.dead && !official.born2 && !isOriginKnown(official)) _bornAssign(official, _isWuOfficial(official) ? 'wu' : 'wen', true)
  }
  if (!S.flags._facMig) {
    S.flags._facMig = 1
    for (const official of S.officials) {
      official.faction ||= '中立'
      official.bio ??= ''
    }
  }
}

declare module '../../core/state' {
  interface Flags {
    _kcYear: number
    _bornMig: 1
    _facMig: 1
  }
}
