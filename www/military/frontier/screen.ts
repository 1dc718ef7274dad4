import './frontier.css'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { guideOnce } from '../../core/reign/once'
import { portraitSrc } from '../../core/reign/portraits'
import { southernScenario } from '../../core/reign/south'
import { toPerson, toPlace } from '../../core/shell/mentions'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { forgetWith, S } from '../../core/state'
import {
  FRONTIER_PAY,
  FRONTIER_TOWNS,
  type FrontierTown,
  hasLand,
  isActive,
  isCut,
  isGivenUp,
  isUnopened,
  SLOT_NAME,
} from '../../officials/register/frontier'
import type { OfficialRecord } from '../../officials/register/official'
import { _offShown } from '../../officials/register/revealed'
import { campName } from '../register/garrisons'
import { ask } from './asking'
import { mayCut, whyNoRestoring } from './cutting'
import {
  frontierPay,
  holderOf,
  oversees,
  type Slot,
  serving,
  TOWN_SLOTS,
  townsUnder,
  type Viceroyalty,
  viceroyaltyOf,
  viceroyIn,
  viceroyOver,
} from './towns'
import { wall } from './wall'

// Who holds the northern frontier: the towns stand on the map, and the leaf tells of the chosen one.

let chosen = ''
forgetWith(() => {
  chosen = ''
})
export function frontierChoose(place: string): void {
  chosen = place
  showFrontier()
}

export function showFrontier(): void {
  if (southernScenario()) {
    ops.showWar()
    return tip('残局偏安，九边旧事不堪提——当前惟军机光复一途。')
  }
  const viceroyalty = viceroyaltyOf(chosen)
  const town = FRONTIER_TOWNS.find(({ id }) => id === chosen) ?? firstToFill()
  if (!viceroyalty) chosen = town.id
  const { treasury, neichu } = frontierPay()
  modal({
    kind: 'frontier',
    title: '九边防务',
    look: 'border',
    lit: '九边',
    refresh: showFrontier,
    speaker: wall(chosen),
    head: html`<p>现任诸缺季俸：国库 <b>${treasury}</b> 万 · 内帑 <b>${neichu}</b> 万</p>`,
    body: html`${guideOnce('jiubian', LESSON, chosen)}${viceroyalty ? viceroyLeaf(viceroyalty) : townLeaf(town)}
      <p class="note">镇将得人，则边尘不惊——<b>动乱渐戢 · 营伍补给日足 · 兴师该方胜算稍增</b>。镇守太监密报边情（耳目渐长），然其人多墨，或反扰地方；文官亦恶之。</p>
      ${mayCut() && aboutCutting()}`,
  })
}
const LESSON =
  '【九边】各镇置总兵镇守、副将协守；镇守太监代天巡军、密报边情。镇得其人：地方渐安、营伍补给日足，兴师该方亦多得胜算。官俸按季支销，总督另计。'

/** the first that lacks a commander, those before the others through which horsemen have come */
function firstToFill(): FrontierTown {
  const open = FRONTIER_TOWNS.filter((town) => isActive(town) && hasLand(town))
  const empty = open.filter((town) => !serving(town, 'zb'))
  return empty.find(({ id }) => S.flags[`_openTown_${id}`]) ?? empty[0] ?? open[0] ?? FRONTIER_TOWNS[0]!
}

// ---- a viceroy

function viceroyLeaf(viceroyalty: Viceroyalty): Markup {
  const { id, name, desc } = viceroyalty
  const towns = townsUnder(viceroyalty)
  return html`<h3>${name}</h3>
    <p class="note">${desc}<br>辖：${towns.map((town) => town.name).join('、')} · 俸 ${FRONTIER_PAY.du}万/季</p>
    <ul class="slots lone">${seat(id, 'du', viceroyIn(viceroyalty), oversees(viceroyalty) ? '' : `所辖诸镇${towns.every(isGivenUp) ? '已陷' : '悉裁'}，无可督者。`)}</ul>`
}

// ---- a town

const WARS = { liao: '辽事', chahar: '察哈尔' } as const
const warOf = (war: keyof typeof WARS): string => (war === 'chahar' && S.siyi?.察哈尔部?.fallen ? '漠南诸部' : WARS[war])

function townLeaf(town: FrontierTown): Markup {
  const { name, seat: at, provs, war, desc } = town
  const viceroy = viceroyOver(town)
  const state = isUnopened(town)
    ? '未复'
    : isGivenUp(town)
      ? '已陷'
      : isCut(town)
        ? '已撤'
        : viceroy && html`属 ${toPerson(viceroy.id, viceroy.name)}`
  const lands = provs.map((province) => html`${toPlace(province)}${!hasLand(town) && '（陷）'}`)
  return html`<h3>${name} <small>${at}</small><em>${state}</em></h3>
    <p class="note">${desc}<br>防区：${lands}${war && html` · 当 <b>${warOf(war)}</b> 之冲`}</p>
    ${closed(town) || (isCut(town) ? abandoned(town) : posts(town))}`
}
function closed(town: FrontierTown): Markup | false {
  if (isUnopened(town)) return html`<p class="empty"><span>辽东未复，此镇未开——兴师复辽，而后置将。</span></p>`
  return isGivenUp(town) && html`<p class="empty"><span>此镇已随京师而陷——北伐复京，而后置将。</span></p>`
}

function posts(town: FrontierTown): Markup {
  return html`<ul class="slots">${TOWN_SLOTS.map((slot) => seat(town.id, slot, serving(town, slot)))}</ul>
    ${mayCut() && html`<button class="deed" ${on('frontierCut', town.id)}><b>议撤此镇</b><small>镇将回朝 · 戍军入预备营 · 岁省俸饷（边备稍虚）</small></button>`}`
}
function abandoned({ id }: FrontierTown): Markup {
  const why = whyNoRestoring()
  return html`<p class="entry">已奉诏撤镇——镇将回朝，边戍并入预备营屯训，岁省俸饷。然边备稍虚，残敌游骑之警稍频。</p>
    <button class="deed" ${on('frontierRestore', id)} ${barred(why)}><b>议复此镇</b><small>${why || '国库−20 · 精力−2——重建戍底、复设镇将（戍卒自预备营拨还，无卒则新募）'}</small></button>`
}

function seat(place: string, slot: Slot, official: OfficialRecord | undefined, whyNot = ''): Markup {
  const title = SLOT_NAME[slot]!
  if (!official) {
    const look = slot === 'zb' || slot === 'du' ? 'btn main' : 'btn'
    return html`<li><i class="void">缺</i>${title}<strong class="down">${slot === 'du' ? '缺 官' : '缺'}</strong><span>俸 ${FRONTIER_PAY[slot]}万/季</span>
      <div class="btns"><button class="${look}" aria-label="${slot === 'du' ? '廷推总督' : `任命${title}`}" ${on('frontierPick', place, slot)} ${barred(whyNot)}>${slot === 'du' ? '廷推总督' : '任命'}</button></div></li>`
  }
  const { id, name, loyalty } = official
  const loyal = loyalty === undefined ? '—' : _offShown(official, 'loyalty')
  const [recall, dismiss] = slot === 'du' ? ['召 还', '罢 黜'] : ['还', '罢']
  return html`<li>${portrait(portraitSrc(id, official), name, 'face', id)}${title}<strong>${toPerson(id, name)}</strong><span>才 ${_offShown(official, 'ability')}${slot === 'du' && ` · 忠 ${loyal}`}</span>
    <div class="btns"><button class="btn" title="召还${name}：其忠−1" aria-label="召还${name}" ${on('frontierRecall', place, slot)}>${recall}</button>
    <button class="btn danger" title="罢黜${name}：革职闲住" aria-label="罢黜${name}" ${on('frontierAskDismiss', place, slot)}>${dismiss}</button></div></li>`
}

/** The two words stand side by side under the thumb. */
export function frontierAskDismiss(place: string, slot: Slot): void {
  const official = holderOf(place, slot)
  if (!official) return showFrontier()
  const words = `${official.name}革职闲住${slot === 'du' ? '，在朝诸职俱解' : ''}。若只欲易将，召还即可：候任京师，其忠−1。`
  ask(
    place,
    `罢黜 · ${official.name}`,
    words,
    html`<button class="btn danger main told" ${on('frontierDismiss', place, slot)}>罢 黜<small>其忠−5 · 军心−1</small></button>`,
  )
}

const aboutCutting = (): Markup => html`<h4>议撤边镇</h4>
  <p class="note">（辽患既平、漠南内附——虚耗之镇可撤，岁省俸饷；然撤一镇，边备虚一分，边警稍频）</p>
  <p class="note">已撤 ${S.flags._frontierCut ?? 0} 镇。各镇裁撤与否，点镇卡斟酌——撤镇之镇，镇将悉召回朝候铨，戍军 0.3 万入【${campName()}】屯训。</p>`
