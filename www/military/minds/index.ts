import { offer } from '../../core/ops'
import { whyNoCampAssault, zeiCampAssault } from './assault'
import { rebAliasName } from './chiefs'
import { _zeiQiLoss } from './fate'
import { zeiFenRow } from './row'
import { zeiPursue, zeiScout } from './scouting'
import { zeiOnRout } from './succession'
import { zeiTick } from './tick'

// The realm's enemies remember and think: rebels dig in and crown new chiefs, the enemy beyond the wall watches for weakness.

const operations = { zeiTick, zeiOnRout, zeiCampAssault, whyNoCampAssault, zeiFenRow, zeiScout, zeiPursue, _zeiQiLoss, rebAliasName }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
