import { bump, clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { pick } from '../../core/random'
import { BUREAUS } from '../../core/reign/record'
import { tip } from '../../core/shell/notice'
import { gain, S } from '../../core/state'
import { _appointFactionBonus } from '../offices/appointing-bonus'
import { cvAdd } from '../register/career'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { personnelHelp, postingCost } from './posting-gates'

export const appoint = (id: string, kind: 'capital' | 'study'): void => giveFirstPost(id, kind, () => ops.openOfficial(id))

/** A new graduate stays in the capital: in office at once, or learning in a ministry first. `show` draws the screen that asked. */
export function giveFirstPost(id: string, kind: 'capital' | 'study', show: () => void): void {
  const official = freeOfficial(id)
  if (!official?.pos?.includes('观政')) return
  const cost = postingCost()
  if (S.energy < cost) return tip('精力不济，铨选难行。')
  S.energy -= cost
  const notice = kind === 'capital' ? giveOffice(official, cost) : sendToLearn(official, cost)
  bump('appoint')
  _appointFactionBonus(official)
  clamp()
  ops.save?.()
  show()
  tip(notice)
}

function giveOffice(official: OfficialRecord, cost: number): string {
  const name = nameOf(official)
  const gifted = (official.ability ?? 0) >= 78
  official.pos = gifted ? '翰林院编修' : `${pick(BUREAUS)}部主事`
  gain(official, 'ability', 2, 95)
  gain(S, 'wenguan', 2)
  cvAdd(official, `观政出口，授${official.pos}`)
  S.log.push(`${name}授${official.pos}`)
  const helper = personnelHelp()
  const paid = helper ? `（吏部${nameOf(helper)}铨叙，精力−${cost}）` : `（精力−${cost}）`
  return (gifted ? `${name}才优，入翰林为编修——储相之阶也。` : `${name}授${official.pos}，始亲庶务。`) + paid + ops.zdFulfill(official, 'ren')
}

const TERM = 2
function sendToLearn(official: OfficialRecord, cost: number): string {
  const name = nameOf(official)
  official.pos = `${pick(BUREAUS)}部学习办事`
  official.study = TERM
  gain(S, 'wenguan', 1)
  cvAdd(official, '赴部学习办事')
  S.log.push(`${name}赴${official.pos}`)
  return `${name}赴部学习——沉潜两季，方堪大用。（精力−${cost}）`
}
