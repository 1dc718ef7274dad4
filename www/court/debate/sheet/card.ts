import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { pick } from '../../../core/random'
import { portraitSrc } from '../../../core/reign/portraits'
import { shownAnswer, shownSpeaker } from '../../../core/shell/decision'
import { tip } from '../../../core/shell/notice'
import { modal } from '../../../core/shell/windows'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { landNamed } from '../../../realm/map/spoken-of'
import { _ccAcct } from '../accounts'
import { candidateShown, leanOf } from '../stage/after-debate'
import { candidates } from '../stage/candidates'
import { FAREWELLS } from '../stage/remarks'
import {
  type Approval,
  brushes,
  GESTURES,
  type Gesture,
  gesture,
  handOver,
  type Outcome,
  remonstrant,
  rule,
  whyNotGesture,
  whyNotRule,
} from '../stage/rulings'
import { type CourtTopic, unsettledTopic } from '../topics'
import { excerpt, listenTo } from './excerpt'
import { _ccSimpleList, refill } from './list'
import { _ccSiliDo, whyNotSili } from './proxy'

// One topic with every way of settling it, and who could carry it out.

export function _ccSimpleCard(id: string): void {
  const topic = unsettledTopic(id)
  if (!topic) return
  listenTo(topic)
  modal({
    kind: 'court-topic',
    owner: id,
    title: `常朝 · ${topic.men}`,
    label: topic.name,
    look: 'memorial',
    unmarked: true,
    speaker: firstSpeaker(topic),
    lit: landNamed(topic.name, topic.desc),
    body: body(topic),
    acts: acts(topic),
    back: _ccSimpleList,
    refresh: () => _ccSimpleCard(id),
  })
}
function firstSpeaker({ cast }: CourtTopic): Markup | undefined {
  const official = freeOfficial(cast?.A)
  return official && shownSpeaker({ src: portraitSrc(official.id, official), name: official.name, office: official.pos })
}
function body(topic: CourtTopic): Markup {
  return html`<h3>${topic.name}</h3><p class="read">${topic.desc}——廷议汹汹，诸臣各执一词。伏候圣裁。</p>${excerpt(topic)}
    ${topic._lean && html`<p class="note">${leanOf(topic)}</p>`}`
}

function acts(topic: CourtTopic): Markup {
  const { id } = topic
  const refused = brushes() > 0 ? whyNotRule() : '朱批笔尽——可委人承办，或交内阁票拟。'
  const base = _ccAcct(topic)
  const ruling = (how: Approval, t: string, fx: string, hint: string) => shownAnswer(on('_ccSimpleDo', id, how), { t, fx, hint }, refused)
  const proxy = { t: '交司礼监代批', hint: '不耗朱批不耗精力——季末落账，成败系于掌印之才 · 宦官+1' }
  return html`${ruling('zhun', '朱批 · 准', base.txt, '依议施行，当廷落账 · 亲裁皇威+1 · 精力-2')}
    ${base.costs && ruling('huan', '准 · 从缓', _ccAcct(topic, 'huan').txt, '亲裁皇威+1 · 精力-2')}${brushes() <= 0 && refill()}
    ${shownAnswer(on('_ccSimpleHost', id), { t: '委人承办', hint: '择对口之臣办差——季末落账：得人则帑省一半，非人则事败、来朝有弹章' })}
    ${shownAnswer(on('_ccSimpleSili', id), proxy, whyNotSili())}
    <div class="gestures">${(['yi', 'zhang', 'liu'] as const).map((how) => shownGesture(topic, how))}</div>`
}
function shownGesture(topic: CourtTopic, how: Gesture): Markup {
  const { t, txt } = GESTURES[how]
  const changes = txt.split(' · ').map((change) => html`<span>${change}</span> `)
  const refused = whyNotGesture(topic, how)
  const flogged = how === 'zhang' && remonstrant(topic)
  return html`<button class="btn" ${on('_ccSimpleGesture', topic.id, how)} ${barred(refused)}>${flogged ? `廷杖${flogged.name}` : t}<small>${refused ? refused.split('——')[0] : changes}</small></button>`
}

// ---- what he decides; then the next topic

function next(words: string, ms: number): void {
  ops.sfx?.('yinzhang', 0.4)
  ops.showMain?.()
  tip(words, ms)
  _ccSimpleList()
}
const told = ({ cry, said, txt }: Outcome): string => `<b>${cry}</b>——${said}${txt && `<br>${txt}`}`

export function _ccSimpleDo(id: string, how: Approval): void {
  const topic = unsettledTopic(id)
  if (topic && !whyNotRule()) next(told(rule(topic, how)), 4600)
}
export function _ccSimpleGesture(id: string, how: Gesture): void {
  const topic = unsettledTopic(id)
  if (topic && !whyNotGesture(topic, how)) next(told(gesture(topic, how)), 3600)
}
export function _ccSimpleSili(id: string): void {
  const topic = unsettledTopic(id)
  if (!topic) return
  _ccSiliDo(topic)
  if (!topic.done) return
  ops.showMain?.()
  _ccSimpleList()
}

export function _ccSimpleHost(id: string): void {
  const topic = unsettledTopic(id)
  if (!topic) return
  const men = candidates(topic, 5)
  modal({
    kind: 'court-host',
    owner: id,
    title: '常朝 · 委办',
    label: `委谁承办 · ${topic.name}`,
    body: html`<h3>委谁承办 · ${topic.name}</h3>
      <p class="note">委人办差，季末落账：得人则帑省一半、事倍其功；非人则帑照花、事不见功，来朝自有弹章。</p>
      ${men.length ? html`<div class="people hosts">${men.map((man) => candidateShown(on('_ccSimpleAssign', id, man.official.id), man))}</div>` : html`<p class="empty"><span>朝班无人可委，请陛下圣裁。</span></p>`}`,
    acts: html`<button class="btn told" ${on('_ccSimpleCard', id)}>还是圣裁<small>不委人，陛下亲断</small></button>`,
    back: () => _ccSimpleCard(id),
    refresh: () => _ccSimpleHost(id),
  })
}
export function _ccSimpleAssign(id: string, officialId: string): void {
  const topic = unsettledTopic(id)
  const official = freeOfficial(officialId)
  if (!topic || !official) return
  handOver(topic, official)
  next(`诏着 ${official.name} 承办「${topic.name}」——${pick(FAREWELLS)}`, 4200)
}
