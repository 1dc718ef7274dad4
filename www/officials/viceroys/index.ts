import { offer } from '../../core/ops'
import { dufuAppoint, dufuDismiss, dufuRecall, dufuXfAppoint, dufuXfRecall } from './appointing'
import { dufuTick } from './quarter'
import { dufuChoose, dufuPick, dufuXfPick, showDufu } from './screen'
import { CIV_VICS } from './viceroyships'

// Civil viceroys and the governors of the provinces.

const operations = {
  CIV_VICS,
  showDufu,
  dufuChoose,
  dufuPick,
  dufuAppoint,
  dufuRecall,
  dufuDismiss,
  dufuXfPick,
  dufuXfAppoint,
  dufuXfRecall,
  dufuTick,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
