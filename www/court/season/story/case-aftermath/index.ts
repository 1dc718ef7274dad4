import { _q4Now } from '../../../../core/calendar'
import { change, fxText } from '../../../../core/effects'
import { clamp } from '../../../../core/keepers'
import { offer } from '../../../../core/ops'
import { inSouth, southernScenario } from '../../../../core/reign/south'
import { type Answer, raise, type Scene, scenes } from '../../../../core/shell/scene'
import { S } from '../../../../core/state'
import { freeOfficial, livingOfficial } from '../../../../officials/register/out-of-office'
import { isBehind } from '../../../../realm/map/spoken-of'
import { type PricedAnswer, WAVES } from './waves'

/** One wave at a time. One that has come is marked before anything else, and never comes again. */
function _weiAftermath(): boolean {
  const { weiPath, weiQ } = S.flags
  if (!weiPath || southernScenario()) return false
  const passed = weiQ ? _q4Now() - weiQ : 0
  const wave = WAVES.find(({ key, path, after }) => path === weiPath && passed >= after && !S.flags[`weiFx_${key}`])
  if (!wave) return false
  S.flags[`weiFx_${wave.key}`] = 1
  if ((wave.needsWei && !freeOfficial('wei')) || (inSouth() && isBehind(wave))) return false
  const cost = [fxText(change(wave.change)), wave.also?.()].filter(Boolean).join(' · ')
  clamp()
  return raise('wei-aftermath', wave.key, cost)
}

function aftermath(key: string, cost: string): Scene | undefined {
  const wave = WAVES.find((wave) => wave.key === key)
  if (!wave || (wave.needsWei && !freeOfficial('wei'))) return
  const { tag, title, body, without = body, answers } = wave
  const told = freeOfficial('wei') ? body : without
  return { tag, title, body: told + (cost && `\n<span class="note">事已至此：${cost}</span>`), answers: answers.map(priced) }
}
function priced({ price, posthumous, without, ...living }: PricedAnswer): Answer {
  const answer = { ...living, ...(!freeOfficial('wei') && without), ...(!livingOfficial('wei') && posthumous) }
  return price ? { ...answer, why: S.treasury < price && `国库不足 ${price} 万两。`, change: { ...answer.change, treasury: -price } } : answer
}

scenes({ 'wei-aftermath': aftermath })
const operations = { _weiAftermath }
offer(operations)
type Operations = typeof operations
declare module '../../../../core/ops' {
  interface Ops extends Operations {}
}
declare module '../../../../core/state' {
  interface Flags {
    [wave: `weiFx_${string}`]: 1
  }
}
