import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { guideOnce } from '../../core/reign/once'
import { reported } from '../../core/reign/reported'
import { southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { forgetWith, S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { neigeHas } from '../register/duty'
import { effPos } from '../register/holding'
import type { OfficialRecord } from '../register/official'
import { holdersOf, readServing } from '../register/provinces'
import { courseOf } from '../register/readiness'
import { _offLine, _offShown } from '../register/revealed'
import { whyNoGovernor } from './appointing'
import { governorCandidates, viceroyCandidates } from './candidates'
import { holderLine, seatCard } from './seat-card'
import { CIV_VICS, governedProvinces, type Viceroyship, viceroyOf, viceroyshipOf } from './viceroyships'

// Who governs the provinces for the emperor, and who takes his place.

/** a viceroyship or a province */
let chosen = ''
forgetWith(() => {
  chosen = ''
})
export function dufuChoose(place: string): void {
  chosen = place
  showDufu()
}

export function showDufu(): void {
  const south = southernScenario()
  const serving = readServing()
  const governors = governedProvinces().map((province) => ({ province, official: holdersOf(province, '巡抚', serving)[0] }))
  const viceroys = south ? [] : CIV_VICS.map((place) => ({ place, official: viceroyOf(place) }))
  const known = [
    ...viceroys.map(({ place, official }) => ({ key: place.id as string, official })),
    ...governors.map(({ province, official }) => ({ key: province, official })),
  ]
  if (!known.some(({ key }) => key === chosen)) chosen = (known.find(({ official }) => !official) ?? known[0])?.key ?? ''
  const viceroy = viceroys.find(({ place }) => place.id === chosen)
  const governor = governors.find(({ province }) => province === chosen)
  modal({
    kind: 'viceroys',
    title: '督 抚',
    size: 'flanked',
    look: 'wide seats',
    refresh: showDufu,
    body: html`${guideOnce('dufu', LESSON)}${south && html`<p class="note down">${IN_THE_SOUTH}</p>`}
      ${viceroys.length > 0 && html`<h4>诸总督</h4><ul class="row-of-seats sixes">${viceroys.map(({ place, official }) => seatCard(place.name, official, place.id === chosen, on('dufuChoose', place.id)))}</ul>`}
      <h4>诸省巡抚</h4>
      <ul class="row-of-seats">${governors.map(({ province, official }) => seatCard(plainName(province), official, province === chosen, on('dufuChoose', province)))}</ul>
      <p class="note">巡抚：钱粮+2万/季、动乱渐戢，才≥75者民心渐附。总督：辖省各钱粮+1万/季，才≥78者动乱再戢。皆由廷推，内臣不预。【调换】之命既下，旧人自解任回朝，无须先召还。</p>`,
    acts: viceroy ? forViceroy(viceroy.place, viceroy.official) : governor && forGovernor(governor.province, governor.official),
  })
}
const LESSON = '【督抚】一省一抚，数省一督。点开一席，右手便可廷推、调换、召还。'
const IN_THE_SOUTH = '残局草创：惟王师光复、朝廷实控之省可设巡抚班底——新复之地得巡抚、布政、按察之臣，则疮痍渐复、人心渐附。总督之置，且俟中兴之后。'

function forViceroy({ id, name, desc, provs }: Viceroyship, official: OfficialRecord | undefined): Markup {
  const lands = provs.map((province, i) => {
    const { lostTo, occupied } = S.provinces[province] ?? {}
    return html`${i > 0 && '、'}${province}${(lostTo || occupied) && html`<b class="down">（陷）</b>`}`
  })
  const able = (official?.ability ?? 0) >= 78
  const none = viceroyCandidates().length ? '' : NO_VICEROY
  return html`<section><h4>${name}</h4><p class="note">${holderLine(official)}<br>${desc}辖：${lands} · 辖省各钱粮+1万/季${able && ' · 才优，动乱再戢'}</p></section>
    ${
      official &&
      html`<button class="btn told" ${on('dufuDismiss', id)}>罢 黜<small>革职闲住，在朝诸职俱解 · 其忠−4</small></button>
      <button class="btn told" ${on('dufuRecall', id)}>召 还<small>${official.heldAfar ? '归部阁本任' : '候任京师'} · 其忠−1</small></button>`
    }
    <button class="btn main told" ${on('dufuPick', id)} ${barred(none)}>${official ? '调 换' : '廷推总督'}<small>${none || (official ? '旧人自解任回朝' : '不耗精力')}</small></button>`
}

function forGovernor(province: string, official: OfficialRecord | undefined): Markup {
  const why = whyNoGovernor() || (governorCandidates().length ? '' : NO_GOVERNOR)
  return html`<section><h4>${province}巡抚</h4><p class="note">${holderLine(official)}<br>动乱${Math.round(reported(province, S.provinces[province]!).unrest)}</p></section>
    ${official && html`<button class="btn told" ${on('dufuXfRecall', province)}>召还<small>${official.heldAfar ? '归部本任' : '候任京师'} · 其忠−1</small></button>`}
    <button class="btn main told" ${on('dufuXfPick', province)} ${barred(why)}>${official ? '调 换' : '廷推巡抚'}<small>${why || '精力−2 · 到任动乱−6'}</small></button>`
}

// ---- nominations

const NO_VICEROY = '朝中无才望可任总督者。'
const NO_GOVERNOR = '朝中无合例之员——巡抚须四品以上、才具五十五以上之在朝文臣（阁臣拜抚则解阁印）。'

const figures = (official: OfficialRecord): string => _offLine(official, 'ability', 'loyalty')

export function dufuPick(viceroyship: string): void {
  const place = viceroyshipOf(viceroyship)
  if (!place) return
  if (!viceroyCandidates().length) return tip(NO_VICEROY)
  ops.officialPick({
    title: `廷推 · ${place.name}`,
    desc: '廷推总督——可翻页遴选（才/忠/品级排序）：军门宿将与文臣并预其选。',
    list: viceroyCandidates,
    hint: (official) => [effPos(official) || official.pos, studies(official), figures(official)].filter(Boolean).join(' · '),
    onPick: (id) => ops.dufuAppoint(place.id, id),
    back: showDufu,
  })
}
function studies(official: OfficialRecord): string {
  if (official.study) return `部院学习·余${official.study}季`
  return courseOf(official)
}

export function dufuXfPick(province: string): void {
  if (!governorCandidates().length) return tip(NO_GOVERNOR)
  const [present] = holdersOf(province, '巡抚')
  const instead = present
    ? `\n<b>现任 ${present.name}（才${_offShown(present, 'ability')}）在任</b>——此谓「替」：新命既下，旧人自解任回京候旨，无须先罢。`
    : ''
  ops.officialPick({
    title: `${province} · 廷推巡抚`,
    desc: `巡抚总理一省：钱粮+2万/季 · 动乱渐戢 · 才≥75者民心渐附（每省一员，精力-2）。${instead}`,
    list: governorCandidates,
    hint: (official) =>
      `${official.pos || '候任'}${neigeHas(official.id) ? '【阁臣·出抚则解阁印】' : ''} · ${figures(official)} —— 赴任即效：钱粮+2/季${(official.ability ?? 0) >= 75 ? ' · 民心渐附' : ''}`,
    dis: whyNoGovernor,
    onPick: (id) => ops.dufuXfAppoint(province, id),
    back: showDufu,
  })
}
