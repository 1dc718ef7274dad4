import { shownDeed } from '../../core/shell/deed'
import './nobles.css'
import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { guideOnce } from '../../core/reign/once'
import { noblePortraitSrc, portraitSrc } from '../../core/reign/portraits'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { forgetWith, S } from '../../core/state'
import type { OfficialRecord } from '../../officials/register/official'
import { freeOfficial } from '../../officials/register/out-of-office'
import { _offLine } from '../../officials/register/revealed'
import { COMMISSIONS, GUARDS } from '../../officials/register/seat-names'
import { candidatesFor, candidatesForGuards, DEPUTY, type Holder, holderOf, isDeputy, seatTitle, tidySeats, titleOf } from './commissions'
import { headOf } from './house'
import { CHECKS, checksDone, guardReform, householdCheck } from './household'
import { deserving, rewards } from './merit'
import { _seedNobles } from './seeding'

// The five commissions and the palace guard: seats side by side, and beneath them who could take the chosen one.

type Leaf = 'fu' | 'feng' | 'wei' | 'ji'
let leaf: Leaf = 'fu'
/** The seat that is told of below; without one, the first empty one. As soon as it is filled the next one has its turn. */
let chosen: { seat: string; empty: boolean } | undefined
forgetWith(() => {
  leaf = 'fu'
  chosen = undefined
})
function chosenOf(seats: readonly string[], isEmpty: (seat: string) => boolean): string {
  if (!chosen || !seats.includes(chosen.seat) || (chosen.empty && !isEmpty(chosen.seat))) return seats.find(isEmpty) ?? seats[0]!
  return chosen.seat
}

const LESSON =
  '【五军府】三用：五府署理——在京世臣掌印，军心季长，出镇或提督京营者自解其印；亲军宿卫——整编之后，授勋贵带爵者为指挥使，皇威季长；清勾军户——刷出隐丁，兵源上限渐拓。'

const heads = Object.keys(COMMISSIONS)
const SEATS = [...heads, ...heads.map((key) => key + DEPUTY)]
const guards = Object.keys(GUARDS)

export function showWujun(): void {
  _seedNobles()
  tidySeats()
  const gaps = {
    fu: SEATS.filter((seat) => !holderOf(seat)).length,
    feng: deserving().length,
    wei: S.flags.qinjun ? vacantGuards().length : 0,
    ji: 0,
  }
  const tab = (to: Leaf, name: string): Markup =>
    html`<button role="tab" aria-selected="${String(leaf === to)}" ${on('wujunLeaf', to)}>${name}${gaps[to] > 0 && html`<small>${gaps[to]}</small>`}</button>`
  modal({
    kind: 'wujun',
    owner: leaf,
    title: '五军府<small> · 都督府 · 亲军卫</small>',
    label: '五军府 · 都督府 · 亲军卫',
    size: 'wide',
    look: 'wujun',
    refresh: showWujun,
    tabs: html`${tab('fu', '五府署理')}${tab('feng', '酬庸封功')}${tab('wei', '亲军宿卫')}${tab('ji', '清勾军户')}`,
    body: html`${guideOnce('wujun', LESSON, leaf)}${LEAVES[leaf]()}<div class="links"><button ${on('toHouses')}>返回兵马</button></div>`,
  })
}
export function wujunLeaf(to: Leaf): void {
  leaf = to
  chosen = undefined
  showWujun()
}
export function wujunSeat(seat: string): void {
  chosen = { seat, empty: leaf === 'fu' ? !holderOf(seat) : vacantGuards().includes(seat) }
  showWujun()
}

const LEAVES: Readonly<Record<Leaf, () => Markup>> = { fu: commissions, feng: rewards, wei: palaceGuard, ji: households }

interface Place {
  key: string
  title: string
  holder?: { name: string; worth: string; face: string; id: string }
}
const place = ({ key, title, holder }: Place, seat: string): Markup =>
  html`<li><button class="post" aria-pressed="${String(key === seat)}" ${on('wujunSeat', key)}><small>${title}</small>${
    holder
      ? html`${portrait(holder.face, holder.name, 'face', holder.id)}<strong>${holder.name}</strong>${holder.worth}`
      : html`<b class="gap">阙</b>`
  }</button></li>`
const official = (holder: OfficialRecord) => ({
  name: holder.name,
  worth: _offLine(holder, 'loyalty'),
  face: portraitSrc(holder.id, holder),
  id: holder.id,
})
const candidate = (does: Markup, name: string, worth: string): Markup => html`<button ${does}><b>${name}</b><small>${worth}</small></button>`

// ---- the commissions

function commissions(): Markup {
  const seat = chosenOf(SEATS, (key) => !holderOf(key))
  const places = SEATS.map((key): Place => {
    const title = `${COMMISSIONS[key.replace(DEPUTY, '')]!.slice(0, 2)} · ${isDeputy(key) ? '同知' : '都督'}`
    return { key, title, holder: shownHolder(holderOf(key)) }
  })
  return html`<p class="note">世臣典兵之本：在京世臣掌五府之印（出镇、提督京营者不与）。都督在任军心+0.3/季，都督同知+0.15/季；初任其忠+3、勋贵+1。</p>
    <ul class="seats five">${places.map((one) => place(one, seat))}</ul>
    <h4>${seatTitle(seat)}${!isDeputy(seat) && '·都督'}</h4>${forSeat(seat, holderOf(seat))}`
}
function shownHolder({ noble, official: man }: Holder = {}): Place['holder'] {
  if (man) return official(man)
  return noble && { name: noble.name, worth: `忠${noble.loy}`, face: noblePortraitSrc(noble), id: noble.oid ?? '' }
}
function forSeat(seat: string, { noble, official: man }: Holder = {}): Markup {
  if (noble || man) {
    const name = noble ? headOf(noble) : titleOf(man!) + man!.name
    return html`<p class="held"><b>${name}</b> <button class="btn" ${on('fuDismiss', seat)}>解印<small>其忠−2</small></button></p>`
  }
  const { nobles, officials } = candidatesFor(seat)
  if (!nobles.length && !officials.length) return html`<p class="empty"><span>（无在京世臣/带爵闲员可署）</span></p>`
  return html`<div class="links able">${nobles.map((house) =>
    candidate(on('fuAppoint', seat, house.id), house.name, `${house.house} · 忠${house.loy}`),
  )}${officials.map((one) => candidate(on('fuAppoint', seat, `of_${one.id}`), one.name, `${titleOf(one) || '军门'} · ${_offLine(one, 'loyalty')}`))}</div>`
}

// ---- the palace guard

const vacantGuards = (): string[] => guards.filter((guard) => !freeOfficial(S.qinjunPosts?.[guard]))

function palaceGuard(): Markup {
  const garrison = ops.jingPostsHtml()
  if (!S.flags.qinjun) {
    return html`<h4>亲军十二卫 · 宿卫宫禁</h4>
      <p class="read">上十二卫，天子亲军也——整编之：国库−25、精力−4，京营士气+5、皇威+2；既整，则可授六卫指挥使（勋贵带爵者得官，慰其「有功无位」之叹）。</p>
      ${shownDeed(on('qinjunBuild'), guardReform())}${garrison}`
  }
  const seat = chosenOf(guards, (guard) => vacantGuards().includes(guard))
  const places = guards.map((key): Place => {
    const holder = freeOfficial(S.qinjunPosts?.[key])
    return { key, title: GUARDS[key]!.replace('指挥使', ''), holder: holder && official(holder) }
  })
  const holder = freeOfficial(S.qinjunPosts?.[seat])
  const able = candidatesForGuards()
  return html`<h4>亲军十二卫 · 宿卫宫禁（已整编）</h4>
    <p class="note">六卫指挥使，勋贵带爵者可授：每员在任皇威+0.3/季；初授其忠+6、勋贵+2。</p>
    <ul class="seats">${places.map((one) => place(one, seat))}</ul>
    <h4>${GUARDS[seat]}<small>（正三品）</small></h4>
    ${holder && html`<p class="held"><b>${titleOf(holder)}${holder.name}</b> <button class="btn" ${on('qjDismiss', seat)}>解任<small>其忠−3</small></button>${able.length > 0 && html`<span class="note">或另择一员代之：</span>`}</p>`}
    ${able.length > 0 && html`<div class="links able">${able.map((one) => candidate(on('qjAppoint', seat, one.id), one.name, `${titleOf(one) || one.pos} · ${_offLine(one, 'loyalty')}`))}</div>`}
    ${!able.length && !holder && html`<p class="empty"><span>（无勋贵带爵者可用——封爵酬功后可授）</span></p>`}${garrison}`
}

// ---- the military households

function households(): Markup {
  const n = checksDone()
  return html`<h4>清勾军户（${n}/${CHECKS}）</h4>
    <p class="read">军户逃故，册籍徒存——遣官清勾，刷军籍、核屯田子粒：兵源上限+3%/次（今 +${n * 3}%）、清出屯粮+12万石；然勾考扰及军户豪右，皇威−2、士绅−2。每岁一行。</p>
    ${n < CHECKS ? shownDeed(on('qingouJunhu'), householdCheck()) : html`<p class="up">✓ 三清俱毕——军籍粗清，兵源上限 +9%。</p>`}`
}
