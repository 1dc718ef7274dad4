import { offer } from '../../../core/ops'
import { showForeignFigs } from './dossier/dossier'
import { hasDied } from './dossier/living'
import { envoyAct, envoyBack, envoyDo } from './envoys/envoy'
import { DIPLO_ACTS } from './envoys/missions'
import { diploAct, missions } from './envoys/sending'
import { haremGrand } from './marriage/selection'
import { marryAct } from './marriage/tribes'
import { domWed, mrgTick } from './marriage/vassals'
import { nvzhenPacify } from './pacifying'
import { selectForeign } from './panel/foreign'
import { siyiBribe } from './powers/bribing'
import { siyiTick } from './powers/quarter'
import { SIYI_CIRCLE, SIYI_CIRCLE_NAME, SIYI_FACTIONS } from './powers/table'

// The lands around the realm: what is known of them, what they do by themselves, and every way to deal with them but war and trade.

const operations = {
  selectForeign,
  nvzhenPacify,
  ...{ envoyAct, envoyDo, envoyBack, DIPLO_ACTS, diploAct, missions },
  ...{ marryAct, domWed, haremGrand, mrgTick },
  ...{ siyiTick, siyiBribe, SIYI_FACTIONS, SIYI_CIRCLE, SIYI_CIRCLE_NAME },
  showForeignFigs,
  hasDied,
}
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
