import './examinations.css'
import { clamp } from '../../core/keepers'
import { barred, html, type Markup, on, rich } from '../../core/markup'
import { ops } from '../../core/ops'
import { portraitSrc } from '../../core/reign/portraits'
import { say } from '../../core/shell/heard'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { closeModal, modal } from '../../core/shell/windows'
import { gain } from '../../core/state'
import { ifVideos } from '../../core/videos/offered'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { dianshiFinish } from './announcement'
import { type Examination, examinationAt, putOffExamination, withoutPlace } from './examination'
import { PLACES } from './places'
import { rankingNote } from './texts'

// The emperor gives the first three places, one after the other. Who has one keeps his row: a second tap of the same
// finger must not fall on the next man.

export function dianshiStep(): void {
  const exam = examinationAt('ranking')
  if (!exam) return
  const left = withoutPlace(exam).length
  const place = PLACES[exam.picked.length]
  const isOver = !left || !place
  modal({
    kind: 'examination',
    owner: 'ranking',
    title: '殿试<small> · 临轩对策</small>',
    size: 'wide',
    look: 'flanked exam',
    dismiss: putOffExamination,
    closing: '收起卷册，改日再续',
    head: html`<h3>${isOver ? '唱名已毕' : `亲点${place.name}`}</h3><p class="note">${!isOver && rich(rankingNote(exam))}</p>`,
    body: isOver ? nobodyLeft(exam) : html`<ul class="takes">${exam.cands.map((official) => row(exam, official))}</ul>`,
    acts: html`${isOver ? ending(exam) : exam.picked.length < 2 && ifVideos(again(exam))}${board(exam)}`,
  })
}

function row(exam: Examination, official: OfficialRecord): Markup {
  const { id, name, faction, trait = '', baseAb = 50 } = official
  const place = PLACES[exam.picked.indexOf(id)]
  const worth = place ? html`<b class="up">已点${place.name}</b>` : html`${faction} · 才约 <b>${baseAb - 8}~${baseAb + 5}</b>`
  return html`<li><button class="person" ${on('dianshiChoose', id)} ${barred(place ? `${name}已点${place.name}。` : '')}>${portrait(portraitSrc(id, official), name, 'face', id)}
    <span><strong>${name}</strong> ${worth}</span><small${trait.includes('——') && html` class="plain"`}>${trait}</small></button></li>`
}
const again = ({ reranked }: Examination): Markup =>
  html`<button class="btn told" ${on('watchAdKeju')} ${barred(reranked ? '本科朱卷已重核过一回了。' : '')}>看广告 · 重核朱卷<small>诸贡士才具重新磨勘，本科限一回</small></button>`

/** The yellow board: it is read from the right, and the place to be filled now is red. */
function board({ cands, picked }: Examination): Markup {
  const placed = (official: OfficialRecord): Markup =>
    html`${portrait(portraitSrc(official.id, official), official.name, 'face', official.id)}<strong>${official.name}</strong><small>才 ${official.ability}</small>`
  return html`<ol class="places" aria-live="polite">${PLACES.map(({ name }, i) => {
    const official = cands.find(({ id }) => id === picked[i])
    const isNow = i === picked.length
    return html`<li${isNow && html` class="now"`}><h4>${name}</h4>${official ? placed(official) : isNow && html`<em>亲点</em>`}</li>`
  })}</ol>`
}

const nobodyLeft = ({ picked }: Examination): Markup =>
  html`<p class="read">${picked.length ? '鼎甲已点，榜中更无贡士——可即传胪成科。' : '今科贡士之册竟空——科场弊窦耶？可罢此科，来春再举。'}</p>`
const ending = ({ cands }: Examination): Markup =>
  html`<button class="btn" ${on('putOffExamination')}>罢科还朝</button><button class="btn main" ${on('cryOut')} ${barred(cands.length ? '' : '榜上无人，无名可唱。')}>传胪成科</button>`

export function dianshiChoose(id: string): void {
  const exam = examinationAt('ranking')
  const official = exam && withoutPlace(exam).find((candidate) => candidate.id === id)
  const place = exam && PLACES[exam.picked.length]
  if (!official || !place) return
  exam.picked.push(id)
  gain(official, 'ability', 3, 95)
  official.pos = place.pos
  if (exam.picked.length === PLACES.length) cryOut()
  else ops.save?.()
  tip(`胪唱${place.name}：${nameOf(official)}（才 ${official.ability}）`)
  const next = PLACES[exam.picked.length]
  if (next) say(`再请亲点${next.name}`)
}
export function cryOut(): void {
  const exam = examinationAt('ranking')
  if (!exam?.cands.length) return
  closeModal()
  dianshiFinish(exam)
  clamp()
  ops.save?.()
}
