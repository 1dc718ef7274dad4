import { S } from '../../core/state'
import { frontierSlot } from './frontier'
import { vacateOffice } from './leaving'
import type { OfficialRecord } from './official'
import { isFree } from './out-of-office'

const watches = ({ id, pos }: OfficialRecord): boolean => /九边监军|随营监军/.test(pos ?? '') || frontierSlot(id) === 'nc'
/** the eunuchs who watch over towns and armies */
export const eunuchsOut = (): OfficialRecord[] => S.officials.filter((official) => isFree(official) && watches(official))
/** They come home: all of them were called back. */
export function recallMonitors(): void {
  for (const official of eunuchsOut()) {
    vacateOffice(official.id)
    official.pos = '候任京师'
  }
}
