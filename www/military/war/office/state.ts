import { ops } from '../../../core/ops'
import { own, S } from '../../../core/state'
import { jinBroken } from '../../raids/later-jin'
import { outcomeOf, WAR_CONQUEST } from '../conquest/outcomes'
import { _warFinished, setStage, stageName, stageOf } from '../stages'
import type { WarTarget } from '../targets'
import { targetOf, WAR_TARGETS } from '../targets'

// How each war stands: by its battles, and by who holds the land for which it is fought.

const WON = { liao: 'liaoRetaken', chahar: 'chahar', korea: 'koreaFreed', beifa: 'beifa' } as const
const wonFlag = (id: string): (typeof WON)[keyof typeof WON] | undefined => own(WON, id)

const isMing = (land: string): boolean => !!own(S.provinces, land)
function isHeld(land: string): boolean {
  const status = own(S.dominions, land)?.status
  return (!!status && status !== 'vassal') || isMing(land)
}
/** Nobody of ours rules there, and nobody is about to. */
export const isGone = (id: string, land: string): boolean => !own(S.dominions, land) && !isMing(land) && !S.flags[`_afterPend_${id}`]
/** Its land was won, and has broken away since. Whoever wins Liaodong has not won the land behind it. */
const isLostAgain = (id: string): boolean => {
  const land = outcomeOf(id)?.land
  return id !== 'liao' && !!land && _warFinished(id) && isGone(id, land)
}
/** Such a war goes back to its last battle. */
export function reopenWar({ id, stages }: WarTarget): boolean {
  if (!isLostAgain(id)) return false
  ops._warRollbackFor(outcomeOf(id)!.land)
  if (_warFinished(id)) setStage(id, stages.length - 1)
  return true
}

/** Which wars the office lists; those against the lands of the map begin there. */
export const listed = (): WarTarget[] =>
  WAR_TARGETS.filter(({ id, nanming }) => {
    if (id.startsWith('punish_') || (nanming && !S.nanming)) return false
    if (id === 'jianzhou') return !!S.flags.liaoRetaken && !jinBroken()
    return id !== 'mobei' || (jinBroken() && !S.flags.mobeiJing)
  })
const FAR = ['卫拉特蒙古', '哈萨克', '波斯', '阿富汗', '莫卧儿', '奥斯曼', '俄罗斯沙皇国']
export const farAway = (): WarTarget[] => (S.flags.liaoRetaken ? FAR.flatMap((land) => targetOf(`punish_${land}`) ?? []) : [])

export function isDone({ id, foe }: WarTarget): boolean {
  if (id.startsWith('punish_')) return _warFinished(id) || !!own(S.dominions, foe)
  const land = WAR_CONQUEST[id]?.land
  const flag = wonFlag(id)
  if (id === 'liao') return !!S.flags.liaoRetaken || isHeld(land!)
  return (!!(flag && S.flags[flag]) || _warFinished(id) || (!!land && isHeld(land))) && !(land && isGone(id, land))
}

/** Land and wars may have gone separate ways: what is ours is won, and what has broken away can be fought for again. */
export function reconcileWars(): void {
  for (const target of listed()) {
    const { id, name } = target
    const land = WAR_CONQUEST[id]?.land
    const flag = wonFlag(id)
    if (land && flag && !S.flags[flag] && isHeld(land)) {
      S.flags[flag] = 1
      S.log.push(`${name}：${land}已在我——旗随土立`)
    }
    reopenWar(target)
  }
  for (const { id, stages } of farAway()) if (isLostAgain(id)) setStage(id, stages.length - 1) // nobody there bears a grudge
}

/** the land that the map shows beside it */
export const landOf = ({ id, foe }: WarTarget): string => (id === 'liao' ? '辽东' : (WAR_CONQUEST[id]?.land ?? foe))

/** how far it has come: nothing before its first march */
export const progress = (id: string): string => (own(S.wars ?? {}, id) ? `已至【${stageName(id)}】` : '未启')
export const begun = (id: string): boolean => !!own(S.wars ?? {}, id)
export const wonStages = ({ id, stages }: WarTarget): readonly string[] => stages.slice(0, stageOf(id))
