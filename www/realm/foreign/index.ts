import { offer } from '../../core/ops'
import { fuWarStageFlip, fuWarXi } from './captures'
import { fuSetProv } from './changing-hands'
import { FOREIGN_INFO } from './countries'
import { establishDominion } from './dominions'
import { FOREIGN_MEN, FOREIGN_MEN_NM } from './figures'
import { domKey } from './names'
import { fuOwnInit } from './owners'
import { feedStationedTroops } from './stationed'

// The lands beyond the provinces, those that have joined the realm, and who holds each prefecture.

const operations = {
  FOREIGN_INFO,
  FOREIGN_MEN,
  FOREIGN_MEN_NM,
  domKey,
  establishDominion,
  fuOwnInit,
  fuSetProv,
  fuWarStageFlip,
  fuWarXi,
  feedStationedTroops,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
