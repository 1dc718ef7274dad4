import { later, offer } from '../../../../core/ops'
import { ask1644, giveUp1644, planCamps, planRegency, warnOf1644 } from './coming'
import { jiashenNight } from './decision'
import { jiashenBattle, jiashenSouth } from './siege'

const kept = { planCamps, planRegency, jiashenNight, jiashenBattle, jiashenSouth }
later(kept)
type Kept = typeof kept
const operations = { warnOf1644, ask1644, giveUp1644, jiashenNight, jiashenBattle, jiashenSouth }
offer(operations)
type Operations = typeof operations
declare module '../../../../core/ops' {
  interface Ops extends Operations, Kept {}
}
