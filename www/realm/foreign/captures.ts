import { guard } from '../../core/guard'
import { ops } from '../../core/ops'
import { own, S } from '../../core/state'
import { domKey } from './names'

// Prefectures that a war brings in: those of a stage when it is won, and at the end whatever is left of the enemy's land.

/** Which prefectures each stage of a war wins, and whose others submit with the last one. */
export interface WarFront {
  stages: readonly (readonly string[])[]
  xiParents: readonly string[]
}
const frontOf = (target: string): WarFront | undefined => own<WarFront>(ops.WAR_STAGE_FU ?? {}, target)

/** Those that have turned, as they are called. */
export function fuWarStageFlip(target: string, stage: number): string[] {
  return win(frontOf(target)?.stages[stage] ?? [])
}

export function fuWarXi(target: string): string[] {
  const front = frontOf(target)
  if (front) return win([...front.stages.flat(), ...front.xiParents.flatMap(ops.fuListOf)])
  const land = ops.WAR_CONQUEST?.[target]?.land ?? /^punish_(.+)/.exec(target)?.[1]
  return land ? win(ops.fuListOf(domKey(land))) : []
}

function win(prefectures: readonly string[]): string[] {
  const won = prefectures.filter(capture)
  for (const prefecture of won) guard('_fuOnRecover', () => ops._fuOnRecover(prefecture))
  return won.map(ops._fuDisp)
}
/** False where the map has no such place, and where it was fought for before. */
function capture(prefecture: string): boolean {
  if (!own(ops.FU_META, prefecture) || S.fuCap[prefecture]) return false
  S.fuOwn[prefecture] = 'ming'
  S.fuCap[prefecture] = 1
  return true
}

/** Wars that older reigns have fought left no mark on the prefectures. */
export function recordOldCaptures(): void {
  for (const [target, { stages, xiParents }] of Object.entries(ops.WAR_STAGE_FU ?? {})) {
    const stage = own(S.wars ?? {}, target)?.stage ?? 0
    const length = ops.WAR_TARGETS?.find(({ id }) => id === target)?.stages.length
    if (!length || stage < 1) continue
    stages.slice(0, stage).flat().forEach(capture)
    if (stage >= length) xiParents.flatMap(ops.fuListOf).forEach(capture)
  }
}
