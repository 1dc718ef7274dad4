import { html, lettersOf, type Markup } from '../core/markup'
import { holds } from '../core/saves/check'
import { list, text } from '../core/saves/shapes'
import { reigning, S } from '../core/state'
import { isSuccession } from './annals'
import { SHIYUE } from './eulogies'
import { cardStyleOf } from './share-card'

// The reign's great deeds, as the chronicle told them. It keeps only its last lines, so they are copied out while they
// happen: before each save shortens it.
const TOLD = 10
const KEPT = 240
const SHORTEST = 4
const LONGEST = 60

const NOTABLE = RegExp(
  `大捷 告竣 光复 克复 收复 犁庭 献关 反正 开海 市舶 诛 伏诛 禅位 登基 监国 播迁 陷 殉 中兴 殿试 大阅 封 亲征 平定 灭 斩 擒 逐 来归 受降 北伐
  重修 落第 哗变 入五军府 告成 甲申 定辽 平大西 争正统 却敌 望风`.replace(/\s+/g, '|'),
)
/** Who rises in rank has done nothing yet, a paper that was answered is no deed, nor is a misfortune, and who fled a lost province is
 * told with it. */
const ROUTINE =
  /晋[封格]|一体封赏|票拟失当|([疏奏议状表揭]|条陈|说帖|题本)(（\d+）)?：|留中不发|折上站队|陷——(守臣|郡守)|候勘|府固守|^誓师|^通饬|？：|^开海之机|^(矿盗|河决|倭寇窥伺海疆)：|残局开始/

/** What no account of the reign leaves out. */
const EPOCH = /^(京师陷落|甲申之厄解|克复(京师|南直隶))/

/** What an era or a town is called makes no deed of what happened there, as in 监国4年, nor is a slander one. */
const NO_DEED = /..\d+年|开封|[构诬]陷/g
const isDeed = (line: string): boolean =>
  line.length >= SHORTEST && line.length <= LONGEST && NOTABLE.test(line.replace(NO_DEED, '')) && !ROUTINE.test(line)

export function noteDeeds(): void {
  if (!reigning()) return
  const papers = new Set([...Object.keys(S.memCool), ...S.usedMem, ...S.usedUrg].map((title) => title.replace(/！$/, '')))
  const isPaper = (line: string): boolean => papers.has(line.split('：')[0]!)
  const chronicle = new Set((S.log ?? []).map(lettersOf).filter((line) => isDeed(line) && !isPaper(line)))
  const deeds = [...new Set([...(S.deeds ?? []), ...chronicle])]
  // of a very long reign every other old deed is forgotten; what the chronicle still holds would only come back
  if (deeds.length) S.deeds = deeds.length > KEPT ? deeds.filter((deed, i) => i % 2 || chronicle.has(deed) || EPOCH.test(deed)) : deeds
}

const TOWN = /^()(.{1,6}[府州])(陷落)$/
const MARTYR = /^(忠烈录：)(.+?)(殉节——.+)$/
/** Towns that fell one after the other are told in one line, and so are those who died in one place, or a long reign would have
 * nothing else to tell. */
function fallenTogether(deeds: readonly string[]): string[] {
  const told: string[] = []
  let names: string[] = []
  let fate: string | undefined
  for (const deed of deeds) {
    const [, before, name, after] = TOWN.exec(deed) ?? MARTYR.exec(deed) ?? []
    if (name && after === fate) told.pop()
    else names = []
    fate = after
    if (name) names.push(name)
    const more = names.length > 3 ? `等 ${names.length} ${before ? '员' : '城'}` : ''
    told.push(name ? `${before}${names.slice(0, 3).join('、')}${more}${after}` : deed)
  }
  return told
}

/** No more than fit a page, from the first year to the last. */
function spread(deeds: readonly string[]): readonly string[] {
  if (deeds.length <= TOLD) return deeds
  const others = deeds.filter((deed) => !EPOCH.test(deed))
  const room = TOLD - (deeds.length - others.length)
  const told = new Set(Array.from({ length: room }, (_, i) => others[Math.round((i * (others.length - 1)) / (room - 1))]))
  return deeds.filter((deed) => EPOCH.test(deed) || told.has(deed))
}

/** What an ending's page closes with: the deeds, and history's judgement. */
export function shiyueHtml(eid: string): Markup {
  noteDeeds()
  const realmFell = S.dead && eid !== 'jilao' && !isSuccession(eid) && cardStyleOf(eid) !== 'victory'
  const deeds = spread(fallenTogether((reigning() && S.deeds) || []))
  return html`<section class="entry"><h4>功 过 簿 · 本局大事记（辑自实录）</h4>
      ${deeds.length ? html`<ul>${deeds.map((deed) => html`<li>· ${deed}</li>`)}</ul>` : html`<p>${realmFell ? '实录未及成书，国已不守。末一页空着，留给后来的人写。' : '实录无大事可辑——平平淡淡，亦是一世。'}</p>`}</section>
    <section class="entry appraisal"><h4>史 曰</h4><p class="read">${SHIYUE[eid] ?? SHIYUE._def!}</p></section>`
}

holds({ deeds: list(text) })
declare module '../core/state' {
  interface GameState {
    /** the great deeds of the reign, in their order */
    deeds?: string[]
  }
}
