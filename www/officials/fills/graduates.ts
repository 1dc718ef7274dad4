import { bump, clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { pick } from '../../core/random'
import { BUREAUS } from '../../core/reign/record'
import { gain, S } from '../../core/state'
import { postingCost } from '../appointing/posting-gates'
import { _appointFactionBonus } from '../offices/appointing-bonus'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import type { Fill, Placement } from './placing'

// All new graduates who still observe at court get their first office there, or are sent to learn in a ministry.

const GIFTED = 78
const TERM = 2

export const observing = (): OfficialRecord[] => S.officials.filter((official) => isFree(official) && official.pos?.includes('观政'))

const FAVOUR = { capital: 2, study: 1 }
/** what one press does for all of them now */
export function graduatesNow(kind: 'capital' | 'study'): { men: number; energy: number; civil: number } {
  const men = Math.min(observing().length, Math.floor(S.energy / postingCost()))
  return { men, energy: men * postingCost(), civil: men * FAVOUR[kind] }
}

export function placeGraduates(kind: 'capital' | 'study'): Fill {
  const placed: Placement[] = []
  const cost = postingCost()
  let stopped = ''
  for (const official of observing()) {
    if (S.energy < cost) {
      stopped = '（精力不济，余者且缓）'
      break
    }
    S.energy -= cost
    if (kind === 'capital') giveOffice(official)
    else sendToLearn(official)
    const name = nameOf(official)
    S.log.push(`${name}授${official.pos}`)
    bump('appoint')
    _appointFactionBonus(official)
    const kept = kind === 'capital' ? ops.zdFulfill(official, 'ren') : ''
    placed.push({ id: official.id, province: '', role: '', text: name + kept })
  }
  clamp()
  ops.save?.()
  return { placed, stopped }
}

function giveOffice(official: OfficialRecord): void {
  official.pos = (official.ability ?? 50) >= GIFTED ? '翰林院编修' : `${pick(BUREAUS)}部主事`
  official.ability ??= 50
  gain(official, 'ability', 2, 95)
  gain(S, 'wenguan', FAVOUR.capital)
}
function sendToLearn(official: OfficialRecord): void {
  official.pos = `${pick(BUREAUS)}部学习办事`
  official.study = TERM
  gain(S, 'wenguan', FAVOUR.study)
}
