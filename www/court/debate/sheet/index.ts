import './sheet.css'
import { offer } from '../../../core/ops'
import { _ccPiaoyi, _ccPiaoyiAll, _ccPiaoyiDo } from './cabinet'
import { _ccSimpleAssign, _ccSimpleCard, _ccSimpleDo, _ccSimpleGesture, _ccSimpleHost, _ccSimpleSili } from './card'
import { _ccPiaoyiWhy } from './drafts'
import { _ccSimpleList, _ccSimpleRise } from './list'
import { _ccSiliDo, _ccSiliOk } from './proxy'
import { _ccPathBar } from './ways'

// The regular court without its stage, and the two other hands that may settle what is before it: the cabinet's and the eunuch's.

const operations = {
  ...{ _ccSimpleList, _ccSimpleCard, _ccSimpleHost, _ccSimpleAssign, _ccSimpleDo, _ccSimpleGesture, _ccSimpleSili, _ccSimpleRise },
  ...{ _ccPathBar, _ccSiliOk, _ccSiliDo, _ccPiaoyi, _ccPiaoyiDo, _ccPiaoyiAll, _ccPiaoyiWhy },
}
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
