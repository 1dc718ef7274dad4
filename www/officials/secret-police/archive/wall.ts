import './archive.css'
import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { retold } from '../../../core/reign/lives'
import { southernScenario } from '../../../core/reign/south'
import { portrait } from '../../../core/shell/pictures'
import { modal } from '../../../core/shell/windows'
import { forgetWith, own, S } from '../../../core/state'
import { personaeOf, personaSide } from '../../personae/ledger'
import type { PersonaRecord, PersonaSide } from '../../personae/record'
import { _offShown } from '../../register/revealed'
import { faceOf } from './face'
import { hasTurned, triedThisYear, wavers, whyNoTurning } from './turning'

// What the secret police know of everyone who matters: the more eyes it has, the more is written there.

const OPENS = 30
const SEES_LIVES = 45
const HINT = '厂卫≥30 → 天下人物档案墙：敌廷君臣、义军诸帅、草泽遗贤、海之四裔——耳目愈密，档卷愈详；厂卫≥45 见其小传，≥70 可察「可策反」之注'
export function archiveSection(): Markup {
  const why = S.intel < OPENS ? '厂卫三十以上，方有天下人物之档。' : ''
  return html`<button class="answer" ${on('showWanguoPu')} ${barred(why)}><b>万国人物谱</b><small>${why || HINT}</small></button>`
}

const CAMPS: readonly (readonly [PersonaSide, string])[] = [
  ['qing', '敌廷君臣'],
  ['rebel', '义军诸帅'],
  ['jianghu', '草泽士林'],
  ['foreign', '海之四裔'],
  ['ming', '本朝人物'],
]
const CALLING: { [role in PersonaRecord['role']]: string } = { wu: '武', wen: '文', huan: '宦', xun: '勋', shi: '士', shang: '商', other: '王' }

let _wgTab: PersonaSide = 'qing'
forgetWith(() => {
  _wgTab = 'qing'
})

export function showWanguoPu(tab = _wgTab): void {
  _wgTab = tab
  const dead = new Set(S.officials.filter((official) => official.dead).map(({ name }) => name)) // many a figure serves here
  const listed = personaeOf(southernScenario() ? 'nm' : 'cz').filter(
    (persona) => !dead.has(persona.name) && !ops.hasDied(persona.name) && personaSide(persona) === tab,
  )
  const back = (): void => ops.showChangwei()
  modal({
    kind: 'archive',
    owner: tab,
    title: '万国人物谱',
    label: '万国人物谱 · 厂卫密档',
    size: 'wide',
    back,
    dismiss: back,
    refresh: () => showWanguoPu(),
    tabs: html`${CAMPS.map(([camp, name]) => html`<button role="tab" aria-selected="${String(camp === tab)}" ${on('showWanguoPu', camp)}>${name}</button>`)}`,
    body: html`<p class="note">天下有名姓者，厂卫各存一卷。耳目愈密，卷愈厚：三十知其名，四十五知其事，七十知其心。今厂卫耳目 <b>${S.intel}</b>。</p>
      ${listed.length ? html`<ul class="people twos dossiers">${listed.map(card)}</ul>` : html`<p class="empty">此册暂无人物在档——或已星散，或已物故。</p>`}`,
  })
}

function card(persona: PersonaRecord): Markup {
  const { id, name, role, a, bio, side } = persona
  const official = S.officials.find((one) => one.name === name && !one.dead) // the roster knows him better, or not so well
  return html`<li class="person">${portrait(faceOf(persona), name)}<strong>${name}</strong> <b>${CALLING[role]} · 才 ${official ? _offShown(official, 'ability') : a}</b>
    <span>${S.intel >= SEES_LIVES ? (side === 'ming' ? retold(bio) : bio) : '档卷未详——厂卫四十五以上，其小传始备。'}</span>
    ${wavers(persona) && secretNote(persona)}
    ${hasTurned(persona) && html`<span class="note">（已${own(S.flags.personaDefect!, id) === 'ming' ? '反正归明' : '降清'}——档案移录）</span>`}</li>`
}
const secretNote = (persona: PersonaRecord): Markup =>
  html`<span class="down">密注：此人心志有隙——可遣间策反之。</span>
    ${!hasTurned(persona) && html`<button class="btn" ${on('personaFlipAsk', persona.id)} ${barred(whyNoTurning(persona))}>遣间策反<small>${triedThisYear(persona) ? '（今岁已试）' : '内帑−10 · 精力−4'}</small></button>`}`
