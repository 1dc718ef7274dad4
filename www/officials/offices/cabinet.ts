import { S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, isFree } from '../register/out-of-office'
import { atCourt } from './at-court'

/** The assistant grand secretaries, the second secretary first. Who was jailed or promoted leaves the list for good. */
export function neigeYuanList(): OfficialRecord[] {
  const assistants = S.neigeYuan
    .filter((id) => id !== S.neigeId)
    .map((id) => S.officials.find((o) => o.id === id))
    .filter((o): o is OfficialRecord => !!o && isFree(o))
  if (assistants.length < S.neigeYuan.length) S.neigeYuan = assistants.map((o) => o.id)
  return assistants
}

/** Who drafts what the emperor reads: the chief, or one of the others while he leads an army. */
export function drafter(): OfficialRecord | undefined {
  const chief = freeOfficial(S.neigeId)
  const cabinet = [...(chief ? [chief] : []), ...neigeYuanList()]
  return cabinet.find(atCourt) ?? cabinet[0]
}

declare module '../../core/state' {
  interface GameState {
    /** the chief grand secretary; none when a reign begins */
    neigeId?: string
  }
}
