// The whole realm at a glance: its provinces, and its prefectures.
import { offer } from '../../../core/ops'
import { goToLand, junxianView } from './counties'
import { zhoufuView } from './prefectures'

const operations = { junxianView, zhoufuView, goToLand }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
