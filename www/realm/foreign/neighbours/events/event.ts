/** Something that is heard from a foreign land. It may come in any year of a long reign: it names no year, and nobody dies in it
 * who rules. What it says, it moves: strength, quiet within, what they think of us. */
export interface SiyiEvent {
  t: string
  p?: number
  s?: number
  r?: number
}
