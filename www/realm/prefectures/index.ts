// The land below the provinces: one prefecture at a time.
import { offer } from '../../core/ops'
import { showFuZhi } from './card/card'
import { fuAct } from './deeds'
import { fuQuanNongAll, fuQuanNongDo } from './farming'
import { fuChechaAll, fuMagAct } from './magistrates'
import './persons'
import { ensureFuData } from './record'

const operations = { ensureFuData, showFuZhi, fuAct, fuMagAct, fuChechaAll, fuQuanNongAll, fuQuanNongDo }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
