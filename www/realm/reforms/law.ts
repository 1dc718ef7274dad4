/** a measure that has been decreed, as the great book of laws has it */
export interface LawRecord {
  id: string
  name: string
  /** its branch */
  b: string
  y: number
  q: number
  /** decreed before there was a book */
  old?: 1
}
