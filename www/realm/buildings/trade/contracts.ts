import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { _domMingLand } from '../../../core/reign/lands'
import type { Report } from '../../../core/report'
import { flagsHold } from '../../../core/saves/check'
import { mark, register } from '../../../core/saves/shapes'
import { own, S } from '../../../core/state'

// Standing contracts: every quarter the same barter with a land, until there is nobody left to barter with.

export function honourContracts(report: Report): void {
  const lands = Object.keys(S.flags.barterAuto ?? {}).filter((land) => S.flags.barterAuto![land])
  if (!lands.length || !ops.barterExec || !ops.FOREIGN_POP) return
  const done: string[] = []
  const waiting: string[] = []
  const ended: string[] = []
  for (const land of lands) {
    const why = whyEnded(land)
    if (why) {
      delete S.flags.barterAuto![land]
      ended.push(`${land}${why}`)
    } else {
      const { treasury } = S
      const told = ops.barterExec(land)
      const paid = fmtN(treasury - S.treasury)
      if (told) done.push(told.replace(/。$/, '') + (paid > 0 ? `（太仓−${paid}）` : ''))
      else if (!ops.hasTraded(land)) waiting.push(land)
    }
  }
  if (done.length) report.line(`市舶司常市：${done.join('；')}。`, 'finance')
  if (waiting.length) report.line(`常市未成：${waiting.join('、')}——船、粮、帑银不继，候下季再市。`, 'finance')
  if (ended.length)
    report.line(`常市自罢：${ended.join('、')}——其事已非，市舶司缴还原约。`, ended.some((each) => each.endsWith(AT_WAR)) ? 'warning' : undefined)
}

const AT_WAR = '（兵戈既起）'
/** nothing while there is somebody to trade with */
export function whyEnded(land: string): string {
  if (own(ops.FOREIGN_POP!, land) === undefined) return '（版籍无此邦）'
  const dominion = own(S.dominions, land)
  if (dominion && _domMingLand(dominion)) return '（已入版籍，编户齐民）'
  return dominion?.revolt || isAtWar(land) ? AT_WAR : ''
}

/** A war that was won is over, and who fights for Korea does not fight it. */
function isAtWar(land: string): boolean {
  const against = (target: string): boolean => target === `punish_${land}` || (target !== 'korea' && ops.WAR_CONQUEST?.[target]?.land === land)
  return Object.keys(S.wars ?? {}).some((target) => against(target) && !ops._warFinished(target))
}

flagsHold({ barterAuto: register(mark) })
declare module '../../../core/state' {
  interface Flags {
    /** the lands that have such a contract */
    barterAuto: Record<string, boolean>
  }
}
