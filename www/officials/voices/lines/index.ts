import type { Voice } from '../persona'

// Every line that officials speak in passing: by scene, then by voice. `any` is spoken alike by everybody.

export type Cell = Voice | 'any'
export type Lines = Partial<Record<Cell, readonly string[]>>
export type DlgScene =
  | 'appoint'
  | 'dismiss'
  | 'zd_open'
  | 'zd_ctx'
  | 'zd_wen'
  | 'zd_chi'
  | 'zd_tan'
  | 'zd_nuo'
  | 'promise_kept'
  | 'promise_broken'
  | 'tb_a'
  | 'tb_b'
  | 'impeach'
  | 'deathbed'
  | 'mem_grace'
  | 'mem_grudge'
  | 'sendoff'
  | 'return_win'
  | 'return_lose'
  | 'court_memo'

export const DLG: Readonly<Partial<Record<DlgScene, Lines>>> = {}
