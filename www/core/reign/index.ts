import './record'
import './fields-to-come'
import './repairs'
import { register } from '../ops'
import { portraitOnErr } from './portraits'
import { OFFICIALS } from './roster'

const operations = { portraitOnErr, OFFICIALS }
register(operations)

type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
