import { change } from '../../core/effects'
import { marked } from '../../core/marks'
import { barred, html, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { tired } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { holdsTheWall } from '../../officials/register/duty'
import { FRONTIER_TOWNS, FRONTIER_VICEROYS, type FrontierTown, isActive, isCut } from '../../officials/register/frontier'
import { nameOf } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { comeBack } from '../../officials/viceroys/returning'
import { takeFromCamp } from '../armies/camp/reserve'
import { campName } from '../register/garrisons'
import { done } from './appointing'
import { ask } from './asking'
import { oversees, serving, TOWN_SLOTS, townOf, viceroyIn } from './towns'

// With Liaodong retaken and the steppe quiet, a town can be given up to save its pay, and founded again when that was a mistake.

/** who guards a town, in ten-thousands */
const GUARDS = 0.3
const PRICE = 20
const EFFORT = 2

export const mayCut = (): boolean => marked('liaoRetaken') && marked('chahar', 'mobeiJing')
export const whyNoRestoring = (): string => {
  if (S.treasury < PRICE) return '国库不足二十万——复镇营建之费无出。'
  return tired(EFFORT)
}

export function frontierCut(id: string): void {
  if (!mayCut()) return tip('辽患未平、漠南未靖——九边之戍，一丝不可裁。')
  const town = townOf(id)
  if (!town || !isActive(town)) return
  ask(
    id,
    `议撤 · ${town.name}`,
    `辽左既复，漠南内附，部议撤${town.name}以省岁饷：镇将悉召回朝候铨，戍军三千入【${campName()}】屯训。然墙上少一处灯火，北骑与诸部游骑之警便多一分。`,
    html`<button class="btn told main" ${on('frontierCutDo', id)}>准奏 · 撤镇省饷<small>镇将回朝 · 戍军0.3万入预备营</small></button>`,
  )
}
export function frontierCutDo(id: string): void {
  const town = townOf(id)
  if (!town || !isActive(town) || !mayCut()) return
  const officers = recallAll(town)
  S.flags[`cut_${id}`] = 1
  S.flags._frontierCut = (S.flags._frontierCut ?? 0) + 1
  const viceroys = relieveIdleViceroys()
  const isTaken = ops.reserveAdd('bu', GUARDS) > 0
  S.log.push(`议撤${town.name}——镇将回朝，戍军入预备营${viceroys && `；${viceroys}所部悉裁，卸任归班`}`)
  done(
    `诏撤${town.name}：${officers && `${officers}奉诏回朝候铨。`}边戍 ${isTaken ? '0.3 万收编【预备营】屯训' : '裁遣归农'}，岁省俸饷。${viceroys && `${viceroys}所督诸镇悉裁，一并卸任归班。`}边备稍虚，边警或频——慎之。（行省总兵、守备等省职不随镇裁）`,
    4600,
  )
}
const names = (officials: readonly OfficialRecord[]): string => officials.map(nameOf).join('、')

/** They go home content: nobody has blamed them. */
function recallAll(town: FrontierTown): string {
  const officers = TOWN_SLOTS.flatMap((slot) => serving(town, slot) ?? [])
  delete S.garrisons[town.id]
  for (const official of officers) comeBack(official, -1)
  return names(officers)
}
function relieveIdleViceroys(): string {
  const idle = FRONTIER_VICEROYS.filter((viceroyalty) => S.viceroys[viceroyalty.id] && !oversees(viceroyalty))
  const viceroys = idle.flatMap((viceroyalty) => viceroyIn(viceroyalty) ?? [])
  for (const { id } of idle) delete S.viceroys[id]
  for (const official of viceroys) comeBack(official, -1)
  return names(viceroys)
}

/** The wall is lost with the north: whoever held it waits for something else to do. Liaodong may be ours, and its officials serve on. */
export function leaveWall(): void {
  for (const town of FRONTIER_TOWNS) recallAll(town)
  relieveIdleViceroys()
  for (const official of S.officials) if (!official.dead && !official.post && holdsTheWall(official)) official.pos = '候任京师'
}

export function frontierRestore(id: string): void {
  const town = townOf(id)
  if (!town || !isCut(town)) return
  const why = whyNoRestoring()
  ask(
    id,
    `议复 · ${town.name}`,
    `${town.name}既撤，边备日虚，墩台有警而无人应。复镇须国库 −20 万 · 精力 −2：自${campName()}拨还戍卒三千，营中无卒则另募新丁；镇将诸缺，仍待廷推。`,
    html`<button class="btn told main" ${on('frontierRestoreDo', id)} ${barred(why)}>准奏 · 复镇固边<small>${why || '国库−20 · 精力−2'}</small></button>`,
  )
}

export function frontierRestoreDo(id: string): void {
  const town = townOf(id)
  if (!town || !isCut(town)) return
  const why = whyNoRestoring()
  if (why) return tip(why)
  change({ treasury: -PRICE, energy: -EFFORT })
  delete S.flags[`cut_${id}`]
  S.flags._frontierCut = Math.max(0, (S.flags._frontierCut ?? 0) - 1)
  const trained = takeFromCamp('bu', 'ok', GUARDS)
  const back = trained + takeFromCamp('bu', 'raw', GUARDS - trained)
  S.log.push(`复设${town.name}——重建戍底，镇将候铨`)
  const guards = back > GUARDS - 0.005 ? '戍卒 0.3 万自【预备营】拨还归镇' : '戍卒新募赴镇（预备营无可拨之卒）'
  done(`诏复${town.name}：戍底重建，${guards}。镇将诸缺，廷推补授——边备既整，边警稍戢。`, 4200)
}
