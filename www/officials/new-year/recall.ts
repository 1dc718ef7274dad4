import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { chance } from '../../core/random'
import type { Report } from '../../core/report'
import { gain, own, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { plainName } from '../../realm/map/names'
import { noteCall } from '../register/at-disposal'
import { _abCap, _isVillain } from '../register/calling'
import { cvAdd } from '../register/career'
import { vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { pinOf } from '../register/ranks'
import { _inGuozijian } from '../register/readiness'
import { ROLES } from '../register/roles'
import { isAtSeaOrInFujian } from '../register/sea-lord'
import { isCensured } from '../winter-review/plan'
import { grow } from './service'

// After three good years in a calm province an able man is called to court and waits for something better.

const A_YEAR = 2
const TERM = 12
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

/** Nobody is praised who was found wanting in the same winter, or helps himself for all to see. */
export function hasDoneWell(official: OfficialRecord, now: number = _q4Now()): boolean {
  const { ability, post, campaign, _liuren, _sinceQ } = official
  if (isCensured(official) || _isVillain(official) || _inGuozijian(official)) return false
  if (ability < 70 || now - _q4(_sinceQ) < TERM || campaign || _liuren || isAtSeaOrInFujian(official)) return false
  if (pinOf(official) > ROLES.知州!.need!) return false // nothing better would be open to him yet
  const province = own(S.provinces, post!)
  return !!province && (province.unrest ?? 30) < 45
}

const MISSED = [
  '治行卓异',
  '百姓送到界碑，又多送了五里',
  '交印那日，仓里的粮比接印时多',
  '走时行李比来时少了一箱',
  '属县告状的人，半路听说他走了，便回了家',
]
function callToCourt(official: OfficialRecord, report: Report): void {
  const { id } = official
  const post = official.post!
  const place = plainName(post)
  noteCall(official)
  vacateOffice(id)
  for (const left of ['postFu', 'postXian', '_sinceQ'] as const) delete official[left]
  official.pos = '考满入朝·候升'
  grow(official, 1, _abCap(official))
  official.loyalty ??= 50
  gain(official, 'loyalty', 5)
  cvAdd(official, `治${place}三年考满，内召候升`)
  report.line(
    `考满入朝：<b>${nameOf(official)}</b>治${place}三年，${afresh('考满去思', MISSED)}——内召候升（才+1、忠+5），${place}员缺待补。`,
    undefined,
    [id, post],
  )
}
