import './appointing.css'
import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { reported } from '../../core/reign/reported'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { _isWuOfficial, isTrueEunuch } from '../register/calling'
import { jiguanBlockTip } from '../register/native-place'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, hasRetired } from '../register/out-of-office'
import { governable, readServing, vacancies } from '../register/provinces'
import { pinOf } from '../register/ranks'
import { _quanSkipWhy } from '../register/readiness'
import { _offShown } from '../register/revealed'
import { isMilitary, ROLES } from '../register/roles'
import { givesUp } from './sending-out'

// Where an official can be sent: the provinces that miss somebody of his kind, and the new lands without a governor.

export function whyNotSentOut(official: OfficialRecord): string {
  if (hasRetired(official)) return '其人已致仕归田——林泉之人，毋再驱策。'
  return isTrueEunuch(official) ? '内臣无外放之制——可遣监军、镇守、册封，牧民之官勿授貂珰。' : _quanSkipWhy(official)
}

export function appointPick(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  const why = whyNotSentOut(official)
  if (why) return tip(why)
  const provinces = provincesFor(official)
  const lands = newLands()
  const loses = givesUp(official)
  modal({
    kind: 'posting-place',
    owner: id,
    title: '外放 · 择地授官',
    size: 'wide',
    back: () => ops.openOfficial(id),
    refresh: () => appointPick(id),
    body: html`<p class="note"><b>${official.name}</b>（才${_offShown(official, 'ability')}）外放——行省可授之缺，各列于省名之下；新附可任巡抚或册使。</p>
      <p class="note">知府、知县牧民治乱；布政使理一省钱粮；总兵掌兵备（与地图「换将」同一省只认一人）。</p>
      ${loses && html`<p class="note down">${loses}</p>`}
      <h4>行省</h4>
      ${provinces.length ? html`<div class="twos posts">${provinces.map((place) => province(id, place))}</div>` : html`<p class="empty">暂无</p>`}
      ${!!lands.length && html`<h4>新附 / 藩属</h4><div class="twos posts">${lands.map((land) => newLand(id, land))}</div>`}
      <div class="links foot"><button ${on('openOfficial', id)}>再议</button></div>`,
  })
}

interface Place {
  name: string
  unrest: number
  /** the empty posts that his rank allows, and the others */
  fit: string[]
  others: string[]
  /** those that nobody is given in his native province */
  native: string[]
}
const byUnrest = (a: { unrest: number }, b: { unrest: number }): number => b.unrest - a.unrest

/** First where he can go by his rank, of these the most troubled first. */
function provincesFor(official: OfficialRecord): Place[] {
  const serving = readServing()
  const rank = pinOf(official)
  const allows = (role: string): boolean => rank <= (ROLES[role]!.need ?? 9) && rank >= (ROLES[role]!.min ?? 0)
  const roles = Object.keys(ROLES).filter((role) => isMilitary(role) === _isWuOfficial(official))
  return governable()
    .map((name) => {
      const all = roles.filter((role) => vacancies(name, role, serving) > 0)
      const native = all.filter((role) => ROLES[role]!.head && jiguanBlockTip(official, name, role))
      const empty = all.filter((role) => !native.includes(role))
      const { unrest } = reported(name, S.provinces[name]!)
      return { name, unrest, fit: empty.filter(allows), others: empty.filter((role) => !allows(role)), native }
    })
    .filter(({ fit, others, native }) => fit.length + others.length + native.length)
    .sort((a, b) => Number(!!b.fit.length) - Number(!!a.fit.length) || byUnrest(a, b))
}
const province = (id: string, { name, unrest, fit, others, native }: Place): Markup =>
  html`<button class="deed" ${on('appointRole', id, name)}><b>${plainName(name)}</b><small>动乱 ${Math.round(unrest)}${fit.length > 0 && html` · 可授：<b>${fit.join('、')}</b>`}${others.length > 0 && ` · 资序未合：${others.join('、')}`}${native.length > 0 && ` · 本籍回避：${native.join('、')}`}</small></button>`

function newLands(): { name: string; unrest: number }[] {
  return Object.entries(S.dominions)
    .filter(([name, { governor, status }]) => !governor && !(status === 'province' && S.provinces[name]))
    .map(([name, { unrest = 0 }]) => ({ name, unrest }))
    .sort(byUnrest)
}
function newLand(id: string, { name, unrest }: { name: string; unrest: number }): Markup {
  const { status } = S.dominions[name]!
  const troubled = `动乱${Math.round(unrest)}`
  if (status === 'province') {
    return html`<button class="deed" ${on('appointRole', id, name)}><b>${name}</b><small>已改设行省——布政/知府/知县/总兵一体铨选 · ${troubled}</small></button>`
  }
  const title = { annexed: '巡抚', integrated: '巡抚', port: '市舶', vassal: '册使' }[status]
  return html`<button class="deed" ${on('domAppointDo', name, id)}><b>${name}</b><small>${title} · ${troubled}</small></button>`
}
