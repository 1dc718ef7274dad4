// The censorate, the court of revision and the two posts of the capital's garrison.
import { offer } from '../../core/ops'
import { duchaAppoint, duchaDismiss, duchaPick } from './censors'
import { jingAppoint, jingDismiss, jingPick, jingPostsHtml } from './garrison'
import { tryDuchaImpeach } from './hearsay'
import { daliDismiss, daliPick, daliShaoDismiss, daliShaoPick } from './judges'
import { gzTick } from './quarter'
import { duchaChoose, showDucha } from './screen'
import { duchaSend } from './tour'
import { _tanheMemorial, askImpeachment } from './victor'

const operations = {
  _tanheMemorial,
  askImpeachment,
  // the censorate
  showDucha,
  duchaChoose,
  duchaPick,
  duchaAppoint,
  duchaDismiss,
  duchaSend,
  tryDuchaImpeach,
  // the court of revision
  daliPick,
  daliDismiss,
  daliShaoPick,
  daliShaoDismiss,
  // the capital's garrison
  jingPostsHtml,
  jingPick,
  jingAppoint,
  jingDismiss,
  // all of them
  gzTick,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
