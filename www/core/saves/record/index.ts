import { offer } from '../../ops'
import { cloudMetaCheck, cloudMetaUpload } from './cloud-copy'
import { regEnding, tlv } from './earned'
import { _metaMergeWenwang } from './merge'
import { _platformGift } from './platform-gift'
import { loadMeta, saveMeta } from './record'

export type { DivinationRecord, MetaRecord } from './record'
// The door of the cross-run record, as the title needs it. Treasures and their shop come with the game.
export { _platformGift, cloudMetaCheck, loadMeta, regEnding, saveMeta, tlv }

const operations = { loadMeta, saveMeta, tlv, regEnding, cloudMetaUpload, _metaMergeWenwang }
offer(operations)
type Operations = typeof operations
declare module '../../ops' {
  interface Ops extends Operations {}
}
