import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { call, ops } from '../../core/ops'
import type { Candidate } from '../../core/reign/examinations'
import { holds } from '../../core/saves/check'
import { official } from '../../core/saves/reign-shapes'
import { list, mark, number, oneOf, record, text, whole } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { askInTurn } from '../../core/shell/questions'
import { raise } from '../../core/shell/scene'
import { closeModal } from '../../core/shell/windows'
import { S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import type { Ranking } from './videos'

// One examination goes through many windows: the palace examination is granted and paid for, three places are given, the
// list is cried out, then the soldiers compete. It stands in the state from its first window to its last, so that whoever
// is called away finds the same list, the same places and the same board, and pays for nothing twice.

const STEPS = ['asked', 'ranking', 'case', 'list', 'board', 'drill'] as const
type Step = (typeof STEPS)[number]
const SIZES = ['guang', 'chang', 'yan'] as const
export type Size = (typeof SIZES)[number]

export interface Examination {
  /** 甲戌, or 恩 for a special one */
  name: string
  /** the year in which it was due; it may be held later */
  year: number
  /** gathers recluse scholars */
  enke?: boolean
  /** the occasion of one that is out of turn */
  why?: string
  at: Step
  /** whom the emperor names as chief examiner; once the list is out, who it was */
  examiner?: string
  mode: Size
  /** who sits before the throne, in the order of the list, and the ids of those who have a place, the first first */
  cands: OfficialRecord[]
  picked: string[]
  reranked?: 1
  /** who is said to have bought his success */
  accused?: string
  /** how many passed without a place, and what is said of the list */
  others: number
  words: string[]
  /** the soldiers, the one whom the examiners overlooked, and the names of those who are sent home */
  wus: Candidate[]
  extra?: Candidate
  refused: string[]
}
export const BEGUN = { at: 'asked', mode: 'chang', cands: [], picked: [], others: 0, words: [], wus: [], refused: [] } as const

const soldier = record<Candidate>({ n: '', ab: 60, t: '' }, { g: number, l: number })
const examination = record<Examination>(
  { name: '恩', year: 1628, at: 'asked', mode: 'chang', cands: [], picked: [], others: 0, words: [], wus: [], refused: [] },
  {
    year: whole(1601, 2399),
    enke: mark,
    why: text,
    at: oneOf(...STEPS),
    examiner: text,
    mode: oneOf(...SIZES),
    cands: list(official),
    picked: list(text),
    reranked: mark,
    accused: text,
    words: list(text),
    wus: list(soldier),
    extra: soldier,
    refused: list(text),
  },
)
holds({ keju: examination })

/** The examination in hand, if it stands at one of these steps. */
export const examinationAt = (...steps: Step[]): Examination | undefined => (S.keju && steps.includes(S.keju.at) ? S.keju : undefined)

const WINDOWS: Readonly<Record<Step, () => unknown>> = {
  asked: () => raise('palace-examination'),
  ranking: () => askInTurn(call('dianshiStep')),
  case: () => raise('examination-graft') || goTo('list'),
  list: () => askInTurn(call('showJinbang')),
  board: () => raise('military-examination'),
  drill: () => askInTurn(call('showWujuPick')),
}
export function goTo(step: Step): void {
  if (!S.keju) return
  S.keju.at = step
  WINDOWS[step]()
}
export const goOnWithExamination = (): void => goTo(S.keju?.at ?? 'asked')

/** A window was closed without an answer. */
export function putOffExamination(): void {
  closeModal()
  if (!S.keju) return
  if (S.keju.at === 'ranking' && !S.keju.cands.length) S.keju.at = 'asked' // with nobody on the list, another one must be drawn
  S.flags._kjDeferQ = _q4Now()
  ops.save?.()
  const board = examinationAt('board', 'drill') ? '兵部' : '礼部'
  tip(`${board}收起卷册，原样封存。本季想起，可往【官员·六部任免】点「续开殿试」；过了季，${board}自会再请。`, 4200)
}
export const isPutOff = (): boolean => S.flags._kjDeferQ === _q4Now()

/** The examination whose places are being given. */
export function _dianshi(): Ranking | null {
  const exam = examinationAt('ranking')
  if (!exam) return null
  return {
    left: withoutPlace(exam) as Ranking['left'],
    get reranked() {
      return exam.reranked
    },
    set reranked(again) {
      exam.reranked = again
    },
  }
}
export const withoutPlace = ({ cands, picked }: Examination): OfficialRecord[] => cands.filter(({ id }) => !picked.includes(id))

declare module '../../core/state' {
  interface GameState {
    /** the examination in hand */
    keju?: Examination
  }
  interface Flags {
    /** the quarter in which an examination was put off: it is not asked for again before the next one */
    _kjDeferQ: QuarterNumber
  }
}
