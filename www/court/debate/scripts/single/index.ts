import type { Script } from '../../script'
import { ACCUSATIONS } from './accusations'
import { APPOINTMENTS } from './appointments'
import { ARMY } from './army'
import { ARREARS } from './arrears'
import { DISASTERS } from './disasters'
import { HUNGER } from './hunger'
import { IMPEACHMENTS } from './impeachments'
import { JUSTICE } from './justice'
import { OMENS } from './omens'
import { PALACE } from './palace'
import { REVENUE } from './revenue'
import { RITES } from './rites'
import { VASSALS } from './vassals'

// The debates that stand for themselves, a file a matter. Topics name them by their ids.
export const SINGLE: readonly Script[] = [
  ...DISASTERS,
  ...ARMY,
  ...IMPEACHMENTS,
  ...REVENUE,
  ...OMENS,
  ...APPOINTMENTS,
  ...RITES,
  ...VASSALS,
  ...JUSTICE,
  ...PALACE,
  ...ACCUSATIONS,
  ...HUNGER,
  ...ARREARS,
]
