import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { html, type Markup, rich } from '../../../core/markup'
import { list, mark, number, oneOf, record, type Shape, text } from '../../../core/saves/shapes'
import { S } from '../../../core/state'
import { type Expedition, moveOdds } from '../expedition'

// Where an army stands in its quarter. It is saved with the army, so a restart goes on from there: nothing is paid or fought
// twice. A phase that asks opens the window of its name again until an answer ends it.

const PHASES = [
  'costs', // grain, porters and arms
  'fortress', // asks how walls are to be taken
  'battle',
  'victory', // asks what next
  'loot', // asks whether what was taken is counted twice
  'defeat', // asks what next
  'order', // what the emperor has ordered, once a surrounded commander's fate is known
  'surrender', // the enemy has submitted
  'final', // the last stage is won: the court rejoices
  'family', // asks what becomes of the enemy's household
  'aftermath', // the army comes home, and the emperor is asked what becomes of the land
  'done',
] as const
export type Phase = (typeof PHASES)[number]

/** `again` fights on in the same quarter */
const ORDERS = ['camp', 'again', 'home', 'surrender'] as const
export type Order = (typeof ORDERS)[number]

export interface Quarter {
  at: QuarterStamp
  phase: Phase
  order?: Order
  /** the last battle of the quarter, for the windows after it */
  battle?: Battle
  /** the granary ran dry */
  hungry?: 1
  /** what the way to take a fortress makes of the losses if it fails */
  risk?: number
  /** the battle page has opened: after a restart the odds decide */
  fought?: 1
  /** rain or snow has spoiled the powder in the last battle */
  wet?: 1
  /** its commander is surrounded */
  surrounded?: 1
  /** what fighting on costs, paid when it comes to it */
  cost?: number
  /** how its commander tells the last battle */
  account?: string
  /** what the army has written this quarter: grain, porters, guns. The next window of it shows that */
  told?: string[]
}
export interface Battle {
  won: boolean | 1
  /** which stage it was, from 0, and how it is called */
  stage: number
  name: string
  /** the share of the army that was lost */
  loss: number
  /** what it has changed */
  authority: number
  army: number
  people: number
  /** a defeat from 0 to 3: from 2 on it shocks the court */
  tier: number
  /** silver taken */
  loot: number
  /** the enemy: how many fought, fell, were wounded, were taken */
  foe: number
  dead: number
  wound: number
  cap: number
  /** a general of his who was taken, and prefectures that came over, joined by 、 */
  captured?: string
  turned?: string
}
const battle = record<Battle>(
  { won: false, stage: 0, name: '决胜', loss: 0, authority: 0, army: 0, people: 0, tier: 0, loot: 0, foe: 0, dead: 0, wound: 0, cap: 0 },
  { captured: text, turned: text },
)
export const campaignQuarter: Shape = record<Quarter>(
  { phase: 'done' },
  {
    at: number,
    phase: oneOf(...PHASES),
    order: oneOf(...ORDERS),
    battle,
    hungry: mark,
    risk: number,
    fought: mark,
    wet: mark,
    surrounded: mark,
    cost: number,
    account: text,
    told: list(text),
  },
)

/** It has not ended its quarter yet. */
export const owesReport = (army: Expedition | null | undefined): army is Expedition =>
  !!army && (army.round?.at !== stampNow() || army.round.phase !== 'done')

/** It cannot go on in this quarter. */
export function waitForNext(army: Expedition): void {
  army.round = { at: stampNow(), phase: 'done' }
}

/** An answer of the reporting army's window has ended the phase. */
export function goTo(phase: Phase): void {
  const round = S.expedition?.round
  if (round) round.phase = phase
}

/** What the emperor orders after a battle. What a victory has brought in is counted first, and the fate of a surrounded commander
 * is asked. */
export function order(what: Order): void {
  const { round, dushi } = S.expedition ?? {}
  if (round) Object.assign(round, { order: what, phase: round.phase === 'victory' && !dushi ? 'loot' : 'order' })
}

/** Fights on in the same quarter, with worse odds for the rest of the campaign. It costs silver unless the army has to come home
 * before. */
export function fightOn(odds: number, cost: number): void {
  const army = S.expedition
  if (!army?.round) return
  moveOdds(army, -odds)
  army.chain = (army.chain ?? 0) + 1
  army.round.cost = cost
  order('again')
}

/** What the army has written since its last window. */
export const dispatches = ({ round }: Expedition): Markup | false =>
  !!round?.told?.length && html`<ul class="note">${round.told.map((line) => html`<li>· ${rich(line)}</li>`)}</ul>`
