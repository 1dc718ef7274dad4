import { CAPITAL } from './capital'
import { FAR } from './far'
import { RIVER } from './river'
import { TOWNS } from './towns'
import { TURNED } from './turned'

// What nobody writes into the annals: a person, and one thing in his hands. It may be heard in the first quarter, so it tells only what
// was over by then; and never the end of a man who may still serve.

export type Told = readonly [title: string, text: string]
export interface AnecdoteRecord {
  id: string
  t: string
  txt: string
}
/** Saves know them by their place. */
export const NM_BAISHI: readonly AnecdoteRecord[] = [...CAPITAL, ...RIVER, ...TOWNS, ...TURNED, ...FAR].map(([t, txt], i) => ({
  id: `bs${String(i + 1).padStart(2, '0')}`,
  t,
  txt,
}))
