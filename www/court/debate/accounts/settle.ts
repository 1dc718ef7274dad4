import { stampNow } from '../../../core/calendar'
import { fxText } from '../../../core/effects'
import { provLost } from '../../../core/reign/lands'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { cvAdd } from '../../../officials/register/career'
import { nameOf } from '../../../officials/register/names'
import type { OfficialRecord } from '../../../officials/register/official'
import { _posIdle } from '../../../officials/register/out-of-office'
import { landNamed } from '../../../realm/map/spoken-of'
import { _hostEval, type Prospect } from '../topics/carrier'
import { isLink } from '../topics/links'
import { _ccMemAdd } from '../topics/memory'
import { dropAnswered, noteSettled } from '../topics/settled'
import type { CourtTopic } from '../topics/topic'
import { _ccAcct, _ccApplyAcct } from './account'
import { wellDone } from './words'

// At the end of the quarter everyone who was handed a task comes back from it.

export function _ccHostSettle(report: Report): void {
  for (const topic of S.flags._ccIssues ?? []) {
    if (!topic._pendingHost) continue
    topic._pendingHost = 0
    noteSettled(topic)
    const carrier = S.officials.find(({ name, dead }) => name === topic.hosted && !dead)
    const { ok, why } = outcome(topic, carrier)
    if (carrier && ok) succeed(topic, carrier, report)
    else fail(topic, carrier, why, report)
  }
  dropAnswered()
}

/** Its land has fallen since. */
const isOutOfReach = ({ name }: CourtTopic): boolean => provLost(landNamed(name) ?? '')

const ABLE = 60
function outcome(topic: CourtTopic, carrier: OfficialRecord | undefined): Pick<Prospect, 'ok' | 'why'> {
  const office = topic._sili ? '掌印' : '其人'
  if (!carrier) return { ok: false, why: `${office}已殁，旨无下落` }
  if (carrier.jailed) return { ok: false, why: `${office}已下诏狱，旨无下落` }
  if (_posIdle(carrier.pos)) return { ok: false, why: `${office}已去任，旨无下落` }
  if (isOutOfReach(topic)) return { ok: false, why: '其地已陷，旨无下落' }
  if (!topic._sili) return _hostEval(carrier, topic)
  return (carrier.ability ?? 50) >= ABLE ? { ok: true, why: '代批发红，措置得宜' } : { ok: false, why: '代批失措，票拟狼藉' }
}

function succeed(topic: CourtTopic, carrier: OfficialRecord, report: Report): void {
  const account = _ccAcct(topic, 'host')
  const saved = (account.change.treasury ?? 0) > (_ccAcct(topic).change.treasury ?? 0)
  _ccApplyAcct(account)
  gain(carrier, 'loyalty', 5)
  _ccMemAdd(carrier.name, '恩', 2)
  cvAdd(carrier, `奉旨承办「${topic.name}」，办有成效`)
  if (!isLink(topic)) {
    const others = (S.flags._ccPraiseNext ?? []).filter(({ name }) => name !== carrier.name)
    S.flags._ccPraiseNext = [...others, { name: carrier.name, what: topic.name, qk: stampNow() }]
  }
  const figures = [saved && '帑银省下一半', account.txt].filter(Boolean).join(' · ')
  const done = `——${wellDone(topic)}${figures && `（${figures}）`}`
  report.line(`<b>委办有成</b>：${nameOf(carrier)} 承办「${topic.name}」${done}`, undefined, [carrier.id])
}

const INDICTED = ['已有御史在写弹章了', '同年的宴席上，已没有人给他留座', '六科廊下，有人在问他的籍贯', '都察院的灯，今夜亮得早']
/** The silver is spent, and neither the people nor the army has anything of it. */
function fail(topic: CourtTopic, carrier: OfficialRecord | undefined, why: string, report: Report): void {
  const { change, supplyUp } = _ccAcct(topic)
  const { treasury = 0, neichu = 0, grain = 0 } = change
  const spent = fxText({ treasury: Math.min(0, treasury), neichu: Math.min(0, neichu), grain: Math.min(0, grain) })
  _ccApplyAcct({ change: { ...change, people: 0, army: 0 }, supplyUp })
  const serves = !!carrier && !carrier.jailed && !_posIdle(carrier.pos) && !isOutOfReach(topic)
  const impeached = serves && !isLink(topic)
  if (serves) {
    loss(carrier, 'loyalty', 5)
    _ccMemAdd(carrier.name, '仇', 1)
  }
  if (impeached) {
    const others = (S.flags._ccImpeachNext ?? []).filter(({ target }) => target !== carrier.name)
    S.flags._ccImpeachNext = [...others, { target: carrier.name, what: topic.name, why, qk: stampNow() }]
  }
  const next = impeached ? `${afresh('弹章', INDICTED)}（来季常朝/奏折可见）。` : ''
  const lost = `——${why}，${spent && `帑银花了（${spent}），`}事没办成。${next}`
  report.line(`<b>委办失利</b>：${nameOf({ name: topic.hosted ?? '' })} 承办「${topic.name}」${lost}`, 'warning', carrier && [carrier.id])
}
