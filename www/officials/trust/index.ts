import { offer } from '../../core/ops'
import { holds } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { courtEff, courtGain, courtShift, courtTrust, courtTrustWord } from './trust'

// What throne and court think of each other.

holds({ courtTrust: number })

const operations = { courtTrust, courtTrustWord, courtEff, courtShift, courtGain }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
