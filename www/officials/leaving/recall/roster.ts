import { ops } from '../../../core/ops'
import { doneWith, type Outcome } from '../../../core/shell/deed'
import type { OfficialRecord } from '../../register/official'

/** Told, written down and saved like every deed of the dossier; but he is out of sight now, and the roster takes his place. */
export const doneToRoster = (outcome: Outcome): void => doneWith(outcome, () => ops.openOfficials())

/** A campaign has only one way home. */
export const whyAfield = ({ campaign }: OfficialRecord): string => (campaign ? '其人出征在外——凯还，或于【军务】册召回，方可黜陟。' : '')
