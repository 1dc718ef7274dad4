import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { chance } from '../../core/random'
import type { Report } from '../../core/report'
import { gain, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { plainName } from '../../realm/map/names'
import { noteCall } from '../register/at-disposal'
import { _abCap } from '../register/calling'
import { cvAdd } from '../register/career'
import { hasDoneWell, isPraiseworthy } from '../register/done-well'
import { forgetPlace, vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { isMilitary } from '../register/roles'
import { grow } from './service'

// After three good years in a calm province an able man is called to court and waits for something better.

const A_YEAR = 2
const YEAR = 4

export function recallAfterTerm(report: Report): void {
  let recalled = 0
  for (const official of S.officials) {
    if (!official.post || !isFree(official)) continue
    official._sinceQ ??= (_q4Now() - YEAR) as QuarterNumber // posted before anybody counted
    if (!hasDoneWell(official) || !chance(0.3)) continue
    callToCourt(official, report)
    if (++recalled === A_YEAR) return
  }
}

const MISSED = [
  '治行卓异',
  '百姓送到界碑，又多送了五里',
  '交印那日，仓里的粮比接印时多',
  '走时行李比来时少了一箱',
  '属县告状的人，半路听说他走了，便回了家',
]
/** who let things slide, or is condemned by another review, is not missed */
const UNMISSED = ['交了印便走，没有留一句话', '出城那日，只有守门的看见', '走后三日，城里才有人问起', '临走只问驿马备好了没有']
const MISSED_IN_CAMP = ['各营的灶，走时比来时多', '交印那日，各营自己把旗收齐了', '走后几夜，城上的更鼓一下没有乱']
function callToCourt(official: OfficialRecord, report: Report): void {
  const { id } = official
  const postRole = official.postRole ?? ''
  const post = official.post!
  const [did, praise] = isMilitary(postRole) ? ['镇', afresh('考满去营', MISSED_IN_CAMP)] : ['治', afresh('考满去思', MISSED)]
  const missed = isPraiseworthy(official) ? praise : afresh('考满无思', UNMISSED)
  const place = plainName(post)
  const years = `${Math.floor((_q4Now() - _q4(official._sinceQ)) / YEAR)} 年`
  const served = `任${place}${postRole} ${years}`
  noteCall(official)
  vacateOffice(id)
  forgetPlace(official)
  official.pos = '考满入朝·候升'
  grow(official, 1, _abCap(official))
  official.loyalty ??= 50
  gain(official, 'loyalty', 5)
  cvAdd(official, `${did}${place} ${years}考满，内召候升`)
  report.line(`考满入朝：<b>${nameOf(official)}</b>${served}，${missed}——内召候升（才+1、忠+5），其缺待补。`, 'called', [id, post])
}
