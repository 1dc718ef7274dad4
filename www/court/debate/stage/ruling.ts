import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { chance, pick } from '../../../core/random'
import { shownAnswer } from '../../../core/shell/decision'
import { gain, S } from '../../../core/state'
import { ifVideos } from '../../../core/videos/offered'
import { afresh } from '../../../core/wordings'
import { _ccOfficers } from '../../../officials/offices/at-court'
import { partyOf } from '../../../officials/offices/parties'
import type { OfficialRecord } from '../../../officials/register/official'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { _ccAcct } from '../accounts/account'
import { _ccScriptFor, type CourtTopic, castOf, unsettled, unsettledTopic } from '../topics'
import { leanOf } from './after-debate'
import { drawState, offerAnswers, say, turnTo } from './frame'
import { lineUp, stepForth } from './ranks'
import { FAREWELLS, OUTCRIES } from './remarks'
import { readOut } from './result'
import { type Approval, brushes, GESTURES, type Gesture, gesture, handOver, rule, whyNotGesture, whyNotRule } from './rulings'

// The topic is settled: by his brush, or in somebody's hands.

export function _ccRule(id: string): void {
  const topic = unsettledTopic(id)
  if (topic) turnTo({ draw: () => drawRuling(topic), back: () => ops.ccTopic(id) })
}
function drawRuling(topic: CourtTopic): void {
  const refused = whyNotRule()
  const way = (how: Approval, t: string, hint: string): Markup =>
    shownAnswer(on('_ccDo', topic.id, how), { t, fx: _ccAcct(topic, how === 'huan' ? 'huan' : 'base').txt, hint }, refused)
  stepForth(null)
  say(
    html`<p class="who"><b>${topic.name}</b> <small>朱批余 ${brushes()} 笔</small></p><p class="read">${topic.desc}。</p>${leanOf(topic) && html`<p class="note">${leanOf(topic)}</p>`}`,
  )
  offerAnswers(html`<h2 tabindex="-1">陛 下 圣 裁</h2>${way('zhun', '朱批 · 准', '依议施行，当廷落账 · 精力-2')}
    ${_ccAcct(topic).costs && way('huan', '准 · 从缓', '帑减半、效亦减半 · 精力-2')}
    <button class="btn" ${on('ccTopic', topic.id)}>← 回委办页<small>驳回、廷杖、留中在彼</small></button>`)
}

export function _ccDo(id: string, how: Approval): void {
  const topic = unsettledTopic(id)
  if (!topic || whyNotRule()) return
  const outcome = rule(topic, how)
  drawState()
  ops.sfx?.('yinzhang', 0.4)
  const spent = brushes() <= 0 && unsettled().length > 0
  const further = spent && ifVideos(html`<button class="answer" ${on('watchBrush')}><b>振作精神 · 续批一笔</b><small>看广告——朱批+1</small></button>`)
  readOut(spent ? { ...outcome, said: `${outcome.said}亲裁笔尽——余题回议题，点人名即可交办。` } : outcome, { seal: '准', answers: html`${further}` })
}

export function ccGesture(id: string, how: Gesture): void {
  const topic = unsettledTopic(id)
  if (!topic || whyNotGesture(topic, how)) return
  const outcome = gesture(topic, how)
  drawState()
  if (how === 'zhang') stepForth('C')
  readOut(outcome, { seal: how === 'zhang' ? undefined : GESTURES[how].t.slice(0, 2) })
}

// ---- in somebody's hands

export function _ccHost(id: string, officialId: string): void {
  const topic = unsettledTopic(id)
  const official = freeOfficial(officialId)
  if (!topic || !official) return
  const rival = rivalOf(official)
  if (rival) gain(S, 'partyHeat', 3)
  S.flags._hostHintN = (S.flags._hostHintN ?? 0) + 1
  handOver(topic, official)
  drawState()
  comesForth(topic, official)
  const farewell = FAREWELLS[S.flags._hostHintN - 1] ?? ''
  const outcome = { cry: `诏着 ${official.name} 承办。`, said: `其人出班领旨，退归班列。${farewell}`, txt: '' }
  readOut(outcome, rival ? { onward: () => outcry(topic, rival) } : {})
}
const LOUD = ['东林', '浙党', '齐党', '楚党']
/** Who serves a party is envied by another, now and then aloud. */
function rivalOf(official: OfficialRecord): OfficialRecord | undefined {
  const party = partyOf(official)
  const others = party === '中立' ? [] : _ccOfficers().filter((other) => partyOf(other) !== party && LOUD.includes(partyOf(other)))
  return others.length && chance(0.4) ? pick(others) : undefined
}
function outcry(topic: CourtTopic, rival: OfficialRecord): void {
  comesForth(topic, rival)
  readOut({ cry: `${rival.name} 当场抗声：`, said: `「${afresh('抗声', OUTCRIES)}」`, txt: '党争+3' })
}
function comesForth(topic: CourtTopic, official: OfficialRecord): void {
  const cast = castOf(topic, _ccScriptFor(topic))
  const seat = (['A', 'B', 'C', 'D'] as const).find((name) => cast[name]?.id === official.id)
  lineUp(seat ? cast : { ...cast, D: official })
  stepForth(seat ?? 'D')
}
