import { clamp } from '../../../core/keepers'
import { ops } from '../../../core/ops'
import { tip } from '../../../core/shell/notice'
import { S } from '../../../core/state'
import type { Done } from '../../dossier/deed'
import type { OfficialRecord } from '../../register/official'

/** Told, written down and saved like every deed of the dossier; but he is out of sight now, and the roster takes his place. */
export function doneToRoster({ said, log, ms }: Done): void {
  if (log) S.log.push(log)
  clamp()
  ops.save?.()
  ops.openOfficials()
  tip(said, ms)
}

/** A campaign has only one way home. */
export const whyAfield = ({ campaign }: OfficialRecord): string => (campaign ? '其人出征在外——凯还，或于【军务】册召回，方可黜陟。' : '')
