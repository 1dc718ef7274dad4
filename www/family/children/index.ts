// The emperor's children: who they are, what they are called, how they grow.
import { offer } from '../../core/ops'
import { resolveHaremBirths } from './births'
import { princePickTutor, princeTeach, princeTeachSun, resolvePrinceLessons } from './lessons'
import { _dedupePrinceNames } from './names'

const operations = { _dedupePrinceNames, resolveHaremBirths, resolvePrinceLessons, princePickTutor, princeTeach, princeTeachSun }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
