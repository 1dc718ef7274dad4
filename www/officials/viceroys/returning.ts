import { keepFromAfar } from '../register/afar'
import { neigeRankOf } from '../register/cabinet'
import { moveLoyalty } from '../register/hearts'
import { vacateOffice, WITH_ARMY } from '../register/leaving'
import type { OfficialRecord } from '../register/official'

/** He comes back from his provinces to what he kept at court, or to wait for a post; whoever is with an army leads on. Returns the titles
 * he kept. */
export function comeBack(official: OfficialRecord, resents: number): string {
  vacateOffice(official.id, WITH_ARMY)
  const kept = official.heldAfar ?? []
  keepFromAfar(official, [])
  official.pos = kept.find((title) => title.includes('部')) ?? (neigeRankOf(official.id) || '候任京师')
  moveLoyalty(official, -resents)
  return kept.join('、')
}
