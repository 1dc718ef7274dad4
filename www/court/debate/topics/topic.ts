import type { QuarterStamp } from '../../../core/calendar'
import { flagsHold } from '../../../core/saves/check'
import { list, mark, number, oneOf, record, register, text } from '../../../core/saves/shapes'
import type { Category } from '../script'

// What the regular court has before it this quarter: plain records in the save.

export interface CourtTopic {
  /** `cc_` and what kind it is, then the province, the man or the debate that it is about */
  id: string
  men: Category
  name: string
  desc: string
  /** how urgent it is, 0 to 100 */
  hot: number
  /** the offices concerned */
  rel: string[]
  /** the official in charge: who feuds with him fails at it */
  host: string
  /** the one province that its debate speaks of */
  place: string
  /** the stricken province that its account relieves */
  prov?: string
  /** the name of the accused, and what is found in his house */
  target?: string
  loot?: number

  /** the debate that is heard about it, noted when it is seated */
  debate?: string
  /** settled; then who carries it out, and whether the outcome is still to come */
  done?: boolean
  hosted?: string
  _pendingHost?: 0 | 1
  /** settled by the eunuch in the emperor's stead, or on the cabinet's sheet */
  _sili?: 1
  _piaoyi?: 'zhun' | 'gai'
  /** it has been argued: by these officials, by their ids, and with this last word of the emperor's */
  _debated?: 1
  cast?: Seated
  _lean?: string
  /** with which he refused what was asked */
  _declined?: 1
  /** each once a topic: flogged, withheld, sent back */
  _zhang?: 1
  _liu?: 1
  _yi?: 1
}
export interface Seated {
  A?: string
  B?: string
  C?: string
  D?: string
}

/** Where no province is ours, or an older save names none. */
export const SOMEWHERE = '该省'

flagsHold({
  _ccIssues: list(
    record<CourtTopic>(
      { id: '', men: '', name: '', desc: '', hot: 30, rel: [], host: '', place: SOMEWHERE },
      {
        rel: list(text),
        debate: text,
        prov: text,
        target: text,
        loot: number,
        done: mark,
        hosted: text,
        _pendingHost: mark,
        _sili: mark,
        _piaoyi: oneOf('zhun', 'gai'),
        _debated: mark,
        cast: record<Seated>({}, { A: text, B: text, C: text, D: text }),
        _lean: text,
        _declined: mark,
        _zhang: mark,
        _liu: mark,
        _yi: mark,
      },
    ),
  ),
  _doneBoth: register(number),
})
declare module '../../../core/state' {
  interface Flags {
    /** this quarter's topics, settled ones too */
    _ccIssues: CourtTopic[]
    /** when a matter was settled: by the regular court under `cc_…`, by the memorial folder under `z_…` */
    _doneBoth: Record<string, QuarterStamp>
  }
}
