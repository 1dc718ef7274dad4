import './offices.css'
import { barred, html, type Markup, on } from '../../../core/markup'
import { isHeld, isLost } from '../../../core/reign/lands'
import { toPerson } from '../../../core/shell/mentions'
import { own, S } from '../../../core/state'
import { FRONTIER_VICEROYS, townOfProv } from '../../../officials/register/frontier'
import { nameOf } from '../../../officials/register/names'
import type { OfficialRecord } from '../../../officials/register/official'
import { freeOfficial, isFree, livingOfficial } from '../../../officials/register/out-of-office'
import { ensureFuOff, FU_TRAIT_TXT } from '../../../officials/register/prefects'
import { _offShown } from '../../../officials/register/revealed'
import { _provOffSync } from '../../../officials/trust/provincial-offices'
import { _fuDisp, fuListOf } from '../../map/prefecture-list'
import { SEATS, type SeatKey, whyNobody, whyNoSeats } from './seats'

// Who serves in a province, as its panel tells it.

const EFFECTS: Readonly<Record<string, string>> = {
  巡抚: '动乱渐戢·钱粮+2万/季',
  布政使: '课税+1~2万/季·动乱渐平',
  按察使: '动乱−2·民心渐附',
  都指挥使: '动乱−2·民心渐附',
  知府: '动乱−3·民心渐附',
  知县: '岁入渐增·动乱−2·民心渐附',
}
const person = (official: OfficialRecord): Markup => toPerson(official.id, nameOf(official))

/** By office, the great ones first; what each office brings is said once. */
export function _provOffRow(province: string): Markup {
  const byRole = new Map<string, OfficialRecord[]>(Object.keys(EFFECTS).map((role) => [role, []]))
  for (const official of S.officials) {
    const { post, postRole } = official
    const role = postRole ?? ''
    if (isFree(official) && post === province && role !== '总兵') byRole.set(role, [...(byRole.get(role) ?? []), official])
  }
  const offices = [...byRole].filter(([, men]) => men.length)
  const land = own(S.provinces, province)
  if (!offices.length && land && isLost(land)) return html`陷地无官——收复之后再行铨补`
  if (!offices.length && (land?.nmOwner === 'rival' || land?.holland)) return html`不奉本朝号令——无可铨补`
  if (!offices.length) return html`未委——【官员·官员调度】可铨补`
  return html`${offices.map(([role, men]) => {
    const names = men.map((official, i) => html`${i > 0 && '、'}${person(official)}（才${_offShown(official, 'ability')}）`)
    return html`<p>${role || '守臣'} ${names}${EFFECTS[role] && `——${EFFECTS[role]}`}</p>`
  })}<small>点其名即开档册：召对、赏赐、调任、查处，不必回官员册里翻。</small>`
}

/** `blocked`: somebody else appoints there. */
export function _provFuHtml(province: string, blocked: boolean): Markup | false {
  const parts = blocked ? [] : [frontier(province), prefects(province), treasurerAndJudge(province)].filter(Boolean)
  return (
    parts.length > 0 &&
    html`<section id="provFuSec"><h4>郡县官吏</h4>${parts}
      <button class="btn" title="外任、调转、入部、致仕，一页办完" ${on('showDiaodu')}>迁转官员 · 铨补阙员</button></section>`
  )
}

const COMMANDS = { zb: '镇守总兵', fb: '协守副将', nc: '镇守太监', bd: '兵备道' } as const
function frontier(province: string): Markup | false {
  const town = townOfProv(province)
  if (!town) return false
  const holder = (id: string | null | undefined): Markup | string => {
    const official = livingOfficial(id)
    return official ? person(official) : '阙'
  }
  const garrison = own(S.garrisons, town.id) as Partial<Record<keyof typeof COMMANDS, string | null>> | undefined
  const viceroy = FRONTIER_VICEROYS.find(({ towns }) => (towns as readonly string[]).includes(town.id))
  const posts = (Object.keys(COMMANDS) as (keyof typeof COMMANDS)[]).map(
    (key, i) => html`${i > 0 && ' · '}${COMMANDS[key]}${holder(garrison?.[key])}`,
  )
  return html`<p>【${town.name}】${posts}${viceroy && html` · 节制：${viceroy.name} ${holder((S.viceroys as Record<string, string | null>)[viceroy.id])}`}</p>`
}

const LOOKS: Readonly<Record<string, string>> = { 清: 'up', 贪: 'down' }
function prefects(province: string): Markup | false {
  const seats = ensureFuOff()
  const prefectures = fuListOf(province)
  if (!prefectures.length) return false
  const corrupt = prefectures.filter(
    (prefecture) => own(seats, prefecture)?.name && (own(seats, prefecture) as { trait?: string }).trait === '贪',
  ).length
  const list = prefectures.map((prefecture, i) => {
    const prefect = own(seats, prefecture)
    const who = prefect?.name
      ? html`<b>${prefect.name}</b>·<span class="${LOOKS[prefect.trait]}">${FU_TRAIT_TXT[prefect.trait] ?? prefect.trait}</span>`
      : '出缺'
    return html`${i > 0 && '；'}${_fuDisp(prefecture)} ${who}`
  })
  return html`<p class="note">${list}</p>${corrupt >= 2 && html`<p class="down">墨吏 ${corrupt} 员在任——厂卫察之、考成核之，或到【知府名录】择人更代。</p>`}`
}

function treasurerAndJudge(province: string): Markup | false {
  if (!isHeld(own(S.provinces, province)) || whyNoSeats(province, 'buzheng')) return false
  const slots = _provOffSync(province)
  return html`<dl class="rowed seats">${(Object.keys(SEATS) as SeatKey[]).map((key) => {
    const official = freeOfficial(slots[key])
    const { role } = SEATS[key]
    const lack = barred(whyNobody(province, key))
    return official
      ? html`<dt>${role}</dt><dd><span>${person(official)}·才${_offShown(official, 'ability')}</span><span><button class="btn" ${on('provOffPick', province, key, true)} ${lack}>更代</button><button class="btn" ${on('provOffRecall', province, key)}>召还</button></span></dd>`
      : html`<dt>${role}</dt><dd><b class="down">阙</b><span><button class="btn" ${on('provOffPick', province, key)} ${lack}>廷推</button></span></dd>`
  })}</dl><p class="note">布政理财赋（动乱渐戢、户口渐蕃）· 按察理刑名（知府贪墨受制、粉饰难行）——阙则省政散。</p>`
}
