// What the court is asked after the report, and what it hears from Europe: every word and figure.
import { offer } from '../../../../core/ops'
import { TEXI_NEWS } from './europe'
import { HAREM_EVENTS } from './palace'
import { ZHISHI_EVENTS } from './peace'
import { TIANXIA_EVENTS } from './realm'
import { COURT_STORMS } from './storms'

const tables = { HAREM_EVENTS, ZHISHI_EVENTS, COURT_STORMS, TEXI_NEWS, TIANXIA_EVENTS }
offer(tables)

type Tables = typeof tables
declare module '../../../../core/ops' {
  interface Ops extends Tables {}
}
