import { stampNow } from '../../../../core/calendar'
import type { Effect } from '../../../../core/effects'
import { call, later, ops } from '../../../../core/ops'
import { chance, pick, shuffle } from '../../../../core/random'
import { southernScenario } from '../../../../core/reign/south'
import { flagsHold } from '../../../../core/saves/check'
import { list, text } from '../../../../core/saves/shapes'
import { memorial } from '../../../../core/shell/decision'
import { tip } from '../../../../core/shell/notice'
import { type GameState, gain, S } from '../../../../core/state'
import { isFresh } from '../../../../core/wordings'
import { isEmpress } from '../../../../family/person'
import type { Timely } from '../../../../officials/personae/timely'
import { passes } from '../open'

// Small matters of the inner palace, and the worries of a realm that has been saved.

export interface QuietRow extends Timely {
  id: string
  title: string
  text: string
  if?: (s: GameState) => boolean
  choices: readonly { t: string; hint?: string; effect?: Effect; storm?: 'favorZhou' }[]
}

export function tryHaremPulse(): boolean {
  const rows = ops.HAREM_EVENTS.filter(passes)
  if (!rows.length || southernScenario() || stampNow() - (S.flags.haremEvAt ?? 0) <= 3 || !chance(0.28)) return false
  const told = S.flags.haremUsed ?? []
  const untold = rows.filter(({ id }) => !told.includes(id))
  const row = shuffle(untold.length ? untold : rows).find((one) => isFresh(`宫闱 ${one.id}`)) // a small house has only one or two
  if (!row) return false
  const { id, title, text, choices } = row
  S.flags.haremEvAt = stampNow()
  S.flags.haremUsed = untold.length ? [...told, id] : [id]
  memorial({ tag: '宫闱', title, body: text, choices: choices.map(answer) })
  return true
}

export function tryZhishiCrisis(): boolean {
  const told = S.flags.zhishiUsed ?? []
  const untold = ops.ZHISHI_EVENTS.filter((row) => passes(row) && !told.includes(row.id))
  if (!untold.length || !S.flags.zxDone || stampNow() - (S.flags.zhishiAt ?? 0) <= 3 || !chance(0.4)) return false
  const { id, title, text, choices } = pick(untold)
  S.flags.zhishiAt = stampNow()
  S.flags.zhishiUsed = [...told, id]
  const body = `${text}\n<span class="note">中兴之后，仍有可虑——太平非无事之秋。</span>`
  memorial({ tag: '治世', title, body, choices: choices.map(answer) })
  return true
}

const answer = ({ storm, ...choice }: QuietRow['choices'][number]) => ({
  ...choice,
  act: call('endQuietMatter', `口谕「${choice.t}」——内侍应声去传。`, storm ?? ''),
})
function endQuietMatter(words: string, storm: string): void {
  const empress = S.haremLadies.find((lady) => !lady.dead && isEmpress(lady))
  if (storm === 'favorZhou' && empress) gain(empress, 'favor', 8)
  tip(words)
}
const kept = { endQuietMatter }
later(kept)
type Kept = typeof kept

declare module '../../../../core/ops' {
  interface Ops extends Kept {}
}
flagsHold({ haremUsed: list(text), zhishiUsed: list(text) })
declare module '../../../../core/state' {
  interface Flags {
    haremEvAt: number
    haremUsed: string[]
    zhishiAt: number
    zhishiUsed: string[]
  }
}
