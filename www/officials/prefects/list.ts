import { provLost } from '../../core/reign/lands'
import './prefects.css'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { portraitSrc } from '../../core/reign/portraits'
import { southernScenario } from '../../core/reign/south'
import { cut, longList, type Piece } from '../../core/shell/long-list'
import { portrait } from '../../core/shell/pictures'
import { type PlaceRow, placeTable } from '../../core/shell/place-table'
import { modal, windowShown } from '../../core/shell/windows'
import { forgetWith, own, S } from '../../core/state'
import { isOurCity } from '../../realm/map/held'
import { plainName } from '../../realm/map/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, isFree } from '../register/out-of-office'
import { _fuMeta, ensureFuOff, keepPrefects, type PrefectRecord } from '../register/prefects'
import { _offLine } from '../register/revealed'
import { countyName, prefectTitle } from '../register/seat-names'
import { _fuSeizeCalc, isCorrupt } from './account'
import { whyNotArrested } from './arrest'
import { whyNotRelieved } from './county'
import { faceOf, traitWord } from './looks'
import { martyrs } from './martyrs'
import { LOST, whyNotFilled, whyNotReplaced } from './prefect'
import { moodUnder } from './season'

// Everyone who governs below a province. Whoever is pressed can be arrested, replaced or visited at the thumb.

type Leaf = 'prefects' | 'provinces' | 'martyrs' | 'counties'
/** How he left it. `shown` is one of the filters, or a province. */
const untouched = () => ({ leaf: 'prefects' as Leaf, shown: 'all', prefecture: '', official: '', from: '' })
const chosen = untouched()
forgetWith(() => Object.assign(chosen, untouched()))

interface Seat {
  prefecture: string
  disp: string
  province: string
  prefect?: PrefectRecord
  /** no order of the court arrives there */
  beyond: string
}

function readSeats(): Seat[] {
  const seats = ensureFuOff()
  keepPrefects()
  const beyond = new Map<string, string>()
  const rows = Object.entries(seats).flatMap(([prefecture, prefect]): Seat[] => {
    const meta = _fuMeta(prefecture)
    if (!meta) return []
    const { parent, disp } = meta
    if (!beyond.has(parent)) beyond.set(parent, whyBeyond(parent))
    const why = beyond.get(parent)! || (isOurCity(prefecture) ? '' : LOST)
    return [{ prefecture, disp, province: parent, prefect: prefect.vacant ? undefined : prefect, beyond: why }]
  })
  return rows.sort((a, b) => order(a.province, b.province) || (b.prefect?.graft ?? 0) - (a.prefect?.graft ?? 0))
}
const order = (a: string, b: string): number => Number(a > b) - Number(a < b)
function whyBeyond(name: string): string {
  if (own(S.provinces, name)?._dominion) return '其地自治，铨令不行'
  if (southernScenario() && ops.nmProvBlock?.(name)) return '非本朝实控'
  return provLost(name) ? LOST : ''
}

const FILTERS: Readonly<Record<string, { name: string; passes: (seat: Seat) => boolean }>> = {
  all: { name: '全册', passes: () => true },
  corrupt: { name: '墨吏', passes: ({ prefect, beyond }) => !beyond && !!prefect && isCorrupt(prefect) },
  vacant: { name: '出缺', passes: ({ prefect, beyond }) => !beyond && !prefect },
}

/** Opened from a province, it begins with that one. */
export function showFuOffList(province?: string): void {
  const from = windowShown()?.kind ?? ''
  if (['depot', 'prefectures', 'province'].includes(from)) chosen.from = from
  if (province) Object.assign(chosen, { leaf: 'prefects', shown: province })
  const seats = readSeats()
  const serving = inCounties()
  if ((chosen.leaf === 'martyrs' && !S.fuMartyrs?.length) || (chosen.leaf === 'counties' && !serving.length)) chosen.leaf = 'prefects'
  const { leaf } = chosen
  modal({
    kind: 'prefects',
    owner: leaf,
    title: '天下知府名录',
    size: 'flanked',
    look: 'wide prefects',
    refresh: showFuOffList,
    tabs: html`${tab('prefects', '知府', seats.length)}${tab('provinces', '诸省')}${!!S.fuMartyrs?.length && tab('martyrs', '殉难诸臣', S.fuMartyrs.length)}${serving.length > 0 && tab('counties', '实任州县', serving.length)}`,
    head: leaf === 'prefects' ? filters(seats) : undefined,
    body: { prefects: () => listed(seats), provinces: () => provinces(seats), martyrs, counties: () => counties(serving) }[leaf](),
    pairs: true,
    acts: ordersNow(seats, serving),
  })
  if (leaf === 'prefects' || leaf === 'counties') people.fill()
}
const tab = (leaf: Leaf, name: string, count?: number): Markup =>
  html`<button role="tab" aria-selected="${String(leaf === chosen.leaf)}" ${on('fuOffLeaf', leaf)}>${name}${count && html`<small>${count}</small>`}</button>`

function ordersNow(seats: readonly Seat[], serving: readonly OfficialRecord[]): Markup {
  const seat = chosen.leaf === 'prefects' && seats.find(({ prefecture }) => prefecture === chosen.prefecture)
  if (seat) return ordersFor(seat)
  const official = chosen.leaf === 'counties' && serving.find(({ id }) => id === chosen.official)
  if (official) return ordersForCounty(official)
  return html`${chosen.leaf !== 'provinces' && chosen.leaf !== 'martyrs' && html`<p class="note told">点其人或其缺，即可处置。</p>`}${wayBack(' told')}`
}
/** to where he came from */
function wayBack(look = ''): Markup {
  if (chosen.from === 'depot') return html`<button class="btn${look}" ${on('showChangwei', 'prefects')}>返回厂卫</button>`
  return chosen.from === 'prefectures'
    ? html`<button class="btn${look}" ${on('zhoufuView')}>返回州府</button>`
    : html`<button class="btn${look}" ${on('closeModal')}>退下</button>`
}

function filters(seats: readonly Seat[]): Markup {
  const { shown } = chosen
  const choice = (key: string, name: string, count: number): Markup =>
    html`<button aria-pressed="${String(key === shown)}" ${on('fuOffShow', key)}>${name} ${count}</button>`
  const there = !FILTERS[shown] && choice(shown, plainName(shown), seats.filter(({ province }) => province === shown).length)
  return html`<div class="pick" role="group" aria-label="筛">${Object.keys(FILTERS).map((key) => choice(key, FILTERS[key]!.name, seats.filter(FILTERS[key]!.passes).length))}${there}</div>`
}

export function fuOffLeaf(leaf: Leaf): void {
  chosen.leaf = leaf
  showFuOffList()
}
export function fuOffShow(shown: string): void {
  Object.assign(chosen, { leaf: 'prefects', shown })
  showFuOffList()
  const body = document.querySelector('#window .prefects .body')
  if (body) body.scrollTop = 0
  people.fill()
}
export function fuOffChoose(prefecture: string): void {
  chosen.prefecture = prefecture
  showFuOffList()
}
export function fuOffChooseCounty(official: string): void {
  chosen.official = official
  showFuOffList()
}

// ---- the prefects

const people = longList<() => Markup>('#window .prefects .body', (entry) => entry())

function byProvince<Entry>(entries: readonly Entry[], unit: string, provinceOf: (entry: Entry) => string, row: (entry: Entry) => Markup): Markup {
  const groups = new Map<string, (() => Markup)[]>()
  for (const entry of entries) {
    const province = provinceOf(entry)
    if (!groups.has(province)) groups.set(province, [])
    groups.get(province)!.push(() => row(entry))
  }
  const pieces = [...groups].flatMap(([province, rows]): Piece<() => Markup>[] => {
    const [first, ...rest] = cut(rows)
    return [{ ...first!, heading: `${province} · ${rows.length} ${unit}` }, ...rest]
  })
  return html`${people.room(pieces)}`
}

function listed(seats: readonly Seat[]): Markup {
  const { shown } = chosen
  const found = seats.filter(FILTERS[shown]?.passes ?? (({ province }) => province === shown))
  if (found.length) return byProvince(found, '府', ({ province }) => province, row)
  const nobody =
    shown === 'corrupt' ? '诸府暂无昭著之墨吏。' : shown === 'vacant' ? '诸府皆有守令，无阙可补。' : '此地无知府在册——城陷则除名，收复之日吏部另铨。'
  return html`<p class="empty"><span>${nobody}</span></p>`
}

function row({ prefecture, disp, prefect, beyond }: Seat): Markup {
  const does = html`aria-pressed="${String(prefecture === chosen.prefecture)}" ${on('fuOffChoose', prefecture)}`
  const look = beyond && ' beyond'
  if (!prefect)
    return html`<button class="person${look}" ${does}><i class="face" data-first="缺"></i><strong>${disp}</strong><span class="down">出缺</span><span>—</span></button>`
  const { name, trait, faction } = prefect
  return html`<button class="person${look}" ${does}>${portrait(faceOf(prefect), name, 'face', prefect.oid)}<strong>${name}</strong> ${traitWord(trait)}<span><b>${disp}</b> · ${faction}</span><span>${beyond || worth(prefect)}</span></button>`
}
/** What is not known of an official is not known of one who has never been at court. */
const worth = (prefect: PrefectRecord): string => _offLine(freeOfficial(prefect.oid) ?? { ...STRANGER, ...prefect }, 'ability', 'graft')
const STRANGER = { id: '', pos: '', persona: 'able', loyalty: 50 } as const

function ordersFor({ prefecture, prefect, beyond }: Seat): Markup {
  const card = html`${wayBack()}<button class="btn" ${on('showFuZhi', prefecture)}>详情</button>`
  if (!prefect)
    return html`<p class="note told"><b>${prefectTitle(prefecture)}</b> 出缺</p>${card}
      <button class="btn told main" ${on('fuOffPick', prefecture)} ${barred(beyond || whyNotFilled(prefecture))}>铨补</button>`
  const { oid, name } = prefect
  const why = beyond || whyNotArrested(prefecture)
  return html`<p class="note told"><b>${prefectTitle(prefecture)} ${name}</b>${oid && html` <button class="link" ${on('openPerson', oid)}>看其人</button>`}${isCorrupt(prefect) && !beyond && html`<br>${loot(prefect)}`}</p>${card}
    ${orderButton('撤换', '精力−2 民心−2 文官−1', beyond || whyNotReplaced(prefecture), on('fuOffReplace', prefecture), REPLACING)}
    ${orderButton('锁拿', '精力−2，抄赃入库', why, on('fuOffArrest', prefecture), '', ' danger')}`
}
const REPLACING = '无罪而黜——吏部择人更代：精力−2、本省民心−2、文官−1（非其罪而罢，清议有词；若有贪墨，不如锁拿抄赃）'
function loot(prefect: PrefectRecord): string {
  const { gross, seize } = _fuSeizeCalc(prefect)
  return `估产 ${gross} 万 · 实入 ${seize} 万`
}
const orderButton = (name: string, terms: string, why: string, does: Markup, hint = '', look = ''): Markup =>
  html`<button class="btn told${look}" ${does} ${why ? barred(why) : html`title="${hint}"`}>${name}<small>${why || terms}</small></button>`

// ---- the provinces

function provinces(seats: readonly Seat[]): Markup {
  const names = [...new Set(seats.map(({ province }) => province))]
  const rows = names.map((name) =>
    provinceRow(
      name,
      seats.filter(({ province }) => province === name),
    ),
  )
  return html`${placeTable({ kind: 'prefects', unit: '省', figures: ['墨吏', '清介', '出缺'], rows })}
    <p class="note">知府不列朝班，自为一册。清者养民，墨者敲骨：一省墨吏过四成，则动乱日滋；清介过三成，则民心渐长。墨迹昭著者可径行锁拿（精力2）；平庸者，待大朝有人举荐更代，或以考成之法约束。</p>
    <p class="note">城陷之日，守令或死或逃，名即除册；收复之后，吏部另铨。</p>`
}
const MOODS = { grieved: '墨吏过四成：每季动乱+1、民心−1。', content: '清介过三成：每季民心+1。' }
function provinceRow(province: string, seats: readonly Seat[]): PlaceRow {
  const prefects = seats.flatMap(({ prefect }) => prefect ?? [])
  const beyond = seats[0]!.beyond
  const mood = beyond ? undefined : moodUnder(prefects)
  const count = (wanted: string): number => prefects.filter(({ trait }) => trait === wanted).length
  return {
    place: province,
    name: plainName(province),
    figures: [count('贪'), count('清'), seats.length - prefects.length],
    woe: mood === 'grieved',
    words: html`知府 ${prefects.length} 员。${beyond || (mood ? MOODS[mood] : '郡县粗安。')}`,
    deed: html`<button class="btn" aria-label="阅册：${province}" ${on('fuOffShow', province)}>阅册</button>`,
  }
}

// ---- the counties

const IN_COUNTIES = ['知县', '知州', '县丞', '主簿', '道台']
const inCounties = (): OfficialRecord[] =>
  S.officials
    .filter((official) => isFree(official) && !!official.post && IN_COUNTIES.includes(official.postRole ?? ''))
    .sort((a, b) => order(a.post!, b.post!))

const counties = (serving: readonly OfficialRecord[]): Markup => byProvince(serving, '员', ({ post }) => post!, countyRow)
const seatOf = ({ postXian, postRole }: OfficialRecord): string => `${postXian ? countyName(postXian) : ''}${postRole}`
function countyRow(official: OfficialRecord): Markup {
  const { id, name, faction } = official
  return html`<button class="person" aria-pressed="${String(id === chosen.official)}" ${on('fuOffChooseCounty', id)}>${portrait(portraitSrc(id, official), name, 'face', id)}<strong>${name}</strong><span><b>${seatOf(official)}</b> · ${faction}</span><span>${_offLine(official, 'ability', 'graft')}</span></button>`
}
function ordersForCounty(official: OfficialRecord): Markup {
  const { id, name, post, postRole } = official
  return html`<p class="note told"><b>${post}${seatOf(official)} ${name}</b> <button class="link" ${on('openPerson', id)}>看其人</button></p>
    ${wayBack()}<button class="btn" ${on('openPlace', post!)}>赴省</button>
    ${orderButton('撤换', '候任者继之，其人回京候任', whyNotRelieved(post!, postRole!), on('xzOffReplace', id))}`
}
