import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { dependentNote, PROV_CAP_OVERRIDE } from '../../../core/reign/provincial-posts'
import { toPerson } from '../../../core/shell/mentions'
import { tip } from '../../../core/shell/notice'
import { closeModal, modal } from '../../../core/shell/windows'
import { own, S } from '../../../core/state'
import { isSeated } from '../../../officials/register/duty'
import { readSeats } from '../../../officials/register/holding'
import { nameOf } from '../../../officials/register/names'
import type { OfficialRecord } from '../../../officials/register/official'
import { holdersOf, provGovernable, readServing, type Serving } from '../../../officials/register/provinces'
import { _quanSkipWhy } from '../../../officials/register/readiness'
import { _offLine, _offShown } from '../../../officials/register/revealed'
import { isMilitary, seatsFor } from '../../../officials/register/roles'
import { plainName } from '../../map/names'

// Every post of a province on one page. A vacancy is filled in two taps.

const POSTS = ['巡抚', '布政使', '按察使', '总兵', '副将', '参将', '守备', '都指挥使', '知府', '道台', '知州', '知县', '县丞', '主簿']

export function showProvOffices(province: string): void {
  const serving = readServing()
  modal({
    kind: 'province-offices',
    owner: province,
    title: `${plainName(province)} · 官职表`,
    size: 'wide',
    lit: province,
    refresh: () => showProvOffices(province),
    body: html`${own(PROV_CAP_OVERRIDE, province) && html`<p class="entry">${dependentNote(province)}</p>`}
      <dl class="rowed seats posts">${POSTS.map((role) => post(province, role, serving))}</dl>
      <details><summary>点缺之例</summary><p class="note">点缺只列在京未任职者；现任者须先召还，方可移用。员额有定，回避之例仍在，所以有缺未必有人：察举、访贤、吏部铨选，皆可广其源。</p></details>`,
    acts: html`<button class="btn" ${on('openPlace', province)}>退下</button>`,
  })
}
function post(province: string, role: string, serving: Serving): Markup | false {
  const seats = seatsFor(province, role)
  const holders = holdersOf(province, role, serving)
  if (!seats && !holders.length) return false
  const vacant = Math.max(0, seats - holders.length)
  const held = holders.map(
    (official, i) =>
      html`${i > 0 && '、'}${toPerson(official.id, nameOf(official))}（才${_offShown(official, 'ability')}·忠${_offShown(official, 'loyalty')}）`,
  )
  const fill = vacant > 0 && provGovernable(province)
  return html`<dt>${role}</dt><dd><span class="sitters">${held}${vacant > 0 && html` <b class="down">阙 ${vacant}</b>`}</span>
    ${fill && html`<button class="btn" title="先列在京未任职者" aria-label="点缺任命：${role}" ${on('provOfficePick', province, role)}>点缺任命</button>`}</dd>`
}

function unposted(role: string): OfficialRecord[] {
  const sitting = readSeats()
  return S.officials.filter((official) => {
    const { post, campaign, ledArmy, genProv, genDom, jingShuai } = official
    return !(post || campaign || ledArmy || genProv || genDom || jingShuai) && !_quanSkipWhy(official, role) && !isSeated(official, sitting)
  })
}
export function provOfficePick(province: string, role: string): void {
  if (!unposted(role).length)
    return tip(
      isMilitary(role)
        ? '行伍无人，文官不补此缺——俟武举，或俟王师奏凯，行伍拔将。'
        : '在京无未任职之员——【察举诸曹】【揭榜访贤】求才，或先召还现任。',
    )
  ops.officialPick({
    title: `点缺 · ${plainName(province)} ${role}`,
    get desc() {
      return `在京未任职者 ${unposted(role).length} 员——点即赴任（资序/回避之闸照旧）。`
    },
    list: () => unposted(role),
    hint: (official) => `${official.pos || '候任'} · ${_offLine(official, 'ability', 'loyalty')}`,
    onPick(id) {
      closeModal()
      ops.appointDo(id, province, role)
    },
    back: () => showProvOffices(province),
  })
}
