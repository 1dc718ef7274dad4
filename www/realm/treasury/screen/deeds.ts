import { type Markup, on } from '../../../core/markup'
import { shownDeed } from '../../../core/shell/deed'
import { deedOf } from '../acts'

/** the button of one that `treasuryAct` carries out */
export const ordered = (key: string): Markup => shownDeed(on('treasuryAct', key), deedOf(key)!)
