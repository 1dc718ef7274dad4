import { offer } from '../../../core/ops'
import { personaFlipAsk, personaFlipDo } from './turning'
import { showWanguoPu } from './wall'

// The files on everyone in the age who matters, and the letters that some of them are sent.

export { archiveSection } from './wall'

const operations = { showWanguoPu, personaFlipAsk, personaFlipDo }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
