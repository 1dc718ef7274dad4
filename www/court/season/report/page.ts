import { seasonOf } from '../../../core/calendar'
import { entriesNow, type Opener } from '../../../core/desk/entries'
import { html, lettersOf, type Markup, rich } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN, signed } from '../../../core/reign/figures'
import type { Line, Told } from '../../../core/report'
import { illuOfTag } from '../../../core/shell/decision-signs'
import { illuBanner } from '../../../core/shell/pictures'
import type { Sheet } from '../../../core/shell/windows'
import { landNamed } from '../../../realm/map/spoken-of'
import { coloured, explained, shownAccounts } from './accounts'
import type { SeasonReport, Urgent } from './record'

// What the report says, the same when it is read and when it is read again: what will not wait, then what happened, then
// the accounts. What is as it was, and how the figures came about, is folded away.

/** the screen behind a figure, an urgent matter, or a name in brackets */
export type Screen = Opener | 'selectProvince' | (typeof DEEPER)[number][1]
/** what no drawer holds, and orders by the screen that gives them */
const DEEPER = [
  ['大役未平', 'openGrandEvent'],
  ['党争局', 'showParty'],
  ['六部任免', 'showLiubu'],
  ['内阁票拟', 'showNeige'],
  ['军务', 'showWar'], // as a court in exile calls only the drawer
  ['新附善后', 'v314ShanhouList'],
  ['点验清饷', 'showForces'],
  ['锁拿下狱', 'showChangwei'],
  ['议储', 'openDonggong'],
  ['察举诸曹', 'openOfficials'],
  ['揭榜访贤', 'openOfficials'],
] as const
export type Leads = (screen: Screen, land?: string) => Markup

interface Ways {
  leads: Leads
  /** at the foot of the text, and beneath what is urgent */
  more?: Markup | false
  acts: Markup
}
export function reportSheet(report: SeasonReport, { leads, more, acts }: Ways): Pick<Sheet, 'size' | 'look' | 'lit' | 'body' | 'acts'> {
  const of = (...kinds: Line['kind'][]): Line[] => report.lines.filter((line) => kinds.includes(line.kind) && !line.again)
  const first = headline([...of('warning'), ...of(undefined)])
  const events = gravestFirst(of('warning', 'lasting', undefined, 'news', 'notice'))
  const others = events.filter((line) => line !== first?.line && !isObituary(line))
  const top = others.splice(0, first ? 1 : 2)
  const minor = others.splice(MOST)
  const told = (line: Line): Markup => html`<p class="entry ${line.kind && LOOKS[line.kind]}">${signposted(line, leads)}</p>`
  return {
    size: 'flanked',
    look: 'report',
    lit: first?.land ?? landNamed(report.urgent[0]?.about ?? ''),
    body: html`<h3 class="turn">季度简报 · ${report.year} 年<b>${seasonOf(report.quarter)}</b></h3>
      ${first && html`${illuBanner(first.picture)}<p>${signposted(first.line, leads)}</p>`}${top.map(told)}
      ${shownAccounts(report, leads)}${of('shortfall').map(told)}
      ${others.map(told)}${report.thought && html`<p class="entry">${rich(report.thought)}</p>`}
      ${folded('四方杂报', minor, told)}${folded('本季讣闻', events.filter(isObituary), told)}${deeds(report)}
      ${folded(
        '一如前报',
        report.lines.filter(({ again }) => again),
        told,
      )}
      ${explained(report, of('finance'), told)}${folded('吏部考满 · 历练', of('terms'), told)}${folded('诸疏回奏 · 未见分晓', of('filed'), told)}${more}`,
    acts: html`${urges(report.urgent, leads)}${acts}`,
  }
}

/** what a province's own panel offers */
const ORDERED_THERE = ['赈灾', '平叛', '移防', '清剿老营', '复永平', '清丈', '垦荒', '移民实边', '改土归流']
/** A screen's name in brackets opens it: 【军务】, 【疆土▾·市舶】; what lies within it may stand behind: 【大工程·边墙缮治】. An order for the
 * province that the line speaks of opens that. */
function signposted({ text, ids = [] }: Line, leads: Leads): Markup {
  const entries = new Map<string, Screen>([...Object.values(entriesNow()).flat(), ...DEEPER])
  const land = ids.map((id) => landNamed(id)).find(Boolean)
  const wayOf = (part: string): Markup | undefined => {
    const names = part.startsWith('【') ? part.slice(1, -1).split(/[▾·→ ]+/) : []
    if (land && ORDERED_THERE.includes(names[0]!)) return leads('selectProvince', land)
    const [screen] = names.reverse().flatMap((name) => entries.get(name) ?? [])
    return screen && screen in ops ? leads(screen) : undefined
  }
  return html`${text.split(/(【[^】]+】)/).map((part) => {
    const way = wayOf(part)
    return way ? html`<span class="link" role="link" tabindex="0" ${way}>${part}</span>` : rich(part)
  })}`
}

// ---- what will not wait

const urges = (urgent: readonly Urgent[], leads: Leads): Markup | false =>
  urgent.length > 0 &&
  html`<section class="urges"><h4>最急${'一二三'[urgent.length - 1]}事</h4><div class="links">${urgent.map(({ about, text }) => html`<button ${wayTo(about, leads)}><b>${about}</b> ${text}</button>`)}</div></section>`

const DESKS: Readonly<Record<string, Screen>> = {
  太仓: 'openTreasury',
  漕粮: 'openTreasury',
  军心: 'openTreasury',
  王师: 'showWar',
  九边: 'showFrontier',
}
function wayTo(about: string, leads: Leads): Markup {
  const screen = DESKS[about] ?? 'selectProvince'
  if (!(screen in ops)) return html`disabled`
  return html`title="收折并开${DESKS[about] ? '该册' : about}" ${leads(screen, DESKS[about] ? undefined : (landNamed(about) ?? about))}`
}

// ---- what the quarter brought

/** As many as anybody reads below the accounts. */
const MOST = 8
/** A window of their own follows. */
const isObituary = ({ text }: Line): boolean => text.startsWith('讣闻')
/** A whole land, or an army in its midst, weighs more than a city. */
const WEIGHTS: readonly (readonly [weight: number, news: readonly (Told | undefined)[]])[] = [
  [-8, ['siege', 'battle', 'lost', 'ruin']],
  [-4, ['taken', 'overrun', 'scattered']],
  [2, ['came', 'rule', 'mood']], // told of some land, or of somebody's mood, every quarter
]
/** Of all other news, words of danger weigh more. */
const GRAVE = /来岁甲申|入塞|陷|告急|告警|窜入|民变|哗变|克复|解围|之围解|大捷/
/** what became of a memorial names its matter, and is no news of it */
const ANSWER = /^(回奏|后账)/
const FROM_ABROAD = /^【四裔/
function gravity({ text, tells }: Line): number {
  const [weight] = WEIGHTS.find(([, news]) => news.includes(tells)) ?? []
  if (weight) return weight
  if (ANSWER.test(text)) return 2
  if (GRAVE.test(text)) return 0
  return FROM_ABROAD.test(text) ? 9 : 1
}
/** Dangers come first, and what is far away last. */
function gravestFirst(lines: readonly Line[]): Line[] {
  const order = ['warning', 'lasting', undefined, 'news', 'notice']
  const weight = (line: Line): number => gravity(line) + order.indexOf(line.kind)
  return [...lines].sort((a, b) => weight(a) - weight(b))
}

/** News speak of more than the tags of decisions do. The first row is the gravest, and leads whatever else has happened. */
const PICTURES = [
  ['nandu', /乘舆播迁/],
  ['bianjing', /大入|入塞|会战|沦陷|陷落|复陷|既陷|攻陷|大掠|敌骑/],
  ['huanghe', /大水|水灾|海溢|水深|决口/],
] as const
/** Nothing else is told before these. */
const FIRST_OF_ALL: readonly Told[] = ['flight', 'siege', 'wonBack', 'lost', 'scattered', 'ruin', 'battle', 'overrun', 'taken']
interface Headline {
  line: Line
  picture: string
  land?: string
}
/** The gravest news of which there is a picture. */
function headline(lines: readonly Line[]): Headline | undefined {
  const pictured = gravestFirst(lines).flatMap((line): Headline[] => {
    const words = lettersOf(line.text)
    if (ANSWER.test(words)) return []
    const [news = ''] = /^【[^】]*】/.exec(words) ?? words.split(/[。！]/) // what follows is advice, and may name anybody
    const picture = line.tells === 'wonBack' ? 'dajie' : (PICTURES.find(([, signs]) => signs.test(news))?.[0] ?? illuOfTag('', news))
    return picture ? [{ line, picture, land: line.ids?.map((id) => landNamed(id)).find(Boolean) ?? landNamed('', words) }] : []
  })
  const leading = FIRST_OF_ALL.map((news) => pictured.find(({ line }) => line.tells === news))
  return leading.find(Boolean) ?? pictured[0]
}

const LOOKS = { warning: 'down', lasting: 'down', shortfall: 'down', notice: 'note', finance: 'note', news: '', terms: '', filed: '' } as const
const folded = (title: string, lines: readonly Line[], told: (line: Line) => Markup): Markup | false =>
  lines.length > 0 && html`<details><summary>${title}（${lines.length} 条）</summary>${lines.map(told)}</details>`

/** What he decided, and how it has changed the realm. */
function deeds({ trace, decisions: { count, last } }: SeasonReport): Markup | false {
  const change = (by: number): Markup => {
    const shown = fmtN(by)
    return html`<em ${coloured(shown)}>${shown ? signed(shown) : '±0'}</em>`
  }
  const titles = [trace && '这一季，你留下了什么', count > 0 && `本季圣裁录（${count} 件）`].filter(Boolean)
  return (
    titles.length > 0 &&
    html`<details><summary>${titles.join(' · ')}</summary>
      ${trace && html`<p class="entry">国库 ${change(trace.treasury)} 万 · 漕粮 ${change(trace.grain)} 万石 · 民心 ${change(trace.people)} · 军心 ${change(trace.army)} · 皇威 ${change(trace.authority)} · 在册 ${trace.officials} 员（${change(trace.gone)}）</p>`}
      ${count > 0 && html`<ul class="entry">${last.map((text) => html`<li>· ${rich(text)}</li>`)}</ul>`}</details>`
  )
}
