// The next emperor: who may be, who wants to be, and who stands in the way.
import { offer } from '../../core/ops'
import { nmLiChu } from './adopted'
import { successionState } from './contest'
import { tryGongbian } from './coup'
import { openDonggong } from './eastern-palace'
import { tryIllness } from './illness'
import { princeLifeTick } from './life'
import { princeCeDo, princeCeModal, princeCiDo, princeCiModal } from './marriage'
import { _taiziDied } from './mourning'
import { princeLiDo, princeYiModal } from './naming'
import { duodiTick, princeSeasonDrift } from './quarrel'
import { _jianGuoHeir, _njClear, _njOnPrinceDead, _njWho, jianGuo, jianGuoBack } from './regent'
import { zezhengTick } from './rivals'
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
  // the quarter
  princeSeasonDrift,
  duodiTick,
  zezhengTick,
  princeLifeTick,
  _taiziDied,
  // after its report
  tryGongbian,
  tryIllness,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
