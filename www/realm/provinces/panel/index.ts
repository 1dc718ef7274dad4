// The leaf beside the map: its shell, which any land may use, and what it tells of a province.
import { offer } from '../../../core/ops'
import { provOp } from './deeds'
import { selectLand } from './land'
import { selectProvince } from './province'
import { closePanel, drawPanel, sidePanel } from './shell'
import { strikeAct } from './strike'

const operations = { selectProvince, selectLand, sidePanel, closePanel, drawPanel, provOp, strikeAct }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
