import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { _isVillain } from '../register/calling'
import { cvAdd } from '../register/career'
import { isCensured } from '../register/done-well'
import { forgetPlace, vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, isFree } from '../register/out-of-office'
import { isPettyPost } from '../register/ranks'

// Three commanders become earls as history has it, once they have earned it here too; and no titled man copies out a
// county's ledgers.

const FROM = 1644
const EARLDOMS = [
  { id: 'wu', hao: '平西', merit: 30, loyalty: 30, south: false },
  { id: 'zuo', hao: '宁南', merit: 30, loyalty: 20, south: false },
  { id: 'zheng', hao: '南安', merit: 0, loyalty: 20, south: true },
] as const

export function jueAutoTick(report: Report): void {
  if (S.year < FROM) return
  for (const { id, hao, south, ...least } of EARLDOMS) {
    const official = freeOfficial(id)
    if (!official || official.jue || south !== inSouth() || (id === 'zheng' && S.flags.zhengOutlaw)) continue
    if ((official.merit ?? 0) < least.merit || (official.loyalty ?? 0) < least.loyalty) continue
    official.jue = { hao, rank: '伯' }
    const name = nameOf(official)
    S.log.push(`廷推晋封 ${name} 为${hao}伯`)
    const heard = isCensured(official) || _isVillain(official) || official._noReuse ? '考语虽有微词，廷议以功大不问' : '酬庸之典，朝野佥曰宜然'
    report.line(`<b>廷议推功：${name} 晋封 ${hao}伯</b>——积功至是，${heard}。`, undefined, [id])
  }
}

export function pinMismatchTick(report: Report): void {
  for (const official of S.officials) {
    const { id, jue, post, postRole } = official
    if (!isFree(official) || !jue || !post || !postRole || !isPettyPost(postRole)) continue
    relieve(official)
    const who = `${jue.hao}${jue.rank} ${nameOf(official)}`
    report.line(`${who} 屈就${post}·${postRole}，于制不合——诏解其任，回京候旨（爵爷当授相称之职）。`, 'warning', [id])
  }
}
function relieve(official: OfficialRecord): void {
  vacateOffice(official.id)
  forgetPlace(official)
  official.pos = '候任京师'
  cvAdd(official, '以爵屈就微职，于制不合——诏解其任')
}
