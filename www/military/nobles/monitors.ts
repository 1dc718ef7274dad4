import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { asHere } from '../../core/reign/in-exile'
import { hasTech } from '../../core/reign/reforms'
import type { Report } from '../../core/report'
import { tip } from '../../core/shell/notice'
import { closeModal } from '../../core/shell/windows'
import { gain, loss, S } from '../../core/state'
import { appointed } from '../../officials/register/appointed'
import { moveLoyalty } from '../../officials/register/hearts'
import { vacateOffice } from '../../officials/register/leaving'
import type { OfficialRecord } from '../../officials/register/official'
import { freeOfficial, isFree } from '../../officials/register/out-of-office'
import { isOnFile, putOnFile } from '../../officials/register/secret-file'
import type { ArmyUnit } from '../register/army'
import { unitOf } from '../register/doors'
import { isManned } from './errands'
import { headOf, houseOf, houses, type Monitor } from './house'
import { leaveForErrand } from './leaving'
import { whyAway } from './posting'

// A eunuch or a noble with an army, to see that its commander fears somebody.

/** Who he is and what he is worth; nothing when he is gone. */
export interface Watcher {
  name: string
  worth: number
  /** a eunuch */
  official?: OfficialRecord
}
export function watcherOf({ k, id }: Monitor): Watcher | undefined {
  const house = k === 'nb' ? houseOf(id) : undefined
  if (house) return { name: headOf(house), worth: house.adm }
  const official = k === 'nb' ? undefined : freeOfficial(id)
  return official && { name: official.name, worth: official.ability ?? 50, official }
}
export const monitors = (): [army: string, Monitor][] => Object.entries(S.armyMonitors ?? {})
export const commanderOf = ({ id }: ArmyUnit): OfficialRecord | undefined => S.officials.find((o) => o.ledArmy === id && isFree(o))

export const MOST_MONITORS = 6
/** Those in camp, and the nobles who are sent as monitors from court. */
export const monitorsOut = (): number => monitors().length + houses().filter(({ chai }) => chai?.k === 'jun').length

const AT_EASE = '内廷听用'
function goHome(army: string): void {
  const monitor = S.armyMonitors?.[army]
  const official = monitor && watcherOf(monitor)?.official
  if (official) official.pos = AT_EASE
  delete S.armyMonitors?.[army]
}

export function jianjunDo(army: string, k: 'eu' | 'nb', id: string): void {
  const unit = unitOf(army)
  if (!hasTech('jianjunzhi') || !unit) return
  if (S.armyMonitors?.[army]) return tip('该军已有监军——先撤后遣。')
  if (S.energy < 1) return tip('精力不济。')
  const watcher = watcherOf({ k, id })
  const house = k === 'nb' ? houseOf(id) : undefined
  if (!watcher || (house && whyAway(house, ''))) return
  const { name, worth, official } = watcher
  change({ energy: -1 })
  if (house) leaveForErrand(house)
  else vacateOffice(id)
  if (official) official.pos = `随营监军（${unit.name}）`
  S.armyMonitors = { ...S.armyMonitors, [army]: { k, id } }
  S.log.push(`遣 ${name} 监军${unit.name}`)
  const feeling = worth >= 60 ? '军纪为之一肃，将校知畏。' : worth < 40 ? '诸将面面相觑……但愿不掣其肘。' : '军中观望其为人。'
  tip(`${name}佩敕监军${unit.name}——${feeling}${official ? appointed(official) : ''}`, 3800)
  clamp()
  ops.save?.()
  ops.forceGarDetail(army)
}

export function jianjunRemove(army: string): void {
  const monitor = S.armyMonitors?.[army]
  if (!monitor) return
  const unit = unitOf(army)
  const name = watcherOf(monitor)?.name ?? '监军'
  goHome(army)
  S.log.push(`撤 ${name} 于${unit?.name ?? '军中'}——${asHere('缴敕回京')}`)
  tip(`监军缴敕回京——${unit?.name ?? '该军'}将校如释重负。`, 3000)
  clamp()
  ops.save?.()
  if (unit) ops.forceGarDetail(army)
  else closeModal()
}

// ---- what a quarter brings

export function jianjunTick(report: Report): void {
  for (const [army, monitor] of monitors()) endIfOver(army, monitor, report)
  callBackStrays()
  for (const [army, monitor] of monitors()) watch(unitOf(army)!, watcherOf(monitor)!, report)
  if (monitors().length) feelCrowded(report)
}
function endIfOver(army: string, monitor: Monitor, report: Report): void {
  const unit = unitOf(army)
  const watcher = watcherOf(monitor)
  if (isManned(unit) && watcher) return
  goHome(army)
  report.line(`${unit?.name ?? '一军'}监军 ${watcher?.name ?? ''} ${watcher ? '之营已撤' : '亡故（或系狱）'}——敕书缴回，其缺另议。`)
}
/** Their army was struck off the register, and they with it. */
function callBackStrays(): void {
  const withArmies = new Set(monitors().map(([, { id }]) => id))
  for (const official of S.officials) {
    if (isFree(official) && official.pos?.startsWith('随营监军') && !withArmies.has(official.id)) official.pos = AT_EASE
  }
}

function watch(unit: ArmyUnit, { name, worth }: Watcher, report: Report): void {
  const commander = commanderOf(unit)
  if (worth >= 60) {
    gain(unit, 'supply', 1, 95)
    gain(unit, 'morale', 1, 95)
    if (commander) {
      moveLoyalty(commander, 1)
      loss(commander, 'graft', 1)
    }
    const words = commander ? `${commander.name}督率有方，军中畏服。` : '营伍整饬。'
    if (chance(0.25)) report.line(`监军 ${name} 报：${unit.name}军纪肃然、功次皆实——${words}`)
  } else if (worth < 40) {
    loss(unit, 'supply', 1, 10)
    loss(unit, 'morale', 1, 10)
    if (commander) loss(commander, 'loyalty', 2, 5)
    const words = commander ? `${commander.name}愤懑，将校解体之心渐生（其忠−2）。` : '军中窃有烦言。'
    if (chance(0.3)) report.line(`${unit.name}监军 ${name} 素不知兵、号令掣肘——${words}`, 'warning')
  }
  if ((commander?.graft ?? 0) >= 40 && chance(0.35)) expose(unit, commander!, report)
}
function expose(unit: ArmyUnit, commander: OfficialRecord, report: Report): void {
  if (isOnFile(commander)) return
  putOnFile(commander)
  const { id, name, graft } = commander
  report.line(`监军密报：${unit.name}统帅 ${name} 侵吞军饷有据（贪墨 ${Math.round(graft)}）——赃证已录【厂卫·密录】，可拿可抄。`, undefined, [id])
}

function feelCrowded(report: Report): void {
  const out = monitorsOut()
  const beyond = out - MOST_MONITORS
  if (beyond <= 0) return
  loss(S, 'army', beyond)
  for (const [army] of monitors()) {
    const commander = commanderOf(unitOf(army)!)
    if (commander) loss(commander, 'loyalty', 1, 5)
  }
  report.line(`监军四出（在营 ${out} 员，逾六员之制）——诸将人人自危，将校解体：军心−${beyond}、统军诸将忠−1。兵部奏请裁并监军员额。`, 'warning')
}
