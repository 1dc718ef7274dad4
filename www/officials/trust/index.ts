import { offer } from '../../core/ops'
import { holds } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { jcKaocheng, junchenPanel } from './panel'
import { jcTick } from './quarter'
import { jcView } from './reports'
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
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
