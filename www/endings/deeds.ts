import { html, lettersOf, type Markup } from '../core/markup'
import { holds } from '../core/saves/check'
import { list, text } from '../core/saves/shapes'
import { reigning, S } from '../core/state'
import { SHIYUE } from './eulogies'

// The reign's great deeds, as the chronicle told them. It keeps only its last lines, so they are copied out while they
// happen: before each save shortens it.
const MOST = 10
const SHORTEST = 4
const LONGEST = 60

const NOTABLE = `大捷 告竣 光复 收复 犁庭 献关 反正 开海 市舶 诛 伏诛 禅位 登基 监国 播迁 陷 殉 中兴 殿试 大阅 封 亲征 平定 灭 斩 擒 逐 来归 受降 北伐
  重修 落第 哗变 入五军府 告成`.split(/\s+/)
/** who rises in rank has done nothing yet */
const PROMOTION = /晋[封格]|一体封赏/

const isDeed = (line: string): boolean =>
  line.length >= SHORTEST && line.length <= LONGEST && !PROMOTION.test(line) && NOTABLE.some((word) => line.includes(word))

export function noteDeeds(): void {
  if (!reigning() || (S.deeds?.length ?? 0) >= MOST) return
  const deeds = new Set(S.deeds)
  for (const entry of S.log ?? []) {
    const line = lettersOf(entry)
    if (deeds.size < MOST && isDeed(line)) deeds.add(line)
  }
  if (deeds.size) S.deeds = [...deeds]
}

/** What an ending's page closes with: the deeds, and history's judgement. */
export function shiyueHtml(eid: string): Markup {
  noteDeeds()
  const deeds = (reigning() && S.deeds) || []
  return html`<section class="entry"><h4>功 过 簿 · 本局大事记（辑自实录）</h4>
      ${deeds.length ? html`<ul>${deeds.map((deed) => html`<li>· ${deed}</li>`)}</ul>` : html`<p>实录无大事可辑——平平淡淡，亦是一世。</p>`}</section>
    <section class="entry appraisal"><h4>史 曰</h4><p class="read">${SHIYUE[eid] ?? SHIYUE._def!}</p></section>`
}

holds({ deeds: list(text) })
declare module '../core/state' {
  interface GameState {
    /** the first great deeds of the reign, in their order */
    deeds?: string[]
  }
}
