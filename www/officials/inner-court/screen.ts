import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { guideOnce } from '../../core/reign/once'
import { portraitSrc } from '../../core/reign/portraits'
import { inSouth } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { closeModal, modal } from '../../core/shell/windows'
import { forgetWith } from '../../core/state'
import { whyNoPalaceSchool } from '../people/schools'
import { listHead, standing } from '../register/at-work'
import type { OfficialRecord } from '../register/official'
import { _offLine } from '../register/revealed'
import { holderLine, seatCard } from '../viceroys/seat-card'
import { whyNoFilling } from './filling'
import { syncNeiting } from './register'
import { whyNoSelection } from './selection'
import { candidatesFor, holderOf, idleEunuchs, NT_SLOTS, type Slot, slotOf } from './slots'

// The emperor's own people: five seats, and where their holders come from.

let chosen = ''
/** the seat whose list shows everyone */
let unfolded = ''
forgetWith(() => {
  chosen = ''
  unfolded = ''
})
export function neitingChoose(key: string): void {
  chosen = key
  showNeiting()
}

export function showNeiting(): void {
  syncNeiting()
  const slot = slotOf(chosen) ?? NT_SLOTS.find((one) => !holderOf(one)) ?? NT_SLOTS[0]!
  chosen = slot.k
  modal({
    kind: 'inner-court',
    title: '内 廷',
    size: 'flanked',
    look: 'wide seats',
    refresh: showNeiting,
    body: html`${guideOnce('neiting', LESSON)}
      <p class="note">司礼监、锦衣卫、东厂——天子之耳目股肱也。秉笔既设，奏折可「交司礼监代批」省精力；指挥使得人，缇骑行事愈密。</p>
      <ul class="row-of-seats">${NT_SLOTS.map((one) => seatCard(one.name, holderOf(one), one === slot, on('neitingChoose', one.k)))}</ul>
      ${recruits()}`,
    acts: forSlot(slot, holderOf(slot)),
  })
}
const LESSON =
  '【内廷】司礼监掌印/秉笔代批奏章、分圣躬之劳；锦衣卫指挥使掌缇骑，东厂提督主缉事。皆天子私人——用得其人则耳目密、圣躬暇；非其人则尾大不掉。'

const whyNobody = (slot: Slot): string => (candidatesFor(slot).length ? '' : slot.eu ? '内廷无堪任之宦。' : '朝中无堪任此职者。')

function forSlot(slot: Slot, official: OfficialRecord | undefined): Markup {
  const { k, name, desc } = slot
  const none = official ? '' : whyNobody(slot)
  const corrupt = (official?.graft ?? 0) >= 50 && html` <b class="down">有墨声</b>`
  return html`<section><h4>${name}</h4><p class="note">${holderLine(official)}${corrupt}<br>${desc}</p></section>
    ${
      official
        ? html`<button class="btn danger told" ${on('neitingKill', k)}>赐 死<small>文官+4、宦官−6、皇威+1，余珰离心</small></button>
      <button class="btn told" ${on('neitingDismiss', k)}>罢 黜<small>其忠−5、宦官−1</small></button>
      <button class="btn told" ${on('neitingRecall', k)}>召 还<small>入朝候任，其忠−1</small></button>`
        : html`<button class="btn main${none && ' told'}" ${on('neitingPick', k)} ${barred(none)}>任命${none && html`<small>${none}</small>`}</button>`
    }`
}

function recruits(): Markup {
  const none = whyNoSelection()
  const settled = whyNoFilling()
  const school = whyNoPalaceSchool()
  return html`<h4>补 人 <small>候任内侍 ${idleEunuchs().length} 员</small></h4>
    <div>
      <button class="deed" ${on('neitingAutoFill')} ${barred(settled)}><b>一体补阙${!inSouth() && ' · 分流九边'}</b><small>${settled || `候任内侍以才补内廷五席${inSouth() ? '' : '，余者出镇九边监军'}；监军之制既行，再遣随营监军（在营以六员为限）`}</small></button>
      <button class="deed" ${on('jianbaEunuch', 'nt')} ${barred(none)}><b>简拔内侍</b><small>${none || '内帑−3 · 小火者一员入直听用，随后以【任命】补席'}</small></button>
      <button class="deed" ${on('doNeishutang')} ${barred(school)}><b>内书堂教习</b><small>${school || '内帑−3 · 岁一开，年少才浅者二员入学，期年才+4、忠+3'}</small></button>
      <button class="deed" ${on('neitingRegister')}><b>内侍名册</b><small>往【官员】看内廷一签</small></button>
    </div>`
}
export function neitingRegister(): void {
  closeModal()
  ops.openOfficials('huan')
}

// ---- whom to appoint

const SHOWN = 12
export function neitingPick(key: string): void {
  const slot = slotOf(key)
  if (!slot) return
  const none = whyNobody(slot)
  if (none) return tip(none)
  const list = candidatesFor(slot)
  const all = unfolded === key
  const more = list.length - SHOWN
  modal({
    kind: 'inner-court-pick',
    owner: key,
    title: `任命 · ${slot.name}`,
    size: 'wide',
    back: showNeiting,
    refresh: () => (holderOf(slot) ? showNeiting() : neitingPick(key)), // his dossier may have seated him
    body: html`<p class="note">${slot.desc}</p>
      ${listHead(slot.eu ? '以才具为序，高者在前' : '武臣在前，其次以才具为序')}<ul class="people twos">${(all ? list : list.slice(0, SHOWN)).map((official) => candidate(key, official))}</ul>
      <div class="links foot">${more > 0 && html`<button ${on('neitingUnfold', key)}>${all ? '只列前十二员' : `册上余 ${more} 员——点此兼示`}</button>`}<button ${on('showNeiting')}>返回内廷</button></div>`,
  })
}
export function neitingUnfold(key: string): void {
  unfolded = unfolded === key ? '' : key
  neitingPick(key)
}
function candidate(key: string, official: OfficialRecord): Markup {
  const { id, name, pos, graft = 0 } = official
  return html`<li class="person elect">${portrait(portraitSrc(id, official), name, 'face', id)}
    <button class="take" ${on('openPerson', id)}><strong>${name}</strong>${graft >= 50 && html` <b class="down">墨</b>`}<span>${pos || '候任'} · ${_offLine(official, 'ability', 'loyalty')}</span>${standing(official)}</button>
    <button class="btn" aria-label="任命${name}" ${on('neitingAppoint', key, id)}>任 命</button></li>`
}
