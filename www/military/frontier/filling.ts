import { S } from '../../core/state'
import { byAbility, type Placement, waitingMen } from '../../officials/fills/placing'
import { appointed } from '../../officials/register/appointed'
import { _isWuOfficial } from '../../officials/register/calling'
import { cvAdd } from '../../officials/register/career'
import { FRONTIER_TOWNS, type FrontierTown, hasLand, isActive, SLOT_NAME } from '../../officials/register/frontier'
import { moveLoyalty } from '../../officials/register/hearts'
import { vacateOffice } from '../../officials/register/leaving'
import { nameOf } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { _quanSkipWhy } from '../../officials/register/readiness'
import { takeSeat } from './appointing'
import { serving, type TownSlot } from './towns'

// Soldiers without a duty are sent to the towns that lack a commander or his deputy, an errand of the ministry each.

const LEAST = { zb: 68, fb: 55 } as const

export function frontierFillWu(): Placement[] {
  const waiting = waitingMen()
    .filter((official) => _isWuOfficial(official) && !_quanSkipWhy(official, '总兵'))
    .sort(byAbility)
  const placed: Placement[] = []
  for (const town of FRONTIER_TOWNS.filter((town) => isActive(town) && hasLand(town))) {
    for (const slot of ['zb', 'fb'] as const) {
      if (serving(town, slot)) continue
      if (S.energy < 1) return placed
      const at = waiting.findIndex(({ ability = 0 }) => ability >= LEAST[slot])
      if (at >= 0) placed.push(send(waiting.splice(at, 1)[0]!, town, slot))
    }
  }
  return placed
}

function send(official: OfficialRecord, { id, name }: FrontierTown, slot: TownSlot): Placement {
  S.energy -= 1
  vacateOffice(official.id)
  takeSeat(official, id, slot)
  moveLoyalty(official, 3)
  const role = SLOT_NAME[slot]!
  S.log.push(`以${nameOf(official)}为${name}${role}（武职铨补）`)
  cvAdd(official, `拜${name}${role}`)
  return { id: official.id, province: name, role, text: `${nameOf(official)}拜${name}${role}${appointed(official)}` }
}
