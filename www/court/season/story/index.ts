import './case-aftermath'
import './invasion'
import './dated'
import './spring-of-1644'
import './victories'
import { offer } from '../../../core/ops'
import { askGossip } from './gossip'
import { plays } from './who-is-there'

// History: the invasion of the second winter, the spring of 1644, and what else is due in its own quarter.

const operations = { askGossip, playsHisPart: plays }
offer(operations)
type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
