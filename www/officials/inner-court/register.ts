import { S } from '../../core/state'
import { headsDepot } from '../audience/eunuchs'
import { _xingquVacate } from '../register/leaving'
import { isFree } from '../register/out-of-office'
import { holderOf, NT_SLOTS } from './slots'

const BRUSHES = ['bb1', 'bb2'] as const

/** Who has a title of the inner court has its seat, and nothing outside. */
export function syncNeiting(): void {
  for (const slot of NT_SLOTS) {
    const holder = holderOf(slot)
    if (holder) _xingquVacate(holder)
    else delete S.neiting[slot.k]
  }
  const present = S.officials.filter(isFree)
  const head = present.find(headsDepot)
  const seated = present.find(({ id }) => id === S.neiting.dongchang)
  if (head && !(seated && headsDepot(seated))) S.neiting.dongchang = head.id
  for (const { id, pos } of present) {
    if (!pos?.includes('司礼监秉笔') || BRUSHES.some((brush) => S.neiting[brush] === id)) continue
    const free = BRUSHES.find((brush) => !S.neiting[brush])
    if (free) S.neiting[free] = id
  }
}
