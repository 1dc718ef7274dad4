// Who governs a province under the emperor's eyes: treasurer and judge, and every post on one page.
import { offer } from '../../../core/ops'
import { provOffAppoint, provOffPick, provOffRecall } from './nomination'
import { provOfficePick, showProvOffices } from './table'

const operations = { provOffPick, provOffAppoint, provOffRecall, showProvOffices, provOfficePick }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
