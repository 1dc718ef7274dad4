import { stampNow } from '../../core/calendar'
import { FX_LABEL, type Measure } from '../../core/effects'
import { hashOf } from '../../core/reign/age'
import { S } from '../../core/state'
import { drafter, neigeYuanList } from '../../officials/offices/cabinet'
import { partyOf } from '../../officials/offices/parties'
import { flogs } from './charged'
import { whyNotAnswer } from './refusals'
import { type CourtAnswer, type CourtMemorial, keepsIt } from './row'

// The cabinet reads a memorial first and pastes its draft on it.

export interface Recommendation {
  answer: CourtAnswer
  /** who drafted it: the chief grand secretary, or the first of the others; nobody in particular when the cabinet is empty */
  who: string
  fac: string
  abil: number
}

/** what everybody of its party thinks better of the throne when its draft is followed */
export const HEARD = 2

const SCORE: { [measure in Measure]?: number } = {
  treasury: 2,
  people: 2,
  army: 2,
  grain: 2,
  authority: 2,
  wenguan: 1,
  gentry: 1,
  xungui: 1,
  harem: 1,
  foreign: 1,
  neichu: 1,
  energy: 0.5,
  shaanxi: -3,
  enemyRate: -300,
}

/** what a hint tells besides, of a province or of the realm */
const TOLD_OF: Readonly<Record<string, Measure | number>> = {
  ...Object.fromEntries(Object.entries(FX_LABEL).map(([measure, [label]]) => [label, measure as Measure])),
  太仓: 'treasury',
  动乱: -4,
}
const FIGURES = new RegExp(`(${Object.keys(TOLD_OF).join('|')})([+−-])(\\d+(?:\\.\\d+)?)`, 'g')
const EASES_DISASTER = /灾情或解/
const RELIEF = 30

/** The fuller a purse is, the lighter it is opened. */
const PLENTY = { treasury: 150, grain: 200 }
function worthOf(measure: Measure, by: number): number {
  const plenty = PLENTY[measure as keyof typeof PLENTY]
  return (SCORE[measure] ?? 0) * by * (plenty ? Math.min(1, plenty / Math.max(1, S[measure as keyof typeof PLENTY])) : 1)
}

/** It drafts what can be done now, and never what a video must pay for. To shelve it or to flog the writer is counsel only
 * where nothing else is left. */
export function piaoyi(memorial: CourtMemorial): Recommendation {
  const writer = drafter()
  const fac = writer?.faction ? partyOf(writer) : ''
  const helped = 2 * neigeYuanList().filter((assistant) => assistant !== writer).length
  const abil = Math.min(95, (writer?.ability || 50) + helped)

  const written = memorial.choices.filter((answer) => !answer.ad)
  const possible = written.filter((answer) => !whyNotAnswer(answer, 'piaoyi'))
  const worth = (answer: CourtAnswer): number => (abil < 55 ? promise(answer, fac) / 2 + whim(memorial, answer) : promise(answer, fac))
  const counsel = possible.filter((answer) => !keepsIt(answer) && !flogs(answer))
  const scored = [counsel, possible, written, memorial.choices].find((answers) => answers.length)!.map((answer) => ({ answer, score: worth(answer) }))
  const { answer } = scored.reduce((best, next) => (next.score > best.score ? next : best))
  return { answer, who: writer?.name ?? '', fac, abil }
}

/** What else moves a weak cabinet, from 0 to 20: the same when the memorial is opened again after a restart. */
const whim = ({ title }: CourtMemorial, { t }: CourtAnswer): number => (hashOf([S.runId, stampNow(), title, t].join()) % 1000) / 50

function promise({ effect = {}, hint = '', loy }: CourtAnswer, fac: string): number {
  let gains = EASES_DISASTER.test(hint) ? RELIEF : 0
  for (const [key, change] of Object.entries(effect)) gains += worthOf(key as Measure, Number(change))
  for (const [, label, sign, figure] of hint.matchAll(FIGURES)) {
    const by = sign === '+' ? Number(figure) : -Number(figure)
    const told = TOLD_OF[label!]!
    if (typeof told === 'number') gains += told * by
    else if (!(told in effect)) gains += worthOf(told, by)
  }
  if (!fac || !loy?.faction) return gains
  return gains + (loy.faction === fac ? 18 : 0) - (loy.opposite === fac ? 18 : 0)
}
