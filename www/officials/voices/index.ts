import { offer } from '../../core/ops'
import { DLG } from './lines'
import { breakPromise } from './memory'
import { dlgLastWords, dlgSay, dlgSayAs } from './speaking'

// What officials say in passing: taking a post, losing one, before the emperor, on their deathbed.

const operations = {
  DLG,
  breakPromise,
  dlgSay,
  dlgSayAs,
  dlgLastWords,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
