import { _q4Now } from '../../../../core/calendar'
import { fxText } from '../../../../core/effects'
import { clamp } from '../../../../core/keepers'
import { call, later, offer, ops } from '../../../../core/ops'
import { fmtN } from '../../../../core/reign/figures'
import { southernScenario } from '../../../../core/reign/south'
import { memorial } from '../../../../core/shell/decision'
import { tip } from '../../../../core/shell/notice'
import { gain, loss, S } from '../../../../core/state'
import { type Changes, type Meter, WAVES } from './waves'

/** One wave at a time. One that has come is marked before anything else, and never comes again. */
export function _weiAftermath(): boolean {
  const { weiPath, weiQ } = S.flags
  if (!weiPath || southernScenario()) return false
  const passed = weiQ ? _q4Now() - weiQ : 0
  const wave = WAVES.find(({ key, path, after }) => path === weiPath && passed >= after && !S.flags[`weiFx_${key}`])
  if (!wave) return false
  S.flags[`weiFx_${wave.key}`] = 1
  const { key, tag, title, body, needsWei, answers } = wave
  if (needsWei && !S.officials.some(({ id, dead, jailed }) => id === 'wei' && !dead && !jailed)) return false
  const cost = [fxText(change(wave.changes)), wave.also?.()].filter(Boolean).join(' · ')
  clamp()
  memorial({
    tag,
    title,
    body: body + (cost && `\n<span class="note">事已至此：${cost}</span>`),
    ...(needsWei && { about: ['wei'] }),
    choices: answers.map(({ t, hint, price }, i) => ({
      t,
      hint,
      ...(price && { dis: call('whyNotFromTreasury', price) }),
      act: call('answerWeiAftermath', key, i),
    })),
  })
  return true
}
const whyNotFromTreasury = (cost: number): string => (S.treasury < cost ? `国库不足 ${cost} 万两。` : '')

function answerWeiAftermath(key: string, i: number): void {
  const answer = WAVES.find((wave) => wave.key === key)?.answers[i]
  if (!answer) return
  if (answer.price) loss(S, 'treasury', answer.price)
  change(answer.changes)
  answer.also?.()
  S.log.push(answer.log)
  tip(answer.told, answer.ms)
  clamp()
  ops.save?.()
}

/** These figures hold as they are written, whatever the emperor's authority. Says what has really come or gone. */
function change(changes: Changes = {}): Changes {
  const moved: Changes = {}
  for (const [meter, by] of Object.entries(changes) as [Meter, number][]) {
    const before = S[meter]
    if (by > 0) gain(S, meter, by, meter === 'intel' ? 150 : 100)
    else loss(S, meter, by, meter === 'intel' ? 10 : 0)
    if (S[meter] !== before) moved[meter] = fmtN(S[meter] - before)
  }
  return moved
}

const kept = { answerWeiAftermath, whyNotFromTreasury }
later(kept)
type Kept = typeof kept
const operations = { _weiAftermath, answerWeiAftermath, whyNotFromTreasury }
offer(operations)
type Operations = typeof operations
declare module '../../../../core/ops' {
  interface Ops extends Operations, Kept {}
}
declare module '../../../../core/state' {
  interface Flags {
    [wave: `weiFx_${string}`]: 1
  }
}
