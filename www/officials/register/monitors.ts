import { S } from '../../core/state'
import { vacateOffice } from './leaving'
import type { OfficialRecord } from './official'
import { isFree } from './out-of-office'

/** the eunuchs who watch over towns and armies */
export const monitors = (): OfficialRecord[] => S.officials.filter((official) => isFree(official) && /九边监军|随营监军/.test(official.pos ?? ''))
/** They come home: all of them were called back. */
export function recallMonitors(): void {
  for (const official of monitors()) {
    vacateOffice(official.id)
    official.pos = '候任京师'
  }
}
