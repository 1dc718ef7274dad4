// Who governs a province under the emperor's eyes: treasurer and judge, and every post on one page.
import { offer } from '../../../core/ops'
import { _provFuHtml, _provOffRow } from './local'
import { provOffAppoint, provOffPick, provOffRecall } from './nomination'
import { provOfficePick, showProvOffices } from './table'

const operations = { provOffPick, provOffAppoint, provOffRecall, _provOffRow, _provFuHtml, showProvOffices, provOfficePick }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
