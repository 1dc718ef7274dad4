import { offer } from '../../core/ops'
import { doJiaomie } from './assault'
import { fadeRebels } from './bands'
import { _dashunTick } from './bases'
import { renameRebelChiefs } from './chiefs'
import { _provHasRebelThreat } from './lairs'
import { recoverProv } from './recovery'
import { _autoJiaoTick, suppressionsDue } from './standing-order'
import { _pingpanCore } from './suppression'
import { showPingpan } from './window'
import { yongpingRecover } from './yongping'

// Rebels are fought, their bases stormed, and provinces that have fallen won back.

const operations = {
  showPingpan,
  _pingpanCore,
  _autoJiaoTick,
  suppressionsDue,
  _provHasRebelThreat,
  _dashunTick,
  doJiaomie,
  fadeRebels,
  renameRebelChiefs,
  recoverProv,
  yongpingRecover,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
