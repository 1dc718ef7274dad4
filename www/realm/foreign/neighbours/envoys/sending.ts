import { eraTextYear, type QuarterStamp, stampNow } from '../../../../core/calendar'
import { change } from '../../../../core/effects'
import { barred, html, type Markup, on } from '../../../../core/markup'
import { ops } from '../../../../core/ops'
import { provHeld } from '../../../../core/reign/lands'
import { doneWith } from '../../../../core/shell/deed'
import { tip } from '../../../../core/shell/notice'
import { loss, S } from '../../../../core/state'
import { opening } from '../../../buildings/trade/routes'
import { plainName } from '../../../map/names'
import { dominionOf, isGoverned } from '../../names'
import { powerOf } from '../powers/power'
import { DIPLO_ACTS, type DiplomaticMission } from './missions'

const isDone = ({ id }: DiplomaticMission): boolean => !!S.flags[`diplo_${id}`]

/** What locks a mission: for its card, and for whoever sends it all the same. */
function lockOf({ to, by, sea, year, foreignMin }: DiplomaticMission): { card: string; said: string } | undefined {
  if (to && (powerOf(to)?.fallen || isGoverned(to)))
    return dominionOf(to) ? { card: '已归王化', said: `${to}已归王化，不必遣使。` } : { card: '其国已散', said: `${to}已散，使者无处可投。` }
  if (by && !provHeld(by)) return { card: `${plainName(by)}未复`, said: `${plainName(by)}不在朝廷手里——道路不通，使者无从取道。` }
  if (sea && opening() < sea) return { card: `开海未至${sea}重`, said: `开海未至${sea}重，海舶未备。` }
  if (S.year < year) return { card: `须至${eraTextYear(year)}`, said: `时机未至——须${eraTextYear(year)}后方可遣此使。` }
  if (!foreignMin || S.foreign >= foreignMin) return
  return { card: `外夷观感须≥${foreignMin}`, said: `外夷观感不足（须≥${foreignMin}）——远人未附，此使徒劳。` }
}
function hindered({ cost }: DiplomaticMission): string {
  if (S.flags.diploSeason === stampNow()) return '本季已遣使一道——四裔辑宁，不可连发。'
  if (S.energy < 4) return '精力不济（须4）——遣使亦耗心神。'
  return S.treasury < cost ? `国库不足${cost}万两。` : ''
}

export function diploAct(id: string): void {
  const mission = DIPLO_ACTS.find((row) => row.id === id)
  if (!mission || isDone(mission)) return
  const why = lockOf(mission)?.said || hindered(mission)
  if (why) return tip(why)
  const { name, cost, effect, passive, provUnrest, done } = mission
  const { enemyRate, ...meters } = effect
  change({ treasury: -cost, energy: -4 })
  change(meters)
  if (enemyRate) loss(S, 'enemyRate', enemyRate, 0.3)
  const province = provUnrest && S.provinces[provUnrest.name]
  if (province) loss(province, 'unrest', provUnrest.down, 5)
  if (passive) S.flags[passive] = 1
  S.flags.diploSeason = stampNow()
  S.flags[`diplo_${id}`] = 1
  S.log.push(`四裔·${name}`)
  doneWith({ said: done, ms: 4200 }, ops.showWar)
}

// ---- their leaf in the war office

/** What can be sent stands first, what has been sent last. */
export function missions(): Markup {
  const rank = (mission: DiplomaticMission): number => (isDone(mission) ? 2 : lockOf(mission) ? 1 : 0)
  const rows = [...DIPLO_ACTS].sort((a, b) => rank(a) - rank(b))
  return html`<p class="note">四裔辑宁 · 羁縻通商——每季可遣一使，一使只行一次。</p><ul class="rows missions">${rows.map(card)}</ul>`
}
function card(mission: DiplomaticMission): Markup {
  const { id, name, desc, fx, cost, need } = mission
  const lock = lockOf(mission)
  const why = lock?.said || hindered(mission)
  return html`<li><p><b>${name}</b><small>${desc}</small><span class="note"><em>${fx}　·　</em><em>国库−${cost}万 · 精力−4　·　</em><em>${need}</em></span>${!isDone(mission) && lock && html`<small class="down">未解锁：${lock.card}</small>`}</p>
    ${isDone(mission) ? html`<b class="tag">已 行</b>` : html`<button class="btn" ${on('diploAct', id)} ${barred(why)}>遣 使</button>`}</li>`
}

declare module '../../../../core/state' {
  interface Flags {
    [mission: `diplo_${string}`]: 1
    /** when the last of them was sent */
    diploSeason: QuarterStamp
  }
}
