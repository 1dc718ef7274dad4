import { eraTextYear, seasonOf } from '../../core/calendar'
import { html, type Markup } from '../../core/markup'
import { holds } from '../../core/saves/check'
import { list, mark, number, record, register } from '../../core/saves/shapes'
import { type GameState, own, S } from '../../core/state'
import { asItYields, measureAt, type Place, type ReformMeasure, TECH_BUFF_PERSIST, TECH_TREE } from './table'

// The great book of laws: every measure in force, in the order in which it was decreed.

/** a measure that has been decreed, as the great book of laws has it */
export interface LawRecord {
  id: string
  name: string
  /** its branch */
  b: string
  y: number
  q: number
  /** decreed before there was a book */
  old?: 1
}

export function _lawRecord({ id, name }: ReformMeasure, { branch }: Place, old?: 1): void {
  const laws = lawsNow()
  if (laws.some((law) => law.id === id)) return
  S.tech.laws = [...laws, { id, name, b: branch, y: S.year, q: S.quarter, ...(old && { old }) }]
}

/** Reforms of a save that knows no laws yet are entered as what was there before. */
export function enterOldLaws(): void {
  if (S.tech.laws?.length) return
  for (const branch of Object.keys(TECH_TREE))
    for (const [level, picked] of Object.entries(S.tech.picks?.[branch] ?? {}))
      for (const at of picked) {
        const place = { branch, level: Number(level), at }
        const measure = measureAt(place)
        if (measure) _lawRecord(measure, place, 1)
      }
}

export const lawsNow = (): readonly LawRecord[] => S.tech.laws ?? []
export const lasting = (id: string): string => asItYields(own(TECH_BUFF_PERSIST, id) ?? '')

export function _techBuffHtml(): Markup | false {
  const laws = lawsNow()
  const inForce = laws.filter(({ id }) => lasting(id)).length
  return (
    laws.length > 0 &&
    html`<details open><summary>大诵法度 · 已行新政 ${laws.length} 条（常效 ${inForce} 条在身）——点此展合</summary>
      ${laws.map(entry)}</details>`
  )
}
function entry({ id, name, b, y, q, old }: LawRecord): Markup {
  const decreed = old ? '登极前旧政' : `${eraTextYear(y)}${seasonOf(q)}季诏行`
  const lasts = lasting(id)
  return html`<p class="entry"><b>◆ ${name}</b>　${decreed} · ${own(TECH_TREE, b)?.name}<br>— ${lasts ? `${lasts}（常效在身）` : '其效已发，著为令甲'}</p>`
}

type Tech = GameState['tech']
const law = record<LawRecord>({ id: '', name: '', b: '', y: 1627, q: 1 }, { old: mark })
holds({
  tech: record<Tech>({ points: 1, tree: {} }, { tree: register(number), picks: register(register(list(number))), laws: list(law) }),
})
