import '../../core/look/leaves.css'
import './harem.css'
import { eraTextYear } from '../../core/calendar'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { _poolPick, haremPortraitSrc } from '../../core/reign/portraits'
import { inSouth, southernScenario } from '../../core/reign/south'
import { largeDeed, whyNotDone } from '../../core/shell/deed'
import { toPerson } from '../../core/shell/mentions'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { forgetWith, S } from '../../core/state'
import { inOffice } from '../../officials/register/names'
import { livingOfficial } from '../../officials/register/out-of-office'
import { whyNoGrandSelection } from '../../realm/foreign/neighbours/marriage/selection'
import { _princeTalentCap, _princeVirtueCap } from '../children/growth'
import { princeAge, princePortraitSrc, princes } from '../children/house'
import { choosing, teaching, tutorOf } from '../children/lessons'
import { type ConsortRecord, isEmpress, type PrinceRecord, type PrincessRecord } from '../person'
import { demoting, dismissing, enthroning, favouring, hasRank, mayReign, promoting } from './consorts'
import { ageOf, marrying, OF_AGE } from './marriage'
import { isPerson, untold } from './ranks'
import { selecting } from './selection'
import { ON_RANKS, ON_SOUTHERN_RANKS, ON_TUTORS, onDowagers } from './texts'

// The whole family at the left, beside it the one whom the emperor has in mind.

let chosen = ''
forgetWith(() => {
  chosen = ''
})

export function showHarem(id?: string): void {
  if (id) chosen = id
  const ladies = S.haremLadies.filter(({ dead }) => !dead)
  const sons = princes()
  const daughters = S.princesses.filter(({ dead }) => !dead)
  const page = pageOf(ladies, sons, daughters)
  modal({
    kind: 'harem',
    title: '后 宫',
    size: 'wide',
    look: 'flanked',
    refresh: showHarem,
    speaker: html`<nav class="kin"><h4>妃嫔名册</h4>${ladies.length ? ladies.map(ladyRow) : html`<p class="empty">宫中暂无在册者。</p>`}
      ${errands()}
      <h4>皇嗣 · 傅教</h4>${sons.length ? sons.map(princeRow) : html`<p class="empty">尚无皇嗣。宠幸或有喜兆，季报赐名后可择傅。</p>`}
      ${daughters.length > 0 && html`<h4>公主册（${daughters.length}）</h4>${daughters.map(princessRow)}`}
      ${!!S.flags.taiFei?.length && html`<h4>${inSouth() ? '行宫' : '慈宁宫'} · 太妃尊荣册</h4><p class="note">${S.flags.taiFei.map(({ name, title }) => (title === '太妃' ? name : `${name}（${title}）`)).join('、')}——${onDowagers()}</p>`}</nav>`,
    body: html`${page?.body}<p class="entry">后宫总好感 <b>${S.harem}</b>——冷落久了易生宫闱风波；宦官过低亦会牵连掖廷。</p>
      ${page?.note && html`<p class="note">${page.note}</p>`}`,
    acts: page?.acts,
  })
}

// ---- the family

const row = (id: string, face: string, name: string, told: Markup): Markup =>
  html`<button class="person" aria-pressed="${String(id === chosen)}" ${on('showHarem', id)}>${portrait(face, name)}<strong>${name}</strong>${told}</button>`
const meter = (value: number): Markup => html`<i class="meter" style="--v:${value}%"></i>`

const ladyRow = (lady: ConsortRecord): Markup => {
  const { id, name, favor, withChild } = lady
  const told = isPerson(lady) && html`<span>宠眷 ${favor}${!!withChild && html` · <b>有孕</b>`}</span>${meter(favor)}`
  return row(id, haremPortraitSrc(lady), name, html` ${untold(lady)}${told}`)
}
const princeRow = (prince: PrinceRecord): Markup =>
  row(
    prince.id,
    princePortraitSrc(prince),
    prince.name,
    html`${figures(prince)}<span>${tutorOf(prince) ? `已课 ${prince.lessons ?? 0} 季` : '傅（未择）'}</span>`,
  )
const princessRow = (princess: PrincessRecord): Markup =>
  row(princess.id, faceOf(princess), princess.name, html`<span>${stateOf(princess)}</span><span>母${princess.mother ?? '—'}</span>`)

const figures = ({ talent = 40, virtue = 40 }: PrinceRecord | PrincessRecord): Markup => html`<span>才${talent} · 德${virtue}</span>`
/** a small child, a girl, a grown woman */
function faceOf(princess: PrincessRecord): string {
  const age = ageOf(princess)
  if (age < 6) return princePortraitSrc(princess)
  const faces = age < OF_AGE ? ['2-3', '5-2', '9-2'] : ['1-2', '3-2', '5-3', '7-2', '8-2', '9-3', '10-2', '10-3']
  return haremPortraitSrc({ ...princess, title: '', favor: 0, portrait: `gen_lady_${_poolPick(faces, princess.id)}` })
}
/** A former emperor's daughter keeps her place in the palace, and rises in rank. */
function rankOf({ born = S.year }: PrincessRecord): string {
  if (!S.generation || born >= (S.eraY0 ?? 0)) return ''
  return born < (S.lineage[S.lineage.length - 1]?.y0 ?? 0) ? '大长公主 · ' : '长公主 · '
}
const stateOf = (princess: PrincessRecord): string => rankOf(princess) + whereNow(princess)
const whereNow = (princess: PrincessRecord): string => {
  const { married, consort } = princess
  return married ? `已适 ${consort ?? '勋戚'}` : ageOf(princess) >= OF_AGE ? '及笄' : `年 ${ageOf(princess)}`
}

function errands(): Markup {
  const selection = selecting()
  const why = whyNotDone(selection)
  return html`<div class="links"><button ${on('haremRecruit')} ${barred(why)}>${selection.name}</button>
    ${!southernScenario() && html`<button ${on('haremGrand')} ${barred(whyNoGrandSelection())}>下诏大选</button>`}
    ${ops.canAbdicate?.() && html`<button ${on('showAbdicate')}>禅位传国</button>`}</div>`
}

// ---- the chosen one

interface Page {
  body: Markup
  acts?: Markup
  note?: string
}
function pageOf(ladies: ConsortRecord[], sons: PrinceRecord[], daughters: PrincessRecord[]): Page | undefined {
  const is = ({ id }: { id: string }): boolean => id === chosen
  const prince = sons.find(is)
  if (prince) return princePage(prince)
  const princess = daughters.find(is)
  if (princess) return princessPage(princess)
  const lady = ladies.find(is) ?? ladies[0]
  chosen = lady?.id ?? ''
  return lady && ladyPage(lady)
}

const life = (face: string, name: string, told: Markup): Markup =>
  html`<div class="life">${portrait(face, name, 'whole')}<div><h3>${name}</h3>${told}</div></div>`

function ladyPage(lady: ConsortRecord): Page {
  const { id, name, favor, bio, withChild, birthIn = 2 } = lady
  const person = isPerson(lady)
  const rank = untold(lady)
  return {
    body: html`${life(haremPortraitSrc(lady), name, html`<p>${rank}${person && html`${rank && ' · '}宠眷 <b>${favor}</b></p><p class="meter" style="--v:${favor}%">`}</p>`)}
      ${!!withChild && html`<p class="read"><b>太医奏：有孕在身——约 ${birthIn} 季临盆，宜静养护胎，不宜再幸。</b></p>`}
      <p class="read">${bio}</p>${kinOf(lady)}`,
    acts: person
      ? html`${!isEmpress(lady) && largeDeed(on('haremDismiss', id), dismissing(lady))}
        ${hasRank(lady) && html`${largeDeed(on('haremRank', id, -1), demoting(lady))}${largeDeed(on('haremRank', id, 1), promoting(lady))}`}
        ${mayReign(lady) && largeDeed(on('haremEntrone', id), enthroning(lady))}
        ${largeDeed(on('haremFavor', id), favouring(lady), 'main')}`
      : undefined,
    note: southernScenario() ? ON_SOUTHERN_RANKS : ON_RANKS,
  }
}
function kinOf({ kinId }: ConsortRecord): Markup | undefined {
  const kinsman = livingOfficial(kinId)
  if (!kinsman) return
  const party = (kinsman.faction || '中立').split('·')[0]
  return html`<p class="note">外家：${toPerson(kinsman.id, kinsman.name)}（${party} · ${inOffice(kinsman)}${!!kinsman.jailed && ' · 在狱'}）——椒房之亲，其党之所倚也</p>`
}

function princePage(prince: PrinceRecord): Page {
  const { id, name, mother = '—', born = 1627, lessons = 0, note } = prince
  const tutor = tutorOf(prince)
  return {
    body: html`${life(princePortraitSrc(prince), name, html`${figures(prince)}<p>年 ${princeAge(prince)} · ${eraTextYear(born)}生</p>`)}
      ${note && html`<p class="read">${note}</p>`}
      <p class="entry">母${mother}<br>傅：${tutor ? toPerson(tutor.id, tutor.name) : '（未择）'} · 已课${lessons}季<br>
        以其年岁，才识至多 <b>${_princeTalentCap(prince)}</b>、德行至多 <b>${_princeVirtueCap(prince)}</b></p>`,
    acts: html`${largeDeed(on('princePickTutor', id), choosing(prince))}${largeDeed(on('princeTeach', id), teaching(prince), 'main')}`,
    note: ON_TUTORS,
  }
}

function princessPage(princess: PrincessRecord): Page {
  const { id, name, mother = '—', married } = princess
  return {
    body: html`${life(faceOf(princess), name, html`${figures(princess)}<p>${stateOf(princess)}</p>`)}
      <p class="entry">母${mother}${!!married && html`<br>琴瑟在御，其家感戴。`}</p>`,
    acts: married ? undefined : largeDeed(on('princessMarry', id), marrying(princess), 'main'),
  }
}
