import { type Books, KINDS, type Line, type Standing } from '../../../core/report'
import { list, mark, number, oneOf, record, type Shape, text } from '../../../core/saves/shapes'

/** The report as it is kept until it is read: everything that its window shows. */
export interface SeasonReport {
  /** the quarter that begins */
  year: number
  quarter: number
  before: Standing
  after: Standing
  books: Books
  lines: Line[]
  /** why the throne lost so much face */
  shame: string[]
  urgent: Urgent[]
  /** how things have changed since the report before was read */
  trace?: Trace
  decisions: { count: number; last: string[] }
  /** what the emperor thinks of it */
  thought: string
}
export interface Urgent {
  /** a province, or the account or army that is meant */
  about: string
  text: string
}
export interface Trace {
  treasury: number
  grain: number
  people: number
  army: number
  authority: number
  /** living officials, and the change of their number */
  officials: number
  gone: number
}

const NOTHING: Standing = { treasury: 0, neichu: 0, grain: 0, troops: 0, people: 0, army: 0, authority: 0, foreign: 0 }
const NO_BOOKS: Books = { revenue: 0, pay: 0, harvest: 0, eaten: 0, rations: 0, growth: 0, yields: [], purse: 0, palace: 0 }
const NO_TRACE: Trace = { treasury: 0, grain: 0, people: 0, army: 0, authority: 0, officials: 0, gone: 0 }

export const reportShape: Shape = record<SeasonReport>(
  {
    year: 1627,
    quarter: 1,
    before: NOTHING,
    after: NOTHING,
    books: NO_BOOKS,
    lines: [],
    shame: [],
    urgent: [],
    decisions: { count: 0, last: [] },
    thought: '',
  },
  {
    before: record(NOTHING),
    after: record(NOTHING),
    books: record(NO_BOOKS, { yields: list(text) }),
    lines: list(record<Line>({ text: '' }, { kind: oneOf(...KINDS), tells: text, ids: list(text), again: mark })),
    shame: list(text),
    urgent: list(record<Urgent>({ about: '', text: '' })),
    trace: record(NO_TRACE),
    decisions: record({ count: 0, last: [] }, { count: number, last: list(text) }),
  },
)
