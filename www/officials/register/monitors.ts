import { S } from '../../core/state'
import { vacateOffice } from './leaving'
import { isFree } from './out-of-office'

/** The eunuchs who watch over towns and armies come home: all of them were called back. */
export function recallMonitors(): void {
  for (const official of S.officials.filter(({ pos }) => /九边监军|随营监军/.test(pos ?? ''))) {
    if (!isFree(official)) continue
    vacateOffice(official.id)
    official.pos = '候任京师'
  }
}
