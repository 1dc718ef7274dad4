import { plainName } from '../../realm/map/names'
import './roster.css'
import { draw } from '../../core/draw'
import { html, type Markup, on, typing } from '../../core/markup'
import { ops } from '../../core/ops'
import { guideOnce } from '../../core/reign/once'
import { _dropNamelessOfficials } from '../../core/reign/repairs/officials'
import { cut, longList, type Piece } from '../../core/shell/long-list'
import { tip } from '../../core/shell/notice'
import { modal, windowShown } from '../../core/shell/windows'
import { forgetWith, reigning, S } from '../../core/state'
import { type Lock, lockAll } from '../dossier/locks'
import { syncLiubu } from '../offices/sync'
import { keepAtHome } from '../register/upkeep'
import { card } from './card'
import { eldersAndSick } from './elders'
import { errands, locks, searches, waysOn } from './errands'
import { nobleHouses } from './houses'
import { courtInShort, partyBar } from './parties'
import { type Entry, FILTERS, type Filter, filtered, readRegister, SORTS, type Sort, sorted, TABS, type Tab } from './register'
import { matching, readCards } from './search'

// The whole register of officials: whom the player seeks, and every way to deal with them.

/** How he left it. That outlives the window, and a load, but no reign. */
const untouched = () => ({
  tab: 'all' as Tab,
  filter: '' as Filter,
  sort: '' as Sort,
  search: '',
  unfolded: new Set<Tab>(),
  allElders: false,
  allSick: false,
  /** on a phone filters and errands lie over the list */
  margin: false,
})
const chosen = untouched()
forgetWith(() => {
  if (!reigning()) Object.assign(chosen, untouched())
})

/** Whoever asks for a list gets that one, and no longer what was searched before. */
export function openOfficials(tab?: Tab): void {
  if (tab) Object.assign(chosen, { tab, search: '' })
  drawRoster()
}
function drawRoster(fromTop = false): void {
  const { tab } = chosen
  if (windowShown()?.kind !== 'roster') chosen.margin = false
  _dropNamelessOfficials()
  S.officials.forEach(keepAtHome)
  syncLiubu()
  const entries = readRegister()
  const passing = filtered(entries, chosen.filter)
  const sought = chosen.search.trim()
  if (sought) readCards(sorted(passing, chosen.sort))
  modal({
    kind: 'roster',
    title: '朝 班',
    size: 'wide',
    look: chosen.margin ? 'roster browsing' : 'roster',
    refresh: openOfficials,
    tabs: html`${(Object.keys(TABS) as Tab[]).map((key) => tabButton(key, passing))}`,
    head: head(),
    found: !!sought,
    margin: html`${choice('筛：', FILTERS, chosen.filter, (key) => on('offFilter', key))}
      ${choice('序：', SORTS, chosen.sort, (key) => on('offSort', key))}
      ${locks()}${errands()}${partyBar()}${eldersAndSick(chosen.allElders, chosen.allSick)}${courtInShort(entries)}${searches()}`,
    body: html`${guideOnce('officials', LESSON, tab)}<div class="list">${sought ? found(sought) : list(sorted(passing.filter(TABS[tab].lists), chosen.sort))}</div>${waysOn()}`,
  })
  if (fromTop) scrollUp()
  people.fill()
}

const LESSON =
  '【官员】分签可筛可搜：一人一职，外放/入部/提督皆自解旧任；资序未合而才堪用者，外放择职时可【特擢赴任】。黜落之臣在「闲住」册，可恩诏起复。'

/** Another list begins at its top. */
function scrollUp(): void {
  const body = document.querySelector('#window .body')
  if (body) body.scrollTop = 0
}

const tabButton = (key: Tab, passing: readonly Entry[]): Markup =>
  html`<button role="tab" aria-selected="${String(key === chosen.tab)}" ${on('offTab', key)}>${TABS[key].label}<small>${passing.filter(TABS[key].lists).length}</small></button>`

function head(): Markup {
  const jailed = S.officials.filter((official) => official.jailed && !official.dead).length
  return html`<button class="btn more" aria-expanded="${String(chosen.margin)}" ${on('offMargin')}>筛：${FILTERS[chosen.filter].label}　序：${SORTS[chosen.sort].label} ▾</button>
    <input class="field" aria-label="搜官员" placeholder="搜姓名 / 官职 / 派系…（自切全册）" value="${chosen.search}" ${typing('offSearch')}>
    ${jailed > 0 && html`<button class="btn" title="诏狱在系之臣（含擒获之贼酋敌将）——鞫问/抄家/赦免/论斩皆在厂卫页诏狱栏" ${on('showChangwei', 'prison')}>诏狱在系 ${jailed}</button>`}`
}

function choice<K extends string>(name: string, rows: Readonly<Record<K, { label: string }>>, now: K, does: (key: K) => Markup): Markup {
  const keys = Object.keys(rows) as K[]
  return html`<h4>${name}</h4><div class="pick">${keys.map((key) => html`<button aria-pressed="${String(key === now)}" ${does(key)}>${rows[key].label}</button>`)}</div>`
}

// ---- the list

const people = longList('#window .roster .body', card)
const NOBODY = html`<p class="empty">此签暂无官员。</p>`

function list(listed: readonly Entry[]): Markup {
  const { tab } = chosen
  if (tab === 'wai') return byPost(listed)
  const most = tab === 'hou' ? 36 : 60
  const long = listed.length > most
  const folded = long && !chosen.unfolded.has(tab)
  return html`${foreword(tab, listed)}
    ${listed.length ? people.room(cut(folded ? listed.slice(0, most) : listed)) : NOBODY}
    ${long && html`<p class="fold"><button class="btn" ${on('offUnfold')}>${folded ? `本册共 ${listed.length} 员——展全册` : '收拢本册'}</button>${folded && html` <small class="note">（欲觅其人，亦可用上方搜索框按姓名/派系随手筛）</small>`}</p>`}`
}
function foreword(tab: Tab, listed: readonly Entry[]): Markup | false {
  if (tab === 'xian' && listed.length)
    return html`<p class="note">黜落诸臣列此——点开其人，详页下有【恩诏起复】（皇威4 · 精力2），可召还候任、再予铨注。</p>`
  if (tab === 'gu')
    return html`<p class="note">已故诸臣列此。殉节者另入【忠烈录】——死守之将、骂贼之俘、殉城之吏，名姓千秋。 <button class="link" ${on('showZhonglie')}>展忠烈录（${S.zhonglie?.length ?? 0}）</button></p>`
  return tab === 'xun' && nobleHouses()
}

function byPost(listed: readonly Entry[]): Markup {
  if (!listed.length) return html`<p class="empty">暂无外任官员——候任诸臣可【外放地方】，在任者可【调任他省】。</p>`
  const posts = new Map<string, Entry[]>()
  for (const entry of listed) {
    const post = entry.official.post!
    const there = posts.get(post)
    if (there) there.push(entry)
    else posts.set(post, [entry])
  }
  const pieces = [...posts.keys()].sort().flatMap((post): Piece<Entry>[] => {
    const entries = posts.get(post)!
    const [first, ...rest] = cut(entries)
    return [{ ...first!, heading: `${plainName(post)} · ${entries.length} 员` }, ...rest]
  })
  return html`${people.room(pieces)}`
}

// ---- the search

function found(sought: string): Markup {
  const entries = matching(sought)
  return html`${entries.length ? people.room(cut(entries)) : NOBODY}`
}

/** The first letter opens the whole register, whatever the tab; each further one only draws the list anew. */
export function offSearch(typed: string): void {
  const before = chosen.search.trim()
  const sought = typed.trim()
  chosen.search = typed
  if (sought) chosen.tab = 'all'
  const place = document.querySelector('#window .roster .list')
  if (!before || !sought || !place) return drawRoster(true)
  draw(place, found(sought))
  scrollUp()
  people.fill()
}

// ---- what he chooses

export function offTab(tab: Tab): void {
  Object.assign(chosen, { tab, search: '' })
  chosen.margin = false
  drawRoster(true)
}
export function offFilter(filter: Filter): void {
  chosen.filter = filter
  chosen.margin = false
  drawRoster(true)
}
export function offSort(sort: Sort): void {
  chosen.sort = sort
  chosen.margin = false
  drawRoster(true)
}
export function offUnfold(): void {
  if (!chosen.unfolded.delete(chosen.tab)) chosen.unfolded.add(chosen.tab)
  openOfficials()
}
export function offMargin(): void {
  chosen.margin = !chosen.margin
  openOfficials()
}
export function offAllElders(): void {
  chosen.allElders = !chosen.allElders
  openOfficials()
}
export function offAllSick(): void {
  chosen.allSick = !chosen.allSick
  openOfficials()
}

// ---- what he orders

export function libuAutoToggle(): void {
  S.flags.libuAutoPin = S.flags.libuAutoPin ? 0 : 1
  ops.save?.()
  openOfficials()
}

/** Locks the whole list of this tab, folded or not; during a search, those whom it has found. */
export function lockShown(lock: Lock): void {
  const sought = chosen.search.trim()
  const listed = sought ? matching(sought) : filtered(readRegister(), chosen.filter).filter(TABS[chosen.tab].lists)
  const notice = lockAll(
    listed.map(({ official }) => official),
    lock,
  )
  ops.save?.()
  openOfficials()
  tip(notice)
}
