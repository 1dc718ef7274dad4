import { offer } from '../../../core/ops'
import { captiveSeasonCheck } from './captives'
import { _zhuiShou } from './peerage'
import { _zhonglieAdd } from './roll'
import { showZhonglie } from './window'

export { _zhonglieAdd }

const operations = { _zhonglieAdd, _zhuiShou, showZhonglie, captiveSeasonCheck }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
