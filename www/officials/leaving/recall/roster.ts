import { ops } from '../../../core/ops'
import { doneWith, type Outcome } from '../../../core/shell/deed'
import { S } from '../../../core/state'
import type { OfficialRecord } from '../../register/official'

/** Told, written down and saved like every deed of the dossier; but he is out of sight now, and the roster takes his place. */
export const doneToRoster = (outcome: Outcome): void => doneWith(outcome, () => ops.openOfficials())

/** A campaign has only one way home, also for the head of a house that marches in its name. */
export const whyAfield = ({ id, campaign }: OfficialRecord): string =>
  campaign || S.nobles?.some((house) => house.oid === id && house.campaign) ? '其人出征在外——凯还，或于【军务】册召回，方可黜陟。' : ''
