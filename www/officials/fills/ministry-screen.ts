import './fills.css'
import { clamp } from '../../core/keepers'
import { barred, html, type Markup, on, rich } from '../../core/markup'
import { ops } from '../../core/ops'
import { asHere } from '../../core/reign/in-exile'
import { portraitSrc } from '../../core/reign/portraits'
import { southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { _liubuBest, type BoardOfficer } from '../offices/ministries'
import { partyOf } from '../offices/parties'
import { nameOf } from '../register/names'
import { _offLine } from '../register/revealed'
import { openOfficials } from '../roster/roster'
import { type Delegated, emptyPosts, fillByMinistry, LIBU_POLICY, type Manner, type Policy } from './by-ministry'

// The emperor hands the yearly appointments to the ministry: in which manner, by which rule, and then the ledger.

const ENERGY = 6
const VENAL = 55

/** How he left it; that outlives the window. */
let manner: Manner = 'zhuo'
let policy: Policy = 'cai'

const MANNERS: Readonly<Record<Manner, { name: string; told: string }>> = {
  zhuo: { name: '斟酌铨选', told: '尚书主持——人岗相宜，党墨渗入' },
  qian: { name: '掣签授官', told: '孙丕扬旧制——请托尽死，贤愚随缘' },
}

export function showLibuXuan(): void {
  if (southernScenario()) return tip('残局行在，铨政从简——此务不属行在。')
  const empty = emptyPosts()
  const head = _liubuBest('吏')
  const why = whyNot(empty, head)
  modal({
    kind: 'libu-xuan',
    title: '吏部铨选 · 一体安排',
    size: 'flanked',
    look: 'by-ministry',
    back: openOfficials,
    refresh: showLibuXuan,
    body: html`<p>吏部所铨之阙：诸省合缺 <b>${empty}</b> 员（参将、守备、副将归武职铨补）。</p>${headOf(head)}
      <h4>先择其式</h4><div class="manners">${options(MANNERS, manner, (key) => on('libuManner', key))}</div>
      <h4>再定其准</h4><div class="manners">${options(LIBU_POLICY, policy, (key) => on('libuPolicy', key), manner === 'qian' ? '掣签听天——贤愚党派，一概不问。' : '')}</div>
      <p class="note">斟酌，则堂官逐阙择人，其人之明暗、门户，都写在名单上；掣签，则人人一签，谁也怨不得谁。一岁一行，费精力六分。铨毕呈明账一册，陛下不惬意者，可逐员亲改。</p>`,
    acts: html`<button class="btn" ${on('openOfficials')}>退下</button>
      <button class="btn main" ${on('libuXuanDo')} ${barred(why)}>颁旨吏部 · 一体铨补<small>${why || `精力−${ENERGY} · 一年一行 · 明账随呈`}</small></button>`,
  })
}

function whyNot(empty: number, head: BoardOfficer | null): string {
  if (S.flags._libuXuanY === S.year) return '今岁已行——铨选一岁一议'
  if (!empty) return '天下无阙'
  if (!head) return '先补吏部堂官'
  return S.energy < ENERGY ? `精力不济（须${ENERGY}）` : ''
}

function headOf(head: BoardOfficer | null): Markup {
  if (!head) return html`<p class="entry red">阙——吏部无堂官，铨选无章，宜先补<button class="link" ${on('showLiubu')}>【六部】</button></p>`
  const { o: official, rank } = head
  const { id, name, graft = 20 } = official
  return html`<div class="person">${portrait(portraitSrc(id, official), name, 'face', id)}
    <strong>${name}</strong> <em>吏部${rank}${rank === '侍郎' && '（侍郎署理，威稍减）'}</em>
    <span>${_offLine(official, 'ability', 'graft')} · ${partyOf(official)}</span>
    ${graft >= VENAL && html`<span class="down">堂官墨深——斟酌之铨，恐有夤缘者混入</span>`}</div>`
}

function options<K extends string>(rows: Readonly<Record<K, { name: string; told: string }>>, now: K, does: (key: K) => Markup, idle = ''): Markup[] {
  return (Object.keys(rows) as K[]).map((key) => {
    const { name, told } = rows[key]
    const taken = key === now && !idle
    return html`<button class="btn told" aria-pressed="${String(taken)}" ${does(key)} ${barred(idle)}>${name}${taken && ' ✓'}<small>${told}</small></button>`
  })
}
export function libuManner(chosen: Manner): void {
  manner = chosen
  showLibuXuan()
}
export function libuPolicy(chosen: Policy): void {
  policy = chosen
  showLibuXuan()
}

// ---- done

export function libuXuanDo(): void {
  if (southernScenario()) return
  const head = _liubuBest('吏')
  if (S.flags._libuXuanY === S.year) return tip('今岁已行一体铨选——明岁再议。')
  if (S.energy < ENERGY) return tip(`精力不济（须${ENERGY}）。`)
  if (!head) return tip('吏部无堂官——铨选无章。先补【六部】吏部尚书。')
  S.energy -= ENERGY
  S.flags._libuXuanY = S.year
  const done = fillByMinistry({ manner, policy, head: head.o })
  clamp()
  ops.save?.()
  ledger(done, nameOf(head.o))
}

const RULED = { cai: '', de: '，以德行为先', jun: '，平衡各党' } as const

function ledger({ placed, got, ability, graft, bribers, majority }: Delegated, head: string): void {
  const how = manner === 'qian' ? asHere('掣签于午门之外，签落谁家皆天意——请托无所施其巧') : `吏部堂官${head}主持斟酌${RULED[policy]}，人岗相宜`
  const parties = Object.entries(got).map(([party, posts]) => `${party} ${posts} 员`)
  modal({
    kind: 'libu-ledger',
    title: '吏部铨选已毕',
    label: '吏部铨选已毕 · 明账随呈',
    size: 'wide',
    fresh: true,
    dismiss: openOfficials,
    body: html`<h3>吏部铨选已毕 · 明账随呈</h3>
      <p>${rich(how)}——今岁一体铨补 <b>${placed.length}</b> 员：${parties.join('、') || '—'}。均才 <b>${ability}</b>，均墨 <b>${graft}</b>。</p>
      ${bribers.length > 0 && html`<p class="down">夤缘混入 ${bribers.length} 员：${rich(bribers.join('、'))}——堂官墨深，铨政之垢已形（风闻或自此起）</p>`}
      ${majority && html`<p class="down">${majority}得官过半——诸党侧目，党争暗长</p>`}
      <p class="note">名册皆在【官员】册——自动只是草稿，陛下欲遣己之所爱，随时召还亲改。</p>
      ${placed.length ? html`<ul class="ledger-lines">${placed.map((line) => html`<li>· ${rich(line)}</li>`)}</ul>` : html`<p class="empty"><span>无阙可补。</span></p>`}`,
    acts: html`<button class="btn main" ${on('openOfficials')}>览毕</button>`,
  })
}
