import { register } from '../../core/ops'
import { cvAdd } from './career'
import { _entryPin } from './ranks'
import { _offShown } from './revealed'

const operations = { cvAdd, _entryPin, _offShown }
register(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
