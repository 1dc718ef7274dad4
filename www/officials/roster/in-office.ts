import { _fuDisp } from '../../realm/map/prefecture-list'
import './roster.css'
import { draw } from '../../core/draw'
import { guard } from '../../core/guard'
import { barred, html, type Markup, on, rich, typing } from '../../core/markup'
import { ops } from '../../core/ops'
import { asHere } from '../../core/reign/in-exile'
import { portraitSrc } from '../../core/reign/portraits'
import { whyNotDone } from '../../core/shell/deed'
import { cut, longList } from '../../core/shell/long-list'
import { portrait } from '../../core/shell/pictures'
import { modal, windowShown } from '../../core/shell/windows'
import { forgetWith, S } from '../../core/state'
import { deedFor, inShort } from '../dossier/deed'
import { postOf, readSeats, seatsOf } from '../register/holding'
import { inOffice, nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { ensureFuOff } from '../register/prefects'
import { _offShown } from '../register/revealed'
import type { SeatName } from '../register/seat-kind'
import { prefectTitle } from '../register/seat-names'

// Everyone who holds an office, on one page: whoever is pressed can be called back or dismissed at the thumb.

const OFFICES: readonly SeatName[] = ['liubu', 'liubuShi', 'neigeId', 'neigeYuan', 'post', 'garrisons', 'viceroys', 'govGen', 'neiting', '_caoyun']

/** He may turn the order round; that outlives the window. */
let rising = false
let sought = ''
let chosen = ''
let holders: Holder[] = []
forgetWith(() => {
  sought = ''
  chosen = ''
  holders = []
})

interface Holder {
  official: OfficialRecord
  seats: string
}

function readHolders(): Holder[] {
  const sitting = readSeats()
  const way = rising ? 1 : -1
  return S.officials
    .filter((official) => isFree(official) && seatsOf(official, sitting).some(({ kind }) => OFFICES.includes(kind.name)))
    .map((official) => ({ official, seats: postOf(official, sitting) }))
    .sort((a, b) => way * ((a.official.ability ?? 0) - (b.official.ability ?? 0)))
}

export function showChuzhi(): void {
  const shown = windowShown()
  if (shown?.kind !== 'in-office' && shown?.text?.kind !== 'in-office') sought = '' // he may come back from one of them
  holders = readHolders()
  const him = holders.find(({ official }) => official.id === chosen)
  modal({
    kind: 'in-office',
    title: '黜陟 · 任免总表',
    size: 'flanked',
    look: 'in-office',
    back: () => ops.openOfficials(),
    refresh: showChuzhi,
    head: html`<button class="btn" ${on('czTurn')}>才能${rising ? '↑ 由低到高' : '↓ 由高到低'} · 点击换序</button>
      <input class="field" aria-label="搜在任官员" placeholder="搜姓名 / 官职 / 派系…" value="${sought}" ${typing('czSearch')}>`,
    body: html`<p class="note">在任 <b>${holders.length}</b> 员。点其人，右手即可召还、革职：召还则解其诸任，${asHere('回京候旨')}；革职则黜为闲住。二者皆招其人及同党之怨。</p>
      <div class="list">${listed()}</div>`,
    pairs: true,
    acts: html`${person(him)}${removals(him)}
      <button class="btn" ${on('showLiubu')}>六部任免</button><button class="btn" ${on('showNeige')}>内阁票拟</button>
      <button class="btn told" ${on('openOfficials')}>返回朝班</button>`,
  })
  people.fill()
}

// ---- the list

const people = longList('#window .in-office .body', row)

function row({ official, seats }: Holder): Markup {
  const { id, name } = official
  return html`<button class="person" aria-pressed="${String(id === chosen)}" ${on('czChoose', id)}>${portrait(portraitSrc(id, official), name, 'face', id)}<strong>${name}</strong><span>${about(official)}</span><span>${seats}</span></button>`
}
const about = (official: OfficialRecord): string => `${official.faction || '中立'} · 才${_offShown(official, 'ability')}`

function listed(): Markup {
  if (!holders.length) return html`<p class="empty"><span>暂无在任官员。</span></p>`
  const words = sought.trim()
  const found = words ? holders.filter((holder) => written(holder).includes(words)) : holders
  if (found.length) return html`${people.room(cut(found))}`
  const hint = _czHintFor(words) || '通查朝班、郡县两册，未见其人——或已身故、或已下狱，或姓名有误。'
  return html`${hint.split('\n').map((line) => html`<p class="entry">${rich(line)}</p>`)}`
}
const written = ({ official, seats }: Holder): string => `${official.name} ${about(official)} ${seats}`

export function czSearch(typed: string): void {
  sought = typed
  const place = document.querySelector('#window .in-office .list')
  if (!place) return
  draw(place, listed())
  const body = place.closest('.body')
  if (body) body.scrollTop = 0
  people.fill()
}
export function czTurn(): void {
  rising = !rising
  showChuzhi()
}
export function czChoose(id: string): void {
  chosen = id
  showChuzhi()
}

// ---- where somebody is who stands not in it

const MOST_HINTS = 3

function _czHintFor(typed: string): string {
  const words = typed.trim()
  if (!words) return ''
  const officials = S.officials.filter((official) => isFree(official) && official.name.includes(words)).map(whereabouts)
  return [...officials, ...(guard('prefects', () => prefects(words)) ?? [])].slice(0, MOST_HINTS).join('\n')
}
function whereabouts(official: OfficialRecord): string {
  const { campaign, pos, post } = official
  const name = nameOf(official)
  if (campaign) return `军前册 · ${name}——其人<b>出征在外</b>（督师/主帅），凯还或赴【军务】册召回后，方可黜陟`
  return `朝班册 · ${name}（${pos ? inOffice(official) : post || '候任京师'}）——赴【官员】寻之，其页可径革职`
}
const prefects = (words: string): string[] =>
  Object.entries(ensureFuOff()).flatMap(([key, { name }]) => {
    if (!name?.includes(words)) return []
    const prefecture = _fuDisp(key)
    return [`郡县册 · ${prefectTitle(key)} ${nameOf({ name })}——知府知县不入任免总表：舆图点开【${prefecture}】，府志里可直接【撤换】【锁拿】`]
  })

// ---- what is done with the chosen one

function person(him: Holder | undefined): Markup {
  if (!him) return html`<p class="note told">未择其人。</p>`
  const { official, seats } = him
  return html`<p class="note told"><b>${official.name}</b> <button class="link" ${on('openPerson', official.id)}>看其人</button><br>${seats}</p>`
}
/** One above the other, each with what it costs: two bare words side by side are soon mistaken for each other. */
const removals = (him: Holder | undefined): Markup => html`${removal('dismiss', '革职', him)}${removal('recall', '召还', him)}`
function removal(how: 'recall' | 'dismiss', word: string, him: Holder | undefined): Markup {
  const deed = him && deedFor(`${how}Official`, him.official)
  const why = !him ? '先在册中点一人。' : deed ? whyNotDone(deed) : '其人无任可解。'
  const told = !!him && (deed && !why ? deed.hint.split('——')[1] : inShort(why))
  return html`<button class="btn told ${how === 'dismiss' && 'danger'}" ${on('czRemove', how)} ${barred(why)}>${word}${told && html`<small>${told}</small>`}</button>`
}

/** The list comes back, unless the deed has asked something of its own. */
export function czRemove(how: 'recall' | 'dismiss'): void {
  if (how === 'recall') ops.recallOfficial(chosen)
  else ops.dismissOfficial(chosen)
  const shown = windowShown()?.kind
  if (!shown || ['in-office', 'roster'].includes(shown)) showChuzhi()
}
