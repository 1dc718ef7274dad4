import './record'
import './repairs'
import { offer } from '../ops'
import { portraitOnErr } from './portraits'
import { OFFICIALS } from './roster'

const operations = { portraitOnErr, OFFICIALS }
offer(operations)

type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
