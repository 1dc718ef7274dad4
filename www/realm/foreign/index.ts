import { register } from '../../core/ops'
import { fuOwnInit } from './owners'

const operations = { fuOwnInit }
register(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
