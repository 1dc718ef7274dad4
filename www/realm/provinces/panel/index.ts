// The leaf beside the map: its shell, which any land may use, and what it tells of a province.
import './panel.css'
import { offer } from '../../../core/ops'
import { closePanel, drawPanel, sidePanel } from '../../map/side-panel'
import { provOp } from './deeds'
import { selectLand } from './land'
import { selectProvince } from './province'
import { strikeAct } from './strike'

const operations = { selectProvince, selectLand, sidePanel, closePanel, drawPanel, provOp, strikeAct }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
