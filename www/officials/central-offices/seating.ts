import { doneWith } from '../../core/shell/deed'
import { appointed } from '../register/appointed'
import { neigeRankOf } from '../register/cabinet'
import { _isWuOfficial, isEunuch } from '../register/calling'
import { moveLoyalty } from '../register/hearts'
import { type Sitting, seatsOf } from '../register/holding'
import { vacateOffice } from '../register/leaving'
import type { OfficialRecord } from '../register/official'
import { _posIdle, isFree } from '../register/out-of-office'
import type { SeatName } from '../register/seat-kind'

// What the seats of these offices have in common: who may be spoken of, how a man comes in, and how he goes.

const BUSY: readonly SeatName[] = [
  ...(['post', 'jingShuai', 'genProv', 'genDom', 'xianDom', 'campaign', 'liubu', 'liubuShi', 'neigeId', 'neigeYuan'] as const),
  ...(['garrisons', 'viceroys', 'govGen', '_caoyun', 'neiting', 'ducha', 'jingPosts'] as const),
]
/** What he holds keeps him from the censorate and the capital's garrison. A judge may be called away. */
export const _gzBusy = (official: OfficialRecord, sitting?: Sitting): boolean =>
  seatsOf(official, sitting).some(({ kind }) => BUSY.includes(kind.name))

/** A man of letters, well and in good standing. */
export const isAvailable = (official: OfficialRecord): boolean =>
  isFree(official) && !isEunuch(official) && !_isWuOfficial(official) && !_posIdle(official.pos) && !official._illRest && !official.retired

/** Out of whatever he did before; from now on he is called by this seat, which the caller gives him. */
export function enter(official: OfficialRecord, title: string, thanks: number): { left: string; promised: string } {
  const left = vacateOffice(official.id).join('、')
  official.pos = title
  moveLoyalty(official, thanks)
  return { left, promised: appointed(official) }
}
/** The title ends with the seat, which the caller has emptied. */
export function leave(official: OfficialRecord, title: string, resents: number): void {
  if (official.pos === title) official.pos = neigeRankOf(official.id) || '候任京师'
  moveLoyalty(official, -resents)
}

export function done(show: () => void, said: string, ms = 3600): void {
  doneWith({ said, ms }, show)
}
