import { tired } from '../../core/shell/deed'
import { atDisposal } from '../register/at-disposal'
import './court-chart.css'
import { barred, html, type Markup, on } from '../../core/markup'
import { BUREAUS } from '../../core/reign/record'
import { reported } from '../../core/reign/reported'
import { inSouth } from '../../core/reign/south'
import { type PlaceRow, placeTable } from '../../core/shell/place-table'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { whyNotPicked } from '../appointing/board-picker'
import { whyNonePromoted } from '../fills/promoted'
import { whyNoFill, whyNoFillAll } from '../fills/provinces'
import { suspended, whyNoReview } from '../leaving/review'
import { _liubuOfficer, _liubuShiOfficer } from '../offices/ministries'
import { syncLiubu } from '../offices/sync'
import { readSeats } from '../register/holding'
import { governable, readServing, vacancies } from '../register/provinces'
import { _pinBand } from '../register/ranks'
import { openOfficials } from '../roster/roster'

// Every empty seat on one page, and the fills that the ministry offers.

const LISTED = ['布政使', '巡抚', '按察使', '都指挥使', '总兵', '知府', '知县', '道台', '知州', '县丞', '主簿', '参将', '守备', '副将']
const KEY: readonly string[] = ['总兵', '布政使', '按察使', '知府']
const FEW = 6

export function showQueyuan(): void {
  syncLiubu()
  const wants = readWants()
  const spent = whyNoFillAll()
  const exhausted = tired(1)
  const nobodyDue = whyNonePromoted()
  modal({
    kind: 'vacancies',
    title: '阙员 · 速补',
    size: 'flanked',
    look: 'wide vacancies',
    back: openOfficials,
    refresh: showQueyuan,
    body: html`${wants.length ? provinces(wants) : html`<p class="note">地方无阙。</p>`}
      ${awaitingTrial()}
      <details><summary>铨补之例</summary><p class="note">京堂与外任之阙一页看全。铨补此省：吏部自候任诸臣中择才授职，<b>一次补满全省之阙</b>——才优者先补布政使，次按察使、知府、知县，军门行伍之才授总兵、都指挥使（<b>文武分途</b>：文阙须文臣，标「（武）」之阙须行伍，互不预其铨）；每补一员耗精力1（吏部堂官才优则两员一耗）。<b>候升填阙</b>：考满入朝者按资序填布政/按察/知府等空缺（不破格进三品）。<b>武职铨补</b>：守备/武进士填${inSouth() ? '' : '九边总兵副将与'}行省总兵空缺。</p></details>`,
    pairs: true,
    acts: html`${capital()}
      <button class="btn" ${on('queyuanFillHou')} ${barred(nobodyDue)}>候升填阙</button><button class="btn" ${on('queyuanFillWu')} ${barred(exhausted)}>武职铨补</button>
      <button class="btn told" ${on('queyuanFillAll')} ${barred(spent)}>通饬天下 · 一体铨补<small>${spent || '诸省之阙逐一代补——精力留底三十二自止，余阙下季再补'}</small></button>
      <button class="btn told main" ${on('queyuanFillAll', 1)} ${barred(spent)}>先补要缺<small>${spent || '只补总兵/布政/按察/知府之阙——方面大员先到位，知县佐贰下季再议（省精力，勿一补到底）'}</small></button>`,
  })
}

/** who can be sent, and the ministries' own empty seats: beside the list, where the thumb is */
function capital(): Markup {
  const sitting = readSeats()
  const available = S.officials.filter((official) => atDisposal(official, sitting)).length
  const boards = BUREAUS.map(emptyBoard).filter(Boolean)
  return html`<section><p>现下可铨补者：<b>${available}</b> 员。</p>
    ${available < FEW && html`<p class="note down">候任将竭——【察举诸曹】每岁一举、【揭榜访贤】草泽求才、殿试三年一开，三途并举方不乏人。</p>`}
    ${boards.length > 0 && html`<h4>京堂阙席</h4><div class="links">${boards}</div>`}</section>`
}
function emptyBoard(board: (typeof BUREAUS)[number]): Markup | false {
  const minister = _liubuOfficer(board)
  const deputy = _liubuShiOfficer(board)
  if (minister && deputy) return false
  const missing = [!minister && '尚书阙', !deputy && '侍郎阙'].filter(Boolean).join(' ')
  const seat = minister ? 'shi' : 'shang'
  return html`<button ${on('liubuPick', board, seat)} ${barred(whyNotPicked(seat))}><b class="down">${board}部：${missing}</b> 简任${minister ? '侍郎' : '尚书'}</button>`
}

interface Want {
  province: string
  missing: { role: string; count: number }[]
}
function readWants(): Want[] {
  const serving = readServing()
  return governable()
    .map((province) => ({
      province,
      missing: LISTED.map((role) => ({ role, count: vacancies(province, role, serving) })).filter(({ count }) => count),
    }))
    .filter(({ missing }) => missing.length)
}

/** Every province with its unrest, the posts that cannot wait, and the others; the chosen one tells each by name. */
function provinces(wants: readonly Want[]): Markup {
  const totals = new Map<string, number>()
  for (const { role, count } of wants.flatMap(({ missing }) => missing)) totals.set(role, (totals.get(role) ?? 0) + count)
  const told = [...totals].map(([role, count]) => `${role}共缺${count}`).join(' · ')
  return html`${placeTable({ kind: 'vacancies', unit: '省', figures: ['动乱', '要缺', '余缺'], rows: wants.map(provinceRow) })}
    <p class="note">地方 <b>${wants.length}</b> 省有阙：${told}。</p>`
}
function provinceRow({ province, missing }: Want): PlaceRow {
  const unrest = Math.round(reported(province, S.provinces[province]!).unrest)
  const sum = (key: boolean): number => missing.reduce((all, { role, count }) => all + (KEY.includes(role) === key ? count : 0), 0)
  const posts = missing.map(({ role, count }, at) => {
    const words = html`${role}缺${count}<i class="note">（${_pinBand(role)}）</i>`
    return html`${at > 0 && ' · '}${KEY.includes(role) ? html`<b>${words}</b>` : words}`
  })
  return {
    place: province,
    name: plainName(province),
    figures: [unrest, sum(true), sum(false)],
    woe: unrest > 55,
    words: html`${posts}`,
    deed: html`<button class="btn" aria-label="铨补此省：${province}" ${on('queyuanFill', province)} ${barred(whyNoFill())}>铨补此省</button>`,
  }
}

function awaitingTrial(): Markup | false {
  const count = suspended().length
  const why = whyNoReview()
  return (
    count > 0 &&
    html`<h4>听勘待勘（${count} 员）</h4>
      <p class="note">镌职听勘、逃归候勘诸臣待罪阙下——久勘不决，则终身废于册外。其人可径被铨补带病赴任，然贪墨有据者亦混迹其中。</p>
      <button class="deed" ${on('kanmingTingkan')} ${barred(why)}><b>勘明听勘</b><small>${why || '精力-6 · 每季一行——查无实据者复候铨（忠+2）；贪墨有据者坐罪闲住（尚可恩诏起复）'}</small></button>`
  )
}
