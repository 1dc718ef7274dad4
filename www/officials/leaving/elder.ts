import type { Markup } from '../../core/markup'
import { officialAge } from '../../core/reign/age'
import type { Deed } from '../../core/shell/deed'
import { uiConfirm } from '../../core/shell/windows'
import { S } from '../../core/state'
import { deedButton, deeds } from '../dossier/deed'
import { whoIsChiefNow } from '../register/cabinet'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, hasRetired } from '../register/out-of-office'
import { _retireCost, _retirePhrase } from '../register/retirement-grant'
import { outOfReach } from '../register/sea-lord'
import { doneToRoster } from './recall/roster'
import { _grantRetire, whyNoGrant } from './retirement'
import { seaLordFirst } from './sea-lord/revolt'

// From his dossier an old man is sent home with honour.

const OLD = 65

const homeWithHonour = (official: OfficialRecord): Deed => ({
  name: '优容致仕',
  hint: `念其耆年宿劳——赐金驰驿（${_retirePhrase(official)}），体面荣归，所遗之缺候铨`,
  whyNot: hasRetired(official) ? '其人已致仕归田矣。' : outOfReach(official, '致仕') || whyNoGrant(official, _retireCost(official)),
  act() {
    if (seaLordFirst(official, '致仕')) return
    const grant = _retirePhrase(official)
    const question = `${nameOf(official)}（年${officialAge(official)}）耆年宿劳——赐金驰驿（${grant}），许其致仕归田？`
    uiConfirm('优容致仕', question, () => sendHome(official.id, grant), '赐致仕')
  },
})
export const { rongRetire } = deeds({ rongRetire: homeWithHonour })
export const elderBlock = (official: OfficialRecord): Markup | false =>
  officialAge(official) >= OLD && !hasRetired(official) && deedButton('rongRetire', official)

function sendHome(id: string, grant: string): void {
  const official = freeOfficial(id)
  if (!official) return
  const { neigeId } = S
  const refusal = _grantRetire(official)
  doneToRoster({ said: refusal || `优诏许之——${nameOf(official)}拜恩感泣，赐金驰驿（${grant}）。${whoIsChiefNow(neigeId)}` })
}
