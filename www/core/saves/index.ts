import { offer } from '../ops'
import { _shieldOldMain } from './claim'
import { hasAnySave, hasNmSave } from './found'
import { save, saveBackup } from './save'

// The door of the saves, as the title needs them. What loads a reign comes with the game: `playing.ts`.
export { _fmHydrate, mirrorReady } from './mirror'
export { _shieldOldMain, hasAnySave, hasNmSave, save, saveBackup }

const operations = { save }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
