import { register } from '../ops'
import { reigning, S } from '../state'
import { store } from '../store'

/** Every action ends with this. Merged by default, at once with `true`, and flushed to the last byte with `exit`. */
export function save(force?: true | 'exit', evenDead = false): boolean | undefined {
  if (!reigning() || (S.dead && !evenDead)) return force && false
  return store.put('mzcz_save', JSON.stringify(S))
}

const operations = { save }
register(operations)
