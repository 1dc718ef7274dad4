import './folder.css'
import { offer } from '../../core/ops'
import { ZZ_CLASSES } from './classes'
import { _zheApply, _zheDaipi } from './endorsing'
import { _skip, _zzDK } from './ledger'
import { _zzWithLiuzhong } from './memorial'
import { ZZ_MORE } from './packs'
import { _zheGen, zheWaiting } from './quarter'
import { _zheSeasonEnd } from './quarter-end'
import { operations as screens } from './screen'
import { _zzMarkUsed, _zzPool } from './templates'
import type { videos } from './videos'
import './videos'

// Written memorials: each quarter some lie in the drawer and wait for a word in vermilion.

const operations = {
  ...screens,
  ...{ _zheGen, zheWaiting, _zheApply, _zheDaipi, _zheSeasonEnd, _zheSkip: _skip, _zzDK },
  ...{ _zzWithLiuzhong, _zzPool, _zzMarkUsed, ZZ_CLASSES, ZZ_MORE },
}
offer(operations)

type Operations = typeof operations
type Videos = typeof videos
declare module '../../core/ops' {
  interface Ops extends Operations, Videos {}
}
