import { offer } from '../../core/ops'
import { neigeAppoint, neigeClear, neigeYuanAdd, neigeYuanRemove } from './appointing'
import { _neigeBaseOk, _neigeWhy } from './candidates'
import { neigeTingtui, showNeige } from './screen'

// The grand secretariat.

const operations = { showNeige, neigeTingtui, neigeAppoint, neigeYuanAdd, neigeYuanRemove, neigeClear, _neigeBaseOk, _neigeWhy }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
