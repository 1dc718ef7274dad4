import './audience.css'
import { html, type Markup } from '../../core/markup'
import { portraitSrc } from '../../core/reign/portraits'
import { courtyard, portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { own, S } from '../../core/state'
import type { OfficialRecord } from '../register/official'

// One man before the emperor. Behind him lies the province that he answers for, or the hall.

interface Page {
  title: string
  words: Markup
  answers: Markup
  /** how he leaves, upper right; without words only the back key does it */
  away: { words?: string; does?: Markup; act: () => void }
  look?: string
}
export function faceToFace(official: OfficialRecord, { title, words, answers, away, look = '' }: Page): void {
  const { id, name, post } = official
  const province = post && own(S.provinces, post) ? post : undefined
  modal({
    kind: 'audience',
    owner: id,
    title,
    look: `facing ${look}`,
    lit: province,
    unmarked: true,
    fresh: true,
    dismiss: away.act,
    speaker: html`${!province && html`<img class="hall" src="${courtyard()}" alt="">`}<figure>${portrait(portraitSrc(id, official), name, 'whole', id)}</figure>`,
    head: away.does && html`<button ${away.does}>${away.words}</button>`,
    body: html`<div aria-live="polite">${words}</div>`,
    acts: answers,
  })
}
