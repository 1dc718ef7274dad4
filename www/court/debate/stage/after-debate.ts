import { adNapChoice } from '../../../core/desk/energy'
import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { asHere } from '../../../core/reign/in-exile'
import { portraitSrc } from '../../../core/reign/portraits'
import { portrait } from '../../../core/shell/pictures'
import { S } from '../../../core/state'
import { ifVideos } from '../../../core/videos/offered'
import { partyOf } from '../../../officials/offices/parties'
import { _hostStance, type CourtTopic } from '../topics'
import { type Candidate, candidates } from './candidates'
import { layLeaf, turnTo } from './frame'
import { stepForth } from './ranks'
import { EFFORT, GESTURES, type Gesture, remonstrant, whyNotGesture, whyNotRule } from './rulings'
import { whyNoYubo } from './videos'

/** What he wanted in the debate, in his own words; they bring their marks along. */
export const leanOf = ({ _lean = '' }: CourtTopic): string => _lean && `廷议陛意：${asHere(_lean.includes('「') ? _lean : `「${_lean}」`)}`

/** Everything has been said: somebody carries it out, or he rules himself. */
export function _ccAfterTalk(topic: CourtTopic): void {
  stepForth(null)
  turnTo({ draw: () => layLeaf({ title: '廷辩已极', body: body(topic), acts: acts(topic) }), back: () => ops._ccBackToPick() })
}

function body(topic: CourtTopic): Markup {
  const lean = leanOf(topic)
  return html`<h3>${topic.name}</h3><p class="read">${topic.desc}。</p><p class="note">委一人承办（季末落账），或径请圣裁（当廷落账）。${lean && html`<br>${lean}——圣裁之账，当循此意。`}</p>
    <div class="people hosts">${candidates(topic).map((candidate) => candidateShown(on('_ccHost', topic.id, candidate.official.id), candidate))}</div>`
}
export function candidateShown(does: Markup, { official, prospect }: Candidate): Markup {
  const look = prospect.ok ? prospect.good && 'up' : 'down'
  return html`<button class="person" ${does}>${portrait(portraitSrc(official.id, official), official.name, 'face', official.id)}
    <strong>${official.name}</strong> ${partyOf(official)}<span class="holds">${official.pos || '在朝'}</span><span><b class="${look}">${!prospect.ok && '✕ '}${prospect.why}</b></span><span>${_hostStance(official)}</span></button>`
}

const ORDER: readonly Gesture[] = ['yi', 'zhang', 'liu']
const SPENT = { yi: '已驳回一次', zhang: '已杖过一回', liu: '已留中一次' }

function acts(topic: CourtTopic): Markup {
  const { id } = topic
  const refused = whyNotRule()
  const gesture = (how: Gesture): Markup => {
    const { t, txt, mark } = GESTURES[how]
    const reason = whyNotGesture(topic, how)
    const flogged = how === 'zhang' && remonstrant(topic)
    const hint = reason ? (topic[mark] ? SPENT[how] : reason) : txt
    return html`<button class="btn" ${on('ccGesture', id, how)} ${barred(reason)}>${flogged ? `廷杖${flogged.name}` : t}<small>${hint}</small></button>`
  }
  return html`${ORDER.map(gesture)}
    ${ops._ccSiliOk() && html`<button class="btn" ${on('ccSili', id)}>交司礼监代批<small>不耗朱批精力；季末落账，成败系于掌印之才 · 宦官+1</small></button>`}
    ${ifVideos(html`<button class="btn" ${on('_ccYuboAd')} ${barred(whyNoYubo())}>廷议余波<small>广告彩蛋</small></button>`)}
    ${S.energy < EFFORT && rest()}
    <button class="btn main told" ${on('_ccRule', id)} ${barred(refused)}>径 请 圣 裁<small>${refused.split('——')[0] || '不委人，陛下亲断——当廷落账 · 皇威+1'}</small></button>`
}

/** When he is tired. */
export function rest(): Markup | false {
  const [offered] = S.energy < 30 ? adNapChoice() : []
  return (
    !!offered && html`<button class="btn" ${on('ccRest')}>小憩·回精<small>${offered.ad ? '看广告 · 精力+25' : '尚宫奉茶 · 精力+15'}</small></button>`
  )
}
