import { inSouth } from '../../core/reign/south'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { isOverrun } from '../../military/register/enemy'
import { isCensured } from '../register/done-well'
import { governsBadly } from '../register/governing'
import { moveLoyalty } from '../register/hearts'
import type { OfficialRecord } from '../register/official'
import { condemned, graded, gradePool, inService, isUnfit, listed, present, strikeOff } from './grading'

// Every third summer the officials in the provinces are graded. The best one stays where he is: his people need him.

const FIRST = 1631
const EVERY = 3
const candidates = (): OfficialRecord[] => gradePool(inService().filter(({ post }) => post))

export function askOuterEvaluation(): boolean {
  const { year, quarter, flags } = S
  if (year < FIRST || (year - FIRST) % EVERY || quarter !== 2 || flags[`waicha${year}`] || inSouth() || !candidates().length) return false
  flags[`waicha${year}`] = 1
  return showWaicha()
}
function showWaicha(): boolean {
  const [best, ...others] = candidates()
  const worst = others.slice(-1).filter(isUnfit)
  return !!best && raise('outer-evaluation', best.id, ...worst.map(({ id }) => id))
}
const isTroubled = ({ post }: OfficialRecord): boolean => isOverrun(post ?? '') || !!S.provinces[post ?? '']?.disaster
/** He may lead the list, and yet the winter's review holds something against him. */
function praiseOf(best: OfficialRecord): string {
  if (isCensured(best)) return '有过在册，而才守仍冠诸员'
  if (governsBadly(best)) return '境内未靖，而才守仍冠诸员' // so he is told when he comes to report
  return isTroubled(best) ? '抚民有方，境内多事而民不散' : '抚民有方，境内少讼'
}

function outerEvaluation(first: string, last = ''): Scene | undefined {
  const serving = candidates()
  const [best] = present([first], serving)
  const [worst] = present([last], serving)
  if (!best) return
  const reward = S.provinces[best.post ?? ''] ? '上考者本省动乱-5、忠+6，仍留本任' : '上考者忠+6，仍留本任'
  const strictly: Answer = {
    t: '依议黜陟',
    hint: reward + (worst ? '；下考者革职回籍' : ''),
    also: () => waichaDo(true, best, worst),
    said: worst ? '外察依议：优者旌异留任，劣者褫职——州县为之一肃。' : '外察依议：优者旌异留任，余员照旧供职。',
    ms: 4200,
  }
  const leniently: Answer = {
    t: worst ? '上考从优，下考姑宽' : '上考从优，余者不问',
    hint: worst ? '奖优而不黜劣——被宽者感戴（忠+8），然其地百姓仍受其苦（动乱+2）' : `${reward}；余员不问`,
    also: () => waichaDo(false, best, worst),
    said: worst ? '外察：上考者旌异，下考者姑宽，俱留本任。' : '外察：上考者旌异，余员俱留本任。',
    ms: 4200,
  }
  return {
    tag: '外察 · 大计',
    title: '三年外察 · 监司考牧',
    body: [
      '各省考牧的册子陆续到京。最厚的一本，半本是谢恩；最薄的一本，夹着一把稻子，写着「去年所收，请部堂自己看」。',
      listed('上考', graded(best, praiseOf(best))),
      listed('下考', worst ? condemned(worst, '渔肉百姓，怨声载道', '才具不称，境内日扰') : '监司守令，此番无人议黜。'),
      '一方安危，系于一官。去留候旨。',
    ].join('\n'),
    answers: [strictly, leniently],
  }
}

function waichaDo(strict: boolean, best: OfficialRecord, worst: OfficialRecord | undefined): void {
  S.log.push(`外察上考：${best.name}治${best.post}有绩`)
  disturb(best, -5)
  moveLoyalty(best, 6)
  gain(best, 'ability', 2, 95)
  if (worst && strict) {
    strikeOff(worst, '外察下考，褫职回籍——永不叙用')
    S.log.push(`外察：${worst.name}褫职回籍`)
  } else if (worst) {
    moveLoyalty(worst, 8)
    disturb(worst, 2)
  }
}
function disturb({ post }: OfficialRecord, by: number): void {
  const province = S.provinces[post ?? '']
  if (!province) return
  province.unrest ??= 30
  if (by > 0) gain(province, 'unrest', by, 95)
  else loss(province, 'unrest', by, 5)
}

scenes({ 'outer-evaluation': outerEvaluation })

declare module '../../core/state' {
  interface Flags {
    [provinces: `waicha${number}`]: 1
  }
}
