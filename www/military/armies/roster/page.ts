import { bands } from '../../register/enemy'
import './roster.css'
import { log, messageOf } from '../../../core/guard'
import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { FORCES_INIT } from '../../../core/reign/forces'
import { guideOnce } from '../../../core/reign/once'
import { inSouth, southernScenario } from '../../../core/reign/south'
import { cut, longList } from '../../../core/shell/long-list'
import { modal, windowShown } from '../../../core/shell/windows'
import { copyOf, reigning, S } from '../../../core/state'
import { markTab, treasurySection } from '../../../realm/treasury/screen/reading'
import { _seasonPay } from '../../../realm/treasury/spending'
import type { ArmyUnit } from '../../register/army'
import { unitOf } from '../../register/doors'
import { dueAt } from '../../register/due'
import { _kindLabel } from '../../register/kinds'
import { inCamp, reserveCamp } from './camp'
import { type Commanders, card, commanders, isUnfolded } from './card'
import { beyondTheWall, rebels } from './enemies'
import { buttonsForAll } from './shown'
import { figures, rules, urgent } from './summary'
import { frontier, openTowns } from './towns'

// 兵马: what the realm has under arms, and whoever threatens it, on one long page.

interface Section {
  tab: string
  heading?: string
  count: () => number
  /** nothing while the realm has no such thing */
  body: () => Markup | undefined | false
}
const SECTIONS: Readonly<Record<string, Section>> = {
  armies: { tab: '诸军', count: () => S.forces.ming.length, body: units },
  transit: { tab: '在途', count: () => S.recruitQueue.length + S.marchQueue.length, body: transit },
  towns: {
    get tab() {
      return openTowns().length ? '九边' : '海上'
    },
    count: () => openTowns().length || 1,
    body: () => !southernScenario() && frontier(),
  },
  camp: { tab: '预备营', count: inCamp, body: reserveCamp },
  nobles: { tab: '勋臣', count: () => S.nobles?.length ?? 0, body: () => ops.nobleSection() },
  rebels: { tab: '腹心', heading: '腹心之患', count: () => bands().length, body: rebels },
  enemy: {
    // they have come over the wall when the court sits in the south
    get tab() {
      return inSouth() ? '北面' : '塞外'
    },
    get heading() {
      return `${this.tab}之敌`
    },
    count: () => (S.forces.qing?.men > 0 ? 1 : 0),
    body: beyondTheWall,
  },
}

/** on a phone the actions for all armies lie over the list */
let browsing = false

export function showForces(): void {
  if (windowShown()?.kind !== 'forces') browsing = false
  S.forces ??= copyOf(FORCES_INIT)
  ops._seedNobles()
  let broken = false
  const whole = <T>(part: () => T): T | undefined => {
    try {
      return part()
    } catch (error) {
      broken = true
      _logErr('兵马', error)
      return undefined
    }
  }
  const sections = Object.entries(SECTIONS).flatMap(([id, { tab, heading, count, body }]) => {
    const written = whole(body)
    return written ? [{ id, tab, heading, count: whole(count), written }] : []
  })
  const head = whole(() => figures(_seasonPay()))
  const keep = steady()
  modal({
    kind: 'forces',
    title: '天下兵马<small> · 兵部</small>',
    label: '兵部 · 天下兵马',
    size: 'wide',
    look: browsing ? 'forces browsing' : 'forces',
    refresh: showForces,
    tabs: html`${sections.map(({ id, tab, count }) => html`<button role="tab" data-part="${id}" ${on('rosterSection', id)}>${tab}<small>${count}</small></button>`)}`,
    head: html`<button class="btn more" aria-expanded="${String(browsing)}" ${on('rosterActions')}>通饬诸军 ${browsing ? '▴' : '▾'}</button>${head}`,
    margin: buttonsForAll(),
    body: html`${guideOnce('bingma', lesson())}${broken && DAMAGED}${sections.map(
      ({ id, heading, written }) =>
        html`<section data-part="${id}">${heading && html`<h4 class="${(id === 'rebels' || id === 'enemy') && 'down'}">${heading}</h4>`}${written}</section>`,
    )}`,
  })
  roster.fill()
  keep()
  markTab()
}

const lesson = (): string =>
  southernScenario()
    ? '【兵马】可观各军布防：补给、士气低于六十，战力大打折扣——点卡片可发饷、发粮。战后缺额过半万，军卡自现【补员】。页末【世臣余泽】——甲申之后旧勋零落，惟黔国公沐氏世镇云南，犹奉正朔。'
    : '【兵马】可观各军布防：补给、士气低于六十，战力大打折扣——点卡片可发饷、发粮。军格四等：练营、老兵、精锐、王牌，胜则晋、败则堕，补员太骤亦伤其格；欠饷久了，逃卒或至资敌。战后缺额过半万，军卡自现【补员】，点之征补归伍；额设卫所则现【勾补】——军户抽丁、费从屯田（本省建屯田更省）。页末【五军府勋臣】是世袭公侯（不在官员册），可出镇、可提督京营。军门勋望隆重者（有爵、功勋八十、忠心五十五以上、在京无印），可于其官员页【晋入五军府】，脱流官册、世臣典兵。'

// ---- the units

let leading: Commanders = new Map()
function written(unit: ArmyUnit): Markup {
  try {
    if (!Number.isFinite(unit.men)) throw new Error(`${unit.name}: men ${unit.men}`)
    return card(unit, leading.get(unit.id))
  } catch (error) {
    _logErr('兵马', error)
    return html`<p class="army damaged"><strong>${unit?.name || '无名之军'}</strong> <b class="down">此军册籍有误</b> <button class="link" ${on('mendRoster')}>修葺兵册</button></p>`
  }
}
const roster = longList('#window .forces .body', written, {
  piece: 'armies',
  room: (unit) => html`<i class="army force${unit?._garrison && ' garrison'}"></i>`,
  unfolded: (unit) => !!unit && isUnfolded(unit.id),
})
function units(): Markup {
  leading = commanders()
  const those = (garrisons: boolean) => cut(S.forces.ming.filter((unit) => !!unit?._garrison === garrisons))
  const [field, garrisons] = roster.room(those(false), those(true))
  return html`${urgent()}<h4>朝廷经制之师 · 点名补给</h4>${field}<h4>各省卫所额设军<small>（勾补、调兵、裁汰，点开即是）</small></h4>${garrisons}${rules()}`
}

const DAMAGED = html`<p class="entry red">兵册点检有误——此页暂不能全览（已在档中记下一笔，把存档密文发给群主即可定位）。可先点下方【修葺兵册】自正其籍，再来观兵。
  <button class="btn" ${on('mendRoster')}>修葺兵册 · 自正其籍</button></p>`
export function mendRoster(): void {
  ops.forceSanitize()
  ops.save?.()
  showForces()
}

/** Notes down what went wrong, for the developer and in the reign itself. */
function _logErr(where: string, error: unknown): void {
  log(where, error)
  if (reigning()) S.flags._errLog = [...(S.flags._errLog ?? []), `${where}: ${messageOf(error)}`].slice(-8)
}

// ---- on the road

function transit(): Markup | false {
  const { recruitQueue, marchQueue } = S
  return (
    recruitQueue.length + marchQueue.length > 0 &&
    html`${recruitQueue.length > 0 && html`<h4>征募在途</h4>`}${recruitQueue.map(
      (order) => html`<p>${order.prov}：${_kindLabel(order.kind)}约 ${fmtN(order.men)} 万 · ${dueAt(order)}入伍</p>`,
    )}${marchQueue.length > 0 && html`<h4>移防在途</h4>`}${marchQueue.map((march) => {
      const { from, to, kind, men, unit: id } = march
      const whole = id ? unitOf(id) : undefined
      return html`<p>${from}→${to}：${whole?.name ?? _kindLabel(kind)} ${fmtN(whole?.men ?? men)} 万 · ${dueAt(march)}抵达</p>`
    })}`
  )
}

// ---- finding one's way

export function rosterActions(): void {
  browsing = !browsing
  showForces()
}
export function rosterSection(id: string): void {
  if (browsing) rosterActions()
  const fold = document.querySelector<HTMLDetailsElement>(`#window [data-part="${id}"] > details`)
  if (fold) fold.open = true
  treasurySection(id)
}

/** What stands above a card may grow or shrink with what has been ordered there: the button stays under the finger. */
function steady(): () => void {
  const card = document.activeElement?.closest<HTMLElement>('#window .forces .body details')
  const before = card?.offsetTop
  return () => {
    const again = card?.id ? document.getElementById(card.id) : null
    const moved = again ? again.offsetTop - before! : 0
    if (moved) again!.closest('.body')!.scrollTop += moved
  }
}
