import { _q4, _q4Now } from '../../../../core/calendar'
import type { Effect } from '../../../../core/effects'
import { call, later, ops } from '../../../../core/ops'
import { chance, int, pick } from '../../../../core/random'
import { asHere } from '../../../../core/reign/in-exile'
import { flagsHold } from '../../../../core/saves/check'
import { list, text } from '../../../../core/saves/shapes'
import { memorial } from '../../../../core/shell/decision'
import { tip } from '../../../../core/shell/notice'
import { type GameState, gain, S } from '../../../../core/state'
import { enterPalace, headsDepot, takeSeal } from '../../../../officials/audience/eunuchs'
import type { Timely } from '../../../../officials/personae/timely'
import { inPerson } from '../../../../officials/punishment/face'
import type { LoyaltyShift } from '../../../../officials/register/hearts'
import type { OfficialRecord } from '../../../../officials/register/official'
import { freeOfficial, isFree } from '../../../../officials/register/out-of-office'
import { passes } from '../open'

// About every other quarter the court finds something to fight over.

export interface StormRow extends Timely {
  id: string
  title: string
  text: string
  if?: (s: GameState) => boolean
  /** does not come back when all have been told */
  once?: 1 | boolean
  /** whose face stands beside it */
  who?: string
  choices: readonly { t: string; hint?: string; effect?: Effect; storm?: 'seize' | 'cw' | 'pickCW' | 'noCW' | 'spank'; loy?: LoyaltyShift }[]
}

export function tryCourtStorm(): boolean {
  if (_q4Now() - _q4(S.flags.stormAt) < 2 || !chance(0.5)) return false
  S.flags.stormAt = _q4Now()
  const row = draw(ops.COURT_STORMS.filter((one) => passes(one) && canEnd(one)))
  if (!row) return false
  const official = freeOfficial(row.who)
  memorial({
    tag: '朝堂风波',
    title: row.title,
    body: row.text,
    speaker: official && inPerson(official),
    choices: row.choices.map(({ storm = '', ...choice }) => ({
      ...choice,
      act: call('endStorm', row.title, choice.t, storm),
    })),
  })
  return true
}

/** Nobody fights over the secret police where no eunuch could lead it. */
const canEnd = ({ choices }: StormRow): boolean => eunuchs().length > 0 || choices.every(({ storm }) => storm !== 'pickCW')
const eunuchs = (): OfficialRecord[] => S.officials.filter((official) => isFree(official) && official.faction?.startsWith('宦'))

function draw(open: readonly StormRow[]): StormRow | undefined {
  const told = S.flags.stormUsed ?? []
  const untold = open.filter(({ id }) => !told.includes(id))
  const again = open.filter(({ once }) => !once)
  if (!untold.length && !again.length) return
  const row = pick(untold.length ? untold : again)
  const past = untold.length ? told : ops.COURT_STORMS.filter(({ once }) => once).map(({ id }) => id)
  S.flags.stormUsed = [...past, row.id]
  return row
}

function endStorm(title: string, answer: string, storm: string): void {
  S.log.push(`朝堂风波：${title}——${asHere(answer)}`)
  tip(outcomeOf(storm) || (answer.startsWith('留中') ? '此本留中，存于御前。' : `朱批「${answer}」——旨下即行。`))
}
function outcomeOf(storm: string): string {
  if (storm === 'seize') {
    const silver = int(8, 19)
    S.neichu += silver
    return `籍没赃银入内帑 ${silver} 万。`
  }
  if (storm === 'cw' && S.intel >= 30) {
    gain(S, 'authority', 2)
    return '厂卫查明构陷者，皇威稍振。'
  }
  if (storm === 'noCW') return takeSeal()
  return storm === 'pickCW' ? newHeadOfPolice() : ''
}
function newHeadOfPolice(): string {
  const able = eunuchs()
  if (!able.length) return ''
  const trusted = able.reduce((best, eunuch) => ((eunuch.loyalty ?? 50) > (best.loyalty ?? 50) ? eunuch : best))
  gain(trusted, 'loyalty', 5)
  takeSeal(trusted)
  if (!headsDepot(trusted) && !trusted.pos.includes('锦衣')) enterPalace(trusted, '提督东厂太监')
  S.neiting.dongchang = trusted.id
  return `${trusted.name}掌东厂——耳目系于其人。`
}
const kept = { endStorm }
later(kept)
type Kept = typeof kept

declare module '../../../../core/ops' {
  interface Ops extends Kept {}
}
flagsHold({ stormUsed: list(text) })
declare module '../../../../core/state' {
  interface Flags {
    /** the quarter of the last storm; whoever listens to rumours hears the next one sooner */
    stormAt: number
    stormUsed: string[]
  }
}
