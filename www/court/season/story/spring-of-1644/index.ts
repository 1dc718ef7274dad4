import { later, register } from '../../../../core/ops'
import { ask1644, giveUp1644, warnOf1644 } from './coming'
import { jiashenNight, runJiashen } from './decision'
import { jiashenBattle, jiashenSouth } from './siege'

later({ jiashenNight, jiashenBattle, jiashenSouth })
const operations = { warnOf1644, ask1644, giveUp1644, runJiashen, jiashenNight, jiashenBattle, jiashenSouth }
register(operations)
type Operations = typeof operations
declare module '../../../../core/ops' {
  interface Ops extends Operations {}
}
