import './scripts'
import './topics'
import './accounts'
import './stage'
import './sheet'
import { offer } from '../../core/ops'
import { _ccMarkSpk, _ccRoles } from './casting'
import { scriptOf as _ccFamById } from './pool'
import { _ccLore, _ccRunScript } from './runner'

// The regular court: once a quarter the ministers quarrel over the matters of the realm, and the emperor rules.

const operations = { _ccRoles, _ccMarkSpk, _ccRunScript, _ccLore, _ccFamById }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
