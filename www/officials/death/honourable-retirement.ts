import { isElderly } from '../../core/reign/age'
import type { Deed } from '../../core/shell/deed'
import { S } from '../../core/state'
import { deeds } from '../dossier/deed'
import { _grantRetire, whyNoGrant } from '../leaving/retirement'
import { seaLordFirst } from '../leaving/sea-lord/revolt'
import { atCourt } from '../offices/at-court'
import { whoIsChiefNow } from '../register/cabinet'
import { vacancyOf } from '../register/holding'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { pinOf } from '../register/ranks'
import { _retireCost, _retirePhrase } from '../register/retirement-grant'
import { outOfReach } from '../register/sea-lord'

/** Not everybody who is praised is old, or has served far away. */
const praise = (official: OfficialRecord): string =>
  isElderly(official) ? `卿耆德宿望，久劳于${atCourt(official) ? '事' : '外'}——朕不忍以簿书烦老臣` : '卿才望素著，久劳于事——朕不忍以簿书相烦'
/** A minister of the three highest ranks goes home with an edict of praise, whatever his age. */
const praisedHome = (official: OfficialRecord): Deed => ({
  name: '优容致仕',
  hint: `${_retirePhrase(official)}——全君臣始终之义`,
  whyNot:
    outOfReach(official, '致仕') ||
    (pinOf(official) > 3 && '优容致仕之典，施于三品以上之臣——其人品秩未至此。') ||
    whyNoGrant(official, _retireCost(official)),
  act() {
    if (seaLordFirst(official, '致仕')) return
    const { neigeId } = S
    const posts = vacancyOf(official)
    const praised = praise(official)
    _grantRetire(official, '优诏致仕——恩礼从厚，全君臣始终之义')
    const vacant = posts && `，${posts}之缺候铨`
    return {
      said: `优诏曰：「${praised}，其加恩致仕，全君臣始终之义。」${nameOf(official)} 拜恩涕零，致仕归田${vacant}。${whoIsChiefNow(neigeId)}`,
      ms: 4600,
    }
  },
})
export const { yourongRetire } = deeds({ yourongRetire: praisedHome })
