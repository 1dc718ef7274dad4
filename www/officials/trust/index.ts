import { offer } from '../../core/ops'
import { holds } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { jcKaocheng, junchenPanel } from './panel'
import { _provOffSync } from './provincial-offices'
import { jcTick } from './quarter'
import { jcGovernor, jcTutor, jcVerified, jcView } from './reports'
import { courtGain, courtShift, courtTrust, courtTrustWord } from './trust'

// What throne and court think of each other, and what they tell each other.

holds({ courtTrust: number })

const operations = {
  courtTrust,
  courtTrustWord,
  courtShift,
  courtGain,
  junchenPanel,
  jcKaocheng,
  jcTick,
  jcView,
  jcVerified,
  jcTutor,
  jcGovernor,
  _provOffSync,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
