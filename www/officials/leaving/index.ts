import { offer } from '../../core/ops'
import { zhengInMin } from '../register/sea-lord'
import { elderBlock, rongRetire } from './elder'
import { nianCisi, nianCisiAsk, nianQifu } from './recall/condemned'
import { dismissalBlock, dismissOfficial } from './recall/dismissal'
import { junqianXiaoli } from './recall/front-line'
import { recallBlock, recallOfficial } from './recall/recall'
import { qifuOfficial, restorationBlock } from './recall/restoration'
import { _grantRetire, _grantRetireJing } from './retirement'
import { kanmingTingkan } from './review'
import { showZhenbie, zbPickAll, zbRing, zhenbieAll, zhenbieOne } from './screening'
import { whyNoEnvoy, zhengZhaoan } from './sea-lord/amnesty'
import { zhengOutlawGo } from './sea-lord/revolt'

// How officials leave the court: home with honour, at call in the capital, after an inquiry or by one word from the throne; and how they come back.

const operations = {
  _grantRetire,
  _grantRetireJing,
  rongRetire,
  elderBlock,
  showZhenbie,
  zhenbieOne,
  zhenbieAll,
  zbPickAll,
  zbRing,
  kanmingTingkan,
  recallBlock,
  recallOfficial,
  dismissalBlock,
  dismissOfficial,
  junqianXiaoli,
  restorationBlock,
  qifuOfficial,
  nianQifu,
  nianCisi,
  nianCisiAsk,
  zhengInMin,
  zhengOutlawGo,
  zhengZhaoan,
  whyNoEnvoy,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
