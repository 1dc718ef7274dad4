import { bump, clamp } from '../../core/keepers'
import { barred, html, type Markup, on, rich } from '../../core/markup'
import { ops } from '../../core/ops'
import { portraitSrc } from '../../core/reign/portraits'
import { inSouth } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { closeModal, modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { ifVideos } from '../../core/videos/offered'
import { rewards } from '../../core/videos/reward'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _bornAssign } from '../register/origin'
import { livingOfficial } from '../register/out-of-office'
import { overlooked, takeOverlooked } from './candidates'
import { type Examination, examinationAt, putOffExamination } from './examination'
import { showWuju } from './military'
import { PLACES } from './places'
import { saidAt } from './texts'

// Whom he chose, and what the scholars say of it.

const laureates = ({ picked }: Examination): (OfficialRecord | undefined)[] => picked.map(livingOfficial)

const FEASTS = [
  '散席时，红烛头都叫人包走了，说要带回去给家里照一照。',
  '席上那条整鱼没有人动，都怕吐刺的样子叫人看见。',
  '有人把菜名一样样背下来，说要写信告诉母亲。',
  '酒过三巡，忽然静了：众人同时想起，明日起要早朝。',
]
export function showJinbang(): void {
  const exam = examinationAt('list')
  if (!exam) return
  const { name, others, words } = exam
  const named = laureates(exam)
  modal({
    kind: 'examination',
    owner: 'list',
    title: `金榜题名<small> · ${name}科</small>`,
    size: 'wide',
    look: 'flanked exam',
    dismiss: putOffExamination,
    closing: '收起卷册，改日再续',
    body: html`${named.some(Boolean) && html`<ol class="laurels">${named.map(laurel)}</ol>`}
      <p><b>${name}科 · 传胪唱名</b>　余 <b>${others}</b> 人俱赐进士出身，观政候补。</p>
      ${words.map((line) => html`<p class="${moodOf(line)}">${rich(line)}</p>`)}
      <p class="note">新进士赴${inSouth() ? '行在' : '琼林'}宴。${saidAt(exam, FEASTS)}宴罢俱在朝班，可简拔任用。</p>`,
    acts: html`${ifVideos(search())}<button class="btn main" ${on('schoolThem')}>朕亲训之：务做良臣，莫做贰臣${named.some(Boolean) && html`<small>鼎甲诸人 忠+3</small>`}</button>`,
  })
}
const moodOf = (line: string): string => (/翕然|称严|求才之殷/.test(line) ? 'up' : /私议|愕然|既伤/.test(line) ? 'down' : 'note')

function laurel(official: OfficialRecord | undefined, i: number): Markup {
  if (!official) return html`<li></li>`
  const { id, name, ability, trait } = official
  return html`<li>${portrait(portraitSrc(id, official), name, 'whole', id)}<h4>${PLACES[i]?.name}</h4><strong>${name}</strong>才 ${ability}<br>${trait}</li>`
}

export function schoolThem(): void {
  const exam = examinationAt('list')
  if (!exam) return
  for (const official of laureates(exam)) if (official) moveLoyalty(official, 3)
  toTheSoldiers(exam)
}
function toTheSoldiers(exam: Examination): void {
  closeModal()
  showWuju(exam)
  clamp()
  ops.save?.()
}

// ---- beyond the list

const NOBODY = '访遍草泽，真才已在彀中——榜外更无遗珠。'
const whyNoSearch = (): string => (overlooked().length ? '' : NOBODY)
const search = (): Markup =>
  html`<button class="btn told" ${on('watchAdYizhu')} ${barred(whyNoSearch())}>看广告 · 榜外再访遗珠<small>${whyNoSearch() || '或于榜外更得一才，每科一回——访罢即往武举'}</small></button>`

const videos = rewards({
  watchAdYizhu: {
    slot: '殿试 · 榜外访遗珠',
    unwatched: '广告未观毕，遗珠未访。',
    whyNot: () => (examinationAt('list') ? whyNoSearch() : '榜已收起，来科再访。'),
    grant() {
      const exam = examinationAt('list')!
      const official = takeOverlooked(exam)
      _bornAssign(official, 'wen')
      S.officials.push(official)
      bump('jinshi')
      toTheSoldiers(exam)
      tip(`榜外访得遗珠：<b>${nameOf(official)}</b>（才 ${official.ability}）——已列朝班，可简拔任用。`, 4200)
    },
  },
})
type Videos = typeof videos
declare module '../../core/ops' {
  interface Ops extends Videos {}
}
