import type { OfficialRecord } from '../../register/official'

/** One way to deal with a prisoner, read by its button and by what the button does. */
export interface Way {
  t: string
  hint: string
  /** why it cannot be done now */
  why?: string | false
  danger?: true
  act: () => Outcome
}
export interface Outcome {
  said: string
  /** the chronicle's line */
  log?: string
  ms?: number
}
/** `false` where it can never apply: then it is not shown. */
export type ForHim = (prisoner: OfficialRecord, name: string) => Way | false
