import { offer } from '../../core/ops'
import { DLG } from './lines'
import { breakPromise, dlgMark } from './memory'
import { DLG_PERSONA_TXT, dlgPersona } from './persona'
import { dlgImpeachLine, dlgLastWords, dlgMemEcho, dlgReturnLine, dlgSay, dlgSayAs, dlgSendoffLine } from './speaking'

// What officials say in passing: taking a post, losing one, before the emperor, on their deathbed.

const operations = {
  DLG,
  DLG_PERSONA_TXT,
  dlgPersona,
  dlgMark,
  breakPromise,
  dlgSay,
  dlgSayAs,
  dlgMemEcho,
  dlgLastWords,
  dlgImpeachLine,
  dlgSendoffLine,
  dlgReturnLine,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
