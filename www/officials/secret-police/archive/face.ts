import { _poolPick, FAC_POOLS, PAINTED_BESIDES, pathTo } from '../../../core/reign/portraits'
import { own } from '../../../core/state'
import { personaPortrait } from '../../personae/ledger'
import type { PersonaRecord } from '../../personae/record'

/** Whom nobody has painted borrows a face of his calling, always the same one. */
const POOLS: { [role in PersonaRecord['role']]?: readonly string[] } = {
  wu: FAC_POOLS.wu_m,
  huan: FAC_POOLS.huan_o,
  xun: FAC_POOLS.xun_o,
  other: FAC_POOLS.wang,
}
export const faceOf = (persona: PersonaRecord): string =>
  personaPortrait(persona) ?? pathTo(own(PAINTED_BESIDES, persona.name) ?? _poolPick(POOLS[persona.role] ?? FAC_POOLS.wen_m, persona.id))
