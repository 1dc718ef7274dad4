/** Something that can be ordered at the revenue ministry, as it stands now: for its button and for whoever presses it. */
export interface Deed {
  name: string
  /** what it costs, or how often it is done */
  terms?: string
  hint: string
  /** done for this quarter or year, or in force */
  done?: boolean
  danger?: boolean
  /** why it cannot be ordered now */
  whyNot?: string | false
  act: () => Outcome
}
export interface Outcome {
  said: string
  /** the chronicle's line */
  log: string
  ms?: number
}

/** An outcome whose first words are its line in the chronicle. */
export const noted = (said: string, under = '内帑'): Outcome => ({ said, log: `${under}：${said.slice(0, 24)}` })
