/** Everything that is written about one ending. */
export interface Ending {
  name: string
  /** in the codex: a line for who has reached it, and a clue for who has not */
  verse?: string
  hint?: string
  /** what the historians call the emperor, how they rate him, and why */
  honours?: Honours
  epitaph?: string
}
export type Honours = readonly [temple: string, title: string, score: number, verdict: string]
export type Endings = Readonly<Record<string, Ending>>
