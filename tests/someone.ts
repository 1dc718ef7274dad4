import type { OfficialRecord } from '../www/officials/register/official'

let made = 0
/** Each file meets the same people, whatever was played before it: a name decides what its man is good at. */
export function startCounting(): void {
  made = 0
}
/** An official of no account, and a new one each time. What a test is about, it says in `changes`. */
export function someone(changes: Partial<OfficialRecord> = {}): OfficialRecord {
  made++
  return {
    id: `o${made}`,
    name: `某${made}`,
    pos: '候任京师',
    faction: '中立',
    persona: 'able',
    ability: 50,
    loyalty: 50,
    graft: 20,
    ...changes,
  }
}
