import { offer } from '../../../core/ops'
import { warLiangDismiss, warLiangPick } from './appointing'
import { _liangCut } from './saving'

const operations = { warLiangPick, warLiangDismiss, _liangCut }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
