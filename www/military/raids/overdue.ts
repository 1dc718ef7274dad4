import { stampNow } from '../../core/calendar'
import { tip } from '../../core/shell/notice'
import { closeModal } from '../../core/shell/windows'
import { S } from '../../core/state'
import type { Expedition } from '../war/expedition'

const TOLD = '本季塘报已至——战程须逐季推进，来季再催。'
/** Whoever calls an army home and sends the next does not fight twice in a quarter. */
export const whyNotUrged = ({ round, seasons }: Expedition): string =>
  round?.at === stampNow() || (!seasons && S.flags._foughtHomeQ === stampNow()) ? TOLD : ''

/** An army that has just marched out is asked for its report before the quarter ends. */
export function warPoke(): void {
  const armies = [S.expedition, S.expedition2].flatMap((army) => army ?? [])
  if (!armies.length) return tip('目下无王师在野。')
  if (armies.every(whyNotUrged)) return tip(TOLD)
  closeModal()
  if (S.flow.phase === 'rest') Object.assign(S.flow, { phase: 'war', had: 1 }) // else the quarter is on its way to it
}
