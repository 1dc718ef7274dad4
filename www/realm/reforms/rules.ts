import { eraTextYear } from '../../core/calendar'
import { tec } from '../../core/reign/reforms'
import { S } from '../../core/state'
import { hearingOf } from './hearing'
import { measureAt, type Place, type ReformMeasure, TECH_TREE, techSilverCost } from './table'

// Whether a measure can become law now, how, and for what price: one account for its card, the court and the decree.

/** the ordinary way; one more of a level that is complete; before its time */
export type Way = 'buy' | 'jian' | 'force'

export interface Standing {
  way: Way
  points: number
  /** before the court has spoken */
  silver: number
  whyNot: string
  /** the branch that must be furthered first */
  seeks?: string
}

export const NUMERALS = ['壹', '贰', '叁', '肆', '伍'] as const

/** what has become law on a level, in its order */
export const pickedOf = ({ branch, level }: Place): readonly number[] => S.tech.picks?.[branch]?.[level] ?? []
export const isLaw = (place: Place): boolean => pickedOf(place).includes(place.at)
export const tooEarly = ({ lockYear = 0 }: ReformMeasure): boolean => lockYear > S.year
export const lacksBranch = ({ req }: ReformMeasure): boolean => !!req && tec(req[0]) < req[1]

function wayOf(place: Place, measure: ReformMeasure): Way {
  if (pickedOf(place).length >= 2) return 'jian'
  return tooEarly(measure) ? 'force' : 'buy'
}
/** Who has bought western guns need not found the first ones himself. */
const halved = ({ id }: ReformMeasure): number => (id === 'hongyi' && S.flags.xipao ? 0.5 : 1)

export function standingOf(place: Place): Standing {
  const measure = measureAt(place)!
  const way = wayOf(place, measure)
  const points = way === 'jian' ? 2 : 1
  const silver = techSilverCost(place.level) * halved(measure) * (way === 'buy' ? 1 : 2)
  const afford = { way, points, silver }
  const reason = timeless(place, measure, way)
  if (reason) return { ...afford, whyNot: reason }
  const { name, req } = measure
  if (req && lacksBranch(measure) && way !== 'force') {
    const whyNot = `${name}：${way === 'jian' ? '' : '此法非孤立可行——'}须先精进下方【${TECH_TREE[req[0]]!.name}】一枝至${NUMERALS[req[1] - 1]}级。已为你指其所在。`
    return { ...afford, whyNot, seeks: req[0] }
  }
  return { ...afford, whyNot: way === 'force' ? whyNotForced(measure, silver) : unaffordable(afford) || putOff(measure) }
}

function timeless({ branch, level }: Place, measure: ReformMeasure, way: Way): string {
  if (way !== 'jian') return level === tec(branch) ? '' : '须循序而进——先尽备上一级之术。'
  return tooEarly(measure) ? `${measure.name}：史有其时——须待${eraTextYear(measure.lockYear)}之后，兼采亦不能越次。` : ''
}
function whyNotForced(measure: ReformMeasure, silver: number): string {
  if (!lacksBranch(measure) && S.tech.points >= 1 && S.treasury >= silver) return ''
  return `${measure.name}：史有其时——须待${eraTextYear(measure.lockYear)}之后。皇威、银两俱足者，可越次强推（耗双倍银两，皇威-10、士绅-15、文官-8）。`
}
function unaffordable({ way, points, silver }: Pick<Standing, 'way' | 'points' | 'silver'>): string {
  const extra = way === 'jian'
  if (S.tech.points < points) return extra ? `兼采须格致点二枚（现有 ${S.tech.points} 枚）——每两季进一枚。` : '格致点不足（每两季进一枚）。'
  if (S.treasury >= silver) return ''
  return `国库不足${silver}万两——${extra ? '兼采倍其银。' : '新政须银推行。'}`
}
const putOff = ({ id }: ReformMeasure): string => (hearingOf(id)?.off ? '本季已下其章再议——来季方可复付廷议。' : '')

declare module '../../core/state' {
  interface Flags {
    /** western guns have been bought */
    xipao: 1
  }
}
