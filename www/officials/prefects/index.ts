// Who governs prefectures and counties, by the emperor's hand.
import { offer } from '../../core/ops'
import { xzOffPick, xzOffPickDo, xzOffReplace } from './county'
import { fuOffPick, fuOffPickDo, fuOffReplace } from './prefect'

const operations = { fuOffPick, fuOffPickDo, fuOffReplace, xzOffReplace, xzOffPick, xzOffPickDo }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
