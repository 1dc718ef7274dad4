import { plainName } from '../../realm/map/names'
import './court-chart.css'
import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { provInner } from '../../core/reign/lands'
import { noblePortraitSrc, portraitSrc } from '../../core/reign/portraits'
import { portrait } from '../../core/shell/pictures'
import { closeModal, follow, modal } from '../../core/shell/windows'
import { forgetWith, S } from '../../core/state'
import type { NobleHouse } from '../../military/nobles/house'
import { neigeSuccession } from '../register/cabinet'
import { actsIn } from '../register/frontier'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { holdersOf, readServing, type Serving } from '../register/provinces'
import { _offShown } from '../register/revealed'
import type { ChartDoor, SeatKind, SeatName } from '../register/seat-kind'
import { SEATS } from '../register/seats'

// Who sits where: the seats of the capital on one leaf, those of the provinces on the other.

type Leaf = 'chao' | 'di'
let leaf: Leaf = 'chao'
forgetWith(() => {
  leaf = 'chao'
})

const SECTIONS: Readonly<Record<Leaf, readonly string[]>> = {
  chao: ['内阁', '六部', '都察院', '内廷', '京营', '亲军卫'],
  di: ['诸总督（文督）', '九边军督'],
}
const HEADS = ['巡抚', '布政使', '按察使']

export function chaobanTab(to: Leaf): void {
  leaf = to
  showChaoban()
}

export function showChaoban(): void {
  neigeSuccession() // the chart knows no other first minister than his office does
  ops._seedNobles() // nor a duke whose heir has followed him
  const people = new Map(S.officials.filter(isFree).map((official) => [official.id, official]))
  const serving = readServing()
  const provinces = Object.keys(S.provinces).filter(provInner)
  const governed = provinces.filter((province) => holdersOf(province, '巡抚', serving).length).length
  modal({
    kind: 'court-chart',
    title: '朝 班 图',
    size: 'wide',
    look: 'court-chart',
    refresh: showChaoban,
    tabs: html`${tab('chao', '庙堂之臣')}${tab('di', '地方之臣')}`,
    body: html`<p class="note">庙堂之位，一页看全——谁在任、谁阙员，点其名即入其档。阙员以朱标之：京堂阙则政务弛，封疆阙则地方纵，不可久悬。各省巡抚在任 <b>${governed}</b>/<b>${provinces.length}</b>——详于【督抚】页廷推。</p>
      ${SECTIONS[leaf].map((name) => section(name, people))}
      ${leaf === 'di' && provinces.length > 0 && provincial(provinces, serving)}
      <div class="links foot"><button ${on('showQueyuan')}>阙员速补</button><button ${on('showDiaodu')}>官员调度</button><button ${on('showLibuXuan')}>吏部铨选·一体安排</button><button ${on('openOfficials')}>返回朝班</button></div>`,
  })
}
const tab = (to: Leaf, name: string): Markup =>
  html`<button role="tab" aria-selected="${String(leaf === to)}" ${on('chaobanTab', to)}>${name}</button>`

/** An office opens over the chart: its mark ‹ leads back here. */
export function chaobanOffice(door: ChartDoor): void {
  follow(() => ops[door]())
}
export function chaobanProvince(province: string): void {
  closeModal()
  ops.selectProvince(province)
}

// ---- seats that a register keeps

interface Place {
  title: string
  official?: OfficialRecord
  /** stands there by his title, though nobody has confirmed him */
  acting?: OfficialRecord
}

function section(name: string, people: ReadonlyMap<string, OfficialRecord>): Markup | false {
  const kinds = SEATS.filter((kind) => kind.chart && (OWN_ROW[kind.name] ?? kind.chart[0]) === name)
  const places = kinds.flatMap((kind) => placesOf(kind, people))
  const doors = [...new Set(kinds.map((kind) => kind.chart![1]).filter(Boolean))] as ChartDoor[]
  return (
    places.length > 0 &&
    html`<section class="offices"><h3>${name}${doors.map((door) => html`<br><button class="link" aria-label="往${name}" ${on('chaobanOffice', door)}>往</button>`)}</h3>
      <ul>${places.map((place) => html`<li>${seated(place)}</li>`)}</ul></section>`
  )
}
/** the guards fill a row by themselves */
const OWN_ROW: Partial<Record<SeatName, string>> = { jingShuai: '京营', qinjunPosts: '亲军卫' }

function placesOf(kind: SeatKind, people: ReadonlyMap<string, OfficialRecord>): Place[] {
  if (kind.name === 'neigeYuan') return S.neigeYuan.flatMap((id) => (people.has(id) ? [{ title: '内阁大学士', official: people.get(id)! }] : []))
  const holders = new Map(kind.taken?.())
  return Object.entries(kind.titles ?? {}).map(([key, title]) => {
    const official = kind.mark ? [...people.values()].find((one) => kind.mark!(one)) : people.get(holders.get(key) ?? '')
    if (official) return { title, official }
    const acting = kind.name === 'viceroys' && [...people.values()].find((one) => actsIn(one, key, 'du'))
    return { title, ...(acting && { acting }) }
  })
}

function seated({ title, official, acting }: Place): Markup {
  const noble = !official && title === '提督京营' && nobleInCommand()
  if (noble) {
    const name = [noble.house, noble.name || '勋臣'].filter(Boolean).join('·')
    return html`<button class="post" ${on('showForces')}><small>${title}</small>${portrait(noblePortraitSrc(noble), name, 'face', noble.id)}<strong>${name}</strong>世臣典兵</button>`
  }
  if (!official)
    return html`<p class="post"><small>${title}</small><b class="gap">阙</b>${acting && html`<button class="link" ${on('openPerson', acting.id)}>${acting.name}</button>现署`}</p>`
  const { id, name } = official
  return html`<button class="post" ${on('openPerson', id)}><small>${title}</small>${portrait(portraitSrc(id, official), name, 'face', id)}<strong>${name}</strong>才${_offShown(official, 'ability')}<br>忠${_offShown(official, 'loyalty')}</button>`
}

/** A hereditary noble may command the capital army; his command ends with his life. */
function nobleInCommand(): NobleHouse | undefined {
  const noble = S.nobles?.find(({ id }) => id === S.flags.jingNoble)
  if (!noble?.dead) return noble
  delete S.flags.jingNoble
}

// ---- the heads of the provinces

const provincial = (provinces: readonly string[], serving: Serving): Markup => html`<h4>各省三司（巡抚 · 布政使 · 按察使）</h4>
  <table class="ledger"><thead><tr><th>行省</th>${HEADS.map((role) => html`<th>${role}</th>`)}<th></th></tr></thead>
  <tbody>${provinces.map(
    (province) => html`<tr><th>${plainName(province)}</th>${HEADS.map((role) => html`<td>${head(holdersOf(province, role, serving)[0])}</td>`)}
      <td><button class="link" aria-label="往${plainName(province)}" ${on('chaobanProvince', province)}>往</button></td></tr>`,
  )}</tbody></table>`
const head = (official: OfficialRecord | undefined): Markup =>
  official ? html`<button class="link" ${on('openPerson', official.id)}><b>${official.name}</b></button>` : html`<b class="down">阙</b>`
