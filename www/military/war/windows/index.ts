import './defeat'
import './family'
import { _warLedgerHtml } from './ledger'
import { signDispatch } from './letters'
import { commanderSpeaks } from './speaker'
import { warSurrender } from './surrender'
import './victory'

export { _warLedgerHtml, commanderSpeaks, signDispatch, warSurrender }

// What the emperor reads and orders after a battle.
