import { offer } from '../ops'
import './pages'
import './reign-shapes'
import { loadSave } from './found'
import { continueGame, resume } from './resume'

// What the saves offer once all rules are loaded. Until then nobody enters a reign: half of its fields would be unknown.
const operations = { continueGame, resume, loadSave }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
