import { S } from '../../core/state'
import { FRONTIER_PAY, FRONTIER_TOWNS, FRONTIER_VICEROYS, type FrontierTown, isActive, SLOT_NAME } from '../../officials/register/frontier'
import type { OfficialRecord } from '../../officials/register/official'
import { freeOfficial } from '../../officials/register/out-of-office'

// How the frontier towns stand, and who serves there. Whoever died or was jailed serves no more, though his seat may still bear his
// name.

export const TOWN_SLOTS = ['zb', 'fb', 'nc', 'bd'] as const
export type TownSlot = (typeof TOWN_SLOTS)[number]
export type Slot = TownSlot | 'du'
export type Viceroyalty = (typeof FRONTIER_VICEROYS)[number]

export const townOf = (id: string): FrontierTown | undefined => FRONTIER_TOWNS.find((town) => town.id === id)
export const viceroyaltyOf = (id: string): Viceroyalty | undefined => FRONTIER_VICEROYS.find((viceroyalty) => viceroyalty.id === id)

export const townsUnder = ({ towns }: Viceroyalty): FrontierTown[] => towns.map((id) => townOf(id)!)
export const oversees = (viceroyalty: Viceroyalty): boolean => townsUnder(viceroyalty).some(isActive)

export const serving = ({ id }: FrontierTown, slot: TownSlot): OfficialRecord | undefined => freeOfficial(S.garrisons[id]?.[slot])
export const viceroyIn = ({ id }: Viceroyalty): OfficialRecord | undefined => freeOfficial(S.viceroys[id])
/** Who serves in a town's slot or as its viceroy. */
export const holderOf = (place: string, slot: Slot): OfficialRecord | undefined =>
  freeOfficial(slot === 'du' ? S.viceroys[place] : S.garrisons[place]?.[slot])
export function viceroyOver({ id }: FrontierTown): OfficialRecord | undefined {
  const above = FRONTIER_VICEROYS.find(({ towns }) => (towns as readonly string[]).includes(id))
  return above && viceroyIn(above)
}

/** His title as his position text has it; the chronicle writes it without the mark in the middle. */
export function postTitle(place: string, slot: string, mark = '·'): string {
  if (slot === 'du') return viceroyaltyOf(place)?.name ?? SLOT_NAME.du!
  return `${townOf(place)?.name ?? '边镇'}${mark}${SLOT_NAME[slot] ?? ''}`
}

/** What everyone who serves there costs in a quarter. */
export function frontierPay(): { treasury: number; neichu: number } {
  const pay = { treasury: 0, neichu: 0 }
  for (const town of FRONTIER_TOWNS.filter(isActive)) {
    for (const slot of TOWN_SLOTS) if (serving(town, slot)) pay[slot === 'nc' ? 'neichu' : 'treasury'] += FRONTIER_PAY[slot]!
  }
  for (const viceroyalty of FRONTIER_VICEROYS) if (oversees(viceroyalty) && viceroyIn(viceroyalty)) pay.treasury += FRONTIER_PAY.du!
  return pay
}
