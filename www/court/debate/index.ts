import './scripts'
import './topics'
import './accounts'
import './stage'
import './sheet'
import { offer } from '../../core/ops'
import { _ccRoles } from './casting'
import { _ccRunScript } from './runner'

// The regular court: once a quarter the ministers quarrel over the matters of the realm, and the emperor rules.

const operations = { _ccRoles, _ccRunScript }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
