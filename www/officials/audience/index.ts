import { later, offer } from '../../core/ops'
import { audienceBlock, eunuchBlock, interact } from './menu'
import { zdFulfill, zdTick } from './promises'
import { tryTingbian } from './quarrel'
import { dlgCourtMemoItem } from './speaker'
import { audience, endAudience, takeBackWord, whyNoAudience, zdAct, zdPromise, zhaodui } from './summons'

// The emperor and one man in private: words, presents and promises; and what the court says to his face.

const operations = {
  whyNoAudience,
  audienceBlock,
  eunuchBlock,
  interact,
  // the summoned audience
  zhaodui,
  zdAct,
  zdPromise,
  takeBackWord,
  endAudience,
  zdFulfill,
  zdTick,
  // the parties at court
  tryTingbian,
  dlgCourtMemoItem,
}
offer(operations)
const kept = { audience }
later(kept)
type Kept = typeof kept

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations, Kept {}
}
