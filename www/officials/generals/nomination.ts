import { barred, html, type Markup, on } from '../../core/markup'
import { portraitSrc } from '../../core/reign/portraits'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { forgetWith } from '../../core/state'
import { domKey } from '../../realm/foreign/names'
import { seaLordFirst } from '../leaving/sea-lord/revolt'
import { listHead, standing } from '../register/at-work'
import { readSeats, type Sitting } from '../register/holding'
import { nameOf } from '../register/names'
import { generalOf } from '../register/posting'
import { _offShown } from '../register/revealed'
import { sendGeneral } from './appointing'
import { type Candidate, isProposable, propose } from './candidates'
import { commandOf, whyNoGeneral } from './command'

// The ministry of war proposes three men for a command, and the emperor takes one.

/** whom it has proposed, and where; drawn once, however often the window is drawn */
let nomination: { place: string; candidates: Candidate[] } | null = null
forgetWith(() => {
  nomination = null
})

export const domGeneral = (land: string): void => nominate(domKey(land))
export const showGeneralPick = (province: string): void => nominate(province)

function nominate(place: string): void {
  const why = whyNoGeneral(place)
  if (why) return tip(why, 4200)
  const present = generalOf(place)
  if (present && seaLordFirst(present, '换将')) return
  nomination = { place, candidates: propose(place, commandOf(place)!.title) }
  drawNomination()
}

function drawNomination(): void {
  const command = nomination && commandOf(nomination.place)
  if (!command) return
  const { place, title } = command
  const { heading, lesson, vacant, said } = WORDS[title]
  const general = generalOf(place)
  const sitting = readSeats()
  modal({
    kind: 'general',
    owner: place,
    title: heading(place),
    lit: place,
    refresh: drawNomination,
    body: html`<p class="note">${lesson}</p>
      <p class="entry note">${general ? `现任 ${nameOf(general)}（能${_offShown(general, 'ability')}）候代。` : vacant}</p>
      ${listHead('三将不分先后')}<ul class="people">${nomination!.candidates.map((candidate, i) => row(candidate, place, i, whyNotHe(candidate, place, sitting)))}</ul>
      ${said && html`<p class="note">${said}</p>`}`,
    acts: html`<button class="btn" ${on('closeModal')}>作罢</button>`,
  })
}
const WORDS = {
  总兵: {
    heading: (province: string) => `廷推总兵 · ${province}`,
    lesson: '兵部集议，廷推三将候旨——优先朝班武将（才能以朝册为准），不足再简草泽。精力-5。',
    vacant: '此地尚无总兵。',
    said: '草泽遗才多平庸之辈，偶出良将——欲求干城，还需科举养士、战阵磨砺。',
  },
  镇守: {
    heading: (land: string) => `${land} · 换将`,
    lesson: '廷推武职镇守新附——优先朝班武将（才能以朝册为准），不足再简草泽；赴任者即入官员名册，可召还、可黜陟。精力-5。',
    vacant: '此地尚无守将。',
    said: '',
  },
} as const

function row({ official, commoner }: Candidate, place: string, i: number, why: string): Markup {
  const { id, name, pos, ability } = official
  const able = commoner ? ability : _offShown(official, 'ability')
  const post = commoner ? '草泽' : pos || '候任'
  return html`<li class="person elect single">${portrait(portraitSrc(id, official), name, 'face', id)}
    <button class="take" ${on('provGeneralDo', place, i)} ${barred(why)}><strong>${name}</strong><span>${post} · ${fame(ability)}（能${able}）${!commoner && ' · 朝班在册'}${why && html` · <b>${why}</b>`}</span>${standing(official)}</button>
    ${!commoner && html`<button class="link" ${on('openPerson', id)}>看其人</button>`}</li>`
}
function fame(ability: number): string {
  if (ability >= 85) return '骁勇善战'
  if (ability >= 75) return '老成宿望'
  return ability >= 65 ? '中规中矩' : '才具平庸'
}

/** He may have been given something else since he was proposed. */
const whyNotHe = ({ official, commoner }: Candidate, place: string, sitting?: Sitting): string =>
  commoner || isProposable(official, place, sitting) ? '' : '其人已别有任用。'

/** A place that nobody has been proposed for takes nobody. */
export function provGeneralDo(place: string, i: number): void {
  const candidate = nomination?.place === place && nomination.candidates[i]
  if (!candidate) return
  const why = whyNoGeneral(place) || whyNotHe(candidate, place)
  if (why) return tip(why, 4200)
  nomination = null
  sendGeneral(candidate, place)
}
