import { stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { tired } from '../../core/shell/deed'
import type { Answer } from '../../core/shell/scene'
import { loss, S } from '../../core/state'
import { isBlessed } from '../punishment/estimate'
import { moveLoyalty } from '../register/hearts'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { embitter, jail } from '../register/prison'

// What every arrest has in common.

export const EFFORT = 2
export const whyTired = (): string => tired(EFFORT)
export function spendEffort(): void {
  loss(S, 'energy', EFFORT)
}

/** The free members of his party, its wings included. */
export function matesOf(official: OfficialRecord): OfficialRecord[] {
  const party = official.faction?.split('·')[0]
  return party ? S.officials.filter((other) => other !== official && isFree(other) && other.faction?.startsWith(party)) : []
}

/** Behind the walls, where he may die as long as nobody judges him. */
export function lockUp(official: OfficialRecord, charge: string): void {
  jail(official, charge)
  official.jailQ = stampNow()
}
/** Taken from among his friends: he and they resent it. */
export function takeAway(official: OfficialRecord, charge: string): void {
  lockUp(official, official.crime || charge)
  embitter(official, 10)
  for (const mate of matesOf(official)) moveLoyalty(mate, -4)
  change({ wenguan: isBlessed() ? 0 : -3 })
}

export function backToPolice(): void {
  clamp()
  ops.save?.()
  showPolice()
}
const showPolice = (): void => ops.showChangwei?.()
export const noted = (t = '知道了'): Answer => ({ t, also: showPolice })
export const notYet = (hint: string): Answer => ({ t: '且慢', hint, closing: true, also: showPolice })
