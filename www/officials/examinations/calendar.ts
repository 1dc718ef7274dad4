import { type QuarterStamp, stampNow } from '../../core/calendar'
import { ops } from '../../core/ops'
import { KEJU_ROSTER, KEJU_YIXIAN, type Scholar } from '../../core/reign/examinations'
import { southernScenario } from '../../core/reign/south'
import { tellBetween } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { text } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { raise } from '../../core/shell/scene'
import { S } from '../../core/state'
import { isCalm } from '../../military/register/calm'
import { rebelsAbout } from '../../military/register/enemy'
import { isExamined } from '../roster/parties'
import { BEGUN, type Examination, goOnWithExamination, isPutOff } from './examination'

// When an examination is due: every third year, and on a few great occasions.

const KEJU_NAME = ['戊辰', '辛未', '甲戌', '丁丑', '庚辰', '癸未'] as const
const FIRST_YEAR = 1628
const LAST_LISTED = 1643
const EVERY = 3

interface ExamInfo extends Pick<Examination, 'name' | 'year' | 'enke' | 'why'> {
  /** whom history knows among the candidates */
  roster: readonly Readonly<Scholar>[]
}
function kejuInfo(year = S.year): ExamInfo {
  const why = S.flags._enkeNow
  if (why) return { name: '恩', roster: KEJU_YIXIAN, enke: true, why, year }
  if (year > LAST_LISTED) return { name: '恩', roster: KEJU_YIXIAN, enke: true, year }
  const turn = Math.max(0, Math.floor((year - FIRST_YEAR) / EVERY))
  return { name: KEJU_NAME[turn]!, roster: rosterOf({ year }), enke: false, year }
}
export const rosterOf = ({ year, enke }: Pick<Examination, 'year' | 'enke'>): readonly Readonly<Scholar>[] =>
  enke ? KEJU_YIXIAN : (KEJU_ROSTER[year] ?? KEJU_ROSTER[LAST_LISTED]!)

/** The ministry asks for the palace examination. */
function showKeju(year?: number): boolean {
  const { roster: _, ...info } = kejuInfo(year)
  S.keju = { ...BEGUN, cands: [], picked: [], words: [], wus: [], refused: [], ...info }
  return raise('palace-examination')
}

// ---- what comes up after a season

const mayAsk = (): boolean => !S.dead && !isPutOff()

export function askPendingExam(): boolean {
  if (!mayAsk()) return false
  if (S.keju) return !S.keju.why && again()
  const pending = S.flags._kejuPend
  return !!pending && !isExamined(pending) && showKeju(pending)
}
export function askPendingGrace(): boolean {
  if (!mayAsk() || hasLapsed()) return false
  return S.keju ? again() : !!S.flags._enkeNow && showKeju()
}
function again(): true {
  goOnWithExamination()
  return true
}

export function askExam(): boolean {
  const since = S.year - (southernScenario() ? 1646 : FIRST_YEAR)
  if (!mayAsk() || S.keju || since < 0 || since % EVERY || isExamined(S.year)) return false
  S.flags._kejuPend = S.year
  return showKeju(S.year)
}

interface Occasion {
  key: 'enkeLiao' | 'enkeKou' | 'enke30' | 'enke40' | 'enkeZx'
  why: string
  comes: () => boolean
}
const peace = (): boolean => S.shaanxi < 1 && !rebelsAbout()
/** Whoever comes to the throne long after it is not told that he has. */
const turned = (age: number): boolean => S.age >= age && S.age < age + 5
const OCCASIONS: readonly Occasion[] = [
  { key: 'enkeLiao', why: '辽左大捷，疆土尽复', comes: () => !!S.flags.liaoRetaken },
  {
    key: 'enkeKou',
    get why() {
      return isCalm() ? '流寇底定，海内晏然' : '流寇底定，四方归农'
    },
    comes: peace,
  },
  { key: 'enke30', why: '圣寿三十，万寿开科', comes: () => turned(30) },
  { key: 'enke40', why: '圣寿四十，万寿开科', comes: () => turned(40) },
  { key: 'enkeZx', why: '中兴已成，特开恩榜', comes: () => !!S.flags.zxDone },
]
/** It was put off, and there is nothing to celebrate any more: rebels are about again, or an emperor of another age reigns. It may come again. */
function hasLapsed(): boolean {
  const { _enkeNow: why, _enkeKey: offered } = S.flags
  const occasion = why && OCCASIONS.find(({ key }) => key === offered)
  if (!occasion || occasion.comes()) return false
  tellBetween(`「${why}」一语，今日已说不得——礼部把恩科的题本撤了回去。`)
  delete S.keju
  for (const mark of ['_enkeNow', '_enkeKey', '_enkeOffer'] as const) delete S.flags[mark]
  return true
}
const yearOf = (stamp: QuarterStamp | undefined): number => Math.floor((stamp ?? 0) / 10)

/** One occasion a year at most, and never in the spring of a regular examination. */
export function askGrace(): boolean {
  const { flags, year, quarter } = S
  const regularSpring = quarter === 1 && (year - FIRST_YEAR) % EVERY === 0
  if (!mayAsk() || S.keju || southernScenario() || year <= FIRST_YEAR || regularSpring || yearOf(flags._enkeAt) >= year) return false
  const occasion = OCCASIONS.find(({ key, comes }) => !flags[key] && comes())
  if (!occasion || flags._enkeOffer === occasion.key) return false
  Object.assign(flags, { _enkeOffer: occasion.key, _enkeKey: occasion.key, _enkeAt: stampNow(), _enkeNow: occasion.why })
  return showKeju()
}

// ---- and goes

/** Its occasion does not come twice. */
export function markOccasion(): void {
  const { _enkeKey: key } = S.flags
  if (key) S.flags[key] = 1
  delete S.flags._enkeKey
}
/** It has been held, or will not be. Those whose years went by meanwhile follow, one after the other. */
export function settle({ year, why }: Examination, held: boolean): void {
  if (held || !why) S.flags[`keju${year}`] = 1
  if (held) S.flags.kejuHeld = S.year
  for (const mark of ['_enkeNow', '_kejuPend', '_kejuPaid'] as const) delete S.flags[mark]
  const next = year + EVERY - ((year - FIRST_YEAR) % EVERY)
  if (next <= S.year && !isExamined(next)) S.flags._kejuPend = next
}

export function giveUpPendingExam(): void {
  delete S.keju
  delete S.flags._kejuPend
  delete S.flags._kejuPaid
}
export function giveUpExam(): void {
  giveUpPendingExam()
  S.flags[`keju${S.year}`] = 1
}
export function giveUpGrace(): void {
  delete S.keju
  delete S.flags._enkeNow
  markOccasion() // or it would bar all later ones
}

// ---- put off, and taken up again in the same quarter

export const examinationPutOff = (): boolean => isPutOff() && !!(S.keju || S.flags._kejuPend || S.flags._enkeNow)

export function kejuResume(): void {
  if (!examinationPutOff()) return tip('本季并无暂缓之科——关窗暂缓者，当季可在礼部续开。')
  delete S.flags._kjDeferQ
  if (S.keju) goOnWithExamination()
  else showKeju(S.flags._kejuPend)
  ops.save?.()
}

flagsHold({ _enkeKey: text, _enkeOffer: text })
declare module '../../core/state' {
  interface Flags {
    /** the year in which candidates last sat before the throne; one that was refused does not count */
    kejuHeld: number
    /** the year of the examination that has been paid for */
    _kejuPaid: number
    /** the occasion of the special examination in hand, and its mark */
    _enkeNow: string
    _enkeKey: Occasion['key']
    /** the occasion that was taken last, and when */
    _enkeOffer: Occasion['key']
    _enkeAt: QuarterStamp
    enkeLiao: 1
    enkeKou: 1
    enke30: 1
    enke40: 1
    enkeZx: 1
  }
}
