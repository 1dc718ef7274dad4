import type { Measure } from '../../core/effects'
import { random } from '../../core/random'
import { S } from '../../core/state'
import { isFree } from '../../officials/offices/at-court'
import { neigeYuanList } from '../../officials/offices/cabinet'
import { partyOf } from '../../officials/offices/parties'
import type { OfficialRecord } from '../../officials/register/official'
import { freeOfficial } from '../../officials/register/out-of-office'
import { whyNotAnswer } from './refusals'
import type { CourtAnswer, CourtMemorial } from './row'

// The cabinet reads a memorial first and pastes its draft on it.

export interface Recommendation {
  answer: CourtAnswer
  /** who drafted it; nobody in particular when the cabinet has no head */
  who: string
  fac: string
  abil: number
}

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

/** It drafts what can be done now, and never what a video must pay for. */
export function piaoyi(memorial: CourtMemorial): Recommendation {
  const drafter = chiefOr(ablest())
  const fac = drafter?.faction ? partyOf(drafter) : ''
  const counsel = 2 * neigeYuanList().filter((assistant) => assistant !== drafter).length
  const abil = Math.min(95, (drafter?.ability || 50) + counsel)

  const written = memorial.choices.filter((answer) => !answer.ad)
  const possible = written.filter((answer) => !whyNotAnswer(answer, 'piaoyi'))
  const worth = (answer: CourtAnswer): number => (abil < 55 ? promise(answer, fac) / 2 + 20 * random() : promise(answer, fac))
  const scored = [possible, written, memorial.choices].find((answers) => answers.length)!.map((answer) => ({ answer, score: worth(answer) }))
  const { answer } = scored.reduce((best, next) => (next.score > best.score ? next : best))
  return { answer, who: drafter?.name ?? '', fac, abil }
}

function ablest(): OfficialRecord | undefined {
  const drafting = S.officials.filter((o) => isFree(o) && ['东林', '浙党', '中立'].includes(partyOf(o)))
  return drafting.reduce<OfficialRecord | undefined>((best, o) => (best && (best.ability ?? 50) >= (o.ability ?? 50) ? best : o), undefined)
}
const chiefOr = (other: OfficialRecord | undefined): OfficialRecord | undefined => freeOfficial(S.neigeId) ?? other

function promise({ effect = {}, loy }: CourtAnswer, fac: string): number {
  const gains = Object.entries(effect).reduce((sum, [key, change]) => sum + (SCORE[key as Measure] ?? 0) * Number(change), 0)
  if (!fac || !loy?.faction) return gains
  return gains + (loy.faction === fac ? 18 : 0) - (loy.opposite === fac ? 18 : 0)
}
