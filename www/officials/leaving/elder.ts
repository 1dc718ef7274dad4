import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { officialAge } from '../../core/reign/age'
import { tip } from '../../core/shell/notice'
import { uiConfirm } from '../../core/shell/windows'
import { S } from '../../core/state'
import { whoIsChiefNow } from '../register/cabinet'
import { nameOf } from '../register/names'
import { freeOfficial, hasRetired } from '../register/out-of-office'
import { _retireCost, _retirePhrase } from '../register/retirement-grant'
import { _grantRetire, whyNoGrant } from './retirement'

/** From his dossier an old man is sent home with honour. */
export function rongRetire(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  if (hasRetired(official)) return tip('其人已致仕归田矣。')
  const refusal = whyNoGrant(official, _retireCost(official))
  if (refusal) return tip(refusal)
  const grant = _retirePhrase(official)
  const question = `${nameOf(official)}（年${officialAge(official)}）耆年宿劳——赐金驰驿（${grant}），许其致仕归田？`
  uiConfirm('优容致仕', question, () => sendHome(id, grant), '赐致仕')
}

function sendHome(id: string, grant: string): void {
  const official = freeOfficial(id)
  if (!official) return
  const { neigeId } = S
  const refusal = _grantRetire(official)
  if (refusal) return tip(refusal)
  clamp()
  ops.save?.()
  ops.openOfficials()
  tip(`优诏许之——${nameOf(official)}拜恩感泣，赐金驰驿（${grant}）。${whoIsChiefNow(neigeId)}`, 3600)
}
