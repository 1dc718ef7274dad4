import { offer } from '../../core/ops'
import { rongRetire } from './elder'
import { _grantRetire, _grantRetireJing } from './retirement'
import { kanmingTingkan } from './review'
import { showZhenbie, zbPickAll, zbRing, zhenbieAll, zhenbieOne } from './screening'

// How officials leave the court: home with honour, at call in the capital, or after an inquiry.

const operations = {
  _grantRetire,
  _grantRetireJing,
  rongRetire,
  showZhenbie,
  zhenbieOne,
  zhenbieAll,
  zbPickAll,
  zbRing,
  kanmingTingkan,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
