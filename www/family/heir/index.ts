// The next emperor: who may be, who wants to be, and who stands in the way.
import { offer } from '../../core/ops'
import { nmLiChu } from './adopted'
import { successionState } from './contest'
import { openDonggong } from './eastern-palace'
import { princeCeDo, princeCeModal, princeCiDo, princeCiModal } from './marriage'
import { princeLiDo, princeYiModal } from './naming'
import { _jianGuoHeir, _njClear, _njOnPrinceDead, _njWho, jianGuo, jianGuoBack } from './regent'
import { princeBanDo, princeBanModal, princeKao, princeXun } from './schooling'
import { princeJiufanAsk, princeJiufanDo } from './seat'

const operations = {
  successionState,
  openDonggong,
  princeLiDo,
  princeYiModal,
  princeKao,
  princeXun,
  princeBanModal,
  princeBanDo,
  princeCiModal,
  princeCiDo,
  princeCeModal,
  princeCeDo,
  princeJiufanAsk,
  princeJiufanDo,
  nmLiChu,
  jianGuo,
  jianGuoBack,
  _jianGuoHeir,
  _njWho,
  _njClear,
  _njOnPrinceDead,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
