import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { asHere } from '../../core/reign/in-exile'
import { hasTech } from '../../core/reign/reforms'
import { courtTown } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { standing } from '../../officials/register/at-work'
import { _eunuchInPost } from '../../officials/register/calling'
import type { OfficialRecord } from '../../officials/register/official'
import { isFree } from '../../officials/register/out-of-office'
import { _offShown } from '../../officials/register/revealed'
import type { ArmyUnit } from '../register/army'
import { unitOf } from '../register/doors'
import { headOf, type Monitor, type NobleHouse } from './house'
import { MOST_MONITORS, monitors, monitorsOut, watcherOf } from './monitors'
import { noblesAtCourt } from './posting'
import { _seedNobles } from './seeding'

export function jianjunAsk(army: string): void {
  if (!hasTech('jianjunzhi')) return tip('新政未行「监军之制」——赴【新政·神机】贰级采之，而后可遣监军。')
  const unit = unitOf(army)
  if (!unit) return
  if (unit._garrison) return tip('卫所世军自有都司钤束——监军之制，施于营伍战兵。')
  _seedNobles()
  const present = S.armyMonitors?.[army]
  modal({
    kind: 'army-monitor',
    owner: army,
    title: `${present ? '监军' : '遣监军'} · ${unit.name}`,
    back: () => ops.forceGarDetail(army),
    refresh: () => jianjunAsk(army),
    body: present ? inCamp(present) : choice(unit),
    acts:
      present &&
      html`<button class="btn danger" ${on('jianjunRemove', army)}>撤监军 · ${asHere('缴敕回京')}</button><button class="btn main" ${on('forceGarDetail', army)}>返回军卡</button>`,
  })
}

/** A monitor and what he is worth, as far as the player may see it. */
export function shownMonitor(monitor: Monitor): Markup | undefined {
  const watcher = watcherOf(monitor)
  if (!watcher) return
  const { name, worth, official } = watcher
  return html`<b>${name}</b>（${official ? `内臣 · 才具 ${_offShown(official, 'ability')}` : `世臣 · 干才 ${worth}`}）`
}
const inCamp = (monitor: Monitor): Markup => html`<p class="read">现任监军：${shownMonitor(monitor) ?? '（其人已亡故——敕书当缴）'}</p>
  <p class="note">监军随营督饬：干才优则军纪固、将校畏法、统帅之忠渐笃；庸劣则号令掣肘，将校解体之心渐生。将校侵饷有据者，监军密报直录【厂卫·密录】。</p>`

function choice({ id }: ArmyUnit): Markup {
  const out = monitorsOut()
  const eunuchs = S.officials.filter(canWatch)
  const nobles = noblesAtCourt()
  return html`<p class="note">择内臣或世臣一员，佩敕随营监军（精力−1）。在营监军 <b>${out}</b>/${MOST_MONITORS} 员。</p>
    ${out >= MOST_MONITORS && html`<p class="note down">已逾其制！再遣则诸将人人自危，将校解体（军心季损、统军诸将离心），陛下三思。</p>`}
    <h4>内臣</h4>${eunuchs.length ? html`<div class="twos">${eunuchs.map((official) => eunuch(id, official))}</div>` : html`<p class="empty"><span>内廷无可遣之员——赴【厂卫】简拔内侍。</span></p>`}
    <h4>世臣</h4>${nobles.length ? html`<div class="twos">${nobles.map((house) => noble(id, house))}</div>` : html`<p class="empty"><span>五军府无在${courtTown()}可遣之世臣。</span></p>`}
    <div class="links foot"><button ${on('forceGarDetail', id)}>作罢</button></div>`
}
const watches = (id: string): boolean => monitors().some(([, monitor]) => monitor.id === id && monitor.k !== 'nb')
const canWatch = (official: OfficialRecord): boolean =>
  isFree(official) &&
  !!official.faction?.includes('宦') &&
  !watches(official.id) &&
  !_eunuchInPost(official) &&
  !/革职|致仕|流戍|逆案/.test(official.pos ?? '')

const eunuch = (army: string, official: OfficialRecord): Markup =>
  candidate(
    army,
    'eu',
    official.id,
    official.name,
    `才具 ${_offShown(official, 'ability')}`,
    official.ability ?? 50,
    ['才堪督饬，军纪可期', '庸珰监军，古来兵家之忌'],
    standing(official),
  )
const noble = (army: string, house: NobleHouse): Markup =>
  candidate(army, 'nb', house.id, headOf(house), `干才 ${house.adm}`, house.adm, ['老成宿望，诸将畏服', '纨绔之性，恐徒掣其肘'])

function candidate(
  army: string,
  k: 'eu' | 'nb',
  id: string,
  name: string,
  shown: string,
  worth: number,
  [good, bad]: [string, string],
  known?: Markup,
): Markup {
  const word = worth >= 60 ? ` ——${good}` : worth < 40 ? ` ——${bad}` : ''
  return html`<button class="deed" ${on('jianjunDo', army, k, id)}><b>${name}</b><small>${shown}${word} · 精力−1</small>${known}</button>`
}
