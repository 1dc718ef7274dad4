import type { Voice } from '../persona'
import { zd_chi, zd_ctx, zd_nuo, zd_open, zd_open_afar, zd_open_soldier, zd_tan, zd_wen, zd_wen_soldier } from './audience'
import { return_lose, return_win, sendoff } from './campaigns'
import { court_memo, impeach, tb_a, tb_b } from './court'
import { deathbed } from './deathbed'
import { fallen_scholar, fallen_soldier, of_age, of_sickness } from './last-words'
import { mem_grace, mem_grudge, promise_broken, promise_kept } from './memories'
import { appoint, dismiss } from './posts'

// Every line that officials speak in passing: by scene, then by voice. `any` is spoken alike by everybody.
// 臣 always means the speaker: in a eunuch's mouth it becomes 奴婢.

export type Cell = Voice | 'any'
export type Lines = Partial<Record<Cell, readonly string[]>>
export type DlgScene =
  | 'appoint'
  | 'dismiss'
  | 'zd_open'
  | 'zd_open_soldier'
  | 'zd_open_afar'
  | 'zd_ctx'
  | 'zd_wen'
  | 'zd_wen_soldier'
  | 'zd_chi'
  | 'zd_tan'
  | 'zd_nuo'
  | 'promise_kept'
  | 'promise_broken'
  | 'tb_a'
  | 'tb_b'
  | 'impeach'
  | 'deathbed'
  | 'of_sickness'
  | 'of_age'
  | 'fallen_soldier'
  | 'fallen_scholar'
  | 'mem_grace'
  | 'mem_grudge'
  | 'sendoff'
  | 'return_win'
  | 'return_lose'
  | 'court_memo'

export const DLG: Readonly<Record<DlgScene, Lines>> = {
  appoint,
  dismiss,
  zd_open,
  zd_open_soldier,
  zd_open_afar,
  zd_ctx,
  zd_wen,
  zd_wen_soldier,
  zd_chi,
  zd_tan,
  zd_nuo,
  promise_kept,
  promise_broken,
  tb_a,
  tb_b,
  impeach,
  deathbed,
  of_sickness,
  of_age,
  fallen_soldier,
  fallen_scholar,
  mem_grace,
  mem_grudge,
  sendoff,
  return_win,
  return_lose,
  court_memo,
}
