import { fmtN } from '../../core/reign/figures'
import { type Report, tellTogether } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { plainName } from '../map/names'
import { type DirectLand, directLands } from '../provinces/land/direct-lands'
import { INSTITUTIONS, type Institution, type InstitutionId, keep, keptIn, levelIn } from './institutions'

// Each quarter the institutions are paid land by land, as far as the accounts go, and in winter the schools get back the rent that
// they have lent.

interface Paid {
  /** how many of each institution, by its name */
  counts: Map<string, number>
  silver: number
  grain: number
  /** the lands where one was not paid, and how many were not for the second time or more */
  unpaid: Set<string>
  suffering: number
}

export function welfareTick(report: Report): void {
  const paid: Paid = { counts: new Map(), silver: 0, grain: 0, unpaid: new Set(), suffering: 0 }
  const returned: string[] = []
  const owed: string[] = []
  for (const land of directLands()) {
    for (const [id, institution] of INSTITUTIONS) payFor(land, id, institution, paid)
    const due = S.quarter === 4 && dueIn(land)
    if (due) (giveBack(land, due) ? returned : owed).push(plainName(land.name))
  }
  tellPaid(report, paid)
  tellTogether(report, undefined, returned, (places) => `${places}学田到期旧借，如数归仓。`)
  tellTogether(report, 'warning', owed, (places) => `${places}学田到期旧借未能归仓——只减民心，不追扣成负粮。`)
}

/** What all of them will cost at the end of this quarter. */
export function welfareDue(): { silver: number; grain: number } {
  const due = { silver: 0, grain: 0 }
  for (const land of directLands()) {
    for (const [id, { silver, grain }] of INSTITUTIONS) {
      const level = levelIn(land, id)
      due.silver += silver[level]
      due.grain += grain?.[level] ?? 0
    }
  }
  return due
}

function payFor(land: DirectLand, id: InstitutionId, { name, silver, grain, act }: Institution, paid: Paid): void {
  const level = levelIn(land, id)
  if (!level) return
  const [cost, eaten] = [silver[level], grain?.[level] ?? 0]
  const kept = keep(land)
  if (S.treasury < cost || S.grain < eaten) {
    const missed = (kept.miss?.[id] ?? 0) + 1
    kept.miss = { ...kept.miss, [id]: missed }
    paid.unpaid.add(plainName(land.name))
    if (missed < 2) return
    paid.suffering++
    loss(land.record, 'morale', 1)
    gain(land.record, 'unrest', 1)
    return
  }
  S.treasury -= cost
  S.grain -= eaten
  delete kept.miss?.[id]
  paid.silver += cost
  paid.grain += eaten
  paid.counts.set(name, (paid.counts.get(name) ?? 0) + 1)
  act(land, level)
}

function tellPaid(report: Report, { counts, silver, grain, unpaid, suffering }: Paid): void {
  if (counts.size) {
    const kept = [...counts].map(([name, count]) => `${name} ${count} 处`).join('、')
    report.line(`地方民政照拨：${kept}，太仓−<b>${silver}</b>万${grain ? `、漕粮−${grain}万石` : ''}。`, 'finance')
  }
  const effect = suffering ? `连断 ${suffering} 项，各损民心1、增动乱1，续拨可复` : '先预警，下季续拨则不受罚'
  tellTogether(report, 'lasting', [...unpaid], (places) => `民政断供：${places}——${effect}。`)
}

// ---- what the schools have lent

const LOAN = 5
/** How much of its loans a land can ask back this winter. */
function dueIn(land: DirectLand): number {
  const { debt = 0 } = keptIn(land)
  if (!(debt > 0)) return 0
  const kept = keep(land)
  if (!kept.debtDue?.length) kept.debtDue = Array(Math.ceil(debt / LOAN)).fill(S.year + 1) // older reigns noted the debt alone
  return Math.min(debt, LOAN * kept.debtDue.filter((year) => year <= S.year).length)
}
function giveBack(land: DirectLand, due: number): boolean {
  if (S.grain < due) {
    loss(land.record, 'morale', 1)
    return false
  }
  const kept = keep(land)
  S.grain -= due
  kept.debt = fmtN(kept.debt! - due)
  kept.debtDue = kept.debt ? kept.debtDue!.filter((year) => year > S.year) : []
  return true
}
