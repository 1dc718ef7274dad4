import { tip } from '../../core/shell/notice'
import { closeModal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { armies, type Expedition } from '../war/expedition'
import { owesReport } from '../war/quarter/phase'

const TOLD = '本季塘报已至——战程须逐季推进，来季再催。'
export const whyNotUrged = (army: Expedition): string => (owesReport(army) ? '' : TOLD)

/** An army that has just marched out is asked for its report before the quarter ends. */
export function warPoke(): void {
  if (!armies().length) return tip('目下无王师在野。')
  if (!armies().some(owesReport)) return tip(TOLD)
  closeModal()
  if (S.flow.phase === 'rest') Object.assign(S.flow, { phase: 'war', had: 1 }) // else the quarter is on its way to it
}
