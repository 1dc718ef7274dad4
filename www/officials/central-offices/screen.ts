import './central-offices.css'
import { barred, html, type Markup, on } from '../../core/markup'
import { fmtN } from '../../core/reign/figures'
import { portraitSrc } from '../../core/reign/portraits'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { forgetWith, S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { whyNoSeizure } from '../punishment/seizure'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { holderLine, seatCard } from '../viceroys/seat-card'
import { type CensorKey, censor, DUCHA_META, whyNoCensor } from './censors'
import { CHIEF, chiefJudge, DEPUTIES, DEPUTY, deputyJudge, revised, whyNoJudge } from './judges'
import { quartersOut, whyNoTour } from './tour'

// The censorate and the court of revision: who sits there, whether the censors travel, and who could be seized on proof.

interface Place {
  key: string
  title: string
  /** its rank, or its number among equals */
  rank: string
  official: OfficialRecord | undefined
  does: string
  resents: number
  dismisses: Markup
  picks: Markup
  /** why nobody can be named */
  none: () => string
}

let chosen = ''
forgetWith(() => {
  chosen = ''
})
export function duchaChoose(key: string): void {
  chosen = key
  showDucha()
}

export function showDucha(): void {
  const censors = (Object.keys(DUCHA_META) as CensorKey[]).map(headSeat)
  const judges = [chiefSeat(), ...DEPUTIES.map(deputySeat)]
  const places = [...censors, ...judges]
  const place = places.find(({ key }) => key === chosen) ?? places.find(({ official }) => !official) ?? places[0]!
  chosen = place.key
  const card = ({ key, title, official }: Place): Markup => seatCard(title, official, key === place.key, on('duchaChoose', key))
  const out = quartersOut()
  modal({
    kind: 'censorate',
    title: '都 察 院',
    size: 'flanked',
    look: 'wide seats',
    refresh: showDucha,
    body: html`<h4>堂官 · 品级序列</h4>
      <ul class="row-of-seats fours">${censors.map(card)}</ul>
      <h4>十三道监察御史${out > 0 && html`<small>（巡按在外，余 ${out} 季）</small>`}</h4>
      ${tour()}
      <h4>大理寺 · 复审之司</h4>
      <ul class="row-of-seats fours">${judges.map(card)}</ul>
      ${onFile()}
      <details><summary>风宪之制</summary>${CUSTOMS.map((line) => html`<p class="note">${line}</p>`)}</details>`,
    acts: forPlace(place),
  })
}
const CUSTOMS = [
  '都察院，风宪之衙——纠劾百司、巡按天下。堂官之品级：左都御史正二品，左副都御史正三品，左右佥都御史正四品，与六部相埒。院有其主，则巡按有方；台谏得人，则墨吏知惧。',
  '十三道监察御史百有一人，分道巡按天下——察吏治、录囚徒、清军伍。其任免考课，吏部、本院共主之，不劳陛下亲点。',
  '· 左都御史在任：府县贪墨每季多清，风闻弹章（劾墨之折）时上御前',
  '· 左副都御史在任：巡按所至，动乱最甚三省每季渐戢',
  '· 佥都御史在任：弹章益频——蠹国之臣，无所匿其迹',
  '· 厂卫「缇骑驻府」与巡按相为表里：缇骑密查，御史明劾',
  '少卿二员佐卿复审——每员在任，驳正之机+5%（史上大理寺卿之下设左右少卿二员）。',
]

// ---- the seats

function headSeat(key: CensorKey): Place {
  const { name, pin, desc } = DUCHA_META[key]
  return {
    key,
    title: name,
    rank: pin,
    official: censor(key),
    does: desc,
    resents: 3,
    dismisses: on('duchaDismiss', key),
    picks: on('duchaPick', key),
    none: () => whyNoCensor(key),
  }
}
function chiefSeat(): Place {
  const official = chiefJudge()
  return {
    key: 'qing',
    title: CHIEF.title,
    rank: '',
    official,
    does: official ? `在任：诏狱论斩前${revised()}%复核，果冤则免` : '复审无人，论斩即决',
    resents: CHIEF.resents,
    dismisses: on('daliDismiss'),
    picks: on('daliPick'),
    none: () => whyNoJudge(CHIEF),
  }
}
const deputySeat = (place: number): Place => ({
  key: `shao${place}`,
  title: `少卿${'一二'[place]}`,
  rank: '',
  official: deputyJudge(place),
  does: '佐卿复审——在任：驳正之机+5%。卿缺则无从佐之。',
  resents: DEPUTY.resents,
  dismisses: on('daliShaoDismiss', place),
  picks: on('daliShaoPick', place),
  none: () => whyNoJudge(DEPUTY),
})

function forPlace({ title, rank, official, does, resents, dismisses, picks, none }: Place): Markup {
  const about = html`<section><h4>${title}${rank && html`<small> ${rank}</small>`}</h4><p class="note">${holderLine(official)}<br>${does}</p></section>`
  if (official) return html`${about}<button class="btn told" ${dismisses}>解 印<small>回朝候任，其忠−${resents}</small></button>`
  const why = none()
  return html`${about}<button class="btn main told" ${picks} ${barred(why)}>廷 推<small>${why || '不耗精力'}</small></button>`
}

// ---- the tour, and whoever is on file

function tour(): Markup {
  const why = whyNoTour()
  const hint = '国库−6 · 精力−2 → 十三道御史分道察吏，凡四季：百官贪墨逐季渐减，不伤朝堂好感——治本之缓图，与缇骑之快刀相须为用'
  return html`<button class="deed" ${on('duchaSend')} ${barred(why)}><b>遣御史巡按天下</b><small>${why || hint}</small></button>`
}

function onFile(): Markup {
  const free = new Map(S.officials.filter(isFree).map((official) => [official.id, official]))
  const filed = (S.flags.miFangIds ?? []).flatMap((id) => free.get(id) ?? [])
  return html`<h4 class="down">密录在册（按图拿问）</h4>
    ${filed.length ? html`<ul class="people singly">${filed.map(proven)}</ul>` : html`<p class="note">暂无密录——陛下微服亲闻之赃证、缇骑辑报点破者，皆录于此。</p>`}`
}
function proven(official: OfficialRecord): Markup {
  const { id, name, post, graft = 0 } = official
  const pos = official.pos || '候任'
  const place = post && !pos.includes(plainName(post)) && `（${post}）`
  const why = whyNoSeizure(official)
  return html`<li class="person elect">${portrait(portraitSrc(id, official), name, 'face', id)}
    <button class="take" ${on('openPerson', id)}><strong>${name}</strong> ${pos}${place}<span>${why || `贪墨 ${fmtN(graft)} · 赃证在册——御史拟弹章，缇骑即往拿`}</span></button>
    <button class="btn danger" aria-label="拿问${name}" ${on('graftAct', id)} ${barred(why)}>拿 问</button></li>`
}
