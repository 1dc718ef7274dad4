import { offer } from '../../../core/ops'
import './defeat'
import { warDraftFill } from './drafting'
import './family'
import { _warLedgerHtml } from './ledger'
import { signDispatch } from './letters'
import { commanderSpeaks } from './speaker'
import { warSurrender } from './surrender'
import './victory'

export { _warLedgerHtml, commanderSpeaks, signDispatch, warSurrender }

// What the emperor reads and orders after a battle.

const operations = { _warLedgerHtml, warDraftFill, warSurrender }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
