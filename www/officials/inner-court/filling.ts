import { guard } from '../../core/guard'
import { hasTech } from '../../core/reign/reforms'
import { inSouth } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { MOST_MONITORS, monitorsOut } from '../../military/nobles/monitors'
import type { ArmyUnit } from '../../military/register/army'
import { enterPalace } from '../audience/eunuchs'
import { appointed } from '../register/appointed'
import { cvAdd } from '../register/career'
import { FRONTIER_TOWNS, type FrontierTown, hasLand, isActive } from '../register/frontier'
import { vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { done } from './appointing'
import { idleEunuchs, idleOfficers, NT_SLOTS } from './slots'

// One order for all: whoever has nothing to do fills the inner court, then watches the frontier, then the armies.

/** the least ability that goes with an army */
const FIT = 45

const openTowns = (): FrontierTown[] => FRONTIER_TOWNS.filter((town) => isActive(town) && hasLand(town) && !S.garrisons[town.id]?.nc)
const openArmies = (): ArmyUnit[] =>
  hasTech('jianjunzhi') && monitorsOut() < MOST_MONITORS
    ? S.forces.ming.filter(({ id, men, _garrison }) => !_garrison && men >= 1 && !S.armyMonitors?.[id])
    : []

const NO_EUNUCHS = '内廷诸阙无可补之员——候任宦员不足，或才具未及。可先【简拔内侍】。'
/** Whoever waits is of no use: only new ones help. */
export const lacksEunuchs = (): boolean => whyNoFilling() === NO_EUNUCHS
export function whyNoFilling(): string {
  const slots = NT_SLOTS.filter(({ k }) => !S.neiting[k])
  const afield = openTowns().length + openArmies().length
  if (!slots.length && !afield) return `内廷${inSouth() ? '' : '与九边'}皆已得人，无阙可补。`
  const idle = idleEunuchs()
  const finds = (people: readonly OfficialRecord[], least: number): boolean => people.some(({ ability }) => (ability ?? 0) >= least)
  if (afield && finds(idle, FIT)) return ''
  if (slots.some(({ eu, minAb }) => finds(eu ? idle : idleOfficers(), minAb))) return ''
  return afield || slots.some(({ eu }) => eu) ? NO_EUNUCHS : '只余锦衣卫一阙，不授内侍，候任诸臣亦无堪任者——可点其阙，自在任诸臣中择之。'
}

export function neitingAutoFill(): void {
  const why = whyNoFilling()
  if (why) return tip(why)
  const idle = idleEunuchs()
  const kept: string[] = []
  const seated = fillSlots(idle, kept)
  let [towns, armies] = [0, 0]
  guard('frontier monitors', () => {
    towns = watchFrontier(idle, kept)
  })
  guard('army monitors', () => {
    armies = watchArmies(idle, kept)
  })
  const sent = [seated && `${seated} 员拜官入直`, towns && `${towns} 员出镇九边监军`, armies && `${armies} 员佩敕随营监军`]
  done(`一体补阙：${sent.filter(Boolean).join('、')}。${idle.length ? `余 ${idle.length} 员仍候任。` : ''}${kept.join('')}`)
}

/** Out of the list, so that nobody is sent twice. */
function take(idle: OfficialRecord[], least: number): OfficialRecord | undefined {
  const at = idle.findIndex(({ ability }) => (ability ?? 0) >= least)
  return at < 0 ? undefined : idle.splice(at, 1)[0]
}

function fillSlots(idle: OfficialRecord[], kept: string[]): number {
  let count = 0
  for (const { k, name, eu, minAb } of NT_SLOTS) {
    const official = S.neiting[k] ? undefined : take(eu ? idle : idleOfficers(), minAb)
    if (!official) continue
    enterPalace(official, name)
    S.neiting[k] = official.id
    S.log.push(`以${nameOf(official)}为${name}（一体补阙）`)
    cvAdd(official, `拜${name}`)
    kept.push(appointed(official))
    count++
  }
  return count
}

function watchFrontier(idle: OfficialRecord[], kept: string[]): number {
  let count = 0
  for (const { id, name } of openTowns()) {
    const official = take(idle, FIT)
    if (!official) break
    vacateOffice(official.id)
    S.garrisons[id] = { ...S.garrisons[id], nc: official.id }
    official.pos = `${name}·镇守太监`
    S.log.push(`以${nameOf(official)}为${name}镇守太监（一体派出）`)
    cvAdd(official, `拜${name}镇守太监`)
    kept.push(appointed(official))
    count++
  }
  return count
}

function watchArmies(idle: OfficialRecord[], kept: string[]): number {
  let count = 0
  for (const { id, name } of openArmies()) {
    const official = monitorsOut() < MOST_MONITORS && take(idle, FIT)
    if (!official) break
    vacateOffice(official.id)
    S.armyMonitors = { ...S.armyMonitors, [id]: { k: 'eu', id: official.id } }
    official.pos = `随营监军（${name}）`
    S.log.push(`遣 ${nameOf(official)} 监军${name}（一体补阙）`)
    cvAdd(official, `佩敕监军${name}`)
    kept.push(appointed(official))
    count++
  }
  return count
}
