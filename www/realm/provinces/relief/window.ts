import './relief.css'
import { draw } from '../../../core/draw'
import { barred, html, type Markup, on, typing } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN, percent } from '../../../core/reign/figures'
import { asHere } from '../../../core/reign/in-exile'
import { portraitSrc } from '../../../core/reign/portraits'
import { isDoubtful, reported } from '../../../core/reign/reported'
import { cut, longList } from '../../../core/shell/long-list'
import { tip } from '../../../core/shell/notice'
import { portrait } from '../../../core/shell/pictures'
import { modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { avgGraft } from '../../../officials/offices/at-court'
import { listHead, standing } from '../../../officials/register/at-work'
import type { OfficialRecord } from '../../../officials/register/official'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { _quanSkipWhy } from '../../../officials/register/readiness'
import { _offShown } from '../../../officials/register/revealed'
import type { ProvinceRecord } from '../province'
import { giveRelief, needed, steps } from './giving'
import { _localGraft } from './local-graft'
import { beginPlan, type Escort, envoyOf, forecast, planned, type ReliefPlan } from './plan'
import { _ensureProv } from './record'
import { backToPanel } from './soothing'

// How much relief a province gets, who goes with it, and what is likely to arrive.

export function whyNoRelief(name: string): string {
  const province = _ensureProv(name)
  if (!province) return '此地无册可赈。'
  const seen = reported(name, province)
  // where a report is doubted, relief may always go and see for itself
  const inNeed = seen.disaster || seen.unrest >= 40 || (province.refugees ?? 0) > 0 || isDoubtful(seen)
  return inNeed ? '' : '此地粗安，赈济无从措手——动乱四成以上、有灾祲或流民在册方可发赈。'
}

export function showRelief(place: string): void {
  const name = place === '台湾' && !S.provinces.台湾 ? '台湾府' : place
  const why = whyNoRelief(name)
  if (why) return tip(why)
  beginPlan(name, S.provinces[name]!)
  drawRelief()
}

function drawRelief(): void {
  const plan = planned()
  const province = plan && S.provinces[plan.name]
  if (!province) return
  const { name, mult } = plan
  const { local, army } = _localGraft(name)
  const candidates = envoys()
  const [list] = people.room(cut(candidates))
  modal({
    kind: 'relief',
    owner: name,
    title: `${name} · 赈灾`,
    size: 'wide',
    look: 'flanked relief',
    lit: name,
    refresh: drawRelief,
    body: html`<label class="levy">拨款规模 <b>${percent(mult)}</b><input type="range" min="5" max="40" step="1" value="${Math.round(mult * 10)}" aria-label="拨款规模" ${typing('sizeRelief')}></label>
      <p class="note advice"></p>
      <p class="note">百官贪墨 ${Math.round(avgGraft())} · 本省官吏 ${Math.round(local)} · 本省将领 ${Math.round(army)}——${asHere('银子出京')}，过一道手，轻一分。</p>
      ${refugees(name, province)}
      <h4>押运</h4>
      <div class="choice" role="toolbar" aria-label="押运">${(Object.keys(ESCORTS) as Escort[]).map((mode) => escort(plan, mode))}</div>
      <h4>钦差</h4>
      ${candidates.length ? html`${listHead('才高而廉者在前')}${list}` : html`<p class="note">暂无可遣之官</p>`}`,
    acts: html`<div class="chance"></div>
      <button class="btn" ${on('closeModal')}>作罢</button><div class="give"></div>`,
  })
  people.fill()
  reliefPlanRefresh()
}

const refugees = (name: string, { refugees = 0 }: ProvinceRecord): Markup | false =>
  refugees >= 1 &&
  html`<h4>招抚流民（册上流民 ${fmtN(refugees)} 万）</h4>
    <div class="choice"><button class="btn" ${on('doRefugeeSettle', name, 'bing')} ${barred(ops.whyNotSettled(name, 'bing'))}>编为义兵</button><button class="btn" ${on('doRefugeeSettle', name, 'tun')} ${barred(ops.whyNotSettled(name, 'tun'))}>屯田安置（漕粮-10万石）</button></div>`

// ---- who goes with it

const ESCORTS: Readonly<Record<Escort, readonly [name: string, hint: string]>> = {
  court: ['外廷自办', '不耗厂卫 · 折损最重（十存二三亦常有）'],
  changwei: ['厂卫押运', '厂卫−5 · 折损大减（须厂卫≥25；文官必怨）'],
  army: ['边军押赈', '就近调兵护运 · 兵头亦会吃空饷'],
}
function escort(plan: ReliefPlan, mode: Escort): Markup {
  const [name, hint] = ESCORTS[mode]
  const weak = mode === 'changwei' && S.intel < 25 ? '厂卫羸弱，难任押运。' : ''
  return html`<button class="btn" aria-pressed="${String(plan.mode === mode)}" ${on('escortRelief', mode)} ${barred(weak)}><b>${name}</b><small>${hint}</small></button>`
}
export function escortRelief(mode: Escort): void {
  const plan = planned()
  if (!plan) return
  plan.mode = mode
  if (mode === 'court') plan.oid = ''
  drawRelief()
}

const worth = ({ ability, graft }: OfficialRecord): number => (ability ?? 50) - 1.2 * (graft ?? 0)
const envoys = (): OfficialRecord[] =>
  S.officials.filter((official) => !official.campaign && !_quanSkipWhy(official)).sort((a, b) => worth(b) - worth(a))

function envoy(official: OfficialRecord): Markup {
  const { id, name, pos, loyalty } = official
  return html`<button class="person" aria-pressed="${String(planned()?.oid === id)}" ${on('sendEnvoy', id)}>${portrait(portraitSrc(id, official), name, 'face', id)}<strong>钦差 · ${name}</strong><span>${pos || '候任'} · 才${_offShown(official, 'ability')} · 贪墨${_offShown(official, 'graft')}${(loyalty ?? 50) < 45 && ' · 忠心难测'}</span>${standing(official)}</button>`
}
const people = longList('#window .relief .body', envoy)

/** Pressed again, he stays at home. */
export function sendEnvoy(id: string): void {
  const plan = planned()
  if (!plan) return
  const why = _quanSkipWhy(freeOfficial(id))
  if (why) return tip(why)
  plan.oid = plan.oid === id ? '' : id
  drawRelief()
}

// ---- how much, and what will come of it

/** The slider stays under the finger: only what depends on it is drawn. */
export function sizeRelief(value: string): void {
  const plan = planned()
  if (!plan) return
  plan.mult = Math.min(4, Math.max(0.5, Number(value) / 10 || 1))
  reliefPlanRefresh()
}

function reliefPlanRefresh(): void {
  const plan = planned()
  const province = plan && S.provinces[plan.name]
  const sheet = document.querySelector('#window .relief')
  if (!province || !sheet) return
  const expected = forecast(plan)
  draw(sheet.querySelector('.levy b')!, html`${percent(plan.mult)}`)
  draw(sheet.querySelector('.advice')!, html`${advice(plan, province, expected.arrives)}`)
  draw(sheet.querySelector('.chance')!, summary(plan, province, expected))
  draw(sheet.querySelector('.give')!, html`<button class="btn main" ${on('doRelief')} ${barred(expected.whyNot)}>发 赈</button>`)
}

const NOTES: Readonly<Record<Escort, string>> = { court: '外廷层层过手', changwei: '厂卫押运盯梢', army: '边军护运（兵头抽成）' }

function summary(plan: ReliefPlan, province: ProvinceRecord, { silver, grain, energy, arrives, whyNot }: ReturnType<typeof forecast>): Markup {
  const { mult, mode } = plan
  const size = mult > 1 ? `，厚赈之效约 ${percent(mult)}` : mult < 1 ? '，薄赈之效亦薄' : ''
  const by = steps(mult)
  const eases = arrives < needed(plan.name, province) ? '到民不够，不降等' : by ? `降 ${by} 等` : '薄赈不降等'
  const envoy = envoyOf(plan)
  const { disaster } = reported(plan.name, province)
  return html`${NOTES[mode]}${envoy && ` · 有钦差 ${envoy.name}`}
    <b>预估到民约 ${arrives} 成</b>${size && html`<p>${size.slice(1)}</p>`}
    <p>当前灾情 <strong>${disaster ? (province.disasterLv ?? '较轻') : '无灾'}</strong>${disaster && `——照此拨给，${eases}`}</p>
    <dl class="rowed"><dt>太仓</dt><dd>−${silver} 万两（存 ${fmtN(S.treasury)}）</dd><dt>漕粮</dt><dd>−${grain} 万石（存 ${fmtN(S.grain)}）</dd><dt>精力</dt><dd>−${energy}</dd>${mode === 'changwei' && html`<dt>厂卫</dt><dd>−5</dd><dt>文官</dt><dd>−2</dd>`}</dl>
    ${arrives <= 3 && html`<p class="down">到账过低：饥民怨望，动乱或反升；墨吏中饱，贪墨暗长。</p>`}
    ${whyNot && html`<p class="down">银粮、精力或厂卫不足：${whyNot}</p>`}
    <details><summary>不赈又如何</summary><p>不出钱，灾亦自缓：寻常约每季 14% 缓一等，陕晋豫旱蝗饥约 6%。灾在则本省季伤民心（严重2、中等1、较轻0.5，祭天/省刑/番薯可折）；严重且连年，或将起流寇。</p></details>`
}

const ADVICE: Readonly<Record<string, string>> = {
  严重: '灾情严重：拖至 200% 方降两等，100% 仅降一等，半赈不降等',
  中等: '灾情中等：100% 起降一等，200% 降两等——量力而行，不必一味拉满',
}
function advice({ name }: ReliefPlan, province: ProvinceRecord, arrives: number): string {
  if (!reported(name, province).disaster) return '此地为流民/动乱而赈：常拨 100% 即可，不必拉满'
  if (arrives < needed(name, province)) return '警：墨吏层层抽成，到民不足，纵加拨款亦难降等——先遣钦差、整贪墨，或改厂卫押运'
  return ADVICE[province.disasterLv ?? ''] ?? '灾情较轻：常拨 100% 即可降等，薄赈省银亦可行'
}

export function doRelief(): void {
  const plan = planned()
  const province = plan && S.provinces[plan.name]
  if (!province) return
  const why = ops.nmProvBlock?.(plan.name) || forecast(plan).whyNot
  if (why) return tip(why)
  tip(giveRelief(plan, province), 5200)
  backToPanel(plan.name)
}
