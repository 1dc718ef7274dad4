import './at-work.css'
import { html, type Markup } from '../../core/markup'
import { retold } from '../../core/reign/lives'
import { OFFICIALS } from '../../core/reign/roster'
import { AT_WORK } from '../../core/reign/roster/at-work'
import { S } from '../../core/state'
import type { OfficialRecord } from './official'
import { _specOf, SPEC_META } from './specialty'

// What a choice among officials stands on while their figures are a range and a word: what each is good at, and how he was
// seen at work. That is no secret.

const seen = new Map(OFFICIALS.map(({ id, bio }) => [id, quoted(bio, AT_WORK[id] ?? '')]))
function quoted(life: string, words: string): string {
  const [from, to] = words.split('…') as [string, string?]
  const start = life.indexOf(from)
  if (to) return `${life.slice(start, life.indexOf(to, start) + to.length)}。`
  return /^[^。！？]*[。！？]/.exec(life.slice(start))?.[0] ?? ''
}

/** One sentence of his life, or nothing. Those who came later have it behind the one that tells where from; the registry's own phrase is
 * no more than that one. */
export const seenAtWork = ({ id, bio = '' }: Pick<OfficialRecord, 'id' | 'bio'>): string =>
  retold(seen.get(id) ?? /^[^。]+。([^。—]{4,40})(——[^。]*)?(。|$)/.exec(bio)?.[1]?.concat('。') ?? '')

/** The two lines under a man's name wherever he can be chosen. */
export function standing(official: OfficialRecord): Markup {
  const known = _specOf(official)
  const specialty = known && html`<i>◆${SPEC_META[known].name}</i>　`
  const deed = seenAtWork(official)
  const served = Math.round(official.exp ?? 0)
  return html`<span class="at-work">${specialty}${deed || [known && SPEC_META[known].note, served ? `历练${served}%` : '历练尚浅'].filter(Boolean).join(' · ')}</span>`
}

/** At the head of the list: by what it is ordered, and what would tell more of them all now. */
export function listHead(order: string): Markup {
  const watch = [30, 70].find((intel) => S.intel < intel)
  const ways = [
    watch && `厂卫至${watch}（今${Math.round(S.intel)}）`,
    S.minPol?.吏?.id !== 'kaocheng' && '【官员·六部任免】给吏部派部务「考成法」（银6万）',
  ].filter(Boolean)
  return html`<p class="note">${order}。${ways.length > 0 && `欲详虚实：${ways.join(' · ')}`}</p>`
}
