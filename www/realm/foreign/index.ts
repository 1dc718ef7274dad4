import { offer } from '../../core/ops'
import { FOREIGN_MEN, FOREIGN_MEN_NM } from './figures'
import { FOREIGN_INFO } from './lands'
import { fuOwnInit } from './owners'

const operations = { fuOwnInit, FOREIGN_INFO, FOREIGN_MEN, FOREIGN_MEN_NM }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
