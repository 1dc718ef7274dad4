// The persons of a prefecture: its prefect, its great families, whoever commands there, and what its garrison does in a quarter.
import { offer } from '../../../core/ops'
import { fuShoubeiAsk, fuShoubeiDo, fuShoubeiRecall } from './deputy'
import { fuClanDrift, fuClanShift } from './gentry'
import { fuOffArrestAsk, fuOffRecall } from './prefect'
import { fuSeasonTick } from './quarter'

const operations = {
  fuOffArrestAsk,
  fuOffRecall,
  fuClanDrift,
  fuClanShift,
  fuShoubeiAsk,
  fuShoubeiDo,
  fuShoubeiRecall,
  fuSeasonTick,
}
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
