import '../../core/look/leaves.css'
import './clan.css'
import { html, type Markup, on } from '../../core/markup'
import { guideOnce } from '../../core/reign/once'
import { pathTo, wangPortraitSrc } from '../../core/reign/portraits'
import { southernScenario } from '../../core/reign/south'
import { shownDeed } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { forgetWith, own, S } from '../../core/state'
import { _provLost } from '../../military/armies/falling/lost'
import { hundredths } from '../../military/register/strength'
import { princePortraitSrc, springsOf } from '../children/house'
import type { ClanPrinceRecord } from '../person'
import { HOUSE_DEEDS, type HouseDeed } from './house-deeds'
import { type FiefRecord, isBesieged, liveFiefs } from './houses'
import { PRINCE_DEEDS, type PrinceDeed } from './orders'
import { isInReach } from './prince-deeds'
import {
  _zfAll,
  _zfLandStat,
  _zfVirtue,
  _zfYulu,
  allGuards,
  ambitionOf,
  chargesOn,
  clanGuardPay,
  DEFIANT,
  guardsOf,
  payOf,
  virtueOf,
} from './register'
import { _zfTitle, isCutOff, seatProvince } from './seats'
import { ON_AMBITION, ON_CHAIN, ON_HOUSES, ON_HOUSES_FIRST } from './texts'

// Two registers on one page: the princes of the blood, and the great houses. At the left all of them, beside them the chosen one.

type Leaf = 'zhi' | 'fu'
let leaf: Leaf | undefined
let chosen: Partial<Record<Leaf, string>> = {}
forgetWith(() => {
  leaf = undefined
  chosen = {}
})

interface Page {
  rows: Markup
  body: Markup
  lit?: string
}

/** Begins with the princes, as soon as there are any. */
export function showZongpan(to?: Leaf, id?: string): void {
  if (southernScenario()) return tip('残局播迁，宗藩星散——此务不属行在。')
  leaf = to ?? leaf ?? (_zfAll().length ? 'zhi' : 'fu')
  if (id) chosen[leaf] = id
  const { rows, body, lit } = leaf === 'fu' ? houses() : princes()
  const tab = (to: Leaf, name: string, title: string): Markup =>
    html`<button role="tab" aria-selected="${String(leaf === to)}" title="${title}" ${on('showZongpan', to)}>${name}</button>`
  modal({
    kind: 'clan',
    owner: leaf,
    title: '宗 藩',
    size: 'wide',
    look: 'clan',
    refresh: showZongpan,
    lit,
    speaker: html`<nav class="kin"><div class="leaves" role="tablist">${tab('zhi', '宗藩志', '名册德行')}${tab('fu', '藩府', '庄田护卫')}</div>${rows}</nav>`,
    body,
  })
}

function chosenOf<T extends { id: string }>(all: readonly T[], of: Leaf): T | undefined {
  const one = all.find(({ id }) => id === chosen[of]) ?? all[0]
  chosen[of] = one?.id
  return one
}
const row = (of: Leaf, id: string, face: string, name: string, told: Markup): Markup =>
  html`<button class="person" aria-pressed="${String(id === chosen[of])}" ${on('showZongpan', of, id)}>${portrait(face, name)}<strong>${name}</strong>${told}</button>`
const head = (face: string, name: string, told: Markup): Markup =>
  html`<div class="life">${portrait(face, name, 'whole')}<div><h3>${name}</h3>${told}</div></div>`

// ---- the princes of the blood

const CARE: readonly PrinceDeed[] = ['jiufan', 'addG', 'resetG', 'cutG', 'recall', 'chuj']
const RIGOUR: readonly PrinceDeed[] = ['micha', 'xueG', 'quanj', 'kaishi', 'duoJ', 'ciS', 'pwArrest']

function princes(): Page {
  const all = _zfAll()
  const prince = chosenOf(all, 'zhi')
  const stipends = all.reduce((sum, one) => sum + _zfYulu(one), 0)
  const restless = S.zongshi < 30
  const clan = html`<p class="entry">宗室好感 <b>${S.zongshi}</b>/100——${restless ? html`<b class="down">低于三十：诸藩生怨，藩府之地动乱渐长——宜加恩弥缝。</b>` : '诸藩尚未生怨。'}</p>`
  if (!prince) {
    const none = '宗藩册中尚无就藩之王——皇子年长可【东宫】命之就藩，新君继位则先帝余子循例晋封入册。'
    return { rows: html`<p class="note">册中无人</p>`, body: html`<p class="empty"><span>${none}</span></p>${clan}` }
  }
  return {
    rows: html`${all.map(princeRow)}`,
    lit: seatProvince(prince),
    body: html`${princePage(prince)}${clan}
      <p class="note">在册诸藩 ${all.length} 位，护卫军共 ${allGuards()} 万（季饷 ${clanGuardPay()} 万，已入户部宗禄明账），岁禄共 ${stipends} 万。${ON_AMBITION}</p>
      <p class="note">${ON_CHAIN}</p>`,
  }
}
function princeRow(prince: ClanPrinceRecord): Markup {
  const { name, fiefed, relation = '皇子', _quanjin } = prince
  const charges = chargesOn(prince)
  const where = _quanjin ? '在凤阳高墙' : (fiefed ?? '在京（未之国）')
  const guards = guardsOf(prince)
  const marked = charges ? html`<span class="down">密报在案×${charges}</span>` : html`<span>${guards ? `护卫 ${guards} 万` : relation}</span>`
  return row('zhi', prince.id, princePortraitSrc(prince), fiefed ? _zfTitle(prince) : name, html`<span>${where}</span>${marked}`)
}
function princePage(prince: ClanPrinceRecord): Markup {
  const { id, name, born, relation = '皇子', fiefed, _quanjin, _micha } = prince
  const charges = chargesOn(prince)
  const deeds = (kinds: readonly PrinceDeed[]): (Markup | false)[] =>
    kinds.map((kind) => {
      const deed = PRINCE_DEEDS[kind](prince)
      return deed && shownDeed(on('clanZhiAct', id, kind), deed)
    })
  const told = html`<p>${relation}${born !== undefined && ` · ${springsOf(prince)}`} · ${fiefed ? `就藩${fiefed}` : '在京（未之国）'}</p>${factsOf(prince)}
    ${charges > 0 && html`<b class="tag red">逾制密报在案×${charges}</b> `}${!!_micha && html`<b class="tag">缇骑密察中</b> `}${!!_quanjin && html`<b class="tag">圈禁凤阳高墙</b>`}`
  return html`${head(princePortraitSrc(prince), fiefed ? `${_zfTitle(prince)} · ${name}` : name, told)}${warnings(prince)}${deeds(CARE)}
    ${isInReach(prince) && html`<h4>察其过 · 治其罪</h4>${deeds(RIGOUR)}`}`
}
function factsOf(prince: ClanPrinceRecord): Markup {
  const guards = guardsOf(prince)
  const { word, look } = _zfVirtue(prince)
  const { _yexin: ambition, _luHalf } = prince
  const land = _zfLandStat(prince)
  return html`<p class="note">护卫军 ${guards} 万（季饷 ${payOf(guards)} 万） · 岁禄 ${_zfYulu(prince)} 万${_luHalf && '（获罪减半）'}<br>
    品行 <b class="${look}">${word}</b>（德行 ${Math.round(virtueOf(prince))}）${ambition !== undefined && html` · 野心 <b class="${ambition >= 45 && 'down'}">${ambition}</b>`}
    ${!!land && html`<br>${land.name}：民心 ${land.morale} · 动乱 <b class="${land.unrest >= 60 && 'down'}">${land.unrest}</b>`}</p>`
}
function warnings(prince: ClanPrinceRecord): Markup | false {
  if (!prince.fiefed || prince._quanjin) return false
  if (isCutOff(prince)) return html`<p class="entry red"><b>府城陷敌，王闭宫城自守——诏使不通，先图克复。</b></p>`
  const told = [
    ambitionOf(prince) >= DEFIANT && '已不听换镇撤镇，惟缇骑缉拿一途',
    virtueOf(prince) < 40 && !!seatProvince(prince) && '其地动乱渐长',
    guardsOf(prince) >= 0.8 && '护卫八千以上，渐有骄气',
  ].filter(Boolean)
  return told.length > 0 && html`<p class="entry down">${told.join('；')}。</p>`
}

// ---- the great houses

const MOODS = [
  [70, '亲睦', 'up'],
  [45, '寻常', ''],
  [25, '疏远', 'down'],
  [Number.NEGATIVE_INFINITY, '怨望', 'down'],
] as const

function houses(): Page {
  const all = liveFiefs()
  const fief = chosenOf(all, 'fu')
  if (!fief) return { rows: html`<p class="note">诸府俱亡</p>`, body: html`<p class="empty"><span>太祖所封诸府，或陷或绝，今无一存。</span></p>` }
  return {
    rows: html`${all.map(houseRow)}`,
    lit: fief.prov,
    body: html`${guideOnce('fief', ON_HOUSES_FIRST, 'fu')}${housePage(fief)}<p class="note">${ON_HOUSES}</p>`,
  }
}
const moodOf = ({ mood }: FiefRecord): Markup => {
  const [, word, look] = MOODS.find(([from]) => mood >= from)!
  return html`<b class="${look}">${word}</b> ${mood}`
}
const FACES: Readonly<Record<string, string>> = { fu: 'm1', zhou: 'm3', tang: 'm2-3', qin2: 'o1', chu: 'm1-2', shu: 'm2', dai: 'm1-3' }
const faceOf = ({ id, generation, age }: FiefRecord): string =>
  generation === 1 && own(FACES, id) ? pathTo(`gen_wang_${FACES[id]}`) : wangPortraitSrc(id + generation, age)
const houseRow = (fief: FiefRecord): Markup =>
  row(
    'fu',
    fief.id,
    faceOf(fief),
    fief.name,
    html` ${fief.seat}<span>亲谊 ${moodOf(fief)}</span>${!!fief.evidence && html`<span class="down">罪证已具</span>`}`,
  )

function housePage(fief: FiefRecord): Markup {
  const { id, name, seat, prov, note, wealth, fields, guardMen, age, health, heirs, ambition, evidence } = fief
  return html`${head(
    faceOf(fief),
    `${name} · ${seat}`,
    html`<p>亲谊 ${moodOf(fief)}</p>
      <p class="note">王年 ${age} · 体气 ${health} · 宗嗣 ${heirs} · 野心 ${ambition}<br>
      庄田 ${fields.toFixed(1)} 万顷 · 私财约 ${Math.round(wealth)} 万 · 护卫 ${guardMen ? `${hundredths(guardMen)} 万` : '已裁'}</p>
      ${!!evidence && html`<b class="tag red">罪证已具，可下削藩令</b>`}`,
  )}
    <p class="read">${note}</p>${_provLost(prov) && html`<p class="entry red"><b>本省沦陷——藩府存亡在旦夕！</b></p>`}${!_provLost(prov) && isBesieged(fief) && html`<p class="entry red"><b>府城陷敌，王闭宫城自守——惟有移藩，可救其一门。</b></p>`}
    ${(Object.keys(HOUSE_DEEDS) as HouseDeed[]).map((kind) => {
      const deed = HOUSE_DEEDS[kind](fief)
      return deed && shownDeed(on('fiefAct', id, kind), deed)
    })}`
}
