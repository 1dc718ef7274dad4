import { offer } from '../../core/ops'
import { _fanpuTick } from './backlash'
import { _seizeCalc } from './estimate'
import { graftActDo, graftJail } from './seizing'
import { graftAct, seizureBlock } from './seizure'
import { jailAct, sentences } from './sentences'

// A corrupt man loses his house and his freedom; a prisoner hears his sentence.

const operations = {
  seizureBlock,
  graftAct,
  graftActDo,
  graftJail,
  _seizeCalc,
  _fanpuTick,
  sentences,
  jailAct,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
